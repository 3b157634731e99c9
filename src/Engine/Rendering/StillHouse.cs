namespace RooftopRedline.Engine;

/// <summary>The room that a house takes, its roof included. Its pieces carry the same number, so that it can give way as a whole.</summary>
/// <param name="Half">Metres from its middle to its sides.</param>
public readonly record struct StillHouse(int Number, Vector3 Middle, Vector3 Half, Quaternion Rotation)
{
    public float Top => Middle.Y + Half.Y;

    /// <summary>How high its roof leans up, if it does. What stands higher on it than whoever is there may be a parapet, but not this.</summary>
    public float Ridge { get; init; } = float.NegativeInfinity;

    /// <summary>Its porches and signs hide somebody as well as its walls, and can't give way alone.</summary>
    public bool IsOnePiece { get; init; }

    /// <summary>Metres from its surface; below 0 within.</summary>
    public float DistanceTo(Vector3 place)
    {
        var beyond = Vector3.Abs(Inwards(place - Middle)) - Half;
        return Vector3.Max(beyond, Vector3.Zero).Length() + MathF.Min(0, MathF.Max(beyond.X, MathF.Max(beyond.Y, beyond.Z)));
    }

    /// <summary>Whether a way leads through it, or ends in it.</summary>
    public bool Meets(Vector3 from, Vector3 to) => new Box(-Half, Half).Meets(Inwards(from - Middle), Inwards(to - Middle));

    Vector3 Inwards(Vector3 way) => Vector3.Transform(way, Quaternion.Conjugate(Rotation));
}
