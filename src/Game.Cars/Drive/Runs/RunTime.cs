using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Minutes, seconds and hundredths, as timed events show them.</summary>
public static class RunTime
{
    public static void Write(Text label, float seconds)
    {
        var (minutes, whole, hundredths) = Split(seconds);
        label.Write($"{minutes:00}:{whole:00}:{hundredths:00}");
    }

    /// <summary>Minutes and whole seconds, within a sentence.</summary>
    public static string Words(float seconds) => $"{(int)seconds / 60}:{(int)seconds % 60:00}";

    /// <summary>To a tenth, where two are compared.</summary>
    public static string Exactly(float seconds)
    {
        seconds = MathF.Round(seconds, 1);
        return $"{(int)seconds / 60}:{seconds % 60:00.0}";
    }

    public static (int Minutes, int Seconds, int Hundredths) Split(float seconds)
    {
        seconds = MathF.Max(0, seconds);
        int hundredths = (int)MathF.Round(seconds * 100 % 100);
        return ((int)(seconds / 60), (int)(seconds % 60), Math.Min(hundredths, 99));        // or 59.997 would end in 100
    }
}
