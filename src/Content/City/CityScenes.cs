namespace RooftopRedline.Content;

/// <summary>The open city, the room of its shop, the arenas of its missions, and a flight over it that measures the computer.</summary>
static class CityScenes
{
    public static readonly Scene[] List = [MarisolBay.Scene, ShopRoom.Scene, .. Arenas.All, Benchmark.Scene];
}
