/*
 * Drives the car in a running scene through the situations in which a player presses R or is taken
 * out of the water, and checks where he stands afterwards. A test opens a session first, then sets
 * Car and Body by hand or holds keys, lets game time pass with Advance, taps R and compares
 * position, heading and speed with values noted before. Car, Body and Drive are reached
 * statically, so the helpers need no more than the session. EachMetre and Follow turn the line of
 * an event into a driven track. Some tests replace the static RoadCar.RoadAlong to lay out streets
 * of their own on a platform high above the scene.
 */
using Game.Vehicle;
using RooftopRedline.Content;
using RooftopRedline.Engine.Ui;

namespace Game.Cars.Tests;

/// <summary>Whoever is stuck, has fallen into the sea or lies on his roof gets back onto a road, and drives on there.</summary>
public sealed class WayBackTests : FreeDriving
{
    /// <summary>The first time one only gets one's wheels back.</summary>
    [Fact]
    public void WhoeverIsStuckAsksTwiceForTheRoad()
    {
        using var play = Open();
        var zone = play.FindAll<RestartCarPositions>()[0];
        // Both points are fixed before the first press: the spot where the car will lie, 20 m
        // ahead of its start, and the restart position nearest to that spot.
        Vector3 beside = Car.Position + Car.Forward * 20, road = zone.Nearest(beside).Position;
        // A roll of 170 degrees is almost upside down. One metre of height lets the car fall and
        // settle instead of starting inside the ground.
        Car.Place(beside + Vector3.UnitY, Rotations.FromAngles(new(0, 30, 170)));
        play.Advance(1);
        play.Tap(Key.R);
        play.Advance(2);
        // The first press may only turn the car over. Up.Y above 0.9 allows a lean of about 26
        // degrees, and less than 4 m from the spot means that it was not taken to the road.
        Assert.True(Car.Up.Y > 0.9f && Vector3.Distance(Car.Position, beside) < 4);
        play.Tap(Key.R);
        play.Advance(1.1f);
        // Only the second press moves the car, to within 5 m of the restart position noted above.
        Assert.InRange(Vector3.Distance(Car.Position, road), 0, 5);
        Assert.True(RoadCar.RoadAlong!(Car.Position, Car.Forward) != null);
    }

    /// <summary>Each further press took him ten metres on along his way, or back.</summary>
    [Theory, InlineData("Freeroam"), InlineData("HarbourNight"), InlineData("Countryside")]
    public void WhoeverAsksAgainAndAgainIsNotTakenAlongTheRoad(string scene)
    {
        using var play = Open(scene);
        var roads = play.FindAll<RestartCarPositions>()[0].restartPositions;
        // Every fourth restart position is tried, 0, 4, 8 and so on, which keeps the run shorter
        // while still spreading over the scene.
        for (int road = 0; road < roads.Length; road += 4)
        {
            Car.Place(roads[road].Position + Vector3.UnitY * 0.3f, roads[road].Rotation);
            play.Hold(Key.W);
            play.Advance(3);
            play.Release(Key.W);
            Body.Velocity = Vector3.Zero;
            Vector3? put = null;
            for (int press = 0; press < 4; press++)
            {
                play.Tap(Key.R);
                play.Advance(1.2f);
                // Presses count from 0, so this notes the place after the second one. The third
                // and fourth must then leave the car within 1 m of it.
                if (press == 1) put = Car.Position;
            }
            Assert.InRange(Vector3.Distance(Car.Position, put!.Value), 0, 1);
        }
    }

    /// <summary>He had turned off already, and stood before the traffic light again, up to 60 metres back.</summary>
    [Fact]
    public void WhoeverHasTurnedOffIsNotPutBackFarBeforeTheCorner()
    {
        const float before = 40, beyond = 12;               // metres from the corner
        using var play = Open("Freeroam");
        Vector3 goal = new(-80, 0, -180);
        int corners = 0;
        foreach (var road in play.FindAll<RestartCarPositions>()[0].restartPositions)
        {
            var way = new Game.Traffic.RoadWay();
            // The way is sought from the restart position to one common goal, so the corners
            // tested are those that lie on these ways.
            way.Find(Game.Traffic.TrafficManager.Instance.m_RoadMapCars!, road.Position, goal, Game.Traffic.RoadWay.Against);
            // Takes only ways whose next turn is a real corner, 70 to 110 degrees to either side,
            // and lies between 40 and 200 m away. The lower bound leaves room for the 40 m of
            // approach.
            if (way.NextTurn(road.Position) is not (var turn, > before and < 200 and var away, _) || MathF.Abs(turn) is < 70 or > 110) continue;
            // The car is set one metre farther in each frame rather than driven. With a corner 120
            // m away, at runs from 80 to 131, so the car ends 11 m behind the corner.
            for (float at = away - before; at < away + beyond; at++)
            {
                if (way.Ahead(road.Position, goal, at) is not { } place || way.Ahead(road.Position, goal, at + 2) is not { } next) break;
                // The heading comes from the point 2 m farther on, flattened. Where the two points
                // give no direction, the car keeps the rotation it has.
                Body.Transform.Place(place + Vector3.UnitY * 0.2f, Rotations.Looking((next - place).Level) ?? Car.Rotation);
                Body.Velocity = Car.Forward * 10;
                play.Advance(1 / 60f);
            }
            Body.Velocity = Vector3.Zero;
            play.Advance(0.1f);
            var here = Car.Position;
            for (int press = 0; press < 2; press++)
            {
                play.Tap(Key.R);
                play.Advance(1.2f);
            }
            // The distance is measured straight. Back at the start of the approach, 40 m before a
            // right-angled corner and seen from 11 m behind it, the car would be about 41 m away
            // and fail.
            Assert.InRange(Vector3.Distance(here, Car.Position), 0, 35);
            // Twelve corners are enough, and the test passes here. Running out of restart
            // positions before that ends in the failure below, so a scene without corners can't
            // pass unnoticed.
            if (++corners == 12) return;
        }
        Assert.Fail("Too few corners.");
    }

