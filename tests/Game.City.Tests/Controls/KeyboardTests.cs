/*
 * Plays the city scene through simulated keys and reads back what the screens, the pause state and
 * the input report. Each test opens its own PlaySession and lets a second pass before the first
 * key. Input takes effect as time is advanced, so key calls alternate with Advance, and the checks
 * follow a pause long enough for a panel to come or go.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Tests;

/// <summary>The city's screens under hands that are quicker than one thinks.</summary>
public sealed class KeyboardTests
{
    /// <summary>A key presses what lies under it when it is let go, and something else may lie there by then. "-M" lets go of M.</summary>
    [Theory]
    [InlineData("Tab M -Tab -M")]
    [InlineData("M Tab -M -Tab")]
    [InlineData("J Tab -Tab -J")]
    [InlineData("Escape -Escape wait Enter menu -Enter")]
    [InlineData("Tab -Tab wait Six Tab -Six -Tab")]
    public void NoPanelStaysOverARunningGame(string keys)
    {
        using var play = PlaySession.Open("Game");
        play.Advance(1);
        foreach (string key in keys.Split(' '))
        {
            // Each word of the script is one step: "wait" adds half a second, "menu" clicks a menu
            // entry, and the rest must be names of Key. "-Tab" is trimmed to Tab and released
            // because of its first character. The short advance after each step keeps neighbouring
            // keys overlapping.
            if (key == "wait") play.Advance(0.5f);
            else if (key == "menu") play.Click("UI/Canvas/Pause/MenuSheet/Menu/To the garage");
            else play.Press(Enum.Parse<Key>(key.TrimStart('-')), isDown: key[0] != '-');
            play.Advance(0.05f);
        }
        play.Advance(0.5f);
        // The script may end with or without a panel, but the pause must agree with it.
        Assert.Equal(play.World.Screen.HasPanel, GameplayUtils.OnPause);
        // Stops as soon as no panel is left, because Escape in the running game opens one. Four
        // tries bound the loop, and the assertion below catches a panel that outlives them.
        for (int i = 0; i < 4 && play.World.Screen.HasPanel; i++)
        {
            play.Tap(Key.Escape);
            play.Advance(0.5f);
        }
        Assert.Equal((false, false, true), (play.World.Screen.HasPanel, GameplayUtils.OnPause, play.World.Input.LocksCursor));
    }

    /// <summary>Without a mouse the arrows turn the view, which a panel ends, and right Ctrl strikes.</summary>
    [Fact]
    public void KeysAloneAreEnough()
    {
        using var play = PlaySession.Open("Game");
        play.Advance(1);
        float Heading() => play.World.Graphics.MainCamera!.Transform.Angles.Y;
        float before = Heading();
        play.Hold(Key.Right);
        play.Advance(0.5f);
        // Wraps the difference into 0 to 360, so a turn from 350 to 20 counts as 30. A turn the
        // wrong way comes out near 360 and fails the range.
        float turned = (Heading() - before + 360) % 360;
        Assert.InRange(turned, 10, 120);
        play.Hold(Key.RightControl);
        play.Advance(0.1f);
        Assert.True(Controls.GetButton("Fire"));
        // The panel opens while both keys are still down and they are let go under it. The last
        // assertion would catch a Fire that stayed pressed.
        play.Tap(Key.Escape);
        play.Advance(0.5f);
        play.Release(Key.RightControl);
        play.Release(Key.Right);
        play.Tap(Key.Down);
        Assert.Equal("Map", play.World.Screen.Focused?.Object.Name);
        play.Tap(Key.Escape);
        play.Advance(0.5f);
        Assert.Equal((true, false), (play.World.Input.LocksCursor, Controls.GetButton("Fire")));
    }

    /// <summary>Whatever he drives, each key of the display does one thing.</summary>
    [Fact]
    public void NoKeyHasTwoMeanings()
    {
        using var play = PlaySession.Open("Game");
        play.Advance(1);
        var rides = new[] { CityCars.Notary, Motorbikes.OldFlame, Fleet.Bicycle, Fleet.GrandPiano, Fleet.CeilingFan, Fleet.SiteManager };
        Check("on foot");
        foreach (var ride in rides)
        {
            var riding = PlayerInteractionsManager.Instance;
            riding.InstantEnterVehicle(PoolManager.Instance.GetFromPool<DrivableVehicle>(Fleet.TemplateOf(ride), riding.GetPlayerPosition(), Quaternion.Identity), false);
            play.Advance(0.1f);
            Check(ride.Name);
        }

        void Check(string when)
        {
            // Fresh for each check, so a key may change its meaning between rides but not within
            // one.
            var carriers = new Dictionary<Key, string>();
            Visit(play.World.Find("UI/Canvas/Game")!.Get<Element>());

            void Visit(Element at)
            {
                // TryAdd fails on the second element that carries a key, and the message then
                // names the first one from the dictionary. Elements that can't be touched don't
                // compete.
                if (at.Key != Key.None && at.IsTouchable)
                    Assert.True(carriers.TryAdd(at.Key, at.Object.Name), $"{at.Key} means {carriers.GetValueOrDefault(at.Key)} and {at.Object.Name}, {when}");
                foreach (var child in at.Shown) Visit(child);
            }
        }
    }
}
