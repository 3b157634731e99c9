/*
 * Looks at the race once a frame, compares it with what the last frame left in lit, lap,
 * wasRunning and wasFinished, and plays a sound only where something has changed. These are
 * therefore written after the comparisons that read them.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What one hears of the lights, the laps and the end, and the green lamps over the grid.</summary>
sealed class RaceSigns(UiManager race, MovingModel lights) : Component
{
    const float GreenLasts = 4, Green = 1;           // seconds, strength

    int lit, lap = 1;
    bool wasRunning, wasFinished;

    protected override void Frame()
    {
        // One more than the index of the last lamp that is on: three lit lamps give 3, and none
        // gives -1 + 1 = 0.
        int now = Array.FindLastIndex(race.startLights, static lamp => lamp.IsOn) + 1;
        if (now > lit && !race.running) Play("start_light");
        lit = now;
        if (race.running && !wasRunning) Start();
        // Of three laps, the second starts with the checkpoint, the third with the bell, and a
        // count of 4 stays silent.
        if (race.lap > lap && race.lap <= race.totalLaps) Play(race.lap == race.totalLaps ? "lap_bell" : "checkpoint");
        lap = race.lap;
        if (race.HasFinished && !wasFinished)
        {
            Play(race.Place == 1 ? "race_won" : "race_lost");
            Play("crowd_cheer");
        }
        (wasRunning, wasFinished) = (race.running, race.HasFinished);
    }

    void Start()
    {
        Play("start_lights_out");
        Play("crowd_cheer");
        foreach (var lamp in race.startLights) lamp.IsOn = false;
        lights.Paint("light_go", Palette.Green).Shine("light_go", Green);
        After(GreenLasts, () => lights.Shine("light_go", null));
    }

    void Play(string sound) => World.Audio.Play(SoundKit.Any(sound), group: SoundGroup.Effects);
}
