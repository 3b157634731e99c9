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
        var rig = garage.rig;
        rig.mainCamera = new() { IsMain = true, IsPortrait = true, FieldOfView = 41, Occlusion = 0.9f };
        rig.cameraRotateAround = new();
        rig.myCamera = new("Camera", position: new(0, 0, CameraBack))
        {
            new SceneObject("Lens", lens) { rig.mainCamera, new GarageEye(garage) },
        };
        rig.screenRatioPivot = new("Narrow windows") { rig.myCamera };
        rig.cameraAnimPivot = new("Free look", position: new(0, 0, PivotBack)) { rig.screenRatioPivot };
        rig.cameraRotatePivot = new("Orbit") { rig.cameraRotateAround, rig.cameraAnimPivot };
        return rig.cameraCenter = new("Camera rig", start, startAngles) { rig.cameraRotatePivot };
    }
}
