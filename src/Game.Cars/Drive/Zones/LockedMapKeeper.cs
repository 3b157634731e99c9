namespace Game.Cars;

/// <summary>A closed gate. Whoever comes near is told why.</summary>
public sealed class LockedMapKeeper : Component
{
    public string mapName = "";                // "PORT", "COUNTRYSIDE" or "BUY A CAR"
}
