/*
 * Runs the driving events in a simulated session and checks that they can be won, that a lost
 * driver is put back well, and that signs and arrows tell him the right thing. A test opens a
 * scene, gets a running event from Start, then sets the car's place and velocity or works the
 * keys, advances the clock and asserts on the car, the gates or the texts shown. Start has to come
 * before the car is set up, since it restarts the session and moves the car to the event's start.
 * Session state is reached through the statics TheManager and Saved, the courses through
 * CourseEvents.All. Velocities given to Body are metres per second, while the controller's speed
 * is in km/h.
 */
using Game.Vehicle;
using RooftopRedline.Content;
using RooftopRedline.Engine.Ui;

namespace Game.Cars.Tests;

/// <summary>Whoever has a car that fits the level, two hands and a foot can win.</summary>
public sealed class EventDriveTests
{
    /// <summary>
    /// Indexed by an event's Level, 0 to 4, when Start is given no car of its own. A level beyond 4
    /// would need another entry here, or Start throws.
    /// </summary>
    static readonly string[] carOfLevel = ["010", "040", "060", "070", "080"];

    /// <summary>Whoever crashes against the clock has time for one key.</summary>
    [Fact]
    public void OnePressLeadsBackToTheRoadInARun()
    {
        using var play = PlaySession.Open("Freeroam");
        var offered = CourseEvents.All.First(static one => one is { eventType: "TimeTrial", eventNo: "1", Level: 0 });
        var drive = Start(play, offered);
        var driver = new Driver(play, offered.Line);
        // Five rounds without a new start, so each reset has to leave a car that can go on. He
        // swerves left in rounds 0, 2 and 4 and right in 1 and 3, and holds the key longer each
        // time, from 0.8 s up to 1.4 s, which gives five different crashes.
        for (int crash = 0; crash < 5; crash++)
        {
            // A round takes about ten seconds, so five would use up most of a minute. Setting the
            // clock anew keeps a timeout from ending the run before the last crash.
            drive.Run.timerClass!.time = 60;
            // The step stands in the loop header, so the driver decides once per frame of 1/60 s;
            // 300 frames make five seconds of proper driving before the crash.
            for (int frames = 0; frames < 60 * 5; frames++, play.Advance(1 / 60f)) driver.Drive();
            // Keys still held by the driver would mix with those pressed by hand below.
            driver.LetGo();
            var aside = crash % 2 == 0 ? Key.A : Key.D;
            play.Hold(Key.W);
            play.Hold(aside);
            play.Advance(0.8f + crash * 0.15f);
            play.Release(aside);
            play.Advance(1.5f);
            play.Release(Key.W);
            play.Advance(0.3f);
            // One tap has to be enough: after it he only holds the gas for two seconds, with no
            // steering to help him.
            play.Tap(Key.R);
            play.Hold(Key.W);
            play.Advance(2);
            var car = TheManager.kerv_controller;
            // An Up.Y above 0.9 allows a tilt of about 25 degrees. The speed shows that he really
            // drives away and doesn't merely stand upright against a wall.
            Assert.True(car.Transform.Up.Y > 0.9f && car.IsOnRoad && car.speed > 12, $"{crash}: {car.Transform.Position:0}, {car.speed:0} km/h");
        }
    }

    /// <summary>It is a road, too, but not his.</summary>
    [Fact]
    public void WhoeverSwervesIntoASideStreetIsPutBackOnHisCourse()
    {
        using var play = PlaySession.Open("Freeroam");
        Start(play, CourseEvents.All.First(static one => one is { eventType: "TimeTrial", eventNo: "1", Level: 0 }));
        var (car, body) = (TheManager.carObject.Transform, TheManager.carObject.Get<Body>());
        // The gas stays down to the end, also through the reset, so the last check sees a car that
        // has driven on for a second.
        play.Hold(Key.W);
        // First two seconds along his own street at heading 0, then a place further on, turned to
        // 270, which is at right angles to it and leads into the side street.
        foreach (var (place, heading, seconds) in ((Vector3, float, float)[])[(new(160, 5.4f, 138), 0, 2), (new(157, 5.4f, 164), 270, 1.5f)])
        {
            // The rotation must be set before the velocity, because car.Forward follows from it.
            // Spin is cleared too, or the turn left over from the first place would go on in the
            // second.
            car.Place(place, Rotations.About(Vector3.UnitY, heading));
            (body.Spin, body.Velocity) = (Vector3.Zero, car.Forward * 12);
            play.Advance(seconds);
        }
        body.Velocity = Vector3.Zero;
        play.Tap(Key.R);
        play.Advance(1);
        // Heading 0 and X near 160 are those of the first placement. A car put back on the side
        // street would look towards 270, which is 90 degrees off, and fail here.
        Assert.InRange(Angles.Between(0, car.Angles.Y), -30, 30);
        Assert.InRange(car.Position.X, 154, 166);
    }

