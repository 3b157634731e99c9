using RooftopRedline.Content;
using RooftopRedline.Engine.Ui;

namespace Game.Cars.Tests;

/// <summary>What an event costs and pays, and that each run is decided once.</summary>
public sealed class EventRulesTests : IDisposable
{
    readonly PlaySession play = PlaySession.Open("HarbourNight");

    MenuController Drive => MenuController._instance!;
    static int Cash => Saved.Int(SavedKeys.Cash);
    static int Diamonds => Saved.Int(SavedKeys.Diamond);

    public EventRulesTests() => play.Advance(1);

    public void Dispose() => play.Dispose();

    /// <summary>The car stands in its ring, and the player looks at the stakes.</summary>
    EventProperties Offer(string type, string number, int stake = 100, int cash = 250)
    {
        Saved.Set(SavedKeys.Cash, cash);
        var run = play.FindAll<EventProperties>().Single(run => run.eventType == type && run.eventNo == number);
        run.loseCash = stake;
        TheManager.carObject.Transform.Place(run.Transform.Position + Vector3.UnitY * 0.2f, run.Transform.Rotation);
        play.AdvanceUntil(() => Drive.eventProperties == run && Drive.Offer.eventTriggerParent.IsShown, atMost: 3);
        Drive.Offer.ActivateAcceptBetParent();
        return run;
    }

    /// <summary>Whatever one rolls through while it is still there: another ring brings its own words, a speed camera none.</summary>
    [Fact]
    public void AnOfferIsThatOfTheLastRing()
    {
        var all = play.FindAll<EventProperties>();
        var rings = all.Where(static it => EventKind.Find(it.eventType)!.IsRun).Take(2).ToArray();
        var camera = all.First(static it => it.eventType == EventTypes.SpeedCamera);
        camera.Transform.Position = rings[1].Transform.Position + rings[1].Transform.Forward * 15;
        foreach (var it in (EventProperties[])[.. rings, camera])
        {
            TheManager.carObject.Transform.Place(it.Transform.Position + Vector3.UnitY * 0.2f, it.Transform.Rotation);
            play.Advance(0.5f);
        }
        var words = new List<Text>();
        Drive.Offer.firstTitlePivot.Object.FindAllBelow(words);
        Assert.Equal((rings[1], true), (Drive.eventProperties, Drive.Offer.eventTriggerParent.IsShown));
        Assert.Contains(words, text => text.Value == rings[1].eventName);
    }

    /// <summary>He stood in the ring, and the key did nothing any more.</summary>
    [Fact]
    public void WhoeverThinksAgainLooksAtTheEventOnceMore()
    {
        Offer(EventTypes.TimeTrial, "Port0");
        play.Advance(0.5f);
        play.Tap(Key.Escape);
        play.Advance(0.5f);
        Assert.Equal((false, true), (Drive.Offer.eventMenu, Drive.Offer.laterParent.IsShown));
        play.Tap(Key.Enter);
        play.Advance(0.5f);
        Assert.Equal((true, false), (Drive.Offer.eventMenu, Drive.Offer.laterParent.IsShown));
        play.Tap(Key.Escape);
        play.Advance(0.5f);
        TheManager.carObject.Transform.Position += TheManager.carObject.Transform.Forward * 15;
        play.Advance(0.5f);
        Assert.False(Drive.Offer.laterParent.IsShown);
    }

    /// <summary>The best of the game is never used up.</summary>
    [Fact]
    public void AParkourThatIsWonToTheEndWaitsAgainAndTheNextOneIsNamed()
    {
        int prize = Offer(EventTypes.Parkour, "Port2").winCash;
        Begin();
        while (Drive.Run.IsEventRunning) Drive.Gates.MoveCheckpointCollider();
        Assert.Contains("All Aboard", Drive.Run.Victory.Words);
        play.AdvanceUntil(() => Drive.Result.continueButtonWidgetObject.IsShown, atMost: 5);
        play.Tap(Key.Enter);
        play.Advance(1);
        play.Restart();
        play.Advance(1);
        var again = play.FindAll<EventProperties>().Single(static it => it.eventNo == "Port2");
        Assert.InRange(again.winCash, 1, prize / 2);
        Assert.Equal(0, again.loseCash);
    }

    [Fact]
    public void WhoeverIsShortOfTheStakeChangesDiamondsThereAndStarts()
    {
        Saved.Set(SavedKeys.Diamond, 1);
        Offer(EventTypes.TimeTrial, "Port0", cash: 50);
        play.Advance(0.5f);
        Assert.False(Drive.Offer.startEventButton.IsUsable);
        play.Click("Change");
        play.Advance(0.5f);
        for (int press = 0; press < 3; press++)
        {
            play.Tap(Key.Enter);
            play.Advance(0.3f);
        }
        play.Tap(Key.Escape);
        play.Advance(0.5f);
        Assert.Equal((0, true), (Diamonds, Drive.Offer.startEventButton.IsUsable));
        play.Tap(Key.Enter);
        play.AdvanceUntil(() => Drive.Run.IsEventRunning, atMost: 6);
        Assert.True(Drive.Run.IsEventRunning);
    }

    /// <summary>Nobody finds them while he drives.</summary>
    [Fact]
    public void TheStartingLineNamesHandbrakeAndNitro()
    {
        Offer(EventTypes.TimeTrial, "Port0");
        Drive.Start.StartEvent();
        play.AdvanceUntil(IsTold, atMost: 3);
        Assert.False(Drive.Run.IsEventRunning);
        play.AdvanceUntil(() => !IsTold(), atMost: 6);
        Assert.True(Drive.Run.IsEventRunning);

        bool IsTold() => play.FindAll<Text>().Exists(static text => text.IsActive && text.Value.StartsWith("Nitro, for", StringComparison.Ordinal));
    }

    void Begin()
    {
        Drive.Start.StartEvent();
        play.AdvanceUntil(() => Drive.Run.IsEventRunning, atMost: 6);
    }

