using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Says that the gun in his hand is being loaded, and before that, that it soon must be.</summary>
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

    /// <param name="weapon">Nothing while his hands hold a wheel.</param>
    public void Tell(Weapon? weapon)
    {
        var gun = weapon is EnergyAmmoRangedWeapon ? null : weapon as RangedWeapon;
        bool loads = gun?.IsRecharging == true;
        bool isLow = gun != null && ReloadKey.IsLow(gun);
        IsShown = loads || isLow;
        if (!IsShown) return;
        progress.IsShown = loads;
        progress.Share = gun!.GetRechargeStatus();
        key.IsShown = !loads && gun.HasReserve;
        words.Value = loads ? "Reloading" : gun.HasReserve ? "Nearly empty" : "Last rounds";
    }
}
