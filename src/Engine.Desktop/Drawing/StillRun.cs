using System.Runtime.InteropServices;

namespace RooftopRedline.Engine.Desktop;

/// <summary>Neighbouring parts of one mesh.</summary>
readonly record struct StillRun(float Distance, CardMesh Mesh, int First, int Count)
{
    public static readonly Comparison<StillRun> NearFirst = static (a, b)
        => a.Distance != b.Distance ? a.Distance.CompareTo(b.Distance) : a.Mesh != b.Mesh ? a.Mesh.Number.CompareTo(b.Mesh.Number) : a.First.CompareTo(b.First);

    /// <summary>Goes on with the last run, or begins one.</summary>
    public static void Add(List<StillRun> runs, float distance, in MergedCell.Piece piece)
    {
        if (runs.Count > 0 && runs[^1] is var last && last.Mesh == piece.Mesh && last.First + last.Count == piece.First && last.Distance == distance)
            runs[^1] = last with { Count = last.Count + piece.Count };
        else runs.Add(new(distance, piece.Mesh, piece.First, piece.Count));
    }

    /// <summary>Those of one mesh that follow each other are one call.</summary>
    public static void Draw(List<StillRun> runs, Tally tally)
    {
        for (var left = CollectionsMarshal.AsSpan(runs); !left.IsEmpty;)
        {
            int same = 1;
            while (same < left.Length && left[same].Mesh == left[0].Mesh) same++;
            left[0].Mesh.Draw(left[..same], tally);
            left = left[same..];
        }
    }
}
