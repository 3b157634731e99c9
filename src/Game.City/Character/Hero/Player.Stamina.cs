namespace Game.Character.CharacterController;

public sealed partial class Player
{
    const float StaminaRefillDelayTimeout = 1.5f;       // seconds
    const float OutOfBreath = 0.15f;                    // share of all stamina
    const float PulledBack = -0.5f;                     // of the stick

    public float StaminaPerSprint = 0.4f, StaminaPerFlySprint = 0.4f, StaminaPerSwim = 0.4f;        // a second
    public float StaminaPerJump = 5;
    public SoundSource? StaminaAduioSource;

    float StaminaRefillDelay = StaminaRefillDelayTimeout;
    float heldUp;                                       // seconds
    bool staminano;                                     // help has been offered

    public void ChangeStaminaForJump()
    {
        stats.stamina.SetAmount(-StaminaPerJump);
        StaminaRefillDelay = StaminaRefillDelayTimeout;
    }

    /// <summary>Nobody sets out against the clock tired.</summary>
    public void CatchBreath() => stats.stamina.Setup();

    /// <summary>Whole seconds that he has to stand or stroll until he has that much breath.</summary>
    public int RestFor(float breath) => breath <= stats.stamina.Current ? 0
        : (int)MathF.Ceiling(MathF.Max(0, StaminaRefillDelay) + (breath - stats.stamina.Current) / stats.stamina.RegenPerSecond);

    void ProceedStamina()
    {
        var stamina = stats.stamina;
        float cost = IsFlying ? StaminaPerFlySprint : StaminaPerSprint;
        if (stamina.Current > StaminaPerJump) staminano = false;
        if (!IsFlying && inputs.moveInput.Y < PulledBack) inputs.sprint = false;        // he wants to turn round, not to run on
        if (!IsFlying && inputs.moveInput == Vector2.Zero) inputs.sprint = false;       // he would run off by himself
        if (IsHeldUp()) inputs.sprint = false;
        StaminaRefillDelay -= Clock.StepLength;
        if (StaminaRefillDelay <= 0 && !inputs.sprint && !inputs.jump && animController.GetForwardAmount() < 0.5f && !IsSwiming)
            stamina.DoFixedUpdate();
        if (IsSwiming) stamina.SetAmount(-StaminaPerSwim * Clock.StepLength);
        if (inputs.sprint && cost > stamina.Current)
        {
            inputs.sprint = false;
            stamina.StatDisplay?.OnChanged(cost);
        }
        if (inputs.sprint && animController.GetForwardAmount() > 0)
        {
            stamina.SetAmount(-cost * Clock.StepLength);
            StaminaRefillDelay = StaminaRefillDelayTimeout;
        }
        if (inputs.sprint) inputs.moveInput.Y = 1;      // nobody sprints sideways
        OfferHelp(stamina);
        Pant(stamina);
        if (WeaponController.CurrentWeapon is EnergyAmmoRangedWeapon gun) WeaponController.UpdateAmmoText(gun);
    }

    /// <summary>By what he wants to run along, but a sprint takes him ahead, against it. He jogs until the stick lets go of that.</summary>
    bool IsHeldUp()
    {
        const float patience = 0.25f, stands = 0.5f;    // seconds; metres per second
        if (!animController.AnimOnGround || MathF.Abs(inputs.moveInput.X) <= MathF.Abs(inputs.moveInput.Y)) heldUp = 0;
        else if (heldUp < patience) heldUp = inputs.sprint && rigidbody.Velocity.Level.Length() < stands ? heldUp + Clock.StepLength : 0;
        return heldUp >= patience;
    }

    /// <summary>Not in the middle of a leap: he reads it when he has stopped to breathe.</summary>
    void OfferHelp(CharacterStat stamina)
    {
        if (stamina.Current >= StaminaPerJump || staminano || !GoodMoment.IsQuiet || HelpfullAdsManager.Instance is not { } help) return;
        staminano = true;
        help.OfferAssistance(HelpfullAdsType.Stamina, null);
    }

    void Pant(CharacterStat stamina)
    {
        bool isTired = stamina.Current < stamina.Max * OutOfBreath;
        if (isTired && stamina.StatDisplay is StatBar bar) bar.Blink(bar.BarColor);
        if (StaminaAduioSource == null || StaminaAduioSource.IsPlaying == isTired) return;
        if (isTired) StaminaAduioSource.Play();
        else StaminaAduioSource.Stop();
    }
}
