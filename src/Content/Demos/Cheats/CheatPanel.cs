using Game.Character.Cheats;
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>F10 opens it: eight buttons for the hero, and one that lets the camera fly.</summary>
sealed class CheatPanel(CheatManager cheats) : Component
{
    const float Line = 30, Gap = 6;
    const float Flight = 20, Climb = 10;            // metres per second

    readonly (string Words, Action Act)[] buttons =
    [
        ("Experience", cheats.AddExperience), ("Health", cheats.AddHealth), ("Breath", cheats.ResetStamina), ("Money", cheats.AddMoney),
        ("Gems", cheats.AddGems), ("Money for a weapon", cheats.GetWeapon), ("Finish the task", cheats.CompleteTask),
        ("To my mark on the map", cheats.Teleport),
    ];

    Rect place = new(40, 420, 300, 24 + Gap + 9 * (Line + Gap));
    DebugPanel panel = null!;
    (SceneObject Flying, Camera Resting)? eyes;

    protected override void Created()
    {
        panel = new DebugPanel(Fill) { IsShown = false };
        panel.Add(new FreeCursor());
        Object.Add(panel);
    }

    protected override void Frame()
    {
        if (World.Input.WentDown(Key.F10)) panel.IsShown ^= true;
    }

    void Fill(DebugPanel panel) => place = panel.Window(place, "Cheats", room =>
    {
        var line = new Rect(room.X + Gap, room.Y + Gap, room.Width - 2 * Gap, Line);
        foreach (var (words, act) in buttons)
        {
            if (panel.Button(line, words)) act();
            line = line with { Y = line.Y + Line + Gap };
        }
        if (!panel.Button(line, eyes == null ? "Fly the camera" : "Back to the hero")) return;
        if (eyes == null) TakeOff();
        else Land();
    });

    void TakeOff()
    {
        if (World.Graphics.MainCamera is not { } eye) return;
        var flying = World.Add(new SceneObject("Flight", eye.Transform.Position)
        {
            new Camera { IsMain = true, FieldOfView = eye.FieldOfView, Far = eye.Far, Horizon = eye.Horizon, Order = -1 },
            new Camera_Flyby { normalMoveSpeed = Flight, climbSpeed = Climb, rotationX = eye.Transform.Angles.Y },
        });
        eye.IsOn = false;
        eyes = (flying, eye);
    }

    void Land()
    {
        eyes!.Value.Flying.Destroy();
        eyes.Value.Resting.IsOn = true;
        eyes = null;
    }
}
