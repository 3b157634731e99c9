using Game.Vehicle;
using RooftopRedline.Content;
using RooftopRedline.Engine.Ui;

namespace Game.Cars.Tests;

/// <summary>What happens by the road, outside events.</summary>
public sealed class FreeDriveTests
{
    static MenuController Drive => MenuController._instance!;
    static Transform Car => TheManager.carObject.Transform;
    static Body Body => TheManager.carObject.Get<Body>();
    static int Cash => Saved.Int(SavedKeys.Cash);

    static PlaySession Open(string scene = "HarbourNight")
    {
        var play = PlaySession.Open(scene);
        play.Advance(1);
        return play;
    }

    [Theory]
    [InlineData("Freeroam"), InlineData("HarbourNight"), InlineData("Countryside")]
    public void NothingShutsTheWayIn(string scene)
    {
        using var play = Open(scene);
        var start = Car.Position;
        play.Hold(Key.W);
        play.Advance(5);
        Assert.True(Vector3.Distance(Car.Position, start) > 35);
    }

    [Fact]
    public void ACarFollowsTheBendOfItsStreetWhileNobodySteers()
    {
        using var play = Open("Freeroam");
        float start = Car.Angles.Y;
        play.Hold(Key.W);
        play.Advance(9);
        Assert.True(TheManager.kerv_controller is { IsOnRoad: true, speed: > 70 });
        Assert.InRange(Angles.Between(start, Car.Angles.Y), 15, 60);
    }

    [Theory]
    [InlineData(-285), InlineData(-301), InlineData(-310), InlineData(-317)]
    public void TheSandLeadsUpToTheHarbour(float z)
    {
        using var play = Open("Freeroam");
        Car.Place(new(-76, 1.7f, z), Rotations.About(Vector3.UnitY, 90));
        play.Hold(Key.W);
        play.Advance(7);
        Assert.True(Car.Position is { X: > -58, Y: > 2 }, $"{Car.Position}");
    }

    /// <summary>Two held keys would earn more than a race.</summary>
    [Fact]
    public void RoundAndRoundPaysOnce()
    {
        using var play = Open();
        play.World.Add(new SceneObject("Wide place", new(0, 200, 0), layer: Layers.Terrain) { new BoxCollider(300, 2, 300) });
        Car.Position = new(0, 201.3f, 0);
        Drive.Controls.DriftGripButton();
        play.Hold(Key.W);
        play.Advance(1);
        play.Hold(Key.D);
        play.Advance(60);
        play.Release(Key.D);
        play.Advance(4);
        Assert.InRange(Cash, 1, 150);
    }

    [Fact]
    public void AMereSkidIsNoLoss()
    {
        using var play = Open();
        foreach (var (metres, isLost) in ((float, bool)[])[(4, false), (40, true)])
        {
            if (!isLost) Drive.Controls.DriftGripButton();
            play.Hold(Key.W);
            play.Hold(Key.D);
            play.AdvanceUntil(() => TheManager.kerv_controller.driftingNow, atMost: 10);
            play.Advance(0.1f);
            Drive.Scores.scoreToShow = metres;
            Drive.Scores.CollidedCar();
            Assert.Equal(isLost, Drive.Scores.HasLostDrift);
        }
    }

    [Theory]
    [InlineData("TuningShop", "Upgrade"), InlineData("CarShop", "Garage")]
    public void ADoorLeadsToItsPageOfTheGarage(string door, string page)
    {
        using var play = Open("Freeroam");
        Car.Position = play.World.Find(door)!.Transform.Position + Vector3.UnitY * 0.5f;
        play.AdvanceUntil(() => Drive.Signposts.shopEnterParent.IsShown, atMost: 2);
        play.Tap(Key.Enter);
        play.AdvanceUntil(() => MainGarageManager.instance?.UIroot.IsActive == true, atMost: 20);
        play.Tap(Key.Enter);                    // impatient, and it would press what comes up there
        play.Advance(1);
        var garage = MainGarageManager.instance!;
        Assert.Equal((page, false, false), (garage.currentMenu, garage.start.driveParent.IsActive, garage.purchase.buyConfirmationParent.IsActive));
    }

    [Fact]
    public void ATunnelEchoesAndABonusGroundPaysFromTheFirstMetre()
    {
        using var play = Open("Freeroam");
        Car.Place(new(0, 25.2f, 440), Rotations.About(Vector3.UnitY, 90));
        Drive.Scores.resetingCar = true;               // this was no jump
        play.Advance(0.2f);
        Assert.True(Drive.Zones.audioReverbZone!.IsOn);
        Car.Place(new(403, 30.5f, 371), Quaternion.Identity);
        Drive.Scores.resetingCar = true;
        play.Advance(0.2f);
        Assert.True(!Drive.Zones.audioReverbZone.IsOn && Drive.Bonus.cashBonusActive);
        (Drive.Scores.scoreType, Drive.Scores.scoreToShow) = ("drift", 7);
        play.Advance(0.1f);
        Drive.Scores.FinishedScore();
        play.Advance(1.1f);
        Assert.Equal(7, Cash);
    }

    [Fact]
    public void NothingWeighsAnythingBetweenTheRamps()
    {
        using var play = Open();
        var ground = Car.Position;
        Car.Position = new(-46, 8, 82);
        play.Advance(0.1f);
        Assert.False(Body.FeelsGravity);
        Car.Position = ground;
        play.Advance(0.1f);
        Assert.True(Body.FeelsGravity);
    }

    /// <summary>Also after one bump, as long as steam comes out of it.</summary>
    [Fact]
    public void WhoeverSeesHisEngineSteamReadsWhichKeyMendsIt()
    {
        using var play = Open();
        play.World.Add(new SceneObject("Wall", Car.Position + Car.Forward * 6, Car.Angles, layer: Layers.SimpleStaticObject) { new BoxCollider(10, 6, 1) });
        Body.Velocity = Car.Forward * 28;
        play.Advance(0.5f);
        Assert.InRange(TheManager.kerv_controller.Damage, 0.2f, CarRescue.Battered);
        Assert.True(Drive.Rescue.crashedWarningParent.IsShown);
        play.Tap(Key.F);
        play.Advance(0.1f);
        Assert.Equal((0, false), (TheManager.kerv_controller.Damage, Drive.Rescue.crashedWarningParent.IsShown));
    }

