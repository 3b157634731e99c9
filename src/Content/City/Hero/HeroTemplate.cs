/*
 * Builds the hero as a person, for the usual look or for another one from the town. Build first
 * makes the parts that several components share, then the object tree, and only then adds weapons
 * and the left hand's target, which need the finished hero and his bones. Senses and Rope supply
 * child objects. StandIns calls Build too and changes the components it gets back, so each call
 * has to return a hero of its own.
 */
using Game.Mission.Boss;
using RooftopRedline.Engine.Animation;
using RooftopRedline.Engine.Navigation;

namespace RooftopRedline.Content;

/// <summary>The hero: body, skeleton, senses, and everything that he can learn.</summary>
public static class HeroTemplate
{
    const float Height = 1.8f, Radius = 0.3f;           // metres
    const float StrongBones = 0.45f;                    // of what falls and cars do to him: a jump off a house of four storeys can be survived

    public static readonly Template Hero = new("Hero", static () => Build("hero", HeroRagdoll.Ragdoll));

    /// <summary>
    /// Looked up anew at each use, so it belongs to the world that is current then.
    /// </summary>
    static Skeleton Skeleton => World.Current.Assets.Get<ClipSet>("People/clips_move").Skeleton;

    /// <param name="look">The model of somebody who lives here.</param>
    /// <param name="lying">The same, when he has fallen.</param>
    public static SceneObject Build(string look, Template lying)
    {
        var skeleton = Skeleton;
        var bones = Townspeople.Bones(look);
        // The model's own scale counts: at 0.9 he is 1.62 m tall and the capsule's centre lies at
        // 0.81, which keeps its lower end at his soles. The radius stays the same for every look.
        float height = Height * bones.Transform.LocalScale.Y;
        var collider = new CapsuleCollider(Radius, height) { Centre = new(0, height / 2, 0) };
        // The sound source comes back through breath because Player needs the very one that hangs
        // at his mouth.
        var mouth = Panting.Build(out var breath);
        // The spray is used twice as well: Player emits from it as WaterEffect, and it needs a
        // place in the tree below.
        var (spray, model) = (HeroEffects.Spray(), new MovingModel("People/" + look));
        var clothes = look == "hero" ? Wardrobe.For(model, bones) : new StuffHelper();
        // Skipped where the clothes have no place for a hat.
        if (clothes.Placeholders.TryGetValue(SkinSlot.Hat, out var hat)) bones.Bone("head").Add(new HideMe { Models = [hat] });
        // The tag and layer are the same as the robot's. The box of the SuperKick child starts
        // switched off; it reaches from 0.1 to 2.9 m in front of him and from 0.1 to 1.9 m above
        // his soles.
        var hero = new SceneObject("Hero", layer: Layers.Character, tag: "Player")
        {
            new Body { Mass = 75 },
            collider,
            new Walker { SteepestSlope = 0.5f },            // what is steeper is a wall, and climbed
            new Agent(AgentKind.People),
            new Animator(skeleton, HeroGraph.Value) { Mode = AnimatorMode.Step, FeetFeelGround = true },
            new ShootinIKHandler(),
            new AnimationController { advancedSettings = { climbVelocityLow = 12, climbVelocityMedium = 15 } },
            new WeaponController(),
            new Player
            {
                stats = HeroStats.Build(),
                Faction = Faction.Player,
                MainCollider = collider,
                HitEffect = HitEffectType.Blood,
                Defence = { defencePrimitives = { new() { DamageType = DamageType.Collision, DefenceMultiplier = StrongBones } } },
                NpcShootVectorOffset = new(0, 1.3f, 0),
                WaterEffect = spray,
                LandingExplosionPrefab = HeroEffects.Landing,
                TriggerSpeed = 9,           // a hop is no landing
                SwimOffset = -1.35f,        // as deep as he is in the clips
                DriverStatusPrefab = DriverBody.Template,
                Ragdoll = lying,
                RagdollWakeUper = HeroRagdoll.WakeUper,
                SwimSplashes = SoundKit.All("swim_stroke"),
                FlySounds = SoundKit.All("flight_wind_loop"),
                StaminaAduioSource = breath,
            },
            new PlayerInitializer(),
            new PlayerTransformTracker { m_PlayerTransformDecision = BossMinds.KnowsHero },
            new PlayerSetuperHelper(),
            clothes,
            new DontGoThroughThings(),
            new SoundSource { Range = 40 },
            model,
            new NearFade(),
            new CameraTrigger(),
            new Footfalls(bones.Bone("foot.L"), bones.Bone("foot.R")),
            new Exertions(),
            bones,
            Senses(),
            mouth,
            HeroEffects.Leaps(),
            HeroEffects.Flight(),
            new SceneObject("Spray", angles: new(-90, 0, 0)) { spray },
            LevelUp.Build(),
            Rope(bones),
            new SceneObject("SuperKick", position: new(0, 1, 1.5f), layer: Layers.BodySensor, isOn: false)
            {
                new BoxCollider(1.5f, 1.8f, 2.8f) { IsTrigger = true },
                new SuperKick(),
            },
        };
        // Comes after the tree is made, since it is handed the hero together with his bones.
        Armoury.Arm(hero, bones, skeleton);
        // The target for the left hand hangs from the right one, so it moves along with whatever
        // that hand holds.
        var leftHand = new SceneObject("LeftHandOnGun");
        bones.Bone("hand.R").Add(leftHand);
        hero.Get<ShootinIKHandler>().leftIKHandTarget = leftHand.Transform;
        return hero;
    }

    /// <summary>On a layer of their own: they feel water, doors and people, and no shot meets them.</summary>
    static SceneObject Senses()
    {
        // Made before the tree because ClimbingSensors refers to their transforms, while both must
        // also be its children to move with him.
        SceneObject top = new("TopPoint", position: new(0, 1.65f, 0)), bottom = new("BottomPoint", position: new(0, 1, 0));
        return new SceneObject("Senses")
        {
            new SceneObject("Surface", position: new(0, 1, 0), layer: Layers.HeroSensor)
            {
                // At 1 m with a ray of 1.25 it has the same 0.25 to spare beyond his soles as the
                // robot's sensor.
                new SphereCollider(0.25f) { IsTrigger = true },
                new PlayerSurfaceSensor { CheckingRayLenght = 1.25f },
            },
            new SceneObject("Surroundings", position: new(0, 1, 0), layer: Layers.HeroSensor)
            {
                new SphereCollider(4) { IsTrigger = true },
                new CharacterSensor(),
            },
            new SceneObject("Climbing")
            {
                new ClimbingSensors
                {
                    // The two points lie 1.65 and 1 m above his soles, and the layer mask holds
                    // Ground alone.
                    TopPoint = top.Transform, BottomPoint = bottom.Transform, RaycastLength = 0.8f, HookLayerMask = Layers.Ground,
                },
                top,
                bottom,
            },
        };
    }

    /// <summary>
    /// Needs the bones of the same hero, because the hook's place is his right hand.
    /// </summary>
    static SceneObject Rope(SceneObject bones) => new("Rope")
    {
        new Line { Width = 0.04f, Colour = Colour.FromHex(0xF2E6C8) },
        new RopeNamespace.Rope { HookPlaceholder = bones.Bone("hand.R").Transform },
    };
}
