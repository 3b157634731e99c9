using RooftopRedline.Content;

namespace Game.Cars.Tests;

/// <summary>Whoever drives sees his car, and nothing but he himself turns the view.</summary>
public sealed class CameraTests(ITestOutputHelper output)
{
    const float Wanders = 7, Every = 9;                 // metres to each side of the line, and points of it from one side to the other
    const float MostTurn = 3;                           // degrees a picture
    const float MostHidden = 0.01f;

    /// <summary>From kerb to kerb along a street full of trees, lamps and corners, as somebody drives who isn't good yet.</summary>
    [Theory]
    [InlineData("0"), InlineData("3")]
    public void TheCarStaysInThePictureAndTheViewGlides(string number)
    {
        using var play = PlaySession.Open("Freeroam");
        var run = CourseEvents.All.First(one => one.eventType == EventTypes.TimeTrial && one.eventNo == number && one.Level == 0);
        play.Advance(1);
        TheManager.carObject.Transform.Place(run.Start.At + Vector3.UnitY * 0.3f, Rotations.About(Vector3.UnitY, run.Start.Facing));
        play.Advance(3);
        var driver = new Driver(play, [.. run.Line.Select((place, i) => place + Aside(run.Line, i))]);
        var (eye, car) = (TheManager.mainGamePlayCam, TheManager.carObject.Transform);
        int pictures = 0, hidden = 0, leaps = 0;
        float most = 0;
        var (last, place, nose) = (eye.Transform.Forward, car.Position, car.Forward);
        for (; pictures < 45 * 60; pictures++)
        {
            driver.Drive();
            play.Advance(1 / 60f);
            bool wasMoved = Vector3.Distance(place, car.Position) > 1.5f || Vector3.Dot(nose, car.Forward) < 0.9f;       // back on the road
            float turned = wasMoved ? 0 : Angles.Between(last, eye.Transform.Forward);
            (last, place, nose, most) = (eye.Transform.Forward, car.Position, car.Forward, MathF.Max(most, turned));
            if (turned > MostTurn) leaps++;
            if (IsHidden(play, eye, car.Position + Vector3.UnitY)) hidden++;
        }
        output.WriteLine($"{(float)hidden / pictures:0.00%} hidden, {leaps} leaps, {most:0.0} degrees at most");
        Assert.True(hidden <= pictures * MostHidden && leaps == 0, $"{(float)hidden / pictures:0.00%} hidden, {leaps} leaps, {most:0.0} degrees at most");
    }

    /// <summary>By the right stick as long as it leans, by the mouse until he has driven on for a moment. The arrows steer all the same.</summary>
    [Theory]
    [InlineData(true), InlineData(false)]
    public void WhoeverDrivesLooksRoundAndSeesTheRoadAgain(bool isByStick)
    {
        using var play = PlaySession.Open("Freeroam");
        play.Advance(1);
        var (car, eye, pad) = (TheManager.carObject.Transform, TheManager.mainGamePlayCam.Transform, new Gamepad());
        play.Hold(Key.Up);
        play.Advance(1);
        for (int i = 0; i < 60; i++)
        {
            if (isByStick) pad.Report(play.World, new PadState { Look = new(1, 0), Gas = -1, Brake = -1 }, default, 1 / 60f);
            else if (i < 30) play.World.Input.ReportMouse(default, new(15, 0));
            play.Advance(1 / 60f);
        }
        Assert.InRange(Aside(), 70, 110);
        Assert.True(TheManager.kerv_controller.speed > 10);
        if (isByStick) pad.Report(play.World, new PadState { Gas = -1, Brake = -1 }, default, 1 / 60f);
        play.Advance(2);
        Assert.InRange(Aside(), -12, 12);
        play.Tap(Key.Escape);
        play.Advance(0.5f);
        Assert.False(play.World.Input.LocksCursor);             // there is something to click

        float Aside() => Angles.Between(car.Angles.Y, eye.Angles.Y);
    }

    /// <summary>Its band comes between him and the eye, which would draw up to his wheel.</summary>
    [Theory]
    [InlineData(-1.5f, -8, 21), InlineData(-3, -8, 15), InlineData(1.5f, -8, 25)]
    public void WhoeverFallsOutOfALoopingSeesHisCar(float aside, float askew, float speed)
    {
        using var play = PlaySession.Open("HarbourNight");
        play.Advance(1);
        var (car, eye) = (TheManager.carObject.Transform, TheManager.mainGamePlayCam.Transform);
        car.Place(new(-78, 2.6f, 128 + aside), Rotations.About(Vector3.UnitY, 90 + askew));
        TheManager.carObject.Get<Body>().Velocity = car.Forward * speed;
        play.Hold(Key.W);
        float nearest = 99, highest = 0;
        for (int i = 0; i < 40; i++)
        {
            play.Advance(0.1f);
            (nearest, highest) = (MathF.Min(nearest, Vector3.Distance(eye.Position, car.Position)), MathF.Max(highest, car.Position.Y));
        }
        Assert.True(nearest > 4.5f && highest > 12, $"{nearest} m near, {highest} m high");
    }

