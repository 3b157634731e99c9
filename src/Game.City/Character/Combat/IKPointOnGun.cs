namespace IKanimations;

/// <summary>On a weapon's model, where the left hand goes: while the weapon is shown, the hand follows.</summary>
public sealed class IKPointOnGun : Component
{
    public Transform? LeftHandHintOnWeapon;

    HandOnGun? handler;

    protected override void Enabled()
    {
        handler = Object.FindAbove<HandOnGun>();
        handler?.DoIKAnimation = true;
    }

    protected override void Disabled() => handler?.DoIKAnimation = false;

    protected override void Frame()
    {
        handler?.leftIKHandTarget?.Position = Transform.Position;
        if (LeftHandHintOnWeapon != null) handler?.leftIKHandHint?.Position = LeftHandHintOnWeapon.Position;
    }
}
