/*
 * Lets traffic run in simulated time and checks how drivers keep to lanes, stop, give way, flee
 * and fall off, and how traffic lights change. Some tests open the whole "Game" scene, many with a
 * fixed seed, and wait until cars have come; others build a small stage, where Roads lays out a
 * map and cars appear only when the test spawns them. Each test opens its own session or stage and
 * disposes of it at its end, so none relies on another. Limits and positions have to be set before
 * the clock advances, because cars react only while it runs.
 */
namespace Game.Tests;

public sealed class TrafficTests
{
    /// <summary>With a hundred of them about, the next one failed to take his seat.</summary>
    [Fact]
    public void SomebodyDrivesEachCarHoweverManyThereAre()
    {
        using var stage = new HeroStage();
        var car = HeroStage.Park<DrivableCar>(CityCars.Notary, x: 5);
        var figure = StreetDrivers.Weights([]).DefaultDriver!;
        var shape = figure.Prototype.Get<DummyDriver>().DriverStatusPrefab!;
        // None of these goes back to the pool, so all hundred are still in use when the next
        // driver asks for his shape.
        for (int drivers = 0; drivers < 100; drivers++) PoolManager.Instance.GetFromPool(shape);
        var next = PoolManager.Instance.GetFromPool(figure, car.Object).Get<DummyDriver>();
        next.InitDriver(car);
        stage.Play.Advance(1);
        Assert.True(next.HaveDriver && car.DummyDriver == next);
        // A seat that could not be taken may show only as a warning or an error in the log, so
        // anything above a plain message fails too.
        Assert.DoesNotContain(stage.Play.Log, static line => line.Level != LogLevel.Message);
    }

    [Fact]
    public void EveryLaneOfTheCityLiesOnItsRoadsAndLeadsOn()
    {
        using var play = PlaySession.Open("Game");
        var traffic = play.Find<TrafficManager>();
        var map = traffic.m_RoadMapCars!;
        Assert.True(map.Count > 500);
        foreach (var from in map.m_Details)
        {
            foreach (var link in from.links)
            {
                var to = map.Item(link.index);
                // A point without links would be a dead end for whoever is sent there.
                Assert.NotEmpty(to.links);
                // Lanes count from 1, and the narrower end decides how many are checked: from
                // three lanes to two, only 1 and 2 have a place at both ends.
                for (int line = 1; line <= Math.Min(from.LineCount, to.LineCount); line++)
                {
                    traffic.CalcTargetPoint(map, from, to, line, out var start, out var end);
                    Assert.True(IsRoad(play, start) && IsRoad(play, end), $"Lane {line} from {from.Point} to {to.Point} leaves the road.");
                }
            }
        }
    }

    [Fact]
    public void CarsStopOnlyAtTheirOwnRedLightsAndTurnWithinTheStreet()
    {
        using var play = PlaySession.Open("Game", seed: 5);
        var traffic = play.Find<TrafficManager>();
        traffic.MaxCountVehicles = 10;
        play.Advance(seconds: 18);
        int samples = 0, astray = 0;
        // Counts cars, not moments: with ten cars about, one look adds 10 samples, so 3000 take
        // 300 looks, or 150 seconds.
        for (; samples < 3000; play.Advance(seconds: 0.5f))
        {
            foreach (var driver in play.FindAll<TrafficDriver>())
            {
                samples++;
                var place = CarOf(driver);
                // Looks 0.8 m to either side of the middle, since a car may have its middle on the
                // road and its wheels beside it. Both sides off the road still count once.
                if (!IsRoad(play, place.Position + place.Right * 0.8f) || !IsRoad(play, place.Position - place.Right * 0.8f)) astray++;
            }
        }
        // The division is between integers: 3000 / 300 gives 10, so nine strays pass and the tenth
        // fails.
        Assert.True(astray < samples / 300, $"{astray} of {samples} times a car stood on a pavement.");

        // In a full street nobody has a clear road.
        traffic.MaxCountVehicles = 3;
        // The lower limit alone would leave the ten cars that are already out, so they are sent
        // back to the pool and at most three come again.
        foreach (var driver in play.FindAll<TrafficDriver>()) PoolManager.Instance.ReturnToPool(CarOf(driver).Object);
        Transform? car = null;
        SceneObject? light = null;
        for (int tries = 0; tries < 10 && car is not { Object.IsActive: true }; tries++)         // some go home just then, since nobody looks
        {
            // The light of an earlier try would otherwise stay in the street and stop somebody
            // there.
            light?.Destroy();
            play.AdvanceUntil(() => (car = play.FindAll<TrafficDriver>().Select(CarOf).FirstOrDefault(HasClearRoad)) != null, atMost: 120);
            // The box is 40 m long and its middle lies 22 m ahead, so it begins 2 m in front of
            // the car's own middle and he is within it almost at once.
            light = play.World.Add(new SceneObject("Red", car!.Position + car.Forward * 22, layer: Layers.TrafficPseudoObstacles)
            {
                new BoxCollider(8, 4, 40) { IsTrigger = true },
            });
            // Faces the same way as the car, so he sees its back and has to drive on. Turned round
            // further down, the same light is his own and he has to stop.
            light.Transform.Rotation = Rotations.Looking(car.Forward)!.Value;
            play.Advance(seconds: 1.2f);
        }
        Assert.True(Speed(car!) > 2, "He stopped at the back of a light.");
        traffic.IsOn = false;               // it would send him home, since nobody looks
        light!.Transform.Rotation = Rotations.Looking(-car!.Forward)!.Value;
        play.AdvanceUntil(() => Speed(car) < 0.3f, atMost: 4);

        // Unless the hero has to wait for him.
        var behind = PoolManager.Instance.GetFromPool<DrivableVehicle>(Fleet.TemplateOf(CityCars.Clementine), car.Position - car.Forward * 8, car.Rotation);
        PlayerInteractionsManager.Instance.InstantEnterVehicle(behind, false);
        play.AdvanceUntil(() => Speed(car) > 2, atMost: 5);

        // The driver sits on an object below the car, so the vehicle is looked for upwards from
        // him.
        static Transform CarOf(TrafficDriver driver) => driver.Object.FindAbove<DrivableVehicle>()!.Transform;
        static float Speed(Transform car) => car.Object.Get<Body>().Velocity.Length();

        // Nobody, no junction and no other light gives him a reason to stop.
        bool HasClearRoad(Transform car)
            => Speed(car) > 6 && !traffic.m_RoadMapCars!.m_Details.Exists(point => point.IsJunction && Vector3.Distance(point.Point, car.Position) < 28)
            && !play.World.Physics.Queries.Sweep(car.Position + Vector3.UnitY * 1.5f, 1, car.Forward, 45,
            out _, leaveOut: car.Object.Get<Body>());
    }

