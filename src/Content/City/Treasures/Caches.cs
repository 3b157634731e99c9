namespace RooftopRedline.Content;

/// <summary>Weapons that somebody left somewhere in the city, for those who can't afford one yet. After a while there is another one.</summary>
static class Caches
{
    public static SceneObject Build() => new("Caches")
    {
        Cache(Blades.Baton, new(-204.6f, 2.6f, -348.2f), minutes: 10),      // by the Sunset Wheel
        Cache(Blades.Bat, new(408, 10.2f, -13.5f), minutes: 15),            // Drift Square
        Cache(Blades.Crowbar, new(239, 2.6f, -188), minutes: 15),           // Cargo Port
    };

    static SceneObject Cache(Template weapon, Vector3 place, float minutes)
        => new(weapon.Name, position: place)
        {
            new ObjectRespawner { ObjectPrefab = Thing(weapon), ObjectType = RespawnedObjectType.Pickup, RespawnTime = minutes * 60 },
        };

    /// <summary>Upright, and larger than in the hand, or nobody would see it.</summary>
    static Template Thing(Template weapon)
        => Treasure.Of($"Weapons/{weapon.Name}", () => new WeaponPickup { GameItemWeaponId = Arms.NumberOf(weapon) },
            height: 0.8f, size: 1.6f, glitters: true);
}
