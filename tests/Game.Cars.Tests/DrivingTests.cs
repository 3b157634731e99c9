/*
 * Puts a car on a TestDrive, works it with keys or a gamepad, lets the play session advance and
 * measures what the car has done. Go sets the car down at a place with a yaw and a speed, and a
 * short Advance after it lets the car settle before anything is measured. Car.speed and the speeds
 * given to Go are in kilometres per hour, Body.Velocity is in metres per second, hence the factor
 * 3.6. RoadCar.RoadAlong and RoadCar.LoosenessOf are static hooks by which a test lays a road or
 * softens the ground. Keys stay down until they are released, also across several calls of Go.
 */
namespace Game.Cars.Tests;

/// <summary>How cars drive, by the keys that a player has.</summary>
public sealed class DrivingTests
{
    /// <summary>
    /// The ids for the theories that run once for each car. Each must occur exactly once in
    /// ShowroomTable, because Single throws otherwise.
    /// </summary>
    public static TheoryData<string> Cars => ["010", "020", "030", "040", "050", "060", "070", "080"];

    /// <summary>
    /// Holds the car to the two figures of its plan, within five percent: with 8 seconds to a
    /// hundred, 7.6 to 8.4 pass.
    /// </summary>
    [Theory, MemberData(nameof(Cars))]
    public void ACarDoesWhatTheShopSays(string id)
    {
        using var drive = new TestDrive(id);
        var plan = ShowroomTable.Current.Cars.Single(car => car.CarID == id);
        drive.Play.Hold(Key.W);
        Assert.InRange(drive.SecondsTo(100), plan.ToHundred * 0.95f, plan.ToHundred * 1.05f);
        // A hundred seconds more of full gas, so that the speed read is the one at which the car
        // levels out.
        drive.Play.Advance(100);
        Assert.InRange(drive.Car.speed, plan.StockTopSpeed * 0.95f, plan.StockTopSpeed * 1.05f);
    }

    /// <summary>
    /// Checks both ends of a turn: it must begin within 0.15 seconds of the key, and be nearly over
    /// one second after the key is let go.
    /// </summary>
    [Theory, MemberData(nameof(Cars))]
    public void ItTurnsInAtOnceAndNeverRollsOver(string id)
    {
        using var drive = new TestDrive(id);
        drive.Play.Hold(Key.W);
        drive.SecondsTo(80);
        drive.Play.Hold(Key.D);
        drive.Play.Advance(0.15f);
        Assert.True(drive.Turn > 8, $"{drive.Turn}");
        for (int i = 0; i < 40; i++)
        {
            drive.Play.Advance(0.1f);
            // Up.Y is the cosine of the lean, so 0.97 allows about 14 degrees, looked at ten times
            // a second through four seconds of full steering.
            Assert.True(drive.Body.Transform.Up.Y > 0.97f);
        }
        drive.Play.Release(Key.D);
        drive.Play.Advance(1);
        Assert.InRange(drive.Turn, -5, 5);
    }

    /// <summary>At the speed of a street it gets round its corners, on the open road nobody is thrown off it.</summary>
    [Theory, MemberData(nameof(Cars))]
    public void AnArrowHeldForAMomentTurnsAsFarAsTheSpeedAllows(string id)
    {
        using var drive = new TestDrive(id);
        drive.Play.Hold(Key.W);
        drive.SecondsTo(30);
        // Speed, then the least and most degrees of turn. The bounds fall with the speed, from 45
        // to 95 degrees at 30 km/h down to 14 to 34 at 150.
        foreach (var (speed, least, most) in ((float, float, float)[])[(30, 45, 95), (57, id == "010" ? 45 : 38, 76), (100, 22, 42), (150, 14, 34)])
        {
            drive.Go(new(0, 0.1f, 0), 0, speed);
            drive.Play.Advance(0.3f);
            float before = drive.Body.Transform.Angles.Y;
            drive.Play.Hold(Key.D);
            drive.Play.Advance(0.7f);
            drive.Play.Release(Key.D);
            // The angle is taken a second after the release, so it includes what the car still
            // turns while the wheel comes back.
            drive.Play.Advance(1);
            float turned = Angles.Between(before, drive.Body.Transform.Angles.Y);
            Assert.InRange(turned, least, most);
            Assert.InRange(drive.Turn, -4, 4);
        }
    }

