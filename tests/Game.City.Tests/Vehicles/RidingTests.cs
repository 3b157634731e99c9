using RooftopRedline.Engine.Navigation;

namespace Game.Tests;

/// <summary>The hero and one vehicle on an empty plain.</summary>
public sealed class RidingTests : IDisposable
{
    readonly HeroStage stage = new(things: () => [new("Ways") { new NavigationSurface(AgentKind.People, 60) }]);

    PlaySession Play => stage.Play;
    static PlayerInteractionsManager Riding => PlayerInteractionsManager.Instance;

    public void Dispose() => stage.Dispose();

    T Park<T>(VehiclePlan plan) where T : DrivableVehicle
    {
        var vehicle = HeroStage.Park<T>(plan, x: 3.2f);
        vehicle.ConstraintsSetup(true);
        Play.Advance(seconds: 1.5f);
        return vehicle;
    }

    T Take<T>(VehiclePlan plan) where T : DrivableVehicle
    {
        var vehicle = Park<T>(plan);
        Riding.InstantEnterVehicle(vehicle, false);
        Play.Advance(seconds: 0.5f);
        return vehicle;
    }

    [Fact]
    public void WalksToTheDoorDrivesOffAndStepsOutWhereHeStopped()
    {
        var car = Park<DrivableCar>(CityCars.Notary);
        Assert.Same(car, Riding.LastDrivableVehicle);
        Play.Tap(Key.E);
        Play.AdvanceUntil(() => Riding.sitInVehicle, atMost: 12);
        Play.Advance(seconds: 1);
        Assert.InRange(Vector3.Distance(Riding.CharacterHips.Position, Riding.DriverHips.Position), 0, 0.05f);
        Assert.False(stage.Player.IsActive);

        Play.Hold(Key.W);
        Play.Advance(seconds: 3);
        Assert.InRange(car.Speed(), 25, 60);
        Play.Release(Key.W);
        Play.Hold(Key.S);
        Play.AdvanceUntil(() => car.Speed() < 5, atMost: 5);
        Play.Release(Key.S);

        Play.Advance(seconds: 3);       // until the button is there
        Play.Tap(Key.E);
        Play.Advance(seconds: 2.1f);    // he may have to run from a fire
        Assert.True(stage.Player.IsActive && !Riding.inVehicle && stage.Hero.Parent == null && car.controller == null);
        Assert.InRange(Vector3.Distance(stage.Hero.Transform.Position, car.Transform.Position), 1, 3);
    }

    /// <summary>He used to push against the vehicle for a second, as if he wanted to get in again.</summary>
    [Theory]
    [InlineData("Scooter", 90), InlineData("Scooter", 135)]
    [InlineData("Notary", 90)]
    public void WhoeverHasGotOutGoesWhereverHeWants(string vehicle, float heading)
    {
        if (vehicle == "Scooter") Take<DrivableMotorcycle>(Motorbikes.Scooter);
        else Take<DrivableCar>(CityCars.Notary);
        Play.Advance(2.5f);
        Play.Tap(Key.E);
        Play.AdvanceUntil(() => stage.Player.IsActive && !Riding.inVehicle && !stage.Hero.Get<AnimationController>().IsGettingInOrOut, atMost: 4);
        var look = Rotations.About(Vector3.UnitY, heading);
        CameraManager.Instance.CutTo(look);
        var (start, way) = (stage.Hero.Transform.Position, Vector3.Transform(Vector3.UnitZ, look));
        Play.Hold(Key.W);
        Play.AdvanceUntil(() => Vector3.Dot(stage.Hero.Transform.Position - start, way) > 0.5f, atMost: 0.7f);
    }

    /// <summary>A short press keeps him on his road at any speed, a long one takes him round a corner.</summary>
    [Theory, InlineData(60), InlineData(100)]
    public void AShortPressTurnsAFastCarALittle(float speed)
    {
        var car = Take<DrivableCar>(CityCars.PoliceCar);
        Play.Hold(Key.W);
        Play.AdvanceUntil(() => car.Speed() > speed, atMost: 15);
        Assert.InRange(TurnBy(Key.D, 0.25f), 1, 6);
        Assert.InRange(TurnBy(Key.A, 1.2f), 30, 70);

        float TurnBy(Key key, float seconds)
        {
            float before = car.Transform.Angles.Y;
            Play.Hold(key);
            Play.Advance(seconds);
            Play.Release(key);
            Play.Advance(seconds: 0.7f);
            return MathF.Abs(MathF.IEEERemainder(car.Transform.Angles.Y - before, 360));
        }
    }

    /// <summary>Backwards a car turns about its nose: a second of full lock had it face the other way.</summary>
    [Fact]
    public void BacksRoundACornerWithoutSpinning()
    {
        var car = Take<DrivableCar>(CityCars.Pomelo);
        Play.Hold(Key.S);
        Play.Advance(1.5f);
        float before = car.Transform.Angles.Y;
        Play.Hold(Key.A);
        Play.Advance(1);
        Assert.InRange(Angles.Between(before, car.Transform.Angles.Y), 20, 50);
    }

    [Fact]
    public void RunsUpToACarAndGetsInWithoutLettingGoFirst()
    {
        Park<DrivableCar>(CityCars.Notary);
        Play.Hold(Key.D);
        Play.Advance(seconds: 0.3f);
        Play.Tap(Key.E);
        Play.Advance(seconds: 0.5f);
        Play.Release(Key.D);
        Play.AdvanceUntil(() => Riding.inVehicle, atMost: 5);
    }

    /// <summary>He goes round its nose to his door, and his eye behind him comes through it: then it is glass, or one would see its black inside.</summary>
    [Fact]
    public void NobodySeesTheInsideOfTheVanThatHeWalksTo()
    {
        var van = Park<DrivableCar>(CityCars.Breadline);
        stage.Hero.Transform.Position = van.Transform.Position + new Vector3(2.1f, 0, 1.2f);
        Play.Advance(seconds: 1);
        Play.Tap(Key.E);
        for (float waited = 0; !Riding.inVehicle; waited += 1 / 60f)
        {
            Play.Advance(1 / 60f);
            var eye = van.Transform.ToLocal(CameraManager.Instance.CorvaneCamera!.Transform.Position);
            var size = CityCars.Breadline.Size;
            bool isOutside = MathF.Abs(eye.X) > size.X / 2 || MathF.Abs(eye.Z) > size.Z / 2 || eye.Y > size.Y;
            float opacity = van.SimpleModel!.Get<MovingModel>().Opacity;
            Assert.True(waited < 8 && (isOutside || opacity < 0.4f), $"{eye:0.0}, {opacity:0.00}");
        }
    }

