namespace RooftopRedline.Content;

/// <summary>A soft line of light on the asphalt, as steep as the road there.</summary>
sealed class RingOfLight : Component
{
    const float Above = 0.07f, From = 2;            // metres over the road; from where it is looked for
    const float Breath = 2.4f;                      // seconds

    readonly float radius;
    readonly WorldSprite line, glow;

    public RingOfLight(float radius, Colour colour)
    {
        this.radius = radius;
        // The spot's own line runs at four fifths of its size.
        line = new() { Spot = Spot.Ring, Size = new(radius * 2.5f), Colour = colour, Shines = true, SortingOrder = -1 };
        glow = new() { Spot = Spot.Soft, Size = new(radius * 2.6f), Colour = colour with { A = 0.16f }, Shines = true, SortingOrder = -1 };
    }

    protected override void Created()
    {
        Object.Add(glow);
        Object.Add(line);
    }

    /// <summary>Flat pictures look along their own z.</summary>
    protected override void Started()
    {
        var (right, ahead) = (Transform.Right * radius, Transform.Forward * radius);
        var middle = Transform.Position;
        Vector3 along = RoadAt(middle + ahead) - RoadAt(middle - ahead), across = RoadAt(middle + right) - RoadAt(middle - right);
        var up = Vector3.Cross(along, across).Normalized;
        Transform.Place((RoadAt(middle + ahead) + RoadAt(middle - ahead)) / 2 + up * Above, Rotations.Looking(-up, along) ?? Transform.Rotation);
    }

    Vector3 RoadAt(Vector3 place)
        => World.Physics.Queries.Ray(place + Vector3.UnitY * From, -Vector3.UnitY, From * 2, out var hit, Layers.Ground, withTriggers: false) ? hit.Point : place;

    protected override void Frame()
    {
        float share = 0.5f + 0.5f * MathF.Sin((float)(Clock.GameTime % Breath / Breath * Math.Tau));
        line.Colour = line.Colour with { A = 0.45f + 0.3f * share };
    }
}
