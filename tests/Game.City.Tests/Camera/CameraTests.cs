/*
 * Checks how the camera follows the hero, turns, changes its modes and numbers, plays its effects
 * and finds a place among walls. Most tests run on a `FilmSet`, where they set the hero's place or
 * velocity themselves and `Run` may call a check for each picture; those that need him to run,
 * climb or swim by keys use a `HeroStage`, and one plays in the city. The stage is opened before
 * `CameraManager.Instance` is touched. Tests mostly let the view settle first, note what it shows,
 * then disturb it and compare.
 */
using Game.Character.CameraEffects;
using Game.Character.Modes2;

namespace Game.Tests;

public sealed class CameraTests
{
    /// <summary>At 120 km/h a camera that moved with the steps, or with the frames, would tremble by half a metre.</summary>
    [Theory]
    [InlineData(Modes2.Type.ThirdPersonBig, 60)]
    [InlineData(Modes2.Type.ThirdPersonBig, 144)]
    [InlineData(Modes2.Type.ThirdPersonVehicle, 60)]
    [InlineData(Modes2.Type.ThirdPersonVehicle, 144)]
    [InlineData(Modes2.Type.Fly, 75)]
    public void StandsStillAgainstWhomItFollows(Modes2.Type mode, int framesPerSecond)
    {
        using var set = new FilmSet();
        CameraManager.Instance.SetMode(mode, fastTranslation: true);
        // 33 m/s are 119 km/h, which is 0.55 m a picture at 60 and 0.23 m at 144. An eye that
        // missed a single one of these moves would be far beyond the 5 mm allowed below.
        set.Hero.Velocity = new(0, 0, 33);
        set.Run(3, framesPerSecond);
        Vector3 Away() => set.Eye.Transform.Position - set.HeroInPicture;
        var before = Away();
        set.Run(0.5f, framesPerSecond, () =>
        {
            Assert.InRange(Vector3.Distance(before, Away()), 0, 0.005f);
            // The next picture is compared with this one, not with the first: a slow drift may
            // pass, a tremble may not.
            before = Away();
        });
    }

    /// <summary>After a victory the eye dived through the sea on its way home.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoIsPutElsewhereIsSeenThereAtOnce(bool glides)
    {
        using var set = new FilmSet();
        set.Run(2);
        // Without `fastTranslation` the change of mode takes its time, so the hero is moved away
        // while the eye is still gliding.
        if (glides) CameraManager.Instance.SetMode(Modes2.Type.Fly, fastTranslation: false);
        set.Run(0.1f);
        set.Hero.Transform.Position = new(300, -40, 500);
        // The limits hold from the first check on. An eye that travelled the more than 500 metres
        // to him would be outside them on its way.
        set.Run(0.5f, each: () => Assert.InRange(Vector3.Distance(set.Eye.Transform.Position, set.Hero.Transform.Position), 1, 7));
    }

    [Theory]
    [InlineData(30)]
    [InlineData(144)]
    public void TheSameSwipeTurnsItTheSameWay(int framesPerSecond)
    {
        using var set = new FilmSet();
        set.Run(1.5f);
        // The longer side is fixed at 1600, so that the swipe from 600 to 1000 is a quarter of it.
        set.Play.World.Screen.Resize(1600, 900);
        float before = set.Heading;
        for (int x = 600; x <= 1000; x += 2)
        {
            set.World.Input.ReportFinger(1, new(x, 300), isDown: true);
            // The finger reports every 2 pixels, but pictures come more rarely: at 30 the divisor
            // is 400 / 15 = 26, which gives 15 pictures during the swipe, and at 144 it is 400 /
            // 72 = 5, which gives 41. Several reports therefore fall into one picture, and none of
            // them may get lost.
            if (x % (2 * 200 / (framesPerSecond / 2)) == 0) set.World.RunFrame(1f / framesPerSecond);
        }
        // Takes in what was reported after the last picture of the loop: at 30 that one came at
        // 988, and the finger went on to 1000.
        set.World.RunFrame(1f / framesPerSecond);
        // 8 radians for the whole longer side, so 2 radians here, or 114.6 degrees.
        float turned = 8 * 0.25f * Angles.ToDegrees;        // a quarter of the longer side
        Assert.Equal(turned, Angles.Between(before, set.Heading), tolerance: 0.5f);
    }

    /// <summary>He looks for his next wall while the line pulls him to this one. The view used to swing back before he could throw it there.</summary>
    [Theory]
    [InlineData(0.05f)]
    [InlineData(0.6f)]
    public void WhoLooksAboutOnTheLineGoesOnLookingThere(float afterTheThrow)
    {
        using var stage = new HeroStage(things: () => [HeroStage.Block(new(0, 0, 100), new(60, 80, 4))]);
        var (play, manager, hero) = (stage.Play, CameraManager.Instance, stage.Hero);
        play.Advance(0.5f);
        // A negative X looks up, here by 20 degrees, so that the line goes to the wall well above
        // the ground.
        manager.CutTo(Rotations.FromAngles(new(-20, 0, 0)));
        play.Hold(Key.W);
        play.Hold(Key.LeftShift);
        play.Advance(0.5f);
        play.Tap(Key.R);
        play.Advance(afterTheThrow);
        // He turns the view while he is being pulled: 12 pictures of 30 units each. The range
        // below makes sure that the mouse was heeded at all, before the test asks whether the view
        // stays.
        for (int picture = 0; picture < 12; picture++)
        {
            play.World.Input.ReportMouse(default, new(30, 0));
            play.Advance(1 / 60f);
        }
        float look = Angles.Heading(manager.Ahead);
        Assert.InRange(look, 40, 65);
        // Checked in each picture of the flight until he hangs on the wall, as a view that swung
        // away and came back would look right at the end.
        play.AdvanceUntil(() =>
        {
            Assert.Equal(look, Angles.Heading(manager.Ahead), tolerance: 1);
            return hero.Get<AnimationController>().IsWallClimbing;
        }, atMost: 5);
    }

