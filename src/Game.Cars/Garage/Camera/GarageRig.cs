using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>What carries the camera from screen to screen, and the frozen frame.</summary>
public sealed class GarageRig(MainGarageManager garage) : GarageSection(garage)
{
    public SceneObject myCamera = null!, cameraCenter = null!, cameraAnimPivot = null!, cameraRotatePivot = null!, screenRatioPivot = null!;
    public Camera mainCamera = null!;
    public CameraRotateAroundObject cameraRotateAround = null!;
    public CameraRotateButton cameraRotateButton = null!;
    public float cameraStartZ;
    public Vector3 startedCameraCenterPos, camAnimStartPosition;

    public Picture renderedTextureObject = null!;       // shows the frozen frame
    public CameraTexture? renderTexture;
    public Routine? freezeCo;

    const float NarrowWindow = 1.5f;                    // width by height

    internal void Begin()
    {
        cameraStartZ = myCamera.Transform.LocalPosition.Z;
        startedCameraCenterPos = cameraCenter.Transform.Position;
        camAnimStartPosition = cameraAnimPivot.Transform.LocalPosition;
        TheManager.cameraPosition = myCamera.Transform;
        if (World.Screen.Size.X / World.Screen.Size.Y <= NarrowWindow) screenRatioPivot.Transform.LocalPosition -= new Vector3(0, 0, 0.5f);
    }

    /// <summary>The first value turns the rig about the car, the last one tips it; between them is the place of the camera within the rig.</summary>
    public void TweenCamera(float cameraCenterRotationY, float cameraObjectPositionZ, float cameraObjectPositionY, float cameraObjectPositionX,
        float cameraCenterRotationX)
    {
        cameraCenter.Turn(x: cameraCenterRotationX, y: cameraCenterRotationY);
        myCamera.Move(cameraObjectPositionX, cameraObjectPositionY, cameraObjectPositionZ, isLocal: true);
        RestOrbit();
    }

    /// <summary>What the player has turned by hand turns back.</summary>
    internal void RestOrbit()
    {
        cameraRotateAround.reset = true;
        cameraRotatePivot.Turn(0, 0, 0, isLocal: true);
    }

    // ---- the frozen frame ----------------------------------------------------------------------------------------------

    /// <summary>The last picture stays, and nothing behind it is drawn any more.</summary>
    public IEnumerator<Wait> FreezeFrame()
    {
        yield return Wait.NextFrame;
        var (width, height) = World.Screen.Window;
        renderTexture = new CameraTexture("Frozen garage", width, height);
        mainCamera.Target = renderTexture;
        renderedTextureObject.Texture = renderTexture;
        renderedTextureObject.IsShown = true;
        yield return Wait.NextFrame;
        mainCamera.IsOn = false;
        mainCamera.DrawOnce();              // nobody may have looked in the frame before
    }

    public void DisableBlur()
    {
        freezeCo?.Stop();
        (freezeCo, renderTexture, renderedTextureObject.Texture) = (null, null, null);
        (mainCamera.Target, mainCamera.IsOn, mainCamera.Blur) = (null, true, 0);
        renderedTextureObject.IsShown = false;
    }
}
