namespace RooftopRedline.Content;

/// <summary>Where a piece of the kit stands, and how it moves if it can.</summary>
public sealed record PlacedPiece
{
    public required string Piece { get; init; }
    public required Vector3 At { get; init; }
    public float Facing { get; init; }
    public float Scale { get; init; } = 1;
    public Vector3 Move { get; init; }                          // metres to its right, up and ahead, and back again
    public float Seconds { get; init; }                         // for one way
    public float Swing { get; init; }                           // degrees to either side
    public float Turn { get; init; }                            // degrees a second
}