    /// <summary>Beside its nose, or when it has just passed him; and whoever runs after it doesn't change his mind.</summary>
    [Theory, InlineData(2.5f, 3, false), InlineData(2, -2.5f, false), InlineData(2.5f, 1, true)]
    public void StopsForWhoMakesForHisDoor(float aside, float ahead, bool runs)
    {
        using var play = PlaySession.Open("Game", seed: 5);
        play.Advance(seconds: 20);
        DrivableVehicle? car = null;
        // Speed of each car at the last look, which Cruises compares with the present one.
        var speeds = new Dictionary<DrivableVehicle, float>();
        play.AdvanceUntil(() => (car = play.FindAll<TrafficDriver>().Select(static driver => driver.Object.FindAbove<DrivableVehicle>()!).FirstOrDefault(Cruises))
            != null, atMost: 120);
        var (place, riding) = (car!.Transform, PlayerInteractionsManager.Instance);
        // Stands to the left of the car and looks to its right, towards the driver's door. With 2
        // and -2.5 he is 2 m beside it and 2.5 m behind its middle.
        riding.Player.Transform.Place(place.Position - place.Right * aside + place.Forward * ahead, Rotations.Looking(place.Right)!.Value);
        CameraManager.Instance.CutTo(riding.Player.Transform.Rotation);
        play.Advance(seconds: 0.3f);
        play.Tap(Key.E);
        play.Advance(seconds: 0.2f);
        // The key goes down only after he has asked for the car, so running must not call that
        // off.
        if (runs) play.Hold(Key.W);
        // Being in some vehicle is not enough; it has to be the one he made for.
        play.AdvanceUntil(() => riding.inVehicle && riding.LastDrivableVehicle == car, atMost: 5);

        // Whoever still gathers speed is soon too fast for him.
        bool Cruises(DrivableVehicle car)
        {
            // Reads the old speed before it stores the new one. A car seen for the first time has
            // 0 as its old speed and is refused, so it takes two looks: 6.90 and then 6.905
            // passes, 6.5 and then 6.6 does not.
            float before = speeds.GetValueOrDefault(car), now = speeds[car] = car.MainRigidbody.Velocity.Length();
            return car is DrivableCar && now is > 6 and < 7.5f && MathF.Abs(now - before) < 0.01f;
        }
    }

