namespace Game.Traffic;

/// <summary>A way between two points of a map that is being built.</summary>
public sealed record RoadLink(RoadPoint Link, float SpacerLineWidth);
