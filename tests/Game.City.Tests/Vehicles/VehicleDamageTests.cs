/*
 * Hits, burns and sinks vehicles, and follows what becomes of them, of the driver and of the signs
 * that warn him. Damage mostly goes in through OnHit, on the vehicle's status or on the driver,
 * and time must then pass before fire, smoke and signs follow. The sea is a wide trigger box that
 * is put into the running world, so that a vehicle can be dry first and under water a moment
 * later. Where exact numbers matter, Health.Setup sets them before the hit.
 */
namespace Game.Tests;

/// <summary>What strikes, burns and drowns a vehicle, and whoever sits in it.</summary>
public sealed class VehicleDamageTests : OneVehicle
{
    /// <summary>From 90 km/h it stood at once, and the picture as still as before.</summary>
    [Theory, InlineData(24, true), InlineData(6, false)]
    public void WhoeverDrivesIntoAWallSeesTheBlow(float speed, bool isSeen)
    {
        var car = Take<DrivableCar>(CityCars.Breadline);
        Play.World.Add(new SceneObject("Wall", new(0, 1, 60), layer: Layers.SimpleStaticObject) { new BoxCollider(12, 4, 2) });
        // The wall's near face is at z 59, so from 50 the car has only a few units to go and
        // arrives at nearly the speed it was given.
        car.MainRigidbody.Transform.Place(new(0, 0.3f, 50), Quaternion.Identity);
        Play.Advance(seconds: 1);
        var eye = CameraManager.Instance.CorvaneCamera!.Transform;
        // Taken after a second of rest, so that the camera's own settling doesn't count as a blow.
        float rest = eye.Position.Y, most = 0;
        car.MainRigidbody.Velocity = Vector3.UnitZ * speed;
        for (int frame = 0; frame < 100; frame++)
        {
            Play.Advance(1 / 60f);
            // Keeps the greatest swing, because the shake is over again by the time the loop ends.
            most = MathF.Max(most, MathF.Abs(eye.Position.Y - rest));
        }
        // Holds for both speeds: the car has reached the wall and been stopped by it, so the slow
        // case is a real touch and not a miss.
        Assert.InRange(car.Transform.Position.Z, 56, 58);
        Assert.Equal(isSeen, most > 0.1f);
    }

    [Fact]
    public void NothingSmokesUnderWater()
    {
        var car = Park<DrivableCar>(CityCars.Notary);
        var status = car.GetVehicleStatus();
        status.OnHit(DamageType.Bullet, null, status.Health.Max * 0.6f, default, default, 1);
        // It must smoke first, or its absence under water would prove nothing.
        Assert.NotEqual(VehicleStatus.SmokeState.None, status.CurrentSmokeState);
        Play.World.Add(new SceneObject("Sea", position: new(0, 6, 0), layer: Layers.Water)
        {
            new BoxCollider(400, 6, 400) { IsTrigger = true, Centre = new(0, -3, 0) },
        });
        Play.Advance(seconds: 1.5f);
        Assert.Equal(VehicleStatus.SmokeState.None, status.CurrentSmokeState);
    }

    [Fact]
    public void AWreckGoesOutWhenItSinks()
    {
        var status = Park<DrivableCar>(CityCars.Notary).GetVehicleStatus();
        status.OnHit(DamageType.Instant, null, status.Health.Max, default, default, 1);
        Play.Advance(seconds: 1);
        // The wreck is an object of its own that takes the car's place, and its fire hangs below
        // it as a child.
        var fire = Play.Find<DestroyedCar>().Object.Child("Fire")!.Get<RooftopRedline.Engine.Particles>();
        Assert.True(fire.IsEmitting);
        // Reaches from y -10 to 30, much higher than the other seas here, so that the wreck is
        // covered even if it isn't lying flat on the ground.
        Play.World.Add(new SceneObject("Sea", position: new(0, 30, 0), layer: Layers.Water)
        {
            new BoxCollider(400, 40, 400) { IsTrigger = true, Centre = new(0, -20, 0) },
        });
        Play.Advance(seconds: 0.5f);
        Assert.False(fire.IsEmitting);
    }

    /// <summary>Armour keeps bullets out, not the sea; and nobody drives on along its bottom.</summary>
    [Theory]
    [InlineData(false), InlineData(true)]
    public void WhoStaysInASunkenVehicleDrowns(bool isArmoured)
    {
        var vehicle = Take<DrivableVehicle>(isArmoured ? Fleet.GrandPiano : CityCars.Notary);
        Play.World.Add(new SceneObject("Sea", position: new(0, 6, 0), layer: Layers.Water)
        {
            new BoxCollider(400, 6, 400) { IsTrigger = true, Centre = new(0, -3, 0) },
        });
        Play.Advance(seconds: 1);
        // A shove and full gas together: after four seconds neither may still move it.
        vehicle.MainRigidbody.Velocity = vehicle.Transform.Forward * 24;
        Play.Hold(Key.W);
        Play.Advance(seconds: 4);
        Assert.True(Riding.inVehicle && vehicle.DeepInWater);
        Assert.InRange(vehicle.MainRigidbody.Velocity.Length(), 0, 2);
        // He must have lost a good part of his health and still be alive, so that drowning is seen
        // to take time, with armour or without.
        Assert.InRange(stage.Player.Health.Current, 1, 80);
    }