    /// <summary>With one press, whether he rolls or stands: he stood before the traffic light again, or only read that he had his wheels.</summary>
    [Theory, InlineData("Freeroam", "Bay"), InlineData("HarbourNight", "Port"), InlineData("Countryside", "Countryside")]
    public void WhoeverHasTurnedOffIsPutBackIntoHisNewStreet(string scene, string map)
    {
        const int before = 40, beyond = 30, back = 24, ahead = 35;             // metres along his way, the first two from the corner
        using var play = Open(scene);
        int corners = 0;
        foreach (var trial in CourseEvents.All.Where(it => it.Map == map && it is { eventType: EventTypes.TimeTrial, Level: 0 }))
        {
            var line = EachMetre(trial.Line);
            // Starts at 42 because HeadingAt reads 2 m to both sides: at the approach point,
            // corner - before, that is line[0] to line[4].
            for (int corner = before + 2; corner + beyond + ahead < line.Count; corner++)
            {
                // Waits for the sharpest point of the bend. With 80 degrees here and 88 three
                // metres on, the search continues; with 90 here and 87 there, this is the corner.
                if (Turn(corner) is < 65 or > 115 || Turn(corner + 3) > Turn(corner)) continue;
                Car.Place(line[corner - before] + Vector3.UnitY * 0.3f, Rotations.About(Vector3.UnitY, HeadingAt(corner - before)));
                play.Tap(Key.R);                // nobody came there from the corner before
                play.Advance(1);
                Follow(play, line, corner - before, corner + beyond);
                // The corners alternate: the first, third and so on are tested at rest, the others
                // while the car still rolls at the speed that Follow left it.
                if (corners++ % 2 == 0) Body.Velocity = Vector3.Zero;
                play.Tap(Key.R);
                play.Advance(1);
                // Translates the car's position back into metres along the line, by the nearest
                // point between 40 m before the corner and 64 m after it.
                int put = Enumerable.Range(corner - before, before + beyond + ahead).MinBy(at => Vector3.Distance(line[at], Car.Position));
                // With 30 m driven beyond the corner and 24 m allowed back, the car must stand
                // more than 6 m past the corner. The second condition rules out a place far from
                // the line whose nearest point merely happens to fit.
                Assert.True(put > corner + beyond - back && Vector3.Distance(line[put], Car.Position) < 10, $"{trial} at {line[corner]:0}: {Car.Position:0}");
                Assert.InRange(MathF.Abs(Angles.Between(HeadingAt(put), Car.Angles.Y)), 0, 45);
                // Leaves the stretch just driven, so that one bend isn't counted twice.
                corner += beyond;
            }

            // Compares the headings 20 m before and 20 m after the point, so a wide bend counts as
            // a corner as well as a tight one.
            float Turn(int at) => MathF.Abs(Angles.Between(HeadingAt(at - 20), HeadingAt(at + 20)));
            // Taken over 4 m of line rather than one leg, which evens out the small kinks between
            // legs.
            float HeadingAt(int at) => Angles.Heading(line[at + 2] - line[at - 2]);
        }
        Assert.True(corners > 4);
    }

    /// <summary>In a crossing he had swerved into a van on his left, and stood in another street, or before the oncoming cars.</summary>
    [Theory]
    [InlineData(160, 325), InlineData(60, 45), InlineData(-400, 226)]
    public void WhoeverHasOnlySwervedInACrossingIsPutBackIntoHisStreet(float x, float z)
    {
        const int before = 30, swerve = 50;         // metres, degrees
        using var play = Open("Freeroam");
        Vector3 crossing = new(x, 0, z);
        // Of the time trials in this map, takes the line that passes nearest to the crossing. Its
        // first 30 points don't count, since the approach needs them.
        var line = CourseEvents.All.Where(static it => it is { Map: "Bay", eventType: EventTypes.TimeTrial, Level: 0 }).Select(static it => EachMetre(it.Line))
            .MinBy(line => line.Skip(before).Min(place => Vector3.Distance(place.Level, crossing)))!;
        // Searching from index 30 keeps at - before from falling below zero.
        int at = Enumerable.Range(before, line.Count - before).MinBy(at => Vector3.Distance(line[at].Level, crossing));
        // The street's direction is taken over the 30 m of approach, before the swerve, and is
        // what the car must look along again in the end.
        float heading = Angles.Heading(line[at] - line[at - before]);
        Follow(play, line, at - before, at);
        // Headings grow to the right, so taking 50 degrees away turns the car to the left.
        Car.Rotation = Rotations.About(Vector3.UnitY, heading - swerve);
        for (int frame = 0; frame < 60; frame++)
        {
            // The velocity is written anew in each frame, so neither tyres nor steering bend the
            // swerve: 60 frames at 11 m/s make about 11 m. Falling stays as the physics has it,
            // while rising is limited to 3 m/s.
            Body.Velocity = Vector3.Transform(Vector3.UnitZ, Rotations.About(Vector3.UnitY, heading - swerve)) * 11 + Vector3.UnitY * MathF.Min(Body.Velocity.Y, 3);
            play.Advance(1 / 60f);
        }
        Body.Velocity = Vector3.Zero;
        play.Tap(Key.R);
        play.Advance(1);
        // Keeping the swerved heading would leave 50 degrees between the two, and turning into the
        // side street about 90, so both fail.
        Assert.InRange(MathF.Abs(Angles.Between(heading, Car.Angles.Y)), 0, 30);
    }