    /// <summary>The first time one only gets one's wheels back.</summary>
    [Fact]
    public void WhoeverIsStuckAsksTwiceForTheRoad()
    {
        using var play = Open();
        var zone = play.FindAll<RestartCarPositions>()[0];
        Vector3 beside = Car.Position + Car.Forward * 20, road = zone.Nearest(beside).Position;
        Car.Place(beside + Vector3.UnitY, Rotations.FromAngles(new(0, 30, 170)));
        play.Advance(1);
        play.Tap(Key.R);
        play.Advance(2);
        Assert.True(Car.Up.Y > 0.9f && Vector3.Distance(Car.Position, beside) < 4);
        play.Tap(Key.R);
        play.Advance(1.1f);
        Assert.InRange(Vector3.Distance(Car.Position, road), 0, 3.2f);
    }

    /// <summary>It slid on its side, and rolled on over the street as soon as it had its wheels.</summary>
    [Fact]
    public void WhoeverGetsHisWheelsBackStands()
    {
        using var play = Open("Freeroam");
        Car.Place(Car.Position + Vector3.UnitY, Rotations.FromAngles(new(0, Car.Angles.Y, 90)));
        Body.Velocity = Car.Forward * 12;
        play.Advance(0.3f);
        Assert.True(Car.Up.Y < 0.3f && Body.Velocity.Length() > 6);
        play.Tap(Key.R);
        play.Advance(2);
        Assert.True(Car.Up.Y > 0.9f && Body.Velocity.Length() < 1, $"{Car.Up} {Body.Velocity}");
    }

    /// <summary>It was lifted up, turned onto its wheels, and came down on the awning of a shop.</summary>
    [Fact]
    public void BelowAnAwningTheWayBackIsTheRoad()
    {
        using var play = Open();
        var beside = Car.Position + Car.Forward * 20;
        play.World.Add(new SceneObject("Awning", beside + Vector3.UnitY * 3, layer: Layers.ComplexStaticObject) { new BoxCollider(8, 0.2f, 8) });
        Car.Place(beside + Vector3.UnitY * 0.5f, Car.Rotation);
        Body.Velocity = Car.Forward * 5;
        play.Advance(0.3f);
        play.Tap(Key.R);
        play.Advance(2);
        Assert.InRange(Car.Position.Y, beside.Y - 1, beside.Y + 1);
    }

    /// <summary>Round things on lawns stop a car where he sees them, and not by corners of air.</summary>
    [Fact]
    public void ABandstandIsAsRoundAsItLooks()
    {
        const float floor = 4, outside = 7;                 // metres from its middle
        int things = Layers.Mask(Layers.SimpleStaticObject, Layers.ComplexStaticObject);
        using var play = Open("Freeroam");
        foreach (var stand in CityObjects.Map.Places("bandstand").DistinctBy(static it => it.At))
        {
            Car.Place(stand.At + Vector3.UnitY * 15, Quaternion.Identity);
            play.AdvanceUntil(() => Reach(0) < outside, atMost: 5);              // things are solid where he is
            for (int way = 0; way < 360; way += 15) Assert.InRange(Reach(way), floor * 0.8f, floor * 1.1f);

            float Reach(float way)
            {
                var aside = Vector3.Transform(Vector3.UnitZ, Rotations.About(Vector3.UnitY, way));
                return play.World.Physics.Queries.Ray(stand.At + aside * outside + Vector3.UnitY * 0.65f, -aside, outside, out var hit, things, Body, withTriggers: false)
                    ? (hit.Point - stand.At).Level.Length() : outside;
            }
        }
    }

    /// <summary>With his belly on the rim of a quay, or on a rail.</summary>
    [Theory]
    [InlineData(-66, Key.W), InlineData(-66, Key.S), InlineData(-192, Key.W)]
    public void WhoeverHangsOnAnEdgeGetsOffItByHisPedals(float x, Key key)
    {
        using var play = Open("Freeroam");
        Car.Place(new(x, 2.9f, -384), Rotations.FromAngles(new(0, 270, 0)));
        Body.Velocity = Body.Spin = Vector3.Zero;
        play.Advance(2);
        var from = Car.Position;
        play.Hold(key);
        play.AdvanceUntil(() => Vector3.Distance(Car.Position, from) > 3, atMost: 6);
    }

    [Theory]
    [InlineData(150), InlineData(180)]
    public void WhoeverLiesOnHisRoofRollsBackAsSoonAsHeWantsToGoOn(float roll)
    {
        using var play = Open("Freeroam");
        Car.Place(Car.Position + Vector3.UnitY * 1.5f, Rotations.FromAngles(new(0, Car.Angles.Y, roll)));
        play.Advance(2);
        Assert.True(Car.Up.Y < 0.5f);
        play.Hold(Key.W);
        play.AdvanceUntil(() => Car.Up.Y > 0.9f && TheManager.kerv_controller.speed > 20, atMost: 6);
    }

    /// <summary>One press after a crash: on the road that it came, at rest, looking along it. In the harbour something loose lies there, too.</summary>
    [Theory]
    [InlineData("Freeroam", 0), InlineData("Freeroam", 8), InlineData("HarbourNight", -1)]
    public void WhoeverStandsInAWallIsOnHisRoadAtOnce(string scene, int place)
    {
        using var play = Open(scene);
        var road = place < 0 ? play.World.Find("Start")!.Transform : play.FindAll<RestartCarPositions>()[0].restartPositions[place];
        var (from, way) = (road.Position, road.Forward);
        Car.Place(from + Vector3.UnitY * 0.2f, road.Rotation);
        play.Hold(Key.W);
        play.AdvanceUntil(static () => TheManager.kerv_controller.speed > 50, atMost: 12);
        var left = Car.Position;
        play.World.Add(new SceneObject("Crate", left - way * 12 + Vector3.UnitY * 2, layer: Layers.SmallDynamic) { new Body { Mass = 30 }, new BoxCollider(1, 1, 1) });
        play.World.Add(new SceneObject("House", left + way * 14 + Vector3.UnitY * 3, road.Angles, layer: Layers.SimpleStaticObject) { new BoxCollider(12, 8, 1) });
        play.Advance(2);
        play.Release(Key.W);
        play.Tap(Key.R);
        play.Advance(2);
        Assert.True(Car.Up.Y > 0.95f && Body.Velocity.Length() < 0.5f && Vector3.Dot(Car.Forward, way) > 0.9f, $"{Car.Up} {Body.Velocity} {Car.Forward}");
        Assert.InRange(Vector3.Dot(Car.Position - left, way), -30, 5);
    }

