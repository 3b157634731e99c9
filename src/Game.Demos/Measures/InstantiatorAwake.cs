/// <summary>Puts a copy of something below itself as soon as it exists.</summary>
public sealed class InstantiatorAwake : Component
{
    public Template? Prefab;

    protected override void Created()
    {
        if (Prefab != null) World.Instantiate(Prefab, Transform.Position, Transform.Rotation, Object);
    }
}
