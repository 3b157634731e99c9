/*
 * Plays drift events on "Port4" with held keys and checks what a drift earns, keeps and loses. A
 * test calls Offer and then starts the event, and where it needs room to slide it adds a wide
 * floor at height 200 and lifts the car onto it. Points live in two places that the tests read
 * together or apart: Drive.Scores.scoreToShow for the drift that is still going on, and
 * Drive.DriftExtreme.currentDriftPoints for what has been counted. Slide does the whole approach
 * for the tests that need a running drift, and leaves the gas and the right arrow held.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars.Tests;

/// <summary>Metres of drifting against the clock.</summary>
public sealed class DriftEventTests : AtAnEvent
{
    /// <summary>Two keys that are held win nothing, and the switch in the settings tells how the car drives.</summary>
    [Fact]
    public void WhoeverOnlyCirclesDoesntWinADriftEvent()
    {
        // Pressed before the event, so that its effect can be told from the event's own:
        // driftOnObject has to be on while the event runs and off again once it is over.
        Drive.Controls.DriftGripButton();
        Offer(EventTypes.DriftExtreme, "Port4");
        Begin();
        Assert.True(Drive.Controls.driftOnObject.Value);
        // The box is 2 high around 200, so its top lies at 201 and the car is let down from 0.3
        // above it.
        play.World.Add(new SceneObject("Wide place", new(0, 200, 0), layer: Layers.Terrain) { new BoxCollider(300, 2, 300) });
        TheManager.carObject.Transform.Position = new(0, 201.3f, 0);
        play.Hold(Key.W);
        play.Advance(1);
        play.Hold(Key.D);
        play.Advance(60);
        play.Release(Key.D);
        play.AdvanceUntil(() => !Drive.Run.IsEventRunning, atMost: 30);
        Assert.Equal(0, Saved.Int(SavedKeys.EventLevel(EventTypes.DriftExtreme, "Port4")));
        // Fails if either flag is still set, so both the drive mode and the warning must be gone
        // after the event.
        Assert.False(Drive.Controls.driftOnObject.Value || Drive.Scores.wrongWay);
    }

    /// <summary>He was put onto the street outside the square, where no metre can be had.</summary>
    [Fact]
    public void WhoeverIsStuckInADriftEventBeginsAgainWhereItBegan()
    {
        Offer(EventTypes.DriftExtreme, "Port4");
        Begin();
        var car = TheManager.carObject.Transform;
        var start = car.Position;
        // Thirty metres off is ten times the distance allowed at the end, so a car that stays
        // where it is can't pass.
        car.Position += car.Forward * 30 + Vector3.UnitY * 0.2f;
        for (int i = 0; i < 2; i++)
        {
            play.Tap(Key.R);
            play.Advance(1.5f);
        }
        Assert.InRange(Vector3.Distance(car.Position, start), 0, 3);
    }

    /// <summary>He read in the countdown that he should turn the other way.</summary>
    [Fact]
    public void WhoeverCircledBeforeAnEventBeginsItFresh()
    {
        Offer(EventTypes.DriftExtreme, "Port4");
        Drive.Scores.wrongWay = true;
        Drive.Start.StartEvent();
        // The wait ends as soon as IsInEvent is true, so the flag must be cleared by then and not
        // some time later in the run.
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
        // A drift has to be open before the new try, or the zero at the end would prove nothing.
        play.AdvanceUntil(() => Drive.Scores.scoreToShow > 5, atMost: 10);
        play.Release(Key.D);
        Drive.Result.TryAgain();
        play.AdvanceUntil(() => Drive.Run.IsEventRunning, atMost: 6);
        // The sum takes in the counted points and the open drift, so a rest in either one shows.
        Assert.Equal(0, Drive.DriftExtreme.currentDriftPoints + Drive.Scores.scoreToShow);
    }

    /// <summary>"More gas", he read, with his foot down.</summary>
    [Fact]
    public void WhoeverSlidesTooSlowlyReadsWhatHelps()
    {
        Offer(EventTypes.DriftExtreme, "Port4");
        Begin();
        play.World.Add(new SceneObject("Wide place", new(0, 200, 0), layer: Layers.Terrain) { new BoxCollider(600, 2, 600) });
        TheManager.carObject.Transform.Place(new(0, 201.1f, 0), Quaternion.Identity);
        play.Hold(Key.W);
        play.Hold(Key.D);
        play.Advance(1.2f);
        Assert.False(IsTold(), "He only sets off.");
        // Together with the 1.2 seconds before, the hint has 3.3 seconds from the start to appear.
        play.Advance(2.1f);
        Assert.True(IsTold());
        float metres = Drive.Scores.scoreToShow;
        for (int i = 0; i < 60; i++)
        {
            // Lets the arrow go for 15 frames and holds it for 15, twice in this second: steering
            // less, as the hint asks.
            play.Press(Key.D, i % 30 >= 15);
            float before = Drive.Scores.scoreToShow;
            play.Advance(1 / 60f);
            // The score is compared over a single frame, so the hint may not stand there in any
            // frame in which metres are added.
            Assert.False(IsTold() && Drive.Scores.scoreToShow > before, "It counts.");
        }
        Assert.True(Drive.Scores.scoreToShow > metres + 5);

        bool IsTold() => play.FindAll<Text>().Exists(static text => text.IsActive && text.Value == "Too slow to count: steer less");
    }

    /// <summary>In an event, on a place without an end.</summary>
    SceneObject Slide(float metres)
    {
        Offer(EventTypes.DriftExtreme, "Port4");
        Begin();
        play.World.Add(new SceneObject("Wide place", new(0, 200, 0), layer: Layers.Terrain) { new BoxCollider(600, 2, 600) });
        var car = TheManager.carObject;
        car.Transform.Place(new(0, 201.1f, -100), Quaternion.Identity);
        play.Advance(0.5f);
        // 18 metres per second are about 65 km/h, straight along the car's nose. The half second
        // before lets it settle on its wheels first.
        car.Get<Body>().Velocity = new(0, 0, 18);
        play.Hold(Key.W);
        play.Hold(Key.D);
        play.AdvanceUntil(() => Drive.Scores.scoreToShow > metres, atMost: 6);
        return car;
    }

    /// <summary>The word beside the car is gone in a second.</summary>
    [Fact]
    public void WhoeverLosesADriftByABlowReadsWhy()
    {
        Slide(metres: 22);
        Assert.False(IsTold());
        // The blow is reported directly, without a wall, so only the message is tested here.
        Drive.Scores.CollidedCar();
        play.Release(Key.D);
        play.Advance(2);
        Assert.True(IsTold());
        play.Advance(3);
        Assert.False(IsTold());

        bool IsTold() => play.FindAll<Text>().Exists(static text => text.IsActive && text.Value.StartsWith("You hit something", StringComparison.Ordinal));
    }

    /// <summary>One knock took all that an event asks for.</summary>
    [Fact]
    public void AKnockCostsOnlyTheLastMetresOfADrift()
    {
        var car = Slide(metres: 10);
        Drive.Scores.scoreToShow = 90;
        var way = car.Get<Body>().Velocity.Normalized;
        // The box is 8 deep and its middle 8 metres ahead, so its near face stands 4 metres off,
        // turned square to the way the car slides, not to its nose.
        play.World.Add(new SceneObject("Wall", car.Transform.Position + way * 8, new(0, Angles.Heading(way), 0), layer: Layers.ComplexStaticObject) { new BoxCollider(8, 3, 8) });
        play.Advance(0.7f);
        Assert.True(Drive.Scores.HasLostDrift);
        // With 90 metres open, the knock may take KnockCosts at most, and the rest must have moved
        // to the counted points.
        Assert.InRange(Drive.DriftExtreme.currentDriftPoints, 90 - DriveScores.KnockCosts, 90);
    }
}
