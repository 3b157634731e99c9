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
    [Theory]
    [InlineData("Game")]
    [InlineData("Freeroam")]
    [InlineData("Circuit")]
    public void ScenesThatWereLeftAreForgotten(string scene)
    {
        using var play = PlaySession.Open(scene);
        var left = LeaveForTheGarage(play);
        play.World.Scenes.Load(scene);
        play.Advance(3);
        left.AddRange(LeaveForTheGarage(play));
        play.World.Assets.FreeUnused();
        GC.Collect();
        Assert.Empty(left.Select(static one => (one.Target as SceneObject)?.Name).OfType<string>());
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    static List<WeakReference> LeaveForTheGarage(PlaySession play)
    {
        play.Advance(3);
        var left = new List<WeakReference>();
        foreach (var item in play.World.Scenes.Active.Objects) left.Add(new(item));
        play.World.Scenes.Load("MainGarage");
        play.Advance(1);
        return left;
    }
}
