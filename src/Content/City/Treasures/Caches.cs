namespace RooftopRedline.Content;

/// <summary>Weapons that somebody left somewhere in the city, for those who can't afford one yet. After a while there is another one.</summary>
static class Caches
{
    public static SceneObject Build() => new("Caches")
    {
        Cache(Blades.Baton, "Where it begins", minutes: 10),
        Cache(Blades.Bat, "Drift Square", minutes: 15),
        Cache(Blades.Crowbar, "Cargo Port", minutes: 15, aside: 5),
    };

    /// <param name="aside">Metres along the street: whoever has fallen or is fished out wakes up at the place itself, and would hold it at once.</param>
    static SceneObject Cache(Template weapon, string place, float minutes, float aside = -3)
    {
        var landmark = CityObjects.Map.Landmark(place);
        return new(weapon.Name, position: landmark.Foot + landmark.Along * aside)
        {
            new ObjectRespawner { ObjectPrefab = Thing(weapon), ObjectType = RespawnedObjectType.Pickup, RespawnTime = minutes * 60 },
        };
    }

    /// <summary>Upright, and larger than in the hand, or nobody would see it.</summary>
    static Template Thing(Template weapon)
        => Treasure.Of($"Weapons/{weapon.Name}", () => new WeaponPickup { GameItemWeaponId = Arms.NumberOf(weapon) },
            height: 0.8f, size: 1.6f, glitters: true);
}
