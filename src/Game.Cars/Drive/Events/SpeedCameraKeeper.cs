namespace Game.Cars;

/// <summary>How fast one has to be for this camera.</summary>
public sealed class SpeedCameraKeeper : Component
{
    public float requiredSpeed;             // kilometres per hour

    const float Easier = 10;

    protected override void Started()
    {
        string number = Object.Get<EventProperties>().eventNo;
        requiredSpeed -= Easier * Saved.Int($"{Saved.Int(SavedKeys.CurrentEventLevel)}SpeedCamera{number}LowerSpeed");
    }
}
