namespace Game.Vehicle;

/// <summary>
/// Puts a two-wheeler on its wheels before somebody takes it, aside if it would touch another one: with a wheel on its neighbour it wouldn't start.
/// </summary>
static class Upright
{
    const float Lies = 0.8f;                            // cosine of its lean
    const float Width = 0.5f, Low = 0.25f, High = 1.1f; // metres; kerbs are lower
    const float Step = 0.35f, Farthest = 2.1f;          // metres
    const float Reach = 1;                              // metres up and down to the ground

    static readonly int obstacles = Layers.Mask(Layers.Default, Layers.BigDynamic, Layers.SimpleStaticObject, Layers.ComplexStaticObject);

    public static void Set(DrivableVehicle bike)
    {
        var (place, turn) = (bike.Transform, Rotations.About(Vector3.UnitY, Angles.Heading(bike.Transform.Forward)));
        bool lies = place.Up.Y <= Lies;
        if (!lies && IsFree(bike, place.Position, turn)) return;
        place.Place(FindPlace(bike, turn) ?? place.Position + (lies ? Vector3.UnitY * Low : Vector3.Zero), turn);
        (bike.MainRigidbody.Velocity, bike.MainRigidbody.Spin) = (Vector3.Zero, Vector3.Zero);
    }

    /// <summary>The nearest one, in rings around it.</summary>
    static Vector3? FindPlace(DrivableVehicle bike, Quaternion turn)
    {
        for (float way = 0; way <= Farthest; way += Step)
            for (int side = 0; side < 8; side++)
            {
                var aside = Vector3.Transform(Vector3.UnitX * way, turn * Rotations.About(Vector3.UnitY, side * 45));
                if (GroundAt(bike, bike.Transform.Position + aside) is { } place && IsFree(bike, place, turn)) return place;
                if (way == 0) break;
            }
        return null;
    }

    static Vector3? GroundAt(DrivableVehicle bike, Vector3 place)
        => bike.World.Physics.Queries.Ray(place + Vector3.UnitY * Reach, -Vector3.UnitY, 2 * Reach, out var hit, Layers.Ground, withTriggers: false)
            ? hit.Point : null;

    static bool IsFree(DrivableVehicle bike, Vector3 place, Quaternion turn)
    {
        var near = new Collider[8];
        float length = bike.GetVehicleSource()?.SourceCollider.Size.Z ?? bike.VehicleSpecificPrefab.MaxLength;
        var middle = place + Vector3.UnitY * (Low + High) / 2;
        int count = bike.World.Physics.Queries.Overlap(middle, new(Width, High - Low, length), turn, near, obstacles);
        foreach (var thing in near.AsSpan(0, count))
            if (!thing.IsTrigger && thing.Body != bike.MainRigidbody) return false;
        return true;
    }
}
