namespace Game.Character;

/// <summary>The mean of the last samples, in which each older one weighs less by a factor. The oldest only waits to drop out.</summary>
public sealed class PositionFilter(int samplesNum, float coef)
{
    readonly Vector3[] samples = new Vector3[samplesNum];
    Vector3 value;

    public Vector3 GetValue() => value;
    public Vector3[] GetSamples() => samples;

    public void AddSample(Vector3 sample)
    {
        samples.AsSpan(0, samplesNum - 1).CopyTo(samples.AsSpan(1));
        samples[0] = sample;
        var (sum, weights, weight) = (Vector3.Zero, 0f, 1f);
        foreach (var kept in samples.AsSpan(0, samplesNum - 1))
        {
            sum += kept * weight;
            weights += weight;
            weight *= coef;
        }
        value = sum / weights;
    }

    /// <summary>All of them lie elsewhere.</summary>
    public void Shift(Vector3 by)
    {
        foreach (ref var sample in samples.AsSpan()) sample += by;
        value += by;
    }

    public void Reset(Vector3 resetVal)
    {
        Array.Fill(samples, resetVal);
        AddSample(resetVal);
    }
}
