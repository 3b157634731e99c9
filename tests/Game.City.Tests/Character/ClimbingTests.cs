using RooftopRedline.Engine.Animation;
using static Game.Tests.HeroStage;

namespace Game.Tests;

/// <summary>Onto a wall, up it, round what juts out of it, and off it again.</summary>
public sealed class ClimbingTests
{
    /// <summary>He used to slip along it for a second or two.</summary>
    [Theory]
    [InlineData(40, false, 1.5f, true)]
    [InlineData(40, true, 1.5f, true)]
    [InlineData(50, true, 1.5f, true)]
    [InlineData(57, false, 3, false)]
    [InlineData(48, false, 3, false)]
    public void ClimbsAWallThatHeRunsAtUnlessHeRunsAlongIt(float slant, bool sprints, float seconds, bool climbs)
    {
        using var stage = new HeroStage(things: () =>
            [new("House", new(0, 10, 4), new(0, slant, 0), layer: Layers.SimpleStaticObject) { new BoxCollider(60, 20, 4) }]);
        stage.Play.Advance(0.5f);
        stage.Play.Hold(Key.W);
        if (sprints) stage.Play.Hold(Key.LeftShift);
        Assert.Equal(climbs, stage.Climbs(seconds, above: 2));
    }

    /// <summary>He ran along a pavement and was up the shops beside it each time, though a stick points where one means to go.</summary>
    [Theory]
    [InlineData(40, false, false)]
    [InlineData(40, true, false)]
    [InlineData(20, false, true)]
    [InlineData(20, true, true)]
    public void ByStickOnlyWhoRunsStraightAtAWallClimbsIt(float slant, bool sprints, bool climbs)
    {
        using var stage = new HeroStage(things: () =>
            [new("House", new(0, 10, 4), new(0, slant, 0), layer: Layers.SimpleStaticObject) { new BoxCollider(60, 20, 4) }]);
        var pad = new PadPlayer(stage.Play);
        stage.Play.Advance(0.5f);
        var from = stage.Hero.Transform.Position;
        pad.Hold(sprints ? PadButtons.LeftShoulder : PadButtons.None, move: new(0, -1), seconds: 2.5f);
        Assert.Equal(climbs, stage.Hero.Transform.Position.Y > 1.5f);
        if (!climbs) Assert.True(Vector3.Distance(stage.Hero.Transform.Position, from) > 6);
    }

