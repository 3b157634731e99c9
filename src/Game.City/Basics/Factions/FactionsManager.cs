/*
 * Answers how two factions stand and changes how the hero stands with each of them. The points and
 * pairs live in m_RelationManager; this component adds shortcuts for the hero and for equal
 * factions, raises m_RelationChangeEvent after each change made through ChangePlayerRelations, and
 * keeps the hero's points in the profile. On creation it loads those points and then sets the
 * police and its friends to Neutral. A change for the friends of a faction walks the NPC pairs and
 * raises the event once for each friend.
 */
namespace Game.Factions;

/// <summary>Who is whose friend or enemy. Everybody who may attack asks here first.</summary>
public sealed partial class FactionsManager : Component
{
    const string PlayerRelationsFactionsArrayName = "PlayerRelationsFactions", PlayerRelationsValuesArrayName = "PlayerRelationsValues";

    public RelationManager m_RelationManager = new(new(), new());

    /// <summary>The hero stands otherwise with somebody.</summary>
    public GameEvent? m_RelationChangeEvent = new();

    static readonly PerWorld<FactionsManager?> instance = new();

    public static FactionsManager Instance => instance.Needed;

    protected override void Created()
    {
        instance.Value = this;
        // Has to exist before the first Step, which uses it without a null check.
        slowUpdateProc = new(PoliceWarming, WarmingPeriod);
        LoadPlayerRelations();
        // Comes after loading, so that the police and its friends begin at 0 points whatever was
        // loaded.
        ResetPoliceRelations();
    }

    // ---- how two of them stand -----------------------------------------------------------------------------------------

    public Relations GetRelations(Faction entityFaction, Faction targetFaction)
    {
        // Stands before the check for equality, so that two sides of NoneFaction are Neutral and
        // not Friendly.
        if (entityFaction == Faction.NoneFaction || targetFaction == Faction.NoneFaction) return Relations.Neutral;
        if (entityFaction == targetFaction) return Relations.Friendly;
        if (entityFaction == Faction.Player) return GetPlayerRelations(targetFaction);
        if (targetFaction == Faction.Player) return GetPlayerRelations(entityFaction);
        return GetNPCRelations(entityFaction, targetFaction);
    }

    public Relations GetPlayerRelations(Faction faction) => m_RelationManager.GetPlayerRelations(faction).CurrentRelations;
    /// <summary>
    /// Skips the shortcuts of GetRelations: a faction with itself is Neutral here unless a pair in
    /// the list says otherwise.
    /// </summary>
    public Relations GetNPCRelations(Faction firstFac, Faction secondFac) => m_RelationManager.GetNpcRelations(firstFac, secondFac);

    public float GetPlayerRelationsValue(Faction faction) => m_RelationManager.GetPlayerRelations(faction).RelationValue;
    /// <summary>
    /// -10 points give -1 and 10 give 1, but the points have no bounds: -14 gives -1.4.
    /// </summary>
    public float GetPlayerRelationNormalized(Faction faction) => GetPlayerRelationsValue(faction) / PlayerRelations.FriendlyRelationsTreshold;

    // ---- changes -------------------------------------------------------------------------------------------------------

    public void RelationChanged() => m_RelationChangeEvent?.Raise();

    /// <summary>
    /// Adds points, and the stance follows from the sum: at -9, a change of -1 reaches -10 and
    /// makes the faction Hostile.
    /// </summary>
    public void ChangePlayerRelations(Faction faction, float value)
    {
        m_RelationManager.GetPlayerRelations(faction).ChangeRelationValue(value);
        RelationChanged();
    }

    /// <summary>
    /// Overwrites the points with -10, 0 or 10, so whatever had gathered before is lost.
    /// </summary>
    public void ChangePlayerRelations(Faction faction, Relations newRelations)
    {
        m_RelationManager.GetPlayerRelations(faction).CurrentRelations = newRelations;
        RelationChanged();
    }

    /// <summary>The same change for all friends of a faction, itself left out.</summary>
    public void ChangeFriendlyFactionsRelation(Faction rootFaction, Relations newRelations)
        => ForFriendsOf(rootFaction, friend => ChangePlayerRelations(friend, newRelations));

    public void ChangeFriendlyFactionsRelation(Faction rootFaction, float amount)
        => ForFriendsOf(rootFaction, friend => ChangePlayerRelations(friend, amount));

    void ForFriendsOf(Faction rootFaction, Action<Faction> change)
    {
        for (int i = 0; i < m_RelationManager.CountNPCRelations; i++)
        {
            var pair = m_RelationManager.GetNPCRelation(i);
            // A pair of one faction with itself would count the root among its own friends.
            if (pair.TheirRelations != Relations.Friendly || pair.FirstFaction == pair.SecondFaction) continue;
            // The root may stand on either side: for Police, a friendly pair of Civilian and
            // Police yields Civilian.
            var friend = pair.FirstFaction == rootFaction ? pair.SecondFaction
                : pair.SecondFaction == rootFaction ? pair.FirstFaction
                : Faction.NoneFaction;
            if (friend != Faction.NoneFaction) change(friend);
        }
    }

    // ---- from run to run -----------------------------------------------------------------------------------------------

    public void SavePlayerRelations()
    {
        // The two lists run in parallel: a faction and its points share an index.
        List<int> factions = [];
        List<float> values = [];
        m_RelationManager.SavePlayerRelations(factions, values);
        BaseProfile.StoreArray(factions, PlayerRelationsFactionsArrayName);
        BaseProfile.StoreArray(values, PlayerRelationsValuesArrayName);
    }

    public void LoadPlayerRelations()
    {
        var (factions, values) = BaseProfile.ResolvePairs<int, float>(PlayerRelationsFactionsArrayName, PlayerRelationsValuesArrayName);
        if (factions.Length == 0) return;
        // A pair that lacks either half is dropped whole, so that the others stay matched.
        var known = factions.Zip(values).Where(static pair => pair is { First: not null, Second: not null }).ToArray();
        m_RelationManager.LoadPlayerRalationVariables([.. known.Select(static pair => pair.First!.Value)], [.. known.Select(static pair => pair.Second!.Value)]);
    }

    /// <summary>
    /// Touches only the profile: the points in play stay, and a later SavePlayerRelations writes
    /// them again.
    /// </summary>
    public static void ClearPlayerRelations()
    {
        BaseProfile.ClearArray(PlayerRelationsFactionsArrayName);
        BaseProfile.ClearArray(PlayerRelationsValuesArrayName);
    }
}
