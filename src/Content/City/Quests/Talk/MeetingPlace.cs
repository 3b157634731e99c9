namespace RooftopRedline.Content;

/// <summary>Where the hero stands to talk to somebody, and what has to go from there.</summary>
sealed class MeetingPlace(World world)
{
    readonly Collider[] around = new Collider[8];

    static Player Hero => PlayerManager.Instance.Player;

    /// <summary>Out of whoever speaks: nobody looks where he leaves his car.</summary>
    public void PushVehicles(Vector3 place)
    {
        const float room = 0.6f;                        // metres around him
        foreach (var vehicle in world.FindAll<DrivableVehicle>())
        {
            if (vehicle.VehicleSpecificPrefab is not { } model) continue;
            var (body, wide, way) = (vehicle.Transform, model.MaxWidth / 2, vehicle.Transform.ToLocal(place));
            if (MathF.Abs(way.Y) > model.MaxHeight) continue;
            var (aside, least) = (Vector3.Zero, float.MaxValue);
            foreach (var (axis, half, off) in (ReadOnlySpan<(Vector3, float, float)>)
                [(body.Right, wide, way.X), (-body.Right, wide, -way.X), (body.Forward, model.MaxLength / 2, way.Z), (-body.Forward, model.MaxLength / 2, -way.Z)])
            {
                float far = half + room + off;
                bool isBlocked = far > 0 && world.Physics.Queries.Ray(body.Position + Vector3.UnitY, axis, half + far, out _, Layers.Ground, withTriggers: false);
                if (far < least && !isBlocked) (aside, least) = (axis * far, far);
            }
            if (least is > 0 and < float.MaxValue) body.Position += aside;
        }
    }

    /// <summary>Nobody shouts across a washing line, stands in it, or on the toes of whoever sits there.</summary>
    public Vector3 Beside(Vector3 other)
    {
        const float apart = 1.5f;                       // metres
        var here = Hero.Transform.Position;
        var way = (here - other).Level.Normalized;
        var (best, least) = (here, float.MaxValue);
        foreach (int turn in (ReadOnlySpan<int>)[0, 30, -30, 60, -60, 90, -90, 120, -120, 150, -150])
        {
            var aside = Vector3.Transform(way, Rotations.About(Vector3.UnitY, turn));
            float cost = MathF.Abs(turn) / 180f + StageLight.Shade(aside);
            if (cost < least && HasRoom(other, other + aside * apart, out var place)) (best, least) = (place, cost);
        }
        return best;
    }

    /// <summary>No wall between, ground below, and neither a bench nor anybody's legs there. From an awning above he comes down to whom he talks to.</summary>
    bool HasRoom(Vector3 other, Vector3 there, out Vector3 place)
    {
        const float waist = 1, girth = 0.25f, knee = 0.6f, stance = 0.4f, legs = 0.9f;          // metres
        const float level = 2;                          // metres: on stairs he stays on his own
        var (here, queries) = (Hero.Transform.Position, world.Physics.Queries);
        var from = MathF.Abs(here.Y - other.Y) < level ? here : other;
        var way = (there - from).Level;
        place = here;
        if (queries.Sweep(from + Vector3.UnitY * waist, girth, way.Normalized, way.Length(), out _, Layers.Ground, Hero.MainRigidbody, withTriggers: false)
            || !queries.Ray(from + way + Vector3.UnitY * waist, -Vector3.UnitY, 2 * waist, out var ground, Layers.Ground, Hero.MainRigidbody, withTriggers: false))
            return false;
        place = ground.Point;
        int count = queries.Overlap(place + Vector3.UnitY * knee, stance, around, Layers.Ground | Layers.Mask(Layers.BigDynamic, Layers.SmallDynamic));
        foreach (var thing in around.AsSpan(0, count))
            if (!thing.IsTrigger) return false;
        foreach (var _ in EntityManager.Instance.FindAllClosestNPCs(place, legs, onPlayerSignlineOnly: false)) return false;
        return true;
    }
}
