using Game.Character.Modes2;

namespace Game.Tests;

/// <summary>What comes between the eye and the hero gives way or fades, and comes back.</summary>
public sealed class SeenThroughTests
{
    static SceneObject Wall(string name, float z, params Component[] more)
    {
        var wall = new SceneObject(name, position: new(0, 1.5f, z)) { new BoxCollider(4, 3, 0.2f) };
        foreach (var part in more) wall.Add(part);
        return wall;
    }

    [Theory]
    [InlineData("Simple")]
    [InlineData("Spherical")]
    [InlineData("Volumetric")]
    public void StaysBeforeAWallUnlessThatLetsItThroughInThisMode(string algorithm)
    {
        using var set = new FilmSet(Wall("Wall", -2), Wall("Curtain", -1, new IgnoreCollision()),
            Wall("Hedge", -1.5f, new IgnoreCollision { NeededCameraMods = [Modes2.Type.ThirdPersonVehicle] }));
        CameraCollision.Instance!.config.SetSelection("Default", "CollisionAlgorithm", algorithm);
        set.Run(2);
        Assert.InRange(set.Eye.Transform.Position.Z, -1.2f, -0.3f);         // before the hedge, by more than the near plane
        set.World.Find("Wall")!.IsOn = false;
        set.Drive(0);
        set.Run(2);
        Assert.InRange(set.Eye.Transform.Position.Z, -9, -5);
    }

    [Fact]
    public void WhatItLooksThroughFadesAloneAndComesBack()
    {
        using var set = new FilmSet();
        var mesh = new MeshBuilder("Pane", set.World.Graphics.Materials).Box(new(4, 3, 0.2f), default).Finish();
        MovingModel Pane(float z)
        {
            var look = new MovingModel(mesh) { Opacity = 0.9f };
            set.World.Add(Wall("Pane", z, new TransparentCollision(), look));
            return look;
        }
        MovingModel[] panes = [Pane(-1), Pane(-2), Pane(30)];
        set.Run(2);
        Assert.Equal([0.5f, 0.5f, 0.9f], panes.Select(static pane => pane.Opacity), static (a, b) => MathF.Abs(a - b) < 0.02f);
        set.Hero.Transform.Position = new(50, 0, 0);
        set.Run(3);
        Assert.All(panes, static pane => Assert.Equal(0.9f, pane.Opacity));
    }

    /// <summary>Bent down after a leap, with a van behind him: his back would fill the picture, however far his head is.</summary>
    [Fact]
    public void HeVanishesWhileItTouchesHisBackAndComesBack()
    {
        using var stage = new HeroStage();
        stage.Play.Advance(seconds: 1);
        CameraManager.Instance.IsOn = false;
        var look = stage.Hero.FindBelow<NearFade>()!.Object;
        foreach (var (away, opacity) in ((float, float)[])[(0.4f, 0), (0.9f, 1)])
        {
            stage.Play.World.Graphics.MainCamera!.Transform.Position = look.Get<StuffHelper>().Chest!.Position + new Vector3(0, -0.1f, -away);
            stage.Play.Advance(seconds: 0.5f);
            Assert.Equal(opacity, look.Get<MovingModel>().Opacity);
        }
    }

    /// <summary>Its middle was seen, and the rest of it for seconds not, or more of the corner than of it. What only stands at the picture's side stays.</summary>
    /// <param name="beside">Metres from the way between them to the corner, half-way.</param>
    [Theory]
    [InlineData(0.35f, true)]
    [InlineData(0.8f, true)]
    [InlineData(4, false)]
    public void ACornerThatHidesHalfAMachineGivesWay(float beside, bool isGone)
    {
        using var stage = new HeroStage();
        stage.Play.Advance(0.1f);
        var spider = HeroStage.Park<DrivableMech>(Fleet.WindowSpider, 0);
        PlayerInteractionsManager.Instance.InstantEnterVehicle(spider, false);
        stage.Play.Advance(5);
        var (eye, half) = (CameraManager.Instance.CorvaneCamera!, new Vector3(5, 6, 1));
        var corner = Vector3.Lerp(eye.Transform.Position, spider.Transform.Position, 0.5f) + eye.Transform.Right * (beside + half.X);
        stage.Play.World.Add(new SceneObject("Street") { new StillBlock(new Box(corner - half, corner + half), []) { Rooms = [new(1, corner, half, Quaternion.Identity)] } });
        stage.Play.Advance(0.1f);
        Assert.Equal(isGone ? [1] : [], eye.Opened);
    }

