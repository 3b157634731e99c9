/*
 * Drives about, mostly outside events, and checks what roads, signs, finds, bonuses and traffic
 * do. Each test opens a session of its own, sets the car's place or speed by hand instead of
 * driving there, lets time pass with Advance or AdvanceUntil, and then reads the managers, the
 * saved values or the texts on the screen. A place set by hand needs an Advance before the things
 * that lie there can answer. Saved values are written before Restart where the next drive is to
 * begin with them.
 */
using Game.Vehicle;
using RooftopRedline.Content;
using RooftopRedline.Engine.Ui;

namespace Game.Cars.Tests;

/// <summary>What happens by the road, outside events.</summary>
public sealed class FreeDriveTests : FreeDriving
{
    /// <summary>
    /// Neither A nor D is pressed, so the turn comes from the game's own steering. At least 15
    /// degrees shows that he followed the bend, at most 60 that he didn't spin, and the road and
    /// the speed are asked for so that a car that got stuck can't pass.
    /// </summary>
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

    /// <summary>One hung half over the water, and down the wall of the quay.</summary>
    [Theory, InlineData("Freeroam", "Bay"), InlineData("HarbourNight", "Port"), InlineData("Countryside", "Countryside")]
    public void EveryRingOfLightLiesOnLand(string scene, string map)
    {
        const float radius = 4.7f, deep = 1;            // metres
        using var play = Open(scene);
        foreach (var it in CourseEvents.All.Where(it => it.Map == map && it.Kind.IsRun))
            for (float aside = 0; aside < 360; aside += 15)
            {
                // Goes round the ring in 24 points, 15 degrees apart. Each ray begins 2 metres
                // above the rim and is 3 long, so ground down to 1 metre below the ring's height
                // counts as land, and anything deeper is a fault.
                var edge = it.Start.At + Vector3.Transform(Vector3.UnitZ, Rotations.About(Vector3.UnitY, aside)) * radius;
                Assert.True(play.World.Physics.Queries.Ray(edge + Vector3.UnitY * 2, -Vector3.UnitY, 2 + deep, out _, Layers.Ground, withTriggers: false), $"{it} at {edge:0}");
            }
    }

    /// <summary>A time trial turns off before it, and its line led him past the ramp into the water.</summary>
    [Theory]
    [InlineData(-1.5f), InlineData(1.5f)]
    public void GasAloneLeadsStraightOntoTheFerry(float aside)
    {
        using var play = Open();
        // Facing 180 he drives towards smaller Z. From 94 to 30 are 64 metres, which take about 5
        // seconds at the 13 m/s he begins with, so the 6 allowed leave little room for a detour.
        Body.Transform.Place(new(aside, 2.6f, 94), Rotations.About(Vector3.UnitY, 180));
        Body.Velocity = Car.Forward * 13;
        play.Hold(Key.W);
        play.AdvanceUntil(static () => Car.Position.Z < 30, atMost: 6);
        // He began at 2.6, so a height above 4.5 can only mean that he has climbed the ramp;
        // beside it he would be lower by now.
        Assert.True(Car.Position.Y > 4.5f, $"{Car.Position}");
    }

    /// <summary>He shot through the gate, and what opens it was gone after a second.</summary>
    [Fact]
    public void WhoeverDrivesThroughAClosedGateHasTimeToReadWhatOpensIt()
    {
        using var play = Open("Freeroam");
        var sign = TheManager.menuController!.Signposts.lockedMapParent;
        var start = Car.Position;
        Car.Position = play.FindAll<LockedMapKeeper>().Find(static gate => gate.mapName == "PORT")!.Transform.Position + Vector3.UnitY;
        play.Advance(0.5f);
        // He stays half a second in the gate and is then put back, so the sign has to last by
        // itself: still there 2.5 seconds after he left, gone after 5.5.
        Car.Position = start;
        play.Advance(2.5f);
        Assert.True(sign.IsActive);
        play.Advance(3);
        Assert.False(sign.IsActive);
    }