    /// <summary>Whoever wants to jump the canal needs a long and empty street.</summary>
    [Fact]
    public void NobodyElseDrivesWhereTheQuestNeedsRoom()
    {
        using var play = PlaySession.Open("Game", seed: 5);
        play.Find<TrafficManager>().MaxCountVehicles = 10;
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(new Vector3(-100, 2.7f, -119));
        // Shows that cars do come here without the quest. Otherwise the empty street later on
        // would prove nothing.
        play.AdvanceUntil(IsAnybodyThere, atMost: 90);

        var runner = GameEventManager.Instance;
        var quest = QuestStage.Begin("OverTheCanal");
        new StoryPlayer(play).Listen();
        play.Advance(30);                   // who is there turns off
        int elsewhere = 0;
        for (int second = 0; second < 60; second++, play.Advance(1))
        {
            Assert.False(IsAnybodyThere());
            Assert.DoesNotContain(play.FindAll<PedestrianHumanoidController>(), static stroller => IsInStreet(stroller.Transform));
            // Adds up the drivers of the whole quarter once a second: more than 300 in 60 seconds
            // means over five at a time, so the traffic has not simply stopped.
            elsewhere += play.FindAll<TrafficDriver>().Count;
        }
        Assert.True(elsewhere > 5 * 60, "The whole quarter is deserted.");

        var (riding, factions) = (PlayerInteractionsManager.Instance, FactionsManager.Instance);
        riding.InstantEnterVehicle(PoolManager.Instance.GetFromPool<DrivableVehicle>(Fleet.TemplateOf(CityCars.Clementine), new(-162, 2.8f, -170), Quaternion.Identity), false);
        // This can't be the hero's own car, which stands at X -162 and Z -170, outside the street.
        // It is one without a traffic driver, since none of those was found there.
        Assert.True(IsAnythingParked());
        play.AdvanceUntil(() => !IsAnythingParked(), atMost: 5);            // unseen
        quest.MoveToTask(quest.TasksList[1]);
        while (!factions.IsPlayerWanted) factions.CommitedACrime();
        // The crimes before this went on until he was wanted; in this task he has to be rid of it
        // within a second and a half.
        play.AdvanceUntil(() => !factions.IsPlayerWanted, atMost: 1.5f);

        // Once the quest has failed the street must be given back, so cars have to turn up there
        // again.
        runner.QwestFailed(quest);
        play.AdvanceUntil(IsAnybodyThere, atMost: 90);

        bool IsAnybodyThere() => play.FindAll<TrafficDriver>().Exists(static driver => IsInStreet(driver.Transform));

        // Takes in vehicles that nobody drives, which IsAnybodyThere misses because it looks for
        // drivers.
        bool IsAnythingParked() => play.FindAll<DrivableVehicle>().Exists(static car => IsInStreet(car.Transform));

        // A strip 120 m long and 10 m wide along X. Height is left out, and the borders themselves
        // don't belong to it.
        static bool IsInStreet(Transform place) => place.Position is { X: > -145 and < -25, Z: > -115 and < -105 };
    }

    /// <summary>
    /// Four minutes beside a busy junction, where cars used to wedge each other in until nobody got on. A short street leads off it: whoever had
    /// driven through that kept his way over the junction for good, and far fewer came across.
    /// </summary>
    [Fact]
    public void CarsWhoseWaysMeetCrossOneAfterTheOther()
    {
        const float cabin = 2.2f;           // metres; two middles that are nearer have met
        Vector3 junction = new(200, 2, 40);
        using var play = PlaySession.Open("Game", seed: 5);
        play.Advance(seconds: 1);
        var traffic = play.Find<TrafficManager>();
        traffic.MaxCountVehicles = 10;
        // Has to come before the first cars appear, or motorbikes would be among them. Two of
        // those could pass each other with their middles nearer than a cabin's width.
        traffic.m_CitizenSpawnVehicles.m_VehicleList.m_Details.RemoveAll(static vehicle => vehicle.Prototype.Find<DrivableMotorcycle>() != null);
        PlayerManager.Instance.Player.Transform.Position = new(220, 4.2f, 49);
        // A car counts once in each half minute. The number beside it is half / 60, from 0 to 7
        // over the four minutes, so one that lingers adds little, while one that comes back a
        // minute later counts again.
        var crossed = new HashSet<(DrivableVehicle, int)>();
        for (int half = 0; half < 480; half++)
        {
            play.Advance(seconds: 0.5f);
            var cars = play.FindAll<TrafficDriver>().ConvertAll(static driver => driver.Object.FindAbove<DrivableVehicle>()!);
            // Only cars within 10 m of the middle are left, both for the count and for the search
            // for collisions.
            cars.RemoveAll(car => Vector3.Distance(car.Transform.Position, junction) > 10);
            foreach (var car in cars)
            {
                crossed.Add((car, half / 60));
                Assert.DoesNotContain(cars, other => other != car && Vector3.Distance(other.Transform.Position, car.Transform.Position) < cabin);
            }
        }
        // At least 46 in eight half minutes, or nearly six in each.
        Assert.True(crossed.Count > 45, $"Only {crossed.Count} cars got over it.");
    }