    /// <summary>It swings between him and the eye, which sat on his roof for a moment.</summary>
    [Fact]
    public void NoHammerPushesTheEyeIntoTheCar()
    {
        using var play = PlaySession.Open("HarbourNight");
        play.Advance(1);
        var (car, eye) = (TheManager.carObject.Transform, TheManager.mainGamePlayCam.Transform);
        play.World.Add(CourseKit.Build(new() { Piece = "hammer", At = car.Position - car.Forward * 4, Facing = car.Angles.Y, Swing = 60 }));
        float nearest = 99;
        for (int i = 0; i < 60; i++)
        {
            play.Advance(0.1f);
            nearest = MathF.Min(nearest, Vector3.Distance(eye.Position, car.Position));
        }
        Assert.True(nearest > 4.5f, $"{nearest} m near");
    }

    /// <summary>The road that he left stood behind him, and pushed the eye among his seats.</summary>
    [Fact]
    public void WhoeverTipsOverAnEdgeSeesHisCar()
    {
        using var play = PlaySession.Open("HarbourNight");
        play.Advance(1);
        var (car, eye) = (TheManager.carObject.Transform, TheManager.mainGamePlayCam.Transform);
        var road = car.Position + Vector3.UnitY * 12;
        play.World.Add(CourseKit.Build(new() { Piece = "deck_long", At = road, Facing = car.Angles.Y }));
        car.Position = road + car.Forward * 21 + Vector3.UnitY * 0.3f;
        play.Advance(0.5f);
        for (int i = 0; i < 400; i++)
        {
            if (car.Position.Y > road.Y - 0.3f) TheManager.carObject.Get<Body>().Velocity = car.Forward;
            play.Advance(1 / 60f);
            var seen = car.ToLocal(eye.Position);
            Assert.False(MathF.Abs(seen.X) < 0.9f && seen.Y is > 0 and < 1.5f && MathF.Abs(seen.Z) < 2.1f, $"{seen} after {i} pictures");
        }
        Assert.True(car.Position.Y < road.Y - 8);
    }

    /// <summary>A bus that waits at his bumper would fill the picture, but whoever sits in his car wants to see who is ahead.</summary>
    [Fact]
    public void OnlyWhoStandsBetweenEyeAndCarIsSeenThrough()
    {
        using var play = PlaySession.Open("Freeroam", seed: 3);
        play.Advance(3);
        var (car, traffic) = (TheManager.carObject.Transform, Traffic.TrafficManager.Instance.Cars);
        play.AdvanceUntil(() => traffic.Exists(static other => other.VehicleSpecificPrefab.MaxLength > 5.5f), atMost: 200);
        var bus = traffic.Find(static other => other.VehicleSpecificPrefab.MaxLength > 5.5f)!;
        Assert.InRange(OpacityAt(-7), 0, 0.5f);
        TheManager.menuController.Views.UseHoodCamera();
        Assert.Equal(1, OpacityAt(7));

        float OpacityAt(float ahead)
        {
            bus.Transform.Place(car.Position + car.Forward * ahead + Vector3.UnitY * 0.2f, car.Rotation);
            bus.MainRigidbody.Velocity = Vector3.Zero;
            play.Advance(0.2f);
            return bus.Object.FindBelow<MovingModel>()!.Opacity;
        }
    }