    /// <summary>On the pavement a house front filled half of the picture. In a lane the eye stays in the middle, and in a wide street behind the bus.</summary>
    /// <param name="right">Metres from its middle to the house there.</param>
    [Theory]
    [InlineData(1.7f, 20, -1.5f, -0.7f)]
    [InlineData(1.7f, 1.7f, -0.1f, 0.1f)]
    [InlineData(4.5f, 20, -0.1f, 0.1f)]
    public void BehindABusTheEyeKeepsOffAHouseFront(float right, float left, float from, float to)
    {
        var half = new Vector3(5, 6, 200);
        Vector3[] houses = [new(right + half.X, half.Y, 0), new(-left - half.X, half.Y, 0)];
        using var stage = new HeroStage(things: () =>
        [
            .. houses.Select(house => HeroStage.Block(house with { Y = 0 }, half * 2)),
            new("Street") { new StillBlock(new Box(new(-40, 0, -200), new(40, 12, 200)), []) { Rooms = [.. houses.Select((house, i) => new StillHouse(i + 1, house, half, Quaternion.Identity))] } },
        ]);
        stage.Play.Advance(0.1f);
        var bus = HeroStage.Park<DrivableCar>(CityCars.Line12, 0);
        PlayerInteractionsManager.Instance.InstantEnterVehicle(bus, false);
        stage.Play.Hold(Key.W);
        stage.Play.Advance(8);
        Assert.InRange(bus.Transform.ToLocal(CameraManager.Instance.CorvaneCamera!.Transform.Position).X, from, to);
    }

    /// <summary>A felled tree is seen through. It used to press the eye onto the roof.</summary>
    [Fact]
    public void LooksThroughWhatHasComeLooseBehindACar()
    {
        using var set = new FilmSet(new SceneObject("Tree", position: new(0, 2, -4), layer: Layers.SimpleStaticObject)
        {
            new Body { FeelsGravity = false }, new BoxCollider(6, 4, 1),
        });
        set.Drive(0);
        set.Run(2);
        Assert.InRange(set.Eye.Transform.Position.Z, -9, -5);
    }

    /// <summary>A palm that holds his bicycle stays in the picture, though its crown hangs over him, unless its trunk is before him or it has fallen.</summary>
    [Theory]
    [InlineData(1.5f, 0, 1)]
    [InlineData(-1.5f, 0, 0)]
    [InlineData(1.5f, -90, 0)]
    [InlineData(0.7f, 90, 1)]           // lies before him, and holds whoever drives on
    [InlineData(8.5f, -90, 0.3f)]       // the same, but its crown hides the road
    [InlineData(8.5f, -90, 0, Layers.SmallDynamic)]         // and holds nobody any more
    [InlineData(8.5f, -90, 1, Layers.SmallDynamic, 0, true)]           // but he has just hit it, and sees it fall
    [InlineData(-3, 70, 0, Layers.Default, 5)]              // beside him, but the eye is among its leaves
    public void WhatOnlyStandsBesideHimIsNotSeenThrough(float ahead, float tilt, float left, int layer = Layers.Default, float aside = 0, bool falls = false)
    {
        using var set = new FilmSet();
        var palm = new MeshBuilder("Palm", set.World.Graphics.Materials).Box(new(0.3f, 5, 0.3f), new(0, 2.5f, 0)).Box(new(6, 1, 6), new(0, 5.5f, 0)).Finish();
        var look = new MovingModel(palm);
        set.World.Add(new SceneObject("Look", position: new(aside, 0, ahead), angles: aside == 0 ? new(tilt, 0, 0) : new(0, 0, tilt), layer: layer) { look });
        for (int i = 0; i < 60; i++) SeesThroughFelled.Fade(look, eye: new(0, 2, -4), car: Vector3.UnitY, time: 1 / 60f, falls);
        Assert.Equal(left, look.Opacity, tolerance: 0.01f);
    }

