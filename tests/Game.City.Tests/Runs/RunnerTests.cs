using static Game.Tests.HeroStage;

namespace Game.Tests;

/// <summary>What stands in a runner's way in the streets.</summary>
public sealed class RunnerTests
{
    [Theory]
    [InlineData(0.8f, false, true)]
    [InlineData(1.3f, false, true)]
    [InlineData(7, false, true)]
    [InlineData(7, true, true)]
    [InlineData(7, false, false)]
    public void GetsOnTopOfWhateverStandsInHisWay(float height, bool hasEaves, bool leaps)
    {
        using var stage = new HeroStage(things: () =>
        [
            Block(new(0, 0, 6), new(8, height, 6)),
            .. hasEaves ? (SceneObject[])[Block(new(0, height, 6), new(8.8f, 0.3f, 6.8f))] : [],
        ]);
        var (play, hero) = (stage.Play, stage.Hero);
        play.Advance(0.5f);
        play.Hold(Key.W);
        play.Advance(0.4f);
        if (leaps) play.Hold(Key.Space);
        play.Advance(0.3f);
        play.Release(Key.Space);
        play.AdvanceUntil(() => hero.Transform.Position.Y > height - 0.1f
            && hero.Get<AnimationController>() is { AnimOnGround: true, CurAnimState: AnimState.Move }, atMost: 8);
        Assert.InRange(hero.Transform.Position.Z, 2.5f, 9.5f);
    }

    /// <summary>A lamp, a bollard, a bin, a bench: he runs past it or leaps over it. The last before an edge stops him until he leaps.</summary>
    [Theory]
    [InlineData(0.5f, 6, 0.5f, 60, false)]
    [InlineData(0.3f, 0.9f, 0.3f, 60, false)]
    [InlineData(0.7f, 0.6f, 0.7f, 60, false)]
    [InlineData(1.8f, 1, 0.7f, 60, false)]
    [InlineData(30, 1, 0.7f, 13, true)]
    public void SmallThingsDoNotStopHim(float width, float height, float depth, float roofLength, bool stops)
    {
        const float roof = 8;
        using var stage = new HeroStage(roof, things: () =>
            [Block(default, new(30, roof, roofLength)), Block(new(0, roof, 6), new(width, height, depth), Layers.ComplexStaticObject)]);
        var hero = stage.Hero;
        stage.Play.Advance(0.5f);
        stage.Play.Hold(Key.W);
        stage.Play.Advance(1);
        if (stops)
        {
            stage.Play.Advance(3);
            Assert.InRange(hero.Transform.Position.Z, 4, 6);
            stage.Play.Tap(Key.Space);
        }
        stage.Play.AdvanceUntil(() => hero.Transform.Position.Z > 7 || hero.Get<Body>().Velocity.Level.Length() < 1 && !stops, atMost: stops ? 2 : 1);
        Assert.InRange(hero.Transform.Position.Z, 7, 8);
    }

