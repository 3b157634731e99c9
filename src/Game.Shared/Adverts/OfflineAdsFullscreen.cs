/*
 * ShowAd keeps the caller's callback, turns on this object and its parent, and hides the close
 * button until the countdown in real time has run out, which Frame checks. Close switches off each
 * view below the parent, this one included, and then hands the result to the callback.
 */
using RooftopRedline.Engine.Ui;

/// <summary>An advert of our own over the whole screen. It can be closed after a while.</summary>
public class OfflineAdsFullscreen : Component
{
    public Element CloseButton = null!;

    const double ClosesAfter = 5;           // real seconds

    static readonly PerWorld<Action<AdsResult>?> callback = new();

    double timeToEnableCoseButton;

    /// <summary>Seconds until it can be closed.</summary>
    public double Left => Math.Max(0, timeToEnableCoseButton - Clock.RealTime);

    public void ShowAd(Action<AdsResult> ended)
    {
        callback.Value = ended;
        timeToEnableCoseButton = Clock.RealTime + ClosesAfter;
        Object.Parent!.IsOn = Object.IsOn = true;
        CloseButton.IsShown = false;
    }

    protected override void Frame()
    {
        if (Left <= 0) CloseButton.IsShown = true;
    }

    public void CloseButtonClick() => Close(AdsResult.Skipped);

    protected void Close(AdsResult result)
    {
        CloseButton.IsShown = false;
        var views = new List<OfflineAdsFullscreen>();
        Object.Parent!.FindAllBelow(views, alsoInactive: true);
        foreach (var view in views) view.Object.IsOn = false;
        var ended = callback.Value;
        // Cleared before the call, so a callback that shows the next advert keeps its new one, and
        // a second Close reports nothing.
        callback.Value = null;
        ended?.Invoke(result);
    }

    public virtual void Click() { }
}
