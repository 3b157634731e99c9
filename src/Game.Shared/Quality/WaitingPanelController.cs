using RooftopRedline.Engine.Ui;

namespace Game.GlobalComponent.Quality;

/// <summary>Shows a panel around something that makes the picture halt. It also does its work in a paused game.</summary>
public sealed class WaitingPanelController : Component
{
    public Element PanelWaiting = null!;

    const float HaltsAfter = 2, StaysFor = 1;       // real seconds

    static readonly PerWorld<WaitingPanelController?> instance = new();

    public static WaitingPanelController? Instance => instance.Found;

    protected override void Created() => instance.Value = this;

    /// <summary>A request that still waits is dropped for the new one.</summary>
    public void StartWaiting(Action callback)
    {
        StopRoutines();
        StartRoutine(Run(callback));
    }

    IEnumerator<Wait> Run(Action callback)
    {
        PanelWaiting.IsShown = true;
        yield return Wait.ForRealSeconds(HaltsAfter);
        callback();
        yield return Wait.ForRealSeconds(StaysFor);
        PanelWaiting.IsShown = false;
    }
}
