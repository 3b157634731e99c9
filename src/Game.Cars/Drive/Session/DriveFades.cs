using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Dark that lies over the whole screen for a moment.</summary>
public sealed class DriveFades : DrivePart
{
    /// <summary>Dark over the whole screen, and clear again by itself.</summary>
    public Element faderpanel = null!, sceneLoadFade = null!;
    public Element faderEvent = null!, faderstart = null!, flashEventContinue = null!, freeModeStart = null!;

    protected override void Created() => faderpanel.IsShown = true;

    internal void FadeOut()
    {
        faderpanel.IsShown = flashEventContinue.IsShown = true;
        faderEvent.IsShown = false;
    }

    public void DestroyFader()
    {
        if (faderstart.IsAlive) faderstart.Object.Destroy();
        faderpanel.IsShown = false;
    }

    public void DisableFaderPanel() => faderpanel.IsShown = faderEvent.IsShown = flashEventContinue.IsShown = false;

    public void DisableFreeModeParent() => freeModeStart.IsShown = false;
}
