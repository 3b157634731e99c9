namespace Game.Vehicle;

/// <summary>
/// Whoever meets a wall at a slant is led along it: his nose comes round, and he drives on with what speed is left. Only head-on it stops him, until he
/// steers. The same holds for a vehicle that stands before him, creeps on or is shoved along: else its bumper would hold his nose.
/// </summary>
/// <param name="gas">Above 0 he wants to go ahead.</param>
/// <param name="steer">To the right above 0.</param>
public sealed class FollowsWalls(Func<float> gas, Func<float> steer) : Component
{
    const float Slant = 0.08f, HeadOn = 0.97f;          // sine of the angle between him and the wall from which it helps, and from which nothing does
    const float Pace = 5, Fastest = 2.6f, Grasp = 14;   // per second, radians per second, per second
    const float Slow = 6, Shove = 7;                    // metres per second up to which he is helped on, and metres per second squared
    const float Upright = 0.3f, Steers = 0.3f;          // of a normal, and of the wheel's way
    const float Keeps = 1, Shoves = 8;                  // metres per second between him and the vehicle that he leans on, and of both

    Body body = null!;
    Vector3 wall;                           // its normal, while the nose touches it
    bool isVehicle;                         // what stands there

    protected override void Created() => body = Object.Get<Body>();

    protected override void ContactBegan(Contact contact) => Feel(contact);
    protected override void ContactStayed(Contact contact) => Feel(contact);

    void Feel(Contact contact)
    {
        if (!IsFirm(contact) || MathF.Abs(contact.Normal.Y) >= Upright || Transform.ToLocal(contact.Point).Z <= 0) return;
        (wall, isVehicle) = (contact.Normal.Level.Normalized, contact.Body != null);
    }

    bool IsFirm(Contact contact) => contact.Body is not { } other
        || other.Object.Layer == Layers.BigDynamic && (other.Velocity - body.Velocity).Length() < Keeps && body.Velocity.Length() < Shoves;

    protected override void Step()
    {
        var normal = wall;
        wall = Vector3.Zero;
        float wish = gas();
        if (normal == Vector3.Zero || wish == 0) return;
        var ahead = Transform.Forward.Level.Normalized;
        if (wish < 0)
        {
            BackOff(ahead, normal);
            return;
        }
        float into = -Vector3.Dot(ahead, normal);
        bool isWish = into > HeadOn || isVehicle;
        float side = isWish ? steer() : 1;
        if (into < Slant || MathF.Abs(side) < Steers) return;
        var along = isWish ? Vector3.Cross(normal, Vector3.UnitY) * MathF.Sign(side) : (ahead + normal * into).Normalized;
        float off = Angles.Between(Angles.Heading(ahead), Angles.Heading(along)) * Angles.ToRadians;
        float wanted = Math.Clamp(off * Pace, -Fastest, Fastest);
        body.AddTurn(Push.Acceleration, Vector3.UnitY * ((wanted - body.Spin.Y) * Grasp));
        if (Vector3.Dot(body.Velocity, along) >= Slow) return;
        if (isVehicle) along += normal;         // pressed against it his nose wouldn't slide
        body.Add(Push.Acceleration, along * Shove);
    }

    /// <summary>Steered on its way back, a car swings its nose out: against the wall beside it, which held it there.</summary>
    void BackOff(Vector3 ahead, Vector3 normal)
    {
        const float free = 3, scrubs = 2.2f;            // metres per second; times the shove that it takes against turned wheels
        if (Vector3.Dot(Vector3.Cross(body.Spin, ahead), normal) < 0) body.AddTurn(Push.Acceleration, Vector3.UnitY * (-body.Spin.Y * Grasp));
        if (Vector3.Dot(body.Velocity, ahead) > -free) body.Add(Push.Acceleration, (normal - ahead) * (Shove * scrubs));
    }
}
