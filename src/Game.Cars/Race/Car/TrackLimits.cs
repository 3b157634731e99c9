namespace Game.Cars;

/// <summary>
/// What lies beside a track costs speed, so that nobody is faster there: grass, gravel, and rails along which one slides. A touch of a rail is
/// forgiven; whoever leans on it instead of braking pays. So does whoever cuts a bend, by as much as he would save.
/// </summary>
public sealed class TrackLimits : Component
{
    public float SoftDrag = 0.012f;         // metres per second squared lost in deep sand, by the square of what is above `FreeSpeed`,
    public float SunkDrag = 0.135f;         // and by the time that tyres have sunk in: a wheel on the grass is forgiven, a short cut isn't
    public float CutDrag = 2, LongCutDrag = 5;           // share of the speed lost per second for each metre by which one of the way is shorter there, at first and sunk in
    public float TouchDrag = 0.06f, LeaningDrag = 0.7f;         // the same share along a rail, at first and after a while
    public float FreeSpeed = 9, CutSpeed = 4;           // metres per second that are left, so that everybody gets away from there

    const float Piece = 20;                 // metres over which a bend is measured
    const float Sinks = 1.25f;               // seconds
    const float Leans = 2, Forgotten = 0.5f;                 // seconds along a rail, and away from it (or from the sand) until the next touch is a new one

    const float Forgiven = 1, NewTouch = 1.5f;              // seconds on the grass before a rail that has just cost him enough; until the next one counts as new

    Body body = null!;
    RoadCar car = null!;
    TrackManager track = null!;
    bool scrapes;
    double firstTouch = double.NegativeInfinity, lastTouch = double.NegativeInfinity;      // of a rail
    float leaning, sunk;                    // from 0 to 1

    protected override void Created() => (body, car, track) = (Object.Get<Body>(), Object.Get<RoadCar>(), Object.Get<TrackManager>());

    protected override void ContactStayed(Contact contact) => scrapes |= contact.Body == null;

    protected override void Step()
    {
        float speed = body.Velocity.Length(), over = MathF.Max(0, speed - FreeSpeed), lost = 0;
        if (scrapes && Clock.GameTime > lastTouch + NewTouch) firstTouch = Clock.GameTime;
        if (scrapes) lastTouch = Clock.GameTime;
        bool isSoft = car.OnGround && car.Softness > 0 && Clock.GameTime > firstTouch + Forgiven;
        if (isSoft) lost = car.Softness * Blend.Linear(SoftDrag, SunkDrag, sunk * sunk * sunk) * over * over + Saved() * Blend.Linear(CutDrag, LongCutDrag, MathF.Pow(sunk, 5)) * MathF.Max(0, speed - CutSpeed);
        sunk = Blend.Towards(sunk, isSoft ? 1 : 0, Clock.StepLength / (isSoft ? Sinks : Forgotten));
        if (scrapes) lost += over * Blend.Linear(TouchDrag, LeaningDrag, leaning * leaning);
        leaning = Blend.Towards(leaning, scrapes ? 1 : 0, Clock.StepLength / (scrapes ? Leans : Forgotten));
        body.Add(Push.Acceleration, body.Velocity.Normalized * -lost);
        scrapes = false;
    }

    /// <summary>Metres by which each one of the road's middle is shorter where the car is, inside of a bend.</summary>
    float Saved()
    {
        if (!track.IsOn) return 0;          // no race, no way to save
        var (place, way) = track._progressPoint;
        float right = Vector3.Dot(Transform.Position - place, new(way.Z, 0, -way.X));
        return MathF.Max(0, right * track._waypointManager.TurnAt(track._progressDistance - Piece / 2, Piece) * Angles.ToRadians / Piece);
    }
}
