/*
 * Builds the robot that the player can be, and the car into which he folds. Build makes the bones,
 * both models and the colliders first, because Transformer, Player and the object tree refer to
 * the same instances. Movement and Senses supply further parts, and Arm runs last, since it looks
 * up a component on the assembled hero. Body and senses are measured in his true metres, whereas
 * fists and guns are made at a person's size and then scaled by Size.
 */
using Game.Mission.Boss;
using RooftopRedline.Engine.Animation;
using RooftopRedline.Engine.Navigation;

namespace RooftopRedline.Content;

/// <summary>The hero as a robot who folds into a car.</summary>
public static class HeroRobot
{
    const float Height = 3.7f, Radius = 0.8f;           // metres
    const float Size = 2;                               // times a person's
    public const float Toughness = 4;                        // the same, of his health
    const float Reach = 1.9f;                           // metres, at a person's size

    /// <summary>
    /// A copy of another car's plan under a name of its own, with no colours and a street share of
    /// 0. It has to stand above Car, since static fields are filled in the order of the text.
    /// </summary>
    static readonly VehiclePlan plan = CityCars.Brassneck with { Name = "Brassneck off duty", Colours = [], StreetShare = 0 };

    public static readonly Template Hero = new("HeroRobot", Build);

    public static readonly Template Car = CarTemplates.Car<DrivableCarForTransformer>(plan);

    static SceneObject Build()
    {
        var skeleton = RobotGraph.Clips.Skeleton;
        var bones = skeleton.BuildBones();
        var (look, change) = (RobotModel.Standing(), RobotModel.Changing());
        look.Add(new NearFade { HeadHeight = Height - 0.3f, Gone = 1.2f, Whole = 2 });
        // The origin lies at his soles, so the centre is at half the height: 1.85 m for 3.7.
        var body = new CapsuleCollider(Radius, Height) { Centre = new(0, Height / 2, 0) };
        // As tall as the car less its clearance. The Room object below lifts it to half of height
        // plus clearance, so it runs from the clearance up to the roof: with 1.5 and 0.3 it would
        // be 1.2 tall, centred at 0.9, and reach from 0.3 to 1.5.
        var room = new BoxCollider(plan.Size.X, plan.Size.Y - CarTemplates.Clearance, plan.Size.Z);
        var transformer = new Transformer
        {
            robotModel = look, transformationModel = change, transformationCollider = room, carPrefab = Car, isPlayer = true,
        };
        var hero = new SceneObject("HeroRobot", layer: Layers.Character, tag: "Player")
        {
            new Body { Mass = plan.Mass }, body, new Walker(), new Agent(AgentKind.People),
            new Animator(skeleton, RobotHeroGraph.Value) { Mode = AnimatorMode.Step },
            Movement(),
            new WeaponController(),
            new Player
            {
                IsTransformer = true,
                Transformer = transformer,
                stats = HeroStats.Build(Toughness),
                Defence = Robots.Armour(),
                Faction = Faction.Player,
                MainCollider = body,
                HitEffect = HitEffectType.Sparks,
                NpcShootVectorOffset = new(0, 2.4f, 0),
                UseSuperLandingExplosion = true,
                LandingExplosionPrefab = Blasts.HeavyFeet,
                TriggerSpeed = 9,
                DriverStatusPrefab = DriverBody.Template,
                Ragdoll = RobotModel.Lying,
            },
            new PlayerInitializer(),
            new PlayerTransformTracker { m_PlayerTransformDecision = BossMinds.KnowsHero },
            new PlayerSetuperHelper
            {
                CameraModeType = Modes2.Type.ThirdPerson, CollisionConfigName = "Transformer", TransformationControlsPanels = [ControlsType.Car],
            },
            new StuffHelper(),
            new DontGoThroughThings(),
            RobotModel.Steps(out var dust), dust, new Entrance { Landing = "LandHard" },
            new SoundSource { Range = 60 },
            transformer,
            bones, look, change,
            new SceneObject("Room", position: new(0, (plan.Size.Y + CarTemplates.Clearance) / 2, 0), layer: Layers.BigDynamic) { room },
            Senses(),
        };
        Arm(hero, bones);
        return hero;
    }

