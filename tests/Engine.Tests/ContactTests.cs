/*
 * Checks the physics through small scenes that PlaySession opens and advances. Witness components
 * write down the contacts and trigger events their objects receive, and the tests compare these
 * notes, or the resulting velocities, with numbers worked out from the setup. Others put rays,
 * sweeps and overlaps directly to the world's queries, for their answers or for the memory they
 * take.
 */
namespace RooftopRedline.Engine.Tests;

/// <summary>What both sides learn when they meet, and what rays and sensors find.</summary>
public class ContactTests
{
    /// <summary>
    /// Contacts are kept whole, trigger events as text in order of arrival, so a test can look at
    /// the first and the last of them.
    /// </summary>
    sealed class Witness : Component
    {
        public readonly List<Contact> Began = [];
        public readonly List<string> News = [];
        public Action<Contact>? Doing;

        protected override void ContactBegan(Contact contact)
        {
            Began.Add(contact);
            // Runs inside the callback itself, after the contact has been noted, so a test can
            // change the world from there.
            Doing?.Invoke(contact);
        }

        protected override void TriggerEntered(Collider other) => News.Add($"enter {other.Object}");
        protected override void TriggerStayed(Collider other) => News.Add($"stay {other.Object}");
    }

    /// <summary>Props fall, people are hurt and cars dent by these signs.</summary>
    [Fact]
    public void BothSidesLearnHowTheyMetAsItWasBeforeTheBlow()
    {
        var car = new SceneObject("Car", layer: Layers.BigDynamic)
        {
            new Body { Mass = 1500, FeelsGravity = false, Velocity = new(0, 0, 20) }, new Witness(),
        };
        // Five plates, each 0.4 wide, form a front from -1 to 1. The lamp is 1 wide and so meets
        // several of them, which is why the impulses are summed below. The plates have no bodies
        // of their own; the one of the car counts.
        for (int i = -2; i < 3; i++)
            car.Add(new SceneObject("Plate", position: new(i * 0.4f, 0, 0), layer: Layers.BigDynamic) { new BoxCollider(0.4f, 1, 4) });
        var lamp = new SceneObject("Lamp", position: new(0, 0, 8))
        {
            new Body { Mass = 300, FeelsGravity = false }, new BoxCollider(1, 3, 1), new Witness(),
        };
        using var play = PlaySession.Open(car, lamp);
        // The front of the car is at 2 and the lamp's face at 7.5, so at 20 metres a second they
        // meet after about 0.28 seconds.
        play.AdvanceUntil(() => lamp.Get<Witness>().Began.Count > 0, atMost: 1);

        var (felt, dealt) = (lamp.Get<Witness>().Began[0], car.Get<Witness>().Began[0]);
        Assert.Equal(new(0, 0, 20), felt.RelativeVelocity);        // other minus self
        Assert.Equal(-felt.RelativeVelocity, dealt.RelativeVelocity);
        Assert.Equal(1, felt.Normal.Z, 0.01f);                      // out of the other, into itself
        Assert.Equal(-1, dealt.Normal.Z, 0.01f);
        Assert.Same(car.Get<Body>(), felt.Body);
        // The lamp stood still and feels no gravity, so its momentum now is the whole blow. Both
        // sides must report this same positive sum, within 5 percent.
        float change = 300 * lamp.Get<Body>().Velocity.Z;
        Assert.Equal(change, lamp.Get<Witness>().Began.Sum(static one => one.Impulse), change * 0.05f);
        Assert.Equal(change, car.Get<Witness>().Began.Sum(static one => one.Impulse), change * 0.05f);
    }