    /// <summary>Up the dune, also at a slant, where he used to run along below it, and then up the wall of the promenade above.</summary>
    [Theory, InlineData(0), InlineData(40), InlineData(-30)]
    public void FromTheBeachHeGetsUpToThePromenade(float slant)
    {
        const float steep = 25, wall = 5;
        using var stage = new HeroStage(things: () =>
        [
            new("Sand", new(0, 0.4f, 13), new(-steep, 0, 0), layer: Layers.Terrain) { new BoxCollider(90, 2, 12) },
            Block(new(0, 0, 22), new(90, 2.5f + wall, 10), Layers.Terrain),
        ]);
        stage.Play.Advance(0.5f);
        CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, slant));
        stage.Play.Hold(Key.W);
        stage.Play.AdvanceUntil(() => stage.Hero.Transform.Position.Y > 2.4f + wall, atMost: 12);
    }

    /// <summary>Whoever runs along a street passes a house that stands out a little, and doesn't find himself on its wall.</summary>
    [Theory, InlineData(0.1f, false), InlineData(0.6f, false), InlineData(0.6f, true)]
    public void ACornerThatHeBrushesHoldsUpNobody(float juts, bool sprints)
    {
        using var stage = new HeroStage(things: () => [Block(new(5 - juts, 0, 10), new(10, 20, 8))]);
        stage.Play.Press(Key.LeftShift, sprints);
        stage.Play.Advance(0.5f);
        stage.Play.Hold(Key.W);
        stage.Play.AdvanceUntil(() => stage.Hero.Transform.Position.Z > 8, atMost: 3);
        Assert.Equal(0, stage.Hero.Transform.Position.Y, tolerance: 0.1f);
    }

    /// <summary>There is a way past both.</summary>
    [Fact]
    public void TwoTreesWithTooSmallAGapHoldUpNobody()
    {
        using var stage = new HeroStage(things: static () => [Trunk(-0.5f), Trunk(0.5f)]);
        stage.Play.Advance(0.5f);
        stage.Play.Hold(Key.W);
        stage.Play.AdvanceUntil(() => stage.Hero.Transform.Position.Z > 7, atMost: 4);

        static SceneObject Trunk(float aside) => Block(new(aside, 0, 4), new(0.6f, 3, 0.6f), Layers.ComplexStaticObject);
    }

    /// <summary>A ledge too narrow for the look at the ground: he hung beside it in the middle of his leap, and slid along.</summary>
    [Theory]
    [InlineData(9, 67, 0.1f)]
    [InlineData(-9, -39, 0)]
    public void NobodyHangsInTheAirAboveALedge(float turned, float looks, float after)
    {
        const float ledge = 1.1f, roof = 2.1f;
        using var stage = new HeroStage(things: () =>
        [
            new("Bus", new(0, 0, 8), new(0, turned, 0), layer: Layers.BigDynamic)
            {
                new BoxCollider(8, ledge, 2) { Centre = new(0, ledge / 2, 0) }, new BoxCollider(8, roof, 1.6f) { Centre = new(0, roof / 2, 0) },
            },
        ]);
        var (play, moves, inAir) = (stage.Play, stage.Hero.Get<AnimationController>(), 0f);
        play.Advance(0.5f);
        play.Hold(Key.W);
        play.AdvanceUntil(() => !moves.AnimOnGround, atMost: 6);
        play.Advance(after);
        CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, looks));
        for (int frame = 0; frame < 240; frame++)
        {
            play.Advance(1 / 60f);
            inAir = moves.AnimOnGround ? 0 : inAir + 1 / 60f;
            Assert.InRange(inAir, 0, 1.5f);
        }
    }

    /// <summary>On its counter he would stand with his head in the awning.</summary>
    [Fact]
    public void RunsRoundAMarketStall()
    {
        using var play = PlaySession.Open("Game");
        play.Advance(0.5f);
        var hero = PlayerManager.Instance.Player.Transform;
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(new(-131.5f, 2.7f, -91.5f), Quaternion.Identity);
        play.Advance(1);
        CameraManager.Instance.CutTo(Quaternion.Identity);
        play.Hold(Key.W);
        play.AdvanceUntil(() =>
        {
            Assert.InRange(hero.Position.Y, 2, 3);
            return hero.Position.Z > -86;
        }, atMost: 5);
    }

    /// <summary>Too long for a step aside, and no room on top: he used to tread on the spot before its middle.</summary>
    [Theory, InlineData(0), InlineData(15)]
    public void RunsRoundALongStall(float slant)
    {
        using var stage = new HeroStage(things: () =>
        [
            new("Stall", new(0, 0.5f, 4), new(0, slant, 0), layer: Layers.ComplexStaticObject) { new BoxCollider(4.1f, 1, 0.1f), new PseudoDynamicObject { HasRoof = true } },
        ]);
        stage.Play.Advance(0.5f);
        stage.Play.Hold(Key.W);
        stage.Play.Advance(0.5f);
        Assert.True(stage.SlowestUntil(north: 5, atMost: 3) > 2);
    }

    /// <summary>Over the bonnet at full speed, from any side. At a door he may want to get in, so there he pushes for a moment.</summary>
    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(180, 0.3f, true)]
    [InlineData(90, 1.6f, true)]
    [InlineData(120, 1.6f, true)]
    [InlineData(90, 0, false)]
    public void GetsOverAParkedCarThatBarsHisWay(float turned, float aside, bool flows)
    {
        using var stage = new HeroStage();
        var car = HeroStage.Park<DrivableCar>(CityCars.Notary, x: -aside, z: 7);
        car.Transform.Rotation = Rotations.FromAngles(new(0, turned, 0));
        stage.Play.Advance(1);
        stage.Play.Hold(Key.W);
        stage.Play.Advance(0.5f);
        Assert.Equal(flows, stage.SlowestUntil(north: 8, atMost: 6) > 2);
    }

    /// <summary>Too high for a bound in his stride, but nothing for a leap.</summary>
    [Fact]
    public void AVanHoldsUpNobodyForLong()
    {
        using var stage = new HeroStage();
        HeroStage.Park<DrivableCar>(CityCars.PoliceVan, x: 0, z: 7).Transform.Rotation = Rotations.FromAngles(new(0, 90, 0));
        stage.Play.Advance(1);
        stage.Play.Hold(Key.W);
        stage.Play.Hold(Key.LeftShift);
        stage.Play.AdvanceUntil(() => stage.Hero.Transform.Position.Z > 9, atMost: 3);
    }

    /// <summary>Their floors are open to whoever runs along the wall one step lower.</summary>
    [Theory]
    [InlineData(0.77f)]
    [InlineData(1.5f)]
    public void ABalconyIsNoBarrierForWhoeverRunsOnAPorch(float higher)
    {
        using var stage = new HeroStage(things: () =>
        [
            new("Balcony", new(0, higher, 4), layer: Layers.SimpleStaticObject)
            {
                new MeshCollider([new(-2, 0, -1), new(-2, 0, 1), new(2, 0, 1), new(2, 0, -1)], [0, 1, 2, 0, 2, 3]) { IsLedge = true },
            },
        ]);
        stage.Play.Advance(0.5f);
        stage.Play.Hold(Key.W);
        stage.Play.AdvanceUntil(() => stage.Hero.Transform.Position.Z > 6, atMost: 2);
    }

    /// <summary>A ceiling is no edge to be climbed over, though there is a roof above it.</summary>
    [Fact]
    public void AHouseKeepsHimIn()
    {
        using var stage = new HeroStage(things: () => [Block(new(0, 0, 3), new(8, 3.4f, 0.25f)), Block(new(0, 3.4f, 2), new(8, 0.3f, 6))]);
        var (play, hero) = (stage.Play, stage.Hero);
        play.Advance(0.5f);
        play.Hold(Key.W);
        for (int leaps = 0; leaps < 4; leaps++)
        {
            play.Advance(2);
            Assert.InRange(hero.Transform.Position.Y, -0.1f, 3.4f);
            play.Tap(Key.Space);
        }
    }

    /// <summary>He learns why he stands there, and goes on as soon as he lets go of his gun. Past a box he walks as if he didn't aim.</summary>
    [Fact]
    public void WhoeverAimsGetsPastABoxAndIsToldWhyHeDoesNotClimb()
    {
        using var stage = new HeroStage(things: () => [Block(new(0, 0, 14), new(30, 20, 6)), Block(new(0, 0, 5), new(1.2f, 1, 1.2f), Layers.ComplexStaticObject)]);
        var play = stage.Play;
        stage.Draw(Guns.Gull9);
        play.Advance(0.5f);
        play.Hold(Key.MouseRight);
        play.Hold(Key.W);
        play.AdvanceUntil(() => play.World.Find("Both hands")?.IsActive == true, atMost: 9);
        Assert.True(stage.Hero.Transform.Position.Z > 10);
        play.Release(Key.MouseRight);
        play.AdvanceUntil(() => stage.Hero.Get<AnimationController>().IsWallClimbing, atMost: 5);
    }

    [Fact]
    public void AnEmptyHookDoesNotStopARunner()
    {
        using var stage = new HeroStage();
        stage.Play.Advance(1);
        stage.Play.Hold(Key.W);
        stage.Play.Advance(0.5f);
        Press(stage.Play, Key.R);
        stage.Play.Advance(0.8f);
        Assert.InRange(stage.Hero.Get<Body>().Velocity.Level.Length(), 3, 6);
    }
}
