/*
 * Turns each CarPlan of the showroom's table into two templates: a car to drive, with controller,
 * cameras, lamps and sounds, and a lighter show piece of body and places for wheels. Build takes a
 * CarFrame first, since wheels, hubs and parts all come from it, and then hangs everything else on
 * the car that the frame builds. Bare fetches a show piece by its template's name and adds the
 * stock figures; Worn goes on from there with the player's parts and wheels. Both kinds of car get
 * their figures from Stock.
 */
namespace RooftopRedline.Content;

/// <summary>The cars that one can own, as they stand in the garage and drive on the road.</summary>
static class OwnCars
{
    const float SeatHeight = 0.55f, SittingHeight = 0.98f;          // metres for which people sit, and from there to the hair
    const float AboveScreen = 0.2f;                                 // metres by which a head may show in an open car

    const float OverHood = 0.1f, BehindNose = 1.05f;                // metres from the artists' place and from the nose: one wants to see the road, not paint

    /// <summary>
    /// Only the names are made here; a car is built when its template is. Each pass through the
    /// sequence makes new templates.
    /// </summary>
    public static IEnumerable<Template> Templates
        => ShowroomTable.Current.Cars.Select(static plan => new Template($"CarPrefabs/{plan.CarID}_Car", () => Build(plan)));

    /// <summary>
    /// Bare looks these up by the same name, so both strings have to change together.
    /// </summary>
    public static IEnumerable<Template> ShowPieces
        => ShowroomTable.Current.Cars.Select(static plan => new Template($"CarPartsSimple/{plan.CarID}_PartsSimple", () => ShowPiece(plan)));

    /// <summary>The files in which they look as they do.</summary>
    public static IEnumerable<string> Models => ShowroomTable.Current.Cars.Select(static plan => "Showroom/" + plan.CarID);

    static SceneObject Build(CarPlan plan)
    {
        var frame = new CarFrame(plan);
        var (chassis, mesh) = (frame.Chassis, frame.Mesh);
        var engine = CarSounds.RangeOf(plan.Engine);
        // Wheels 0 and 2 stand for the front and the rear pair, as hubs 0 and 2 do further down.
        // PullPerTorque is worked out for the stock torque, which is also what engineTorque begins
        // with.
        var controller = new RoadCar
        {
            chassis = chassis, FrontWheelCollider = frame.Wheels[0], RearWheelCollider = frame.Wheels[2], engineTorque = plan.StockTorque,
            maxSpeed = plan.StockTopSpeed, gearShiftingDelay = plan.StockGearDelay, totalGears = plan.Gears,
            offroadAbility = plan.StockOffroadAbility, FrontDrive = plan.FrontDrive, PullPerTorque = PullOf(plan), IdleRpm = engine.Idle,
            TopRpm = engine.Most, Grip = plan.Grip, RearGrip = plan.RearGrip, Forgiveness = plan.Forgiveness, Eagerness = plan.Eagerness,
            Catch = plan.Catch, SlideHeld = plan.SlideHeld, Stiffness = plan.Stiffness, AntiRoll = plan.AntiRoll, Downforce = plan.Downforce,
        };
        var car = frame.Build(tag: "Player");
        car.Add(controller);
        car.Add(new CarCollision());
        car.Add(new Dents(frame.Parts.FindBelow<MovingModel>(alsoInactive: true)!));
        car.Add(Stock(plan));
        car.Add(new PartKeeperSimple { partsParentPosition = frame.Parts, wheelPositions = frame.Turning, ownSpoiler = Spoiler(frame.Parts, mesh) });
        car.Add(CarLamps.Build(chassis, mesh));
        // The 21 pitches rise evenly, from 1 at level 0 to 1 + 20 * 0.004 = 1.08 at level 20. The
        // eye that Cockpit.Build returns is switched off, so the inside view has to be switched on
        // before it shows anything.
        car.Add(new CarKeeper
        {
            hoodCameraTransform = CarFrame.Below(chassis, new SceneObject("camera_hood", OnHood(mesh))),
            insideCameraTransform = CarFrame.Below(chassis, Cockpit.Build(frame.Parts.Child("Model")!, mesh, plan)),
            wheelTransforms = frame.ShownWheels, shadowProjector = frame.Shade, driverPosition = Seat(plan, chassis, mesh),
            frontWheelCollider = controller.FrontWheelCollider, rearWheelCollider = controller.RearWheelCollider,
            updateEnginePitch = true, enginePitch = [.. Enumerable.Range(0, 21).Select(static level => 1 + level * 0.004f)],
            frontWheelTransform = frame.Hubs[0].Transform, rearWheelTransform = frame.Hubs[2].Transform,
        });
        car.Add(new SceneObject("c", position: new(0, frame.Size.Y * 0.75f, 0)));
        Exhausts.AddTo(chassis, mesh);
        GrindSparks.AddTo(car);
        CarSounds.AddTo(car, plan.Engine, frame.Size);
        return car;
    }

    static Vector3 OnHood(Mesh mesh)
    {
        // Side and height come from the model's marked place, but the distance forward from the
        // nose: if the body ends at Z = 2.2, the camera sits at 1.15. A model without
        // "camera_hood" throws here.
        var place = mesh.PlaceOf("camera_hood")!.Value;
        return new(place.X, place.Y + OverHood, mesh.Bounds.High.Z - BehindNose);
    }

    /// <summary>That of the model follows it.</summary>
    static SceneObject Spoiler(SceneObject parts, Mesh mesh)
        => CarFrame.Below(parts.Child("Model")!, new SceneObject("spoiler", mesh.PlaceOf("spoiler")!.Value));

