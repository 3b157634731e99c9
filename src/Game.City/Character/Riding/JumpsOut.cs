namespace Game.Character;

/// <summary>Out of a vehicle that drives or flies on without him. Until he lands he hangs on it, though he has let go of its wheel.</summary>
public sealed class JumpsOut(Ride ride) : HangsOn(ride)
{
    const float ClearOfRotor = 3, Waist = 0.5f;         // metres
    const float ThrownAhead = 3;                        // times as fast as it drives
    const float ThrownAside = 3;                        // metres per second

    bool falls, canWakeUp, isInAir, isAtDoor;
    double landsAt, jumpedAt;

    internal void Out(float length, bool falls = false, bool canWakeUp = true, bool inAir = false)
    {
        if (!Ride.MayFollow(this) || Hero.IsTransformer) return;
        (this.falls, this.canWakeUp, isInAir, isAtDoor) = (falls, canWakeUp, inAir, false);
        jumpedAt = Clock.GameTime;
        landsAt = jumpedAt + Clock.StepLength + length;
        Ride.IsSudden = false;
        Ride.Begin(this);
    }

    internal override void Enter()
    {
        if (Vehicle.GetVehicleType() == VehicleType.Motorbike) Hero.Object.SetParent(null);
        Moves.IsOn = true;
        Moves.ExitAnimStart();
        Moves.GetInOutVehicle(Vehicle.GetVehicleType(), isGettingIn: false, force: false, isLeft: true, jump: true, isInAir);
    }

    internal override void Step()
    {
        if (!isAtDoor)
        {
            isAtDoor = true;
            if (Vehicle.VehiclePoints.JumpOutPosition is { } exit && !Hero.Dead) Hero.Transform.Place(exit.Position, exit.Rotation);
        }
        else if (Clock.GameTime >= landsAt) Land();
        else if (isInAir) GetClear();
    }

    /// <summary>Its pods and its rotor fall beside him.</summary>
    void GetClear()
    {
        const float time = 1.2f;            // seconds
        if (Hero.Dead || Vehicle.VehiclePoints.JumpOutPosition is not { } door) return;
        float share = MathF.Min(1, (float)(Clock.GameTime - jumpedAt) / time);
        var (place, away) = (door.Position, -Vehicle.Transform.Right.Level.Normalized);
        bool hasWall = Hero.World.Physics.Queries.Ray(place + Vector3.UnitY, away, ClearOfRotor + Waist, out var wall, Layers.Ground, Hero.rigidbody,
            withTriggers: false);
        Hero.Transform.Position = place + away * MathF.Min(ClearOfRotor * share * (2 - share), hasWall ? MathF.Max(0, wall.Distance - Waist) : ClearOfRotor);
    }

    /// <summary>At once, before the vehicle or he himself is put away: nobody would set him on his feet afterwards.</summary>
    internal void Land()
    {
        var vehicle = Vehicle;
        Ride.Begin(Ride.Foot);
        if (falls)
        {
            Hero.ReplaceOnRagdoll(canWakeUp);
            Hero.GetRagdollHips()!.Object.Get<Body>().Add(Push.VelocityChange, vehicle.MainRigidbody.Velocity * ThrownAhead + new Vector3(0, 0.2f, 0));
            // Or whoever jumps just before it strikes something comes to rest in its wheel.
            if (Hero.CurrentRagdoll!.Find<Ragdoll>() is { } body)
                foreach (var bone in body.Bones) bone.Velocity -= vehicle.Transform.Right * ThrownAside;
        }
        if (isInAir) Hero.Transform.Forward = CameraManager.Instance.Ahead.Level;          // he looks where the player does
    }
}