    /// <summary>Also where a bridge carries the road.</summary>
    [Theory]
    [InlineData("Freeroam"), InlineData("HarbourNight"), InlineData("Countryside")]
    public void WhoeverIsCarriedOutOfTheWaterStandsOnARoadAndDrivesOn(string scene)
    {
        using var play = Open(scene);
        foreach (var road in play.FindAll<RestartCarPositions>()[0].restartPositions)
        {
            Drive.Rescue.CarryBack(road);
            play.Advance(3.2f);
            Assert.True(!Drive.Scores.restartingCar && TheManager.carCollision.grounded && Car.Up.Y > 0.85f, $"{road.Position} {Car.Position} {Car.Up}");
            var from = Car.Position;
            play.Hold(Key.W);
            play.Advance(2.5f);
            play.Release(Key.W);
            Assert.True(Vector3.Distance(from, Car.Position) > 1, $"{road.Position} {Car.Position}");
        }
    }

    [Fact]
    public void WhoeverHasJustBeenCarriedOutOfTheWaterIsntCalledStuck()
    {
        using var play = Open("Countryside");
        play.Hold(Key.W);
        play.Advance(0.5f);
        Drive.Rescue.CarryBack(play.FindAll<RestartCarPositions>()[0].restartPositions[0]);
        play.Advance(2.1f);
        Assert.False(Drive.Rescue.IsStuck);
    }

    /// <summary>One press where he stands in a queue, two where he rolls over a lawn.</summary>
    [Theory]
    [InlineData(true), InlineData(false)]
    public void WhoeverIsInAJamOrOffTheRoadIsBackOnIt(bool inJam)
    {
        using var play = Open("Freeroam");
        play.Hold(Key.W);
        play.AdvanceUntil(static () => TheManager.kerv_controller.speed > 45, atMost: 12);
        play.Release(Key.W);
        var (road, way) = (Car.Position, Car.Forward);
        if (inJam)
        {
            Body.Velocity = Vector3.Zero;
            foreach (var side in (Vector3[])[Car.Forward * 5, Car.Forward * -5, Car.Right * 2.2f, Car.Right * -2.2f])
                play.World.Add(new SceneObject("Car", road + side, Car.Angles, layer: Layers.BigDynamic) { new Body { Mass = 5000 }, new BoxCollider(2, 1.5f, 4.6f) { Centre = new(0, 0.8f, 0) } });
        }
        else
        {
            Car.Position += Car.Right * -10 + Vector3.UnitY;
            Body.Velocity = Car.Forward * 9;
        }
        play.Advance(0.3f);
        play.Tap(Key.R);
        if (!inJam)
        {
            play.Advance(3);                    // he reads what it says, and rolls on
            play.Tap(Key.R);
        }
        play.Advance(0.5f);
        Assert.True(TheManager.kerv_controller.IsOnRoad && Vector3.Dot(Car.Forward, way) > 0.9f, $"{Car.Position - road} {Car.Forward} {way} {Car.Up}");
        Assert.InRange(Vector3.Dot(Car.Position - road, way), -40, -5);
        var back = Car.Position;
        play.Hold(Key.W);
        play.Advance(2);
        Assert.True(Vector3.Distance(Car.Position, back) > 4);
    }

    /// <summary>Before the car lands on its roof.</summary>
    [Fact]
    public void WhoeverDrivesWhereTheCarIsPutIsTakenAway()
    {
        using var play = Open("Freeroam");
        DrivableVehicle? other = null;
        play.AdvanceUntil(() => (other = play.FindAll<DrivableVehicle>().Find(static car => car.IsActive)) != null, atMost: 10);
        Drive.Rescue.CarryBack(other!.Transform);
        play.Advance(1.2f);
        Assert.DoesNotContain(play.FindAll<DrivableVehicle>(), static car => car.IsActive && Vector3.Distance(car.Transform.Position, Car.Position) < 5);
    }

    /// <summary>The streets were empty meanwhile, and come back as they were.</summary>
    [Fact]
    public void AfterARunNobodyStandsInTheCar()
    {
        using var play = Open("Freeroam");
        DrivableVehicle? other = null;
        play.AdvanceUntil(() => (other = play.FindAll<DrivableVehicle>().Find(static car => car.IsActive)) != null, atMost: 10);
        Drive.Areas.ShowTraffic(false);
        play.Advance(0.1f);
        Car.Place(other!.Transform.Position + Vector3.UnitX, other.Transform.Rotation);
        Drive.Result.CancelEvent();
        play.Advance(0.2f);
        Assert.DoesNotContain(play.FindAll<DrivableVehicle>(), static car => car.IsActive && Vector3.Distance(car.Transform.Position, Car.Position) < 5);
    }

    [Fact]
    public void ASpeedCameraLetsBeginnersSetOut()
    {
        using var play = Open("Freeroam");
        var start = Car.Position;
        Body.Velocity = Car.Forward * 14;
        play.Hold(Key.W);
        play.AdvanceUntil(() => Drive.SpeedCameras.tooSlowParent.IsShown || Vector3.Distance(Car.Position, start) > 40, atMost: 8);
        Assert.False(Drive.SpeedCameras.tooSlowParent.IsShown);
    }

    [Fact]
    public void NitroWaitsForADrift()
    {
        using var play = Open();
        var (light, car) = (play.World.Find("Nitro")!, TheManager.kerv_controller);
        car.NoS = 10;
        Vector3 road = Car.Position, gift = light.Transform.Position;
        Car.Position = gift;
        play.Advance(0.1f);
        Assert.True(light.IsOn);
        Car.Position = road;
        play.Advance(0.1f);
        (Drive.Scores.scoreType, Drive.Scores.scoreToShow) = ("drift", 40);
        Car.Position = gift;
        play.AdvanceUntil(() => !light.IsOn, atMost: 0.2f);
        Assert.True(!light.IsOn && car.NoS > 20);
    }

    [Fact]
    public void WhoeverRollsThroughARingHasTimeToReadTheOffer()
    {
        using var play = Open();
        var ring = play.FindAll<EventProperties>().First(static it => it.eventType == EventTypes.TimeTrial);
        Car.Position = ring.Transform.Position + Vector3.UnitY * 0.2f;
        play.AdvanceUntil(() => Drive.Offer.eventTriggerParent.IsShown, atMost: 2);
        Car.Position += Vector3.UnitY * 200;
        play.Advance(2);
        Assert.True(Drive.Offer.eventTriggerParent.IsShown);
        play.Advance(2.5f);
        Assert.False(Drive.Offer.eventTriggerParent.IsShown);

        // It lies over half of the street, and whoever has stood before it has read it.
        Car.Position = ring.Transform.Position + Vector3.UnitY * 0.2f;
        play.Advance(5);
        Assert.True(Drive.Offer.eventTriggerParent.IsShown);
        Car.Position += Vector3.UnitY * 200;
        play.Advance(0.2f);
        Assert.False(Drive.Offer.eventTriggerParent.IsShown);
    }

