using RooftopRedline.Engine.Animation;

namespace Game.Character;

/// <summary>Keeps the left hand on the gun while its owner aims.</summary>
public sealed class ShootinIKHandler : Component
{
    const float GripTime = 0.2f;                            // seconds; the hand doesn't jump there

    public float ikWeightHand = 1, ikWeightElbow = 1;
    public bool DoIKAnimation;
    public Transform? leftIKHandTarget, leftIKHandHint;     // below the right hand, which carries the gun

    AnimationController? animationController;
    float grip;

    protected override void Created() => animationController = Object.Find<AnimationController>();

    /// <summary>Seen from the right hand: where the gun is in the world, one only knows when it has left again.</summary>
    public void PutHandOnGun(Animator animator)
    {
        bool holds = DoIKAnimation && leftIKHandTarget != null && animationController?.IsAming() == true;
        grip = DoIKAnimation ? Blend.Towards(grip, holds ? 1 : 0, Clock.StepLength / GripTime) : 0;
        if (grip == 0) return;
        ref var hand = ref animator.LeftHand;
        (hand.On, hand.Position, hand.PositionWeight) = (animator.Shown.Skeleton.RightArm.End, leftIKHandTarget!.LocalPosition, ikWeightHand * grip);
        if (leftIKHandHint != null) (hand.Elbow, hand.ElbowWeight) = (leftIKHandHint.LocalPosition, ikWeightElbow * grip);
    }
}
