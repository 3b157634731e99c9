namespace RopeNamespace;

/// <summary>A rope that has just been thrown: a spiral that narrows towards its end, z along the rope.</summary>
public sealed class RopePointsMaker
{
    public const int Most = 202;

    const float phiSpeed = MathF.PI / 5;    // radians from point to point
    const float maxR = 0.1f, maxL = 20, dz = 0.1f;      // metres

    static readonly float slope = MathF.Tan(maxR / maxL);

    readonly Vector3[] points = new Vector3[Most], straight = new Vector3[Most];
    int count;

    public ReadOnlySpan<Vector3> CreateCurve(float distance)
    {
        float spiral = MathF.Min(distance, maxL);
        count = (int)(spiral / dz) + 2;
        for (int k = 1; k < count - 1; k++)
        {
            float z = k * dz, r = MathF.Max(0, slope * (spiral - z));
            points[k] = new(r * MathF.Cos(k * phiSpeed), r * MathF.Sin(k * phiSpeed), z);
        }
        (points[0], points[count - 1]) = (Vector3.Zero, new(0, 0, distance));
        return points.AsSpan(0, count);
    }

    public ReadOnlySpan<Vector3> straighteningPoints(float progress)
    {
        var thin = new Vector3(1 - progress, 1 - progress, 1);
        for (int i = 0; i < count; i++) straight[i] = points[i] * thin;
        return straight.AsSpan(0, count);
    }
}
