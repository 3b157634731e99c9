namespace RooftopRedline.Engine;

/// <summary>The straight way from one place to another.</summary>
public readonly record struct Leg(Vector3 From, Vector3 To)
{
    public Vector3 Way => To - From;

    /// <summary>The place on it that is nearest to another one.</summary>
    public Vector3 Nearest(Vector3 place) => From + Way * Math.Clamp(Safe.Divide(Vector3.Dot(place - From, Way), Way.LengthSquared()), 0, 1);
}
