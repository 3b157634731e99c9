namespace RooftopRedline.Engine.Desktop;

/// <summary>Neighbouring parts of one mesh that are drawn in one call.</summary>
readonly record struct StillRun(float Distance, CardMesh Mesh, int First, int Count)
{
    public static readonly Comparison<StillRun> NearFirst = static (a, b) => a.Distance.CompareTo(b.Distance);

    /// <summary>Goes on with the last run, or begins one.</summary>
    public static void Add(List<StillRun> runs, float distance, in MergedCell.Piece piece)
    {
        if (runs.Count > 0 && runs[^1] is var last && last.Mesh == piece.Mesh && last.First + last.Count == piece.First && last.Distance == distance)
            runs[^1] = last with { Count = last.Count + piece.Count };
        else runs.Add(new(distance, piece.Mesh, piece.First, piece.Count));
    }

    public void Draw(Tally tally) => Mesh.Draw(First, Count, tally);
}
