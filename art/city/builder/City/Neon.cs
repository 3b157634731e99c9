namespace RooftopRedline.Art;

/// <summary>Names in light: large ones over the roofs, to steer by at night, and tall ones on the fronts of shops.</summary>
public static class Neon
{
    /// <summary>Each stands on the block of flats that is nearest to its place.</summary>
    static readonly (string Name, float X, float Z)[] roofs =
        [("aurora", -150, -232), ("lido", -262, -118), ("miramar", -45, -228), ("odeon", -178, -82), ("palma", 66, -96), ("rivoli", 30, 96)];

    static readonly string[] blades = ["vinyl", "cafe", "hotel", "cine"];

    public static void Build(Site site, Houses houses)
    {
        var free = houses.All.Where(static house => house.Family == "apartments").ToList();
        foreach (var (name, x, z) in roofs)
        {
            var house = free.MinBy(house => Vector2.Distance(house.At, new(x, z)))!;
            free.Remove(house);
            Stand(site, house, "roof_sign_" + name);
        }
        // One shop in four, so that no street becomes a fair.
        foreach (var (i, house) in houses.All.Where(house => house.Floors > 2 && site.Shops.Contains(Front(house, 0))).Index())
            if (i % 4 == 0) Hang(site, house, "blade_" + blades[i / 4 % blades.Length]);
    }

    static Vector2 Front(Houses.House house, float aside) => Site.Beside(house.At, house.Facing, aside, house.Depth / 2f);

    /// <summary>Runners pass below the letters, or over them.</summary>
    static void Stand(Site site, Houses.House house, string sign)
    {
        const float fromEdge = 2, legs = 1.8f, scale = 1.5f;
        var at = Site.Beside(house.At, house.Facing, 0, house.Depth / 2f - fromEdge);
        var place = new Vector3(at.X, house.Top, at.Y);
        site.Put(sign, place, house.Facing, Detail.Large, house.Top - house.Base, scale: new(scale));
        var bounds = site.Kit.Piece(sign).Bounds;
        site.AddBox(place, house.Facing, new Vector3(bounds.Low.X, legs, -0.2f) * scale, new Vector3(bounds.High.X, bounds.High.Y, 0.1f) * scale);
    }

    static void Hang(Site site, Houses.House house, string blade)
    {
        const float above = 4.1f, fromCorner = 0.7f;
        var at = Front(house, house.Width / 2f - fromCorner);
        site.Put(blade, new(at.X, house.Base + above, at.Y), house.Facing, Detail.Full, above);
    }
}