    /// <summary>Whoever leaps off a roof looks down for a place to land. The view climbed back to the horizon by itself, though his hand lay on the mouse.</summary>
    /// <param name="turns">Seconds after he has leapt.</param>
    /// <param name="roof">In metres. From the higher one he glides.</param>
    [Theory, InlineData(0.3f, 22), InlineData(0.3f, 120), InlineData(2.5f, 120)]
    public void WhoLooksDownInALeapGoesOnLookingThere(float turns, float roof)
    {
        // The block is as high as the stage, so he begins on its roof, and it ends at z = 4, where
        // he runs off.
        using var stage = new HeroStage(height: roof, things: () => [HeroStage.Block(new(0, 0, -6), new(20, roof, 20))]);
        var (play, manager, hero) = (stage.Play, CameraManager.Instance, stage.Hero.Get<AnimationController>());
        play.Advance(0.5f);
        play.Hold(Key.W);
        play.Advance(0.3f);
        play.Hold(Key.Space);
        play.AdvanceUntil(() => !hero.AnimOnGround, atMost: 3);
        // The look down comes either just after the leap or, with 2.5 s, well into the glide from
        // the higher roof.
        play.Advance(turns);
        play.World.Input.ReportMouse(default, new(0, 130));
        play.Advance(0.1f);
        float look = manager.Ahead.Y;
        // `Ahead` has length 1, so its Y is the sine of the angle: the mouse has to bring the view
        // between 12 and 30 degrees below the horizon.
        Assert.InRange(look, -0.5f, -0.2f);
        play.AdvanceUntil(() =>
        {
            Assert.Equal(look, manager.Ahead.Y, tolerance: 0.02f);
            return hero.AnimOnGround;
        }, atMost: 12);
        // Landing must not lift the view either, nor the two seconds after it.
        play.Advance(2);
        Assert.Equal(look, manager.Ahead.Y, tolerance: 0.02f);
    }

    /// <summary>Whoever stepped aside before an old machine had her behind him a second later.</summary>
    [Fact]
    public void WhoStepsAsideWithAMouseGoesOnLookingThere()
    {
        using var stage = new HeroStage();
        stage.Play.Advance(2);
        var look = CameraManager.Instance.Ahead;
        stage.Play.Hold(Key.D);
        stage.Play.Hold(Key.LeftShift);
        stage.Play.Advance(3);
        // Both directions have length 1, so a product of at least 0.999 means that they differ by
        // no more than about 2.6 degrees, up or down as well as sideways.
        Assert.Equal(1, Vector3.Dot(look, CameraManager.Instance.Ahead), tolerance: 0.001f);
    }

    /// <summary>He flew in a circle over the pier until he fell onto it.</summary>
    [Fact]
    public void WhoeverSteersAsideInAFallGetsThere()
    {
        using var stage = new HeroStage();
        stage.Play.Advance(0.5f);
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(new(0, 400, 0), Quaternion.Identity);
        stage.Play.Advance(1.5f);
        stage.Play.Hold(Key.D);
        stage.Play.Advance(4);
        // Four seconds aside at 7 to 15 m/s on average. Whoever flew in a circle would come back
        // towards X = 0 and stay below 28.
        Assert.InRange(stage.Hero.Transform.Position.X, 28, 60);
    }

    [Fact]
    public void AHeroWhoFallsStaysInThePictureWhileTheModeChanges()
    {
        using var set = new FilmSet();
        set.Hero.Velocity = new(0, -20, 10);
        set.Run(1.5f);
        CameraManager.Instance.SetMode(Modes2.Type.Fly, fastTranslation: false);
        // A point one metre above his feet keeps between 15 and 70 per cent of the picture's
        // height during the whole change, though he drops 20 metres each second.
        set.Run(1.2f, each: () => Assert.InRange(set.Eye.ToPicture(set.HeroInPicture + Vector3.UnitY).Y, 0.15f, 0.7f));
    }

    [Fact]
    public void AimingBeginsSoftlyAndReturnsFromWhereverItWas()
    {
        using var set = new FilmSet();
        set.Run(1);
        var numbers = set.Numbers;
        (numbers.Transitions["Default"], numbers.Transitions["Aim"]) = (0.25f, 0.25f);
        numbers.SetFloat("Default", "FOV", 60);
        numbers.SetFloat("Aim", "FOV", 40);
        // Lets the eye take on the 60 degrees first, from which the change to 40 is measured.
        set.Run(0.1f);

        float[] widths = new float[8];
        set.Mode.SetCameraConfigMode("Aim");
        for (int frame = 0; frame < widths.Length; frame++)
        {
            set.Run(0.01f);
            widths[frame] = set.Eye.FieldOfView;
        }
        // The way from 60 to 40 is taken in steps: 3 degrees are gone after the first, 13.3 after
        // the fourth and all 20 after the eighth. A leap would show 40 at once.
        Assert.Equal([57, 46.7f, 40], [widths[0], widths[3], widths[7]], static (a, b) => MathF.Abs(a - b) < 0.1f);

        // Turning back begins at the width that the eye has now, about 40, not at the 60 of the
        // mode it goes to. Aiming again a moment later has to begin there too: from 60 its first
        // step would show 57.
        set.Mode.SetCameraConfigMode("Default");
        set.Run(0.01f);
        Assert.InRange(set.Eye.FieldOfView, 40, 44);
        set.Mode.SetCameraConfigMode("Aim");
        set.Run(0.01f);
        Assert.InRange(set.Eye.FieldOfView, 40, 44);
    }

