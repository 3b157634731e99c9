namespace Game.Tests;

/// <summary>What the eye sees of a hero on a roof, past its ridge, its parapets and whatever people keep there.</summary>
public sealed class RoofViewTests
{
    /// <summary>In a row of houses, a higher one beside him: he used to stand in the air.</summary>
    [Fact]
    public void HisOwnRoofNeverGivesWay()
    {
        using var set = new FilmSet(CityObjects.Build);
        foreach (var place in (ReadOnlySpan<Vector3>)[new(-67.8f, 13.4f, -207.2f), new(-66, 17.36f, -200.19f), new(-95.8f, 13.35f, -217.25f), new(-180.7f, 19.65f, -205.6f)])
        {
            set.Hero.Transform.Position = place;
            set.Run(0.3f);
            int roof = set.World.Graphics.FirstHouse(place + Vector3.UnitY, place - Vector3.UnitY)!.Value.Number;
            for (int turn = 0; turn < 360; turn += 45)
            {
                set.Eye.Transform.Angles = new(10, turn, 0);
                set.Run(0.4f);
                Assert.DoesNotContain(roof, set.Eye.Opened);
            }
        }
    }

    /// <summary>Below the eaves of a low house that never gave way: with his back to its wall he was squeezed into the picture's corner.</summary>
    [Fact]
    public void WhoStandsOnAnAwningIsNotOnItsHouse()
    {
        using var set = new FilmSet(CityObjects.Build);
        set.Hero.Transform.Place(new(-256.4f, 25.2f, 319.1f), Rotations.About(Vector3.UnitY, 281));
        set.Run(2);
        Assert.Null(set.Eye.Carrier);
        Assert.InRange(set.Eye.ToPicture(set.Hero.Transform.Position + Vector3.UnitY).X, 0.35f, 0.6f);
    }

    /// <summary>On the terrace of a tower, with that at his back, where the eye goes round him: half of him used to be out of the picture.</summary>
    [Theory]
    [InlineData(129, 53.6f, -76, 315), InlineData(223, 70.8f, -103, 90), InlineData(-218, 17.1f, 97, 45)]
    public void NobodyStandsInThePicturesCorner(float east, float up, float north, float heading)
    {
        using var set = new FilmSet(CityObjects.Build);
        set.Hero.Transform.Position = new(east, up, north);
        set.Run(0.5f);
        set.Eye.Transform.Angles = new(5, heading, 0);
        set.Run(1);
        Assert.InRange(set.Eye.ToPicture(set.HeroInPicture + Vector3.UnitY * 1.3f).X, 0.2f, 0.8f);
    }

    /// <summary>On the ledge around the Spire the eye looked down past his shoulders, and nothing was to be seen of what he stood on.</summary>
    /// <param name="away">Metres from the tower's middle; its wall is at 8.</param>
    [Theory, InlineData(9, 0, 0), InlineData(8.7f, 35, 0), InlineData(9, 90, 8), InlineData(8.7f, 0, 15)]
    public void WithAWallAtHisBackHeIsSeenDownToHisHips(float away, float heading, float pitch)
    {
        using var set = new FilmSet(CityObjects.Build);
        set.Hero.Transform.Position = new Vector3(200, 10.6f, -40) + Vector3.Transform(Vector3.UnitZ * away, Rotations.About(Vector3.UnitY, heading));
        set.Run(0.3f);
        set.Eye.Transform.Angles = new(pitch, heading, 0);
        set.Run(1.5f);
        Assert.InRange(set.Eye.ToPicture(set.HeroInPicture + Vector3.UnitY * 0.9f).Y, 0.14f, 0.5f);
    }

    /// <summary>Nor does the ridge behind him open as a parapet does: one would see the street through the tiles, and the eye went into its beam.</summary>
    [Fact]
    public void ATiledRoofHasNoParapet()
    {
        using var set = new FilmSet(CityObjects.Build);
        set.Hero.Transform.Position = new(-107, 10.34f, -120.6f);
        set.Run(0.5f);
        Assert.InRange(set.Eye.CarrierRidge, 11.6f, 12);
        set.Hero.Transform.Position = new(-66, 17.36f, -200.19f);
        set.Run(0.5f);
        Assert.InRange(set.Eye.CarrierRidge, float.NegativeInfinity, 0);
    }