    /// <summary>Out of the park and over the road to a house: he stood across it, half on the pavement.</summary>
    [Fact]
    public void WhoeverHasCrossedAStreetIsPutAlongIt()
    {
        const int along = 30;                       // metres
        using var play = Open("Freeroam");
        int streets = 0;
        foreach (var trial in CourseEvents.All.Where(static it => it is { Map: "Bay", eventType: EventTypes.TimeTrial, Level: 0 }))
        {
            var line = EachMetre(trial.Line);
            // Samples the line at every 60 m, beginning and ending with 30 m to spare for the two
            // directions compared below.
            for (int at = along; at + along < line.Count; at += 60)
            {
                float heading = Angles.Heading(line[at] - line[at - along]);
                // Only straight street counts: the 30 m before and the 30 m after the point may
                // differ by 5 degrees at most.
                if (MathF.Abs(Angles.Between(heading, Angles.Heading(line[at + along] - line[at]))) > 5) continue;
                // A level vector of length one, pointing to the right across the street.
                var over = Vector3.Transform(Vector3.UnitZ, Rotations.About(Vector3.UnitY, heading + 90));
                if (Enumerable.Range(0, 30).Any(away => RoadCar.RoadAlong!(line[at] + over * away, over) != null)) continue;        // he would turn off there
                Car.Place(line[at - along] + Vector3.UnitY * 0.3f, Rotations.About(Vector3.UnitY, heading));
                // Pressed before the approach, after the car was set down far from where it last
                // drove, just as in the test of the turned corners.
                play.Tap(Key.R);
                play.Advance(1);
                Follow(play, line, at - along, at);
                // The car starts 8 m left of the line, facing right across it. 84 frames at 11 m/s
                // make 15.4 m, so it ends about 7.4 m beyond the line.
                Body.Transform.Place(line[at] - over * 8 + Vector3.UnitY * 0.3f, Rotations.About(Vector3.UnitY, heading + 90));
                for (int frame = 0; frame < 84; frame++)
                {
                    Body.Velocity = over * 11 + Vector3.UnitY * MathF.Min(Body.Velocity.Y, 3);
                    play.Advance(1 / 60f);
                }
                Body.Velocity = Vector3.Zero;
                play.Tap(Key.R);
                play.Advance(1);
                // Both directions of the street are accepted. A car at 170 degrees to the heading
                // counts as 10 askew, one standing straight across as 90.
                float askew = MathF.Abs(Angles.Between(heading, Car.Angles.Y));
                Assert.True(MathF.Min(askew, 180 - askew) < 30, $"{trial} at {line[at]:0}: {Car.Position:0} {Car.Angles.Y:0}, the street {heading:0}");
                streets++;
            }
        }
        // Without this count, the test would pass even if the conditions above had skipped nearly
        // all places.
        Assert.True(streets > 8, $"{streets}");
    }

    /// <summary>
    /// Cuts the line into points one metre apart, so that an index serves roughly as metres along
    /// it. A leg of 2.5 m gives points at 0, 1 and 2 m, and its end comes from the next leg as that
    /// one's start. The very last point of the line is left out, and a leg without length gives
    /// nothing, which also avoids dividing by zero.
    /// </summary>
    static List<Vector3> EachMetre(Vector3[] line)
        => [.. line.Zip(line.Skip(1)).SelectMany(static leg => Enumerable.Range(0, (int)MathF.Ceiling(Vector3.Distance(leg.First, leg.Second)))
            .Select(at => Vector3.Lerp(leg.First, leg.Second, at / Vector3.Distance(leg.First, leg.Second))))];

    /// <summary>
    /// Moves the car along the points of a line from one index to another at 11 m/s, through the
    /// physics, so that the game sees a continuous drive. The index to must itself lie within the
    /// line, as the last frame still aims at it. The car is left rolling; callers that want it at
    /// rest clear the velocity themselves.
    /// </summary>
    static void Follow(PlaySession play, List<Vector3> line, int from, int to)
    {
        Car.Place(line[from] + Vector3.UnitY * 0.3f, Car.Rotation);
        // Time passes in the loop's step, after velocity and heading are set. Points closer than 3
        // m are passed over first, so the car aims at one a little ahead and cuts corners slightly
        // instead of circling a point it missed.
        for (int at = from; at < to; play.Advance(1 / 60f))
        {
            while (at < to && Vector3.Distance(line[at].Level, Car.Position.Level) < 3) at++;
            var way = (line[at] - Car.Position).Level.Normalized;
            // Setting the rotation from the heading alone keeps the car upright, whatever kerbs or
            // slopes do to it.
            Body.Transform.Rotation = Rotations.About(Vector3.UnitY, Angles.Heading(way));
            (Body.Velocity, Body.Spin) = (way * 11 + Vector3.UnitY * MathF.Min(Body.Velocity.Y, 3), Vector3.Zero);
        }
    }

    /// <summary>It slid on its side, and rolled on over the street as soon as it had its wheels.</summary>
    [Fact]
    public void WhoeverGetsHisWheelsBackStands()
    {
        using var play = Open("Freeroam");
        Car.Place(Car.Position + Vector3.UnitY, Rotations.FromAngles(new(0, Car.Angles.Y, 90)));
        Body.Velocity = Car.Forward * 12;
        play.Advance(0.3f);
        // Makes sure that the case is there at all: the car leans by more than 72 degrees and
        // still slides at over 6 m/s when the key is pressed.
        Assert.True(Car.Up.Y < 0.3f && Body.Velocity.Length() > 6);
        play.Tap(Key.R);
        play.Advance(2);
        // Two seconds later it must not only be upright but nearly still, so the speed of the
        // slide may not live on after the turn.
        Assert.True(Car.Up.Y > 0.9f && Body.Velocity.Length() < 1, $"{Car.Up} {Body.Velocity}");
    }

