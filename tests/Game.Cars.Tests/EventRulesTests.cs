/*
 * Plays runs from the stake to the result card and checks money, clock, gates, rescue and the way
 * on the map. A test usually calls the inherited Offer, then Drive.Start.StartEvent to watch the
 * countdown or Begin to go straight to the run, and ends it through gates, the timer or
 * Drive.Result. With the usual 250 in cash and a stake of 100, one start leaves 150 and a second
 * 50, which is where those recurring figures come from. Gates are often passed by calling
 * Drive.Gates.MoveCheckpointCollider, so that rules can be checked without steering a whole
 * course.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars.Tests;

/// <summary>What happens in a run, what it pays, and that each is decided once.</summary>
public sealed class EventRulesTests : AtAnEvent
{
    /// <summary>Nobody finds them while he drives.</summary>
    [Fact]
    public void TheStartingLineNamesHandbrakeAndNitro()
    {
        Offer(EventTypes.TimeTrial, "Port0");
        Drive.Start.StartEvent();
        // The hint has to appear while the car is still held, and the run has to be on by the time
        // it has gone.
        play.AdvanceUntil(IsTold, atMost: 3);
        Assert.False(Drive.Run.IsEventRunning);
        play.AdvanceUntil(() => !IsTold(), atMost: 6);
        Assert.True(Drive.Run.IsEventRunning);

        bool IsTold() => play.FindAll<Text>().Exists(static text => text.IsActive && text.Value.StartsWith("Nitro, for", StringComparison.Ordinal));
    }

    /// <summary>It was black for a second and a half, and the way to his own mark lay on the map beside that to the gate.</summary>
    [Fact]
    public void IntoARunAndOutOfItThePictureIsDarkForAMomentAndTheMapLeadsWhereHeHasToGo()
    {
        var map = play.Find<Game.MiniMap2.MiniMap>();
        // His own mark is switched on beforehand, because only then can its way vanish during the
        // run and come back afterwards.
        map.UserMark.IsOn = true;
        Offer(EventTypes.TimeTrial, "Port0");
        Drive.Start.StartEvent();
        // Measuring itself takes two seconds of game time, so the wait for the start is already on
        // screen when the next line looks.
        Assert.InRange(DarkSeconds(2), 0.1f, 0.4f);
        Assert.Equal((true, null), (Drive.Start.starterWaitParent.IsShown, MapWay.ToOwnMark(map)));
        play.Advance(3);
        Drive.Result.LeaveButton();
        Assert.InRange(DarkSeconds(2), 0.1f, 0.4f);
        Assert.NotNull(MapWay.ToOwnMark(map));

        // Adds up the steps in which at least one of the three fade panels is shown above 0.3
        // alpha. Panels that overlap count once, so 0.1 to 0.4 seconds means roughly 5 to 20 steps
        // of 0.02.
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
        // Three gates are passed by call, so the place to return to is the third gate and no
        // longer the start.
        for (int gate = 0; gate < 3; gate++) Drive.Gates.MoveCheckpointCollider();
        var (last, far) = (Drive.Gates.lastCheckpointPosition!.Position, Drive.Gates.checkpoints[^1].Transform);
        TheManager.carObject.Transform.Position = last + Vector3.UnitY * 40;
        // The rescue is asked to carry him to the last gate of the course. In a run it must ignore
        // that and use the last gate he passed.
        Drive.Rescue.CarryBack(far);
        play.Advance(4);
        Assert.InRange(Vector3.Distance(TheManager.carObject.Transform.Position, last), 0, 12);
        // Repeated help must not lead back gate by gate, nor change the number of gates passed.
        for (int press = 0; press < 3; press++)
        {
            play.Tap(Key.R);
            play.Advance(1);
        }
        Assert.InRange(Vector3.Distance(TheManager.carObject.Transform.Position, last), 0, 12);
        Assert.Equal(3, Drive.Gates.Passed);
    }

    /// <summary>
    /// The two cases lie on either side of the stake of 100. With 99 nothing is taken or counted;
    /// with 100 the cash falls to 0, and a loss is entered at once, to be taken back only by a win.
    /// </summary>
    [Theory]
    [InlineData(99, false), InlineData(100, true)]
    public void OnlyWhoHasTheStakeMayStart(int cash, bool starts)
    {
        Offer(EventTypes.TimeTrial, "Port0", cash: cash);
        // The world stands still while the offer is open.
        Assert.Equal(0, play.Clock.Scale);
        Drive.Start.StartEvent();
        Assert.Equal((starts ? 0 : 99, starts ? 1 : 0), (Cash, Saved.Int(SavedKeys.TotalLose)));
    }

    [Fact]
    public void TheCarIsHeldUntilGoAndLapsLeadToThePrize()
    {
        // The level is saved before the restart, so that the event is set up with it.
        Saved.Set(SavedKeys.EventLevel(EventTypes.TimeTrial, "Port0"), 1);      // two laps
        play.Restart();
        play.Advance(1);
        var run = Offer(EventTypes.TimeTrial, "Port0");
        (int prize, int gates) = (run.winCash, Drive.Gates.checkpoints.Count);
        Drive.Start.StartEvent();
        Assert.Equal(150, Cash);
        play.Advance(2);
        var place = TheManager.carObject.Transform.Position;
        // The gas is held from the second second to the fifth. During the countdown the car may
        // not creep even 0.1, and once the run is on the same held key must move it.
        play.Hold(Key.W);
        play.Advance(2);
        Assert.True(Vector3.Distance(place, TheManager.carObject.Transform.Position) < 0.1f && !Drive.Run.IsEventRunning);
        play.Advance(1);
        Assert.True(Drive.Run.IsEventRunning && TheManager.kerv_controller.speed > 3);
        play.Release(Key.W);

        // The gates are counted again now that the run is on, since the loops below need the
        // number of one real lap.
        gates = Drive.Gates.checkpoints.Count;
        // One full round raises the lap to 1 and sets the gate back to 0, without any prize yet.
        for (int gate = 0; gate < gates; gate++) Drive.Gates.MoveCheckpointCollider();
        Assert.Equal((1, 0, "1"), (Drive.Gates.currentLap, Drive.Gates.currentCheckpointNumber, Drive.TimeTrial.currentLapLabel.Value));
        for (int gate = 0; gate < gates; gate++) Drive.Gates.MoveCheckpointCollider();
        Assert.Equal((150 + prize, 2), (Cash, Saved.Int(SavedKeys.EventLevel(EventTypes.TimeTrial, "Port0"))));
        // The start had entered a loss in advance; the win removes it and counts itself instead.
        Assert.Equal((0, 1), (Saved.Int(SavedKeys.TotalLose), Saved.Int(SavedKeys.TotalWin)));
        // A late gate and a late failure must both bounce off a run that is already decided: no
        // second prize, no failed panel.
        Drive.Gates.MoveCheckpointCollider();
        Drive.Result.FailedEvent();
        play.Advance(3);
        // Left alone, the button to go on appears between 3 and 3.5 seconds after the win, not
        // earlier.
        Assert.False(Drive.Result.continueButtonWidgetObject.IsShown);
        play.Advance(0.5f);
        Assert.True(Drive.Result.continueButtonWidgetObject.IsShown && Drive.Result.finishPanel.IsShown && !Drive.Result.failedpanel.IsShown);
        var words = new List<Text>();
        Drive.Result.finishPanel.Object.FindAllBelow(words);
        string told = words.Single(static text => text.IsActive && text.Value.StartsWith("It waits again ", StringComparison.Ordinal)).Value;
        Assert.Contains($" for {Drive.Result.Next!.winCash:N0}. The arrow below the map leads to ", told, StringComparison.Ordinal);
        play.Tap(Key.Enter);
        play.Advance(1);
        // The card's last words are compared with the line on the road that has the form
        // "something: name". The part after the colon must be the name with which the card ended,
        // so both point to the same event.
        Assert.Contains(play.FindAll<Text>(), text => text.IsActive && text.Value.Contains(": ", StringComparison.Ordinal) && told.EndsWith($" leads to {text.Value.Split(": ")[1]}.", StringComparison.Ordinal));
        Assert.True(Drive.Hud.gamePlayParent.IsActive && !Drive.Run.IsInEvent);
        // Closing the card must not pay a second time.
        Assert.Equal(150 + prize, Cash);
        Assert.Contains(play.FindAll<EventProperties>(), static next => next.eventNo == "Port0");
    }

    /// <summary>The first press shows what he has won, the next one leads on.</summary>
    [Theory]
    [InlineData(Key.Enter, 0.5f), InlineData(Key.Space, 0.5f), InlineData(Key.Enter, 2), InlineData(Key.Escape, 2)]
    public void APressWhileTheMoneyCountsIsHeard(Key key, float after)
    {
        // Both waits, 0.5 and 2 seconds, end before the button would come by itself, so the first
        // key can only cut the counting short. It has to show the full prize and keep the panel;
        // the second key closes it.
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

    [Fact]
    public void ALostEventStaysLostAndAnotherTryCostsTheStakeAgain()
    {
        var run = Offer(EventTypes.DriftExtreme, "Port4");
        Begin();
        // Twice the needed points are pending but not yet credited when the clock runs out.
        Drive.Scores.scoreToShow = run.requiredPointsToComplete * 2;                   // in the middle of the drift of his life
        Drive.Scores.scoreType = "drift";
        Drive.Run.timerClass!.time = 0.01f;
        play.Advance(0.1f);
        // Crediting them now is too late: the level stays 0, and the cash stays at the 150 left
        // after the stake.
        Drive.Scores.FinishedScore();
        play.Advance(2);
        Assert.Equal((150, 0), (Cash, Saved.Int(SavedKeys.EventLevel(EventTypes.DriftExtreme, "Port4"))));
        Assert.True(Drive.Result.failedpanel.IsShown);
        // Enter on the failed panel means another try. The balance is read without waiting, so the
        // second stake has to be taken in the same press: 150 - 100 = 50, with two losses counted.
        play.Tap(Key.Enter);
        Assert.Equal((50, 2), (Cash, Saved.Int(SavedKeys.TotalLose)));
        play.AdvanceUntil(() => Drive.Run.IsEventRunning, atMost: 6);
        // Leaving the second try gives nothing back and takes nothing more.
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
        // The wait is counted in pictures at 60 a second, so 1, 5 and 9 of them put the key at
        // about 0.02, 0.08 and 0.15 seconds after leaving, while the screen is dark.
        play.Advance(pictures / 60f);
        play.Tap(key);
        play.Advance(1);
        // Time has to run at full speed with no panel open. Either one alone would miss a sheet
        // over a running game, or a halted game without a sheet.
        Assert.Equal((1, false), (play.Clock.Scale, play.World.Screen.HasPanel));
    }

    /// <summary>His gas went down in the dark before the start, when it was no gas yet.</summary>
    [Fact]
    public void WhoeverPausesWithHisFootDownHasChosenNothing()
    {
        Offer(EventTypes.TimeTrial, "Port0");
        Drive.Start.StartEvent();
        play.Advance(0.5f);
        // The key goes down before the run is on and is never let go, so the pause sheet opens
        // with W still held. That must not shift the focus away from "Drive on".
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
        // Set between the offer and the start, this waives the stake: the cash stays 250. The
        // failed panel still comes, but without the part that speaks of the loss.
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
        // A fall at 60 drives the car into the ground, and the damage must first exceed 0.2, or
        // its reset below would prove nothing.
        TheManager.carObject.Get<Body>().Velocity = new(0, -60, 0);                     // his engine smokes
        play.Advance(0.1f);
        Assert.True(TheManager.kerv_controller.Damage > 0.2f);
        Drive.Result.TryAgain();
        // The new stake is taken at once, but the run waits for a new countdown.
        Assert.Equal((50, false), (Cash, Drive.Run.IsEventRunning));
        play.AdvanceUntil(() => Drive.Run.IsEventRunning, atMost: 6);
        // The three seconds already used have to be given back, with 0.2 allowed for the steps
        // since the start.
        Assert.InRange(Drive.Run.timerClass!.time, run.time - 0.2f, run.time);
        Assert.Equal(0, TheManager.kerv_controller.Damage);
        // This second call must be refused without ending the run in progress, because nothing was
        // paid for a new one.
        Drive.Result.TryAgain();                                                       // 50 are too few
        Assert.True(Drive.Run.IsEventRunning && Cash == 50);
    }

    /// <summary>He was taken from the start to the nearest road, or hung there without weight.</summary>
    [Fact]
    public void WhoBeginsAnewOutOfTheSeaStandsAtTheStart()
    {
        // The larger sum covers both starts with room to spare, so money cannot be the reason for
        // a refusal.
        Offer(EventTypes.TimeTrial, "Port0", cash: 1000);
        Begin();
        TheManager.carObject.Transform.Position = play.FindAll<RestartCarPositions>()[0].restartPositions[0].Position with { Y = -3 };
        // The new try is called in the middle of the rescue from the water. Both want to place the
        // car, and the start has to win.
        play.AdvanceUntil(() => Drive.Scores.restartingCar, atMost: 2);
        Drive.Result.TryAgain();
        play.AdvanceUntil(() => Drive.Run.IsEventRunning, atMost: 6);
        // No gate has been passed yet, so lastCheckpointPosition is the start itself.
        Assert.InRange(Vector3.Distance(TheManager.carObject.Transform.Position, Drive.Gates.lastCheckpointPosition!.Position), 0, 2);
    }

    [Fact]
    public void ADiamondBuysTimeAndWithoutOneTheMarketOpens()
    {
        Offer(EventTypes.TimeTrial, "Port0");
        Saved.Set(SavedKeys.Diamond, 1);
        Drive.Start.StartEvent();
        play.Advance(3);
        // Three seconds after the start the countdown is still running, so the diamond must stay
        // unspent.
        Drive.Boosts.ExtraTime();                                                      // nobody sells before "GO!"
        Assert.Equal(1, Diamonds);
        play.AdvanceUntil(() => Drive.Run.IsEventRunning, atMost: 6);
        play.Advance(1);
        float left = Drive.Run.timerClass!.time;
        play.Tap(Key.V);
        // The key itself may use a moment of the clock, hence the tolerance around the full 5
        // seconds.
        Assert.Equal(left + 5, Drive.Run.timerClass.time, tolerance: 0.1f);
        Assert.Equal(("EXTRA TIME:  +5 SECONDS!", 0), (Drive.Boosts.extraTimeLabel.Value, Diamonds));
        play.Tap(Key.V);                                                               // nobody is led away by a slip
        Assert.False(TheManager.marketParent is { IsActive: true });
        // Without a diamond the key does nothing, while the direct call opens the market. The two
        // ways in must stay distinct.
        Drive.Boosts.ExtraTime();
        left = Drive.Run.timerClass.time;
        play.Advance(2);
        Assert.True(TheManager.marketParent!.IsActive);
        // The run's clock stands still for the whole stay in the market, and goes on once Escape
        // has closed it.
        Assert.Equal(left, Drive.Run.timerClass.time);
        play.Tap(Key.Escape);
        play.Advance(1);
        Assert.True(Drive.Run.timerClass.time < left && Drive.Hud.gamePlayParent.IsActive);
    }

    /// <summary>What is offered, counted and praised lies at the edge.</summary>
    [Fact]
    public void TheMiddleOfThePictureBelongsToTheRoad()
    {
        // The right edge has to stay within 36 percent of the screen's width: on a screen 1000
        // wide, left of 360. Arranging first makes the rectangle current.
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
        // Lifted by 15 and thrown forward, the car makes a jump, which is what brings up the score
        // popup.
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
        // Half the gate's width, with 12 assumed for a gate that names none. For that width the
        // post is at 6, so the cases put the car at 5.4, inside, and at 6.6, outside.
        float post = (gate.Object.Find<GateWidth>()?.Metres ?? 12) / 2;
        TheManager.carObject.Transform.Place(gate.Position - gate.Forward * 6 + gate.Right * (post + outside) + Vector3.UnitY * 0.2f, gate.Rotation);
        // At 20 for 0.6 seconds he covers about 12, from 6 before the gate to 6 behind it.
        TheManager.carObject.Get<Body>().Velocity = gate.Forward * 20;
        play.Advance(0.6f);
        Assert.Equal((passed, passed == 0), (Drive.Gates.Passed, Drive.Hud.messageParent.IsShown));       // and is told so
    }

    /// <summary>
    /// Hits that follow closely share one popup, hence +600. Once it has gone the popup counts from
    /// zero, so 300 up and 300 down read 0 in the alarm colour, while the run's total keeps 600 +
    /// 300 - 300 = 600.
    /// </summary>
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
        // Five boxes stand 12 apart in the car's path, from 0 to 48, and he comes from -20 with
        // speed, so he hits one after another.
        for (int i = 0; i < 5; i++) play.World.Add(RooftopRedline.Content.CourseKit.Build(new() { Piece = "box_point", At = new(0, 201, i * 12), Scale = 1 }));
        TheManager.carObject.Transform.Place(new(0, 201.1f, -20), Quaternion.Identity);
        TheManager.carObject.Get<Body>().Velocity = new(0, 0, 25);
        // Compared with its own earlier value, since the test is about what the boxes add and not
        // about a car without a scratch.
        float before = TheManager.kerv_controller.Damage;
        play.Hold(Key.W);
        play.Advance(4);
        Assert.Equal((5 * 300, before), (Drive.StreetShow.smashPoints, TheManager.kerv_controller.Damage));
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
        // Some answers to the failed panel start another try. It has to be cancelled before the
        // next offer can be made.
        if (Drive.Run.IsInEvent) Drive.Result.CancelEvent();

        Offer(EventTypes.TimeTrial, "Port0");
        Begin();
        // With 49 saved, this win also brings the league card, which comes up once the finish
        // panel is closed.
        Saved.Set(SavedKeys.Cup, 49);
        Drive.Result.FinishedEvent();
        // Before the button is there a press would only cut the counting short, and the card would
        // stay.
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

    /// <summary>
    /// To the next one at once, when one has been smashed; elsewhere only to what stands right before him. Whoever stood beside one was sent away, and
    /// whoever steered to one was told of another.
    /// </summary>
    [Fact]
    public void TheWayLeadsToTheNearestBoxesUntilTheyAreGone()
    {
        Offer(EventTypes.StreetShow, "Port5");
        Begin();
        play.World.Add(new SceneObject("Wide place", new(0, 200, 0), layer: Layers.Terrain) { new BoxCollider(300, 2, 300) });
        var boxes = new List<SceneObject>();
        Drive.StreetShow.streetShowParent!.FindAllTagged("pointbox", boxes);
        // Three boxes are lined up beside the car's path: 0 at z 12, 1 at -9, 2 at 50.
        for (int i = 0; i < 3; i++) boxes[i].Transform.Position = new(4, 203, new[] { 12, -9, 50 }[i]);
        // Each case holds z, heading, speed and the box expected. At 0 looking ahead, box 0 wins
        // although box 1 is nearer, for that lies behind; turned by 180 it is box 1. Standing
        // beside box 0 keeps it, but rolling from 4 at 16 takes him past it within the 0.6
        // seconds, so the way leads on to box 2. The repeated cases show that the choice can also
        // go back.
        foreach (var (z, heading, speed, way) in ((float, float, float, int)[])[(0, 0, 0, 0), (0, 180, 0, 1), (0, 0, 0, 0), (12, 0, 0, 0), (4, 0, 16, 2), (12, 0, 0, 0), (0, 180, 0, 1), (0, 0, 0, 0)])
        {
            TheManager.carObject.Transform.Place(new(0, 201.3f, z), Rotations.About(Vector3.UnitY, heading));
            TheManager.carObject.Get<Body>().Velocity = new(0, 0, speed);
            play.Advance(0.6f);
            Assert.Equal(boxes[way].Transform, MapWay.NextOfDrive);
        }
        boxes[2].Transform.Position = new(4, 203, 150);
        // A smashed box is replaced within 0.05 seconds, much sooner than the 0.6 given to the
        // other changes. Box 1, 9 behind, now beats box 2, 150 ahead.
        boxes[0].Destroy();
        play.Advance(0.05f);
        Assert.Equal(boxes[1].Transform, MapWay.NextOfDrive);
        // At 50 box 1 is 59 behind and box 2 still 100 ahead, so the way stays. At 95 the
        // distances are 104 and 55, and it changes.
        foreach (var (z, way) in ((float, int)[])[(50, 1), (95, 2)])
        {
            TheManager.carObject.Transform.Position = new(0, 201.3f, z);
            play.Advance(0.6f);
            Assert.Equal(boxes[way].Transform, MapWay.NextOfDrive);
        }
    }

    /// <summary>The clock ran, and he looked away from the boxes that he was sent to.</summary>
    [Theory, InlineData(60), InlineData(-60)]
    public void WhoeverIsPutBackInAStreetShowLooksToTheNextBoxes(float ahead)
    {
        Offer(EventTypes.StreetShow, "Port5");
        Begin();
        var car = TheManager.carObject.Transform;
        car.Place(new(59, 2.7f, 0), Quaternion.Identity);
        var boxes = new List<SceneObject>();
        Drive.StreetShow.streetShowParent!.FindAllTagged("pointbox", boxes);
        // All boxes go to practically one spot, a hundredth apart, so no other box can pull his
        // view elsewhere.
        for (int i = 0; i < boxes.Count; i++) boxes[i].Transform.Position = new(59, 3, ahead + i * 0.01f);
        play.Hold(Key.W);
        play.Advance(2);
        play.Release(Key.W);
        // He is stopped before the help, so that where he looks afterwards comes from being put
        // back and not from rolling on.
        TheManager.carObject.Get<Body>().Velocity = Vector3.Zero;
        for (int press = 0; press < 2; press++)
        {
            play.Tap(Key.R);
            play.Advance(1);
        }
        // The product is positive only if he faces the side on which the boxes lie: for boxes at
        // -60 the forward Z has to be negative.
        Assert.True(car.Forward.Z * ahead > 0, $"{car.Position} {car.Forward}");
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
            // Street gives the point of the way that is held against the car's place; it is null
            // if the map has no way to an event.
            var (car, way) = (TheManager.carObject.Transform.Position, MapWay.ToQuest(Game.MiniMap2.MiniMap.Instance!)?.Street(TheManager.carObject.Transform.Position));
            // The first town must have a way. The other may have none, but one that exists has to
            // come within 60 of the car, which a way over another town's roads would not.
            if (scene == "Freeroam") Assert.NotNull(way);
            else if (way is { } near) Assert.InRange(Vector3.Distance(car, near), 0, 60);
        }
    }

    /// <summary>The money was gone without a word.</summary>
    [Theory, InlineData(100), InlineData(0)]
    public void WhoeverLeavesARunReadsWhatItCost(int stake)
    {
        Offer(EventTypes.TimeTrial, "Port0", stake);
        Begin();
        Drive.Pause.PauseGame();
        play.Advance(0.5f);
        play.FindAll<Element>().Single(static line => line.IsActive && line.Object.Name == "Leave the event").Click();
        play.Advance(1);
        Assert.False(Drive.Run.IsInEvent);
        // Works in both directions: with a stake of 100 the message has to name it, and with 0 no
        // message may speak of a cost.
        Assert.Equal(stake > 0, Drive.Hud.messageParent.IsShown && Drive.Hud.messageLabel.Value.Contains($"{stake}", StringComparison.Ordinal));
    }

    /// <summary>As the hint says, and however fast he rolls on; also if he came along the pavement.</summary>
    [Theory, InlineData(0), InlineData(7)]
    public void OneKeyLeadsBackBeforeAMissedGate(float aside)
    {
        Offer(EventTypes.TimeTrial, "Port0");
        Begin();
        var (gate, body) = (Drive.Gates.checkpointCollider!.Transform, TheManager.carObject.Get<Body>());
        // He starts 70 before the gate, in the middle or 7 to the left, and drives some 40 of it
        // himself.
        body.Transform.Place(gate.Position - gate.Forward * 70 - gate.Right * aside + Vector3.UnitY * 0.2f, gate.Rotation);
        body.Velocity = gate.Forward * 14;
        play.Hold(Key.W);
        play.AdvanceUntil(() => gate.ToLocal(body.Transform.Position).Z > -30, atMost: 5);
        // The shift fills up to 9 from either start: 9 - 0 or 9 - 7. Both cases thus miss the gate
        // by the same distance.
        body.Transform.Position -= gate.Right * (9 - aside);
        play.AdvanceUntil(() => gate.ToLocal(body.Transform.Position).Z > 20, atMost: 6);
        Assert.Equal(0, Drive.Gates.Passed);
        play.Tap(Key.R);
        play.Advance(0.1f);
        // One press puts him before the gate with room to drive, and near its middle even if he
        // had come 7 aside.
        Assert.InRange(gate.ToLocal(body.Transform.Position).Z, -60, -5);
        Assert.InRange(gate.ToLocal(body.Transform.Position).X, -4, 4);
        // Being moved must not count as a jump or a drift.
        Assert.Equal(0, Drive.Scores.scoreToShow);
    }

    /// <summary>Over the quay, and met something behind it: he was put back before that corner, sixty metres and more.</summary>
    [Fact]
    public void WhoeverHasCutACornerDoesntDriveItAgain()
    {
        Offer(EventTypes.TimeTrial, "Port1");
        Begin();
        Drive.Gates.MoveCheckpointCollider();
        var body = TheManager.carObject.Get<Body>();
        // He comes down the street at x 0, facing towards smaller z, and drives a stretch of it
        // before the cut.
        body.Transform.Place(new(0, 2.6f, 110), Rotations.About(Vector3.UnitY, 180));
        body.Velocity = body.Transform.Forward * 14;
        play.Hold(Key.W);
        play.AdvanceUntil(() => body.Transform.Position.Z < 80, atMost: 4);
        play.Release(Key.W);
        // This is the cut itself: he is set 30 to the side, past the corner, and stands still
        // there.
        body.Transform.Position = new(30, 2.6f, 72);
        body.Velocity = Vector3.Zero;
        play.Tap(Key.R);
        play.Advance(0.1f);
        // The range starts at 12, so the street at x 0 that he has already left is ruled out, and
        // he has to stand close to where he stopped.
        Assert.InRange(body.Transform.Position.X, 12, 40);
        Assert.InRange(body.Transform.Position.Z, 55, 66);
    }

    /// <summary>Also if he went by on the beach.</summary>
    [Theory, InlineData(0, false), InlineData(9, true), InlineData(50, true)]
    public void WhoeverHasPassedAGateOutsideIsTold(float aside, bool isTold)
    {
        Offer(EventTypes.TimeTrial, "Port0");
        Begin();
        var (gate, car) = (Drive.Gates.checkpointCollider!.Transform, TheManager.carObject.Transform);
        // Copied first, because passing the gate moves the collider on, and the sweep has to stay
        // on the line of the first gate.
        var (place, heading) = (gate.Position, gate.Rotation);
        // Forty steps of 1 in 0.05 seconds each are a drive at 20, from 20 before the gate to just
        // behind it. Straight through counts; 9 or 50 to the side only brings the message.
        for (float z = -20; z < 20; z++)
        {
            car.Place(place + Vector3.Transform(new(aside, 1, z), heading), heading);
            play.Advance(0.05f);
        }
        Assert.Equal(isTold, Drive.Hud.messageParent.IsShown);
        Assert.Equal(isTold ? 0 : 1, Drive.Gates.Passed);
    }

    /// <summary>The course keeps to its lane, and a gate may span the street: he looked at its post.</summary>
    [Fact]
    public void WhoeverIsPutBackBeforeAGateLooksThroughIt()
    {
        Offer(EventTypes.TimeTrial, "Port0");
        Begin();
        var (gate, body) = (Drive.Gates.checkpointCollider!.Transform, TheManager.carObject.Get<Body>());
        // The gate moves 3 to the right while the course stays, so looking along the course no
        // longer means looking through the middle.
        gate.Position += gate.Right * 3;
        // Minus 3 to the right puts him back on the old line of the course.
        body.Transform.Place(gate.Position - gate.Forward * 70 - gate.Right * 3 + Vector3.UnitY * 0.2f, gate.Rotation);
        body.Velocity = gate.Forward * 14;
        play.Hold(Key.W);
        play.AdvanceUntil(() => gate.ToLocal(body.Transform.Position).Z > -30, atMost: 5);
        body.Transform.Position -= gate.Right * 9;
        play.AdvanceUntil(() => gate.ToLocal(body.Transform.Position).Z > 20, atMost: 6);
        play.Tap(Key.R);
        play.Advance(0.1f);
        var (seen, ahead) = (gate.ToLocal(body.Transform.Position), body.Transform.Forward);
        // Follows his line of sight to the plane of the gate and gives the distance from its
        // middle there. From 3 left and 30 before, a view that leans 0.1 to the right for each 1
        // forward ends at -3 + 30 * 0.1 = 0.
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
        // Gas alone, without steering, has to bring him at least 15 nearer to the first gate in
        // 3.5 seconds.
        Assert.InRange(before - Vector3.Distance(car.Position, Drive.Gates.checkpoints[0].Transform.Position), 15, 60);
        // The height tells that he is still on the quay and did not gain the distance by falling
        // off it.
        Assert.True(car.Position.Y > 2);
    }

    /// <summary>Behind the quay's last gate there is only water.</summary>
    [Fact]
    public void WhoeverHasWonStopsBeforeTheSea()
    {
        Offer(EventTypes.TimeTrial, "Port0");
        Begin();
        while (Drive.Gates.currentCheckpointNumber < Drive.Gates.checkpoints.Count - 1) Drive.Gates.MoveCheckpointCollider();
        // With the earlier gates already passed by call, only the last one is left to end the run.
        var (gate, body) = (Drive.Gates.checkpoints[^1].Transform, TheManager.carObject.Get<Body>());
        body.Transform.Place(gate.Position + Vector3.UnitY * 0.3f, gate.Rotation);
        body.Velocity = gate.Forward * 35;
        // Ends the run by call if it is still on, so that he wins at full speed.
        if (Drive.Run.IsEventRunning) Drive.Gates.MoveCheckpointCollider();
        play.Advance(3);
        // Unbraked, 35 for three seconds would carry him about 105. He has to stand within 35 of
        // the gate, yet not stop dead on it.
        Assert.InRange(Vector3.Distance(gate.Position, body.Transform.Position), 5, 35);
        Assert.InRange(body.Velocity.Length(), 0, 1);
    }

    /// <summary>
    /// Hundredths are rounded, but held at 99: 65.437 gives 1:05 and 44, while 59.997 would round
    /// to 100 and stays 59 and 99. A time below zero reads as zero throughout.
    /// </summary>
    [Theory]
    [InlineData(65.437f, 1, 5, 44), InlineData(59.997f, 0, 59, 99), InlineData(-1, 0, 0, 0)]
    public void TimesHaveNoHundredHundredths(float time, int minutes, int seconds, int hundredths)
        => Assert.Equal((minutes, seconds, hundredths), RunTime.Split(time));
}
