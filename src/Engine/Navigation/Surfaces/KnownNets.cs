namespace RooftopRedline.Engine.Navigation;

/// <summary>
/// A city takes seconds of work on all processors, and the same one is opened again and again: by who comes back from the garage, and by
/// a hundred tests. Equal colliders give equal nets, so worlds may share what was found; obstacles are each world's own.
/// </summary>
static class KnownNets
{
    const int Most = 4;

    static readonly List<(ulong Print, Net Net)> known = [];

    public static Net Get(Solids solids, AgentKind kind, Vector2 corner, float extent, KnownTiles? tiles)
    {
        ulong print = solids.Print();
        lock (known)        // whoever wants the same one at the same time waits for it
        {
            int found = known.FindIndex(old => old.Net.Kind == kind && old.Net.Corner == corner && old.Net.Extent == extent && old.Print == print);
            if (found >= 0) return new(known[found].Net);
            if (known.Count == Most) known.RemoveAt(0);
            known.Add((print, NetBuilder.Build(solids, kind, corner, extent, tiles)));
            return new(known[^1].Net);
        }
    }
}