    /// <summary>Also if he went to the garage from there, and comes back.</summary>
    [Fact]
    public void WhoeverKnowsThePauseIsntToldOfIt()
    {
        using var play = Open();
        BaseProfile.StoreValue(4, "DriveSteps");
        play.Restart();
        play.Advance(1);
        Assert.True(IsTold());
        play.Tap(Key.Escape);
        play.Advance(0.5f);
        play.Restart();
        play.Advance(1);
        Assert.False(IsTold());

        bool IsTold() => play.FindAll<Text>().Exists(static text => text.IsActive && text.Value.StartsWith("A pause", StringComparison.Ordinal));
    }

    [Fact]
    public void WhatStandsBeforeTheCarGivesWayAndIsBackOnceTheCarIsFarAway()
    {
        var post = new SceneObject("Post", new(0, 0, 4), layer: Layers.ComplexStaticObject)
        {
            new BoxCollider(0.3f, 2, 0.3f) { Centre = new(0, 1, 0) }, new PseudoDynamicObject(),
        };
        using var test = new TestDrive(things: post);
        test.Play.World.Add(new SceneObject("Stage") { new KnocksOver() });
        var prop = post.Get<PseudoDynamicObject>();
        prop.m_Config = CityObjects.Props;
        test.Play.Advance(0.2f);
        test.Go(new(0, 0.1f, 1.5f), 0, 0);
        test.Play.Hold(Key.W);
        test.Play.AdvanceUntil(() => prop.OwnBody != null, atMost: 2);
        test.Play.Advance(2);
        Assert.True(test.Car.speed > 10);
        test.Go(new(0, 0.1f, 90), 0, 0);
        test.Play.Advance(3);
        Assert.Equal((true, new Vector3(0, 0, 4)), (prop.OwnBody == null, post.Transform.Position));
    }

    /// <summary>With his foot down and his hands off the wheel.</summary>
    [Theory, InlineData(20, 40), InlineData(50, 20), InlineData(70, 15)]
    public void AWallMetAtASlantLeadsOn(float slant, float least)
    {
        var turned = Rotations.About(Vector3.UnitY, slant);
        var wall = new SceneObject("Wall", angles: new(0, slant, 0), layer: Layers.ComplexStaticObject)
        {
            new BoxCollider(1, 6, 300) { Centre = new(0.5f, 3, 0), Friction = 0.05f },
        };
        using var test = new TestDrive(things: wall);
        test.Play.World.Add(new SceneObject("Stage") { new KnocksOver() });
        test.Go(Vector3.Transform(new(0, 0.1f, -60), turned) - new Vector3(1, 0, 8), 0, 60);
        test.Play.Hold(Key.W);
        test.Play.Advance(2);
        Assert.True(test.Car.speed > least, $"{test.Car.speed}");
        Assert.InRange(Angles.Between(test.Body.Transform.Angles.Y, slant), -8, 8);
    }

    /// <summary>By the gas alone, on whichever side there is more room. A wall stays a wall.</summary>
    [Theory]
    [InlineData(0.6f, 0, true), InlineData(0.6f, 0.9f, true), InlineData(1.8f, -0.6f, true), InlineData(30, 0, false)]
    public void WhoeverStandsBeforeAPillarGetsPastIt(float width, float aside, bool isPast)
    {
        var pillar = new SceneObject("Pillar", new(aside, 3, 10), layer: Layers.ComplexStaticObject) { new BoxCollider(width, 6, 2) };
        using var test = new TestDrive(things: pillar);
        test.Play.World.Add(new SceneObject("Stage") { new KnocksOver() });
        test.Go(new(0, 0.1f, 6), 0, 10);
        test.Play.Hold(Key.W);
        test.Play.Advance(4);
        Assert.Equal(isPast, test.Body.Transform.Position.Z > 12);
        Assert.InRange(test.Body.Transform.Position.X, -2.5f, 2.5f);
    }

    /// <summary>It stands across the road with its brakes on and weighs half as much again.</summary>
    [Fact]
    public void WhoeverStandsInTheWayIsPushedAside()
    {
        var other = new SceneObject("Car", new(0.5f, 0, 4), new(0, 90, 0), layer: Layers.BigDynamic)
        {
            new Body { Mass = 1500 }, new BoxCollider(1.8f, 1.4f, 4.4f) { Centre = new(0, 0.7f, 0), Friction = 1 },
        };
        using var test = new TestDrive(things: other);
        test.Play.World.Add(new SceneObject("Stage") { new KnocksOver() });
        test.Play.World.Find("Ground")!.Get<BoxCollider>().Friction = 1;
        test.Play.Hold(Key.W);
        test.Play.Advance(4);
        Assert.True(test.Body.Transform.Position.Z > 6, $"{test.Body.Transform.Position} {other.Transform.Position}");
    }

    /// <summary>As in the bay. Neither does it leave a dent, nor does the sign at a course's bend.</summary>
    [Theory, InlineData("Port/floodlight"), InlineData("Port/palm"), InlineData("Countryside/oak"), InlineData("arrow")]
    public void NothingSlimOfAnotherMapStopsACar(string piece)
    {
        using var test = new TestDrive();
        test.Play.World.Add(new SceneObject("Stage") { new KnocksOver() });
        var tree = test.Play.World.Add(CourseKit.Build(new PlacedPiece { Piece = piece, At = new(0, 0, 25) }));
        test.Play.Hold(Key.W);
        test.Go(new(0, 0.1f, 0), 0, 70);
        test.Play.Advance(2.5f);
        Assert.True(test.Car.speed > 55 && test.Car.Damage < 0.05f, $"{test.Car.speed} {test.Car.Damage}");
        Assert.True(tree.Transform.Up.Y < 0.7f);
    }

    /// <summary>Its walls begin on the road that leads into it.</summary>
    [Theory, InlineData(0), InlineData(2.6f), InlineData(-3)]
    public void AHalfPipeIsEnteredAcrossTheWholeRoad(float aside)
    {
        using var test = new TestDrive();
        test.Play.World.Add(CourseKit.Build(new PlacedPiece { Piece = "half_pipe", At = new(0, 0.02f, 20) }));
        test.Play.Hold(Key.W);
        test.Go(new(aside, 0.1f, 4), 0, 50);
        test.Play.Advance(1.2f);
        Assert.True(test.Car.speed > 42 && test.Body.Transform.Position.Z > 20, $"{test.Car.speed} {test.Body.Transform.Position}");
    }

