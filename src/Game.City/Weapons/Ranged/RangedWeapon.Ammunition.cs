namespace Game.Weapons;

/// <summary>Its rounds: some in the cartridge, the others in a reserve that the hero's guns of one type share.</summary>
public partial class RangedWeapon
{
    const float ShotHeard = 250;                // metres

    double rechargeStartTime;

    public virtual int AmmoInCartridgeCount
    {
        get => player != null && EnergyCost > 0 ? (int)(player.stats.stamina.Current / EnergyCost) : ammoInCartridgeCount;
        set => ammoInCartridgeCount = value;
    }

    public virtual int AmmoCount => Reserve + ammoInCartridgeCount;

    public virtual string AmmoCountText => IsFiniteAmmo ? $"{AmmoInCartridgeCount} / {Reserve}" : $"{AmmoInCartridgeCount}";

    public bool IsCartridgeEmpty => AmmoInCartridgeCount <= 0;

    public bool HasReserve => !IsFiniteAmmo || Reserve > 0;

    int Reserve
    {
        get => AmmoContainer?.AmmoCount ?? AmmoOutOfCartridgeCount;
        set
        {
            if (AmmoContainer != null) AmmoContainer.AmmoCount = value;
            else AmmoOutOfCartridgeCount = value;
        }
    }

    public virtual void ChangeAmmo(int amount)
    {
        if (amount > 0)
        {
            Reserve += amount;
            SaveReserve();
        }
        else if (player != null && EnergyCost != 0) player.stats.stamina.Change(-EnergyCost);
        else ammoInCartridgeCount += amount;
        AmmoChangedEvent.Raise(this);
    }

    /// <summary>Begins to reload if there is need and something to load; a hero who has run dry is offered help.</summary>
    public void CheckRecharge()
    {
        if (!IsRecharging && (Reserve > 0 || !IsFiniteAmmo) && ammoInCartridgeCount < AmmoCartridgeCapacity) RechargeStart();
        if (Reserve <= 0 && IsFiniteAmmo && player?.CheckIsPlayerWeapon(this) == true)
            HelpfullAdsManager.Instance?.OfferAssistance(EnergyCost != 0 ? HelpfullAdsType.Stamina : HelpfullAdsType.Ammo, null);
    }

    /// <summary>Whatever is left in the cartridge. Guns of vehicles do it after every shot.</summary>
    public void RechargeCall() => RechargeStart();

    public void RechargeStart()
    {
        (IsRecharging, rechargeStartTime) = (true, Clock.GameTime);
        RechargeStartedEvent.Raise(this);
    }

    public void RechargeFinish()
    {
        IsRecharging = false;
        int gained = AmmoCartridgeCapacity - ammoInCartridgeCount;
        if (IsFiniteAmmo)
        {
            gained = Math.Min(Reserve, gained);         // below 0 if it was overfilled: those go back
            Reserve -= gained;
        }
        ammoInCartridgeCount += gained;
        AmmoChangedEvent.Raise(this);
        RechargeSuccessfullEvent.Raise(this);
        SaveReserve();
    }

    /// <summary>The rounds of the cartridge go back to the reserve.</summary>
    public void Discharge()
    {
        if (IsFiniteAmmo)
        {
            Reserve += ammoInCartridgeCount;
            SaveReserve();
        }
        ammoInCartridgeCount = 0;
    }

    /// <summary>Another hero, who is only there for a while, leaves no trace.</summary>
    void SaveReserve()
    {
        if (player != null && player == PlayerManager.Instance.DefaulPlayer && EnergyCost <= 0) AmmoContainer?.SaveAmmo();
    }

    /// <summary>From 0 to 1 and beyond.</summary>
    public float GetRechargeStatus() => (float)((Clock.GameTime - rechargeStartTime) / RechargeDelay);

    /// <summary>A shot is heard much farther than whoever fires it.</summary>
    public override void PlayAttackSound(SoundSource? source)
    {
        if (source is { IsActive: true }) World.Audio.Play(SoundAttack, source.Transform.Position, range: ShotHeard);
    }

    public void PlayRechargeSound(SoundSource? source) => PlaySound(source, RechargeSound);
}