    /// <summary>The end of a box, hidden behind the face of the one before, used to take his speed from whoever scraped along them.</summary>
    [Fact]
    public void AFastCarSlidesAlongAWallOfManyBoxes()
    {
        var car = new SceneObject("Car", layer: Layers.BigDynamic)
        {
            new Body { Mass = 1200, IsFast = true, FeelsGravity = false }, new BoxCollider(1.8f, 1.2f, 4) { Friction = 0.05f, Rounding = 0.3f },
        };
        // Each box is 5.3 long but they stand 4 apart, so neighbours overlap by 1.3 and their
        // rounded ends lie inside one another. The common face is at x = 0.
        using var play = PlaySession.Open([car, .. Enumerable.Range(0, 12).Select(static i => new SceneObject("Wall", position: new(0.5f, 0, i * 4))
        {
            new BoxCollider(1, 5, 5.3f) { Friction = 0.05f, Rounding = 0.5f },
        })]);
        var body = car.Get<Body>();
        // The starts cover one spacing of 4 in steps of 0.1, so the car strikes the wall at many
        // places relative to the hidden ends.
        for (float from = 0; from < 4; from += 0.1f)
        {
            // Place, velocity and spin are all set anew, or one run would disturb the next. At 33
            // degrees, 40 metres a second split into about 33.5 along the wall and 21.8 towards
            // it.
            car.Transform.Place(new(-3.5f, 0, from), Rotations.About(Vector3.UnitY, 33));
            (body.Velocity, body.Spin) = (car.Transform.Forward * 40, Vector3.Zero);
            float along = body.Velocity.Z;
            play.Advance(0.3f);
            // He must keep 87 percent of the speed along the wall, about 29.2 of 33.5. Without a
            // wall he would reach x = 3 in this time, so staying below 0 shows that he was held.
            Assert.True(body.Velocity.Z > along * 0.87f && car.Transform.Position.X < 0, $"from {from:0.0}: {body.Velocity:0.0} at {car.Transform.Position:0.0}");
        }
    }

    [Fact]
    public void PushSurvivesAVelocityThatIsWrittenAfterIt()
    {
        var hero = new SceneObject("Hero") { new Body { Mass = 80, FeelsGravity = false }, new SphereCollider(0.5f) };
        using var play = PlaySession.Open(hero);
        // An impulse of 400 on 80 kilograms gives 5 metres a second. It has to wait for the step
        // and be added to the velocity written next, or that would wipe it out.
        hero.Get<Body>().Add(Push.Impulse, new(0, 400, 0));
        hero.Get<Body>().Velocity = new(0, 0, 3);
        play.World.RunFrame(Clock.StepLength);
        Assert.Equal(new(0, 5, 3), hero.Get<Body>().Velocity);
    }

    [Fact]
    public void HandlerMayChangeTheWorldThatTouchesIt()
    {
        var ball = new SceneObject("Ball", position: new(0, 2, 0)) { new Body(), new SphereCollider(0.5f), new Witness() };
        using var play = PlaySession.Open(ball, new SceneObject("Ground", layer: Layers.Terrain) { new BoxCollider(20, 1, 20) });
        // The ball falls one metre, from its lower edge at 1.5 to the ground's top at 0.5, before
        // this runs.
        ball.Get<Witness>().Doing = _ =>
        {
            ball.Get<Body>().Velocity = new(0, 9, 0);
            play.World.Add(new SceneObject("Splinter", position: new(5, 5, 0)) { new Body(), new SphereCollider(0.1f) });
            // With the clock stopped no further step can pull the ball down, so the speed must be
            // exactly 9 at the end. It also shows that the solver doesn't overwrite what a handler
            // has written.
            play.Clock.Scale = 0;
        };
        play.Advance(seconds: 2);
        Assert.Equal(9, ball.Get<Body>().Velocity.Y);
        Assert.NotNull(play.World.Find("Splinter"));
    }

    [Fact]
    public void SensorFeelsSleepersAndOtherSensors()
    {
        var hero = new SceneObject("Hero", layer: Layers.HeroSensor)
        {
            new Body { IsKinematic = true }, new SphereCollider(2) { IsTrigger = true }, new Witness(),
        };
        var place = new SceneObject("Place", layer: Layers.Places) { new BoxCollider(1, 1, 1) { IsTrigger = true }, new Witness() };
        // Rests on the ground from the start, its lower side at -1, so it can fall asleep while it
        // lies within the sensor's radius of 2.
        var crate = new SceneObject("Crate", position: new(0, -0.5f, 1), layer: Layers.SmallDynamic) { new Body(), new BoxCollider(1, 1, 1) };
        using var play = PlaySession.Open(hero, place, crate,
            new SceneObject("Ground", position: new(0, -1.5f, 0), layer: Layers.Terrain) { new BoxCollider(9, 1, 9) });
        play.AdvanceUntil(() => crate.Get<Body>().IsAsleep, atMost: 5);
        play.Advance(seconds: 1);
        var news = hero.Get<Witness>().News;
        // Sorted, because the order of the two within a step doesn't matter. The ground also
        // reaches into the sphere, yet it must not be among these.
        Assert.Equal(["enter Crate", "enter Place"], news[..2].Order());
        // The crate has slept for a second by now, so the last two entries show that a sleeper is
        // still reported as staying.
        Assert.Equal(["stay Crate", "stay Place"], news[^2..].Order());
        Assert.Equal("enter Hero", place.Get<Witness>().News[0]);
    }

