namespace RooftopRedline.Content;

/// <summary>Tells whoever drives past the next gate instead of through it.</summary>
public sealed class MissedGate : Component
{
    const float Beside = 30, Above = 12;    // metres within which he surely meant it
    const float Behind = 4;                 // metres, when it can't count any more

    Vector3 gate;
    bool wasBefore;

    protected override void Frame()
    {
        var seen = Transform.ToLocal(TheManager.carObject.Transform.Position);
        if (Transform.Position != gate) (gate, wasBefore) = (Transform.Position, false);
        bool isNear = MathF.Abs(seen.X) < Beside && MathF.Abs(seen.Y) < Above;
        if (wasBefore && isNear && seen.Z > Behind) TheManager.menuController.Hud.OpenMessage("Past the gate, not through it: it's behind you");
        wasBefore = isNear && (seen.Z < 0 || wasBefore && seen.Z <= Behind);
    }
}
