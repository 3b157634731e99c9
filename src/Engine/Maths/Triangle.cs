using System.Runtime.CompilerServices;

namespace RooftopRedline.Engine;

public static class Triangle
{
    /// <summary>Where a way leads through one, as a share of it: above 1 behind its end, infinite beside the triangle.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static float Meet(Vector3 from, Vector3 way, Vector3 a, Vector3 b, Vector3 c, out bool enters)
    {
        Vector3 along = b - a, across = c - a, side = Vector3.Cross(way, across), aside = from - a;
        float facing = Vector3.Dot(along, side);
        enters = facing > 0;
        if (facing == 0) return float.PositiveInfinity;
        var over = Vector3.Cross(aside, along);
        float u = Vector3.Dot(aside, side) / facing, v = Vector3.Dot(way, over) / facing, share = Vector3.Dot(across, over) / facing;
        return u < 0 || v < 0 || u + v > 1 || share < 0 ? float.PositiveInfinity : share;
    }
}
