/*
 * Moves a key on the settings page of the garage, and checks that an Escape leaves it alone, that
 * the new place outlives a restart and that Reset brings the old one back.
 */
namespace Game.Tests;

public sealed class KeysPageTests
{
    const string Rope = "UI/Canvas/Settings/Controls/KeysPage/Row/Column/Row/R";

    [Fact]
    public void AKeyIsMovedByPressingItAndAnotherAndStaysThere()
    {
        using var play = PlaySession.Open("MainGarage");
        Open(play);
        play.Click(Rope);
        play.Tap(Key.Escape);
        Assert.Equal(Key.R, play.World.Input.Keys.PlaceOf(Key.R));
        play.Click(Rope);
        play.Tap(Key.J);
        Assert.Equal(Key.J, play.World.Input.Keys.PlaceOf(Key.R));
        // The page is closed by this, so Open has to run again before Reset can be clicked.
        play.Restart();
        play.Hold(Key.J);
        play.Advance(0.1f);
        Assert.True(play.World.Input.IsHeld(Key.R));
        play.Release(Key.J);
        Open(play);
        play.Click("UI/Canvas/Settings/Controls/KeysPage/Row/Reset");
        Assert.Equal(Key.R, play.World.Input.Keys.PlaceOf(Key.R));
    }

    static void Open(PlaySession play)
    {
        // Each pause gives the screen time to appear before the next click looks for its element.
        play.Advance(2);
        play.Click("UI/Canvas/Garage/Pivot/Pages/TopBar/Row/settings");
        play.Advance(0.5f);
        play.Click("UI/Canvas/Settings/Column/Tabs/Controls");
        play.Advance(0.5f);
    }
}
