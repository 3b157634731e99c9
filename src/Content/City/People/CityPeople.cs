/*
 * Turns a table of kinds of people into templates, and hands these out singly by name or as
 * weighted mixes for the streets. The rows of All feed two dictionaries: living bodies by name,
 * fallen ones by look. Build makes a living body from its row and gives it three controllers that
 * every row shares: Quiet makes the two calm ones, Disturbed the one that fights and flees.
 * Phrases are kept once for each voice, so people with the same voice share them.
 */
using RooftopRedline.Engine.Animation;
using RooftopRedline.Engine.Navigation;

namespace RooftopRedline.Content;

/// <summary>Who lives in the city, as the streets take them from the pool.</summary>
public static class CityPeople
{
    /// <summary>
    /// Name is the key for TemplateOf, FactionOf and Of, so it must be unique; Look may repeat, as
    /// "builder" does for Builder and QuarryHand. The last number is the share in Mix. Where it is
    /// left out it is 0, and that kind comes only when asked for by name, as VelvetTailor does.
    /// This field must stay above the dictionaries, since static initialisers run from top to
    /// bottom and those read it.
    /// </summary>
    public static readonly Person[] All =
    [
        new("Student", "student", "walk_happy", Faction.Civilian, 45, ActionType.Coward, 8) { SprintTime = 10 },
        new("Surfer", "surfer", "walk", Faction.Civilian, 60, ActionType.Coward, 7),
        new("OfficeWoman", "office_woman", "walk_busy", Faction.Civilian, 50, ActionType.Coward, 8) { Voice = "woman" },
        new("Businessman", "businessman", "walk_busy", Faction.Civilian, 50, ActionType.Coward, 7) { SprintTime = 5 },
        new("Grandmother", "grandmother", "walk_old", Faction.Civilian, 55, ActionType.Neutral, 6) { Voice = "old", Kit = WeaponKits.ShoppingBag },
        new("Grandfather", "grandfather", "walk_old", Faction.Civilian, 45, ActionType.Coward, 6) { Voice = "old", SprintTime = 2 },
        new("Tourist", "tourist", "walk_happy", Faction.Civilian, 50, ActionType.Coward, 9) { SprintTime = 6 },
        new("Builder", "builder", "walk_tired", Faction.Civilian, 85, ActionType.Coward, 7) { Voice = "tough" },
        new("Jogger", "jogger", "run", Faction.Civilian, 55, ActionType.Coward, 7) { Voice = "woman", SprintTime = 20 },
        new("Waiter", "waiter", "walk", Faction.Civilian, 50, ActionType.Coward, 7),
        new("Artist", "artist", "walk_happy", Faction.Civilian, 45, ActionType.Coward, 6) { Voice = "woman" },
        new("Skater", "skater", "walk_proud", Faction.Civilian, 45, ActionType.Coward, 7) { SprintTime = 12 },
        new("Mechanic", "mechanic", "walk_tired", Faction.Civilian, 80, ActionType.Neutral, 4),
        new("Swimmer", "bather_trunks", "walk", Faction.Civilian, 60, ActionType.Coward),
        new("LifeGuard", "bather_red", "walk_happy", Faction.Civilian, 60, ActionType.Coward) { Voice = "woman" },
        new("SunWorshipper", "bather_two_piece", "walk_happy", Faction.Civilian, 50, ActionType.Coward) { Voice = "woman" },
        new("EarlyBather", "bather_striped", "walk_proud", Faction.Civilian, 50, ActionType.Coward) { Voice = "old" },
        new("WinterBather", "bather_cap", "walk_old", Faction.Civilian, 55, ActionType.Neutral) { Voice = "old" },
        new("VelvetRunner", "gang_runner", "walk_busy", Faction.Gang, 65, ActionType.Agressive, 3)
            { Kit = WeaponKits.StreetFists, Experience = 35, SprintTime = 1.5f },
        new("VelvetDriver", "gang_driver", "walk", Faction.Gang, 65, ActionType.Agressive, 2)
            { Voice = "woman", Kit = WeaponKits.StreetPistol, Experience = 45 },
        new("VelvetPillow", "gang_bruiser", "walk_proud", Faction.Gang, 90, ActionType.Agressive, 1)
            { Voice = "tough", Kit = WeaponKits.StreetBat, Experience = 70, Defence = [(DamageType.MeleeHit, 0.15f)] },
        new("VelvetTailor", "gang_boss", "walk_proud", Faction.Gang, 155, ActionType.Agressive)
            { Voice = "tough", Kit = WeaponKits.StreetSewing, Experience = 110 },
        new("QuarryHand", "builder", "walk_tired", Faction.Rednecks, 75, ActionType.Agressive)
            { Voice = "tough", Kit = WeaponKits.StreetBat, Experience = 55, Cloth = new(1, 0.9f, 0.74f) },
        new("QuarryForeman", "mechanic", "walk_proud", Faction.Rednecks, 105, ActionType.Agressive)
            { Voice = "tough", Kit = WeaponKits.QuarryDoorbell, Experience = 90, Cloth = new(1, 0.9f, 0.74f) },
        new("OmbrellGuard", "businessman", "walk_proud", Faction.Mafia, 90, ActionType.Agressive)
            { Kit = WeaponKits.OmbrellRevolver, Experience = 85, Cloth = new(0.8f, 0.86f, 1) },
        new("Officer", "police_officer", "walk_proud", Faction.Police, 80, ActionType.Agressive, 1)
            { Kit = WeaponKits.PolicePistol, Experience = 15, Defence = [(DamageType.Bullet, 0.1f)] },
    ];

