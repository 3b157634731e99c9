namespace Game.Traffic;

/// <summary>From one point of a road map to a neighbour.</summary>
public sealed class RoadMapLink
{
    public int index;                       // of the neighbour in the same map
    public float SpacerLineWidth;           // metres from the middle of the road to the inner edge of its first lane
}