    /// <summary>
    /// Whoever turned into a street took the car that waited at its end for somebody in his way, and that one waited for him. Half as many came across.
    /// </summary>
    [Fact]
    public void WhoTurnsIntoAStreetDrivesPastWhoWaitsToLeaveIt()
    {
        Vector3 junction = new(-162, 20, 160);
        using var play = PlaySession.Open("Game", seed: 6);
        play.Advance(seconds: 1);
        play.Find<TrafficManager>().MaxCountVehicles = 12;
        // Some 20 m from the middle, so the hero stands clear of the 8 m circle in which cars are
        // counted.
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(junction + new Vector3(14, 1.6f, 14));
        // As a car may come round again, it counts once in every 40 seconds: second 39 belongs to
        // slot 0 and second 40 to slot 1, which makes six slots in all.
        var crossed = new HashSet<(DrivableVehicle, int)>();
        for (int second = 0; second < 240; second++)
        {
            play.Advance(seconds: 1);
            foreach (var driver in play.FindAll<TrafficDriver>())
                if (Vector3.Distance(driver.Transform.Position, junction) < 8) crossed.Add((driver.Object.FindAbove<DrivableVehicle>()!, second / 40));
        }
        Assert.True(crossed.Count > 50, $"Only {crossed.Count} cars got over it.");
    }

    /// <summary>It stood at the foot of each hill, and the whole street behind it.</summary>
    [Fact]
    public void ABusGetsUpAHill()
    {
        // Climbs 33.5 m over 190, a slope of about ten degrees, the same as that of the box below.
        // Change one and the lane no longer lies on the ground.
        RoadMapPoint below = new() { Point = new(0, 1.8f, 10), links = [new() { index = 1 }] },
            above = new() { Point = new(0, 35.3f, 200), links = [new() { index = 0 }] };
        using var stage = new HeroStage(things: () =>
        [
            new("Hill", new(0, -1, 0), new(-10, 0, 0), layer: Layers.Terrain) { new BoxCollider(30, 2, 500) },
            Roads(CityCars.Line12, below, above),
        ]);
        stage.Play.Advance(seconds: 1);
        Assert.True(TrafficManager.Instance.SpawnVehicleAtPoint(below));
        var bus = stage.Play.Find<TrafficDriver>().Object.FindAbove<DrivableVehicle>()!;
        // Takes away whatever speed he was given at the start, so the engine alone has to bring
        // the bus up from a standstill.
        bus.MainRigidbody.Velocity = Vector3.Zero;
        stage.Play.AdvanceUntil(() => bus.Transform.Position.Z > 50, atMost: 20);
    }

    /// <summary>Nothing lay straight ahead of his bumper, and he ran into the end of the queue. Its riders fell, and everybody waited behind their motorbikes.</summary>
    [Fact]
    public void NobodyRunsIntoWhoWaitsBehindABend()
    {
        // Point 7 lies at (40, 0) and the straight part begins again at (80, 20). Between them the
        // angle grows by 0.4, so point 8 is near (41.6, 7.8) and point 11 near (60.6, 20). The
        // last point links back to the first, so the way has no end.
        var points = Enumerable.Range(0, 24).Select(static i => new RoadMapPoint
        {
            // a quarter of a circle between two straight parts
            Point = i < 8 ? new(40, 0, i * 20 - 140) : i < 12 ? new(60 - 20 * MathF.Cos((i - 7) * 0.4f), 0, 20 * MathF.Sin((i - 7) * 0.4f)) : new(i * 20 - 160, 0, 20),
            links = [new() { index = (i + 1) % 24 }], SpeedLimit = 40,
        }).ToArray();
        using var stage = new HeroStage(things: () => [Roads(CityCars.HalyardGT, points)]);
        stage.Play.Advance(seconds: 1);
        var traffic = TrafficManager.Instance;
        Assert.True(traffic.SpawnVehicleAtPoint(points[10]));
        var first = traffic.Cars[0];
        stage.Play.Advance(seconds: 1.2f);
        // With his driver switched off the first car stays where it is put, and any speed it gains
        // later comes from a push.
        first.TrafficDriver!.IsOn = false;
        traffic.CalcTargetPoint(traffic.m_RoadMapCars!, points[10], points[11], 1, out var place, out var next);
        first.Transform.Place(place, Rotations.Looking(next - place)!.Value);
        first.StopVehicle();
        first.MainRigidbody.Velocity = Vector3.Zero;
        stage.Play.Advance(seconds: 1);
        // Read again after a second, since the car may have settled a little away from where it
        // was placed.
        place = first.Transform.Position;
        // Starts at Z -60, which leaves 60 m of straight street to gather speed before the bend
        // hides the other car.
        Assert.True(traffic.SpawnVehicleAtPoint(points[4]));
        var second = traffic.Cars[1];
        float fastest = 0, hit = 0;
        for (int frame = 0; frame < 15 * 60; frame++)
        {
            stage.Play.Advance(seconds: 1 / 60f);
            fastest = MathF.Max(fastest, second.MainRigidbody.Velocity.Length());
            // The first car should stand still, so its highest speed tells whether and how hard it
            // was hit, even if it has come to rest again by the end.
            hit = MathF.Max(hit, first.MainRigidbody.Velocity.Length());
        }
        // Without this the test would also pass if the second car never set out or crawled: it
        // must have been fast and have come up close.
        Assert.True(fastest > 8 && Vector3.Distance(second.Transform.Position, place) < 12, "He never came so far.");
        Assert.InRange(hit, 0, 0.5f);
    }

