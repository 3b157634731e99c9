using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The sheet beside the road while the game stands still. During a run it offers to leave that, and shows which one it is.</summary>
sealed class PauseSheet : Panel
{
    public PauseSheet(MenuController menu, Action settings) : base("Pause")
    {
        menu.Pause.pauseParent = this;
        this.On(new Skin(0, Palette.Navy.Fade(0.2f))).Hidden();
        Add(new FreeCursor());
        Add(new Element("Resume") { new BackButton() }.Sized(0).Clickable(menu.Pause.PlayGame));
        menu.Pause.pauseFreeroamParent = new Element("Driving about")
        {
            new Menu
            {
                { "Drive on", menu.Pause.PlayGame }, { "Start again", menu.Pause.RestartGameButton }, { "Market", menu.Market.OpenMarket }, { "Settings", settings },
                { "To the garage", menu.Pause.BackToGarageButton },
                { "Our other game", static () => World.Current.Outside.OpenPage?.Invoke(Addresses.OtherGame) },
            }.Left(0),
        };
        menu.Pause.pauseChallangeParent = new Element("During a run")
        {
            new Menu
            {
                { "Drive on", menu.Pause.PlayGame }, { "Again from the start", () => Again(menu) }, { "Leave the event", () => Leave(menu) },
                { "Market", menu.Market.OpenMarket }, { "Settings", settings },
                { "To the garage", menu.Pause.BackToGarageButton },
            }.Left(0),
        }.Hidden();
        Add(new Drawer(Direction.Left, MenuSheet.Width)
        {
            new Text("Pause", TextStyle.Title), new Space(60), menu.Pause.pauseFreeroamParent, menu.Pause.pauseChallangeParent, new Space(),
            new Hints { { Key.Escape, "Drive on" }, { Key.Enter, "Choose" } },
        }.Padded(new Sides(80, 72, 80, 64)));
        Add(new RunCard(menu).BottomRight(64, 60));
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
    }
}
