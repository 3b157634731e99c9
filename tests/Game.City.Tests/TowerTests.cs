namespace Game.Tests;

/// <summary>Ledges run round the bell tower, and its belfry stands out over them. He used to climb on the spot below the first one.</summary>
public sealed class TowerTests
{
    /// <summary>By one key, from the square to the bell or onto the roof above it, and on each of its sides.</summary>
    /// <param name="aside">Metres from the middle of its wall.</param>
    /// <param name="leaps">He wants to get there sooner, and taps the key for it again and again.</param>
    [Theory]
    [InlineData(0, 0, false)]
    [InlineData(0, 0, true)]
    [InlineData(1.8f, 25, false)]
    [InlineData(3.24f, 0, false)]
    [InlineData(-3.24f, 0, false)]
    public void WhoeverRunsAtTheBellTowerClimbsToItsTop(float aside, float askew, bool leaps)
    {
        const float away = 7.5f, belfry = 32;           // metres
        var foot = new Vector3(-256, 29.2f, 232);
        using var play = PlaySession.Open("Game");
        play.Advance(1);
        var (hero, moves) = (PlayerManager.Instance.Player.Transform, PlayerManager.Instance.AnimationController);
        for (float side = 0; side < 360; side += 90)
        {
            var start = foot + Vector3.Transform(new(aside - MathF.Tan(askew * Angles.ToRadians) * (away - 4.5f), 0.3f, -away), Rotations.About(Vector3.UnitY, side));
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
                return hero.Position.Y > foot.Y + belfry && moves.AnimOnGround;
            }, atMost: 14);
        }
    }
}
