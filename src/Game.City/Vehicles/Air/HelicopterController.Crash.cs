namespace Game.Vehicle;

/// <summary>Against a house it is thrown back and spins. Whoever steers against it catches it soon, and others lose height.</summary>
public sealed partial class HelicopterController
{
    const float ThrownBack = 0.4f, LeastThrow = 4;      // share of its speed; metres per second
    const float SpinOfBlow = 0.24f;                     // radians per second for each metre per second
    const float LeastSpin = 2.5f, MostSpin = 6, Caught = 0.7f;
    const float Fades = 0.6f, Answers = 2.4f;           // shares of the spin that a second takes; the second one while he steers against it
    const float Sways = 2.5f, Drop = 1.6f;               // degrees and metres per second squared for each radian per second
    const float SparksTime = 1;                         // seconds
    const float Shakes = 0.05f;                         // metres for each metre per second
    const float Rotor = 38;                             // damage for each metre per second, beside what the hull takes

    public Template? Sparks;

    float whirl;                                        // radians per second to the right

    public bool IsSpinning => whirl != 0;

    float Sway => whirl * Sways * MathF.Sin((float)(Clock.GameTime * 6 % Math.Tau));

    /// <summary>A wall, not the ground on which it comes down.</summary>
    public void Strike(Contact wall)
    {
        if (!IsInitialized || isGrounded) return;
        float speed = Vector3.Dot(wall.RelativeVelocity, wall.Normal);
        float side = Body.Transform.ToLocal(wall.Point).X >= 0 ? 1 : -1;
        whirl = side * Math.Clamp(speed * SpinOfBlow, LeastSpin, MostSpin);
        zForce = xForce = 0;
        Body.Velocity += wall.Normal * MathF.Max(0, MathF.Max(LeastThrow, speed * ThrownBack) - Vector3.Dot(Body.Velocity, wall.Normal));
        PointSoundManager.Instance?.PlaySoundAtPoint(wall.Point, TypeOfSound.StrongCarHit);
        DrivableVehicle.ShakeView(speed * Shakes);
        var hull = currentHelicopter!.GetVehicleStatus();
        if (!hull.IsBurning) hull.OnHit(DamageType.Collision, currentHelicopter.CurrentDriver, speed * Rotor, wall.Point, wall.Normal, 0);
    }

    public override void Particles(Contact collision)
    {
        if (Sparks == null) return;
        var sparks = PoolManager.Instance.GetFromPool(Sparks, collision.Point, Rotations.Looking(collision.Normal) ?? Quaternion.Identity);
        PoolManager.Instance.ReturnToPoolWithDelay(sparks, SparksTime);
    }

    void Spin()
    {
        bool isAnswered = zAccelerationInput * whirl > 0;           // that axis is positive to the left
        whirl *= 1 - (isAnswered ? Answers : Fades) * Clock.StepLength;
        if (MathF.Abs(whirl) < Caught) whirl = 0;
        Body.Spin = Vector3.UnitY * whirl;
        Body.Add(Push.Acceleration, -Vector3.UnitY * (MathF.Abs(whirl) * Drop));
    }
}
