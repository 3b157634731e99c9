using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Lends the hero the counter and the sign of what he holds. He looks for them as soon as he is made ready.</summary>
[Order(-30)]
public sealed class HeldWeapon(Text ammo, Icon sign) : Component
{
    protected override void Created()
    {
        var holder = World.Find<WeaponController>()!;
        (holder.AmmoText, holder.WeaponImage) = (ammo, sign);
    }
}
