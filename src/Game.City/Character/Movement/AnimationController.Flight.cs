/*
 * Carries the character through powered flight: ManageSuperFlight compares the fly input with
 * IsSuperFlying and starts or stops on a difference. While it lasts, Fly turns view and stick into
 * a rotation and a velocity, with Turn and VelocityAlong choosing between upright flight and a
 * sprint stretched out along the body. The contact callbacks hand Fly a wall's normal through
 * collisionNormal, so that he slides along it. Start and stop belong together, because stopping
 * gives back the drag, the invulnerability and the upright capsule that flight changed.
 */
namespace Game.Character.CharacterController;

/// <summary>Super-flight: no gravity, the camera points the way.</summary>
public sealed partial class AnimationController
{
    const float Dead = 0.1f;                // of the stick
    const float FlightPush = 110;           // metres per second squared: a dash is felt, but tears nobody apart

    public bool UseSuperFly, KeepFlyingAfterRagdoll = true, RDCollInvulOnFly, RDExpInvulOnFly, useSuperheroLandings;
    public float SuperFlyDefaultSpeed = 10, SuperFlyDefaultSprintSpeed = 30;        // metres per second
    public float SuperFlySpeed = 10, SuperFlyBackwardsSpeed = 5, SuperFlyStrafeSpeed = 5, SuperFlySprintSpeed = 30;
    public float MaxAngleNearTheGround = 5;             // degrees downwards
    public float FlyRotationLerpMult = 10;
    public float MaxHigh = 100, OverHighDamagePerTic = 25;
    public List<SceneObject> FlyInputs = [];            // the buttons
    public float FlyInputsCD = 1;                       // seconds that they are gone after each toggle
    public Action? StartSuperFlyEvent, StopSuperFlyEvent;

    double FlyInputsCDstart = double.NegativeInfinity;
    /// <summary>
    /// Zero means no wall; only a static object whose contact begins in flight sets it.
    /// </summary>
    Vector3 collisionNormal;
    /// <summary>
    /// Makes the next call of Fly count as near a wall although the normal is zero; that call uses
    /// it up.
    /// </summary>
    bool resetNearWalls;

    public bool IsSuperFlying { get; private set; }
    public bool FlyNearWalls { get; private set; }
    public bool CanStartSuperFly => animState != AnimState.WallClimb && !ropeIsActive;

    public void UpdatePlayerStats()
    {
        if (player == null || StatsManager.Instance is not { } stats) return;
        meleeWeaponAttackSpeedMultipler = stats.GetPlayerStat(StatsList.MeleeWeaponAttackSpeed);
        float factor = stats.GetPlayerStat(StatsList.SuperFlySpeedMult);
        // The factor multiplies the defaults, not the current speeds, so repeated calls don't pile
        // up: 1.5 gives 15 ahead, 7.5 sideways and back, 45 in a sprint.
        SuperFlySpeed = SuperFlyDefaultSpeed * factor;
        SuperFlyStrafeSpeed = SuperFlyBackwardsSpeed = SuperFlySpeed / 2;
        SuperFlySprintSpeed = SuperFlyDefaultSprintSpeed * factor;
    }

    // ---- on and off ----------------------------------------------------------------------------------------------------

    void ManageSuperFlight()
    {
        if (!UseSuperFly) return;
        if (input.fly && IsGliding) SetGliding(false);
        if (input.fly && !IsSuperFlying) StartSuperFlying();
        else if (!input.fly && IsSuperFlying) StopSuperFlying();
    }

    public void StartSuperFlying()
    {
        rbody.Drag = 1;
        // A player must exist if either flag is set; with both off, these lines don't touch it.
        if (RDCollInvulOnFly) player!.RDCollInvul = true;
        if (RDExpInvulOnFly) player!.RDExpInvul = true;
        FlyInputsCDstart = SwitchButtonsState(FlyInputs, FlyInputsCDstart, FlyInputsCD);
        carried = CarryTime;
        IsSuperFlying = true;
        StartSuperFlyEvent.Raise();
    }

    public void StopSuperFlying()
    {
        ResetDrag();
        ResetCollisionNormal();
        // Relies on the same flags as the start; one cleared in flight has already taken its
        // protection along in its setter.
        if (RDCollInvulOnFly) player!.RDCollInvul = false;
        if (RDExpInvulOnFly) player!.RDExpInvul = false;
        FlyInputsCDstart = SwitchButtonsState(FlyInputs, FlyInputsCDstart, FlyInputsCD);
        IsSuperFlying = false;
        StopSuperFlyEvent.Raise();
        StandUpright();
        SetCapsuleToVertical();
    }

    /// <summary>Switched off in flight, the protection goes at once.</summary>
    public void SetCollisionInvulStatus(bool status)
    {
        // Needs the old setting, so it must come before the assignment. Switched on in flight, the
        // protection waits for the next start.
        if (RDCollInvulOnFly && !status && IsSuperFlying) player!.RDCollInvul = false;
        RDCollInvulOnFly = status;
    }

    public void SetExplosionInvulStatus(bool status)
    {
        if (RDExpInvulOnFly && !status && IsSuperFlying) player!.RDExpInvul = false;
        RDExpInvulOnFly = status;
    }

    public void ResetDrag() => rbody.Drag = defaultDrag;

    public void ResetCollisionNormal() => (collisionNormal, resetNearWalls) = (Vector3.Zero, true);

    public void SetCapsuleToVertical()
    {
        // Fly gets here repeatedly, so a capsule that already stands is left alone. Axis and
        // centre change together, as a lying capsule needs a lower centre.
        if (capsule is { Axis: not Axis.Y }) (capsule.Axis, capsule.Centre) = (Axis.Y, new(0, 1, 0));
    }

