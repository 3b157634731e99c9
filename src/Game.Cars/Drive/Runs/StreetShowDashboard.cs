/*
 * Counts smash points up and down, and ends the event through Drive.Result once the total reaches
 * the target held by Drive.Run. Each hit goes through CountSmash, which updates a lasting total
 * for the gauge and a short-lived sum for the popup label. SmashPointsRoutine later hides the
 * popup and clears only that sum.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Counts smashed boxes.</summary>
public sealed class StreetShowDashboard : DrivePart
{
    public Element streetShowDashboardParent = null!, smashPointParent = null!, streetShowFinishParent = null!;
    public Text streetShowTimerLabel = null!, smashPointLabel = null!, streetShowCurrentPointsLabel = null!, streetShowRequiredPointsLabel = null!;
    public Gauge streetShowSlider = null!;
    public Sound? boxImpactClip;
    public SceneObject? streetShowParent;       // the course that is laid out

    public int smashPoints, tempSmashPoints;    // all of them, and those of the last moments

    const float SmashLasts = 2;                 // seconds

    Routine? smashCo;

    public void StreetShowPointUp(int point) => CountSmash(point);
    /// <summary>
    /// Takes the loss as a positive number: 2 lowers both sums by 2.
    /// </summary>
    public void StreetShowPointDown(int point) => CountSmash(-point);

    void CountSmash(int point)
    {
        if (Drive.Run.eventFinished) return;
        smashPointParent.IsShown = true;
        tempSmashPoints += point;
        smashPoints += point;
        bool isGood = tempSmashPoints > 0;
        smashPointLabel.Write($"Smash:  {(isGood ? "+" : "")}{tempSmashPoints}");
        smashPointLabel.Ink = isGood ? Palette.Green : Palette.Alarm;
        SetStreetShowSliderValue();
        smashCo?.Stop();
        // Each hit restarts the two seconds, so +5 and then -2 within them reads +3, while a hit
        // after them starts from 0.
        smashCo = StartRoutine(SmashPointsRoutine());
    }

    public IEnumerator<Wait> SmashPointsRoutine()
    {
        yield return Wait.Seconds(SmashLasts);
        smashPointParent.IsShown = false;
        tempSmashPoints = 0;
    }

    public void SetStreetShowSliderValue()
    {
        // Drawn before the check, so the meter already shows the deciding points when the event
        // finishes.
        Drive.Run.ShowMeter(streetShowSlider, streetShowCurrentPointsLabel, smashPoints);
        if (smashPoints >= Drive.Run.requiredPointsToComplete) Drive.Result.FinishedEvent();
    }
}
