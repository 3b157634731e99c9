/*
 * Orders components by squared distance from playerPosition, which has to be set before a sort;
 * squaring doesn't change the order.
 */
namespace Game.GlobalComponent.Qwest;

/// <summary>The nearest first.</summary>
public sealed class DistanceComparer<T> : IComparer<T> where T : Component
{
    public Vector3 playerPosition;

    public int Compare(T? a, T? b)
        => Vector3.DistanceSquared(playerPosition, a!.Transform.Position).CompareTo(Vector3.DistanceSquared(playerPosition, b!.Transform.Position));
}
