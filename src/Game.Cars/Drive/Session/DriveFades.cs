using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Dark that lies over the whole screen for a moment.</summary>
public sealed class DriveFades : DrivePart
{
    /// <summary>Dark over the whole screen, and clear again by itself.</summary>
    public Element faderpanel = null!, sceneLoadFade = null!;
    public Element faderEvent = null!, faderstart = null!, flashEventContinue = null!, freeModeStart = null!;

    protected override void Created() => faderpanel.IsShown = true;

    /// <summary>Into a run. He sees his car until its course is laid out.</summary>
    internal void FadeIn() => Change(faderEvent);

    /// <summary>Out of a run.</summary>
    internal void FadeOut()
    {
        faderEvent.IsShown = false;
        Change(flashEventContinue);
    }

    /// <summary>The one in front says when it is dark.</summary>
    void Change(Element front)
    {
        faderpanel.IsShown = front.IsShown = true;
        faderpanel.Play(Motion.Alpha, 0, 0, 0, then: () => faderpanel.IsShown = false);
    }

    public void DestroyFader()
    {
        if (faderstart.IsAlive) faderstart.Object.Destroy();
        faderpanel.IsShown = false;
    }

    public void DisableFaderPanel() => faderpanel.IsShown = faderEvent.IsShown = flashEventContinue.IsShown = false;

    public void DisableFreeModeParent() => freeModeStart.IsShown = false;
}
