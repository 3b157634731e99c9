namespace RooftopRedline.Content;

/// <summary>Tells whoever drives past the next gate instead of through it.</summary>
public sealed class MissedGate : Component
{
    const float Beside = 60, Above = 12;    // metres within which he surely meant it
    const float Behind = 4;                 // metres, when it can't count any more

    const string Missed = "Past the gate, not through it. ", ToIt = Missed + "Back to it:", ToTheLast = Missed + "Back to the last one:";

    Vector3 gate;
    bool wasBefore;

    /// <summary>In the air one needs the run-up.</summary>
    static string Words => TheManager.menuController.eventProperties is { Kind.HasFalls: true } ? ToTheLast : ToIt;

    static DriveHud Hud => TheManager.menuController.Hud;

    protected override void Frame()
    {
        var seen = Transform.ToLocal(TheManager.carObject.Transform.Position);
        if (Transform.Position != gate) (gate, wasBefore) = (Transform.Position, false);
        bool isNear = MathF.Abs(seen.X) < Beside && MathF.Abs(seen.Y) < Above;
        bool isTold = TheManager.menuController.Parkour.returnParkourAdvisorParent.IsShown;
        if (wasBefore && isNear && seen.Z > Behind && !isTold) Hud.OpenMessage(Words, namesWayBack: true);
        else if (seen.Z < 0 && Hud.messageLabel.Value == Words) Hud.DisableMessage();           // he was put back before it, or has turned round
        wasBefore = isNear && (seen.Z < 0 || wasBefore && seen.Z <= Behind);
    }
}
