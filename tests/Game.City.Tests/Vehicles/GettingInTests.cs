namespace Game.Tests;

/// <summary>Into a vehicle and out of it, whatever he does meanwhile.</summary>
public sealed class GettingInTests : OneVehicle
{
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

    /// <summary>He pressed before it was offered, leapt over it in his stride, and ran on.</summary>
    [Theory, InlineData(10, true), InlineData(7, true), InlineData(12, false)]
    public void WhoeverRunsAtACarAndPressesEarlyGetsIn(float before, bool sprints)
    {
        var car = Park<DrivableCar>(CityCars.Notary);
        stage.Hero.Transform.Position = car.Transform.Position with { Y = 0, Z = -18 };
        Play.Hold(Key.W);
        if (sprints) Play.Hold(Key.LeftShift);
        Play.AdvanceUntil(() => stage.Hero.Transform.Position.Z > -before, atMost: 8);
        Play.Tap(Key.E);
        Play.AdvanceUntil(() => stage.Player.MoveToCar, atMost: 1.5f);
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

    /// <summary>E did nothing for seconds after he had sat down, though its sign is only for fingers.</summary>
    /// <param name="isOut">Earlier he has only asked twice: he climbed in and out again, and his trigger fired into the street.</param>
    [Theory]
    [InlineData("CeilingFan", 1, false), InlineData("CeilingFan", 2.8f, true), InlineData("GrandPiano", 1, true)]
    [InlineData("Scooter", 1, false), InlineData("Notary", 1, false), InlineData("Notary", 3, true)]
    public void WhoeverPressesAsSoonAsHeSitsIsOutAgainSoon(string vehicle, float later, bool isOut)
    {
        Park<DrivableVehicle>(vehicle switch
        {
            "CeilingFan" => Fleet.CeilingFan, "GrandPiano" => Fleet.GrandPiano, "Scooter" => Motorbikes.Scooter, _ => CityCars.Notary,
        });
        Play.Tap(Key.E);
        Play.AdvanceUntil(() => Riding.inVehicle, atMost: 3);
        Play.Advance(later);
        Play.Tap(Key.E);
        if (isOut) Play.AdvanceUntil(() => !Riding.inVehicle, atMost: 1.3f);
        else
        {
            Play.Advance(4);
            Assert.True(Riding.inVehicle);
        }
    }

    /// <summary>The view only comes to him from far away. For a third of a second it turned to glass.</summary>
    [Theory, InlineData("GrandPiano"), InlineData("WindowSpider")]
    public void TheMachineThatHeLeavesStaysWhole(string name)
    {
        var machine = Take<DrivableVehicle>(name == "GrandPiano" ? Fleet.GrandPiano : Fleet.WindowSpider);
        Play.Advance(2);
        Play.Tap(Key.E);
        for (float waited = 0; waited < 1; waited += 1 / 60f, Play.Advance(1 / 60f)) Assert.Equal(1, machine.Object.Find<MovingModel>()?.Opacity ?? machine.SimpleModel!.Get<MovingModel>().Opacity);
    }

    /// <summary>Its legs have nothing solid, and he stood two metres before them without a word.</summary>
    [Theory, InlineData(0), InlineData(90), InlineData(180)]
    public void IsOfferedTheSpiderFromBeforeItsLegs(float heading)
    {
        var (spider, side) = (Park<DrivableMech>(Fleet.WindowSpider), Rotations.About(Vector3.UnitY, heading));
        var ahead = Rotations.About(Vector3.UnitY, heading + 180);
        stage.Hero.Transform.Place(spider.Transform.Position + Vector3.Transform(Vector3.UnitZ * 6.3f, side), ahead);
        CameraManager.Instance.CutTo(ahead);
        Play.Advance(0.3f);
        Assert.True(Riding.GetInVehicleButton!.IsActive);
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

    [Fact]
    public void TakesTheOneThatHeStandsBefore()
    {
        var before = Park<DrivableCar>(CityCars.Notary);
        HeroStage.Park<DrivableMotorcycle>(Motorbikes.OldFlame, x: 0);
        stage.Hero.Transform.Place(new(1.7f, 0, 0), Rotations.FromAngles(new(0, 90, 0)));       // his back almost touches the motorbike
        Play.Advance(seconds: 0.3f);
        Assert.Same(before, Riding.LastDrivableVehicle);
    }

    /// <summary>He leant towards the police car beside him, pressed, and ran the other way: somebody just came out of it, or he wasn't there yet.</summary>
    [Theory, InlineData(3, true), InlineData(6.5f, false)]
    public void TakesTheOneTowardsWhichHeIsPushed(float away, bool isBeingLeft)
    {
        HeroStage.Park<DrivableCar>(CityCars.Notary, x: -3);
        var police = HeroStage.Park<DrivableCar>(CityCars.Notary, x: away);
        CameraManager.Instance.CutTo(Quaternion.Identity);
        Play.Advance(seconds: 0.5f);
        if (isBeingLeft) police.OpenVehicleDoor(VehicleDoor.RightDoor, isGettingIn: false);
        Play.Hold(Key.D);
        Play.Advance(seconds: 0.2f);
        Play.Tap(Key.E);
        Play.AdvanceUntil(() => stage.Player.MoveToCar, atMost: 1.5f);
        Play.Release(Key.D);
        Play.AdvanceUntil(() => Riding.inVehicle, atMost: 6);
        Assert.Same(police, Riding.LastDrivableVehicle);
    }

    void GetOut()
    {
        Play.Advance(3);
        Play.Tap(Key.E);
        Play.AdvanceUntil(() => !Riding.inVehicle && stage.Player.IsActive, atMost: 4);
    }

    void GetsInto(DrivableVehicle wanted)
    {
        Play.Tap(Key.E);
        Play.AdvanceUntil(() => Riding.inVehicle, atMost: 8);
        Assert.Same(wanted, Riding.LastDrivableVehicle);
    }

    /// <summary>He fled from his machine to the taxi below it, and was back in the machine, twice.</summary>
    [Theory, InlineData("WindowSpider", 90), InlineData("Notary", 0), InlineData("Notary", 90), InlineData("CeilingFan", 90)]
    public void WhoeverHasGotOutTakesAnotherOneIfThereIsOne(string left, float looks)
    {
        var plan = left switch { "WindowSpider" => Fleet.WindowSpider, "CeilingFan" => Fleet.CeilingFan, _ => CityCars.Notary };
        var machine = Take<DrivableVehicle>(plan);
        float aside = left == "WindowSpider" ? -5.4f : plan.Size.X / 2 + 1.8f;
        var other = HeroStage.Park<DrivableVehicle>(left == "Notary" ? Motorbikes.Scooter : CityCars.Taxi, machine.Transform.Position.X + aside);
        other.ConstraintsSetup(true);
        GetOut();
        CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, looks));
        Play.Advance(1);
        GetsInto(other);
    }

