/*
 * Holds a yes or no among the camera's numbers, saved as its type's name and then the value, which
 * is why reading takes the second entry.
 */
namespace Game.Character;

public sealed class BoolParam(bool value = false) : Config.Param
{
    public bool value = value;

    public Config.ConfigValue Type => Config.ConfigValue.Bool;
    public List<object?> Serialize() => [nameof(Config.ConfigValue.Bool), value];
    public void Deserialize(List<object?> data) => value = Convert.ToBoolean(data[1]);
    /// <summary>
    /// Nothing lies between yes and no, so p1 counts at once, even when t is 0.
    /// </summary>
    public void Interpolate(Config.Param p0, Config.Param p1, float t) => Set(p1);
    public void Set(Config.Param p) => value = ((BoolParam)p).value;
    public Config.Param Clone() => new BoolParam(value);
}