    /// <summary>He read "Get in" above a bicycle on the bottom, and pressed for nothing.</summary>
    [Theory, InlineData(nameof(Fleet.Bicycle)), InlineData(nameof(Fleet.CeilingFan)), InlineData(nameof(Fleet.GrandPiano))]
    public void NobodyIsOfferedWhatHasSunk(string name)
    {
        // Attributes take constants only, so the plan comes as a field name and is read from the
        // static field. nameof makes a renamed field fail at compile time.
        var vehicle = Park<DrivableVehicle>((VehiclePlan)typeof(Fleet).GetField(name)!.GetValue(null)!);
        // On dry ground it is offered, so the change below is owed to the water.
        Assert.True(Riding.GetInVehicleButton!.IsOn);
        Play.World.Add(new SceneObject("Sea", position: new(0, 3, 0), layer: Layers.Water) { new BoxCollider(400, 3, 400) { IsTrigger = true, Centre = new(0, -1.5f, 0) } });
        Play.AdvanceUntil(() => vehicle.DeepInWater, atMost: 3);
        Play.Advance(seconds: 0.5f);
        Assert.False(Riding.GetInVehicleButton.IsOn);
    }

    /// <summary>While its door is open its controls sink on with it: the sign stood there, and read what it had said last, of a fall long ago.</summary>
    [Fact]
    public void WhoeverHasLeftASinkingCarIsInNoDanger()
    {
        var car = Take<DrivableCar>(CityCars.Notary);
        Riding.GetOutFromVehicle(false);
        Play.World.Add(new SceneObject("Sea", position: new(0, 6, 0), layer: Layers.Water)
        {
            new BoxCollider(400, 6, 400) { IsTrigger = true, Centre = new(0, -3, 0) },
        });
        Play.AdvanceUntil(() => car.DeepInWater, atMost: 2);
        // Ten looks over one second, so that a sign which just flashes up is caught, too.
        for (int i = 0; i < 10; i++)
        {
            Play.Advance(seconds: 0.1f);
            Assert.Equal((false, false), (Riding.inVehicle, DangerIndicator.Instance!.Sign.IsShown));
        }
    }

    [Fact]
    public void ABurningCarStandsAndKillsWhoStaysInIt()
    {
        var car = Take<DrivableCar>(CityCars.Notary);
        var status = car.GetVehicleStatus();
        // With 100 as the whole, the hit of 75 leaves exactly 25, whatever the car's plan says.
        status.Health.Setup(100, 100);
        status.OnHit(DamageType.Instant, null, 75, Vector3.Zero, Vector3.UnitY, 0);
        Play.Hold(Key.W);
        Play.Advance(seconds: 1);
        // After one second the fire has cut the engine: the gas is held down, yet the car hardly
        // moves.
        Assert.False(car.controller!.engineEnabled);
        Assert.InRange(car.Speed(), -1, 3);
        // About 2.2 seconds after the hit the car is gone, and the driver with it; nobody may be
        // left marked as riding.
        Play.Advance(seconds: 1.2f);
        Assert.True(stage.Player.Dead);
        Assert.False(car.Object.IsActive);
        Assert.False(Riding.inVehicle);
    }

    [Fact]
    public void NobodyIsAskedToFlyOrToTakeWhatBurns()
    {
        var helicopter = Park<DrivableHelicopter>(Fleet.CeilingFan);
        var status = helicopter.GetVehicleStatus();
        Assert.True(Riding.GetInVehicleButton!.IsActive);
        status.Health.Setup(100, 100);
        status.OnHit(DamageType.Instant, null, 75, Vector3.Zero, Vector3.UnitY, 0);
        Play.Advance(seconds: 0.1f);
        Assert.Equal((true, false), (status.IsBurning, Riding.GetInVehicleButton.IsActive));
        // Goes past the button, which is no longer there, to put him into the burning machine all
        // the same.
        Riding.InstantEnterVehicle(helicopter, false);
        Play.Advance(seconds: 0.3f);
        // The sign that calls on him to fly has to stay invisible, as he sits in something that
        // burns.
        Assert.Equal((true, 0f), (Riding.inVehicle, Play.Find<RotorSign>().Alpha));
    }

