namespace RooftopRedline.Content;

/// <summary>The cars that one can own, as they stand in the garage and drive on the road.</summary>
static class OwnCars
{
    const float BellyClearance = 0.2f, NoseClearance = 0.4f;        // metres: ramps begin below the nose
    const float BeltShare = 0.62f, CabinShare = 0.5f;               // of height and length
    const float CentreOfMass = 0.42f;                               // metres above the road
    const float WheelMass = 18;
    const float SeatHeight = 0.55f, SittingHeight = 0.98f;          // metres for which people sit, and from there to the hair
    const float AboveScreen = 0.2f;                                 // metres by which a head may show in an open car

    static readonly string[] corners = ["fl", "fr", "rl", "rr"];

    public static IEnumerable<Template> Templates
        => ShowroomTable.Current.Cars.SelectMany(static plan => (Template[])
        [
            new($"CarPrefabs/{plan.CarID}_Car", () => Build(plan)), new($"CarPartsSimple/{plan.CarID}_PartsSimple", () => ShowPiece(plan)),
        ]);

    /// <summary>The files in which they look as they do.</summary>
    public static IEnumerable<string> Models => ShowroomTable.Current.Cars.Select(static plan => "Showroom/" + plan.CarID);

    static Mesh Look(CarPlan plan) => World.Current.Assets.Get<Mesh>("Showroom/" + plan.CarID);

    static SceneObject Build(CarPlan plan)
    {
        var mesh = Look(plan);
        var size = mesh.Bounds.Size with { Y = mesh.Bounds.High.Y };
        var wheels = corners.Select(corner => Wheel(plan, corner, mesh.PlaceOf("wheel_" + corner)!.Value)).ToArray();
        var hubs = corners.Select(static corner => new SceneObject("Hub " + corner)).ToArray();
        var turning = hubs.Select((hub, i) => Turning(hub, wheels[i], plan)).ToArray();
        SceneObject parts = new("Parts") { Body(plan, mesh) }, shade = Shade(size);
        var chassis = new SceneObject("Chassis") { new Sway { Roll = plan.Lean, Pitch = plan.Lean * 0.75f }, parts };
        var (hood, inside) = (Anchor(chassis, mesh, "camera_hood"), Anchor(chassis, mesh, "camera_inside"));
        var shown = new SceneObject("Wheels");
        foreach (var hub in hubs) shown.Add(hub);

        var engine = CarSounds.RangeOf(plan.Engine);
        var controller = new RoadCar
        {
            chassis = chassis, FrontWheelCollider = wheels[0].Get<CarWheel>(), RearWheelCollider = wheels[2].Get<CarWheel>(),
            engineTorque = plan.StockTorque, maxSpeed = plan.StockTopSpeed, gearShiftingDelay = plan.StockGearDelay, totalGears = plan.Gears,
            offroadAbility = plan.StockOffroadAbility, FrontDrive = plan.FrontDrive, PullPerTorque = PullOf(plan), IdleRpm = engine.Idle,
            TopRpm = engine.Most, Grip = plan.Grip, RearGrip = plan.RearGrip, Forgiveness = plan.Forgiveness, Eagerness = plan.Eagerness,
            Catch = plan.Catch, SlideHeld = plan.SlideHeld, Stiffness = plan.Stiffness, AntiRoll = plan.AntiRoll, Downforce = plan.Downforce,
        };
        var car = new SceneObject(plan.Name, layer: Layers.BigDynamic, tag: "Player")
        {
            new Body
            {
                Mass = plan.Weight, TurnsLikeBox = size * 0.9f, IsFast = true, MaximumSpin = 8,
                CentreOfMass = new(0, CentreOfMass, (wheels[0].Transform.LocalPosition.Z + wheels[2].Transform.LocalPosition.Z) / 2),
            },
            new BoxCollider(size.X * 0.9f, NoseClearance - BellyClearance, size.Z * 0.62f)
            {
                Centre = new(0, (NoseClearance + BellyClearance) / 2, 0), Friction = 0.1f,
            },
            new BoxCollider(size.X * 0.96f, size.Y * BeltShare - NoseClearance, size.Z * 0.97f)
            {
                Centre = new(0, (size.Y * BeltShare + NoseClearance) / 2, 0), Friction = 0.15f,
            },
            new BoxCollider(size.X * 0.75f, size.Y * (1 - BeltShare), size.Z * CabinShare)
            {
                Centre = new(0, size.Y * (1 + BeltShare) / 2, -size.Z * 0.05f), Friction = 0.3f,
            },
            new WheelSet([.. wheels.Select(static wheel => wheel.Get<CarWheel>().Road)]),
            controller,
            new WheelsInView(hubs, turning),
            new SkidMarks { Width = plan.TireWidth, LeastSlip = 0.17f },
            new CarCollision(),
            Stock(plan),
            new PartKeeperSimple { partsParentPosition = parts, wheelPositions = turning },
            CarLamps.Build(chassis, mesh),
            new CarKeeper
            {
                hoodCameraTransform = hood, insideCameraTransform = inside, wheelTransforms = shown, shadowProjector = shade,
                driverPosition = Seat(plan, chassis, mesh),
                frontWheelCollider = controller.FrontWheelCollider, rearWheelCollider = controller.RearWheelCollider,
                updateEnginePitch = true, enginePitch = [.. Enumerable.Range(0, 21).Select(static level => 1 + level * 0.004f)],
                frontWheelTransform = hubs[0].Transform, rearWheelTransform = hubs[2].Transform,
            },
            new SceneObject("c", position: new(0, size.Y * 0.75f, 0)),
            chassis, shown, shade,
        };
        foreach (var wheel in wheels) car.Add(wheel);
        CarSounds.AddTo(car, plan.Engine, size);
        return car;
    }

