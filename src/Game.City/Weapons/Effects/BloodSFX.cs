namespace Game.Character.Extras;

/// <summary>What is seen when somebody is struck hard: one of its splashes, or its own particles if it has none.</summary>
public sealed class BloodSFX : Component
{
    const float DestructPrefabTime = 5;         // seconds

    public Template[] BloodSFXPrefabs = [];

    static readonly PerWorld<BloodSFX?> instance = new();

    Particles[] emmiters = [];

    public static BloodSFX? Instance => instance.Living;

    protected override void Created() => (instance.Value, emmiters) = (this, Object.FindEmitters());

    public void Emit(Vector3 pos)
    {
        Transform.Position = pos;
        if (BloodSFXPrefabs.Length == 0) emmiters.EmitOnce();
        else if (PoolManager.Instance.TryGetFromPool(World.Random.Pick(BloodSFXPrefabs), pos, out var splash))
            PoolManager.Instance.ReturnToPoolWithDelay(splash, DestructPrefabTime);
    }
}
