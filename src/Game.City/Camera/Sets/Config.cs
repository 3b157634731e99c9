namespace Game.Character;

/// <summary>
/// The numbers by which a camera mode works, in named sets with the same keys. Whoever selects a set gets there softly. The code knows
/// usable values; the file of the same name in "Config" holds the tuned ones.
/// </summary>
public abstract partial class Config : Component
{
    public const string ResourceDirRel = "Config/", DefaultSet = "Default";

    protected const float UsualTransition = 0.25f;      // seconds

    public OrderedDictionary<string, OrderedDictionary<string, Param>> Params = [];
    public Dictionary<string, float> Transitions = [];

    /// <summary>The new set and how far the way to it has come; then the old set and the new one.</summary>
    public Action<string, float>? TransitCallback;
    public Action<string, string>? TransitionStartCallback;

    readonly OrderedDictionary<string, Param> currParams = [], oldParams = [];     // in use, and when the last set was selected
    string currentMode = DefaultSet;
    float transitionTime;

    /// <summary>Files here win over the game's own, so that numbers can be tried without a build.</summary>
    public static string ResourceDir => Path.Combine(AppContext.BaseDirectory, ResourceDirRel);
    public string DefaultConfigPath => ResourceDir + GetType().Name + ".json";

    protected override void Created() => LoadDefault();

    protected override void Frame() => UpdateTransition();

    // ---- sets ----------------------------------------------------------------------------------------------------------

    /// <summary>The sets as the code knows them, each with all keys.</summary>
    protected abstract void BuildSets();

    public virtual void LoadDefault()
    {
        Params = [];
        Transitions = [];
        BuildSets();
        Deserialize(DefaultConfigPath);
        Begin();
    }

    /// <summary>Takes the first set, without a way there.</summary>
    public void Begin()
    {
        currentMode = DefaultSet;
        Copy(Params[DefaultSet], currParams);
        Copy(Params[DefaultSet], oldParams);
    }

    public string GetCurrentMode() => currentMode;

    /// <summary>False for a set that there isn't, and for the one in use.</summary>
    public bool SetCameraMode(string mode)
    {
        if (mode == currentMode || !Params.ContainsKey(mode)) return false;
        TransitionStartCallback.Raise(currentMode, mode);
        currentMode = mode;
        transitionTime = 0;
        Copy(currParams, oldParams);
        return true;
    }

    /// <summary>How far the way to a set has come, from 0 to 1.</summary>
    public float GetTransitionTime(string mode) => MathF.Min(transitionTime / Transitions[mode], 1);

    /// <summary>
    /// One frame on the way. The set of the active camera mode takes two: its own and that of the mode. So it arrives in half the time.
    /// </summary>
    public void UpdateTransition()
    {
        transitionTime += Clock.FrameTime;
        var target = Params[currentMode];
        float t = GetTransitionTime(currentMode);
        if (t is > 0 and < 1) TransitCallback.Raise(currentMode, t);
        foreach (var (key, _) in Params.GetAt(0).Value) currParams[key].Interpolate(oldParams[key], target[key], t);
    }

    public void AddMode(string name)
    {
        var added = new OrderedDictionary<string, Param>();
        Copy(Params[DefaultSet], added);
        Params[name] = added;
        Transitions[name] = UsualTransition;
    }

    public void DeleteMode(string name)
    {
        Params.Remove(name);
        Transitions.Remove(name);
    }

    /// <summary>Another set: the values of the first but for some.</summary>
    protected void AddSet(string name, params ReadOnlySpan<(string Key, Param Value)> own)
    {
        AddMode(name);
        foreach (var (key, value) in own) Params[name][key] = value;
    }

    protected void AddFirstSet(params ReadOnlySpan<(string Key, Param Value)> values)
    {
        Params.Add(DefaultSet, []);
        foreach (var (key, value) in values) Params[DefaultSet].Add(key, value);
        Transitions.Add(DefaultSet, UsualTransition);
    }

    static void Copy(OrderedDictionary<string, Param> from, OrderedDictionary<string, Param> to)
    {
        foreach (var (key, value) in from)
        {
            if (to.TryGetValue(key, out var known)) known.Set(value);
            else to.Add(key, value.Clone());
        }
    }
}
