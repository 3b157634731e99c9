namespace RooftopRedline.Content;

/// <summary>What there is to know about a model of the kit besides how it looks.</summary>
public sealed record KitPiece
{
    public int Triangles { get; init; }
    public Vector3 Low { get; init; }
    public Vector3 High { get; init; }
    public KitSolid[] Solids { get; init; } = [];
    public Dictionary<string, Vector3> Moving { get; init; } = [];              // parts and where their axles are
    public Dictionary<string, KitSolid[]> MovingSolids { get; init; } = [];     // seen from that axle
    public Dictionary<string, Vector3> Places { get; init; } = [];
}
