namespace Game.Tests;

/// <summary>
/// Ledges run round the bell tower, and its belfry stands out over them: he used to climb on the spot below the first one. At the Observatory he got
/// into the drum below the dome, and stuck there.
/// </summary>
public sealed class TowerTests
{
    static readonly Vector3 bellTower = new(-256, 29.2f, 232), observatory = new(-24, 21.2f, 406);

    /// <summary>By one key, from the square to the bell, or onto the roof above it or the Observatory's dome, and on each of their sides.</summary>
    /// <param name="aside">Metres from the middle of its wall.</param>
    /// <param name="leaps">He wants to get there sooner, and taps the key for it again and again.</param>
    [Theory]
    [InlineData(true, 0, 0, false)]
    [InlineData(true, 0, 0, true)]
    [InlineData(true, 1.8f, 25, false)]
    [InlineData(true, 3.24f, 0, false)]
    [InlineData(true, -3.24f, 0, false)]
    [InlineData(false, 0, 0, false)]
    public void WhoeverRunsAtATowerClimbsToItsTop(bool hasBell, float aside, float askew, bool leaps)
    {
        var (foot, away, top) = hasBell ? (bellTower, 7.5f, 32) : (observatory, 13, 14);            // metres
        using var play = PlaySession.Open("Game");
        play.Advance(1);
        var (hero, moves) = (PlayerManager.Instance.Player.Transform, PlayerManager.Instance.AnimationController);
        for (float side = 0; side < 360; side += 90)
        {
            var start = foot + Vector3.Transform(new(aside - MathF.Tan(askew * Angles.ToRadians) * 3, 0, -away), Rotations.About(Vector3.UnitY, side));
            Assert.True(play.World.Physics.Queries.Ray(start + Vector3.UnitY * away, -Vector3.UnitY, 2 * away, out var ground, Layers.Ground));
            start.Y = ground.Point.Y + 0.3f;
            var way = Rotations.About(Vector3.UnitY, side + askew);
            play.Release(Key.W);
            PlayerInteractionsManager.Instance.TeleportPlayerToPosition(start, way);
            play.Advance(1);
            PlayerInteractionsManager.Instance.TeleportPlayerToPosition(start, way);
            CameraManager.Instance.CutTo(way);
            play.Hold(Key.W);
            double began = play.Clock.GameTime;
            play.AdvanceUntil(() =>
            {
                play.Press(Key.Space, leaps && moves.IsWallClimbing && (play.Clock.GameTime - began) % 1 < 0.1f);
                return hero.Position.Y > foot.Y + top && moves.AnimOnGround;
            }, atMost: 14);
        }
    }

    /// <summary>Up the outer side of a leg. Everybody tried, and went through it.</summary>
    [Fact]
    public void OneClimbsTheFairsWheelToItsAxle()
    {
        const float axle = 24;
        using var play = PlaySession.Open("Game");
        var (hero, moves) = (PlayerManager.Instance.Player.Transform, PlayerManager.Instance.AnimationController);
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(new(-207.4f, 2.7f, -391.9f), Rotations.About(Vector3.UnitY, 250));
        play.Advance(1);
        CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, 250));
        play.Advance(0.1f);
        play.Hold(Key.W);
        play.Hold(Key.Space);
        play.Advance(0.3f);
        play.Release(Key.Space);
        play.AdvanceUntil(() => hero.Position.Y > axle && moves.AnimOnGround, atMost: 16);
    }

    /// <summary>The line follows the cabin that it holds to, and he stays on its roof over the top of the wheel.</summary>
    [Fact]
    public void TheLineTakesHimOntoACabinOfTheFairsWheelAndHeRidesOnIt()
    {
        const float low = 12, top = 40, edge = 1.3f;            // metres above the sea; from the middle of its roof
        using var play = PlaySession.Open("Game");
        BeginnerKit.Give();
        var (hero, moves) = (PlayerManager.Instance.Player.Transform, PlayerManager.Instance.AnimationController);
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(new(-210.5f, 2.7f, -364.4f), Rotations.About(Vector3.UnitY, 160));
        play.Advance(1);
        var cabin = Enumerable.Range(0, 16).Select(i => play.World.Find($"cabin_{i}")!.Transform).Where(static cabin => cabin.Position.Y > low)
            .MinBy(cabin => Vector3.Distance(cabin.Position, hero.Position))!;
        for (int look = 0; look < 3; look++)                    // the eye moves as it turns
        {
            CameraManager.Instance.CutTo(Rotations.Looking(cabin.Position - 1.5f * Vector3.UnitY - play.World.Graphics.MainCamera!.Transform.Position)!.Value);
            play.Advance(0.05f);
        }
        HeroStage.Press(play, Key.R);
        play.AdvanceUntil(() => moves.IsWallClimbing, atMost: 4);
        play.Hold(Key.W);
        play.AdvanceUntil(() => hero.Position.Y > cabin.Position.Y - 1 && moves.AnimOnGround, atMost: 4);
        play.Release(Key.W);
        play.AdvanceUntil(() => hero.Position.Y > top, atMost: 60);
        play.Advance(20);
        Assert.InRange((hero.Position - cabin.Position).Level.Length(), 0, edge);
    }

    /// <summary>From below it he was on the tip of the roof in a moment.</summary>
    [Fact]
    public void WhoeverClimbsTheLighthouseGetsOntoItsGallery()
    {
        const float gallery = 30.4f;
        using var play = PlaySession.Open("Game");
        var (hero, moves) = (PlayerManager.Instance.Player.Transform, PlayerManager.Instance.AnimationController);
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(new(78, 2.8f, -440), Rotations.About(Vector3.UnitY, 200));
        play.Advance(1);
        CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, 200));
        play.Hold(Key.W);
        play.AdvanceUntil(() => hero.Position.Y > gallery - 1 && moves.AnimOnGround, atMost: 15);
        Assert.Equal(gallery, hero.Position.Y, tolerance: 0.3f);
    }
}
