using RooftopRedline.Content;
using RooftopRedline.Engine.Ui;

namespace Game.Cars.Tests;

public sealed class RaceTests
{
    /// <summary>A good driver wins with the car that everybody begins with, if only just, and a slow one comes last. Nobody crawls.</summary>
    [Theory]
    [InlineData(1, 1, 2500), InlineData(0.6f, 4, 250)]
    public void HowOneDrivesDecidesThePlace(float courage, int place, int prize)
    {
        using var play = PlaySession.Open("Circuit");
        var race = play.World.Find<UiManager>()!;
        var driver = new KeyboardDriver(play, race, courage);
        for (int frames = 60 * 500; frames > 0 && !race.HasFinished; frames--) driver.Drive();
        Assert.Equal(place, race.Place);
        play.Tap(Key.R);                            // a moment too late for the track, and too early for another race
        play.Advance(7);                            // also if it was so close that the picture stood still
        Assert.Equal(place, race.Place);            // whoever comes after the end changes nothing
        Assert.Equal(prize, Saved.Int(SavedKeys.Cash));
        var clock = play.World.Find<RaceClock>()!;
        for (int i = 1; i < race.car.Length; i++) Assert.InRange(clock.Of(i).BestLap, 45, 90);
        if (place == 1) Assert.InRange(Enumerable.Range(1, 3).Min(clock.TotalOf) - clock.TotalOf(0), 0, 2.5f);
        Assert.True(clock.Of(0).BestLap <= clock.Of(0).LastLap);
        Assert.Equal((clock.Of(0).BestLap, place), (Saved.Float(SavedKeys.MapBestLap("015")), Saved.Int(SavedKeys.MapBestPlace("015"))));
        play.Tap(Key.Enter);                        // on with the game, instead of into the same race
        play.AdvanceUntil(() => play.World.Scenes.Active.Name == "MainGarage", atMost: 5);
        Assert.Equal("MainGarage", play.World.Scenes.Active.Name);
    }

    /// <summary>He had seen the grid, and wanted the lights.</summary>
    [Fact]
    public void WhoeverRacesAgainStandsBeforeTheLightsAtOnce()
    {
        using var play = PlaySession.Open("Circuit");
        play.Advance(1);
        Assert.True(play.Find<StartingGridDollyCam>().Object.IsActive);
        play.Find<UiManager>().SceneLoad();
        double start = play.Clock.RealTime;
        play.Advance(0.1f);
        play.AdvanceUntil(() => play.FindAll<UiManager>() is [{ running: true }], atMost: 30);
        Assert.InRange(play.Clock.RealTime - start, 2, 4.5);
    }

    /// <summary>Whoever has cheered enough presses once for the card and once to go on.</summary>
    [Fact]
    public void APressEndsTheCheers()
    {
        using var play = PlaySession.Open("Circuit");
        Win(play);
        play.Advance(1);
        play.Tap(Key.Enter);
        play.Advance(0.5f);
        Assert.Equal("Circuit", play.World.Scenes.Active.Name);
        play.Tap(Key.Enter);
        play.AdvanceUntil(() => play.World.Scenes.Active.Name == "MainGarage", atMost: 2);
        Assert.Equal("MainGarage", play.World.Scenes.Active.Name);
    }

    static UiManager Win(PlaySession play)
    {
        play.Advance(13);
        var race = play.Find<UiManager>();
        race.carControl[0]._progressDistance = race.totalLaps * TrackManager.LapLength + 1;
        play.AdvanceUntil(() => race.HasFinished, atMost: 2);
        return race;
    }

    /// <summary>The others still race past the eye before the stands, and for a moment one saw nothing but somebody's seats.</summary>
    [Fact]
    public void NobodyDrivesThroughThePictureOfTheWinner()
    {
        using var play = PlaySession.Open("Circuit");
        var race = Win(play);
        play.Advance(4);
        race.car[1].Transform.Position = play.World.Graphics.MainCamera!.Transform.Position - Vector3.UnitY;
        play.Advance(0.02f);
        Assert.Equal(0, race.car[1].Object.FindBelow<MovingModel>()!.Opacity, tolerance: 0.01f);
    }

    /// <summary>Once to the grid, and once more to the menu.</summary>
    [Fact]
    public void EscapeEndsTheOpeningPictures()
    {
        using var play = PlaySession.Open("Circuit");
        var race = play.Find<UiManager>();
        play.Advance(0.5f);
        Assert.False(race.cameras[0].IsOn);
        play.Tap(Key.Escape);
        play.Advance(0.5f);
        play.Tap(Key.Escape);                       // a moment too late, and still meant for the pictures
        play.Advance(0.3f);
        Assert.Equal((true, true, 1), (race.cameras[0].IsOn, race.speedometer.IsShown, play.Clock.Scale));
        play.Tap(Key.Escape);
        play.Advance(0.2f);
        Assert.True(play.Find<RacePause>().IsShown);
    }

    /// <summary>He had seen the film, and sat eight seconds more.</summary>
    [Fact]
    public void WhoeverSkipsTheFilmWaitsLessForTheGreenLight()
    {
        using var play = PlaySession.Open("Circuit");
        play.Advance(0.5f);
        play.Tap(Key.Escape);
        play.AdvanceUntil(() => play.Find<UiManager>().running, atMost: 7);
    }