    /// <summary>It was black for a second and a half, and the way to his own mark lay on the map beside that to the gate.</summary>
    [Fact]
    public void IntoARunAndOutOfItThePictureIsDarkForAMomentAndTheMapLeadsWhereHeHasToGo()
    {
        var map = play.Find<Game.MiniMap2.MiniMap>();
        map.UserMark.IsOn = true;
        Offer(EventTypes.TimeTrial, "Port0");
        Drive.Start.StartEvent();
        Assert.InRange(DarkSeconds(2), 0.1f, 0.4f);
        Assert.Equal((true, null), (Drive.Start.starterWaitParent.IsShown, MapWay.ToOwnMark(map)));
        play.Advance(3);
        Drive.Result.LeaveButton();
        Assert.InRange(DarkSeconds(2), 0.1f, 0.4f);
        Assert.NotNull(MapWay.ToOwnMark(map));

        float DarkSeconds(float seconds)
        {
            const float step = 0.02f;
            float dark = 0;
            for (float t = 0; t < seconds; t += step)
            {
                play.Advance(step);
                if (new[] { Drive.Fades.faderpanel, Drive.Fades.faderEvent, Drive.Fades.flashEventContinue }.Any(static it => it is { IsShown: true, Alpha: > 0.3f })) dark += step;
            }
            return dark;
        }
    }

    /// <summary>The sea is no short cut to a later gate, and a second help not the way back to the start.</summary>
    [Fact]
    public void WhoeverIsHelpedInARunGoesOnFromWhereHeWas()
    {
        Offer(EventTypes.TimeTrial, "Port0");
        Begin();
        for (int gate = 0; gate < 3; gate++) Drive.Gates.MoveCheckpointCollider();
        var (last, far) = (Drive.Gates.lastCheckpointPosition!.Position, Drive.Gates.checkpoints[^1].Transform);
        TheManager.carObject.Transform.Position = last + Vector3.UnitY * 40;
        Drive.Rescue.CarryBack(far);
        play.Advance(4);
        Assert.InRange(Vector3.Distance(TheManager.carObject.Transform.Position, last), 0, 12);
        for (int press = 0; press < 3; press++)
        {
            play.Tap(Key.R);
            play.Advance(1);
        }
        Assert.InRange(Vector3.Distance(TheManager.carObject.Transform.Position, last), 0, 12);
        Assert.Equal(3, Drive.Gates.Passed);
    }

    [Theory]
    [InlineData(99, false), InlineData(100, true)]
    public void OnlyWhoHasTheStakeMayStart(int cash, bool starts)
    {
        Offer(EventTypes.TimeTrial, "Port0", cash: cash);
        Assert.Equal(0, play.Clock.Scale);
        Drive.Start.StartEvent();
        Assert.Equal((starts ? 0 : 99, starts ? 1 : 0), (Cash, Saved.Int(SavedKeys.TotalLose)));
    }

    [Fact]
    public void AnEventThatNobodyKnowsCostsNothing()
    {
        Offer(EventTypes.TimeTrial, "Port0").eventType = "Chess";
        Drive.Start.StartEvent();
        Assert.Equal((250, 0), (Cash, Saved.Int(SavedKeys.TotalLose)));
    }

    [Fact]
    public void TheCarIsHeldUntilGoAndLapsLeadToThePrize()
    {
        Saved.Set(SavedKeys.EventLevel(EventTypes.TimeTrial, "Port0"), 1);      // two laps
        play.Restart();
        play.Advance(1);
        var run = Offer(EventTypes.TimeTrial, "Port0");
        (int prize, int gates) = (run.winCash, Drive.Gates.checkpoints.Count);
        Drive.Start.StartEvent();
        Assert.Equal(150, Cash);
        play.Advance(2);
        var place = TheManager.carObject.Transform.Position;
        play.Hold(Key.W);
        play.Advance(2);
        Assert.True(Vector3.Distance(place, TheManager.carObject.Transform.Position) < 0.1f && !Drive.Run.IsEventRunning);
        play.Advance(1);
        Assert.True(Drive.Run.IsEventRunning && TheManager.kerv_controller.speed > 3);
        play.Release(Key.W);

        gates = Drive.Gates.checkpoints.Count;
        for (int gate = 0; gate < gates; gate++) Drive.Gates.MoveCheckpointCollider();
        Assert.Equal((1, 0, "1"), (Drive.Gates.currentLap, Drive.Gates.currentCheckpointNumber, Drive.TimeTrial.currentLapLabel.Value));
        for (int gate = 0; gate < gates; gate++) Drive.Gates.MoveCheckpointCollider();
        Assert.Equal((150 + prize, 2), (Cash, Saved.Int(SavedKeys.EventLevel(EventTypes.TimeTrial, "Port0"))));
        Assert.Equal((0, 1), (Saved.Int(SavedKeys.TotalLose), Saved.Int(SavedKeys.TotalWin)));
        Drive.Gates.MoveCheckpointCollider();
        Drive.Result.FailedEvent();
        play.Advance(3);
        Assert.False(Drive.Result.continueButtonWidgetObject.IsShown);
        play.Advance(0.5f);
        Assert.True(Drive.Result.continueButtonWidgetObject.IsShown && Drive.Result.finishPanel.IsShown && !Drive.Result.failedpanel.IsShown);
        play.Tap(Key.Enter);
        play.Advance(1);
        Assert.True(Drive.Hud.gamePlayParent.IsActive && !Drive.Run.IsInEvent);
        Assert.Equal(150 + prize, Cash);
        Assert.Contains(play.FindAll<EventProperties>(), static next => next.eventNo == "Port0");
    }

    /// <summary>The first press shows what he has won, the next one leads on.</summary>
    [Theory]
    [InlineData(Key.Enter, 0.5f), InlineData(Key.Space, 0.5f), InlineData(Key.Enter, 2), InlineData(Key.Escape, 2)]
    public void APressWhileTheMoneyCountsIsHeard(Key key, float after)
    {
        Offer(EventTypes.TimeTrial, "Port0");
        Begin();
        Drive.Result.FinishedEvent();
        play.Advance(after);
        play.Tap(key);
        play.Advance(0.3f);
        Assert.Equal($"{Drive.eventProperties!.winCash:N0}", Drive.Result.finishedCashLabel.Value);
        Assert.True(Drive.Result.finishPanel.IsShown && Drive.Result.continueButtonWidgetObject.IsShown);
        play.Tap(key);
        play.Advance(0.5f);
        Assert.False(Drive.Result.finishPanel.IsShown);
    }

    /// <summary>He stands in the ring again, and meant the page that is gone.</summary>
    [Fact]
    public void OneKeyTooManyAfterARunOpensNoEvent()
    {
        var ring = Offer(EventTypes.TimeTrial, "Port0").Transform;
        Begin();
        Drive.Result.CancelEvent();
        TheManager.carObject.Transform.Place(ring.Position + Vector3.UnitY * 0.2f, ring.Rotation);
        play.Advance(1.2f);
        play.Tap(Key.Enter);
        play.Advance(1.5f);
        Assert.Equal((true, false), (Drive.Offer.eventTriggerParent.IsShown, Drive.Offer.eventMenu));
    }