    /// <summary>Whoever looks for his lane at walking pace gets there without steering back, and still gets round a corner.</summary>
    [Theory, MemberData(nameof(Cars))]
    public void ASlowCarTurnsTheMoreTheLongerAnArrowIsHeld(string id)
    {
        using var drive = new TestDrive(id);
        drive.Play.Hold(Key.W);
        drive.SecondsTo(20);
        // Without gas from here on, so that the car coasts and stays near walking pace during the
        // long press too.
        drive.Play.Release(Key.W);
        // The turn must grow faster than the time: 1.2 seconds are six times 0.2, but 50 degrees
        // are more than six times the 8 allowed there.
        foreach (var (held, least, most) in ((float, float, float)[])[(0.2f, 3, 8), (0.45f, 10, 22), (1.2f, 50, 90)])
        {
            drive.Go(new(0, 0.1f, 0), 0, 20);
            drive.Play.Advance(0.3f);
            float before = drive.Body.Transform.Angles.Y;
            drive.Play.Hold(Key.D);
            drive.Play.Advance(held);
            drive.Play.Release(Key.D);
            drive.Play.Advance(1);
            Assert.InRange(Angles.Between(before, drive.Body.Transform.Angles.Y), least, most);
        }
    }

    /// <summary>As far as one needs to pass somebody, but no lane, at any speed, and also if the arrow was only touched.</summary>
    [Theory, MemberData(nameof(Cars))]
    public void AShortTapMovesTheCarAside(string id)
    {
        using var drive = new TestDrive(id);
        drive.Play.Hold(Key.W);
        drive.SecondsTo(30);
        foreach (float speed in (float[])[30, 60, 100, 150])
        foreach (float held in (float[])[0.04f, 0.1f])
        {
            drive.Go(new(0, 0.1f, 0), 0, speed);
            drive.Play.Advance(0.3f);
            float before = drive.Body.Transform.Position.X;
            drive.Play.Hold(Key.D);
            drive.Play.Advance(held);
            drive.Play.Release(Key.D);
            // The rest of one second, so that a short and a longer tap are measured at the same
            // moment after the arrow went down.
            drive.Play.Advance(1 - held);
            // The car sets off along Z, so X is how far it has moved aside, to the right.
            Assert.InRange(drive.Body.Transform.Position.X - before, 0.5f, 3);
        }
    }

    /// <summary>It would growl along in the last one, and have nothing to pull with after the bend.</summary>
    [Fact]
    public void WhoeverBrakesHasAGearForHisSpeed()
    {
        using var drive = new TestDrive();
        drive.Play.Hold(Key.W);
        drive.SecondsTo(130);
        drive.Play.Release(Key.W);
        drive.Play.Hold(Key.S);
        drive.Play.AdvanceUntil(() => drive.Car.speed < 65, atMost: 5);
        // Looked at while he still brakes, so the gearbox must shift down during the braking and
        // not only after it.
        Assert.InRange(drive.Car.currentGear, 1, 3);
        drive.Play.Release(Key.S);
        drive.Play.Advance(2);
        Assert.InRange(drive.Car.currentGear, 1, 2);
    }

