namespace Game.Cars;

// From where one sees the car.
public sealed partial class MenuController
{
    public string currentCameraMode = "";

    public void UseTPSCamera()
    {
        TheManager.kerv_camera.ChangeCamera(ChaseCamera.Mode.TPS);
        currentCameraMode = "TPS";
    }
}
