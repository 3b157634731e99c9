namespace RooftopRedline.Content;

/// <summary>The scenes in which one drives.</summary>
static class DriveMaps
{
    public static readonly Scene[] Scenes =
    [
        new("Freeroam", Freeroam.Build) { Size = CityMap.Side * CityMap.Side, ReadAhead = Freeroam.ReadAhead },
        new("HarbourNight", static () => Outskirts.Build(DriveMap.Port)),
        new("Countryside", static () => Outskirts.Build(DriveMap.Countryside)),
        .. ShopDoors.Scenes,
    ];

    /// <summary>What these scenes ask for by path.</summary>
    public static IEnumerable<Template> Templates
        => [Traffic.Spawner, .. Prizes.Sets, .. DriveEffects.List, .. ShopDoors.Templates];
}
