using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>Builds a motorbike as it stands in the street, and its full model for the time when the hero rides.</summary>
static class MotorbikeTemplates
{
    const float SeatHeight = 0.83f;                     // metres, for which the clips were made
    const float Way = 0.62f;                            // metres from the seat to where one gets on
    const float Straight = 180, Lock = 30;              // degrees of the handlebar, far from 0
    const float Bow = 16;                               // degrees, over bars that are turned
    const float Palm = 0.08f;                           // metres from the wrist
    const float Slim = 0.34f;                           // metres: what of it is firm
    const float RearGrip = 1.65f;                       // times that of the front wheel, or the tail comes round when he lets go of the gas in a bend
    const int Tries = 6;

    static readonly string[] wheelNames = ["wheel.F", "wheel.R"];

    public static Template Bike(VehiclePlan plan) => VehicleParts.Template(plan, FullModel, Build);

    static Mesh Look(VehiclePlan plan) => World.Current.Assets.Get<Mesh>("Cars/" + plan.Model);

    // ---- in the street -------------------------------------------------------------------------------------------------

    static SceneObject Build(VehiclePlan plan, Template full)
    {
        var mesh = Look(plan);
        var model = new MovingModel(mesh);
        var look = new SceneObject("Look") { model };
        var wheels = wheelNames.Select(name => Wheel(plan, mesh.PlaceOf(name)!.Value)).ToArray();
        var group = new SceneObject("Wheels");
        foreach (var (name, wheel) in wheelNames.Zip(wheels))
            group.Add(new SceneObject(name) { new SimpleWheelController { Wheel = wheel, IsBikeWheel = true } });

        var trigger = new BikeTrigger { IsOn = false };
        var bike = new SceneObject(plan.Name, layer: Layers.BigDynamic)
        {
            new Body { Mass = plan.Mass },
            new WheelSet(wheels),
            new SteeringWheels { Wheels = [wheels[0]] },
            new SkidMarks { Width = 0.12f },
            look,
            group,
            VehicleParts.Shade(plan, model),
            Headlights.Of(plan),
            VehicleParts.Source(plan, width: Slim),
            VehicleParts.Water(),
            VehicleParts.Health(plan, new(0, 0.6f, 0.2f), wheelNames,
                new BoxCollider(Slim, 0.6f, plan.Size.Z * 0.7f) { Centre = new(0, 0.62f, 0), Friction = 0.3f }),
            new SceneObject("Crash", position: new(0, 1.2f, 0.4f), layer: Layers.CollisionSensor)
            {
                new BoxCollider(0.24f, 0.3f, 0.3f) { IsTrigger = true },
                trigger,
            },
        };
        var seat = mesh.PlaceOf("seat.driver")!.Value with { Y = 0 };
        Transform right = bike.Point("Right", seat + new Vector3(Way, 0, -0.02f)), left = bike.Point("Left", seat + new Vector3(-Way, 0, -0.02f));
        bike.Add(new DrivableMotorcycle
        {
            BikeTrigger = trigger,
            m_Renderers = [model],
            m_Colors = [World.Current.Random.Pick(plan.Colours)],          // each keeps its own for life
            Tuning = true,
            VehiclePoints = new()
            {
                // aside, or it would never fall over; behind, so that one can rear up
                CenterOfMass = bike.Point("Centre of mass", new(0.01f, 0.55f, -0.12f)),
                DriverPosition = bike.Point("Driver", seat),
                TrafficDriverPosition = bike.Point("Traffic driver", seat),
                JumpOutPosition = bike.Point("Jump", seat + new Vector3(-1, 0.4f, 0)),
                EnterFromPositions = [right, left, bike.Point("Thrown off", seat + new Vector3(-1.5f, 0, -0.4f)), right, right],
            },
        }.Drivable(plan, full, VehicleControls.Motorbike, look, aside: 1));
        return bike;
    }

    /// <summary>Two springs carry what four do in a car.</summary>
    public static RoadWheel Wheel(VehiclePlan plan, Vector3 hub) => new()
    {
        Centre = hub with { Y = hub.Y + plan.Travel - 9.81f / 2 / (2 * plan.Stiffness) },
        Radius = hub.Y,
        SuspensionDistance = plan.Travel,
        Spring = 2 * plan.Stiffness * plan.Mass,
        Damper = 0.75f * MathF.Sqrt(2 * plan.Stiffness) * plan.Mass,
        Mass = 12,
        DampingRate = 60 / (plan.MaxSpeed / 3.6f / hub.Y),
        Forward = new(0.2f, plan.Grip, 0.8f, plan.Grip * 0.85f),
        Sideways = Sideways(plan.Grip * (hub.Z > 0 ? 1 : RearGrip)),
    };

    static FrictionCurve Sideways(float grip) => new(0.14f, grip, 0.8f, grip * 0.92f);