    /// <summary>
    /// A hit is imitated by cutting the speed from 130 to 20 km/h in one stroke while the direction
    /// stays. The gearbox is left in a gear far too high and has to come down by itself within 1.5
    /// seconds.
    /// </summary>
    [Fact]
    public void WhoeverHasHitSomethingPullsAwayAgain()
    {
        using var drive = new TestDrive();
        drive.Play.Hold(Key.W);
        drive.SecondsTo(130);
        drive.Body.Velocity = Vector3.Normalize(drive.Body.Velocity) * (20 / 3.6f);
        drive.Play.Advance(1.5f);
        Assert.InRange(drive.Car.currentGear, 0, 1);
        Assert.True(drive.Car.speed > 35);
    }

    /// <summary>A tap changes the lane, and no more: nobody has to steer back in time.</summary>
    [Theory]
    [InlineData(60, 0.2f), InlineData(100, 0.2f), InlineData(160, 0.2f), InlineData(60, 0.3f), InlineData(100, 0.3f)]
    public void WhoeverLetsGoDrivesOnAlongHisRoad(float speed, float held)
    {
        using var drive = new TestDrive("060");
        drive.Play.Hold(Key.W);
        // First without a road, then with one that runs straight ahead. The same tap has to end
        // differently on the two.
        foreach (var road in (Vector3?[])[null, Vector3.UnitZ])
        {
            RoadCar.RoadAlong = (_, _) => road;
            drive.Go(new(0, 0.1f, 0), 0, speed);
            drive.Play.Advance(0.3f);
            drive.Play.Hold(Key.D);
            drive.Play.Advance(held);
            drive.Play.Release(Key.D);
            drive.Play.Advance(2.5f);
            // Without a road the car keeps the heading it was given. With one it must have come
            // back to less than 5 degrees to the right, or to the left of it.
            Assert.Equal(road == null, drive.Body.Transform.Angles.Y is > 5 and < 180);
            if (road != null) Assert.InRange(drive.Body.Transform.Position.X, 1.5f, 6);
        }
    }

    /// <summary>Half the way of a gamepad's stick is half a bend, and its end goes straight on.</summary>
    [Fact]
    public void AStickTurnsAsFarAsItLeans()
    {
        using var drive = new TestDrive();
        var pad = new Gamepad();
        drive.Play.Hold(Key.W);
        drive.SecondsTo(30);
        float Lean(float way)
        {
            // The stick is reported anew before each of the 18 frames, 0.3 seconds in all, and the
            // turn at the end of them is the result.
            for (int i = 0; i < 18; i++)
            {
                pad.Report(drive.Play.World, new PadState { Move = new(way, 0), Gas = -1, Brake = -1 }, default, 1 / 60f);
                drive.Play.Advance(1 / 60f);
            }
            return drive.Turn;
        }
        drive.Go(new(0, 0.1f, 0), 0, 95);
        // One drive goes through all three, from left to right, so each lean starts from the turn
        // that the one before has left.
        float little = Lean(0.4f), half = Lean(0.6f), full = Lean(1);
        // The steps must be clear ones: with 10 for the little lean, half needs more than 13, and
        // full more than 14.3.
        Assert.True(little > 8 && half > little * 1.3f && full > half * 1.1f, $"{little} {half} {full}");
        Assert.InRange(Lean(0), -5, 5);
    }

