namespace RooftopRedline.Content;

/// <summary>A box around its middle, or a mesh.</summary>
public sealed record KitSolid
{
    public Vector3 At { get; init; }
    public Vector3 Size { get; init; }
    public float Facing { get; init; }
    public Vector3[] Corners { get; init; } = [];
    public int[] Triangles { get; init; } = [];
}
