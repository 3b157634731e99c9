namespace Game.Cars;

/// <summary>
/// What the car game keeps from run to run, by the keys of <see cref="SavedKeys"/>. Whatever is written reaches the disk with this frame.
/// </summary>
public static class Saved
{
    static Store Store => World.Current.Store;

    public static int Int(string key) => Store.GetInt(key);
    public static float Float(string key) => Store.GetFloat(key);
    public static string Text(string key) => Store.GetText(key);

    /// <summary>One that can't be seen where nothing, or no colour, is stored.</summary>
    public static Colour Colour(string key) => RooftopRedline.Engine.Colour.FromText(Store.GetText(key));

    public static void Set(string key, int value)
    {
        Store.Set(key, value);
        Store.Save();
    }

    public static void Set(string key, float value)
    {
        Store.Set(key, value);
        Store.Save();
    }

    public static void Set(string key, string value)
    {
        Store.Set(key, value);
        Store.Save();
    }

    public static void Set(string key, Colour value) => Set(key, value.ToText());

    public static void Add(string key, int more) => Set(key, Int(key) + more);

    public static void Delete(string key)
    {
        Store.Delete(key);
        Store.Save();
    }
}