    [Fact]
    public void ALostEventStaysLostAndAnotherTryCostsTheStakeAgain()
    {
        var run = Offer(EventTypes.DriftExtreme, "Port4");
        Begin();
        Drive.Scores.scoreToShow = run.requiredPointsToComplete * 2;                   // in the middle of the drift of his life
        Drive.Scores.scoreType = "drift";
        Drive.Run.timerClass!.time = 0.01f;
        play.Advance(0.1f);
        Drive.Scores.FinishedScore();
        play.Advance(2);
        Assert.Equal((150, 0), (Cash, Saved.Int(SavedKeys.EventLevel(EventTypes.DriftExtreme, "Port4"))));
        Assert.True(Drive.Result.failedpanel.IsShown);
        play.Tap(Key.Enter);
        Assert.Equal((50, 2), (Cash, Saved.Int(SavedKeys.TotalLose)));
        play.AdvanceUntil(() => Drive.Run.IsEventRunning, atMost: 6);
        Drive.Result.LeaveButton();
        play.Advance(1);
        Assert.Equal((50, false, true), (Cash, Drive.Run.IsInEvent, Drive.Hud.gamePlayParent.IsActive));
    }

    /// <summary>Time would run again below the sheet, or the map, that came up while the picture was dark.</summary>
    [Theory]
    [InlineData(Key.Escape, 1), InlineData(Key.Escape, 9), InlineData(Key.M, 5)]
    public void WhoeverLeavesARunAndPressesOnDrivesOn(Key key, int pictures)
    {
        Offer(EventTypes.TimeTrial, "Port0");
        Begin();
        play.Tap(Key.Escape);
        play.Advance(0.5f);
        Drive.Pause.PlayGame();
        Drive.Result.LeaveButton();
        play.Advance(pictures / 60f);
        play.Tap(key);
        play.Advance(1);
        Assert.Equal((1, false), (play.Clock.Scale, play.World.Screen.HasPanel));
    }

    /// <summary>His gas went down in the dark before the start, when it was no gas yet.</summary>
    [Fact]
    public void WhoeverPausesWithHisFootDownHasChosenNothing()
    {
        Offer(EventTypes.TimeTrial, "Port0");
        Drive.Start.StartEvent();
        play.Advance(0.5f);
        play.Hold(Key.W);
        play.AdvanceUntil(() => Drive.Run.IsEventRunning, atMost: 6);
        play.Tap(Key.Escape);
        play.Advance(0.3f);
        Assert.Equal("Drive on", play.World.Screen.Focused?.Object.Name);
    }

    [Fact]
    public void WhoeverStartedForAFilmHasLostNoStake()
    {
        Offer(EventTypes.TimeTrial, "Port0");
        Drive.Offer.zeroLose = true;
        Begin();
        Drive.Result.FailedEvent();
        play.Advance(1);
        Assert.Equal((250, true, false), (Cash, Drive.Result.failedpanel.IsShown, Drive.Result.eventFailedParent.IsShown));
    }

    [Fact]
    public void WhoBeginsAnewPaysAnewAndHasAllHisTime()
    {
        var run = Offer(EventTypes.TimeTrial, "Port0");
        Begin();
        play.Advance(3);
        play.Tap(Key.Escape);
        Drive.Pause.PlayGame();
        TheManager.carObject.Get<Body>().Velocity = new(0, -60, 0);                     // his engine smokes
        play.Advance(0.1f);
        Assert.True(TheManager.kerv_controller.Damage > 0.2f);
        Drive.Result.TryAgain();
        Assert.Equal((50, false), (Cash, Drive.Run.IsEventRunning));
        play.AdvanceUntil(() => Drive.Run.IsEventRunning, atMost: 6);
        Assert.InRange(Drive.Run.timerClass!.time, run.time - 0.2f, run.time);
        Assert.Equal(0, TheManager.kerv_controller.Damage);
        Drive.Result.TryAgain();                                                       // 50 are too few
        Assert.True(Drive.Run.IsEventRunning && Cash == 50);
    }

    /// <summary>He was taken from the start to the nearest road, or hung there without weight.</summary>
    [Fact]
    public void WhoBeginsAnewOutOfTheSeaStandsAtTheStart()
    {
        Offer(EventTypes.TimeTrial, "Port0", cash: 1000);
        Begin();
        TheManager.carObject.Transform.Position = play.FindAll<RestartCarPositions>()[0].restartPositions[0].Position with { Y = -3 };
        play.AdvanceUntil(() => Drive.Scores.restartingCar, atMost: 2);
        Drive.Result.TryAgain();
        play.AdvanceUntil(() => Drive.Run.IsEventRunning, atMost: 6);
        Assert.InRange(Vector3.Distance(TheManager.carObject.Transform.Position, Drive.Gates.lastCheckpointPosition!.Position), 0, 2);
    }

    [Fact]
    public void ADiamondBuysTimeAndWithoutOneTheMarketOpens()
    {
        Offer(EventTypes.TimeTrial, "Port0");
        Saved.Set(SavedKeys.Diamond, 1);
        Drive.Start.StartEvent();
        play.Advance(3);
        Drive.Boosts.ExtraTime();                                                      // nobody sells before "GO!"
        Assert.Equal(1, Diamonds);
        play.AdvanceUntil(() => Drive.Run.IsEventRunning, atMost: 6);
        play.Advance(1);
        float left = Drive.Run.timerClass!.time;
        play.Tap(Key.V);
        Assert.Equal(left + 5, Drive.Run.timerClass.time, tolerance: 0.1f);
        Assert.Equal(("EXTRA TIME:  +5 SECONDS!", 0), (Drive.Boosts.extraTimeLabel.Value, Diamonds));
        play.Tap(Key.V);                                                               // nobody is led away by a slip
        Assert.False(TheManager.marketParent is { IsActive: true });
        Drive.Boosts.ExtraTime();
        left = Drive.Run.timerClass.time;
        play.Advance(2);
        Assert.True(TheManager.marketParent!.IsActive);
        Assert.Equal(left, Drive.Run.timerClass.time);
        play.Tap(Key.Escape);
        play.Advance(1);
        Assert.True(Drive.Run.timerClass.time < left && Drive.Hud.gamePlayParent.IsActive);
    }