    [Fact]
    public void WhoeverWasThrownOffHisMotorbikeIsOfferedThatFirst()
    {
        var own = Take<DrivableMotorcycle>(Motorbikes.OldFlame);
        HeroStage.Park<DrivableCar>(CityCars.Notary, x: own.Transform.Position.X + 4);
        Riding.GetOutFromVehicle(true);
        stage.Hero.Transform.Position = own.Transform.Position + Vector3.UnitX;
        Play.Advance(1);
        Assert.True(Riding.Ride.Offer.IsMade);
        Assert.Same(own, Riding.LastDrivableVehicle);
    }

    /// <summary>She wanted her car again, ran after a scooter, and threw its rider off.</summary>
    [Fact]
    public void WhoeverWantsBackInTakesNoneThatPasses()
    {
        var car = Take<DrivableCar>(CityCars.Notary);
        var scooter = HeroStage.Park<DrivableMotorcycle>(Motorbikes.Scooter, car.Transform.Position.X - 3.5f);
        scooter.ConstraintsSetup(true);
        GetOut();
        Play.Advance(0.5f);
        for (int frame = 0; frame < 20; frame++)
        {
            scooter.MainRigidbody.Velocity = new(0, 0, 2);
            Play.Advance(1 / 60f);
        }
        GetsInto(car);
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
