using RooftopRedline.Engine.Animation;

namespace Game.Shop;

/// <summary>Closes the dummy's left hand around the gun that he shows, however he holds it.</summary>
public sealed class PreviewIKHandler : HandOnGun
{
    public required Transform LeftFist;                     // the middle of the closed hand

    Animator anim = null!;

    protected override void Created()
    {
        anim = Object.Get<Animator>();
        anim.Looking += PutHandOnGun;
    }

    /// <summary>The goal is the wrist's. How the hand was turned in the last picture is near enough.</summary>
    void PutHandOnGun()
    {
        if (!DoIKAnimation || leftIKHandTarget is not { } handle) return;
        var (rightHand, wrist) = (handle.Object.Parent!.Transform, LeftFist.Object.Parent!.Transform);
        var back = Vector3.Transform(wrist.Position - LeftFist.Position, Quaternion.Conjugate(rightHand.Rotation));
        Reach(anim, handle.LocalPosition + back, share: 1);
    }
}
