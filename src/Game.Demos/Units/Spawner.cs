/// <summary>Makes thousands of objects, and then switches some of them on or off in every frame.</summary>
public sealed class Spawner : Component
{
    public int count = 10_000;
    public required Template Unit;

    const int Toggles = 100;                // a frame

    readonly List<SceneObject> m_Objects = [];

    protected override void Started()
    {
        for (int i = 0; i < count; i++) m_Objects.Add(World.Instantiate(Unit));
    }

    protected override void Frame()
    {
        for (int i = 0; i < Toggles && m_Objects.Count > 0; i++) World.Random.Pick(m_Objects).IsOn ^= true;
    }
}
