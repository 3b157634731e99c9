namespace Game.Character;

/// <summary>Everything that belongs to the camera hangs below one object. What is missing there is made when it is first asked for.</summary>
public static class CameraInstance
{
    public const string RootName = "GameCamera";

    static readonly PerWorld<SceneObject?> root = new();

    public static SceneObject GetCameraRoot()
    {
        if (root.Value is { IsAlive: true, IsCondemned: false } known) return known;
        var world = World.Current;
        return root.Value = world.Find(RootName) ?? world.Add(new SceneObject(RootName));
    }

    public static T CreateInstance<T>(string name) where T : Component, new()
        => GetCameraRoot().FindBelow<T>() ?? GetCameraRoot().Add(new SceneObject(name)).Add(new T());
}
