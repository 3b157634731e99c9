namespace Game.Cars;

/// <summary>The gates of a course, in their order.</summary>
public sealed class CheckPointKeeper : Component
{
    public List<SceneObject> checkpoints = [];
}