    /// <summary>Before its sign is there, or in the middle of a hop.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void GetsIntoTheCarThatHeRunsPast(bool hops)
    {
        var car = Park<DrivableCar>(CityCars.Notary);
        stage.Hero.Transform.Position = new(0, 0, -14);
        Play.Advance(seconds: 0.5f);
        Play.Hold(Key.W);
        Play.AdvanceUntil(() => hops ? Riding.GetInVehicleButton!.IsActive : stage.Hero.Transform.Position.Z > -8.5f, atMost: 4);
        if (hops) Play.Tap(Key.Space);
        else Assert.False(Riding.GetInVehicleButton!.IsActive);
        Play.Advance(seconds: 0.1f);
        Play.Tap(Key.E);
        Play.AdvanceUntil(() => Riding.inVehicle && Riding.LastDrivableVehicle == car, atMost: 6);
    }

    /// <summary>He sees something before him, and presses too early.</summary>
    [Fact]
    public void NobodyTurnsBackToACarThatHeRunsAwayFrom()
    {
        var car = Park<DrivableCar>(CityCars.Notary);
        stage.Hero.Transform.Position = car.Transform.Position + new Vector3(0, 0, 2.8f);
        Play.Advance(seconds: 0.3f);
        Play.Hold(Key.W);
        Play.Advance(seconds: 0.7f);
        Play.Tap(Key.E);
        Play.Advance(seconds: 1);
        Assert.Equal((false, false), (Riding.inVehicle, stage.Player.MoveToCar));
    }

    /// <summary>He wanted the one that he saw, still a few steps away, and ran back to the one behind him.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void ACarBehindHisBackIsOfferedOnlyIfHeSeesNoOther(bool seesAnother)
    {
        HeroStage.Park<DrivableCar>(CityCars.Notary, x: 1.5f, z: -4);
        if (seesAnother) HeroStage.Park<DrivableCar>(CityCars.Notary, x: 0, z: 9);
        Play.Advance(seconds: 1.5f);
        Assert.Equal(!seesAnother, Riding.Ride.Offer.IsMade);
    }

    /// <summary>Into a tank he climbs at once, and the second press took him out again.</summary>
    [Fact]
    public void TwoPressesInARowMeanOne()
    {
        Park<DrivableTank>(Fleet.GrandPiano);
        foreach (bool isIn in (bool[])[true, false])
        {
            Play.Tap(Key.E);
            Play.Advance(seconds: 0.3f);
            Play.Tap(Key.E);
            Play.Advance(seconds: 3);
            Assert.Equal(isIn, Riding.inVehicle);
        }
    }

    /// <summary>Also if he lets go of Shift in the very moment in which he takes his seat: the controls of the car stay.</summary>
    [Theory, InlineData(0), InlineData(1), InlineData(2)]
    public void WhoRanUpToACarGetsOutOfItAgain(int framesBefore)
    {
        Park<DrivableCar>(CityCars.Notary);
        Play.Hold(Key.D);
        Play.Hold(Key.LeftShift);
        Play.Advance(seconds: 0.2f);
        Play.Tap(Key.E);
        Play.Release(Key.LeftShift);
        Play.Advance(framesBefore / 60f);
        stage.Hero.Transform.Position = stage.Player.CarToMove!.Position;
        Play.AdvanceUntil(() => Riding.inVehicle, atMost: 0.1f);
        Play.Release(Key.D);
        Play.Advance(seconds: 4);
        Play.Tap(Key.E);
        Play.AdvanceUntil(() => !Riding.inVehicle, atMost: 1);
    }

    /// <summary>His gun wants another magazine, or he touches the key for flight.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void NothingKeepsHimFromTheDoor(bool reloads)
    {
        var gun = (RangedWeapon)stage.Draw(WeaponSlotTypes.Additional);
        stage.Hero.Get<AnimationController>().UseSuperFly = true;
        Park<DrivableCar>(CityCars.Notary);
        Play.Tap(Key.E);
        Play.Advance(seconds: 0.1f);
        if (reloads) gun.RechargeStart();
        else Play.Tap(Key.V);
        Play.AdvanceUntil(() => Riding.inVehicle, atMost: 5);
        Assert.False(stage.Player.IsFlying);
    }

    /// <summary>On his way out he becomes somebody else, or the car is taken away.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void StandsOnHisFeetAgainWhateverInterruptsHisJump(bool changes)
    {
        var car = Take<DrivableCar>(CityCars.Notary);
        car.MainRigidbody.Velocity = Vector3.UnitZ * 16;
        Riding.GetOutFromVehicle(false);
        Play.Advance(seconds: 0.4f);
        if (changes)
        {
            PlayerManager.Instance.SwitchPlayer(StandIns.Grandmother);
            Play.Advance(seconds: 2);
            PlayerManager.Instance.ResetPlayer();
        }
        else PoolManager.Instance.ReturnToPool(car.Object);
        Play.AdvanceUntil(() => stage.Player.IsActive, atMost: 12);
        Play.Advance(seconds: 1);
        var start = stage.Hero.Transform.Position;
        Play.Hold(Key.S);
        Play.AdvanceUntil(() => Vector3.Distance(start, stage.Hero.Transform.Position) > 2, atMost: 2);
    }

    [Fact]
    public void GetsOutAsSoonAsHeSitsAndInAgainAsSoonAsHeStands()
    {
        Park<DrivableCar>(CityCars.Notary);
        Press(() => Riding.inVehicle, within: 2);
        Press(() => !Riding.inVehicle, within: 2.5f);
        Play.AdvanceUntil(() => stage.Player.IsActive, atMost: 2);
        Press(() => stage.Player.MoveToCar || Riding.inVehicle, within: 0.5f);

        void Press(Func<bool> isDone, float within)
        {
            for (double end = Play.Clock.GameTime + within; !isDone(); Play.Advance(seconds: 0.1f))
            {
                Assert.True(Play.Clock.GameTime < end);
                Play.Tap(Key.E);
            }
        }
    }

