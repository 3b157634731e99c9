namespace RooftopRedline.Content;

/// <summary>The open city and the room of its shop.</summary>
static class CityScenes
{
    public static readonly Scene[] List = [MarisolBay.Scene, ShopRoom.Scene];
}