    [Theory, InlineData(DamageType.Collision), InlineData(DamageType.Explosion)]
    public void NoSingleHitKillsWhoSitsInASoundCar(DamageType cause)
    {
        var car = Take<DrivableCar>(CityCars.Notary);
        // 5000 is meant to be far more than the car has, yet the first hit leaves it alive. The
        // second, 0.3 seconds later, counts as part of the same blow.
        Hit();
        Play.Advance(seconds: 0.3f);
        Hit();                              // the wall behind the lamp
        Play.Advance(seconds: 4);
        Assert.True(car.Object.IsActive && !stage.Player.Dead && DangerIndicator.Instance!.Sign.IsShown);
        // After four seconds the respite is over, and the same hit destroys the car at once, with
        // no time passing in between.
        Hit();
        Assert.False(car.Object.IsActive);

        void Hit() => car.GetVehicleStatus().OnHit(cause, null, 5000, Vector3.Zero, Vector3.UnitY, 0);
    }

    /// <summary>He went to the pool with it, and came back where the next one of its kind was needed.</summary>
    [Fact]
    public void WhoeverJumpsOutInTimeDoesntGoWithTheWreck()
    {
        var car = Take<DrivableCar>(CityCars.Notary);
        // Leaping out at a speed of 20 could kill him, and this test is about where he ends up.
        stage.Player.Immortal = true;
        car.MainRigidbody.Velocity = Vector3.UnitZ * 20;
        Riding.GetOutFromVehicle(false);
        Play.Advance(seconds: 0.3f);
        Assert.True(stage.Player.IsJumpingOut);
        // The car has to go while he is still jumping, which is the moment when he could be taken
        // along.
        car.GetVehicleStatus().Die(null);
        // Getting the very same car back proves that the wreck went to the pool. It is set down at
        // x = 500, so a hero still tied to it would be far outside the 100 allowed below.
        Assert.Same(car, PoolManager.Instance.GetFromPool<DrivableVehicle>(Fleet.TemplateOf(CityCars.Notary), new(500, 0.1f, 0), Quaternion.Identity));
        Play.Advance(seconds: 8);
        Assert.True(stage.Player.IsActive && !Riding.inVehicle);
        Assert.InRange(stage.Hero.Transform.Position.Length(), 0, 100);
    }

    /// <summary>Sheet and corner of a wall, ten parts of a fence: it burnt after a few bumps.</summary>
    [Fact]
    public void ACrashCountsOnceHoweverManyThingsItTouches()
    {
        var status = Take<DrivableCar>(CityCars.Notary).GetVehicleStatus();
        float whole = status.Health.Current;
        foreach (float damage in (float[])[80, 100, 100, 60])
        {
            status.OnHit(DamageType.Collision, null, damage, Vector3.Zero, Vector3.UnitY, 0);
            Play.Advance(seconds: 0.1f);
        }
        // Four hits within half a second add up to 340, but cost 15 together, just what a single
        // 100 costs below. Neither the weaker ones nor the repeated 100 come on top.
        Assert.Equal(whole - 15, status.Health.Current, tolerance: 0.1f);
        // Two quiet seconds end the crash, so the next hit counts in full again: 15 and 15 make
        // 30.
        Play.Advance(seconds: 2);
        status.OnHit(DamageType.Collision, null, 100, Vector3.Zero, Vector3.UnitY, 0);
        Assert.Equal(whole - 30, status.Health.Current, tolerance: 0.1f);
    }

    /// <summary>Whether the sheet is struck or he himself, one sees from which side; and in time that he has to get away.</summary>
    [Fact]
    public void WhoIsShotAtInACarIsTold()
    {
        var car = Take<DrivableCar>(CityCars.Notary);
        var shooter = Dummy.Standing("Shooter", new(12, 0, 0));
        Play.World.Add(shooter);
        var sign = Play.Find<HurtSign>();
        // First the car is hit and then the man in it; the sign must come on for either.
        foreach (var victim in (HitEntity[])[car.GetVehicleStatus(), car.CurrentDriver!])
        {
            // Long enough for the sign from the round before to fade, which the next line makes
            // sure of.
            Play.Advance(seconds: 2);
            Assert.Equal(0, sign.Alpha);
            victim.OnHit(DamageType.Bullet, shooter.Get<Dummy>(), 3, Vector3.Zero, Vector3.UnitX, 0);
            Play.Advance(seconds: 0.1f);
            Assert.Equal(1, sign.Alpha);
        }
        Assert.False(DangerIndicator.Instance!.Sign.IsShown);
        // The two hits of 3 gave no alarm. This one takes 70 from the driver himself, and the
        // warning must come while the car is still nearly whole.
        car.CurrentDriver!.OnHit(DamageType.Bullet, shooter.Get<Dummy>(), 70, Vector3.Zero, Vector3.UnitX, 0);
        Play.Advance(seconds: 0.1f);
        Assert.True(DangerIndicator.Instance.Sign.IsShown);
    }
}
