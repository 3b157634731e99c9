/*
 * Holds a text as one parameter of a set, in the file as the kind's name followed by the text.
 */
namespace Game.Character;

public sealed class StringParam(string value = "") : Config.Param
{
    public string value = value;

    public Config.ConfigValue Type => Config.ConfigValue.String;
    public List<object?> Serialize() => [nameof(Config.ConfigValue.String), value];
    public void Deserialize(List<object?> data) => value = Convert.ToString(data[1]) ?? "";
    /// <summary>
    /// Texts can't be blended, so the new one is taken whatever t is, even at the very start of a
    /// transition.
    /// </summary>
    public void Interpolate(Config.Param p0, Config.Param p1, float t) => Set(p1);
    public void Set(Config.Param p) => value = ((StringParam)p).value;
    public Config.Param Clone() => new StringParam(value);
}
