/*
 * Keeps a helper object as the pose to reach, set anew on Init and on a change of target, and in
 * each GameUpdate moves the camera a share of the remaining way there, so it slows as it comes
 * near.
 */
namespace Game.Character.Modes2;

/// <summary>Glides to a place beside the target.</summary>
public sealed class ShopCameraMode : CameraMode
{
    public float CameraSpeed = 0.01f;           // share of the way in each picture

    const float Beside = -2;                    // metres

    SceneObject? positionFinder;

    public override Type Type => Type.Shop;

    public override void Init()
    {
        base.Init();
        // Needs the target, which the base may only now have filled in.
        FindPlace();
    }

    public override void SetCameraTarget(Transform target)
    {
        base.SetCameraTarget(target);
        FindPlace();
    }

    /// <summary>It has no sets.</summary>
    public override void SetCameraConfigMode(string modeName) { }

    void FindPlace()
    {
        if (Target is not { } target) return;
        if (!positionFinder.IsAlive) positionFinder = World.Add(new SceneObject("Position Finder"));
        positionFinder.SetParent(target.Object.Parent, keepWorldPose: false);
        // X is replaced, not shifted: a target at local (1, 0, 3) gives (-2, 0, 3).
        positionFinder.Transform.PlaceLocally(target.LocalPosition with { X = Beside }, target.LocalRotation);
        positionFinder.Transform.LookAt(target.Position);
    }

    public override void GameUpdate()
    {
        if (!positionFinder.IsAlive) return;
        var (eye, place) = (CorvaneCamera.Transform, positionFinder.Transform);
        // Scaled from pictures to seconds, so the glide doesn't depend on the frame rate.
        float share = Clock.Share(CameraSpeed * Clock.UsualRate);
        eye.Place(Vector3.Lerp(eye.Position, place.Position, share), Blend.Round(eye.Rotation, place.Rotation, share));
    }
}