    /// <summary>It used to hide his legs, up to his hips while he ran, and the eye came nearer instead of looking over it.</summary>
    [Theory]
    [InlineData(0, 0.5f)]
    [InlineData(-10, 0.9f)]
    public void LooksOverTheRidgeBehindHim(float pitch, float height)
    {
        using var set = new FilmSet(CityObjects.Build);
        var place = new Vector3(-231.1f, 14.6f, -51.6f);
        set.Hero.Transform.Position = place;
        set.Run(1);
        set.Eye.Transform.Angles = new(pitch, 0, 0);
        set.Run(1.5f);
        var (eye, leg) = (set.Eye.Transform.Position, place + Vector3.UnitY * height);
        Assert.Equal(1, set.World.Graphics.FreeShare(leg, eye));
        Assert.InRange((place - eye).Z, 3.6f, 5);
        Assert.InRange(set.Eye.ToPicture(leg).Y, 0, 1);
    }

    /// <summary>Whoever came over one and looked up saw himself through a hole in it, and nothing else.</summary>
    [Fact]
    public void NoEyeStaysBelowTheEdgeOfAParapet()
    {
        const float roof = 16.4f, high = 1;
        using var set = new FilmSet(CityObjects.Build);
        set.Hero.Transform.Position = new(-187.3f, roof, -215.5f);
        set.Run(1);
        set.Eye.Transform.Angles = new(-25, 38, 0);
        set.Run(1.5f);
        Assert.InRange(set.Eye.Transform.Position.Y, roof + high, roof + 2);
        Assert.InRange(set.Eye.ToPicture(set.HeroInPicture + Vector3.UnitY * 1.4f).Y, 0, 1);
    }