    /// <summary>It was lifted up, turned onto its wheels, and came down on the awning of a shop.</summary>
    [Fact]
    public void BelowAnAwningTheWayBackIsTheRoad()
    {
        using var play = Open();
        var beside = Car.Position + Car.Forward * 20;
        // Hangs a thin, wide plate 3 m above the spot, in the layer of static objects and not of
        // ground.
        play.World.Add(new SceneObject("Awning", beside + Vector3.UnitY * 3, layer: Layers.ComplexStaticObject) { new BoxCollider(8, 0.2f, 8) });
        Car.Place(beside + Vector3.UnitY * 0.5f, Car.Rotation);
        Body.Velocity = Car.Forward * 5;
        play.Advance(0.3f);
        play.Tap(Key.R);
        play.Advance(2);
        // The band of 1 m up and down is far below the plate at 3 m, so a car that landed on top
        // fails.
        Assert.InRange(Car.Position.Y, beside.Y - 1, beside.Y + 1);
    }

    /// <summary>
    /// R isn't pressed here: holding W alone has to bring the car onto its wheels. At 150 degrees
    /// it lies tilted on its roof, at 180 flat.
    /// </summary>
    [Theory]
    [InlineData(150), InlineData(180)]
    public void WhoeverLiesOnHisRoofRollsBackAsSoonAsHeWantsToGoOn(float roll)
    {
        using var play = Open("Freeroam");
        Car.Place(Car.Position + Vector3.UnitY * 1.5f, Rotations.FromAngles(new(0, Car.Angles.Y, roll)));
        play.Advance(2);
        // After two seconds of settling the car must still lean by more than 60 degrees, or the
        // rest would prove nothing.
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
        // A negative place stands for the scene's own start; others are indexes into the restart
        // positions.
        var road = place < 0 ? play.World.Find("Start")!.Transform : play.FindAll<RestartCarPositions>()[0].restartPositions[place];
        var (from, way) = (road.Position, road.Forward);
        Car.Place(from + Vector3.UnitY * 0.2f, road.Rotation);
        play.Hold(Key.W);
        play.AdvanceUntil(static () => TheManager.kerv_controller.speed > 50, atMost: 12);
        // Noted at speed, before the crash. The loose crate then lies 12 m behind this point and
        // the wall stands 14 m ahead of it.
        var left = Car.Position;
        play.World.Add(new SceneObject("Crate", left - way * 12 + Vector3.UnitY * 2, layer: Layers.SmallDynamic) { new Body { Mass = 30 }, new BoxCollider(1, 1, 1) });
        play.World.Add(new SceneObject("House", left + way * 14 + Vector3.UnitY * 3, road.Angles, layer: Layers.SimpleStaticObject) { new BoxCollider(12, 8, 1) });
        play.Advance(2);
        play.Release(Key.W);
        play.Tap(Key.R);
        play.Advance(2);
        Assert.True(Car.Up.Y > 0.95f && Body.Velocity.Length() < 0.5f && Vector3.Dot(Car.Forward, way) > 0.9f, $"{Car.Up} {Body.Velocity} {Car.Forward}");
        // Measured along the road: at most 30 m back from where he was at speed and no more than 5
        // m on, thus well short of the wall.
        Assert.InRange(Vector3.Dot(Car.Position - left, way), -30, 5);
    }

    /// <summary>Also where a bridge carries the road.</summary>
    [Theory]
    [InlineData("Freeroam"), InlineData("HarbourNight"), InlineData("Countryside")]
    public void WhoeverIsCarriedOutOfTheWaterStandsOnARoadAndDrivesOn(string scene)
    {
        using var play = Open(scene);
        Drive.gpm.trafficSpawnerObject?.DestroyNow();           // or a bus may hold him up
        foreach (var road in play.FindAll<RestartCarPositions>()[0].restartPositions)
        {
            // Calls the rescue directly for each restart position instead of driving into the
            // water, so that places far from any shore are tried too.
            Drive.Rescue.CarryBack(road);
            play.Advance(3.2f);
            // After 3.2 s the carrying must be over and the wheels on the ground. Up.Y may fall to
            // 0.85, a lean of about 32 degrees, which leaves room for sloping road.
            Assert.True(!Drive.Scores.restartingCar && TheManager.carCollision.grounded && Car.Up.Y > 0.85f, $"{road.Position} {Car.Position} {Car.Up}");
            var from = Car.Position;
            play.Hold(Key.W);
            play.Advance(2.5f);
            play.Release(Key.W);
            // Standing on the road isn't enough: with W held for 2.5 s the car must get more than
            // a metre away, so it may not be wedged against something.
            Assert.True(Vector3.Distance(from, Car.Position) > 1, $"{road.Position} {Car.Position}");
        }
    }

    /// <summary>He was told to turn round.</summary>
    [Theory, InlineData(150), InlineData(-150)]
    public void WhoeverIsCarriedOutOfTheWaterLooksTowardsHisMark(float ahead)
    {
        using var play = Open("Freeroam");
        var road = play.FindAll<RestartCarPositions>()[0].restartPositions.MinBy(static it => Vector3.Distance(it.Position, new(-300, 2.6f, -100)))!;
        // The mark is set 150 m ahead of the restart position or, with a negative value, behind
        // it, before the rescue starts.
        var mark = play.Find<Game.MiniMap2.MiniMap>().UserMark;
        (mark.Transform.Position, mark.IsOn) = (road.Position + road.Forward * ahead, true);
        play.Advance(1);
        Drive.Rescue.CarryBack(road);
        play.Advance(3.2f);
        // Multiplying by ahead turns the wanted direction round with the mark: for -150 the car
        // has to look against the restart position's own forward.
        Assert.True(Vector3.Dot(Car.Forward, road.Forward * ahead) > 0, $"{road.Position} {road.Forward} {Car.Forward}");
    }

