namespace Game.Factions;

public sealed partial class FactionsManager
{
    readonly List<HitEntity> victimsList = [];          // each one costs a crime only once in its life

    public double lastCrimeTime;                        // seconds of game time

    public void CommitedACrime()
    {
        if (GetPlayerRelations(Faction.Police) != Relations.Hostile)
        {
            ChangePlayerRelations(Faction.Police, -1);
            ChangeFriendlyFactionsRelation(Faction.Police, -1);
        }
        lastCrimeTime = Clock.GameTime;
    }

    /// <summary>The hero has hurt somebody. It is a crime if the police cares for such people.</summary>
    public void PlayerAttackHuman(HitEntity victim)
    {
        if (victimsList.Contains(victim) || GetNPCRelations(victim.Faction, Faction.Police) != Relations.Friendly) return;
        victimsList.Add(victim);
        CommitedACrime();
        PoolManager.Instance.AddBeforeReturnEvent(victim.Object, _ => victimsList.Remove(victim));
    }
}
