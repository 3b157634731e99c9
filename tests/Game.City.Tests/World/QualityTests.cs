/*
 * Tests what QualityManager.ChangeQuality sets at once and what reaches the camera and the fog
 * only later. Both tests go through Open, which builds the camera, its CameraManager and the
 * waiting sign and hands the camera back for checking.
 */
namespace Game.Tests;

public sealed class QualityTests
{
    static PlaySession Open(out Camera camera)
    {
        camera = new Camera { IsMain = true };
        var manager = new CameraManager { CorvaneCamera = camera, CameraTarget = new SceneObject("Nobody").Transform };
        return PlaySession.Open(
            new SceneObject("Eye") { camera, new SceneObject("Manager") { manager } },
            new SceneObject("UI") { new WaitingSign().Controller });
    }

    [Fact]
    public void OfTwoHastyChoicesOnlyTheLastTakesEffect()
    {
        using var play = Open(out var camera);
        // The game is paused throughout, so the delayed change has to come about while game time
        // stands still.
        GameplayUtils.PauseGame();
        QualityManager.ChangeQuality(QualityLvls.Mid, setNow: true);
        play.Advance(1);
        QualityManager.ChangeQuality(QualityLvls.High, setNow: true);
        Assert.Equal((8, 450, 800), (QualityManager.QualityLevel, QualityManager.FarClipPlane, play.World.Graphics.ShaderDetail));
        // High was chosen one second after Mid, and the wait counts from the later choice: nothing
        // has reached the camera after 1.9 seconds, and all of it has after 2.1. The fog then ends
        // at 225, half the far plane of 450.
        play.Advance(1.9f);
        Assert.NotEqual(450, camera.Far);
        play.Advance(0.2f);
        var fog = play.World.Graphics.Fog;
        Assert.Equal((450, true, 0, 225), (camera.Far, fog.IsOn, fog.Start, fog.End));
        Assert.Same(Quality.High, play.World.Graphics.Quality);
    }

    [Fact]
    public void TheLowestLevelAlsoEmptiesTheStreets()
    {
        using var play = Open(out _);
        // A number that is no level of its own ends up as Low.
        QualityManager.ChangeQuality(42, setNow: false);
        Assert.Equal((QualityLvls.Low, 180), (QualityManager.QualityLvl, QualityManager.FarClipPlane));
        QualityManager.ChangeQuality(QualityLvls.Mid, setNow: false);
        Assert.Equal((3, 3), (QualityManager.CountVehicles, QualityManager.CountPedestrians));
    }
}
