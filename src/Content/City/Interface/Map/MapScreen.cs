/*
 * Puts the full map together from a MapView, the names of the quarters, keys, note, legend and
 * hints, and switches the one MiniMap to full screen while the panel is enabled. The pad is
 * shared: it lies in the view, MapKeys pushes it, and MapNote asks whether the mouse is over it.
 * Keys without a visible button hang on elements of size 0.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The whole city. The game stands still meanwhile.</summary>
public sealed class MapScreen : Panel
{
    const float Aside = 60;                 // metres from the city's middle

    public MapScreen(Action close) : base("Map")
    {
        this.On(new Skin(0, Palette.Sky)).Hidden();
        Add(new PanelAnimator(Motion.Alpha, away: 0));
        Add(new FreeCursor());
        var pad = new TouchPadForUserMark();
        var keys = new MapKeys(pad);
        var map = new MapView(signs: 0.53f, size: 46) { pad, new ZoomPinch() }.Fill();
        foreach (var (name, place) in Quarters.Names) map.Add(new MapName(name, place));
        Add(map, keys, new MapNote(pad, keys));
        var back = BackArrow.Build(close).TopLeft(48, 48);
        Add(back, new Element("Close").Sized(0).Clickable(close, Key.M));
        Add(Legend().BottomLeft(48, 44));
        // Made before the hints, which show its words.
        var mark = new MarkHint(pad, keys);
        Add(mark);
        Add(new Hints { { Key.MouseLeft, Key.Space, mark.Words }, MapKeys.Words, { Key.F, "Next quest" }, { Key.M, "Back" } }
            .On(Skin.Floating).Padded(28, 18).Bottom(44));
        Add(new Element("Next quest").Sized(0).Clickable(FollowNext, Key.F));
        Add(new ZoomButtons().BottomRight(48, 44));
    }

    static Column Legend()
    {
        // The array builds each row just once: both the MapLegendManager and the column have to
        // hold the same elements.
        var lines = CityMarks.Legend.Select(static entry => (entry.Sign, (Element)new Row(14)
        {
            new Element("Sign") { new Icon(entry.Sign, 22, Palette.Pure).Centre() }.On(new Skin(99, entry.Colour)).Sized(36),
            new Text(entry.Words, TextStyle.Small),
        }.Aligned(0, 0.5f))).ToArray();
        var legend = new Column(12) { new MapLegendManager { Lines = lines } }.On(Skin.Floating).Padded(24, 22);
        foreach (var (_, line) in lines) legend.Add(line);
        // Belongs on the column itself, since it fades the element that it is added to.
        legend.Add(new FadesUnderPointer());
        return legend;
    }

    /// <summary>The next of the quests that have been begun. The map goes where it leads.</summary>
    static void FollowNext()
    {
        var runner = GameEventManager.Instance;
        if (runner.ActiveQwests.Count > 0 && !runner.MassacreTaskActive)
        {
            // Without a marked quest IndexOf gives -1, so the first one is next; of three, the
            // last gives 3 % 3 = 0 and it starts over. The check for a count above 0 also keeps
            // the remainder from dividing by zero.
            runner.MarkedQwest = runner.ActiveQwests[(runner.ActiveQwests.IndexOf(runner.MarkedQwest!) + 1) % runner.ActiveQwests.Count];
            runner.RefreshQwestArrow();
        }
        // Looks there even if no other quest was marked, and keeps the zoom.
        if (QuestGoal.Place is { } goal && MiniMap.Instance is { } map) map.Look(goal.Position, map.OrthographicSize);
    }

    /// <summary>Around the hero, but with more of the city than of the sea.</summary>
    protected override void Enabled()
    {
        if (MiniMap.Instance is not { } map) return;
        map.ChangeMapSize(fullScreen: true);
        var here = map.Transform.Position;
        // A map that stood at X = 200 looks at 60, one at 30 stays there. The size is read after
        // the switch to full screen, so it is the one that holds now.
        map.Look(new(Math.Clamp(here.X, -Aside, Aside), 0, Math.Clamp(here.Z, -Aside, Aside)), map.OrthographicSize);
    }

    protected override void Disabled() => MiniMap.Instance?.ChangeMapSize(fullScreen: false);
}