    /// <summary>Its card lay over the offer of more time, and the next press would have ended his run.</summary>
    [Fact]
    public void NoDoorOpensDuringARun()
    {
        using var play = PlaySession.Open("Freeroam");
        var car = TheManager.carObject.Transform;
        play.Advance(1);
        car.Position = play.World.Find("CarShop")!.Transform.Position + Vector3.UnitY * 0.5f;
        // The card has to be seen open once at this very spot. Otherwise the last check would also
        // pass if the spot were simply too far from the door.
        play.AdvanceUntil(static () => MenuController._instance!.Signposts.shopEnterParent.IsShown, atMost: 2);
        Start(play, CourseEvents.All.First(static one => one is { eventType: "TimeTrial", eventNo: "1", Level: 0 }));
        // Start has moved the car to the event's start, so it is set before the door again,
        // exactly where the card opened without a run.
        car.Position = play.World.Find("CarShop")!.Transform.Position + Vector3.UnitY * 0.5f;
        play.Advance(0.5f);
        Assert.False(MenuController._instance!.Signposts.shopEnterParent.IsShown);
    }

    /// <summary>At full speed the arrow bent to the left, and the gate stood right before him.</summary>
    [Theory, InlineData("Night Shift", 0), InlineData("Night Shift", 1), InlineData("Night Shift", 2), InlineData("Quayside Manners", 0), InlineData("Quayside Manners", 1)]
    public void TheArrowPointsToAGateThatStandsStraightAhead(string name, int level)
    {
        // At 35 m/s the car covers not quite 9 m in the 0.25 s before the look, so the gate is
        // still about 36 m away when the arrow is judged.
        const float before = 45;            // metres
        using var play = PlaySession.Open("HarbourNight");
        var offered = CourseEvents.All.First(one => one.eventName == name && one.Level == level);
        var gates = Start(play, offered).Gates;
        int looked = 0;
        // The index is read anew from Passed each round, so the loop follows the gates as the game
        // counts them.
        for (int next = gates.Passed; next < gates.checkpoints.Count; next = gates.Passed)
        {
            var gate = gates.checkpointCollider!.Transform;
            // The gate's direction is levelled and normalized first, so that the 45 m are measured
            // along the ground even if the gate leans.
            var place = gate.Position - gate.Forward.Level.Normalized * before;
            // Only where the course itself passes within 6 m of that place does the gate lie
            // straight ahead. Behind a corner the arrow may rightly point aside, so such gates are
            // left out.
            if (offered.Line.Any(point => Vector3.Distance(point, place) < 6))
            {
                looked++;
                TheManager.carObject.Transform.Place(place + Vector3.UnitY * 0.3f, Rotations.About(Vector3.UnitY, gate.Angles.Y));
                TheManager.carObject.Get<Body>().Velocity = gate.Forward * 35;
                play.Advance(0.25f);
                var car = TheManager.carObject.Transform;
                // Where the map has no way to show, the gate itself is taken as the goal, and the
                // angle below comes out as 0.
                var sign = MapWay.ToQuest(play.Find<Game.MiniMap2.MiniMap>())?.Sign(car.Position) ?? gate.Position;
                // Both headings are taken from the car, so this compares the arrow with the true
                // direction of the gate, whichever way the nose points.
                Assert.InRange(Angles.Between(Angles.Heading(gate.Position - car.Position), Angles.Heading(sign - car.Position)), -45, 45);
            }
            if (next == gates.checkpoints.Count - 1) break;
            // Should the car have gone through the gate by itself, another move would skip the
            // next one unseen. Either way Passed grows by the next round, which brings the loop to
            // its end.
            if (gates.Passed == next) gates.MoveCheckpointCollider();
        }
        // If the course had been left at each of the chosen places, no arrow would have been
        // checked. At least one look is needed for the test to mean anything.
        Assert.InRange(looked, 1, 20);
    }

    /// <summary>Nothing but gas leads up the gangway, over the ship and onto the barge behind it.</summary>
    [Fact]
    public void WhoeverDrivesStraightOnGetsAboard()
    {
        using var play = PlaySession.Open("HarbourNight");
        var drive = Start(play, CourseEvents.All.First(static one => one.eventName == "All Aboard"));
        play.Hold(Key.W);
        // This wait is the check itself: with W alone and no steering, two gates have to be passed
        // within the limit of 20 seconds.
        play.AdvanceUntil(() => drive.Gates.Passed == 2, atMost: 20);
    }