    /// <summary>The event to which he was on his way lay behind him, and 70 m farther.</summary>
    [Fact]
    public void WhoeverIsCarriedOutOfTheWaterGoesOnToHisNextEvent()
    {
        using var play = Open();
        var roads = play.Find<RestartCarPositions>();
        // Guards the data: a restart position must exist within 30 m of this place.
        Assert.InRange(Vector3.Distance(roads.Nearest(new(141, 0, -93)).Position, new(141, 0, -93)), 0, 30);
        int seen = 0;
        foreach (var road in roads.restartPositions)
        {
            Drive.Rescue.CarryBack(road);
            play.Advance(3.2f);
            if (MapWay.ToQuest(play.Find<Game.MiniMap2.MiniMap>())!.LeadsBack(Car.Position)) seen++;
        }
        // A sixth of the positions, rounded down, may still lead back; with 20 positions that is
        // 3.
        Assert.InRange(seen, 0, roads.restartPositions.Length / 6);        // at the end of a quay he has to turn all the same
    }

    /// <summary>
    /// W stays held during the whole rescue, while the car can't follow it. That must not count as
    /// getting nowhere.
    /// </summary>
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

    /// <summary>With one press where he stands in a queue, or rolls over a lawn: he has his wheels already.</summary>
    [Theory]
    [InlineData(true), InlineData(false)]
    public void WhoeverIsInAJamOrOffTheRoadIsBackOnIt(bool inJam)
    {
        using var play = Open("Freeroam");
        play.Hold(Key.W);
        play.AdvanceUntil(static () => TheManager.kerv_controller.speed > 45, atMost: 12);
        play.Release(Key.W);
        // Place and direction on the road are noted before the car is shut in or pushed aside; the
        // checks at the end refer to them.
        var (road, way) = (Car.Position, Car.Forward);
        if (inJam)
        {
            Body.Velocity = Vector3.Zero;
            // Shuts the car in on four sides: boxes 5 m in front and behind and 2.2 m to the left
            // and right, of 5000 kg each so that it can hardly push them away.
            foreach (var side in (Vector3[])[Car.Forward * 5, Car.Forward * -5, Car.Right * 2.2f, Car.Right * -2.2f])
                play.World.Add(new SceneObject("Car", road + side, Car.Angles, layer: Layers.BigDynamic) { new Body { Mass = 5000 }, new BoxCollider(2, 1.5f, 4.6f) { Centre = new(0, 0.8f, 0) } });
        }
        else
        {
            // Ten metres to the left of the road and a metre up, rolling on at 9 m/s and on its
            // wheels.
            Car.Position += Car.Right * -10 + Vector3.UnitY;
            Body.Velocity = Car.Forward * 9;
        }
        play.Advance(0.8f);
        play.Tap(Key.R);
        play.Advance(0.5f);
        Assert.True(TheManager.kerv_controller.IsOnRoad && Vector3.Dot(Car.Forward, way) > 0.9f, $"{Car.Position - road} {Car.Forward} {way} {Car.Up}");
        // He must be set back by 5 to 40 m along his way, which also takes him out of the box
        // behind him in the jam.
        Assert.InRange(Vector3.Dot(Car.Position - road, way), -40, -5);
        var back = Car.Position;
        play.Hold(Key.W);
        play.Advance(2);
        Assert.True(Vector3.Distance(Car.Position, back) > 4);
    }

    /// <summary>He drove across the quay, and was put before the same wall again.</summary>
    [Fact]
    public void WhoeverCameAcrossAQuayIsPutOntoItsRoad()
    {
        using var play = Open();
        // Heading 270 looks towards negative X, across the quay.
        Car.Place(new(40, 2.7f, 90), Rotations.About(Vector3.UnitY, 270));
        Body.Velocity = Car.Forward * 12;
        play.Hold(Key.W);
        play.Advance(1);
        play.World.Add(new SceneObject("Hull", Car.Position + Car.Forward * 12 + Vector3.UnitY * 3, Car.Angles, layer: Layers.SimpleStaticObject) { new BoxCollider(12, 8, 1) });
        play.Advance(2);
        play.Release(Key.W);
        play.Tap(Key.R);
        play.Advance(0.5f);
        Assert.True(RoadCar.RoadAlong!(Car.Position, Car.Forward) != null, $"{Car.Position} {Car.Angles.Y}");
    }

    /// <summary>His left wheels stood a hand's breadth from the water.</summary>
    [Theory, InlineData(-143.6f, 0), InlineData(143.6f, 0), InlineData(143.6f, 180)]
    public void NobodyIsPutOntoTheBrinkOfAQuay(float x, float heading)
    {
        const float room = 2.8f;                    // metres from the middle of the car
        using var play = Open();
        Car.Place(new(x, 2.7f, 10), Rotations.About(Vector3.UnitY, heading));
        // 150 frames at 10 m/s take the car about 25 m along the edge, with the speed renewed each
        // frame so that it keeps its line.
        for (int frame = 0; frame < 150; frame++)
        {
            (Body.Velocity, Body.Spin) = (Car.Forward * 10 + Vector3.UnitY * MathF.Min(Body.Velocity.Y, 3), Vector3.Zero);
            play.Advance(1 / 60f);
        }
        Body.Velocity = Vector3.Zero;
        play.Tap(Key.R);
        play.Advance(0.5f);
        // Casts a ray down on both sides, 2.8 m from the middle of the car, from 1 m above it to 1
        // m below. Ground must lie under both.
        foreach (float aside in (float[])[-room, room])
            Assert.True(play.World.Physics.Queries.Ray(Car.Position + Car.Right * aside + Vector3.UnitY, -Vector3.UnitY, 2, out _, Layers.Ground), $"{Car.Position} {Car.Angles.Y}");
        Assert.InRange(MathF.Abs(Angles.Between(heading, Car.Angles.Y)), 0, 30);
    }

