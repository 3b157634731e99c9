namespace Game.Character.CharacterController;

/// <summary>The charged leap: as strong as the button was held long.</summary>
sealed class Leap(AnimationController hero) : HeroPart(hero)
{
    const float Scale = 15, Decay = 1.5f;
    const float Gathers = 0.6f;                         // seconds, of which the rest may come after the ground's end
    const float Headroom = 0.7f;                        // metres, from a little below his top
    const float LandingTime = 0.5f;                     // seconds
    const float Pushes = 0.7f;                          // of the stick

    public float MinimumPower = 0.3f;

    readonly Canopies canopies = new(hero);

    double wantedAt = double.NegativeInfinity;          // when he held the button for the last time
    double leftGroundAt;
    float gathersOn;                                    // seconds
    bool isOffWall;
    bool goesOn;                                        // over what he has just climbed, though he pulls back or has let go by now

    /// <summary>From 0 to 1, while he holds it.</summary>
    public float Charge { get; private set; }

    public bool IsCharged { get; private set; }

    /// <summary>He is in the air since the player wanted that, and not after a hop over something in his way.</summary>
    public bool IsAsked { get; private set; }

    /// <summary>Upwards, of the last one.</summary>
    public float Power { get; private set; } = 12;

    /// <summary>With what speed he left the ground by himself, before he lands: his legs take up what they gave.</summary>
    public float Speed { get; private set; }

    /// <summary>Even without a landing: on a ledge that only half a foot finds he would hang in the air.</summary>
    public bool IsOver => Clock.GameTime > leftGroundAt + (Speed + Hero.Air.EndOfLeap) / -PhysicsWorld.Gravity.Y;

    public void HearKey()
    {
        if (Input.jump) wantedAt = Clock.GameTime;
    }

    public void Gather()
    {
        Load(Charge + Clock.FrameTime);
        IsCharged = true;
    }

    /// <summary>He can't leap, or doesn't want to any more.</summary>
    public void Fade()
    {
        if (!IsDue) Load(Charge - Decay * Clock.FrameTime);
        if (Charge <= 0.01f && !IsDue) Forget();
    }

    /// <summary>Wanted while his legs take up a landing, it comes as soon as they have.</summary>
    bool IsDue => State == AnimState.Move && Clock.GameTime < wantedAt + LandingTime;

    /// <summary>Whoever wants to leap on presses a little before he lands.</summary>
    public void Land()
    {
        (Speed, IsAsked) = (0, false);
        IsCharged |= Clock.GameTime < wantedAt + EarlyPress.Patience;
    }

    /// <summary>On top of what he has climbed over, where the leap comes that he wanted before it.</summary>
    public void Resume()
    {
        if (!IsCharged) return;
        wantedAt = Clock.GameTime;
        goesOn = true;
    }

    public void Forget()
    {
        IsCharged = goesOn = false;
        Load(0);
    }

    void Load(float amount)
    {
        Charge = Math.Clamp(amount, 0, 1);
        Hero.jumpPowerFiller?.Filled = Charge;
    }

    public bool IsPossible()
    {
        if (State is not (AnimState.Move or AnimState.Jump or AnimState.WallClimb or AnimState.GetInOutVehicle)) return false;
        if (Clock.GameTime <= Hero.LastAirTime + Settings.jumpRepeatDelayTime || Animator.State() != "Grounded") return false;
        var top = Transform.Position + new Vector3(0, Capsule.Centre.Y + Capsule.Height / 2 - 0.2f, 0);
        return !Queries.Ray(top, Transform.Up, Headroom, out _, Settings.GroundLayerMask, Body, withTriggers: false);
    }

    /// <summary>From below an awning he gets out first. For a hop nobody does that: it ends below the cloth.</summary>
    public void TakeOff()
    {
        const float high = 0.25f;           // of the charge
        if (Hero.Lift.IsOn) return;
        float fastest = MathF.Sqrt(-2 * PhysicsWorld.Gravity.Y * canopies.FindRoom());
        if (WantedSpeed > fastest && Charge > high && canopies.GetOut())
        {
            wantedAt = Clock.GameTime;
            return;
        }
        Leave(fastest);
    }

