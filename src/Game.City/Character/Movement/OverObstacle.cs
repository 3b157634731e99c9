namespace Game.Character.CharacterController;

/// <summary>Over what is low: a clip takes him up, and tells when his hands have the edge and when he stands on top.</summary>
sealed class OverObstacle(AnimationController hero) : Movement(hero)
{
    const float Reach = 3;                  // metres ahead and up
    const float TurnTime = 0.3f;            // seconds
    const float Above = 0.1f;               // metres over the top to which he is taken

    public bool IsAllowed = true;
    public int Climbable = Layers.Mask(Layers.SimpleStaticObject, Layers.ComplexStaticObject);

    Obstacle obstacle;
    int? trigger;                           // of the clip, for the next word to the animator
    float smoothing;
    bool hasTheEdge;
    Vector3 speed;

    /// <summary>Something else may have taken the clip's place, and nothing would tell its end.</summary>
    public bool IsGoingOn => trigger != null || Animator[AnimationController.climbLow] != 0 || Animator[AnimationController.climbMedium] != 0
        || Animator.State() is "ClimbLow" or "ClimbMedium";

    /// <summary>What he wants to leap over may be something to climb over.</summary>
    public void Look()
    {
        bool canClimb = IsAllowed && Hero.MayFollow(this) && Input.jump && !Hero.IsRopeFlying && Hero.AnimOnGround
            && State is AnimState.Move or AnimState.MoveAim or AnimState.GetInOutVehicle;
        if (!canClimb) return;
        obstacle = ObstacleHelper.FindObstacle(Transform.Position, Transform.Forward, Reach, Reach, Climbable, Body);
        if (obstacle.Type is ObstacleType.ObstacleLow or ObstacleType.ObstacleMedium && IsOpen(obstacle.WallPoint)) Hero.Begin(this);
    }

    /// <summary>Stairs along a quay reach into its wall, and nothing would hold him on his way there.</summary>
    bool IsOpen(Vector3 top)
    {
        var to = top + Vector3.UnitY * Above;
        return !Queries.Line(Transform.Position with { Y = to.Y }, to, out _, Layers.Ground, Body, withTriggers: false);
    }

    public override void Enter()
    {
        (trigger, smoothing) = obstacle.Type == ObstacleType.ObstacleLow ? (AnimationController.climbLow, Settings.climbVelocityLow)
            : (AnimationController.climbMedium, Settings.climbVelocityMedium);
        hasTheEdge = false;
        State = AnimState.Obstacle;
        Transform.TurnTo(new(0, Angles.Heading(-obstacle.WallNormal), 0), TurnTime).Ease = Ease.Linear;
    }

    /// <summary>What he has gathered by then takes him on from the top.</summary>
    public override void Step()
    {
        Velocity = Vector3.Zero;
        if (Input.jump) Hero.Leap.Gather();
    }

    public void TellAnimator()
    {
        if (trigger is { } name) Animator[name] = 1;
        trigger = null;
    }

    public void TakeEdge()
    {
        if (!IsNow) return;
        hasTheEdge = true;
        speed = Vector3.Zero;
        Body.FeelsGravity = Capsule.IsOn = false;
    }

    public override void FollowClip(Vector3 way, Quaternion rotation)
    {
        Body.Velocity = Vector3.Zero;
        if (!hasTheEdge) return;
        Transform.Position = Damp.Towards(Transform.Position, obstacle.WallPoint + Vector3.UnitY * Above, ref speed, Clock.FrameTime * smoothing,
            Clock.FrameTime);
    }

    public override void Exit()
    {
        (trigger, hasTheEdge) = (null, false);
        State = Hero.DefaultState;
        Body.FeelsGravity = Capsule.IsOn = true;
        Hero.Leap.Resume();
    }
}
