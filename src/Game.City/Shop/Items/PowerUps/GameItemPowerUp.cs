using System.Globalization;

namespace Game.Items;

/// <summary>Works for a while once it is switched on, then rests. Each one that the player has bought makes a charge last longer.</summary>
public class GameItemPowerUp : GameItem
{
    public int Duration = 60;                           // seconds for each that was bought
    public long Cooldawn = 600;                         // seconds

    const int updateCD = 3;                             // seconds, taken away at once
    const string durationStorePrefix = "duration", cdStartStorePrefix = "cdStart";

    long cdStartTime;                                   // since when it rests; a file time
    float remainingUpdateCD = updateCD;

    public bool isActive { get; private set; }
    public bool Paused { get; private set; }
    public int RemainingDuration { get; private set; }  // seconds
    public int RemainingCooldawn { get; private set; }  // the same, when it was last looked at; below 0 when it has rested

    public override bool CanBeEquiped => RemainingDuration > 0 || !OnCoolDown;

    /// <summary>Else it goes on until it may.</summary>
    protected virtual bool MayEnd => true;

    /// <summary>Nothing around the hero stands in its way.</summary>
    public virtual bool HasRoom => true;

    bool OnCoolDown => TimeManager.OnCoolDown(cdStartTime, Cooldawn);

    string Key(string prefix) => prefix + ID.ToString(CultureInfo.InvariantCulture);

    // ---- its charge ----------------------------------------------------------------------------------------------------

    /// <summary>Time stands still for it while the player is in the shop.</summary>
    protected override void Started()
    {
        if (ShopManager.Instance is not { } shop) return;
        shop.ShopOpeningEvent += Pause;
        shop.ShopCloseningEvent += Сontinue;
    }

    /// <summary>What is left from the last game counts before anybody looks at it in the shop.</summary>
    public override void Init() => UpdateItem();

    public override void UpdateItem()
    {
        if (ShopManager.Instance is not { } shop || !shop.BoughtAlredy(this)) return;
        cdStartTime = TimeManager.Last(Key(cdStartStorePrefix));
        RemainingDuration = BaseProfile.ResolveValue(Key(durationStorePrefix), 0);
        RemainingCooldawn = TimeManager.RemainingCooldawn(cdStartTime, Cooldawn);
        if (!isActive && !OnCoolDown) ResetDuration();
    }

    /// <summary>A new one is ready at once, and fills the charge of those that he had.</summary>
    public override void OnBuy()
    {
        cdStartTime = TimeManager.Now - Cooldawn * TimeManager.Second;
        ResetDuration();
        BaseProfile.StoreValue(cdStartTime, Key(cdStartStorePrefix));
    }

    public void ResetDuration()
    {
        RemainingDuration = Duration * (ShopManager.Instance?.CountOf(this) ?? 0);
        SaveDuration();
    }

    void SaveDuration() => BaseProfile.StoreValue(RemainingDuration, Key(durationStorePrefix));

    // ---- on and off ----------------------------------------------------------------------------------------------------

    public virtual void Activate()
    {
        if (isActive) return;
        isActive = true;
        StuffManager.ActivePowerUps.Add(this);
    }

    /// <summary>One charge for somebody who may not have bought it.</summary>
    public void Lend()
    {
        RemainingDuration = Math.Max(RemainingDuration, Duration);
        Activate();
    }

    public virtual void Deactivate()
    {
        if (!isActive) return;
        Rest();
        isActive = false;
        StuffManager.ActivePowerUps.Remove(this);
    }

    /// <summary>Leaving the game switches it off as well, or it would come back with a full charge.</summary>
    protected override void Destroyed()
    {
        if (isActive) Rest();
    }

    void Rest()
    {
        cdStartTime = TimeManager.Now;
        BaseProfile.StoreValue(cdStartTime, Key(cdStartStorePrefix));
        SaveDuration();
    }

    public void Pause() => Paused = true;
    public void Сontinue() => Paused = false;           // begins with a Cyrillic letter, and scenes call it so

    protected override void Step()
    {
        if (!isActive || Paused) return;
        remainingUpdateCD -= Clock.StepLength;
        if (remainingUpdateCD > 0) return;
        if (RemainingDuration > 0) RemainingDuration -= updateCD;
        remainingUpdateCD = updateCD;
        SaveDuration();
        if (RemainingDuration <= 0 && MayEnd) Deactivate();
    }
}
