namespace RooftopRedline.Content;

/// <summary>The glass of a mirror in a cockpit: its middle, and which way it faces, as its driver looks at it.</summary>
readonly record struct MirrorGlass(Vector3 Middle, Quaternion Facing, float Wide, float High)
{
    const float Across = 0.9f, Upwards = 0.86f;             // shares of it that its round corners leave

    /// <param name="rim">Points all around it.</param>
    public static MirrorGlass Of(List<Vector3> rim)
    {
        var middle = rim.Aggregate(static (a, b) => a + b) / rim.Count;
        Vector3 right = default, up = default;
        foreach (var point in rim)
        {
            right += (point - middle) * MathF.Sign(point.X - middle.X);
            up += (point - middle) * MathF.Sign(point.Y - middle.Y);
        }
        var facing = Rotations.Looking(Vector3.Cross(right, up), up)!.Value;
        return new(middle, facing, Size(Vector3.UnitX) * Across, Size(Vector3.UnitY) * Upwards);

        float Size(Vector3 way) => 2 * rim.Max(point => Vector3.Dot(point - middle, Vector3.Transform(way, facing)));
    }
}