    /// <summary>The door of the first time was still open, and what it left to do came later, in the middle of the next ride.</summary>
    [Theory]
    [InlineData(false), InlineData(true)]
    public void WhoeverGetsInAgainAtOnceHasTheVehicleToHimself(bool flies)
    {
        var vehicle = Take<DrivableVehicle>(flies ? Fleet.CeilingFan : CityCars.Notary);
        Play.Advance(seconds: 6);
        Riding.GetOutFromVehicle(false);
        Play.Advance(seconds: 1.7f);
        Riding.InstantEnterVehicle(vehicle, false);
        Play.Advance(seconds: 4);
        Assert.Equal((true, false), (Riding.inVehicle, vehicle.SimpleModel!.IsOn));
        Assert.Single(Play.FindAll<VehicleController>());
    }

    [Fact]
    public void DoesNotGetIntoACarThatIsGone()
    {
        var car = Park<DrivableCar>(CityCars.Notary);
        Play.Tap(Key.E);
        Play.Advance(seconds: 0.2f);
        PoolManager.Instance.ReturnToPool(car);
        Play.Advance(seconds: 11);
        Assert.Equal((false, false, true), (Riding.inVehicle, stage.Player.MoveToCar, stage.Hero.IsActive));
    }

    /// <summary>A car that is wedged against a palm has an engine for it.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void NobodyPedalsAPalmOver(bool drives)
    {
        var vehicle = Take<DrivableVehicle>(drives ? CityCars.Notary : Fleet.Bicycle);
        var nose = vehicle.Transform.Position + vehicle.Transform.Forward * ((drives ? CityCars.Notary : Fleet.Bicycle).Size.Z / 2 + 0.3f);
        var palm = Play.World.Add(new SceneObject("Palm", position: nose, layer: Layers.ComplexStaticObject)
        {
            new BoxCollider(0.4f, 6, 0.4f) { Centre = new(0, 3, 0) }, new PseudoDynamicObject { m_Config = new() { BodyMass = 260 } },
        });
        Play.Advance(seconds: 1);
        Play.Hold(Key.W);
        Play.Advance(seconds: 3);
        Assert.Equal(drives, palm.Get<PseudoDynamicObject>().OwnBody != null);
    }

    [Fact]
    public void NothingSmokesUnderWater()
    {
        var car = Park<DrivableCar>(CityCars.Notary);
        var status = car.GetVehicleStatus();
        status.OnHit(DamageType.Bullet, null, status.Health.Max * 0.6f, default, default, 1);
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
        var fire = Play.Find<DestroyedCar>().Object.Child("Fire")!.Get<RooftopRedline.Engine.Particles>();
        Assert.True(fire.IsEmitting);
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
        vehicle.MainRigidbody.Velocity = vehicle.Transform.Forward * 24;
        Play.Hold(Key.W);
        Play.Advance(seconds: 4);
        Assert.True(Riding.inVehicle && vehicle.DeepInWater);
        Assert.InRange(vehicle.MainRigidbody.Velocity.Length(), 0, 2);
        Assert.InRange(stage.Player.Health.Current, 1, 80);
    }

    /// <summary>One leans on the other, or lies on its wheels.</summary>
    [Theory]
    [InlineData(0.1f, -60, 74), InlineData(-0.4f, 60, 36), InlineData(0.9f, 35, 0)]
    public void StartsOnEitherOfTwoMotorbikesThatTouch(float aside, float roll, float yaw)
    {
        foreach (bool takesTheFallenOne in (bool[])[true, false])
        {
            var stands = Park<DrivableMotorcycle>(Motorbikes.SwiftGoodbye);
            var fallen = HeroStage.Park<DrivableMotorcycle>(Motorbikes.OldFlame, x: 3.2f + aside);
            fallen.Transform.Place(new(3.2f + aside, 1, 0), Rotations.FromAngles(new(0, yaw, roll)));
            Play.Advance(seconds: 3);
            var taken = takesTheFallenOne ? fallen : stands;
            Riding.Ride.Offer.Make(taken);
            Riding.GetIntoVehicle();
            Play.AdvanceUntil(() => Riding.inVehicle, atMost: 12);
            Play.Advance(seconds: 3);
            Play.Hold(Key.W);
            Play.AdvanceUntil(() => taken.Speed() > 40, atMost: 5);
            Assert.True(Riding.inVehicle && Riding.LastDrivableVehicle == taken);
            Play.Release(Key.W);
            Riding.InstantExitVehicle(false);
            foreach (var bike in (DrivableVehicle[])[stands, fallen]) PoolManager.Instance.ReturnToPool(bike.Object);
            stage.Hero.Transform.Position = Vector3.Zero;
            Play.Advance(seconds: 1);
        }
    }

    /// <summary>He ran round them and over their roofs, under fire.</summary>
    [Fact]
    public void GetsInThoughAnotherCarStandsBeforeTheDoor()
    {
        var car = Park<DrivableCar>(CityCars.PoliceCar);
        HeroStage.Park<DrivableCar>(CityCars.PoliceCar, car.Transform.Position.X - CityCars.PoliceCar.Size.X - 0.25f);
        Play.World.Add(new SceneObject("Gate", position: new(2, 2, 3.4f), layer: Layers.SimpleStaticObject) { new BoxCollider(12, 4, 0.5f) });
        stage.Hero.Transform.Position = car.Transform.Position + new Vector3(2, 0, -1);
        Play.Advance(seconds: 1);
        Riding.Ride.Offer.Make(car);
        Riding.GetIntoVehicle();
        Play.AdvanceUntil(() => Riding.inVehicle && Riding.LastDrivableVehicle == car, atMost: 5);
    }

    /// <summary>Round its nose to the driver's door, past a scooter that waits there, he took three seconds, and was shot at meanwhile.</summary>
    [Theory]
    [InlineData(2, 0, false), InlineData(2, 0, true), InlineData(0, 3.3f, true), InlineData(0, -3.3f, true), InlineData(-2.6f, -1, true)]
    public void SitsSoonFromWhicheverSideHeComes(float east, float north, bool isBlocked)
    {
        var car = Park<DrivableCar>(CityCars.Notary);
        if (isBlocked) HeroStage.Park<DrivableMotorcycle>(Motorbikes.Scooter, x: car.Transform.Position.X - 1.6f);
        stage.Hero.Transform.Position = car.Transform.Position + new Vector3(east, 0, north);
        Play.Advance(seconds: 0.5f);
        Riding.Ride.Offer.Make(car);
        Riding.GetIntoVehicle();
        Play.AdvanceUntil(() => Riding.inVehicle && Riding.LastDrivableVehicle == car, atMost: 2.25f);
    }

