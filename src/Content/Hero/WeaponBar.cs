/*
 * Builds a fixed row of numbered, clickable icons once, then matches them in each frame with the
 * weapon set of the hero's controller.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>All that he carries, each under its number; what he holds is lit.</summary>
public sealed class WeaponBar : Row
{
    /// <summary>
    /// WeaponPanel makes as many cards, so both change together.
    /// </summary>
    public const int Slots = 7;
    const float Put = 0.5f;                     // how much is seen of what he doesn't hold

    readonly Icon[] signs = new Icon[Slots];

    public WeaponBar() : base(9)
    {
        for (int i = 0; i < Slots; i++)
        {
            // The click needs a copy of its own: captured, i would be 7 for all of them after the
            // loop.
            int slot = i;
            signs[i] = new Icon("fists", 30);
            Add(new Column(2) { signs[i], new Text($"{i + 1}", TextStyle.Small) }.Clickable(() => PlayerManager.Instance.WeaponController.ChooseSlot(slot), Key.One + i));
        }
    }

    protected override void Frame()
    {
        var carried = PlayerManager.Instance.WeaponController;
        for (int i = 0; i < Slots; i++)
        {
            // A set with fewer slots than the bar counts as empty beyond its end.
            var weapon = i < carried.WeaponSet.Slots.Length ? carried.WeaponSet.Slots[i].WeaponInstance : null;
            // The column around the icon, so that the number is hidden and dimmed with it.
            var sign = signs[i].Parent!;
            sign.IsShown = weapon != null;
            if (weapon == null) continue;
            signs[i].Sign = weapon.image;
            sign.Alpha = weapon == carried.CurrentWeapon ? 1 : Put;
        }
    }
}
