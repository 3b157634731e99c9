namespace Game.Factions;

/// <summary>How the hero stands with each faction.</summary>
public sealed class PlayerRelationsList : BaseListScriptable<PlayerRelations>;
