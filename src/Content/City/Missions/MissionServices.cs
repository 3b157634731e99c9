namespace RooftopRedline.Content;

/// <summary>The missions of the city: their places, and who runs them.</summary>
static class MissionServices
{
    const float Reach = 1.2f;                           // metres; the hero senses three more, and five away it may ring again

    static readonly PerWorld<MissionManager> manager = new();
    static readonly PerWorld<MissionBook> book = new();

    static readonly Template mark = new("Mission mark", static () => new("Mission mark") { new MarkForMiniMap() }),
        start = new("Mission start", static () => new("Mission start", layer: Layers.Places)
        {
            new SphereCollider(Reach) { IsTrigger = true, Centre = Vector3.UnitY }, new TriggerPoint(), new Hatch(),
        });

    public static MissionManager Manager => manager.Value;

    public static MissionWords WordsOf(MissionConfigBase mission) => book.Value.Words[mission];

    public static SceneObject Build()
    {
        var world = World.Current;
        book.Value = new MissionReader(fault => world.Log.Error(fault)).Read(world.Assets.Get<string>("Story/missions"));
        SceneObject marks = new("Mission marks"), starts = new("Mission starts"), hero = new("Hero's place") { new HeroPlace() },
            platform = new("Platform", layer: Layers.ComplexStaticObject, isOn: false) { new BoxCollider(8, 1, 8) { Centre = new(0, -0.5f, 0) } };
        manager.Value = new()
        {
            m_MarkObject = mark, m_TriggerPointObject = start, m_MarkHolder = marks.Transform, m_TriggerHolder = starts.Transform,
            m_TeleportPlatform = platform.Transform, m_PlayerPosition = hero.Transform, m_MissionsConfigs = book.Value.Missions, m_Variables = new(),
        };
        return new("Missions") { manager.Value, marks, starts, hero, platform };
    }
}
