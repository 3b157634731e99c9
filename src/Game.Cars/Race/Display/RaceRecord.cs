namespace Game.Cars;

/// <summary>Keeps the player's best lap and place, for the card of the circuit in the garage.</summary>
public sealed class RaceRecord : Component
{
    public UiManager race = null!;
    public RaceClock clock = null!;
    public string mapID = "";

    bool isKept;

    protected override void Frame()
    {
        if (isKept || !race.HasFinished) return;
        isKept = true;
        string lapKey = SavedKeys.MapBestLap(mapID), placeKey = SavedKeys.MapBestPlace(mapID);
        float lap = clock.Of(0).BestLap, before = Saved.Float(lapKey);
        if (before == 0 || lap < before) Saved.Set(lapKey, lap);
        if (Saved.Int(placeKey) is var best && (best == 0 || race.Place < best)) Saved.Set(placeKey, race.Place);
    }
}
