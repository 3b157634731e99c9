namespace Game.GlobalComponent.Qwest;

/// <summary>Somebody thinks better of the hero afterwards, or worse.</summary>
public sealed class FactionRelationReward
{
    public Faction Faction;
    public float ChangeRelationValue;
}