    /// <summary>Many a player pushes on towards the car, and found that E did nothing.</summary>
    [Theory, InlineData(Key.A, false), InlineData(Key.D, true)]
    public void GivesUpTheWayToADoorOnlyWhenHeIsSentElsewhere(Key key, bool goesOn)
    {
        Park<DrivableCar>(CityCars.Notary);
        Play.Tap(Key.E);
        Play.Advance(seconds: 0.2f);
        Assert.True(stage.Player.MoveToCar);
        Play.Hold(key);
        Play.Advance(seconds: 0.2f);
        Assert.Equal(goesOn, stage.Player.MoveToCar);
    }

    /// <summary>Whoever brakes a little too long begins to drive backwards.</summary>
    [Fact]
    public void ACarStandsOnceAllKeysAreReleased()
    {
        var car = Take<DrivableCar>(CityCars.Notary);
        Play.Hold(Key.S);
        Play.AdvanceUntil(() => car.Speed() < -4, atMost: 4);
        Play.Release(Key.S);
        Play.Advance(seconds: 3);
        Assert.InRange(car.MainRigidbody.Velocity.Length(), 0, 0.05f);
    }

    [Fact]
    public void TakesTheOneThatHeStandsBefore()
    {
        var before = Park<DrivableCar>(CityCars.Notary);
        HeroStage.Park<DrivableMotorcycle>(Motorbikes.OldFlame, x: 0);
        stage.Hero.Transform.Place(new(1.7f, 0, 0), Rotations.FromAngles(new(0, 90, 0)));       // his back almost touches the motorbike
        Play.Advance(seconds: 0.3f);
        Assert.Same(before, Riding.LastDrivableVehicle);
    }

    /// <summary>He was in the middle of a hop, and came down beside another one.</summary>
    [Fact]
    public void GetsIntoTheOneWhoseWordHeReadWhenHePressed()
    {
        var read = Park<DrivableCar>(CityCars.Notary);
        HeroStage.Park<DrivableCar>(CityCars.Notary, x: -2.6f, z: 8);
        Play.Hold(Key.W);
        Play.AdvanceUntil(() => Riding.Ride.Offer.IsMade, atMost: 3);
        Play.Tap(Key.Space);
        Play.Advance(0.1f);
        Assert.Same(read, Riding.LastDrivableVehicle);
        Play.Tap(Key.E);
        Play.AdvanceUntil(() => Riding.inVehicle, atMost: 6);
        Assert.Same(read, Riding.LastDrivableVehicle);
    }

    /// <summary>Even if it comes nearer for a moment.</summary>
    [Fact]
    public void LetsACarPassThatDrivesAndTakesTheOneThatWaits()
    {
        var waits = Park<DrivableCar>(CityCars.Notary);
        var passes = HeroStage.Park<DrivableCar>(CityCars.Notary, x: -1.8f, z: -3);
        passes.MainRigidbody.Velocity = Vector3.UnitZ * 5;
        Play.AdvanceUntil(() => passes.Transform.Position.Z > -1.5f, atMost: 2);
        Play.Advance(0.15f);
        Assert.Same(waits, Riding.LastDrivableVehicle);
    }

    [Fact]
    public void SitsInTheHelicopterThatHeHasWalkedTo()
    {
        Park<DrivableHelicopter>(Fleet.CeilingFan);
        Play.Tap(Key.E);
        Play.AdvanceUntil(() => Riding.sitInVehicle, atMost: 12);
        Play.Advance(seconds: 1);
        Assert.InRange(Vector3.Distance(Riding.CharacterHips.Position, Riding.DriverHips.Position), 0, 0.05f);
    }

    [Theory]
    [InlineData(14.5f, false)]
    [InlineData(15.5f, true)]
    public void JumpsOutOfAFastCarAndFalls(float speed, bool falls)
    {
        var car = Take<DrivableCar>(CityCars.Notary);
        car.MainRigidbody.Velocity = Vector3.UnitZ * speed;
        Riding.GetOutFromVehicle(false);
        Play.Advance(seconds: 1.3f);
        Assert.Equal(falls, stage.Player.CurrentRagdoll != null);
        Assert.Equal(falls, car.MainRigidbody.Velocity.Length() > 5);
    }

    /// <summary>It strikes a wall just then, beside a house front. He lay half below it, in its wheel.</summary>
    [Theory, InlineData(16, 1.2f), InlineData(18, 1.2f), InlineData(20, 2)]
    public void ComesToRestBesideTheCarThatHeJumpedFrom(float toWall, float toHouse)
    {
        Play.World.Add(new SceneObject("Wall", position: new(3.2f, 2, toWall + 4), layer: Layers.SimpleStaticObject) { new BoxCollider(24, 4, 1) });
        Play.World.Add(new SceneObject("House", position: new(1.77f - toHouse, 2, 10), layer: Layers.SimpleStaticObject) { new BoxCollider(1, 4, 90) });
        var car = Take<DrivableCar>(CityCars.Notary);
        car.MainRigidbody.Velocity = Vector3.UnitZ * 17;
        Riding.GetOutFromVehicle(false);
        float nearest = float.PositiveInfinity;
        for (Play.Advance(1.8f); stage.Player.CurrentRagdoll is { } lying; Play.Advance(0.1f))
            foreach (var bone in lying.Get<Ragdoll>().Bones) nearest = MathF.Min(nearest, MathF.Abs(car.Transform.ToLocal(bone.Transform.Position).X));
        Assert.InRange(nearest, CityCars.Notary.Size.X / 2, 100);
    }

    sealed class Gearbox : CarController
    {
        public int Gear => currGear;
        public float Speed => speed;
    }

    [Fact]
    public void ShiftsByItsSpeedAndNotTooOften()
    {
        var car = Park<DrivableCar>(CityCars.Notary);
        (car.MaxSpeed, car.Acceleration) = (100, 4);
        car.VehicleControllerPrefab = new("Gearbox", static () => new("Gearbox") { new Gearbox() });
        Riding.InstantEnterVehicle(car, false);
        var gearbox = (Gearbox)car.controller!;
        Play.Hold(Key.W);

        Play.AdvanceUntil(() => gearbox.Gear == 1, atMost: 10);
        Assert.InRange(gearbox.Speed, 14, 17);
        double shifted = Play.Clock.GameTime;
        Play.AdvanceUntil(() => gearbox.Gear == 2, atMost: 10);
        Assert.InRange(Play.Clock.GameTime - shifted, 1.18, 1.25);
        Play.Advance(seconds: 12);
        Assert.InRange(gearbox.Speed, 97, 101);
        Play.Release(Key.W);
        Play.Hold(Key.S);
        Play.Advance(seconds: 14);
        Assert.InRange(gearbox.Speed, -52, -47);
    }