    /// <summary>Let go, the car took a bend by itself; whoever leaned the stick a little into it, or tapped, ran off the outside.</summary>
    [Fact]
    public void WhoeverSteersALittleIntoABendTurnsNoLessThanWhoeverLetsGo()
    {
        using var drive = new TestDrive();
        var pad = new Gamepad();
        drive.Play.Hold(Key.W);
        // Speed and radius go together so that each bend can be driven: v²/r is about 3.7 metres
        // per second squared for the first and 2.8 for the last.
        foreach (var (speed, radius) in ((float, float)[])[(60, 75), (100, 240), (120, 400)])
        {
            Vector3 middle = new(radius, 0, 0);
            // The road runs at right angles to the line from the middle. At the start, with the
            // middle to the right, that gives straight along Z, the way the car faces.
            RoadCar.RoadAlong = (place, _) => Vector3.Cross(Vector3.UnitY, place - middle).Level.Normalized;
            // Drives three seconds of the bend, the first with hands off, and tells how many
            // metres the car ends outside the circle; below zero is inside.
            float Outside(float lean, float taps = 0)
            {
                drive.Go(new(0, 0.1f, 0), 0, speed);
                for (int i = 0; i < 180; i++)
                {
                    pad.Report(drive.Play.World, new PadState { Move = new(i < 60 ? 0 : lean, 0), Gas = -1, Brake = -1 }, default, 1 / 60f);
                    // Taps once in each of the last two seconds. 0.1 gives six frames, and 0.04
                    // gives 2.4, which means frames 0, 1 and 2.
                    drive.Play.Press(Key.D, i >= 60 && i % 60 < taps * 60);
                    drive.Play.Advance(1 / 60f);
                }
                return Vector3.Distance(drive.Body.Transform.Position, middle) - radius;
            }
            Outside(0);                         // into the gear of this speed
            float free = Outside(0);
            Assert.InRange(free, -2, 4);
            foreach (var (lean, taps) in ((float, float)[])[(0.12f, 0), (0.2f, 0), (0.3f, 0), (0, 0.04f), (0, 0.1f)])
            {
                float outside = Outside(lean, taps);
                // Compared with the run that had hands off, with 20 centimetres to spare, as the
                // car needn't follow the circle exactly.
                Assert.True(outside < free + 0.2f, $"{speed} km/h, {lean}, {taps}: {outside}, {free}");
            }
        }
    }

    /// <summary>Space throws the tail out; the arrow into the bend and the gas hold it there; letting go ends it.</summary>
    [Theory, MemberData(nameof(Cars))]
    public void ASlideBeginsAtWillHoldsAndCanBeCaught(string id)
    {
        using var drive = new TestDrive(id);
        drive.Play.Hold(Key.W);
        drive.SecondsTo(75);
        drive.Play.Hold(Key.A);
        drive.Play.Advance(0.2f);
        drive.Play.Hold(Key.Space);
        drive.Play.Advance(0.5f);
        drive.Play.Release(Key.Space);
        // Three seconds with arrow and gas still held but the hand brake released, so the slide
        // has to last without it.
        for (int i = 0; i < 30; i++)
        {
            drive.Play.Advance(0.1f);
            Assert.True(drive.Car.driftingNow);
            Assert.InRange(drive.Car.SlipAngle, 8, 60);
        }
        Assert.True(drive.Car.speed > 40);
        drive.Play.Release(Key.A);
        drive.Play.Advance(1.2f);
        Assert.InRange(drive.Car.SlipAngle, -5, 5);
        Assert.False(TheManager.driftMode);
    }

    /// <summary>On the road as on the beach: whoever panics before a corner gets round it, or past it, but never sees where he came from.</summary>
    [Theory, MemberData(nameof(Cars))]
    public void WhoBrakesInABendKeepsHisNoseAhead(string id)
    {
        // Looseness 0 and then 0.9, the same everywhere, on a new drive each time.
        foreach (float soft in (float[])[0, 0.9f])
        {
            using var drive = new TestDrive(id, prepare: () => RoadCar.LoosenessOf = _ => soft);
            drive.Play.Hold(Key.W);
            drive.Go(new(0, 0.1f, 0), 0, 120);
            drive.Play.Advance(0.5f);
            drive.Play.Release(Key.W);
            drive.Play.Hold(Key.D);
            drive.Play.Hold(Key.S);
            // Steps by a tenth of a second until the car is slower than 25 km/h, and looks at the
            // slip before each step. Arrow and brake stay down all the while.
            for (; drive.Car.speed > 25; drive.Play.Advance(0.1f)) Assert.InRange(drive.Car.SlipAngle, -20, 20);
            drive.Play.Release(Key.D);
            drive.Play.Release(Key.S);
        }
    }

