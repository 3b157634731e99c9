using Game.Character.Utils;

namespace Game.Character.Modes2;

/// <summary>Circles slowly around the dead hero, at first as far away as the camera was.</summary>
public sealed class DeadCameraMode : CameraMode
{
    float rotX, rotY;                   // radians: to the right, and up
    float collisionTarget, collisionDistance;
    Vector3 before, now;                // the target in the last two steps, between which it is drawn

    public override Type Type => Type.Dead;

    /// <summary>Who dies below a wreck is looked at from above.</summary>
    internal override float UsualDistance => config!.GetFloat("Distance");

    public override void Init()
    {
        config = Object.Get<DeadConfig>();
        base.Init();
        before = now = Target!.Position;
        CorvaneCamera.Transform.LookAt(cameraTarget);
    }

    public override void OnActivate() => targetDistance = Vector3.Distance(cameraTarget, CorvaneCamera.Transform.Position);

    public override void FixedStepUpdate()
    {
        (before, now) = (now, Target!.Position);
        if (collision is not { } walls || !config!.GetBool("Collision")) return;
        walls.ProcessCollision(cameraTarget, GetTargetHeadPos(), CorvaneCamera.Transform.Forward, config.GetFloat("Distance"), ref collisionTarget,
            ref collisionDistance);
        float share = targetDistance > collisionDistance ? walls.GetClipSpeed() : walls.GetReturnSpeed();
        targetDistance = Interpolation.Lerp(targetDistance, collisionDistance, share);
    }

    public override void PostUpdate()
    {
        var (eye, numbers) = (CorvaneCamera.Transform, config!);
        CorvaneCamera.FieldOfView = numbers.GetFloat("FOV");
        Utils.Math.ToSpherical(eye.Forward, ref rotX, ref rotY);
        rotX += numbers.GetFloat("RotationSpeed") * Clock.FrameTime;
        rotY = -numbers.GetFloat("Angle") * Angles.ToRadians;

        var ahead = Vector3.UnitZ;
        Utils.Math.ToCartesian(rotX, rotY, ref ahead);
        cameraTarget = Vector3.Lerp(before, now, Clock.ShareOfStep) + Offset(numbers.GetVector3("TargetOffset"));
        var place = cameraTarget - ahead * targetDistance;
        eye.Place(collision?.KeepOutside(cameraTarget, place) ?? place, Rotations.Looking(ahead) ?? eye.Rotation);
    }
}
