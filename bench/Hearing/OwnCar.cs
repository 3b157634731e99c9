/*
 * Measures the player's car on a test plain, then the sounds of one event, then three scenes
 * standing still with and without music. On the plain the cases build on each other, as the
 * throttle stays down from the second one on. HearEvent borrows the start of an event from
 * Journeys and drives it to its end, with the filter set to one sound at a time.
 */
using Game.Cars;
using Game.Cars.Tests;

namespace RooftopRedline.Bench;

/// <summary>The car game: the player's own car on a plain, and a drive as it begins.</summary>
static class OwnCar
{
    public static void Hear(Ear ear)
    {
        using (var drive = new TestDrive("010"))
        {
            var play = drive.Play;
            var eye = play.World.Add(new SceneObject("Eye") { new Camera { IsMain = true } });
            // The ear listens from the main camera, so it is tied to the car, 2 m up and 6 m
            // behind, and the distance stays the same at full speed.
            eye.SetParent(TheManager.carObject);
            eye.Transform.LocalPosition = new(0, 2, -6);
            play.Advance(1);
            ear.HearAll("own car idles", -27, () => play.Advance(4));
            play.Hold(Key.W);
            play.Advance(3);
            ear.HearAll("own car at full throttle", -17, () => play.Advance(8));
            ear.Hear("nitro", -14, () =>
            {
                // W is still held from the case before, so the nitro comes on top of full
                // throttle.
                play.Hold(Key.LeftShift);
                play.Advance(2);
            });
        }
        HearEvent(ear);
        foreach (string scene in (string[])["Freeroam", "HarbourNight", "Countryside"])
        {
            using var play = PlaySession.Open(scene);
            SoundManager.instance.SetMusicValue(0);
            play.Advance(3);
            ear.HearAll(scene + ", standing, without music", -27, () => play.Advance(8));
            // Turned up only after the first figure, so both are taken in the same place and the
            // difference is the music.
            SoundManager.instance.SetMusicValue(1);
            Saved.Set(SavedKeys.AudioVolume, 1f);
            TheManager.menuController.musicAudioSource.Volume = 1;
            ear.HearAll(scene + ", with music", -22, () => play.Advance(8));
        }
    }

    /// <summary>From the countdown to the cheers.</summary>
    static void HearEvent(Ear ear)
    {
        using var play = PlaySession.Open("Freeroam");
        // Set inside the first measured action, because the countdown sounds while Begin runs. The
        // later cases use the same driver, so that action must come first.
        Driver driver = null!;
        ear.Only = "count_";
        ear.Hear("three, two, one, go!", -16, () =>
        {
            driver = Journeys.Begin(play, CourseEvents.All.First(static one => one.eventType == "TimeTrial"));
            Drive(1);
        });
        ear.Only = "checkpoint";
        ear.Hear("checkpoint", -18, () => Drive(20));
        ear.Only = "race_won";
        // Drives on in blocks of one second until the event is over, then lets go and waits three
        // more seconds for the sound of the win.
        ear.Hear("event won", -16, () =>
        {
            while (Journeys.IsOn) Drive(1);
            driver.LetGo();
            play.Advance(3);
        });
        ear.Only = "";

        void Drive(float seconds)
        {
            // The driver acts before each picture, so Drive(20) gives him about 1200 turns.
            for (double end = play.Clock.RealTime + seconds; play.Clock.RealTime < end; play.Advance(1 / 60f)) driver.Drive();
        }
    }
}
