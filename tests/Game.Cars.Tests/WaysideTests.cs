/*
 * Puts the player's car near the people whom `Wayside` places in the Freeroam scene and checks
 * where they are, how they make way and when they are gone. Every test opens a session of its own,
 * takes its people from `Wayside.People` or by finding `Passerby`, and lets time pass with
 * `Advance` before it judges them. Three of the tests move the car through `Put`, which sets
 * place, facing and speed at once, so what they check doesn't hang on how the car drives.
 */
using Game.GlobalComponent;
using Game.Traffic;
using RooftopRedline.Content;

namespace Game.Cars.Tests;

/// <summary>People beside the roads of the free drive.</summary>
public sealed class WaysideTests : FreeDriving
{
    static void Put(Vector3 place, float facing, float speed = 0)
    {
        // The flag goes up before the car is moved. The velocity comes last, since `Car.Forward`
        // has to be that of the new facing already.
        Drive.Scores.resetingCar = true;               // this was no jump
        Car.Place(place, Rotations.About(Vector3.UnitY, facing));
        Body.Velocity = Car.Forward * speed;
    }

    /// <summary>They are few, everywhere, and none is on a road or in an event's course.</summary>
    [Theory]
    [InlineData(0, 22), InlineData(2, 36)]
    public void AFewDozenArePlacedBesideTheRoads(int graphics, int most)
    {
        using var play = Open("Freeroam");
        Saved.Set(SavedKeys.CurrentGraphicsLevel, graphics);
        var people = play.Find<Wayside>().People;
        // Where cars may be: the lanes of the streets, and the lines of the events that are held
        // on the Bay map.
        var driven = new LegMap([.. CityObjects.Map.Streets.Lanes.Select(static lane => lane.Line), .. CourseEvents.All.Where(static it => it.Map == DriveMap.Bay.Folder).Select(static it => it.Line)]);
        // A sample of the restart places, numbers 0, 4, 8 and so on, to keep the test short.
        foreach (var road in DrivePlace.Read(DriveMap.Bay.Folder).Restarts.Where(static (_, number) => number % 4 == 0))
        {
            Put(road.At + Vector3.UnitY * 0.3f, road.Facing);
            play.Advance(3);
            Assert.InRange(people.Count, 1, most);
            foreach (var person in people)
            {
                var place = person.Transform.Position;
                Assert.True(Vector3.Distance(place, Car.Position) < 200);
                Assert.False(driven.Passes(place, 1.8f), $"{person} is where cars drive, at {place}, on his way from {person.Place.At}.");
            }
        }
        // The list and the scene have to agree after the whole tour: whoever was dropped from the
        // list but still stands somewhere would show here.
        Assert.Equal(people.Count, play.FindAll<Passerby>().Count);
    }

    /// <summary>At 150 km/h, through everything that stands in its way.</summary>
    [Theory]
    [InlineData(Pastime.Sit), InlineData(Pastime.Sunbathe), InlineData(Pastime.Stand), InlineData(Pastime.Phone)]
    public void WhoeverIsInACarsWayHasLeftItBeforeItComes(Pastime pastime)
    {
        using var play = Open("Freeroam");
        var person = play.Find<Wayside>().People.Where(person => person.Place.Pastime == pastime).MinBy(static person => Vector3.Distance(person.Transform.Position, Car.Position))!;
        var (way, size) = (Vector3.Transform(Vector3.UnitZ, Rotations.About(Vector3.UnitY, 322)), TheManager.carObject.Get<BoxCollider>().Size);
        var aim = person.Transform.Position;
        float nearest = float.MaxValue;
        const float speed = 150 / 3.6f;
        // 150 km/h are 41.7 m/s, or 0.69 m a picture. The car begins 60 m before the person, is
        // there after 1.44 s and goes on for 20 m.
        for (float metres = -60; metres < 20; metres += speed / 60)
        {
            // It is put anew for each picture, so nothing that it hits can slow it or turn it
            // aside.
            Put(aim + way * metres, 322, speed);
            play.Advance(1 / 60f);
            foreach (var other in play.Find<Wayside>().People)
            {
                // Seen from the car: undoing its rotation lets half its width and half its length
                // serve as plain limits for X and Z, whichever way it faces.
                var seen = Vector3.Transform(other.Transform.Position - Car.Position, Quaternion.Conjugate(Car.Rotation));
                Assert.False(MathF.Abs(seen.X) < size.X / 2 && MathF.Abs(seen.Z) < size.Z / 2 && MathF.Abs(seen.Y) < 1.5f, $"{other} is run over.");
            }
            nearest = MathF.Min(nearest, Vector3.Distance(person.Transform.Position.Level, Car.Position.Level));
        }
        Assert.InRange(nearest, size.X / 2, 5);         // and not because he was elsewhere
    }

    /// <summary>She sat in the air: a lamp had taken her bench along, or the car had passed behind her.</summary>
    [Fact]
    public void WhoseBenchIsKnockedOverSitsNoMore()
    {
        using var play = Open("Freeroam");
        var person = play.Find<Wayside>().People.Where(static person => person.Place.Pastime == Pastime.Sit).MinBy(static person => Vector3.Distance(person.Transform.Position, Car.Position))!;
        play.Advance(1);
        Assert.False(person.HasLeapt);
        var near = new Collider[16];
        int count = play.World.Physics.Queries.Overlap(person.Transform.Position + Vector3.UnitY * 0.3f, 0.3f, near);
        // Only the first `count` entries have been filled. `First` throws if nothing there can be
        // loosened, so the test can't pass without a bench.
        PseudoDynamicObject.Loosen(near.Take(count).First(static thing => PseudoDynamicObject.StandingAt(thing) != null));
        play.Advance(5);
        Assert.True(person.HasLeapt && !person.IsBusy);
    }

    /// <summary>Two onlookers were all that one saw of a car on its roof.</summary>
    [Fact]
    public void WhoeverStandsBeforeTheCarIsSeenThrough()
    {
        using var play = Open("Freeroam");
        var person = play.Find<Wayside>().People.Where(static person => person.Place.Pastime == Pastime.Stand).MinBy(static person => Vector3.Distance(person.Transform.Position, Car.Position))!;
        // The car faces +Z, so at 3 and 9 the person is that far behind it, and at -9 he is in
        // front. He fades at 3 and is solid again at both others.
        foreach (float ahead in (float[])[3, 9, -9])
        {
            for (int i = 0; i < 60; i++)
            {
                Put(person.Transform.Position + Vector3.UnitZ * ahead, 0);
                play.Advance(1 / 60f);
            }
            Assert.Equal(ahead == 3 ? 0.25f : 1, person.Object.Get<MovingModel>().Opacity);
        }
    }

    [Fact]
    public void NobodyStaysBehindInAnotherScene()
    {
        using var play = Open("Freeroam");
        int first = play.FindAll<Passerby>().Count;
        for (int i = 0; i < 2; i++)
        {
            play.World.Scenes.Load("HarbourNight");
            play.AdvanceUntil(() => play.World.Find<Wayside>() == null, atMost: 9);
            Assert.Empty(play.FindAll<Passerby>());
            play.World.Scenes.Load("Freeroam");
            play.AdvanceUntil(() => play.World.Find<Wayside>() != null, atMost: 9);
            play.Advance(1);
            // People who had outlived a change of scene would add to the new ones and lift the
            // count above `first`.
            Assert.InRange(play.FindAll<Passerby>().Count, 1, first);
        }
    }
}
