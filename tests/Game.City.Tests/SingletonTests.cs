/*
 * Reads Instance before any Keeper has been added by hand, and shows that this one outlives both a
 * duplicate and a change of scene, until DestroyNow takes its object away.
 */
namespace Game.Tests;

public sealed class SingletonTests
{
    sealed class Keeper : Singleton<Keeper>;

    [Fact]
    public void ThereIsOneForTheWholeRun()
    {
        using var play = PlaySession.Open();
        var keeper = Keeper.Instance;
        var second = play.World.Add(new SceneObject("Second") { new Keeper() });
        play.World.Scenes.Load(new Scene("Next", static () => []));
        play.Advance(seconds: 0.1f);
        Assert.Same(keeper, Keeper.Instance);
        Assert.Equal((true, false), (keeper.IsAlive, second.IsAlive));
        keeper!.Object.DestroyNow();
        Assert.False(Keeper.InstanceExists);
    }
}