    /// <summary>He couldn't back off, and so he never went round it.</summary>
    [Fact]
    public void WhoHasSomebodyBehindHimGetsPastAWreck()
    {
        RoadMapPoint start = new() { Point = new(40, 0, 0), links = [new() { index = 1 }] }, end = new() { Point = new(40, 0, 300), links = [new() { index = 0 }] };
        using var stage = new HeroStage(things: () => [Roads(CityCars.Notary, start, end)]);
        stage.Play.Advance(seconds: 1);
        var traffic = TrafficManager.Instance;
        // Cars keep to a lane beside the line between the points, so the wreck is placed at the
        // lane's X and not at 40, where he might just drive by.
        traffic.CalcTargetPoint(traffic.m_RoadMapCars!, start, end, 1, out var lane, out _);
        HeroStage.Park<DrivableCar>(CityCars.Clementine, x: lane.X, z: 40);
        Assert.True(traffic.SpawnVehicleAtPoint(start));
        var car = traffic.Cars[0];
        // Now his middle is less than 8 m from that of the wreck, too near to swing out without
        // backing off first.
        stage.Play.AdvanceUntil(() => car.Transform.Position.Z > 32.3f, atMost: 20);
        // Both cars are of one kind, so a distance of one length and 0.4 m between their middles
        // leaves a gap of 0.4 m behind him.
        HeroStage.Park<DrivableCar>(CityCars.Notary, x: car.Transform.Position.X, z: car.Transform.Position.Z - car.VehicleSpecificPrefab.MaxLength - 0.4f);
        // The wreck stands at 40, so at 50 he is past it.
        stage.Play.AdvanceUntil(() => car.Transform.Position.Z > 50, atMost: 25);
    }

    /// <summary>He was on his way along the next street after a second, and slid over the pavement to it.</summary>
    [Fact]
    public void WhoBeginsBeforeAJunctionDrivesWhereHisNosePoints()
    {
        // The junction is only 6 m ahead, and both side streets leave it at a right angle. Whoever
        // steers for one of them too early has to move sideways.
        RoadMapPoint start = new() { Point = new(40, 0, 0), links = [new() { index = 1 }] },
            junction = new() { Point = new(40, 0, 6), links = [new() { index = 0 }, new() { index = 2 }, new() { index = 3 }] },
            east = new() { Point = new(240, 0, 6), links = [new() { index = 1 }] }, west = new() { Point = new(-160, 0, 6), links = [new() { index = 1 }] };
        using var stage = new HeroStage(things: () => [Roads(CityCars.Notary, start, junction, east, west)]);
        stage.Play.Advance(seconds: 1);
        Assert.True(TrafficManager.Instance.SpawnVehicleAtPoint(start));
        var car = TrafficManager.Instance.Cars[0];
        // For four seconds the part of the velocity that points to the car's right has to stay
        // small. Driving where the nose points gives 0 at any speed; sliding sideways at 3 m/s
        // fails.
        for (int i = 0; i < 40; i++, stage.Play.Advance(seconds: 0.1f))
            Assert.InRange(Vector3.Dot(car.MainRigidbody.Velocity, car.Transform.Right), -2, 2);
    }

    /// <summary>He thought of a junction only on the last piece of the street, drove onto it at full speed, and riders fell.</summary>
    [Fact]
    public void WhoComesToAJunctionRoundABendCanStillStop()
    {
        // The last piece, from (40, 120) to (42, 130), is barely over 10 m long. Whoever looks no
        // further than the piece he is on learns of the junction too late to brake.
        RoadMapPoint start = new() { Point = new(40, 0, 0), links = [new() { index = 1 }] },
            bend = new() { Point = new(40, 0, 120), links = [new() { index = 0 }, new() { index = 2 }] },
            junction = new() { Point = new(42, 0, 130), links = [new() { index = 1 }, new() { index = 3 }, new() { index = 4 }] },
            east = new() { Point = new(240, 0, 130), links = [new() { index = 2 }] }, west = new() { Point = new(-160, 0, 130), links = [new() { index = 2 }] };
        using var stage = new HeroStage(things: () => [Roads(CityCars.HalyardGT, start, bend, junction, east, west)]);
        stage.Play.Advance(seconds: 1);
        Assert.True(TrafficManager.Instance.SpawnVehicleAtPoint(start));
        var car = TrafficManager.Instance.Cars[0];
        float fastest = 0;
        stage.Play.AdvanceUntil(() =>
        {
            // The condition is asked again while time runs, so it also serves to note the highest
            // speed.
            fastest = MathF.Max(fastest, car.Speed());
            // Two metres before the bend, and so still on the long piece: he must have slowed down
            // before he reaches the last one.
            return car.Transform.Position.Z > 118;
        }, atMost: 30);
        // The first half makes sure that he had been fast, or a car that crept all the way would
        // pass as well.
        Assert.True(fastest > 35 && car.Speed() < 25, $"{fastest:0} km/h on the way, {car.Speed():0} at its end.");
    }