    /// <summary>Where he lands a wall or the sea waits round a corner, and in the air nobody brakes.</summary>
    [Theory]
    [InlineData("All Aboard", 1, 0, 5.4f, -12, 26, true), InlineData("All Aboard", 1, 0, 5.4f, -12, 14, false)]
    [InlineData("Over the Crane", 4, -48, 14.8f, -36, 26, true), InlineData("Over the Crane", 4, -48, 14.8f, -36, 14, false)]
    public void WhoeverIsTooFastForTheCornerBehindALeapReadsOfItBefore(string name, int passed, float x, float y, float z, float speed, bool isTold)
    {
        using var play = PlaySession.Open("HarbourNight");
        var gates = Start(play, CourseEvents.All.First(one => one.eventName == name)).Gates;
        while (gates.Passed < passed) gates.MoveCheckpointCollider();
        var car = TheManager.carObject.Transform;
        // Set in the air or at the landing with the heading of the gate he makes for, so that
        // velocity and view both point along the leap.
        car.Place(new(x, y, z), Rotations.About(Vector3.UnitY, gates.checkpointCollider!.Transform.Angles.Y));
        // The rows differ only in this speed: 26 m/s is about 94 km/h and must bring the warning,
        // 14 m/s is about 50 km/h and must not.
        TheManager.carObject.Get<Body>().Velocity = car.Forward * speed;
        play.Advance(0.3f);
        // A text may be active while the panel around it has faded out, so the parent's alpha has
        // to be above 0 before it counts as read.
        Assert.Equal(isTold, play.FindAll<Text>().Exists(static text => text.IsActive && text.Parent!.Alpha > 0 && text.Value.StartsWith("Brake! Sharp", StringComparison.Ordinal)));
    }

    /// <summary>With keys everybody turns in too early or too far at first.</summary>
    [Theory]
    [InlineData(0.15f, 0.75f, 15), InlineData(0.3f, 1, 12)]
    public void WhoeverCutsTheFirstBendStaysUpThere(float after, float seconds, float speed)
    {
        using var play = PlaySession.Open("Freeroam");
        // The car starts 8 m before the bend. With 0.15 s at 15 m/s he steers after a good 2 m,
        // with 0.3 s at 12 m/s after nearly 4 m, in both rows before he has reached the bend.
        TakeABend(play, "Sand in the Gearbox", static bends => bends.First(), speed, after, seconds, thenOn: 1.5f);
    }

    /// <summary>On an open square arrows to the left and to the right mean nothing.</summary>
    [Fact]
    public void WhoeverDriftsWhereHeLikesIsToldOfNoCorner()
    {
        using var play = PlaySession.Open("Freeroam");
        var square = CourseEvents.All.First(static one => one is { eventName: "Sideways Square", Level: 0 });
        Start(play, square);
        // Starts at 1 because each place needs the point before it: the car stands on point i - 1
        // and looks at point i. Each third point is enough to go round the square.
        for (int i = 1; i < square.Line.Length; i += 3)
        {
            TheManager.carObject.Transform.Place(square.Line[i - 1] + Vector3.UnitY * 0.3f, Rotations.About(Vector3.UnitY, Angles.Heading(square.Line[i] - square.Line[i - 1])));
            play.Advance(0.15f);
            Assert.DoesNotContain(play.FindAll<Text>(), static text => text.IsActive && text.Parent!.Alpha > 0 && text.Value.Contains("Sharp", StringComparison.Ordinal));
        }
    }

    /// <summary>Too late and too little, or not at all: the rail outside leads him on to the gate, and he neither climbs it nor falls off behind it.</summary>
    [Theory]
    [InlineData(14, 0.4f), InlineData(18, 0.4f), InlineData(12, 0), InlineData(17, 0), InlineData(24, 0)]
    public void WhoeverMissesABendSlidesOnToTheGate(float speed, float steers)
    {
        using var play = PlaySession.Open("Freeroam");
        // He starts 8 m before the bend and waits a whole second, so at 14 m/s he is already about
        // 6 m beyond its origin when he turns the wheel. Rows with 0 for steers leave the wheel
        // alone.
        TakeABend(play, "Tiles Optional", static bends => bends.Last(), speed, after: 1, steers, thenOn: 4);
    }

    /// <summary>On full gas into a bend to the right, high in the air. He steers into it after a moment, for a while, and has to be up there still.</summary>
    static void TakeABend(PlaySession play, string name, Func<IEnumerable<PlacedPiece>, PlacedPiece> which, float speed, float after, float steers, float thenOn)
    {
        var course = CourseEvents.All.First(one => one.eventName == name && one.Level == 0);
        Start(play, course);
        // The pieces are filtered in the order of the course, so the caller's choice of first or
        // last means the first or last bend of that kind. A course without one makes the choice
        // throw.
        var (car, bend) = (TheManager.carObject.Transform, which(course.Pieces.Where(static placed => placed.Piece == "deck_bend")));
        car.Place(bend.At + Vector3.UnitY * 0.4f, Rotations.About(Vector3.UnitY, bend.Facing));
        // Moved back only after the rotation is set, as Forward has to be that of the bend. He
        // then enters it straight from 8 m away.
        car.Position -= car.Forward * 8;
        TheManager.carObject.Get<Body>().Velocity = car.Forward * speed;
        play.Hold(Key.W);
        play.Advance(after);
        // With 0 seconds the key isn't touched at all; a press and release without time between
        // them could still count as a tap.
        if (steers > 0) play.Hold(Key.D);
        play.Advance(steers);
        play.Release(Key.D);
        play.Advance(thenOn);
        // Only the height at the very end counts. Half a metre below the bend is allowed for,
        // while a car that fell off the deck lies far lower.
        Assert.True(car.Position.Y > bend.At.Y - 0.5f, $"{car.Position:0.0}, the bend lies at {bend.At:0.0}");
    }