    /// <summary>Not to the next street, and nobody is paid for the way there.</summary>
    [Fact]
    public void WhoeverFallsIntoTheSeaOnHisWayOverTheRoofsGoesOnFromTheLastGate()
    {
        Offer(EventTypes.Parkour, "Port2");
        Saved.Set(SavedKeys.Diamond, 1);
        Begin();
        Drive.Boosts.NextParkourCheckpoint();
        play.Advance(1.5f);
        var (gate, car) = (TheManager.carObject.Transform.Position, TheManager.kerv_controller);
        int cash = Cash;
        play.Hold(Key.W);
        play.AdvanceUntil(() => car.currentGear > 0, atMost: 6);
        TheManager.carObject.Transform.Position = play.FindAll<RestartCarPositions>()[0].restartPositions[0].Position with { Y = -3 };
        play.AdvanceUntil(() => Drive.Scores.restartingCar, atMost: 2);
        play.Release(Key.W);
        play.Advance(1.1f);
        Assert.Equal(0, car.currentGear);
        play.Advance(2.5f);
        Assert.InRange(Vector3.Distance(TheManager.carObject.Transform.Position, gate), 0, 1.5f);
        Assert.True(Cash == cash && Drive.Totals.jumpKM < 0.001f);
    }

    /// <summary>The red hint says R, and he presses it as the picture goes dark: dark it stayed.</summary>
    [Theory, InlineData(0.2f), InlineData(0.6f), InlineData(0.9f)]
    public void WhoeverAsksForTheWayBackWhileHeSinksSeesIt(float after)
    {
        Offer(EventTypes.Parkour, "Port2");
        Saved.Set(SavedKeys.Diamond, 1);
        Begin();
        Drive.Boosts.NextParkourCheckpoint();
        play.Advance(1.5f);
        TheManager.carObject.Transform.Position = play.FindAll<RestartCarPositions>()[0].restartPositions[0].Position with { Y = -3 };
        play.AdvanceUntil(() => Drive.Scores.restartingCar, atMost: 2);
        play.Advance(after);
        play.Tap(Key.R);
        play.Advance(1);
        Assert.False(Drive.Views.finishedEventCinematicFade.IsShown || Drive.Fades.faderpanel.IsShown);
    }

    [Fact]
    public void AParkourThatEndsWithoutWeightGivesItBack()
    {
        Offer(EventTypes.Parkour, "Port3");
        Saved.Set(SavedKeys.Diamond, 1);
        Begin();
        var first = Drive.Gates.checkpoints[0].Transform.Position;
        Drive.Boosts.NextParkourCheckpoint();
        Assert.Equal((1, 0), (Drive.Gates.currentCheckpointNumber, Diamonds));
        Assert.True(Vector3.Distance(TheManager.carObject.Transform.Position, first + Vector3.UnitY * 3) < 0.1f);
        Drive.Zones.EnterNoGravityZone();
        while (Drive.Run.IsEventRunning) Drive.Gates.MoveCheckpointCollider();
        Assert.True(TheManager.carObject.Get<Body>().FeelsGravity);
    }

    [Fact]
    public void AFallIsNoJump()
    {
        Offer(EventTypes.Parkour, "Port2");
        Begin();
        int cash = Cash;
        TheManager.carObject.Transform.Position = new(30, 16, -14);             // beside the crane
        play.Advance(1.2f);
        Assert.True(Drive.Parkour.returnParkourAdvisorParent.IsShown);
        play.Advance(4);
        Assert.True(Drive.Totals.jumpKM < 0.001f && Cash == cash);
        play.Tap(Key.R);
        play.Advance(0.2f);
        Assert.False(Drive.Parkour.returnParkourAdvisorParent.IsShown);
    }

    [Fact]
    public void NobodyIsPraisedForSlippingOffACourse()
    {
        Offer(EventTypes.Parkour, "Port2");
        Begin();
        var gate = Drive.Gates.checkpoints[0].Transform;
        var body = TheManager.carObject.Get<Body>();
        body.Transform.Place(gate.Position + gate.Right * 2 + Vector3.UnitY, Rotations.About(Vector3.UnitY, gate.Angles.Y + 30));
        body.Velocity = Vector3.Zero;
        play.AdvanceUntil(() => TheManager.carCollision.grounded, atMost: 2);
        body.Velocity = body.Transform.Forward * 20;
        var praise = new HashSet<string>();
        play.AdvanceUntil(() =>
        {
            if (Drive.Scores.scorePopupParent.IsShown) praise.Add(Drive.Scores.scoreTypeLabel.Value);
            return Drive.Parkour.returnParkourAdvisorParent.IsShown;
        }, atMost: 4);
        Assert.DoesNotContain(praise, static words => words != "JUMP");
        Assert.False(Drive.Scores.driftMultiplierLabel.IsShown);
    }

    /// <summary>The fastest cars would lose two fifths of their bends on all later drives.</summary>
    [Fact]
    public void WhoeverLeavesAParkourForTheGarageHasHisDownforceNextTime()
    {
        Offer(EventTypes.Parkour, "Port2");
        Begin();
        Assert.True(TheManager.dontApplyDownforce);
        Drive.Pause.BackToGarageButton();
        play.AdvanceUntil(() => play.World.Scenes.Active.Name == "MainGarage", atMost: 10);
        play.World.Scenes.Load("HarbourNight");
        play.AdvanceUntil(() => play.World.Scenes.Active.Name == "HarbourNight", atMost: 5);
        play.Advance(0.5f);
        Assert.False(TheManager.dontApplyDownforce);
    }

    /// <summary>Two keys that are held win nothing, and the switch in the settings tells how the car drives.</summary>
    [Fact]
    public void WhoeverOnlyCirclesDoesntWinADriftEvent()
    {
        Drive.Controls.DriftGripButton();
        Offer(EventTypes.DriftExtreme, "Port4");
        Begin();
        Assert.True(Drive.Controls.driftOnObject.Value);
        play.World.Add(new SceneObject("Wide place", new(0, 200, 0), layer: Layers.Terrain) { new BoxCollider(300, 2, 300) });
        TheManager.carObject.Transform.Position = new(0, 201.3f, 0);
        play.Hold(Key.W);
        play.Advance(1);
        play.Hold(Key.D);
        play.Advance(60);
        play.Release(Key.D);
        play.AdvanceUntil(() => !Drive.Run.IsEventRunning, atMost: 30);
        Assert.Equal(0, Saved.Int(SavedKeys.EventLevel(EventTypes.DriftExtreme, "Port4")));
        Assert.False(Drive.Controls.driftOnObject.Value || Drive.Scores.wrongWay);
    }

