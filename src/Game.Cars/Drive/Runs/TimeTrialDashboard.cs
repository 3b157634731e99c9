using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Gates, laps and the time that is left.</summary>
public sealed class TimeTrialDashboard : DrivePart
{
    public Element timeTrialDashboardParent = null!, timeTrialLapParent = null!, timeTrialNoLapParent = null!;
    public Element gatesParent = null!;         // their number; a kind without gates has none to show
    public Text timeTrialTimerLabel = null!, totalLapLabel = null!, currentLapLabel = null!;
    public Text totalCheckpointLabel = null!, completedCheckpointLabel = null!;
    public SceneObject? timeTrialParent;        // the course that is laid out
}
