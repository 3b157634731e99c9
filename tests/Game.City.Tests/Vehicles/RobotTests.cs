/*
 * Plays out the attack of a hostile Transformer car: it comes as traffic, halts, is exchanged for
 * a robot and strikes the hero. Open builds a stage with one road and a TrafficManager whose limit
 * of cars each test picks. Tests that wait for cars build on the spawn cooldown, so they step the
 * clock until something turns up or a limit runs out. Where a car has to come by itself, relations
 * are set to hostile first or the wave is simply awaited; the wrecking test lets no traffic in and
 * takes its robot straight from the pool.
 */
using RooftopRedline.Engine.Navigation;

namespace Game.Tests;

public sealed class RobotTests
{
    /// <summary>
    /// Serves both as the spawn cooldown and as the measure for the time windows below, so the two
    /// can't drift apart.
    /// </summary>
    const float Pause = 15;                 // seconds

    /// <summary>One straight road to the hero, on which only cars come that stand up.</summary>
    static HeroStage Open(int mostCars) => new(things: () =>
    {
        // The two points name each other by index, so the road can be driven both ways along x =
        // 0, from z 99 to z -60.
        var road = new RoadMap();
        road.m_Details.AddRange([new() { Point = new(0, 0, 99), links = [new() { index = 1 }] },
            new() { Point = new(0, 0, -60), links = [new() { index = 0 }] }]);
        return
        [
            new("Ways") { new NavigationSurface(AgentKind.People, 120), new NavigationSurface(AgentKind.Cars, 400) },
            new("Traffic")
            {
                new TrafficManager
                {
                    m_RoadMapPedestrian = new(), m_RoadMapCars = road, MaxCountVehicles = mostCars,
                    TransformerVehiclesPrefab = [Robots.Car], TransformerAutopilotPrefab = Robots.Pilot, TransformerSpawnCooldown = Pause,
                },
            },
        ];
    });

    [Fact]
    public void ACarStopsBeforeTheHeroStandsUpAndGoesForHim()
    {
        using var stage = Open(mostCars: 1);
        var play = stage.Play;
        FactionsManager.Instance.ChangePlayerRelations(Faction.Transformer, Relations.Hostile);
        play.AdvanceUntil(() => play.World.Find<TransformerAutopilot>() != null, atMost: 20);
        Assert.InRange(play.Clock.GameTime, Pause, Pause + 1);
        var car = play.Find<TransformerAutopilot>().Vehicle!;
        // The car is hurt before it stands up, so that the robot's health can show below whether
        // the loss of 50 goes over to him.
        car.GetVehicleStatus().Health.Change(-50);

        play.AdvanceUntil(() => play.World.Find<Transformer>() != null, atMost: 15);
        var robot = play.Find<Transformer>();
        var status = robot.Object.Get<HumanoidStatusNPC>();
        Assert.False(car.Object.IsActive);
        Assert.Equal(status.Health.Max - 50, status.Health.Current);
        Assert.Equal(100, stage.Player.Health.Current);
        status.Provoke(stage.Player);           // nobody hurries him
        var place = robot.Object.Transform.Position;
        // After 3.3 seconds he must still be changing and be on exactly the same spot, though he
        // has been provoked.
        play.Advance(seconds: 3.3f);
        Assert.True(robot.transformating && robot.Object.Transform.Position == place);

        play.AdvanceUntil(() => stage.Player.Health.Current < 100, atMost: 15);
        Assert.False(robot.transformating);
        Assert.False(stage.Hero.IsActive);      // he lies on the ground
    }

    /// <summary>It had attacked him, and the police came because somebody was dead.</summary>
    [Theory]
    [InlineData(Faction.Transformer)]
    [InlineData(Faction.Police)]                        // it comes in place of a patrol
    public void WhoeverWrecksARobotIsNoCriminal(Faction faction)
    {
        using var stage = Open(mostCars: 0);
        stage.Play.Advance(0.5f);
        var robot = PoolManager.Instance.GetFromPool<BaseNPC>(Robots.Robot, new(0, 0, 8), Quaternion.Identity).StatusNpc;
        robot.Faction = faction;
        stage.Play.Advance(0.1f);
        // Both blows are put down to the player, 10 and then 2000, so an attack as well as a kill
        // could have cost him his standing with the police.
        foreach (float damage in (float[])[10, 2000]) robot.OnHit(DamageType.Instant, stage.Player, damage, robot.Transform.Position, Vector3.UnitZ, 0);
        Assert.True(robot.Dead);
        Assert.Equal(0, FactionsManager.Instance.GetPlayerRelationsValue(Faction.Police));
    }

    /// <summary>He hung in it, with his head above the cloth.</summary>
    [Fact]
    public void NoCarStandsUpBelowAnAwning()
    {
        using var stage = Open(mostCars: 1);
        var play = stage.Play;
        FactionsManager.Instance.ChangePlayerRelations(Faction.Transformer, Relations.Hostile);
        var awning = play.World.Add(HeroStage.Block(new(0, 3, 0), new(60, 0.1f, 60)));
        play.AdvanceUntil(() => play.World.Find<TransformerAutopilot>() != null, atMost: 20);
        // Five seconds longer than the first test grants a car to stand up, so finding no robot
        // doesn't just mean that it is too early.
        play.Advance(20);
        Assert.Null(play.World.Find<Transformer>());
        // With the cloth gone a robot must come after all. That proves the awning held him back,
        // and that a refusal isn't final.
        awning.Destroy();
        play.AdvanceUntil(() => play.World.Find<Transformer>() != null, atMost: 15);
    }

    /// <summary>The third one starts the pause, also for a hero who beats each at once.</summary>
    [Fact]
    public void AfterAWaveOfThreeThereIsAPause()
    {
        using var stage = Open(mostCars: 9);
        var play = stage.Play;
        int beaten = 0;
        // Runs to second 28: the first car is due after 15, and a second pause can't be over
        // before 30. The step stands in the loop's head, so the clock also moves on when the body
        // leaves early.
        for (double end = Pause * 2 - 2; play.Clock.GameTime < end; play.Advance(seconds: 0.1f))
        {
            if (play.World.Find<TransformerAutopilot>()?.Vehicle is not { } car) continue;
            // Handing the car back at once makes room for the next, so the count is one of
            // arrivals. The limit of 9 cars can't be what stops it at 3.
            PoolManager.Instance.ReturnToPool(car);
            beaten++;
        }
        Assert.Equal(3, beaten);
        // From second 28 this waits until about 34, which is enough if the pause began with the
        // third car and not with a later moment.
        play.AdvanceUntil(() => play.World.Find<TransformerAutopilot>() != null, atMost: 6);
    }
}
