using Game.Character.Utils;

namespace Game.Character;

/// <summary>
/// A trigger volume that changes the camera while a `CameraTrigger` is inside: plays an effect, changes a number, selects a set of
/// numbers or calls an object. Afterwards, or after some time, it can undo that.
/// </summary>
public sealed class CameraEvent : Component
{
    public EventType Type;
    public CameraEffects.Type CameraEffect;

    public string StringParam0 = "";            // key of the number, name of the set, or the call on entry
    public string StringParam1 = "";            // a text or option as value, or the call on exit
    public Config.ConfigValue ConfigParamValueType;
    public bool ConfigParamBool;
    public float ConfigParamFloat;
    public Vector2 ConfigParamVector2;
    public Vector3 ConfigParamVector3;
    public bool SmoothFloatParams;
    public float SmoothTimeout;                 // seconds
    public SceneObject? CustomObject;

    public bool LookAtFrom, LookAtTo;           // remembers the mode in which the camera came
    public Transform? LookAtFromObject, LookAtToObject;
    public bool RestoreConfiguration;           // from then on that mode begins with this set
    public string RestoreConfigurationName = "";

    public bool RestoreOnExit, RestoreOnTimeout;
    public float RestoreTimeout;                // seconds

    readonly List<ParamTween> tweens = [];
    Collider? cameraTrigger;                    // inside
    int volumes;                                // of its own in which that is
    Action? undo;
    float restorationTimeout;

    protected override void TriggerEntered(Collider other) => Enter(other);
    protected override void TriggerLeft(Collider other) => Leave(other);

    internal void Enter(Collider other)
    {
        bool isMarked = other.Object.Find<CameraTrigger>() != null;
        if (isMarked && cameraTrigger.IsAlive)
        {
            if (other == cameraTrigger) volumes++;
            return;
        }
        if (RestoreOnTimeout) restorationTimeout = RestoreTimeout;
        if (!isMarked) return;
        (cameraTrigger, volumes) = (other, 1);
        undo = Change();
    }

    internal void Leave(Collider other)
    {
        if (other == cameraTrigger && --volumes > 0) return;
        Exit(onTimeout: false, other);
    }

    protected override void Frame()
    {
        for (int i = 0; i < tweens.Count; i++)
        {
            if (!tweens[i].Advance(Clock.FrameTime)) continue;
            tweens.RemoveAt(i);
            break;                              // the others go on in the next frame
        }
        if (!RestoreOnTimeout || cameraTrigger is not { } inside) return;
        restorationTimeout -= Clock.FrameTime;
        if (restorationTimeout < 0) Exit(onTimeout: true, inside);
    }

    void Exit(bool onTimeout, Collider other)
    {
        bool restores = onTimeout ? RestoreOnTimeout : RestoreOnExit && other == cameraTrigger;
        if (restores || !RestoreOnExit && !RestoreOnTimeout) cameraTrigger = null;
        if (!restores) return;
        undo?.Invoke();
        undo = null;
    }

    // ---- each returns how it is undone -----------------------------------------------------------------------------------

    Action? Change()
    {
        // The hero may drive away: what was changed is put back where it was, whatever the camera follows by then.
        var mode = CameraManager.Instance.GetCurrentCameraMode();
        switch (Type)
        {
            case EventType.Effect:
                EffectManager.Instance?.Create(CameraEffect)?.Play();
                return null;
            case EventType.ConfigParam when mode?.Configuration is { } numbers && StringParam0 != "":
                return ChangeNumber(numbers, numbers.GetCurrentMode(), StringParam0);
            case EventType.ConfigMode when mode?.Configuration is { } numbers && StringParam0 != "":
                string before = numbers.GetCurrentMode();
                return numbers.SetCameraMode(StringParam0) ? () => numbers.SetCameraMode(before) : null;
            case EventType.LookAt when mode != null && (LookAtFrom || LookAtTo) && !(LookAtFrom && LookAtFromObject == null)
                && !(LookAtTo && LookAtToObject == null):
                return !RestoreConfiguration || RestoreConfigurationName == "" ? null
                    : () => CameraManager.Instance.SetDefaultConfiguration(mode.Type, RestoreConfigurationName);
            case EventType.CustomMessage when CustomObject.IsAlive:
                if (StringParam0 != "") CustomObject.Call(StringParam0);
                return Answer;
            default:
                return null;
        }
    }

    void Answer()
    {
        if (StringParam1 != "" && CustomObject.IsAlive) CustomObject.Call(StringParam1);
    }

    Action? ChangeNumber(Config numbers, string set, string key)
    {
        if (!numbers.Params[set].TryGetValue(key, out var value)) return null;
        switch (ConfigParamValueType)
        {
            case Config.ConfigValue.Bool when value is BoolParam { value: var old }:
                numbers.SetBool(set, key, ConfigParamBool);
                return () => numbers.SetBool(set, key, old);
            case Config.ConfigValue.String when value is StringParam { value: var old }:
                numbers.SetString(set, key, StringParam1);
                return () => numbers.SetString(set, key, old);
            case Config.ConfigValue.Selection when value is SelectionParam { index: var old }:
                numbers.SetSelection(set, key, StringParam1);
                return () => numbers.SetSelection(set, key, old);
            case Config.ConfigValue.Range when value is RangeParam number:
                return Move(number, number.value, ConfigParamFloat, () => number.value, Interpolation.LerpS, to => numbers.SetFloat(set, key, to));
            case Config.ConfigValue.Vector2 when value is Vector2Param pair:
                return Move(pair, pair.value, ConfigParamVector2, () => pair.value, Interpolation.LerpS, to => numbers.SetVector2(set, key, to));
            case Config.ConfigValue.Vector3 when value is Vector3Param triple:
                return Move(triple, triple.value, ConfigParamVector3, () => triple.value, Interpolation.LerpS, to => numbers.SetVector3(set, key, to));
            default:
                return null;
        }
    }

    Action Move<T>(object number, T old, T wanted, Func<T> now, Func<T, T, float, T> blend, Action<T> write) where T : notnull
    {
        // Whoever turns round at once finds the number on its way back. Those of a car, or of a sprint, are others.
        if (tweens.Find(tween => tween.Number == number) is { Usual: T before }) old = before;
        Go(wanted);
        return () => Go(old);

        void Go(T to)
        {
            if (!SmoothFloatParams)
            {
                write(to);
                return;
            }
            var from = now();
            tweens.RemoveAll(tween => tween.Number == number);
            tweens.Add(new ParamTween(number, old, SmoothTimeout, share => write(blend(from, to, share))));
        }
    }
}
