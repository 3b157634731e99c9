/// <summary>The way of somebody who walks by himself, without jerks at corners.</summary>
static class SmoothWay
{
    public static Vector3 Smooth(this InputFilter filter, Vector3 way)
    {
        filter.AddSample(new(way.X, way.Z));
        var smooth = filter.GetValue();
        return new Vector3(smooth.X, 0, smooth.Y).Normalized;
    }
}
