/*
 * Keeps two tallies of kills, one over all weapons and one that begins again when the weapon
 * changes. A kill reported by EntityManager reaches ComboCount, which updates both and then raises
 * the events, in which handlers may call UpdateComboMeter to show a count. Frame shrinks the bar
 * and ends both tallies once the pause grows too long. The time of the last kill drives all of
 * this, and two flags settle which handler's wish for the display holds.
 */
using RooftopRedline.Engine.Ui;

/// <summary>Counts the hero's kills that follow one another, all together and by the same weapon, and shows the count.</summary>
public sealed partial class ComboManager : Component
{
    const float LongestStreetWindow = 90;               // seconds, for a street with a single pedestrian

    public delegate void ComboDelegate(ComboInfo info);

    /// <summary>
    /// Handlers get the manager's own object, which the next kill or reset changes in place; copy
    /// what must last.
    /// </summary>
    public sealed class ComboInfo
    {
        public WeaponNameList WeaponNameInList = WeaponNameList.None;
        public int ComboMultiplier;
        public HitEntity? LastVictim;
    }

    public bool DebugLog;
    public float MaxTimeBetweenKills = 3;               // seconds
    public bool AutoСalculateMaxTime = true;            // the emptier the street, the longer. Its first C is a Cyrillic one
    public float AutoCalculateMult = 1;
    public Element? ComboPanel;
    public Text? ComboMeterText;
    public Gauge? ComboMeterSlider;
    public float ComboMeterUpdateCooldown = 0.01f;      // seconds

    public event ComboDelegate? OverallComboEvent, WeaponComboEvent;

    static readonly PerWorld<ComboManager?> instance = new();

    /// <summary>
    /// Minus infinity makes the pause before the first kill endless, so TimeLeft gives 0 and no
    /// combo seems to be running.
    /// </summary>
    double previousKillTime = double.NegativeInfinity, previousComboMeterUpdateTime = double.NegativeInfinity;
    bool isJudging, isShownByOne;                       // several look at the same kill

    public static ComboManager? Instance => instance.Found;

    public ComboInfo OverallComboInfo { get; } = new();
    public ComboInfo WeaponComboInfo { get; } = new();

    protected override void Created() => instance.Value = this;

    protected override void Started()
    {
        if (DebugLog) World.Log.Message("Combo manager started", Object);
        EntityManager.Instance.PlayerKillEvent += ComboCount;
        PlayerDieManager.Instance?.PlayerDiedEvent += _ => ResetAllCombos();
        // Replaces the value set above: with a multiplier of 1, 30 pedestrians give 90 / 30 = 3
        // seconds, and an empty street counts as one and gives 90.
        if (AutoСalculateMaxTime) MaxTimeBetweenKills = LongestStreetWindow / Math.Max(1, QualityManager.CountPedestrians) * AutoCalculateMult;
        if (ComboPanel != null && ComboMeterText != null && ComboMeterSlider != null) Show(false);
        else World.Log.Message("Some components of ComboManager was NOT be seted. It's may cause some problems.", Object);
    }

    protected override void Destroyed() => EntityManager.Instance.PlayerKillEvent -= ComboCount;

    public float KillingDellay() => (float)(Clock.GameTime - previousKillTime);
    public float TimeLeft() => Math.Max(0, MaxTimeBetweenKills - KillingDellay());

    protected override void Frame()
    {
        // A pause of exactly the limit still counts. Beyond it, both tallies are cleared again in
        // each frame until the next kill.
        if (KillingDellay() > MaxTimeBetweenKills) ResetAllCombos();
        else ComboMeterSlider?.Share = TimeLeft() / MaxTimeBetweenKills;
    }

