namespace Game.Cars;

/// <summary>What lies beside a track costs speed: grass, gravel, and rails along which one slides.</summary>
public sealed class TrackLimits : Component
{
    public float SoftDrag = 0.2f, RailDrag = 0.2f;      // share of the speed lost per second, in deep sand and along a rail
    public float FreeSpeed = 9;                         // metres per second that a rail leaves, so that everybody gets away from it

    Body body = null!;
    RoadCar car = null!;
    bool scrapes;

    protected override void Created() => (body, car) = (Object.Get<Body>(), Object.Get<RoadCar>());

    protected override void ContactStayed(Contact contact) => scrapes |= contact.Body == null;

    protected override void Step()
    {
        float speed = body.Velocity.Length(), lost = car.OnGround ? speed * car.Softness * SoftDrag : 0;
        if (scrapes) lost += MathF.Max(0, speed - FreeSpeed) * RailDrag;
        body.Add(Push.Acceleration, body.Velocity.Normalized * -lost);
        scrapes = false;
    }
}