    /// <summary>
    /// Radius of the sphere in Disturbed. It stays the same whatever size is passed there; only the
    /// feelers grow.
    /// </summary>
    const float Sight = 25;                 // metres

    /// <summary>
    /// The controller is made inside the lambda, so each run of it yields a controller of its own
    /// instead of one that several bodies would share.
    /// </summary>
    static readonly Template pedestrian = new("Pedestrian", static () => Quiet("Pedestrian", new PedestrianHumanoidController()));
    static readonly Template standing = new("Standing", static () => Quiet("Standing", new SimpleHumanoidController()));
    /// <summary>
    /// FightGraph.Value is read when the lambda runs, not when this class is initialised, so the
    /// graph is that of the world then current.
    /// </summary>
    static readonly Template disturbed = new("Disturbed", static () => Disturbed(FightGraph.Value));

    /// <summary>
    /// Two rows with the same name would make ToDictionary throw, and the whole class would then
    /// fail to initialise.
    /// </summary>
    static readonly Dictionary<string, Template> templates =
        All.ToDictionary(static person => person.Name, static person => new Template(person.Name, () => Build(person)));
    /// <summary>
    /// Keyed by look, not by name: QuarryHand and Builder fall as the same "builder" body. Without
    /// Distinct the shared looks would be duplicate keys and ToDictionary would throw.
    /// </summary>
    static readonly Dictionary<string, Template> fallen = All.Select(static person => person.Look).Distinct()
        .ToDictionary(static look => look, static look => new Template(look + " lying", () => Townspeople.Fallen(look)));

    /// <summary>
    /// Asks for clips and meshes before the first person is built. A new row in All needs no change
    /// here, but a new clip set does.
    /// </summary>
    public static void ReadAhead(Assets assets)
    {
        assets.ReadAhead<ClipSet>("People/clips_move", "People/clips_fight", "People/clips_vehicles", "People/clips_city");
        // The hero has no row in All, so his mesh is named by hand. Distinct keeps a look that
        // several rows share from being asked for twice.
        assets.ReadAhead<Mesh>(["People/hero", .. All.Select(static person => "People/" + person.Look).Distinct()]);
    }

    /// <summary>
    /// A name without a row in All throws KeyNotFoundException.
    /// </summary>
    public static Template TemplateOf(string name) => templates[name];

