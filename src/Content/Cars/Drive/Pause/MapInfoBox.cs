using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// Stays over its place on the full map while that is moved and zoomed. The sign there comes to the front, tied to the box, or the name would seem to
/// belong to whatever sign lies beside it.
/// </summary>
sealed class MapInfoBox : Element
{
    const float Above = 100;                // units over the place
    const float Side = 54, Rim = 5, Stem = 8;               // units, of the sign and what ties it to the box

    readonly MapInfo info = new();
    readonly Icon icon = new("race", 32, Palette.Pure);
    readonly Hardness hardness = new();     // as its card by the road shows it; one that has been won waits on as a harder one
    readonly Element sign;
    Transform? shown;

    public MapInfoBox(string name, params ReadOnlySpan<Element> words) : base(name)
    {
        var card = new Column(4).Aligned(0, 0).On(Skin.Floating).Padded(26, 18).Centre();
        card.Shift = new(0, Above);
        var stem = new Element("Stem").On(new Skin(0, Palette.Pure)).Sized(Stem, Above / 2).Centre();
        stem.Shift = new(0, Above / 4);
        sign = new Element("Sign") { icon.Centre() }.Sized(Side).Centre();
        card.Add(words);
        card.Add(hardness);
        card.Add(new ElementTween(Motion.Scale, 0.1f, 1, 0.25f) { Ease = Ease.OutBack });
        Add(card, stem, new Element("Rim").On(new Skin(99, Palette.Pure)).Sized(Side + 2 * Rim).Centre(), sign);
        this.Centre().Hidden();
        IsTouchable = false;
        Object.Add(info);
    }

    protected override void Late()
    {
        if (MiniMap.Instance is not { } map || info.Place is not { Object.IsAlive: true } place) return;
        var way = place.Position - map.Transform.Position;
        Shift = new Vector2(way.X, way.Z) * (Screen.Size.Y / 2 / map.OrthographicSize);
        if (place == shown || place.Object.Find<MarkForMiniMap>() is not { } mark) return;
        (shown, icon.Sign, sign.Skin) = (place, mark.IconImage, new Skin(99, mark.Color));
        var course = place.Object.FindBelow<CourseOf>();
        (hardness.IsShown, hardness.Level) = (course != null, course?.Plan.Hardness ?? 0);
    }
}