    /// <summary>One step too far down the list, and it was lost.</summary>
    [Theory, InlineData("Circuit"), InlineData("HarbourNight")]
    public void WhoeverWouldLeaveARunForTheGarageIsAskedFirst(string scene)
    {
        using var play = PlaySession.Open(scene);
        play.Advance(12);
        if (scene != "Circuit")
        {
            Saved.Set(SavedKeys.Cash, 1000);
            var drive = MenuController._instance!;
            drive.eventProperties = play.FindAll<EventProperties>().First(static it => it.eventType == EventTypes.StreetShow);
            drive.Offer.ActivateAcceptBetParent();
            drive.Start.StartEvent();
            play.AdvanceUntil(() => drive.Run.IsEventRunning, atMost: 8);
        }
        foreach (var key in (Key[])[Key.Escape, Key.Up, Key.Enter, Key.Escape])
        {
            play.Tap(key);
            play.Advance(0.5f);
        }
        Assert.Equal((scene, 0), (play.World.Scenes.Active.Name, play.Clock.Scale));
        play.Tap(Key.Enter);
        play.Advance(0.5f);
        play.Tap(Key.Enter);
        play.AdvanceUntil(() => play.World.Scenes.Active.Name == "MainGarage", atMost: 5);
    }

    [Fact]
    public void TheProgramAsksBeforeItClosesInARace()
    {
        using var play = PlaySession.Open("Circuit");
        play.Advance(12);
        Press(Key.Escape, Key.Up, Key.Up, Key.Enter, Key.Escape);       // past the garage, which is last in all pauses, and no
        Assert.Equal((false, 0), (play.World.WantsToQuit, play.Clock.Scale));
        Press(Key.Enter);
        Assert.False(play.World.WantsToQuit);
        Press(Key.Enter);
        Assert.True(play.World.WantsToQuit);

        void Press(params Key[] keys)
        {
            foreach (var key in keys)
            {
                play.Tap(key);
                play.Advance(0.4f);
            }
        }
    }

    /// <summary>Whoever only looks and taps gets round, too, from the first lap on, even if he looks but once a second. It doesn't matter when.</summary>
    [Theory]
    [InlineData("010", 0.25f, 0.25f), InlineData("050", 0.25f, 0.25f), InlineData("010", 1, 0.5f), InlineData("030", 1, 0.5f), InlineData("050", 1, 0.5f)]
    public void ANewcomerStaysOnTheRoad(string id, float looks, float late)
    {
        float beside = 0;
        for (int begins = 0; begins < 4; begins++)
        {
            using var play = PlaySession.Open("Circuit");
            Saved.Set(SavedKeys.CurrentCarID, id);
            play.Restart();
            var race = play.Find<UiManager>();
            var newcomer = new Newcomer(play, race, looks, late, begins * looks / 4);
            for (int frames = 60 * 120; frames > 0 && race.lap < 2; frames--)
            {
                newcomer.Drive();
                if (TheManager.kerv_controller.Softness > 0) beside += 1 / 60f;
            }
            Assert.Equal(2, race.lap);
        }
        Assert.InRange(beside / 4, 0, 1);
    }

    /// <summary>The road brings nobody round who doesn't brake, however well he steers.</summary>
    [Fact]
    public void WhoeverDoesNotBrakeRunsWide()
    {
        using var play = PlaySession.Open("Circuit");
        var newcomer = new Newcomer(play, play.Find<UiManager>()) { Brakes = false };
        float beside = 0;
        for (int frames = 60 * 50; frames > 0; frames--)
        {
            newcomer.Drive();
            if (TheManager.kerv_controller.Softness > 0) beside += 1 / 60f;
        }
        Assert.True(beside > 3);
    }

    /// <summary>
    /// Their races are close ones, and with tyres from his prizes each wins within half an hour of play, six races. One alone may be lucky, or slip
    /// once.
    /// </summary>
    [Fact]
    public void BeginnersFightAndSoonWin()
    {
        var gaps = new List<float>();
        for (int seed = 1; seed <= 4; seed++) FightUntilHeWins(new Beginner(seed), gaps);
        Assert.True(gaps.Count(static gap => gap > 2.5f) <= 1 && gaps.Average() < 2, string.Join(", ", gaps));
    }

    static void FightUntilHeWins(Beginner beginner, List<float> gaps)
    {
        using var play = PlaySession.Open("Circuit");
        for (int races = 1; ; races++)
        {
            beginner.Race(play);
            var (race, clock) = (play.Find<UiManager>(), play.Find<RaceClock>());
            int[] others = [.. Enumerable.Range(1, race.car.Length - 1)];
            gaps.Add(others.Min(other => MathF.Abs(clock.TotalOf(other) - clock.TotalOf(0))));
            if (race.Place == 1) break;
            Assert.True(races < 6, $"Still place {race.Place}, {clock.TotalOf(0) - others.Min(clock.TotalOf):0.0} s behind.");
            Saved.Set("010" + SavedKeys.CurrentTireLevel, races);
            play.Restart();
            Assert.InRange(Saved.Float("010" + SavedKeys.TotalDrive), 5.4f * races, 7 * races);
        }
    }

    /// <summary>Each speed asks for it: whoever taps wants another line, and whoever lets go wants to go straight on.</summary>
    [Theory, MemberData(nameof(DrivingTests.Cars), MemberType = typeof(DrivingTests))]
    public void ARaceCarAnswersTheArrowsAtOnce(string id)
    {
        using var play = PlaySession.Open(new SceneObject("Ground", layer: Layers.Terrain) { new BoxCollider(20_000, 2, 20_000) { Centre = new(0, -1, 0) } });
        Saved.Set(SavedKeys.CurrentCarID, id);
        var car = RaceCars.Own(play.World.Add(new SceneObject("Start", new(0, 0.1f, 0))).Transform);
        car.Get<TrackManager>().IsOn = false;
        play.World.Add(new Canvas { new DrivingControls() });
        var body = car.Get<Body>();
        float Turn() => body.Spin.Y * Angles.ToDegrees;
        play.Hold(Key.W);
        foreach (float speed in (float[])[60, 100, 140, 170])
        {
            float shorter = 0;
            foreach (var (held, least, most) in ((float, float, float)[])[(0.033f, 0.35f, 1.5f), (0.1f, 0.35f, 2), (0.2f, 0.8f, 2.2f), (0.7f, 1.5f, 5)])
            {
                body.Transform.Place(new(0, 0.1f, 0), Quaternion.Identity);
                (body.Spin, body.Velocity) = (Vector3.Zero, Vector3.UnitZ * (speed / CarEngine.KilometresPerHour));
                play.Advance(0.4f);
                play.Hold(Key.D);
                play.Advance(MathF.Min(held, 0.1f));
                Assert.True(held < 0.1f || Turn() > 5, $"{speed}: {Turn()}");
                play.Advance(held - 0.1f);
                play.Release(Key.D);
                play.Advance(0.18f);
                Assert.True(MathF.Abs(Turn()) < 5, $"{speed}, {held}: {Turn()}");
                play.Advance(0.82f - held);
                Assert.InRange(body.Transform.Position.X, least, most);
                Assert.True(body.Transform.Position.X > shorter * 1.1f, $"{speed}: held for {held} it does no more");
                shorter = body.Transform.Position.X;
            }
        }
    }

