namespace RooftopRedline.Content;

/// <summary>
/// Finds from where one sees somebody's whole face, with nothing before it: no wall, no trunk and no scooter. It looks all around him, since whoever
/// speaks can turn a little to the eye, but a face behind a chimney is no face.
/// </summary>
sealed class FaceView(World world)
{
    const float Eyes = 1.5f, Shoulders = 1.25f, Belt = 0.95f;                   // metres above the ground
    const float HalfBreadth = 0.28f, Elbow = 0.8f, EyeRadius = 0.3f;            // metres
    const float Step = 15;                                                      // degrees
    const float Backdrop = 1.6f;                                                // metres behind him that look like a room and not like a wall

    static readonly int solid = Layers.Ground | Layers.Mask(Layers.BigDynamic, Layers.SmallDynamic);
    static readonly (float Away, float Height, float Cost)[] places =
        [(2.3f, 0, 0), (1.9f, 0, 0.12f), (2.1f, 0.6f, 0.22f), (1.5f, 0, 0.3f), (1.5f, 0.7f, 0.4f), (1.1f, 0.2f, 0.6f), (1.1f, 0.8f, 0.7f)];

    readonly Collider[] around = new Collider[8];

    Body? own;

    /// <param name="wanted">From him to where the eye would be if nothing stood there.</param>
    /// <param name="himself">Whose body hides nothing.</param>
    public Vector3 Find(Vector3 feet, Vector3 wanted, Body? himself)
    {
        own = himself;
        var head = feet + Vector3.UnitY * Eyes;
        wanted = wanted.Level.Normalized;
        var (best, least) = (head + wanted * places[0].Away, float.MaxValue);
        for (float turn = 0; turn <= 180; turn = turn > 0 ? -turn : Step - turn)        // right, left, farther right
        {
            var way = Vector3.Transform(wanted, Rotations.About(Vector3.UnitY, turn));
            foreach (var (away, height, dear) in places)
            {
                float cost = dear + MathF.Abs(turn) / 180;
                if (cost >= least) break;
                var eye = head + way * away + Vector3.UnitY * height;
                if (!IsFree(eye) || Hides(eye, feet, way)) continue;
                cost += Clutter(eye, head, way);
                if (cost < least) (best, least) = (eye, cost);
            }
        }
        return best;
    }

    bool IsFree(Vector3 eye)
    {
        int count = world.Physics.Queries.Overlap(eye, EyeRadius, around, solid);
        foreach (var collider in around.AsSpan(0, count))
            if (!collider.IsTrigger) return false;
        return true;
    }

    /// <summary>Head and shoulders have to be seen, from both sides: a line that begins inside something doesn't meet it.</summary>
    bool Hides(Vector3 eye, Vector3 feet, Vector3 way)
    {
        var aside = Vector3.Cross(Vector3.UnitY, way) * HalfBreadth;
        var (head, shoulders) = (feet + Vector3.UnitY * Eyes, feet + Vector3.UnitY * Shoulders);
        return IsBetween(head, eye) || IsHidden(eye, head + Vector3.UnitY * HalfBreadth) || IsHidden(eye, head + aside) || IsHidden(eye, head - aside)
            || IsHidden(eye, shoulders + aside) || IsHidden(eye, shoulders - aside);
    }

    /// <summary>What stands close beside him or behind him makes the picture poorer.</summary>
    float Clutter(Vector3 eye, Vector3 head, Vector3 way)
    {
        var aside = Vector3.Cross(Vector3.UnitY, way) * Elbow;
        float cost = 0;
        if (IsHidden(eye, head + aside)) cost += 0.2f;
        if (IsHidden(eye, head - aside)) cost += 0.2f;
        if (IsBetween(eye, head - Vector3.UnitY * (Eyes - Belt))) cost += 0.1f;
        if (IsBetween(head, head - way * Backdrop)) cost += 0.1f;
        return cost;
    }

    /// <summary>Eaves and door frames have no body.</summary>
    bool IsHidden(Vector3 eye, Vector3 part) => IsBetween(eye, part) || world.Graphics.FreeShare(part, eye) < 1;

    bool IsBetween(Vector3 from, Vector3 to) => world.Physics.Queries.Line(from, to, out _, solid, own, withTriggers: false);
}
