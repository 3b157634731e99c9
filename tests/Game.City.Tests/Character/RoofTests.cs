using RooftopRedline.Engine.Animation;
using static Game.Tests.HeroStage;

namespace Game.Tests;

/// <summary>Over parapets from roof to roof, and no step into the street that he doesn't mean.</summary>
public sealed class RoofTests
{
    [Theory, InlineData(1, false), InlineData(1, true), InlineData(0.6f, false)]
    public void AParapetDoesNotStopARunner(float high, bool sprints)
    {
        const float roof = 8;
        using var stage = new HeroStage(roof, things: () => [Block(default, new(30, roof, 60)), Block(new(0, roof, 8), new(30, high, 0.3f))]);
        stage.Play.Advance(0.5f);
        stage.Play.Hold(Key.W);
        stage.Play.Press(Key.LeftShift, sprints);
        stage.Play.Advance(0.5f);
        float slowest = stage.SlowestUntil(north: 9, atMost: 3);
        Assert.True(slowest > 3, $"{slowest}");
    }

    /// <summary>The rim of his body held him there, and his feet stood on air above the street.</summary>
    [Theory, InlineData(0.1f), InlineData(0.25f), InlineData(0.28f), InlineData(-0.58f)]
    public void WhoeverComesToRestBeyondAParapetDrawsBackOntoIt(float beyond)
    {
        const float roof = 12, parapet = 1, edge = 8;
        using var stage = new HeroStage(roof, things: () => [Block(default, new(30, roof, 2 * edge)), Block(new(0, roof, edge - 0.15f), new(30, parapet, 0.3f))]);
        stage.Play.Advance(0.3f);
        stage.Hero.Transform.Position = new(0, roof + parapet + 0.3f, edge + beyond);
        stage.Play.Advance(1);
        Assert.InRange(stage.Hero.Transform.Position.Z, edge - 0.3f, edge);
        Assert.Equal(roof + parapet, stage.Hero.Transform.Position.Y, tolerance: 0.01f);
    }

