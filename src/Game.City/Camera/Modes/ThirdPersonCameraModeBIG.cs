namespace Game.Character.Modes2;

/// <summary>Behind the hero on foot, on walls and in super-flight: turns with him, and returns behind him when it is left alone.</summary>
public class ThirdPersonCameraModeBIG : FollowingMode
{
    public float AutoResetTimeout = 1;              // seconds after the last look around
    public float AutoResetSpeed = 1;
    public bool AutoReset = true;
    public float AutoAimSensitivity = 1;
    public float AutoAimDuration = 0.2f;            // seconds

    const float Breadth = 75;                               // degrees, or his shoulder beside the eye would be out of the picture
    const float ComesNear = 0.1f;                           // seconds
    const float FastestFollowed = 5;                // metres in a frame
    const float TurnOfFollow = 0.2f, Behind = 0.1f;         // radians for each metre; radians that nobody minds
    const float Keeps = 10, StillMeant = 0.978f;            // share of the way to whom he aims at, in a second; cosine of 12 degrees
    const float Level = 0.005f;                     // radians
    const float FilterLag = 4 * Clock.StepLength;
    const float Resets = 10;                        // share of the way back in a second

    bool hasRotated, isLying, isBesetFromLeft;
    bool looksDown;                                 // since a fall, and not because the player wants it
    Vector3 aside, asideVelocity;
    float offWall, offWallSpeed;                    // metres to the right
    float overRidge, rise, riseSpeed;               // metres up, as it has to be and as it is
    float raising, turning;                         // radians per second, by itself
    bool isWallBehind;                              // to which he comes over an edge or on his line, and which the view doesn't show yet
    float offLine;                                  // seconds
    float close, closeSpeed;                        // 1 where the eye has to be at his shoulder
    float steadies;                                 // 1 while he takes aim
    float targetVelocity;
    Vector3 lastTargetPos;
    float currentAutoAimDuration;
    bool currentAutoAimPerformed;

    public override Type Type => Type.ThirdPersonBig;

    /// <summary>
    /// The mean of the last places is late. That feels like speed when he runs, but who falls would drop out of the picture, and who takes aim and steps
    /// aside would have his own head before it.
    /// </summary>
    protected override Vector3 Goal
        => targetFilter.GetValue() + velocityFilter.GetValue() * new Vector3(steadies, 1, steadies) * (FilterLag + Numbers.GetFloat("Spring"));

    protected override Vector3 BesideHead(Vector3 forward, float distance)
    {
        const float right = 0.62f, up = 0.2f, farthest = 1;             // metres
        const float from = 0.34f, to = 0.64f;                           // sines of 20 and 40 degrees
        // Whoever looks up at a tower doesn't want his own back before it. In a brawl the eye stands aside already: more would cut him in half.
        float past = farthest - base.TargetOffset.X;
        float side = right * close + past * (1 - close) * Math.Clamp((forward.Y - from) / (to - from), 0, 1);
        return Vector3.Cross(Vector3.UnitY, forward).Normalized * (LooksOverLeft ? -side : side) + Vector3.UnitY * up * close;
    }

    static float Closeness(float distance)
    {
        const float close = 1.8f, closest = 0.6f;           // metres
        return Math.Clamp((close - distance) / (close - closest), 0, 1);
    }

    public override void Init()
    {
        config = Object.Get<ThirdPersonConfigBIG>();
        base.Init();
        lastTargetPos = Target!.Position;
        targetVelocity = 0;
    }

    public override void SetCameraTarget(Transform target)
    {
        var last = Target;
        base.SetCameraTarget(target);
        if (target != last) lastTargetPos = targetPos;      // nobody has gone from one to the other
        isLying = target.Object.FindAbove<Ragdoll>() != null;
    }

    protected override Vector3 Aside => aside;

    public override void FixedStepUpdate()
    {
        const float seconds = 0.2f;
        var goal = hero is { IsWallClimbing: true } climber ? OffWall(climber.Transform) : IsAboard ? OffTail(Target!) : SwingsOut();
        aside = Damp.Towards(aside, goal, ref asideVelocity, seconds, Clock.FrameTime);
        offWall = Damp.Towards(offWall, OffSideWalls(), ref offWallSpeed, seconds, Clock.FrameTime);
        overRidge = OverRidge();
        rise = Damp.Towards(rise, overRidge - UnderCeiling(), ref riseSpeed, seconds / 2, Clock.FrameTime);
        base.FixedStepUpdate();
    }

    bool LooksOverLeft => offWall < -base.TargetOffset.X;

    protected override Vector3 TargetOffset => base.TargetOffset + new Vector3(offWall, rise, 0);

    internal override float Rise => rise;

