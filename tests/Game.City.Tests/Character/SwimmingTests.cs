using static Game.Tests.HeroStage;

namespace Game.Tests;

/// <summary>Into the water, and out of it again.</summary>
public sealed class SwimmingTests
{
    [Fact]
    public void WhoFallsIntoTheSeaSwims()
    {
        using var stage = new HeroStage(height: 9, things: () =>
            [new("Sea", position: new(0, 6, 0), layer: Layers.Water) { new BoxCollider(60, 6, 60) { IsTrigger = true, Centre = new(0, -3, 0) } }]);
        stage.Play.Advance(0.1f);
        stage.Player.ReplaceOnRagdoll(canWakeUp: true);
        stage.Play.AdvanceUntil(() => stage.Player.IsSwiming, atMost: 3);
        stage.Play.Advance(2);
        Assert.InRange(stage.Hero.Transform.Position.Y, 4.4f, 5);
        Assert.True(CameraManager.Instance.CorvaneCamera!.SubjectClings);           // or the boat to which he swims would vanish under his hands
    }

    /// <summary>Who dives from high up feels the bed before he swims. Stones flew from there through the picture.</summary>
    [Theory, InlineData(1.2f), InlineData(2), InlineData(3)]
    public void ADiveRaisesNoStones(float deep)
    {
        using var stage = new HeroStage(height: 30, things: () =>
            [new("Sea", position: new(0, deep, 0), layer: Layers.Water) { new BoxCollider(60, deep, 60) { IsTrigger = true, Centre = new(0, -deep / 2, 0) } }]);
        var stones = stage.Play.World.Find("Stones")!.Get<RooftopRedline.Engine.Particles>();
        for (int picture = 0; picture < 60 * 4; picture++)
        {
            stage.Play.Advance(1 / 60f);
            Assert.False(stones.IsPlaying);
        }
    }

    /// <summary>Where stairs lead down along it, they pressed him through the quay's wall. He never got out from below the pavement.</summary>
    [Theory]
    [InlineData(-9.1f, -234.1f, 190, 210)]
    [InlineData(-9.1f, -217.3f, 350, 330)]
    [InlineData(9.1f, -222.2f, 170, 150)]
    public void NobodyIsPressedThroughAQuayBesideItsStairs(float x, float z, float before, float heading)
    {
        const float quay = 10, pavement = 2.5f;         // metres from the middle of the canal, and above the sea
        using var play = PlaySession.Open("Game");
        play.Advance(1);
        var riding = PlayerInteractionsManager.Instance;
        foreach (float way in (ReadOnlySpan<float>)[before, heading])           // the second time the view looks along the wall
        {
            riding.TeleportPlayerToPosition(new Vector3(x, 0.2f, z), Rotations.About(Vector3.UnitY, way));
            play.Advance(0.5f);
            play.Hold(Key.W);
            play.Hold(Key.LeftShift);
            play.Advance(6);
            play.Release(Key.W);
            play.Release(Key.LeftShift);
        }
        Assert.True(MathF.Abs(riding.GetPlayerPosition().X) < quay || riding.GetPlayerPosition().Y > pavement - 0.3f, $"{riding.GetPlayerPosition()}");
    }

    /// <summary>
    /// Nobody gets out there. Beside its stairs, and between its piles and the rocks, he swam on the spot for as long as he pushed on, and below a high bridge
    /// he climbed up and hung from it.
    /// </summary>
    [Theory]
    [InlineData(-64.5f, -344.6f, 95)]
    [InlineData(-63.8f, -323.3f, 307)]
    [InlineData(222.5f, -437.3f, 82)]
    [InlineData(-67.5f, 155.4f, 259)]
    [InlineData(-52, 161, 88)]
    public void WhoeverSwimsAtAJettyOrBelowABridgeGetsPast(float x, float z, float heading)
    {
        const float past = 5;                           // metres
        var (from, way) = (new Vector3(x, -1.4f, z), Rotations.About(Vector3.UnitY, heading));
        using var play = PlaySession.Open("Game");
        play.Advance(1);
        var riding = PlayerInteractionsManager.Instance;
        riding.TeleportPlayerToPosition(from, way);
        play.Advance(0.7f);
        CameraManager.Instance.CutTo(way);
        play.Hold(Key.W);
        play.AdvanceUntil(() => Vector3.Dot(riding.GetPlayerPosition() - from, Vector3.Transform(Vector3.UnitZ, way)) > past, atMost: 30);
    }

    /// <summary>Those of the great pier were air, and he was lost to sight in them.</summary>
    [Fact]
    public void NobodySwimsIntoThePilesOfAPier()
    {
        const float away = 2.5f, arm = 0.5f;            // metres
        var (pile, inwards) = (new Vector3(-222.63f, 0, -398), Rotations.About(Vector3.UnitY, 20));
        using var play = PlaySession.Open("Game");
        play.Advance(1);
        var riding = PlayerInteractionsManager.Instance;
        riding.TeleportPlayerToPosition(pile - Vector3.Transform(Vector3.UnitZ * away, inwards), inwards);
        play.Advance(1);
        CameraManager.Instance.CutTo(inwards);
        play.Hold(Key.W);
        float nearest = away;
        for (int i = 0; i < 40; i++)
        {
            play.Advance(0.1f);
            nearest = MathF.Min(nearest, (riding.GetPlayerPosition() - pile).Level.Length());
        }
        Assert.InRange(nearest, arm, 2 * arm);
    }

