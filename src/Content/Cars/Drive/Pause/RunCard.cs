/*
 * Shows the running event on the pause sheet: the constructor lays out an empty card, and Enabled
 * fills it anew from the menu's current event.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Which event one is in the middle of.</summary>
sealed class RunCard : Element
{
    readonly MenuController menu;
    readonly Element sign = new Element("Sign").Sized(130);
    readonly Text kind = new("", TextStyle.Small, Palette.AsphaltLight), name = new("", TextStyle.Heading), goal = new("", ink: Palette.AsphaltLight)
    {
        IsParagraph = true,
    };

    public RunCard(MenuController menu) : base("Run")
    {
        this.menu = menu;
        this.On(Skin.Floating).Padded(30, 30).Wide(620);
        Add(new Row(28) { sign, new Column(4) { kind, name, goal }.Aligned(0, 0).Growing() }.FullWidth());
    }

    protected override void Enabled()
    {
        // Outside an event the card only turns transparent, and its former texts stay in it
        // unseen.
        Alpha = menu.Run.IsInEvent ? 1 : 0;
        if (!menu.Run.IsInEvent || menu.eventProperties is not { Kind: { } its } it) return;
        // Without this, each enabling would add one more sign beside the last.
        sign.Object.Empty();
        sign.Add(new DrawnSign(its.Sign, 130, Palette.Sky));
        // Levels count from 0, so Level 2 reads "level 3".
        kind.Write($"{its.Name}, level {it.Object.Get<CourseOf>().Plan.Level + 1}");
        (name.Value, goal.Value) = (it.eventName, its.Goal(it) + (it.loseCash > 0 ? $" Again from the start takes another {it.loseCash:N0}." : ""));
    }
}