    /// <summary>He had driven out along the pier and come back beside its road, or has set a mark behind him.</summary>
    [Theory]
    [InlineData(false), InlineData(true)]
    public void WhoeverIsPutBackLooksWhereHeWasGoing(bool hasMark)
    {
        using var play = Open("Freeroam");
        Vector3 road = new(-168.7f, 2.6f, -263.9f);
        Body.Transform.Place(road, Rotations.About(Vector3.UnitY, 200));
        Body.Velocity = Car.Forward * 14;
        play.Hold(Key.W);
        play.Advance(3);
        // The way back: he set out at 200 degrees, and 20 is the opposite.
        float wanted = 20;
        if (hasMark)
        {
            var map = Game.MiniMap2.MiniMap.Instance!;
            // Set behind the car, whose heading is still about 200, so the mark lies in the
            // direction of 20 degrees.
            map.UserMark.Transform.Position = road - Car.Forward * 150;
            map.UserMark.IsOn = true;
        }
        else
        {
            // Across the road and to the railing at its other side.
            Body.Transform.Place(Car.Position - Car.Right * 3, Rotations.About(Vector3.UnitY, wanted + 25));
            Body.Velocity = Car.Forward * 12;
            play.AdvanceUntil(static () => !TheManager.kerv_controller.IsOnRoad, atMost: 4);
        }
        play.Release(Key.W);
        Body.Velocity = Vector3.Zero;
        // With a mark the car still stands on the road and is pressed for twice; beside the road
        // one press has to do.
        for (int press = 0; press < (hasMark ? 2 : 1); press++)
        {
            play.Tap(Key.R);
            play.Advance(0.5f);
        }
        Assert.InRange(MathF.Abs(Angles.Between(wanted, Car.Angles.Y)), 0, 20);
        Assert.True(RoadCar.IsWithTraffic!(Car.Position, Car.Forward), $"{Car.Position}");
    }

    /// <summary>He had driven up there from the other end of the harbour, and was put there again.</summary>
    [Fact]
    public void WhoeverStandsOnContainersIsPutOnTheRoadBelowThem()
    {
        using var play = Open();
        play.Hold(Key.W);
        // Three seconds of driving elsewhere give him a road that he came by, before he is set
        // onto the containers 13.3 m up.
        play.Advance(3);
        play.Release(Key.W);
        Body.Transform.Place(new(-112, 13.3f, -33), Quaternion.Identity);
        Body.Velocity = Vector3.Zero;
        play.Advance(1);
        var up = Car.Position;
        play.Tap(Key.R);
        play.Advance(0.5f);
        Assert.InRange(Car.Position.Y, 2, 4);
        // Only the level distance counts, since the height is meant to change.
        Assert.InRange((Car.Position - up).Level.Length(), 0, 45);
    }

    /// <summary>A run may lead over a pavement, and that is no road on which he goes on.</summary>
    [Theory]
    [InlineData(3), InlineData(8), InlineData(16), InlineData(25), InlineData(40), InlineData(50), InlineData(70), InlineData(80)]
    public void WhoeverHasRacedOverAPavementIsPutOnTheRoadBesideIt(int leg)
    {
        using var play = Open("Freeroam");
        var trial = CourseEvents.All.First(static one => one is { eventType: EventTypes.TimeTrial, eventNo: "1", Level: 0 });
        Car.Place(trial.Start.At + Vector3.UnitY * 0.3f, Rotations.About(Vector3.UnitY, trial.Start.Facing));
        play.Advance(1);
        play.Tap(Key.Enter);
        play.Advance(1.5f);
        play.Tap(Key.Enter);
        play.AdvanceUntil(() => Drive.Run.IsEventRunning, atMost: 12);
        // The direction comes from the leg that begins at this index, so the line needs at least
        // one point more than it.
        var (from, way) = (trial.Line[leg], (trial.Line[leg + 1] - trial.Line[leg]).Normalized);
        // The way turned a quarter to the right: for (0, 0, 1) this gives (1, 0, 0).
        Vector3 right = new(way.Z, 0, -way.X);
        // Feels its way to the right in steps of half a metre until no road lies below, 8 m at
        // most. If the road ends between 3 and 3.5 m, aside becomes 3.5 and the car is set 5 m
        // from the line.
        float aside = 0;
        while (aside < 8 && RoadBelow(from + right * aside)) aside += 0.5f;
        Car.Place(from + right * (aside + 1.5f) + Vector3.UnitY * 0.5f, Rotations.About(Vector3.UnitY, Angles.Heading(way)));
        Body.Velocity = way * 12;
        play.Advance(2);
        // The car must really have raced beside the road, or being on it at the end would say
        // nothing about the key.
        Assert.False(TheManager.kerv_controller.IsOnRoad);
        Drive.Result.CancelEvent();
        play.Advance(0.5f);
        Body.Velocity = Vector3.Zero;
        play.Tap(Key.R);
        play.Advance(0.5f);
        Assert.True(TheManager.kerv_controller.IsOnRoad, $"{Car.Position}");

        // The ray starts 2 m above the place and reaches 2 m below it, so a line slightly above or
        // under the surface still finds it. The nearest ground hit decides, with triggers ignored.
        bool RoadBelow(Vector3 place)
            => play.World.Physics.Queries.Ray(place + Vector3.UnitY * 2, -Vector3.UnitY, 4, out var ground, Layers.Ground, withTriggers: false) && RoadCar.IsRoad(ground.Collider);
    }

