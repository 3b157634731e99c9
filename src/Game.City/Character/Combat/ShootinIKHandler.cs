using RooftopRedline.Engine.Animation;

namespace Game.Character;

/// <summary>Keeps the left hand on the gun while its owner aims.</summary>
public sealed class ShootinIKHandler : HandOnGun
{
    const float GripTime = 0.2f;                            // seconds; the hand doesn't jump there

    AnimationController? animationController;
    float grip;

    protected override void Created() => animationController = Object.Find<AnimationController>();

    public void PutHandOnGun(Animator animator)
    {
        bool holds = DoIKAnimation && leftIKHandTarget != null && animationController?.IsAming() == true;
        grip = DoIKAnimation ? Blend.Towards(grip, holds ? 1 : 0, Clock.StepLength / GripTime) : 0;
        if (grip > 0) Reach(animator, leftIKHandTarget!.LocalPosition, grip);
    }
}
