namespace Game.Cars;

/// <summary>Keeps the player's best lap and place, for the card of the circuit in the garage.</summary>
public sealed class RaceRecord : Component
{
    public UiManager race = null!;
    public RaceClock clock = null!;
    public string mapID = "";

    float kept;             // the lap that it knows already
    bool isPlaceKept;

    protected override void Created() => kept = Saved.Float(SavedKeys.MapBestLap(mapID));

    protected override void Frame()
    {
        if (clock.Of(0).BestLap is > 0 and var lap && (kept == 0 || lap < kept)) Saved.Set(SavedKeys.MapBestLap(mapID), kept = lap);      // also if he gives up later
        if (isPlaceKept || !race.HasFinished) return;
        isPlaceKept = true;
        string placeKey = SavedKeys.MapBestPlace(mapID);
        if (Saved.Int(placeKey) is var best && (best == 0 || race.Place < best)) Saved.Set(placeKey, race.Place);
    }
}
