namespace Game.Character;

/// <summary>Fills the record from the controls.</summary>
public abstract class GameInput : Component
{
    protected const int Samples = 10;
    protected const float PadWeight = 0.6f;

    protected InputFilter padFilter = new(Samples, PadWeight);

    /// <summary>What it doesn't write in a frame reads as missing.</summary>
    public bool ResetInputArray { get; protected set; } = true;

    public abstract InputPreset PresetType { get; }
    public abstract void UpdateInput(Input[] inputs);

    protected static void SetInput<T>(Input[] inputs, InputType type, T value) where T : struct
    {
        if (inputs[(int)type] is { Enabled: true } input) input.Write(value);
    }
}
