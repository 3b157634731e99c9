using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// The city from above with all signs that lie on it. Streets, houses and shores come from one picture, of which the map says what part is
/// shown; beyond it the land goes on in the colours of its edge.
/// </summary>
/// <param name="signs">Metres of a sign on the map for each unit of its scale.</param>
/// <param name="size">Of a usual sign, for which it is drawn.</param>
[Order(50)]         // when the map and its marks have their places
sealed class MapView(float signs, float size) : Element("Map")
{
    const float Enlarged = 0.8f;        // pixels of the picture for one of the screen, at least
    const float ArrowShare = 0.2f;      // how much of its square an arrow fills
    const float Sea = 100;              // metres around the land that the whole map shows; farther out the bay would be a stamp

    static readonly Colour byNight = new(0.62f, 0.66f, 0.84f);

    readonly List<MapPin> pins = [];
    Texture? picture;
    MiniMap? map;
    MapWay? ownWay, questWay;
    (int Generation, int Side, Region Region) drawn = (-1, 0, default);

    protected override void Enabled() => picture ??= World.Assets.Get<Texture>("Interface/Pictures/map");

    protected override void Late()
    {
        if (map == null && (map = MiniMap.Instance) is { Picture: { } other }) picture = other;
        if (map == null) return;
        if (map.IsFullScreen) StayAtTheBay(map);
        (ownWay, questWay) = (MapWay.ToOwnMark(map), MapWay.ToQuest(map));
        float scale = Rect.Height / 2 / map.OrthographicSize;
        var sprites = map.Sprites;
        while (pins.Count < sprites.Count)
        {
            pins.Add(new MapPin(size));
            Add(pins[^1]);
        }
        for (int i = 0; i < pins.Count; i++)
        {
            if (i >= sprites.Count || !sprites[i].IsOn)
            {
                pins[i].Alpha = 0;
                continue;
            }
            var way = sprites[i].Position - map.Transform.Position;
            pins[i].Show(sprites[i], new Vector2(way.X, way.Z) * scale, sprites[i].Scale * (sprites[i].IsAtEdge ? ArrowShare : 1) * signs * scale);
        }
    }

    /// <summary>Neither from so high nor so far out that there is nothing but water.</summary>
    static void StayAtTheBay(MiniMap map)
    {
        var (area, middle) = (map.WorldSpace, map.Transform.Position);
        map.Look(new(Math.Clamp(middle.X, area.X, area.Right), 0, Math.Clamp(middle.Z, area.Y, area.Top)),
            Math.Min(map.OrthographicSize, area.Width / 2 + Sea));
    }

    protected override void Draw(Quads quads)
    {
        base.Draw(quads);
        if (map == null || picture == null || Rect.Height <= 0) return;
        float scale = Rect.Height / 2 / map.OrthographicSize;
        var region = Find(quads, scale * quads.Scale * map.WorldSpace.Width);
        if (region.Width == 0) return;          // it is still being unpacked
        var (area, middle, half) = (map.WorldSpace, map.Transform.Position, Rect.Size / 2 / scale);
        float left = (middle.X - half.X - area.X) / area.Width, top = (area.Top - middle.Z - half.Y) / area.Height;
        var light = map.IsFullScreen ? Palette.Pure : new(Vector4.Lerp(Palette.Pure.Values, byNight.Values, World.Graphics.Sky.Night));
        quads.Box(Whole, region.Part(left, top, left + half.X * 2 / area.Width, top + half.Y * 2 / area.Height), light, light, Skin?.Radius ?? 0);
        ownWay?.Draw(quads, Whole, middle, scale);
        questWay?.Draw(quads, Whole, middle, scale);
    }

    /// <summary>The small map has a copy of exactly its scale, the full one some for zooming. Until a new one is ready the last one serves.</summary>
    Region Find(Quads quads, float pixels)
    {
        int side = (int)(map!.WorldSpace.Width * 2);
        while (side / 2 > pixels * Enlarged) side /= 2;
        if (!map.IsFullScreen) side = Math.Min(side, (int)pixels);
        if (drawn.Generation != quads.Sheet.Generation) drawn = default;
        if (drawn.Side == side && drawn.Region.Width > 0) return drawn.Region;
        var region = quads.Sheet.Picture(picture!, side, side, Fit.Stretch);
        if (region.Width > 0) drawn = (quads.Sheet.Generation, side, region);
        return drawn.Region;
    }
}
