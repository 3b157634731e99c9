/*
 * Plays the garage and then a whole race, each in a session of its own, and gives the ear a target
 * loudness for each moment. The scenes of the race must keep their order, since each goes on where
 * the one before left the car: lamp, start, second lap, last lap, end. Before a scene Only takes
 * the name, or part of the name, of the sound that is meant.
 */
using Game.Cars;
using Game.Cars.Tests;

namespace RooftopRedline.Bench;

/// <summary>The race, from its lamps to the flag, and the garage before it.</summary>
static class Ring
{
    public static void Hear(Ear ear)
    {
        using (var play = PlaySession.Open("MainGarage"))
        {
            SoundManager.instance.SetMusicValue(1);
            play.Advance(4);
            ear.HearAll("garage, with music", -18, () => play.Advance(12));
        }
        using (var play = PlaySession.Open("Circuit"))
        {
            var race = play.World.Find<UiManager>()!;
            var driver = new KeyboardDriver(play, race);
            ear.Only = "start_light";
            ear.Hear("start lamp", -18, () => play.AdvanceUntil(() => race.startLights[2].IsOn, atMost: 20));
            ear.Only = "start_lights_out";
            ear.Hear("go!", -16, () => Until(() => race.running));
            ear.Only = "Music/";
            Drive(2);
            ear.HearAll("race, music", -24, () => Drive(10));
            ear.Only = "race_crowd";
            ear.Hear("crowd beside the track", -26, () => Drive(20));
            ear.Only = "checkpoint";
            ear.Hear("second lap", -18, () => Until(() => race.lap == 2));
            ear.Only = "lap_bell";
            ear.Hear("last lap", -18, () => Until(() => race.lap == 3));
            ear.Only = "race_";
            ear.Hear("end", -16, () => Until(() => race.HasFinished));
            ear.Only = "";

            void Drive(float seconds)
            {
                // Ends only because driver.Drive moves the game clock on.
                for (double end = play.Clock.GameTime + seconds; play.Clock.GameTime < end;) driver.Drive();
            }

            void Until(Func<bool> isDone)
            {
                // Gives up after 200 seconds of game time, so that a race which never gets there
                // cannot hold the program.
                for (double end = play.Clock.GameTime + 200; !isDone() && play.Clock.GameTime < end;) driver.Drive();
                // The sound starts as isDone turns true, so he drives on for it to be heard.
                Drive(1.5f);
            }
        }
    }
}
