/*
 * Pins the animator's left hand to leftIKHandTarget whenever PutHandOnGun is called, provided that
 * DoIKAnimation is on, a target is set and the AnimationController found in Created reports
 * aiming.
 */
using RooftopRedline.Engine.Animation;

namespace Game.Character;

/// <summary>Keeps the left hand on the gun while its owner aims.</summary>
public sealed class ShootinIKHandler : Component
{
    public float ikWeightHand = 1, ikWeightElbow = 1;
    public bool DoIKAnimation;
    public Transform? leftIKHandTarget, leftIKHandHint;

    AnimationController? animationController;

    protected override void Created() => animationController = Object.Find<AnimationController>();

    public void PutHandOnGun(Animator animator)
    {
        if (!DoIKAnimation || leftIKHandTarget == null || animationController is not { } controller || !controller.IsAming()) return;
        animator.LeftHand.Position = leftIKHandTarget.Position;
        animator.LeftHand.PositionWeight = ikWeightHand;
        // A missing hint is allowed: the hand is placed all the same, and the elbow's position and
        // weight stay untouched here.
        if (leftIKHandHint == null) return;
        animator.LeftHand.Elbow = leftIKHandHint.Position;
        animator.LeftHand.ElbowWeight = ikWeightElbow;
    }
}
