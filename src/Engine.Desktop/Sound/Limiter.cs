namespace RooftopRedline.Engine.Desktop;

/// <summary>
/// Holds all that is heard under full scale. It hears everything a moment earlier than the player does, so loud moments are turned down
/// before they come instead of being cut.
/// </summary>
sealed class Limiter
{
    const int Part = 96;                    // samples of each side that share a peak: 2 ms
    const float Ceiling = 0.97f, Recovery = 0.988f;     // per part: half way back after 0.12 s

    // Three parts: the one that is heard, the one after it, and the one that comes in. A gain belongs to the border between two.
    readonly float[] coming = new float[Part * 4];
    float peak, next = 1, from = 1, to = 1;
    int place;

    public void Hold(Span<float> mix)
    {
        for (int i = 0; i < mix.Length; i += 2)
        {
            int at = place % Part, slot = place * 2;
            float gain = from + (to - from) * at / Part;
            var (left, right) = (mix[i], mix[i + 1]);
            (mix[i], mix[i + 1]) = (coming[slot] * gain, coming[slot + 1] * gain);
            (coming[slot], coming[slot + 1]) = (left, right);
            peak = MathF.Max(peak, MathF.Max(MathF.Abs(left), MathF.Abs(right)));
            if (at == Part - 1) Turn();
            place = (place + 1) % (Part * 2);
        }
    }

    /// <summary>Each border obeys the louder of its two parts, so no sample between them can be too loud.</summary>
    void Turn()
    {
        float needed = peak > Ceiling ? Ceiling / peak : 1;
        from = to;
        to = MathF.Min(MathF.Min(next, needed), 1 - (1 - to) * Recovery);
        (next, peak) = (needed, 0);
    }
}