    /// <summary>
    /// Searches the table from the top at each call. The name must be in it: Find gives null
    /// otherwise, and reading Faction from that throws.
    /// </summary>
    public static Faction FactionOf(string name) => Array.Find(All, person => person.Name == name)!.Faction;

    /// <summary>Everybody of these factions, as often as he is to be seen.</summary>
    public static PrefabDistribution Mix(params Faction[] factions) => new()
    {
        Chances = [.. from person in All where person.StreetShare > 0 && factions.Contains(person.Faction)
                      select new PrefabDistribution.Chance(templates[person.Name], person.StreetShare)],
    };

    /// <summary>Each of these as often as the others.</summary>
    public static PrefabDistribution Of(params string[] names)
        => new() { Chances = [.. names.Select(static name => new PrefabDistribution.Chance(templates[name], 1))] };

    /// <summary>
    /// Order matters here. Townspeople.Build must come first, for the model, the collider and the
    /// bones are looked up in what it returns, and Bone throws if the skeleton lacks "hand.R".
    /// Later steps in turn look up components added by earlier ones.
    /// </summary>
    static SceneObject Build(Person person)
    {
        var body = Townspeople.Build(person.Look, person.Walk);
        body.Get<MovingModel>().Tint = person.Cloth;
        // Only the kinds of damage listed in the row are set, such as Bullet at 0.1 for an
        // Officer. Most rows list none and leave the new Defence as it is.
        var defence = new Defence();
        foreach (var (kind, share) in person.Defence) defence.SetValue(kind, share);
        body.Add(new Agent(AgentKind.People));
        body.Add(new IgnoreCollision());
        body.Add(new SpecificNPCLinks
        {
            SmartActionType = person.Temper, SmartSprintTime = person.SprintTime,
            UsingWeapons = person.Kit, RightHand = body.Bone("hand.R"),
        });
        // Health is a new stat for each body, so a blow to one Tourist leaves the others alone.
        // The ragdoll is found by look, and every look in All has an entry in fallen.
        body.Add(new HumanoidStatusNPC
        {
            Faction = person.Faction,
            Health = new() { Name = "Health", Max = person.Health },
            Defence = defence,
            ExperienceForAKill = person.Experience,
            NpcShootVectorOffset = new(0, 1.3f, 0),
            MainCollider = body.Get<Collider>(),
            Ragdoll = fallen[person.Look],
            RagdollWakeUper = HeroRagdoll.WakeUper,
            RagdollDestroyTime = 12,
        });
        // The bar needs the Health of the status component, so that must be on the body by now. It
        // also hangs on the bone "head", without which Bone throws.
        HealthBar.Add(body, person, body.Get<HumanoidStatusNPC>().Health);
        var voice = Voice(person.Voice);
        // Everyone with the same voice has the same phrases, so a pitch drawn for each body tells
        // them apart.
        body.Add(new SoundSource { Range = 35, Pitch = World.Current.Random.Between(0.92f, 1.1f) });
        body.Add(voice);
        // The type beside each template is what others go by: Panic counts those on Smart as
        // running already and makes only the rest flee.
        body.Add(new HumanoidNPC
        {
            NPCPhrases = voice,
            Controllers =
            [
                new(NPCControllerType.Simple, standing),
                new(NPCControllerType.Pedestrian, pedestrian),
                new(NPCControllerType.Smart, disturbed),
            ],
        });
        // The mark looks up the HumanoidNPC of this body when it is created, so it is added after
        // that component.
        if (person.Faction == Faction.Police) HunterMark.AddTo(body);
        // The sensor sits 1 above the body's origin with a radius of 0.25, so water has to reach
        // at least 0.75 before it touches. As a trigger it pushes nothing.
        body.Add(new SceneObject("Water", position: new(0, 1, 0), layer: Layers.WaterSensor)
        {
            new SphereCollider(0.25f) { IsTrigger = true },
            new CharacterWaterSensor(),
        });
        return body;
    }

