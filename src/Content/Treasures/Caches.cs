namespace RooftopRedline.Content;

/// <summary>Weapons that somebody left somewhere in the city, and toy cars that make him a robot. After ten minutes there is another one.</summary>
static class Caches
{
    const float RespawnTime = 600;              // seconds

    public static SceneObject Build() => new("Caches")
    {
        Cache(Blades.Baton, new(-204.6f, 2.6f, -348.2f)),       // by the Sunset Wheel
        Cache(Blades.FireAxe, new(145.7f, 7.2f, 193)),          // hospital
        Cache(Blades.NeonTubes, new(408, 10.2f, -13.5f)),       // Drift Square
        Cache(Guns.Magistrate, new(85, 2.9f, 49.3f)),           // police station
        Cache(Guns.TownCrier, new(239, 2.6f, -188)),            // Cargo Port
        Cache(Guns.Surveyor, new(-254, 29.2f, 230)),            // bell tower
        Cache(Guns.Ruler, new(-22, 21.3f, 399.5f)),             // observatory
        Cache(HeavyGuns.Carousel, new(437.7f, 2.5f, -356.3f)),  // Old Battery
        Cache(HeavyGuns.Birthday, new(452, 31.9f, 453.5f)),     // mast on the ridge
        Put(toyCar, new(-207, 2.5f, -232)),                     // promenade, where he begins
        Put(toyCar, new(452, 31.6f, 392)),                      // quarry, where robots live
    };

    static readonly Template toyCar = Treasure.Of("Cars/muscle_car_far", static () => new PowerUpPickup { GameItemId = OtherHeroes.Robot }, height: 0.7f, size: 0.2f, glitters: true);

    /// <summary>Upright, and as large as in the hand; the light makes it seen.</summary>
    static SceneObject Cache(Template weapon, Vector3 place) => Put(Treasure.Of($"Weapons/{weapon.Name}", () => new WeaponPickup { GameItemWeaponId = Arms.NumberOf(weapon) }, height: 0.7f, glitters: true), place);

    static SceneObject Put(Template thing, Vector3 place)
        => new(thing.Name, position: place) { new ObjectRespawner { ObjectPrefab = thing, ObjectType = RespawnedObjectType.Pickup, RespawnTime = RespawnTime } };
}