    [Fact]
    public void WhoDiesWhileHeDrivesWakesUpWithHisWeapon()
    {
        stage.Player.WeaponController.ChooseSlot(2);
        Take<DrivableMotorcycle>(Motorbikes.OldFlame);
        PlayerManager.Instance.PlayerAsTarget.Die();
        Play.AdvanceUntil(() => stage.Player.IsDead, atMost: 2);
        Play.AdvanceUntil(() => !stage.Player.IsDead, atMost: 15);
        Assert.True(stage.Player.WeaponController.CurrentWeapon is RangedWeapon { IsActive: true });
    }

    [Fact]
    public void ABurningCarStandsAndKillsWhoStaysInIt()
    {
        var car = Take<DrivableCar>(CityCars.Notary);
        var status = car.GetVehicleStatus();
        status.Health.Setup(100, 100);
        status.OnHit(DamageType.Instant, null, 75, Vector3.Zero, Vector3.UnitY, 0);
        Play.Hold(Key.W);
        Play.Advance(seconds: 1);
        Assert.False(car.controller!.engineEnabled);
        Assert.InRange(car.Speed(), -1, 3);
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
        Riding.InstantEnterVehicle(helicopter, false);
        Play.Advance(seconds: 0.3f);
        Assert.Equal((true, 0f), (Riding.inVehicle, Play.Find<RotorSign>().Alpha));
    }


    [Theory, InlineData(DamageType.Collision), InlineData(DamageType.Explosion)]
    public void NoSingleHitKillsWhoSitsInASoundCar(DamageType cause)
    {
        var car = Take<DrivableCar>(CityCars.Notary);
        Hit();
        Play.Advance(seconds: 0.3f);
        Hit();                              // the wall behind the lamp
        Play.Advance(seconds: 4);
        Assert.True(car.Object.IsActive && !stage.Player.Dead && DangerIndicator.Instance!.Sign.IsShown);
        Hit();
        Assert.False(car.Object.IsActive);

        void Hit() => car.GetVehicleStatus().OnHit(cause, null, 5000, Vector3.Zero, Vector3.UnitY, 0);
    }

    /// <summary>He went to the pool with it, and came back where the next one of its kind was needed.</summary>
    [Fact]
    public void WhoeverJumpsOutInTimeDoesntGoWithTheWreck()
    {
        var car = Take<DrivableCar>(CityCars.Notary);
        stage.Player.Immortal = true;
        car.MainRigidbody.Velocity = Vector3.UnitZ * 20;
        Riding.GetOutFromVehicle(false);
        Play.Advance(seconds: 0.3f);
        Assert.True(stage.Player.IsJumpingOut);
        car.GetVehicleStatus().Die(null);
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
        Assert.Equal(whole - 15, status.Health.Current, tolerance: 0.1f);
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
        foreach (var victim in (HitEntity[])[car.GetVehicleStatus(), car.CurrentDriver!])
        {
            Play.Advance(seconds: 2);
            Assert.Equal(0, sign.Alpha);
            victim.OnHit(DamageType.Bullet, shooter.Get<Dummy>(), 3, Vector3.Zero, Vector3.UnitX, 0);
            Play.Advance(seconds: 0.1f);
            Assert.Equal(1, sign.Alpha);
        }
        Assert.False(DangerIndicator.Instance!.Sign.IsShown);
        car.CurrentDriver!.OnHit(DamageType.Bullet, shooter.Get<Dummy>(), 70, Vector3.Zero, Vector3.UnitX, 0);
        Play.Advance(seconds: 0.1f);
        Assert.True(DangerIndicator.Instance.Sign.IsShown);
    }

    [Fact]
    public void AMotorbikeLeansIntoTheBendAndThrowsHimOffAtAWall()
    {
        var bike = Take<DrivableMotorcycle>(Motorbikes.OldFlame);
        Play.Hold(Key.W);
        Play.Advance(seconds: 2.5f);
        Play.Hold(Key.D);
        Play.Advance(seconds: 1);
        Assert.InRange(bike.Transform.Right.Y, -0.6f, -0.3f);       // down on the right
        Play.Release(Key.D);
        Play.Advance(seconds: 1);
        Assert.True(Riding.inVehicle);

        float view = Angles.Heading(CameraManager.Instance.CorvaneCamera!.Transform.Forward);
        bike.OnCollisionEnter(new Contact { Other = bike.GetVehicleStatus().MainCollider!, Normal = -bike.Transform.Forward,
            RelativeVelocity = bike.Transform.Forward * -16 });
        Play.Advance(seconds: 0.2f);
        Assert.False(Riding.inVehicle);
        Assert.True(stage.Player.CurrentRagdoll is { IsActive: true } && !stage.Hero.IsActive);
        Play.AdvanceUntil(() => stage.Hero.IsActive, atMost: 12);
        Play.Advance(seconds: 1);
        Assert.Equal(0, Angles.Between(view, Angles.Heading(CameraManager.Instance.CorvaneCamera.Transform.Forward)), tolerance: 10f);
    }

    public static TheoryData<string> TwoWheelers => [.. Motorbikes.All.Append(Fleet.Bicycle).Select(static plan => plan.Name)];

    [Theory, MemberData(nameof(TwoWheelers))]
    public void RearsUpWhileHeLeansBackAndNeverGoesOver(string name)
    {
        var bike = Take<DrivableVehicle>(Fleet.All.First(plan => plan.Name == name));
        Play.Advance(seconds: 2);
        Play.Hold(Key.W);
        Play.Advance(seconds: 3);
        Play.Hold(Key.LeftControl);
        Play.Advance(seconds: 2);
        Assert.InRange(bike.Transform.Forward.Y, 0.65f, 0.75f);
        Play.Release(Key.LeftControl);
        Play.Advance(seconds: 1.5f);
        Assert.InRange(bike.Transform.Forward.Y, -0.1f, 0.1f);
        Assert.True(Riding.inVehicle);
    }

    /// <summary>Who runs with Shift holds it on the saddle, too, where it leans him forward. It stood him on his nose.</summary>
    [Theory, MemberData(nameof(TwoWheelers))]
    public void LeansForwardAndRidesOn(string name)
    {
        var bike = Take<DrivableVehicle>(Fleet.All.First(plan => plan.Name == name));
        Play.Advance(seconds: 2);
        Play.Hold(Key.LeftShift);
        Play.Hold(Key.W);
        Play.Advance(seconds: 5);
        Assert.True(bike.Speed() > 20 && bike.Transform.Forward.Z > 0.9f, $"{bike.Speed()} {bike.Transform.Forward}");
        Play.Release(Key.W);
        Play.Hold(Key.S);
        Play.Advance(seconds: 4);
        Assert.InRange(bike.Transform.Forward.Y, -0.1f, 0.1f);
        Assert.True(Riding.inVehicle);
    }