    [Fact]
    public void RaysAndSweepsPassWhatTheyStartInAndMayBeEndless()
    {
        using var play = PlaySession.Open(new SceneObject("Self") { new SphereCollider(1) },
            new SceneObject("Wall", position: new(0, 0, 300)) { new BoxCollider(9, 9, 1) });
        var queries = play.World.Physics.Queries;
        var hits = new Hit[4];
        Assert.True(queries.Ray(Vector3.Zero, Vector3.UnitZ, float.PositiveInfinity, out var hit));
        // The ray starts inside the sphere of Self and must ignore it. The wall is 1 thick around
        // 300, so its face is at 299.5.
        Assert.Equal(299.5f, hit.Distance, 0.01f);
        Assert.Equal(1, queries.RayAll(Vector3.Zero, Vector3.UnitZ, float.PositiveInfinity, hits));
        Assert.True(queries.Sweep(Vector3.Zero, 0.5f, Vector3.UnitZ, float.PositiveInfinity, out hit));
        // The swept sphere touches the wall with its front, half a metre before its centre would
        // get there.
        Assert.Equal(299, hit.Distance, 0.01f);
        Assert.Equal(1, queries.SweepAll(Vector3.Zero, 0.5f, Vector3.UnitZ, float.PositiveInfinity, hits));
        // A ray without direction finds nothing, rather than failing.
        Assert.False(queries.Ray(Vector3.Zero, Vector3.Zero, 9, out _));
        Assert.False(queries.Ray(Vector3.Zero, Vector3.UnitZ, 299.5f, out _), "whoever looks at somebody's feet sees them");
    }

    /// <summary>What the game asks in every frame must cost no memory.</summary>
    [Fact]
    public void QuestionsAllocateNothing()
    {
        var gun = new SceneObject("Gun", position: new(0, 1, 1)) { new SphereCollider(0.1f) };
        var hero = new SceneObject("Hero", position: new(0, 0, 0), layer: Layers.Character) { new Body(), new CapsuleCollider(0.3f, 1.8f), gun };
        using var play = PlaySession.Open(hero,
            new SceneObject("Zone", layer: Layers.Places) { new BoxCollider(9, 9, 9) { IsTrigger = true }, new Witness() },
            new SceneObject("Ground", position: new(0, -1.5f, 0), layer: Layers.Terrain) { new BoxCollider(50, 1, 50) });
        var (queries, body, registry) = (play.World.Physics.Queries, hero.Get<Body>(), play.World.Input.Registry);
        // The buffers are made before measuring, so that filling them costs nothing during the
        // questions.
        var (hits, found) = (new Hit[8], new Collider[8]);
        registry.Press("Fire");
        // One round goes unmeasured, so that whatever is set up on first use isn't counted.
        Ask();
        // The smallest of three runs counts: a single allocation by the runtime spoils one run,
        // while a question that allocates each time spoils them all.
        Assert.Equal(0, Enumerable.Range(0, 3).Min(_ => MemoryOfManyQuestions()));      // the runtime itself may take some, once

        long MemoryOfManyQuestions()
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            for (int i = 0; i < 100; i++) Ask();
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }

        void Ask()
        {
            queries.Ray(Vector3.UnitY * 5, -Vector3.UnitY, 10, out _, Layers.Ground, body);
            queries.RayAll(Vector3.UnitY * 5, -Vector3.UnitY, 10, hits);
            queries.Sweep(Vector3.UnitY * 5, 0.3f, -Vector3.UnitY, 10, out _, withTriggers: false);
            queries.SweepAll(Vector3.UnitY * 5, 0.3f, -Vector3.UnitY, 10, hits);
            queries.Overlap(Vector3.Zero, 3, found);
            queries.Overlap(Vector3.Zero, Vector3.One, Quaternion.Identity, found);
            // The gun is a child of the hero, so this search climbs to his body and the next one
            // goes down to the gun's collider.
            gun.FindAbove<Body>();
            hero.FindBelow<SphereCollider>();
            hero.Child("Gun");
            body.AddAt(Push.Force, Vector3.UnitX, Vector3.One);
            registry.Axis("Horizontal");
            registry.WentDown("Fire");
            // Switched off and on again within the round, so the next round finds the hero as this
            // one did.
            hero.IsOn = false;
            hero.IsOn = true;
        }
    }
}