    /// <summary>Lamps, signs, and trees in streets and parks: one of each, with room to drive at it.</summary>
    [Fact]
    public void NothingSlimStopsACar()
    {
        const float slim = 0.7f, speed = 60;
        using var play = Open("Freeroam");
        Drive.gpm.trafficSpawnerObject?.DestroyNow();
        var (queries, city) = (play.World.Physics.Queries, CityObjects.Map);
        var left = new Dictionary<string, float>();
        play.Hold(Key.W);
        foreach (var cell in city.Cells)
            foreach (var box in cell.Boxes)
            {
                if (box.IsHouse || box.Size is not { X: < slim, Y: > 2, Z: < slim }) continue;
                var foot = box.Middle - Vector3.UnitY * box.Size.Y / 2;
                var thing = cell.Placements.MinBy(thing => Vector3.DistanceSquared(thing.At, foot));
                string name = city.Pieces[thing.Piece].Name + (box.Thing < 0 ? " of a park" : "");
                if (Vector3.Distance(thing.At, foot) > 0.5f || left.ContainsKey(name)) continue;
                for (int yaw = 0; yaw < 360 && !left.ContainsKey(name); yaw += 45) Meet(name, foot, yaw);
            }
        Assert.True(left.Count > 12);
        Assert.All(left, static met => Assert.True(met.Value > speed * 0.6f, $"{met.Key}: {met.Value:0} km/h left"));

        void Meet(string name, Vector3 foot, float yaw)
        {
            var way = Vector3.Transform(Vector3.UnitZ, Rotations.About(Vector3.UnitY, yaw));
            if (!queries.Ray(foot - way * 6 + Vector3.UnitY * 2, -Vector3.UnitY, 3, out var ground, Layers.Mask(Layers.Terrain), withTriggers: false)) return;
            if (queries.SweepAll(ground.Point + Vector3.UnitY * 1.3f - way * 2, 1, way, 16, new Hit[2], Layers.Ground) != 1) return;
            Car.Place(ground.Point + Vector3.UnitY * 0.1f, Rotations.About(Vector3.UnitY, yaw));
            (Body.Spin, Body.Velocity) = (Vector3.Zero, way * (speed / 3.6f));
            play.Advance(0.5f);
            left[name] = Body.Velocity.Length() * 3.6f;
        }
    }

    /// <summary>A second bonus may begin before the first is paid.</summary>
    [Fact]
    public void EachBonusIsPaidOnce()
    {
        using var play = Open();
        foreach (int metres in (int[])[30, 50])
        {
            Drive.Bonus.CashBonusAreaEnter();
            play.Advance(0.02f);
            Assert.False(Drive.Bonus.bonusCashPivot.IsShown);               // "+0" is no praise
            (Drive.Scores.scoreType, Drive.Scores.scoreToShow) = ("drift", Drive.Scores.scoreToShow + metres);
            play.Advance(0.02f);
            Assert.True(Drive.Bonus.bonusCashPivot.IsShown);
            Drive.Scores.FinishedScore();
            play.Advance(0.3f);
        }
        Assert.Equal(0, Cash);
        play.Advance(2);
        Assert.Equal(80, Cash);
    }

    [Fact]
    public void ADiamondIsTakenOnceForAllTime()
    {
        using var play = Open();
        var diamond = play.FindAll<DiamondProperties>()[0];
        string id = diamond.diamondID;
        Car.Position = diamond.Transform.Position;
        play.Advance(0.1f);
        Assert.Equal(1, Saved.Int(SavedKeys.Diamond));
        play.Restart();
        play.Advance(0.5f);
        Assert.DoesNotContain(play.FindAll<DiamondProperties>(), left => left.diamondID == id);
        Assert.Equal(1, Saved.Int(SavedKeys.Diamond));
    }

    [Fact]
    public void WaterBanksTheDriftAndGivesTheCarBackAtRest()
    {
        using var play = Open();
        (Drive.Scores.scoreType, Drive.Scores.scoreToShow) = ("drift", 40);
        var zone = play.FindAll<RestartCarPositions>()[0];
        var road = zone.restartPositions[0];
        Car.Position = road.Position with { Y = -3 };
        play.AdvanceUntil(() => Drive.Scores.restartingCar, atMost: 2);
        Assert.Equal((0.04f, 0f), (Drive.Totals.driftKM, Drive.Scores.scoreToShow));
        play.AdvanceUntil(() => Car.Position.Y > road.Position.Y, atMost: 1.5f);
        Assert.True(Vector3.Distance(Car.Position, zone.Nearest(Car.Position).Position) < 3.2f && Body.Velocity.Length() < 1);
        play.Advance(2);
        Assert.Equal((0f, false), (Drive.Totals.jumpKM, Drive.Scores.restartingCar));
    }

    /// <summary>Its brow lies in a bend, where whoever takes off can't steer.</summary>
    [Fact]
    public void NobodyTakesOffFromTheShoreRoad()
    {
        using var play = Open("Freeroam");
        Vector3 below = new(-280.2f, 7, -21);
        Body.Transform.Place(below, Rotations.About(Vector3.UnitY, -2));
        Body.Velocity = Body.Transform.Forward * 35;
        play.Hold(Key.W);
        play.Advance(0.3f);
        play.AdvanceUntil(() => !TheManager.carCollision.grounded || Vector3.Distance(Car.Position, below) > 50, atMost: 2);
        Assert.True(TheManager.carCollision.grounded);
    }

    /// <summary>He may have lost his way across the street: there he would stand in everybody's way, with his nose to the houses.</summary>
    [Fact]
    public void WhoeverIsPutBackStandsAlongTheStreet()
    {
        using var play = Open();
        play.World.Add(new SceneObject("Wide place/ground", new(0, 200, 0), layer: Layers.Terrain) { new BoxCollider(300, 2, 300) });
        RoadCar.RoadAlong = static (_, way) => MathF.Abs(way.X) > 0.9f ? Vector3.UnitX * MathF.Sign(way.X) : null;
        Body.Transform.Place(new(0, 201.1f, -60), Rotations.About(Vector3.UnitY, 50));
        play.Hold(Key.W);
        play.Advance(6);
        play.Release(Key.W);
        for (int press = 0; press < 2; press++)
        {
            play.Tap(Key.R);
            play.Advance(0.5f);
        }
        Assert.InRange(Car.Angles.Y, 85, 95);
    }

