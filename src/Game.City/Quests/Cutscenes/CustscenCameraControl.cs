namespace Game.GlobalComponent;

/// <summary>The camera stands somewhere and looks at the hero.</summary>
[Order(CameraManager.Last + 1)]         // after the camera itself: a shot is a cut, and nobody glides there through the ground
public sealed class CustscenCameraControl : Cutscene
{
    public required Template CameraMode;            // one that turns after its target
    public required Transform CameraPosition;

    CameraMode? cameraMode;
    bool isChangeMode;                              // the game's own view comes back afterwards

    static CameraManager Cameras => CameraManager.Instance;

    public override void StartScene()
    {
        base.StartScene();
        cameraMode = PoolManager.Instance.GetFromPool<CameraMode>(CameraMode);
        Cameras.SetMode(cameraMode, fastTranslation: false);
        Cameras.SetCameraTarget(PlayerInteractionsManager.Instance.Player.Transform);
        Hold();
        int next = mainManager.CurrentIndex() + 1;
        isChangeMode = next >= mainManager.Scenes.Length
            || !Array.Exists(mainManager.Scenes[next].Scenes, static scene => scene is CustscenCameraControl);
    }

    protected override void Late()
    {
        if (IsPlaying) Hold();
    }

    void Hold()
    {
        var eye = Cameras.CorvaneCamera!.Transform;
        eye.Position = CameraPosition.Position;
        eye.LookAt(cameraMode!.GetTargetHeadPos());
    }

    public override void EndScene(bool isCheck)
    {
        var shown = cameraMode;
        cameraMode = null;
        base.EndScene(isCheck);                     // may begin the next shot
        PoolManager.Instance.ReturnToPool(shown);
        if (isChangeMode || !mainManager.Inited) Cameras.ResetCameraMode();
    }
}
