namespace Game.Factions;

/// <summary>How the factions of the city stand with each other. Name no pair twice.</summary>
public sealed class NpcRelationsList : BaseListScriptable<NpcRelations>;