    /// <summary>It used to go on for a hundred seconds before anything happened to him.</summary>
    [Theory, InlineData(35, false), InlineData(6, true)]
    public void ASwimmerIsWarnedWhenHisBreathIsNearlyGone(float breath, bool isWarned)
    {
        using var stage = new HeroStage(height: 4.5f, things: () =>
            [new("Sea", position: new(0, 6, 0), layer: Layers.Water) { new BoxCollider(60, 6, 60) { IsTrigger = true, Centre = new(0, -3, 0) } }]);
        stage.Play.AdvanceUntil(() => stage.Player.IsSwiming, atMost: 3);
        stage.Player.stats.stamina.Set(breath);
        stage.Play.Advance(0.2f);
        Assert.Equal(isWarned, DangerIndicator.Instance!.Sign.IsShown);
    }

    /// <summary>Up a step below the surface, a boat, a quay: whoever swims against it gets out, also if he has never learned to climb.</summary>
    [Theory]
    [InlineData(-0.3f)]
    [InlineData(0.9f)]
    [InlineData(2.4f)]
    public void ASwimmerPullsHimselfOutOfTheWater(float height)
    {
        const float surface = 6;
        using var stage = new HeroStage(height: surface - 1.5f, things: () =>
        [
            new("Sea", position: new(0, surface, 0), layer: Layers.Water) { new BoxCollider(60, 6, 60) { IsTrigger = true, Centre = new(0, -3, 0) } },
            Block(new(0, 0, 7), new(8, surface + height, 6), Layers.Terrain),
        ]);
        var (play, moves) = (stage.Play, stage.Hero.Get<AnimationController>());
        moves.EnableClimbWalls = false;
        play.Advance(0.5f);
        Assert.True(stage.Player.IsSwiming);
        play.Hold(Key.W);
        play.AdvanceUntil(() => moves.AnimOnGround && stage.Hero.Transform.Position.Y > surface + height - 0.1f, atMost: 12);
    }

    /// <summary>There the wall leads nowhere, and he would hang from it for ever.</summary>
    [Fact]
    public void UnderABridgeASwimmerGoesOnAlongTheWall()
    {
        const float surface = 6, quay = surface + 2.4f, half = 12;
        using var stage = new HeroStage(height: surface - 1.5f, things: () =>
        [
            new("Sea", position: new(0, surface, 0), layer: Layers.Water) { new BoxCollider(90, 6, 90) { IsTrigger = true, Centre = new(0, -3, 0) } },
            Block(new(0, 0, 7), new(80, quay, 6), Layers.Terrain),
            Block(new(0, quay - 1, 0), new(2 * half, 1, 14), Layers.Terrain),
        ]);
        var (play, moves) = (stage.Play, stage.Hero.Get<AnimationController>());
        play.Advance(0.5f);
        play.Hold(Key.W);
        play.AdvanceUntil(() =>
        {
            float aside = 60 - Angles.Heading(CameraManager.Instance.CorvaneCamera!.Transform.Forward);
            play.World.Input.ReportMouse(default, new(Math.Clamp(aside, -30, 30), 0));
            return moves.AnimOnGround && stage.Hero.Transform.Position is { Y: > quay - 0.1f, X: > half - 1 };
        }, atMost: 20);
    }

    /// <summary>An eye at the waves' height sees them cut open before it. So it goes over them, or below.</summary>
    [Fact]
    public void NoEyeSkimsTheWater()
    {
        using var stage = new HeroStage(height: 9, things: () =>
            [new("Sea", position: new(0, 6, 0), layer: Layers.Water) { new BoxCollider(60, 6, 60) { IsTrigger = true, Centre = new(0, -3, 0) } }]);
        stage.Play.AdvanceUntil(() => stage.Player.IsSwiming, atMost: 6);
        var heights = new List<float>();
        for (int picture = 0; picture < 240; picture++)
        {
            stage.Play.World.Input.ReportMouse(default, new(0, picture < 120 ? -4 : 4));
            stage.Play.Advance(1 / 60f);
            heights.Add(stage.Play.World.Graphics.MainCamera!.Transform.Position.Y - 6);
        }
        Assert.Contains(heights, static height => height < 0.5f);               // it comes as low as that
        Assert.DoesNotContain(heights, static height => height is > -0.09f and < 0.29f);
    }

    /// <summary>The eye came up, and showed nothing but the sea from above, or its floor without any water.</summary>
    [Fact]
    public void WhoDiesDeepBelowTheWaterIsSeenThere()
    {
        using var play = PlaySession.Open("Game");
        play.Advance(1);
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(new Vector3(-320, 15, -420), Quaternion.Identity);
        var helicopter = PoolManager.Instance.GetFromPool<DrivableVehicle>(Fleet.TemplateOf(Fleet.CeilingFan), new(-320, 15, -420), Quaternion.Identity);
        PlayerInteractionsManager.Instance.InstantEnterVehicle(helicopter, false);
        while (helicopter.Transform.Position.Y > -6.5f)
        {
            helicopter.MainRigidbody.Velocity = Vector3.UnitY * -12;
            play.Advance(1 / 60f);
        }
        helicopter.GetVehicleStatus().Die();
        play.Advance(0.2f);
        for (int i = 0; i < 8; i++)             // then the picture is black
        {
            play.Advance(0.1f);
            var (eye, body) = (play.World.Graphics.MainCamera!, CameraManager.Instance.CameraTarget!.Position);
            Assert.InRange(eye.Transform.Position.Y, -10, -0.4f);
            Assert.Equal(1, eye.Underwater);
            Assert.True(eye.ToPicture(body) is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 }, $"{eye.ToPicture(body)}");
        }
    }
}
