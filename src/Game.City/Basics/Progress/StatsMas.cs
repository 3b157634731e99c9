namespace Game.Character.Stats;

/// <summary>One stat: its value for each number of points spent on it, and what clothes add.</summary>
public sealed class StatsMas
{
    public string name = "";
    public StatsList stat;
    public float[] values = new float[6];
    public int SpentPoints;
    public float bonusvalue;

    public float ActualValue => values[Math.Clamp(SpentPoints, 0, values.Length - 1)] + bonusvalue;
}