    /// <summary>Half the stick into a bend led into the sand, and no stick round it.</summary>
    [Fact]
    public void WhoeverSteersALittleIntoABendTurnsNoLessThanWhoeverLetsGo()
    {
        using var play = PlaySession.Open("Circuit");
        var pad = new Gamepad();
        play.Hold(Key.W);
        play.Advance(11.5f);
        var (car, track) = (play.Find<UiManager>().car[0], play.Find<UiManager>().carControl[0]);
        int bends = 0;
        for (float at = 100; at < TrackManager.LapLength - 100; at += 40)
        {
            var (start, way) = track._waypointManager.GetRoutePoint(at);
            float bend = Angles.Between(Angles.Heading(way), Angles.Heading(track._waypointManager.GetRoutePoint(at + 50).direction));
            if (MathF.Abs(bend) is < 12 or > 30) continue;
            bends++;
            float Inwards(float lean, float taps)
            {
                track._progressDistance = at;
                car.Transform.Place(start + Vector3.UnitY * 0.1f, Rotations.Looking(way)!.Value);
                (car.Object.Get<Body>().Velocity, car.Object.Get<Body>().Spin) = (way * (110 / CarEngine.KilometresPerHour), Vector3.Zero);
                for (int i = 0; i < 90; i++)
                {
                    pad.Report(play.World, new PadState { Move = new(lean * MathF.Sign(bend), 0), Gas = -1, Brake = -1 }, default, 1 / 60f);
                    play.Press(bend < 0 ? Key.A : Key.D, i % 45 < taps * 60);
                    play.Advance(1 / 60f);
                }
                return Vector3.Dot(car.Transform.Position - start, new Vector3(way.Z, 0, -way.X)) * MathF.Sign(bend);
            }
            float free = Inwards(0, 0);
            foreach (var (lean, taps) in ((float, float)[])[(0.15f, 0), (0.3f, 0), (0.5f, 0), (0, 0.04f), (0, 0.1f)])
            {
                float inwards = Inwards(lean, taps);
                Assert.True(inwards > free - 0.3f, $"{at}: {lean}, {taps}: {inwards}, {free}");
            }
        }
        Assert.True(bends > 3, $"{bends}");
    }

    /// <summary>However fast he comes: grass that held him used to be the best brake of all, and he won a second by it.</summary>
    [Theory]
    [InlineData("010"), InlineData("080")]
    public void NobodyWinsTimeOverTheGrassInsideOfTheHairpin(string id)
    {
        using var play = PlaySession.Open("Circuit");
        Saved.Set(SavedKeys.CurrentCarID, id);
        play.Restart();
        play.Advance(11.5f);
        var race = play.Find<UiManager>();
        foreach (var rival in race.car[1..]) rival.Object.IsOn = false;
        float road = Quickest(0, -3, -5, -7, -8), grass = Quickest(-10, -11, -12);
        Assert.True(grass > road - 0.2f, $"{grass} s, and {road} s on the road");

        float Quickest(params float[] lines) => lines.Min(aside => ((float[])[1, 1.05f, 1.1f, 1.15f, 1.2f, 1.25f, 1.3f, 1.4f]).Min(courage => Time(aside, courage)));

        float Time(float aside, float courage)
        {
            var (car, progress, driver) = (race.car[0], race.carControl[0], new KeyboardDriver(play, race, courage));
            var (place, way) = progress._waypointManager.GetRoutePoint(600);
            car.Transform.Place(place + Vector3.UnitY * 3, Rotations.Looking(way)!.Value);
            car.Object.Get<Body>().Velocity = car.Object.Get<Body>().Spin = Vector3.Zero;
            play.Advance(1);                            // no sand is left on his tyres
            progress._progressDistance = 600;
            double begins = play.Clock.GameTime;
            while (progress._progressDistance < 1000 && play.Clock.GameTime < begins + 30)
            {
                driver.Aside = progress._progressDistance is > 700 and < 830 ? aside : 0;
                driver.Drive();
            }
            return (float)(play.Clock.GameTime - begins);
        }
    }

    /// <summary>From the grass, too, one steers back to the road at a pace that is still a drive.</summary>
    [Theory]
    [InlineData(-11, 50, 85), InlineData(13, 72, 100)]
    public void GrassBesideABendLetsACarRollOn(float aside, float least, float most)
    {
        using var play = PlaySession.Open("Circuit");
        play.Hold(Key.W);
        play.Advance(11.5f);
        var car = play.Find<UiManager>().car[0];
        Roll(car, PutOnTrack(play, 760, aside) * (70 / CarEngine.KilometresPerHour));
        play.Press(Key.A, aside < 0);
        play.Advance(0.8f);
        Assert.InRange(car.GetCurrentKPH(), least, most);
    }

