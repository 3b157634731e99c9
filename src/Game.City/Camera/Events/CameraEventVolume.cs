namespace Game.Character;

/// <summary>A volume of the camera event above it, for a place that is no box. They overlap a little.</summary>
public sealed class CameraEventVolume : Component
{
    CameraEvent place = null!;

    protected override void Created() => place = Object.FindAbove<CameraEvent>()!;
    protected override void TriggerEntered(Collider other) => place.Enter(other);
    protected override void TriggerLeft(Collider other) => place.Leave(other);
}