    /// <summary>He read in the countdown that he should turn the other way.</summary>
    [Fact]
    public void WhoeverCircledBeforeAnEventBeginsItFresh()
    {
        Offer(EventTypes.DriftExtreme, "Port4");
        Drive.Scores.wrongWay = true;
        Drive.Start.StartEvent();
        play.AdvanceUntil(() => Drive.Run.IsInEvent, atMost: 3);
        Assert.False(Drive.Scores.wrongWay);
    }

    [Fact]
    public void WhoeverBeginsAnewInTheMiddleOfASlideTakesNoneOfItAlong()
    {
        Offer(EventTypes.DriftExtreme, "Port4", cash: 1000);
        Begin();
        play.World.Add(new SceneObject("Wide place", new(0, 200, 0), layer: Layers.Terrain) { new BoxCollider(300, 2, 300) });
        TheManager.carObject.Transform.Position = new(0, 201.3f, 0);
        play.Hold(Key.W);
        play.Advance(2);
        play.Hold(Key.D);
        play.AdvanceUntil(() => Drive.Scores.scoreToShow > 5, atMost: 10);
        play.Release(Key.D);
        Drive.Result.TryAgain();
        play.AdvanceUntil(() => Drive.Run.IsEventRunning, atMost: 6);
        Assert.Equal(0, Drive.DriftExtreme.currentDriftPoints + Drive.Scores.scoreToShow);
    }

    /// <summary>What is offered, counted and praised lies at the edge.</summary>
    [Fact]
    public void TheMiddleOfThePictureBelongsToTheRoad()
    {
        void AssertIsAside(Element element)
        {
            play.World.Screen.Arrange();
            Assert.True(element.IsActive && element.ScreenRect.X + element.ScreenRect.Width < play.World.Screen.Size.X * 0.36f, $"{element.Object}: {element.ScreenRect}");
        }
        var run = play.FindAll<EventProperties>().Single(static run => run.eventNo == "Port2");
        TheManager.carObject.Transform.Place(run.Transform.Position + Vector3.UnitY * 0.2f, run.Transform.Rotation);
        play.AdvanceUntil(() => Drive.Offer.eventTriggerParent.IsShown, atMost: 3);
        play.Advance(0.5f);
        AssertIsAside(Drive.Offer.firstTitlePivot);
        Offer(EventTypes.Parkour, "Port2");
        Begin();
        AssertIsAside(Drive.Parkour.parkourCompleted);
        TheManager.carObject.Transform.Position += Vector3.UnitY * 15;
        TheManager.carObject.Get<Body>().Velocity = new(15, 5, 0);
        play.AdvanceUntil(() => Drive.Scores.scorePopupParent.IsShown, atMost: 3);
        play.Advance(0.1f);
        AssertIsAside(Drive.Scores.scorePopupParent);
    }

    /// <summary>Also not whoever falls from the road beside it.</summary>
    [Theory]
    [InlineData(-0.6f, 1), InlineData(0.6f, 0)]
    public void OnlyWhoeverDrivesBetweenItsPostsPassesAGate(float outside, int passed)
    {
        Offer(EventTypes.TimeTrial, "Port0");
        Begin();
        var gate = Drive.Gates.checkpoints[0].Transform;
        float post = (gate.Object.Find<GateWidth>()?.Metres ?? 12) / 2;
        TheManager.carObject.Transform.Place(gate.Position - gate.Forward * 6 + gate.Right * (post + outside) + Vector3.UnitY * 0.2f, gate.Rotation);
        TheManager.carObject.Get<Body>().Velocity = gate.Forward * 20;
        play.Advance(0.6f);
        Assert.Equal((passed, passed == 0), (Drive.Gates.Passed, Drive.Hud.messageParent.IsShown));       // and is told so
    }

    [Fact]
    public void BoxesCountTogetherAndTheWrongOnesCost()
    {
        Offer(EventTypes.StreetShow, "Port5");
        Begin();
        Drive.StreetShow.StreetShowPointUp(300);
        Drive.StreetShow.StreetShowPointUp(300);
        Assert.Equal(("Smash:  +600", Palette.Green), (Drive.StreetShow.smashPointLabel.Value, Drive.StreetShow.smashPointLabel.Ink));
        play.Advance(2.1f);
        Assert.False(Drive.StreetShow.smashPointParent.IsShown);
        Drive.StreetShow.StreetShowPointUp(300);
        Drive.StreetShow.StreetShowPointDown(300);
        Assert.Equal(("Smash:  0", Palette.Alarm, 600), (Drive.StreetShow.smashPointLabel.Value, Drive.StreetShow.smashPointLabel.Ink, Drive.StreetShow.smashPoints));
    }

    /// <summary>The engine of whoever smashed all that he was paid for smoked in the middle of the event.</summary>
    [Fact]
    public void BoxesLeaveNoDent()
    {
        Offer(EventTypes.StreetShow, "Port5");
        Begin();
        play.World.Add(new SceneObject("Wide place", new(0, 200, 0), layer: Layers.Terrain) { new BoxCollider(300, 2, 300) });
        for (int i = 0; i < 5; i++) play.World.Add(RooftopRedline.Content.CourseKit.Build(new() { Piece = "box_point", At = new(0, 201, i * 12), Scale = 1 }));
        TheManager.carObject.Transform.Place(new(0, 201.1f, -20), Quaternion.Identity);
        TheManager.carObject.Get<Body>().Velocity = new(0, 0, 25);
        float before = TheManager.kerv_controller.Damage;
        play.Hold(Key.W);
        play.Advance(4);
        Assert.Equal((5 * 300, before), (Drive.StreetShow.smashPoints, TheManager.kerv_controller.Damage));
    }

    /// <summary>The card of what he had just won lay over the road again. Who wants more comes back.</summary>
    [Fact]
    public void WhoeverHasWonSeesTheRoadUntilHeComesBack()
    {
        var (other, car) = (play.FindAll<EventProperties>().First(static it => it.eventNo == "Port2").Transform, TheManager.carObject.Transform);
        var (at, turned) = (other.Position + Vector3.UnitY * 0.2f, other.Rotation);
        Offer(EventTypes.TimeTrial, "Port0");
        Begin();
        Drive.Result.FinishedEvent();
        play.Advance(0.3f);
        play.AdvanceUntil(() => Drive.Result.continueButtonWidgetObject.IsShown, atMost: 5);
        car.Place(at, turned);
        play.Tap(Key.Enter);
        play.Advance(1.5f);
        Drive.Leagues.DisableNextLeagueParent();
        play.Advance(4);
        Assert.Equal((true, false), (Drive.Hud.gamePlayParent.IsShown, Drive.Offer.eventTriggerParent.IsShown));
        Assert.InRange(Vector3.Distance(at, car.Position), 0, 8);
        car.Position -= car.Forward * 20;
        play.Advance(0.5f);
        car.Place(at, turned);
        play.AdvanceUntil(() => Drive.Offer.eventTriggerParent.IsShown, atMost: 2);
    }

