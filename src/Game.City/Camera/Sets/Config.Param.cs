namespace Game.Character;

public abstract partial class Config
{
    public enum ConfigValue { Bool, Range, Vector3, Vector2, String, Selection }

    /// <summary>One number, choice or text of a set. Two sets never share one.</summary>
    public interface Param
    {
        ConfigValue Type { get; }

        /// <summary>The kind's name, then its values.</summary>
        List<object?> Serialize();
        void Deserialize(List<object?> data);

        /// <summary>Becomes what lies between two others. What has no middle changes at once.</summary>
        void Interpolate(Param p0, Param p1, float t);
        void Set(Param p);
        Param Clone();
    }

    static Param Make(ConfigValue kind) => kind switch
    {
        ConfigValue.Bool => new BoolParam(),
        ConfigValue.Range => new RangeParam(),
        ConfigValue.Vector3 => new Vector3Param(),
        ConfigValue.Vector2 => new Vector2Param(),
        ConfigValue.String => new StringParam(),
        _ => new SelectionParam(),
    };

}
