namespace Game.Cars;

/// <summary>The gates of a course, in their order.</summary>
public sealed class CheckPointKeeper : Component
{
    public List<SceneObject> checkpoints = [];
    public IReadOnlyList<Vector3> way = [];                     // that leads through them
    public SceneObject? start;              // the middle of a road in the air; other runs begin in their ring or at their first gate
}
