namespace RooftopRedline.Content;

/// <summary>
/// What carries the garage's camera: a centre that goes from screen to screen, a pivot for the player's hand, one for the free look, and the
/// place of the camera, which stands a little closer than its rig says so that cars aren't seen through a wide lens.
/// </summary>
static class CameraRig
{
    static readonly Vector3 start = new(-0.75f, 0.95f, 0.6f), startAngles = new(3.5f, -140, 0);
    const float PivotBack = -4.1f, CameraBack = -4.6f;                         // metres
    static readonly Vector3 lens = new(0, -0.7f, 2.1f);

    public static SceneObject Build(MainGarageManager garage)
    {
        garage.mainCamera = new() { IsMain = true, IsPortrait = true, FieldOfView = 41, Occlusion = 0.9f };
        garage.cameraRotateAround = new();
        garage.myCamera = new("Camera", position: new(0, 0, CameraBack))
        {
            new SceneObject("Lens", lens) { garage.mainCamera, new GarageEye(garage) },
        };
        garage.screenRatioPivot = new("Narrow windows") { garage.myCamera };
        garage.cameraAnimPivot = new("Free look", position: new(0, 0, PivotBack)) { garage.screenRatioPivot };
        garage.cameraRotatePivot = new("Orbit") { garage.cameraRotateAround, garage.cameraAnimPivot };
        return garage.cameraCenter = new("Camera rig", start, startAngles) { garage.cameraRotatePivot };
    }
}
