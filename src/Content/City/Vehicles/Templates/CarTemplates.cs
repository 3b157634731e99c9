namespace RooftopRedline.Content;

/// <summary>Builds a car as it stands in the street, and its full model for the time when the hero drives.</summary>
public static class CarTemplates
{
    public const float Clearance = 0.3f;                       // metres below the chassis
    const float Sag = 9.81f / 4;                        // metres by which a spring of stiffness 1 gives way
    const float UsualPull = 300_000, PullForKilogram = 150;     // of those whom computers drive; with that of a car no bus gets up a hill
    const float SeatHeight = 0.55f, VanSeatHeight = 0.8f;       // metres, for which the clips were made
    const float DoorWay = 0.88f, VanDoorWay = 0.98f;    // metres from the seat to where one gets in

    static readonly Vector3 DriverHeight = new(0, 0.9f, 0);          // from the floor to the chest of who sits

    public static readonly string[] WheelNames = ["wheel.FL", "wheel.FR", "wheel.RL", "wheel.RR"];

    public static Template Car(VehiclePlan plan) => Car<DrivableCar>(plan);

    /// <summary>A car that behaves differently.</summary>
    public static Template Car<T>(VehiclePlan plan) where T : DrivableCar, new() => VehicleParts.Template(plan, FullModel, Build<T>);

    static Mesh Look(VehiclePlan plan) => World.Current.Assets.Get<Mesh>("Cars/" + plan.Model);

    // ---- in the street -------------------------------------------------------------------------------------------------

    static SceneObject Build<T>(VehiclePlan plan, Template full) where T : DrivableCar, new()
    {
        var mesh = Look(plan);
        var wheels = WheelNames.Select(name => Wheel(plan, mesh.PlaceOf(name)!.Value)).ToArray();
        var model = new MovingModel(mesh);
        var look = new SceneObject("Look") { model };
        var group = new SceneObject("Wheels");
        foreach (var (name, wheel) in WheelNames.Zip(wheels)) group.Add(new SceneObject(name) { new SimpleWheelController { Wheel = wheel } });

        var car = new SceneObject(plan.Name, layer: Layers.BigDynamic)
        {
            new Body { Mass = plan.Mass },
            new WheelSet(wheels),
            new SteeringWheels { Wheels = [wheels[0], wheels[1]] },
            new SkidMarks(),
            look,
            group,
            VehicleParts.Shade(plan, model),
            Headlights.Of(plan),
            VehicleParts.Source(plan),
            VehicleParts.Water(),
            Health(plan, mesh),
        };
        if (plan.IsPolice) Siren.AddTo(car, plan, model);
        car.Add(new T
        {
            Wheels = group,
            m_Renderers = [model],
            m_Colors = [.. plan.Colours],
            Tuning = plan.Colours.Length > 0,
            VehiclePoints = Points(car, plan, mesh),
        }.Drivable(plan, full, VehicleControls.Car, look, aside: plan.Size.X / 2 + 0.75f));
        return car;
    }

    static RoadWheel Wheel(VehiclePlan plan, Vector3 hub)
    {
        bool isFront = hub.Z > 0;
        float grip = plan.Grip * (isFront ? 1 : plan.RearGrip);
        return new RoadWheel
        {
            Centre = hub with { Y = hub.Y + plan.Travel - Sag / plan.Stiffness },
            Radius = hub.Y,
            SuspensionDistance = plan.Travel,
            Spring = plan.Stiffness * plan.Mass,
            Damper = 0.52f * MathF.Sqrt(plan.Stiffness) * plan.Mass,
            Mass = 20,
            DampingRate = 150 / (plan.MaxSpeed / 3.6f / hub.Y),
            Forward = new(0.2f, plan.Grip, 0.8f, plan.Grip * 0.86f),
            Sideways = isFront ? new(0.14f, grip, 0.6f, grip * 0.9f) : new(0.14f, grip, 0.8f, grip * 0.9f),
        };
    }

