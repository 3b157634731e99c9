/*
 * Sets up a test scene: a flat floor, the hero with all services he needs, a ring of enemies and a
 * target that measures damage. Build is an iterator, so its steps run in order as the scene takes
 * the objects. The hero is made first, because the camera needs his transform, but he is handed
 * over only after the services, the camera and the screens.
 */
using RooftopRedline.Engine.Navigation;
using RooftopRedline.Engine.Ui;
using UprightBar = Game.Character.Extras.HealthBar;

namespace RooftopRedline.Content;

/// <summary>
/// The hero on a plain, with those who want to hurt him and a target that counts what his weapons do. F6 lets him walk by himself to wherever
/// one clicks.
/// </summary>
static class Horde
{
    public static readonly Scene Scene = new("Horde", Build);

    const float Side = 200, Ring = 25;              // metres
    const int Zombies = 9, Worms = 5;

    static IEnumerable<SceneObject> Build()
    {
        DailyBonusesManager.SkipToday();
        var hero = HeroTemplate.Hero.Build("Hero");
        // Agent and controller are there from the start but switched off, so he doesn't walk by
        // himself at first.
        hero.Add(new Agent(AgentKind.People) { IsOn = false });
        hero.Add(new AIController { IsOn = false });
        hero.Add(new WalksByClicks());
        // All three landmarks lie on the same spot, (25, 0, 25); they give the screens something
        // to show.
        Landmark[] places = [.. ((string[])["hospital", "police", "port"])
            .Select(static kind => new Landmark(kind, kind, new(Ring, 0, Ring), default, 0))];
        yield return new("Daylight") { new Daylight { Hour = 18 } };
        // The box is 2 high and centred at -1, so its top lies at 0, where the hero and the
        // enemies stand.
        yield return new("Ground", position: new(0, -1, 0), layer: Layers.Terrain)
        {
            new BoxCollider(Side, 2, Side), new StillModel(Floor()) { CastsShadow = false }, new NavigationSurface(AgentKind.People, Side),
        };
        yield return new("Services") { new PoolManager(), new GameManager(), new SectorManager(), new FactionsManager(), new GameEventManager() };
        foreach (var part in LastingServices.Build()) yield return part;
        var camera = GameCamera.Build(hero.Transform, new(0, 2, -4));
        // The camera has to have a child named Input, or this throws.
        camera.Child("Input")!.Add(new WaypointInput());
        yield return camera;
        foreach (var part in WeaponServices.Build()) yield return part;
        foreach (var part in HeroServices.Build()) yield return part;
        yield return GameScreens.Build(places);
        yield return hero;
        yield return CitySounds.Effects();
        yield return Mark();
        yield return new("Counter") { new ZombieHUD() };
        yield return new Canvas { new UprightBar { PosX = 0.01f, PosY = 0.45f }, new HordeDisplay() };
        yield return new Canvas(order: 2) { new HordeTools() };
        // At 12 m it stands inside the ring of enemies, which has a radius of 25 m.
        yield return new("Target", position: new(0, 0, 12), layer: Layers.Character)
        {
            new CapsuleCollider(0.4f, 1.9f) { Centre = new(0, 0.95f, 0) }, new DPSMeter(), new MovingModel("Courses/cone"),
        };
        for (int i = 0; i < Zombies + Worms; i++)
        {
            // 14 enemies share the circle, so they stand about 25.7 degrees or 11 m apart. The
            // first nine are zombies, the last five worms, so each kind has its own arc.
            float angle = i * MathF.Tau / (Zombies + Worms);
            var place = new Vector3(MathF.Sin(angle), 0, MathF.Cos(angle)) * Ring;
            yield return i < Zombies ? Enemies.Zombie(place) : Enemies.Worm(place);
        }
    }

    /// <summary>Where he has been sent.</summary>
    static SceneObject Mark() => new("Projector", angles: new(90, 0, 0))
    {
        new WorldSprite { IsOn = false }, new RTSProjector { Distance = 0.05f, FovMax = 172, FovMin = 160 },
    };

    static Mesh Floor()
    {
        // The corners lie at height 1 in the object's own space. As the ground sits at -1, the
        // visible floor meets the top of the collider at 0; moving one means moving the other.
        const float half = Side / 2;
        return new MeshBuilder("Plain", World.Current.Graphics.Materials) { Colour = Palette.Cream, Pattern = GroundPattern.Slabs }
            .Face(new(-half, 1, -half), new(-half, 1, half), new(half, 1, half), new(half, 1, -half)).Finish();
    }
}
