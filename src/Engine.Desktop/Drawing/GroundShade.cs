namespace RooftopRedline.Engine.Desktop;

/// <summary>
/// How dark it is below cars, people and machines, also where no sun shines. Boxes for the shader of the corners, which only looks half a
/// metre far and never sees the belly of a car.
/// </summary>
sealed class GroundShade
{
    const int Most = 16, Rows = 4;          // of the nearest things; three rows lead to the box, the last one is its size
    const float Reach = 50;                 // metres from the eye
    const float Smallest = 0.8f;            // metres from end to end: less stands in the shade of corners
    const float Belly = 0.35f;              // metres above the wheels' foot
    const float Hips = 0.53f, Waist = 0.11f;            // of somebody's height

    readonly Vector4[] boxes = new Vector4[Most * Rows];
    readonly float[] distances = new float[Most];
    int count;

    public ReadOnlySpan<Vector4> Boxes => boxes.AsSpan(0, count * Rows);

    public void Look(List<MovingModel> models, Sight sight, int mask, Quality quality)
    {
        count = 0;
        foreach (var model in models)
        {
            if (!model.CastsShadow || model.IsInPieces || model.Opacity == 0 || model.Mirrors > 0 || (mask >> model.Object.Layer & 1) == 0) continue;
            float distance = Vector3.Distance(model.Transform.Position, sight.Eye);
            if (distance > Reach || count == Most && distance > distances[^1] || !sight.Sees(model.Room)) continue;
            var size = model.Mesh.Bounds.Size;
            if (MathF.Max(size.X, size.Z) < Smallest) continue;
            var box = PlaceFor(distance);
            Fill(box, model, model.Puppet(isPlain: distance > quality.MovingReach), sight.Eye);
            box[3].W *= model.Opacity;
        }
    }

    /// <summary>Near ones first; the farthest gives way.</summary>
    Span<Vector4> PlaceFor(float distance)
    {
        int at = count < Most ? count++ : Most - 1;
        for (; at > 0 && distances[at - 1] > distance; at--)
        {
            distances[at] = distances[at - 1];
            boxes.AsSpan((at - 1) * Rows, Rows).CopyTo(boxes.AsSpan(at * Rows));
        }
        distances[at] = distance;
        return boxes.AsSpan(at * Rows, Rows);
    }

    static void Fill(Span<Vector4> box, MovingModel model, Puppet puppet, Vector3 eye)
    {
        var bounds = model.Mesh.Bounds;
        var size = bounds.Size;
        if (model.Mesh.IsSkinned)
        {
            // Somebody may lie, leap or get up: what counts is where his hips are, and the ground's own up. In each rig they come after the root.
            var pose = puppet.Pose();
            var hips = pose[Math.Min(1, pose.Length - 1)].Apply(new Vector3(bounds.Centre.X, bounds.Low.Y + size.Y * Hips, bounds.Centre.Z));
            SetRows(box, Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ, hips - eye);
            box[3] = new(size.Y * Waist, size.Y * Waist, size.Y * Hips, 0.4f);
            return;
        }
        var place = model.Transform.Matrix * Puppet.Shift(model.Object);
        var middle = bounds.Centre with { Y = bounds.Low.Y + MathF.Min(Belly, size.Y / 2) };
        SetRows(box, Axis(place.M11, place.M12, place.M13), Axis(place.M21, place.M22, place.M23), Axis(place.M31, place.M32, place.M33),
            Vector3.Transform(middle, place) - eye);
        // Rotors and open doors throw none, and below a bicycle there is much light.
        box[3] = new(MathF.Min(size.X / 2, size.Y * 0.7f), MathF.Min(size.Z / 2, size.Y * 2.2f), Belly, MathF.Min(0.9f, size.X * 0.6f));
    }

    static Vector3 Axis(float x, float y, float z) => new Vector3(x, y, z).Normalized;

    static void SetRows(Span<Vector4> box, Vector3 right, Vector3 up, Vector3 ahead, Vector3 middle)
    {
        box[0] = new(right, -Vector3.Dot(right, middle));
        box[1] = new(up, -Vector3.Dot(up, middle));
        box[2] = new(ahead, -Vector3.Dot(ahead, middle));
    }
}
