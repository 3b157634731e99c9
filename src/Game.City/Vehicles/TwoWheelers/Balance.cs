namespace Game.Vehicle;

/// <summary>How a two-wheeler is held while the hero rides it.</summary>
static class Balance
{
    const float Brush = 7;                              // metres per second; less than that throws nobody off
    const float Steepest = 45;                          // degrees
    const float Return = 200;                           // degrees per second, for who lands on his nose
    const float Levelling = 60, SteepestFlight = 20;    // degrees per second, degrees
    const float Weight = 3000;                          // newton metres, by which he brings the other wheel down

    /// <summary>In the air it takes little.</summary>
    public static bool ThrowsOff(float hit, float dropSpeed, bool isOnGround) => MathF.Abs(hit) >= (isOnGround ? dropSpeed : Brush);

    /// <summary>Rolls it. He may rear up or stand on the front wheel as long as he leans, but nothing takes him over.</summary>
    public static void Keep(Body bike, float roll, bool isOnOneWheel, bool leans)
    {
        var (angles, axis) = (bike.Transform.Angles, bike.Transform.Right);
        float pitch = Angles.Between(0, angles.X);
        if (isOnOneWheel && !leans) bike.AddTurn(Push.Force, axis * (-MathF.Sign(pitch) * Weight));
        if (MathF.Abs(pitch) > Steepest)
        {
            angles.X = Angles.Towards(pitch, MathF.CopySign(Steepest, pitch), Return * Clock.StepLength);
            float turns = Vector3.Dot(bike.Spin, axis);
            if (turns * pitch > 0) bike.Spin -= axis * turns;
        }
        bike.Transform.Angles = angles with { Z = roll };
    }

    /// <summary>In the air he holds it along its way, so that both wheels land together.</summary>
    public static void Fly(Body bike)
    {
        var (angles, velocity) = (bike.Transform.Angles, bike.Velocity);
        float slope = -MathF.Atan2(velocity.Y, MathF.Max(velocity.Level.Length(), 1)) * Angles.ToDegrees;
        float pitch = Angles.Between(0, angles.X), most = Levelling * Clock.StepLength;
        angles.X = Angles.Towards(pitch, Math.Clamp(slope, -SteepestFlight, SteepestFlight), most);
        angles.Z = Angles.Towards(Angles.Between(0, angles.Z), 0, most);
        bike.Transform.Angles = angles;
        bike.Spin = Vector3.UnitY * bike.Spin.Y;
    }
}