    /// <summary>The eye rose to look over the deck at a corner of his terrace, and his legs slid out of the picture for a second.</summary>
    [Fact]
    public void WhoRunsAlongAParapetStaysInThePictureDownToHisHips()
    {
        const int heading = 85;
        using var play = PlaySession.Open("Game");
        play.Advance(1);
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(new Vector3(129, 53.8f, -95.5f), Rotations.About(Vector3.UnitY, heading));
        play.Advance(1.5f);
        CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, heading));
        play.Advance(0.5f);
        var (hero, eye) = (PlayerManager.Instance.Player.Transform, CameraManager.Instance.CorvaneCamera!);
        var start = hero.Position;
        play.Hold(Key.W);
        for (int frame = 0; Vector3.Distance(hero.Position, start) < 15; frame++)
        {
            Assert.InRange(frame, 0, 300);
            play.Advance(1 / 60f);
            Assert.InRange(eye.ToPicture(hero.Position + Vector3.UnitY * 0.9f).Y, 0.25f, 0.5f);
        }
    }

    /// <summary>They vanish before they hide him, but what is solid of them pressed the eye to his hair as soon as he stepped onto the parapet.</summary>
    [Fact]
    public void LettersOnARoofHoldNoEye()
    {
        using var set = new FilmSet(CityObjects.Build);
        set.Hero.Transform.Position = new(-143.7f, 20.6f, -241.6f);
        set.Run(1);
        set.Eye.Transform.Angles = new(3, 199.5f, 0);
        set.Run(1.5f);
        Assert.InRange(Vector3.Distance(set.HeroInPicture + Vector3.UnitY * 1.6f, set.Eye.Transform.Position), 3.5f, 5);
    }

    /// <summary>It opens around him. An eye on this side of it would see no more than his hair as soon as he looks up.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(20)]
    public void TheParapetBehindHimKeepsNoEyeOnHisRoof(float up)
    {
        var middle = new Vector3(0, 5, -10);
        using var set = new FilmSet(
            new("House", position: middle, layer: Layers.SimpleStaticObject) { new BoxCollider(20, 10, 20) },
            new("Parapet", position: new(0, 10.5f, -0.15f), layer: Layers.SimpleStaticObject) { new BoxCollider(20, 1, 0.3f) },
            new("Street") { new StillBlock(new Box(new(-25, 0, -25), new(25, 9, 25)), []) { Rooms = [new(1, middle + Vector3.UnitY, new(10, 6, 10), Quaternion.Identity)] } });
        set.Hero.Transform.Position = new(0, 10, -0.8f);
        set.Run(1.2f);
        set.Eye.Transform.Angles = new(-up, 180, 0);
        set.Run(1);
        Assert.Equal(1, set.Eye.Carrier);
        Assert.InRange(set.Eye.Transform.Position.Z, 2, 4);
    }

    /// <summary>Each of them stood on a wall that nobody saw, and that kept the eye at his shoulder.</summary>
    [Fact]
    public void BelowTheBeamsOfARoofGardenHeWalksOnAndTheEyeFollows()
    {
        using var play = PlaySession.Open("Game");
        play.Advance(1);
        var garden = CityObjects.Map.Places("crown_fins").First();
        var along = Rotations.About(Vector3.UnitY, garden.Yaw + 90);
        var start = garden.At + Vector3.Transform(new(0, 0.2f, -5), along);
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(start, along);
        play.Advance(2);
        var (hero, eye) = (PlayerManager.Instance.Player.Transform, CameraManager.Instance.CorvaneCamera!.Transform);
        play.Hold(Key.W);
        for (int frame = 0; Vector3.Distance(hero.Position, start) < 9; frame++)
        {
            Assert.InRange(frame, 0, 300);
            Assert.InRange(Vector3.Distance(eye.Position, hero.Position), 3, 7);
            play.Advance(1 / 60f);
        }
    }

    /// <summary>One saw the van's black inside.</summary>
    [Fact]
    public void WhoBacksAgainstAHouseLooksOverTheRoof()
    {
        using var play = PlaySession.Open("Game");
        play.Advance(1);
        TrafficManager.Instance.MaxCountVehicles = TrafficManager.Instance.MaxCountPedestrians = 0;
        var place = new Vector3(-130, 2.8f, -200);
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(place);
        play.Advance(1.5f);
        var fromHouse = Rotations.About(Vector3.UnitY, 105);
        var van = PoolManager.Instance.GetFromPool<DrivableCar>(Fleet.TemplateOf(CityCars.Breadline), place, fromHouse);
        play.Advance(0.5f);
        PlayerInteractionsManager.Instance.InstantEnterVehicle(van, false);
        play.Advance(1);
        play.Hold(Key.S);
        var (eye, half) = (CameraManager.Instance.CorvaneCamera!.Transform, CityCars.Breadline.Size / 2);
        for (int frame = 0; frame < 300; frame++)
        {
            play.Advance(1 / 60f);
            var seen = van.Transform.ToLocal(eye.Position);
            Assert.False(MathF.Abs(seen.X) < half.X && MathF.Abs(seen.Z) < half.Z && seen.Y < half.Y * 2, $"{seen} after {frame} frames");
        }
    }

    /// <summary>The next house was in their way: he took its wall, which the same key leads down, again and again, or hopped on below its eaves, with the eye in his hair.</summary>
    [Fact]
    public void WhoeverRunsTowardsTheEyeStopsInThePictureBeforeAWall()
    {
        using var play = PlaySession.Open("Game");
        play.Advance(1);
        TrafficManager.Instance.MaxCountVehicles = TrafficManager.Instance.MaxCountPedestrians = 0;
        foreach (var (start, heading) in (ReadOnlySpan<(Vector3, float)>)[(new(-193.3f, 25.4f, 36.4f), 0), (new(37.9f, 19.7f, -74.4f), 270), (new(40.5f, 19.7f, -71.7f), 0)])
        {
            var facing = Rotations.About(Vector3.UnitY, heading);
            PlayerInteractionsManager.Instance.TeleportPlayerToPosition(start, facing);
            play.Advance(1.5f);
            CameraManager.Instance.CutTo(facing);
            play.Advance(0.5f);
            var (hero, eye) = (PlayerManager.Instance.AnimationController, CameraManager.Instance.CorvaneCamera!);
            int grabs = 0, unseen = 0;
            bool climbs = false;
            play.Hold(Key.S);
            for (int frame = 0; frame < 360; frame++)
            {
                play.Advance(1 / 60f);
                if (hero.IsWallClimbing && !climbs) grabs++;
                climbs = hero.IsWallClimbing;
                if (eye.ToPicture(hero.Transform.Position + Vector3.UnitY * 1.5f) is not { X: > 0 and < 1, Y: > 0 and < 1, Z: > 1 }) unseen++;
            }
            play.Release(Key.S);
            Assert.InRange(grabs, 0, 1);
            Assert.InRange(unseen, 0, 6);
        }
    }

    /// <summary>The step on which he stood belonged to the station, which therefore never gave way: the view stuck, and leapt over his head.</summary>
    [Fact]
    public void WhoeverTurnsRoundInAPorchIsSeenFromBehind()
    {
        using var play = PlaySession.Open("Game");
        play.Advance(1);
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(new Vector3(85, 3.5f, 52.9f));
        play.Advance(1.5f);
        var eye = CameraManager.Instance.CorvaneCamera!.Transform;
        float most = 0;
        for (int picture = 0; picture < 240; picture++)
        {
            play.World.Input.ReportMouse(default, new(8, 0));
            play.Advance(1 / 30f);
            most = MathF.Max(most, Rotations.Between(CameraManager.Instance.Look, eye.Rotation));
        }
        Assert.InRange(most, 0, 15);
    }
}