    /// <summary>It comes right behind a gate or a pair of boxes, where everybody looks straight on; behind those lies the sea.</summary>
    [Theory]
    [InlineData("Freeroam", "Down from the Mast", -40, -1), InlineData("HarbourNight", "Mind the Cargo", 110, 1)]
    public void WhoeverIsTooFastForACornerHearsOfItBefore(string scene, string name, float behindFirst, int side)
    {
        using var play = PlaySession.Open(scene);
        var drive = Start(play, CourseEvents.All.First(one => one.eventName == name));
        var (car, gate) = (TheManager.carObject.Transform, drive.Gates.checkpoints[0].Transform);
        // A negative distance sets him before the first gate, a positive one beyond it: -40 leaves
        // him 40 m short, 110 puts him 110 m past it. Being placed there doesn't pass the gate,
        // which is checked below.
        car.Place(gate.Position + gate.Forward * behindFirst + Vector3.UnitY * 0.3f, gate.Rotation);
        TheManager.carObject.Get<Body>().Velocity = car.Forward * 26;
        play.Advance(0.4f);
        Assert.Equal(0, drive.Gates.Passed);
        // Turn is negative to the left and positive to the right, and side has the same sign, so
        // one comparison serves both: -75 times -1 gives 75, above 60. The pattern also fails when
        // no corner is found.
        Assert.True(drive.Gates.CornerAhead(car.Position, car.Angles.Y, 90) is var (turn, away) && turn * side > 60 && away is > 20 and < 70);
        Assert.True(IsTold());
        // Without boxes to collect there is nothing to lay elsewhere, so such an event ends here.
        if (drive.StreetShow.streetShowParent == null) return;

        // Whoever has left the course has boxes elsewhere, and one arrow is enough.
        var boxes = new List<SceneObject>();
        drive.StreetShow.streetShowParent.FindAllTagged("pointbox", boxes);
        // The boxes go 10 m ahead and 30 m to the side away from the corner: with side at 1, a
        // corner to the right, they lie on the left.
        foreach (var box in boxes) box.Transform.Position = car.Position + car.Forward * 10 - car.Right * 30 * side;
        play.Advance(0.2f);
        // The corner must still be found, or the sign might be gone merely because he has driven
        // past it. So its absence below is due to the boxes.
        Assert.True(drive.Gates.CornerAhead(car.Position, car.Angles.Y, 90) != null);
        Assert.False(IsTold());

        bool IsTold() => play.FindAll<Text>().Exists(static text => text.IsActive && text.Parent!.Alpha > 0 && text.Value.StartsWith("Brake! Sharp", StringComparison.Ordinal));
    }

    /// <summary>The course ends where it began, in a corner to the left, and the sign there said "Bend" and pointed to the beach at the right.</summary>
    [Fact]
    public void WhoeverComesRoundReadsOfTheCornerWhereTheCourseBegan()
    {
        using var play = PlaySession.Open("Freeroam");
        var market = CourseEvents.All.First(static one => one is { eventName: "Market Forces", Level: 0 });
        var gates = Start(play, market).Gates;
        // Finds the first point of the course in that last corner. If the course is laid elsewhere
        // FindIndex gives -1, and the loop throws at its first look.
        int corner = Array.FindIndex(market.Line, static point => point.X < -278 && point.Z < -60);
        for (int at = corner; market.Line[at].Z > -92; at++)
        {
            float heading = Angles.Heading(market.Line[at + 1] - market.Line[at]);
            // Left is negative, so a turn below -50 is a marked corner to the left. Finding none
            // at all fails the pattern just as a wrong side does.
            Assert.True(gates.CornerAhead(market.Line[at], heading, 60) is { Turn: < -50, Away: > 5 and < 50 }, $"{market.Line[at]}: {gates.CornerAhead(market.Line[at], heading, 60)}");
            // A bend to the right is what must not be seen. None at all or one to the left is
            // fine, since the pattern matches only a positive value.
            Assert.False(gates.BendAhead(market.Line[at], heading, 60, 0.01f) is { Bend: > 0 }, $"{market.Line[at]}");
        }
    }

    /// <summary>The sign went as soon as he did what it said, and came again shortly before the corner.</summary>
    [Fact]
    public void WhoeverBrakesForACornerStillReadsOfIt()
    {
        using var play = PlaySession.Open("Freeroam");
        var drive = Start(play, CourseEvents.All.First(static one => one is { eventName: "Through the Hill", Level: 0 }));
        // Gate 6 is the seventh, so with seven passed it lies just behind him and the car can
        // stand on it without passing it anew.
        var (car, gate) = (TheManager.carObject.Transform, drive.Gates.checkpoints[6].Transform);
        while (drive.Gates.Passed < 7) drive.Gates.MoveCheckpointCollider();
        car.Place(gate.Position + Vector3.UnitY * 0.3f, gate.Rotation);
        // The second speed is set where the first left him, without a new place. So he goes from
        // 30 to 6 m/s on the same approach, as if he had braked, and the sign has to stay.
        foreach (float speed in (float[])[30, 6])
        {
            TheManager.carObject.Get<Body>().Velocity = car.Forward * speed;
            play.Advance(0.3f);
            // Proves that the corner is still well ahead at both looks, so the sign can't be
            // missing because he has reached it.
            Assert.True(drive.Gates.CornerAhead(car.Position, car.Angles.Y, 90) is { Away: > 45 });
            Assert.Contains(play.FindAll<Text>(), static text => text.IsActive && text.Parent!.Alpha > 0 && text.Value.Contains("Sharp", StringComparison.Ordinal));
        }
    }

