namespace Game.Traffic;

/// <summary>
/// Vehicles that wait around the viewer, each place always with the same one. They come from the pool and go back by themselves when their
/// cell falls asleep; one that the hero has taken leaves its place empty until then.
/// </summary>
public sealed class ParkedVehicles : Component
{
    public readonly record struct Place(Vector3 At, float Heading, Template Vehicle);

    public Place[] Always = [], Others = [];            // these come on top of the most, or the kerbs around would take their turn
    public int Most = 30;
    public float Near = 45, InSight = 110;              // metres within which none appears at all, or before somebody's eyes
    public float Period = 0.25f;                        // seconds for each that appears

    /// <summary>Where nobody parks for now. Whoever stands there is gone as soon as nobody looks.</summary>
    public Predicate<Vector3>? IsKeptFree;

    const float Room = 1.5f;                            // metres

    readonly Collider[] found = new Collider[1];
    readonly Dictionary<int, SceneObject> parked = [];
    Place[] places = [];
    bool isFull;

    protected override void Started()
    {
        places = [.. Always, .. Others];
        ParkAll();
        Every(Period, () =>
        {
            if (IsKeptFree != null) TowAway();
            if (IsUnseen) ParkAll();
            else ParkNearest(Near);
        });
    }

    /// <summary>He has been carried here, or wakes up, and finds what has its place beside him.</summary>
    static bool IsUnseen => (BlackScreenShow.IsDark || PlayerDieManager.Instance is { IsDark: true }) && SectorManager.Instance.HasArrived;

    void ParkAll()
    {
        isFull = false;
        while (!isFull) ParkNearest(from: 0);
    }

    /// <summary>One at a time.</summary>
    void TowAway()
    {
        var eye = SectorManager.Instance.DynamicWorldCenter;
        foreach (var vehicle in parked.Values)
        {
            var place = vehicle.Transform.Position;
            if (!IsKeptFree!(place) || Vector3.Distance(place, eye) < Near || TrafficManager.IsInSight(place)
                || !TrafficManager.IsPassingBy(vehicle.Get<DrivableVehicle>())) continue;
            PoolManager.Instance.ReturnToPool(vehicle);
            return;
        }
    }

    /// <summary>Fills the nearest place that is still empty.</summary>
    void ParkNearest(float from)
    {
        var (sectors, eye) = (SectorManager.Instance, SectorManager.Instance.DynamicWorldCenter);
        int best = -1;
        float nearest = float.MaxValue;
        int last = parked.Count < Most ? places.Length : Always.Length;
        for (int i = 0; i < last; i++)
        {
            var place = places[i].At;
            float distance = Vector3.Distance(place, eye);
            if (distance < from || distance >= nearest || parked.ContainsKey(i) || !sectors.IsInActiveSector(place) || IsBlocked(place)
                || IsKeptFree?.Invoke(place) == true) continue;
            if (from > 0 && distance < InSight && TrafficManager.IsInSight(place)) continue;
            (best, nearest) = (i, distance);
        }
        isFull = best < 0;
        if (!isFull) Park(best);
    }

    /// <summary>Where one of a kind is parked, whether it can be seen now or not.</summary>
    /// <param name="atLeast">Metres; nearer ones would be in sight if they weren't gone.</param>
    public Vector3? Nearest(Predicate<DrivableVehicle> fits, Vector3 from, float atLeast)
    {
        (Vector3? best, float nearest) = (null, float.MaxValue);
        foreach (var (at, _, vehicle) in places)
        {
            float distance = Vector3.Distance(at, from);
            if (distance <= atLeast || distance >= nearest || IsKeptFree?.Invoke(at) == true) continue;
            if (fits(vehicle.Prototype.Get<DrivableVehicle>())) (best, nearest) = (at, distance);
        }
        return best;
    }

    /// <summary>Somebody has left another one there.</summary>
    bool IsBlocked(Vector3 place) => World.Physics.Queries.Overlap(place + Vector3.UnitY, Room, found, Layers.Loose) > 0;

    void Park(int number)
    {
        var place = places[number];
        var vehicle = PoolManager.Instance.GetFromPool(place.Vehicle, place.At, Rotations.About(Vector3.UnitY, place.Heading));
        vehicle.Get<DrivableVehicle>().ConstraintsSetup(true);          // motorbikes have no stand
        parked.Add(number, vehicle);
        PoolManager.Instance.AddBeforeReturnEvent(vehicle, _ => parked.Remove(number));
    }
}
