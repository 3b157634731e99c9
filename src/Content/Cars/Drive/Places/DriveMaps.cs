namespace RooftopRedline.Content;

/// <summary>The scenes in which one drives.</summary>
static class DriveMaps
{
    public static readonly Scene[] Scenes =
    [
        new(DriveMap.Bay.Scene, Freeroam.Build) { Size = CityMap.Side * CityMap.Side, ReadAhead = Freeroam.ReadAhead },
        .. ((DriveMap[])[DriveMap.Port, DriveMap.Countryside]).Select(static map => new Scene(map.Scene, () => Outskirts.Build(map))),
        .. ShopDoors.Scenes,
    ];

    /// <summary>What these scenes ask for by path.</summary>
    public static IEnumerable<Template> Templates
        => [Traffic.Spawner, .. Prizes.Sets, .. DriveEffects.List, .. ShopDoors.Templates];
}
