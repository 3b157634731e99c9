namespace Game.GlobalComponent.Qwest;

/// <summary>Knock out several, one right after the other.</summary>
public sealed class ComboTask : BaseTask
{
    public bool WeaponDependent = true;             // all with the same weapon
    public WeaponNameList RequiredWeapon = WeaponNameList.Any;
    public int RequiredComboCount = 10;

    public int maxComboAchieved;

    public override void TaskStart()
    {
        base.TaskStart();
        maxComboAchieved = 0;
        if (WeaponDependent) ComboManager.Instance!.WeaponComboEvent += CheckForComplite;
        else ComboManager.Instance!.OverallComboEvent += CheckForComplite;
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
        if (WeaponDependent) combos.WeaponComboEvent -= CheckForComplite;
        else combos.OverallComboEvent -= CheckForComplite;
        combos.UpdateComboMeter(0, "", turnOff: true);
    }

    public override string TaskStatus() => $"{TaskText}\nMax combo achieved with {RequiredWeapon}: X{maxComboAchieved}/{RequiredComboCount}";

    /// <summary>A row that was broken off counts for nothing.</summary>
    public override StepProgress Progress
    {
        get
        {
            float left = ComboManager.Instance!.TimeLeft();
            return left > 0 && maxComboAchieved > 0 ? new(maxComboAchieved, RequiredComboCount, left) : new(0, RequiredComboCount);
        }
    }

    public override string Sign => "fists";
    public override string? Emblem => "fist";
    public override bool IsFight => true;
    public override bool Means(Faction faction) => faction != Faction.Civilian;
    public override StepHint Hint => BeatThem();
}
