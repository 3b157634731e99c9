namespace Game.Character;

/// <summary>A `PositionFilter` for sticks. After a reset the value follows with the next sample.</summary>
public sealed class InputFilter(int samplesNum, float coef)
{
    readonly PositionFilter filter = new(samplesNum, coef);

    public Vector2 GetValue() => filter.GetValue().AsVector2();
    public Vector2[] GetSamples() => [.. filter.GetSamples().Select(static sample => sample.AsVector2())];
    public void AddSample(Vector2 sample) => filter.AddSample(new(sample, 0));
    public void Reset(Vector2 resetVal) => Array.Fill(filter.GetSamples(), new(resetVal, 0));
}
