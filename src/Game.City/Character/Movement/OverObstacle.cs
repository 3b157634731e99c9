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
    bool hasTheEdge, goesOn;
    Vector3 speed, start;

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
        if (obstacle.Type is ObstacleType.ObstacleLow or ObstacleType.ObstacleMedium && IsMeant && IsOpen(obstacle.WallPoint)) Hero.Begin(this);
    }

    /// <summary>He may still face it while the keys already say something else.</summary>
    bool IsMeant => Hero.Wish == Vector3.Zero || -Vector3.Dot(Hero.Wish.Normalized, obstacle.WallNormal) > 0.3f;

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
        (hasTheEdge, goesOn) = (false, Hero.Wish != Vector3.Zero);
        State = AnimState.Obstacle;
        Transform.TurnTo(new(0, Angles.Heading(-obstacle.WallNormal), 0), TurnTime).Ease = Ease.Linear;
    }

    /// <summary>What he has gathered by then takes him on from the top.</summary>
    public override void Step()
    {
        Velocity = Vector3.Zero;
        if (!Input.jump) return;
        Hero.Leap.Gather();
        goesOn |= Hero.Wish != Vector3.Zero;            // nobody presses both in the same picture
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
        (speed, start) = (Vector3.Zero, Transform.Position);
        Body.FeelsGravity = Capsule.IsOn = false;
    }

    public override void FollowClip(Vector3 way, Quaternion rotation)
    {
        Body.Velocity = Vector3.Zero;
        if (!hasTheEdge) return;
        Transform.Position = Damp.Towards(Transform.Position, obstacle.WallPoint + Vector3.UnitY * Above, ref speed, Clock.FrameTime * smoothing,
            Clock.FrameTime);
        Hero.ShowAt(FindPlaceOfClip());
    }

    /// <summary>
    /// His body is up there long before his hands and feet are: he is seen to begin before the edge, and to rise as the clip does. That is made for the
    /// highest edge, to which his hands come down once his feet have left the ground.
    /// </summary>
    Vector3 FindPlaceOfClip()
    {
        const float before = 0.7f, low = 1, medium = 1.5f;              // metres: from there to where he ends; the clips' edges
        const float arrives = 0.25f, climbs = 0.3f, leans = 0.5f;       // shares of the clip
        float share = Math.Clamp(Animator.Played(), 0, 1);
        var foot = (obstacle.WallPoint + obstacle.WallNormal.Level.Normalized * before) with { Y = start.Y };
        float tooHigh = (obstacle.Type == ObstacleType.ObstacleLow ? low : medium) - (obstacle.WallPoint.Y - start.Y);
        float sinks = tooHigh * (1 - share) * Math.Clamp((share - climbs) / (leans - climbs), 0, 1);
        return Vector3.Lerp(foot, obstacle.WallPoint, share) + (start - foot) * MathF.Max(0, 1 - share / arrives) - Vector3.UnitY * sinks;
    }

    public override void Exit()
    {
        (trigger, hasTheEdge) = (null, false);
        State = Hero.DefaultState;
        Body.FeelsGravity = Capsule.IsOn = true;
        if (goesOn) Hero.Leap.Resume();
        else Hero.Leap.Forget();            // who only wanted to hop up stays there, and doesn't leap off the roof
    }
}
