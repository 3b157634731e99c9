using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Gates over the roofs, and the way back to the last one.</summary>
public sealed class ParkourDashboard : DrivePart
{
    public Element parkourDashboardParent = null!, returnParkourButton = null!, returnParkourAdvisorParent = null!;
    public Text parkourTotal = null!, parkourCompleted = null!;
    public SceneObject? parkourParent;          // the course that is laid out

    const float ReturnHeight = 3;               // metres above the gate

    /// <summary>Where a run over the roofs goes on after a fall.</summary>
    internal Transform? LastGate => Drive.Run.IsEventRunning && Drive.eventProperties is { Kind.HasFalls: true } ? Drive.Gates.LastPassed : null;

    public void ReturnParkour()
    {
        if (Drive.Gates.LastPassed is not { } gate) return;
        Drive.Scores.ForgetJump();
        TheManager.RefillNOSTank();             // the next jump may need it
        Drive.Rescue.PlaceCar(gate.Position + Vector3.UnitY * ReturnHeight, gate.Rotation);
        returnParkourAdvisorParent.IsShown = false;
    }

    /// <summary>A fall is no jump.</summary>
    public void FalledFromParkour()
    {
        Tweeners.ScaleTweener(returnParkourButton);
        Drive.Scores.ForgetJump();
    }

    public void ActivateReturnParkourAdvisor()
    {
        if (Drive.Hud.NamesWayBack) Drive.Hud.DisableMessage();
        returnParkourAdvisorParent.IsShown = true;
    }

    public void DisableReturnParkourAdvisor() => returnParkourAdvisorParent.IsShown = false;
}
