using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Puts the cars of a race on the grid.</summary>
static class RaceCars
{
    /// <summary>The player's own one, with all that belongs to it, and the camera that follows it.</summary>
    public static SceneObject Own(Transform place)
    {
        CarAssembly.CreateCarForGamePlay(place);
        var car = TheManager.carObject;
        var engine = RaceTuning.Of(TheManager.kerv_controller, car.Get<Body>());
        (engine._isPlayer, engine._maximumTurn) = (true, 42);
        engine.speedType = Saved.Text(SavedKeys.DistanceUnit) == DriveOptions.Miles ? CarEngine.SpeedType.MPH : CarEngine.SpeedType.KPH;
        car.Add(new TrackManager());
        car.Add(engine);
        car.Add(new LeavesRails());
        car.Add(new CarControl());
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
        _brakeCondition = AiControl.BrakeCondition.NeverBrake, Foresight = 160, _start = true, _target = target, _steerSensitivity = 0.035f,
    };

    const float Warned = 1.05f;             // times the pace of rivals whom the player has beaten before

    /// <summary>As strong as the player's car, whatever it looks like, so that everybody can win with what he has.</summary>
    public static SceneObject Rival(Racer racer, Transform place, Transform target)
    {
        var (template, own) = (World.Current.Assets.Get<Template>($"CarPrefabs/{racer.Car}_Car"), TheManager.kerv_controller);
        var car = template.Build(racer.Name);
        car.Transform.Place(place.Position, place.Rotation);
        car.Tag = "";
        car.Get<CarCollision>().IsOn = false;
        var stock = car.Get<StockCarProperties>();
        CarAssembly.InstantiateWheels(car, stock.stockRimID, stock.stockTireSizeID);
        var model = Paint(car.Get<PartKeeperSimple>(), racer);
        bool isWarned = Saved.Int(SavedKeys.MapBestPlace(MapNumbers.Circuit)) == 1;
        var engine = RaceTuning.OfRival(own, car.Get<Body>(), racer.Pace * (isWarned ? Warned : 1));
        engine.brakeEffects = Lamps(car, model);
        car.Add(engine);
        car.Add(new TrackManager());
        var driver = Driver(target);
        (driver.MistakeEvery, driver._lateralWanderDistance) = (racer.MistakeEvery, racer.Wander);
        (driver.Opponent, driver.Reserve) = (own.Object.Get<CarEngine>(), racer.Reserve);
        (driver.Patience, driver.Guards) = (racer.Patience, racer.Guards);
        car.Add(driver);
        car.Add(new SeenThrough());
        return car;
    }

    /// <summary>His own colours and number plates instead of the player's.</summary>
    public static MovingModel Paint(PartKeeperSimple car, Racer racer)
    {
        var (model, paint) = (car.partsParentPosition.FindBelow<MovingModel>(alsoInactive: true)!, PaletteColours.Find(racer.Paint)!.Value);
        foreach (string part in (ReadOnlySpan<string>)["paint_main", "paint_hood", "paint_roof", "paint_spoiler"]) model.Paint(part, paint);
        car.partsParentPosition.Add(new SceneObject("Plates") { new MovingModel($"Showroom/Parts/{racer.Car}/Plates/{racer.Paint}") });
        Dress(car.Object);
        return model;
    }

    /// <summary>Panes, rims, tyres and calipers as the car was built, whatever the player has bought for his.</summary>
    static void Dress(SceneObject car)
    {
        var (stock, models) = (car.Get<StockCarProperties>(), new List<MovingModel>());
        car.FindAllBelow(models, alsoInactive: true);
        foreach (var model in models)
        {
            model.IsPolished = false;       // nothing polished can be seen through
            model.Paint("windows_front", stock.stockWindowColor).Paint("windows_side", stock.stockWindowColor).Paint("rim", stock.stockRimColor)
                .Paint("caliper", stock.stockCaliperColor).Paint("tire_side", Palette.Black);
        }
    }

    /// <summary>Without the glare of a car that one owns. Returns what lights its brake lamps.</summary>
    static SceneObject Lamps(SceneObject car, MovingModel model)
    {
        var flares = car.Get<LensFlaresArray>();
        SceneObject[] glare = [flares.headlights, flares.brakelights, flares.backlights, flares.reverselights, flares.indicators];
        foreach (var group in glare) group.IsOn = false;
        var lamps = new SceneObject("Brake lamps") { new BrakeLights(model) };
        car.Add(lamps);
        return lamps;
    }
}
