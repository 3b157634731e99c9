using System.Runtime.CompilerServices;

namespace Game.Tests;

/// <summary>Whoever leaves a game gets its memory back.</summary>
public sealed class ClosedWorldTests
{
    [Theory]
    [InlineData("MainGarage")]
    [InlineData("Game")]
    public void AClosedWorldIsForgotten(string scene)
    {
        var world = PlayAMoment(scene);
        // Files that are being read ahead on other threads hold it until they are done.
        for (int tries = 0; world.IsAlive && tries < 100; tries++)
        {
            Thread.Sleep(100);
            GC.Collect();
            GC.WaitForPendingFinalizers();
        }
        Assert.False(world.IsAlive);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    static WeakReference PlayAMoment(string scene)
    {
        using var play = PlaySession.Open(scene);
        play.Advance(5);
        return new(play.World);
    }

    /// <summary>Whoever goes to and fro between the scenes doesn't collect them.</summary>
    [Fact]
    public void ScenesThatWereLeftAreForgotten()
    {
        using var play = PlaySession.Open("Game");
        var left = LeaveForTheGarage(play);
        play.World.Scenes.Load("Game");
        play.Advance(3);
        LeaveForTheGarage(play);
        play.World.Assets.FreeUnused();
        GC.Collect();
        Assert.DoesNotContain(left, static one => one.IsAlive);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    static List<WeakReference> LeaveForTheGarage(PlaySession play)
    {
        play.Advance(3);
        List<WeakReference> left = [.. play.FindAll<Body>().Select(static body => new WeakReference(body.Object))];
        play.World.Scenes.Load("MainGarage");
        play.Advance(1);
        return left;
    }
}