    /// <summary>In a roof's corner, between its parapet and a box of flowers: over one or the other, whatever he runs at. At the last roof he learns the key.</summary>
    [Theory]
    [InlineData(0, 1, false, true)]
    [InlineData(20, 1, false, true)]
    [InlineData(45, 1, true, true)]
    [InlineData(60, 1.2f, true, true)]
    [InlineData(45, 1, false, false)]
    [InlineData(70, 1, false, false)]
    public void ACornerHoldsNobodyWithoutAWord(float heading, float high, bool hasFlowers, bool hasNextRoof)
    {
        const float roof = 40;
        using var stage = new HeroStage(roof, things: () =>
        [
            Block(default, new(14, roof, 14)), Block(new(0, roof, 6.85f), new(14, high, 0.3f)), Block(new(6.85f, roof, 0), new(0.3f, high, 14)),
            .. hasFlowers ? (SceneObject[])[Block(new(5.2f, roof, 6.1f), new(1.2f, 0.9f, 1.2f), Layers.ComplexStaticObject)] : [],
            .. hasNextRoof ? (SceneObject[])[Block(new(0, 0, 17), new(60, roof - 1, 20)), Block(new(17, 0, -3), new(20, roof - 1, 20))] : [],
        ]);
        var (play, hero) = (stage.Play, stage.Hero);
        hero.Get<AnimationController>().useSuperheroLandings = false;
        stage.Player.UpdateOnFallImpact();
        hero.Transform.Position = new(5.9f, roof, 5.9f);
        play.Advance(0.5f);
        CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, heading));
        play.Hold(Key.W);
        play.AdvanceUntil(() => hasNextRoof ? MathF.Max(hero.Transform.Position.X, hero.Transform.Position.Z) > 7.5f : play.World.Find("Over")?.IsActive == true,
            atMost: 2.5f);
    }

    /// <summary>A sprint takes him ahead, too: he leant against the one parapet while he wanted to run along the other.</summary>
    [Theory, InlineData(45), InlineData(60)]
    public void WhoeverSprintsIntoACornerRunsOutOfItBesideAParapet(float heading)
    {
        const float roof = 40;
        using var stage = new HeroStage(roof, things: () =>
            [Block(default, new(14, roof, 14)), Block(new(0, roof, 6.85f), new(14, 1, 0.3f)), Block(new(6.85f, roof, 0), new(0.3f, 1, 14))]);
        var (play, hero) = (stage.Play, stage.Hero);
        hero.Get<AnimationController>().useSuperheroLandings = false;
        hero.Transform.Position = new(5.9f, roof, 5.9f);
        play.Advance(0.5f);
        CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, heading));
        play.Hold(Key.LeftShift);
        play.Hold(Key.W);
        play.Advance(1);
        play.Release(Key.W);
        play.Hold(Key.D);
        play.AdvanceUntil(() => hero.Transform.Position.Z < 3, atMost: 2.5f);
    }

    /// <summary>Also at a slant, and without a stop at the parapet before it.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(40)]
    public void RunsUpTheNextHouseOverAParapet(float heading)
    {
        const float roof = 12, next = 15;
        using var stage = new HeroStage(roof, things: () => [Block(default, new(30, roof, 16)), Block(new(0, roof, 7.8f), new(30, 1, 0.35f)), Block(new(0, 0, 18), new(30, next, 20))]);
        stage.Play.Advance(0.5f);
        CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, heading));
        stage.Play.Hold(Key.W);
        stage.Play.AdvanceUntil(() => stage.Hero.Transform.Position is { Y: > next - 0.1f, Z: > 9 }, atMost: 5);
    }

    /// <summary>Between it and the parapet he used to turn to the street, and fell there.</summary>
    [Theory, InlineData(50), InlineData(58), InlineData(70)]
    public void GetsUpTheNextHouseInACornerAboveTheStreet(float heading)
    {
        const float roof = 20, next = 24;
        using var stage = new HeroStage(roof, things: () =>
            [Block(default, new(14, roof, 14)), Block(new(0, roof, 6.75f), new(14, 1, 0.5f)), Block(new(14, 0, 0), new(14, next, 14))]);
        var (play, place) = (stage.Play, stage.Hero.Transform);
        stage.Hero.Get<AnimationController>().useSuperheroLandings = false;
        stage.Player.UpdateOnFallImpact();
        place.Position = new(6.6f, roof, 6.2f);
        play.Advance(0.5f);
        CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, heading));
        play.Hold(Key.W);
        play.AdvanceUntil(() => place.Position.Y > next - 0.1f || place.Position.Y < roof - 0.1f, atMost: 3);
        Assert.True(place.Position.Y > roof, $"{place.Position}");
    }

    /// <summary>Across an alley that is hardly wider than a step he used to stop, and at a slant also before a wall beside the edge.</summary>
    [Theory]
    [InlineData(2.5f, 0, 0)]
    [InlineData(2.5f, 0, 0, 1)]
    [InlineData(1.2f, 30, 6.5f)]
    [InlineData(2.5f, 0, 7.8f)]
    [InlineData(2.3f, 0, 7.3f, 1)]
    [InlineData(0, 46, 7.6f)]
    [InlineData(0, 57, 7.6f)]
    public void AWallWithinReachIsNoAbyss(float alley, float heading, float from, float parapet = 0)
    {
        const float roof = 30, next = 36;
        using var stage = new HeroStage(roof, things: () => 
            [Block(default, new(3, roof, 16)), Block(new(0, roof, 7.85f), new(3, parapet + 0.01f, 0.3f)), Block(new(0, 0, 13 + alley), new(40, next, 10))]);
        var (play, place) = (stage.Play, stage.Hero.Transform);
        stage.Hero.Get<AnimationController>().useSuperheroLandings = false;
        stage.Player.UpdateOnFallImpact();
        place.Position = new(alley == 0 ? 1 : 0, roof, from);
        play.Advance(0.5f);
        CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, heading));
        play.Hold(Key.W);
        play.AdvanceUntil(() => place.Position.Y > next - 0.1f, atMost: 7);
        Assert.Equal(stage.Player.Health.Max, stage.Player.Health.Current);
    }

    /// <summary>He used to stop before some alleys, and to drop against the wall behind others. Where he might not get across he still stops.</summary>
    [Theory]
    [InlineData(1.2f, 0, true), InlineData(1.8f, 0, true), InlineData(2.8f, 0, true)]
    [InlineData(1.5f, 0.8f, true), InlineData(2.4f, -0.9f, true)]
    [InlineData(4.5f, 0, false)]
    public void LeapsAcrossAnAlleyInHisStride(float alley, float higher, bool getsAcross)
    {
        const float roof = 14;
        using var stage = new HeroStage(roof, things: () => [Block(default, new(30, roof, 16)), Block(new(0, 0, 18 + alley), new(30, roof + higher, 20))]);
        var (play, place, moves) = (stage.Play, stage.Hero.Transform, stage.Hero.Get<AnimationController>());
        moves.useSuperheroLandings = false;
        stage.Player.UpdateOnFallImpact();
        play.Advance(0.5f);
        play.Hold(Key.W);
        for (float time = 0; time < 3.5f; time += 0.1f)
        {
            play.Advance(0.1f);
            Assert.True(!moves.IsWallClimbing && place.Position.Y > roof - 1, $"{time:0.0}: {place.Position:0.0}");
        }
        Assert.Equal(getsAcross, place.Position.Z > 8 + alley);
    }

    /// <summary>Its corner would slip out of his hands.</summary>
    [Theory, InlineData(0.1f), InlineData(-0.1f), InlineData(0.3f)]
    public void TheCornerOfTheNextHouseIsNoWall(float aside)
    {
        const float roof = 12;
        using var stage = new HeroStage(roof, things: () => [Block(default, new(30, roof, 16)), Block(new(0, roof, 7.8f), new(30, 1, 0.35f)), Block(new(7 - aside, 0, 18.3f), new(14, 20, 20))]);
        stage.Play.Advance(0.5f);
        stage.Play.Hold(Key.W);
        for (int i = 0; i < 50; i++)
        {
            stage.Play.Advance(0.1f);
            Assert.True(stage.Hero.Transform.Position.Y > roof - 1, $"falls after {i / 10f} s");
        }
    }

    /// <summary>In the corner beside the street he would get onto the neighbour's parapet, and run off it.</summary>
    [Fact]
    public void TheNextRoofIsNoWayDownIntoTheStreet()
    {
        const float roof = 11;
        using var stage = new HeroStage(roof, things: () =>
        [
            Block(default, new(14, roof, 14)), Block(new(0, roof, 6.83f), new(14, 1, 0.35f)), Block(new(6.83f, roof, 0), new(0.35f, 1, 14)),
            Block(new(0, 0, 14), new(14, roof + 1, 14)), Block(new(0, roof + 1, 7.18f), new(14, 1, 0.35f)), Block(new(6.83f, roof + 1, 14), new(0.35f, 1, 14)),
        ]);
        var (play, hero) = (stage.Play, stage.Hero);
        hero.Get<AnimationController>().useSuperheroLandings = false;
        stage.Player.UpdateOnFallImpact();
        hero.Transform.Position = new(6.2f, roof, 6.2f);
        play.Advance(0.5f);
        CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, 34));
        play.Hold(Key.W);
        play.Advance(4);
        Assert.True(hero.Transform.Position.Y > roof - 0.1f);
        Assert.True(play.World.Find("Over")?.IsActive);
    }

    /// <summary>Over its parapet and down onto the next one, which is lower.</summary>
    [Theory]
    [InlineData(2)]
    [InlineData(4)]
    public void RunsOnFromRoofToRoof(float deep)
    {
        const float roof = 12;
        using var stage = new HeroStage(roof, things: () =>
            [Block(default, new(30, roof, 16.3f)), Block(new(0, roof, 8), new(30, 1, 0.3f)), Block(new(0, 0, 19), new(30, roof - deep, 21))]);
        stage.Play.Advance(0.5f);
        stage.Play.Hold(Key.W);
        stage.Play.AdvanceUntil(() => stage.Hero.Transform.Position.Z > 10, atMost: 3.2f);
        Assert.Equal(1, stage.Player.Health.Current / stage.Player.Health.Max);
    }

    /// <summary>In his stride he would fly on into the street, so he used to stand on a hut as if he were stuck there.</summary>
    [Theory]
    [InlineData(0, 1, 2.7f, 4), InlineData(30, 1, 2.7f, 4), InlineData(0, 0, 2.7f, 4), InlineData(0, 0, 3.9f, 3.2f)]
    public void StepsDownFromAHutNearTheEndOfARoof(float heading, float parapet, float hut, float end)
    {
        const float roof = 20;
        using var stage = new HeroStage(roof + hut, things: () =>
            [Block(new(0, 0, end - 10), new(30, roof, 20)), Block(new(0, roof, 0), new(3, hut, 3.4f)), Block(new(0, roof, end - 0.18f), new(30, parapet + 0.01f, 0.35f))]);
        var (play, hero) = (stage.Play, stage.Hero);
        hero.Get<AnimationController>().useSuperheroLandings = false;
        stage.Player.UpdateOnFallImpact();
        play.Advance(0.5f);
        CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, heading));
        play.Hold(Key.W);
        play.AdvanceUntil(() => hero.Transform.Position.Y < roof + 0.1f, atMost: 2.5f);
        play.Advance(1);
        Assert.Equal(roof, hero.Transform.Position.Y, tolerance: 0.1f);
    }

    /// <summary>A promenade with its railing, seen from the beach, and a tower beside the roof on which he stands: solid ground, and no abyss.</summary>
    [Fact]
    public void AThickWallIsNoAbyss()
    {
        const float roof = 40;
        using var stage = new HeroStage(roof, things: () => [Block(default, new(30, roof, 8)), Block(new(0, 0, 9), new(30, roof + 2, 10))]);
        stage.Play.Advance(0.5f);
        stage.Play.Hold(Key.W);
        stage.Play.AdvanceUntil(() => stage.Hero.Transform.Position.Y > roof + 1.9f, atMost: 4);
    }

    /// <summary>He only ran, and didn't mean to fall to his death.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(1.5f)]
    [InlineData(2.2f)]
    public void ARailingHoldsARunnerOnATower(float height)
    {
        const float roof = 40;
        using var stage = new HeroStage(roof, things: () => [Block(default, new(30, roof, 20)), Block(new(0, roof, 9.5f), new(30, height, 0.2f))]);
        stage.Hero.Get<AnimationController>().useSuperheroLandings = false;
        stage.Player.UpdateOnFallImpact();
        stage.Play.Advance(0.5f);
        stage.Play.Hold(Key.W);
        stage.Play.Hold(Key.LeftShift);
        for (int step = 0; step < 50; step++)
        {
            stage.Play.Advance(0.1f);
            Assert.InRange(stage.Hero.Transform.Position.Y, roof - 0.5f, roof + 4);
        }
    }

    /// <summary>In corners, at eaves and beside walls, the key held and the view turning: nobody who only runs is hurt by a fall.</summary>
    [Fact]
    public void EavesHoldWhoeverLooksAround()
    {
        (Vector3 From, float Heading, float Turns)[] runs =            // degrees, and degrees a second
        [
            (new(-14.21f, 27.95f, 150), -117, 0),                      // along a wall that ends at the street
            (new(189.16f, 24.2f, 104.32f), -14, 0),
            (new(-259.36f, 22.35f, 2.17f), -65, -30),                  // onto a parapet, and along it
            (new(175.9f, 12, -206.94f), -175, -70),                    // the water lies ahead, and then no more
            (new(-136.14f, 25.75f, 35.88f), -80, 90),
        ];
        using var play = PlaySession.Open("Game");
        play.Advance(1);
        var hero = PlayerManager.Instance.Player;
        foreach (var (from, heading, turns) in runs)
        {
            PlayerInteractionsManager.Instance.TeleportPlayerToPosition(from, Rotations.About(Vector3.UnitY, heading));
            play.Advance(0.7f);
            play.Hold(Key.W);
            for (int picture = 0; picture < 180; picture++)
            {
                CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, heading + turns * MathF.Min(1.5f, picture / 60f)));
                play.Advance(1 / 60f);
                Assert.True(hero.Health.Current > 0.95f * hero.Health.Max, $"from {from}");
            }
            play.Release(Key.W);
        }
    }

    /// <summary>From roof to roof, and his eyes elsewhere.</summary>
    [Theory]
    [InlineData(80)]
    [InlineData(-150)]
    public void WhoeverLooksAsideInTheAirStillLandsOnTheNextRoof(float heading)
    {
        const float roof = 20;
        using var stage = new HeroStage(roof, things: () => [Block(default, new(6, roof, 10)), Block(new(0, 0, 11), new(6, roof - 2, 8))]);
        var (play, place) = (stage.Play, stage.Hero.Transform);
        stage.Hero.Get<AnimationController>().useSuperheroLandings = false;
        stage.Player.UpdateOnFallImpact();
        play.Advance(0.5f);
        play.Hold(Key.W);
        play.AdvanceUntil(() => place.Position.Z > 5.2f, atMost: 3);
        CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, heading));
        play.AdvanceUntil(() => stage.Hero.Get<AnimationController>().AnimOnGround && place.Position.Z > 6, atMost: 2);
        Assert.Equal(roof - 2, place.Position.Y, tolerance: 0.3f);
    }

    /// <summary>He would have to leap for it, and lands on the quay.</summary>
    [Fact]
    public void WaterOutOfReachTemptsNobodyOffARoof()
    {
        const float roof = 10;
        using var stage = new HeroStage(roof, things: () =>
        [
            Block(default, new(40, roof, 16)),
            new("Sea", position: new(0, 0.3f, 37.5f), layer: Layers.Water) { new BoxCollider(60, 0.2f, 40) { IsTrigger = true } },
        ]);
        stage.Hero.Get<AnimationController>().useSuperheroLandings = false;
        stage.Player.UpdateOnFallImpact();
        stage.Play.Advance(0.5f);
        stage.Play.Hold(Key.W);
        stage.Play.Advance(3);
        Assert.Equal(roof, stage.Hero.Transform.Position.Y, tolerance: 0.1f);
    }

    /// <summary>The hint at an edge names one key. Who tapped it and let go of the others came down on the parapet, or back where he had stood.</summary>
    /// <param name="letsGo">Seconds after the tap.</param>
    [Theory]
    [InlineData(0, 0.1f), InlineData(0, 0.5f), InlineData(0.6f, 0.1f), InlineData(0.6f, 0.5f), InlineData(1, 0.1f), InlineData(1, 0.5f)]
    public void OneTapTakesHimOverTheEdge(float parapet, float letsGo)
    {
        const float roof = 12;
        using var stage = new HeroStage(roof, things: () => [Block(default, new(30, roof, 16)), .. parapet > 0 ? [Block(new(0, roof, 7.8f), new(30, parapet, 0.4f))] : Array.Empty<SceneObject>()]);
        stage.Hero.Get<AnimationController>().useSuperheroLandings = false;
        stage.Player.UpdateOnFallImpact();
        stage.Play.Advance(0.5f);
        stage.Play.Hold(Key.W);
        stage.Play.Advance(3);
        stage.Play.Tap(Key.Space);
        stage.Play.Advance(letsGo);
        stage.Play.Release(Key.W);
        stage.Play.Advance(2.5f);
        Assert.InRange(stage.Hero.Transform.Position.Y, -0.1f, roof - 2);
    }

    /// <summary>He had only hopped where he stood, on a quiet roof, and was thrown down into the garden.</summary>
    [Theory, InlineData(5.2f), InlineData(6.2f), InlineData(7)]
    public void AHopOnTheSpotNeverTakesHimOffTheRoof(float stands)
    {
        const float roof = 12;
        using var stage = new HeroStage(roof, things: static () => [Block(default, new(30, roof, 16)), Block(new(0, roof, 7.8f), new(30, 0.9f, 0.4f))]);
        stage.Hero.Transform.Position = new(0, roof, stands);
        stage.Play.Advance(1);
        stage.Play.Tap(Key.Space);
        stage.Play.Advance(3);
        Assert.InRange(stage.Hero.Transform.Position.Y, roof - 0.1f, roof + 1);
    }

    /// <summary>He fled to the canal, came down on its railing and stood there until they shot him.</summary>
    [Theory, InlineData(14.5f, -69, 270), InlineData(-14.5f, -124, 90), InlineData(-14.5f, -113, 130), InlineData(14.5f, -135, 310)]
    public void WhoeverLeapsAtTheCanalsRailingGetsOverIt(float x, float z, float heading)
    {
        const float quay = 2.6f;
        using var play = PlaySession.Open("Game", seed: 3);
        play.Advance(1);
        if (DialogManager.IsSpeaking) DialogManager.Instance.ExitFromDialog();
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(new Vector3(x, quay, z), Rotations.About(Vector3.UnitY, heading));
        play.Advance(1);
        CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, heading));
        play.Hold(Key.W);
        play.Hold(Key.LeftShift);
        play.Advance(0.6f);
        play.Tap(Key.Space);
        play.AdvanceUntil(static () => PlayerManager.Instance.Player.Transform.Position.Y < quay - 1, atMost: 3);
    }

    /// <summary>Where the bank is steep he stopped as before a cliff, and stood there for as long as he was sent into the sea.</summary>
    [Fact]
    public void WhoeverRunsDownABeachRunsIntoTheSea()
    {
        using var play = PlaySession.Open("Game", seed: 3);
        play.Advance(1);
        if (DialogManager.IsSpeaking) DialogManager.Instance.ExitFromDialog();
        var seawards = Rotations.Looking(new(-0.75f, 0, -0.65f))!.Value;
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(new(-373, 7, 71), seawards);
        play.Advance(2);
        CameraManager.Instance.CutTo(seawards);
        play.Hold(Key.W);
        play.Hold(Key.LeftShift);
        play.AdvanceUntil(static () => PlayerManager.Instance.Player.IsInWater, atMost: 4);
    }

    /// <summary>The water below was taken for a step down, and he slipped off every quay.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void NobodyRunsOffAQuay(bool sprints)
    {
        const float quay = 2.5f;
        using var stage = new HeroStage(quay, things: () =>
        [
            Block(default, new(40, quay, 16), Layers.Terrain),
            new("Sea", position: new(0, 0.3f, 28), layer: Layers.Water) { new BoxCollider(60, 0.2f, 40) { IsTrigger = true } },
        ]);
        stage.Hero.Get<AnimationController>().useSuperheroLandings = false;
        stage.Player.UpdateOnFallImpact();
        stage.Play.Advance(0.5f);
        stage.Play.Hold(Key.W);
        stage.Play.Press(Key.LeftShift, sprints);
        stage.Play.Advance(4);
        Assert.Equal(quay, stage.Hero.Transform.Position.Y, tolerance: 0.1f);
    }

    [Theory]
    [InlineData(40, false, true)]
    [InlineData(40, true, true)]
    [InlineData(8, false, true)]
    [InlineData(8, true, true)]
    [InlineData(4, false, false)]
    public void NobodyRunsOffTheRoofsIntoAStreet(float roof, bool sprints, bool stops)
    {
        using var stage = new HeroStage(roof, things: () => [Block(default, new(30, roof, 16))]);
        stage.Hero.Get<AnimationController>().useSuperheroLandings = false;
        stage.Player.UpdateOnFallImpact();
        stage.Play.Advance(0.5f);
        stage.Play.Hold(Key.W);
        stage.Play.Press(Key.LeftShift, sprints);
        stage.Play.Advance(3);
        Assert.Equal(stops, stage.Hero.Transform.Position.Y > roof - 0.2f);
        Assert.Equal(stops, stage.Play.World.Find("Over")?.IsActive == true);      // which key takes him on
        if (!stops) return;
        stage.Play.Tap(Key.Space);
        stage.Play.AdvanceUntil(() => stage.Hero.Transform.Position.Y < roof - 1, atMost: 3);
    }

    /// <summary>He stopped at each edge, also where the next roof was near.</summary>
    [Theory]
    [InlineData(4, 0, 0, true), InlineData(4, 2, 0, true), InlineData(3, 0, 0.9f, true), InlineData(3.5f, 2, 0.9f, true), InlineData(9, 0, 0, false), InlineData(9, 0, 0.9f, false)]
    public void WhoeverSprintsOverTheRoofsGoesOnToTheNextOne(float gap, float lower, float parapet, bool leaps)
    {
        const float roof = 12;
        using var stage = new HeroStage(roof, things: () =>
        [
            Block(default, new(30, roof, 16)), Block(new(0, 0, 8 + gap + 10), new(30, roof - lower, 20)),
            .. parapet > 0 ? [Block(new(0, roof, 7.85f), new(30, parapet, 0.3f))] : Array.Empty<SceneObject>(),
        ]);
        stage.Hero.Get<AnimationController>().useSuperheroLandings = false;
        stage.Player.UpdateOnFallImpact();
        stage.Play.Advance(0.5f);
        stage.Play.Hold(Key.W);
        stage.Play.Hold(Key.LeftShift);
        float lowest = roof;
        for (int i = 0; i < 120 && stage.Hero.Transform.Position.Z < 8 + gap + 3; i++)
        {
            stage.Play.Advance(1 / 30f);
            lowest = MathF.Min(lowest, stage.Hero.Transform.Position.Y);
        }
        Assert.Equal(leaps, stage.Hero.Transform.Position.Z > 8 + gap + 2);
        Assert.True(lowest > roof - lower - 0.2f, $"down to {lowest}");
    }

    /// <summary>He used to hang on its near rim, or to slip back.</summary>
    [Theory, InlineData(0.7f), InlineData(1.2f)]
    public void WhoeverLetsGoOverAParapetDoesNotFallBack(float high)
    {
        const float roof = 8;
        using var stage = new HeroStage(roof, things: () => [Block(default, new(30, roof, 60)), Block(new(0, roof, 4), new(30, high, 0.3f))]);
        var (play, place) = (stage.Play, stage.Hero.Transform);
        stage.Hero.Get<AnimationController>().useSuperheroLandings = false;
        stage.Player.UpdateOnFallImpact();
        play.Advance(0.5f);
        play.Hold(Key.W);
        play.AdvanceUntil(() => place.Position.Y > roof + 0.2f, atMost: 3);
        play.Release(Key.W);
        play.Advance(1.5f);
        Assert.True(place.Position is { Z: > 4, Y: > roof - 0.1f }, $"{place.Position}");
    }

    /// <summary>It used to turn him over the next one, and down into the street.</summary>
    [Fact]
    public void AParapetThatHeBrushesTakesNobodyOffTheRoofs()
    {
        const float roof = 11;
        using var stage = new HeroStage(roof, things: () =>
            [Block(new(0, 0, 14.85f), new(60, roof, 30)), Block(new(0, roof, 15), new(0.3f, 1, 30)), Block(new(0, roof, 0), new(60, 1, 0.3f))]);
        var (play, place) = (stage.Play, stage.Hero.Transform);
        stage.Hero.Get<AnimationController>().useSuperheroLandings = false;
        stage.Player.UpdateOnFallImpact();
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(new(2.5f, roof, 2.7f), Rotations.About(Vector3.UnitY, 245));
        play.Advance(0.3f);
        CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, 245));
        play.Hold(Key.W);
        play.Advance(4);
        Assert.InRange(place.Position.Y, roof - 0.1f, roof + 1.1f);
    }

    /// <summary>He comes over its top with both keys held, and has had no time to look.</summary>
    [Theory]
    [InlineData(15, 0)]
    [InlineData(15, 1)]
    [InlineData(1.5f, 0)]
    public void ASprintUpAHouseEndsOnItsRoof(float wide, float parapet)
    {
        const float roof = 16, front = 4;
        using var stage = new HeroStage(things: () =>
            [Block(new(0, 0, front + wide / 2), new(30, roof, wide)), Block(new(0, roof, front + wide - 0.15f), new(30, parapet + 0.01f, 0.3f))]);
        var (play, place) = (stage.Play, stage.Hero.Transform);
        stage.Hero.Get<AnimationController>().useSuperheroLandings = false;
        stage.Player.UpdateOnFallImpact();
        play.Advance(0.5f);
        play.Hold(Key.W);
        play.Hold(Key.LeftShift);
        play.AdvanceUntil(() => place.Position.Y > roof - 0.1f, atMost: 15);
        play.Advance(5);
        Assert.InRange(place.Position.Y, roof - 0.1f, roof + parapet + 0.1f);
    }

    /// <summary>He got here by a hop over an edge, and that is forgotten.</summary>
    [Fact]
    public void WhoeverLeapsBackFromTheNextRoofIsNotDrawnToIt()
    {
        const float roof = 10;
        using var stage = new HeroStage(roof, things: () => [Block(default, new(30, roof, 16)), Block(new(0, 0, 17), new(30, roof, 10))]);
        var (play, hero) = (stage.Play, stage.Hero);
        hero.Get<AnimationController>().useSuperheroLandings = false;
        stage.Player.UpdateOnFallImpact();
        play.Advance(0.5f);
        play.Hold(Key.W);
        play.AdvanceUntil(() => play.World.Find("Over")?.IsActive == true, atMost: 5);
        play.Tap(Key.Space);
        play.AdvanceUntil(() => hero.Transform.Position is { Y: > roof - 0.1f, Z: > 13 } && hero.Get<AnimationController>().AnimOnGround, atMost: 4);
        play.Hold(Key.LeftShift);
        CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, 180));
        play.Advance(0.3f);
        play.Tap(Key.Space);
        play.AdvanceUntil(() => hero.Transform.Position.Z < 9, atMost: 2);
    }

    /// <summary>As the hint at the first roof says: a hop over its edge, then back, sooner or later. He catches the wall and climbs down.</summary>
    [Theory]
    [InlineData(16, 0.2f, 0)]
    [InlineData(40, 0.5f, 0)]
    [InlineData(16, 1.2f, 0)]
    [InlineData(16, 0.2f, 1)]
    [InlineData(16, 0.9f, 1)]
    public void HeGetsDownFromARoofUnhurt(float roof, float hops, float parapet)
    {
        using var stage = new HeroStage(roof, things: () => [Block(default, new(30, roof, 16)), Block(new(0, roof, 7.85f), new(30, parapet + 0.01f, 0.3f))]);
        var (play, hero) = (stage.Play, stage.Hero);
        play.Advance(0.5f);
        hero.Get<AnimationController>().useSuperheroLandings = false;
        stage.Player.UpdateOnFallImpact();
        play.Hold(Key.W);
        play.AdvanceUntil(() => play.World.Find("Over")?.IsActive == true, atMost: 5);
        play.Tap(Key.Space);
        play.Advance(hops);
        play.Release(Key.W);
        play.Hold(Key.S);
        play.AdvanceUntil(() => hero.Transform.Position.Y < 0.2f, atMost: 30);
        play.Advance(1);
        Assert.Equal(stage.Player.Health.Max, stage.Player.Health.Current);
    }

    /// <summary>The word at the edge names the key. He may still push on with which he came there, and sprint.</summary>
    [Theory, InlineData(0, 0, 0), InlineData(1, 0, 0), InlineData(0, 1.3f, 40), InlineData(0, 0, 0, true)]
    public void OneKeyLetsHimDownFromARoof(float parapet, float eaves, float heading, bool sprints = false)
    {
        const float roof = 16;
        using var stage = new HeroStage(roof, things: () =>
            [Block(default, new(30, roof, 16)), Block(new(0, roof, 7.85f), new(30, parapet + 0.01f, 0.3f)), Block(new(0, roof - 0.29f, 0), new(30, 0.3f, 16 + 2 * eaves))]);
        var (play, place, moves) = (stage.Play, stage.Hero.Transform, stage.Hero.Get<AnimationController>());
        play.Advance(0.5f);
        moves.useSuperheroLandings = false;
        stage.Player.UpdateOnFallImpact();
        CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, heading));
        play.Hold(Key.W);
        play.Press(Key.LeftShift, sprints);
        play.AdvanceUntil(() => play.World.Find("Over")?.IsActive == true, atMost: 5);
        play.Hold(Key.C);
        play.Advance(1.5f);
        Assert.True(moves.IsWallClimbing);
        Assert.InRange(place.Position.Y, roof - 4, roof - 2.5f);
        play.Advance(0.5f);
        Assert.True(CameraManager.Instance.Ahead.Z < -0.2f, "He is seen from within the house.");
        play.Release(Key.C);
        play.Release(Key.W);
        play.Release(Key.LeftShift);
        play.Hold(Key.S);
        play.AdvanceUntil(() => place.Position.Y < 0.2f, atMost: 20);
        play.Advance(1);
        Assert.Equal(stage.Player.Health.Max, stage.Player.Health.Current);
    }

    /// <summary>He used to fall through the cloth, and through bandstands.</summary>
    [Fact]
    public void AwningsAndBandstandsHoldWhoeverComesDownOnThem()
    {
        using var play = PlaySession.Open("Game");
        play.Advance(1);
        var (city, queries) = (CityObjects.Map, play.World.Physics.Queries);
        int tried = 0;
        foreach (var awning in city.Cells.SelectMany(static cell => cell.Placements).Where(static thing => thing.Detail == Detail.Full))
        {
            if (tried == 4) break;
            if (!city.Pieces[awning.Piece].Name.StartsWith("awning", StringComparison.Ordinal)) continue;
            var cloth = city.Pieces[awning.Piece].Bounds;
            var middle = Vector3.Transform(cloth.Centre with { Y = cloth.High.Y + 0.1f }, awning.Matrix);
            if (queries.Ray(middle, Vector3.UnitY, 4, out _, Layers.Surface, withTriggers: false)) continue;      // a balcony
            PlayerInteractionsManager.Instance.TeleportPlayerToPosition(middle);
            play.Advance(1.5f);
            Assert.InRange(PlayerManager.Instance.Player.Transform.Position.Y, middle.Y - 1, middle.Y);
            tried++;
        }
        Assert.Equal(4, tried);
        var bandstand = city.Places("bandstand").First().At;
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(bandstand + new Vector3(2, 6, 0));
        play.Advance(1.5f);
        Assert.InRange(PlayerManager.Instance.Player.Transform.Position.Y - bandstand.Y, 4.5f, 6);
    }

    /// <summary>Between the parapets of a roof that is too high to leap off, each of which would leave him some way to go.</summary>
    [Fact]
    public void DoesNotRunOnTheSpotInACorner()
    {
        using var stage = new HeroStage(40, things: () =>
        [
            Block(default, new(10, 40, 10)),
            new("Parapets", new(0, 40.5f, 4.8f), new(0, -45, 0), layer: Layers.SimpleStaticObject)
            {
                new BoxCollider(6, 1, 0.3f) { Centre = new(-3, 0, 0) }, new BoxCollider(0.3f, 1, 6) { Centre = new(0, 0, -3) },
            },
        ]);
        stage.Play.Hold(Key.W);
        stage.Play.Advance(3);
        Assert.Equal(40, stage.Hero.Transform.Position.Y, tolerance: 0.1f);
        Assert.InRange(stage.Hero.Get<Animator>()[Parameter.Id("Forward")], 0, 0.1f);
    }

    /// <summary>Who doesn't mean to leap off runs on beside it, as fast as before, or stands: nobody creeps along.</summary>
    [Theory]
    [InlineData(40, 4, 6)]
    [InlineData(15, 0, 0.01f)]
    public void AtASlantAParapetLeadsARunnerOn(float slant, float slowest, float fastest)
    {
        const float roof = 40;
        using var stage = new HeroStage(roof, things: () =>
        [
            new("House", default, new(0, slant, 0), layer: Layers.SimpleStaticObject)
            {
                new BoxCollider(80, roof, 12) { Centre = new(0, roof / 2, 0) }, new BoxCollider(80, 1, 0.3f) { Centre = new(0, roof + 0.5f, 5.85f) },
            },
        ]);
        stage.Play.Advance(0.5f);
        stage.Play.Hold(Key.W);
        stage.Play.Advance(4);
        Assert.InRange(stage.Hero.Get<Body>().Velocity.Level.Length(), slowest, fastest);
    }

    /// <summary>Between two roofs that are closer than he is wide there is no ground under his middle, but he can go on.</summary>
    [Fact]
    public void AGapTooNarrowToFallThroughHoldsNobody()
    {
        using var stage = new HeroStage(8, things: () => [Block(new(0, 0, -3), new(8, 8, 6)), Block(new(0, 0, 3.5f), new(8, 8, 6))]);
        stage.Hero.Transform.Position = new(0, 9, 0.25f);
        stage.Play.Advance(1);
        stage.Play.Hold(Key.W);
        stage.Play.AdvanceUntil(() => stage.Hero.Transform.Position is { Y: > 7.9f, Z: > 2 }, atMost: 4);
    }
}
