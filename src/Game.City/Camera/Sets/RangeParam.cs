/*
 * Holds a number with its slider ends as one parameter of a set. Config blends it during a
 * transition, copies it between sets and turns it into a list for the file and back.
 */
using Game.Character.Utils;

namespace Game.Character;

/// <summary>A number, and the ends of the slider on which a designer moves it. They hold nobody back.</summary>
public sealed class RangeParam(float value = 0, float min = 0, float max = 0) : Config.Param
{
    public float value = value, min = min, max = max;

    public Config.ConfigValue Type => Config.ConfigValue.Range;
    public List<object?> Serialize() => [nameof(Config.ConfigValue.Range), value, min, max];

    /// <summary>
    /// Entry 0 is the kind's name, so the numbers start at 1. A shorter list throws an
    /// ArgumentException, which Config.Deserialize catches and logs.
    /// </summary>
    public void Deserialize(List<object?> data)
        => (value, min, max) = (Convert.ToSingle(data[1]), Convert.ToSingle(data[2]), Convert.ToSingle(data[3]));

    /// <summary>
    /// The result goes into this parameter alone. UpdateTransition passes the values kept from the
    /// transition's start, so the blend doesn't feed on its own result.
    /// </summary>
    public void Interpolate(Config.Param p0, Config.Param p1, float t)
    {
        var (from, to) = ((RangeParam)p0, (RangeParam)p1);
        value = Interpolation.LerpS2(from.value, to.value, t);
        min = Interpolation.LerpS2(from.min, to.min, t);
        max = Interpolation.LerpS2(from.max, to.max, t);
    }

    public void Set(Config.Param p) => (value, min, max) = ((RangeParam)p).All;
    public Config.Param Clone() => new RangeParam(value, min, max);

    (float, float, float) All => (value, min, max);
}
