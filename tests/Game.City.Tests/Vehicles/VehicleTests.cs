/*
 * Tests parked cars and other vehicles on bare ground whose top lies at height 0. Each test case
 * gets its own session through the field, since xUnit builds a new instance per case, and Dispose
 * closes it. Most tests take a car through Take, hand it a hit, a contact or a blast directly, let
 * game time pass and then read health, smoke and wrecks. Several rely on the pool giving the same
 * car back, so state left over from its former life would show.
 */
namespace Game.Tests;

/// <summary>Cars on an empty plain, without anybody who drives.</summary>
public sealed class VehicleTests : IDisposable
{
    readonly PlaySession play = PlaySession.Open(
        new SceneObject("Services") { new PoolManager(), new SectorManager { SectorSize = 1000 }, new FactionsManager(), new GameEventManager() },
        new SceneObject("Ground", position: new(0, -1, 0), layer: Layers.Terrain) { new BoxCollider(500, 2, 500) });

    public void Dispose() => play.Dispose();

    /// <summary>
    /// Lets a second pass after parking, so that the car has settled before anything is measured or
    /// done to it.
    /// </summary>
    DrivableCar Take(VehiclePlan plan, float x = 0)
    {
        var car = HeroStage.Park<DrivableCar>(plan, x);
        play.Advance(seconds: 1);
        return car;
    }

    [Fact]
    public void StandsOnItsWheelsAndFallsAsleep()
    {
        // Earlier cars stay where they are, so each gets its own place 8 metres further along x.
        foreach (var (i, plan) in CityCars.All.Index())
        {
            var car = Take(plan, i * 8);
            Assert.InRange(car.Transform.Position.Y, -0.01f, 0.01f);
            play.AdvanceUntil(() => car.MainRigidbody.IsAsleep, atMost: 5);
        }
    }

    [Theory]
    [InlineData(76, VehicleStatus.SmokeState.None)]
    [InlineData(70, VehicleStatus.SmokeState.Low)]
    [InlineData(50, VehicleStatus.SmokeState.Medium)]
    [InlineData(25, VehicleStatus.SmokeState.Critical)]
    [InlineData(4, VehicleStatus.SmokeState.Critical)]
    public void SmokesByWhatIsLeftOfItsHealth(float percent, VehicleStatus.SmokeState expected)
    {
        var status = Take(CityCars.Taxi).GetVehicleStatus();
        status.Health.Setup(1000, 1000);
        // The percentage is what shall remain of 1000, so 76 means a hit of 240 that leaves 760.
        status.OnHit(DamageType.Instant, null, 1000 - percent * 10, Vector3.Zero, Vector3.UnitY, 0);
        Assert.Equal(expected, status.CurrentSmokeState);
    }

    [Fact]
    public void BurnsDownLeavesAWreckAndIsWholeInItsNextLife()
    {
        var car = Take(CityCars.Taxi);
        var status = car.GetVehicleStatus();
        status.Health.Setup(100, 100);
        status.OnHit(DamageType.Instant, null, 75, Vector3.Zero, Vector3.UnitY, 0);
        // 75 of 100 would leave 25. The fire takes 10 more at once and another 10 after a second,
        // hence 15 and then 5; the next 10 finish the car.
        Assert.Equal(15, status.Health.Current);
        play.Advance(seconds: 1.1f);
        Assert.Equal(5, status.Health.Current);
        play.Advance(seconds: 1);
        Assert.False(car.Object.IsActive);
        Assert.NotEmpty(play.FindAll<DestroyedCar>());
        play.Advance(seconds: 12);
        Assert.Empty(play.FindAll<DestroyedCar>());

        // It must be the very same object, or the line below would prove nothing about what a
        // former life leaves behind.
        Assert.Same(car, Take(CityCars.Taxi));
        Assert.Equal((100, VehicleStatus.SmokeState.None, false), (status.Health.Current, status.CurrentSmokeState, status.IsBurning));
    }

