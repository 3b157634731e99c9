/*
 * Sets up a session with one hero on flat ground, for tests that need him without a full scene.
 * The constructor hands PlaySession.Open a function that builds him, the services and whatever the
 * test adds, and keeps the hero that was built there. Dispose closes the session.
 */
namespace Game.Tests;

/// <summary>The real hero, with all that belongs to him and what he has bought after some hours, alone on an empty plain.</summary>
sealed class HeroStage : IDisposable
{
    public readonly PlaySession Play;
    public readonly SceneObject Hero;

    public HeroStage(float height = 0, ISaveFile? store = null, Func<SceneObject[]>? things = null, Achievement[]? goals = null)
    {
        var hero = HeroTemplate.Hero;
        // Set inside the function below, so it is there only after Open has run that.
        SceneObject? built = null;
        Play = PlaySession.Open(() =>
        {
            built = hero.Build("Hero");
            // The ground is 2 high around y = -1, so its top lies at 0 and height counts from
            // there.
            built.Transform.Position = new(0, height, 0);
            var services = new SceneObject("Services") { new PoolManager(), new GameManager(), new SectorManager(), new FactionsManager(),
                new GameEventManager() };
            foreach (var goal in goals ?? []) services.Add(new SceneObject("Goal") { goal });
            return
            [
                new("Ground", position: new(0, -1, 0), layer: Layers.Terrain) { new BoxCollider(2000, 2, 2000) },
                services, .. LastingServices.Build(), GameCamera.Build(built.Transform, new(0, 2, -4)), .. WeaponServices.Build(),
                .. HeroServices.Build(), GameScreens.Build(), built, .. things?.Invoke() ?? [],
            ];
        }, store);
        Hero = built!;
        // Weapons that the given store already holds stay as they are.
        if (PlayerStoreProfile.CurrentLoadout.Weapons.Count == 0) BeginnerKit.Give();
    }

    public Player Player => Hero.Get<Player>();

    public void Dispose() => Play.Dispose();
}