    /// <summary>A ramp that any child would take.</summary>
    [Theory, MemberData(nameof(TwoWheelers))]
    public void JumpsOffARampAndRidesOn(string name)
    {
        var bike = Take<DrivableVehicle>(Fleet.All.First(plan => plan.Name == name));
        Play.Advance(seconds: 2);
        Play.World.Add(new SceneObject("Ramp", position: new(3.2f, 0.2f, 60), angles: new(-9, 0, 0), layer: Layers.Terrain)
        {
            new BoxCollider(6, 1, 10),
        });
        Play.Hold(Key.W);
        Play.AdvanceUntil(() => bike.Transform.Position.Z > 66, atMost: 20);
        for (int frame = 0; frame < 240; frame++)
        {
            Play.Advance(seconds: 1 / 60f);
            Assert.True(bike.Transform.Up.Y > 0.75f);
        }
        Assert.True(Riding.inVehicle && bike.Speed() > 10);
    }

    [Theory]
    [InlineData(90)]
    [InlineData(180)]
    public void WhoTakesAnOverturnedCarDrivesAway(float roll)
    {
        var car = Park<DrivableCar>(CityCars.Notary);
        car.Transform.Place(car.Transform.Position + Vector3.UnitY * 1.5f, Rotations.FromAngles(new(0, 0, roll)));
        Play.Advance(seconds: 2);
        Play.Tap(Key.E);
        Play.AdvanceUntil(() => Riding.sitInVehicle, atMost: 12);
        Play.Hold(Key.W);
        Play.AdvanceUntil(() => car.Speed() > 20, atMost: 5);
    }

    /// <summary>It comes down where he stands.</summary>
    [Fact]
    public void WhoTakesACarThatStandsOnItsNoseIsNotPressedIntoTheGround()
    {
        var car = Park<DrivableCar>(CityCars.Notary);
        var hero = PlayerManager.Instance.Player.Transform;
        car.Transform.Place(hero.Position + new Vector3(0, 2.6f, 1.3f), Rotations.FromAngles(new(88, 0, 0)));
        Play.Advance(seconds: 0.1f);
        Play.Tap(Key.E);
        for (float waited = 0; !Riding.sitInVehicle; waited += 0.1f)
        {
            Play.Advance(seconds: 0.1f);
            Assert.True(waited < 12 && hero.Position.Y > -0.5f, $"{waited} {hero.Position}");
        }
    }

    [Fact]
    public void WhoTakesAFallenMotorbikePutsItUpright()
    {
        var bike = Park<DrivableMotorcycle>(Motorbikes.OldFlame);
        bike.ConstraintsSetup(false);
        bike.Transform.Angles = new(0, 0, 80);
        Play.Advance(seconds: 2);
        Assert.True(bike.Transform.Up.Y < 0.5f);
        Riding.InstantEnterVehicle(bike, false);
        Play.Advance(seconds: 2);
        Assert.InRange(bike.Transform.Up.Y, 0.95f, 1);
    }

    /// <summary>Their corners held each other for ever, whichever way he steered.</summary>
    [Fact]
    public void GetsPastACarWhoseCornerHeTouches()
    {
        var car = Take<DrivableCar>(CityCars.Pomelo);
        var other = HeroStage.Park<DrivableCar>(CityCars.Bollard, car.Transform.Position.X + CityCars.Pomelo.Size.X * 0.9f, z: 7);
        Play.Advance(seconds: 1);
        foreach (var wheel in other.Object.Get<WheelSet>().Wheels) wheel.BrakeTorque = 1500;
        Play.Hold(Key.W);
        Play.Advance(seconds: 2.5f);
        Play.Hold(Key.A);
        Play.AdvanceUntil(() => Vector3.Distance(car.Transform.Position, other.Transform.Position) > 8, atMost: 3);
    }

    /// <summary>Its nose in a house front, behind a pillar: whoever steps on the gas and steers away gets out of there.</summary>
    [Fact]
    public void NoPillarHoldsACar()
    {
        var car = Take<DrivableCar>(CityCars.Notary);
        Play.World.Add(new SceneObject("House", position: new(6, 5, 0), layer: Layers.SimpleStaticObject)
        {
            new BoxCollider(4, 10, 80), new BoxCollider(4, 10, 1) { Centre = new(-0.4f, 0, 5.5f) },
        });
        car.Transform.Place(new(2.2f, 0.05f, 2), Rotations.About(Vector3.UnitY, 40));
        Play.Hold(Key.W);
        Play.Advance(seconds: 1);
        var held = car.Transform.Position;
        Play.Hold(Key.A);
        Play.AdvanceUntil(() => Vector3.Distance(held, car.Transform.Position) > 6, atMost: 4);
    }

    [Fact]
    public void PushesAsideWhoeverStandsAcrossHisWay()
    {
        var car = Take<DrivableCar>(CityCars.Taxi);
        var other = HeroStage.Park<DrivableCar>(CityCars.Breadline, car.Transform.Position.X - 0.5f, z: 6);
        other.Transform.Rotation = Rotations.About(Vector3.UnitY, 90);
        Play.Advance(seconds: 1);
        Play.Hold(Key.W);
        Play.AdvanceUntil(() => car.Transform.Position.Z > 14, atMost: 6);
    }

    /// <summary>A stolen car kept the brakes of its belly, and half a metre of height held it.</summary>
    [Fact]
    public void GetsOffAnEdgeThatCarriesItsBelly()
    {
        Play.World.Add(new SceneObject("Quay", position: new(-17, 0.275f, 0), layer: Layers.Terrain) { new BoxCollider(40, 0.55f, 80) });
        var car = Take<DrivableCar>(CityCars.Notary);
        Riding.GetOutFromVehicle(false);
        Play.Advance(seconds: 3);
        car.Transform.Place(new(2.4f, 0.85f, 10), Rotations.About(Vector3.UnitY, 60));
        Riding.InstantEnterVehicle(car, false);
        Play.Advance(seconds: 1);
        var from = car.Transform.Position;
        Play.Hold(Key.W);
        Play.AdvanceUntil(() => Vector3.Distance(from, car.Transform.Position) > 3, atMost: 4);
    }

