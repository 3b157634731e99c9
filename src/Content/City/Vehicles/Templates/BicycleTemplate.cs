/*
 * Builds a bicycle as it stands in the street, and a plainer full model. Build takes the places of
 * wheels, saddle, handlebar and cranks from the mesh, hangs a rider's skeleton under the bike and
 * adds the DrivableBike last, because its points are made on the finished bike. The animator
 * starts switched off; once on, its graph moves the rider between rest, pedalling and hard work by
 * the values Direction and Speed.
 */
using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>A bicycle, with an animator that pedals for whoever rides it.</summary>
static class BicycleTemplate
{
    const float SeatHeight = 0.93f;                     // metres, for which the clips were made
    const float Way = 0.56f;                            // metres from the saddle to where one gets on
    const float HardWork = 2.5f;                        // of a top speed of 4

    /// <summary>
    /// One graph for each world, as its clips come from the assets of the current one; a plain
    /// static field would keep those of the first.
    /// </summary>
    static readonly PerWorld<AnimationGraph> pedalling = new(BuildGraph);
    /// <summary>
    /// The order counts: it becomes that of EnterFromPositions, which cars fill in the same way,
    /// with the usual side first and the other side second.
    /// </summary>
    static readonly (string Name, float Side)[] doors = [("Left", -Way), ("Right", Way), ("Thrown off", -Way), ("By force", -Way), ("Dead", -Way)];

    static ClipSet Clips => World.Current.Assets.Get<ClipSet>("People/clips_vehicles");

    public static Template Bicycle(VehiclePlan plan) => VehicleParts.Template(plan, FullModel, Build);

    static SceneObject Build(VehiclePlan plan, Template full)
    {
        var mesh = World.Current.Assets.Get<Mesh>("Cars/" + plan.Model);
        // A mesh without one of these places throws here. The floor is the point at height 0
        // straight below the saddle, from which the places to get on are measured.
        Vector3 hub = mesh.PlaceOf("wheel.F")!.Value, seat = mesh.PlaceOf("seat.driver")!.Value, floor = seat with { Y = 0 };
        RoadWheel front = MotorbikeTemplates.Wheel(plan, hub), rear = MotorbikeTemplates.Wheel(plan, mesh.PlaceOf("wheel.R")!.Value);
        var rider = Clips.Skeleton.BuildBones();
        // The clips hold a sitter 0.93 above the origin of the skeleton, so the origin goes down
        // by as much: a saddle at 1 m puts it at 0.07.
        rider.Transform.LocalPosition = seat with { Y = seat.Y - SeatHeight };
        var model = new MovingModel(mesh);
        var look = new SceneObject("Look") { model };
        // One object for the crash sensor and for DrivableBike, which could not reach the sensor's
        // trigger otherwise. It starts switched off.
        var trigger = new BikeTrigger { IsOn = false };
        var bike = new SceneObject(plan.Name, layer: Layers.BigDynamic)
        {
            new Body { Mass = plan.Mass },
            new WheelSet(front, rear),
            new SteeringWheels { Wheels = [front] },
            new Animator(Clips.Skeleton, pedalling.Value) { MovesBody = false, FeetGrip = false, IsOn = false },
            rider,
            look,
            new SceneObject("Wheels")
            {
                new SceneObject("wheel.F") { new SimpleWheelController { Wheel = front } },
                new SceneObject("wheel.R") { new SimpleWheelController { Wheel = rear } },
                new SceneObject("handlebar", mesh.PlaceOf("handlebar")!.Value) { new Handlebar(front) },
                new SceneObject("cranks", mesh.PlaceOf("cranks")!.Value) { new Cranks() },
            },
            Freewheel.Build(),
            VehicleParts.Shade(plan, model),
            VehicleParts.Source(plan),
            VehicleParts.Water(),
            VehicleParts.Health(plan, new(0, 0.5f, 0), ["wheel.F", "wheel.R"],
                new BoxCollider(0.3f, 0.5f, plan.Size.Z * 0.6f) { Centre = new(0, 0.6f, 0), Friction = 0.3f }),
            new SceneObject("Crash", position: new(0, 1.3f, 0.2f), layer: Layers.CollisionSensor)
            {
                new BoxCollider(0.24f, 0.3f, 0.3f) { IsTrigger = true },
                trigger,
            },
        };
        bike.Add(new DrivableBike
        {
            BikeTrigger = trigger,
            metarig = rider.Transform,
            VehiclePoints = new()
            {
                CenterOfMass = bike.Point("Centre of mass", new(0.01f, 0.45f, 0)),
                TrafficDriverPosition = bike.Point("Traffic driver", floor),
                EnterFromPositions = [.. doors.Select(door => bike.Point(door.Name, floor + new Vector3(door.Side, 0, 0)))],
            },
        }.Drivable(plan, full, VehicleControls.Bicycle, look, aside: 0.9f));
        return bike;
    }

    static SceneObject FullModel(VehiclePlan plan) => new(plan.Name)
    {
        new VehicleSpecific { HasRadio = false, PlayerDriverStatusPosition = new(0, 1.3f, -0.2f) }.Of(plan),
        new MovingModel("Cars/" + plan.Model),
    };

    static AnimationGraph BuildGraph()
    {
        var graph = new AnimationGraph();
        var body = graph.Layer("Body");
        State rests = body.State("Rests", Clips.Looping("sit_bicycle")), pedals = body.State("Pedals", Clips.Looping("pedal_bicycle")),
            works = body.State("Works", Clips.Looping("pedal_bicycle_hard"));
        rests.To(pedals, 0.2f).Above("Direction", 0.5f);
        pedals.To(rests, 0.25f).Below("Direction", 0.5f);
        pedals.To(works, 0.3f).Above("Speed", HardWork);
        // Whoever stops during hard work comes to rest directly, without passing through easy
        // pedalling.
        works.To(rests, 0.25f).Below("Direction", 0.5f);
        // Lower than the 2.5 that leads in, so that a speed near the limit does not flip between
        // the two: at 2.3 hard work goes on, and easy pedalling stays easy as well.
        works.To(pedals, 0.3f).Below("Speed", HardWork - 0.3f);
        return graph;
    }
}
