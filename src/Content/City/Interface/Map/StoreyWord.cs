/*
 * Four times a second Look searches the map's signs for the nearest glint and leaves its direction
 * in towards, while Alpha tells whether there is one. Frame turns the arrow between looks, as the
 * camera may turn meanwhile.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>On the map a treasure that is near lies under the hero's own arrow: this says where it is, and whether above him or below.</summary>
sealed class StoreyWord : Element
{
    const float Near = 25, Beside = 3, Storey = 2.5f;           // metres
    const float LooksEvery = 0.25f;                 // seconds

    readonly Text words = new("", TextStyle.SmallStrong);
    readonly Icon arrow = new("towards", 24, Palette.Amber);
    Vector3 towards;

    public StoreyWord() : base("Storey")
    {
        IsTouchable = false;
        this.On(Skin.Glass).Padded(10, 4);
        Add(new Row(6) { new Icon("star", 18, Palette.Amber), arrow, words });
        Alpha = 0;
    }

    protected override void Started() => Every(LooksEvery, Look);

    protected override void Frame()
    {
        if (Alpha > 0) arrow.Angle = Angles.Heading(towards) - Angles.Heading(World.Graphics.MainCamera!.Transform.Forward);
    }

    void Look()
    {
        // Hidden first, so that leaving early or finding nothing leaves it hidden.
        Alpha = 0;
        if (MiniMap.Instance is not { IsFullScreen: false, Entrance: null } map) return;
        float nearest = Near;
        foreach (var sign in map.Sprites)
        {
            if (!sign.IsOn || sign.Sign != Glint.Sign) continue;
            // The sign hangs above its treasure, so that height comes off before storeys are
            // compared.
            var way = sign.Position - Vector3.UnitY * Glint.Above - map.Here;
            // Starting from Near, this is the range limit, too; height doesn't count. A nearer
            // sign overwrites the words of the one before.
            if (way.Level.Length() >= nearest) continue;
            (nearest, Alpha, towards) = (way.Level.Length(), 1, way.Level);
            arrow.IsShown = nearest > Beside;
            float high = MathF.Abs(way.Y);
            // 5 m off and 4 m higher gives "5 m, 4 up"; 2 m off, "4 m above you".
            if (high > Storey && arrow.IsShown) words.Write($"{nearest:0} m, {high:0} {(way.Y > 0 ? "up" : "down")}");
            else if (high > Storey) words.Write($"{high:0} m {(way.Y > 0 ? "above" : "below")} you");
            else if (arrow.IsShown) words.Write($"{nearest:0} m away");
            else words.Value = "Right here";
        }
    }
}
