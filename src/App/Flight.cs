namespace RooftopRedline.App;

/// <summary>Where a camera looks at which time. It stays at a view until the next one, or glides there.</summary>
sealed class Flight
{
    readonly record struct View(double Time, Vector3 From, Vector3 To, bool IsCut);

    readonly List<View> views = [];

    public void Add(double time, Vector3 from, Vector3 to, bool isCut) => views.Add(new(time, from, to, isCut));

    /// <summary>Nothing before the first view.</summary>
    public (Vector3 From, Vector3 To)? At(double time)
    {
        int next = views.FindIndex(view => view.Time > time);
        if (next == 0 || views.Count == 0) return null;
        if (next < 0 || views[next].IsCut) return views[next < 0 ? ^1 : next - 1] is var still ? (still.From, still.To) : null;

        var (a, b) = (views[next - 1], views[next]);
        var before = a.IsCut || next == 1 ? a : views[next - 2];
        var after = next + 1 < views.Count && !views[next + 1].IsCut ? views[next + 1] : b;
        float share = (float)((time - a.Time) / (b.Time - a.Time));
        return (Curve(before.From, a.From, b.From, after.From, share), Curve(before.To, a.To, b.To, after.To, share));
    }

    /// <summary>Passes through all views without a corner.</summary>
    static Vector3 Curve(Vector3 before, Vector3 a, Vector3 b, Vector3 after, float share)
    {
        float square = share * share, cube = square * share;
        return (2 * a + (b - before) * share + (2 * before - 5 * a + 4 * b - after) * square + (3 * a - before - 3 * b + after) * cube) / 2;
    }
}
