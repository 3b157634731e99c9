namespace Game.Cars;

/// <summary>Where cars that end up here are put back on the road.</summary>
public sealed class RestartCarPositions : Component
{
    public Transform[] restartPositions = [];       // at least one

    /// <summary>Of equally near ones the first.</summary>
    public Transform Nearest(Vector3 place) => restartPositions.MinBy(point => Vector3.DistanceSquared(point.Position, place))!;
}