    public void SetCapsuleToHorizontal()
    {
        if (capsule is { Axis: not Axis.Z }) (capsule.Axis, capsule.Centre) = (Axis.Z, new(0, 0.55f, 0));
    }

    /// <returns>The beginning of the pause that is now in force.</returns>
    double SwitchButtonsState(List<SceneObject> buttons, double start, float pause)
    {
        // With a pause of 1, a toggle at 10.0 makes a call at 10.4 return 10.0 and leave the
        // buttons alone; a call at 11.0 toggles them and returns 11.0.
        if (Clock.GameTime < start + pause) return start;
        foreach (var button in buttons) button.IsOn = !button.IsOn;
        return Clock.GameTime;
    }

    double AutoResetButtonsState(List<SceneObject> buttons, double start, float pause)
    {
        // The first button speaks for the whole list. Switching back on opens no new pause, so the
        // start is returned as it came.
        if (buttons.Count > 0 && !buttons[0].IsOn && Clock.GameTime >= start + pause)
            foreach (var button in buttons) button.IsOn = true;
        return start;
    }

    // ---- in flight -----------------------------------------------------------------------------------------------------

    /// <param name="ahead">Where he looks, in his own axes.</param>
    void Fly(Vector3 ahead)
    {
        rbody.FeelsGravity = false;
        FlyNearWalls = collisionNormal != Vector3.Zero || resetNearWalls;
        resetNearWalls = false;
        bool steers = MathF.Abs(input.inputMove.X) >= Dead || MathF.Abs(input.inputMove.Y) >= Dead;
        bool nearGround = AnimOnGround || SurfaceSensor.AboveWater || SurfaceSensor.InWater;

        var turned = Transform.Rotation;
        // The part of the remaining angle taken in this call: at 0.02 s a smooth turn takes a
        // fifth, otherwise all of it.
        float share = input.smoothAimRotation ? 10 * Clock.FrameTime : 1;
        // The view is in his own axes, so the angle is what still separates him from it. Positive
        // pitch points down, hence the minus for a look up.
        if (input.sprint) turned *= Rotations.About(Vector3.UnitX, -MathF.Atan2(ahead.Y, ahead.Z) * Angles.ToDegrees * share);
        else if (steers || IsAimWanted) turned *= Rotations.About(Vector3.UnitY, Angles.Heading(ahead) * share);
        var angles = Rotations.ToAngles(turned);
        // An angle of 350 counts as -10 and passes the limit below untouched, while 20 near the
        // ground is cut to 5.
        float pitch = Angles.Between(0, angles.X);      // a look up is no look far down
        if (nearGround) pitch = MathF.Min(pitch, MaxAngleNearTheGround);

        var way = cameraTransform.Forward;
        if (nearGround && way.Y < 0 && input.inputMove.Y > 0) way = way.Level;
        if (SurfaceSensor.InWater)
        {
            float height = Blend.Linear(Transform.Position.Y, SurfaceSensor.CurrWaterSurfaceHeight, 2 * Clock.FrameTime);
            Transform.Position = Transform.Position with { Y = height };
        }

        var target = Rotations.FromAngles(new(pitch, angles.Y, 0));
        turnAnimMult = FlyNearWalls ? -1 : 1;
        if (FlyNearWalls)
        {
            // In a sprint this holds his present rotation at the wall; slower flight still turns,
            // as Turn then uses only the heading.
            target = Transform.Rotation;
            float into = Vector3.Dot(way, collisionNormal);
            // Takes out the part that points into the wall: way (0.6, 0, 0.8) against normal (-1,
            // 0, 0) gives into = -0.6 and leaves (0, 0, 1).
            if (into < 0 && input.inputMove.Y > 0) way = (way - collisionNormal * into).Normalized;
        }
        Turn(target, angles.Y);
        // At 0.02 s the velocity changes by at most 2.2 metres per second. With the stick at rest
        // it isn't set here, and the drag slows him.
        if (steers) rbody.Velocity = Blend.Towards(rbody.Velocity, VelocityAlong(way, nearGround), FlightPush * Clock.FrameTime);
    }

    void Turn(Quaternion target, float heading)
    {
        if (input.sprint)
        {
            Transform.Rotation = target;
            SetCapsuleToHorizontal();
            return;
        }
        // Only the heading is followed, so he comes upright again after a sprint.
        Transform.Rotation = Blend.Linear(Transform.Rotation, Rotations.About(Vector3.UnitY, heading), Clock.FrameTime * FlyRotationLerpMult);
        SetCapsuleToVertical();
    }

    Vector3 VelocityAlong(Vector3 way, bool nearGround)
    {
        // Near the ground the levelled way counts, because his body may still be pitched
        // downwards.
        if (input.sprint) return (nearGround ? way : Transform.Forward) * forwardAmount * SuperFlySprintSpeed;
        float speed = input.inputMove.Y >= 0 ? SuperFlySpeed : SuperFlyBackwardsSpeed;
        return way * forwardAmount * speed + cameraTransform.Right * strafeAmount * SuperFlyStrafeSpeed;
    }

    static bool IsStatic(Contact contact) => contact.Other.Layer is Layers.SimpleStaticObject or Layers.ComplexStaticObject;

    protected override void ContactBegan(Contact contact)
    {
        if (IsSuperFlying && IsStatic(contact)) collisionNormal = contact.Normal;
        if (ropeState == RopeShootState.Flying) ArriveOn(contact);
        FeelWall(contact);
    }

    protected override void ContactStayed(Contact contact) => FeelWall(contact);

    protected override void ContactEnded(Contact contact)
    {
        if (IsSuperFlying && IsStatic(contact)) collisionNormal = Vector3.Zero;
    }
}