    /// <summary>Nor in a crossing, or in the middle of the lane.</summary>
    [Fact]
    public void WhoeverIsPutBackStandsAtTheRoadsEdgeBeforeACrossing()
    {
        using var play = Open();
        play.World.Add(new SceneObject("Street/ground", new(0, 200, 0), layer: Layers.Terrain) { new BoxCollider(300, 2, 10) });
        RoadCar.RoadAlong = static (place, way) => MathF.Abs(way.X) > 0.9f ? Vector3.UnitX * MathF.Sign(way.X)
            : MathF.Abs(place.X) < 4 ? Vector3.UnitZ * MathF.Sign(way.Z) : null;
        Body.Transform.Place(new(-60, 201.1f, 0), Rotations.About(Vector3.UnitY, 90));
        play.Hold(Key.W);
        play.AdvanceUntil(() => Car.Position.X > 8, atMost: 15);
        play.Release(Key.W);
        Body.Velocity = Vector3.Zero;
        for (int press = 0; press < 2; press++)
        {
            play.Tap(Key.R);
            play.Advance(0.5f);
        }
        Assert.InRange(Car.Position.X, -30, -11);
        Assert.InRange(Car.Position.Z, -4.2f, -3);
    }

    /// <summary>Also if he had strayed into the others' lanes, or where the street is very broad: he would meet the traffic head on.</summary>
    [Theory]
    [InlineData(255, 2.4f, -175, 90), InlineData(195, 7, 155, 270), InlineData(405, 2.4f, -285, 180), InlineData(35, 2.4f, -255.4f, 90)]
    public void WhoeverIsPutBackDrivesOnWithTheTraffic(float x, float y, float z, float heading)
    {
        using var play = Open("Freeroam");
        Car.Place(new(x, y + 0.3f, z), Rotations.About(Vector3.UnitY, heading));
        Assert.False(RoadCar.IsWithTraffic!(Car.Position, Car.Forward));
        Body.Velocity = Car.Forward * 9;
        play.Hold(Key.W);
        play.Advance(2.5f);
        play.Release(Key.W);
        Body.Velocity = Vector3.Zero;
        for (int press = 0; press < 2; press++)
        {
            play.Tap(Key.R);
            play.Advance(0.5f);
        }
        Assert.InRange(MathF.Abs(Angles.Between(heading, Car.Angles.Y)), 0, 20);
        Assert.True(RoadCar.IsWithTraffic(Car.Position, Car.Forward), $"{Car.Position}");
    }

    /// <summary>Along the promenade, say: the road that he came lies streets behind him.</summary>
    [Theory]
    [InlineData(255, 2.4f, -175, 90), InlineData(195, 7, 155, 270), InlineData(405, 2.4f, -285, 180)]
    public void WhoeverLeftHisRoadLongAgoIsPutOntoTheNearestOne(float x, float y, float z, float heading)
    {
        using var play = Open("Freeroam");
        play.Hold(Key.W);
        play.Advance(4);
        play.Release(Key.W);
        Vector3 here = new(x, y, z);
        Car.Place(here + Vector3.UnitY * 0.3f, Rotations.About(Vector3.UnitY, heading));
        Body.Velocity = Vector3.Zero;
        for (int press = 0; press < 2; press++)
        {
            play.Tap(Key.R);
            play.Advance(0.5f);
        }
        Assert.True(RoadCar.IsWithTraffic!(Car.Position, Car.Forward) && Vector3.Distance(Car.Position, here) < 45, $"{Car.Position}");
    }

    /// <summary>Whoever came up a one-way street the wrong way goes on the right one, on his wheels as on the road.</summary>
    [Theory]
    [InlineData(1), InlineData(2)]
    public void NobodyIsPutBackAgainstAOneWayStreet(int presses)
    {
        using var play = Open("Freeroam");
        Car.Place(new(-20, 2.7f, -50), Rotations.About(Vector3.UnitY, 180));
        Body.Velocity = Car.Forward * 9;
        play.Hold(Key.W);
        play.Advance(2);
        play.Release(Key.W);
        Body.Velocity = Vector3.Zero;
        TheManager.carCollision.touched = true;
        for (int press = 0; press < presses; press++)
        {
            play.Tap(Key.R);
            play.Advance(0.5f);
        }
        Assert.InRange(MathF.Abs(Angles.Between(0, Car.Angles.Y)), 0, 20);
    }

    /// <summary>He asks once, stands in a crossing with room around him, and looked at the corner of a house before.</summary>
    [Theory]
    [InlineData(30, 0), InlineData(-160, 180), InlineData(75, 90)]
    public void WhoeverIsPutOnHisWheelsInACrossingLooksAlongAStreet(float askew, float road)
    {
        using var play = Open("Freeroam");
        play.World.Add(new SceneObject("Street/ground", new(0, 200, 0), layer: Layers.Terrain) { new BoxCollider(300, 2, 300) });
        RoadCar.RoadAlong = static (place, way) => MathF.Abs(way.X) > 0.9f && MathF.Abs(place.X) > 9 ? Vector3.UnitX * MathF.Sign(way.X)
            : MathF.Abs(way.Z) > 0.9f && MathF.Abs(place.Z) > 9 ? Vector3.UnitZ * MathF.Sign(way.Z) : null;
        Body.Transform.Place(new(0, 201.1f, 0), Rotations.About(Vector3.UnitY, askew));
        play.Advance(1);
        play.Tap(Key.R);
        play.Advance(1);
        Assert.InRange(MathF.Abs(Angles.Between(road, Car.Angles.Y)), 0, 3);
    }

    /// <summary>Against the drive's own mark the arrow pointed through the houses, and nothing told when to turn.</summary>
    [Fact]
    public void TheWayToHisMarkTellsOfTheNextTurn()
    {
        using var play = Open("Freeroam");
        var mark = play.Find<Game.MiniMap2.MiniMap>().UserMark;
        (mark.Transform.Position, mark.IsOn) = (new(-80, 0, -180), true);
        var told = new HashSet<string>();
        foreach (var road in play.FindAll<RestartCarPositions>()[0].restartPositions)
        {
            Body.Transform.Place(road.Position + Vector3.UnitY * 0.3f, road.Rotation);
            play.Advance(1.5f);
            foreach (var text in play.FindAll<Text>())
                if (text.IsActive && (text.Value.StartsWith("Left in ", StringComparison.Ordinal) || text.Value.StartsWith("Right in ", StringComparison.Ordinal))) told.Add(text.Value);
            if (told.Count > 4) break;
        }
        Assert.True(told.Count > 4 && told.All(static words => int.Parse(words.Split(' ')[2]) is >= 0 and <= 200), string.Join(", ", told));
    }

