/*
 * Checks how factions stand to one another and to the player, and how crimes move the player's
 * values. Each test opens a session whose scene holds just a pool and a FactionsManager over a
 * small relation table, and then asks FactionsManager.Instance, so the session has to be open
 * before the first call. Time passes only where a test advances the clock.
 */
namespace Game.Tests;

public sealed class SocietyTests
{
    sealed class Citizen : BaseStatusNPC
    {
        public int Alarms;

        public override void OnStatusAlarm(HitEntity disturber) => Alarms++;
    }

    /// <summary>
    /// Built anew at each read, so no test can hand changed values to the next through it. A pair
    /// that is absent here has to come out neutral, and Police with Civilian must hold in either
    /// order.
    /// </summary>
    static RelationManager Table => new(
        new() { m_Details = [new() { NpcFaction = Faction.Gang, RelationValue = -10 }] },
        new()
        {
            m_Details =
            [
                new() { FirstFaction = Faction.Police, SecondFaction = Faction.Police, TheirRelations = Relations.Friendly },
                new() { FirstFaction = Faction.Police, SecondFaction = Faction.Civilian, TheirRelations = Relations.Friendly },
            ],
        });

    static SceneObject Services() => new("Services") { new PoolManager(), new FactionsManager { m_RelationManager = Table } };

    [Theory]
    [InlineData(Faction.Police, Faction.Police, Relations.Friendly)]
    [InlineData(Faction.NoneFaction, Faction.Player, Relations.Neutral)]
    [InlineData(Faction.Gang, Faction.Player, Relations.Hostile)]
    [InlineData(Faction.Player, Faction.Mafia, Relations.Neutral)]
    [InlineData(Faction.Civilian, Faction.Police, Relations.Friendly)]
    [InlineData(Faction.Yakuza, Faction.Mafia, Relations.Neutral)]
    public void FactionsKnowHowTheyStand(Faction one, Faction other, Relations stand)
    {
        using var play = PlaySession.Open(Services());
        Assert.Equal(stand, FactionsManager.Instance.GetRelations(one, other));
    }

    [Fact]
    public void CrimesMakeThePoliceHostileAndPeaceMakesItForget()
    {
        using var play = PlaySession.Open(Services());
        var factions = FactionsManager.Instance;
        for (int i = 0; i < 11; i++) factions.CommitedACrime();
        // Eleven crimes leave -10, not -11: the value stops at its lower end, and that of the
        // civilians falls along with it.
        Assert.Equal((-10, Relations.Hostile, -10),
            (factions.GetPlayerRelationsValue(Faction.Police), factions.GetRelations(Faction.Police, Faction.Player),
            factions.GetPlayerRelationsValue(Faction.Civilian)));
        play.Advance(seconds: 19);
        Assert.Equal(-10, factions.GetPlayerRelationsValue(Faction.Police));
        // That makes 44 seconds without a crime; after 19 nothing was forgiven yet.
        play.Advance(seconds: 25);
        Assert.Equal(0, factions.GetPlayerRelationsValue(Faction.Police));
    }

    [Fact]
    public void AVictimCostsOneCrimeInEachOfItsLives()
    {
        using var play = PlaySession.Open(Services());
        var pools = PoolManager.Instance;
        var citizen = new Template("Citizen", static () => new SceneObject("Citizen") { new Citizen { Faction = Faction.Civilian } });
        for (int life = 1; life <= 2; life++)
        {
            var victim = pools.GetFromPool<Citizen>(citizen);
            // Three hits on one victim make one crime. After his return to the pool the next one
            // drawn counts again: -1, then -2.
            for (int hits = 0; hits < 3; hits++) FactionsManager.Instance.PlayerAttackHuman(victim);
            pools.ReturnToPool(victim);
            Assert.Equal(-life, FactionsManager.Instance.GetPlayerRelationsValue(Faction.Police));
        }
    }

    [Fact]
    public void OnlyThePoliceForgetsFromRunToRun()
    {
        using var play = PlaySession.Open(Services());
        FactionsManager.Instance.ChangePlayerRelations(Faction.Gang, 5);
        FactionsManager.Instance.ChangePlayerRelations(Faction.Police, -6);
        FactionsManager.Instance.SavePlayerRelations();
        // These services begin the next run. The gang went from -10 to -5 and must still be there,
        // while a fresh table alone would give -10.
        play.World.Add(Services());
        Assert.Equal((-5, 0),
            (FactionsManager.Instance.GetPlayerRelationsValue(Faction.Gang), FactionsManager.Instance.GetPlayerRelationsValue(Faction.Police)));
    }
}