    /// <summary>Two wheels in the sand took a third of his speed before he could steer.</summary>
    [Fact]
    public void TwoWheelsBesideTheRoadCostLittle()
    {
        using var play = PlaySession.Open("Circuit");
        play.Hold(Key.W);
        play.Advance(11.5f);
        var car = play.Find<UiManager>().car[0];
        Roll(car, PutOnTrack(play, 570, aside: 8) * (195 / CarEngine.KilometresPerHour));
        play.Advance(0.5f);
        Assert.Equal(0.3f, TheManager.kerv_controller.Softness, 0.01f);
        play.Advance(1);
        Assert.True(car.GetCurrentKPH() > 175);
    }

    /// <summary>With the gas down one used to go on beside the track at 110. It is no stop either: from there everybody gets away.</summary>
    [Theory]
    [InlineData(450, 10), InlineData(1650, 13)]
    public void WhoeverStaysOnTheGrassLosesHalfHisSpeed(float at, float aside)
    {
        using var play = PlaySession.Open("Circuit");
        play.Hold(Key.W);
        play.Advance(11.5f);
        var car = play.Find<UiManager>().car[0];
        car.Object.Get<Body>().Velocity = PutOnTrack(play, at, aside) * (130 / CarEngine.KilometresPerHour);
        play.Advance(0.3f);
        Assert.True(car.GetCurrentKPH() > 100);         // a wheel beside the road is forgiven
        play.Advance(3.7f);
        Assert.InRange(car.GetCurrentKPH(), 55, 82);
    }

    /// <summary>They would give him back what the grass has cost him.</summary>
    [Fact]
    public void RivalsWaitForNobodyBesideTheTrack()
    {
        Assert.True(Lead(aside: 11) > Lead(aside: 0) + 8);

        static float Lead(float aside)
        {
            using var play = PlaySession.Open("Circuit");
            play.Advance(30);
            var race = play.Find<UiManager>();
            var (own, rival) = (race.carControl[0], race.carControl[1]);
            var (place, way) = own._waypointManager.GetRoutePoint(450);
            race.car[0].Transform.Place(place + new Vector3(way.Z, 0, -way.X) * aside + Vector3.UnitY * 0.1f, Rotations.Looking(way)!.Value);
            float before = rival._progressDistance;
            play.Advance(6);
            return rival._progressDistance - before;
        }
    }

    /// <summary>Out of a bend he looked the least bit outwards, and hands that only knew the way of the road let him slide into the sand.</summary>
    [Fact]
    public void WhoeverLetsGoAtTheEdgeStaysOnTheRoad()
    {
        using var play = PlaySession.Open("Circuit");
        play.Hold(Key.W);
        play.Advance(11.5f);
        var car = play.Find<UiManager>().car[0];
        car.Transform.Rotation = Rotations.About(Vector3.UnitY, Angles.Heading(PutOnTrack(play, 1000, aside: -6)) - 5);
        car.Object.Get<Body>().Spin = Vector3.Zero;
        Roll(car, car.Transform.Forward * 27);
        play.Hold(Key.D);
        play.Advance(0.3f);
        play.Release(Key.D);
        for (int i = 0; i < 15; i++)
        {
            play.Advance(0.1f);
            Assert.Equal(0, TheManager.kerv_controller.Softness);
        }
    }

    /// <summary>It held his tail, so that his nose came round no more.</summary>
    [Theory]
    [InlineData(450, 1), InlineData(960, -1), InlineData(985, -1), InlineData(1200, -1)]
    public void WhoeverSteersAwayFromARailGetsAway(float at, int side)
    {
        using var play = PlaySession.Open("Circuit");
        play.Hold(Key.W);
        play.Advance(11.5f);
        var (car, progress) = (play.Find<UiManager>().car[0], play.Find<UiManager>().carControl[0]);
        var (place, way) = progress._waypointManager.GetRoutePoint(progress._progressDistance = at);
        var aside = new Vector3(way.Z, 0, -way.X) * side;
        Assert.True(play.World.Physics.Queries.Ray(place + Vector3.UnitY * 2, aside, 30, out var rail, Layers.Mask(Layers.Places), withTriggers: false));
        var along = Vector3.Cross(Vector3.UnitY * side, rail.Normal).Normalized;
        car.Transform.Place((rail.Point + rail.Normal * 1.1f) with { Y = place.Y + 0.1f }, Rotations.About(Vector3.UnitY, Angles.Heading(along) + side * 2));
        Roll(car, along * (110 / CarEngine.KilometresPerHour));
        play.Advance(0.4f);
        play.Hold(side < 0 ? Key.D : Key.A);
        play.Advance(0.8f);
        Assert.True(play.World.Physics.Queries.Ray(car.Transform.Position + Vector3.UnitY, aside, 30, out var left, Layers.Mask(Layers.Places), withTriggers: false));
        Assert.InRange(left.Distance, 1.9f, 10);            // from its middle, which was 0.8 away
    }

    /// <summary>Rails behind the grass inside of a bend used to take the price for a short cut, too, and once kept the car.</summary>
    [Theory]
    [InlineData(745, -1), InlineData(775, -1), InlineData(790, -1), InlineData(955, 1)]
    public void WhoeverGrazesARailDrivesOn(float at, int side)
    {
        using var play = PlaySession.Open("Circuit");
        play.Hold(Key.W);
        play.Advance(11.5f);
        var (car, progress) = (play.Find<UiManager>().car[0], play.Find<UiManager>().carControl[0]);
        var (place, way) = progress._waypointManager.GetRoutePoint(at);
        var aside = new Vector3(way.Z, 0, -way.X) * side;
        Assert.True(play.World.Physics.Queries.Ray(place + Vector3.UnitY * 2, aside, 24, out var rail, Layers.Mask(Layers.Places), withTriggers: false));
        var along = Vector3.Cross(Vector3.UnitY * side, rail.Normal).Normalized;
        car.Transform.Place((rail.Point + rail.Normal * 2.2f - along * 2) with { Y = place.Y + 0.1f }, Rotations.About(Vector3.UnitY, Angles.Heading(along) + side * 15));
        progress._progressDistance = at;
        car.Object.Get<Body>().Spin = Vector3.Zero;
        Roll(car, car.Transform.Forward * 28);
        play.Advance(1);
        Assert.InRange(car.Object.Get<Body>().Velocity.Length(), 28 * 0.78f, 30);
    }