    /// <summary>A lawn is no short cut, and a beach no trap.</summary>
    [Theory, MemberData(nameof(Cars))]
    public void LooseGroundCostsSpeedAndLetsEverybodyGo(string id)
    {
        var (road, _) = On(0);
        var (lawn, fromRest) = On(0.45f);
        var (beach, fromSand) = On(1);
        // The bounds are relative to the car itself: one that still does 100 on the road must do
        // 50 to 85 on the lawn.
        Assert.InRange(lawn, 0.5f * road, 0.85f * road);
        Assert.InRange(beach, 30, 0.85f * lawn);
        Assert.True(fromRest > 35 && fromSand > 25);

        (float From90, float FromRest) On(float soft)
        {
            using var drive = new TestDrive(id, prepare: () => RoadCar.LoosenessOf = _ => soft);
            drive.Play.Hold(Key.W);
            drive.Go(new(0, 0.1f, 0), 0, 90);
            drive.Play.Advance(5);
            float speed = drive.Car.speed;
            drive.Go(new(0, 0.1f, 0), 0, 0);
            drive.Play.Advance(5);
            return (speed, drive.Car.speed);
        }
    }

    /// <summary>Also for whoever sets out there with the wheel hard over, and only changes the side now and then.</summary>
    [Theory, MemberData(nameof(Cars))]
    public void GravelIsAsGoodForADriftAsAStreet(string id)
    {
        float street = MetresOn(0), gravel = MetresOn(0.5f);
        Assert.True(gravel > 0.8f * street && gravel > 90, $"{gravel} m on gravel, {street} m on a street");

        float MetresOn(float soft)
        {
            using var drive = new TestDrive(id, prepare: () => RoadCar.LoosenessOf = _ => soft);
            TheManager.driftExtremeMode = true;
            // The mode is set first, so that it is already on when the rear wheel collider is
            // given its settings.
            drive.Car.RearWheelCollider.SetProperBehaviourSettings();
            drive.Play.Hold(Key.W);
            float metres = 0;
            for (int i = 0; i < 15 * 60; i++)
            {
                // Changes the side every 180 frames, which is three seconds: right in frames 0 to
                // 179, left in 180 to 359, and so on for 15 seconds.
                drive.Play.Press(Key.D, i / 180 % 2 == 0);
                drive.Play.Press(Key.A, i / 180 % 2 == 1);
                drive.Play.Advance(1 / 60f);
                // Metres per second over 60 frames give the metres of this frame, and only frames
                // spent drifting are added.
                if (drive.Car.driftingNow) metres += drive.Body.Velocity.Length() / 60;
            }
            return metres;
        }
    }

    /// <summary>
    /// Measures the inputs themselves, not the car. The gas is at 0.4 after 0.05 seconds and back
    /// at 0 in the same time.
    /// </summary>
    [Fact]
    public void PedalsSinkSoftlyAndArrowsReturnFaster()
    {
        using var drive = new TestDrive();
        drive.Play.Hold(Key.W);
        drive.Play.Advance(0.05f);
        Assert.Equal(0.4f, drive.Car.gasInput, 0.01f);
        drive.Play.Release(Key.W);
        drive.Play.Advance(0.05f);
        Assert.Equal(0, drive.Car.gasInput);

        drive.Play.Hold(Key.A);
        drive.Play.Hold(Key.D);
        drive.Play.Advance(1);
        // Both arrows together cancel each other out, so the wheel starts from the middle when one
        // of them is let go.
        Assert.Equal(0, drive.Car.steerInput);
        drive.Play.Release(Key.A);
        drive.Play.Advance(0.2f);
        Assert.Equal(0.6f, drive.Car.steerInput, 0.06f);
    }

