using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// What somebody in his first race may not know. It begins on the grid, where he has time. Before a bend nobody reads, but for the way back, which he
/// needs then.
/// </summary>
sealed class RaceSteps(UiManager race, BendSign bends, WayBack back) : Lessons("RaceSteps", () => race.IsOnDisplay,
    DriveSteps.Pedals,
    DriveSteps.Nitro with { ReadingTime = 6, IsPossible = () => bends.IsCalm && TheManager.kerv_controller.Softness < Soft },
    new Lesson("Back on the track, from a standstill", static () => World.Current.Input.WentDown(Key.R), Key.R)
    {
        IsPossible = () => !back.IsTold && race.carControl[0]._progressDistance > 0 && TheManager.kerv_controller is { OnGround: true } car && car.speed < (car.Softness > Soft ? Lost : Stuck),
    },
    new Lesson("Another view", static () => World.Current.Input.WentDown(Key.C), Key.C) { ReadingTime = 4, IsPossible = () => bends.IsCalm })
{
    const float Soft = 0.3f;            // share of the softest ground
    const float Lost = 25, Stuck = 15;              // kilometres per hour, there and on the road: whoever is faster only has to steer back
}
