using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>
/// People beside the roads, around the player's car only. They come where he doesn't see it, or far off, and go once he has passed them.
/// </summary>
sealed class Wayside(Task<(WaysidePlace[], Pavements)> found, List<Lane> lanes) : Component
{
    static readonly int[] most = [22, 30, 36];          // by graphics level

    const float Period = 0.1f;                          // seconds
    const int AtOnce = 3;                               // who come in the same moment
    const float Farewell = 150;                         // metres around where the car will be soon
    const float InView = 20, Soon = 1, Ahead = 40;      // metres ahead of it where it stands; seconds, and at most so many metres
    const float Passed = 50;                            // metres from there, for those whom he doesn't see
    const float Far = 85, Close = 14;                   // metres from the eye within which nobody appears before it, or behind it
    const float Deep = 35, Reach = Far + Deep;          // metres beyond that in which they come
    const float Aside = 0.5f, Beside = 4;               // cosine of the angle at which the picture surely has ended, metres
    const float Strolled = 20, Jump = 60;               // metres after which there are other places around, or all others
    const float Eyes = 1.5f, FromRoad = 40;             // metres above the ground, and from the nearest lane to whom one still sees
    const float Open = 0.4f;                            // how much farther a beach seems for lying beside the road; a street behind houses seems as far again
    const float Alike = 25;                             // metres between two who look the same
    const float Kerb = 0.4f;                            // metres: what is lower lies beyond a railing
    const float Dusk = 0.4f;                            // of the night: nobody comes to lie in the sun any more
    const float Hardest = 12, Calm = 0.15f;             // metres per second squared, share of the newest step

    static readonly Person[] dressed = [.. CityPeople.All.Where(static person => person is { Faction: Faction.Civilian, StreetShare: > 0 })],
        bathing = [.. CityPeople.All.Where(static person => BeachLife.Names.Contains(person.Name))];
    static readonly Dictionary<Person, Template> templates = dressed.Concat(bathing).ToDictionary(static person => person, Passerby.TemplateOf);

    readonly List<WaysidePlace> around = [];
    readonly List<Passerby> people = [];

    WaysidePlace[] places = [];
    Pavements pavements = null!;
    RandomSource random = null!;
    Body car = null!;
    Vector3 size, velocity, pull, lookedAroundAt = new(float.MaxValue), lastEye = new(float.MaxValue);
    bool isFull;                                        // around the car, as it was before it came

    public IReadOnlyList<Passerby> People => people;
    public static int Most => most[Math.Clamp(TheManager.currentGraphicsLevel, 0, most.Length - 1)];

    public static void ReadAhead(Assets assets)
    {
        assets.ReadAhead<ClipSet>("People/clips_move", "People/clips_fight", "People/clips_city");
        assets.ReadAhead<Mesh>([.. dressed.Concat(bathing).Select(static person => "People/" + person.Look).Distinct()]);
    }

    protected override void Started()
    {
        (places, pavements) = found.GetAwaiter().GetResult();
        random = new(Object.Id);
        (car, size) = (TheManager.carObject.Get<Body>(), TheManager.carObject.Get<BoxCollider>().Size);
        Every(Period, Arrange);
    }

    protected override void Step()
    {
        var change = (car.Velocity - velocity) / Clock.StepLength;
        pull = Vector3.Lerp(pull, change.Length() < Hardest * 2 ? change : default, Calm);
        velocity = car.Velocity;
    }

    protected override void Frame()
    {
        var way = new CarWay(car.Transform, size, car.Velocity, pull);
        foreach (var person in people) person.Live(way);
    }

    // ---- who is there ----------------------------------------------------------------------------------------------------

    void Arrange()
    {
        if (World.Graphics.MainCamera is not { } eye) return;
        var middle = car.Transform.Position + car.Transform.Forward.Level * InView + Blend.Towards(default, car.Velocity * Soon, Ahead);
        if (Vector3.Distance(eye.Transform.Position, lastEye) > Jump) isFull = false;
        lastEye = eye.Transform.Position;
        for (int i = people.Count - 1; i >= 0; i--) Look(people[i], eye, middle);
        if (!isFull && !SectorManager.Instance.HasArrived) return;      // things to sit on aren't there yet
        if (Vector3.Distance(middle, lookedAroundAt) > Strolled) LookAround(middle);
        for (int coming = 0; people.Count < Most && (coming < AtOnce || !isFull); coming++)
        {
            if (Next(eye, middle) is not { } place) break;
            Invite(place);
        }
        isFull = true;
    }

    static bool Sees(Camera eye, Vector3 place)
        => Vector3.Dot((place - eye.Transform.Position).Normalized, eye.Transform.Forward) > Aside || Vector3.Distance(place, eye.Transform.Position) < Beside;