    /// <summary>
    /// The same two keys serve both ways. Direction alone could change while the car still rolls
    /// on, so the velocity along its nose is checked as well.
    /// </summary>
    [Fact]
    public void WhoBrakesOnGoesBackAndWhoGivesGasGoesOn()
    {
        using var drive = new TestDrive();
        Assert.Equal(1, drive.Car.direction);
        drive.Play.Hold(Key.S);
        drive.Play.Advance(3);
        Assert.Equal(-1, drive.Car.direction);
        Assert.True(Vector3.Dot(drive.Body.Velocity, drive.Body.Transform.Forward) < -3);
        drive.Play.Release(Key.S);
        drive.Play.Hold(Key.W);
        drive.Play.Advance(4);
        Assert.Equal(1, drive.Car.direction);
        Assert.True(Vector3.Dot(drive.Body.Velocity, drive.Body.Transform.Forward) > 5);
    }

    /// <summary>Down a street that hardly slopes it rolled on backwards, for a hundred metres.</summary>
    [Fact]
    public void WhoeverLetsGoInReverseSoonStands()
    {
        // A negative slope rises ahead of the car, so in reverse it rolls downhill.
        using var drive = new TestDrive(slope: -4);
        drive.Play.Hold(Key.S);
        drive.Play.Advance(3);
        drive.Play.Release(Key.S);
        drive.Play.AdvanceUntil(() => drive.Body.Velocity.Length() < 0.1f, atMost: 3);
    }

    /// <summary>It rolled on for a hundred metres, and down a street for ever.</summary>
    /// <param name="speed">Kilometres per hour.</param>
    /// <summary>It slid away below him, and he hung on its rear edge.</summary>
    [Theory, InlineData(20, 0), InlineData(-20, 0), InlineData(20, 3), InlineData(-20, 6)]
    public void WhoeverHasStoppedOnAFerryIsTakenAlong(float goes, float rolls)
    {
        using var drive = new TestDrive(things: new SceneObject("Ferry", new(0, 5, 0), layer: Layers.Terrain)
        {
            new BoxCollider(10, 1, 12), new Body { IsKinematic = true }, new PlatformMover { moveDistance = new(0, 0, goes), movingTime = 4 },
        });
        var ferry = drive.Play.Find<PlatformMover>().Transform;
        // The deck is 1 high, so half a metre above its middle is its upper side.
        drive.Go(ferry.Position + Vector3.UnitY * 0.5f, yaw: 0, rolls);
        for (int i = 0; i < 120; i++)
        {
            drive.Play.Advance(0.1f);
            // The distance is taken to the moving ferry. A car that stood may shift by half a
            // metre, one that still rolled by 3, which keeps its middle on a deck that reaches 6
            // metres either way.
            Assert.InRange((drive.Body.Transform.Position - ferry.Position).Level.Length(), 0, rolls == 0 ? 0.5f : 3);
        }
    }

    /// <summary>
    /// Speed in km/h, slope in degrees and the seconds allowed. Down 8 degrees from 20 km/h the car
    /// has 5 seconds, one more than on the level.
    /// </summary>
    [Theory, InlineData(20, 0, 4), InlineData(20, 8, 5), InlineData(50, 0, 12)]
    public void WhoeverLetsGoInAStreetSoonStands(float speed, float slope, float within)
    {
        using var drive = new TestDrive(slope: slope);
        drive.Body.Velocity = drive.Body.Transform.Forward * (speed / 3.6f);
        drive.Play.AdvanceUntil(() => drive.Body.Velocity.Length() < 0.1f, within);
    }

    /// <summary>To the roofs it changed to the second gear and back all the way, and lost speed each time.</summary>
    [Theory]
    [InlineData(-18), InlineData(-20), InlineData(-22)]
    public void UpARampItKeepsItsGear(float slope)
    {
        using var drive = new TestDrive(slope: slope);
        drive.Body.Velocity = drive.Body.Transform.Forward * 11.5f;
        drive.Play.Hold(Key.W);
        var gears = new List<int>();
        for (int i = 0; i < 100; i++)
        {
            drive.Play.Advance(0.1f);
            // Notes a gear only when it differs from the last one noted, so going 2, 1, 2 makes
            // three entries and fails, while a single change makes two.
            if (gears.Count == 0 || gears[^1] != drive.Car.currentGear) gears.Add(drive.Car.currentGear);
        }
        Assert.True(gears.Count <= 2, string.Join(", ", gears));
    }

