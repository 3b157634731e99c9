/*
 * Builds the pause menu once, in the constructor, and hands its parts to menu.Pause as
 * pauseParent, pauseFreeroamParent and pauseChallangeParent. The sheet and the menu for a run
 * start hidden, and this class never shows them itself. Choices while driving about go straight to
 * menu.Pause, whereas restarting or leaving a run goes through menu.Result once PlayGame has been
 * called.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The sheet beside the road while the game stands still. During a run it offers to leave that, and shows which one it is.</summary>
sealed class PauseSheet : Panel
{
    public PauseSheet(MenuController menu, Action settings) : base("Pause")
    {
        var pause = menu.Pause;
        pause.pauseParent = this;
        this.On(new Skin(0, Palette.Navy.Fade(0.2f))).Hidden();
        Add(new FreeCursor());
        Add(new Element("Resume") { new BackButton() }.Sized(0).Clickable(pause.PlayGame));
        var driving = new Menu
        {
            { "Drive on", pause.PlayGame }, { "Back to where you began", pause.RestartGameButton },
            { "Settings", settings }, { "Sell diamonds", menu.Market.OpenMarket }, { "To the garage", pause.BackToGarageButton },
        };
        // The entry exists only if the address is written. Where OpenPage is null, a click does
        // nothing.
        if (WebPages.IsWritten(Addresses.OtherGame))
            driving.Add("Our other game", static () => World.Current.Outside.OpenPage?.Invoke(Addresses.OtherGame));
        pause.pauseFreeroamParent = new Element("Driving about") { driving.Left(0) };
        // Only the way to the garage during a run asks first. "No" hides just this question, so
        // the pause sheet stays as it was.
        var leaves = new LeaveRun("To the garage?", "This event won't count.", "Yes, leave", pause.BackToGarageButton);
        pause.pauseChallangeParent = new Element("During a run")
        {
            new Menu
            {
                { "Drive on", pause.PlayGame }, { "Again from the start", () => Again(menu) }, { "Settings", settings },
                { "Leave the event", () => Leave(menu) }, { "Sell diamonds", menu.Market.OpenMarket },
                { "To the garage", () => leaves.IsShown = true },
            }.Left(0),
        }.Hidden();
        Add(new Drawer(Direction.Left, MenuSheet.Width)
        {
            new Text("Pause", TextStyle.Title), new Space(60), pause.pauseFreeroamParent, pause.pauseChallangeParent, new Space(),
            new Hints { { Key.Escape, "Drive on" }, { Key.Enter, "Choose" } },
        }.Padded(new Sides(80, 72, 80, 64)));
        Add(new RunCard(menu).BottomRight(64, 60), leaves);
    }

    static void Again(MenuController menu)
    {
        menu.Pause.PlayGame();
        menu.Result.TryAgain();
    }

    static void Leave(MenuController menu)
    {
        menu.Pause.PlayGame();
        menu.Result.LeaveButton();
        // The stake is read after LeaveButton, so that call must leave stakePaid standing or the
        // message is lost. A stake of 0 gives no message.
        if (menu.Start.stakePaid > 0) menu.Hud.OpenMessage($"You left the event. Your {menu.Start.stakePaid:N0} stay there.");
    }
}
