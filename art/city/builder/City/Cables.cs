namespace RooftopRedline.Art;

/// <summary>Lines over the streets, from roof to roof. Their posts stand clear of all that is kept there.</summary>
public static class Cables
{
    const float Post = 2.6f, Sunk = 0.25f;                  // metres; a post, and how much of it tiles hide
    const float FromEdge = 0.75f, FromEaves = 0.9f;         // metres from the wall below
    const float Room = 0.25f;                               // metres between a line and what it passes
    const float Sag = 0.09f;                                // of its length

    public static void Build(Site site, Houses houses)
    {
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
            Hang(site, start, end, from, to);
            foreach (var hook in (Vector3[])[from, to]) site.Put("cable_post", hook, 0, Detail.Full, 10);
        }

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
        var middle = (from + to) / 2;
        float length = Vector3.Distance(from, to);
        var near = houses.All.Where(house => Vector2.Distance(house.At, new(middle.X, middle.Z)) < length / 2 + 20).ToList();
        for (float far = 0; far < length; far += step)
        {
            var p = On(from, to, far / length);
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

    /// <summary>Washing in the old quarters, lamps where offices are; nothing over the roofs, where people run.</summary>
    static void Hang(Site site, Houses.House start, Houses.House end, Vector3 from, Vector3 to)
    {
        const float piece = 2, overRoof = 1;            // metres
        int pieces = (int)MathF.Ceiling(Vector3.Distance(from, to) / piece);
        bool isWashing = start.Family != "tower" && end.Family != "tower" && start.District != "downtown";
        for (int i = 0; i < pieces; i++)
        {
            var (a, b) = (On(from, to, i / (float)pieces), On(from, to, (i + 1f) / pieces));
            var middle = new Vector2(a.X + b.X, a.Z + b.Z) / 2;
            bool isFree = Lines.ToShape(middle, start.Corners) > overRoof && Lines.ToShape(middle, end.Corners) > overRoof;
            string load = !isFree ? "" : !isWashing ? "_lamp" : washing[(i + pieces) % washing.Length];
            site.PutAlong("line" + load, a, b, Detail.Full, above: 10);
        }
    }

    static readonly string[] washing = ["_sheets", "_shirts", "", "_towels", "_shirts", "_sheets", "_towels", ""];

    /// <summary>It sags, or people would take it for a way.</summary>
    static Vector3 On(Vector3 from, Vector3 to, float share)
        => Vector3.Lerp(from, to, share) - Vector3.UnitY * (Sag * Vector3.Distance(from, to) * 4 * share * (1 - share));
}
