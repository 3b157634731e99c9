/*
 * Puts the car into rings and checks which offer the screen shows, when it opens, gives way or
 * goes, and whether money moves. The tests reach an event by placing the car on its ring or
 * through the inherited Offer, press keys as a player would, and read the outcome from Drive.
 * Placing or pressing is followed by play.Advance, because signs and menus react only as game time
 * passes. Events are told apart by numbers such as "Port0".
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars.Tests;

/// <summary>What a ring offers, for what stake, and when it has to wait.</summary>
public sealed class EventOfferTests : AtAnEvent
{
    /// <summary>Whatever one rolls through while it is still there: another ring brings its own words, a speed camera none.</summary>
    [Fact]
    public void AnOfferIsThatOfTheLastRing()
    {
        var all = play.FindAll<EventProperties>();
        var rings = all.Where(static it => it.IsRun).Take(2).ToArray();
        var camera = all.First(static it => it.eventType == EventTypes.SpeedCamera);
        // The camera goes 15 beyond the second ring, so the car meets it last while the ring's
        // offer should still stand.
        camera.Transform.Position = rings[1].Transform.Position + rings[1].Transform.Forward * 15;
        // Order decides here: the second ring must replace the words of the first, and the camera,
        // coming last, must replace nothing.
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

    /// <summary>The key lay over the heading.</summary>
    [Fact]
    public void WhoeverSlidesOffAfterThinkingAgainReadsBothTheKeyAndHisDrift()
    {
        Offer(EventTypes.TimeTrial, "Port0");
        play.Advance(0.5f);
        // Escape closes the event menu but leaves laterParent, the hint with the key that opens it
        // again.
        play.Tap(Key.Escape);
        play.Advance(0.5f);
        // The score popup is forced on by hand, which spares the test a real drift; both elements
        // then want their place at the same time.
        var (later, score) = (Drive.Offer.laterParent, Drive.Scores.scorePopupParent);
        (Drive.Scores.scoreToShow, score.IsShown) = (30, true);
        play.Advance(0.5f);
        // Rectangles are only comparable after a layout pass, since the popup has just been
        // switched on.
        play.World.Screen.Arrange();
        Assert.True(later.IsActive && score.IsActive && score.ScreenRect.Top < later.ScreenRect.Y, $"{later.ScreenRect}, {score.ScreenRect}");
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
        // After the second Escape he drives on, and the hint must go with the ring. Without this
        // step a hint that stays for good would pass.
        TheManager.carObject.Transform.Position += TheManager.carObject.Transform.Forward * 15;
        play.Advance(0.5f);
        Assert.False(Drive.Offer.laterParent.IsShown);
    }

    /// <summary>
    /// With 50 in cash the stake of 100 is out of reach, so the start button is dead until the one
    /// diamond has been changed.
    /// </summary>
    [Fact]
    public void WhoeverIsShortOfTheStakeChangesDiamondsThereAndStarts()
    {
        Saved.Set(SavedKeys.Diamond, 1);
        Offer(EventTypes.TimeTrial, "Port0", cash: 50);
        play.Advance(0.5f);
        Assert.False(Drive.Offer.startEventButton.IsUsable);
        play.Click("Change");
        play.Advance(0.5f);
        // Three presses meet a single diamond. The balance has to end at exactly 0, and the cash
        // gained has to make the button usable.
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

    /// <summary>
    /// The type is spoilt after the offer is made, so StartEvent itself has to refuse. A known
    /// event would leave 250 - 100 = 150 and count one loss; here both figures stay as they were.
    /// </summary>
    [Fact]
    public void AnEventThatNobodyKnowsCostsNothing()
    {
        Offer(EventTypes.TimeTrial, "Port0").eventType = "Chess";
        Drive.Start.StartEvent();
        Assert.Equal((250, 0), (Cash, Saved.Int(SavedKeys.TotalLose)));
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
        // The press comes while he already stands in the ring again. The sign may show afterwards,
        // but this Enter must not count as a wish to open the menu.
        play.Tap(Key.Enter);
        play.Advance(1.5f);
        Assert.Equal((true, false), (Drive.Offer.eventTriggerParent.IsShown, Drive.Offer.eventMenu));
    }

    /// <summary>The card of what he had just won lay over the road again. Without any, nothing told him how to go once more.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void WhoeverHasWonSeesTheRoadAndAKeyToGoOnceMore(bool drivesOff)
    {
        var (other, car) = (play.FindAll<EventProperties>().First(static it => it.eventNo == "Port2").Transform, TheManager.carObject.Transform);
        // Place and rotation are kept as values, so the car can return to the very same spot
        // later, whatever the ring does meanwhile.
        var (at, turned) = (other.Position + Vector3.UnitY * 0.2f, other.Rotation);
        Offer(EventTypes.TimeTrial, "Port0");
        Begin();
        Drive.Result.FinishedEvent();
        play.Advance(0.3f);
        play.AdvanceUntil(() => Drive.Result.continueButtonWidgetObject.IsShown, atMost: 5);
        // He is set into the ring of another event while the finish card is still up, so closing
        // the card leaves him standing in an offer.
        car.Place(at, turned);
        play.Tap(Key.Enter);
        play.Advance(1.5f);
        // A win can bring a league card too, which would hide the road from the checks below.
        Drive.Leagues.DisableNextLeagueParent();
        play.Advance(4);
        Assert.Equal((true, false, true), (Drive.Hud.gamePlayParent.IsShown, Drive.Offer.eventTriggerParent.IsShown, Drive.Offer.laterParent.IsShown));
        Assert.InRange(Vector3.Distance(at, car.Position), 0, 8);
        // Staying, the one key opens the menu directly. Driving 20 back and returning counts as a
        // new arrival, which brings the full sign again.
        if (!drivesOff)
        {
            play.Tap(Key.Enter);
            play.AdvanceUntil(() => Drive.Offer.eventMenu, atMost: 1);
            return;
        }
        car.Position -= car.Forward * 20;
        play.Advance(0.5f);
        car.Place(at, turned);
        play.AdvanceUntil(() => Drive.Offer.eventTriggerParent.IsShown, atMost: 2);
    }

    /// <summary>Two signs in a row would be read as one word. Whatever is nearer counts.</summary>
    [Fact]
    public void TheWordsOfAFartherEventGiveWay()
    {
        // The box is 2 high around y 200, so its surface lies at 201, clear of the town and its
        // own signs.
        play.World.Add(new SceneObject("Wide place", new(0, 200, 0), layer: Layers.Terrain) { new BoxCollider(300, 2, 300) });
        TheManager.carObject.Transform.Place(new(0, 201.3f, 0), Quaternion.Identity);
        TheManager.kerv_camera.Object.Get<CameraFollow>().BeginAnew();
        var words = play.FindAll<EventProperties>().Where(static run => run.IsRun).Take(2).Select(static run => run.Object.Parent!).ToArray();
        // At 0 aside the signs at 35 and 55 stand in one line of sight, and the farther fades to
        // 0. At 25 aside they are some 24 degrees apart, and both keep full strength.
        foreach (var (aside, isRead) in ((float, float)[])[(0, 0), (25, 1)])
        {
            words[0].Transform.Position = new(0, 201, 35);
            words[1].Transform.Position = new(aside, 204, 55);          // up the road
            play.Advance(1);
            Assert.Equal((1, isRead), (StrengthOf(words[0]), StrengthOf(words[1])));
        }

        static float StrengthOf(SceneObject marker) => marker.FindBelow<WorldText>()!.Strength;
    }

    /// <summary>Whoever has driven on means the road, not the ring behind him.</summary>
    [Fact]
    public void AnOfferStaysBehindWithItsRing()
    {
        var ring = play.FindAll<EventProperties>().First(static it => it.IsRun).Transform;
        var car = TheManager.carObject.Transform;
        car.Place(ring.Position + Vector3.UnitY * 0.2f, ring.Rotation);
        play.AdvanceUntil(() => Drive.Offer.eventTriggerParent.IsShown, atMost: 3);
        // The offer survives 12 beyond the ring, but not the 32 that the two moves add up to.
        car.Position += ring.Forward * 12;
        play.Advance(0.2f);
        Assert.True(Drive.Offer.eventTriggerParent.IsShown);
        car.Position += ring.Forward * 20;
        play.Advance(0.2f);
        Assert.False(Drive.Offer.eventTriggerParent.IsShown);
    }
}