    float WantedSpeed => (Charge + MinimumPower) * Scale;

    /// <summary>With all that he has gathered: when the button is let go, or the ground ends before.</summary>
    void Leave(float fastest = float.PositiveInfinity)
    {
        Hero.JumpEvent.Raise();
        if (Input.camMove != Vector3.Zero) Input.camMove = canopies.KeepOut(Hero.Wish);         // his feet may be on their way round something
        float? railing = Vector3.Dot(Hero.Wish, Transform.Forward) > 0 ? FindRailing() : null;
        Begin(MathF.Min(MathF.Max(WantedSpeed, railing ?? 0), fastest));
        if (railing != null) Hero.Air.HopOver(Transform.Forward);
        IsAsked = true;
        Forget();
    }

    public void Begin(float speed)
    {
        (Power, Speed, IsAsked) = (speed, speed, false);
        leftGroundAt = Clock.GameTime;
        bool hopsOver = (goesOn || Input.inputMove.Length() > Pushes && Vector3.Dot(Hero.Wish, Transform.Forward) > 0) && StandsAtAnEdge;
        if (hopsOver) Hero.Air.HopOver(Transform.Forward);
        float ahead = Vector3.Dot(Input.camMove, Transform.Forward);
        var way = goesOn && (ahead < 0 || ahead == 0 && hopsOver) ? Transform.Forward : Input.camMove;
        goesOn = false;
        Hero.LeaveGround();
        Hero.Begin(Hero.Air);
        State = AnimState.Jump;
        Velocity = (way * Hero.airSpeed) with { Y = speed };
    }

    /// <summary>There he is held, and looks over it, or over a parapet.</summary>
    bool StandsAtAnEdge
    {
        get
        {
            const float stands = 1, deep = 2;           // metres per second; metres
            return Body.Velocity.Level.Length() < stands && Hero.LooksOver(deep);
        }
    }

    /// <summary>With what speed he gets over the one before him, if nothing is behind it: he would come down on its top, and stand there.</summary>
    float? FindRailing()
    {
        const float knee = 0.5f, near = 4, beyond = 1.2f, deep = 2;             // metres
        const float highest = 1.5f, inside = 0.05f, clear = 0.4f;               // metres
        var (way, knees) = (Transform.Forward, Transform.Position + Vector3.UnitY * knee);
        if (!Queries.Line(knees, knees + way * near, out var side, Layers.Road, Body, withTriggers: false) || !Hero.LooksDown(deep, side.Distance + beyond)
            || !Queries.Ray(side.Point + way * inside + Vector3.UnitY * highest, -Vector3.UnitY, highest, out var top, Layers.Road, Body, withTriggers: false)) return null;
        return MathF.Sqrt(-2 * PhysicsWorld.Gravity.Y * (top.Point.Y - Transform.Position.Y + clear));
    }

    /// <summary>Nobody can gather himself on a wall: off it the leap grows as long as he holds the button, as on the ground.</summary>
    public void GrowOffWall() => (gathersOn, isOffWall, Speed) = (Gathers, true, 0);

    /// <summary>The ground has ended under him: as long as he holds the button the leap grows, or a short run-up would end in a drop.</summary>
    public void GoOnInTheAir()
    {
        if (IsCharged && State == AnimState.Move)
        {
            gathersOn = Gathers - Charge;
            Leave();
            return;
        }
        if (!Input.jump || State != AnimState.Jump && !isOffWall) gathersOn = 0;
        if (gathersOn <= 0)
        {
            isOffWall = false;
            return;
        }
        gathersOn -= Clock.FrameTime;
        Velocity.Y += Scale * Clock.FrameTime;
        Speed += Scale * Clock.FrameTime;
    }
}
