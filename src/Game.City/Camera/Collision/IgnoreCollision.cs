namespace Game.Character;

/// <summary>The camera passes through this collider: in some modes, or in all if none is named.</summary>
public sealed class IgnoreCollision : Component
{
    public List<Modes2.Type> NeededCameraMods = [];

    public bool IsWorkingForCurrentCamera
        => NeededCameraMods.Count == 0 || CameraManager.Instance.GetCurrentCameraMode() is { } mode && NeededCameraMods.Contains(mode.Type);
}
