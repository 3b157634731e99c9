using System.Globalization;

namespace Game.Cars;

/// <summary>Writes on a speed camera's marker what it wants and pays. Other markers keep their own words.</summary>
public sealed class EventIconKeeper : Component
{
    public WorldText? eventNameLabel, eventPurposeLabel, eventCashLabel;

    protected override void Started()
    {
        if (Object.Parent?.Find<EventProperties>() is not { eventType: EventTypes.SpeedCamera } camera) return;
        eventNameLabel?.Text = "SPEED CAMERA";
        eventPurposeLabel?.Text = SpeedCameras.InOwnUnit(camera.Object.Get<SpeedCameraKeeper>().requiredSpeed);
        eventCashLabel?.Text = camera.cashReward.ToString("N0", CultureInfo.InvariantCulture);
    }
}
