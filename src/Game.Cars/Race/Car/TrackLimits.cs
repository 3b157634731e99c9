namespace Game.Cars;

/// <summary>
/// What lies beside a track costs speed, so that nobody is faster there: grass, gravel, and rails along which one slides. A touch of a rail is
/// forgiven; whoever leans on it instead of braking pays.
/// </summary>
public sealed class TrackLimits : Component
{
    public float SoftDrag = 0.38f;          // share of the speed lost per second in deep sand
    public float TouchDrag = 0.08f, LeaningDrag = 0.6f;         // the same along a rail, at first and after a while
    public float FreeSpeed = 9;             // metres per second that a rail leaves, so that everybody gets away from it

    const float Leans = 2, Forgotten = 0.5f;                 // seconds along a rail, and away from it until the next touch is a new one

    Body body = null!;
    RoadCar car = null!;
    bool scrapes;
    float leaning;                          // from 0 to 1

    protected override void Created() => (body, car) = (Object.Get<Body>(), Object.Get<RoadCar>());

    protected override void ContactStayed(Contact contact) => scrapes |= contact.Body == null;

    protected override void Step()
    {
        float speed = body.Velocity.Length(), lost = car.OnGround ? speed * car.Softness * SoftDrag : 0;
        if (scrapes) lost += MathF.Max(0, speed - FreeSpeed) * Blend.Linear(TouchDrag, LeaningDrag, leaning * leaning);
        leaning = Blend.Towards(leaning, scrapes ? 1 : 0, Clock.StepLength / (scrapes ? Leans : Forgotten));
        body.Add(Push.Acceleration, body.Velocity.Normalized * -lost);
        scrapes = false;
    }
}