    /// <summary>Drivers heard no shot, and waited beside a walking machine that fired rockets.</summary>
    [Fact]
    public void WhoIsFrightenedDrivesOffOrBacksOffOrRuns()
    {
        const float shot = 50;              // metres at which it is heard
        RoadMapPoint start = new() { Point = new(40, 0, 0), links = [new() { index = 1 }] }, end = new() { Point = new(40, 0, 600), links = [new() { index = 0 }] };
        using var stage = new HeroStage(things: () => [Roads(CityCars.Notary, start, end)]);
        stage.Play.Advance(seconds: 1);
        var traffic = TrafficManager.Instance;
        Assert.True(traffic.SpawnVehicleAtPoint(start));
        var car = traffic.Cars[0];
        stage.Play.AdvanceUntil(() => car.Transform.Position.Z > 30, atMost: 20);
        float before = car.Speed();
        // Behind the car, which is beyond 30 by now, so the way ahead is free and he should speed
        // up.
        stage.Player.Transform.Position = new(30, 0, 20);
        traffic.Frighten(stage.Player, shot);
        stage.Play.AdvanceUntil(() => car.Speed() > before + 15, atMost: 5);

        float ahead = Place() + 20;
        // Now the danger is 20 m ahead of him, and he has to stop and go backwards; a negative
        // speed means reverse.
        stage.Player.Transform.Position = new(car.Transform.Position.X, 0, ahead);
        traffic.Frighten(stage.Player, shot);
        stage.Play.AdvanceUntil(() => car.Speed() < -5, atMost: 4);
        Assert.True(ahead - Place() > 4, "He has run into it.");

        // Leaves about a metre behind him. With the hero in front and a car at his back he can
        // drive neither way, and only his feet are left.
        HeroStage.Park<DrivableCar>(CityCars.Clementine, x: car.Transform.Position.X, z: Place() - car.VehicleSpecificPrefab.MaxLength - 1);
        // Frightens him again every second until the car has lost its traffic driver, for eight
        // seconds at most.
        for (int second = 0; second < 8 && car.TrafficDriver != null; second++, stage.Play.Advance(1)) traffic.Frighten(stage.Player, shot);
        stage.Play.AdvanceUntil(() => car.DummyDriver == null, atMost: 5);
        var runner = stage.Play.Find<BaseNPC>().Transform;
        stage.Play.AdvanceUntil(() => Vector3.Distance(runner.Position, stage.Player.Transform.Position) > 30, atMost: 20);

        float Place() => car.Transform.Position.Z;
    }

    /// <summary>Nobody drives there by himself.</summary>
    static SceneObject Roads(VehiclePlan car, params RoadMapPoint[] points)
    {
        // Links name their target by its index, so points have to be passed in the order that the
        // links count on.
        var map = new RoadMap();
        map.m_Details.AddRange(points);
        return new("Traffic")
        {
            new TrafficManager
            {
                // With one vehicle in the list, whatever is spawned is the car the test asked for.
                m_CitizenSpawnVehicles = new() { m_AutoPilotPrefab = StreetDrivers.Driver, m_VehicleList = new() { m_Details = [Fleet.TemplateOf(car)] } },
                VehicleDriversWeight = StreetDrivers.Weights([]), MaxCountVehicles = 0, m_RoadMapCars = map, m_RoadMapPedestrian = new(),
            },
        };
    }

    /// <summary>In the middle of the car their hair would stick through a low roof.</summary>
    [Fact]
    public void DriversSitAtTheWheelBelowTheRoof()
    {
        using var play = PlaySession.Open("Game", seed: 3);
        play.Advance(seconds: 15);
        // Motorbikes have no roof and no seat to the left, so only drivers with a car above them
        // are measured.
        var drivers = play.FindAll<DummyDriver>().FindAll(static driver => driver.HaveDriver && driver.Object.FindAbove<DrivableCar>() != null);
        Assert.NotEmpty(drivers);
        foreach (var driver in drivers)
        {
            var car = driver.Object.FindAbove<DrivableCar>()!;
            // In the car's own space the limits hold whichever way it faces and wherever it
            // stands.
            var head = car.Transform.ToLocal(driver.Object.Children[0].Bone("head").Transform.Position);
            // Left is negative. With a seat at -0.4 the head may be between -0.5 and -0.2: hardly
            // further out than the seat, and well away from the middle.
            Assert.InRange(head.X, car.VehiclePoints.DriverPosition!.LocalPosition.X - 0.1f, -0.2f);
            Assert.InRange(head.Y, 0.5f, car.VehicleSpecificPrefab.MaxHeight - 0.3f);
        }
    }

