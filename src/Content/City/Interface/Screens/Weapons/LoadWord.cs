using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Says that the gun in his hand, or of what he drives, is being loaded, and before that, that it soon must be.</summary>
sealed class LoadWord : Row
{
    readonly Text words = new("", TextStyle.SmallStrong);
    readonly Bar progress = new(Palette.Amber);
    readonly KeyCap key = new(Key.G);               // a gun reloads by itself once it is empty, and that may be too late

    public LoadWord() : base(10)
    {
        Add(words);
        Add(key);
        Add(progress.High(6).Growing());
    }

    public bool Loads { get; private set; }

    /// <param name="weapon">In his hands.</param>
    public void TellOfHand(Weapon? weapon)
    {
        var gun = weapon is EnergyAmmoRangedWeapon ? null : weapon as RangedWeapon;
        Tell(gun, isLow: gun != null && ReloadKey.IsLow(gun));
    }

    /// <param name="launcher">It needs seconds for each shot, and never runs low.</param>
    public void TellOfRide(RangedWeapon? launcher) => Tell(launcher, isLow: false);

    void Tell(RangedWeapon? gun, bool isLow)
    {
        Loads = gun?.IsRecharging == true;
        IsShown = Loads || isLow;
        if (!IsShown) return;
        progress.IsShown = Loads;
        progress.Share = gun!.GetRechargeStatus();
        key.IsShown = !Loads && gun.HasReserve;
        words.Value = Loads ? "Reloading" : gun.HasReserve ? "Nearly empty" : "Last rounds";
    }
}
