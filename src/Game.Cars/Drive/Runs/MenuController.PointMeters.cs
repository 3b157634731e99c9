/*
 * Keeps running totals of smash points and drift points and shows each on a gauge with a label.
 * CountSmash and CountDrift change a total, then the matching Set method redraws its meter through
 * ShowMeter and calls FinishedEvent once the total reaches requiredPointsToComplete. Both meters
 * share that target, so it has to be set before points are counted.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

// Smashed boxes and metres in a drift, on their way to what the event wants.
public sealed partial class MenuController
{
    public int smashPoints, tempSmashPoints;                    // all of them, and those of the last moments
    public Element smashPointParent = null!, streetShowFinishParent = null!;
    public Text smashPointLabel = null!, streetShowCurrentPointsLabel = null!, streetShowRequiredPointsLabel = null!;
    public Gauge streetShowSlider = null!, driftExtremeSlider = null!;
    public Element driftExtremeTimeParent = null!, driftExtremeCheckpointParent = null!;
    public Text driftExtremeCurrentPointsLabel = null!, driftExtremeRequiredPointsLabel = null!, driftTotalCheckpointsLabel = null!,
        driftCurrentCheckpointLabel = null!;

    const float SmashLasts = 2;                                 // seconds

    Routine? smashCo;

    public void StreetShowPointUp(int point) => CountSmash(point);
    public void StreetShowPointDown(int point) => CountSmash(-point);

    void CountSmash(int point)
    {
        // Once eventFinished is set, a late hit changes neither the totals nor the meter.
        if (eventFinished) return;
        smashPointParent.IsShown = true;
        tempSmashPoints += point;
        smashPoints += point;
        // Zero counts as bad: +3 and then -3 shows a plain 0 in the alarm colour.
        bool isGood = tempSmashPoints > 0;
        smashPointLabel.Write($"Smash:  {(isGood ? "+" : "")}{tempSmashPoints}");
        smashPointLabel.Ink = isGood ? Palette.Green : Palette.Alarm;
        SetStreetShowSliderValue();
        // Without this stop, the routine of an earlier hit would hide the label and clear the sum
        // too soon.
        smashCo?.Stop();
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
        ShowMeter(streetShowSlider, streetShowCurrentPointsLabel, smashPoints);
        if (smashPoints >= requiredPointsToComplete) FinishedEvent();
    }

    void CountDrift()
    {
        currentDriftPoints += scoreToShow;
        SetDriftExtremeDashboard();
    }

    public void SetDriftExtremeDashboard()
    {
        ShowMeter(driftExtremeSlider, driftExtremeCurrentPointsLabel, currentDriftPoints);
        // In checkpoint mode points alone don't end the run here.
        if (!eventProperties!.driftCheckpointMode && currentDriftPoints >= requiredPointsToComplete) FinishedEvent();
    }

    void ShowMeter(Gauge meter, Text label, float points)
    {
        // 50 of 200 gives 0.25, and a negative total an empty gauge. A target of 0 shows it full
        // and avoids the division.
        meter.Share = requiredPointsToComplete > 0 ? Math.Clamp(points / requiredPointsToComplete, 0, 1) : 1;
        label.Write($"{points:N0}");
        label.Ink = points < 0 ? Palette.Alarm : Palette.Green;
    }
}