    /// <summary>The hero has killed this one. Cars don't count.</summary>
    public void ComboCount(HitEntity enemy)
    {
        if (enemy is VehicleStatus) return;
        // Must come before the new time is noted, as the pause is measured from the old one. It
        // also catches a combo that ran out since the last Frame.
        if (KillingDellay() > MaxTimeBetweenKills) ResetAllCombos();
        (previousKillTime, previousComboMeterUpdateTime) = (Clock.GameTime, double.NegativeInfinity);       // a blast kills several at once
        // An ability that killed goes before the weapon in his hand, and an empty hand counts as
        // fists.
        var weapon = enemy.KilledByAbillity != WeaponNameList.None ? enemy.KilledByAbillity
            : PlayerManager.Instance.WeaponController.CurrentWeapon?.WeaponNameInList ?? WeaponNameList.Fists;
        // Kills by A, A and B make the weapon tally 1, 2, 1 while the overall one runs 1, 2, 3.
        if (weapon != WeaponComboInfo.WeaponNameInList) WeaponComboInfo.ComboMultiplier = 0;
        foreach (var info in (ReadOnlySpan<ComboInfo>)[OverallComboInfo, WeaponComboInfo])
        {
            info.ComboMultiplier++;
            (info.WeaponNameInList, info.LastVictim) = (weapon, enemy);
        }
        (isJudging, isShownByOne) = (true, false);
        OverallComboEvent?.Invoke(OverallComboInfo);
        // In a vehicle the weapon tally still grows, but its handlers aren't told.
        if (!PlayerInteractionsManager.Instance.inVehicle) WeaponComboEvent?.Invoke(WeaponComboInfo);
        isJudging = false;
        if (!DebugLog) return;
        World.Log.Message($"{enemy.Object.Name} killed. X{OverallComboInfo.ComboMultiplier} overallCOMBO by {weapon}", Object);
        World.Log.Message($"{enemy.Object.Name} killed. X{WeaponComboInfo.ComboMultiplier} weaponCOMBO by {weapon}", Object);
    }

    public void ResetAllCombos()
    {
        Show(false);
        ResetWeaponCombo();
        ResetOverallCombo();
    }

    public void ResetWeaponCombo() => Reset(WeaponComboInfo);
    public void ResetOverallCombo() => Reset(OverallComboInfo);

    static void Reset(ComboInfo info) => (info.WeaponNameInList, info.ComboMultiplier, info.LastVictim) = (WeaponNameList.None, 0, null);

    // ---- what the player sees of it ------------------------------------------------------------------------------------

    /// <summary>Whoever shows a kill first is right, and nobody else who looks at the same one hides it again.</summary>
    public void UpdateComboMeter(int comboMult, string weaponName, bool turnOff)
    {
        if (ComboMeterText == null) return;
        if (DebugLog) World.Log.Message("Обновляю стату на экране.", Object);
        if (turnOff)
        {
            // While a kill is being judged, a wish to hide gives way once another handler has
            // claimed the display; at other times it is obeyed.
            if (!isJudging || !isShownByOne) Show(false);
            return;
        }
        // ComboCount lifts the cooldown for each kill, and the first handler to write starts it
        // again, so one that follows at once is turned away.
        if (Clock.GameTime - previousComboMeterUpdateTime < ComboMeterUpdateCooldown) return;
        Show(comboMult > 1 && !IsAccident);     // one kill is no row
        ComboMeterText.Value = $"X{comboMult} COMBO with {weaponName}";
        (previousComboMeterUpdateTime, isShownByOne) = (Clock.GameTime, true);
    }

    /// <summary>Nobody is praised for passers-by under his wheels, unless that is his job.</summary>
    bool IsAccident => OverallComboInfo.LastVictim is { Faction: Faction.Civilian } && !GameEventManager.IsAskedToFight
        && PlayerInteractionsManager.Instance is { inVehicle: true, LastDrivableVehicle.IsArmed: false };

    void Show(bool shown)
    {
        if (ComboPanel == null || ComboMeterText == null || ComboMeterSlider == null) return;
        ComboPanel.IsShown = ComboMeterText.IsShown = ComboMeterSlider.IsShown = shown;
        if (!shown) ComboMeterText.Value = "";
    }
}
