/*
 * Checks how parts of the city wake and sleep around the camera, and how work is spread over fixed
 * steps. Two tests open a small PlaySession with a SectorManager in it, which
 * SectorManager.Instance relies on. The third calls a SlowUpdateProc by hand and needs no scene.
 */
namespace Game.Tests;

public sealed class SectorTests
{
    [Fact]
    public void CellsComeAndGoWithTheCamera()
    {
        var camera = new Camera { IsMain = true };
        var sectors = new SectorManager();
        SceneObject near = Thing(50), far = Thing(250);
        using var play = PlaySession.Open(new SceneObject("Camera", new(50, 5, 50)) { camera },
            new SceneObject("Sectors") { sectors, new StashManager() }, near, far);
        List<int> came = [], went = [];
        sectors.AddOnActivateListener(came.AddRange);
        sectors.AddOnDeactivateListener(went.AddRange);
        play.Advance(seconds: 5);
        // The listeners joined after the session had opened, so the cells that were awake by then
        // aren't announced to them.
        Assert.Empty(came);
        Assert.Equal((true, false), (near.IsActive, far.IsActive));

        camera.Transform.Position = new(150, 5, 50);
        play.Advance(seconds: 0.1f);
        play.Advance(seconds: 2.1f);
        // The camera goes from cell 55 to 56, so the units of the ring change from 4-6 to 5-7.
        Assert.Equal([47, 57, 67], came.Where(static cell => cell % 10 == 7).Order());
        Assert.Equal([44, 54, 64], went.Order());
        Assert.Equal((true, true), (near.IsActive, far.IsActive));

        camera.Transform.Position = new(250, 5, 50);
        play.Advance(seconds: 4);
        Assert.False(near.IsActive);

        static SceneObject Thing(float x) => new($"Thing {x}", new(x, 0, 50)) { new CityObject() };
    }

    /// <summary>
    /// Neighbours differ by 1, 9, 10 or 11. The corner cell 0 keeps three, and the centre comes
    /// last.
    /// </summary>
    [Theory]
    [InlineData(0, new[] { 10, 1, 11, 0 })]
    [InlineData(55, new[] { 44, 54, 64, 45, 65, 46, 56, 66, 55 })]
    [InlineData(-1, new int[0])]
    public void ACellKnowsItsNeighbours(int centre, int[] around)
    {
        using var play = PlaySession.Open(new SceneObject("Sectors") { new SectorManager() });
        Assert.Equal(around, SectorManager.Instance.GetAroundSectors(centre));
    }

    [Fact]
    public void SlowWorkComesAtOnceAndThenByItsPeriod()
    {
        int runs = 0;
        var slow = new SlowUpdateProc(() => runs++, 2);
        for (int i = 0; i < 100; i++) slow.ProceedOnFixedUpdate();
        // The first call runs at once, and the next run falls on call 101 or 102.
        Assert.Equal(1, runs);
        for (int i = 0; i < 2; i++) slow.ProceedOnFixedUpdate();
        Assert.Equal(2, runs);
    }
}
