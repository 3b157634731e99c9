/*
 * Orders untyped hits by ascending distance.
 */
namespace Game.Mech;

/// <summary>The nearest hit first.</summary>
public sealed class RayHitComparer : System.Collections.IComparer
{
    /// <summary>
    /// Null, or anything but a Hit, throws here.
    /// </summary>
    public int Compare(object? x, object? y) => ((Hit)x!).Distance.CompareTo(((Hit)y!).Distance);
}
