namespace Game.Cars;

/// <summary>How a run lies against its clock.</summary>
public static class Pace
{
    const float StandingStart = 25;         // metres that one could have driven while the car gathers speed

    /// <summary>The share of the time that may be gone after so many gates, by the way between them.</summary>
    public static float ShareAt(int passed, Vector3 start, IReadOnlyList<Vector3> gates, int laps)
    {
        float behind = StandingStart, whole = StandingStart;
        var from = start;
        for (int i = 0; i < gates.Count * Math.Max(1, laps); i++)
        {
            var gate = gates[i % gates.Count];
            whole += Vector3.Distance(from, gate);
            if (i < passed) behind = whole;
            from = gate;
        }
        return behind / whole;
    }
}