    /// <summary>Under a low roof one sits deeper than the seat.</summary>
    static SceneObject Seat(CarPlan plan, SceneObject chassis, Mesh mesh)
    {
        var seat = mesh.PlaceOf("driver")!.Value;
        float roof = mesh.Bounds.High.Y + (plan.IsOpen ? AboveScreen : 0);
        // How far the hair would stick out above the roof, and never less than 0. With the seat's
        // mark at 0.9 and a roof at 1.6, it is 0.9 + 0.98 - 1.6 = 0.28, so the place ends up at
        // 0.9 - 0.55 - 0.28 = 0.07. The same car, if open, may show 0.2 more: deep is 0.08 and the
        // place 0.27.
        float deep = MathF.Max(0, seat.Y + SittingHeight - roof);
        return CarFrame.Below(chassis, new SceneObject("Seat", seat with { Y = seat.Y - SeatHeight - deep }));
    }

    /// <summary>The engine is made as strong as the time in the table asks for.</summary>
    public static float PullOf(CarPlan plan)
    {
        // The table has kilometres per hour, the drivetrain metres per second: 180 becomes 50.
        var train = new Drivetrain
        {
            TopSpeed = plan.StockTopSpeed / 3.6f, Gears = plan.Gears, ShiftTime = RoadCar.ShiftTimeOf(plan.StockGearDelay),
        };
        // The last argument is the force that the driven tyres can pass to the road, in newtons:
        // with 1200 kg, a grip of 1 and half the weight on them, 1200 * 9.81 * 0.5 = 5886. Pull is
        // read only after this call, and divided by the stock torque so that multiplying by that
        // torque gives it back. So StockTorque must not be 0.
        train.TuneTo(plan.ToHundred, plan.Weight + 2 * CarFrame.WheelMass, plan.Weight * 9.81f * plan.Grip * RoadCar.WeightOnDriven(plan.FrontDrive, plan.Grip));
        return train.Pull / plan.StockTorque;
    }

    /// <summary>
    /// Makes a new set at each call, so no two cars share one. A figure added to CarPlan reaches
    /// the cars' properties only if it is copied here as well.
    /// </summary>
    public static StockCarProperties Stock(CarPlan plan) => new()
    {
        carID = plan.CarID, title = plan.Name, description = plan.Text, requiredLevel = plan.RequiredLevel, price = plan.Price,
        diamondPrice = plan.DiamondPrice, carType = plan.CarType, fuelType = "Petrol", weight = plan.Weight, stockTorque = plan.StockTorque,
        stockTopSpeed = plan.StockTopSpeed, stockGearDelay = plan.StockGearDelay, stockOffroadAbility = plan.StockOffroadAbility,
        stockCamber = plan.StockCamber, stockSuspensionHeight = plan.StockSuspensionHeight,
        stockLevelPointMultiplier = plan.StockLevelPointMultiplier, stockCarViewDistance = plan.StockCarViewDistance, stockColor = plan.StockColor,
        stockCaliperColor = plan.StockCaliperColor, stockWindowColor = plan.StockWindowColor, stockRimColor = plan.StockRimColor,
        stockBodySoftness = plan.StockBodySoftness, stockRimSoftness = plan.StockRimSoftness, stockRimMetallic = plan.StockRimMetallic,
        stockTireSizeID = plan.StockTireSizeID, stockRimID = plan.StockRimID, headLensStrenght = plan.HeadLensStrenght,
        isOpen = plan.IsOpen, hasWing = plan.HasWing,
    };

    /// <summary>The player's own one to look at, with all that he has bought for it.</summary>
    public static SceneObject Worn()
    {
        // The order counts: the PartKeeperSimple that the next line asks for comes with the bare
        // car.
        var car = Bare(TheManager.currentCarID);
        CarAssembly.InstantiateCarParts(TheManager.currentCarID, car.Get<PartKeeperSimple>());
        CarAssembly.InstantiateWheels(car);
        return car;
    }

    /// <summary>Any of them to look at, still without wheels.</summary>
    public static SceneObject Bare(string id)
    {
        var car = World.Current.Assets.Get<Template>($"CarPartsSimple/{id}_PartsSimple").Build();
        // The template itself carries no stock figures, so whoever builds it without this method
        // has to add them. An id that isn't in the table makes First throw.
        car.Add(Stock(ShowroomTable.Current.Cars.First(plan => plan.CarID == id)));
        return car;
    }

    static SceneObject ShowPiece(CarPlan plan)
    {
        var mesh = CarFrame.Look(plan);
        // ToArray matters: the keeper and the loop below must get the very same objects. A lazy
        // sequence would make new ones each time it is walked through, and parts would be put on
        // places that aren't in the car.
        var places = CarFrame.Corners.Select(corner => Place(mesh.PlaceOf("wheel_" + corner)!.Value)).ToArray();
        var parts = new SceneObject("Parts") { CarFrame.Body(plan, mesh) };
        var built = new SceneObject(plan.Name)
        {
            new PartKeeperSimple { partsParentPosition = parts, wheelPositions = places, ownSpoiler = Spoiler(parts, mesh) }, parts,
        };
        foreach (var place in places) built.Add(place);
        return built;

        // The hub's height over the ground is taken as the wheel's radius, so the model has to
        // stand at Y = 0. A hub at 0.33 and a tyre 0.25 wide give a scale of 0.25 / 0.5 = 0.5
        // across and 0.66 / 1.45, about 0.46, in height and length.
        SceneObject Place(Vector3 hub) => new("Wheel", hub, scale: WheelParts.Scale(hub.Y, plan.TireWidth));
    }
}
