/*
 * Shows one station as a disc with a label and turns clicks and arrow keys into a choice. It
 * doesn't keep the choice: Choose hands the click to the station's mark, and Frame reads from the
 * MetroManager whether this is the current station or the goal, then dresses disc and label to
 * match.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A station on the map of the metro: one looks at it by arrows or a click, and rides there by a second one.</summary>
sealed class MetroStop : Element
{
    const float Size = 34, Ring = 8, LabelRoom = 480;

    public readonly Metro Station;

    readonly Element disc = new Element("Disc").Fill();
    readonly Text where = new("", TextStyle.Small, Palette.AsphaltLight);
    /// <summary>
    /// What was dressed last. Null equals neither true nor false, so the first Frame dresses the
    /// stop in any case.
    /// </summary>
    bool? isHere, isGoal;

    public MetroStop(Metro station) : base(station.Object.Name)
    {
        Station = station;
        (IsFocusable, MarksFocus) = (true, true);
        this.Sized(Size + Ring * 2).Centre().Clickable(Choose);
        var name = new Row(12)
        {
            new Text(station.Object.Name, new(28, Weight.Bold)), where,
        }.On(new Skin(Skin.Strip, Palette.Pure) { Shadow = new(6, 9, 0.3f) }).Padded(18, 6).Left(0).Clickable(Choose);
        Add(disc, new Element("Label") { name }.Sized(LabelRoom, 50).Left(Size + Ring * 2 + 14));
    }

    void Choose() => Station.MetroMark?.MarckOnClick();

    protected override void FocusGained(bool byKeys)
    {
        base.FocusGained(byKeys);
        // Arrows choose at once, without a further key. A station that is the goal already is left
        // out, since a second click there means to ride.
        if (byKeys && MetroManager.Instance.TerminusMetro != Station) Click();
    }

    protected override void Frame()
    {
        var metro = MetroManager.Instance;
        var (here, goal) = (metro.CurrentMetro == Station, metro.TerminusMetro == Station);
        // The goal's disc swells along with its mark: a mark scale of 27 over 20 gives 1.35. It
        // has to stand before the return below, as the scale changes while the state doesn't.
        if (MetroPanel.Instance is { } panel && Station.MetroMark is { } mark) disc.Scale = goal ? mark.IconScale / panel.MetroMapMarkScale : 1;
        if (here == isHere && goal == isGoal) return;
        (isHere, isGoal) = (here, goal);
        SharesEnter = goal;
        where.Value = here ? "You are here" : goal ? "Press again to go" : "";
        where.IsShown = here || goal;
        disc.Skin = new(99, Palette.Pure) { Ring = (goal ? Palette.Red : here ? Palette.Black : Palette.Teal, Ring) };
    }
}
