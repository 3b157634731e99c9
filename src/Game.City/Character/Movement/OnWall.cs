namespace Game.Character.CharacterController;

/// <summary>The clips climb; he is pressed to the wall, leaps off it, lets go, or gets over its top.</summary>
sealed class OnWall(AnimationController hero) : Movement(hero)
{
    const float Arm = 0.45f;                // metres to each side
    const float Shuffle = 0.3f;             // of the stick
    const float Facing = 0.6f;              // cosine between the way he looks and a wall that he wants
    const float Pushed = 0.5f;              // of the stick, towards it

    public float PressingSpeed = 3;         // metres per second into the wall
    public float PushOff = 500;             // newton seconds
    public float Steepness = 0.5f;          // of a normal's upward part; below it is a wall, steeper than 60 degrees

    public float RhythmAfter = 2, MostRhythm = 1.8f, MostDown = 2.8f;       // seconds until he gets into it; times his usual speed

    readonly Overhangs overhangs = new(hero);

    bool letsGo, hasLetGo, stillPushes;     // of a wall; the stick, since then
    bool stillPressed;                      // the key for a leap, since before he had this wall
    bool stillCrouches;                     // the same for the key with which he let himself down to it
    Vector3 stillHeld;                      // and for where the stick took him over the edge, or past the wall that he caught
    double savedAt;                         // from a bad fall, on his way past it
    Vector3 behind;                         // into the wall that he has let go of
    Vector3 wayBack;                        // to the wall that he has bounded off
    bool isInCorner, touchesCorner;
    Vector3 normal, touched;

    float way;                              // up above 0, down below
    double climbsSince, risenAt;
    float risenTo;                          // metres

    public ClimbingSensors? Sensors;

    public WallTop Top { get; } = new(hero);

    /// <summary>On a tower he climbs faster than on a house, and most of all down.</summary>
    public float Rhythm => way < 0 ? RhythmOf(0.8f, MostDown) : RhythmOf(0.4f, MostRhythm);

    float RhythmOf(float gain, float most) => Math.Clamp(1 + ((float)(Clock.GameTime - climbsSince) - RhythmAfter) * gain, 1, most);

    public bool IsWall(Vector3 normal) => MathF.Abs(normal.Y) < Steepness;

    // ---- the way to it -------------------------------------------------------------------------------------------------

    public override void Enter()
    {
        Hero.Line.Drop();
        State = AnimState.WallClimb;
        (stillPressed, letsGo, wayBack) = (Input.jump, false, Vector3.Zero);
        stillCrouches = false;
        (risenTo, risenAt) = (Transform.Position.Y, Clock.GameTime);
        ForgetLastOne();
        overhangs.Forget();
        Animator[AnimationController.pushOff] = 0;
        Body.FeelsGravity = false;
        Hero.Weapons?.PutAway();
        (Hero.Strafe, Hero.Forward) = (Input.inputMove.X, Input.inputMove.Y);
    }

    /// <summary>He comes from above. The keys that took him here don't take him off again, or up.</summary>
    public void HoldOn(in Hit wall)
    {
        (stillCrouches, stillHeld, savedAt) = (true, Input.inputMove, double.PositiveInfinity);
        Sensors?.EnableSensors();
        Transform.Rotation = Rotations.Looking(-wall.Normal.Level.Normalized) ?? Transform.Rotation;
    }

    /// <summary>
    /// The view has turned since, and what took him to the edge would lead him along the wall, or along a ledge on which he stands by now. Until he moves
    /// the stick, or presses something else, it means nothing.
    /// </summary>
    public bool StillHolds()
    {
        if (stillHeld == Vector3.Zero) return false;
        bool isNew = Input.jump || Input.shootRope || letsGo || !IsHeldAs(stillHeld);
        if (isNew) stillHeld = Vector3.Zero;
        return !isNew;
    }

    /// <summary>The fall is behind him, and the street close below: whoever still pushes on doesn't mean to hang there.</summary>
    bool RunsOn()
    {
        const double breath = 0.6;                      // seconds
        return stillHeld != Vector3.Zero && Clock.GameTime > savedAt + breath && Hero.Player?.LandsWell(Transform.Position, Vector3.Zero) == true;
    }

