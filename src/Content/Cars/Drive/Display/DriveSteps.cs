using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What somebody who drives for the first time could do next.</summary>
sealed class DriveSteps(MenuController menu) : Lessons("DriveSteps", () => !menu.IsInEvent && !menu.scorePopupParent.IsShown,
    new Lesson("Drive", static () => Car.speed > 50, Key.W, Key.A, Key.S, Key.D),
    new Lesson("Pull it in a corner to slide", static () => Car.driftingNow, Key.Space),
    new Lesson("On your roof? Back on your wheels", () => menu.resetingCar, Key.R),
    new Lesson("Drive into a ring of light: an event waits there", () => menu.eventTriggerParent.IsShown) { Icon = "race" },
    new Lesson("All events are on the map", static () => MiniMap.Instance is { IsFullScreen: true }, Key.M),
    // Nobody reads on while the drive rests, so this one hears of the key that ends a pause.
    new Lesson("A pause, settings, and the way to the garage", static () => World.Current.Input.WentDown(Key.Escape), Key.Escape))
{
    static RoadCar Car => TheManager.kerv_controller;
}