    /// <summary>While it went by and by, the whole picture was full of green glass.</summary>
    [Fact]
    public void AFallingCrownIsGoneAtOnce()
    {
        using var set = new FilmSet();
        var look = new MovingModel(new MeshBuilder("Palm", set.World.Graphics.Materials).Box(new(0.3f, 5, 0.3f), new(0, 2.5f, 0)).Box(new(6, 1, 6), new(0, 5.5f, 0)).Finish());
        set.World.Add(new SceneObject("Look", position: new(5, 0, -3), angles: new(0, 0, 70)) { look });
        SeesThroughFelled.Fade(look, eye: new(0, 2, -4), car: Vector3.UnitY, time: 1 / 60f);
        Assert.Equal(0, look.Opacity);
    }

    /// <summary>A lamp is slimmer than what one looks past it by, and lay right across the picture.</summary>
    [Theory, InlineData(0.7f, 60, 0), InlineData(0.1f, 90, 1)]
    public void AFelledLampIsSeenThroughUnlessItLiesOnTheGround(float high, float tilt, float left)
    {
        using var set = new FilmSet();
        var lamp = new MeshBuilder("Lamp", set.World.Graphics.Materials).Box(new(0.15f, 6, 0.15f), new(0, 3, 0)).Box(new(0.15f, 0.15f, 1.5f), new(0, 6, 0.7f)).Finish();
        var look = new MovingModel(lamp);
        set.World.Add(new SceneObject("Look", position: new(1.7f, high, -1.5f), angles: new(0, 0, tilt)) { look });
        for (int i = 0; i < 60; i++) SeesThroughFelled.Fade(look, eye: new(0, 2, -4), car: Vector3.UnitY, time: 1 / 60f);
        Assert.Equal(left, look.Opacity, tolerance: 0.01f);
    }

    /// <summary>A bus stops behind him, and another one at his bumper. The view used to swing away from it, or showed its inside.</summary>
    [Theory]
    [InlineData(false, -2.6f, 90)]
    [InlineData(false, -7, 0)]
    [InlineData(true, -7.4f, 0)]
    public void VehiclesBehindHimAreSeenThroughAndTheViewStays(bool drives, float behind, float heading)
    {
        using var stage = new HeroStage();
        var play = stage.Play;
        play.Advance(0.1f);
        if (drives) PlayerInteractionsManager.Instance.InstantEnterVehicle(HeroStage.Park<DrivableCar>(CityCars.Clementine, 0), false);
        play.Advance(3);
        var eye = CameraManager.Instance.CorvaneCamera!.Transform;
        var (place, view) = (eye.Position, eye.Rotation);
        var bus = PoolManager.Instance.GetFromPool<DrivableCar>(Fleet.TemplateOf(CityCars.Line12), new(0, 0.05f, behind), Rotations.About(Vector3.UnitY, heading));
        bus.ConstraintsSetup(true);
        var look = bus.SimpleModel!.Get<MovingModel>();
        play.Advance(1);
        Assert.InRange(look.Opacity, 0, 0.35f);
        Assert.InRange(Vector3.Distance(place, eye.Position), 0, 0.2f);
        Assert.InRange(Rotations.Between(view, eye.Rotation), 0, 1);
        bus.Transform.Position += Vector3.UnitX * 30;
        play.Advance(2);
        Assert.Equal(1, look.Opacity);
    }

    /// <summary>He wakes up, or comes out of the metro, and a van there filled his first pictures.</summary>
    [Fact]
    public void WhoeverIsPutElsewhereLooksThroughWhatStandsThereAtOnce()
    {
        using var stage = new HeroStage();
        var play = stage.Play;
        play.Advance(1);
        var van = PoolManager.Instance.GetFromPool<DrivableCar>(Fleet.TemplateOf(CityCars.Breadline), new(0, 0.05f, 30), Rotations.About(Vector3.UnitY, 90));
        van.ConstraintsSetup(true);
        play.Advance(1);
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(new Vector3(0, 0.1f, 32.5f), Quaternion.Identity);
        play.Advance(2 / 60f);
        Assert.InRange(van.SimpleModel!.Get<MovingModel>().Opacity, 0, 0.35f);
    }

