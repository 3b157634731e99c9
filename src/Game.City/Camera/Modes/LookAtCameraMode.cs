namespace Game.Character.Modes2;

/// <summary>Stands where a cutscene puts it, and turns after the target.</summary>
public sealed class LookAtCameraMode : CameraMode
{
    public float FieldOfView = 50;

    Vector3 before, now;                // the target's head in the last two steps, between which it is drawn

    public override Type Type => Type.LookAt;

    public override void Init()
    {
        base.Init();
        before = now = GetTargetHeadPos();
    }

    public override void FixedStepUpdate() => (before, now) = (now, GetTargetHeadPos());

    public override void PostUpdate()
    {
        CorvaneCamera.FieldOfView = FieldOfView;
        CorvaneCamera.Transform.LookAt(cameraTarget = Vector3.Lerp(before, now, Clock.ShareOfStep));
    }
}