    /// <summary>A newcomer doesn't know the key.</summary>
    /// <summary>There it already told of the next one, and a stranger drove straight on.</summary>
    [Fact]
    public void InTheCrossingWhereHeTurnsOffHeIsStillToldTo()
    {
        using var play = Open("Freeroam");
        var mark = play.Find<Game.MiniMap2.MiniMap>().UserMark;
        Vector3 goal = new(-80, 0, -180);
        (mark.Transform.Position, mark.IsOn) = (goal, true);
        int crossings = 0;
        foreach (var road in play.FindAll<RestartCarPositions>()[0].restartPositions)
        {
            var way = new Game.Traffic.RoadWay();
            way.Find(Game.Traffic.TrafficManager.Instance.m_RoadMapCars!, road.Position, goal, Game.Traffic.RoadWay.Against);
            if (way.NextTurn(road.Position) is not var (turn, away, heading) || MathF.Abs(turn) is < 70 or > 110 || way.Ahead(road.Position, goal, away + 3) is not { } corner) continue;
            Body.Transform.Place(corner + Vector3.UnitY * 0.3f, Rotations.About(Vector3.UnitY, heading - turn));
            play.Advance(1.5f);
            string says = turn < 0 ? "Turn left" : "Turn right";
            Assert.True(play.FindAll<Text>().Exists(text => text.IsActive && text.Value == says), $"{says} at {corner:0}");
            if (++crossings == 6) return;
        }
        Assert.Fail("Too few crossings.");
    }

    [Fact]
    public void WhoeverGetsNowhereIsToldTheWayOut()
    {
        using var play = Open();
        play.World.Add(new SceneObject("House", Car.Position + Car.Forward * 6, Car.Angles, layer: Layers.SimpleStaticObject) { new BoxCollider(12, 8, 1) });
        play.Hold(Key.W);
        play.Advance(1.5f);
        Assert.False(IsTold());
        play.Advance(4);
        Assert.True(IsTold());
        play.Tap(Key.R);
        play.Advance(0.1f);
        Assert.False(IsTold());

        // He has used the key twice by now, and still has to hear of it where the car lies on its roof after a leap that never ended.
        play.Tap(Key.R);
        play.Advance(0.1f);
        Car.Place(Car.Position - Car.Forward * 20 + Vector3.UnitY * 6, Rotations.FromAngles(new(0, Car.Angles.Y, 180)));
        Body.Velocity = Car.Forward * 14;
        play.Advance(1);
        play.Release(Key.W);
        play.Advance(6);
        Assert.True(IsTold());
        Assert.True(Car.Up.Y < 0 && !Drive.Scores.scorePopupParent.IsShown && TheManager.kerv_controller.engineRPM < 2000);

        bool IsTold() => play.FindAll<Text>().Exists(static text => text.IsActive && text.Value.StartsWith("Stuck?", StringComparison.Ordinal));
    }

    /// <summary>One could win a drift event by the key that puts one back.</summary>
    [Fact]
    public void TheWayBackIsNoDrift()
    {
        using var play = PlaySession.Open("HarbourNight", rate: 240);         // most pictures come without a step
        play.Advance(1);
        play.World.Add(new SceneObject("Wide place", new(0, 200, 0), layer: Layers.Terrain) { new BoxCollider(600, 2, 600) });
        Body.Transform.Place(new(0, 201.1f, -200), Quaternion.Identity);
        play.Advance(0.5f);
        play.Tap(Key.R);
        play.Advance(1);
        Body.Velocity = new(0, 0, 18);
        play.Hold(Key.W);
        play.Hold(Key.D);
        play.Hold(Key.Space);
        play.AdvanceUntil(() => Drive.Scores.scoreToShow > 4, atMost: 4);
        play.Hold(Key.R);
        play.Advance(1 / 240f);
        play.Release(Key.R);
        play.Advance(1 / 240f);
        Assert.True(Car.Position.Y < 100);          // on the nearest road
        play.Release(Key.W);
        play.Advance(3);
        Assert.InRange(Drive.Totals.driftKM * 1000, 4, 8);
    }

    /// <summary>At speed a car flies far over each brow, and nobody in it notices.</summary>
    [Theory]
    [InlineData(1.7f, false), InlineData(6, true)]
    public void AJumpIsOneThatTheDriverFeels(float upwards, bool counts)
    {
        using var play = Open();
        play.World.Add(new SceneObject("Wide place", new(0, 200, 0), layer: Layers.Terrain) { new BoxCollider(300, 2, 300) });
        Body.Transform.Place(new(0, 201.1f, -100), Quaternion.Identity);
        play.Advance(1);
        Body.Velocity = new(0, upwards, 36);
        bool isPraised = false;
        for (int i = 0; i < 20; i++, play.Advance(0.1f)) isPraised |= Drive.Bonus.cashBonusActive;
        Assert.Equal(counts, isPraised);
    }

    /// <summary>The corner of the side street above was a ramp to the roofs.</summary>
    [Theory]
    [InlineData(2), InlineData(4)]
    public void WhoMissesItsBendStaysOnTheGround(float aside)
    {
        const float street = 14;            // metres above the sea, where the side street is highest
        using var play = Open("Freeroam");
        TheManager.menuController.gpm.trafficSpawnerObject?.DestroyNow();
        Body.Transform.Place(new(-290.8f + 0.9f * aside, 9.9f, 23.8f + 0.4f * aside), Rotations.About(Vector3.UnitY, -18));
        Body.Velocity = Body.Transform.Forward * 30;
        play.Hold(Key.W);
        for (int i = 0; i < 40; i++)
        {
            play.Advance(0.1f);
            Assert.InRange(Car.Position.Y, 9, street + 2);
        }
    }

    /// <summary>What was on the screen in the air, and no more for the way down to the bottom.</summary>
    [Fact]
    public void AJumpIntoTheSeaPaysWhatItPromised()
    {
        using var play = Open();
        var sea = play.FindAll<RestartCarPositions>()[0].restartPositions[0].Position with { Y = 200 };
        Car.Position = sea;
        Body.Velocity = new(25, 0, 0);
        play.Advance(1);
        string promised = Drive.Bonus.bonusCashLabel.Value;
        Drive.Rescue.CarryBack(play.FindAll<RestartCarPositions>()[0].restartPositions[0]);
        play.Advance(4);
        Assert.Equal(promised, $"+{Cash}");
        Assert.True(Cash > 50);
    }

    [Fact]
    public void APauseSavesTheWayOnceAndResumesFromOutside()
    {
        using var play = Open();
        play.Hold(Key.W);
        play.Advance(3);
        play.Release(Key.W);
        Drive.Views.UseHoodCamera();
        play.Tap(Key.Escape);
        float way = Saved.Float(SavedKeys.DriveKM);
        Assert.True(way > 0.003f && play.Clock.Scale == 0);
        play.Tap(Key.Escape);
        Assert.Equal(("TPS", 0f), (Drive.Views.currentCameraMode, TheManager.kerv_controller.gasInput));
        play.Tap(Key.Escape);
        Assert.InRange(Saved.Float(SavedKeys.DriveKM), way, way + 0.03f);
    }

