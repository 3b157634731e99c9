/*
 * Puts the car on the start of the events still to be won on one map, accepts each one, and holds
 * the gas for 100 clock steps. Events go in groups by level, so that one restart with the fitting
 * car, cash and saved levels serves a whole group. Begin yields a line for each fault instead of
 * asserting, and the test joins them at the end, so that one run names all the bad starts it met.
 */
namespace Game.Cars.Tests;

/// <summary>The first seconds of every event on every level.</summary>
public sealed class EventStartTests
{
    static readonly string[] carOfLevel = ["010", "040", "060", "070", "080"];

    /// <summary>Before a corner the car stood askew over two lanes, and whoever held the gas was soon in a lamp.</summary>
    [Theory, InlineData("Freeroam", "Bay"), InlineData("HarbourNight", "Port"), InlineData("Countryside", "Countryside")]
    public void EveryRunBeginsAlongItsRoadWithNothingInTheWay(string scene, string map)
    {
        using var play = PlaySession.Open(scene);
        var faults = new List<string>();
        // DistinctBy keeps the first it meets, and Reverse comes before it: of several entries
        // with the same number and start, the last of the list is driven.
        var starts = CourseEvents.All.Where(it => it.Map == map && it.eventType != EventTypes.SpeedCamera && !it.IsWon).Reverse().DistinctBy(static it => (it.eventNo, it.Start));
        foreach (var level in starts.GroupBy(static it => it.Level))
        {
            Saved.Set(SavedKeys.CurrentCarID, carOfLevel[level.Key]);
            Saved.Set(SavedKeys.Cash, 100_000);
            foreach (var it in level) Saved.Set(SavedKeys.EventLevel(it.eventType, it.eventNo), it.Level);
            play.Restart();
            play.Advance(1);
            foreach (var it in level) faults.AddRange(Begin(play, it));
        }
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    static IEnumerable<string> Begin(PlaySession play, CourseEvent it)
    {
        var (drive, car, body) = (TheManager.menuController, TheManager.carObject.Transform, TheManager.carObject.Get<Body>());
        car.Place(it.Start.At + Vector3.UnitY * 0.2f, Rotations.About(Vector3.UnitY, it.Start.Facing));
        play.AdvanceUntil(() => drive.eventProperties is { } offered && (offered.eventType, offered.eventNo) == (it.eventType, it.eventNo) && drive.Offer.eventTriggerParent.IsShown, atMost: 4);
        drive.Offer.ActivateAcceptBetParent();
        drive.Start.StartEvent();
        play.AdvanceUntil(() => drive.Run.IsEventRunning, atMost: 8);
        if (it is not { eventType: EventTypes.DriftExtreme, driftCheckpointMode: false } && Askew(it.Line, car) is > 32 and var askew) yield return $"{it}, {it.eventName}: {askew:0} degrees askew";
        play.Hold(Key.W);
        float before = 0;
        // The speed before the first step counts as 0, so setting out is no fault. Later a loss of
        // more than 0.5 m/s within one step is a blow: from 12.0 to 11.4 is reported, to 11.6
        // isn't.
        for (int steps = 0; steps < 100; steps++, before = body.Velocity.Length())
        {
            play.Advance(Clock.StepLength);
            if (body.Velocity.Length() < before - 0.5f) yield return $"{it}, {it.eventName}: from {before:0.0} to {body.Velocity.Length():0.0} m/s at {car.Position:0}";
        }
        play.Release(Key.W);
        drive.Result.CancelEvent();
        play.Advance(1.5f);
    }

    static float Askew(Vector3[] line, Transform car)
    {
        // A single point has no leg to take a heading from, so such a start counts as straight.
        if (line.Length < 2) return 0;
        var on = Enumerable.Range(1, line.Length - 1).Select(i => new Leg(line[i - 1], line[i])).MinBy(leg => Vector3.Distance(leg.Nearest(car.Position), car.Position));
        return MathF.Abs(Angles.Between(Angles.Heading(on.Way), car.Angles.Y));
    }
}
