namespace RooftopRedline.Content;

/// <summary>
/// Bread before bakeries, ice cream before its parlours, fruit at the market: it heals, and comes back after some minutes. While the hero is
/// hurt the map shows where he finds the nearest.
/// </summary>
sealed class Snacks : Component
{
    const float RespawnTime = 180;                      // seconds
    const float LookEvery = 1;                          // seconds
    const float Hurt = 0.6f;                            // share of his health
    const float AtStall = 2.5f;                         // metres

    /// <summary>The map leads him to something to eat.</summary>
    public static bool WouldHelp => PlayerManager.Instance.Player is { IsDead: false, Health: var health } && health.Current < health.Max * Hurt;

    static readonly Vector3 before = new(0, 0, 1.5f), onCounter = new(0.95f, 0.95f, 0.4f);         // metres from its middle

    static readonly (string Shop, Template Food, Vector3 Place)[] kinds =
    [
        ("sign_bakery", Food("pickup_health_small"), before), ("sign_gelato", Food("pickup_food_gelato"), before),
        ("sign_fruit", Food("pickup_food_fruit"), before), ("market_stall", Food("pickup_food_fruit", height: 0.15f), onCounter),
    ];

    static readonly PerWorld<Snacks?> instance = new();

    readonly List<ObjectRespawner> places = [];
    SceneObject mark = null!;

    public static SceneObject Build(CityMap map)
    {
        var snacks = new SceneObject("Snacks")
        {
            new Snacks(),
            new SceneObject("Nearest", isOn: false)
                { new MarkForMiniMap { IconImage = "health", Color = Engine.Ui.Palette.Red, Title = "Something to eat", SortLayer = 0.6f } },
        };
        foreach (var thing in map.Cells.SelectMany(static cell => cell.Placements))
            foreach (var (shop, food, place) in kinds)
                if (map.Pieces[thing.Piece].Name == shop && thing.Detail != Detail.Light) snacks.Add(Place(thing, food, place));
        return snacks;
    }

    static SceneObject Place(Placement shop, Template food, Vector3 place)
        => new("Snack", position: shop.At + Vector3.Transform(place, Rotations.About(Vector3.UnitY, shop.Yaw)))
        {
            new ObjectRespawner { ObjectPrefab = food, ObjectType = RespawnedObjectType.Pickup, RespawnTime = RespawnTime },
        };

    /// <summary>It glitters as whatever he may take does: a loaf that only hangs in the air looks like a mistake.</summary>
    static Template Food(string model, float height = 0.9f)
        => Treasure.Of($"Pickups/{model}", static () => new HealthPickup { HealthPackType = HealthPackType.Small }, height, size: 0.85f, glitters: true);

    /// <summary>Whoever runs through a stall takes its fruit along; it would hang in the air.</summary>
    public static void Spill(Vector3 stall)
    {
        if (instance.Value is { IsAlive: true } snacks && ObjectRespawner.Nearest(snacks.places, stall) is { ControlledObject: { } fruit } place
            && Vector3.Distance(place.Transform.Position, stall) < AtStall) PoolManager.Instance.ReturnToPool(fruit);
    }

    protected override void Created() => (instance.Value, mark) = (this, Object.Child("Nearest")!);

    protected override void Started()
    {
        Object.FindAllBelow(places, alsoInactive: true);         // most of them lie in parts of the city that sleep
        Every(LookEvery, Look, first: 0);
    }

    void Look()
    {
        var nearest = WouldHelp ? ObjectRespawner.Nearest(places, PlayerInteractionsManager.Instance.GetPlayerPosition()) : null;
        if (nearest != null) mark.Transform.Position = nearest.Transform.Position;
        mark.IsOn = nearest != null;
    }
}
