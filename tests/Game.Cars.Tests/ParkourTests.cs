/*
 * Plays parkour events in a simulated session and checks what a win, a fall, a missed finish or a
 * way back leaves behind. A test takes its event with Offer, calls Begin, and then either moves
 * the course on gate by gate or puts the car somewhere by hand. Time passes in play.Advance and
 * play.AdvanceUntil, so what is read between two of them belongs to that moment. Drive, TheManager
 * and Saved hold the state that the tests share with the running game, so a value needed for
 * comparison is taken before the step that may change it.
 */
namespace Game.Cars.Tests;

/// <summary>Over the roofs: leaps, falls, and what one takes along from there.</summary>
public sealed class ParkourTests : AtAnEvent
{
    /// <summary>The best of the game is never used up.</summary>
    [Fact]
    public void AParkourThatIsWonToTheEndWaitsAgainAndTheNextOneIsNamed()
    {
        // Read before the win, since the offer after the restart is measured against it.
        int prize = Offer(EventTypes.Parkour, "Port2").winCash;
        Begin();
        while (Drive.Run.IsEventRunning) Drive.Gates.MoveCheckpointCollider();
        Assert.Contains("The arrow below the map leads to the next one: All Aboard", Drive.Run.Victory.Words);
        // With a mark of the player's own on the map, a hundred away from the event, the same
        // words must name the next parkour without promising the arrow.
        var mark = play.Find<Game.MiniMap2.MiniMap>().UserMark;
        (mark.Transform.Position, mark.IsOn) = (Drive.eventProperties!.Transform.Position + new Vector3(0, 0, -100), true);
        Assert.Contains("The next one is All Aboard", Drive.Run.Victory.Words);
        play.AdvanceUntil(() => Drive.Result.continueButtonWidgetObject.IsShown, atMost: 5);
        play.Tap(Key.Enter);
        play.Advance(1);
        play.Restart();
        play.Advance(1);
        // Searched for anew by its number, because the restart comes between the two offers.
        var again = play.FindAll<EventProperties>().Single(static it => it.eventNo == "Port2");
        // Halved as whole numbers, both ends included: a prize of 25 would allow 1 to 12. Zero
        // fails, as the event has to stay worth driving.
        Assert.InRange(again.winCash, 1, prize / 2);
        Assert.Equal(0, again.loseCash);
    }

    /// <summary>Not to the next street, and nobody is paid for the way there.</summary>
    [Fact]
    public void WhoeverFallsIntoTheSeaOnHisWayOverTheRoofsGoesOnFromTheLastGate()
    {
        Offer(EventTypes.Parkour, "Port2");
        // The price of one skip: NextParkourCheckpoint takes this diamond and moves the course on
        // from gate 0 to gate 1.
        Saved.Set(SavedKeys.Diamond, 1);
        Begin();
        Drive.Boosts.NextParkourCheckpoint();
        play.Advance(1.5f);
        // The place where the car has come to rest after the skip, kept as a value, so that it
        // stays put when the car is moved.
        var (gate, car) = (TheManager.carObject.Transform.Position, TheManager.kerv_controller);
        int cash = Cash;
        play.Hold(Key.W);
        // A gear has to be in first, or the zero expected after the fall would prove nothing.
        play.AdvanceUntil(() => car.currentGear > 0, atMost: 6);
        // Takes the spot from a restart position, but three below zero, where the game has to
        // notice the fall by itself and set restartingCar.
        TheManager.carObject.Transform.Position = play.FindAll<RestartCarPositions>()[0].restartPositions[0].Position with { Y = -3 };
        play.AdvanceUntil(() => Drive.Scores.restartingCar, atMost: 2);
        play.Release(Key.W);
        play.Advance(1.1f);
        Assert.Equal(0, car.currentGear);
        play.Advance(2.5f);
        Assert.InRange(Vector3.Distance(TheManager.carObject.Transform.Position, gate), 0, 1.5f);
        Assert.True(Cash == cash && Drive.Totals.jumpKM < 0.001f);
    }