    [Fact]
    public void ARiderFallsOffAtAHardContactAndHisMotorbikeTipsOver()
    {
        using var play = PlaySession.Open("Game", seed: 3);
        var traffic = play.Find<TrafficManager>();
        // Throws out whatever has no motorcycle in it, so all that comes along is a motorbike.
        traffic.m_CitizenSpawnVehicles.m_VehicleList.m_Details.RemoveAll(static vehicle => vehicle.Prototype.Find<DrivableMotorcycle>() == null);
        traffic.MaxCountVehicles = 3;
        play.AdvanceUntil(() => Bike() != null, atMost: 20);
        play.Advance(seconds: 3);
        // Kept here because Bike finds only those with a rider, and would miss this one after the
        // fall.
        var bike = Bike()!;
        // An upward part of 0.85 allows a lean of about 32 degrees; the 0.8 asked for after the
        // fall means at least 37.
        Assert.InRange(bike.Transform.Up.Y, 0.85f, 1);

        traffic.IsOn = false;               // it would clear the street, since nobody looks
        // The two blows lie on either side of the limit: at 4.9 he keeps his seat, at 5.1 he loses
        // it.
        Hit(speed: 4.9f);
        Assert.NotNull(bike.DummyDriver);
        Hit(speed: 5.1f);
        Assert.Null(bike.DummyDriver);
        play.Advance(seconds: 3);
        Assert.InRange(bike.Transform.Up.Y, -0.2f, 0.8f);

        DrivableMotorcycle? Bike() => play.FindAll<DrivableMotorcycle>().Find(static bike => bike.DummyDriver != null);

        void Hit(float speed)
        {
            var ahead = bike.Transform.Forward;
            // Reports a contact head-on without any real crash, so the speed is exact and nothing
            // else moves the bike.
            bike.OnCollisionEnter(new Contact { Other = bike.GetVehicleStatus().MainCollider!, Normal = -ahead, RelativeVelocity = ahead * -speed });
        }
    }

    /// <summary>Or he would still cross when the others have green.</summary>
    [Fact]
    public void NobodyDrivesOnAtYellowAfterGreen()
    {
        using var play = PlaySession.Open(new Scene("Lights", static () => TrafficLights.Build(CityObjects.Map)));
        var light = play.Find<TrafficLight>();
        var stop = light.Object.Child("Stop")!;
        var seen = new List<(TrafficLightColor, bool)>();
        // Notes a colour only when it changes, along with whether the stop is on at that moment,
        // so 70 seconds shrink to a few entries.
        for (int i = 0; i < 700; i++, play.Advance(0.1f))
            if (seen.Count == 0 || seen[^1].Item1 != light.CurrentTrafficLight) seen.Add((light.CurrentTrafficLight, stop.IsOn));
        // The search begins at the third entry, so that two are left before the red one, the green
        // and the yellow that lead up to it.
        int red = seen.FindIndex(2, static it => it.Item1 == TrafficLightColor.Red);
        // Yellow comes twice with opposite meaning: after green the stop is already on, after red
        // it is off again.
        Assert.Equal([(TrafficLightColor.Green, false), (TrafficLightColor.Yellow, true), (TrafficLightColor.Red, true), (TrafficLightColor.Yellow, false)],
            seen.Skip(red - 2).Take(4));
    }

    /// <summary>Red for 20 s, yellow for 4, green for 20, yellow for 4; two roads that cross take turns.</summary>
    [Fact]
    public void LightsOfCrossingRoadsTakeTurnsByTheClock()
    {
        TrafficLight first = Light(redFirst: true), second = Light(redFirst: false);
        using var play = PlaySession.Open(new SceneObject("First") { first }, new SceneObject("Second") { second });
        // The times follow one round of 48 seconds that is 10 seconds old at the start. The first
        // light is red until 10, yellow until 14, green until 34, yellow until 38 and red until
        // 58; the second is half a round away. They have to rise, since the clock can't go back.
        foreach (var (time, one, other) in ((float, TrafficLightColor, TrafficLightColor)[])
            [(9, TrafficLightColor.Red, TrafficLightColor.Green), (12, TrafficLightColor.Yellow, TrafficLightColor.Yellow),
            (30, TrafficLightColor.Green, TrafficLightColor.Red), (33.8f, TrafficLightColor.Green, TrafficLightColor.Red),
            (34.2f, TrafficLightColor.Yellow, TrafficLightColor.Yellow), (39, TrafficLightColor.Red, TrafficLightColor.Green),
            (57, TrafficLightColor.Red, TrafficLightColor.Green)])
        {
            play.AdvanceUntil(() => play.Clock.GameTime >= time, atMost: 60);
            Assert.Equal((one, other), (first.CurrentTrafficLight, second.CurrentTrafficLight));
            Assert.Equal(one == TrafficLightColor.Red, first.LightAndObjects[0].Objects[0].IsOn);
            if (time != 30) continue;
            (first.IsOn, first.IsOn) = (false, true);           // finds its place again
            Assert.Equal(one, first.CurrentTrafficLight);
        }

        static TrafficLight Light(bool redFirst) => new()
        {
            RedFirst = redFirst,
            LightAndObjects = [Entry(TrafficLightColor.Red, 20), Entry(TrafficLightColor.Yellow, 4), Entry(TrafficLightColor.Green, 20)],
        };

        static LightObjects Entry(TrafficLightColor colour, float time)
            => new() { TrafficLight = colour, ActiveTime = time, Objects = [new SceneObject(colour.ToString())] };
    }