    [Theory]
    [InlineData(25, 0, false), InlineData(40, 0, true), InlineData(75, 1, false)]
    public void ASpeedCameraJudgesOnce(float speed, int wins, bool isTooSlow)
    {
        var camera = play.FindAll<EventProperties>().First(static camera => camera.eventType == EventTypes.SpeedCamera);
        (camera.Object.Get<SpeedCameraKeeper>().requiredSpeed, camera.winCash) = (60, 150);
        var (car, body, at) = (TheManager.carObject.Transform, TheManager.carObject.Get<Body>(), camera.Transform);
        car.Place(at.Position - at.Forward * 6 + Vector3.UnitY * 0.1f, at.Rotation);
        body.Velocity = at.Forward * (speed / 3.6f);
        play.Hold(Key.W);
        play.AdvanceUntil(() => Drive.SpeedCameras.tooSlowParent.IsShown || Saved.Int(SavedKeys.TotalWin) > 0
            || Vector3.Dot(car.Position - at.Position, at.Forward) > 4, atMost: 4);
        Assert.Equal((wins * 150, wins, isTooSlow), (Cash, Saved.Int(SavedKeys.TotalWin), Drive.SpeedCameras.tooSlowParent.IsShown));
        play.Release(Key.W);
        play.Advance(0.5f);
        if (isTooSlow) Assert.Equal((1, 1), (Drive.SpeedCameras.tooSlowParent.Alpha, Drive.SpeedCameras.tooSlowRequiredPivot.Alpha));
        play.Advance(5);
        Assert.Equal((1, true, false), (play.Clock.Scale, Drive.Hud.gamePlayParent.IsActive, Drive.SpeedCameras.tooSlowParent.IsShown));
    }

    /// <summary>Two signs in a row would be read as one word. Whatever is nearer counts.</summary>
    [Fact]
    public void TheWordsOfAFartherEventGiveWay()
    {
        play.World.Add(new SceneObject("Wide place", new(0, 200, 0), layer: Layers.Terrain) { new BoxCollider(300, 2, 300) });
        TheManager.carObject.Transform.Place(new(0, 201.3f, 0), Quaternion.Identity);
        TheManager.kerv_camera.Object.Get<CameraFollow>().BeginAnew();
        var words = play.FindAll<EventProperties>().Where(static run => run.IsRun).Take(2).Select(static run => run.Object.Parent!).ToArray();
        foreach (var (aside, isRead) in ((float, float)[])[(0, 0), (25, 1)])
        {
            words[0].Transform.Position = new(0, 201, 35);
            words[1].Transform.Position = new(aside, 204, 55);          // up the road
            play.Advance(1);
            Assert.Equal((1, isRead), (StrengthOf(words[0]), StrengthOf(words[1])));
        }

        static float StrengthOf(SceneObject marker) => marker.FindBelow<WorldText>()!.Strength;
    }

    /// <summary>Nobody can be quick for one behind his back, or behind a house.</summary>
    [Fact]
    public void ASpeedCameraIsToldOfWhenItLiesAhead()
    {
        play.World.Add(new SceneObject("Wide place", new(0, 200, 0), layer: Layers.Terrain) { new BoxCollider(300, 2, 300) });
        var house = play.World.Add(new SceneObject("House", new(0, 205, 20), layer: Layers.SimpleStaticObject) { new BoxCollider(20, 10, 5) });
        play.FindAll<EventProperties>().First(static camera => camera.eventType == EventTypes.SpeedCamera).Transform.Position = new(0, 201, 40);
        foreach (var (yaw, stands, isTold) in ((float, bool, bool)[])[(180, false, false), (0, true, false), (0, false, true)])
        {
            house.IsOn = stands;
            TheManager.carObject.Transform.Place(new(0, 201.3f, 0), Rotations.About(Vector3.UnitY, yaw));
            play.Advance(0.5f);
            Assert.Equal(isTold, Drive.SpeedCameras.fastEventInfoParent.IsShown);
        }
    }

    /// <summary>A second card at full speed had him in a traffic light.</summary>
    [Fact]
    public void ALeagueReachedByASpeedCameraIsAnnouncedWhenHeStandsAndLasts()
    {
        Saved.Set(SavedKeys.Cup, 49);
        Drive.eventProperties = play.FindAll<EventProperties>().First(static it => it.eventType == EventTypes.SpeedCamera);
        Drive.SpeedCameras.SpeedCamera();
        Drive.SpeedCameras.DisableCapturedSpeed();
        play.Hold(Key.W);
        play.Advance(2);
        Assert.Equal((false, 1), (Drive.Leagues.nextLevelParent.IsShown, play.Clock.Scale));
        play.Release(Key.W);
        play.Hold(Key.Space);
        play.AdvanceUntil(() => Drive.Leagues.nextLevelParent.IsShown, atMost: 6);
        play.Release(Key.Space);
        Assert.Equal(0, play.Clock.Scale);
        Drive.Leagues.DisableNextLeagueParent();
        play.Restart();
        play.Advance(1);
        Assert.Equal((2, 1), (Drive.Leagues.eventLevelNoZero, play.Clock.Scale));
    }