    /// <summary>The road behind it bends or has a corner, and who drove straight through the finish read "Brake!" in red.</summary>
    [Theory, InlineData("Cliff Sprint", 36), InlineData("All the Way Round", 12), InlineData("All the Way Round", 24), InlineData("Harbour Laps", 20)]
    public void NobodyIsWarnedOfABendBehindTheFinish(string name, float speed)
    {
        using var play = PlaySession.Open("Freeroam");
        var drive = Start(play, CourseEvents.All.First(one => one.eventName == name && one.Level == 0));
        // The last gate is the finish. All before it are then moved past, so that it is the next
        // one and the road behind it no longer matters to him.
        var (car, gate) = (TheManager.carObject.Transform, drive.Gates.checkpoints[^1].Transform);
        while (drive.Gates.Passed < drive.Gates.checkpoints.Count - 1) drive.Gates.MoveCheckpointCollider();
        car.Place(gate.Position - gate.Forward * 60 + Vector3.UnitY * 0.3f, gate.Rotation);
        TheManager.carObject.Get<Body>().Velocity = car.Forward * speed;
        // The check sits inside the condition, so it is made again as the car comes nearer, and a
        // sign that shows only for a moment fails as well.
        play.AdvanceUntil(() =>
        {
            string? told = play.FindAll<Text>().Find(static text => text.IsActive && text.Parent!.Alpha > 0 && (text.Value.Contains("Bend", StringComparison.Ordinal) || text.Value.Contains("Sharp", StringComparison.Ordinal)))?.Value;
            Assert.True(told == null, $"{told} at {gate.ToLocal(car.Position):0.0}");
            // Local Z runs along the gate's direction, from -60 at the start towards 0 at the
            // finish. Stopping at -5 ends the look before he goes through and the event is over.
            return gate.ToLocal(car.Position).Z > -5;
        }, atMost: 8);
    }

    /// <summary>Behind its end the course seemed to turn back, and whoever came there fast read "Brake!"</summary>
    [Theory]
    [InlineData("Freeroam", "Cliff Sprint"), InlineData("HarbourNight", "Night Shift")]
    public void TheEndOfACourseIsNoBend(string scene, string name)
    {
        using var play = PlaySession.Open(scene);
        var offered = CourseEvents.All.First(one => one.eventName == name);
        var (gates, line) = (Start(play, offered).Gates, offered.Line);
        // Gathered and not asserted one by one, so that a failure names all the points with a
        // false bend at once.
        var told = new List<string>();
        for (int i = 1; i < line.Length; i++)
        {
            float facing = Angles.Heading(line[i] - line[i - 1]);
            // The pattern matches only when a bend is found, so a null adds no line. It walks the
            // course to its last point, where nothing may be made up beyond the end.
            if (gates.BendAhead(line[i - 1], facing, 100, 0.14f) is var (bend, away)) told.Add($"{i} of {line.Length}: {bend:0.00} in {away:0} m");
        }
        Assert.True(told.Count == 0, string.Join("; ", told));
    }

    /// <summary>He held the pedal down from the green light on, and met the hammer each time.</summary>
    [Theory]
    [InlineData(0, true), InlineData(0, false), InlineData(1, true), InlineData(3, true)]
    public void AGoodStartLeadsPastTheHammer(int car, bool nitro)
    {
        using var play = PlaySession.Open("HarbourNight");
        // The car is chosen apart from the event's level, so the same start is tried with weaker
        // and stronger cars.
        Start(play, CourseEvents.All.First(static one => one is { eventName: "Night Shift", Level: 0 }), carOfLevel[car]);
        play.Hold(Key.W);
        // Press takes the wanted state of the key, so false leaves it up and the same lines serve
        // the start without nitro.
        play.Press(Key.LeftShift, nitro);
        float fastest = 0;
        play.AdvanceUntil(() =>
        {
            float speed = TheManager.kerv_controller.speed;
            // Whoever is hit loses speed at a stroke. Against the best so far a drop of up to 10
            // km/h is allowed: after 80, 71 still passes and 69 fails.
            Assert.True(speed > fastest - 10, $"{TheManager.carObject.Transform.Position}: {speed} after {fastest}");
            fastest = MathF.Max(fastest, speed);
            return TheManager.carObject.Transform.Position.Z < 90;
        }, atMost: 6);
    }