    /// <summary>Behind the page with the result it rose again, between the eye and the car.</summary>
    [Fact]
    public void ALampThatWasFelledInARunStaysDownWhereHeStandsAfterIt()
    {
        using var play = Open("Freeroam");
        var lamp = play.FindAll<Game.GlobalComponent.PseudoDynamicObject>().MinBy(static prop => Vector3.Distance(prop.Transform.Position, Car.Position))!;
        Car.Place(lamp.Transform.Position + Vector3.UnitY * 0.3f + Vector3.UnitX * 2.5f, Car.Rotation);
        play.Advance(0.5f);
        // Fells the lamp directly, without a collision; the car only stands 2.5 m beside it.
        lamp.ReplaceOnDynamic(Vector3.UnitX * 100, Vector3.Zero);
        play.Advance(1.5f);
        Drive.Result.CancelEvent();
        play.Advance(3);
        // Three seconds after the run is cancelled the lamp must still be there with a body of its
        // own, not back as a fixed prop.
        Assert.True(lamp.IsActive && lamp.OwnBody != null);
    }

    /// <summary>Before the car lands on its roof.</summary>
    [Fact]
    public void WhoeverDrivesWhereTheCarIsPutIsTakenAway()
    {
        using var play = Open("Freeroam");
        DrivableVehicle? other = null;
        // The condition also stores the vehicle it finds, so other is set as soon as traffic
        // appears, for which ten seconds are allowed.
        play.AdvanceUntil(() => (other = play.FindAll<DrivableVehicle>().Find(static car => car.IsActive)) != null, atMost: 10);
        // The place of that vehicle is the very spot to which the car is carried.
        Drive.Rescue.CarryBack(other!.Transform);
        play.Advance(1.2f);
        Assert.DoesNotContain(play.FindAll<DrivableVehicle>(), static car => car.IsActive && Vector3.Distance(car.Transform.Position, Car.Position) < 5);
    }

    /// <summary>
    /// Falling into the water ends a drift: what was shown is credited, the display is cleared, and
    /// the car returns without speed.
    /// </summary>
    [Fact]
    public void WaterBanksTheDriftAndGivesTheCarBackAtRest()
    {
        using var play = Open();
        (Drive.Scores.scoreType, Drive.Scores.scoreToShow) = ("drift", 40);
        var zone = play.FindAll<RestartCarPositions>()[0];
        var road = zone.restartPositions[0];
        Car.Position = road.Position with { Y = -3 };
        play.AdvanceUntil(() => Drive.Scores.restartingCar, atMost: 2);
        // The 40 shown become 0.04, as the total is kept in thousandths of it, and they must be
        // there as soon as the rescue begins.
        Assert.Equal((0.04f, 0f), (Drive.Totals.driftKM, Drive.Scores.scoreToShow));
        play.AdvanceUntil(() => Car.Position.Y > road.Position.Y, atMost: 1.5f);
        Assert.True(Vector3.Distance(Car.Position, zone.Nearest(Car.Position).Position) < 3.2f && Body.Velocity.Length() < 1);
        play.Advance(2);
        // The lift out of the water takes the car through the air, but must not be counted as a
        // jump.
        Assert.Equal((0f, false), (Drive.Totals.jumpKM, Drive.Scores.restartingCar));
    }

    /// <summary>He may have lost his way across the street: there he would stand in everybody's way, with his nose to the houses.</summary>
    [Fact]
    public void WhoeverIsPutBackStandsAlongTheStreet()
    {
        using var play = Open();
        play.World.Add(new SceneObject("Wide place/ground", new(0, 200, 0), layer: Layers.Terrain) { new BoxCollider(300, 2, 300) });
        // Roads run only along X here, for whoever looks within about 26 degrees of that axis. At
        // the heading of 50 used below, way.X is 0.77, so no road is found straight ahead.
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
        play.World.Add(new SceneObject("Pavement", new(0, 199.8f, 0), layer: Layers.Terrain) { new BoxCollider(300, 2, 30) });
        // A street along X everywhere, crossed at X = 0 by one along Z that is 8 m wide. Within
        // the crossing, either direction finds a road.
        RoadCar.RoadAlong = static (place, way) => MathF.Abs(way.X) > 0.9f ? Vector3.UnitX * MathF.Sign(way.X)
            : MathF.Abs(place.X) < 4 ? Vector3.UnitZ * MathF.Sign(way.Z) : null;
        Body.Transform.Place(new(-60, 201.1f, 0), Rotations.About(Vector3.UnitY, 90));
        play.Hold(Key.W);
        // Drives from X = -60 through the crossing until he is past its far edge at 4.
        play.AdvanceUntil(() => Car.Position.X > 8, atMost: 15);
        play.Release(Key.W);
        Body.Velocity = Vector3.Zero;
        for (int press = 0; press < 2; press++)
        {
            play.Tap(Key.R);
            play.Advance(0.5f);
        }
        // He must be back before the crossing, at least 7 m from its near edge at -4.
        Assert.InRange(Car.Position.X, -30, -11);
        // Looking along positive X, the right side is negative Z, so this is the right edge of the
        // street, away from the middle at 0.
        Assert.InRange(Car.Position.Z, -4.2f, -3);
    }

