namespace Game.Cars;

/// <summary>Stands still and keeps an eye on somebody.</summary>
public sealed class StaticCam : Component
{
    public bool TrackTarget = true;
    public Transform? target;

    protected override void Late()
    {
        if (target != null && TrackTarget) Transform.LookAt(target.Position);
    }
}
