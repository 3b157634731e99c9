using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Gates, laps and the time that is left.</summary>
public sealed class TimeTrialDashboard : DrivePart
{
    public Element timeTrialDashboardParent = null!, timeTrialLapParent = null!, timeTrialNoLapParent = null!;
    public Text timeTrialTimerLabel = null!, totalLapLabel = null!, currentLapLabel = null!, totalCheckpointLabel = null!, completedCheckpointLabel = null!;
    public SceneObject? timeTrialParent;        // the course that is laid out
}
