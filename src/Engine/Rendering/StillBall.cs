namespace RooftopRedline.Engine;

/// <summary>Surrounds a piece of a block. Most ways pass it by, and nobody has to look at its faces.</summary>
readonly record struct StillBall(int Piece, Vector3 Middle, float SquaredRadius)
{
    /// <summary>Around each piece that somebody asks for.</summary>
    public static StillBall[] Around(StillPiece[] pieces, Func<StillPiece, bool> isWanted)
        => [.. from item in pieces.Index() where isWanted(item.Item) select item.Item.BallAs(item.Index)];

    public bool Touches(Vector3 from, Vector3 way)
    {
        float along = Math.Clamp(Vector3.Dot(Middle - from, way) / way.LengthSquared(), 0, 1);
        return Vector3.DistanceSquared(from + way * along, Middle) <= SquaredRadius;
    }
}
