namespace Game.Cars;

/// <summary>Whoever slides along a rail and steers away from it gets away: it holds his tail, and with it his nose.</summary>
public sealed class LeavesRails : Component
{
    const float Pushes = 14, Fastest = 4;   // metres per second squared, and per second, away from it
    const float Lasts = 0.7f;               // seconds after the last touch
    const float Steers = 0.3f, Upright = 0.3f;          // of the wheel's way, and of a normal

    Body body = null!;
    RoadCar car = null!;
    Vector3 rail;                           // its normal
    double touchedAt = double.NegativeInfinity;

    protected override void Created() => (body, car) = (Object.Get<Body>(), Object.Get<RoadCar>());

    protected override void ContactBegan(Contact contact) => Feel(contact);
    protected override void ContactStayed(Contact contact) => Feel(contact);

    void Feel(Contact contact)
    {
        if (contact.Body == null && MathF.Abs(contact.Normal.Y) < Upright) (rail, touchedAt) = (contact.Normal.Level.Normalized, Clock.StepTime);
    }

    /// <summary>He needs all of the wheel's way at once.</summary>
    public bool Helps => Clock.StepTime < touchedAt + Lasts && Vector3.Dot(Transform.Right, rail) * car.steerWish > Steers;

    protected override void Step()
    {
        if (Helps && Vector3.Dot(body.Velocity, rail) < Fastest) body.Add(Push.Acceleration, rail * Pushes);
    }
}
