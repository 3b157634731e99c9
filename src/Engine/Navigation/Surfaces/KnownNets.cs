using System.Collections.Concurrent;

namespace RooftopRedline.Engine.Navigation;

/// <summary>
/// A city takes seconds of work on all processors, and the same one is opened again and again, by a hundred tests. Equal colliders give equal
/// nets, so worlds may share what was found for as long as one of them uses it; obstacles are each world's own.
/// </summary>
static class KnownNets
{
    static readonly ConcurrentDictionary<AgentKind, List<(ulong Print, WeakReference<Net> Net)>> nets = [];

    public static Net Get(Solids solids, AgentKind kind, Vector2 corner, float extent, string? keptIn)
    {
        ulong print = solids.Print();
        var known = nets.GetOrAdd(kind, static _ => []);
        lock (known)        // whoever wants the same one at the same time waits for it
        {
            known.RemoveAll(static old => !old.Net.TryGetTarget(out _));
            foreach (var (other, weak) in known)
                if (other == print && weak.TryGetTarget(out var net) && net.Corner == corner && net.Extent == extent)
                    return new(net);
            var made = NetBuilder.Build(solids, kind, corner, extent, keptIn == null ? null : new KnownTiles(Path.Combine(keptIn, $"{kind}.tiles")));
            known.Add((print, new(made)));
            return new(made);
        }
    }
}
