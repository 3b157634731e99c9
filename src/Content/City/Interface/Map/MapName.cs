using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The name of a quarter, written across it on the map.</summary>
[Order(50)]         // when the map has its place
sealed class MapName : Text
{
    static readonly TextStyle style = new(26, Weight.Bold, 1.2f, 0.14f);

    readonly Vector3 place;

    public MapName(string name, Vector3 place) : base(name.ToUpperInvariant(), style, Palette.Charcoal.Fade(0.62f))
    {
        this.place = place;
        IsTouchable = false;
        this.Centre();
    }

    protected override void Late()
    {
        if (MiniMap.Instance is not { } map) return;
        var way = place - map.Transform.Position;
        Shift = new Vector2(way.X, way.Z) * (Parent!.Rect.Height / 2 / map.OrthographicSize);
    }
}
