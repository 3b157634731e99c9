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

    /// <param name="weapon">Nothing while his hands hold a wheel, or are one.</param>
    public void Tell(Weapon? weapon)
    {
        var gun = weapon is EnergyAmmoRangedWeapon ? null : weapon as RangedWeapon;
        Loads = gun?.IsRecharging == true;
        bool isLow = gun != null && ReloadKey.IsLow(gun);
        IsShown = Loads || isLow;
        if (!IsShown) return;
        progress.IsShown = Loads;
        progress.Share = gun!.GetRechargeStatus();
        key.IsShown = !Loads && gun.HasReserve;
        words.Value = Loads ? "Reloading" : gun.HasReserve ? "Nearly empty" : "Last rounds";
    }

    /// <param name="gun">The one that needs seconds for each shot.</param>
    public void TellOf(RangedWeapon? gun)
    {
        Loads = IsShown = gun?.IsRecharging == true;
        if (!IsShown) return;
        (progress.IsShown, progress.Share, key.IsShown, words.Value) = (true, gun!.GetRechargeStatus(), false, "Reloading");
    }
}