    bool IsHeldAs(Vector3 before)
    {
        const float same = 0.93f, least = 0.3f;         // cosine, of the stick
        return Input.inputMove.Length() >= least && Vector3.Dot(Input.inputMove.Normalized, before.Normalized) >= same;
    }

    /// <summary>Or he would turn to where that one was, and fall off this one.</summary>
    public void ForgetLastOne() => (normal, touched, touchesCorner, hasLetGo) = (Vector3.Zero, Vector3.Zero, false, false);

    public override void Step()
    {
        stillCrouches &= Input.crouch;
        letsGo |= Input.crouch && !stillCrouches;           // also while he is still being pulled to it
        if (!Hero.AnimOnGround && !Hero.IsSwimming) Hero.Air.Fall();
    }

    /// <summary>In the air he takes the wall before him; on it he stays as long as it goes on and he wants to.</summary>
    public void Climb()
    {
        hasLetGo &= !Hero.AnimOnGround;
        if (Hero.AnimOnGround || StaysOff()) Hero.hasWall = false;
        else
        {
            if (Sensors != null) TurnToTheNextOne();
            LookAhead();
        }
        stillPressed &= Input.jump;
        if (Hero.AnimOnGround || Hero.Now != Hero.Air) wayBack = Vector3.Zero;
        float wanted = MathF.Abs(Input.inputMove.Y) < 0.7f ? 0 : MathF.Sign(Input.inputMove.Y);
        if (!IsNow && wayBack == Vector3.Zero || wanted == 0 || wanted != way) (way, climbsSince) = (wanted, Clock.GameTime);
        if (!IsNow || Hero.Lift.IsOn) return;
        letsGo |= RunsOn();
        if (IsHeldDown() && Top.FindRim(out var rim))
        {
            Hero.Lift.To(rim, overEdge: true);
            return;
        }
        (normal, isInCorner) = (touched.Normalized, touchesCorner);
        (touched, touchesCorner) = (Vector3.Zero, false);
        overhangs.Feel(Sensors!.HookLayerMask);
        Sensors.Away = overhangs.Away;
        if (overhangs.IsOut) (normal, isInCorner) = (overhangs.Wall!.Value.Normal, false);
        if (Input.jump && !stillPressed && normal != Vector3.Zero) Leap();
        else if (letsGo)
        {
            (hasLetGo, stillPushes, behind) = (true, true, Transform.Forward);
            Velocity.Y = Math.Min(0, Velocity.Y);       // he lets go, and isn't thrown up
            Hero.Begin(Hero.Air);
        }
        else if (Hero.AnimOnGround || !Hero.hasWall) Hero.Begin(Hero.Air);
    }

    /// <summary>Whoever has let go falls until he lands, or pushes towards a wall anew. While he turns away he still faces the old one.</summary>
    bool StaysOff()
    {
        float towards = Vector3.Dot(Input.camMove, Transform.Forward);
        if (Vector3.Dot(Transform.Forward, behind) > Facing) towards = MathF.Min(towards, Vector3.Dot(Input.camMove, behind));
        stillPushes &= towards > Pushed;
        return hasLetGo &= stillPushes || towards <= Pushed;
    }

    /// <summary>He climbs and gets no higher: something juts out of the wall that nobody can swing round.</summary>
    bool IsHeldDown()
    {
        const float patience = 1, rise = 0.3f;              // seconds, metres
        if (Input.inputMove.Y < 0.7f || Transform.Position.Y > risenTo + rise)
            (risenTo, risenAt) = (Transform.Position.Y, Clock.GameTime);
        return Clock.GameTime > risenAt + patience;
    }