    [Fact]
    public void WhateverIsDestroyedIsGoneAndLeavesAWreck()
    {
        foreach (var plan in (VehiclePlan[])[.. Fleet.All, Fleet.CeilingFan, Fleet.GrandPiano, Fleet.GrandJury, Fleet.SiteManager, Fleet.WindowSpider])
        {
            var vehicle = HeroStage.Park<DrivableVehicle>(plan, x: 0);
            vehicle.GetVehicleStatus().Die();
            Assert.False(vehicle.Object.IsActive, plan.Name);
            Assert.NotEmpty(play.FindAll<DestroyedCar>());
            // The wreck has to be gone before the next round, or it would satisfy the search for a
            // wreck there, and the next vehicle would be parked in it.
            play.Advance(seconds: 13);
        }
    }

    [Fact]
    public void ARepairPutsTheFireOut()
    {
        var status = Take(CityCars.Taxi).GetVehicleStatus();
        status.Health.Setup(100, 100);
        status.OnHit(DamageType.Instant, null, 75, Vector3.Zero, Vector3.UnitY, 0);
        // Lifts 15 to 65. Were the fire still burning at 10 a second, the three seconds below
        // would take about 30 of that again.
        status.Repair(50);
        play.Advance(seconds: 3);
        Assert.Equal((65, VehicleStatus.SmokeState.Low, false), (status.Health.Current, status.CurrentSmokeState, status.IsBurning));
    }

    [Theory]
    [InlineData(6.9f, 0)]           // too slow to hurt
    [InlineData(10, 15)]            // 10 for each metre per second, of which this car stops 85 %
    [InlineData(-20, 0)]            // who bounces off isn't healed
    public void IsHurtByWhatItRunsInto(float speed, float damage)
    {
        var car = Take(CityCars.Taxi);
        var wall = play.World.Add(new SceneObject("Wall", position: new(0, 0, 50), layer: Layers.SimpleStaticObject) { new BoxCollider(1, 1, 1) });
        // The contact is made up and handed over directly, so the speed is exact. The wall stands
        // 50 metres off and is never really touched. Velocity and normal point the same way when
        // the speed is positive, which counts as running into it.
        car.OnCollisionEnter(new Contact { Other = wall.Get<BoxCollider>(), Normal = -Vector3.UnitZ, RelativeVelocity = -Vector3.UnitZ * speed });
        Assert.Equal(CityCars.Taxi.Health - damage, car.GetVehicleStatus().Health.Current, tolerance: 0.01f);
    }

    [Fact]
    public void HasItsWheelsBackWhenThePoolGivesItAgain()
    {
        var car = Take(CityCars.Taxi);
        car.VehicleSubstrateColider = new SceneObject("Substitute", isOn: false);
        car.Object.Add(car.VehicleSubstrateColider);
        car.ChangeSubstrate(true);
        Assert.False(car.Wheels!.IsOn);
        PoolManager.Instance.ReturnToPool(car);
        // The last assertion reads the old reference, so it needs the pool to hand out the car
        // that was just returned.
        Take(CityCars.Taxi);
        Assert.True(car.Wheels.IsOn);
    }

    [Fact]
    public void ABlastMakesACarHopButDoesNotSendItIntoTheSky()
    {
        var car = Take(CityCars.Taxi);
        PoolManager.Instance.GetFromPool<Explosion>(Blasts.Cork, new(0, 0.5f, 2.5f), Quaternion.Identity)
            .Init(null, damage: 10, range: 5, force: 700);
        float highest = 0;
        // Samples three seconds in steps of 0.1, because the top of the hop lies somewhere in
        // between. The lower bound below proves that the car was lifted at all.
        for (int i = 0; i < 30; i++)
        {
            play.Advance(0.1f);
            highest = Math.Max(highest, car.Transform.Position.Y);
        }
        Assert.InRange(highest, 0.2f, 8);
    }
}