    /// <summary>His run ended below the gate, and whatever he did there, nothing told him how it opens.</summary>
    [Fact]
    public void WhoeseRunEndsBeforeAClosedGateReadsWhatOpensIt()
    {
        using var play = Open("Freeroam");
        var sign = TheManager.menuController!.Signposts.lockedMapParent;
        BeginDrift(play);
        Car.Position = play.FindAll<LockedMapKeeper>().Find(static gate => gate.mapName == "PORT")!.Transform.Position + Vector3.UnitY;
        play.Advance(0.5f);
        Assert.False(sign.IsActive);
        // The car isn't moved after this. The sign must come because he still stands in the gate,
        // not because he enters it once more.
        Drive.Result.CancelEvent();
        play.AdvanceUntil(() => sign.IsActive, atMost: 4);
    }

    /// <summary>Diamonds hung over the bay without the ramps from which one gets them.</summary>
    [Fact]
    public void WhateverAPlaceNamesStandsThere()
    {
        using var play = Open("Freeroam");
        var pieces = play.FindAll<StillModel>();
        // Name and place must both fit, within 10 centimetres, since the same model may stand in
        // several places.
        foreach (var placed in DrivePlace.Read("Bay").Pieces)
            Assert.Contains(pieces, piece => piece.Object.Name == placed.Piece && Vector3.Distance(piece.Transform.Position, placed.At) < 0.1f);
    }

    /// <summary>Two held keys would earn more than a race.</summary>
    [Fact]
    public void RoundAndRoundPaysOnce()
    {
        using var play = Open();
        // The slab is 2 metres thick around a height of 200, so its top is at 201. Up here no kerb
        // or wall breaks the circle, and 150 metres to each side are room enough for it.
        play.World.Add(new SceneObject("Wide place", new(0, 200, 0), layer: Layers.Terrain) { new BoxCollider(300, 2, 300) });
        Car.Position = new(0, 201.3f, 0);
        Drive.Controls.DriftGripButton();
        play.Hold(Key.W);
        play.Advance(1);
        play.Hold(Key.D);
        play.Advance(60);
        play.Release(Key.D);
        // The drift is paid only some time after it ends, so he has to drive straight for a while
        // before the cash is read.
        play.Advance(4);
        Assert.InRange(Cash, 1, 150);
    }

    /// <summary>
    /// Begins the first drift event without waiting for its ring to notice the car. The event has
    /// to be set before the offer is accepted and started, for both calls work on it. On return the
    /// countdown is over and the run is on.
    /// </summary>
    static void BeginDrift(PlaySession play)
    {
        var square = play.FindAll<EventProperties>().First(static it => it.eventType == EventTypes.DriftExtreme && it.eventNo == "0");
        Drive.eventProperties = square;
        Car.Position = square.Transform.Position + Vector3.UnitY * 0.2f;
        Drive.Offer.ActivateAcceptBetParent();
        Drive.Start.StartEvent();
        play.AdvanceUntil(() => Drive.Run.IsEventRunning, atMost: 8);
    }

    /// <summary>Their sides are walls in the square where one drifts. Afterwards one rose before his bonnet.</summary>
    [Fact]
    public void RampsAreAwayWhereOneDriftsAndComeBackUnseen()
    {
        using var play = Open("Freeroam");
        var ramps = Drive.gpm.rampsParent!;
        BeginDrift(play);
        Assert.False(ramps.IsOn);
        Drive.Result.CancelEvent();
        play.AdvanceUntil(() => !Drive.Run.IsInEvent, atMost: 8);
        play.Advance(0.5f);
        // The run is over, but he still stands where they would rise. They may return only once he
        // is 200 metres away, and then at once.
        Assert.False(ramps.IsOn);
        Car.Position -= Vector3.UnitX * 200;
        play.Advance(0.1f);
        Assert.True(ramps.IsOn);
    }