    /// <summary>Close to houses, on either side of the street, from all places of the film.</summary>
    [Fact]
    public void AsInAFilmTheEyeIsNeverInAHouse()
    {
        using var play = PlaySession.Open("Freeroam");
        play.Advance(1);
        var (queries, car, eye) = (play.World.Physics.Queries, TheManager.carObject.Transform, TheManager.mainGamePlayCam.Transform);
        while (TheManager.menuController.Views.currentCameraMode != "Cinematic") play.Tap(Key.C);
        int tried = 0;
        foreach (var road in play.FindAll<RestartCarPositions>()[0].restartPositions)
            foreach (int side in (int[])[1, -1])
            {
                if (!queries.Ray(road.Position + Vector3.UnitY * 3, road.Right * side, 20, out var house, Layers.Mask(Layers.SimpleStaticObject), withTriggers: false)) continue;
                tried++;
                foreach (var place in TheManager.cinematicCameraPositionsParent!.Children)
                {
                    car.Place(house.Point with { Y = road.Position.Y + 0.4f } + house.Normal * 1.4f, road.Rotation);
                    TheManager.carObject.Get<Body>().Velocity = Vector3.Zero;
                    place.IsOn = true;
                    TheManager.kerv_camera.Object.SetParent(place);
                    play.Advance(0.1f);
                    Assert.False(queries.Ray(car.Position + Vector3.UnitY, eye.Position - car.Position - Vector3.UnitY, Vector3.Distance(eye.Position, car.Position + Vector3.UnitY),
                        out _, Layers.Mask(Layers.SimpleStaticObject), withTriggers: false), $"{house.Point} {eye.Position - car.Position}");
                }
            }
        Assert.True(tried > 8);
    }

    /// <summary>A cockpit takes the place of roof and doors, which all others go on seeing.</summary>
    [Fact]
    public void OnlyWhoSitsInACarSeesItsCockpit()
    {
        using var play = PlaySession.Open("Circuit");
        var race = play.Find<UiManager>();
        play.Advance(0.5f);
        play.Tap(Key.Escape);
        foreach (var camera in race.cameras)
        {
            Assert.True(camera.IsOn);
            Assert.Equal([camera.Name != UiManager.DriverCamera, true, true, true], race.car.Select(HasRoof));
            play.Tap(Key.C);
        }

        static bool HasRoof(CarEngine car) => car.Object.FindBelow<MovingModel>()!.Object.Child("cabin")!.Transform.LocalScale.X == 1;
    }

    static Vector3 Aside(IReadOnlyList<Vector3> line, int i)
    {
        var way = line[Math.Min(i + 1, line.Count - 1)] - line[Math.Max(i - 1, 0)];
        return Vector3.Cross(Vector3.UnitY, way).Normalized * (Wanders * MathF.Sin(i / Every * MathF.Tau));
    }

    static bool IsHidden(PlaySession play, Camera eye, Vector3 car)
    {
        var way = car - eye.Transform.Position;
        if (way.Length() < 1.5f || Angles.Between(way, eye.Transform.Forward) > eye.FieldOfView / 2) return true;
        Span<Hit> between = new Hit[8];
        int count = play.World.Physics.Queries.RayAll(eye.Transform.Position, way, way.Length(), between, Layers.Ground);
        foreach (var hit in between[..count])
            if (!hit.Collider.IsTrigger && hit.Body == null && hit.Collider.Bounds.Size is var size && (size.X > 1.5f || size.Z > 1.5f)) return true;
        return false;
    }

    /// <summary>On a hillside the eye looked down on the crown of a tree, and the car below it was gone.</summary>
    [Fact]
    public void NoCrownHidesWhoeverStandsBelowIt()
    {
        using var play = PlaySession.Open("Countryside");
        play.Advance(1);
        var (car, body) = (TheManager.carObject.Transform, TheManager.carObject.Get<Body>());
        var trees = play.FindAll<StillModel>().Where(static it => it.Object.Name is "Countryside/oak" or "Countryside/almond" or "Countryside/birch" && it.Transform.Position.Y > 12).ToArray();
        int hidden = 0, tried = 0;
        for (int i = 0; i < trees.Length; i += 6)
            foreach (float heading in (float[])[0, 120, 240])
            {
                var way = Vector3.Transform(Vector3.UnitZ, Rotations.About(Vector3.UnitY, heading));
                var place = trees[i].Transform.Position + way * 3.5f;
                if (!play.World.Physics.Queries.Ray(place + Vector3.UnitY * 4, -Vector3.UnitY, 12, out var ground, Layers.Ground, withTriggers: false)) continue;
                car.Place(ground.Point + Vector3.UnitY * 0.5f, Rotations.About(Vector3.UnitY, heading));
                body.Velocity = Vector3.Zero;
                play.Advance(1);
                tried++;
                var eye = play.World.Graphics.MainCamera!.Transform.Position;
                if (play.FindAll<Renderer>().Exists(look => look.Object.Name.StartsWith("Countryside/", StringComparison.Ordinal) && CourseKit.GivesWay(look.Object)
                    && Vector3.Distance(look.Transform.Position, car.Position) < 12 && look is not MovingModel { Opacity: < 0.5f } && SeesPastPieces.Hides(look, eye, car))) hidden++;
            }
        output.WriteLine($"{hidden} of {tried}");
        Assert.InRange(hidden, 0, tried / 50);
    }
}
