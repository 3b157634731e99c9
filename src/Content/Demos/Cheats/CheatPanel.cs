/*
 * Fills a ButtonWindow with cheats and switches between the hero's camera and a free one. Fill
 * runs in every frame in which the window is shown, draws the buttons and acts at once on a press.
 * The field eyes holds the state: null while the hero has the view, otherwise the flying object
 * and the camera that rests.
 */
using Game.Character.Cheats;

namespace RooftopRedline.Content;

/// <summary>F10 opens it: eight buttons for the hero, one for the map, one that begins from nothing, and one that lets the camera fly.</summary>
sealed class CheatPanel(CheatManager cheats, SnapShotForMiniMap map) : Component
{
    const float Flight = 20, Climb = 10;            // metres per second

    readonly (string Words, Action Act)[] buttons =
    [
        ("Experience", cheats.AddExperience), ("Health", cheats.AddHealth), ("Breath", cheats.ResetStamina), ("Money", cheats.AddMoney),
        ("Gems", cheats.AddGems), ("Money for a weapon", cheats.GetWeapon), ("Finish the task", cheats.CompleteTask),
        ("To my mark on the map", cheats.Teleport),
        ("The map from above", map.CreateNewMinimapSnapshot), ("Forget everything", BaseProfile.ClearProfile),
    ];

    (SceneObject Flying, Camera Resting)? eyes;

    protected override void Created() => Object.Add(new ButtonWindow("Cheats", Key.F10, new(40, 420), Fill));

    void Fill(ButtonWindow window)
    {
        // Each call to Button also moves the line down, so the order of the array is the order on
        // the screen.
        foreach (var (words, act) in buttons)
            if (window.Button(words)) act();
        if (!window.Button(eyes == null ? "Fly the camera" : "Back to the hero")) return;
        if (eyes == null) TakeOff();
        else Land();
    }

    void TakeOff()
    {
        // Without a main camera eyes stays null, and the button goes on offering the flight.
        if (World.Graphics.MainCamera is not { } eye) return;
        var flying = World.Add(new SceneObject("Flight", eye.Transform.Position)
        {
            new Camera { IsMain = true, FieldOfView = eye.FieldOfView, Far = eye.Far, Horizon = eye.Horizon, Order = -1 },
            new Camera_Flyby { normalMoveSpeed = Flight, climbSpeed = Climb, rotationX = eye.Transform.Angles.Y },
        });
        eye.IsOn = PlayerManager.Instance.Player.IsOn = false;          // or he would walk along
        eyes = (flying, eye);
    }

    void Land()
    {
        // Fill calls this only when eyes is set. It is cleared last, because both lines here still
        // read it.
        eyes!.Value.Flying.Destroy();
        eyes.Value.Resting.IsOn = PlayerManager.Instance.Player.IsOn = true;
        eyes = null;
    }
}
