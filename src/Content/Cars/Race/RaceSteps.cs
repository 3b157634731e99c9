using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What somebody in his first race may not know.</summary>
sealed class RaceSteps(UiManager race) : Lessons("RaceSteps", () => race.running,
    DriveSteps.Nitro,
    new Lesson("Another view", static () => World.Current.Input.WentDown(Key.C), Key.C),
    new Lesson("Back on the track", static () => World.Current.Input.WentDown(Key.R), Key.R)
    {
        IsPossible = static () => TheManager.kerv_controller is { OnGround: true, Softness: > Lost },
    })
{
    const float Lost = 0.3f;            // share of the softest ground
}