    /// <summary>It looked at the house in the corner, with the gate hard to its left.</summary>
    [Theory]
    [InlineData(2), InlineData(4), InlineData(5)]
    public void WhoeverMissesAGateBehindACornerIsPutBeforeItAndLooksThere(int number)
    {
        using var play = PlaySession.Open("Freeroam");
        var climb = CourseEvents.All.First(static one => one is { eventName: "Theatre Climb", Level: 0 });
        var drive = Start(play, climb);
        while (drive.Gates.Passed < number) drive.Gates.MoveCheckpointCollider();
        var (car, gate) = (TheManager.carObject.Transform, drive.Gates.checkpoints[number].Transform.Position);
        // The course is a row of points, so the gate's place on it is the index of the nearest
        // one.
        int at = Enumerable.Range(0, climb.Line.Length).MinBy(i => Vector3.Distance(climb.Line[i], gate));
        // Goes back along the course, not through the air, until at least 45 m are gathered. With
        // points 10 m apart it takes five steps and stops at 50. The gate needs that much course
        // before it.
        for (float back = 0; back < 45; at--) back += Vector3.Distance(climb.Line[at], climb.Line[at - 1]);
        car.Place(climb.Line[at] + Vector3.UnitY * 0.4f, Rotations.About(Vector3.UnitY, Angles.Heading(climb.Line[at + 1] - climb.Line[at])));
        TheManager.carObject.Get<Body>().Velocity = car.Forward * 17;
        play.Hold(Key.W);
        // With gas and no steering he covers more than the 45 m to the gate, so he runs straight
        // on where the road turns.
        play.Advance(4.5f);
        play.Release(Key.W);
        // If he had come through the gate by chance, the reset would aim at the next one and the
        // checks below would measure the wrong thing.
        Assert.Equal(number, drive.Gates.Passed);
        play.Tap(Key.R);
        play.Advance(0.6f);
        Assert.True(TheManager.kerv_controller.IsOnRoad && Vector3.Distance(car.Position, gate) < 30);
        // The angle is taken from where he stands now to the gate, so 20 degrees to either side
        // means that he has it before him.
        Assert.InRange(Angles.Between(car.Angles.Y, Angles.Heading(gate - car.Position)), -20, 20);
    }

    /// <summary>The boxes lay round the corner, and as soon as his nose pointed to the kerb they counted as behind him.</summary>
    [Fact]
    public void WhoeverDrivesAskewStillReadsOfTheCornerBeforeHisBoxes()
    {
        using var play = PlaySession.Open("Freeroam");
        var drive = Start(play, CourseEvents.All.First(static one => one is { eventName: "Moving Day", Level: 0 }));
        var boxes = new List<SceneObject>();
        drive.StreetShow.streetShowParent!.FindAllTagged("pointbox", boxes);
        // Takes away the boxes on this side, so that those left lie round the corner and the sign
        // has to lead him there.
        foreach (var box in boxes.Where(static box => box.Transform.Position.Z < -170)) box.Destroy();
        var car = TheManager.carObject.Transform;
        // The heading is askew to the road on purpose: the nose points to the kerb, and the boxes
        // are no longer straight before him.
        car.Place(new(401, 2.8f, -163), Rotations.About(Vector3.UnitY, 28));
        TheManager.carObject.Get<Body>().Velocity = car.Forward * 14;
        play.Advance(0.6f);
        Assert.Contains(play.FindAll<Text>(), static text => text.IsActive && text.Parent!.Alpha > 0 && text.Value.Contains("Sharp", StringComparison.Ordinal));
    }

    /// <summary>The gate lies behind the bend, and he looked at it across the slope, which he climbed then.</summary>
    [Fact]
    public void WhoeverIsPutBackInABendLooksAlongHisRoad()
    {
        using var play = PlaySession.Open("Countryside");
        var run = CourseEvents.All.First(static one => one is { eventName: "Milk Run", Level: 0 });
        Start(play, run).Gates.MoveCheckpointCollider();
        var (car, body) = (TheManager.carObject.Transform, TheManager.carObject.Get<Body>());
        // Both points are levelled, so the height of the slope has no say in which point of the
        // course is nearest.
        int at = Enumerable.Range(0, run.Line.Length).MinBy(i => Vector3.Distance(run.Line[i].Level, new(-111, 0, -104)));
        car.Place(run.Line[at] + Vector3.UnitY * 0.4f, Rotations.About(Vector3.UnitY, Angles.Heading(run.Line[at + 1] - run.Line[at])));
        body.Velocity = car.Forward * 6;
        // A short drive on the road comes first, so that the game has seen him on his course
        // before he is thrown off it.
        play.Advance(0.4f);
        body.Velocity = Vector3.Zero;
        // Nine metres aside and four up sets him off the road above the slope; the second that
        // follows lets him come down before he presses R.
        car.Position += car.Right * 9 + Vector3.UnitY * 4;
        play.Advance(1);
        play.Tap(Key.R);
        play.Advance(0.6f);
        // A point 20 m before his nose stands for where he looks. Had he been turned to the gate
        // across the slope, it would lie away from the road.
        var ahead = car.Position + car.Forward * 20;
        // Pairs each point with the next, so n points give n - 1 legs, and takes the distance to
        // the nearest of them. Measuring to the points alone would be too far between two that lie
        // wide apart.
        Assert.InRange(run.Line.Zip(run.Line.Skip(1), (from, to) => Vector3.Distance(new Leg(from.Level, to.Level).Nearest(ahead.Level), ahead.Level)).Min(), 0, 3.5f);
    }