    /// <summary>Also if he had strayed into the others' lanes, or where the street is very broad: he would meet the traffic head on.</summary>
    [Theory]
    [InlineData(255, 2.4f, -175, 90), InlineData(195, 7, 155, 270), InlineData(405, 2.4f, -285, 180), InlineData(35, 2.4f, -255.4f, 90)]
    public void WhoeverIsPutBackDrivesOnWithTheTraffic(float x, float y, float z, float heading)
    {
        using var play = Open("Freeroam");
        Car.Place(new(x, y + 0.3f, z), Rotations.About(Vector3.UnitY, heading));
        // The start is checked to be against the traffic, so the last check can't pass merely
        // because he never moved.
        Assert.False(RoadCar.IsWithTraffic!(Car.Position, Car.Forward));
        DriveOnAndAskForTheWayBack(play);
        // The heading must stay as it was: he is to change to the lanes that go his way, not to be
        // turned round in the wrong ones.
        Assert.InRange(MathF.Abs(Angles.Between(heading, Car.Angles.Y)), 0, 20);
        Assert.True(RoadCar.IsWithTraffic(Car.Position, Car.Forward), $"{Car.Position}");
    }

    /// <summary>The quay is road all over, and its edge is no roadside: he stood with two wheels over the water.</summary>
    [Theory]
    [InlineData(-59, -95), InlineData(-54, -95), InlineData(-59, -40)]
    public void WhoeverIsPutBackOnAQuayStandsAwayFromTheWater(float x, float z)
    {
        using var play = Open();
        Car.Place(new(x, 2.7f, z), Quaternion.Identity);
        DriveOnAndAskForTheWayBack(play);
        // Asks for ground 4 m to both sides, reaching 2 m below the car's position.
        foreach (float aside in (float[])[-4, 4])
            Assert.True(play.World.Physics.Queries.Ray(Car.Position + Car.Right * aside + Vector3.UnitY, -Vector3.UnitY, 3, out _, Layers.Ground, withTriggers: false), $"{Car.Position}");
    }

    /// <summary>Along the promenade, say: the road that he came lies streets behind him.</summary>
    [Theory]
    [InlineData(255, 2.4f, -175, 90), InlineData(195, 7, 155, 270), InlineData(405, 2.4f, -285, 180)]
    public void WhoeverLeftHisRoadLongAgoIsPutOntoTheNearestOne(float x, float y, float z, float heading)
    {
        using var play = Open("Freeroam");
        // Drives for four seconds near the start, then jumps to a distant place, so the road he
        // came by no longer fits where he stands.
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
        // He enters at 180 degrees, and must look towards 0 at the end, whether by one press or
        // two.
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
        // Two streets cross at the middle, but neither is reported within 9 m of it. Where the car
        // stands the answer is null for any direction, so the streets have to be found from
        // farther out.
        RoadCar.RoadAlong = static (place, way) => MathF.Abs(way.X) > 0.9f && MathF.Abs(place.X) > 9 ? Vector3.UnitX * MathF.Sign(way.X)
            : MathF.Abs(way.Z) > 0.9f && MathF.Abs(place.Z) > 9 ? Vector3.UnitZ * MathF.Sign(way.Z) : null;
        Body.Transform.Place(new(0, 201.1f, 0), Rotations.About(Vector3.UnitY, askew));
        play.Advance(1);
        play.Tap(Key.R);
        play.Advance(1);
        // The street expected is the one nearest to his heading: 30 goes to 0, -160 to 180 and 75
        // to 90, by 30, 20 and 15 degrees.
        Assert.InRange(MathF.Abs(Angles.Between(road, Car.Angles.Y)), 0, 3);
    }

    [Fact]
    public void WhoeverGetsNowhereIsToldTheWayOut()
    {
        using var play = Open();
        play.World.Add(new SceneObject("House", Car.Position + Car.Forward * 6, Car.Angles, layer: Layers.SimpleStaticObject) { new BoxCollider(12, 8, 1) });
        play.Hold(Key.W);
        play.Advance(1.5f);
        // Standing against a wall for 1.5 s is too short for the hint; after 5.5 s it must be
        // shown, and the next press of R must take it away at once.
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
        // Beyond the hint, the car must still lie on its roof, no score may be left on show, and
        // the engine must have calmed down since W was released.
        Assert.True(Car.Up.Y < 0 && !Drive.Scores.scorePopupParent.IsShown && TheManager.kerv_controller.engineRPM < 2000);

        // Searches the texts of the whole session, and counts only one that is active, as a hidden
        // hint may keep its words.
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
        // W, D and Space are held together so that the car slides, until a little more than 4 is
        // on show.
        play.AdvanceUntil(() => Drive.Scores.scoreToShow > 4, atMost: 4);
        // The key is down for a single picture of 1/240 s, with one more after it, so the jump
        // falls between steps of the physics while the drift is still running.
        play.Hold(Key.R);
        play.Advance(1 / 240f);
        play.Release(Key.R);
        play.Advance(1 / 240f);
        Assert.True(Car.Position.Y < 100);          // on the nearest road
        play.Release(Key.W);
        play.Advance(3);
        // Only the metres really drifted may be credited. The platform lies some 200 m above the
        // road, so counting the move itself would go far beyond 8.
        Assert.InRange(Drive.Totals.driftKM * 1000, 4, 8);
    }

    /// <summary>
    /// Expects the car to be placed already, as its heading gives the first speed. Drives on for
    /// 2.5 s to leave a track, stops dead and presses R twice, half a second apart.
    /// </summary>
    static void DriveOnAndAskForTheWayBack(PlaySession play)
    {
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
    }
}