    [Fact]
    public void TheMapTellsOfAnEventThatIsClicked()
    {
        using var play = Open();
        play.Tap(Key.M);
        play.Advance(0.5f);
        var (run, map) = (play.FindAll<EventProperties>().Single(static run => run.eventNo == "Port0"), play.Find<Game.MiniMap2.MiniMap>());
        map.MarkOnClick(run.Transform.Position - map.Transform.Position);
        play.Advance(0.5f);
        Assert.True(TheManager.mapChallengeInfoParent!.IsActive);
        Assert.Equal((run.eventName, $"{run.winCash:N0}"), (TheManager.mapChallengeNameLabel!.Value, TheManager.mapChallengeBetLabel!.Value));
    }

    /// <summary>Nobody clicks on thirty signs to find the one that he wants.</summary>
    [Fact]
    public void TheMapNamesTheEventUnderTheMouse()
    {
        using var play = Open();
        play.Tap(Key.M);
        play.Advance(0.5f);
        var (map, screen) = (play.Find<Game.MiniMap2.MiniMap>(), play.World.Screen);
        var run = play.FindAll<EventProperties>().Where(static run => run.IsRun).MinBy(run => Vector3.Distance(run.Transform.Position, map.Transform.Position))!;
        var way = (run.Transform.Position - map.Transform.Position) * (screen.Size.Y / 2 / map.OrthographicSize);
        play.World.Input.ReportMouse(screen.ToWindow(screen.Size / 2 + new Vector2(way.X, way.Z)), new(1, 0));
        play.Advance(0.3f);
        Assert.Equal((true, run.eventName), (TheManager.mapChallengeInfoParent!.IsActive, TheManager.mapChallengeNameLabel!.Value));
        play.World.Input.ReportMouse(Vector2.Zero, new(1, 0));
        play.Advance(0.3f);
        Assert.False(TheManager.mapChallengeInfoParent.IsActive);
    }

    /// <summary>He drives along a street with a full tank and has never pressed it.</summary>
    [Fact]
    public void NitroIsNamedOnAStraight()
    {
        using var play = Open();
        RoadCar.RoadAlong = static (_, way) => way;
        play.Hold(Key.W);
        play.AdvanceUntil(() => play.FindAll<RooftopRedline.Engine.Ui.Text>().Exists(static text => text.IsActive && text.Value.StartsWith("Nitro, for")), atMost: 60);
        Assert.InRange(TheManager.kerv_controller.speed, 25, 55);           // while he still gains speed by it
    }

    [Fact]
    public void NobodyIsToldWhatHeHasFoundOutByHimself()
    {
        using var play = Open();
        for (int press = 0; press < 2; press++)
        {
            play.Tap(Key.M);
            play.Advance(0.5f);
        }
        for (int seconds = 0; seconds < 80; seconds++)
        {
            play.Advance(1);
            Assert.DoesNotContain(play.FindAll<RooftopRedline.Engine.Ui.Text>(), static text => text.IsActive && (text.Value.Contains("on the map") || text.Value.Contains("your roof")));
        }
    }

    /// <summary>Their signs overlap, and the player's mark lies where the event is.</summary>
    [Fact]
    public void OfNeighboursOnTheMapTheOneUnderThePointerAnswers()
    {
        using var play = Open();
        var runs = play.FindAll<EventProperties>().Where(static it => it.IsRun).Take(2).ToArray();
        runs[1].Object.Parent!.Transform.Position = runs[0].Object.Parent!.Transform.Position + Vector3.UnitX * 25;
        play.Tap(Key.M);
        play.Advance(0.5f);
        var map = play.Find<Game.MiniMap2.MiniMap>();
        foreach (var run in runs)
        {
            map.UserMark.IsOn = false;
            map.Tap(run.Transform.Position + new Vector3(4, 0, 4) - map.Transform.Position);
            Assert.Equal(run.eventName, TheManager.mapChallengeNameLabel!.Value);
            Assert.InRange(Vector3.Distance(map.UserMark.Transform.Position, run.Transform.Position), 0, 1);
        }
    }

    [Fact]
    public void TheMarketChangesDiamondsByKeysAlone()
    {
        using var play = Open();
        Saved.Set(SavedKeys.Diamond, 1);
        play.Tap(Key.B);
        play.Advance(0.5f);
        play.Tap(Key.Enter);
        play.Advance(0.3f);
        play.Tap(Key.Enter);
        Assert.Equal((600, 0), (Cash, Saved.Int(SavedKeys.Diamond)));
        play.Advance(0.3f);
        play.Tap(Key.Enter);                    // thanks
        play.Advance(0.3f);
        play.Tap(Key.Enter);                    // one more: there is none left
        play.Advance(0.3f);
        play.Tap(Key.Enter);
        Assert.Equal((600, 0), (Cash, Saved.Int(SavedKeys.Diamond)));
        play.Tap(Key.Escape);
        play.Advance(0.3f);
        Assert.True(Drive.Hud.gamePlayParent.IsActive && play.Clock.Scale == 1);
    }

    /// <summary>Whoever drives in his lane from event to event: each turn that he is told of comes nearer with every metre until he takes it.</summary>
    [Fact]
    public void NoTurnIsToldThatIsNotThere()
    {
        using var play = Open("Freeroam");
        var map = Game.Traffic.TrafficManager.Instance.m_RoadMapCars!;
        var rings = new List<Vector3>();
        foreach (var starter in TheManager.menuController.gpm.eventsParent.Children)
            if (starter.FindBelow<EventProperties>() is { IsRun: true }) rings.Add(starter.Transform.Position);
        foreach (var from in rings)
            foreach (var goal in rings)
            {
                var (way, here, searched, told) = (new Game.Traffic.RoadWay(), from, new Vector3(float.PositiveInfinity), (Turn: 0f, Away: 0f));
                while (Vector3.Distance(here, goal) > 25)
                {
                    if (!(Vector3.Distance(here, searched) < 8)) way.Find(map, searched = here, goal, Game.Traffic.RoadWay.Against);
                    var next = way.NextTurn(here);
                    if (told.Away is > 12 and < 150)
                        Assert.True(next is var (turn, away, _) && turn * told.Turn > 0 && MathF.Abs(away - told.Away) < 14, $"{from:0} to {goal:0}: {told:0} became {next:0} at {here:0}");
                    told = next is var (degrees, metres, _) ? (degrees, metres) : default;
                    var ahead = way.Ahead(here, goal, 14) ?? goal;
                    var along = (ahead - here).Normalized;
                    here += (ahead + new Vector3(along.Z, 0, -along.X) * 4 - here).Normalized * 3;
                }
            }
    }
}
