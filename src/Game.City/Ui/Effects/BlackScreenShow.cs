using RooftopRedline.Engine.Ui;

namespace Game.UI;

/// <summary>Covers the moment in which the hero is suddenly somewhere else.</summary>
public sealed class BlackScreenShow : Component
{
    public required Element BlackScreen;
    public Text? Words;                             // on it, how he got there
    public Action<Vector3?>? Departs;               // from there; from nowhere if only time has passed

    const float Covered = 2, Fading = 2.8f;         // seconds
    const float Arriving = 1.5f;                    // seconds until the streets around him have their trees and pavements
    const float Dusk = 0.4f;                        // of the dark, through which one sees them

    static readonly PerWorld<BlackScreenShow?> instance = new();
    static readonly PerWorld<(string Words, Vector3? From)> journey = new(static () => ("", null));

    Routine? fade;
    double shown;                                   // by the real clock

    /// <summary>He doesn't see yet where he is.</summary>
    public static bool IsDark => InteractivePanelContainer.TeleportState || instance.Living is { BlackScreen: { IsShown: true, Alpha: > Dusk } };

    protected override void Created() => instance.Value = this;

    /// <summary>Somebody takes him along.</summary>
    public static void Cover(string words, Vector3? from = null) => (journey.Value, InteractivePanelContainer.TeleportState) = ((words, from), true);

    protected override void Frame()
    {
        if (InteractivePanelContainer.TeleportState) Show();
        // Who speaks wants to be seen, and so does a card for which the game stands still: it would wait below for ever.
        else if (BlackScreen.IsShown && Clock.RealTime > shown + Arriving && (DialogManager.IsBusy || GameplayUtils.OnPause)) Hide();
    }

    void Show()
    {
        InteractivePanelContainer.TeleportState = false;
        (BlackScreen.IsShown, BlackScreen.Alpha, shown) = (true, 1, Clock.RealTime);
        Words?.Value = journey.Value.Words;
        Departs?.Invoke(journey.Value.From);
        journey.Value = ("", null);
        fade?.Stop();
        fade = StartRoutine(Fade());
    }

    IEnumerator<Wait> Fade()
    {
        yield return Wait.Seconds(Covered);
        BlackScreen.Play(Motion.Alpha, 1, 0, Fading, Ease.Linear, then: Hide);
    }

    void Hide()
    {
        fade?.Stop();
        BlackScreen.IsShown = false;
    }
}