    void LookAhead()
    {
        if (Sensors == null) return;
        Sensors.CheckWall(out bool found, out bool shouldClimbToTop);
        found &= !LeapsAsideInAFight();
        if (shouldClimbToTop && IsNow && (Hero.Forward < 0 || Top.LeansOver())) (found, shouldClimbToTop) = (true, false);
        Hero.hasWall = found;
        bool isHeld = IsNow && Top.HoldsHisHead();
        if (Input.jump && found && Velocity.Y > 0 && !IsNow) Hero.Weapons?.PutAway();
        else if (IsNow && Top.Find(shouldClimbToTop, isHeld, overhangs.Away, out var top))
        {
            Hero.Lift.To(top, overEdge: true);
            Animator[AnimationController.overEdge] = 1;
        }
        else if (isHeld && Top.FindWayRound(out var above, out var swing)) Hero.Lift.Round(above, swing);
        else if (found && !IsNow && !Hero.AnimOnGround && !Hero.SurfaceSensor.AboveGround && ((!Input.jump || WantsItAgain) && IsMeant(Sensors.Wall.Normal) && (Hero.Leap.IsAsked || !Sensors.IsBeforePost) && !WouldGetDown() || NeedsIt)
            && Hero.Now != Hero.Line)           // which finds a hold for both hands itself
        {
            Transform.Rotation = Rotations.Looking(-Sensors.Wall.Normal) ?? Transform.Rotation;      // at a slant he would climb past its corner
            bool isSaved = FallsDeep && Vector3.Dot(Input.camMove.Normalized, Transform.Forward) < Pushed;
            if (isSaved) (stillHeld, savedAt) = (Input.inputMove, Clock.GameTime);          // but he wants to get elsewhere
            Hero.Begin(this);
        }
    }

    /// <summary>
    /// Back or aside, in a fight: at the wall there he would have no hand free, and whoever is after him behind his back. Nor does he who strikes or shoots
    /// himself hold on to a pillar, or to a wall that he doesn't run at.
    /// </summary>
    bool LeapsAsideInAFight()
    {
        const float straight = 0.85f, broad = 1.2f;         // cosine; metres to each side
        if (Hero.Now != Hero.Air || NeedsIt || !GoodMoment.IsFighting) return false;
        float looks = Vector3.Dot(Look, -Sensors!.Wall.Normal);
        return looks < Pushed || GoodMoment.HasJustAttacked && (looks < straight || !Sensors.HasHold(broad) || !Sensors.HasHold(-broad));
    }

    /// <summary>Whoever leaps past a wall, over the car that stands beside it, doesn't want to hang there. A runner hops past palms and posts, too.</summary>
    bool IsMeant(Vector3 normal) => -Vector3.Dot(Transform.Forward, normal) > Facing;

    /// <summary>Whoever backs away runs towards the eye, and on a wall the same key leads down: close to the ground he would hold it and let go without end.</summary>
    bool WouldGetDown()
    {
        const float knee = 0.5f, soon = 2;          // metres above his soles and below
        return Input.BacksAway && Queries.Ray(Transform.Position + Vector3.UnitY * knee, -Vector3.UnitY, knee + soon, out _, Layers.Ground, Body, withTriggers: false);
    }

    /// <summary>
    /// He is told to catch a wall, and keeps pushing: one beside him will do, though he looks past it.
    /// </summary>
    void TurnToTheNextOne()
    {
        if (IsNow || Input.crouch || Hero.Player is not { WillBeHurt: true } || Sensors!.IsBeforeWall) return;
        if (FindBeside(Transform.Position) is { } wall) Transform.Rotation = Rotations.Looking(-wall.Normal.Level) ?? Transform.Rotation;
    }

    Hit? FindBeside(Vector3 feet)
    {
        const float arm = 1, pushes = 0.5f, shoulder = 1.3f;             // metres, of the stick, metres above his soles
        if (Input.camMove.Length() < pushes) return null;
        foreach (float turn in (ReadOnlySpan<float>)[0, 50, -50, 90, -90, 130, -130])
        {
            var way = Vector3.Transform(Transform.Forward, Rotations.About(Vector3.UnitY, turn));
            if (Queries.Ray(feet + Vector3.UnitY * shoulder, way, arm, out var wall, Sensors!.HookLayerMask, Body, withTriggers: false) && IsWall(wall.Normal)
                && Sensors.FindHold(feet, -wall.Normal.Level.Normalized, arm) is { } hold) return hold;
        }
        return null;
    }