    [Fact]
    public void AMereSkidIsNoLoss()
    {
        using var play = Open();
        // Both rounds run in the same session with the keys still held, and the grip button is
        // pressed in the first one only. The limit between a skid and a loss lies somewhere
        // between 4 and 40 metres.
        foreach (var (metres, isLost) in ((float, bool)[])[(4, false), (40, true)])
        {
            if (!isLost) Drive.Controls.DriftGripButton();
            play.Hold(Key.W);
            play.Hold(Key.D);
            play.AdvanceUntil(() => TheManager.kerv_controller.driftingNow, atMost: 10);
            play.Advance(0.1f);
            // Written right before the blow, so that the length judged is this one and not what he
            // has really drifted until then.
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
        Saved.Set(SavedKeys.MainGarageOpenedNew, new RegularVisits(null!).AsksForOpinion - 1);         // nobody asks him now how he likes it here
        Car.Position = play.World.Find(door)!.Transform.Position + Vector3.UnitY * 0.5f;
        play.AdvanceUntil(() => Drive.Signposts.shopEnterParent.IsShown, atMost: 2);
        play.Tap(Key.Enter);
        play.AdvanceUntil(() => MainGarageManager.instance?.UIroot.IsActive == true, atMost: 20);
        play.Tap(Key.Enter);                    // impatient, and it would press what comes up there
        play.Advance(1);
        var garage = MainGarageManager.instance!;
        Assert.False(garage.prompts.askForEnyingParent.IsActive);
        // Compared in one go: the right page is open, and the impatient Enter has neither called
        // up the next drive nor the question whether to buy.
        Assert.Equal((page, false, false), (garage.currentMenu, garage.start.driveParent.IsActive, garage.purchase.buyConfirmationParent.IsActive));
    }

    /// <summary>"The road is closed", with a padlock, though he had paid for the place.</summary>
    [Fact]
    public void WhoeverHasBoughtTheHarbourDrivesOnToItAndBack()
    {
        using var play = Open("Freeroam");
        Saved.Set(SavedKeys.Map(MapNumbers.Harbour), 1);
        play.Restart();
        play.Advance(1);
        // Each name serves twice: for the door that is looked up in the present scene, and for the
        // scene behind it. The second round therefore looks for "Freeroam" in the harbour.
        foreach (string there in (string[])["HarbourNight", "Freeroam"])
        {
            Car.Position = play.World.Find(there)!.Transform.Position + Vector3.UnitY * 0.5f;
            play.AdvanceUntil(() => Drive.Signposts.shopEnterParent.IsShown, atMost: 2);
            play.Tap(Key.Enter);
            play.AdvanceUntil(() => play.World.Scenes.Active.Name == there, atMost: 20);
            play.Advance(1);
        }
    }

    /// <summary>The road back to the bay lies right behind him, and the first press would have led him there again.</summary>
    [Fact]
    public void NobodyBeginsInADoor()
    {
        using var play = Open("HarbourNight");
        // He hasn't touched a key, so a door that shows itself now does so only because of where
        // he was set down.
        play.Advance(1);
        Assert.False(Drive.Signposts.shopEnterParent.IsShown);
    }

    /// <summary>He drove through the whole town to a road that was closed.</summary>
    [Theory, InlineData(false, "Closed: 15,000 in the garage"), InlineData(true, "Drive on to it")]
    public void TheMapTellsWhatARoadCosts(bool isBought, string says)
    {
        using var play = Open("Freeroam");
        if (isBought) Saved.Set(SavedKeys.Map(MapNumbers.Valley), 1);
        play.Restart();
        play.Advance(1);
        play.Tap(Key.M);
        play.Advance(0.5f);
        var map = play.Find<Game.MiniMap2.MiniMap>();
        // The map takes a point relative to its own place, hence the subtraction. An open road is
        // found under another name than a closed one, so what is tapped depends on the purchase.
        map.Tap(play.World.Find(isBought ? "Countryside" : "To COUNTRYSIDE")!.Transform.Position - map.Transform.Position);
        play.Advance(0.2f);
        Assert.Contains(play.FindAll<Text>(), text => text.IsActive && text.Value == says);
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
        // The echo must stop as soon as he is out of the tunnel, and the bonus must run although
        // he has not drifted yet.
        Assert.True(!Drive.Zones.audioReverbZone.IsOn && Drive.Bonus.cashBonusActive);
        (Drive.Scores.scoreType, Drive.Scores.scoreToShow) = ("drift", 7);
        play.Advance(0.1f);
        Drive.Scores.FinishedScore();
        play.Advance(1.1f);
        // Seven metres bring exactly 7: on this ground no least length applies and nothing is
        // taken off.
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
        // Leaving matters as much as entering: if gravity stayed off, he would float away from the
        // street at the next bump.
        Car.Position = ground;
        play.Advance(0.1f);
        Assert.True(Body.FeelsGravity);
    }

    /// <summary>Some twenty of them made the engine smoke.</summary>
    [Fact]
    public void LightTouchesDoNoHarmHoweverMany()
    {
        using var play = Open();
        var (start, way) = (Car.Position, Car.Forward);
        // The wall is 1 metre thick and its middle is 4 metres ahead, so its face stands 3.5
        // metres from the middle of the car. Place and direction are kept from before the first
        // touch, so all eight are alike.
        play.World.Add(new SceneObject("Wall", start + way * 4, Car.Angles, layer: Layers.SimpleStaticObject) { new BoxCollider(10, 6, 1) });
        for (int i = 0; i < 8; i++)
        {
            Car.Position = start;
            Body.Velocity = way * 3.5f;
            play.Advance(0.8f);
            // Shows that he did hit the wall at 3.5 m/s, about 13 km/h. Had he missed it, an
            // engine without damage would prove nothing.
            Assert.InRange(Body.Velocity.Length(), 0, 2);
        }
        Assert.Equal(0, TheManager.kerv_controller.Damage);
    }

    /// <summary>Also after one bump, as long as steam comes out of it.</summary>
    [Fact]
    public void WhoeverSeesHisEngineSteamReadsWhichKeyMendsIt()
    {
        using var play = Open();
        play.World.Add(new SceneObject("Wall", Car.Position + Car.Forward * 6, Car.Angles, layer: Layers.SimpleStaticObject) { new BoxCollider(10, 6, 1) });
        // About 100 km/h. The wall's face is 5.5 metres ahead, so he hits it within the first 0.2
        // seconds and half a second is enough for the warning to come up.
        Body.Velocity = Car.Forward * 28;
        play.Advance(0.5f);
        // The upper bound matters: the warning has to come before the car counts as battered, not
        // only then.
        Assert.InRange(TheManager.kerv_controller.Damage, 0.2f, CarDamage.Battered);
        Assert.True(Drive.Damage.crashedWarningParent.IsShown);
        play.Tap(Key.F);
        play.Advance(0.1f);
        Assert.Equal((0, false), (TheManager.kerv_controller.Damage, Drive.Damage.crashedWarningParent.IsShown));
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
        // He takes the place where the other car was hidden, one metre beside it. CancelEvent
        // brings the traffic back even though no event was begun, and whoever would stand within 5
        // metres of him must stay away.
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
        // Ends with whichever comes first, the sign or 40 metres of road, and the assertion then
        // tells which it was. He begins at 14 m/s, about 50 km/h.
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
        // He has to leave and come back, so that the second visit is a new one, now with 40 metres
        // of drift behind him. The first visit must leave both the light and the tank as they
        // were.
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
        // Lifted out of the ring, which is the same as leaving it. After a short visit the offer
        // stays for at least 2 seconds and is gone after 4.5.
        Car.Position += Vector3.UnitY * 200;
        play.Advance(2);
        Assert.True(Drive.Offer.eventTriggerParent.IsShown);
        play.Advance(2.5f);
        Assert.False(Drive.Offer.eventTriggerParent.IsShown);

        // It lies over half of the street, and whoever has stood before it has read it.
        Car.Position = ring.Transform.Position + Vector3.UnitY * 0.2f;
        // Five seconds in the ring are enough to have read it, so this time it must vanish within
        // 0.2 seconds of leaving.
        play.Advance(5);
        Assert.True(Drive.Offer.eventTriggerParent.IsShown);
        Car.Position += Vector3.UnitY * 200;
        play.Advance(0.2f);
        Assert.False(Drive.Offer.eventTriggerParent.IsShown);
    }

    /// <summary>Each drive began at the same place, and with its back to the next event.</summary>
    [Fact]
    public void TheNextDriveGoesOnWhereTheLastOneWasLeft()
    {
        using var play = Open("Freeroam");
        // Places and directions are copied out before the first restart, so the loop doesn't lean
        // on objects of an earlier drive.
        var roads = play.FindAll<RestartCarPositions>()[0].restartPositions.Select(static road => (road.Position, road.Rotation)).ToArray();
        var elsewhere = new List<string>();
        for (int i = 0; i < roads.Length; i += 9)
        {
            Car.Place(roads[i].Position + Vector3.UnitY * 0.2f, roads[i].Rotation);
            play.Advance(1.5f);
            play.Restart();
            play.Advance(1.5f);
            // No quest, no way to it, and so nothing to turn round for. Otherwise the way must not
            // lead back from where he stands, and he must be within 25 metres of where he was
            // left.
            bool turnsRound = MapWay.ToQuest(play.Find<Game.MiniMap2.MiniMap>()) is { } way && way.LeadsBack(Car.Position);
            if (turnsRound || Vector3.Distance(Car.Position, roads[i].Position) > 25) elsewhere.Add($"{roads[i].Position:0}: {Car.Position:0}, {turnsRound}");
        }
        Assert.Empty(elsewhere);
    }

    /// <summary>Also if he went to the garage from there, and comes back.</summary>
    [Fact]
    public void WhoeverKnowsThePauseIsntToldOfIt()
    {
        using var play = Open();
        // At this step the next drive tells of the pause, which the first assertion makes sure of.
        // Only then does it mean something that the hint is missing after he has pressed Escape
        // himself.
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

    /// <summary>A second bonus may begin before the first is paid.</summary>
    [Fact]
    public void EachBonusIsPaidOnce()
    {
        using var play = Open();
        foreach (int metres in (int[])[30, 50])
        {
            // The score isn't set back between the two rounds; the metres are added to what stands
            // there. A bonus must therefore count only what came after its own beginning.
            Drive.Bonus.CashBonusAreaEnter();
            play.Advance(0.02f);
            Assert.False(Drive.Bonus.bonusCashPivot.IsShown);               // "+0" is no praise
            (Drive.Scores.scoreType, Drive.Scores.scoreToShow) = ("drift", Drive.Scores.scoreToShow + metres);
            play.Advance(0.02f);
            Assert.True(Drive.Bonus.bonusCashPivot.IsShown);
            Drive.Scores.FinishedScore();
            play.Advance(0.3f);
        }
        // Nothing is paid yet, so the second bonus did begin while the first was waiting. Two
        // seconds later both are there, 30 + 50 = 80; with the first one counted twice it would be
        // 110.
        Assert.Equal(0, Cash);
        play.Advance(2);
        Assert.Equal(80, Cash);
    }

    [Fact]
    public void ADiamondIsTakenOnceForAllTime()
    {
        using var play = Open();
        var diamond = play.FindAll<DiamondProperties>()[0];
        // Kept as text, since after the restart the diamond can only be recognised by its id.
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
    public void MoneyThatWasTakenNeverComesBack()
    {
        using var play = Open();
        var place = play.FindAll<ItemProperties>().First(static it => it.Object.Tag == "cash").Transform.Position;
        Car.Position = place;
        play.Advance(0.5f);
        // A bundle is worth 200, and its neighbours in the row may lie within reach, so one to
        // three of them are fine.
        Assert.InRange(Cash, 200, 600);
        play.Restart();
        play.Advance(1);
        // The bundles of the new drive are other objects, so the taken one is recognised by its
        // exact place.
        Assert.DoesNotContain(play.FindAll<ItemProperties>(), left => left.Transform.Position == place);
    }

    /// <summary>They lie in rows, and "+200" was all that one read of 600.</summary>
    [Fact]
    public void WhoeverTakesARowOfBundlesReadsWhatAllWereWorth()
    {
        using var play = Open("Freeroam");
        foreach (var at in DrivePlace.Read(DriveMap.Bay.Folder).Cash[..3])
        {
            Car.Position = at;
            play.Advance(0.4f);
        }
        Assert.Equal("+600", Drive.Finds.generalCashLabel.Value);
        // Each bundle starts the time afresh. The last was taken up to 0.4 seconds before, so the
        // sum still stands after some 2.6 seconds and is gone after 3.6.
        play.Advance(2.2f);
        Assert.True(Drive.Finds.generalCashParent.IsActive);
        play.Advance(1);
        Assert.False(Drive.Finds.generalCashParent.IsActive);
        Assert.Equal(600, Cash);
    }

    /// <summary>The drift event of the square begins in one, and "This drift counts twice" stood there during the countdown.</summary>
    [Fact]
    public void WhatDoublesADriftWaitsForOne()
    {
        using var play = Open("Freeroam");
        var gift = DrivePlace.Read(DriveMap.Bay.Folder).Gifts.First(static gift => gift.Kind == GiftKind.Double).At;
        for (int i = 0; i < 2; i++)
        {
            // 0 metres in the first round, 20 in the second: only the second may light the effect.
            // Between them he is lifted 30 metres out of the gift, so that he enters it anew.
            Drive.Scores.scoreToShow = i * 20;
            Car.Position = gift;
            play.Advance(0.1f);
            Assert.Equal(i == 1, Drive.Finds.doubleScoreEffect.IsShown);
            Car.Position = gift + Vector3.UnitY * 30;
            play.Advance(0.1f);
        }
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
        // Time for the wheels to find the road after he was set down, or the fall from there would
        // already count as taking off.
        play.Advance(0.3f);
        // At 35 m/s the 50 metres take about 1.4 seconds, so the 2 allowed are enough to pass the
        // brow.
        play.AdvanceUntil(() => !TheManager.carCollision.grounded || Vector3.Distance(Car.Position, below) > 50, atMost: 2);
        Assert.True(TheManager.carCollision.grounded);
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
        // With gravity of about 10 m/s², 1.7 upwards means a third of a second in the air and 6
        // more than a full one. At 36 m/s he covers some 72 metres in the two seconds watched,
        // which the slab has room for.
        Body.Velocity = new(0, upwards, 36);
        bool isPraised = false;
        // Looked at every tenth of a second and remembered, because the bonus may be over again
        // before the end.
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
        // Without traffic nobody can stop him or throw him up, and the height depends on the
        // ground alone.
        TheManager.menuController.gpm.trafficSpawnerObject?.DestroyNow();
        // Moves the start across the road: with 2 he begins at x -289.0 and z 24.6, with 4 at
        // -287.2 and 25.4. So he misses the bend by different widths.
        Body.Transform.Place(new(-290.8f + 0.9f * aside, 9.9f, 23.8f + 0.4f * aside), Rotations.About(Vector3.UnitY, -18));
        Body.Velocity = Body.Transform.Forward * 30;
        play.Hold(Key.W);
        for (int i = 0; i < 40; i++)
        {
            play.Advance(0.1f);
            // Checked after each tenth of a second, since a car that flew off a roof might be on
            // the street again at the end.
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
        // Must be read before he is carried back, for that ends the jump and what the label says
        // afterwards is another matter.
        string promised = Drive.Bonus.bonusCashLabel.Value;
        Drive.Rescue.CarryBack(play.FindAll<RestartCarPositions>()[0].restartPositions[0]);
        play.Advance(4);
        Assert.Equal(promised, $"+{Cash}");
        // Without this, "+0" and an empty purse would agree as well.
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
        // The way is saved in kilometres, so this asks for more than 3 metres, and for a clock
        // that stands still.
        Assert.True(way > 0.003f && play.Clock.Scale == 0);
        play.Tap(Key.Escape);
        Assert.Equal(("TPS", 0f), (Drive.Views.currentCameraMode, TheManager.kerv_controller.gasInput));
        play.Tap(Key.Escape);
        // Hardly any time has passed since the first pause, so at most 30 metres may be added: a
        // way already saved isn't to be saved again.
        Assert.InRange(Saved.Float(SavedKeys.DriveKM), way, way + 0.03f);
    }

    /// <summary>Nitro on a street, with a full tank, and the handbrake before a corner: each drive names them until he has pressed them.</summary>
    [Theory, InlineData(Key.LeftShift, "Nitro, for"), InlineData(Key.Space, "Handbrake: a short")]
    public void AKeyThatNobodyFindsIsNamedWhereItHelps(Key key, string words)
    {
        using var play = Open();
        for (int drive = 0; drive < 4; drive++)
        {
            // Nitro needs a street that goes straight on, so the road's direction is simply the
            // one asked for. The handbrake needs a corner: a gate 70 metres ahead, turned by 90
            // degrees. Both are set in each round, before he gives gas.
            if (key == Key.LeftShift) RoadCar.RoadAlong = static (_, way) => way;
            else Drive.Gates.checkpointCollider = play.World.Add(new SceneObject("Gate", Car.Position + Car.Forward * 70, Car.Angles + new Vector3(0, 90, 0)));
            play.Hold(Key.W);
            if (drive < 3) play.AdvanceUntil(IsNamed, atMost: 20);
            else play.Advance(8);
            // Named in drives 0, 1 and 2. In the third he presses the key, after it was named, and
            // so the fourth must stay silent for the whole 8 seconds.
            Assert.Equal(drive < 3, IsNamed());
            if (drive == 0) Assert.InRange(TheManager.kerv_controller.speed, 25, 55);           // while he still gains speed by it
            if (drive == 2) play.Hold(key);
            play.Advance(0.2f);
            play.Release(key);
            play.Release(Key.W);
            play.Restart();
            play.Advance(1);
        }

        bool IsNamed() => play.FindAll<Text>().Exists(text => text.IsActive && text.Value.StartsWith(words, StringComparison.Ordinal));
    }

    /// <summary>It counted up from nothing, as if he had just won it.</summary>
    [Fact]
    public void WhatHeOwnsIsThereFromTheBeginning()
    {
        using var play = Open();
        Saved.Set(SavedKeys.Cash, 2839);
        play.Restart();
        // Too short for counting up: the full sum must be there almost at once.
        play.Advance(0.1f);
        Assert.Contains(play.FindAll<RooftopRedline.Engine.Ui.Counter>(), static it => it is { IsActive: true, Value: "2,839" });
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
        // Looks once a second for 80 seconds, because a hint that came and went would be missed by
        // a single look at the end.
        for (int seconds = 0; seconds < 80; seconds++)
        {
            play.Advance(1);
            Assert.DoesNotContain(play.FindAll<RooftopRedline.Engine.Ui.Text>(), static text => text.IsActive && (text.Value.Contains("on the map") || text.Value.Contains("your roof")));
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
        // The first Enter chooses and the second agrees: one diamond has become 600.
        Assert.Equal((600, 0), (Cash, Saved.Int(SavedKeys.Diamond)));
        play.Advance(0.3f);
        play.Tap(Key.Enter);                    // thanks
        play.Advance(0.3f);
        play.Tap(Key.Enter);                    // one more: there is none left
        play.Advance(0.3f);
        play.Tap(Key.Enter);
        // The same pair as before. With no diamond left, Enter may neither pay again nor bring the
        // count below nothing.
        Assert.Equal((600, 0), (Cash, Saved.Int(SavedKeys.Diamond)));
        play.Tap(Key.Escape);
        play.Advance(0.3f);
        // Escape has to give back both the drive and the running clock.
        Assert.True(Drive.Hud.gamePlayParent.IsActive && play.Clock.Scale == 1);
    }

    /// <summary>He read what the event was about, and a car that kept to its lane pushed him out of the ring.</summary>
    [Fact]
    public void TrafficWaitsBehindWhoeverStandsAtAnEventAndReads()
    {
        using var play = PlaySession.Open("Freeroam");
        play.Advance(0.5f);
        var car = TheManager.carObject.Get<Body>();
        foreach (var it in CourseEvents.All.Where(static it => it.eventType != EventTypes.SpeedCamera).Take(16))
        {
            car.Transform.Place(it.Start.At + Vector3.UnitY * 0.3f, Rotations.About(Vector3.UnitY, it.Start.Facing));
            car.Velocity = Vector3.Zero;
            play.Advance(2);
            // Taken after 2 seconds, when the car has settled, so that only a push from others
            // counts in the 18 that follow.
            var place = car.Transform.Position;
            play.Advance(18);
            Assert.True(Vector3.Distance(place, car.Transform.Position) < 0.5f, $"{it} at {it.Start.At:0}");
        }
    }

    /// <summary>One of them stopped a car dead, from 59 km/h.</summary>
    [Theory, InlineData(20), InlineData(60)]
    public void AHeapOfGravelIsDrivenOver(float speed)
    {
        using var play = Open("Countryside");
        foreach (var heap in DrivePlace.Read("Countryside").Pieces.Where(static it => it.Piece == "Countryside/gravel"))
        {
            var inwards = (new Vector3(96, 0, 86) - heap.At).Level.Normalized;         // to the quarry's middle, where there is room
            // He starts 6 metres before the heap, facing the middle, and is 4 metres past it when
            // the wait ends. The direction has its height taken out first, so that a heap lying
            // lower or higher doesn't tilt it.
            Body.Transform.Place(heap.At - inwards * 6 + Vector3.UnitY * 0.6f, Rotations.About(Vector3.UnitY, Angles.Heading(inwards)));
            Body.Velocity = inwards * speed / 3.6f;
            play.Hold(Key.W);
            play.AdvanceUntil(() => Vector3.Dot(Car.Position - heap.At, inwards) > 4, atMost: 4);
            play.Release(Key.W);
            // A third of the speed must be left: more than 20 km/h out of 60, more than 6.7 out of
            // 20. Only speed in his direction counts, so a car thrown back or aside doesn't pass.
            Assert.True(Vector3.Dot(Body.Velocity, inwards) * 3.6f > speed / 3, $"{heap.At:0} {heap.Scale} {Car.Position:0} {Body.Velocity * 3.6f:0}");
        }
    }

    /// <summary>"A piece of an old map", and nobody knew of how many. With both of them players looked for a treasure, and there was none.</summary>
    [Fact]
    public void EachPieceOfAnOldMapShowsItsShareOfTheDiamonds()
    {
        using var play = Open();
        var all = play.FindAll<DiamondProperties>();
        all[0].Object.Destroy();                    // somebody has taken it
        Saved.Set(SavedKeys.DiamondCollected(all[0].diamondID), 1);
        // The first piece shows half of the diamonds and the second all, less the one already
        // taken, which belongs to the first half. With 9 of them that is 9 / 2 - 1 = 3 crosses,
        // rounded down, and then 8.
        foreach (var (found, crosses) in ((string, int)[])[("1/2", all.Count / 2 - 1), ("2/2", all.Count - 1)])
        {
            // In the second round the first piece is gone, so the same search finds the other one.
            Body.Transform.Position = play.FindAll<ItemProperties>().First(static item => item.itemType == "CollectibleMap").Transform.Position;
            play.AdvanceUntil(() => Shows(found) && Shows($": {crosses}."), atMost: 3);
            play.Advance(1);
            // The text and the map are checked against the same number, so what he reads is what
            // he can count.
            Assert.Equal(crosses, play.FindAll<Game.MiniMap2.MarkForMiniMap>().Count(static mark => mark.IconImage == OldMap.Sign));
        }

        bool Shows(string words) => play.FindAll<Text>().Exists(text => text.IsActive && text.Value.Contains(words, StringComparison.Ordinal));
    }
}
