/*
 * Puts a race together in Created: the cars on their places, what each needs to follow the road,
 * and the cameras. Its order of -90 lets it run ahead of components with a higher one, which can
 * then find race.car and race.cameras filled. The player is index 0 in the field and the rivals
 * follow in the order of Racer.Rivals; the screens of the race rely on that.
 */
namespace RooftopRedline.Content;

/// <summary>Sets the field of a race on its grid before anybody else wakes up, and the cameras around it.</summary>
[Order(-90)]
sealed class RaceStage(CircuitFile file, WaypointManager track, UiManager race, RaceClock clock) : Component
{
    static readonly Vector3 firstShot = new(-12, 5, 26), lastShot = new(-4.5f, 1.8f, -7);      // as seen from the player's car: past its side
    const float SeesAhead = 16, SeesLater = 0.5f;       // metres and seconds along the road to the place where the view turns

    protected override void Created()
    {
        GameplayUtils.BeginRunning();
        TheManager.menu = false;
        RoadCar.LoosenessOf = CircuitLand.LoosenessOf;        // a drive before may have had another one
        var cars = new SceneObject[Racer.Rivals.Length + 1];
        // With four cars the player takes Grid[3], and the rivals 1 to 3 take Grid[0] to Grid[2].
        // The file needs at least as many rows as there are cars.
        for (int i = 0; i < cars.Length; i++)
        {
            // The player waits behind the others: there is more to overtake.
            float[] row = file.Grid[i == 0 ? cars.Length - 1 : i - 1];
            var place = World.Add(new("Place", CircuitLand.At(row) + Vector3.UnitY * 0.05f, new(0, row[3], 0)));
            // Each car has a target of its own; the same one goes to its progress along the track
            // and to whatever steers it.
            var target = World.Add(new("Target"));
            cars[i] = i == 0 ? RaceCars.Own(place.Transform) : RaceCars.Rival(Racer.Rivals[i - 1], place.Transform, target.Transform);
            var progress = cars[i].Get<TrackManager>();
            (progress._waypointManager, progress._target, progress._cName) = (track, target.Transform, i == 0 ? "You" : Racer.Rivals[i - 1].Name);
            // A hand's calm comes from looking far ahead.
            progress._latf = 0.5f;
            cars[i].Add(new TrackLimits());
            cars[i].Add(new Slipstream());
            // A rival enters the world only when its progress, limits and slipstream are on it.
            if (i > 0) World.Add(cars[i]);
            else RaceCars.AddAutopilot(cars[i], target.Transform);
        }
        race.car = [.. cars.Select(static car => car.Get<CarEngine>())];
        // A second pass, because each car is told of the whole field, which has to be complete
        // first. The player's car is among them, so it must have its AiControl by now.
        foreach (var car in cars) car.Get<AiControl>().Field = car.Get<Slipstream>().Field = race.car;
        AddCameras(cars[0]);
    }

    void AddCameras(SceneObject mine)
    {
        var (engine, chase) = (mine.Get<CarEngine>(), TheManager.kerv_camera.Object);
        (chase.Name, chase.IsOn) = ("Chase Camera", false);
        var progress = mine.Get<TrackManager>();
        chase.Get<CameraFollow>().Boards = Layers.Mask(Layers.Places);
        // Asked anew at each call, so it follows the car: at 20 metres per second it is the point
        // 16 + 20 * 0.5 = 26 metres further along the road.
        chase.Get<CameraFollow>().Road = () => track.GetRoutePosition(progress.Here + SeesAhead + engine.GetCurrentMPS() * SeesLater);
        var places = TheManager.carKeeper;
        places.insideCameraTransform.IsOn = false;
        SceneObject hood = InCar("Hood Camera", places.hoodCameraTransform), driver = InCar(UiManager.DriverCamera, places.insideCameraTransform);
        driver.Add(new InTheSeat());
        SceneObject finish = new("Finish Camera", isOn: false)
        {
            new Camera { IsMain = true, FieldOfView = 40, Occlusion = CarKit.ShadeBelow }, new StaticCam(),
        };
        // The others are made or set switched off, so the race opens with this one. Its place is
        // reckoned from the player's car as it stands on the grid, so the car has to be there
        // before.
        SceneObject first = new("First shot", mine.Transform.ToWorld(firstShot))
        {
            new Camera { IsMain = true, FieldOfView = 48, Occlusion = CarKit.ShadeBelow },
            new StartingGridDollyCam
            {
                target = mine.Child("c")!.Transform, camManager = race, speed = 6, lookAtTarget = true, targetOffSet = lastShot,
            },
        };
        // The finish and the first shot enter the world, too, but stay out of race.cameras, which
        // holds the three views for driving.
        foreach (var camera in (ReadOnlySpan<SceneObject>)[hood, driver, finish, first]) World.Add(camera);
        (race.cameras, race.finalCam) = ([chase, hood, driver], finish);
        Object.Add(new WinnersPlace(race, clock, finish.Transform));

        SceneObject InCar(string name, SceneObject place) => new(name, isOn: false)
        {
            new Camera { IsMain = true, FieldOfView = 44, Near = 0.1f }, new DriverCam { _car = engine, _target = place.Transform },
        };
    }
}