    [Theory]
    [InlineData(Key.D, 90)]
    [InlineData(Key.S, 180)]
    public void AHeroWhoWalksAsideOrTowardsItIsNotChasedInCircles(Key key, float way)
    {
        using var set = new FilmSet();
        // The type is checked, and the result gives access to the numbers of the automatic return,
        // which are set here so that it is surely on and begins after a known time.
        var behind = Assert.IsType<ThirdPersonCameraModeBIG>(set.Mode);
        (behind.AutoReset, behind.AutoResetTimeout, behind.AutoResetSpeed) = (true, 1, 1);
        set.Run(1.2f);
        set.World.Input.ReportMouse(default, new(100, 0));
        set.Play.Hold(key);
        // His facing hangs on the view, so it is 90 or 180 degrees away from it in each picture. A
        // camera that tried to get behind him would never arrive and would circle for as long as
        // he walks.
        set.Run(3, each: () => set.Hero.Transform.Rotation = Rotations.About(Vector3.UnitY, set.Heading + way));     // he faces where he walks
        // The mouse has turned the view a little before he set off, and that turn may stay.
        // Anything beyond 40 degrees would be the chase.
        Assert.InRange(set.Heading, 0, 40);
        set.Play.Release(key);
        // With the key released nobody sets his facing any more. Now the place behind him stands
        // still, and the automatic return has to reach it.
        set.Run(2);
        Assert.Equal(0, Angles.Between(Angles.Heading(set.Hero.Transform.Forward), set.Heading), tolerance: 6);
    }

    [Fact]
    public void ALeapThatIsSteeredAsideEndsWhereHeLooked()
    {
        using var stage = new HeroStage();
        var play = stage.Play;
        play.Advance(1);
        play.Hold(Key.Space);
        play.Advance(1);
        play.Release(Key.Space);
        // He leaps when Space is let go, after a second of holding it. The direction is taken once
        // he is in the air, before he steers.
        play.Advance(0.3f);
        var ahead = play.World.Graphics.MainCamera!.Transform.Forward;
        play.Hold(Key.D);
        play.Advance(1.5f);
        // Only the heading counts: `Level` leaves out the rise and fall of the view, which a leap
        // may change.
        Assert.InRange(Angles.Between(ahead.Level, play.World.Graphics.MainCamera.Transform.Forward.Level), 0, 2);
    }

    // ---- effects -------------------------------------------------------------------------------------------------------

    [Theory]
    [InlineData(5, 1)]
    [InlineData(30, 2)]
    public void ALandingDipsAndSettles(float speed, float deepest)
    {
        using var set = new FilmSet();
        set.Run(1.5f);
        var fall = EffectManager.Instance!.Create<Fall>();
        fall.ImpactVelocity = speed;
        fall.Play();
        // Read after `Play` but before the next picture, so `rest` is still the height without the
        // effect.
        float rest = set.Eye.Transform.Position.Y, lowest = rest;
        set.Run(1.5f, each: () => lowest = MathF.Min(lowest, set.Eye.Transform.Position.Y));
        Assert.InRange(rest - lowest, 0.05f, deepest);
        // The dip has to be over after 1.5 s and leave nothing behind. Even a small remainder
        // would add up from landing to landing.
        Assert.Equal(rest, set.Eye.Transform.Position.Y, tolerance: 0.001f);

        EffectManager.Instance.Create<Stomp>().Play();          // nobody has given it a weight
        set.Run(0.5f);
        Assert.Equal(rest, set.Eye.Transform.Position.Y, tolerance: 0.001f);
    }

    [Fact]
    public void TenSprintsLeaveTheViewWhereItWas()
    {
        using var set = new FilmSet();
        set.Run(1.5f);
        var (rest, shake, most) = (set.Eye.Transform.Rotation, EffectManager.Instance!.Create<SprintShake>(), 0f);
        // It goes on until `Stop` is called, so the stop may come at any point of a swing, and the
        // view has to come back from there.
        shake.Loop = true;
        for (int sprint = 0; sprint < 10; sprint++)
        {
            shake.Play();
            set.Run(1.4f, each: () => most = MathF.Max(most, Rotations.Between(rest, set.Eye.Transform.Rotation)));
            shake.Stop();
            set.Run(0.6f);
        }
        // The lower limit shows that there was a shake to come back from. Without it an effect
        // that did nothing would pass.
        Assert.InRange(most, 0.05f, 2);
        // The whole of ten sprints may leave 0.02 degrees: if each left the same bit in the same
        // direction, that would be 0.002 for one.
        Assert.Equal(0, Rotations.Between(rest, set.Eye.Transform.Rotation), tolerance: 0.02f);
    }

    // ---- numbers -------------------------------------------------------------------------------------------------------

    [Fact]
    public void SavedNumbersComeBackAndBrokenOnesChangeNothing()
    {
        using var set = new FilmSet();
        string file = Path.GetTempFileName();
        try
        {
            var numbers = set.Numbers;
            numbers.SetFloat("Aim", "FOV", 33);
            numbers.AddMode("Balcony");
            numbers.Serialize(file);
            // Both changes come after the saving: a number is altered and a mode deleted, so
            // reading the file has to set the one back and bring the other in again.
            numbers.SetFloat("Aim", "FOV", 44);
            numbers.DeleteMode("Balcony");
            numbers.Deserialize(file);
            Assert.Equal(33, numbers.GetFloat("Aim", "FOV"));
            Assert.True(numbers.SetCameraMode("Balcony"));

            // The text breaks off in the middle. Reading it must not throw but leave an error in
            // the log, and the numbers that were read before have to survive it whole.
            File.WriteAllText(file, "{\"Aim\":");
            numbers.Deserialize(file);
            Assert.Contains(set.Play.Log, static line => line.Level == LogLevel.Error);
            Assert.Equal(33, numbers.GetFloat("Aim", "FOV"));
        }
        finally
        {
            File.Delete(file);
        }
    }

