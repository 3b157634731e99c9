/*
 * Puts the key hints on a canvas and adds a hidden panel that F1 shows and hides. The panel calls
 * Fill, which draws its controls and takes their results in the same pass.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What the keys do in the yard, and a small panel for developers behind F1.</summary>
public sealed class YardScreen : Component
{
    DebugPanel tools = null!;
    Rect place = new(40, 40, 320, 150);

    public static SceneObject Build() => new Canvas
    {
        new Hints { { Key.W, "Drive" }, { Key.I, "Ride" }, { Key.Up, "Tank" }, { Key.Tab, "Look at" }, { Key.N, "Night" }, { Key.F1, "Tools" } }
            .In(Palette.Pure).Padded(20, 12).On(Skin.Glass).BottomLeft(48, 36),
        new YardScreen(),
    };

    protected override void Created() => Object.Add(tools = new DebugPanel(Fill) { IsShown = false });

    protected override void Frame()
    {
        if (World.Input.WentDown(Key.F1)) tools.IsShown ^= true;
    }

    /// <summary>
    /// The window gives back its rectangle, which is kept for the next call.
    /// </summary>
    void Fill(DebugPanel panel) => place = panel.Window(place, "Tools", room =>
    {
        // The slider gets the current scale and returns the new one: 0 stops scaled time, 2
        // doubles it.
        Clock.Scale = panel.Slider(new(room.X + 10, room.Y + 10, 200, 24), Clock.Scale, 0, 2);
        panel.Label(new(room.X + 220, room.Y + 10, 100, 24), $"time x {Clock.Scale:0.0}");
        if (panel.Button(new(room.X + 10, room.Y + 50, 200, 30), "Fire")) World.Find<Gun>()!.Fire();
    });
}
