using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>What the display says of a jump or a drift, from some metres on.</summary>
/// <param name="Above">Metres that it has to exceed.</param>
public readonly record struct Praise(float Above, string Words, Colour Colour)
{
    /// <summary>Above it, jumps and drifts are good and pay.</summary>
    public const float GoodJump = 10, GoodDrift = 20;

    static readonly Colour magenta = Colour.FromHex(0xFF7BE0);      // others are in the palette

    static readonly Praise[] jumps =
    [
        new(float.NegativeInfinity, "JUMP", Palette.Pure), new(GoodJump, "GOOD JUMP!", Palette.Lemon), new(20, "AWESOME JUMP!", Palette.Green),
        new(50, "AMAZING JUMP!", Palette.Alarm), new(100, "INSANE JUMP!", magenta),
        new(200, "OUTRAGEOUS JUMP!", Palette.Cyan), new(500, "YOU ARE FLYING!", Palette.Kerb),
    ];
    static readonly Praise[] drifts =
    [
        new(float.NegativeInfinity, "DRIFT", Palette.Pure), new(GoodDrift, "GOOD DRIFT!", Palette.Lemon), new(50, "AWESOME DRIFT!", Palette.Green),
        new(100, "AMAZING DRIFT!", Palette.Alarm), new(200, "INSANE DRIFT!", magenta),
        new(500, "OUTRAGEOUS DRIFT!", Palette.Cyan), new(1000, "WOW!!!", Palette.Alarm),
    ];

    public static Praise OfJump(float metres) => Highest(jumps, metres);
    public static Praise OfDrift(float metres) => Highest(drifts, metres);

    static Praise Highest(Praise[] steps, float metres)
    {
        int step = steps.Length - 1;
        while (step > 0 && !(metres > steps[step].Above)) step--;
        return steps[step];
    }
}
