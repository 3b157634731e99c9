/*
 * Tells the player that a place is open now, and offers to go there at once. The constructor hands
 * the panel, its sheet and the animated strip to GarageMaps, through whose fields they can be
 * reached. "Later" and the way back do no more than hide the panel.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Another place to drive in.</summary>
public sealed class BoughtMap : Ask
{
    public BoughtMap(GarageMaps maps) : base("Map", 680, () => maps.mapUnlockedParent.IsShown = false)
    {
        maps.mapUnlockedParent = this;
        maps.mapUnlockedPivot = Sheet;
        maps.mapUnlockedVortex = new Picture("arrows") { Ratio = 100f / 110, Tint = Palette.Pure.Fade(0.5f) }.Wide(420).Centre();
        maps.mapUnlockedVortex.Add(new ElementTween(Motion.Scale, 0.6f, 1, 0.5f) { Ease = Ease.OutBack });
        maps.mapUnlockedVortex.Add(new ElementTween(Motion.Angle, -20, 0, 0.5f));
        maps.mapUnlockedBackground = new Element("Head")
        {
            maps.mapUnlockedVortex, new Icon("map", 130, Palette.Pure).Centre(), new ElementTween(Motion.CrossAlpha, 0, 1, 0.4f),
        }.On(new Skin(Skin.Strip, Palette.Teal)).Clipped().High(240);
        Sheet.Add(maps.mapUnlockedBackground, new Space(8), Heading("It's open"),
            Words("Somebody left the gate for you. Nobody has driven there yet tonight."));
        // The panel is hidden before SelectMap runs, so that it doesn't stand in front of what
        // follows.
        Answers(new Button("Later", () => IsShown = false), new Button("Drive here", () => { IsShown = false; maps.SelectMap(); }));
    }
}
