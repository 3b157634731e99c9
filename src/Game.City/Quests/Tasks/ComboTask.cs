namespace Game.GlobalComponent.Qwest;

/// <summary>Knock out several, one right after the other.</summary>
public sealed class ComboTask : BaseTask
{
    public bool WeaponDependent = true;             // all with the same weapon
    public WeaponNameList RequiredWeapon = WeaponNameList.Any;
    public int RequiredComboCount = 10;
    public float Breath = 20;                       // seconds at least from one to the next: fists take some, and the next one may stand at the corner

    public int maxComboAchieved;

    float usual;                                    // seconds of any other row

    public override void TaskStart()
    {
        base.TaskStart();
        maxComboAchieved = 0;
        var combos = ComboManager.Instance!;
        usual = combos.MaxTimeBetweenKills;
        combos.MaxTimeBetweenKills = Math.Max(usual, Breath);
        if (WeaponDependent) combos.WeaponComboEvent += CheckForComplite;
        else combos.OverallComboEvent += CheckForComplite;
    }

    /// <summary>It may have begun in the middle of a row that is longer than needed.</summary>
    void CheckForComplite(ComboManager.ComboInfo comboInfo)
    {
        var combos = ComboManager.Instance!;
        if (WeaponDependent && RequiredWeapon != WeaponNameList.Any && comboInfo.WeaponNameInList != RequiredWeapon)
        {
            combos.UpdateComboMeter(0, "", turnOff: true);
            return;
        }
        combos.UpdateComboMeter(comboInfo.ComboMultiplier, $"{comboInfo.WeaponNameInList}", turnOff: false);
        if (comboInfo.ComboMultiplier <= maxComboAchieved) return;
        maxComboAchieved = comboInfo.ComboMultiplier;
        if (maxComboAchieved >= RequiredComboCount) CurrentQwest.MoveToTask(NextTask);
    }

    public override void Finished()
    {
        base.Finished();
        var combos = ComboManager.Instance!;
        combos.MaxTimeBetweenKills = usual;
        if (WeaponDependent) combos.WeaponComboEvent -= CheckForComplite;
        else combos.OverallComboEvent -= CheckForComplite;
        combos.UpdateComboMeter(0, "", turnOff: true);
    }

    public override string TaskStatus() => $"{TaskText}\nMax combo achieved with {RequiredWeapon}: X{maxComboAchieved}/{RequiredComboCount}";

    /// <summary>The row that holds just now, also if it began before anybody asked for it. One that was broken off counts for nothing.</summary>
    public override StepProgress Progress
    {
        get
        {
            var combos = ComboManager.Instance!;
            var row = WeaponDependent ? combos.WeaponComboInfo : combos.OverallComboInfo;
            bool counts = !WeaponDependent || RequiredWeapon == WeaponNameList.Any || row.WeaponNameInList == RequiredWeapon;
            int done = counts ? Math.Min(row.ComboMultiplier, RequiredComboCount - 1) : 0;
            return done > 0 && combos.TimeLeft() is > 0 and var left ? new(done, RequiredComboCount, left) : new(0, RequiredComboCount);
        }
    }

    public override string Sign => "fists";
    public override string? Emblem => "fist";
    public override bool IsFight => true;
    public override bool Means(Faction faction) => !faction.IsOfTheCity();
    public override StepHint Hint => BeatThem();
}
