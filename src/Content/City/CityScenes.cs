namespace RooftopRedline.Content;

/// <summary>The open city, the room of its shop, and a flight over it that measures the computer.</summary>
static class CityScenes
{
    public static readonly Scene[] List = [MarisolBay.Scene, ShopRoom.Scene, Benchmark.Scene];
}
