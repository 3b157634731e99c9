namespace Game.Cars;

/// <summary>The first shot of a race: it glides to the grid and hands over.</summary>
public sealed class StartingGridDollyCam : Component
{
    public Transform? target;
    public UiManager camManager = null!;
    public float speed = 4;                 // metres per second
    public float stopDistance = 3, lookDistance = 10;   // metres
    public bool lookAtTarget;
    public Vector3 targetOffSet;            // as seen from the target

    (Vector3 Position, Quaternion Rotation) resetPose;

    protected override void Created() => resetPose = (Transform.Position, Transform.Rotation);
    protected override void Enabled() => ResetCamera();

    public void ResetCamera() => Transform.Place(resetPose.Position, resetPose.Rotation);

    protected override void Late()
    {
        if (target == null) return;
        var goal = target.ToWorld(targetOffSet);
        float distance = Vector3.Distance(Transform.Position, goal);
        Transform.Position = Blend.Towards(Transform.Position, goal, speed * Clock.FrameTime);
        lookAtTarget |= distance < lookDistance;
        if (lookAtTarget) Transform.LookAt(target.Position);
        if (distance < stopDistance || camManager.StartsAgain) HandOver();
    }

    /// <summary>At the end of its way, or as soon as somebody has seen enough.</summary>
    public void HandOver()
    {
        camManager.IniciaStartGird();
        Object.IsOn = false;
    }
}
