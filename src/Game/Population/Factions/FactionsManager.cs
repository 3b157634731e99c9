/*
 * Answers how two factions stand to each other, out of two lists: NpcRelations holds pairs of
 * factions, PlayerRelations the player's standing with one faction per entry. GetRelations sends a
 * question to the right list. All that concerns the player goes through StandingWith, which adds
 * an entry where none is found, so even a question can lengthen that list. The methods that change
 * something touch only the player's standing, with one faction or, through ForFriendsOf, with its
 * friends.
 */
namespace Game.Factions;

/// <summary>Who is whose friend or enemy. Everybody who may attack asks here first.</summary>
public sealed partial class FactionsManager : Component
{
    public List<NpcRelations> NpcRelations = [];
    public List<PlayerRelations> PlayerRelations = [];

    static readonly PerWorld<FactionsManager?> instance = new();

    public static FactionsManager Instance => instance.Value ?? throw new InvalidOperationException("FactionsManager is not initialized");

    protected override void Created() => instance.Value = this;

    protected override void Destroyed() => instance.Value = null;

    public Relations GetRelations(Faction entityFaction, Faction targetFaction)
    {
        // Must come before the test for equality: two without a faction are Neutral to each other,
        // not Friendly.
        if (entityFaction == Faction.NoneFaction || targetFaction == Faction.NoneFaction) return Relations.Neutral;
        if (entityFaction == targetFaction) return Relations.Friendly;
        if (entityFaction == Faction.Player) return GetPlayerRelations(targetFaction);
        if (targetFaction == Faction.Player) return GetPlayerRelations(entityFaction);
        return GetNPCRelations(entityFaction, targetFaction);
    }

    public Relations GetPlayerRelations(Faction faction) => StandingWith(faction).CurrentRelations;

    public float GetPlayerRelationsValue(Faction faction) => StandingWith(faction).RelationValue;

    /// <summary>
    /// The first pair that fits decides, and without one the answer is Neutral. A faction asked
    /// about itself is Friendly here only if the list says so, unlike in GetRelations.
    /// </summary>
    public Relations GetNPCRelations(Faction firstFac, Faction secondFac)
    {
        foreach (var pair in NpcRelations)
            if (pair.Joins(firstFac, secondFac)) return pair.TheirRelations;
        return Relations.Neutral;
    }

    public void ChangePlayerRelations(Faction faction, float value) => StandingWith(faction).RelationValue += value;

    public void ChangePlayerRelations(Faction faction, Relations newRelations) => StandingWith(faction).CurrentRelations = newRelations;

    /// <summary>The same change for all friends of a faction, itself left out.</summary>
    public void ChangeFriendlyFactionsRelation(Faction rootFaction, Relations newRelations)
        => ForFriendsOf(rootFaction, friend => ChangePlayerRelations(friend, newRelations));

    public void ChangeFriendlyFactionsRelation(Faction rootFaction, float amount)
        => ForFriendsOf(rootFaction, friend => ChangePlayerRelations(friend, amount));

    void ForFriendsOf(Faction rootFaction, Action<Faction> change)
    {
        foreach (var pair in NpcRelations)
        {
            // A pair of a faction with itself would otherwise make the root its own friend and
            // change it too.
            if (pair.TheirRelations != Relations.Friendly || pair.FirstFaction == pair.SecondFaction) continue;
            // Takes the other side of the pair, whichever side the root is on. It goes one step
            // only: if A is a friend of B and B of C, a change for A reaches B but not C.
            var friend = pair.FirstFaction == rootFaction ? pair.SecondFaction : pair.SecondFaction == rootFaction ? pair.FirstFaction : Faction.NoneFaction;
            if (friend != Faction.NoneFaction) change(friend);
        }
    }

    PlayerRelations StandingWith(Faction faction)
    {
        foreach (var known in PlayerRelations)
            if (known.NpcFaction == faction) return known;
        // The new entry is kept in the list, since callers write to what they get and the change
        // would be lost otherwise.
        var stranger = new PlayerRelations { NpcFaction = faction };
        PlayerRelations.Add(stranger);
        return stranger;
    }
}