    /// <summary>The long one by the park threw everybody off who came at more than 110, and only crossings had a sign.</summary>
    [Theory]
    [InlineData(34, true), InlineData(18, false)]
    public void WhoeverIsFastReadsOfALongBend(float speed, bool isTold)
    {
        using var play = PlaySession.Open("Freeroam");
        var hill = CourseEvents.All.First(static one => one is { eventName: "Through the Hill", Level: 0 });
        Start(play, hill);
        int at = Array.FindIndex(hill.Line, static point => point.Z > 90);
        TheManager.carObject.Transform.Place(hill.Line[at] + Vector3.UnitY * 0.3f, Rotations.About(Vector3.UnitY, Angles.Heading(hill.Line[at + 1] - hill.Line[at])));
        // 34 m/s is about 122 km/h and 18 m/s about 65, from the same point of the course, so only
        // the speed decides about the sign.
        TheManager.carObject.Get<Body>().Velocity = TheManager.carObject.Transform.Forward * speed;
        play.Advance(0.3f);
        Assert.Equal(isTold, play.FindAll<Text>().Exists(static text => text.IsActive && text.Parent!.Alpha > 0 && text.Value.Contains("Bend", StringComparison.Ordinal)));
    }

    /// <summary>Where one stays on the road without it, nobody believes the next red sign.</summary>
    [Theory, InlineData(59, 140, false), InlineData(125, 165, true)]
    public void WhoeverIsToldToBrakeHasTo(int point, float speed, bool isTold)
    {
        using var play = PlaySession.Open("Freeroam");
        var round = CourseEvents.All.First(static one => one is { eventName: "All the Way Round", Level: 0 });
        // The gates up to the chosen point have to be moved past first, or the game would still
        // lead him to one behind his back.
        var gates = Start(play, round).Gates;
        while (Enumerable.Range(0, round.Line.Length).MinBy(i => Vector3.Distance(round.Line[i], gates.checkpointCollider!.Transform.Position)) <= point) gates.MoveCheckpointCollider();
        var car = TheManager.carObject.Transform;
        car.Place(round.Line[point - 1] + Vector3.UnitY * 0.3f, Rotations.About(Vector3.UnitY, Angles.Heading(round.Line[point] - round.Line[point - 1])));
        (TheManager.carObject.Get<Body>().Spin, TheManager.carObject.Get<Body>().Velocity) = (Vector3.Zero, car.Forward * (speed / 3.6f));
        play.Hold(Key.W);
        play.Advance(0.25f);
        string? told = play.FindAll<Text>().Find(static text => text.IsActive && text.Parent!.Alpha > 0 && text.Value.Contains("Bend", StringComparison.Ordinal))?.Value;
        // A sign has to be there in both rows, and null fails either way. What differs is only
        // whether it begins with "Brake!" or merely names the bend.
        Assert.True(told != null && told.StartsWith("Brake!", StringComparison.Ordinal) == isTold, told);
    }

    /// <summary>
    /// Brings the session into a running event and returns the controller of its menus, through
    /// which the tests reach the run and its gates. Without a car given it takes the one that fits
    /// the level.
    /// </summary>
    static MenuController Start(PlaySession play, CourseEvent offered, string? car = null)
    {
        // What is saved has to be written before the restart below, so that the game comes up with
        // this car, this cash and this level of the event.
        Saved.Set(SavedKeys.CurrentCarID, car ?? carOfLevel[offered.Level]);
        Saved.Set(SavedKeys.Cash, 5000);
        Saved.Set(SavedKeys.EventLevel(offered.eventType, offered.eventNo), offered.Level);
        play.Restart();
        play.Advance(1);
        var drive = TheManager.menuController;
        // Set 0.3 m above the start so that the car settles on the ground and doesn't begin inside
        // it; the second that follows gives it time to.
        TheManager.carObject.Transform.Place(offered.Start.At + Vector3.UnitY * 0.3f, Rotations.About(Vector3.UnitY, offered.Start.Facing));
        play.Advance(1);
        // Enter is pressed twice, with a pause between for what the first press brings up. The
        // wait after the second covers the time until the run really begins.
        play.Tap(Key.Enter);
        play.Advance(1.5f);
        play.Tap(Key.Enter);
        play.AdvanceUntil(() => drive.Run.IsEventRunning, atMost: 12);
        return drive;
    }