    [Fact]
    public void GetsBackFromAQuayWithItsFrontWheelsInTheAir()
    {
        var car = Take<DrivableCar>(CityCars.Notary);
        Play.World.Add(new SceneObject("Quay", position: new(0, 1, 60), layer: Layers.Terrain) { new BoxCollider(80, 2, 40) });
        car.Transform.Place(new(0, 2.2f, 78.7f), Quaternion.Identity);
        Play.Advance(seconds: 1);
        Play.Hold(Key.S);
        Play.AdvanceUntil(() => car.Transform.Position.Z < 75, atMost: 5);
    }

    /// <summary>He has driven into a shop front, stays on the gas and steers away from it.</summary>
    [Theory, InlineData("Scooter", Key.A), InlineData("Scooter", Key.D), InlineData("OldFlame", Key.A)]
    [InlineData("Notary", Key.A), InlineData("Notary", Key.D), InlineData("Line12", Key.D)]
    public void AWallLeadsHimAlong(string name, Key key)
    {
        var vehicle = Take<DrivableVehicle>(Fleet.All.First(plan => plan.Name == name));
        Play.Advance(seconds: 2);
        Play.World.Add(new SceneObject("Wall", position: new(3.2f, 2, 12), angles: new(0, 10, 0), layer: Layers.SimpleStaticObject) { new BoxCollider(80, 4, 1) });
        Play.Hold(Key.W);
        Play.Advance(seconds: 4);
        float before = vehicle.Transform.Position.X;
        Play.Hold(key);
        Play.AdvanceUntil(() => (vehicle.Transform.Position.X - before) * (key == Key.D ? 1 : -1) > 8, atMost: 4);
        Assert.True(Riding.inVehicle);
    }

    [Fact]
    public void SteersPastATankThatStandsBeforeHisBonnet()
    {
        var car = Take<DrivableCar>(CityCars.Pomelo);
        HeroStage.Park<DrivableTank>(Fleet.GrandPiano, x: 3.2f, z: 7);
        Play.Advance(seconds: 1);
        Play.Hold(Key.W);
        Play.Advance(seconds: 2);
        Play.Hold(Key.D);
        Play.AdvanceUntil(() => Vector3.Distance(car.Transform.Position, new(3.2f, 0, 2)) > 8, atMost: 4);
    }

    /// <summary>Its bumper held his nose, whether it waited, crept on or was shoved along.</summary>
    /// <param name="pace">Metres per second. None: it rolls as he shoves it.</param>
    [Theory, InlineData("Scooter", 0f, Key.D), InlineData("Scooter", 4f, Key.A), InlineData("Scooter", null, Key.D)]
    [InlineData("OldFlame", 1.5f, Key.A), InlineData("Notary", 2f, Key.D)]
    public void SteersPastTheCarAhead(string name, float? pace, Key key)
    {
        var vehicle = Take<DrivableVehicle>(Fleet.All.First(plan => plan.Name == name));
        var other = HeroStage.Park<DrivableCar>(CityCars.Notary, x: 3.2f, z: 6);
        Play.Advance(seconds: 1);
        foreach (var wheel in other.Object.Get<WheelSet>().Wheels) wheel.BrakeTorque = pace == 0 ? 1500 : 0;
        Play.Hold(Key.W);
        double steers = Play.World.Clock.GameTime + 3;
        Play.AdvanceUntil(() => DrivesOn() && Play.World.Clock.GameTime > steers, atMost: 4);
        Play.Hold(key);
        Play.AdvanceUntil(() => DrivesOn() && (vehicle.Transform.Position.X - 3.2f) * (key == Key.D ? 1 : -1) > 2.5f, atMost: 1.5f);

        bool DrivesOn()
        {
            if (pace > 0) other.MainRigidbody.Velocity = Vector3.UnitZ * pace.Value;
            return true;
        }
    }

    /// <summary>Wedged between two palms, and whatever he presses.</summary>
    [Theory, InlineData(90, Key.A), InlineData(-90, Key.W), InlineData(180, Key.S)]
    public void RollsBackOntoItsWheels(float roll, Key key)
    {
        var car = Take<DrivableCar>(CityCars.Pomelo);
        var place = car.Transform.Position;
        foreach (float aside in (float[])[-1.6f, 1.6f])
            Play.World.Add(new SceneObject("Palm", place + Vector3.UnitX * aside, layer: Layers.SimpleStaticObject) { new BoxCollider(0.4f, 12, 0.4f) });
        car.Transform.Place(place + Vector3.UnitY * 1.5f, Rotations.FromAngles(new(0, 0, roll)));
        Play.Advance(seconds: 3);
        Assert.True(car.IsOverturned && Riding.inVehicle);
        Play.Hold(key);
        Play.AdvanceUntil(() => car.Transform.Up.Y > 0.95f, atMost: 3);
    }

    /// <summary>Two posts hold it, between which he has room. It was a wall for him.</summary>
    /// <param name="lying">So many, one on the other: he touches all of them.</param>
    [Theory, InlineData("Notary", 1), InlineData("OldFlame", 1), InlineData("Notary", 2)]
    public void NothingThatLiesThereHoldsHim(string name, int lying)
    {
        const float room = 2.5f;
        var vehicle = Take<DrivableVehicle>(Fleet.All.First(plan => plan.Name == name));
        var before = vehicle.Transform.Position + Vector3.UnitZ * (vehicle.VehicleSpecificPrefab.MaxLength / 2 + 1);
        Play.World.Add(new SceneObject("Posts", before + Vector3.UnitZ, layer: Layers.SimpleStaticObject)
        {
            new BoxCollider(0.3f, 2, 0.3f) { Centre = new(-room, 1, 0) }, new BoxCollider(0.3f, 2, 0.3f) { Centre = new(room, 1, 0) },
        });
        for (int i = 0; i < lying; i++)
        {
            var lamp = Play.World.Add(new SceneObject("Lamp", before + Vector3.UnitY * (0.9f / lying * i), layer: Layers.ComplexStaticObject)
            {
                new BoxCollider(6, 0.9f / lying, 0.7f) { Centre = new(0, 0.45f / lying, 0) }, new PseudoDynamicObject(),
            });
            lamp.Get<PseudoDynamicObject>().ReplaceOnDynamic(Vector3.Zero, Vector3.Zero);
        }
        Play.Advance(seconds: 1);
        Play.Hold(Key.W);
        Play.AdvanceUntil(() => vehicle.Transform.Position.Z > before.Z + 5, atMost: 5);
        Assert.True(Riding.inVehicle);
    }

