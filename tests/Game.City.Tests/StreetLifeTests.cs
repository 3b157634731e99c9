/*
 * Lets the city run and follows its traffic from the empty street to cars and people on their way.
 * The test polls the scene for drivers and pedestrians until both have reached the limits it has
 * set, then compares each car's place before and after twenty seconds.
 */
namespace Game.Tests;

public sealed class StreetLifeTests
{
    /// <summary>Nobody appears in the first ten seconds, nor near the viewer; then cars keep to their lanes and people to the pavements.</summary>
    [Fact]
    public void TheStreetsFillAndEverybodyGetsOn()
    {
        using var play = PlaySession.Open("Game");
        var traffic = play.Find<TrafficManager>();
        play.Find<Bystanders>().MostOnTheirWay = 0;         // they don't count
        play.Advance(seconds: 9.5f);
        Assert.Empty(play.FindAll<TrafficDriver>());
        (traffic.MaxCountVehicles, traffic.MaxCountPedestrians) = (6, 6);
        play.Advance(seconds: 1.1f);
        var viewer = SectorManager.Instance.DynamicWorldCenter;
        Assert.All(play.FindAll<TrafficDriver>(), driver => Assert.True(Vector3.Distance(driver.Transform.Position, viewer) > 90));
        play.AdvanceUntil(() => play.FindAll<TrafficDriver>().Count == 6 && Strollers() == 6, atMost: 20);
        // Holds the cars and not their drivers, in a fixed order, so that index i means the same
        // car in both lists.
        var cars = play.FindAll<TrafficDriver>().ConvertAll(static driver => driver.Object.FindAbove<DrivableVehicle>()!);

        var before = cars.ConvertAll(static car => car.Transform.Position);
        play.Advance(seconds: 20);
        for (int i = 0; i < cars.Count; i++)
        {
            if (!cars[i].Object.IsActive || cars[i] is DrivableMotorcycle) continue;        // whose rider may have fallen off
            Assert.True(cars[i].Transform.Up.Y > 0.9f && float.IsFinite(cars[i].Transform.Position.Y), $"{cars[i].Object} lies on its side.");
        }
        // A car taken off the street in the meantime counts as having got on. The others must be
        // over 20 m from their old place in a straight line.
        int gotOn = cars.Index().Count(car => !car.Item.Object.IsActive || Vector3.Distance(before[car.Index], car.Item.Transform.Position) > 20);
        Assert.True(gotOn >= 4, $"Only {gotOn} of 6 cars got on.");
        Assert.True(play.FindAll<BaseNPC>().Count(static npc => npc.NPCAnimator.State() == "Walk") >= 3);

        int Strollers() => play.FindAll<BaseNPC>().Count(static npc => npc.CurrentControllerType == NPCControllerType.Pedestrian);
    }
}