    /// <summary>Along a wall one looks over his other shoulder, or it would fill half of the picture.</summary>
    float OffSideWalls()
    {
        const float arm = 0.5f, stays = 0.4f, neck = 0.2f;          // metres; the last below his head, since some carts are as high
        if (collision == null) return 0;
        float free = CameraManager.Instance.Driven is { } machine ? machine.MaxWidth * 1.5f : 1.2f;
        float usual = base.TargetOffset.X;
        var (right, left) = RoomBeside(collision, GetTargetHeadPos() - Vector3.UnitY * (LooksFromAbove ? 0 : neck), usual + free);
        if (IsBesetFromLeft() && left >= usual + arm) return -2 * usual;
        // Who aims has his head beside the crosshair, never before it.
        if (!LooksFromAbove) return right < usual + arm + (LooksOverLeft ? stays : 0) && left > right ? -2 * usual : 0;
        float farthest = right - free, nearest = free - left;
        float goal = farthest > nearest ? Math.Clamp(usual, nearest, farthest) : (right - left) / 2;
        return goal - usual;
    }

    /// <summary>In a brawl the eye stands far to his right: whoever fights him there would be half outside the picture.</summary>
    bool IsBesetFromLeft()
    {
        const float near = 3, sure = 0.6f;                          // metres; the last aside
        if (Numbers.GetCurrentMode() != "MeleeAim") return isBesetFromLeft = false;
        float side = 0;
        foreach (var npc in EntityManager.Instance.FindAllClosestNPCs(Target!.Position, near, onPlayerSignlineOnly: false))
            if (AimHelp.IsFighter(npc)) side += Vector3.Dot(npc.Transform.Position - Target.Position, CorvaneCamera.Transform.Right);
        return isBesetFromLeft = side < -sure || isBesetFromLeft && side < sure;
    }

    /// <summary>
    /// Whoever is behind the ridge of a tiled roof is seen over it, as far down as the picture shows him. Parapets open around him, but an eye below
    /// their edge would see little else.
    /// </summary>
    float OverRidge()
    {
        const float quick = 6, calm = 1, highest = 2, spare = 0.2f;         // metres per second up and down; metres
        const float soon = 0.4f, shin = 0.3f, hips = 0.6f, chest = 1.3f;    // seconds, metres
        float lower = MathF.Max(0, overRidge - calm * Clock.FrameTime);
        if (collision is not { IsOnHouse: true } walls || hero is { IsWallClimbing: true } || !LooksFromAbove) return lower;
        var eye = targetPos + Offset(base.TargetOffset + Vector3.UnitY * overRidge) - LooksAlong * Distance;
        var part = Target!.Position + velocityFilter.GetValue() * soon;
        float edge = eye.Y + MathF.Tan(MathF.Asin(LooksAlong.Y) + Elevation(CorvaneCamera.FieldOfView / 2)) * (part - eye).Level.Length();
        float most = MathF.Min(highest - overRidge, part.Y + (walls.IsOnTiles ? hips : chest) - edge);         // or he would leave the picture
        if (most < 0) return lower;
        var head = GetTargetHeadPos();
        // Below a porch nobody is seen over its pillars.
        if (!IsHidden(-spare) || walls.IsBehindHold(head, head + Vector3.UnitY * (highest + spare))) return lower;
        if (!IsHidden(0)) return overRidge;
        return !walls.IsOnTiles && IsHidden(most) ? lower : overRidge + MathF.Min(most, quick * Clock.FrameTime);

        bool IsHidden(float higher)
        {
            float height = eye.Y + higher, lowest = walls.IsOnTiles ? MathF.Max(part.Y + shin, edge + higher + spare) : height;
            return walls.IsBehindHold(part with { Y = lowest }, eye with { Y = height });
        }
    }

    /// <summary>Close below a ceiling the eye would see little else.</summary>
    float UnderCeiling()
    {
        const float free = 1.2f, slant = 0.15f;             // metres; or his head would be above the picture
        if (collision == null || !LooksFromAbove) return 0;
        float room = free;
        foreach (float behind in (ReadOnlySpan<float>)[0, 0.8f])            // shares of the way to the eye
            room = collision.RoomAbove(GetTargetHeadPos() - LooksAlong * (behind * targetDistance), room);
        return MathF.Min(free - room, targetDistance * slant);
    }

    /// <summary>Whoever climbs has sills, cornices and awnings at his ears: one looks past him from further out.</summary>
    Vector3 OffWall(Transform climber)
    {
        const float away = 0.6f;                            // metres
        return (climber.Up - Vector3.UnitY) * (collision?.GetHeadOffset() ?? 0) - climber.Forward * away;
    }

    /// <summary>To where whoever jumps out of a vehicle is seen: his body still hangs beside its door.</summary>
    static Vector3 SwingsOut()
    {
        const float waist = 0.95f;                          // metres
        return PlayerInteractionsManager.Instance is { Ride: { Now: JumpsOut, Pose.Hips: { } hips } }
            ? hips.Position - Ride.Hero.Transform.Position - Vector3.UnitY * waist : Vector3.Zero;
    }