    /// <summary>Steering on into a rail with tyres that bite used to turn every second car over.</summary>
    [Fact]
    public void NobodyRollsOverOnARail()
    {
        using var play = PlaySession.Open("Circuit");
        play.Hold(Key.W);
        play.Hold(Key.A);
        play.Advance(11.5f);
        var (car, progress) = (play.Find<UiManager>().car[0], play.Find<UiManager>().carControl[0]);
        for (int at = 60; at < 1860; at += 60)
        {
            var (place, way) = progress._waypointManager.GetRoutePoint(progress._progressDistance = at);
            car.Transform.Place(place + Vector3.UnitY * 0.1f, Rotations.About(Vector3.UnitY, Angles.Heading(way) - 35));
            (car.Object.Get<Body>().Velocity, car.Object.Get<Body>().Spin) = (car.Transform.Forward * 28, Vector3.Zero);
            for (float time = 0; time < 1.5f; time += 0.1f)
            {
                play.Advance(0.1f);
                Assert.True(car.Transform.Up.Y > 0.8f, $"{at}: {car.Transform.Up}");
            }
        }
    }

    /// <summary>Three spoke of one key after a spin. And whoever backs out of it reads how fast he rolls.</summary>
    [Fact]
    public void WhoeverHasSpunReadsOneSignAndHisSpeedBackwards()
    {
        using var play = PlaySession.Open("Circuit");
        BaseProfile.StoreValue(2, "RaceSteps");             // the lesson about the way back is next
        play.Restart();
        play.Advance(11.5f);
        var (race, body) = (play.Find<UiManager>(), TheManager.carObject.Get<Body>());
        var (place, way) = race.carControl[0]._waypointManager.GetRoutePoint(race.carControl[0]._progressDistance = 60);
        body.Transform.Place(place + Vector3.UnitY * 0.1f, Rotations.About(Vector3.UnitY, Angles.Heading(way) + 180));
        body.Velocity = Vector3.Zero;
        play.Advance(4);
        Assert.Equal(["Wrong way"], play.FindAll<Text>().Where(static text => text.Value is "Wrong way" or "Back on the track, from a standstill" or "Stuck? This helps you out")
            .Where(static text => text.IsActive).Select(static text => text.Value));
        Assert.True(play.Find<BendSign>().IsCalm);          // he has the next bend behind him
        play.Hold(Key.S);
        play.Advance(3);
        Assert.True(race.SpeedBackwards > 6);
    }

    /// <summary>"Stuck?" took the place of "Gas, brake" before whoever hadn't found the gas yet.</summary>
    [Fact]
    public void WhoeverStaysOnTheGridIsToldOfTheGas()
    {
        using var play = PlaySession.Open("Circuit");
        play.AdvanceUntil(() => play.Find<UiManager>().running, atMost: 20);
        play.Advance(6);
        Assert.Equal(["Gas, brake"], play.FindAll<Text>().Where(static text => text.Value is "Gas, brake" or "Stuck? This helps you out")
            .Where(static text => text.IsActive).Select(static text => text.Value));
    }

    [Fact]
    public void TheFieldWaitsForGreen()
    {
        using var play = PlaySession.Open("Circuit");
        var race = play.World.Find<UiManager>()!;
        var places = race.car.Select(static car => car.Transform.Position).ToArray();
        play.Hold(Key.W);
        play.Hold(Key.LeftShift);
        play.Advance(10.8f);
        Assert.Equal(CarPerformance.maxNosTank, TheManager.kerv_controller.NoS);
        Assert.All(race.car.Zip(places), static pair => Assert.True(Vector3.Distance(pair.First.Transform.Position, pair.Second) < 0.3f));
        Assert.False(race.running);
        play.Advance(3);
        Assert.All(race.car, static car => Assert.True(car.GetCurrentMPS() > 5));
    }

    /// <summary>The faster the player, the less his wheels turn; and only who presses against his way brakes.</summary>
    [Fact]
    public void PedalAndWheelMeanWhatTheSpeedMakesOfThem()
    {
        using var play = PlaySession.Open("Circuit");
        var car = play.World.Find<UiManager>()!.car[0];
        var (body, front) = (car.Object.Get<Body>(), car.Object.FindBelow<CarWheel>()!.Road);
        play.Advance(11.5f);
        car.Object.Get<CarControl>().IsOn = false;
        car._maximumTurn = 30;
        foreach (var (speed, pedal, angle, brakes) in ((float, float, float, bool)[])[(0, 0, 30, false), (20, 0, 15, false), (20, -0.5f, 15, true)])
        {
            body.Velocity = car.Transform.Forward * (speed / CarEngine.MilesPerHour);
            car.GetInput(1, pedal, pedal, 0);
            Assert.Equal(angle, front.SteerAngle, 0.1f);
            play.Advance(0.02f);
            Assert.Equal(brakes, front.BrakeTorque > 400);
        }
    }

    /// <summary>The brake locks the wheels, but not the gearbox: it has a gear for the speed when the pedal goes down again.</summary>
    [Fact]
    public void PullsAtOnceAfterItHasBraked()
    {
        using var play = PlaySession.Open("Circuit");
        var car = play.World.Find<UiManager>()!.car[0];
        play.Hold(Key.W);
        play.AdvanceUntil(() => car.GetCurrentKPH() > 150, atMost: 25);
        play.Release(Key.W);
        play.Hold(Key.S);
        play.Advance(0.7f);
        Assert.InRange(car.GetCurrentGear(), 2, 4);
        float speed = car.GetCurrentMPS();
        play.Release(Key.S);
        play.Hold(Key.W);
        play.Advance(1);
        Assert.True(car.GetCurrentMPS() > speed);
    }

