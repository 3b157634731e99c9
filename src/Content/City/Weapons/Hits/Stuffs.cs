namespace RooftopRedline.Content;

/// <summary>Tells what something in the city is made of.</summary>
static class Stuffs
{
    const float Depth = 0.6f;                       // metres between a house and the box that stands for it

    /// <summary>Houses also have a coat, a little before or behind their box.</summary>
    public static (Stuff Stuff, Coat? Coat) Of(Hit hit, Vector3 way, Graphics graphics)
    {
        var item = hit.Object;
        if (item.Find<Footing>() is { } ground) return (OfGround(ground.Surface), null);
        if (item.Find<PseudoDynamicObject>() != null || hit.Body != null) return (Stuff.Metal, null);
        if (item.Name == "Trees") return (Stuff.Wood, null);
        var coat = graphics.CoatBetween(hit.Point - way * Depth, hit.Point + way * Depth);
        return (IsGlass(coat) ? Stuff.Glass : Stuff.Stone, coat);
    }

    public static bool IsGlass(Coat? coat) => coat is { Material.Name: "glass" or "window" or "shop_window" or "hall_window" or "shop_room" or "tower_window" };

    static Stuff OfGround(Surface surface) => surface switch
    {
        Surface.Grass or Surface.Sand or Surface.Path => Stuff.Soil,
        Surface.Planks => Stuff.Wood,
        _ => Stuff.Stone,
    };
}
