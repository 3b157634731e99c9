/*
 * Drives a tank through what would stop other vehicles, and tests its armour, gun, engine sound
 * and way out. Each test parks the tank at x = 5, gives it time to settle and only then puts the
 * hero in with InstantEnterVehicle; from there on keys are held or the velocity is set by hand. A
 * held key stays down until it is released, so a test with several steps has to let go of one
 * before the next. The test framework makes a new instance for each case, so each gets its own
 * stage, and Dispose takes it down.
 */
namespace Game.Tests;

/// <summary>The hero in a tank on an empty plain.</summary>
public sealed class TankTests : IDisposable
{
    readonly HeroStage stage = new();

    PlaySession Play => stage.Play;
    /// <summary>
    /// Looked up at each use and not kept, so that no test holds on to the manager of an earlier
    /// stage.
    /// </summary>
    static PlayerInteractionsManager Riding => PlayerInteractionsManager.Instance;

    public void Dispose() => stage.Dispose();

    /// <summary>Armour keeps bullets out. In a sunken tank he drowns like everybody.</summary>
    [Fact]
    public void OnlyWaterComesIn()
    {
        var tank = HeroStage.Park<DrivableTank>(Fleet.GrandPiano, x: 5);
        Play.Advance(seconds: 0.5f);
        Riding.InstantEnterVehicle(tank, false);
        Play.Advance(seconds: 0.5f);
        // Strikes the driver himself and not the tank, so it works only once he sits inside.
        void Hit(DamageType type) => tank.CurrentDriver!.OnHit(type, null, 40, default, default, 0);
        Hit(DamageType.Bullet);
        Assert.Equal(stage.Player.Health.Max, stage.Player.Health.Current);
        Hit(DamageType.Water);
        // Of the 40 at least 30 must get through to him, and he must live.
        Assert.InRange(stage.Player.Health.Current, 1, stage.Player.Health.Max - 30);
    }

    /// <summary>For everybody else they are a wall.</summary>
    [Fact]
    public void AStackOfContainersDoesntStopIt()
    {
        var wall = new SceneObject("Wall", layer: Layers.SimpleStaticObject);
        var cargo = wall.Add(new Cargo());
        // The centres lie at 1.3, 3.9 and 6.5, so the boxes stand on one another from the ground
        // up to 7.8.
        for (int i = 0; i < 3; i++)
        {
            var place = new Vector3(5, 1.3f + 2.6f * i, 12);
            var box = new BoxCollider(6.1f, 2.6f, 2.44f) { Centre = place };
            wall.Add(box);
            // The fixed box is entered together with a recipe for a loose container of the same
            // size at the same place. As place is declared inside the loop, each recipe keeps its
            // own height.
            cargo.Add(box, new PdoConfiguration(), () => new("Container", place, layer: Layers.SimpleStaticObject)
                { new BoxCollider(6.1f, 2.6f, 2.44f), new PseudoDynamicObject { m_Config = new() { BodyMass = 2200 } } });
        }
        Play.World.Add(new SceneObject("Things") { wall });
        var tank = HeroStage.Park<DrivableTank>(Fleet.GrandPiano, x: 5);
        Play.Advance(seconds: 0.5f);
        Riding.InstantEnterVehicle(tank, false);
        Play.Hold(Key.W);
        // The stack ends at about z 13.2 (12 plus half of 2.44), so beyond 20 the tank has gone
        // right through it.
        Play.AdvanceUntil(() => tank.Transform.Position.Z > 20, atMost: 8);
    }

    [Fact]
    public void DrivesTurnsOnTheSpotFiresOnceAReloadAndLetsHimOut()
    {
        var tank = HeroStage.Park<DrivableTank>(Fleet.GrandPiano, x: 5);
        Play.Advance(seconds: 1.5f);
        Assert.InRange(tank.Transform.Position.Y, -0.05f, 0.05f);
        Riding.InstantEnterVehicle(tank, false);
        Play.Advance(seconds: 1);

        Play.Hold(Key.W);
        Play.Advance(seconds: 6);
        Assert.InRange(tank.Speed(), 25, 50);
        Play.Release(Key.W);
        Play.Hold(Key.S);
        // Brakes just until it stands and then lets go of S, as holding on could send it
        // backwards. The two seconds after that let it come to rest before the turn is measured.
        Play.AdvanceUntil(() => tank.Speed() < 1, atMost: 8);
        Play.Release(Key.S);
        Play.Advance(seconds: 2);

        var (place, heading) = (tank.Transform.Position, tank.Transform.Angles.Y);
        Play.Hold(Key.D);
        Play.Advance(seconds: 1.5f);
        Play.Release(Key.D);
        // The heading must change by at least 20 degrees while the place shifts by no more than 2:
        // that is a turn on the spot and not a bend.
        Assert.InRange(Angles.Between(heading, tank.Transform.Angles.Y), 20, 120);
        Assert.InRange(Vector3.Distance(place, tank.Transform.Position), 0, 2);

        int shots = 0;
        // Counts at the weapon below the muzzle, and has to be hooked up before the button goes
        // down, or the first shot would be missed.
        tank.MainGunOut.FindBelow<RangeWeaponProjectile>()!.PerformAttackEvent += _ => shots++;
        Play.Hold(Key.MouseLeft);
        Play.Advance(seconds: 5);
        Play.Release(Key.MouseLeft);
        // Two shots in five seconds of holding the button: if the first falls at once, a reload
        // takes more than 2.5 seconds and no more than 5.
        Assert.Equal(2, shots);
        Assert.True(Play.Find<LoadWord>().IsShown);         // or nobody would know why it doesn't fire
        Assert.Equal(Fleet.GrandPiano.Health, tank.GetVehicleStatus().Health.Current);

        Play.Advance(seconds: 1);
        Riding.GetOutFromVehicle(false);
        Play.Advance(seconds: 1);
        // Driving and gunnery have a controller each, and both must be gone once he is out.
        Assert.True(stage.Player.IsActive && !Riding.inVehicle && tank.controller == null && tank.gunControll == null);
        // Angles count up to 360 here, so 330 to 340 means 20 to 30 degrees above the level.
        Assert.InRange(tank.MainGun.Transform.Angles.X, 330, 340);      // the raised barrel
    }

