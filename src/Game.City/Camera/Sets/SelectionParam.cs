/*
 * Holds a list of options and the index of the chosen one. The index isn't checked against the
 * list here; Config.GetSelection gives null for one outside it.
 */
namespace Game.Character;

/// <summary>One of several texts.</summary>
public sealed class SelectionParam(int index = 0, params string[] options) : Config.Param
{
    public int index = index;
    public List<string> value = [.. options];

    public Config.ConfigValue Type => Config.ConfigValue.Selection;
    public List<object?> Serialize() => [nameof(Config.ConfigValue.Selection), index, .. value];

    public void Deserialize(List<object?> data)
    {
        // ["Selection", 1, "A", "B"] gives index 1 and the options A and B, so B is chosen.
        index = Convert.ToInt32(data[1]);
        value = [.. data.Skip(2).Select(static option => Convert.ToString(option) ?? "")];
    }

    /// <summary>
    /// An index has no middle, so t is ignored and the new choice counts from the first frame. The
    /// options stay as they are.
    /// </summary>
    public void Interpolate(Config.Param p0, Config.Param p1, float t) => index = ((SelectionParam)p1).index;

    /// <summary>
    /// The list is copied, or a later change to one set's options would show in the other's.
    /// </summary>
    public void Set(Config.Param p)
    {
        var other = (SelectionParam)p;
        (index, value) = (other.index, [.. other.value]);
    }

    public Config.Param Clone() => new SelectionParam(index, [.. value]);
}