    /// <summary>He sits in a helicopter that isn't ready yet.</summary>
    bool IsAboard => PlayerInteractionsManager.Instance is { inVehicle: true } && CameraManager.Instance.Driven == null;

    /// <summary>Its tail would fill the picture: one looks in from his side, over that.</summary>
    static Vector3 OffTail(Transform pilot)
    {
        const float beside = 1.6f, above = 0.9f;            // metres
        return pilot.Up * above - pilot.Right * beside;
    }

    public override void OnActivate()
    {
        base.OnActivate();
        looksDown = true;
    }

    /// <summary>Whoever looks down from a helicopter and jumps wants to see where he falls.</summary>
    public override void GoOn(Quaternion view, FollowingMode? last = null)
    {
        base.GoOn(view, last);
        looksDown &= last is not { IsOnFoot: false } && !(HasMouse && IsTurned);
    }

    public override void PostUpdate()
    {
        if (disableInput) return;
        const float steady = 0.25f;                     // seconds
        steadies = Blend.Towards(steadies, Numbers.GetCurrentMode() is "Aim" or "MeleeAim" ? 1 : 0, Clock.FrameTime / steady);
        var view = Drawn;
        float usual = Numbers.GetFloat("FOV");
        close = Damp.Towards(close, Closeness(view.Distance), ref closeSpeed, ComesNear, Clock.FrameTime);
        CorvaneCamera.FieldOfView = float.Lerp(usual, MathF.Max(usual, Breadth), close);
        if (InputManager.GetInput(InputType.Rotate) is { Valid: true } turn)
        {
            Rotate(turn.Read<Vector2>());
            hasRotated |= rotationInput;
        }
        TurnWithHero(view.Point);
        ReturnPitch();
        TurnToWall(view.Forward);
        if (IsSnapped() && !isLying)            // there is no behind while he tumbles
        {
            rotX = MathF.Atan2(view.Forward.X, view.Forward.Z);
            rotY = Elevation(Numbers.GetFloat("DefaultYRotation"));
        }
        var ahead = Vector3.UnitZ;
        Utils.Math.ToCartesian(rotX, rotY, ref ahead);
        if (AutoReset) ReturnBehind(view.Forward, ref ahead);
        Place(view, ahead);
        AimByItself();
    }

    /// <summary>It lies in the other hand, which turns the view as far as the player wants, and no farther.</summary>
    bool HasMouse => World.Screen.Hand == Hand.Keys;

    /// <summary>
    /// Who walks sideways wants to see where he goes, unless he steps aside before somebody whom he fights. Who leaps has chosen his roof, and would be led
    /// in a curve past it. Along a wall he goes less far aside than his stick says, which would soon lead him straight into it.
    /// </summary>
    void TurnWithHero(Vector3 point)
    {
        var went = (point - lastTargetPos).Level;
        targetVelocity = MathF.Min(went.Length(), FastestFollowed) / Clock.FrameTime;
        lastTargetPos = point;
        var move = InputManager.GetInput(InputType.Move, Vector2.Zero);
        if (move == Vector2.Zero || HasMouse || GoodMoment.IsFighting || hero?.Now is InAir or OnLine) return;
        float wants = Vector2.Normalize(move).X, goes = Vector3.Dot(went.Normalized, CorvaneCamera.Transform.Right) * MathF.Sign(wants);
        float side = MathF.CopySign(Math.Clamp(goes, 0, MathF.Abs(wants)), wants);
        rotX += MathF.Min(rotationInputTimeout, 1) * targetVelocity * Numbers.GetFloat("FollowCoef") * side * Clock.FrameTime * TurnOfFollow;
    }

    /// <summary>
    /// Whoever has looked away from his wall and climbs on wants to see it, and up there W leads where he looks: that shall not be back to the edge.
    /// Whoever climbs down over an edge would be seen from within the house, and whoever has caught a wall in his fall would hang in the air.
    /// </summary>
    void TurnToWall(Vector3 wall)
    {
        const float patience = 1, aside = 70 * Angles.ToRadians;                   // seconds; how far he may look past it
        const float sure = 0.3f;                                                   // seconds in which he still turns the view as he did in his flight
        const float speed = 1.7f, hastens = 4, calms = 4;                          // radians per second, by which that grows, and share of the rest in a second
        var move = InputManager.GetInput(InputType.Move, Vector2.Zero);
        bool goesUp = rotationInputTimeout > patience && move.Y > 0.5f && MathF.Abs(move.X) < 0.1f && Numbers.GetCurrentMode() == "WallClimb";
        offLine = hero is { Now: OnLine } ? 0 : offLine + Clock.FrameTime;
        bool climbs = hero is { IsWallClimbing: true }, catches = climbs && offLine < sure;
        isWallBehind = catches || !rotationInput && (isWallBehind && climbs || hero is { Lift.LeadsDown: true });
        float turn = goesUp || isWallBehind && offLine > patience ? MathF.IEEERemainder(MathF.Atan2(wall.X, wall.Z) - rotX, MathF.Tau) : 0;
        float wanted = MathF.CopySign(Math.Clamp((MathF.Abs(turn) - aside) * calms, 0, speed), turn);
        isWallBehind &= wanted != 0 || offLine <= patience;
        turning = rotationInput ? 0 : Blend.Towards(turning, wanted, hastens * Clock.FrameTime);
        rotX += turning * Clock.FrameTime;
    }