    /// <summary>Whoever falls along a front and only brushes its rim doesn't land there, which would kill him: he has the wall below.</summary>
    /// <param name="fall">Metres per second.</param>
    public bool CatchRim(float fall)
    {
        const float hangs = 2.2f;           // metres below it
        if (IsNow || Sensors == null || Hero.useSuperheroLandings || Input.crouch || Hero.Player is not { } player || player.CanLand(fall)) return false;
        if (FindBeside(Transform.Position - Vector3.UnitY * hangs) is not { } wall) return false;
        var into = -wall.Normal.Level.Normalized;
        Transform.Position = (wall.Point - into * Capsule.Radius) with { Y = Transform.Position.Y - hangs };
        Transform.Rotation = Rotations.Looking(into) ?? Transform.Rotation;
        Body.Velocity = Vector3.Zero;
        Hero.hasWall = true;
        Hero.Begin(this);
        return true;
    }

    // ---- on it ---------------------------------------------------------------------------------------------------------

    /// <summary>How far to his right he climbs: he stops at its corner, and whoever has it with one hand only goes on until both have it.</summary>
    public float KeepBothHands(float wanted)
    {
        if (Sensors == null) return wanted;
        var (least, most) = (-Reach(-Arm), Reach(Arm));
        return least > most ? 0 : Math.Clamp(wanted, least, most);

        float Reach(float hand) => Sensors.HasHold(hand) ? 1 : Sensors.HasHold(hand / 2) ? 0 : -Shuffle;
    }

    /// <summary>Whoever still looks at the wall, and doesn't pull away from it, wants to get up: he bounds off it and back, higher than before.</summary>
    void Leap()
    {
        const float up = 9;                 // metres per second
        var wall = normal;
        float most = SpeedToItsTop();
        if (LeapOff() || PullsAwayFrom(-wall)) return;
        wayBack = -wall;
        Body.Add(Push.VelocityChange, Vector3.UnitY * Math.Clamp(most - Body.Velocity.Y, 0, up));
    }

    /// <summary>Where it ends soon he lands on it, and doesn't fly over the whole roof.</summary>
    float SpeedToItsTop()
    {
        const float highest = 10, part = 0.5f, clears = 0.4f;           // metres
        float height = part;
        while (height < highest && Sensors!.IsHigherThan(height)) height += part;
        return MathF.Sqrt(-2 * PhysicsWorld.Gravity.Y * (height + clears));
    }

    /// <summary>
    /// Through the air, until he has it again: ahead is there, wherever he looks, or he would wind himself round a tower. Past its corner he would fly on,
    /// and deep down.
    /// </summary>
    public Vector3 SteerBack(Vector3 wanted)
    {
        const float slowsDown = 0.5f;       // seconds
        if (PullsAwayFrom(wayBack)) wayBack = Vector3.Zero;
        if (wayBack == Vector3.Zero) return wanted;
        var right = Vector3.Cross(Vector3.UnitY, wayBack).Normalized;
        float aside = Hero.ToRight(right) * Input.inputMove.X, drift = Vector3.Dot(Body.Velocity, right) * slowsDown;
        bool goesOn = !IsAhead(0) || IsAhead(MathF.Sign(aside) * Arm + drift);
        var back = wayBack + (goesOn ? aside : 0) * right;
        return back / MathF.Max(1, back.Length());

        bool IsAhead(float beside)
        {
            const float chest = 1, farthest = 5;        // metres
            return Queries.Ray(Transform.Position + Vector3.UnitY * chest + right * beside, wayBack, farthest, out _, Sensors!.HookLayerMask, Body, withTriggers: false);
        }
    }

    /// <summary>Not whoever only pushes aside while he looks along it.</summary>
    bool PullsAwayFrom(Vector3 wall)
    {
        const float away = 0.7f;            // cosine
        return Input.camMove.Length() > 0.5f && Vector3.Dot(Input.camMove.Normalized, wall) < -away;
    }

