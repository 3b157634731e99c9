using Game.Tools;

namespace RooftopRedline.Content;

/// <summary>Other ways to look at the hero, and a cone that can be steered in his place: for whoever works on cameras.</summary>
sealed class OtherEyes : Component
{
    readonly DummyPlayer dummy = new() { IsOn = false };
    SceneObject cone = null!;
    SceneObject? circling;
    CameraMode? before;                     // the hero's

    static PlayerManager Heroes => PlayerManager.Instance;

    protected override void Started()
        => cone = World.Add(new SceneObject("Steered", position: new(3, 0, 0)) { new MovingModel("Courses/cone"), dummy });

    /// <summary>The mouse leads a camera round him, until the button is pressed again.</summary>
    public void Circle()
    {
        var eye = CameraManager.Instance.CorvaneCamera!;
        eye.IsOn = circling != null;
        if (circling != null)
        {
            circling.Destroy();
            circling = null;
            return;
        }
        circling = World.Add(new SceneObject("Circling", eye.Transform.Position)
        {
            new Camera { IsMain = true, Order = -1, FieldOfView = eye.FieldOfView },
            new CFMMouseOrbit { target = Heroes.Player.Transform, targetOffset = new(0, 1.4f, 0), distance = 5 },
        });
    }

    /// <summary>The hero's keys move the cone, and the camera goes with it. Pressed again, they are his.</summary>
    public void SteerTheCone()
    {
        dummy.IsOn ^= true;
        Heroes.Player.IsOn = !dummy.IsOn;
        var cameras = CameraManager.Instance;
        if (dummy.IsOn) before = cameras.GetCurrentCameraMode();
        cameras.SetCameraTarget(dummy.IsOn ? cone.Transform : Heroes.Player.Transform);
        cameras.SetMode(dummy.IsOn ? cameras.GetCameraModeByType(Modes2.Type.ThirdPerson) : before, fastTranslation: true);
    }

    public void BringTheCone() => cone.Add(new TransformTweaker
    {
        TargetTransform = Heroes.Player.Transform, ChangeableTransform = cone.Transform, copyPosition = true, copyRotation = true,
    }).Tweak();
}
