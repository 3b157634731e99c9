using System.Collections.Concurrent;

namespace RooftopRedline.Engine.Desktop;

/// <summary>What nobody uses any more still lies on the card, and only the thread that draws may take it away.</summary>
static class Leftovers
{
    static readonly ConcurrentQueue<IDisposable> all = [];

    public static void Add(IDisposable thing) => all.Enqueue(thing);

    public static void TakeAway()
    {
        while (all.TryDequeue(out var thing)) thing.Dispose();
    }
}
