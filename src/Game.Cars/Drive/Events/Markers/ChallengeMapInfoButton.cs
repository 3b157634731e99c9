namespace Game.Cars;

/// <summary>Clicked on the map, an event says what it is called and what there is to win.</summary>
public sealed class ChallengeMapInfoButton : Component
{
    public void OnClick()
    {
        if (TheManager.mapChallengeInfoParent is not { } info) return;
        var cp = Object.Get<CursorProperties>();
        TheManager.mapChallengeBetLabel!.Write($"{cp.eventProperties.winCash:N0}");
        TheManager.mapChallengeNameLabel!.Value = cp.cursorEventName;
        MapInfo.Open(info, over: Transform.Position);
    }
}
