/*
 * Assembles a drivable car from its CarPlan and mesh. The constructor measures the mesh and makes
 * the pieces: wheel colliders, hubs that are seen, chassis and shade. They are public, so a caller
 * can hang more on them, and Build joins them under one object with body, boxes and wheel set.
 * Build uses this frame's own pieces instead of copies, so each car needs its own frame.
 */
namespace RooftopRedline.Content;

/// <summary>What every car for sale is built on, whoever drives it: a solid body, four wheels, and a chassis that leans above them.</summary>
sealed class CarFrame
{
    public const float WheelMass = 18;

    // Metres. Only wheels touch what is lower: ramps begin below the nose, and a car that came down with a solid belly before a kerb stopped dead.
    const float Clearance = 0.4f;
    const float Rounded = 0.4f;             // metres: a sharp corner catches on every seam between two rails or houses
    const float BeltShare = 0.62f, CabinShare = 0.5f;               // of height and length

    /// <summary>
    /// The order matters: Wheels, Hubs and Turning share these indices, and Build takes 0 as a
    /// front wheel and 2 as a rear one. The names also complete the mesh's "wheel_" places.
    /// </summary>
    public static readonly string[] Corners = ["fl", "fr", "rl", "rr"];

    public readonly Mesh Mesh;
    public readonly Vector3 Size;
    public readonly CarWheel[] Wheels;                              // that carry it
    public readonly SceneObject[] Hubs, Turning;                    // that one sees
    public readonly SceneObject Parts, Chassis, Shade, ShownWheels = new("Wheels");

    readonly CarPlan plan;
    readonly SceneObject[] colliders;

    public CarFrame(CarPlan plan)
    {
        this.plan = plan;
        Mesh = Look(plan);
        // Height counts from the ground at zero up to the roof, not from the mesh's lowest point,
        // because the boxes in Build are placed from the ground.
        Size = Mesh.Bounds.Size with { Y = Mesh.Bounds.High.Y };
        // A mesh without one of the four wheel places fails here.
        colliders = [.. Corners.Select(corner => Wheel(plan, corner, Mesh.PlaceOf("wheel_" + corner)!.Value))];
        Wheels = [.. colliders.Select(static wheel => wheel.Get<CarWheel>())];
        Hubs = [.. Corners.Select(static corner => new SceneObject("Hub " + corner))];
        Turning = [.. Hubs.Select((hub, i) => TurningOn(hub, colliders[i], plan))];
        Parts = new("Parts") { Body(plan, Mesh) };
        Chassis = new("Chassis") { new Sway { Roll = plan.Lean, Pitch = plan.Lean * 0.75f }, Parts };
        Shade = new("Shade", position: new(0, 0.03f, 0), angles: new(90, 0, 0)) { new GroundProjector { Size = new(Size.X * 1.7f, Size.Z * 1.3f) } };
    }

    public SceneObject Build(string tag = "", float centreOfMass = 0.42f)
    {
        // The two boxes meet at the belt. In a car 1.4 m high the lower one reaches from 0.4 to
        // 0.868 m and the cabin from there to 1.4 m. A car lower than about 0.65 m would leave the
        // lower box no height.
        var car = new SceneObject(plan.Name, layer: Layers.BigDynamic, tag: tag)
        {
            new Body
            {
                // The centre of mass lies midway between the axles: with wheels at 1.4 and -1.2 it
                // is at 0.1.
                Mass = plan.Weight, TurnsLikeBox = Size * 0.9f, IsFast = true, MaximumSpin = 8,
                CentreOfMass = new(0, centreOfMass, (colliders[0].Transform.LocalPosition.Z + colliders[2].Transform.LocalPosition.Z) / 2),
            },
            new BoxCollider(Size.X * 0.96f, Size.Y * BeltShare - Clearance, Size.Z * 0.97f)
            {
                Centre = new(0, (Size.Y * BeltShare + Clearance) / 2, 0), Friction = 0.15f, Rounding = Rounded,
            },
            new BoxCollider(Size.X * 0.75f, Size.Y * (1 - BeltShare), Size.Z * CabinShare)
            {
                Centre = new(0, Size.Y * (1 + BeltShare) / 2, -Size.Z * 0.05f), Friction = 0.3f,
            },
            new WheelSet([.. Wheels.Select(static wheel => wheel.Road)]),
            new WheelsInView(Hubs, Turning),
            new SkidMarks { Width = plan.TireWidth, LeastSlip = 0.17f },
            Chassis, ShownWheels, Shade,
        };
        foreach (var hub in Hubs) ShownWheels.Add(hub);
        foreach (var wheel in colliders) car.Add(wheel);
        return car;
    }

    public static Mesh Look(CarPlan plan) => World.Current.Assets.Get<Mesh>("Showroom/" + plan.CarID);

    public static SceneObject Body(CarPlan plan, Mesh mesh)
    {
        var graphics = World.Current.Graphics;
        var model = CarPaint.Wear(new MovingModel(mesh) { KeepsDetail = true, IsPolished = true });
        var lamps = graphics.Materials["BrakeLightMaterials/" + plan.CarID];
        lamps.Colour = PaletteColours.Find("red")!.Value;
        return new SceneObject("Model") { model.Wear("lamp_brake", lamps) };
    }

    /// <summary>
    /// Hands back the child, so that adding it and keeping it fit in one expression.
    /// </summary>
    public static SceneObject Below(SceneObject above, SceneObject child)
    {
        above.Add(child);
        return child;
    }

    static SceneObject Wheel(CarPlan plan, string corner, Vector3 hub)
    {
        // The hub's height is also the radius, so that the tyre just touches the ground at zero: a
        // hub at 0.34 m gets a wheel of 0.34 m.
        var wheel = new CarWheel { camber = plan.StockCamber, suspensionDistance = plan.Travel };
        (wheel.Road.Radius, wheel.Road.Mass, wheel.Road.DampingRate, wheel.Road.ForcePointDistance) = (hub.Y, WheelMass, 0.01f, 0.15f);
        return new SceneObject("Collider " + corner, hub) { wheel };
    }

    /// <summary>Rims and tyres hang on what turns, the brake's caliper beside it.</summary>
    static SceneObject TurningOn(SceneObject hub, SceneObject wheel, CarPlan plan)
    {
        // Taken from the same height as the collider's radius, so the wheel that is seen keeps to
        // the one that carries.
        var scale = WheelParts.Scale(wheel.Transform.LocalPosition.Y, plan.TireWidth);
        bool isRight = wheel.Transform.LocalPosition.X > 0;
        hub.Add(new SceneObject("Caliper", angles: new(0, isRight ? 180 : 0, 0), scale: scale) { WheelParts.Model("Brakes/caliper") });
        return Below(hub, new SceneObject(hub.Name.Replace("Hub", "Turning"), scale: scale));
    }
}
