/*
 * Flies the hero without gravity, with his velocity drawn towards the camera's direction as long
 * as the stick is pushed. FollowClip does the work of a step: it reads stick, ground, water and
 * wall, lets Turn set rotation and capsule, and then steers with VelocityAlong. Touch and Leave
 * keep the normal of a static wall between steps, and FollowClip slides along it. Enter sets drag
 * and protection, which Exit takes back together with the lying capsule.
 */
namespace Game.Character.CharacterController;

/// <summary>Super-flight: no gravity, the camera points the way.</summary>
sealed class InFlight(AnimationController hero) : Movement(hero)
{
    /// <summary>
    /// Tested on each axis alone. Below it on both, FollowClip leaves the velocity as it is, and
    /// the drag from Enter slows him.
    /// </summary>
    const float Dead = 0.1f;                // of the stick
    /// <summary>
    /// From rest to a dash of 30 takes about 0.27 seconds.
    /// </summary>
    const float Thrust = 110;               // metres per second squared: a dash is felt, but tears nobody apart

    public bool ShieldsFromCollisions, ShieldsFromExplosions;
    public float UsualSpeed = 10, UsualSprintSpeed = 30;        // metres per second
    public float Speed = 10, BackwardsSpeed = 5, StrafeSpeed = 5, SprintSpeed = 30;         // with what he has learnt
    public float SteepestNearGround = 5;    // degrees downwards
    public float Righting = 10;             // how quickly he stands upright after a dash
    public readonly CoolingButtons Buttons = new();

    Vector3 wall;                           // that he touches: its normal
    /// <summary>
    /// Holds IsNearWall for one more step after ForgetWall; FollowClip reads it once and clears it.
    /// </summary>
    bool hasLeftWall;

    public bool IsNearWall { get; private set; }

    public void Learn(float factor)
    {
        // Reckoned from the usual speeds, so that a second call doesn't multiply the first: 1.5
        // gives 15, 7.5 for sideways and back, and 45 for a dash.
        Speed = UsualSpeed * factor;
        StrafeSpeed = BackwardsSpeed = Speed / 2;
        SprintSpeed = UsualSprintSpeed * factor;
    }

    // ---- on and off ----------------------------------------------------------------------------------------------------

    public override void Enter()
    {
        Body.Drag = 1;
        if (ShieldsFromCollisions) Hero.Player!.RDCollInvul = true;
        if (ShieldsFromExplosions) Hero.Player!.RDExpInvul = true;
        Buttons.Use(Clock.GameTime);
        Hero.Lift.Stop();
        Hero.StartSuperFlyEvent.Raise();
    }

    public override void Exit()
    {
        Hero.ResetDrag();
        ForgetWall();
        if (ShieldsFromCollisions) Hero.Player!.RDCollInvul = false;
        if (ShieldsFromExplosions) Hero.Player!.RDExpInvul = false;
        Buttons.Use(Clock.GameTime);
        Hero.StopSuperFlyEvent.Raise();
        Hero.StandUpright();
        StandUp();
    }

    /// <summary>Switched off in flight, the protection goes at once.</summary>
    public void ShieldFromCollisions(bool status)
    {
        // Needs the old value, so it comes before the assignment. Switched on in flight,
        // protection waits for the next Enter.
        if (ShieldsFromCollisions && !status && IsNow) Hero.Player!.RDCollInvul = false;
        ShieldsFromCollisions = status;
    }

    public void ShieldFromExplosions(bool status)
    {
        if (ShieldsFromExplosions && !status && IsNow) Hero.Player!.RDExpInvul = false;
        ShieldsFromExplosions = status;
    }

    public void ForgetWall() => (wall, hasLeftWall) = (Vector3.Zero, true);

    public void StandUp()
    {
        // Turn calls this in every step without a dash; the pattern skips a missing capsule and
        // one that already stands.
        if (Capsule is { Axis: not Axis.Y }) (Capsule.Axis, Capsule.Centre) = (Axis.Y, new(0, 1, 0));
    }

    public void LieDown()
    {
        if (Capsule is { Axis: not Axis.Z }) (Capsule.Axis, Capsule.Centre) = (Axis.Z, new(0, 0.55f, 0));
    }

    // ---- in flight -----------------------------------------------------------------------------------------------------

