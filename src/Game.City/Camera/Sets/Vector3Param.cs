/*
 * Holds three numbers, such as the camera's TargetOffset, as one parameter of a set. It is blended
 * during a transition and stored in the file as the kind's name, X, Y and Z.
 */
using Game.Character.Utils;

namespace Game.Character;

public sealed class Vector3Param(Vector3 value = default) : Config.Param
{
    public Vector3 value = value;

    public Config.ConfigValue Type => Config.ConfigValue.Vector3;
    public List<object?> Serialize() => [nameof(Config.ConfigValue.Vector3), value.X, value.Y, value.Z];
    public void Deserialize(List<object?> data) => value = new(Convert.ToSingle(data[1]), Convert.ToSingle(data[2]), Convert.ToSingle(data[3]));
    /// <summary>
    /// Both ends must be Vector3Params, so a key has to keep its kind in all sets; otherwise the
    /// cast throws.
    /// </summary>
    public void Interpolate(Config.Param p0, Config.Param p1, float t)
        => value = Interpolation.LerpS2(((Vector3Param)p0).value, ((Vector3Param)p1).value, t);
    public void Set(Config.Param p) => value = ((Vector3Param)p).value;
    public Config.Param Clone() => new Vector3Param(value);
}
