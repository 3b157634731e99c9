/*
 * Works the page of key settings as a player would, from the garage through the settings to the
 * Controls tab. One test moves a key, restarts and resets it; the other compares the captions
 * before and after a gamepad button is pressed. Open does the walking and expects the garage to be
 * on screen, so it is called again after a restart.
 */
using RooftopRedline.Engine.Ui;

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
        // Escape ends the waiting for a key and is not itself taken as the new place.
        play.Tap(Key.Escape);
        Assert.Equal(Key.R, play.World.Input.Keys.PlaceOf(Key.R));
        play.Click(Rope);
        play.Tap(Key.J);
        Assert.Equal(Key.J, play.World.Input.Keys.PlaceOf(Key.R));
        play.Restart();
        play.Hold(Key.J);
        play.Advance(0.1f);
        // Asking for R answers to J now: code goes on naming the old key, and the binding has
        // outlived the restart.
        Assert.True(play.World.Input.IsHeld(Key.R));
        play.Release(Key.J);
        Open(play);
        play.Click("UI/Canvas/Settings/Controls/KeysPage/Row/Reset");
        Assert.Equal(Key.R, play.World.Input.Keys.PlaceOf(Key.R));
    }

    /// <summary>It tells of the game, though the gamepad serves the menu just then.</summary>
    [Fact]
    public void AGamepadReadsItsOwnButtonsAndNoKeys()
    {
        using var play = PlaySession.Open("MainGarage");
        Open(play);
        var page = play.Find<KeysPage>();
        var before = Caps();
        Assert.Contains("F12", before);
        new PadPlayer(play).Press(PadButtons.Up);
        var signs = Caps();
        // An empty caption is allowed, for keys without a button on the pad.
        Assert.All(signs, static words => Assert.Contains(words, (string[])["", "L1", "R1", "L2", "R2", "L3", "R3", "Start", "Select"]));
        Assert.Equal(["", "", "", ""], signs[..4]);         // walking is the stick's, though W is the gas elsewhere
        Assert.Equal(PadButtons.North, DrivePanel.Keys.Pad.ButtonOf(Key.E));
        Assert.Equal(PadButtons.Left, HeroPanel.Keys.Pad.ButtonOf(Key.Q));

        string[] Caps() => [.. play.FindAll<KeyCap>().Where(cap => cap.IsActive && IsOf(cap)).Select(static cap => cap.Object.FindBelow<Text>()!.Value)];

        // Climbs the parents until it meets the page or runs out, so captions elsewhere on the
        // screen are left out.
        bool IsOf(Element? at)
        {
            while (at != null && at != page) at = at.Parent;
            return at != null;
        }
    }

    static void Open(PlaySession play)
    {
        play.Advance(2);
        play.Click("UI/Canvas/Garage/Pivot/Pages/TopBar/Row/settings");
        play.Advance(0.5f);
        play.Click("UI/Canvas/Settings/Column/Tabs/Controls");
        play.Advance(0.5f);
    }
}
