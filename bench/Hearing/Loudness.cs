namespace RooftopRedline.Bench;

/// <summary>Measures as broadcasters do (ITU-R BS.1770): treble counts more than bass, and half a second of silence nothing.</summary>
sealed class Loudness
{
    const int Rate = 48_000, Part = Rate / 10, Window = 4;          // samples; parts that are heard together
    const float Silence = -70;              // LUFS

    readonly Weighting[] sides = [new(), new()];
    readonly List<double> parts = [];
    double power;
    int count;

    /// <summary>Of one sample, where 1 is full scale.</summary>
    public float Peak { get; private set; }

    public void Begin()
    {
        parts.Clear();
        (power, count, Peak) = (0, 0, 0);
    }

    public void Add(ReadOnlySpan<float> mix)
    {
        for (int i = 0; i < mix.Length; i += 2)
        {
            for (int side = 0; side < 2; side++)
            {
                float sample = mix[i + side];
                Peak = MathF.Max(Peak, MathF.Abs(sample));
                double heard = sides[side].Weigh(sample);
                power += heard * heard;
            }
            if (++count < Part) continue;
            parts.Add(power / Part);
            (power, count) = (0, 0);
        }
    }

    /// <summary>The loudest 0.4 s.</summary>
    public double Loudest => Windows().DefaultIfEmpty(Silence).Max();

    /// <summary>The quietest second of all, and when it began.</summary>
    public (double Level, float At) Quietest => Enumerable.Range(0, Math.Max(0, parts.Count - 9))
        .Select(from => (Level(parts.Skip(from).Take(10).Average()), from * 0.1f)).DefaultIfEmpty((Silence, 0)).Min();

    /// <summary>Of what goes on; pauses between don't count.</summary>
    public double Mean
    {
        get
        {
            var heard = Windows().Where(static level => level > Silence).ToList();
            if (heard.Count == 0) return Silence;
            double gate = Average(heard) - 10;
            return Average(heard.Where(level => level > gate));
        }
    }

    IEnumerable<double> Windows() => Enumerable.Range(0, Math.Max(0, parts.Count - Window + 1))
        .Select(from => Level((parts[from] + parts[from + 1] + parts[from + 2] + parts[from + 3]) / Window));

    static double Average(IEnumerable<double> levels) => Level(levels.Average(static level => Math.Pow(10, (level + 0.691) / 10)));
    static double Level(double power) => Math.Max(-99, -0.691 + 10 * Math.Log10(power + 1e-12));
}
