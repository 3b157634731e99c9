/*
 * Plays long stretches of each game with scripted drivers and lets the ear look for silence, peaks
 * and things that move unheard. Each journey opens its own session, except that walking and riding
 * share the first. The music is turned down at the start of each session, as it would otherwise
 * fill the quiet seconds that are looked for. An event goes through Drive, which calls Begin to
 * start it and then steers until it ends; OwnCar uses Begin and IsOn too.
 */
using Game.Cars;
using Game.Cars.Tests;
using Game.Traffic;

namespace RooftopRedline.Bench;

/// <summary>Ten minutes on the way in each game: there is always something to hear, never too much, and whatever moves nearby is heard.</summary>
static class Journeys
{
    public static void Hear(Ear ear)
    {
        using (var play = PlaySession.Open("Game", seed: 5))
        {
            SoundManager.instance.SetMusicValue(0);
            play.Advance(3);
            ear.HearLong("five minutes on foot", () => Walk(play));
            ear.HearLong("five minutes at the wheel", () => Ride(play));
        }
        foreach (var (map, type, number) in ((string, string, string)[])[("Freeroam", "TimeTrial", "0"), ("Freeroam", "Parkour", "1"), ("Freeroam", "StreetShow", "2"),
            ("HarbourNight", "StreetShow", "Port5"), ("Countryside", "Parkour", "Country3")])
        {
            using var play = PlaySession.Open(map);
            SoundManager.instance.SetMusicValue(0);
            // Type and number together pick the event, and First throws if none has both.
            var course = CourseEvents.All.First(one => one.eventType == type && one.eventNo == number);
            ear.HearLong($"{type} in {map}", () => Drive(play, course));
        }
        using (var play = PlaySession.Open("Circuit"))
        {
            SoundManager.instance.SetMusicValue(0);
            var driver = new KeyboardDriver(play, play.World.Find<UiManager>()!);
            ear.HearLong("two minutes of a race", () =>
            {
                // Nothing else in this loop moves the clock, so the driver's own Drive has to,
                // unlike in the loops below.
                for (double end = play.Clock.RealTime + 120; play.Clock.RealTime < end;) driver.Drive();
            });
        }
    }

    /// <summary>
    /// Twenty walks of 12 s and a 3 s rest each make the 300 s of five minutes. The fixed seed
    /// picks the same corners in each run.
    /// </summary>
    static void Walk(PlaySession play)
    {
        var random = new RandomSource(1);
        var corners = TrafficManager.Instance.m_RoadMapPedestrian!.m_Details;
        for (int walk = 0; walk < 20; walk++)
        {
            PlayerInteractionsManager.Instance.TeleportPlayerToPosition(random.Pick(corners).Point + Vector3.UnitY);
            // Filled up on each walk, so that harm from earlier ones does not add up over the five
            // minutes.
            PlayerManager.Instance.Player.Health.Setup(1000, 1000);
            play.Hold(Key.W);
            play.Advance(12);
            play.Release(Key.W);
            play.Advance(3);
        }
    }

    static void Ride(PlaySession play)
    {
        var driver = new LaneDriver(play, CityCars.Notary, TrafficManager.Instance.m_RoadMapCars!.m_Details[0]);
        // The driver sets his keys first and then one picture of 1/60 s passes, so he reacts to
        // each picture until 300 s are over.
        for (double over = play.Clock.RealTime + 300; play.Clock.RealTime < over; play.Advance(1 / 60f)) driver.Drive();
        driver.LetGo();
    }

    /// <summary>From the road into the event and on to its end.</summary>
    static void Drive(PlaySession play, CourseEvent course)
    {
        var driver = Begin(play, course);
        // Stops when the event does, or after 120 s if it is still on. The six seconds after it
        // keep the sounds of the finish within the journey.
        for (double end = play.Clock.RealTime + 120; IsOn && play.Clock.RealTime < end; play.Advance(1 / 60f)) driver.Drive();
        driver.LetGo();
        play.Advance(6);
    }

    public static bool IsOn => TheManager.menuController.Run.IsEventRunning;

    /// <summary>Until the flag.</summary>
    public static Driver Begin(PlaySession play, CourseEvent course)
    {
        // The car is set 0.3 m above the start, facing along it, and gets a second to settle
        // before Enter is tapped. The second Enter comes 1.5 s later, and then the session runs
        // until the event is on, for at most 12 s.
        play.Advance(2);
        TheManager.carObject.Transform.Place(course.Start.At + Vector3.UnitY * 0.3f, Rotations.About(Vector3.UnitY, course.Start.Facing));
        play.Advance(1);
        play.Tap(Key.Enter);
        play.Advance(1.5f);
        play.Tap(Key.Enter);
        play.AdvanceUntil(static () => IsOn, atMost: 12);
        return new Driver(play, course.Line) { Slides = course.eventType == "DriftExtreme", Hunts = course.eventType == "StreetShow" ? "pointbox" : "" };
    }
}
