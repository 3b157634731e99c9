/*
 * Holds a pair of numbers as one parameter of a set, blended during a transition and stored in the
 * file as the kind's name, X and Y.
 */
using Game.Character.Utils;

namespace Game.Character;

public sealed class Vector2Param(Vector2 value = default) : Config.Param
{
    public Vector2 value = value;

    public Config.ConfigValue Type => Config.ConfigValue.Vector2;
    public List<object?> Serialize() => [nameof(Config.ConfigValue.Vector2), value.X, value.Y];
    /// <summary>
    /// Needs three entries, as the first is the kind's name: ["Vector2", 0.5, 1] gives (0.5, 1).
    /// </summary>
    public void Deserialize(List<object?> data) => value = new(Convert.ToSingle(data[1]), Convert.ToSingle(data[2]));
    public void Interpolate(Config.Param p0, Config.Param p1, float t)
        => value = Interpolation.LerpS2(((Vector2Param)p0).value, ((Vector2Param)p1).value, t);
    /// <summary>
    /// Vector2 is a struct, so this copies the numbers and the two parameters stay apart.
    /// </summary>
    public void Set(Config.Param p) => value = ((Vector2Param)p).value;
    public Config.Param Clone() => new Vector2Param(value);
}