    /// <summary>Whoever isn't seen keeps still, and makes room for others once the car has passed.</summary>
    void Look(Passerby person, Camera eye, Vector3 middle)
    {
        var place = person.Transform.Position;
        bool isSeen = Sees(eye, place);
        if (Vector3.Distance(place, middle) > (isSeen ? Farewell : Passed) && !person.IsBusy || !SectorManager.Instance.IsInActiveSector(place))
        {
            person.Place.IsTaken = person.HasLeapt;         // what he sat on may lie elsewhere now
            people.Remove(person);
            PoolManager.Instance.ReturnToPool(person);
        }
        else person.Look(isSeen, Vector3.Distance(place, eye.Transform.Position));
    }

    void LookAround(Vector3 middle)
    {
        lookedAroundAt = middle;
        around.Clear();
        foreach (var place in places)
        {
            float distance = Vector3.Distance(place.At, middle);
            if (distance < Reach + Strolled) around.Add(place);
            else if (distance > Farewell + Strolled) place.IsTaken = false;
        }
    }

    /// <summary>The nearest place to which somebody may come. Those that the driver sees count first, his own street before the next one, but a beach lies open.</summary>
    WaysidePlace? Next(Camera eye, Vector3 middle)
    {
        WaysidePlace? best = null;
        float nearest = float.MaxValue;
        bool isNight = World.Graphics.Sky.Night > Dusk;
        float far = MathF.Min(Far, World.Graphics.Quality.SmallReach);      // there all small things appear
        foreach (var place in around)
        {
            if (place.IsTaken || place.IsForBathers && isNight) continue;
            float distance = Vector3.Distance(place.At, middle), away = Vector3.Distance(place.At, eye.Transform.Position);
            bool isSeen = Sees(eye, place.At);
            if (distance > (isSeen ? far + Deep : Passed) || isFull && away < (isSeen ? far : Close)) continue;
            distance += MathF.Abs(Vector3.Dot(place.At - middle, car.Transform.Right)) * (place.IsForBathers ? Open : 1);
            if (!isSeen) distance *= 2;
            if (distance < nearest && SectorManager.Instance.IsInActiveSector(place.At)) (best, nearest) = (place, distance);
        }
        return best;
    }

    void Invite(WaysidePlace place)
    {
        place.IsTaken = true;
        if (!IsSeenFromRoad(place.At) || Ground(place) is not { } ground) return;
        var person = PoolManager.Instance.GetFromPool<Passerby>(Choose(place), ground, Rotations.About(Vector3.UnitY, place.Yaw));
        person.Come(place, pavements);
        people.Add(person);
    }

    /// <summary>Twins beside each other would catch the eye.</summary>
    Template Choose(WaysidePlace place)
    {
        var guests = place.IsForBathers ? bathing : dressed;
        int first = random.Below(0, guests.Length), next = first;
        while (IsNear(templates[guests[next]], place.At) && (next + 1) % guests.Length != first) next = (next + 1) % guests.Length;
        return templates[guests[next]];
    }

    bool IsNear(Template guest, Vector3 place)
    {
        foreach (var person in people)
            if (person.Object.Template == guest && Vector3.Distance(person.Place.At, place) < Alike) return true;
        return false;
    }

    /// <summary>Whoever is in a yard, or down by the water, is there for nobody who drives.</summary>
    bool IsSeenFromRoad(Vector3 place)
    {
        Vector3 road = default;
        float nearest = float.MaxValue;
        foreach (var lane in lanes)
            foreach (var point in lane.Line)
                if (Vector3.DistanceSquared(point, place) is var distance && distance < nearest) (road, nearest) = (point, distance);
        return nearest < FromRoad * FromRoad && !World.Physics.Queries.Line(road + Vector3.UnitY * Eyes, place + Vector3.UnitY * Eyes, out _, Layers.Ground, withTriggers: false);
    }

    /// <summary>Where his feet are, unless something stands there, or it is a road or the wrong side of a railing.</summary>
    Vector3? Ground(WaysidePlace place)
    {
        if (place.NeedsThing) return Passerby.HasFallen(place.At) ? null : place.At;            // on a slope it stands level
        if (Below(place.At) is not { } ground || ground.Object.Find<Footing>()?.Surface == Surface.Road) return null;
        if (!place.LooksOut) return Bystanders.IsFree(new(place.At, place.Yaw, place.Pastime)) ? ground.Point : null;
        bool isUp = MathF.Abs(ground.Point.Y - place.At.Y) < Kerb;
        var beyond = place.At + Vector3.Transform(Vector3.UnitZ, Rotations.About(Vector3.UnitY, place.Yaw));
        return isUp && !(Below(beyond) is { } other && other.Point.Y > place.At.Y - Kerb) ? ground.Point : null;
    }

    Hit? Below(Vector3 place)
        => World.Physics.Queries.Ray(place + Vector3.UnitY, -Vector3.UnitY, 3, out var ground, Layers.Mask(Layers.Terrain), withTriggers: false) ? ground : null;
}