    static SceneObject Below(SceneObject above, SceneObject child)
    {
        above.Add(child);
        return child;
    }

    static SceneObject Body(CarPlan plan, Mesh mesh)
    {
        var graphics = World.Current.Graphics;
        var model = CarPaint.Wear(new MovingModel(mesh) { KeepsDetail = true, IsPolished = true });
        var lamps = graphics.Materials["BrakeLightMaterials/" + plan.CarID];
        lamps.Colour = PaletteColours.Find("red")!.Value;
        return new SceneObject("Model") { model.Wear("lamp_brake", lamps) };
    }

    static SceneObject Anchor(SceneObject chassis, Mesh mesh, string place) => Below(chassis, new SceneObject(place, mesh.PlaceOf(place)!.Value));

    /// <summary>Under a low roof one sits deeper than the seat.</summary>
    static SceneObject Seat(CarPlan plan, SceneObject chassis, Mesh mesh)
    {
        var seat = mesh.PlaceOf("driver")!.Value;
        float roof = mesh.Bounds.High.Y + (plan.IsOpen ? AboveScreen : 0);
        float deep = MathF.Max(0, seat.Y + SittingHeight - roof);
        return Below(chassis, new SceneObject("Seat", seat with { Y = seat.Y - SeatHeight - deep }));
    }

    static SceneObject Shade(Vector3 size) => new("Shade", position: new(0, 0.03f, 0), angles: new(90, 0, 0))
    {
        new GroundProjector { Size = new(size.X * 1.7f, size.Z * 1.3f) },
    };

    static SceneObject Wheel(CarPlan plan, string corner, Vector3 hub)
    {
        var wheel = new CarWheel { camber = plan.StockCamber, suspensionDistance = plan.Travel };
        (wheel.Road.Radius, wheel.Road.Mass, wheel.Road.DampingRate, wheel.Road.ForcePointDistance) = (hub.Y, WheelMass, 0.01f, 0.15f);
        return new SceneObject("Collider " + corner, hub) { wheel };
    }

    /// <summary>Rims and tyres hang on what turns, the brake's caliper beside it.</summary>
    static SceneObject Turning(SceneObject hub, SceneObject wheel, CarPlan plan)
    {
        var scale = WheelParts.Scale(wheel.Transform.LocalPosition.Y, plan.TireWidth);
        bool isRight = wheel.Transform.LocalPosition.X > 0;
        hub.Add(new SceneObject("Caliper", angles: new(0, isRight ? 180 : 0, 0), scale: scale) { WheelParts.Model("Brakes/caliper") });
        return Below(hub, new SceneObject(hub.Name.Replace("Hub", "Turning"), scale: scale));
    }

    /// <summary>The engine is made as strong as the time in the table asks for.</summary>
    static float PullOf(CarPlan plan)
    {
        var train = new Drivetrain
        {
            TopSpeed = plan.StockTopSpeed / 3.6f, Gears = plan.Gears, ShiftTime = RoadCar.ShiftTimeOf(plan.StockGearDelay),
        };
        train.TuneTo(plan.ToHundred, plan.Weight + 2 * WheelMass, plan.Weight * 9.81f * plan.Grip * RoadCar.WeightOnDriven(plan.FrontDrive));
        return train.Pull / plan.StockTorque;
    }

    static StockCarProperties Stock(CarPlan plan) => new()
    {
        carID = plan.CarID, title = plan.Name, description = plan.Text, requiredLevel = plan.RequiredLevel, price = plan.Price,
        diamondPrice = plan.DiamondPrice, carType = plan.CarType, fuelType = "Petrol", weight = plan.Weight, stockTorque = plan.StockTorque,
        stockTopSpeed = plan.StockTopSpeed, stockGearDelay = plan.StockGearDelay, stockOffroadAbility = plan.StockOffroadAbility,
        stockCamber = plan.StockCamber, stockSuspensionHeight = plan.StockSuspensionHeight,
        stockLevelPointMultiplier = plan.StockLevelPointMultiplier, stockCarViewDistance = plan.StockCarViewDistance, stockColor = plan.StockColor,
        stockCaliperColor = plan.StockCaliperColor, stockWindowColor = plan.StockWindowColor, stockRimColor = plan.StockRimColor,
        stockBodySoftness = plan.StockBodySoftness, stockRimSoftness = plan.StockRimSoftness, stockRimMetallic = plan.StockRimMetallic,
        stockTireSizeID = plan.StockTireSizeID, stockRimID = plan.StockRimID, headLensStrenght = plan.HeadLensStrenght,
    };

    static SceneObject ShowPiece(CarPlan plan)
    {
        var mesh = Look(plan);
        var places = corners.Select(corner => Place(mesh.PlaceOf("wheel_" + corner)!.Value)).ToArray();
        var parts = new SceneObject("Parts") { Body(plan, mesh) };
        var built = new SceneObject(plan.Name) { new PartKeeperSimple { partsParentPosition = parts, wheelPositions = places }, parts };
        foreach (var place in places) built.Add(place);
        return built;

        SceneObject Place(Vector3 hub) => new("Wheel", hub, scale: WheelParts.Scale(hub.Y, plan.TireWidth));
    }
}
