namespace RooftopRedline.Content;

/// <summary>The race's ring by the sea, from its file. What each row holds stands in `art/circuit/circuit.md`.</summary>
sealed record CircuitFile
{
    public required string Name { get; init; }
    public required float[][] Markers { get; init; }
    public required float[][] Grid { get; init; }
    public required float[] Start { get; init; }
    public required float[] Lights { get; init; }
    public required object[][] Land { get; init; }
    public required object[][] Things { get; init; }
    public required object[][] Sky { get; init; }
    public required float[][] Ground { get; init; }
    public required float[][] Solids { get; init; }

    public static CircuitFile Read() => DataFile.Read<CircuitFile>("Circuit/circuit");
}