    [Fact]
    public void AVolumeUndoesItsChangeAlsoWhenTheHeroDrivesAway()
    {
        var zone = new SceneObject("Zone")
        {
            new BoxCollider(4, 4, 4) { IsTrigger = true },
            new CameraEvent
            {
                Type = EventType.ConfigParam, StringParam0 = "FOV", ConfigParamValueType = Config.ConfigValue.Range, ConfigParamFloat = 90,
                SmoothFloatParams = true,
                SmoothTimeout = 1, RestoreOnExit = true,
            },
        };
        // The marker stands for whoever enters: it carries the `CameraTrigger` and begins at z =
        // 20, far outside the zone, which reaches 2 metres from the origin.
        using var set = new FilmSet(zone, new SceneObject("Marker", position: new(0, 0, 20), layer: Layers.Character)
        {
            new Body { IsKinematic = true }, new SphereCollider(0.5f), new CameraTrigger(),
        });
        set.Run(1.5f);
        // `Numbers` gives those of the mode that is on, so the ones on foot are kept here, before
        // he gets into the car.
        var (onFoot, marker) = (set.Numbers, set.World.Find("Marker")!.Transform);
        float usual = onFoot.GetFloat("FOV");
        marker.Position = default;
        // Longer than the `SmoothTimeout` of 1 s, so the number has arrived at 90 when it is
        // checked.
        set.Run(1.2f);
        Assert.Equal(90, set.Eye.FieldOfView, tolerance: 0.1f);

        set.Drive(0);
        float inCar = set.Numbers.GetFloat("Default", "FOV");
        // He leaves the place while the car's numbers are in use. What was changed on foot has to
        // be undone in the numbers on foot, and those of the car must not get the old value of the
        // others.
        marker.Position = new(0, 0, 20);
        set.Run(1.2f);
        Assert.Equal(inCar, set.Numbers.GetFloat("Default", "FOV"));
        Assert.Equal(usual, onFoot.GetFloat("Default", "FOV"), tolerance: 0.001f);
    }

    /// <summary>He drives through it, gets out and walks back, all while its numbers are still on their way. He used to be seen from as far as a car ever after.</summary>
    [Fact]
    public void APlaceThatIsLeftByCarAndEnteredOnFootUndoesBoth()
    {
        var zone = new SceneObject("Zone")
        {
            new BoxCollider(4, 4, 4) { IsTrigger = true },
            new CameraEvent
            {
                Type = EventType.ConfigParam, StringParam0 = "Distance", ConfigParamValueType = Config.ConfigValue.Range, ConfigParamFloat = 5.5f,
                SmoothFloatParams = true, SmoothTimeout = 1, RestoreOnExit = true,
            },
        };
        using var set = new FilmSet(zone, new SceneObject("Marker", position: new(0, 0, 20), layer: Layers.Character)
        {
            new Body { IsKinematic = true }, new SphereCollider(0.5f), new CameraTrigger(),
        });
        set.Run(1.5f);
        var (onFoot, marker) = (set.Numbers, set.World.Find("Marker")!.Transform);
        set.Drive(0);
        var inCar = set.Numbers;
        var usual = (onFoot.GetFloat("Default", "Distance"), inCar.GetFloat("Default", "Distance"));
        // If both were equal, a value put back into the wrong mode would go unnoticed.
        Assert.NotEqual(usual.Item1, usual.Item2);
        // In and out by car, then in and out on foot. Each step lasts 0.5 s, half of the
        // `SmoothTimeout`, so the next one finds the distance still under way; a value noted at
        // that moment as the usual one would stay for good.
        foreach (var (mode, z) in ((Modes2.Type, float)[])[(Modes2.Type.ThirdPersonVehicle, 0), (Modes2.Type.ThirdPersonVehicle, 20), (Modes2.Type.ThirdPersonBig, 0), (Modes2.Type.ThirdPersonBig, 20)])
        {
            CameraManager.Instance.SetMode(mode, fastTranslation: true);
            marker.Position = new(0, 0, z);
            set.Run(0.5f);
        }
        set.Run(1.2f);
        // Compared without a tolerance: both modes have to get back exactly what they had.
        Assert.Equal(usual, (onFoot.GetFloat("Default", "Distance"), inCar.GetFloat("Default", "Distance")));
    }

    /// <summary>An alley with a bend has a volume for each straight piece.</summary>
    [Fact]
    public void APlaceOfTwoVolumesEndsWithTheLastOne()
    {
        static SceneObject Volume(float z)
            => new("Volume", position: new(0, 0, z)) { new BoxCollider(4, 4, 4) { IsTrigger = true }, new CameraEventVolume() };
        // The event itself has no collider; its two volumes, at z from -2 to 2 and from 1 to 5,
        // report to it. They overlap, so that one is entered before the other is left.
        var alley = new SceneObject("Alley")
        {
            new CameraEvent
            {
                Type = EventType.ConfigParam, StringParam0 = "FOV", ConfigParamValueType = Config.ConfigValue.Range, ConfigParamFloat = 90,
                RestoreOnExit = true,
            },
            Volume(0), Volume(3),
        };
        using var set = new FilmSet(alley, new SceneObject("Marker", position: new(0, 0, 20), layer: Layers.Character)
        {
            new Body { IsKinematic = true }, new SphereCollider(0.2f), new CameraTrigger(),
        });
        set.Run(0.1f);
        float usual = set.Numbers.GetFloat("Default", "FOV");
        // In the first, in both, in the second alone, and outside. Leaving the first at z = 4 must
        // not undo the change, as he is still in the second.
        foreach (float z in (ReadOnlySpan<float>)[-1, 1.5f, 4, 20])
        {
            set.World.Find("Marker")!.Transform.Position = new(0, 0, z);
            set.Run(0.1f);
            Assert.Equal(z == 20 ? usual : 90, set.Numbers.GetFloat("Default", "FOV"));
        }
    }

    // ---- walls ---------------------------------------------------------------------------------------------------------