    /// <summary>The view turned after his stick, towards the wall, until that stood straight before him.</summary>
    [Fact]
    public void WhoeverLeansHisStickIntoAWallRunsOnAlongIt()
    {
        using var stage = new HeroStage(things: static () => [Block(new(60, 0, 4), new(160, 20, 4))]);
        var pad = new PadPlayer(stage.Play);
        stage.Play.Advance(0.5f);
        CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, 90));
        pad.Hold(PadButtons.LeftShoulder, move: new(-0.5f, -0.87f), seconds: 7);
        Assert.InRange(stage.Hero.Transform.Position.Y, -0.1f, 0.5f);
        Assert.InRange(stage.Hero.Transform.Position.X, 25, 130);
    }

    /// <summary>The mouse wheel gave him another one on the wall, and that he had in his hand from then on.</summary>
    [Fact]
    public void WhoeverClimbsHasHisWeaponBackOnHisFeet()
    {
        using var stage = new HeroStage(things: () => [Block(new(0, 0, 4), new(40, 30, 1))]);
        var (play, gun) = (stage.Play, stage.Draw(Guns.Gull9));
        play.Advance(0.5f);
        play.Hold(Key.W);
        Assert.True(stage.Climbs(3, above: 1));
        play.Release(Key.W);
        for (int notch = 0; notch < 2; notch++)
        {
            play.World.Input.ReportWheel(-1);
            play.Advance(0.1f);
            Assert.Equal("Fists", stage.Player.WeaponController.CurrentWeapon!.Name);
        }
        play.Tap(Key.C);
        play.Advance(2);
        Assert.Same(gun, stage.Player.WeaponController.CurrentWeapon);
    }

    /// <summary>He hung there with his gun put away and his back to an old machine.</summary>
    [Theory, InlineData(Key.S, false), InlineData(Key.D, false), InlineData(Key.W, true)]
    public void WhoeverLeapsAsideInAFightLeavesTheWallThere(Key way, bool climbs)
    {
        const float far = 7;
        using var stage = new HeroStage(things: () => [Block(new(0, 0, far), new(40, 30, 1)), Block(new(0, 0, -far), new(40, 30, 1)), Block(new(far, 0, 0), new(1, 30, 40))]);
        stage.Draw(Guns.Gull9);
        stage.Play.Advance(0.5f);
        Press(stage.Play, Key.MouseLeft);
        stage.Play.Advance(0.5f);
        stage.Play.Hold(way);
        stage.Play.Advance(0.8f);
        stage.Play.Hold(Key.Space);
        stage.Play.Advance(0.5f);
        stage.Play.Release(Key.Space);
        Assert.Equal(climbs, stage.Climbs(1.2f));
        Assert.Equal(!climbs, stage.Player.WeaponController.CurrentWeapon is RangedWeapon);
    }

    /// <summary>In an old machine's hall he means to get past it, with his eyes on the machine.</summary>
    [Theory, InlineData(2.3f, 0, false), InlineData(2.3f, 45, false), InlineData(4.5f, 45, false), InlineData(20, 0, true)]
    public void WhoeverShootsHoldsOnToNoPillar(float width, float looksAside, bool climbs)
    {
        using var stage = new HeroStage(things: () => [Block(new(0, 0, 9 + width / 2), new(width, 12, width), Layers.ComplexStaticObject)]);
        stage.Draw(Guns.Gull9);
        stage.Play.Advance(0.5f);
        CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, -looksAside));
        Press(stage.Play, Key.MouseLeft);
        stage.Play.Advance(0.3f);
        stage.Play.Hold(Key.W);
        stage.Play.Press(Key.D, looksAside > 0);
        stage.Play.Advance(0.5f);
        stage.Play.Hold(Key.Space);
        stage.Play.Advance(0.25f);
        stage.Play.Release(Key.Space);
        Assert.Equal(climbs, stage.Climbs(1.5f));
        Assert.Equal(!climbs, stage.Player.WeaponController.CurrentWeapon is RangedWeapon);
    }

    /// <summary>The view turns along the wall meanwhile, and the key that took him to the edge sent him off along the ledge below.</summary>
    [Theory, InlineData(3.3f), InlineData(9)]
    public void WhoeverClimbsDownStaysThereUntilHeWantsToGoOn(float below)
    {
        const float roof = 12, front = 3;
        using var stage = new HeroStage(roof, things: () => [Block(new(0, 0, front - 5), new(30, roof, 10)), Block(new(0, 0, front), new(30, roof - below, 1.6f))]);
        var (play, place, moves) = (stage.Play, stage.Hero.Transform, stage.Hero.Get<AnimationController>());
        moves.useSuperheroLandings = false;
        stage.Player.UpdateOnFallImpact();
        play.Hold(Key.W);
        play.AdvanceUntil(() => moves.CanClimbDown, atMost: 3);
        play.Advance(0.5f);
        Press(play, Key.C);
        play.Advance(3);
        Assert.Equal(0, place.Position.X, tolerance: 0.5f);
        Assert.InRange(place.Position.Y, roof - 3.5f, roof - 2.9f);
        play.Release(Key.W);
        play.Advance(0.1f);
        play.Hold(Key.W);
        play.Advance(0.7f);
        Assert.True(Vector3.Distance(place.Position, new(0, roof - 3.1f, place.Position.Z)) > 0.7f);
    }

    /// <summary>He pushed on and had slipped along the parapet before he found the key that he was told, and it did nothing.</summary>
    [Theory, InlineData(50, false), InlineData(-85, false), InlineData(50, true)]
    public void TheKeyToClimbDownStillHelpsWhoeverHasSlippedAlongTheEdge(float looks, bool sprints)
    {
        const float roof = 12, front = 3;
        using var stage = new HeroStage(roof, things: () => [Block(new(0, 0, front - 5), new(30, roof, 10)), Block(new(0, roof, front - 0.2f), new(30, 1, 0.4f))]);
        var (play, moves) = (stage.Play, stage.Hero.Get<AnimationController>());
        play.Hold(Key.W);
        play.AdvanceUntil(() => moves.CanClimbDown, atMost: 3);
        play.Release(Key.W);
        play.Advance(1);
        CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, looks));
        play.Hold(Key.W);
        if (sprints) play.Hold(Key.LeftShift);
        play.Advance(0.4f);
        Press(play, Key.C);
        play.AdvanceUntil(() => moves.IsWallClimbing, atMost: 1);
        play.Advance(1);
        Assert.True(moves.IsWallClimbing);
        Assert.InRange(stage.Hero.Transform.Position.Y, roof - 3.5f, roof - 2.5f);
    }

    /// <summary>He looked past the wall into the street, and was up on the roof.</summary>
    [Theory, InlineData(60, false), InlineData(80, true), InlineData(-80, true), InlineData(110, true)]
    public void WhoeverLooksAwayFromHisWallLeapsOffIt(float looks, bool leavesIt)
    {
        const float roof = 14, front = 2;
        using var stage = new HeroStage(things: () => [Block(new(0, 0, front + 4), new(40, roof, 8))]);
        var (play, place) = (stage.Play, stage.Hero.Transform);
        play.Advance(0.5f);
        play.Hold(Key.W);
        play.AdvanceUntil(() => place.Position.Y > roof - 2.5f, atMost: 15);
        play.Release(Key.W);
        play.Advance(0.3f);
        CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, looks));
        play.Advance(0.1f);
        Press(play, Key.Space);
        play.Advance(1);
        Assert.Equal(leavesIt, place.Position.Z < front - 0.8f && place.Position.Y < roof);
    }

    /// <summary>He lets go and falls along it. Lying in the air, he had his head and arms in the house.</summary>
    /// <param name="looks">In degrees: at his wall, or along it.</param>
    [Theory, InlineData(0), InlineData(80), InlineData(-80)]
    public void WhoFallsAlongAWallIsSeenOutsideIt(float looks)
    {
        const float front = 2, skin = 0.1f;             // metres
        using var stage = new HeroStage(46, things: () => [Block(new(0, 0, front + 4), new(40, 60, 8))]);
        var (play, moves) = (stage.Play, stage.Hero.Get<AnimationController>());
        ClimbUp(stage);
        Press(play, Key.C);
        CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, looks));
        float deepest = 0;
        play.Advance(0.4f);
        while (stage.Hero.Transform.Position.Y > 1 && stage.Hero.IsActive)
        {
            play.Advance(1 / 60f);
            foreach (string bone in (ReadOnlySpan<string>)["head", "hand.L", "hand.R"])
                deepest = MathF.Max(deepest, stage.Hero.FindNamed(bone)!.Transform.Position.Z - front);
        }
        Assert.InRange(deepest, 0, skin);
    }

    /// <summary>With his hands near the edge he was taken up over it, whatever the stick said.</summary>
    [Theory, InlineData(2.5f), InlineData(2.2f), InlineData(1.9f)]
    public void WhoeverPullsBackBelowAnEdgeClimbsDown(float below)
    {
        const float roof = 12;
        using var stage = new HeroStage(things: () => [Block(new(0, 0, 6), new(40, roof, 8))]);
        var (play, place) = (stage.Play, stage.Hero.Transform);
        play.Advance(0.5f);
        play.Hold(Key.W);
        play.AdvanceUntil(() => place.Position.Y > roof - below, atMost: 15);
        play.Release(Key.W);
        play.Hold(Key.S);
        play.Advance(2);
        Assert.InRange(place.Position.Y, roof - below - 5, roof - below - 0.5f);
    }

    /// <summary>It took as long as the way up, and nobody wants to look at that.</summary>
    [Fact]
    public void DownATowerHeGetsFaster()
    {
        using var stage = new HeroStage(things: static () => [Block(new(0, 0, 6), new(40, 60, 8))]);
        var (play, place) = (stage.Play, stage.Hero.Transform);
        play.Advance(0.5f);
        play.Hold(Key.W);
        play.AdvanceUntil(() => place.Position.Y > 45, atMost: 25);
        play.Release(Key.W);
        play.Hold(Key.S);
        play.AdvanceUntil(() => place.Position.Y < 0.2f, atMost: 9);
        Assert.Equal(100, stage.Player.Health.Current / stage.Player.Health.Max * 100, tolerance: 1);
    }

    /// <summary>Pillars and neighbours that stand out a little led him into the wall, and up.</summary>
    [Theory]
    [InlineData(10, 0.25f, false), InlineData(10, 1.2f, true)]
    [InlineData(20, 0.5f, false), InlineData(20, 1.2f, false)]
    [InlineData(33, 0.2f, true), InlineData(33, 0.6f, true)]
    public void RunsPastTheFrontsOfHousesThatHeBrushes(float slant, float juts, bool sprints)
    {
        using var stage = new HeroStage(things: () =>
        [
            Block(new(5.5f, 0, 20), new(10, 12, 60)),
            .. Enumerable.Range(1, 4).Select(i => Block(new(0.5f - juts / 2, 0, 5 * i), new(juts, 12, 0.7f))),
        ]);
        var (play, hero) = (stage.Play, stage.Hero);
        play.Advance(0.5f);
        CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, slant));
        play.Press(Key.LeftShift, sprints);
        play.Hold(Key.W);
        play.AdvanceUntil(() =>
        {
            Assert.Equal(0, hero.Transform.Position.Y, tolerance: 0.1f);
            return hero.Transform.Position.Z > 18;
        }, atMost: 12);
    }

    /// <summary>Behind an alley nothing is beside him when he meets its corner, but he still runs along the street.</summary>
    [Theory]
    [InlineData(15, false, 1), InlineData(28, false, 1), InlineData(15, true, 1), InlineData(10, false, 2.6f), InlineData(20, true, 2.6f)]
    public void RunsPastTheNextHouseThatStandsOut(float slant, bool sprints, float standsOut)
    {
        const float corner = 8, alley = 3, meets = 0.6f;
        using var stage = new HeroStage(things: () => [Block(new(5 + standsOut, 0, corner - alley - 10), new(10, 12, 20)), Block(new(5, 0, corner + 10), new(10, 12, 20))]);
        var (play, place) = (stage.Play, stage.Hero.Transform);
        place.Position = new(meets - MathF.Tan(slant * Angles.ToRadians) * corner, 0, 0);
        play.Advance(0.5f);
        CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, slant));
        play.Press(Key.LeftShift, sprints);
        play.Hold(Key.W);
        play.AdvanceUntil(() => place.Position.Z > corner + 3, atMost: 5);
        Assert.Equal(0, place.Position.Y, tolerance: 0.1f);
    }

    /// <summary>Near a corner he has no time to think. Nor is the slope on which a house stands a low wall that leads him on.</summary>
    [Theory]
    [InlineData(40, 0.9f)]
    [InlineData(35, 5)]
    public void ClimbsAHouseInsteadOfRunningPastIt(float slant, float toTheCorner)
    {
        const float front = 6, corner = 10;
        using var stage = new HeroStage(things: () => [Block(new(0, 0, front + 5), new(2 * corner, 12, 10)), Block(new(0, 0, front + 5.1f), new(2 * corner, 0.2f, 10), Layers.Terrain)]);
        var (play, hero) = (stage.Play, stage.Hero);
        hero.Transform.Position = new(corner - toTheCorner - front * MathF.Tan(slant * Angles.ToRadians), 0, 0);
        play.Advance(0.5f);
        CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, slant));
        play.Hold(Key.W);
        play.Hold(Key.LeftShift);
        play.AdvanceUntil(() => hero.Get<AnimationController>().IsWallClimbing && hero.Transform.Position.Y > 2, atMost: 5);
    }

    /// <summary>He stands before the wall and looks past its corner, and was up on the roof again.</summary>
    [Theory]
    [InlineData(47, 1.2f), InlineData(50, 2), InlineData(50, 2.4f), InlineData(60, 2.4f), InlineData(33, 1.5f, false), InlineData(38, 2.4f, false)]
    public void WhoeverSetsOffBesideACornerGetsPastIt(float slant, float toTheCorner, bool sprints = true)
    {
        const float front = 0.5f, corner = 10;
        using var stage = new HeroStage(things: () => [Block(new(0, 0, front + 5), new(2 * corner, 12, 10))]);
        var (play, place) = (stage.Play, stage.Hero.Transform);
        place.Position = new(corner - toTheCorner, 0, 0);
        play.Advance(0.5f);
        CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, slant));
        play.Hold(Key.W);
        play.Press(Key.LeftShift, sprints);
        play.AdvanceUntil(() => place.Position.X > corner + 1, atMost: 3);
        Assert.Equal(0, place.Position.Y, tolerance: 0.1f);
    }

    /// <summary>The ring lay a few steps along the street, and he was up the house beside it again and again.</summary>
    [Theory, InlineData(14, false), InlineData(-14, true)]
    public void WhoseGoalIsBesideThatWallRunsOnAlongIt(float along, bool climbs)
    {
        const float slant = 38;
        using var stage = new HeroStage(things: () => [Block(new(0, 0, 7), new(80, 12, 10)), new("Doorstep", new(along, 0, 0))]);
        var play = stage.Play;
        GameEventManager.Instance.MarkedQwest = new([new() { Target = play.World.Find("Doorstep")!.Transform }]);
        play.Advance(0.5f);
        CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, slant));
        play.Hold(Key.W);
        play.AdvanceUntil(() => climbs ? stage.Hero.Transform.Position.Y > 3 : stage.Hero.Transform.Position.X > along, atMost: 4.5f);
        Assert.Equal(climbs, stage.Hero.Get<AnimationController>().IsWallClimbing);
    }

    /// <summary>The cat sits up there, and he ran past its house again and again.</summary>
    [Theory, InlineData(12, true), InlineData(0, false)]
    public void WhoseGoalIsOnThatRoofClimbsNearItsCorner(float high, bool climbs)
    {
        const float front = 3, corner = 10, toTheCorner = 2, slant = 38;
        using var stage = new HeroStage(things: () => [Block(new(0, 0, front + 5), new(2 * corner, 12, 10)), new("Cat", new(corner, high, front + 5))]);
        var (play, place) = (stage.Play, stage.Hero.Transform);
        GameEventManager.Instance.MarkedQwest = new([new() { Target = play.World.Find("Cat")!.Transform }]);
        place.Position = new(corner - toTheCorner - front * MathF.Tan(slant * Angles.ToRadians), 0, 0);
        play.Advance(0.5f);
        CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, slant));
        play.Hold(Key.W);
        play.AdvanceUntil(() => climbs ? place.Position.Y > 3 : place.Position.X > corner + 1, atMost: 3.5f);
        Assert.Equal(climbs, stage.Hero.Get<AnimationController>().IsWallClimbing);
    }

    /// <summary>The car that he was sent for stood round the corner, and he was up on the wall, twice.</summary>
    [Theory, InlineData(1.6f, true), InlineData(1.6f, false)]
    public void WhoseGoalIsRoundTheCornerGetsPastIt(float inside, bool hasGoal)
    {
        using var stage = new HeroStage(things: static () => [Block(new(-15, 0, 9), new(30, 12, 10)), new("Car", new(6, 0, 24))]);
        var (play, place) = (stage.Play, stage.Hero.Transform);
        if (hasGoal) GameEventManager.Instance.MarkedQwest = new([new() { Target = play.World.Find("Car")!.Transform }]);
        place.Position = new(-inside, 0, -3);
        play.Advance(0.5f);
        play.Hold(Key.W);
        play.AdvanceUntil(() => hasGoal ? place.Position.Z > 8 : place.Position.Y > 2, atMost: 4);
        Assert.Equal(!hasGoal, stage.Hero.Get<AnimationController>().IsWallClimbing);
    }

    /// <summary>He wanted to run on, and was up on the roof; or he slid along the wall at a snail's pace. Nearer to its middle he means it.</summary>
    /// <param name="inside">Metres of it before his middle.</param>
    [Theory]
    [InlineData(0, 0.75f, 6), InlineData(-18, 0.5f, 6), InlineData(12, 0.75f, 6, true), InlineData(5, 0.4f, 0.35f), InlineData(30, 0.75f, 0.35f), InlineData(40, 2, 0.35f)]
    [InlineData(0, 1.4f, 6, false, true), InlineData(-18, 1.4f, 0.35f, true, true), InlineData(25, 1.4f, 6, false, true)]
    public void SlipsRoundTheLastBitOfAWall(float slant, float inside, float runUp, bool sprints = false, bool climbs = false)
    {
        const float slowest = 1.4f, starts = 0.5f;      // metres per second; seconds
        using var stage = new HeroStage(things: () => [Block(new(-15, 0, 5), new(30, 12, 10))]);
        var (play, place, body) = (stage.Play, stage.Hero.Transform, stage.Hero.Get<Body>());
        place.Position = new(-inside - runUp * MathF.Tan(slant * Angles.ToRadians), 0, -runUp);
        play.Advance(0.5f);
        CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, slant));
        play.Press(Key.LeftShift, sprints);
        play.Hold(Key.W);
        double began = play.Clock.GameTime;
        play.AdvanceUntil(() =>
        {
            if (!climbs && play.Clock.GameTime > began + starts) Assert.True(body.Velocity.Level.Length() > slowest);
            return climbs ? stage.Hero.Get<AnimationController>().IsWallClimbing : place.Position is { Z: > 1.5f } or { X: > 1 };
        }, atMost: 2.5f);
        Assert.Equal(climbs, place.Position.Y > 0.1f);
    }

    /// <summary>The way along one of them led him into the wedge, where he trod on the spot for ever.</summary>
    [Theory, InlineData(54, false), InlineData(60, false), InlineData(60, true)]
    public void WhoeverIsLedBetweenTwoHousesThatComeTogetherClimbsOut(float slant, bool sprints)
    {
        using var stage = new HeroStage(things: () =>
        [
            Block(new(0, 0, 6), new(40, 12, 10)),
            new("Neighbour", new(9, 6, -4.1f), new(0, -25, 0), layer: Layers.SimpleStaticObject) { new BoxCollider(14, 12, 4) },
        ]);
        var (play, place) = (stage.Play, stage.Hero.Transform);
        place.Position = new(1, 0, 0.3f);
        play.Advance(0.5f);
        CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, slant));
        play.Press(Key.LeftShift, sprints);
        play.Hold(Key.W);
        play.AdvanceUntil(() => place.Position.Y > 4, atMost: 7);
    }

    /// <summary>Up a shop's front he never meant to go: he only ran a little askew.</summary>
    [Fact]
    public void WhoeverRunsAskewAlongAFrontGetsPastItsCorner()
    {
        const float front = 6, corner = 10, slant = 48, meets = 2;
        using var stage = new HeroStage(things: () => [Block(new(0, 0, front + 5), new(2 * corner, 12, 10))]);
        var (play, place) = (stage.Play, stage.Hero.Transform);
        place.Position = new(meets - front * MathF.Tan(slant * Angles.ToRadians), 0, 0);
        play.Advance(0.5f);
        CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, slant));
        play.Hold(Key.W);
        play.AdvanceUntil(() => place.Position.X > corner + 1, atMost: 5.5f);
        Assert.Equal(0, place.Position.Y, tolerance: 0.1f);
    }

    /// <summary>There he would hang below its beams.</summary>
    [Theory, InlineData(20, false), InlineData(2, true)]
    public void NobodyClimbsTheWallUnderAPier(float broad, bool climbs)
    {
        using var stage = new HeroStage(things: () => [Block(new(0, 0, 5), new(20, 12, 4)), Block(new(0, 4.5f, 3 - broad / 2), new(20, 0.4f, broad), Layers.ComplexStaticObject)]);
        stage.Play.Advance(0.5f);
        stage.Play.Hold(Key.W);
        Assert.Equal(climbs, stage.Climbs(seconds: 2.5f));
    }

    [Theory]
    [InlineData(0.4f, false, false)]
    [InlineData(0.4f, true, true)]
    [InlineData(6, false, true)]
    public void ClimbsPostsOnlyWhenHeLeapsAtThem(float width, bool leaps, bool climbs)
    {
        using var stage = new HeroStage(things: () => [Block(new(0, 0, 2), new(width, 6, 0.4f))]);
        stage.Play.Advance(0.5f);
        stage.Play.Hold(Key.W);
        if (leaps) stage.Play.Hold(Key.Space);
        stage.Play.Advance(0.4f);
        stage.Play.Release(Key.Space);
        Assert.Equal(climbs, stage.Climbs(seconds: 1.5f));
    }

    /// <summary>Whoever looks at a wall and leaps wants to get up, however long he holds the key, and whatever else he pushes.</summary>
    [Theory]
    [InlineData(null, 0.1f)]
    [InlineData(null, 4)]
    [InlineData(Key.W, 4)]
    [InlineData(Key.A, 4)]
    public void ALeapOnAWallTakesHimUp(Key? way, float held)
    {
        using var stage = new HeroStage(things: () => [Block(new(0, 0, 4), new(60, 60, 4))]);
        var (play, moves, place) = (stage.Play, stage.Hero.Get<AnimationController>(), stage.Hero.Transform);
        play.Advance(0.5f);
        play.Hold(Key.W);
        play.AdvanceUntil(() => place.Position.Y > 15, atMost: 12);
        play.Release(Key.W);
        if (way is { } pushed) play.Hold(pushed);
        play.Hold(Key.Space);
        play.Advance(held);
        play.Release(Key.Space);
        play.Advance(4 - held);
        Assert.True(moves.IsWallClimbing);
        Assert.InRange(place.Position.Y, 18, 40);
    }

    /// <summary>He used to float up there with his arms behind his back.</summary>
    [Theory]
    [InlineData(0.5f)]
    [InlineData(0.9f)]
    [InlineData(1.2f)]
    public void HisHandsHaveTheEdgeOfWhatHeClimbsOnto(float high)
    {
        const float front = 2, half = 0.57f;
        using var stage = new HeroStage(things: () => [Block(new(0, 0, front + 2), new(6, high, 4))]);
        var (place, animator) = (stage.Hero.Transform, stage.Hero.Get<AnimationController>().MainAnimator);
        place.Position = new(0, 0, front - 1.5f);
        stage.Play.Advance(0.5f);
        stage.Play.Hold(Key.Space);
        stage.Play.AdvanceUntil(() => animator.State().StartsWith("Climb", StringComparison.Ordinal) && animator.Played() > half, atMost: 2);
        foreach (var arm in (Limb[])[animator.Shown.Skeleton.LeftArm, animator.Shown.Skeleton.RightArm])
        {
            var hand = place.Position + Vector3.Transform(animator.Shown.Seen(arm.End).Place, place.Rotation);
            Assert.InRange(Vector2.Distance(new(hand.Z, hand.Y), new(front, high)), 0, 0.2f);
        }
    }

    /// <summary>Near the top of a house he used to fly over all of its roof, and down the other side.</summary>
    [Theory]
    [InlineData(0, 2.5f)]
    [InlineData(0, 5)]
    [InlineData(1, 3)]
    [InlineData(1, 6)]
    public void ALeapBelowTheEndOfAWallTakesHimOntoTheRoof(float parapet, float below)
    {
        const float roof = 14, front = 4;
        using var stage = new HeroStage(things: () => [Block(new(0, 0, front + 4), new(30, roof, 8)), Block(new(0, roof, front + 0.2f), new(30, parapet + 0.01f, 0.4f))]);
        var (play, place) = (stage.Play, stage.Hero.Transform);
        play.Advance(0.5f);
        play.Hold(Key.W);
        play.AdvanceUntil(() => place.Position.Y > roof + parapet - below, atMost: 8);
        play.Tap(Key.Space);
        play.AdvanceUntil(() => stage.Hero.Get<AnimationController>().AnimOnGround, atMost: 2);
        Assert.Equal(roof, place.Position.Y, tolerance: 0.3f);
    }

    /// <summary>The key is held for a high leap on the ground, and so it is here.</summary>
    [Fact]
    public void AHeldLeapOffAWallTakesHimHigherThanATappedOne()
    {
        float Rises(float held)
        {
            using var stage = new HeroStage(things: () => [Block(new(0, 0, 4), new(60, 60, 4))]);
            var (play, place) = (stage.Play, stage.Hero.Transform);
            play.Advance(0.5f);
            play.Hold(Key.W);
            play.AdvanceUntil(() => place.Position.Y > 15, atMost: 12);
            play.Release(Key.W);
            play.Advance(0.5f);
            CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, 180));
            play.Advance(0.1f);
            float from = place.Position.Y, highest = from;
            play.Hold(Key.Space);
            play.Hold(Key.W);
            for (float time = 0; time < 2; time += 0.05f)
            {
                if (time > held) play.Release(Key.Space);
                play.Advance(0.05f);
                highest = MathF.Max(highest, place.Position.Y);
            }
            Assert.InRange(place.Position.Z, -40, -3);
            return highest - from;
        }

        Assert.True(Rises(0.7f) > Rises(0.05f) + 2);
    }

    /// <summary>He used to shoot past it, to his death.</summary>
    [Theory]
    [InlineData(0, false, Key.W, Key.D)]
    [InlineData(0, true, Key.W, Key.D)]
    [InlineData(25, true, Key.W, Key.D)]
    [InlineData(40, true, Key.D, Key.D)]
    public void KeepsToHisWallAtItsCorner(float looks, bool leaps, Key way, Key other)
    {
        const float corner = 10;
        using var stage = new HeroStage(things: () => [Block(new(0, 0, 8), new(2 * corner, 90, 12))]);
        var (play, place) = (stage.Play, stage.Hero.Transform);
        place.Position = new(corner - 1.5f, 0, 0);
        play.Advance(0.5f);
        play.Hold(Key.W);
        play.AdvanceUntil(() => place.Position.Y > 8, atMost: 12);
        CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, looks));
        play.Release(Key.W);
        (float lowest, float farthest) = (8, 0);
        for (int frame = 0; frame < 60 * 6; frame++)
        {
            foreach (var key in (Key[])[way, other]) play.Hold(key);
            play.Press(Key.Space, leaps && frame % 60 < 20);
            play.Advance(1 / 60f);
            (lowest, farthest) = (MathF.Min(lowest, place.Position.Y), MathF.Max(farthest, place.Position.X));
        }
        Assert.InRange(farthest, corner - 0.7f, corner);
        Assert.True(lowest > 7, $"{lowest}");
    }

    /// <summary>Across a street, with the key still held from the roof.</summary>
    [Fact]
    public void WhoWouldBeHurtHoldsOnToAWallThoughHeHoldsTheKeyForALeap()
    {
        using var stage = new HeroStage(20, things: () => [Block(default, new(10, 20, 12)), Block(new(0, 0, 20), new(60, 60, 12))]);
        var (play, moves) = (stage.Play, stage.Hero.Get<AnimationController>());
        play.Advance(0.5f);
        moves.useSuperheroLandings = false;
        stage.Player.UpdateOnFallImpact();
        play.Hold(Key.W);
        play.Hold(Key.LeftShift);
        play.Hold(Key.Space);
        play.AdvanceUntil(() => moves.IsWallClimbing, atMost: 6);
        play.Advance(1);
        Assert.True(moves.IsWallClimbing);
    }

    /// <summary>He used to slide all the way down it, until he let go of that key.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void WhoeverPushesOnHoldsTheNextWallAsSoonAsHisLeapIsOver(bool pushesOn)
    {
        using var stage = new HeroStage(4, things: () => [Block(default, new(10, 4, 12)), Block(new(0, 0, 20), new(60, 60, 12))]);
        var (play, moves, body) = (stage.Play, stage.Hero.Get<AnimationController>(), stage.Hero.Get<Body>());
        play.Advance(0.5f);
        moves.useSuperheroLandings = false;
        stage.Player.UpdateOnFallImpact();
        play.Hold(Key.W);
        play.Hold(Key.Space);
        play.AdvanceUntil(() => !moves.AnimOnGround && body.Velocity.Y > 5, atMost: 4);
        play.AdvanceUntil(() => body.Velocity.Y < 1, atMost: 4);
        play.Press(Key.W, pushesOn);
        Assert.Equal(pushesOn, stage.Climbs(seconds: 0.6f));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void WhoLetsGoOfAWallHasItAgainOnlyWhenHeWantsIt(bool sprints)
    {
        using var stage = new HeroStage(things: () => [Block(new(0, 0, 4), new(60, 60, 4))]);
        var (play, moves, place) = (stage.Play, stage.Hero.Get<AnimationController>(), stage.Hero.Transform);
        play.Advance(0.5f);
        play.Hold(Key.W);
        play.Press(Key.LeftShift, sprints);
        play.AdvanceUntil(() => place.Position.Y > 25, atMost: 20);
        Press(play, Key.C);
        play.Advance(1.4f);
        Assert.False(moves.IsWallClimbing);
        play.Release(Key.W);
        play.Advance(0.2f);
        play.Hold(Key.W);
        play.AdvanceUntil(() => moves.IsWallClimbing, atMost: 0.5f);
        Assert.InRange(place.Position.Y, 3, 18);

        play.AdvanceUntil(() => place.Position.Y > 18, atMost: 20);
        play.Release(Key.W);
        float aside = 0;                    // he turns round, to look and leap back at a slant
        play.AdvanceUntil(() =>
        {
            aside = Angles.Between(Angles.Heading(play.World.Graphics.MainCamera!.Transform.Forward), 130);
            play.World.Input.ReportMouse(default, new(Math.Clamp(aside, -30, 30), 0));
            return MathF.Abs(aside) < 2;
        }, atMost: 3);
        Press(play, Key.Space);
        play.AdvanceUntil(() => moves.AnimOnGround, atMost: 5);
        Assert.Equal(130, Angles.Heading((place.Position - new Vector3(0, 0, 1.7f)).Level), tolerance: 12f);
        Assert.InRange(place.Position.Length(), 6, 40);
    }

    /// <summary>He hung there with the key held, a storey above the street along which he had run.</summary>
    [Fact]
    public void WhoeverIsSavedCloseAboveTheStreetRunsOn()
    {
        using var stage = new HeroStage(height: 14, things: static () => [Block(new(0, 0, 6), new(200, 60, 8))]);
        var (play, moves, place) = (stage.Play, stage.Hero.Get<AnimationController>(), stage.Hero.Transform);
        moves.useSuperheroLandings = false;
        stage.Player.UpdateOnFallImpact();
        play.Advance(0.2f);
        (place.Position, stage.Hero.Get<Body>().Velocity) = (new(-40, 9, -0.6f), new(0, -14, 3));
        CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, 80));
        play.Hold(Key.W);
        play.AdvanceUntil(() => moves.IsWallClimbing, atMost: 1);
        play.Advance(4);
        Assert.True(moves.AnimOnGround && place.Position.X > -30 && stage.Player.Health.Current == stage.Player.Health.Max);
    }

    /// <summary>He was up the house again, though he looked along the street and ran there. In a bad fall it still saves him, and he waits there for what he wants.</summary>
    [Theory, InlineData(3, false), InlineData(14, true)]
    public void WhoLetsGoAndRunsOffAlongTheWallDoesNotClimbIt(float height, bool isSaved)
    {
        using var stage = new HeroStage(height, things: () => [Block(new(0, 0, 6), new(200, 60, 8))]);
        var (play, moves, place) = (stage.Play, stage.Hero.Get<AnimationController>(), stage.Hero.Transform);
        ClimbUp(stage);
        float held = place.Position.Y;
        Press(play, Key.C);
        CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, 90));
        play.Advance(0.2f);
        play.Hold(Key.W);
        play.Advance(3);
        Assert.Equal((isSaved, !isSaved), (moves.IsWallClimbing, place.Position.X > 8));
        Assert.InRange(place.Position.Y, -0.1f, held);
    }

    /// <summary>He still ran at it when he stood in the street again, and hopped there for ever.</summary>
    [Fact]
    public void WhoLetsGoComesDownAndHasTheWallAgainIfHeStillRunsAtIt()
    {
        using var stage = new HeroStage(things: () => [Block(new(0, 0, 6), new(200, 60, 8))]);
        var (play, moves, place) = (stage.Play, stage.Hero.Get<AnimationController>(), stage.Hero.Transform);
        play.Advance(0.5f);
        play.Hold(Key.W);
        play.AdvanceUntil(() => place.Position.Y > 7, atMost: 10);
        Press(play, Key.C);
        play.AdvanceUntil(() => moves.AnimOnGround, atMost: 3);
        Assert.Equal(0, place.Position.Y, tolerance: 0.1f);
        play.AdvanceUntil(() => place.Position.Y > 4, atMost: 4);
    }

    /// <summary>Also if he came at a slant: he turns to the wall, or he would slide along it.</summary>
    [Fact]
    public void HangsStillWhereNobodyMovesHim()
    {
        using var stage = new HeroStage(things: () =>
            [new("House", new(0, 10, 6), new(0, 25, 0), layer: Layers.SimpleStaticObject) { new BoxCollider(30, 20, 4) }]);
        var (play, moves) = (stage.Play, stage.Hero.Get<AnimationController>());
        play.Advance(0.5f);
        play.Hold(Key.W);
        play.AdvanceUntil(() => moves.IsWallClimbing, atMost: 4);
        play.Advance(1);
        play.Release(Key.W);
        play.Advance(0.5f);
        var place = stage.Hero.Transform.Position;
        play.Advance(3);
        Assert.Equal(0, Vector3.Distance(place, stage.Hero.Transform.Position), tolerance: 0.1f);

        moves.useRope = false;              // he has taken it out of its slot meanwhile
        Press(play, Key.C);
        play.AdvanceUntil(() => moves.AnimOnGround, atMost: 2);
        play.Hold(Key.S);
        play.Advance(1);
        play.Release(Key.S);
        play.Hold(Key.W);
        play.Hold(Key.LeftShift);
        play.AdvanceUntil(() => stage.Player.IsSprinting, atMost: 0.3f);
    }

    /// <summary>Whoever comes from below swings out round it.</summary>
    [Fact]
    public void ABalconyHoldsWhoeverFallsOnItAndStopsNoClimber()
    {
        const float front = 0.6f;           // metres
        using var stage = new HeroStage(things: () =>
        [
            Block(new(0, 0, 4), new(60, 20, 4)),
            new("Balcony", new(0, 6, 1.3f), layer: Layers.SimpleStaticObject)
            {
                new MeshCollider([new(-2, 0, -0.7f), new(-2, 0, 0.7f), new(2, 0, 0.7f), new(2, 0, -0.7f)], [0, 1, 2, 0, 2, 3]) { IsLedge = true },
            },
        ]);
        var (play, moves, place) = (stage.Play, stage.Hero.Get<AnimationController>(), stage.Hero.Transform);
        var slab = new MeshBuilder("Slab", play.World.Graphics.Materials).Box(new(4, 0.15f, 2 - front), new(0, 5.9f, 1 + front / 2)).Finish();
        play.World.Add(new SceneObject("Street")
        {
            new StillBlock(new Box(new(-25, 0, -25), new(25, 9, 25)), [new(slab, Detail.Full, Matrix4x4.Identity) { IsOverhang = true }]),
        });
        play.Advance(0.5f);
        play.Hold(Key.W);
        play.AdvanceUntil(() => place.Position.Y > 5, atMost: 6);
        play.Release(Key.W);
        play.Advance(0.5f);
        var rests = place.Position;
        play.Advance(1);
        Assert.Equal(0, Vector3.Distance(rests, place.Position), tolerance: 0.05f);
        play.Hold(Key.W);
        play.AdvanceUntil(() =>
        {
            if (place.Position.Y is > 4.1f and < 6) Assert.InRange(place.Position.Z, -1, front - 0.1f);
            return place.Position.Y > 9 || !moves.IsWallClimbing;
        }, atMost: 6);
        Assert.True(moves.IsWallClimbing);
        play.Release(Key.W);
        Press(play, Key.C);
        play.Advance(2);
        Assert.True(moves.AnimOnGround);
        Assert.Equal(6, place.Position.Y, tolerance: 0.05f);
    }

    /// <summary>Behind a car over which he leaps stands a palm. He used to hang there while they shot at him.</summary>
    [Theory]
    [InlineData(8.5f), InlineData(10), InlineData(11.5f)]
    public void NobodyClimbsAPostThatStandsInHisWay(float z)
    {
        using var stage = new HeroStage(things: () => [HeroStage.Block(new(0, 0, z), new(0.4f, 12, 0.4f), Layers.ComplexStaticObject)]);
        var car = HeroStage.Park<DrivableCar>(CityCars.Notary, 0, z: 7);
        car.Transform.Rotation = Rotations.About(Vector3.UnitY, 90);
        stage.Play.Advance(0.5f);
        stage.Play.Hold(Key.W);
        stage.Play.Hold(Key.LeftShift);
        for (int frame = 0; frame < 60 * 5; frame++)
        {
            stage.Play.Advance(1 / 60f);
            Assert.False(PlayerManager.Instance.AnimationController.IsWallClimbing);
        }
    }

    /// <summary>What is solid of a cypress was wider than its top, and whoever came down on a corner of that stood in the air.</summary>
    [Fact]
    public void NobodyStandsInTheAirBesideACypress()
    {
        const float cone = 0.27f, soles = 0.12f;            // of its radius by the metres from its tip; metres
        using var play = PlaySession.Open("Game");
        play.Advance(1);
        var tree = CityObjects.Map.Places("cypress").MinBy(static tree => Vector3.Distance(tree.At, new(-150.7f, 2.5f, -131.6f)));
        var hero = PlayerManager.Instance.Player.Transform;
        foreach (float aside in (float[])[0, 0.3f, 0.45f, 0.6f])
        {
            PlayerInteractionsManager.Instance.TeleportPlayerToPosition(tree.At + new Vector3(aside, 8, 0));
            play.AdvanceUntil(() => PlayerManager.Instance.AnimationController.AnimOnGround, atMost: 4);
            play.Advance(1.5f);
            var feet = hero.Position - tree.At;
            if (feet.Y > 1) Assert.InRange(feet.Level.Length(), 0, (7 - feet.Y) * cone + soles);
        }
    }

    /// <summary>"Catch a wall", and there is one at his elbow. He used to slide down beside it.</summary>
    [Theory, InlineData(0.7f), InlineData(-0.7f)]
    public void AWallBesideHimEndsADeepFall(float aside)
    {
        using var stage = new HeroStage(things: () => [HeroStage.Block(new(aside + MathF.Sign(aside) * 3, 0, 0), new(6, 60, 90))]);
        var moves = PlayerManager.Instance.AnimationController;
        moves.useSuperheroLandings = false;
        stage.Play.Advance(0.5f);
        stage.Hero.Transform.Position = new(0, 45, -20);
        stage.Play.Hold(Key.W);
        stage.Play.AdvanceUntil(() => moves.IsWallClimbing, atMost: 4);
        Assert.True(stage.Player.Transform.Position.Y > 5);
    }

    /// <summary>Its rim under one side of his body doesn't carry him. He used to die on it, told that he would catch the wall.</summary>
    [Theory, InlineData(0.2f), InlineData(-0.2f)]
    public void TheRimOfAHouseBesideHimEndsADeepFall(float aside)
    {
        using var stage = new HeroStage(things: () => [HeroStage.Block(new(aside + MathF.Sign(aside) * 3, 0, 0), new(6, 20, 120))]);
        var moves = PlayerManager.Instance.AnimationController;
        moves.useSuperheroLandings = false;
        stage.Player.UpdateOnFallImpact();
        stage.Play.Advance(0.5f);
        stage.Hero.Transform.Position = new(0, 60, -50);
        stage.Play.Hold(Key.W);
        stage.Play.AdvanceUntil(() => moves.IsWallClimbing, atMost: 4);
        stage.Play.Advance(0.5f);
        Assert.Equal(stage.Player.Health.Max, stage.Player.Health.Current);
    }

    [Fact]
    public void WhoeverLeapsAtAPostClimbsIt()
    {
        using var stage = new HeroStage(things: () => [HeroStage.Block(new(0, 0, 2), new(0.4f, 12, 0.4f), Layers.ComplexStaticObject)]);
        stage.Play.Advance(0.5f);
        stage.Play.Hold(Key.Space);
        stage.Play.Advance(0.4f);
        stage.Play.Hold(Key.W);
        stage.Play.Release(Key.Space);
        stage.Play.AdvanceUntil(static () => PlayerManager.Instance.AnimationController.IsWallClimbing, atMost: 2);
    }

    /// <summary>A fender, a lamp's arm, a pipe: he would press his head against it for ever.</summary>
    [Fact]
    public void WhatJutsOutOfAQuayHoldsNoClimber()
    {
        using var stage = new HeroStage(things: () => [Block(new(0, 0, 6), new(40, 6, 8)), Block(new(0, 3, 1.5f), new(3, 0.3f, 1.6f), Layers.ComplexStaticObject)]);
        stage.Play.Advance(0.5f);
        stage.Play.Hold(Key.W);
        stage.Play.AdvanceUntil(() => stage.Hero.Transform.Position.Y > 5.9f, atMost: 10);
    }

    /// <summary>He hangs on the wall before him, and a fall would hurt him.</summary>
    static void ClimbUp(HeroStage stage)
    {
        var (play, moves) = (stage.Play, stage.Hero.Get<AnimationController>());
        moves.useSuperheroLandings = false;
        stage.Player.UpdateOnFallImpact();
        play.Hold(Key.W);
        play.AdvanceUntil(() => moves.IsWallClimbing, atMost: 5);
        play.Release(Key.W);
        play.Advance(0.5f);
    }
}
