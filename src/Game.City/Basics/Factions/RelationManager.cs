/*
 * Keeps the hero's points and the stances between factions in two working lists, each filled from
 * a list of defaults. The constructor fills both, and the two methods for the defaults can restore
 * either one later. Lookups walk a list in order and append a neutral entry when nothing matches,
 * so the lists grow with use. Saving and loading cover only the hero's points, without the
 * factions in ignoredFactionsToSave.
 */
namespace Game.Factions;

/// <summary>All relations as they are now, and as they are in the beginning. Whoever asks for a stranger makes him known.</summary>
public sealed class RelationManager
{
    static readonly Faction[] ignoredFactionsToSave = [Faction.Police, Faction.Civilian];

    readonly PlayerRelationsList m_DefaultPlayerRaltions, m_PlayerRelationsListVariable = new();
    readonly NpcRelationsList m_DefaultNPCRelations, m_NPCRelationsListVariable = new();

    public RelationManager(PlayerRelationsList heroes, NpcRelationsList others)
    {
        (m_DefaultPlayerRaltions, m_DefaultNPCRelations) = (heroes, others);
        LoadDefaultPlayerRelationValues();
        LoadDefaultNPCRelationValues();
    }

    /// <summary>The police forgets, and with it the people it protects.</summary>
    public IReadOnlyList<Faction> IgnoredFactionToSave => ignoredFactionsToSave;

    public int CountNPCRelations => m_NPCRelationsListVariable.Count;
    public int CountPlayerRelations => m_PlayerRelationsListVariable.Count;
    public NpcRelations GetNPCRelation(int index) => m_NPCRelationsListVariable.Item(index);
    public PlayerRelations GetPlayerRelation(int index) => m_PlayerRelationsListVariable.Item(index);

    /// <summary>
    /// Hands out the live entry, so writing to it changes the relation itself. An unknown faction
    /// starts at 0 points, which is Neutral.
    /// </summary>
    public PlayerRelations GetPlayerRelations(Faction faction)
    {
        foreach (var known in m_PlayerRelationsListVariable.m_Details)
            if (known.NpcFaction == faction) return known;
        var stranger = new PlayerRelations { NpcFaction = faction };
        m_PlayerRelationsListVariable.Add(stranger);
        return stranger;
    }

    /// <summary>
    /// Either order of the two finds the same pair. Asking for an unknown pair adds it, so
    /// CountNPCRelations can rise through a mere question.
    /// </summary>
    public Relations GetNpcRelations(Faction firstFac, Faction secondFac)
    {
        foreach (var pair in m_NPCRelationsListVariable.m_Details)
            if (pair.Joins(firstFac, secondFac)) return pair.TheirRelations;
        m_NPCRelationsListVariable.Add(new() { FirstFaction = firstFac, SecondFaction = secondFac });
        return Relations.Neutral;
    }

    /// <summary>
    /// Entries are copied, not shared, so that changes in play leave the defaults as they were. An
    /// entry handed out earlier no longer belongs to the list after this.
    /// </summary>
    public void LoadDefaultPlayerRelationValues()
    {
        m_PlayerRelationsListVariable.Clear();
        foreach (var known in m_DefaultPlayerRaltions.m_Details)
            m_PlayerRelationsListVariable.Add(new() { NpcFaction = known.NpcFaction, RelationValue = known.RelationValue });
    }

    public void LoadDefaultNPCRelationValues()
    {
        m_NPCRelationsListVariable.Clear();
        foreach (var pair in m_DefaultNPCRelations.m_Details)
            m_NPCRelationsListVariable.Add(new() { FirstFaction = pair.FirstFaction, SecondFaction = pair.SecondFaction,
                TheirRelations = pair.TheirRelations });
    }

    // ---- from run to run -----------------------------------------------------------------------------------------------

    public void SavePlayerRelations(List<int> factions, List<float> values)
    {
        foreach (var known in m_PlayerRelationsListVariable.m_Details)
        {
            if (ignoredFactionsToSave.Contains(known.NpcFaction)) continue;
            factions.Add((int)known.NpcFaction);
            values.Add(known.RelationValue);
        }
    }

    public void LoadPlayerRalationVariables(int[]? factions, float[]? values)
    {
        // Checked before the reset, so that missing arrays leave the present points alone.
        if (factions == null || values == null) return;
        // A faction that the arrays don't name falls back to its default instead of keeping its
        // present points.
        LoadDefaultPlayerRelationValues();
        // Zip stops at the shorter array, and a faction named twice keeps its last value. Ignored
        // factions are skipped here too, should the arrays hold them.
        foreach (var (faction, value) in factions.Zip(values))
            if (!ignoredFactionsToSave.Contains((Faction)faction)) GetPlayerRelations((Faction)faction).RelationValue = value;
    }
}