    /// <summary>Past house fronts, into corners, round lamp posts: whatever he looks at, nothing solid stands between his head and the eye.</summary>
    [Theory]
    [InlineData(Modes2.Type.ThirdPersonBig)]
    [InlineData(Modes2.Type.ThirdPersonVehicle)]
    public void NeverLooksThroughAWall(Modes2.Type mode)
    {
        // The house front is at x = 0.7, close beside his way along x = 0, so the eye meets it
        // whenever a swipe takes it to that side.
        using var set = new FilmSet(
            new("House", position: new(1.2f, 5, 20), layer: Layers.SimpleStaticObject) { new BoxCollider(1, 10, 60) },
            new("Corner", position: new(-4, 5, 42), layer: Layers.SimpleStaticObject) { new BoxCollider(12, 10, 1) });
        CameraManager.Instance.SetMode(mode, fastTranslation: true);
        var hits = new Hit[8];
        for (int swipe = 0; swipe < 12; swipe++)
        {
            // Six times half a second forwards at 6 m/s, then as often backwards at 4: the eye has
            // to find its way with him coming towards it too.
            set.Hero.Velocity = new(0, 0, swipe < 6 ? 6 : -4);
            float x = 500;
            set.Run(0.5f, each: () =>
            {
                set.World.Input.ReportFinger(1, new(x += swipe % 2 == 0 ? 25 : -25, 300), isDown: true);
                var head = set.HeroInPicture + Vector3.UnitY * 1.6f;
                var way = set.Eye.Transform.Position - head;
                // The ray is as long as the way from his head to the eye, so a wall behind the eye
                // doesn't count.
                bool isHidden = set.World.Physics.Queries.Ray(head, way, way.Length(), out _, Layers.Ground);
                Assert.False(isHidden, $"at {set.HeroInPicture}, eye at {set.Eye.Transform.Position}");
            });
            // The finger is lifted where it is. The next swipe begins at 500 again, and without
            // this the way back there would count as a swipe of its own.
            set.World.Input.ReportFinger(1, new(x, 300), isDown: false);
        }
    }

