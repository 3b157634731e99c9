namespace Game.Cars;

/// <summary>Clicked on the map, an event says what it is called and what there is to win, and a speed camera what it wants.</summary>
public sealed class ChallengeMapInfoButton : Component
{
    public void OnClick()
    {
        if (TheManager.mapChallengeInfoParent is not { } info) return;
        var cp = Object.Get<CursorProperties>();
        TheManager.mapChallengeBetLabel!.Write($"{cp.eventProperties.winCash:N0}");
        string wants = Object.Find<SpeedCameraKeeper>() is { } camera ? $", {SpeedCameras.InOwnUnit(camera.requiredSpeed)}" : "";
        TheManager.mapChallengeNameLabel!.Value = cp.cursorEventName + wants;
        MapInfo.Open(info, over: Transform);
    }
}
