namespace RooftopRedline.Content;

/// <summary>A thin line of light that lies on the road, up and down its kerbs. From afar, where it would be thinner than a pixel, it is a soft ring.</summary>
sealed class RingOfLight : Component
{
    const float Above = 0.07f, From = 2;            // metres over the road; from where it is looked for
    const float Kerb = 0.4f;                        // metres that it climbs from corner to corner: it goes below a ramp, not up its side
    const float Width = 0.16f, Shimmer = 0.75f;     // metres
    const int Corners = 40;
    const float Near = 35, Far = 60;                // metres to the eye, from ring to line
    const float Breath = 2.4f;                      // seconds

    readonly float radius;
    readonly Line line, shimmer;
    readonly WorldSprite distant;

    public RingOfLight(float radius, Colour colour)
    {
        this.radius = radius;
        line = new() { Width = Width, Colour = colour, IsFlat = true, Shines = true, SortingOrder = -1 };
        shimmer = new() { Width = Shimmer, Colour = colour, IsFlat = true, Shines = true, SortingOrder = -1 };
        // The spot's own line runs at four fifths of its size.
        distant = new() { Spot = Spot.Ring, Size = new(radius * 2.5f), Colour = colour, Shines = true, SortingOrder = -1 };
    }

    protected override void Created()
    {
        Object.Add(distant);
        Object.Add(shimmer);
        Object.Add(line);
    }

    protected override void Started()
    {
        var middle = Transform.Position;
        Span<Vector3> way = stackalloc Vector3[Corners + 1];
        for (int i = 0; i < Corners; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Corners);
            var place = middle + new Vector3(sin, 0, cos) * radius;
            way[i] = (i == 0 ? RoadAt(place, From) : RoadAt(place with { Y = way[i - 1].Y }, Kerb)) + Vector3.UnitY * Above;
        }
        way[Corners] = way[0];
        line.Draw(way);
        shimmer.Draw(way);

        // Flat pictures look along their own z.
        Vector3 along = way[0] - way[Corners / 2], across = way[Corners / 4] - way[Corners * 3 / 4];
        var up = Vector3.Cross(along, across).Normalized;
        Transform.Place((way[0] + way[Corners / 2]) / 2, Rotations.Looking(-up, along) ?? Transform.Rotation);
    }

    Vector3 RoadAt(Vector3 place, float from)
        => World.Physics.Queries.Ray(place + Vector3.UnitY * from, -Vector3.UnitY, from + From, out var hit, Layers.Ground, withTriggers: false) ? hit.Point : place;

    protected override void Frame()
    {
        float share = 0.5f + 0.5f * MathF.Sin((float)(Clock.GameTime % Breath / Breath * Math.Tau));
        float away = World.Graphics.MainCamera is { } camera ? Vector3.Distance(camera.Transform.Position, Transform.Position) : Far;
        float isFar = Math.Clamp((away - Near) / (Far - Near), 0, 1), strength = 0.55f + 0.3f * share;
        line.IsOn = shimmer.IsOn = isFar < 1;
        distant.IsOn = isFar > 0;
        line.Colour = line.Colour with { A = strength * (1 - isFar) };
        shimmer.Colour = shimmer.Colour with { A = 0.16f * strength * (1 - isFar) };
        distant.Colour = distant.Colour with { A = strength * isFar };
    }
}
