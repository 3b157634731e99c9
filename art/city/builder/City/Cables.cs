namespace RooftopRedline.Art;

/// <summary>
/// Wires over the streets, from a higher roof down to a lower one. Their posts stand on the roofs, clear of all that is kept there.
/// </summary>
public static class Cables
{
    const float Post = 2.6f, Sunk = 0.25f;                  // metres; a post, and how much of it tiles hide
    const float FromEdge = 0.75f, FromEaves = 0.9f;         // metres from the wall below
    const float Room = 0.25f;                               // metres between a wire and what it passes

    public static void Build(Site site, Houses houses)
    {
        var heap = new Heap();
        foreach (var cable in site.Land.Plan.Cables)
        {
            var (start, end) = (Roof(cable.Start), Roof(cable.End));
            var ways = from a in Places(start, cable.Start, Flat(cable.End)) from b in Places(end, cable.End, Flat(cable.Start))
                       orderby a.Aside + b.Aside select (a.Hook, b.Hook);
            var (from, to) = ways.FirstOrDefault(way => IsFree(houses, way.Item1, way.Item2));
            if (from == to)
            {
                Console.WriteLine($"No room for the cable at {Flat(cable.Start):0}");
                continue;
            }
            Stretch(heap, from, to);
            foreach (var hook in (Vector3[])[from, to]) site.Put("cable_post", hook, 0, Detail.Full, 10);
        }
        site.AddDistance(heap);

        Houses.House Roof(float[] place) => houses.All.MinBy(house => Lines.ToShape(Flat(place), house.Corners))!;
    }

    static Vector2 Flat(float[] place) => new(place[0], place[2]);

    /// <summary>Behind the edge that the plan names, and to both sides of there.</summary>
    static IEnumerable<(Vector3 Hook, float Aside)> Places(Houses.House house, float[] planned, Vector2 goal)
    {
        var (right, ahead) = (Site.Beside(default, house.Facing, 1, 0), Site.Beside(default, house.Facing, 0, 1));
        var (half, off) = (new Vector2(house.Width, house.Depth) / 2, Flat(planned) - house.At);
        var inside = new Vector2(house.Tiled ? FromEaves : FromEdge);
        foreach (float aside in (float[])[0, 0.7f, -0.7f, 1.4f, -1.4f, 2.1f, -2.1f, 2.8f, -2.8f, 3.5f, -3.5f])
        {
            var across = Lines.Right(Vector2.Normalize(goal - Flat(planned))) * aside;
            var p = new Vector2(Vector2.Dot(off + across, right), Vector2.Dot(off + across, ahead));
            p = Vector2.Clamp(p, inside - half, half - inside);
            var at = Site.Beside(house.At, house.Facing, p.X, p.Y);
            if (house.OnRoof.Exists(thing => Vector2.Distance(thing.At, at) < thing.Radius + Room)) continue;
            yield return (new(at.X, house.RoofAt(at) - Sunk + Post, at.Y), MathF.Abs(aside));
        }
    }

    /// <summary>Neither through a roof nor through what is kept there.</summary>
    static bool IsFree(Houses houses, Vector3 from, Vector3 to)
    {
        const float step = 0.25f, parapet = 1;
        var (way, middle) = (to - from, (from + to) / 2);
        float length = way.Length();
        var near = houses.All.Where(house => Vector2.Distance(house.At, new(middle.X, middle.Z)) < length / 2 + 20).ToList();
        for (float far = 0; far < length; far += step)
        {
            var p = from + way * (far / length);
            var flat = new Vector2(p.X, p.Z);
            foreach (var house in near)
            {
                if (Lines.ToShape(flat, house.Corners) > 0.5f) continue;
                if (p.Y < house.RoofAt(flat) + (house.Tiled ? 0 : parapet) + Room) return false;
                if (house.OnRoof.Exists(thing => Vector2.Distance(thing.At, flat) < thing.Radius + Room)) return false;
            }
        }
        return true;
    }

    static void Stretch(Heap heap, Vector3 a, Vector3 b)
    {
        var side = Vector3.Normalize(Vector3.Cross(b - a, Vector3.UnitY)) * 0.05f;
        Vector3[] ring = [side, new(0, 0.08f, 0), -side];
        for (int i = 0; i < 3; i++)
        {
            var (p, q) = (ring[i], ring[(i + 1) % 3]);
            heap.Add([.. ((Vector3[])[a + p, a + q, b + q, b + p]).Select(place => new Corner
            {
                Position = place, Normal = Vector3.Normalize(p + q), Colour = Colour.FromHex(0x2E3138), Open = 255,
            })]);
        }
    }
}