    /// <summary>Its tail hangs out as long as one pulls, and doesn't overtake its nose.</summary>
    [Fact]
    public void AHandbrakeTurnCanBeHeld()
    {
        using var play = PlaySession.Open("Circuit");
        var car = play.Find<UiManager>().car[0].Object.Get<RoadCar>();
        play.Hold(Key.W);
        play.AdvanceUntil(() => car.speed > 100, atMost: 25);
        play.Hold(Key.D);
        play.Hold(Key.Space);
        play.Advance(0.7f);
        for (int i = 0; i < 6; i++, play.Advance(0.1f)) Assert.InRange(car.SlipAngle, -55, -25);
    }

    /// <summary>Also where the road leans.</summary>
    [Fact]
    public void WhoeverStandsStaysWhereHeIs()
    {
        using var play = PlaySession.Open("Circuit");
        play.Advance(12);
        var car = play.Find<UiManager>().car[0];
        for (int at = 100; at < 1860; at += 220)
        {
            PutOnTrack(play, at);
            car.Object.Get<Body>().Velocity = Vector3.Zero;
            play.Advance(2);
            var rests = car.Transform.Position;
            play.Advance(4);
            Assert.InRange(Vector3.Distance(rests, car.Transform.Position), 0, 0.1f);
        }
    }

    /// <summary>Heavy wheels that spin in sand would go on for seconds in the last gear, while the car crawls.</summary>
    [Fact]
    public void SpinningWheelsDontDeceiveTheGearbox()
    {
        using var play = PlaySession.Open("Circuit");
        var car = play.Find<UiManager>().car[0];
        play.Hold(Key.W);
        play.AdvanceUntil(() => car.GetCurrentKPH() > 30, atMost: 16);
        foreach (var wheel in car.Object.Get<RoadCar>().Wheels.Skip(2)) wheel.Road.Spin = 130;
        play.Advance(1);
        Assert.InRange(car.GetCurrentGear(), 0, 2);
        Assert.True(car.GetCurrentKPH() > 40);
    }

    /// <summary>What was bought for the wheels is seen on all four, and only on the player's car.</summary>
    [Fact]
    public void ARaceCarWearsItsOwnStanceAndRivalsTheirs()
    {
        using var play = PlaySession.Open("Circuit");
        Saved.Set("010" + SavedKeys.CurrentCamberValue, 12f);
        play.Restart();
        play.Advance(0.5f);
        var race = play.World.Find<UiManager>()!;
        Assert.All(race.car[0].Object.Get<RoadCar>().Wheels, static wheel => Assert.Equal(12, wheel.camber, 0.01f));
        Assert.All(race.car[1].Object.Get<RoadCar>().Wheels, static wheel => Assert.True(wheel.camber < 6));
    }

    /// <summary>In each car one sees both dials from the seat, and their needles move.</summary>
    [Theory]
    [InlineData("010"), InlineData("020"), InlineData("030"), InlineData("040"), InlineData("050"), InlineData("060"), InlineData("070")]
    [InlineData("080")]
    public void InstrumentsAreReadFromTheSeat(string car)
    {
        using var play = PlaySession.Open("Circuit");
        Saved.Set(SavedKeys.CurrentCarID, car);
        play.Restart();
        var race = play.Find<UiManager>();
        while (race.car[0].interiorActive == 0) race.NextCamera();
        play.Advance(0.1f);
        var (dials, eye) = (play.Find<Instruments>(), play.World.Find(UiManager.DriverCamera)!.Get<Camera>());
        foreach (var needle in (Transform[])[dials.SpeedNeedle, dials.RevNeedle])
        {
            var seen = eye.ToPicture(needle.Position);
            Assert.True(seen is { X: > 0 and < 1, Y: > 0.02f and < 0.5f, Z: > 0 }, $"{seen}");
        }
        var (slow, idle) = (dials.SpeedNeedle.LocalRotation, dials.RevNeedle.LocalRotation);
        race.car[0].Object.Get<Body>().Velocity = race.car[0].Transform.Forward * 30;
        play.Hold(Key.W);
        play.Advance(0.3f);
        Assert.True(MathF.Abs(Quaternion.Dot(slow, dials.SpeedNeedle.LocalRotation)) < 0.95f);
        Assert.True(MathF.Abs(Quaternion.Dot(idle, dials.RevNeedle.LocalRotation)) < 0.95f);
    }

    /// <summary>Wherever the track has some, with the gas down: nobody overtakes through it.</summary>
    [Fact]
    public void GravelStopsACar()
    {
        using var play = PlaySession.Open("Circuit");
        play.AdvanceUntil(() => play.World.Find<UiManager>()!.running, atMost: 20);
        play.Hold(Key.W);
        var (car, rows) = (TheManager.carObject.Transform, CircuitFile.Read().Ground);
        int row = Array.FindIndex(rows, static row => row[18] == 0 && row[19] > 0);
        Vector3 At(int row) => Vector3.Lerp(new(rows[row].AsSpan(0, 3)), new(rows[row].AsSpan(3, 3)), 0.6f);
        var way = (At(row + 1) - At(row)).Normalized;
        car.Place(At(row) + Vector3.UnitY * 0.2f, Rotations.Looking(way)!.Value);
        car.Object.Get<Body>().Velocity = way * 35;
        play.Advance(1);
        Assert.InRange(TheManager.kerv_controller.speed, 60, 112);
    }