    void ReturnPitch()
    {
        const float most = 1, hastens = 4, calms = 4;           // radians per second, by which that grows, and share of the rest in a second
        float usual = Elevation(Numbers.GetFloat("DefaultYRotation"));
        looksDown &= !rotationInput && usual - rotY > Level;
        raising = looksDown && !IsTurned ? MathF.Min(raising + hastens * Clock.FrameTime, MathF.Min(most, (usual - rotY) * calms)) : 0;
        rotY += raising * Clock.FrameTime;
        if (HasMouse || rotationInput || isLying || targetVelocity <= 0.1f || hero != null && PlayerManager.Instance is { IsGettingInOrOut: true }) return;
        float share = MathF.Min(rotationInputTimeout, 1) * float.Clamp(targetVelocity * Numbers.GetFloat("AutoYRotation") * Clock.FrameTime, 0, 1);
        rotY = float.Lerp(rotY, usual, share);
    }

    void ReturnBehind(Vector3 forward, ref Vector3 ahead)
    {
        resetTimeout -= Clock.FrameTime;
        // Whoever walks sideways or towards the camera looks elsewhere: it would chase him in circles. And nobody's aim may wander off.
        var move = InputManager.GetInput(InputType.Move, Vector2.Zero);
        bool aims = InputManager.GetInput(InputType.Aim, false) || InputManager.GetInput(InputType.Fire, false);
        if (aims || rotationInputTimeout < 0.1f || MathF.Abs(move.X) > 0.1f || move.Y < -0.1f) resetTimeout = AutoResetTimeout;
        if (resetTimeout >= 0 || !hasRotated) return;

        float yaw = MathF.Atan2(forward.X, forward.Z), elevation = Elevation(Numbers.GetFloat("DefaultYRotation"));
        float turn = MathF.IEEERemainder(yaw - rotX, MathF.Tau), share = Clock.Share(AutoResetSpeed * Resets);
        if (MathF.Abs(turn) < Behind && MathF.Abs(elevation - rotY) < Behind) hasRotated = false;
        // Round him, never over his head, even when he looks into the camera.
        Utils.Math.ToCartesian(rotX + turn * share, float.Lerp(rotY, elevation, share), ref ahead);
    }

    /// <summary>
    /// For a moment after he begins to aim the camera turns towards the enemy; then it's up to the player. With a gamepad, whoever walks on before the
    /// crosshair stays there as long as the right stick rests.
    /// </summary>
    void AimByItself()
    {
        if (TargetManager.Instance is not { UseAutoAim: true } targets) return;
        var target = targets.AutoAimTarget;
        if (target is { Object.IsActive: false }) return;
        if (target == null || !InputManager.GetInput(InputType.Aim, false))
        {
            (currentAutoAimPerformed, currentAutoAimDuration) = (false, 0);
            return;
        }
        bool keeps = currentAutoAimPerformed;
        if (keeps && (rotationInput || World.Screen.Hand != Hand.Pad)) return;
        var eye = CorvaneCamera.Transform;
        var goal = target.Position + targets.TargetLocalOffset - eye.Position;
        var way = targets.GetCameraScreenPointToRay().Way;
        // A blow needs no height, and close to an old machine he would see nothing but the ceiling.
        if (PlayerManager.Instance.WeaponController.CurrentWeapon is not RangedWeapon) goal.Y = way.Y / way.Level.Length() * goal.Level.Length();
        var ahead = eye.Forward + goal.Normalized - way;        // the crosshair isn't in the middle
        if (keeps)
        {
            if (Vector3.Dot(way, goal.Normalized) > StillMeant) eye.Forward = Vector3.Lerp(eye.Forward, ahead, Clock.Share(Keeps));
            return;
        }
        eye.Forward = Vector3.Lerp(eye.Forward, ahead * goal.Length(), Clock.Share(AutoAimSensitivity));
        currentAutoAimDuration += Clock.FrameTime;
        currentAutoAimPerformed = currentAutoAimDuration >= AutoAimDuration;
    }
}
