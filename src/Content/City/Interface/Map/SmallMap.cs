/*
 * Frames the corner map and lays two pictures over its middle, which it only builds: on start it
 * hands them to the MiniMap as its player icon and visible area.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The map in the corner of the screen. Pressed, it opens the large one.</summary>
sealed class SmallMap : Element
{
    public const float Size = 280;

    const float Rim = 5, Round = 10;

    readonly Picture view = new Picture("view").Sized(150).Centre(), hero = new Picture("heading").Sized(40).Centre();

    public SmallMap(Action open) : base("MiniMap")
    {
        this.On(new Skin(Round, Palette.White) { Shadow = new(8, 12, 0.4f) }).Sized(Size).Clickable(open, Key.M);
        // Inset by 5 units with corners of 10 - 5 = 5, so the rim stays equally broad round the
        // bends.
        Add(new MapView(signs: 1.5f, size: 34).On(new Skin(Round - Rim, Palette.Sky)).Clipped().Fill(Rim, Rim, Rim, Rim));
        Add(view, hero, new TaughtKey(Key.M).BottomRight(12, 12), new StoreyWord().TopLeft(12, 12));
    }

    protected override void Started()
    {
        if (MiniMap.Instance is { } map) (map.PlayerIcon, map.VisibleAreaImage) = (hero, view);
    }
}