    /// <summary>
    /// The name of each type is also part of a sound name, see Phrases: renaming one, or adding one
    /// here, calls for matching sounds in each voice.
    /// </summary>
    static readonly (TalkingObject.PhraseType Type, float Chance)[] phrases =
    [
        (TalkingObject.PhraseType.Greeting, 0.35f), (TalkingObject.PhraseType.Alarm, 0.5f),
        (TalkingObject.PhraseType.RunOut, 0.7f), (TalkingObject.PhraseType.Attack, 0.5f),
    ];

    /// <summary>What each voice says, for all who have it.</summary>
    static readonly PerWorld<Dictionary<string, TalkingObject.Phrase[]>> voices = new(static () => []);

    /// <summary>
    /// The component is new for each body, but its array of phrases is the shared one. Changing an
    /// entry for one person would change it for all with that voice.
    /// </summary>
    static TalkingObject Voice(string name)
    {
        if (!voices.Value.TryGetValue(name, out var known)) voices.Value.Add(name, known = Phrases(name));
        return new() { Phrases = known };
    }

    /// <summary>
    /// Voice and type in lower case make the sound name: "woman" with RunOut asks for
    /// "woman_runout".
    /// </summary>
    static TalkingObject.Phrase[] Phrases(string voice)
        => [.. from phrase in phrases
            select new TalkingObject.Phrase(phrase.Type, phrase.Chance, SoundKit.All($"{voice}_{phrase.Type.ToString().ToLowerInvariant()}"))];

    /// <summary>
    /// Builds the object around a controller that the caller has made, and changes that controller,
    /// so each call needs a fresh one.
    /// </summary>
    internal static SceneObject Quiet(string name, SimpleHumanoidController controller)
    {
        controller.ObstacleSensor = new DummyNPCSensor();
        // A graph that the caller has already set is kept; only without one do the legs come from
        // StreetGraph.
        controller.AnimatorWithController ??= StreetGraph.Value;
        return new SceneObject(name, layer: Layers.BodySensor)
        {
            new BoxCollider(0.5f, 1, 0.7f) { IsTrigger = true, Centre = new(0, 1, 0.75f) },
            controller.ObstacleSensor,
            controller,
        };
    }

    /// <summary>Eyes all around, and three feelers for whoever comes in his way: round walls leads his route, and shying from them he never got there.</summary>
    /// <param name="size">Times a person's.</param>
    internal static SceneObject Disturbed(AnimationGraph graph, float size = 1)
    {
        var voice = new SoundSource { Range = 60 };
        // The animation and weapon controllers set here are the very ones added to the object
        // below, and so is the voice. Replace one in both places, or the controller would steer a
        // part that isn't on the body.
        var controller = new SmartHumanoidController
        {
            AnimatorWithController = graph, AnimationController = new(), WeaponController = new() { WeaponAudio = voice },
        };
        return new SceneObject("Disturbed", layer: Layers.BodySensor)
        {
            controller, controller.AnimationController, controller.WeaponController, voice,
            new SphereCollider(Sight) { IsTrigger = true },
            new NPCSensor { SmartNpcController = controller },
            Feeler(HumanoidSensorType.Front, new(0, 1, 0.8f)),
            Feeler(HumanoidSensorType.Right, new(0.65f, 1, 0.5f)),
            Feeler(HumanoidSensorType.Left, new(-0.65f, 1, 0.5f)),
        };

        // Place and box grow together: at size 2 the front feeler lies at (0, 2, 1.6) and its box
        // takes 1, 2 and 1.4. The trigger passes its side to the controller shared by all three.
        SceneObject Feeler(HumanoidSensorType side, Vector3 place) => new(side.ToString(), layer: Layers.BodySensor)
        {
            new BoxCollider(0.5f * size, size, 0.7f * size) { IsTrigger = true, Centre = place * size },
            new SmartHumanoidCollisionTrigger { SensorType = side, HumanoidController = controller },
        };
    }
}
