/// <summary>Rewards combos with the weapon that it sits on, while that is in his hand, or with any weapon.</summary>
public sealed class SpecialWeaponComboController : Component
{
    public sealed class ComboEffectTrigger
    {
        /// <summary>
        /// The lowest multiplier that starts these effects; higher ones start them too.
        /// </summary>
        public required int ComboTriggerMultiplier;
        public required BaseComboEffect[] ComboEffects;
    }

    public bool WeaponDependent = true;
    public Weapon? LinkedWeapon;
    public ComboEffectTrigger[] comboEffectTriggers = [];

    double stopCDTime;
    bool comboAllowed = true;

    protected override void Created()
    {
        if (WeaponDependent) LinkedWeapon ??= Object.Get<Weapon>();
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
        if (ComboManager.Instance is not { } combos) return;
        // Both are removed whichever was added, since removing a handler that is not there does
        // nothing. It therefore does not matter if WeaponDependent changed in the meantime.
        combos.WeaponComboEvent -= OnCombo;
        combos.OverallComboEvent -= OnCombo;
        PlayerDieManager.Instance?.PlayerDiedEvent -= StopAllEffects;
        PlayerManager.Instance?.Player?.PlayerGetInOutVehicleEvent -= StopAllEffects;
    }

    /// <summary>
    /// Starts the effects of each trigger that the multiplier has reached, not just the highest.
    /// With triggers at 2 and 5, a combo of 3 starts the first and a combo of 5 starts both.
    /// </summary>
    public void OnCombo(ComboManager.ComboInfo info)
    {
        if (!comboAllowed || WeaponDependent && info.WeaponNameInList != LinkedWeapon!.WeaponNameInList) return;
        if (info.ComboMultiplier > 1) ComboManager.Instance!.UpdateComboMeter(info.ComboMultiplier, NameOf(info.WeaponNameInList));
        foreach (var trigger in comboEffectTriggers)
        {
            if (trigger.ComboTriggerMultiplier > info.ComboMultiplier) continue;
            foreach (var effect in trigger.ComboEffects)
            {
                if (effect.IsFinisher)
                {
                    // The others must be stopped before the finisher starts, or this call would
                    // end the finisher as well. It also ends effects begun earlier in this same
                    // pass.
                    StopAllEffects();
                    DisallowCombo(effect.EffectDuration);
                }
                effect.StartEffect(info);
            }
        }
    }

    /// <summary>As it is written on what he holds.</summary>
    static string NameOf(WeaponNameList weapon)
        => PlayerManager.Instance.WeaponController.CurrentWeapon is { } held && held.WeaponNameInList == weapon ? held.Name : weapon switch
        {
            WeaponNameList.SuperKick => "a kick",
            WeaponNameList.Ability => "bare will",
            _ => $"{weapon}",
        };

    /// <summary>
    /// A later call replaces the end of the ban, even with an earlier one.
    /// </summary>
    public void DisallowCombo(float cooldown) => (stopCDTime, comboAllowed) = (Clock.GameTime + cooldown, false);

    protected override void Frame()
    {
        if (comboAllowed || Clock.GameTime < stopCDTime) return;
        // Set before the reset, so the weapon combo is reset once for each ban and not in each
        // frame after it.
        comboAllowed = true;
        ComboManager.Instance?.ResetWeaponCombo();
    }

    /// <summary>
    /// These two only fit the events' signatures. Their arguments are ignored, so getting in and
    /// getting out both end the effects.
    /// </summary>
    void StopAllEffects(float when) => StopAllEffects();
    void StopAllEffects(bool isInside) => StopAllEffects();

    public void StopAllEffects()
    {
        foreach (var trigger in comboEffectTriggers)
            foreach (var effect in trigger.ComboEffects) effect.StopEffect();
    }
}
