/*
 * Defines the robot that drives as a car and fights on foot. Car builds an ordinary car from plan
 * and adds a CarTransformer that holds the template Robot. Robot comes from Build, which joins
 * body, animator, navigation, health and weapons with a standing and a changing look. Its
 * HumanoidNPC gets standing as the simple controller and disturbed as the smart one, and both
 * forms weigh what the plan says.
 */
using RooftopRedline.Engine.Animation;
using RooftopRedline.Engine.Navigation;

namespace RooftopRedline.Content;

/// <summary>A muscle car that hunts the hero, stands up and fights.</summary>
public static class Robots
{
    public const float Pause = 0;                       // seconds between two waves; below 1 they keep to the quarry, where one goes to meet them

    /// <summary>
    /// Goes to the mind and the fists only. The capsule in Build is already given in full metres,
    /// so another size has to be entered there as well.
    /// </summary>
    const float Size = 2;                               // times a person's

    // In the colours of the robot, and no faster than it can stop before him.
    static readonly VehiclePlan plan = CityCars.Brassneck with
    {
        Name = "Brassneck in disguise", Title = "Folded Robot", Colours = [], StreetShare = 0, MaxSpeed = 105,
    };

    public static readonly Template Pilot = Police.Pilot<TransformerAutopilot>("Transformer autopilot", maxDistanceToDrop: 42);

    /// <summary>
    /// Build is handed over, not called here: it reads fists, standing and disturbed, which are set
    /// further down and are still null at this point.
    /// </summary>
    public static readonly Template Robot = new("Brassneck on foot", Build);

    /// <summary>
    /// Must stay below plan, whose name is read at once, while the class sets its fields from top
    /// to bottom.
    /// </summary>
    public static readonly Template Car = new(plan.Name, static () =>
    {
        // The car comes complete from CarTemplates and only then gets the part that turns it into
        // a robot. As plan has no Colours, its Tuning is false.
        var car = CarTemplates.Car(plan).Build();
        car.Add(new CarTransformer { NPCRobotPrefab = Robot });
        return car;
    });

    static readonly Template standing = new("Robot standing", static () => CityPeople.Quiet("Standing", new SimpleHumanoidController
    {
        AnimatorWithController = RobotGraph.Value,
    }));

    static readonly Template disturbed = new("Robot disturbed", static () =>
    {
        var mind = CityPeople.Disturbed(RobotGraph.Value, Size);
        // The controller already hangs in the mind that CityPeople has made, so the values set
        // here replace those it came with.
        var controller = mind.Get<SmartHumanoidController>();
        controller.MeleeAttackDistance = 5;
        controller.AnimationController.LookAtWeights.weight = 0;            // it has no neck
        controller.AnimationController.SmashPrefab = Blasts.Fists;
        return mind;
    });

    static readonly Template fists = new("Robot's fists", static () =>
    {
        var punches = Armoury.Fists(24, 2, reach: 1.9f);
        punches.Transform.LocalScale = new(Size);
        return new SceneObject("Fists") { new WeaponForSmartHumanoidNPC(), punches };
    });

    static SceneObject Build()
    {
        var skeleton = RobotGraph.Clips.Skeleton;
        // Both are put into the scene and handed to Transformer, which must hold the very objects
        // that stand there.
        var (look, change) = (RobotModel.Standing(), RobotModel.Changing());
        // Serves as MainCollider, too, so it has to be one object. Its centre lies at half its
        // height, 3.7 / 2 = 1.85, which puts its lower end at 0, where the feet are.
        var body = new CapsuleCollider(0.8f, 3.7f) { Centre = new(0, 1.85f, 0) };
        return new SceneObject("Robot", layer: Layers.Character, tag: "Robot")
        {
            new Body { Mass = plan.Mass }, body, new Walker(),
            new Animator(skeleton, RobotGraph.Value) { Mode = AnimatorMode.Step },
            new Agent(AgentKind.People), new HeavySteps(),
            new SpecificNPCLinks { SmartActionType = ActionType.Agressive, UsingWeapons = fists },
            new HumanoidStatusNPC
            {
                Faction = Faction.Transformer, Health = new() { Name = "Health", Max = 500 },
                Defence = Armour(), ExperienceForAKill = 200, NpcShootVectorOffset = new(0, 2.4f, 0),
                MainCollider = body, Ragdollable = false, IsTransformer = true, Ragdoll = RobotModel.Lying, RagdollDestroyTime = 15,
            },
            new HumanoidNPC
            {
                QuietControllerType = NPCControllerType.Simple,
                Controllers = [new(NPCControllerType.Simple, standing), new(NPCControllerType.Smart, disturbed)],
            },
            new Transformer { robotModel = look, transformationModel = change },
            skeleton.BuildBones(),
            look, change,
            new SceneObject("Water", position: new(0, 1, 0), layer: Layers.WaterSensor)
            {
                new SphereCollider(0.25f) { IsTrigger = true },
                new CharacterWaterSensor { DepthForDrowning = 3.4f },
            },
        };
    }

    /// <summary>Of robots in both forms.</summary>
    public static Defence Armour()
    {
        // A new one for each caller, so that a change to the defence of one robot leaves the
        // others alone.
        var defence = new Defence();
        defence.SetValue(DamageType.Bullet, 0.4f);
        defence.SetValue(DamageType.MeleeHit, 0.2f);
        defence.SetValue(DamageType.Collision, 0.85f);
        return defence;
    }
}