    // ---- while the hero rides ------------------------------------------------------------------------------------------

    static SceneObject FullModel(VehiclePlan plan)
    {
        var mesh = Look(plan);
        var model = new MovingModel(mesh);
        Vector3 bars = mesh.PlaceOf("handlebar")!.Value, hub = mesh.PlaceOf("wheel.F")!.Value;
        var (fork, helm) = Fork(bars, hub);
        var seat = mesh.PlaceOf("seat.driver")!.Value;
        var floor = seat with { Y = seat.Y - SeatHeight };
        var hands = Hands(plan.Seat, bars - floor, Vector3.Normalize(bars - hub));
        hands.SteeringWheel = helm.Transform;
        var sound = VehicleControls.Sound(plan);
        var lights = new SceneObject("Brake lights", isOn: false) { new BrakeLights(model) };
        var wheelPoint = new SceneObject("Fork", hub);
        var bike = new MotorcycleSpecific
        {
            HasRadio = false,
            GetOutAnimationTime = 2,
            forceGetOutAnimationLength = 1.3f,          // then he lies beside it
            PullForce = 100_000,
            EngineTorque = 3000,
            Helm = helm,
            HelmAngle = Lock,
            FrontWheelPoint = wheelPoint,
            HandsController = hands,
        }.Of(plan).Driven(plan, sound, model, lights);
        return new SceneObject(plan.Name)
        {
            bike,
            sound,
            new SceneObject("Look")
            {
                model,
                fork,
                VehicleParts.Seat(bike, plan.Seat, "dead_motorcycle", floor, seat, chest: new(0, 0.4f, 0)),
                hands,
            },
            wheelPoint,
            lights,
        };
    }

    /// <summary>The handlebar turns about the fork, which is the forward axis of what holds it.</summary>
    static (SceneObject Fork, SceneObject Helm) Fork(Vector3 bars, Vector3 hub)
    {
        var fork = new SceneObject("Steering head", bars);
        fork.Transform.LocalRotation = Rotations.Looking(bars - hub)!.Value;
        var helm = new SceneObject("Helm", angles: new(0, 0, Straight));
        var shown = new SceneObject("handlebar");
        shown.Transform.LocalRotation = Quaternion.Conjugate(fork.Transform.LocalRotation * helm.Transform.LocalRotation);
        helm.Add(shown);
        fork.Add(helm);
        return (fork, helm);
    }

    /// <summary>
    /// Arms that follow the bars: at full lock each hand is where its grip has gone. He bows for that, or he wouldn't reach the far one.
    /// </summary>
    static MotorcicleHandsPositionController Hands(string seat, Vector3 bars, Vector3 fork)
    {
        var clips = World.Current.Assets.Get<ClipSet>("People/clips_vehicles");
        var (bones, pose) = (clips.Skeleton, new Pose(clips.Skeleton));
        var hands = new MotorcicleHandsPositionController { MaxSteeringAngle = Lock, ZeroSteeringAngle = Straight };
        hands.spine.zeroSpinePosition = Sit(0, 0, static bone => bone.MiddleState);
        hands.spine.maxSpinePosition = Sit(Bow, -Lock, static bone => bone.TurnLeftState);
        Sit(Bow, Lock, static bone => bone.TurnRightState);
        return hands;

        Vector3 Sit(float bow, float steering, Func<MotorcicleHandsPositionController.BoneHandler, MotorcicleHandsPositionController.BoneState> state)
        {
            pose.Take(clips[seat], 0);
            var (left, right) = (Grip(bones.LeftArm), Grip(bones.RightArm));
            pose.TurnBy(bones.Spine, Rotations.About(Vector3.UnitX, bow));
            Hold(hands.LeftArm, bones.LeftArm, left);
            Hold(hands.RightArm, bones.RightArm, right);
            return Rotations.ToAngles(pose.Turns[bones.Spine]);

            Vector3 PalmOf(Limb arm) => pose.Point(arm.End, Vector3.Normalize(bones.Offsets[arm.End]) * Palm);

            Vector3 Grip(Limb arm) => bars + Vector3.Transform(PalmOf(arm) - bars, Rotations.About(fork, steering));

            void Hold(MotorcicleHandsPositionController.Arm arm, Limb limb, Vector3 grip)
            {
                var hand = pose.Turns[limb.End];
                for (int i = 0; i < Tries; i++)
                {
                    Reach.To(pose, limb, pose.Seen(limb.End).Place + grip - PalmOf(limb));
                    pose.Turns[limb.End] = hand;            // only his arms will be posed, so it turns with them
                }
                state(arm.Upperarm).rotation = Rotations.ToAngles(pose.Turns[limb.Upper]);
                state(arm.Forearm).rotation = Rotations.ToAngles(pose.Turns[limb.Lower]);
            }
        }
    }
}
