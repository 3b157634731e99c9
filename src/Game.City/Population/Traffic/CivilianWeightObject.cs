namespace Game.Traffic;

/// <summary>Stands in a quarter and says who walks there.</summary>
public sealed class CivilianWeightObject : Component
{
    public PrefabDistribution Distribution = new();
}
