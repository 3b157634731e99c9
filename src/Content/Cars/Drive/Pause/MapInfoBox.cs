using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Stays over its place on the full map while that is moved and zoomed.</summary>
sealed class MapInfoBox : Element
{
    const float Above = 92;                 // units over the place

    readonly MapInfo info = new();

    public MapInfoBox(string name, params ReadOnlySpan<Element> words) : base(name)
    {
        var card = new Column(4).Aligned(0, 0).On(Skin.Floating).Padded(26, 18).Centre();
        card.Add(words);
        card.Add(new ElementTween(Motion.Scale, 0.1f, 1, 0.25f) { Ease = Ease.OutBack });
        Add(card);
        this.Centre().Hidden();
        IsTouchable = false;
        Object.Add(info);
    }

    protected override void Late()
    {
        if (MiniMap.Instance is not { } map) return;
        var way = info.Place - map.Transform.Position;
        Shift = new Vector2(way.X, way.Z) * (Screen.Size.Y / 2 / map.OrthographicSize) + new Vector2(0, Above);
    }
}
