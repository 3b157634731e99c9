namespace RooftopRedline.Content;

/// <summary>
/// The player's car takes lamps, benches, fences and trees along. They stand again when he is gone, or they would block the traffic, and
/// before each run.
/// </summary>
sealed class KnocksOver : Component
{
    // Newton seconds: at walking pace nothing falls, and nothing stops a car that drives.
    const float EnoughForProps = 2500, EnoughForTrees = 4000;
    const float EnoughForRails = 10_000;     // whoever slides along a pier stays on it
    const float LostToProp = 0.05f, LostToTree = 0.14f;                       // shares of his speed: they weigh something
    const float TakenAlong = 0.8f, Aside = 0.5f;           // likewise, for what he knocks over
    const float Lifted = 2, Topples = 2.5f; // metres per second, and radians
    const float Strolls = 4;                // metres per second: at that pace it only tips over
    const float TidiesEvery = 2;            // seconds
    const float OnItsSide = 0.5f;           // how much of its roof still looks up
    const float Gone = 50, UnderCar = 4;    // metres

    static readonly Vector3 reach = new(3);

    PdoConfiguration[] families = [];
    (float StayImpulse, bool FliesOff)[] usual = [];
    bool wasInEvent;

    protected override void Started()
    {
        families = CityObjects.Loose;
        usual = [.. families.Select(static family => (family.StayImpulse, family.FliesOff))];
        foreach (var family in families)
            (family.StayImpulse, family.FliesOff) = (MathF.Min(family.StayImpulse, family.IsRooted ? EnoughForTrees : family == CityObjects.Rails ? EnoughForRails : EnoughForProps), true);
        TheManager.carObject.Add(new Ram { Felled = Fell });
        TheManager.carObject.Add(new propcollision { Loosened = FellPiece });
        TheManager.carObject.Add(new PushesThrough(static () => Gas() != 0));
        TheManager.carObject.Add(new ShovesCars(Gas));
        var size = TheManager.carObject.Get<BoxCollider>().Size;
        TheManager.carObject.Add(new GlancesOff(size.X));
        TheManager.carObject.Add(new FollowsWalls(Gas, static () => TheManager.kerv_controller.steerInput));
        TheManager.carObject.Add(new WorksFree(Gas, size));
        TheManager.carObject.Add(new GetsOffEdges(Gas, [.. TheManager.kerv_controller.Wheels.Select(static wheel => wheel.Road)]));
        TheManager.carObject.Add(new RollsBack(static () => TheManager.carObject.Transform.Up.Y < OnItsSide, static () => Gas() != 0));
        Every(TidiesEvery, () => TidyUp(all: false));
    }

    static float Gas() => TheManager.kerv_controller is var car && MathF.Max(car.gasInput, car.brakeInput) > PushesThrough.Gas ? car.direction : 0;

    static void Fell(PseudoDynamicObject prop)
    {
        var family = prop.m_Config;
        bool isPlant = family != CityObjects.Props && family != CityObjects.Rails;
        if (isPlant && prop.OwnBody is { } body) ThrowAside(body);
        Slow(family.IsRooted ? LostToTree : family == CityObjects.Props ? LostToProp : 0);
    }

    static void FellPiece(SceneObject piece)
    {
        CourseKit.Loosen(piece);
        ThrowAside(piece.Get<Body>());
        Slow(CourseKit.IsLight(piece.Name) ? 0 : LostToProp);
    }

    /// <summary>Ahead of the car and out of its way, with its top first: where it stood it would be driven through, and be gone before it has fallen.</summary>
    static void ThrowAside(Body thing)
    {
        var car = TheManager.carObject.Get<Body>();
        var way = car.Velocity.Level;
        if (way.Length() < Strolls) return;
        var right = TheManager.carObject.Transform.Right.Level.Normalized;
        var aside = Vector3.Dot(thing.Transform.Position - car.Transform.Position, right) < 0 ? -right : right;
        thing.Velocity = way * TakenAlong + aside * (way.Length() * Aside) + Vector3.UnitY * Lifted;
        thing.Spin = Vector3.Cross(Vector3.UnitY, (aside + way.Normalized).Normalized) * Topples;
    }

    static void Slow(float share) => TheManager.carObject.Get<Body>().Velocity *= 1 - share;

    /// <summary>Whoever walks through the city later finds them as heavy as ever.</summary>
    protected override void Destroyed()
    {
        for (int i = 0; i < families.Length; i++) (families[i].StayImpulse, families[i].FliesOff) = usual[i];
    }

    protected override void Frame()
    {
        bool isInEvent = TheManager.menuController is { Run.IsInEvent: true };
        if (isInEvent && !wasInEvent) TidyUp(all: true);
        wasInEvent = isInEvent;
    }

    void TidyUp(bool all)
    {
        foreach (var family in families)
            for (int i = family.Loose.Count - 1; i >= 0; i--)
                if (family.Loose[i] is var prop && (all ? !IsUnderCar(prop.InitialPosition) : !IsNear(prop.Transform.Position) && !IsNear(prop.InitialPosition)))
                    (prop.Object.IsOn, prop.Object.IsOn) = (false, true);
    }

    static bool IsUnderCar(Vector3 place) => Vector3.Distance(place, TheManager.carObject.Transform.Position) < UnderCar;

    bool IsNear(Vector3 place)
        => Vector3.Distance(place, TheManager.carObject.Transform.Position) < Gone
            || World.Graphics.MainCamera?.Sees(new(place - reach, place + reach)) == true;
}
