using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Minutes, seconds and tenths, on the track as in the garage.</summary>
public static class LapTime
{
    public static void Write(Text text, float seconds, string before = "")
        => text.Write($"{before}{(int)seconds / 60}:{Tenths(seconds):00.0}");

    /// <summary>Cut off, or 59.96 would read as 60.0.</summary>
    static float Tenths(float seconds) => MathF.Floor(seconds % 60 * 10) / 10;
}
