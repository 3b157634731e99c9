using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Moving the camera from screen to screen, and the frozen frame.</summary>
public sealed partial class MainGarageManager
{
    public Picture renderedTextureObject = null!;       // shows the frozen frame
    public CameraTexture? renderTexture;
    public Routine? freezeCo;

    const float CameraWay = 1;                          // seconds

    /// <summary>The first value turns the rig about the car, the last one tips it; between them is the place of the camera within the rig.</summary>
    public void TweenCamera(float cameraCenterRotationY, float cameraObjectPositionZ, float cameraObjectPositionY, float cameraObjectPositionX,
        float cameraCenterRotationX)
    {
        Turn(cameraCenter, x: cameraCenterRotationX, y: cameraCenterRotationY);
        Move(myCamera, cameraObjectPositionX, cameraObjectPositionY, cameraObjectPositionZ, isLocal: true);
        RestOrbit();
    }

    /// <summary>What the player has turned by hand turns back.</summary>
    void RestOrbit()
    {
        cameraRotateAround.reset = true;
        Turn(cameraRotatePivot, 0, 0, 0, isLocal: true);
    }

    /// <summary>Axes that aren't named keep what they have.</summary>
    static void Move(SceneObject item, float? x = null, float? y = null, float? z = null, float seconds = CameraWay, Ease ease = Ease.InOutCubic,
        bool isLocal = false)
        => Set(item.Transform.MoveTo(new(x ?? 0, y ?? 0, z ?? 0), seconds), x, y, z, ease, isLocal);

    static void Turn(SceneObject item, float? x = null, float? y = null, float? z = null, float seconds = CameraWay, Ease ease = Ease.InOutCubic,
        bool isLocal = false)
        => Set(item.Transform.TurnTo(new(x ?? 0, y ?? 0, z ?? 0), seconds), x, y, z, ease, isLocal);

    static void Set(Tween tween, float? x, float? y, float? z, Ease ease, bool isLocal)
    {
        tween.Axes = new(x == null ? 0 : 1, y == null ? 0 : 1, z == null ? 0 : 1);
        (tween.Ease, tween.IsLocal) = (ease, isLocal);
    }

    /// <summary>Parts of the interface move by their height above where they belong, in real time.</summary>
    static void Move(Element pivot, float up, float seconds) => pivot.Play(Motion.Up, null, up, seconds, Ease.InOutCubic);

    static void FadeIn(Element element)
    {
        element.Alpha = 0;
        element.IsShown = true;
        TheManager.AlphaTweener(element);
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
