/// <summary>A component of which one lives for the whole run. The first who asks for it brings it into being.</summary>
public abstract class Singleton<T> : Component where T : Singleton<T>, new()
{
    static readonly PerWorld<T?> _instance = new();
    static readonly PerWorld<bool> applicationIsQuitting = new();

    /// <summary>Nothing once it has gone, so that nobody brings it back while the game ends.</summary>
    public static T? Instance => applicationIsQuitting.Value ? null : _instance.Value ??= World.Current.Find<T>() ?? Make();

    public static bool InstanceExists => Instance != null;

    /// <summary>From the template of its name, if there is one.</summary>
    static T Make()
    {
        var (world, name) = (World.Current, typeof(T).Name);
        var made = world.Assets.Find<Template>(name) is { } template ? world.Instantiate(template) : world.Add(new SceneObject(name) { new T() });
        made.Name = "(singleton) " + name;
        return made.Get<T>();
    }

    protected override void Created()
    {
        if (_instance.Value != null && _instance.Value != this)
        {
            Object.Destroy();
            return;
        }
        _instance.Value = (T)this;
        Object.OutliveScenes();
    }

    protected override void Destroyed() => applicationIsQuitting.Value |= _instance.Value == this;
}