    /// <summary>It wedged itself between the tables of a café, and he crept along behind it.</summary>
    [Fact]
    public void NobodyPushesAFelledTreeDownTheStreet()
    {
        var car = Take<DrivableVehicle>(CityCars.Notary);
        var before = car.Transform.Position + Vector3.UnitZ * (CityCars.Notary.Size.Z / 2 + 1);
        var tree = Play.World.Add(new SceneObject("Tree", before, layer: Layers.ComplexStaticObject)
        {
            new BoxCollider(6, 0.9f, 0.7f) { Centre = new(0, 0.45f, 0) }, new PseudoDynamicObject { m_Config = new() { BodyMass = 900 } },
        });
        tree.Get<PseudoDynamicObject>().ReplaceOnDynamic(Vector3.Zero, Vector3.Zero);
        Play.Advance(seconds: 1);
        Play.Hold(Key.W);
        Play.AdvanceUntil(() => car.Speed() > 40, atMost: 5);
    }

    /// <summary>Two houses held it across a lane. Its trunk would have given way, but what he leaned on was its crown, a part of its own.</summary>
    [Fact]
    public void TheCrownOfAFelledTreeHoldsNobodyEither()
    {
        var car = Take<DrivableVehicle>(CityCars.Notary);
        var before = car.Transform.Position + Vector3.UnitZ * (CityCars.Notary.Size.Z / 2 + 1);
        var tree = new SceneObject("Tree", before, layer: Layers.ComplexStaticObject)
        {
            new PseudoDynamicObject { m_Config = new() { BodyMass = 260 } },
            new SceneObject("Look", layer: Layers.ComplexStaticObject) { new SphereCollider(0.45f) { Centre = new(0, 0.45f, 0) } },
        };
        foreach (int side in (int[])[-1, 1])
        {
            Play.World.Add(HeroStage.Block(before + new Vector3(side * 2.6f, 0, 1.2f), new(1.6f, 3, 1)));
            tree.Add(new BoxCollider(1.2f, 0.9f, 0.7f) { Centre = new(side * 2.2f, 0.45f, 0) });
        }
        Play.World.Add(tree);
        tree.Get<PseudoDynamicObject>().ReplaceOnDynamic(Vector3.Zero, Vector3.Zero);
        Play.Advance(seconds: 1);
        Play.Hold(Key.W);
        Play.AdvanceUntil(() => car.Transform.Position.Z > before.Z + 4, atMost: 4);
    }

    [Theory, MemberData(nameof(TwoWheelers))]
    public void GetsAwayFromAWallAndOutOfTheSea(string name)
    {
        Play.World.Add(new SceneObject("Wall", position: new(3.2f, 1, 3), layer: Layers.SimpleStaticObject) { new BoxCollider(4, 2, 1) });
        var bike = Take<DrivableVehicle>(Fleet.All.First(plan => plan.Name == name));
        Play.Advance(seconds: 2);
        Play.Hold(Key.W);
        Play.Advance(seconds: 2);
        float atWall = bike.Transform.Position.Z;
        Play.Release(Key.W);
        Play.Hold(Key.S);
        Play.Advance(seconds: 2.5f);
        Assert.InRange(bike.Transform.Position.Z, atWall - 8, atWall - 0.5f);

        bike.DeepInWater = true;
        Riding.GetOutFromVehicle(false);
        Assert.Same(stage.Hero, stage.Player.GetHips().Object.Parent!.Parent);
    }

    [Theory, MemberData(nameof(TwoWheelers))]
    public void WhoRidesIntoTheSeaSwims(string name)
    {
        var bike = Take<DrivableVehicle>(Fleet.All.First(plan => plan.Name == name));
        Play.Hold(Key.W);
        Play.Advance(seconds: 2);
        Play.World.Add(new SceneObject("Sea", position: new(0, 6, 0), layer: Layers.Water)
        {
            new BoxCollider(400, 6, 400) { IsTrigger = true, Centre = new(0, -3, 0) },
        });
        Play.Advance(seconds: 1);
        Play.Release(Key.W);
        Play.Advance(seconds: 3);
        Assert.Equal((false, true, true), (Riding.inVehicle, stage.Hero.IsActive, stage.Player.IsSwiming));
        Assert.InRange(stage.Hero.Transform.Position.Y, 3.5f, 6);
        Assert.InRange(bike.MainRigidbody.Velocity.Length(), 0, 0.5f);
    }

    [Fact]
    public void PedalsABicycleOnItsSaddleAndFliesOffIt()
    {
        var bicycle = Take<DrivableBike>(Fleet.Bicycle);
        Play.Advance(seconds: 2);
        Play.World.Add(new SceneObject("A zone, no wall",
            bicycle.Transform.Position + Vector3.UnitZ * 6) { new BoxCollider(4, 4, 4) { IsTrigger = true } });
        Play.Hold(Key.W);
        Play.Advance(seconds: 4);
        Assert.InRange(bicycle.Speed(), 12, 22);
        Assert.InRange(bicycle.Transform.ToLocal(Riding.CharacterHips.Position).Y, 0.85f, 1.1f);

        bicycle.controller!.DropFrom();
        Play.Advance(seconds: 0.2f);
        Assert.False(Riding.inVehicle);
        Assert.True(stage.Player.CurrentRagdoll is { IsActive: true } && !stage.Hero.IsActive);
    }

    /// <summary>Large machines take him at once, also while he still gets over the edge of a roof.</summary>
    [Fact]
    public void WhoeverIsPutIntoAVehicleWhileHeClimbsStaysWithIt()
    {
        Play.World.Add(HeroStage.Block(new(0, 0, 5), new(10, 6, 6)));
        var car = HeroStage.Park<DrivableCar>(CityCars.Notary, x: 30);
        var (moves, place) = (stage.Hero.Get<AnimationController>(), stage.Hero.Transform);
        Play.Advance(0.5f);
        Play.Hold(Key.W);
        Play.AdvanceUntil(() => moves.IsWallClimbing, atMost: 5);
        Play.AdvanceUntil(() => place.Position.Y > 5.4f, atMost: 8);
        Play.Release(Key.W);
        Riding.InstantEnterVehicle(car, false);
        Play.Advance(1);
        Assert.True(Riding.sitInVehicle);
        Play.Tap(Key.E);
        Play.AdvanceUntil(() => !Riding.inVehicle && moves.AnimOnGround, atMost: 6);
        Play.Advance(0.5f);
        Assert.InRange(place.Position.X, 25, 35);
    }
}
