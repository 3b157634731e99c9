/*
 * Tests how PoolManager lends out objects and takes them back. Each test opens a session with a
 * PoolManager in it and only then uses PoolManager.Instance. Objects are taken by Template, and
 * those of one template are kept under a child named after it, such as "Guest_Pool", whose
 * children are counted to see how many were made.
 */
namespace Game.Tests;

public sealed class PoolTests
{
    /// <summary>
    /// Writes down what it is told, in order. The position is noted at the moment of switching on,
    /// which shows whether the object was placed before that, and DeInit notes whether the object
    /// was still active.
    /// </summary>
    sealed class Guest : Component, IInitable
    {
        public readonly List<string> Heard = [];

        protected override void Enabled() => Heard.Add($"on at {Transform.Position.X}");
        public void Init() => Heard.Add("init");
        public void DeInit() => Heard.Add(Object.IsActive ? "deinit while on" : "deinit");
    }

    static readonly Template guest = new("Guest", static () => new SceneObject("Guest") { new Guest() });

    [Fact]
    public void AnObjectBeginsInItsPlaceAndTellsBeforeItGoes()
    {
        using var play = PlaySession.Open(new SceneObject("Pools") { new PoolManager() });
        var pools = PoolManager.Instance;
        var taken = pools.GetFromPool<Guest>(guest, new(3, 0, 0), Quaternion.Identity);
        // Only the last two entries count, since building the object may already have left some
        // before them.
        Assert.Equal(["on at 3", "init"], taken.Heard[^2..]);
        pools.AddBeforeReturnEvent(taken, _ => taken.Heard.Add("first"));
        pools.AddBeforeReturnEvent(taken, _ => taken.Heard.Add("last"));
        Assert.True(pools.ReturnToPool(taken));
        // Events added before a return run in reverse order, the last added first, and DeInit
        // comes after them, when the object is already off.
        Assert.Equal(["last", "first", "deinit"], taken.Heard[^3..]);
        Assert.Same(taken, pools.GetFromPool<Guest>(guest));
        // An object that came from no pool is refused with false and not with an exception.
        Assert.False(pools.ReturnToPool(play.World.Add(new SceneObject("Stranger"))));
    }

    [Fact]
    public void ADelayedReturnEndsOnlyTheUseThatItWasMeantFor()
    {
        using var play = PlaySession.Open(new SceneObject("Pools") { new PoolManager() });
        var item = PoolManager.Instance.GetFromPool(guest);
        PoolManager.Instance.ReturnToPoolWithDelay(item, 1);
        PoolManager.Instance.ReturnToPool(item);
        // The check at the end means something only if this is the very same object: its first use
        // has ended, and the delayed return still waits from that use.
        Assert.Same(item, PoolManager.Instance.GetFromPool(guest));
        // Two seconds go well past the delay of one, so a leftover return would have switched the
        // item off by now.
        play.Advance(seconds: 2);
        Assert.True(item.IsActive);
    }

    [Fact]
    public void AFullPoolRefusesAndLetsOthersGrow()
    {
        using var play = PlaySession.Open(new SceneObject("Pools") { new PoolManager() });
        var pools = PoolManager.Instance;
        var other = new Template("Other", static () => new SceneObject("Other"));
        // None of the hundred is given back, so the next request finds the pool at its limit and
        // throws. Another template's pool goes on lending.
        for (int i = 0; i < 100; i++) pools.GetFromPool(guest);
        Assert.Contains("No such pool named Guest", Assert.Throws<InvalidOperationException>(() => pools.GetFromPool(guest)).Message);
        pools.GetFromPool(other);
        pools.GetFromPool(other);
        play.Advance(seconds: 3);
        // Only two were asked for, so the third was made in advance.
        Assert.Equal(3, play.World.Find("Pools")!.Child("Other_Pool")!.Children.Count);
    }

    /// <summary>A street empties at once when the hero goes below. Nobody more is made for it then.</summary>
    [Fact]
    public void NothingIsMadeInAdvanceOfWhatHasComeBack()
    {
        using var play = PlaySession.Open(new SceneObject("Pools") { new PoolManager() });
        var pools = PoolManager.Instance;
        // All ten are taken before any is returned, otherwise one object could serve for several
        // requests.
        SceneObject[] crowd = [.. Enumerable.Range(0, 10).Select(_ => pools.GetFromPool(guest))];
        foreach (var one in crowd) pools.ReturnToPool(one);
        play.Advance(seconds: 6);
        Assert.Equal(crowd.Length, play.World.Find("Pools")!.Child("Guest_Pool")!.Children.Count);
    }

    [Fact]
    public void TakingAndGivingBackAllocatesNothing()
    {
        using var play = PlaySession.Open(new SceneObject("Pools") { new PoolManager() });
        var quiet = new Template("Quiet", static () => new SceneObject("Quiet"));
        PoolManager.Instance.InitPoolingPrefab(quiet, 20);
        long before = 0;
        for (int i = 0; i < 200; i++)
        {
            // The first hundred rounds let lists grow and code warm up, and only the second
            // hundred are measured. The count covers this thread alone.
            if (i == 100) before = GC.GetAllocatedBytesForCurrentThread();
            PoolManager.Instance.ReturnToPool(PoolManager.Instance.GetFromPool(quiet));
            // The frames run in this loop bring the delayed returns due. Several of these objects
            // are out at once, which is why the pool was filled with 20 beforehand.
            PoolManager.Instance.ReturnToPoolWithDelay(PoolManager.Instance.GetFromPool(quiet), 0.1f);
            play.World.RunFrame(Clock.StepLength);
        }
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