    /// <summary>Before the start of a run and behind its finish, whatever the driver does, and however it stands there.</summary>
    [Theory, InlineData(0), InlineData(90)]
    public void ACarThatIsHeldStaysOnASlope(float heading)
    {
        using var drive = new TestDrive("070", slope: 15);
        drive.Body.Transform.Rotation *= Rotations.About(Vector3.UnitY, heading);
        drive.Car.canControl = false;
        drive.Play.Hold(Key.W);
        // Half a second to sink onto its wheels, or the settling would count as creeping.
        drive.Play.Advance(0.5f);
        var place = drive.Body.Transform.Position;
        drive.Play.Advance(5);
        Assert.True(Vector3.Distance(place, drive.Body.Transform.Position) < 0.05f);
        drive.Car.canControl = true;
        // The gas has been held all along, so the car must pull away as soon as it may, without a
        // new press.
        drive.Play.Advance(1);
        Assert.True(drive.Car.speed > 15);
    }

    /// <summary>Kerbs, ramps and half a ramp: it comes down on its wheels and goes on.</summary>
    [Theory]
    [InlineData("010"), InlineData("050"), InlineData("060"), InlineData("080")]
    public void NothingOnTheRoadTripsACar(string id)
    {
        SceneObject kerb = new("Kerb", position: new(0, 0.07f, 60), layer: Layers.SimpleStaticObject) { new BoxCollider(40, 0.14f, 20) };
        // Tilted by 20 degrees, the ramp's 12 metres reach about 2 below and above its middle. Its
        // upper face therefore begins near the ground and not with a step.
        SceneObject ramp = new("Ramp", position: new(100, 1.8f, 60), angles: new(-20, 0, 0), layer: Layers.SimpleStaticObject)
        {
            new BoxCollider(8, 0.5f, 12),
        };
        using var drive = new TestDrive(id, things: [kerb, ramp]);
        // The kerb ends at x = -20 and the ramp at x = 96, so -19.3 and 96.3 put only one side of
        // the car on them; the yaw of 25 meets the kerb at a slant.
        foreach (var (x, yaw, speed) in ((float, float, float)[])[(0, 0, 130), (-19.3f, 0, 90), (-8, 25, 70), (100, 0, 110), (96.3f, 0, 70)])
        {
            drive.Go(new(x, 0.1f, 20), yaw, speed);
            drive.Play.Hold(Key.W);
            drive.Play.Advance(6);
            Assert.True(drive.Body.Transform.Up.Y > 0.95f, $"{x}: {drive.Body.Transform.Up}");
            Assert.True(drive.Car.speed > speed * 0.5f, $"{x}: {drive.Car.speed}");
            drive.Play.Release(Key.W);
        }
    }

