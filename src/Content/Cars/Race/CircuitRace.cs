/*
 * Builds the circuit scene piece by piece from one reading of the circuit file: services and
 * daylight, land, track, lamps, then the stage with the cars' race and the screens. One UiManager
 * and one RaceClock are made here and handed to the stage and to the screens, so all of them
 * follow the same race. ToGarage is the way out that the pause menu and the results share.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Three laps around the cape against three drivers, while the sun goes down.</summary>
static class CircuitRace
{
    const int Laps = 3;

    public static readonly Scene Scene = new("Circuit", Build);

    static IEnumerable<SceneObject> Build()
    {
        var file = CircuitFile.Read();
        foreach (var part in LastingServices.Build()) yield return part;
        // 17.2 is 17:12, and 0.18 hours a minute are 10.8 minutes of daylight for each minute:
        // after five minutes it is 18:06.
        yield return new("Daylight") { new Daylight { Hour = 17.2f, HoursPerMinute = 0.18f } };
        foreach (var part in CircuitLand.Build(file)) yield return part;

        var track = Track(file);
        yield return track;

        var lights = new MovingModel("Circuit/start_lights");
        yield return new("Lights", CircuitLand.At(file.Lights), new(0, file.Lights[3], 0)) { lights };
        var lamps = new SceneObject("Lamps");
        for (int i = 0; i < 3; i++) lamps.Add(new SceneObject($"Lamp {i + 1}", isOn: false) { new StartLight(lights, i) });
        yield return lamps;

        // The lamps are copied into startLights here, so they must all have been added before, in
        // the order of their numbers.
        var race = new UiManager { totalLaps = Laps, startLights = [.. lamps.Children] };
        var clock = new RaceClock { race = race };
        yield return new("Stage") { new RaceStage(file, track.Get<WaypointManager>(), race, clock) };
        yield return Screens(race, clock, lights);
        yield return new("Crowd", CircuitLand.At(file.Start) + new Vector3(16, 3, 0))
        {
            new SoundSource { Path = "Sounds/race_crowd", Loops = true, PlaysAtOnce = true, Range = 130 },
        };
    }

    static SceneObject Track(CircuitFile file)
    {
        var track = new SceneObject("Track");
        var markers = new Transform[file.Markers.Length];
        for (int i = 0; i < markers.Length; i++)
        {
            var marker = new SceneObject($"Marker {i}", CircuitLand.At(file.Markers[i]));
            track.Add(marker);
            markers[i] = marker.Transform;
        }
        // Line runs parallel to the markers: entry i is the fifth number of row i with its sign
        // turned, so 1.5 becomes -1.5. A row needs at least five numbers.
        track.Add(new WaypointManager { Waypoints = markers, Line = [.. file.Markers.Select(static row => -row[4])] });
        return track;
    }

    static SceneObject Screens(UiManager race, RaceClock clock, MovingModel lights)
    {
        var (deeds, prize) = (new RaceDeeds { race = race }, new RacePrize { race = race });
        // Screen, pause and settings refer to each other, so the variables are declared first and
        // filled later. The lambdas read them only when called, which mustn't happen before
        // settings is assigned below.
        RacePause pause = null!;
        var screen = new RaceScreen(race, clock, () => pause.Open());
        RaceSettings settings = null!;
        pause = new RacePause(race, screen, () => pause.SwitchTo(settings.Object.Name), ToGarage);
        var music = new RaceMusic(race);
        settings = new(screen.Steering, music, () => settings.SwitchTo(pause.Object.Name));
        return new("UI")
        {
            race, clock, deeds, prize, new RaceMileage { race = race }, screen.WayBack,
            new RaceRecord { race = race, clock = clock, mapID = MapNumbers.Circuit }, new RaceSigns(race, lights),
            new Cabin(() => race.car[0].interiorActive == 1), new SceneObject("Music") { music },
            new Canvas { screen, new RaceResults(race, clock, deeds, prize, screen, ToGarage), pause, settings },
        };
    }

    static void ToGarage()
    {
        // Set before the load, so that the name is there when the SceneLoader scene starts.
        SceneLoaderManager.sceneNameToLoad = "MainGarage";
        World.Current.Scenes.Load("SceneLoader");
    }
}
