namespace Game.Cars;

/// <summary>
/// What lies beside a track costs speed, so that nobody is faster there: grass, gravel, and rails along which one slides. A touch of each is
/// forgiven. Whoever stays on the grass becomes slow, and whoever cuts a bend over it finds neither brakes nor hold there: ground that stopped him
/// would be the best brake of all, and short cuts would pay.
/// </summary>
public sealed class TrackLimits : Component
{
    public float SoftDrag = 15, SunkDrag = 25;          // metres per second squared lost by somebody fast in deep sand, at first and sunk in
    public float Half = 7;                  // metres per second above `FreeSpeed` at which it is half of that
    public float Slips = 0.6f;              // share of their hold that tyres lose there, at most
    public float Spins = 0.7f;              // share of the engine's pull that is lost, at most, once they have sunk in
    public float TouchDrag = 0.06f, LeaningDrag = 0.7f;         // share of the speed lost per second along a rail, at first and after a while
    public float FreeSpeed = 9.5f;          // metres per second that are left, so that everybody gets away from there

    const float Sinks = 2.5f, Leans = 2, Forgotten = 0.5f;      // seconds on soft ground, along a rail, and away from them until the next touch is a new one
    const float Deepest = 0.6f;             // sand beside a bend costs more than grass, but not the race
    const float Digs = 1.9f;                // times the square of the softness: as much of the pull is lost

    Body body = null!;
    RoadCar car = null!;
    CarEngine engine = null!;
    bool scrapes;
    float leaning, sunk;                    // from 0 to 1

    protected override void Created() => (body, car, engine) = (Object.Get<Body>(), Object.Get<RoadCar>(), Object.Get<CarEngine>());

    protected override void ContactStayed(Contact contact) => scrapes |= contact.Body == null;

    protected override void Step()
    {
        float over = MathF.Max(0, body.Velocity.Length() - FreeSpeed), softness = car.OnGround ? car.Softness : 0;
        float lost = softness > 0 ? Sink(MathF.Min(Deepest, softness * softness), over) : 0;
        if (softness > 0) engine.SetSidewaysStiffnessOverride(engine.slipFactor * CarEngine.TyreGrip * (1 - MathF.Min(Slips, softness)));
        sunk = Blend.Towards(sunk, softness > 0 ? 1 : 0, Clock.StepLength / (softness > 0 ? Sinks : Forgotten));
        if (scrapes) lost += over * Blend.Linear(TouchDrag, LeaningDrag, leaning * leaning);
        leaning = Blend.Towards(leaning, scrapes ? 1 : 0, Clock.StepLength / (scrapes ? Leans : Forgotten));
        body.Add(Push.Acceleration, body.Velocity.Normalized * -lost);
        scrapes = false;
    }

    /// <summary>Two wheels beside the road cost a quarter of what four do.</summary>
    float Sink(float depth, float over)
    {
        foreach (var wheel in car.Wheels) wheel.Road.MotorTorque *= 1 - MathF.Min(Spins, Digs * depth * sunk);
        return depth * Blend.Linear(SoftDrag, SunkDrag, sunk) * over / (over + Half);
    }
}
