namespace Game.Traffic;

/// <summary>A place on a road where lanes begin, bend or end.</summary>
public sealed class RoadMapPoint
{
    public Vector3 Point;
    public RoadMapLink[] links = [];
    public int LineCount = 1;               // lanes in each direction
    public float SpeedLimit = float.MaxValue;           // kilometres per hour
    public int Arriving;                    // one-way streets that end here

    public bool IsJunction => links.Length + Arriving > 2;
}