    /// <summary>His back to a house, in a lane, or with half his body in a wall: wherever he looks, there is a place for the eye.</summary>
    [Theory]
    [InlineData(0.35f, 20)]
    [InlineData(0.5f, 1)]
    [InlineData(-0.1f, 20)]
    public void AlwaysShowsHimFromOutsideTheWalls(float away, float lane)
    {
        // The fronts are at z = 0 and z = `lane`, so the free space is as wide as `lane`: with 1
        // it leaves him a single metre between two houses.
        using var set = new FilmSet(
            new("House", position: new(0, 10, -10), layer: Layers.SimpleStaticObject) { new BoxCollider(40, 20, 20) },
            new("Opposite", position: new(0, 10, lane + 10), layer: Layers.SimpleStaticObject) { new BoxCollider(40, 20, 20) });
        // He begins in the open and is then put to his place, which for -0.1 lies behind the front
        // of the house.
        set.Hero.Transform.Position = new(0, 0, 0.5f);
        set.Run(1.2f);
        set.Hero.Transform.Position = new(0, 0, away);
        set.Run(0.5f);
        for (int turn = 0; turn < 24; turn++)
        {
            set.Eye.Transform.Angles = new(9, turn * 15, 0);
            // The eye keeps 15 cm from both fronts in every picture, also while it turns. In the
            // narrow lane this leaves it z from 0.15 to 0.85.
            set.Run(0.6f, each: () => Assert.InRange(set.Eye.Transform.Position.Z, 0.15f, lane - 0.15f));
            var head = set.HeroInPicture + Vector3.UnitY * 1.6f;
            var seen = set.Eye.ToPicture(head);
            // It is not enough to be outside the walls: his head has to be in the picture, and
            // more than 65 cm away, lest the eye should sit in his hair.
            Assert.True(seen is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0.3f } && Vector3.Distance(set.Eye.Transform.Position, head) > 0.65f,
                $"looking to {turn * 15}: {seen}, eye at {set.Eye.Transform.Position}");
        }
    }

    /// <summary>Between two houses: the one that stands behind him gives way, and the view stays as he has turned it. What carries him stays.</summary>
    [Theory]
    [InlineData(0, 0.6f, 0, 1)]
    [InlineData(0, 0.6f, 180, 2)]
    [InlineData(10, -4, 0, 0)]
    [InlineData(10, 0.4f, 0, 0)]
    [InlineData(10, 0.4f, 50, 0)]
    public void AHouseGivesWayWhereThereIsNoRoom(float height, float north, float heading, int gone)
    {
        static StillHouse Room(int number, Vector3 middle) => new(number, middle + Vector3.UnitY, new(10, 6, 10), Quaternion.Identity);
        var (behind, before) = (new Vector3(0, 5, -10), new Vector3(0, 5, 11.2f));
        // The fronts are 1.2 m apart, at z = 0 and 1.2, and the roofs are 10 m high. The rooms
        // give the houses their numbers, 1 behind and 2 before him, by which `Opened` names them.
        using var set = new FilmSet(
            new("House", position: behind, layer: Layers.SimpleStaticObject) { new BoxCollider(20, 10, 20) },
            new("Opposite", position: before, layer: Layers.SimpleStaticObject) { new BoxCollider(20, 10, 20) },
            new("Street") { new StillBlock(new Box(new(-25, 0, -25), new(25, 9, 25)), []) { Rooms = [Room(1, behind), Room(2, before)] } });
        set.Hero.Transform.Position = new(0, height, north);
        set.Run(1.2f);
        // On a roof, looking up by 40 degrees takes the eye down towards what he stands on. That
        // is the case in which the house below him could wrongly be opened.
        set.Eye.Transform.Angles = new(height > 0 && heading == 0 ? -40 : 5, heading, 0);
        set.Run(1);
        // Looking to 0 he has house 1 behind the view, looking to 180 house 2. On the roofs
        // nothing may open.
        Assert.Equal(gone == 0 ? [] : [gone], set.Eye.Opened);
        Assert.Equal(0, Angles.Between(heading, set.Heading), tolerance: 1);
        // A house that is opened has to be of use: the eye gets its full distance. Where none is,
        // it stays above the roof.
        if (gone > 0) Assert.InRange(Vector3.Distance(set.Eye.Transform.Position, set.HeroInPicture + Vector3.UnitY * 1.6f), 2.5f, 4.5f);
        else Assert.InRange(set.Eye.Transform.Position.Y, height, height + 3);
    }

    /// <summary>With his back to a wall and on his way round, he stays in the picture, and it never jumps.</summary>
    [Fact]
    public void LooksRoundSoftlyWithAWallAtHisBack()
    {
        using var set = new FilmSet(new SceneObject("House", position: new(0, 10, -10), layer: Layers.SimpleStaticObject) { new BoxCollider(40, 20, 20) });
        set.Hero.Transform.Position = new(0, 0, 0.6f);
        set.Run(2);
        var (before, lost) = (set.Eye.Transform.Rotation, 0);
        set.Run(10, each: () =>
        {
            Assert.InRange(Rotations.Between(before, set.Eye.Transform.Rotation), 0, 4);
            before = set.Eye.Transform.Rotation;
            // Looks at a point 1.5 m above his feet, near his head. A few pictures without it are
            // forgiven at the end, since the eye has to change sides while he turns.
            if (set.Eye.ToPicture(set.HeroInPicture + Vector3.UnitY * 1.5f) is not { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0.5f }) lost++;
            set.World.Input.ReportMouse(default, new(1.6f, 0));
        });
        Assert.InRange(lost, 0, 6);
    }

    /// <summary>He has just landed before a wall, the view still glides, and he walks on: it leapt back by what it had turned aside.</summary>
    [Fact]
    public void WhoWalksOnWhileTheViewGlidesGoesWhereThePictureShows()
    {
        using var set = new FilmSet(new SceneObject("House", position: new(0, 10, -10), layer: Layers.SimpleStaticObject) { new BoxCollider(40, 20, 20) });
        set.Hero.Transform.Position = new(0, 0, 0.6f);
        set.Run(2);
        // With the wall at his back the picture shows another direction than the one he looks in.
        // At least 10 degrees of this are needed, or the test would have nothing that could leap.
        float aside = Angles.Between(Angles.Heading(CameraManager.Instance.Ahead), set.Heading);
        Assert.InRange(MathF.Abs(aside), 10, 90);
        CameraManager.Instance.SetMode(Modes2.Type.Fly, fastTranslation: false);
        set.Run(0.1f);
        var before = set.Eye.Transform.Rotation;
        // He sets off while the change of mode is under way. If the view dropped its turn aside
        // now, it would move by 10 degrees or more in one picture, and 4 are allowed.
        set.Play.Hold(Key.W);
        set.Run(0.3f, each: () =>
        {
            Assert.InRange(Rotations.Between(before, set.Eye.Transform.Rotation), 0, 4);
            before = set.Eye.Transform.Rotation;
        });
    }

    /// <summary>Whoever takes aim with his back to the wall of an arena stays in the picture: that wall gives way, and what he aims at isn't behind it.</summary>
    [Fact]
    public void LooksOverHisShoulderThroughTheWallBehindWhoeverAims()
    {
        using var set = new FilmSet(new SceneObject("Hall", position: new(0, 5, -2), layer: Layers.ComplexStaticObject) { new BoxCollider(40, 10, 4) });
        set.Hero.Transform.Position = new(0, 0, 0.6f);
        set.Run(1);
        // As long as he doesn't aim, the wall is left whole and the eye stays on his side of it.
        Assert.Null(set.Eye.Breach);
        set.Play.Hold(Key.MouseRight);
        set.Run(1);
        for (int turn = -60; turn <= 60; turn += 15)
        {
            set.Eye.Transform.Angles = new(5, turn, 0);
            set.Run(0.8f);
            var (head, eye) = (set.HeroInPicture + Vector3.UnitY * 1.6f, set.Eye.Transform.Position);
            Assert.True(set.Eye.ToPicture(head) is { X: > 0.05f and < 0.95f, Y: > 0 and < 1, Z: > 0.6f }, $"looking to {turn}: {set.Eye.ToPicture(head)}");
            // Either the eye is before the wall, whose front is at z = 0, or `Breach` is a plane
            // that parts the two: a point on the front lies on its negative side, his head on the
            // positive one. So the wall is cut away and he is not.
            Assert.True(eye.Z > 0 || set.Eye.Breach is { } wall && Plane.DotCoordinate(wall, new(0, 1, 0)) < 0 && Plane.DotCoordinate(wall, head) > 0);
        }
    }

    /// <summary>A wall comes to his back: the eye finds its place beside him as soon on every display, and the same one.</summary>
    [Fact]
    public void GoesAsideAlikeOnEveryDisplay()
    {
        static Vector3[] Places(int rate)
        {
            using var set = new FilmSet(new SceneObject("House", position: new(0, 10, -10), layer: Layers.SimpleStaticObject) { new BoxCollider(40, 20, 20) });
            set.Hero.Transform.Position = new(0, 0, 4.5f);
            set.Run(2, rate);
            // The wall comes to his back at one moment for all rates. From here on four places are
            // noted, half a second apart, so that the way there is compared and not just its end.
            set.Hero.Transform.Position = new(0, 0, 0.6f);
            return [.. Enumerable.Range(0, 4).Select(_ =>
            {
                set.Run(0.5f, rate);
                return set.Eye.Transform.Position;
            })];
        }

        var usual = Places(60);
        // `Zip` pairs the same moments, and 60 pictures a second serve as the measure for the
        // other rates.
        Assert.All((int[])[30, 120, 240], rate => Assert.All(Places(rate).Zip(usual), static places => Assert.InRange(Vector3.Distance(places.First, places.Second), 0, 0.35f)));
    }

    /// <summary>Over the edge of a roof, and past the corner of a house: what comes between him and the eye brings that nearer, but never at a leap.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ComesNearSoftlyWhereSomethingComesBetween(bool falls)
    {
        // The roof ends at z = 0, so he runs over its edge. The house has its side at x = -1 and
        // its corner at z = -2, so he comes past it after a metre, and the mouse brings the wall
        // between him and the eye.
        using var set = new FilmSet(falls
            ? new SceneObject("Roof", position: new(0, -10, -10), layer: Layers.SimpleStaticObject) { new BoxCollider(40, 20, 20) }
            : new SceneObject("House", position: new(-11, 5, -12), layer: Layers.SimpleStaticObject) { new BoxCollider(20, 30, 20) });
        set.Hero.Transform.Position = new(0, 0, -3);
        set.Hero.Velocity = new(0, 0, 6);
        var (place, way, most) = (Vector3.Zero, (Vector3?)null, 0f);
        set.Run(2.5f, each: () =>
        {
            // There is no ground to carry him, so the fall is made by hand; at 60 pictures a
            // second this is 9.6 m/s for each second.
            if (falls && set.Hero.Transform.Position.Z > 0) set.Hero.Velocity += new Vector3(0, -0.16f, 0);
            if (!falls) set.World.Input.ReportMouse(default, new(4, 0));
            var eye = set.Eye.Transform.Position;
            // Compares the eye's move with its move in the picture before, so that a steady run
            // counts as nothing. The first `way` is measured from the origin and is no move at
            // all; waiting until he is beyond z = -1 leaves it out.
            if (way is { } usual && set.Hero.Transform.Position.Z > -1) most = MathF.Max(most, Vector3.Distance(eye - place, usual));
            (place, way) = (eye, eye - place);
        });
        Assert.InRange(most, 0, 0.45f);       // metres by which the eye goes further in one picture than in the last
    }

    /// <summary>The eye goes to his shoulder when he shoots, but what was under the crosshair stays there.</summary>
    [Fact]
    public void WhoHasAGunIsSeenBesideAHouseAndAimsWhereThePictureShows()
    {
        using var play = PlaySession.Open("Game");
        BeginnerKit.Give();
        play.Advance(1);
        // Nobody may walk or drive between him and the eye, or push him from the door.
        TrafficManager.Instance.MaxCountVehicles = TrafficManager.Instance.MaxCountPedestrians = 0;
        var door = play.Find<City>().Doors[40];
        var outside = Rotations.About(Vector3.UnitY, door.W);
        // 60 cm before the door and facing away from it: the house is right at his back, where the
        // eye would like to be.
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(door.AsVector3() + Vector3.Transform(new(0, 0.1f, 0.6f), outside), outside);
        play.Advance(1);
        var (hero, eye) = (PlayerManager.Instance.Player, CameraManager.Instance.CorvaneCamera!);
        hero.WeaponController.ChooseSlot(2);             // a pistol
        CameraManager.Instance.CutTo(outside);
        play.Advance(3);
        Assert.True(eye.ToPicture(hero.Transform.Position + Vector3.UnitY * 1.5f) is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0.5f });

        float before = Angles.Heading(eye.Transform.Forward);
        play.Hold(Key.MouseLeft);
        play.Advance(1);
        // The eye's step to his shoulder may turn the picture a little, but not by more than 15
        // degrees.
        Assert.Equal(0, Angles.Between(before, Angles.Heading(eye.Transform.Forward)), tolerance: 15);
    }

    /// <summary>A cellar's wall gives way behind a climber who looks where he could leap: he used to drop out of the picture.</summary>
    [Fact]
    public void WhoHangsOnAWallAndLooksAwayFromItStaysInThePicture()
    {
        using var stage = new HeroStage(things: () => [HeroStage.Block(new(0, 0, 4), new(60, 60, 4), Layers.ComplexStaticObject)]);
        var (play, moves, eye) = (stage.Play, stage.Hero.Get<AnimationController>(), CameraManager.Instance.CorvaneCamera!);
        play.Advance(0.5f);
        play.Hold(Key.W);
        play.AdvanceUntil(() => stage.Hero.Transform.Position.Y > 4, atMost: 12);
        play.Release(Key.W);
        play.Advance(0.5f);
        // Adds up what the view turns until it has gone round once. The old `heading` is read as
        // the first argument before the second one overwrites it, so each round adds the
        // difference between two pictures.
        for (float heading = 0, turned = 0; turned < 360; turned += MathF.Abs(Angles.Between(heading, heading = Angles.Heading(CameraManager.Instance.Ahead))))
        {
            play.World.Input.ReportMouse(default, new(5, 0));
            play.Advance(1 / 60f);
            // He has to hang there the whole time; a hero who had dropped off would be shown in
            // the open and prove nothing.
            Assert.True(moves.IsWallClimbing);
            var chest = eye.ToPicture(stage.Hero.Transform.Position + Vector3.UnitY * 1.2f);
            Assert.True(chest is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0.5f }, $"{chest} when he looks to {heading:0}");
        }
    }

    /// <summary>A balcony is right above his hair: each way that leads up from his head ends there, and the eye stayed in it.</summary>
    [Fact]
    public void RightBelowABalconyThereIsRoomForTheEyeBehindAClimber()
    {
        const float high = 1.6f, gap = 0.21f;           // metres, of his head and above it
        using var stage = new HeroStage(things: () => [HeroStage.Block(new(0, 0, 4), new(60, 60, 4), Layers.ComplexStaticObject)]);
        var (play, hero) = (stage.Play, stage.Hero.Transform);
        play.Advance(0.5f);
        play.Hold(Key.W);
        play.AdvanceUntil(() => hero.Position.Y > 4, atMost: 12);
        play.Release(Key.W);
        play.Advance(0.5f);
        // The balcony comes when he is already up, as its height hangs on where he stopped. It
        // reaches from the wall's front at z = 2 out to z = -2.
        play.World.Add(HeroStage.Block(new(0, hero.Position.Y + high + gap, 0), new(20, 1, 4), Layers.ComplexStaticObject));
        play.Advance(0.1f);
        var head = hero.Position + Vector3.UnitY * high;
        // The wish is 3 m back and 0.8 m up. The straight way there meets the balcony after 0.21 /
        // 0.8 of it, some 0.8 m from his head, so a result of at least 1 m needs another way.
        Assert.InRange(Vector3.Distance(head, CameraCollision.Instance!.KeepOutside(head, head + new Vector3(0, 0.8f, -3))), 1, 4);
    }

    /// <summary>On the roof he shall not run back to its edge. Whoever came on the line at a slant used to be turned by half of the picture.</summary>
    /// <param name="aside">Degrees by which he looks past the wall, and up to which he may.</param>
    [Theory]
    [InlineData(60, 60)]
    [InlineData(-68, -68)]
    [InlineData(100, 70)]
    [InlineData(-170, -70)]
    public void WhoClimbsOnIsTurnedToHisWallNoFurtherThanHeMust(float aside, float left)
    {
        using var stage = new HeroStage(things: () => [HeroStage.Block(new(0, 0, 4), new(60, 60, 4))]);
        var (play, manager) = (stage.Play, CameraManager.Instance);
        play.Advance(0.5f);
        play.Hold(Key.W);
        play.AdvanceUntil(() => stage.Hero.Transform.Position.Y > 4, atMost: 12);
        manager.CutTo(Rotations.About(Vector3.UnitY, aside));
        for (int picture = 0; picture < 240; picture++)
        {
            play.Advance(1 / 60f);
            // The sign folds both sides into one. The view may go from `aside` to `left`, but
            // neither past it nor further away: from -170 it stays between 69 and 171.
            Assert.InRange(Angles.Heading(manager.Ahead) * MathF.Sign(aside), MathF.Abs(left) - 1, MathF.Abs(aside) + 1);
        }
        Assert.Equal(left, Angles.Heading(manager.Ahead), tolerance: 2);
    }

    /// <summary>With a quay behind him there is no room: the eye goes beside him or above, never below the water, where one would see nothing but legs.</summary>
    /// <param name="up">Degrees by which he looks up, as at the quay that he wants to climb.</param>
    [Theory, InlineData(6, -3.6f), InlineData(30, -3.6f), InlineData(30, -20), InlineData(50, -3.6f), InlineData(50, -20)]
    public void WhoSwimsIsSeenFromAboveTheWater(float up, float quay)
    {
        const float surface = 6;
        // His feet begin 1.5 m below the surface. The quay rises 2.4 m above it; its front is 0.6
        // m behind him for -3.6, which leaves the eye no room, and 17 m for -20, which leaves it
        // plenty.
        using var stage = new HeroStage(height: surface - 1.5f, things: () =>
        [
            new("Sea", position: new(0, surface, 0), layer: Layers.Water) { new BoxCollider(60, 6, 60) { IsTrigger = true, Centre = new(0, -3, 0) } },
            HeroStage.Block(new(0, 0, quay), new(60, surface + 2.4f, 6), Layers.Terrain),
        ]);
        var (play, eye) = (stage.Play, CameraManager.Instance.CorvaneCamera!.Transform);
        play.Advance(0.5f);
        for (int heading = -40; heading <= 40; heading += 20)
        {
            CameraManager.Instance.CutTo(Rotations.FromAngles(new(-up, heading, 0)));
            for (int picture = 0; picture < 60; picture++)
            {
                play.Advance(1 / 60f);
                // Checked from the first picture after each cut, so the eye may not dip under even
                // for a moment on its way.
                Assert.True(eye.Position.Y > surface, $"{eye.Position} when he looks to {heading}");
            }
            var head = CameraManager.Instance.CorvaneCamera.ToPicture(stage.Hero.Transform.Position + Vector3.UnitY * 1.5f);
            Assert.True(head is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 }, $"{head} when he looks to {heading}");
        }
    }

    /// <summary>He was behind it before the eye had noticed, since the point that it follows is late.</summary>
    [Theory, InlineData(Key.A, 1), InlineData(Key.D, -1)]
    public void WhoRunsSidewaysRoundAContainerIsSeen(Key key, int side)
    {
        using var stage = new HeroStage(things: () => [HeroStage.Block(default, new(6.1f, 2.6f, 2.44f))]);
        var (play, hero, eye) = (stage.Play, stage.Hero.Transform, CameraManager.Instance.CorvaneCamera!.Transform);
        // He begins 2 m beyond the container's end and about 1 m past its long side, then runs
        // along that side. The view looks to +Z, so the container comes between him and the eye.
        hero.Position = new(side * 5.05f, 0.1f, 2.2f);
        play.Advance(1.5f);
        CameraManager.Instance.CutTo(Quaternion.Identity);
        play.Advance(0.5f);
        play.Hold(key);
        int hidden = 0;
        for (int picture = 0; picture < 120; picture++)
        {
            play.Advance(1 / 60f);
            if (play.World.Physics.Queries.Line(eye.Position, hero.Position + Vector3.UnitY * 1.4f, out _, Layers.Ground, withTriggers: false)) hidden++;
        }
        // Four pictures of 120, or a fifteenth of a second, may pass before the eye has come
        // round.
        Assert.InRange(hidden, 0, 4);
    }

    /// <summary>Also in the first second of a drive.</summary>
    [Fact]
    public void WhoTurnsItHasItAtOnce()
    {
        using var set = new FilmSet();
        set.Run(1.5f);
        set.Drive(0);
        // Just a tenth of a second after he has got in, while the view is still changing over to
        // the car.
        set.Run(0.1f);
        set.World.Input.ReportFinger(1, new(600, 300), isDown: true);
        float before = set.Heading;
        for (int x = 600; x <= 900; x += 20)
        {
            set.World.Input.ReportFinger(1, new(x, 300), isDown: true);
            set.World.RunFrame(1 / 60f);
        }
        set.Run(0.6f);
        // Turning by hand has to win over that change: 300 pixels must leave a lasting turn, also
        // after the finger has rested for 0.6 s.
        Assert.True(MathF.Abs(Angles.Between(before, set.Heading)) > 15);
    }
}
