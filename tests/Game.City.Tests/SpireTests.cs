/*
 * Drives the hero up the tower with W held from the first step to the last, so that only the
 * camera's direction, set by Look, decides where he presses.
 */
namespace Game.Tests;

public sealed class SpireTests
{
    /// <summary>Up the highest tower and against its railing, without letting go of the key.</summary>
    [Fact]
    public void WhoeverClimbsItStaysOnItsTerrace()
    {
        const float terrace = 95.3f;        // metres
        using var play = PlaySession.Open("Game");
        play.Advance(1);
        var hero = PlayerInteractionsManager.Instance.Player.Transform;
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(new Vector3(200, 4, -53));
        play.Advance(3);
        Look(Vector3.UnitZ);
        play.Hold(Key.W);
        play.Advance(1);
        play.Tap(Key.Space);                // onto its foot
        // Height alone could be reached while he still climbs, so he must also stand. Afterwards
        // he is driven both ways and may differ by 0.3 m at most.
        play.AdvanceUntil(() => hero.Position.Y > terrace - 0.3f && PlayerManager.Instance.AnimationController.AnimOnGround, atMost: 60);
        play.Advance(3);
        Look(-Vector3.UnitZ);
        play.Advance(4);
        Assert.InRange(hero.Position.Y, terrace - 0.3f, terrace + 0.3f);

        static void Look(Vector3 way) => CameraManager.Instance.CorvaneCamera!.Transform.Forward = way;
    }
}
