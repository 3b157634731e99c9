/*
 * Checks that the police tank hunts a wanted hero, hits him with its shells and leaves him alone
 * once he is no longer wanted. OneStreet builds a stage with a road of two points and a spawn list
 * that holds nothing but that tank; Send then makes the hero wanted and brings the tank onto the
 * road. Send needs the stage to exist, because it goes through the managers that run there. From
 * then on the tests watch the hero's ragdoll, his health and the gun's recharging to learn when a
 * shell has been fired or has struck.
 */
namespace Game.Tests;

public sealed class PoliceTankTests
{
    /// <summary>It comes after him, its turret finds him wherever he stands, and its shells hurt. Nobody is shot at who isn't wanted.</summary>
    [Fact]
    public void HuntsAndShellsTheHeroWhileHeIsWanted()
    {
        using var stage = OneStreet();
        var play = stage.Play;
        var tank = Send(play);
        var hero = stage.Player;

        // A ragdoll means that a shell has knocked him down; when it is null again he is back on
        // his feet.
        play.AdvanceUntil(() => hero.CurrentRagdoll != null, atMost: 8);
        Assert.InRange(Vector3.Distance(tank.Transform.Position, hero.Transform.Position), 10, 18);
        play.AdvanceUntil(() => hero.CurrentRagdoll == null, atMost: 10);
        Assert.InRange(hero.Health.Current, 20, 80);
        Assert.InRange(tank.MainRigidbody.Spin.Length(), 0, 1.2f);     // it has stopped before him

        Beside();
        play.AdvanceUntil(() => Angles.Between(tank.Tower.Transform.Forward, hero.Transform.Position - tank.Tower.Transform.Position) < 15,
            atMost: 5);
        var gun = tank.MainGunOut.FindBelow<RangeWeaponProjectile>()!;
        play.AdvanceUntil(() => gun.IsRecharging, atMost: 8);

        // Takes back exactly what Send has added, so he is no longer wanted. The next line waits
        // until the last shell has been dealt with, or its recharging would pass for a new shot.
        FactionsManager.Instance.ChangePlayerRelations(Faction.Police, -PlayerRelations.HostileRelationsTreshold);
        play.AdvanceUntil(() => hero.CurrentRagdoll == null && !gun.IsRecharging, atMost: 12);
        Beside();
        play.Advance(2);
        Assert.False(gun.IsRecharging);

        PoolManager.Instance.ReturnToPool(tank);
        // Inactive children are searched too: a tank in the pool must not keep its gun, even a
        // hidden one.
        Assert.Null(tank.MainGunOut.FindBelow<RangeWeaponProjectile>(alsoInactive: true));

        void Beside() => PlayerInteractionsManager.Instance.TeleportPlayerToPosition(tank.Transform.Position + tank.Transform.Right * 9);
    }
    /// <summary>Somebody in a tank of his own stood among them for ten minutes.</summary>
    [Fact]
    public void BehindArmourOneFeelsTheirShellsToo()
    {
        using var stage = OneStreet();
        var own = HeroStage.Park<DrivableTank>(Fleet.GrandPiano, x: 3);
        stage.Play.Advance(1);
        PlayerInteractionsManager.Instance.InstantEnterVehicle(own, false);
        Send(stage.Play);
        var health = own.GetVehicleStatus().Health;
        stage.Play.AdvanceUntil(() => health.Current < health.Max * 0.9f, atMost: 40);
    }

    /// <summary>
    /// The index in a link is a place in m_Details below, where from is 0 and to is 1. Each leads
    /// to the other, along x = 3 from z = 45 to z = -60.
    /// </summary>
    static readonly RoadMapPoint from = new() { Point = new(3, 0, 45), links = [new() { index = 1 }] },
        to = new() { Point = new(3, 0, -60), links = [new() { index = 0 }] };

    /// <summary>It leads past the hero.</summary>
    static HeroStage OneStreet()
    {
        var template = Fleet.TemplateOf(Fleet.GrandJury);
        var atLastStar = Police.Cars.GetListByStar(5);
        // The stage offers the tank by a list of its own, so this makes sure that the game's list
        // for five stars has it as well.
        Assert.Contains(template, atLastStar.m_VehicleList.m_Details);
        return new(things: () =>
        [
            new("Traffic")
            {
                new TrafficManager
                {
                    m_CopsSpawnList = new()
                    {
                        m_Details = [new() { m_AutoPilotPrefab = atLastStar.m_AutoPilotPrefab, m_VehicleList = new() { m_Details = [template] } }],
                    },
                    VehicleDriversWeight = StreetDrivers.Weights([]),
                    m_RoadMapCars = new() { m_Details = [from, to] },
                    m_RoadMapPedestrian = new(),
                    MaxCountVehicles = 0,
                },
            },
        ]);
    }

    static DrivableTank Send(PlaySession play)
    {
        play.Advance(1);
        FactionsManager.Instance.ChangePlayerRelations(Faction.Police, PlayerRelations.HostileRelationsTreshold);
        Assert.True(TrafficManager.Instance.SpawnVehicleAtPoint(from));
        // The autopilot tells the police tank from the one the hero sits in, which is also on the
        // stage in the second test.
        return play.FindAll<DrivableTank>().Find(static tank => tank.Object.FindBelow<Autopilot>() != null)!;
    }
}
