namespace Game.Character.CharacterController;

/// <summary>He leaps, falls and steers a little. Who falls fast and far enough spreads his arms.</summary>
sealed class InAir(AnimationController hero) : Movement(hero)
{
    public float Speed = 6;                 // metres per second
    public float Control = 2;
    public float Gravity = 1, JumpGravity = 1, FallGravity = 1;         // times the usual one
    public bool UsesTwoGravities;
    public float EndOfLeap = 3, FastestFall = 110;      // metres per second

    Vector3 over;                           // the edge over which he hopped, from standing there
    float edge;                             // how high that lies
    double hoppedAt;

    /// <summary>
    /// Whoever hops over an edge and pulls back wants to hold on to the wall below it, not to stand on top again. Nor does he who lets go of the keys.
    /// </summary>
    public void HopOver(Vector3 way) => (over, edge, hoppedAt) = (way, Transform.Position.Y, Clock.GameTime);

    /// <summary>Then a railing under his feet is no ground: he would stand on it.</summary>
    public bool PassesOver
    {
        get
        {
            const double passes = 1;        // seconds
            const float falls = -2;         // metres per second
            return IsNow && over != Vector3.Zero && Clock.GameTime < hoppedAt + passes && Body.Velocity.Y > falls;
        }
    }

    /// <summary>Where he wants to go, but no way back over that edge until it is above him.</summary>
    Vector3 FindWay()
    {
        const float chest = 1.5f, clears = 0.6f;       // metres; of his speed
        if (Transform.Position.Y < edge - chest) over = Vector3.Zero;
        return Vector3.Dot(Input.camMove, over) <= 0 && over != Vector3.Zero ? over * clears : Input.camMove;
    }

    public override void Step()
    {
        Hero.Edges.KeepAbove();
        GetOver();
        Fall();
    }

    /// <summary>Whoever leaps from close before a railing has no run-up, and would come down on top of it.</summary>
    void GetOver()
    {
        const float least = 3.5f;                       // metres per second
        const float sole = 0.1f, ahead = 0.7f;          // metres
        float pace = Vector3.Dot(Velocity, over);
        if (over == Vector3.Zero || pace >= least) return;
        var feet = Transform.Position + Vector3.UnitY * sole;
        if (!Queries.Line(feet, feet + over * ahead, out _, Layers.Road, Body, withTriggers: false)) Velocity += over * (least - pace);
    }

    public override void Exit() => over = Vector3.Zero;

    /// <summary>Also from a wall, or at the end of the line: he may lose it in this very step.</summary>
    public void Fall()
    {
        const float drift = 0.1f;           // ahead, so that he gets over an edge
        var way = FindWay();
        Body.FeelsGravity = !Hero.IsRopeFlying && !Hero.IsWallClimbing;
        if (UsesTwoGravities) Gravity = State == AnimState.Move ? FallGravity : JumpGravity;
        else if (!Hero.IsRopeFlying) Velocity = Blend.Linear(Velocity, (way * Speed) with { Y = Velocity.Y }, Clock.FrameTime * Control);
        if (Body.FeelsGravity && Gravity != 1) Body.Add(Push.Acceleration, PhysicsWorld.Gravity * (Gravity - 1));
        if (Hero.Player == null) return;
        Hero.Leap.GoOnInTheAir();
        if (Input.camMove != Vector3.Zero && way == Input.camMove) Velocity += Transform.Forward * drift;
        if (State == AnimState.Jump && (Velocity.Y < -EndOfLeap || Hero.Leap.IsOver)) State = AnimState.Move;
        if (IsNow || Hero.IsGliding) Hero.SetGliding(!Hero.IsRopeFlying && Hero.Glide.IsPossible());
        Velocity.Y = MathF.Max(Velocity.Y, -FastestFall);
    }
}
