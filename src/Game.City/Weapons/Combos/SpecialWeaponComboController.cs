/// <summary>Rewards combos with the weapon that it sits on, while that is in his hand, or with any weapon.</summary>
public sealed class SpecialWeaponComboController : Component
{
    public sealed class ComboEffectTrigger
    {
        /// <summary>
        /// The lowest multiplier that starts these effects. Each higher combo starts them again.
        /// </summary>
        public required int ComboTriggerMultiplier;
        public required BaseComboEffect[] ComboEffects;
    }

    public bool DebugLog;
    public bool WeaponDependent = true;
    public Weapon? LinkedWeapon;                        // the one on its own object, unless there is another one here
    public ComboEffectTrigger[] comboEffectTriggers = [];

    double stopCDTime;
    bool comboAllowed = true;

    protected override void Created()
    {
        // Without a weapon the cooldown is infinite, so Frame doesn't lift it, and OnCombo turns
        // back at comboAllowed before it would read LinkedWeapon.
        if (!WeaponDependent || (LinkedWeapon ??= Object.Find<Weapon>()) != null) return;
        DisallowCombo(float.PositiveInfinity);
        if (DebugLog) World.Log.Error("Не выставленно комбо-оружие! Комбо заблокированно!", Object);
    }

    protected override void Enabled()
    {
        if (ComboManager.Instance is not { } combos) return;
        if (WeaponDependent) combos.WeaponComboEvent += OnCombo;
        else combos.OverallComboEvent += OnCombo;
        PlayerDieManager.Instance?.PlayerDiedEvent += StopAllEffects;
        PlayerManager.Instance.Player.PlayerGetInOutVehicleEvent += StopAllEffects;
    }

    protected override void Disabled()
    {
        // Taking off a handler that isn't there does nothing, so both combo events are left
        // without asking WeaponDependent.
        if (ComboManager.Instance is not { } combos) return;
        combos.WeaponComboEvent -= OnCombo;
        combos.OverallComboEvent -= OnCombo;
        PlayerDieManager.Instance?.PlayerDiedEvent -= StopAllEffects;
        PlayerManager.Instance?.Player?.PlayerGetInOutVehicleEvent -= StopAllEffects;
    }

    public void OnCombo(ComboManager.ComboInfo info)
    {
        var combos = ComboManager.Instance!;
        // A running cooldown blocks every combo; another weapon blocks it only while
        // WeaponDependent is set. Either way the meter goes dark.
        if (!comboAllowed || WeaponDependent && info.WeaponNameInList != LinkedWeapon!.WeaponNameInList)
        {
            combos.UpdateComboMeter(0, "", turnOff: true);
            return;
        }
        if (DebugLog) World.Log.Message($"X{info.ComboMultiplier} COMBO with {info.WeaponNameInList}!", Object);
        combos.UpdateComboMeter(info.ComboMultiplier, WeaponDependent ? NameOf(LinkedWeapon!) : NameOf(info.WeaponNameInList), turnOff: false);
        foreach (var trigger in comboEffectTriggers)
        {
            // Thresholds add up: with triggers at 3 and 5, a multiplier of 4 starts the first, and
            // 5 starts both.
            if (trigger.ComboTriggerMultiplier > info.ComboMultiplier) continue;
            foreach (var effect in trigger.ComboEffects)
            {
                // A finisher first stops everything, also what started earlier in this loop, and
                // starts only afterwards, or it would stop itself. New combos then wait for as
                // long as it lasts.
                if (effect.IsFinisher)
                {
                    StopAllEffects();
                    DisallowCombo(effect.EffectDuration);
                }
                effect.StartEffect(info);
            }
        }
    }

    static string NameOf(Weapon weapon) => weapon.Name.Length > 0 ? weapon.Name : $"{weapon.WeaponNameInList}";

    /// <summary>As it is written on what he holds.</summary>
    static string NameOf(WeaponNameList weapon)
    {
        // Asked first, so the ride gives the name whatever weapon is in his hand.
        if (PlayerInteractionsManager.Instance.inVehicle) return "your ride";
        if (PlayerManager.Instance.WeaponController.CurrentWeapon is { } held && held.WeaponNameInList == weapon) return NameOf(held);
        return weapon switch
        {
            WeaponNameList.SuperKick => "Kick",
            WeaponNameList.Ability => "A trick",
            _ => $"{weapon}",
        };
    }

    /// <summary>
    /// Counts from now and replaces the former end, so a second call with a shorter time also
    /// shortens the wait.
    /// </summary>
    public void DisallowCombo(float cooldown) => (stopCDTime, comboAllowed) = (Clock.GameTime + cooldown, false);

    protected override void Frame()
    {
        // Passes once for each cooldown, when its time is up. The weapon's count is reset, so
        // combos begin anew.
        if (comboAllowed || Clock.GameTime < stopCDTime) return;
        comboAllowed = true;
        ComboManager.Instance?.ResetWeaponCombo();
        ComboManager.Instance?.UpdateComboMeter(0, "", turnOff: true);
    }

    /// <summary>
    /// The two events hand over a value that isn't needed here. These overloads let the same name
    /// be hooked to both and unhooked again.
    /// </summary>
    void StopAllEffects(float when) => StopAllEffects();
    void StopAllEffects(bool isInside) => StopAllEffects();

    public void StopAllEffects()
    {
        foreach (var trigger in comboEffectTriggers)
            foreach (var effect in trigger.ComboEffects) effect.StopEffect();
    }
}
