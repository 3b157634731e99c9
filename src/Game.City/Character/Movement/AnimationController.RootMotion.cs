using RooftopRedline.Engine.Animation;

namespace Game.Character.CharacterController;

/// <summary>What the clips do to the body: their way over the ground becomes its velocity.</summary>
public sealed partial class AnimationController
{
    const float RaiseTime = 0.25f;          // seconds

    public Vector3 Lunge;                   // metres per second, with a blow

    ShootinIKHandler? shootinIK;
    bool isAiming;
    float raised;                           // share of a robot's arm that follows his aim

    void MoveByAnimation(Vector3 way, Quaternion rotation)
    {
        if (!IsOn)
        {
            Transform.Place(Transform.Position + way, rotation);        // from the door into the seat
            return;
        }
        Boarding.LeadOut(way);
        if (Boarding.IsOn) return;
        Now.FollowClip(way, rotation);
        isAiming = State is AnimState.MoveAim or AnimState.FlyAim && Wanted.AttackState?.RangedAttackState != RangedAttackState.Recharge;
    }

    internal void Walk(Vector3 way, Quaternion rotation)
    {
        float turn = Angles.Heading(Ahead);
        Transform.Rotation = State != AnimState.MoveAim ? rotation
            : Rotations.About(Vector3.UnitY, Wanted.smoothAimRotation ? turn * 10 * Clock.FrameTime : turn) * Transform.Rotation;
        const float stroke = 1.9f, crawl = 2.8f;            // times the clip's way: water carries him on
        float pace = !IsSwimming ? moveSpeedMultiplier : Wanted.sprint ? crawl : stroke;
        const float still = 0.15f;                          // metres per second: held up by a wall he would creep along it on resting feet
        var speed = way * pace / Clock.FrameTime;
        if (!IsSwimming && speed.Level.Length() < still) speed = Vector3.Zero;
        if (AnimOnGround || IsSwimming && !IsRopeFlying) Body.Velocity = (speed + Lunge) with { Y = Settling };
    }

    /// <summary>Where he looks, in his own axes.</summary>
    internal Vector3 Ahead => ToOwnAxes(lookPos - Transform.Position);

    void Look()
    {
        if (!useIKLook || Wanted.AttackState is not { } attack) return;
        bool aims = attack.Aim || attack.CanAttack;
        var weights = !aims ? advancedSettings.IdlelookAtWeights
            : IsSuperFlying ? advancedSettings.FlyAimlookAtWeights
            : advancedSettings.AimlookAtWeights;
        var offset = aims ? Weapons?.CurrentWeapon?.AimOffset ?? Vector2.Zero : Vector2.Zero;
        if (lookTarget != null) lookPos = lookTarget.Position;
        float distance = Vector3.Distance(lookPos, Transform.Position);
        ref var look = ref MainAnimator.Look;
        look.Target = lookPos + (Transform.Right * offset.X + Vector3.UnitY * offset.Y) * distance;
        (look.Weight, look.Body, look.Head, look.Eyes, look.Clamp) =
            (weights.weight, weights.bodyWeight, weights.headWeight, weights.eyesWeight, weights.clampWeight);
        if (advancedSettings.GunArm is { } arm) PointArm(ref look, arm, aims && attack.RangedWeaponType != RangedWeaponType.None);
        shootinIK?.PutHandOnGun(MainAnimator);
    }

    void PointArm(ref LookAt look, string arm, bool aims)
    {
        raised = Blend.Towards(raised, aims ? 1 : 0, Clock.FrameTime / RaiseTime);
        (look.Weight, look.Body, look.Gun, look.Barrel) = (raised, 1, MainAnimator.Shown.Skeleton.Find(arm), -Vector3.UnitY);
    }
}
