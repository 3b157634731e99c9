using RooftopRedline.Engine.Ui;

namespace Game.UI;

/// <summary>Covers the moment in which the hero is suddenly somewhere else.</summary>
public sealed class BlackScreenShow : Component
{
    public required Element BlackScreen;
    public Text? Words;                             // on it, how he got there

    const float Covered = 2, Fading = 2.8f;         // seconds
    const float Arriving = 1.5f;                    // seconds until the streets around him have their trees and pavements
    const float Dusk = 0.4f;                        // of the dark, through which one sees them

    static readonly PerWorld<BlackScreenShow?> instance = new();
    static readonly PerWorld<string> journey = new(static () => "");

    Routine? fade;
    double shown;                                   // by the real clock

    /// <summary>He doesn't see yet where he is.</summary>
    public static bool IsDark => InteractivePanelContainer.TeleportState || instance.Living is { BlackScreen: { IsShown: true, Alpha: > Dusk } };

    protected override void Created() => instance.Value = this;

    /// <summary>Somebody takes him along.</summary>
    public static void Cover(string words) => (journey.Value, InteractivePanelContainer.TeleportState) = (words, true);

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
        Words?.Value = journey.Value;
        journey.Value = "";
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