    /// <summary>From the last place of the grid it had put him onto the line, before everybody else.</summary>
    [Fact]
    public void TheWayBackOvertakesNobodyOnTheGrid()
    {
        using var play = PlaySession.Open("Circuit");
        var race = play.World.Find<UiManager>()!;
        play.AdvanceUntil(() => race.running, atMost: 30);
        var (car, place) = (race.car[0].Transform, race.Place);
        var (from, ahead) = (car.Position, car.Forward);
        for (int press = 0; press < 2; press++)
        {
            play.Tap(Key.R);
            play.Advance(0.1f);
        }
        Assert.True(Vector3.Dot(car.Position - from, ahead) < 1 && race.Place >= place);
    }

    /// <summary>"Brake!" is only said where one has to.</summary>
    [Theory]
    [InlineData(690, "Hairpin", "Brake!"), InlineData(110, "Bend", "Ease off!"), InlineData(1750, null, "")]
    public void TheNextBendIsToldInTime(float way, string? how, string warning)
    {
        using var play = PlaySession.Open("Circuit");
        play.Advance(11.5f);
        var car = play.Find<UiManager>().car[0];
        PutOnTrack(play, way);
        play.Advance(0.2f);
        var sign = play.Find<BendSign>();
        Assert.Equal(how, sign.Alpha == 0 ? null : sign.Object.FindBelow<Text>()!.Value.Split(' ')[0]);
        if (how == null) return;
        car.Object.Get<Body>().Velocity = car.Transform.Forward * 40;       // as fast as one comes there
        play.Advance(0.15f);
        Assert.StartsWith(warning, sign.Object.FindBelow<Text>()!.Value);
    }

    /// <summary>It stayed lit all along the bends that he took cleanly, and came on when he was in them.</summary>
    [Fact]
    public void WhoeverGetsRoundABendIsWarnedBeforeItAndNotInIt()
    {
        using var play = PlaySession.Open("Circuit");
        var (race, sign) = (play.Find<UiManager>(), play.Find<BendSign>());
        var driver = new KeyboardDriver(play, race);
        float before = 0, longest = 0;
        for (float inBend = 0; race.lap < 2; longest = MathF.Max(longest, inBend))
        {
            driver.Drive();
            string words = sign.IsWarning ? sign.Object.FindBelow<Text>()!.Value : "";
            bool isAhead = words.EndsWith(" m", StringComparison.Ordinal);
            if (isAhead) before += 1 / 60f;
            inBend = !isAhead && words.StartsWith("Ease off", StringComparison.Ordinal) ? inBend + 1 / 60f : 0;
        }
        Assert.True(longest < 2 && before > 6, $"{longest} {before}");
    }

    /// <summary>Nobody looks for these keys in a race.</summary>
    [Fact]
    public void TheGridNamesHandbrakeAndNitro()
    {
        using var play = PlaySession.Open("Circuit");
        var race = play.Find<UiManager>();
        play.AdvanceUntil(IsTold, atMost: 10);
        Assert.False(race.running);
        play.AdvanceUntil(() => race.running, atMost: 10);
        play.Advance(0.1f);
        Assert.False(IsTold());

        bool IsTold() => play.FindAll<Text>().Exists(static text => text.IsActive && text.Value.StartsWith("Nitro, for", StringComparison.Ordinal));
    }

    /// <summary>In a close field the large number and the list say the same in each picture, and gaps grow or shrink, but don't jump.</summary>
    [Fact]
    public void PlacesAgreeAndGapsAreSteady()
    {
        using var play = PlaySession.Open("Circuit");
        var race = play.World.Find<UiManager>()!;
        var (driver, clock, list) = (new KeyboardDriver(play, race, 0.85f), play.World.Find<RaceClock>()!, play.Find<RivalList>());
        var lines = race.car.Select((_, place) => list.Object.Children[place].Children).ToArray();
        float[] before = new float[race.car.Length];
        for (int frame = 0; clock.Time < 50; frame++)
        {
            driver.Drive();
            Assert.True(!race.running || lines[race.Place - 1][1].Get<Text>().Value == "You", $"{race.Place} at {clock.Time}");
            if (clock.Time < 15 || frame % 6 != 0) continue;
            for (int i = 1; i < before.Length; i++)
            {
                float gap = clock.Gap(0, i) - clock.Gap(i, 0);
                // A tenth of a second, and more where one of them has crawled and the other flies.
                if (before[i] != 0) Assert.InRange(gap - before[i], -0.2f, 0.2f);
                before[i] = gap;
            }
        }
    }

    /// <summary>However the others drive on after the line, they keep their places and gaps, and who is left out there learns how to leave.</summary>
    [Fact]
    public void WhoStaysBehindIsToldThatTheOthersAreIn()
    {
        using var play = PlaySession.Open("Circuit");
        var (race, sign) = (play.Find<UiManager>(), play.Find<RaceScreen>().OthersAreIn);
        play.Advance(12);
        for (int i = 1; i < 4; i++)
        {
            Assert.False(sign.IsShown);
            race.carControl[i]._progressDistance = race.totalLaps * TrackManager.LapLength + 1;
            play.Advance(2);
        }
        race.carControl[3]._progressDistance += 500;
        play.Advance(0.5f);
        Assert.True(sign.IsShown);
        var lines = play.Find<RivalList>().Object.Children;
        Assert.Equal("Magenta , Sol +2.0, Count Velour +4.0", string.Join(", ", Enumerable.Range(0, 3).Select(place => $"{Word(place, 1)} {Word(place, 3)}")));
        play.Tap(Key.Escape);
        play.Advance(0.2f);
        Assert.True(play.Find<RacePause>().IsShown);

        string Word(int place, int part) => lines[place].Children[part].Get<Text>().Value;
    }

