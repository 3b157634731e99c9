/*
 * Turns a course into a row of beads seen from above and paints more of them from frame to frame.
 * Show only stores the points and restarts the clock; Draw lays the beads when they are missing or
 * the size has changed, since the scale depends on the size.
 */
using System.Runtime.InteropServices;
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A course from above. It draws itself, from its start to its end.</summary>
sealed class CourseSketch : Element
{
    const float Road = 13, Edge = 20, Bead = 4, Draws = 1.1f;      // units, and seconds

    readonly List<Vector2> beads = [];
    IReadOnlyList<Vector3> way = [];
    Vector2 drawnFor;
    double since;

    public void Show(CourseEvent it)
    {
        // A line of fewer than two points can't be drawn, so the start and the gates stand in for
        // it.
        way = it.Line.Length > 1 ? it.Line : [it.Start.At, .. it.Checkpoints.Select(static gate => gate.At)];
        (drawnFor, since) = (default, Now);
    }

    protected override void Draw(Quads quads)
    {
        if (way.Count == 0) return;
        if (drawnFor != Rect.Size) Lay();
        // Eased share of the beads by time: of 200, half are seen after 0.55 seconds, and all from
        // 1.1 on.
        int count = (int)(beads.Count * Ease.InOutQuadratic.At(Math.Clamp((float)(quads.Now - since) / Draws, 0, 1)));
        var seen = CollectionsMarshal.AsSpan(beads)[..count];
        // All edges go down before any road, or each bead's edge would cover the road of the one
        // before.
        Paint(seen, Edge, Palette.Pure);
        Paint(seen, Road, Palette.AsphaltLight);
        // The first frames may have no bead yet, and a way of one point never gets any; seen[0]
        // would fail.
        if (count == 0) return;
        Dot(seen[0], 22, Palette.Black);
        if (count == beads.Count) Dot(seen[^1], 26, Palette.Red);

        void Paint(ReadOnlySpan<Vector2> at, float size, Colour colour)
        {
            foreach (var bead in at) quads.Box(Around(bead, size), colour, size);
        }

        void Dot(Vector2 at, float size, Colour colour)
        {
            quads.Box(Around(at, size + 8), Palette.Pure, size);
            quads.Box(Around(at, size), colour, size);
        }
    }

    static Rect Around(Vector2 middle, float size) => new(middle.X - size / 2, middle.Y - size / 2, size, size);

    /// <summary>As large as fits, with north above.</summary>
    void Lay()
    {
        drawnFor = Rect.Size;
        beads.Clear();
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var point in way) (low, high) = (Vector2.Min(low, new(point.X, point.Z)), Vector2.Max(high, new(point.X, point.Z)));
        // At least 1 each way, so a course without width doesn't divide by zero.
        var size = Vector2.Max(high - low, new(1));
        // Keeps 20 units free on each side; the largest dot, 26 and its rim of 8, reaches 17 from
        // its middle.
        var room = Rect.Size - new Vector2(Edge * 2);
        float scale = MathF.Min(room.X / size.X, room.Y / size.Y);
        Vector2 OnPaper(Vector3 point) => (new Vector2(point.X, point.Z) - (low + high) / 2) * scale + Rect.Size / 2;
        for (int i = 1; i < way.Count; i++)
        {
            var (from, to) = (OnPaper(way[i - 1]), OnPaper(way[i]));
            int steps = Math.Max(1, (int)(Vector2.Distance(from, to) / Bead));
            // Leaves out the end of the leg, which is the first bead of the next. Points 50 apart
            // get 12 beads.
            for (int k = 0; k < steps; k++) beads.Add(Vector2.Lerp(from, to, (float)k / steps));
        }
    }
}