    /// <summary>
    /// Wins each listed event with nothing but a Driver on the keys, so a course that can't be
    /// driven fails here. A row names the type, the number and the level.
    /// </summary>
    [Theory]
    [InlineData("TimeTrial", "0", 0)]
    [InlineData("TimeTrial", "0", 4)]
    [InlineData("Parkour", "0", 3)]
    [InlineData("Parkour", "1", 1)]
    [InlineData("Parkour", "4", 3)]
    [InlineData("StreetShow", "2", 3)]
    [InlineData("DriftExtreme", "1", 0)]
    [InlineData("DriftExtreme", "1", 2)]
    [InlineData("DriftExtreme", "3", 0)]
    [InlineData("DriftExtreme", "Port4", 1)]
    [InlineData("Parkour", "Port2", 0)]
    [InlineData("StreetShow", "Port5", 1)]
    [InlineData("Parkour", "Country3", 0)]
    [InlineData("TimeTrial", "Country2", 1)]
    public void ADriverWithSteeringGasAndBrakeWins(string type, string number, int level)
    {
        // The first letter of the number tells the scene: "Port4" is opened in HarbourNight,
        // "Country3" in Countryside and a plain "1" in Freeroam.
        using var play = PlaySession.Open(number switch { ['P', ..] => "HarbourNight", ['C', ..] => "Countryside", _ => "Freeroam" });
        var offered = CourseEvents.All.First(one => one.eventType == type && one.eventNo == number && one.Level == level);
        var drive = Start(play, offered);
        // Worked out after Start, because the grip is that of the car in use by then. For the
        // types not named it grows with the level: 6 at level 0, 8.4 at level 4.
        float dares = type switch { "DriftExtreme" => TheManager.kerv_controller.Grip * 11, "Parkour" => 5.5f, _ => 6 + level * 0.6f };
        var driver = new Driver(play, offered.Line, dares)
        {
            Slides = type == "DriftExtreme",
            Fastest = type == "Parkour" ? 19 : float.MaxValue,
            Hunts = type == "StreetShow" ? "pointbox" : "",
            Shuns = type == "StreetShow" ? "antibox" : "",
        };
        bool isSentBack = false;
        play.AdvanceUntil(() =>
        {
            driver.Drive();
            // Gathered with |= because the notice may be gone again when the run ends, and one
            // showing is enough to fail.
            isSentBack |= drive.Parkour.returnParkourAdvisorParent.IsShown;
            return !drive.Run.IsEventRunning;
        }, atMost: 250);
        driver.LetGo();
        play.Advance(1);
        Assert.False(isSentBack, "Off the course?");
        // Start saved the level itself, so only a win can have raised it by one; a run that merely
        // ended leaves the old number.
        Assert.Equal(level + 1, Saved.Int(SavedKeys.EventLevel(type, number)));
    }

    /// <summary>"Off the course?" stood there on the ramp to the next gate, and whenever he cut a bend over the grass.</summary>
    [Fact]
    public void BesideACourseOverLandNobodyHasFallen()
    {
        using var play = PlaySession.Open("Countryside");
        var offered = CourseEvents.All.First(static one => one is { eventType: "Parkour", eventNo: "Country3" });
        var drive = Start(play, offered);
        foreach (var (x, z) in ((float, float)[])[(75, -8), (45, -10), (-25, -50)])
        {
            // Takes the height of the nearest point of the course but x and z from the row, then
            // adds 2 m. So he comes down beside the course and not on it.
            TheManager.carObject.Transform.Place(offered.Line.MinBy(way => Vector3.Distance(way, new(x, 8, z))) with { X = x, Z = z } + Vector3.UnitY * 2, Quaternion.Identity);
            play.Advance(1.5f);
            Assert.False(drive.Parkour.returnParkourAdvisorParent.IsShown, $"{x}, {z}");
        }
    }

    /// <summary>He knows neither the town nor the boxes, and goes where the way points.</summary>
    [Theory]
    [InlineData("0", 3), InlineData("1", 0), InlineData("2", 3), InlineData("Country5", 1)]
    public void WhoeverFollowsTheWayFindsAllBoxes(string number, int level)
    {
        using var play = PlaySession.Open(number[0] == 'C' ? "Countryside" : "Freeroam");
        var drive = Start(play, CourseEvents.All.First(one => one.eventType == "StreetShow" && one.eventNo == number && one.Level == level));
        var car = TheManager.carObject.Transform;
        play.AdvanceUntil(() =>
        {
            // Heads for the way on the map, or straight for the box if there is none. With no box
            // left the goal lies before his nose, so the angle is 0 and he drives straight on.
            var goal = MapWay.NextOfDrive is { } box ? MapWay.ToQuest(Game.MiniMap2.MiniMap.Instance!)?.Street(car.Position) ?? box.Position : car.Position + car.Forward;
            float aside = Angles.Between(car.Angles.Y, Angles.Heading(goal - car.Position)), speed = TheManager.kerv_controller.speed;
            // The further he has to turn, the slower he goes: 60 degrees allow 25 km/h, 30 allow
            // 40 and 10 allow 65.
            float allowed = MathF.Abs(aside) switch { > 50 => 25, > 20 => 40, _ => 65 };
            play.Press(Key.A, aside < -5);
            play.Press(Key.D, aside > 5);
            play.Press(Key.W, speed < allowed);
            // Between the allowed speed and 10 above it he neither accelerates nor brakes, which
            // keeps him from switching between the two at each step.
            play.Press(Key.S, speed > allowed + 10);
            return !drive.Run.IsEventRunning;
        }, atMost: 150);
        play.Advance(1);
        Assert.Equal(level + 1, Saved.Int(SavedKeys.EventLevel("StreetShow", number)));
    }
}