    /// <summary>From the road, and out of the air with any part of the car over its edge, on the wheels or on the nose.</summary>
    [Theory, MemberData(nameof(Cars))]
    public void NoKerbStopsACar(string id)
    {
        const float rise = 0.16f, wide = 100;
        // Its near edge lies at z = 0, across the car's way, and its top at 0.16.
        SceneObject pavement = new("Pavement", new(0, rise / 2, wide / 2), layer: Layers.Terrain) { new BoxCollider(400, rise, wide) };
        using var drive = new TestDrive(id, things: pavement);
        drive.Play.Hold(Key.W);
        // Gathers all the stops before the test fails, so that the message shows at which angles
        // and speeds they happen.
        var stops = new List<string>();
        foreach (float yaw in (float[])[0, 25, 45, 70])
            foreach (float speed in (float[])[25, 45, 60, 90, 130])
                foreach (var (high, nose, over) in ((float, float, float)[])
                    [(0, 0, -5), (1.5f, 0, -0.5f), (1.5f, 0, 0.5f), (1.5f, 15, -1.5f), (1.5f, 15, -0.5f), (3, 20, 1), (3, -10, -1)])
                {
                    // The time of a free fall: about 0.55 seconds from 1.5 metres, and 0 for the
                    // cases on the road.
                    float falls = MathF.Sqrt(2 * high / 9.81f);
                    var way = Vector3.Transform(Vector3.UnitZ, Rotations.About(Vector3.UnitY, yaw));
                    // Starts as far back as the car flies while it falls, so that it comes down
                    // the given metres past the edge. At 90 km/h from 1.5 metres that is about
                    // 13.8 metres back.
                    drive.Go(way * (over - speed / 3.6f * falls) + Vector3.UnitY * (high + 0.1f), yaw, speed);
                    // Set after Go, which takes only a yaw and would leave the nose level.
                    drive.Body.Transform.Rotation = Rotations.FromAngles(new(nose, yaw, 0));
                    drive.Play.Advance(falls + 0.7f);
                    float left = drive.Body.Velocity.Length() * 3.6f;
                    if (left < speed * 0.75f) stops.Add($"{yaw} degrees, {speed} km/h from {high} m, nose {nose}, {over}: {left:0} left");
                }
        Assert.True(stops.Count == 0, string.Join("\n", stops));
    }

    /// <summary>
    /// Each part is tried alone: level 20 must beat level 0 to a hundred by more than four percent,
    /// so 10 seconds must become less than 9.6.
    /// </summary>
    [Theory]
    [InlineData(SavedKeys.CurrentEngineLevel), InlineData(SavedKeys.CurrentTurboLevel), InlineData(SavedKeys.CurrentTransmissionLevel)]
    [InlineData(SavedKeys.CurrentChassisLevel)]
    public void WhatWasBoughtMakesItQuicker(string part)
    {
        float Sprint(int level)
        {
            // The level is saved in the prepare step, under the car's id followed by the name of
            // the part.
            using var drive = new TestDrive(prepare: () => Saved.Set("010" + part, level));
            drive.Play.Hold(Key.W);
            return drive.SecondsTo(100);
        }
        Assert.True(Sprint(20) < Sprint(0) * 0.96f, part);
    }

    [Fact]
    public void BetterTyresHoldMore()
    {
        float Bend(int level)
        {
            using var drive = new TestDrive(prepare: () => Saved.Set("010" + SavedKeys.CurrentTireLevel, level));
            drive.Play.Hold(Key.W);
            drive.SecondsTo(80);
            drive.Play.Hold(Key.D);
            drive.Play.Advance(1);
            // Turn times speed stands for the pull to the side. The turn alone would favour a car
            // that has merely become slower.
            return drive.Turn * drive.Car.speed;
        }
        Assert.True(Bend(20) > Bend(0) * 1.1f);
    }

    [Fact]
    public void NitroPushesAsLongAsTheTankLasts()
    {
        using var drive = new TestDrive();
        drive.Play.Hold(Key.W);
        drive.SecondsTo(90);
        drive.Play.Hold(Key.LeftShift);
        float before = drive.Car.speed;
        drive.Play.Advance(3);
        Assert.True(drive.Car.speed - before > 14, $"{drive.Car.speed - before}");
        Assert.InRange(drive.Car.NoS, 40, 70);
        drive.Play.Advance(6);
        // The key is still held here, so it is the empty tank that ends the burning.
        Assert.False(drive.Car.BurnsNitro);
        drive.Car.NoS = 8;
        drive.Play.Release(Key.LeftShift);
        // A tenth of a second with the key up, so that the next hold is a new press.
        drive.Play.Advance(0.1f);
        drive.Play.Hold(Key.LeftShift);
        drive.Play.Advance(0.1f);
        Assert.True(drive.Car.BurnsNitro);          // what is shown as left can be had
    }
}
