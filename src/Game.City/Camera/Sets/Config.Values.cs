/*
 * Reads and changes single parameters of a camera config by key. With a key alone, numbers and
 * vectors come from currParams, which UpdateTransition blends each frame; flags, texts, choices
 * and slider ends come from the stored set that currentMode names, so they switch as soon as a set
 * is selected. Access by a set's name runs through Stored. A changed value of the selected set
 * reaches currParams with the next UpdateTransition.
 */
namespace Game.Character;

// With a key alone these give the value in use, somewhere between two sets; with a set as well what is stored there.
public abstract partial class Config
{
    /// <summary>
    /// Throws on a key that currParams lacks, which Begin fills from the Default set, and on a
    /// parameter of another kind.
    /// </summary>
    public float GetFloat(string key) => ((RangeParam)currParams[key]).value;
    /// <summary>
    /// -1 answers for an unknown set or key and for a parameter of another kind.
    /// </summary>
    public float GetFloat(string mode, string key) => Stored<RangeParam>(mode, key)?.value ?? -1;
    public float GetFloatMin(string key) => GetFloatMin(currentMode, key);
    public float GetFloatMin(string mode, string key) => Stored<RangeParam>(mode, key)?.min ?? -1;
    public float GetFloatMax(string key) => GetFloatMax(currentMode, key);
    public float GetFloatMax(string mode, string key) => Stored<RangeParam>(mode, key)?.max ?? -1;

    public Vector3 GetVector3(string key) => ((Vector3Param)currParams[key]).value;
    public Vector3 GetVector3(string mode, string key) => Stored<Vector3Param>(mode, key)?.value ?? Vector3.Zero;
    /// <summary>
    /// The goal of a transition instead of the blend: on the way from an offset of 0 to one of 1 it
    /// gives 1 from the start.
    /// </summary>
    public Vector3 GetVector3Direct(string key) => ((Vector3Param)Params[currentMode][key]).value;
    public Vector2 GetVector2(string key) => ((Vector2Param)currParams[key]).value;
    public Vector2 GetVector2(string mode, string key) => Stored<Vector2Param>(mode, key)?.value ?? Vector2.Zero;

    public bool GetBool(string key) => GetBool(currentMode, key);
    public bool GetBool(string mode, string key) => Stored<BoolParam>(mode, key)?.value ?? false;
    public string? GetString(string key) => GetString(currentMode, key);
    public string? GetString(string mode, string key) => Stored<StringParam>(mode, key)?.value;
    public string? GetSelection(string key) => GetSelection(currentMode, key);

    /// <summary>
    /// An index outside the options gives null, as a missing choice does: with three options, 3
    /// finds nothing.
    /// </summary>
    public string? GetSelection(string mode, string key)
        => Stored<SelectionParam>(mode, key) is { } choice ? choice.value.ElementAtOrDefault(choice.index) : null;

    public bool IsBool(string key) => Params[currentMode].ContainsKey(key);
    public bool IsFloat(string key) => currParams.ContainsKey(key);
    public bool IsVector3(string key) => currParams.ContainsKey(key);

    // ---- changes of a stored value; without that set or key nothing happens ---------------------------------------------

    public void SetBool(string mode, string key, bool value) => Stored<BoolParam>(mode, key)?.value = value;
    public void SetString(string mode, string key, string value) => Stored<StringParam>(mode, key)?.value = value;
    public void SetFloat(string mode, string key, float value) => Stored<RangeParam>(mode, key)?.value = value;
    public void SetVector3(string mode, string key, Vector3 value) => Stored<Vector3Param>(mode, key)?.value = value;
    public void SetVector2(string mode, string key, Vector2 value) => Stored<Vector2Param>(mode, key)?.value = value;
    public void SetSelection(string mode, string key, int index) => Stored<SelectionParam>(mode, key)?.index = index;

    public void SetSelection(string mode, string key, string option)
    {
        // IndexOf gives -1 for an unknown option, and the choice then stays as it was. Of equal
        // options the first counts.
        if (Stored<SelectionParam>(mode, key) is { } choice && choice.value.IndexOf(option) is >= 0 and var index) choice.index = index;
    }

    /// <summary>
    /// Hands out the stored object itself, so the setters change the set in place. A parameter of
    /// another kind gives null like a missing one, which lets getters fall back and setters do
    /// nothing.
    /// </summary>
    T? Stored<T>(string mode, string key) where T : class, Param
        => Params.TryGetValue(mode, out var values) && values.TryGetValue(key, out var found) ? found as T : null;
}
