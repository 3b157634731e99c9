namespace Game.Tests;

public sealed class PoliceTests
{
    /// <summary>They come by car, even into a full street, stop by a hero who stands still and go on by foot. Each keeps his place until he has gone.</summary>
    [Fact]
    public void WantedStarsBringPoliceUntilItCalmsDown()
    {
        using var play = PlaySession.Open("Game");
        var traffic = play.Find<TrafficManager>();
        play.Advance(seconds: 15);
        Assert.Equal(traffic.MaxCountVehicles, play.FindAll<TrafficDriver>().Count);
        Assert.Equal(0, traffic.currentCopsVehicleCount);

        Autopilot? arrived = null;
        for (int i = 0; arrived == null && i < 45; i++)
        {
            if (i % 10 == 0) FactionsManager.Instance.ChangePlayerRelations(Faction.Police, PlayerRelations.HostileRelationsTreshold);       // or they forget him
            play.Advance(seconds: 2);
            arrived = play.FindAll<Autopilot>().Find(static pilot => pilot.DriverExit);
        }
        Assert.NotNull(arrived);
        Assert.InRange(Vector3.Distance(arrived.Root.Transform.Position, PlayerManager.Instance.Player.Transform.Position), 1, 22);
        Assert.Contains(play.FindAll<BaseNPC>(), static npc => npc.StatusNpc.Faction == Faction.Police);
        Assert.InRange(traffic.currentCopsVehicleCount, 1, 20);

        traffic.CalmDownCops();
        Assert.Empty(play.FindAll<Autopilot>());
        Assert.Equal(play.FindAll<BaseNPC>().Count(static npc => npc.StatusNpc.Faction == Faction.Police), traffic.currentCopsVehicleCount);
    }
}
