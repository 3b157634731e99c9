namespace RooftopRedline.Content;

/// <summary>
/// Cars and two-wheelers at the kerb, in the cells around the viewer. Each place always has the same car, or none. They come from the pool
/// and go back by themselves when their cell falls asleep; one that the hero has taken leaves its place empty until then.
/// </summary>
public sealed class ParkedCars : Component
{
    public int Most = 30;                               // machines come on top, or the kerbs around would take their turn
    public float Share = 0.55f;                         // of all places that are taken
    public float Near = 45;                             // metres within which none appears before somebody's eyes
    public float Period = 0.25f;                        // seconds for each that appears

    /// <summary>Where the hero begins he can choose. Machines stand where they belong, and one helicopter on the beach.</summary>
    public static readonly (Vector3 Place, float Heading, VehiclePlan Car)[] Always =
    [
        (new(467.3f, 31.4f, 399.7f), 0, Fleet.SiteManager),             // at the quarry
        (new(218.5f, 3.05f, -44.5f), 0, Fleet.WindowSpider),            // in the park below the highest tower
        (new(-186.6f, 2.6f, -241.4f), 124.3f, CityCars.HalyardGT),
        (new(-190.6f, 2.45f, -236.9f), 50, Motorbikes.OldFlame),
        (new(-194.6f, 2.45f, -234.9f), -48, Fleet.Bicycle),
        (new(-207, 1.2f, -265), 70, Fleet.CeilingFan),
        (new(474.1f, 9.9f, -89.5f), 328, Fleet.CeilingFan),
        (new(435.3f, 2.6f, -349.6f), 270, Fleet.GrandPiano),
    ];

    const float Room = 1.5f, FromSign = 1.7f;           // metres

    readonly Collider[] found = new Collider[1];
    readonly Dictionary<int, SceneObject> cars = [];
    (Vector3 Place, float Heading, VehiclePlan Car)[] places = [];
    bool isFull;

    protected override void Started()
    {
        places = [.. Always, .. Taken(World.Find<City>()!.Bays), .. BesideSigns(CityObjects.Map)];
        while (!isFull) ParkNearest(from: 0);
        Every(Period, () => ParkNearest(Near));
    }

    IEnumerable<(Vector3, float, VehiclePlan)> Taken(ReadOnlySpan<Vector4> bays)
    {
        var taken = new List<(Vector3, float, VehiclePlan)>();
        foreach (var bay in bays)
        {
            var random = new RandomSource((int)bay.X * 73856093 ^ (int)bay.Z * 19349663);
            if (random.Chance(Share)) taken.Add((bay.AsVector3(), bay.W, Pick(random)));
        }
        return taken;
    }

    /// <summary>Two-wheelers stand on the kerb by the parking signs, where nobody walks.</summary>
    IEnumerable<(Vector3, float, VehiclePlan)> BesideSigns(CityMap city)
    {
        VehiclePlan[] plans = [Motorbikes.Scooter, Motorbikes.Scooter, Fleet.Bicycle, Motorbikes.OldFlame];
        foreach (var cell in city.Cells)
            foreach (var sign in cell.Placements)
            {
                if (city.Pieces[sign.Piece].Name != "parking_sign" || sign.Detail == Detail.Light) continue;
                var random = new RandomSource((int)sign.At.X * 73856093 ^ (int)sign.At.Z * 19349663);
                if (random.Chance(Share))
                    yield return (sign.At + Vector3.Transform(Vector3.UnitX * FromSign, Rotations.About(Vector3.UnitY, sign.Yaw)),
                        sign.Yaw + 90, random.Pick(plans));
            }
    }

    static VehiclePlan Pick(RandomSource random)
    {
        int left = random.Below(0, Fleet.All.Sum(static car => car.StreetShare));
        return Fleet.All.First(car => (left -= car.StreetShare) < 0);
    }

    /// <summary>Fills the nearest place that is still empty.</summary>
    void ParkNearest(float from)
    {
        var (sectors, eye) = (SectorManager.Instance, SectorManager.Instance.DynamicWorldCenter);
        int best = -1;
        float nearest = float.MaxValue;
        int last = cars.Count < Most ? places.Length : Always.Length;
        for (int i = 0; i < last; i++)
        {
            float distance = Vector3.Distance(places[i].Place, eye);
            if (distance < from || distance >= nearest || cars.ContainsKey(i)
                || !sectors.IsInActiveSector(places[i].Place) || IsBlocked(places[i].Place)) continue;
            (best, nearest) = (i, distance);
        }
        isFull = best < 0;
        if (!isFull) Park(best);
    }

    /// <summary>Somebody has left another car there.</summary>
    bool IsBlocked(Vector3 place) => World.Physics.Queries.Overlap(place + Vector3.UnitY, Room, found, Layers.Loose) > 0;

    void Park(int place)
    {
        var (where, heading, plan) = places[place];
        var car = PoolManager.Instance.GetFromPool(Fleet.TemplateOf(plan), where, Rotations.About(Vector3.UnitY, heading));
        car.Get<DrivableVehicle>().ConstraintsSetup(true);          // motorbikes have no stand
        cars.Add(place, car);
        PoolManager.Instance.AddBeforeReturnEvent(car, _ => cars.Remove(place));
    }
}
