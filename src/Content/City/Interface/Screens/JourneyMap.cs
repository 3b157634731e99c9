using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A piece of the map on which a red line runs to where somebody takes him, while nothing else is to be seen.</summary>
sealed class JourneyMap() : Element("Journey")
{
    const float Around = 110, Bow = 0.12f;          // metres around both places; of the way, by which the line bends aside
    const float Begins = 0.2f, Runs = 1.4f;         // seconds
    const float Closest = 2;                        // units for a metre
    const float Wide = 7, Dot = 20;
    const int Parts = 40;

    static readonly Colour dim = new(0.78f, 0.8f, 0.88f);

    Texture? picture;
    Rect area;                                      // that it shows, in metres
    Vector2 from, to;
    double since;

    /// <summary>He is already there.</summary>
    public void Show(Vector3? start)
    {
        IsShown = start != null && MiniMap.Instance != null;
        if (!IsShown) return;
        var place = start!.Value;
        var here = PlayerInteractionsManager.Instance.GetPlayerPosition();
        (from, to, since) = (new(place.X, place.Z), new(here.X, here.Z), Clock.RealTime);
        area = MiniMap.Instance!.WorldSpace;
        picture ??= World.Assets.Get<Texture>("Interface/Pictures/map");
    }

    protected override void Draw(Quads quads)
    {
        base.Draw(quads);
        if (picture == null || Rect.Height <= 0) return;
        int side = (int)area.Width;                 // as the whole map has it
        var region = quads.Sheet.Picture(picture, side, side, Fit.Stretch);
        if (region.Width == 0) return;              // it is still being unpacked
        var (way, room) = (to - from, Rect.Size);
        float scale = MathF.Min(Closest, MathF.Min(room.X / (MathF.Abs(way.X) + 2 * Around), room.Y / (MathF.Abs(way.Y) + 2 * Around)));
        var half = room / 2 / scale;
        var middle = Vector2.Clamp((from + to) / 2, new Vector2(area.X, area.Y) + half, new Vector2(area.Right, area.Top) - half);
        float left = (middle.X - half.X - area.X) / area.Width, top = (area.Top - middle.Y - half.Y) / area.Height;
        quads.Box(Whole, region.Part(left, top, left + half.X * 2 / area.Width, top + half.Y * 2 / area.Height), dim, dim, Skin?.Radius ?? 0);

        float share = Ease.InOutCubic.At(Math.Clamp((float)(Clock.RealTime - since - Begins) / Runs, 0, 1));
        var last = At(0);
        Mark(last);
        for (int i = 1; i <= Parts * share; i++) quads.Line(last, last = At((float)i / Parts), Wide, Palette.Red);
        if (share == 1) Mark(last);

        Vector2 At(float along) => Whole.Centre + (from + way * along + new Vector2(-way.Y, way.X) * (Bow * 4 * along * (1 - along)) - middle) * scale;
        void Mark(Vector2 place) => quads.Line(place, place, Dot, Palette.Red);
    }
}
