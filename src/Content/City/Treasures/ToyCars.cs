namespace RooftopRedline.Content;

/// <summary>
/// Whoever touches one is a robot for some minutes: a taste of what the shop sells much later. After half an hour there is another one.
/// </summary>
static class ToyCars
{
    const float RespawnTime = 1800;             // seconds

    static readonly Template toy = Treasure.Of("Cars/muscle_car_far", static () => new PowerUpPickup { GameItemId = OtherHeroes.Robot },
        height: 0.7f, size: 0.2f, glitters: true);

    public static SceneObject Build() => new("Toy cars")
    {
        At(new(100, 3.4f, -90)),                    // a good way from the first letters, which want his line
        At(new(452, 31.6f, 392)),                   // quarry, where robots live
    };

    static SceneObject At(Vector3 place)
        => new(toy.Name, position: place)
        {
            new ObjectRespawner { ObjectPrefab = toy, ObjectType = RespawnedObjectType.Pickup, RespawnTime = RespawnTime },
        };
}