    [Fact]
    public void IsHeardAgainOnceItsFireIsOut()
    {
        var tank = HeroStage.Park<DrivableTank>(Fleet.GrandPiano, x: 5);
        Play.Advance(seconds: 1);
        Riding.InstantEnterVehicle(tank, false);
        Play.Advance(seconds: 1);
        // Kept from before the damage, so that the same source is asked while the tank burns and
        // after it is repaired.
        var engine = ((TankController)tank.controller!).EngineRunningAudioSource!;
        var status = tank.GetVehicleStatus();
        // Takes four fifths of the health, enough for a fire but not for a wreck. Half a second
        // later it is repaired, as a long fire would cost the driver his life.
        status.OnHit(DamageType.Instant, null, status.Health.Max * 0.8f, Vector3.Zero, Vector3.UnitY, 0);
        Play.Advance(seconds: 0.5f);
        Assert.False(engine.IsPlaying);
        status.Repair(status.Health.Max);
        Play.Advance(seconds: 0.5f);
        Assert.True(engine.IsPlaying);
    }

    [Theory]
    [InlineData(8, true)]
    [InlineData(2, false)]                              // who comes slowly only pushes
    public void RollsOverACarAndLeavesItFlat(float speed, bool crushes)
    {
        var tank = HeroStage.Park<DrivableTank>(Fleet.GrandPiano, x: 5);
        // Stands crosswise at z 12, right in the tank's way.
        var car = PoolManager.Instance.GetFromPool<DrivableCar>(Fleet.TemplateOf(CityCars.Taxi),
            new(5, 0.05f, 12), Rotations.About(Vector3.UnitY, 90));
        Play.Advance(seconds: 1);
        Riding.InstantEnterVehicle(tank, false);
        // At speed 8 the 16 units take about 2 seconds, at speed 2 about 8, which is 160 steps.
        // The limit of 200 steps, 10 seconds, ends the run if the tank gets stuck.
        for (int i = 0; i < 200 && tank.Transform.Position.Z < 16; i++)
        {
            // Set anew before each step, so the car can't slow the tank down and the speed at the
            // blow is the one under test. Sideways and upward motion are left to the physics.
            tank.MainRigidbody.Velocity = tank.MainRigidbody.Velocity with { Z = speed };
            Play.Advance(seconds: 0.05f);
            // Checked all the way, so that the tank neither climbs high onto the car nor sinks
            // into the ground.
            Assert.InRange(tank.Transform.Position.Y, -0.1f, 0.6f);
        }
        Assert.Equal(crushes, !car.Object.IsActive);
        Assert.Equal(crushes ? -1 : 0, FactionsManager.Instance.GetPlayerRelationsValue(Faction.Police));       // though its driver has run away in time
    }

    /// <summary>In a queue of police cars it stood for as long as he stepped on the gas.</summary>
    [Fact]
    public void CarsBumperToBumperDontStopIt()
    {
        const int cars = 5;
        var tank = HeroStage.Park<DrivableTank>(Fleet.GrandPiano, x: 5);
        // The vans stand 5 apart, at z 5.7, 10.7, 15.7, 20.7 and 25.7. The block behind them, at
        // 29.7, keeps the queue from simply being pushed along.
        var queue = Enumerable.Range(0, cars).Select(static place => HeroStage.Park<DrivableCar>(CityCars.PoliceVan, x: 5, z: 5.7f + place * 5)).ToArray();
        Play.World.Add(HeroStage.Block(new(5, 0, 5.7f + cars * 5 - 1), new(12, 6, 3)));
        Play.Advance(seconds: 1);
        Riding.InstantEnterVehicle(tank, false);
        Play.Hold(Key.W);
        Play.AdvanceUntil(() => tank.Transform.Position.Z > 15, atMost: 10);
        // Getting past z 15 isn't enough: at least three vans must have been crushed, so that it
        // didn't just shove or slip by.
        Assert.True(queue.Count(static car => !car.Object.IsActive) >= 3);
    }
}