    /// <summary>"Back to it", he read beside the finish, and was put up to the one before.</summary>
    [Fact]
    public void WhoeverMissesTheFinishReadsWhereTheKeyLeads()
    {
        Offer(EventTypes.Parkour, "Port2");
        Begin();
        while (Drive.Gates.currentCheckpointNumber < Drive.Gates.checkpoints.Count - 1) Drive.Gates.MoveCheckpointCollider();
        // The loop has stopped one short of the count, so the finish is still ahead and the event
        // still runs. One more move would have ended it.
        var (gate, car) = (Drive.Gates.checkpointCollider!.Transform, TheManager.carObject.Transform);
        // Twenty steps of 0.05 s carry the car from 12 before the finish to 7 behind it, 6 to its
        // right, so that it passes without going through.
        for (float z = -12; z < 8; z++)
        {
            car.Place(gate.Position + gate.Right * 6 + gate.Forward * z + Vector3.UnitY * 0.2f, gate.Rotation);
            play.Advance(0.05f);
        }
        Assert.True(Drive.Hud.messageParent.IsShown);
        Assert.EndsWith("Back to the last one:", Drive.Hud.messageLabel.Value, StringComparison.Ordinal);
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
        // Counted from the moment the restart begins, so the three cases press R at different
        // points of the same fade.
        play.Advance(after);
        play.Tap(Key.R);
        play.Advance(1);
        // Two separate covers can darken the picture, and one second after the key neither may be
        // left.
        Assert.False(Drive.Views.finishedEventCinematicFade.IsShown || Drive.Fades.faderpanel.IsShown);
    }

    /// <summary>
    /// Nothing calls for the end of the zone here: the finish itself has to give the car its weight
    /// back, or it would float on into the next drive.
    /// </summary>
    [Fact]
    public void AParkourThatEndsWithoutWeightGivesItBack()
    {
        Offer(EventTypes.Parkour, "Port3");
        Saved.Set(SavedKeys.Diamond, 1);
        Begin();
        var first = Drive.Gates.checkpoints[0].Transform.Position;
        Drive.Boosts.NextParkourCheckpoint();
        Assert.Equal((1, 0), (Drive.Gates.currentCheckpointNumber, Diamonds));
        // Checked before any time passes, while the car still hangs 3 above the gate. After an
        // Advance it would have dropped.
        Assert.True(Vector3.Distance(TheManager.carObject.Transform.Position, first + Vector3.UnitY * 3) < 0.1f);
        Drive.Zones.EnterNoGravityZone();
        while (Drive.Run.IsEventRunning) Drive.Gates.MoveCheckpointCollider();
        Assert.True(TheManager.carObject.Get<Body>().FeelsGravity);
    }

    /// <summary>
    /// The car is set into the air without a leap, so neither distance nor cash may be counted for
    /// the way down.
    /// </summary>
    [Fact]
    public void AFallIsNoJump()
    {
        Offer(EventTypes.Parkour, "Port2");
        Begin();
        int cash = Cash;
        TheManager.carObject.Transform.Position = new(30, 16, -14);             // beside the crane
        play.Advance(1.2f);
        // The button counts as shown but has no opacity, so that the sign alone is seen.
        Assert.True(Drive.Parkour is { returnParkourAdvisorParent.IsShown: true, returnParkourButton: { IsShown: true, CrossAlpha: 0 } });       // one word for one key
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
        // Two to the right of the gate and turned 30 degrees from its heading, so that driving
        // straight on leads off the course.
        body.Transform.Place(gate.Position + gate.Right * 2 + Vector3.UnitY, Rotations.About(Vector3.UnitY, gate.Angles.Y + 30));
        body.Velocity = Vector3.Zero;
        // The push waits for the wheels to touch, because the car starts one above the roof.
        play.AdvanceUntil(() => TheManager.carCollision.grounded, atMost: 2);
        body.Velocity = body.Transform.Forward * 20;
        var praise = new HashSet<string>();
        play.AdvanceUntil(() =>
        {
            // Looked at while time runs, since a popup may be gone again by the end. The set keeps
            // each wording once.
            if (Drive.Scores.scorePopupParent.IsShown) praise.Add(Drive.Scores.scoreTypeLabel.Value);
            return Drive.Parkour.returnParkourAdvisorParent.IsShown;
        }, atMost: 4);
        // Passes on an empty set as well: JUMP is allowed, but not demanded.
        Assert.DoesNotContain(praise, static words => words != "JUMP");
        Assert.False(Drive.Scores.driftMultiplierLabel.IsShown);
    }

    /// <summary>The fastest cars would lose two fifths of their bends on all later drives.</summary>
    [Fact]
    public void WhoeverLeavesAParkourForTheGarageHasHisDownforceNextTime()
    {
        Offer(EventTypes.Parkour, "Port2");
        Begin();
        // Makes sure that the parkour has switched it off. The flag is static and outlives a
        // change of scene, so leaving by the pause menu has to reset it as a finish would.
        Assert.True(TheManager.dontApplyDownforce);
        Drive.Pause.BackToGarageButton();
        play.AdvanceUntil(() => play.World.Scenes.Active.Name == "MainGarage", atMost: 10);
        play.World.Scenes.Load("HarbourNight");
        play.AdvanceUntil(() => play.World.Scenes.Active.Name == "HarbourNight", atMost: 5);
        play.Advance(0.5f);
        Assert.False(TheManager.dontApplyDownforce);
    }
}
