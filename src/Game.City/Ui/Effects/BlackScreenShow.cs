using RooftopRedline.Engine.Ui;

namespace Game.UI;

/// <summary>Covers the moment in which the hero is suddenly somewhere else.</summary>
public sealed class BlackScreenShow : Component
{
    public required Element BlackScreen;

    const float Covered = 2, Fading = 2.8f;         // seconds

    Routine? fade;

    protected override void Frame()
    {
        if (!InteractivePanelContainer.TeleportState) return;
        InteractivePanelContainer.TeleportState = false;
        BlackScreen.IsShown = true;
        BlackScreen.Alpha = 1;
        fade?.Stop();
        fade = StartRoutine(Fade());
    }

    IEnumerator<Wait> Fade()
    {
        yield return Wait.Seconds(Covered);
        BlackScreen.Play(Motion.Alpha, 1, 0, Fading, Ease.Linear, then: () => BlackScreen.IsShown = false);
    }
}
