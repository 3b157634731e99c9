namespace Game.Cars;

/// <summary>Leads from a hand at the wheel to an elbow that stays where it is.</summary>
public sealed class Forearm : Component
{
    public required Transform Wrist;
    public required Vector3 Elbow;          // seen from what it hangs on

    protected override void Late()
    {
        var wrist = Object.Parent!.Transform.ToLocal(Wrist.Position);
        Transform.PlaceLocally(wrist, Rotations.Looking(Elbow - wrist) ?? Quaternion.Identity);
    }
}
