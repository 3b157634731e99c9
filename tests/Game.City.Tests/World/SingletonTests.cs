/*
 * Checks two ways to reach a component from anywhere: a Singleton, whose first instance outlives a
 * change of scene while a second one is dropped, and PerWorld, which looks for a component in the
 * running world and must notice one that comes later.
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

    [Fact]
    public void WhoWasMissedIsFoundAsSoonAsHeIsThere()
    {
        var asleep = new SceneObject("Asleep", isOn: false) { new Guest() };
        using var play = PlaySession.Open(new SceneObject("House"), asleep);
        // Three ways to appear: an object is switched on, a component joins a living object, a new
        // object enters the world.
        foreach (var come in (Action[])
        [
            () => asleep.IsOn = true,
            () => play.World.Find("House")!.Add(new Guest()),
            () => play.World.Add(new SceneObject("New") { new Guest() }),
        ])
        {
            Assert.Null(guest.Found);
            // Asked twice, so that a remembered miss can't hide the guest who comes next.
            Assert.Null(guest.Found);
            come();
            Assert.NotNull(guest.Found);
            // Removed again, so that the next round also starts with nobody there.
            guest.Found!.Object.DestroyNow();
        }
    }

    sealed class Guest : Component;

    static readonly PerWorld<Guest?> guest = new();
}
