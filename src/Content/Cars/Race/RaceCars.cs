namespace RooftopRedline.Content;

/// <summary>Puts the cars of a race on the grid.</summary>
static class RaceCars
{
    const float MilesPerHour = 3.2369363f;  // as races count a metre per second

    /// <summary>The player's own one, with all that belongs to it, and the camera that follows it.</summary>
    public static SceneObject Own(Transform place)
    {
        TheManager.CreateCarForGamePlay(place);
        var car = TheManager.carObject;
        car.Add(new TrackManager());
        car.Add(new CarEngine { _isPlayer = true, _topSpeed = TopSpeed(TheManager.kerv_controller) });
        return car;
    }

    /// <summary>For after the finish.</summary>
    public static void AddAutopilot(SceneObject car, Transform target)
    {
        var driver = Driver(target);
        driver.IsOn = false;
        car.Add(driver);
    }

    /// <summary>Brakes for bends, and early enough.</summary>
    static AiControl Driver(Transform target) => new()
    {
        _brakeCondition = AiControl.BrakeCondition.TargetDirectionDiference, _start = true, _target = target, _cautiousMaxAngle = 62,
        _cautiousSpeedFactor = 0.32f,
    };

    /// <summary>As strong as the player's car, whatever it looks like, so that everybody can win with what he has.</summary>
    public static SceneObject Rival(Racer racer, Transform place, Transform target)
    {
        var (template, own) = (World.Current.Assets.Get<Template>($"CarPrefabs/{racer.Car}_Car"), TheManager.kerv_controller);
        var car = template.Build(racer.Name);
        car.Transform.Place(place.Position, place.Rotation);
        car.Tag = "";
        car.Get<CarCollision>().IsOn = false;
        var stock = car.Get<StockCarProperties>();
        TheManager.InstantiateWheels(car, stock.stockRimID, stock.stockTireSizeID);
        Match(car.Get<RoadCar>(), own, racer.Pace * car.Get<Body>().Mass / own.Object.Get<Body>().Mass, racer.Pace);
        var lamps = Paint(car, PaletteColours.Find(racer.Paint)!.Value);
        car.Add(new CarEngine { _topSpeed = TopSpeed(own) * racer.Pace, brakeEffects = lamps });
        car.Add(new TrackManager());
        var driver = Driver(target);
        (driver.MistakeEvery, driver._lateralWanderDistance, driver.WaitsFor) = (racer.MistakeEvery, racer.Wander, own.Object.Get<TrackManager>());
        car.Add(driver);
        return car;
    }

    static float TopSpeed(RoadCar car) => car.TopSpeed / 3.6f * MilesPerHour;

    static void Match(RoadCar car, RoadCar own, float strength, float pace)
    {
        (car.engineTorque, car.PullPerTorque, car.Reach) = (own.engineTorque * strength, own.PullPerTorque, own.Reach);
        (car.maxSpeed, car.gearShiftingDelay, car.totalGears) = (own.maxSpeed * pace, own.gearShiftingDelay, own.totalGears);
        (car.Grip, car.RearGrip, car.Forgiveness, car.Downforce) = (own.Grip * pace, MathF.Max(car.RearGrip, 1.08f), 0.92f, own.Downforce);
        (car.FrontDrive, car.Eagerness) = (own.FrontDrive, 4);
    }

    /// <summary>Its own colours instead of the player's. Returns what lights its brake lamps.</summary>
    static SceneObject Paint(SceneObject car, Colour paint)
    {
        var model = car.Get<PartKeeperSimple>().partsParentPosition.FindBelow<MovingModel>(alsoInactive: true)!;
        foreach (string part in (ReadOnlySpan<string>)["paint_main", "paint_hood", "paint_roof", "paint_spoiler"]) model.Paint(part, paint);
        model.IsPolished = false;
        var flares = car.Get<LensFlaresArray>();
        SceneObject[] glare = [flares.headlights, flares.brakelights, flares.backlights, flares.reverselights, flares.indicators];
        foreach (var group in glare) group.IsOn = false;
        var lamps = new SceneObject("Brake lamps") { new BrakeLights(model) };
        car.Add(lamps);
        return lamps;
    }
}
