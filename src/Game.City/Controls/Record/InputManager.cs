namespace Game.Character;

/// <summary>
/// The record of what the player wants of his hero, filled once per frame from the named controls. Between two frames, and in every
/// physics step, it reads the same.
/// </summary>
public sealed class InputManager : Component
{
    public InputPreset InputPreset;

    const int CameraInputs = 6, HeroInputs = 12;        // the record begins with these two groups

    static readonly PerWorld<InputManager?> instance = new();

    readonly Input[] inputs = [.. Enum.GetValues<InputType>().Select(static type => new Input(type) { Enabled = true })];
    readonly List<GameInput> GameInputs = [];
    GameInput? currInput;

    public static InputManager Instance
    {
        get
        {
            if (!instance.Value.IsAlive) instance.Value = CameraInstance.CreateInstance<InputManager>("CameraInput");
            return instance.Value;
        }
    }

    /// <summary>The record has been filled at least once.</summary>
    public bool IsValid { get; private set; }

    protected override void Created()
    {
        instance.Value = this;
        Object.FindAll(GameInputs);
        SetInputPreset(InputPreset);
    }

    // ---- reading -------------------------------------------------------------------------------------------------------

    public Input GetInput(InputType type) => inputs[(int)type];

    public T GetInput<T>(InputType type, T defaultValue) where T : struct => GetInput(type) is { Valid: true } input ? input.Read<T>() : defaultValue;

    public Input[] GetInputArray() => inputs;
    public InputPreset GetInputPresetCurrent() => InputPreset;

    // ---- filling -------------------------------------------------------------------------------------------------------

    public void GameUpdate()
    {
        IsValid = true;
        if (currInput == null) return;      // there is nobody to fill it
        if (currInput.ResetInputArray) ResetInputArray();
        if (currInput.PresetType != InputPreset) SetInputPreset(InputPreset);
        currInput.UpdateInput(inputs);
    }

    public void SetInputPreset(InputPreset preset)
    {
        if (GameInputs.Find(input => input.PresetType == preset) is not { } found) return;
        (currInput, InputPreset) = (found, preset);
    }

    public void EnableInputGroup(InputGroup group, bool status)
    {
        var wanted = group switch
        {
            InputGroup.CameraMove => inputs.AsSpan(0, CameraInputs),
            InputGroup.Character => inputs.AsSpan(CameraInputs, HeroInputs),
            InputGroup.All => inputs,
            _ => [],
        };
        foreach (var input in wanted) input.Enabled = status;
    }

    public void ResetInputArray()
    {
        foreach (var input in inputs) input.Valid = false;
    }
}
