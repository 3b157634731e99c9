namespace Game.GlobalComponent;

/// <summary>Knows whether the hero travels below the city.</summary>
public sealed class MetroManager : Component
{
    static readonly PerWorld<MetroManager?> instance = new();

    public bool InMetro;

    public static bool InstanceExists => instance.Value.IsAlive;
    public static MetroManager Instance => instance.Needed;

    protected override void Created() => instance.Value = this;
}
