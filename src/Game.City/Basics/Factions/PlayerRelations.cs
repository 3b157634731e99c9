namespace Game.Factions;

/// <summary>How the hero stands with one faction. With the police this is also the wanted level.</summary>
public sealed class PlayerRelations
{
    public const float HostileRelationsTreshold = -10, FriendlyRelationsTreshold = 10;
    public const float OneStarWeight = 2;               // points with the police for each wanted star

    public Faction NpcFaction;
    public float RelationValue;

    public Relations CurrentRelations
    {
        get => RelationValue switch
        {
            <= HostileRelationsTreshold => Relations.Hostile,
            >= FriendlyRelationsTreshold => Relations.Friendly,
            _ => Relations.Neutral,
        };
        set => RelationValue = value switch
        {
            Relations.Hostile => HostileRelationsTreshold,
            Relations.Friendly => FriendlyRelationsTreshold,
            _ => 0,
        };
    }

    public void ChangeRelationValue(float amount) => RelationValue += amount;
}