    static AnimationController Movement()
    {
        // One object serves all three looks, so a change to it would show in each of them.
        var still = new LookAtWeights { weight = 0 };       // it has no neck
        return new()
        {
            advancedSettings =
            {
                IdlelookAtWeights = still, AimlookAtWeights = still, FlyAimlookAtWeights = still, crouchHeightFactor = 1, GunArm = "arm.R",
            },
            Bearing = { SquatDepth = 0.6f, Deepest = 0.7f },
            EnableClimbOverObstacles = false,
            useSuperheroLandings = true,
            airSpeed = 8,
            SmashPrefab = Blasts.HeavyFists,
            SmashOffset = new(0, 0, 1.6f),
        };
    }

    /// <summary>His head has to be under water before he drowns.</summary>
    static SceneObject Senses() => new("Senses")
    {
        new SceneObject("Surface", position: new(0, Height - 0.5f, 0), layer: Layers.HeroSensor)
        {
            // It sits at 3.2 m. The ray is 3.45 long, 0.25 more than that height, so pointing down
            // it would end just below his soles.
            new SphereCollider(0.25f) { IsTrigger = true },
            new PlayerSurfaceSensor { CheckingRayLenght = Height - 0.25f },
        },
        new SceneObject("Surroundings", position: new(0, 1.5f, 0), layer: Layers.HeroSensor)
        {
            new SphereCollider(4) { IsTrigger = true },
            new CharacterSensor { Reach = 1.8f },
        },
    };

    /// <summary>His fists, and two guns that look like toys in his hand and never run out.</summary>
    static void Arm(SceneObject hero, SceneObject bones)
    {
        // Reach goes in at a person's size and the scale comes afterwards, so a reach already
        // doubled here would be counted twice.
        var fists = Armoury.Fists(60, 0.5f, Reach);
        fists.Transform.LocalScale = new(Size);
        hero.Add(fists);
        // At rest his arm hangs down.
        var hand = new SceneObject("WeaponsPlaceholder", position: new(0, -0.34f, 0.05f), scale: new(Size)) { new SoundSource { Range = 90 } };
        // The holder faces down along the hanging arm. The two directions stand at right angles,
        // so there is a rotation to read; parallel ones would not define one.
        hand.Transform.LocalRotation = Rotations.Looking(-Vector3.UnitY, Vector3.UnitZ)!.Value;
        bones.Bone("hand.R").Add(hand);
        var controller = hero.Get<WeaponController>();
        controller.AudioSource = hand.Get<SoundSource>();
        // This replaces the whole list. The fists sit under None, and the Melee slot is left
        // without a weapon.
        controller.WeaponSet.Slots =
        [
            new() { WeaponSlotType = WeaponSlotTypes.None, WeaponInstance = fists.Get<MeleeWeapon>() },
            new() { WeaponSlotType = WeaponSlotTypes.Melee },
            Carry(WeaponSlotTypes.Main, HeavyGuns.Carousel),
            Carry(WeaponSlotTypes.Heavy, HeavyGuns.CorkGun),
        ];

        WeaponSlot Carry(WeaponSlotTypes type, Template weapon)
        {
            // Both guns are built at once, hang from the same hand and take on its double size.
            // They start switched off, and each slot keeps the built gun beside its template.
            var gun = hand.Add(weapon.Build());
            gun.IsOn = false;
            gun.Get<RangedWeapon>().IsFiniteAmmo = false;
            return new() { WeaponSlotType = type, WeaponPrefab = weapon, WeaponInstance = gun.Get<Weapon>(), Placeholder = hand };
        }
    }
}