    /// <summary>Also one that comes up while the picture is still dark.</summary>
    [Theory]
    [InlineData(Key.Enter, PadButtons.None), InlineData(Key.Escape, PadButtons.None), InlineData(Key.None, PadButtons.South), InlineData(Key.None, PadButtons.East)]
    public void EveryCardIsAnsweredByKeysAndGamepad(Key key, PadButtons button)
    {
        var pad = new PadPlayer(play);
        Drive.eventProperties = play.FindAll<EventProperties>().First(static it => it.eventType == EventTypes.SpeedCamera);
        Drive.SpeedCameras.SpeedCamera();
        AssertAnswered(Drive.SpeedCameras.speedCapturedParent);

        Offer(EventTypes.TimeTrial, "Port0");
        Begin();
        Drive.Result.FailedEvent();
        AssertAnswered(Drive.Result.failedpanel);
        if (Drive.Run.IsInEvent) Drive.Result.CancelEvent();

        Offer(EventTypes.TimeTrial, "Port0");
        Begin();
        Saved.Set(SavedKeys.Cup, 49);
        Drive.Result.FinishedEvent();
        play.AdvanceUntil(() => Drive.Result.continueButtonWidgetObject.IsShown, atMost: 5);
        AssertAnswered(Drive.Result.finishPanel);
        AssertAnswered(Drive.Leagues.nextLevelParent);

        void AssertAnswered(Element card)
        {
            play.Advance(1);
            Assert.True(card.IsActive, $"{card.Object} isn't there.");
            if (key != Key.None) play.Tap(key);
            else pad.Press(button);
            play.Advance(1);
            Assert.False(card.IsActive, $"{card.Object} stays.");
        }
    }

    /// <summary>The word beside the car is gone in a second.</summary>
    [Fact]
    public void WhoeverLosesADriftByABlowReadsWhy()
    {
        Offer(EventTypes.DriftExtreme, "Port4");
        Begin();
        play.World.Add(new SceneObject("Wide place", new(0, 200, 0), layer: Layers.Terrain) { new BoxCollider(600, 2, 600) });
        var car = TheManager.carObject;
        car.Transform.Place(new(0, 201.1f, -100), Quaternion.Identity);
        play.Advance(0.5f);
        car.Get<Body>().Velocity = new(0, 0, 18);
        play.Hold(Key.W);
        play.Hold(Key.D);
        play.AdvanceUntil(() => Drive.Scores.scoreToShow > 22, atMost: 6);
        Assert.False(IsTold());
        Drive.Scores.CollidedCar();
        play.Release(Key.D);
        play.Advance(2);
        Assert.True(IsTold());
        play.Advance(3);
        Assert.False(IsTold());

        bool IsTold() => play.FindAll<Text>().Exists(static text => text.IsActive && text.Value.StartsWith("You hit something", StringComparison.Ordinal));
    }

    /// <summary>To the next one at once, when one has been smashed; elsewhere only if he has left it far behind.</summary>
    [Fact]
    public void TheWayLeadsToTheNearestBoxesUntilTheyAreGone()
    {
        Offer(EventTypes.StreetShow, "Port5");
        Begin();
        play.World.Add(new SceneObject("Wide place", new(0, 200, 0), layer: Layers.Terrain) { new BoxCollider(300, 2, 300) });
        TheManager.carObject.Transform.Place(new(0, 201.3f, 0), Quaternion.Identity);
        var boxes = new List<SceneObject>();
        Drive.StreetShow.streetShowParent!.FindAllTagged("pointbox", boxes);
        for (int i = 0; i < 3; i++) boxes[i].Transform.Position = new(0, 203, new[] { 12, -9, 150 }[i]);
        play.Advance(0.6f);
        Assert.Equal(boxes[0].Transform, MapWay.NextOfDrive);
        TheManager.carObject.Transform.Rotation = Rotations.About(Vector3.UnitY, 180);
        play.Advance(0.6f);
        Assert.Equal(boxes[0].Transform, MapWay.NextOfDrive);
        TheManager.carObject.Transform.Rotation = Quaternion.Identity;
        boxes[0].Destroy();
        play.Advance(0.05f);
        Assert.Equal(boxes[1].Transform, MapWay.NextOfDrive);
        foreach (var (z, way) in ((float, int)[])[(50, 1), (95, 2)])
        {
            TheManager.carObject.Transform.Position = new(0, 201.3f, z);
            play.Advance(0.6f);
            Assert.Equal(boxes[way].Transform, MapWay.NextOfDrive);
        }
    }

    /// <summary>Each knows its own roads; those of the bay led out to the sea.</summary>
    [Fact]
    public void NoWayOfAnotherTownLeadsToAnEvent()
    {
        foreach (string scene in (string[])["Freeroam", "HarbourNight"])
        {
            play.World.Scenes.Load(scene);
            play.AdvanceUntil(() => play.World.Scenes.Active.Name == scene, atMost: 10);
            play.Advance(3);
            var (car, way) = (TheManager.carObject.Transform.Position, MapWay.ToQuest(Game.MiniMap2.MiniMap.Instance!)?.Street(TheManager.carObject.Transform.Position));
            if (scene == "Freeroam") Assert.NotNull(way);
            else if (way is { } near) Assert.InRange(Vector3.Distance(car, near), 0, 60);
        }
    }

    /// <summary>As the hint says, and however fast he rolls on; also if he came along the pavement.</summary>
    [Theory, InlineData(0), InlineData(7)]
    public void OneKeyLeadsBackBeforeAMissedGate(float aside)
    {
        Offer(EventTypes.TimeTrial, "Port0");
        Begin();
        var (gate, body) = (Drive.Gates.checkpointCollider!.Transform, TheManager.carObject.Get<Body>());
        body.Transform.Place(gate.Position - gate.Forward * 70 - gate.Right * aside + Vector3.UnitY * 0.2f, gate.Rotation);
        body.Velocity = gate.Forward * 14;
        play.Hold(Key.W);
        play.AdvanceUntil(() => gate.ToLocal(body.Transform.Position).Z > -30, atMost: 5);
        body.Transform.Position -= gate.Right * (9 - aside);
        play.AdvanceUntil(() => gate.ToLocal(body.Transform.Position).Z > 20, atMost: 6);
        Assert.Equal(0, Drive.Gates.Passed);
        play.Tap(Key.R);
        play.Advance(0.1f);
        Assert.InRange(gate.ToLocal(body.Transform.Position).Z, -60, -5);
        Assert.InRange(gate.ToLocal(body.Transform.Position).X, -4, 4);
        Assert.Equal(0, Drive.Scores.scoreToShow);
    }

