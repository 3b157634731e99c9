using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What somebody who drives for the first time could do next.</summary>
sealed class DriveSteps(MenuController menu) : Lessons("DriveSteps", () => !menu.Run.IsInEvent && !menu.Scores.scorePopupParent.IsShown,
    Pedals,
    new Lesson("Follow the arrow into the ring of light", () => menu.Offer.eventTriggerParent.IsShown) { Icon = "race" },
    new Lesson("Handbrake: slide round a corner. It pays", static () => Car.driftingNow, Key.Space),
    // Nobody looks here while the drive rests, and from the pause many go to the garage.
    new Lesson("All events are on the map", static () => Saved.Int(SavedKeys.KnowsMap) > 0, Key.M) { ReadingTime = 7 },
    new Lesson("A pause, settings, and the way to the garage", static () => Saved.Int(SavedKeys.KnowsPause) > 0, Key.Escape) { ReadingTime = 7 })
{
    public static Lesson Pedals => new("Gas, brake", static () => Car.speed > 50, Key.W, Key.S) { Also = ("Steer", [Key.A, Key.D]) };

    /// <summary>Nobody looks for it, and it wins races.</summary>
    public static Lesson Nitro => new("Nitro, for a long straight", static () => Car.BurnsNitro, Key.LeftShift);

    /// <summary>The same where it is worth most: he still gains speed, has a full tank, and the road leads straight on.</summary>
    public static Reminder NitroNow
        => new("Nitro", "Nitro, for a straight like this", static () => Car is { speed: > 30, OnGround: true, NoS: > CarPerformance.maxNosTank / 2 } && LeadsStraightOn(30) && LeadsStraightOn(90),
            static () => Car.BurnsNitro, Key.LeftShift) { Lingers = true, Returns = true };

    /// <summary>For whoever comes too fast to a corner that his wheels alone don't get round.</summary>
    public static Reminder Handbrake(Func<bool> helps)
        => new("Handbrake", "Handbrake: a short pull, for a tight corner", helps, static () => World.Current.Input.WentDown(Key.Space), Key.Space)
            { Lingers = true, Returns = true };

    /// <summary>From afar it looks like the end of the road.</summary>
    public static Reminder MovingRoad
        => new("MovingRoad", "A piece of this road comes and goes: brake, and wait for it", static () => PlatformMover.IsBefore(Car.Transform), IsDone: null)
            { IsUrgent = true, Lingers = true };

    /// <summary>It can't wait for its turn among the lessons.</summary>
    public static Reminder WayOut(Func<bool> helps)
        => new("WayOut", "Stuck? This helps you out", helps, static () => World.Current.Input.WentDown(Key.R), Key.R) { IsUrgent = true, IsRepeated = true };

    static bool LeadsStraightOn(float metres)
        => RoadCar.RoadAlong?.Invoke(Car.Transform.Position + Car.Transform.Forward * metres, Car.Transform.Forward) is { } road
            && MathF.Abs(Angles.Between(Car.Transform.Angles.Y, Angles.Heading(road))) < 12;

    static RoadCar Car => TheManager.kerv_controller;
}
