/*
 * Keeps one MissionBook and one MissionManager per world. Build reads the missions file, logs its
 * faults as errors, and returns the scene object that carries the manager, its helpers and its
 * holders. Where Build hasn't run, Manager makes one over an empty book.
 */
namespace RooftopRedline.Content;

/// <summary>The missions of the city: their places, and who runs them.</summary>
static class MissionServices
{
    const float Reach = 1.2f;                           // metres; the hero senses three more, and five away it may ring again

    static readonly PerWorld<MissionBook> book = new(static () => new());
    static readonly PerWorld<MissionManager> manager = new(Make);

    static readonly Template mark = new("Mission mark", static () => new("Mission mark") { new MarkForMiniMap() }),
        start = new("Mission start", static () => new("Mission start", layer: Layers.Places)
        {
            new SphereCollider(Reach) { IsTrigger = true, Centre = Vector3.UnitY }, new TriggerPoint(), new Hatch(),
        });

    /// <summary>There is one even where nobody has built the city: then it has no missions.</summary>
    public static MissionManager Manager => manager.Value;

    /// <summary>
    /// Like EchoOf, this throws for a mission that isn't in this world's book.
    /// </summary>
    public static MissionWords WordsOf(MissionConfigBase mission) => book.Value.Words[mission];

    public static VictoryEcho EchoOf(MissionConfigBase mission) => book.Value.Echoes[mission];

    public static SceneObject Build()
    {
        var world = World.Current;
        // The book has to be set before Make, which takes its mission list from there. The new
        // manager then replaces any that was made earlier in this world.
        book.Value = new MissionReader(fault => world.Log.Error(fault)).Read(world.Assets.Get<string>("Story/missions"));
        var missions = manager.Value = Make();
        return new("Missions")
        {
            missions, new MissionOnMap(missions), new Homecoming(missions), missions.m_MarkHolder.Object, missions.m_TriggerHolder.Object,
            missions.m_PlayerPosition.Object, missions.m_TeleportPlatform.Object,
        };
    }

    /// <summary>
    /// The holders made here have no parent yet; Build puts them under "Missions".
    /// </summary>
    static MissionManager Make() => new()
    {
        m_MarkObject = mark, m_TriggerPointObject = start, m_MissionsConfigs = book.Value.Missions, m_Variables = new(),
        m_MarkHolder = new SceneObject("Mission marks").Transform, m_TriggerHolder = new SceneObject("Mission starts").Transform,
        m_PlayerPosition = new SceneObject("Hero's place") { new HeroPlace() }.Transform,
        m_TeleportPlatform = new SceneObject("Platform", layer: Layers.ComplexStaticObject, isOn: false)
        {
            new BoxCollider(8, 1, 8) { Centre = new(0, -0.5f, 0) },
        }.Transform,
    };
}
