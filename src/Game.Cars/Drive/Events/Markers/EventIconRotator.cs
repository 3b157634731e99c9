namespace Game.Cars;

/// <summary>Lets a marker look the way the chase camera does, so that it can be read from anywhere.</summary>
public sealed class EventIconRotator : Component
{
    static readonly PerWorld<Transform?> camera = new();

    /// <summary>The chase camera's object.</summary>
    public static Transform? ct
    {
        get => camera.Value;
        set => camera.Value = value;
    }

    protected override void Late()
    {
        if (ct is { Object.IsCondemned: false } eye) Transform.Rotation = eye.Rotation;
    }
}