    /// <summary>Once it lifts him no more the key for a leap is of no use: whoever pushes on doesn't want to slide down again.</summary>
    bool WantsItAgain => Velocity.Y <= 0 && Vector3.Dot(Input.camMove, Transform.Forward) > Pushed;

    /// <summary>The key for a leap keeps his hands off a wall on his way up, unless he came from there or would be hurt below.</summary>
    bool NeedsIt => wayBack != Vector3.Zero || FallsDeep;

    /// <summary>Once he sees less of the wall than of what lies beside it, the key for a leap takes him off. That begins just past the view of whoever has climbed down.</summary>
    public bool LooksAway => IsNow && Vector3.Dot(Look, Transform.Forward) < 0.28f;

    /// <summary>That key still takes him up, but he may look for the way off.</summary>
    public bool LooksAlong => IsNow && !LooksAway && Vector3.Dot(Look, Transform.Forward) < 0.65f;

    Vector3 Look => CameraManager.Instance.Aim(World.Screen.Size / 2).Way.Level.Normalized;

    /// <summary>To where he looks, if that leads away from it; tells whether it does.</summary>
    public bool LeapOff()
    {
        const float lift = 0.4f, clear = 0.3f, least = 0.5f;            // upwards, and from the wall for whoever looks along it
        float away = Vector3.Dot(Look, normal);
        var look = (Look + normal * MathF.Max(clear, least - away)).Normalized;
        bool leadsAway = LooksAway;
        if (leadsAway) Transform.Rotation = Rotations.Looking(look) ?? Transform.Rotation;
        if (IsNow) Hero.Begin(Hero.Air);
        Sensors?.DisableSensorsForJumpOffTheWall();
        Animator[AnimationController.pushOff] = 1;
        Body.Add(Push.Impulse, (leadsAway ? look + Vector3.UnitY * lift : normal) * PushOff);
        if (leadsAway) Hero.Leap.GrowOffWall();
        return leadsAway;
    }

    /// <summary>Pressed to the wall, but not into an inner corner.</summary>
    public override void FollowClip(Vector3 way, Quaternion rotation)
    {
        if (Hero.Lift.IsOn) return;
        const float braking = 40;           // metres per second squared: a leap carries him on for a moment
        if (Input.inputMove == Vector3.Zero && !overhangs.IsOut && normal != Vector3.Zero && Body.Velocity.Y <= 0)
        {
            Body.Velocity = Vector3.Zero;   // pressed to a bent wall he would slide along it
            return;
        }
        var speed = Hero.ToOwnAxes(way / Clock.FrameTime);
        speed.Y = Math.Max(speed.Y, Body.Velocity.Y - braking * Clock.FrameTime);
        (speed.Y, speed.Z) = overhangs.Steer(speed.Y, isInCorner ? 0 : PressingSpeed);
        Body.Velocity = Hero.FromOwnAxes(speed with { Y = 0 }) + (Sensors?.Beam ?? Transform.Up) * speed.Y;         // straight up he would lose a slanted beam
        if (normal != Vector3.Zero && Hero.hasWall) Transform.Rotation = Rotations.Looking(-normal) ?? Transform.Rotation;
    }

    public override void Exit()
    {
        State = Hero.DefaultState;
        overhangs.Forget();
        Sensors?.Away = 0;
    }

    /// <summary>
    /// Gathers the walls that he touches in a step; the next one acts by them. In a narrow gap his back may touch one, too, and his side a parapet, over
    /// which he would fall if he turned to it.
    /// </summary>
    public void Touch(Contact contact)
    {
        const float behind = 0.5f, before = 0.8f;           // cosines
        if (!IsNow || !IsWall(contact.Normal)) return;
        float faces = -Vector3.Dot(contact.Normal, Transform.Forward);
        if (faces < -behind || faces < before && Sensors?.FindHold(Transform.Position, -contact.Normal.Level.Normalized, 1) == null) return;
        touchesCorner |= touched != Vector3.Zero && Vector3.Dot(touched, contact.Normal) < 0.8f;
        touched += contact.Normal;
    }
}