    [Fact]
    public void WhoIsTurnedRoundIsToldAndPutBack()
    {
        using var play = PlaySession.Open("Circuit");
        var race = play.World.Find<UiManager>()!;
        var (car, sign) = (race.car[0].Transform, play.World.Find<WayBack>()!.sign);
        play.Hold(Key.W);
        play.Advance(16);
        play.Release(Key.W);
        Assert.False(sign.IsShown);
        var way = car.Forward;
        car.Place(car.Position - way * 20 + Vector3.UnitY, Rotations.Looking(-way)!.Value);
        play.Advance(3);
        Assert.True(sign.IsShown);
        float come = race.carControl[0]._progressDistance;
        play.Tap(Key.R);
        play.Advance(1);
        Assert.True(Vector3.Dot(car.Forward, way) > 0.9f && !sign.IsShown);
        Assert.InRange(race.carControl[0]._progressDistance, come, come + 3);
    }

    /// <summary>Behind the hairpin, into which he had flown, he was put down two seconds before a careful driver came there.</summary>
    [Theory]
    [InlineData(750), InlineData(780), InlineData(790)]
    public void TheWayBackIsNoShortCut(float givesUp)
    {
        Assert.True(Needs(givesUp) > Needs(float.MaxValue) + 1);

        static float Needs(float givesUp)
        {
            using var play = PlaySession.Open("Circuit");
            play.AdvanceUntil(() => play.Find<UiManager>().running, atMost: 20);
            var race = play.Find<UiManager>();
            foreach (var rival in race.car[1..]) rival.Object.IsOn = false;
            var track = race.carControl[0];
            var (place, way) = track._waypointManager.GetRoutePoint(track._progressDistance = 590);
            race.car[0].Transform.Place(place + Vector3.UnitY * 0.2f, Rotations.Looking(way)!.Value);
            race.car[0].Object.Get<Body>().Velocity = way * 30;
            double begins = play.Clock.GameTime;
            if (givesUp < float.MaxValue)
            {
                play.Hold(Key.W);
                play.AdvanceUntil(() => track._progressDistance > givesUp, atMost: 10);
                play.Tap(Key.R);
            }
            var driver = new KeyboardDriver(play, race, 0.6f);
            while (track._progressDistance < 860 && play.Clock.GameTime < begins + 40) driver.Drive();
            return (float)(play.Clock.GameTime - begins);
        }
    }

    [Fact]
    public void WhoeverIsPutBackWhileHeReversesDoesntRollOn()
    {
        using var play = PlaySession.Open("Circuit");
        var race = play.Find<UiManager>();
        play.AdvanceUntil(() => race.running, atMost: 20);
        play.Hold(Key.S);
        play.AdvanceUntil(() => race.car[0].GetCurrentMPS() < -8, atMost: 15);
        play.Release(Key.S);
        play.Hold(Key.W);
        play.Tap(Key.R);
        for (int i = 0; i < 60; i++)
        {
            play.Advance(1 / 60f);
            Assert.True(race.car[0].GetCurrentMPS() > -0.1f);
        }
    }

    [Theory]
    [InlineData(0, 0, 0), InlineData(50, 50, 0), InlineData(100, 100, 0), InlineData(150, 100, 50), InlineData(399, 0, 1), InlineData(-1, 0, 1)]
    [InlineData(400, 0, 0), InlineData(1050, 50, 100)]
    public void ARouteGoesRound(float distance, float x, float z)
    {
        using var play = PlaySession.Open(Square(smooth: false, new(0, 0, 0), new(100, 0, 0), new(100, 0, 100), new(0, 0, 100)));
        var found = play.World.Find<WaypointManager>()!.GetRoutePosition(distance);
        Assert.True(Vector3.Distance(found, new(x, 0, z)) < 0.01f, $"{found}");
    }

    [Fact]
    public void ASmoothRoutePassesItsMarkersAndEvenNoneFails()
    {
        using (var play = PlaySession.Open(Square(smooth: true, new(0, 0, 0), new(100, 0, 0), new(100, 0, 100), new(0, 0, 100))))
        {
            var track = play.World.Find<WaypointManager>()!;
            Assert.True(Vector3.Distance(track.GetRoutePosition(200), new(100, 0, 100)) < 0.01f);
            Assert.True(track.GetRoutePosition(150).X > 101);
            Assert.True(track.GetRoutePoint(399.95f).direction.Length() > 0.99f);
        }
        using var empty = PlaySession.Open(Square(smooth: true, new Vector3(5, 0, 0)));
        Assert.Equal(new(5, 0, 0), empty.World.Find<WaypointManager>()!.GetRoutePosition(70));
    }

    /// <summary>The player's own car, some metres to the right of the middle.</summary>
    /// <returns>The way of the road there.</returns>
    static Vector3 PutOnTrack(PlaySession play, float at, float aside = 0)
    {
        var race = play.Find<UiManager>();
        var (place, way) = race.carControl[0]._waypointManager.GetRoutePoint(race.carControl[0]._progressDistance = at);
        race.car[0].Transform.Place(place + new Vector3(way.Z, 0, -way.X) * aside + Vector3.UnitY * 0.1f, Rotations.Looking(way)!.Value);
        return way;
    }

    /// <summary>With wheels that turn as fast, or they would brake it at once.</summary>
    static void Roll(CarEngine car, Vector3 velocity)
    {
        car.Object.Get<Body>().Velocity = velocity;
        foreach (var wheel in car.Object.Get<RoadCar>().Wheels) wheel.Road.Spin = velocity.Length() / wheel.Road.Radius;
    }

    static SceneObject Square(bool smooth, params Vector3[] corners)
    {
        var track = new SceneObject("Track");
        var markers = corners.Select(static corner => new SceneObject("Marker", corner)).ToArray();
        foreach (var marker in markers) track.Add(marker);
        track.Add(new WaypointManager { smoothNodes = smooth, Waypoints = [.. markers.Select(static marker => marker.Transform)] });
        return track;
    }
}
