/*
 * Decides whether there is room to glide and switches the glide on and off together with its
 * camera, while the airborne code calls SetGliding again and again to steer.
 */
namespace Game.Character.CharacterController;

/// <summary>Who falls fast and far enough spreads his arms and steers.</summary>
public sealed partial class AnimationController
{
    public float superheroAirSpeed = 5, superheroFastAirSpeed = 10;     // metres per second ahead, and by the stick
    public float fallToGlideSpeed = 10;
    public float MinHeightForGlide = 5;                 // metres of free air below

    bool flyCameraEnabled;

    public bool IsGliding { get; set; }

    public bool EnoughHeightForGlide()
        => IsGliding || !World.Physics.Queries.Ray(Transform.Position + Vector3.UnitY * 0.1f, -Vector3.UnitY, MinHeightForGlide, out _,
            advancedSettings.GroundLayerMask, rbody, withTriggers: false);

    public void SetGliding(bool glides)
    {
        if (glides != IsGliding)
        {
            var cameras = CameraManager.Instance;
            cameras.SetMode(glides ? cameras.GetCameraModeByType(Modes2.Type.Fly) : cameras.ActivateModeOnStart, fastTranslation: false);
            if (glides) cameras.GetCurrentCameraMode()?.SetCameraConfigMode("Glide");
            flyCameraEnabled = IsGliding = glides;
        }
        if (!glides) return;
        // Runs on each call with true, not just the first; his fall speed is kept.
        velocity = Transform.Forward.Level.Normalized * superheroAirSpeed + input.camMove.Level * superheroFastAirSpeed
            + new Vector3(0, velocity.Y, 0);
    }
}
