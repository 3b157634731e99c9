namespace Game.Cars;

/// <summary>The places to drive in, by the numbers under which the garage sells them and the store keeps what was won there.</summary>
public static class MapNumbers
{
    public const string Bay = "010", Circuit = "015", Harbour = "020", Valley = "030";
}
