namespace Game.Cars;

/// <summary>What the display says of a jump or a drift, from some metres on.</summary>
/// <param name="Above">Metres that it has to exceed.</param>
public readonly record struct Praise(float Above, string Words, Colour Colour)
{
    /// <summary>Above it, jumps and drifts are good and pay.</summary>
    public const float GoodJump = 10, GoodDrift = 20;

    public static readonly Colour Lost = Colour.FromHex(0xFF8F86);

    static readonly Colour white = Colour.FromHex(0xFFFFFF), yellow = Colour.FromHex(0xF2DA7C), green = Colour.FromHex(0x8CF08A),
        red = Lost, magenta = Colour.FromHex(0xFF7BE0), cyan = Colour.FromHex(0x38E1E8), grey = Colour.FromHex(0xCFCBC2);

    static readonly Praise[] jumps =
    [
        new(float.NegativeInfinity, "JUMP", white), new(GoodJump, "GOOD JUMP!", yellow), new(20, "AWESOME JUMP!", green),
        new(50, "AMAZING JUMP!", red), new(100, "INSANE JUMP!", magenta), new(200, "OUTRAGEOUS JUMP!", cyan), new(500, "YOU ARE FLYING!", grey),
    ];
    static readonly Praise[] drifts =
    [
        new(float.NegativeInfinity, "DRIFT", white), new(GoodDrift, "GOOD DRIFT!", yellow), new(50, "AWESOME DRIFT!", green),
        new(100, "AMAZING DRIFT!", red), new(200, "INSANE DRIFT!", magenta), new(500, "OUTRAGEOUS DRIFT!", cyan), new(1000, "WOW!!!", red),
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
