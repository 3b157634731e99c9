/*
 * Adds the score of a drift to a running total, shows it on a meter against the points the run
 * requires, and wins the run once they are reached, unless the event is in checkpoint mode.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Counts metres in a drift.</summary>
public sealed class DriftExtremeDashboard : DrivePart
{
    public Element driftExtremeDashboardParent = null!, driftExtremeTimeParent = null!, driftExtremeCheckpointParent = null!;
    public Text driftExtremeTimerLabel = null!, driftExtremeCurrentPointsLabel = null!, driftExtremeRequiredPointsLabel = null!,
        driftTotalCheckpointsLabel = null!, driftCurrentCheckpointLabel = null!;
    public Gauge driftExtremeSlider = null!;
    public SceneObject? driftExtremeParent;     // the course that is laid out

    public float currentDriftPoints;            // metres

    internal void CountDrift()
    {
        currentDriftPoints += Drive.Scores.scoreToShow;
        SetDriftExtremeDashboard();
    }

    public void SetDriftExtremeDashboard()
    {
        Drive.Run.ShowMeter(driftExtremeSlider, driftExtremeCurrentPointsLabel, currentDriftPoints);
        // Equality is enough: with 500 required, a total of 500 finishes. In checkpoint mode a
        // full meter ends nothing here.
        if (!Drive.eventProperties!.driftCheckpointMode && currentDriftPoints >= Drive.Run.requiredPointsToComplete) Drive.Result.FinishedEvent();
    }
}