    /// <summary>Chassis and cabin; whoever hits one of them hits the car.</summary>
    static SceneObject Health(VehiclePlan plan, Mesh mesh)
    {
        var (width, height, length) = (plan.Size.X * 0.95f, plan.Size.Y, plan.Size.Z * 0.97f);
        float belt = height * plan.Belt;
        var chassis = new BoxCollider(width, belt - Clearance, length)
        {
            Centre = new(0, (belt + Clearance) / 2, 0), Friction = 0.3f, Rounding = 0.5f,
        };
        float upright = plan.Seat == "van" ? 1 : 0.8f;          // who leaps at a van would stand on a ledge that nobody sees
        var cabin = new BoxCollider(width * upright, height - belt, length * plan.Cabin)
        {
            Centre = new(0, (height + belt) / 2, -length * 0.04f), Friction = 0.3f,
        };
        return VehicleParts.Health(plan, new(0, belt, plan.Size.Z * 0.36f), WheelNames, chassis, cabin);
    }

    static DrivableVehicle.VehiclePointsContainer Points(SceneObject car, VehiclePlan plan, Mesh mesh)
    {
        var seat = mesh.PlaceOf("seat.driver")!.Value with { Y = 0 };
        float way = plan.Seat == "van" ? VanDoorWay : DoorWay;
        Vector3 door = seat + new Vector3(-way, 0, -0.08f), other = door with { X = -door.X };
        return new()
        {
            CenterOfMass = Point("Centre of mass", new(0, plan.CentreOfMass, 0)),
            DriverPosition = Point("Driver", seat with { Y = Floor(plan, mesh) }),
            TrafficDriverPosition = Point("Traffic driver", seat),
            JumpOutPosition = Point("Jump", door with { X = door.X - 0.6f }),
            EnterFromPositions =
                [Point("Door", door), Point("Other door", other), Point("Thrown out", door), Point("By force", door), Point("Dead", door)],
        };

        Transform Point(string name, Vector3 place) => car.Point(name, place);
    }

    /// <summary>Where the feet of the clips belong; below the road in a low car.</summary>
    static float Floor(VehiclePlan plan, Mesh mesh)
        => mesh.PlaceOf("seat.driver")!.Value.Y - (plan.Seat == "van" ? VanSeatHeight : SeatHeight) - plan.Deep;

    // ---- while the hero drives -----------------------------------------------------------------------------------------

    static SceneObject FullModel(VehiclePlan plan)
    {
        var mesh = Look(plan);
        var model = new MovingModel(mesh) { KeepsDetail = true };          // or its doors would stay shut at low quality
        var look = new SceneObject("Look") { model };
        var doors = new DoorAnimator { LeftDoor = Door("door.L"), RightDoor = Door("door.R"), IsOn = false };
        look.Add(doors);
        look.Add(new Sway());
        var seat = mesh.PlaceOf("seat.driver")!.Value with { Y = Floor(plan, mesh) };
        var sound = VehicleControls.Sound(plan);
        var lights = new SceneObject("Brake lights", position: new(0, 0.7f, -plan.Size.Z / 2 - 0.1f), isOn: false) { new BrakeLights(model) };
        var car = new CarSpecific { CarAnimator = doors, PullForce = (int)MathF.Max(UsualPull, plan.Mass * PullForKilogram) }.Of(plan).Driven(plan, sound, model, lights);
        look.Add(VehicleParts.Seat(car, plan.Seat == "van" ? "sit_van" : "sit_drive", "dead_" + plan.Seat, seat, seat, DriverHeight));
        return new SceneObject(plan.Name) { car, sound, look, lights };

        Transform Door(string name)
        {
            var door = new SceneObject(name, mesh.PlaceOf(name) ?? Vector3.Zero);
            look.Add(door);
            return door.Transform;
        }
    }
}
