/*
 * Stops a race behind a menu and undoes that by a single way back. Open halts the clock, swaps the
 * race's display for the menu and silences the sound. Driving on, starting again and leaving run
 * through Go, which puts all of that back and then does what was chosen. Settings leave the pause
 * as it is, and quitting asks first and then calls race.Quit.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The menu during a race. Everything stands still behind it.</summary>
sealed class RacePause : Panel
{
    readonly RaceScreen screen;

    public RacePause(UiManager race, RaceScreen screen, Action settings, Action leave) : base("Pause")
    {
        this.screen = screen;
        const string lost = "This race won't count.";
        LeaveRun quits = new("Exit game", $"Are you sure? {lost}", "Yes, quit", race.Quit), leaves = new("To the garage?", lost, "Yes, leave", () => Go(leave));
        this.On(new Skin(0, Palette.Navy.Fade(0.2f))).Hidden();
        Add(new FreeCursor());
        Add(new Element("Resume") { new BackButton() }.Sized(0).Clickable(DriveOn));
        Add(new Drawer(Direction.Left, MenuSheet.Width)
        {
            new Text("Pause", TextStyle.Title), new Space(60),
            new Menu
            {
                { "Drive on", DriveOn }, { "Race again from the grid", () => Go(race.SceneLoad) }, { "Settings", settings },
                { "Quit the game", () => quits.IsShown = true }, { "To the garage", () => leaves.IsShown = true },
            },
            new Space(), new Hints { { Key.Escape, "Drive on" }, { Key.Enter, "Choose" } },
        }.Padded(new Sides(80, 72, 80, 64)), leaves, quits);
    }

    public void Open()
    {
        // A clock already at 0 means that something stands still, so a second call changes
        // nothing.
        if (Clock.Scale == 0) return;
        (Clock.Scale, IsShown, screen.Display.IsShown) = (0, true, false);
        World.Audio.IsPaused = true;
    }

    void DriveOn() => Go(static () => { });

    void Go(Action on)
    {
        (Clock.Scale, IsShown, screen.Display.IsShown) = (1, false, true);
        World.Audio.IsPaused = false;
        // Last, so that a new scene begins with the clock at 1 and the sound on, not as the pause
        // left them.
        on();
    }
}