    /// <summary>Where two roads meet at a sharp angle he would hang at the bumper of whoever waits there, and the whole junction with him.</summary>
    [Fact]
    public void NobodyTurnsNearlyBackAtAJunction()
    {
        using var stage = new HeroStage(things: static () => [HeroStage.NoStreets()]);
        var map = new RoadMap();
        // He comes from (40, 0) to the junction at (40, 40). One way leads straight on to Z 600,
        // the other to (240, -200), which would be a turn of about 140 degrees.
        map.m_Details.AddRange(
        [
            Point(0, 0, 1), Point(0, 40, 0, 2, 3), Point(0, 600, 1), Point(200, -200, 1),
        ]);
        // One good choice could be luck. If both ways were equally likely, eight in a row would
        // happen once in 256 times.
        for (int i = 0; i < 8; i++)
        {
            var car = HeroStage.Park<DrivableCar>(CityCars.Notary, x: 40);
            var seat = car.VehiclePoints.TrafficDriverPosition!;
            var driver = PoolManager.Instance.GetFromPool<TrafficDriver>(StreetDrivers.Driver, seat.Position, seat.Rotation);
            driver.Object.SetParent(car.Object);
            driver.Init(map, car.MainRigidbody, seat, map.m_Details[0], map.m_Details[1], line: 1);
            // Until he reaches the junction it remains his destination; the first other one is the
            // way he has chosen.
            stage.Play.AdvanceUntil(() => driver.Destination != map.m_Details[1].Point, atMost: 20);
            Assert.Equal(600, driver.Destination.Z);
            // The next car is parked at the same place, so this one has to be gone first.
            PoolManager.Instance.ReturnToPool(car);
        }

        static RoadMapPoint Point(float x, float z, params int[] next)
            => new() { Point = new(40 + x, 0, z), links = [.. next.Select(static i => new RoadMapLink { index = i })] };
    }

    /// <summary>Just beside the seams of the ground, where a ray may slip through.</summary>
    static bool IsRoad(PlaySession play, Vector3 place)
        => play.World.Physics.Queries.Ray(place + new Vector3(0.07f, 1, 0.13f), -Vector3.UnitY, 4, out var hit, Layers.Mask(Layers.Terrain))
            && hit.Object.Find<Footing>()?.Surface == Surface.Road;

    /// <summary>The story sends him over that street, and nobody braked before he was under his wheels.</summary>
    [Fact]
    public void WhoeverRunsOutIntoTheStreetIsNotRunOver()
    {
        const int seed = 2, streets = 40;
        using var play = PlaySession.Open("Game", seed);
        // A fixed seed picks the cars and distances, so that a failure can be repeated.
        var chance = new Random(seed);
        play.Advance(1);
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(new Vector3(-90, 3.5f, -36));
        play.Advance(3);
        for (int street = 0; street < streets; street++)
        {
            var hero = PlayerManager.Instance.Player;
            // Takes cars that have a driver, are really moving and are not already next to the
            // hero. If there are none, this round only lets a second pass.
            var cars = TrafficManager.Instance.Cars.Where(car => car.TrafficDriver != null && car.MainRigidbody.Velocity.Length() > 6 && Vector3.Distance(car.Transform.Position, hero.Transform.Position) > 10).ToArray();
            if (cars.Length > 0)
            {
                var car = cars[chance.Next(cars.Length)].Transform;
                float heading = Angles.Heading(-car.Right);
                // Between 8 and 22 m ahead of the car and 6 m to its right, looking across its
                // way. At 6 m/s a car covers 8 m in 1.3 seconds, while he is still running.
                PlayerInteractionsManager.Instance.TeleportPlayerToPosition(car.Position + car.Forward * (8 + 14 * chance.NextSingle()) + car.Right * 6 + Vector3.UnitY * 0.5f,
                    Rotations.About(Vector3.UnitY, heading));
                CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, heading));
                play.Hold(Key.W);
                play.Advance(2.5f);
                play.Release(Key.W);
            }
            play.Advance(1);
            // A ragdoll means that he was knocked down. The message gives the place, so the street
            // can be found again.
            Assert.True(hero.CurrentRagdoll == null, $"{hero.Transform.Position:0}");
        }
    }
}
