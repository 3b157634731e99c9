namespace Game.Traffic;

/// <summary>
/// Lanes end before a crossing and begin again behind it. The straight way from one to the next leads over the pavement or through
/// those who wait, so he drives on until he can turn into his new lane.
/// </summary>
public sealed partial class TrafficDriver
{
    const float TurnRadius = 5;             // metres before the corner at which he begins to turn
    const float FarthestCorner = 25;        // metres
    const float LeastTurn = 0.5f;           // sine of the angle; lesser bends need no help

    Vector3 corner, wayToCorner;
    bool isBeforeCorner;

    /// <summary>The corner is where the lane that he leaves meets his new one.</summary>
    void PlanTurn(Vector3 oldStart, Vector3 oldEnd)
    {
        Vector3 old = (oldEnd - oldStart).Level.Normalized, next = (target - startLine).Level.Normalized, gap = startLine - oldEnd;
        float turn = old.X * next.Z - old.Z * next.X;
        float distance = (gap.X * next.Z - gap.Z * next.X) / turn;
        isBeforeCorner = MathF.Abs(turn) > LeastTurn && distance > TurnRadius && distance < FarthestCorner;
        (corner, wayToCorner) = (oldEnd + old * distance, old);
    }

    bool IsBeforeCorner(Vector3 place) => isBeforeCorner = isBeforeCorner && Vector3.Dot(corner - place, wayToCorner) > TurnRadius;
}