    /// <summary>The course keeps to its lane, and a gate may span the street: he looked at its post.</summary>
    [Fact]
    public void WhoeverIsPutBackBeforeAGateLooksThroughIt()
    {
        Offer(EventTypes.TimeTrial, "Port0");
        Begin();
        var (gate, body) = (Drive.Gates.checkpointCollider!.Transform, TheManager.carObject.Get<Body>());
        gate.Position += gate.Right * 3;
        body.Transform.Place(gate.Position - gate.Forward * 70 - gate.Right * 3 + Vector3.UnitY * 0.2f, gate.Rotation);
        body.Velocity = gate.Forward * 14;
        play.Hold(Key.W);
        play.AdvanceUntil(() => gate.ToLocal(body.Transform.Position).Z > -30, atMost: 5);
        body.Transform.Position -= gate.Right * 9;
        play.AdvanceUntil(() => gate.ToLocal(body.Transform.Position).Z > 20, atMost: 6);
        play.Tap(Key.R);
        play.Advance(0.1f);
        var (seen, ahead) = (gate.ToLocal(body.Transform.Position), body.Transform.Forward);
        float through = seen.X - seen.Z * Vector3.Dot(ahead, gate.Right) / Vector3.Dot(ahead, gate.Forward);
        Assert.True(MathF.Abs(through) < 1.5f, $"{seen} {ahead} {through}");
    }

    /// <summary>It begins in a bend beside the water.</summary>
    [Fact]
    public void WhoeverOnlyPressesTheGasIsOnHisWay()
    {
        Offer(EventTypes.TimeTrial, "Port0");
        Begin();
        var car = TheManager.carObject.Transform;
        float before = Vector3.Distance(car.Position, Drive.Gates.checkpoints[0].Transform.Position);
        play.Hold(Key.W);
        play.Advance(3.5f);
        Assert.InRange(before - Vector3.Distance(car.Position, Drive.Gates.checkpoints[0].Transform.Position), 15, 60);
        Assert.True(car.Position.Y > 2);
    }

    /// <summary>Behind the quay's last gate there is only water.</summary>
    [Fact]
    public void WhoeverHasWonStopsBeforeTheSea()
    {
        Offer(EventTypes.TimeTrial, "Port0");
        Begin();
        while (Drive.Gates.currentCheckpointNumber < Drive.Gates.checkpoints.Count - 1) Drive.Gates.MoveCheckpointCollider();
        var (gate, body) = (Drive.Gates.checkpoints[^1].Transform, TheManager.carObject.Get<Body>());
        body.Transform.Place(gate.Position + Vector3.UnitY * 0.3f, gate.Rotation);
        body.Velocity = gate.Forward * 35;
        if (Drive.Run.IsEventRunning) Drive.Gates.MoveCheckpointCollider();
        play.Advance(3);
        Assert.InRange(Vector3.Distance(gate.Position, body.Transform.Position), 5, 35);
        Assert.InRange(body.Velocity.Length(), 0, 1);
    }

    /// <summary>Whoever has driven on means the road, not the ring behind him.</summary>
    [Fact]
    public void AnOfferStaysBehindWithItsRing()
    {
        var ring = play.FindAll<EventProperties>().First(static it => it.IsRun).Transform;
        var car = TheManager.carObject.Transform;
        car.Place(ring.Position + Vector3.UnitY * 0.2f, ring.Rotation);
        play.AdvanceUntil(() => Drive.Offer.eventTriggerParent.IsShown, atMost: 3);
        car.Position += ring.Forward * 12;
        play.Advance(0.2f);
        Assert.True(Drive.Offer.eventTriggerParent.IsShown);
        car.Position += ring.Forward * 20;
        play.Advance(0.2f);
        Assert.False(Drive.Offer.eventTriggerParent.IsShown);
    }

    /// <summary>He looked at a photo, and somebody may come towards him.</summary>
    [Fact]
    public void AfterASpeedCamerasPhotoOneSeesTheRoadBeforeOneIsThere()
    {
        var car = TheManager.carObject.Transform;
        Drive.eventProperties = play.FindAll<EventProperties>().First(static it => it.eventType == EventTypes.SpeedCamera);
        var taxi = play.World.Add(new SceneObject("Taxi", car.Position + car.Forward * 28 + car.Right * 2 + Vector3.UnitY, layer: Layers.BigDynamic)
        {
            new Body { Mass = 1200 }, new BoxCollider(2, 1.4f, 4),
        });
        play.Advance(0.1f);
        Drive.SpeedCameras.speedCameraRot = car.Rotation;
        Drive.SpeedCameras.SpeedCamera();
        Assert.False(taxi.IsAlive && taxi.IsOn);
        TheManager.carObject.Get<Body>().Velocity = car.Forward * 28;
        play.Advance(0.5f);
        var from = car.Position;
        play.Tap(Key.Enter);
        Assert.InRange(Vector3.Dot(TheManager.kerv_camera.Transform.Forward, car.Forward), 0.9f, 1);
        play.Advance(0.4f);
        Assert.InRange(Vector3.Distance(from, car.Position), 0.3f, 5);
        play.Advance(1);
        Assert.Equal(1, play.Clock.Scale);
    }

    /// <summary>A wall, or somebody who drives ahead, would fill the picture or hide the car.</summary>
    [Theory]
    [InlineData(Layers.SimpleStaticObject), InlineData(Layers.BigDynamic)]
    public void ASpeedCamerasPhotoShowsTheWholeCar(int layer)
    {
        var car = TheManager.carObject.Transform;
        play.World.Add(new SceneObject("Wide place", new(0, 200, 0), layer: Layers.Terrain) { new BoxCollider(100, 2, 100) });
        car.Place(new(0, 201.3f, 0), Quaternion.Identity);
        play.Advance(1);
        play.World.Add(new SceneObject("In the way", new(0, 203, 3.6f), layer: layer) { new BoxCollider(4, 6, 0.5f) });
        play.Advance(0.1f);
        Drive.eventProperties = play.FindAll<EventProperties>().First(static it => it.eventType == EventTypes.SpeedCamera);
        Drive.SpeedCameras.speedCameraRot = car.Rotation;
        Drive.SpeedCameras.SpeedCamera();
        play.Advance(0.3f);
        var eye = TheManager.mainGamePlayCam.Transform.Position;
        Assert.True(Vector3.Distance(eye, car.Position) > 4.5f, $"The eye is at {eye}.");
        Assert.False(play.World.Physics.Queries.Ray(eye, car.Position + Vector3.UnitY - eye, 20, out var hit, Layers.Solids, TheManager.carObject.Get<Body>(), withTriggers: false)
            && hit.Collider.Object.Name == "In the way");
    }

    [Theory]
    [InlineData(65.437f, 1, 5, 44), InlineData(59.997f, 0, 59, 99), InlineData(-1, 0, 0, 0)]
    public void TimesHaveNoHundredHundredths(float time, int minutes, int seconds, int hundredths)
        => Assert.Equal((minutes, seconds, hundredths), RunTime.Split(time));
}