    public override void FollowClip(Vector3 way, Quaternion rotation)
    {
        var ahead = Hero.Ahead;
        Body.FeelsGravity = false;
        IsNearWall = wall != Vector3.Zero || hasLeftWall;
        hasLeftWall = false;
        var (stick, sensor) = (Input.inputMove, Hero.SurfaceSensor);
        bool steers = MathF.Abs(stick.X) >= Dead || MathF.Abs(stick.Y) >= Dead;
        bool nearGround = Hero.AnimOnGround || sensor.AboveWater || sensor.InWater;

        var turned = Transform.Rotation;
        float share = Input.smoothAimRotation ? 10 * Clock.FrameTime : 1;
        // A dash only tilts him about his own X axis; otherwise he turns by heading, and with
        // neither stick nor aim he keeps it.
        if (Input.sprint) turned *= Rotations.About(Vector3.UnitX, -MathF.Atan2(ahead.Y, ahead.Z) * Angles.ToDegrees * share);
        else if (steers || Hero.IsAimWanted) turned *= Rotations.About(Vector3.UnitY, Angles.Heading(ahead) * share);
        var angles = Rotations.ToAngles(turned);
        // 350 degrees has to become -10, or the limit below would make 5 of it.
        float pitch = Angles.Between(0, angles.X);      // a look up is no look far down
        if (nearGround) pitch = MathF.Min(pitch, SteepestNearGround);

        // The clip's own movement and rotation go unused here.
        way = Hero.Eye.Forward;
        if (nearGround && way.Y < 0 && stick.Y > 0) way = way.Level;
        if (sensor.InWater)
        {
            float height = Blend.Linear(Transform.Position.Y, sensor.CurrWaterSurfaceHeight, 2 * Clock.FrameTime);
            Transform.Position = Transform.Position with { Y = height };
        }

        var target = Rotations.FromAngles(new(pitch, angles.Y, 0));
        Hero.TurnMirror = IsNearWall ? -1 : 1;
        if (IsNearWall)
        {
            // Only a dash takes this target, so near a wall it keeps his present tilt; without one
            // he still turns to the heading.
            target = Transform.Rotation;
            float into = Vector3.Dot(way, wall);
            // Takes out the part that points into the wall: (0.6, 0, 0.8) against the normal (0,
            // 0, -1) leaves (0.6, 0, 0), stretched to full length.
            if (into < 0 && stick.Y > 0) way = (way - wall * into).Normalized;
        }
        // Comes before the velocity, since a dash in free air follows the Forward that is set
        // here.
        Turn(target, angles.Y);
        if (steers) Body.Velocity = Blend.Towards(Body.Velocity, VelocityAlong(way, nearGround), Thrust * Clock.FrameTime);
    }

    void Turn(Quaternion target, float heading)
    {
        if (Input.sprint)
        {
            Transform.Rotation = target;
            LieDown();
            return;
        }
        // Heading alone, so the tilt of a dash fades: at 0.02 seconds a step, a fifth of the rest
        // each time.
        Transform.Rotation = Blend.Linear(Transform.Rotation, Rotations.About(Vector3.UnitY, heading), Clock.FrameTime * Righting);
        StandUp();
    }

    Vector3 VelocityAlong(Vector3 way, bool nearGround)
    {
        if (Input.sprint) return (nearGround ? way : Transform.Forward) * Hero.Forward * SprintSpeed;
        float speed = Input.inputMove.Y >= 0 ? Speed : BackwardsSpeed;
        // The two parts add up: full forward and sideways give about 11.2, not 10.
        return way * Hero.Forward * speed + Hero.Eye.Right * Hero.Strafe * StrafeSpeed;
    }

    // ---- along walls ---------------------------------------------------------------------------------------------------

    static bool IsStatic(Contact contact) => contact.Other.Layer is Layers.SimpleStaticObject or Layers.ComplexStaticObject;

    public void Touch(Contact contact)
    {
        // Contacts outside flight are ignored, and Exit has emptied the normal, so no old wall
        // reaches the next flight.
        if (IsNow && IsStatic(contact)) wall = contact.Normal;
    }

    public void Leave(Contact contact)
    {
        if (IsNow && IsStatic(contact)) wall = Vector3.Zero;
    }
}