    /// <summary>It was gone, and he was asked to get into nothing. Now it's seen through, and known by its edges.</summary>
    [Theory, InlineData(0, -3, 0), InlineData(-1, -3, 45), InlineData(-2, -2, 45)]
    public void ACarRightBelowTheEyeStaysAsGlass(float aside, float behind, float heading)
    {
        using var stage = new HeroStage();
        stage.Play.Advance(1);
        CameraManager.Instance.CorvaneCamera!.Transform.Angles = new(15, 0, 0);
        var car = PoolManager.Instance.GetFromPool<DrivableCar>(Fleet.TemplateOf(CityCars.Notary), new(aside, 0.05f, behind), Rotations.About(Vector3.UnitY, heading));
        car.ConstraintsSetup(true);
        stage.Play.Advance(0.6f);
        var look = car.SimpleModel!.Get<MovingModel>();
        Assert.InRange(look.Opacity, 0.25f, 0.35f);
        Assert.True(look.IsInTheWay);
    }

    /// <summary>A scooter stopped at his side, and nothing was to be seen of him. What he leans on stays.</summary>
    [Theory, InlineData(0.45f, 0, 0.35f), InlineData(-0.6f, 1, 1)]
    public void AScooterRightBeforeHimIsSeenThrough(float before, float from, float to)
    {
        using var stage = new HeroStage();
        var play = stage.Play;
        play.Advance(1);
        var scooter = PoolManager.Instance.GetFromPool<DrivableVehicle>(Fleet.TemplateOf(Motorbikes.Scooter), new(0, 0.05f, -before), Rotations.About(Vector3.UnitY, 90));
        for (int step = 0; step < 50; step++)
        {
            (stage.Hero.Transform.Position, scooter.Transform.Position) = (default, new(0, 0.2f, -before));
            play.Advance(Clock.StepLength);
        }
        Assert.InRange(scooter.Object.FindBelow<MovingModel>()!.Opacity, from, to);
    }

    /// <summary>Its legs have no colliders, and its own way of coming back used to win against being seen through.</summary>
    [Theory, InlineData(2.6f, -3.4f, 0, 0.35f), InlineData(0, 5, 1, 1)]
    public void WhoeverStandsAmongTheLegsOfAWalkingMachineIsSeen(float aside, float ahead, float from, float to)
    {
        using var stage = new HeroStage();
        stage.Play.Advance(1);
        var spider = PoolManager.Instance.GetFromPool<DrivableVehicle>(Fleet.TemplateOf(Fleet.WindowSpider), new(aside, 0.05f, ahead), Quaternion.Identity);
        spider.ConstraintsSetup(true);
        stage.Play.Advance(1);
        Assert.InRange(spider.Object.FindBelow<MovingModel>()!.Opacity, from, to);
    }

    /// <summary>An awning has no body, but it would hide him; a sunshade vanishes instead.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void LooksPastWhatHidesHimUnlessThatGivesWay(bool givesWay)
    {
        using var set = new FilmSet();
        var cloth = new MeshBuilder("Cloth", set.World.Graphics.Materials).Box(new(8, 8, 0.1f), Vector3.Zero).Finish();
        var piece = new StillPiece(cloth, Detail.Full, Matrix4x4.CreateTranslation(0, 3, -1.7f)) { GivesWay = givesWay };
        set.World.Add(new SceneObject("Street") { new StillBlock(new Box(new(-25, 0, -25), new(25, 9, 25)), [piece]) });
        set.Run(2);
        var (head, eye) = (set.HeroInPicture + Vector3.UnitY * 1.6f, set.Eye.Transform.Position);
        if (givesWay) Assert.Equal(4, Vector3.Distance(eye, head), tolerance: 0.3f);
        else Assert.Equal(1, set.World.Graphics.FreeShare(head, eye));
    }

    /// <summary>He takes his jobs there, also while somebody strikes at him.</summary>
    [Fact]
    public void WashingHidesNobodyWhoStandsBehindIt()
    {
        using var play = PlaySession.Open("Game", seed: 1);
        play.Advance(0.5f);
        foreach (var quest in GameEventManager.Instance.availableQwests) quest.Start!.Offer(null);      // he only stands there
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(new Vector3(-151.2f, 2.4f, -76.6f), Quaternion.Identity);
        play.Advance(3);
        var (graphics, eye) = (play.World.Graphics, CameraManager.Instance.CorvaneCamera!.Transform.Position);
        var belt = PlayerManager.Instance.Player.Transform.Position + Vector3.UnitY;
        var beforeLine = belt + (eye - belt) * ((belt.Z + 78.5f) / (belt.Z - eye.Z));
        Assert.NotNull(graphics.CoatBetween(belt, beforeLine));     // some hangs between
        Assert.Equal(1, graphics.FreeShare(belt, eye));             // and gives way
    }
}
