namespace RooftopRedline.Content;

/// <summary>The ground that a car takes within the next moments, if its driver goes on as he does.</summary>
readonly struct CarWay
{
    public const float Warning = 0.8f;              // seconds before it comes: whoever stands in its way has seen it then

    const float Elbow = 0.45f, Storey = 3;          // metres beside it that nobody likes; it may be on a bridge above
    const float Still = 0.7f;                       // metres per second

    readonly Vector3 place, ahead, right;
    readonly Vector2 half;                          // of the ground that it covers, across its way and along it
    readonly float pull;                            // metres per second squared to the right of its way

    public readonly float Speed;

    /// <param name="size">Of its box.</param>
    /// <param name="pull">How its speed changes, in metres per second squared: it is in a bend, and stays in it.</param>
    public CarWay(Transform car, Vector3 size, Vector3 velocity, Vector3 pull)
    {
        Speed = velocity.Level.Length();
        (place, ahead) = (car.Position, Speed > Still ? velocity.Level.Normalized : car.Forward.Level.Normalized);
        right = Vector3.Cross(Vector3.UnitY, ahead);
        this.pull = Vector3.Dot(pull, right);
        // In a drift it comes sideways.
        float along = MathF.Abs(Vector3.Dot(car.Forward, ahead)), across = MathF.Abs(Vector3.Dot(car.Forward, right));
        half = new Vector2(along * size.X + across * size.Z, along * size.Z + across * size.X) / 2;
    }

    public Vector3 Place => place;
    public Vector3 Ahead => ahead;
    public Vector3 Right => right;

    /// <summary>When it reaches somebody, in seconds, and how far he would have to go to the left or to the right. None if it passes him.</summary>
    /// <param name="around">Metres on each side within which nothing may come.</param>
    public (float Time, float Left, float Right)? Meets(Vector3 person, float around = Elbow)
    {
        var way = person - place;
        float before = Vector3.Dot(way, ahead), beside = Vector3.Dot(way, right), wide = half.X + Elbow;
        if (MathF.Abs(way.Y) > Storey || before < -half.Y - Elbow) return null;
        float time = MathF.Max(0, before - half.Y - Elbow) / MathF.Max(Speed, Still);
        if (time > Warning || Speed < Still && time > 0) return null;
        beside -= pull * time * time / 2;
        return MathF.Abs(beside) < half.X + around ? (time, wide + beside, wide - beside) : null;
    }
}
