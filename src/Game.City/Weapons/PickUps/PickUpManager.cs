namespace Game.PickUps;

/// <summary>Lays out what people leave behind. When too much lies about, the oldest goes.</summary>
public sealed class PickUpManager : Component
{
    public enum HealthPackType { Random = -1, Small, Medium, Large }

    public const int MinMoney = 80, MaxMoney = 120;
    const int MaxPlacedPickups = 20;

    public Template[] Pickups = [];
    public Sound? MoneyPickupSound, BulletsPickupSound, HealthPackPickupSound, QuestItemPickupSound, WeaponItemPickupSound, CollectionItemPickupSound;

    /// <summary>The hero stands in something that would heal him, and is well.</summary>
    public Action? NeedsNone;

    internal double HealedAt = double.NegativeInfinity;         // by the last one that he took

    static readonly PerWorld<PickUpManager?> instance = new();

    readonly List<PickUp> dropedPickup = [];            // oldest first
    readonly HashSet<PickUp> takedPickup = [];

    /// <summary>A scene without one gets one that has nothing to lay out.</summary>
    public static PickUpManager Instance => instance.Living
        ?? World.Current.Add(new SceneObject("Pickups") { new PickUpManager() }).Get<PickUpManager>();
    public static bool InstanceExists => instance.Living != null;

    protected override void Created() => instance.Value = this;

    public void GenerateMoneyOnPoint(Vector3 position) => Place(Find<MoneyPickup>(Pickups) ?? throw Missing("Pickup Money"), position);

    public void GenerateBulletsOnPoint(Vector3 position, AmmoTypes bulletsType)
        => Place(Find<BulletsPickup>(Pickups, pickup => pickup.BulletType == bulletsType)
            ?? throw Missing($"Pickup bullets for weapon {bulletsType}"), position);

    public void GenerateEnergyOnPoint(Vector3 position) => Place(Find<EnergyPickup>(Pickups.Reverse()) ?? throw Missing("Energy prefab"), position);

    public void GenerateHealthPackOnPoint(Vector3 position, HealthPackType healthPackType)
    {
        var type = healthPackType == HealthPackType.Random ? (HealthPackType)World.Random.Below(0, 3) : healthPackType;
        Place(Find<HealthPickup>(Pickups, pickup => pickup.HealthPackType == type)
            ?? throw Missing($"Pickup for Helathpack type of {healthPackType}"), position);
    }

    static InvalidOperationException Missing(string what) => new($"{what} not assigned!");

    /// <summary>Where somebody drops something: on that side of him, but neither inside a wall nor beyond the edge of a roof.</summary>
    public static Vector3 Beside(Transform who, Vector3 side)
    {
        const float Hand = 0.8f, Step = 1.5f, Room = 0.3f;      // metres above his feet, from there down at most, and from a wall
        var queries = World.Current.Physics.Queries;
        var from = who.Position + Vector3.UnitY * Hand;
        if (queries.Line(from, from + side, out var wall, Layers.Ground, withTriggers: false))
            side *= Math.Max(0, wall.Distance - Room) / side.Length();
        return queries.Ray(from + side, -Vector3.UnitY, Step, out var ground, Layers.Ground, withTriggers: false) ? ground.Point : who.Position;
    }

    static Template? Find<T>(IEnumerable<Template> pickups, Func<T, bool>? fits = null) where T : PickUp
        => pickups.FirstOrDefault(template => template.Prototype.Find<T>() is { } model && fits?.Invoke(model) != false);

    void Place(Template template, Vector3 position)
    {
        if (dropedPickup.Count >= MaxPlacedPickups)
        {
            var oldest = dropedPickup[0];
            oldest.ReturnToPool();
            takedPickup.Add(oldest);
        }
        dropedPickup.Add(PoolManager.Instance.GetFromPool<PickUp>(template, position, Quaternion.Identity));
    }

    public bool PickupWasTaked(PickUp pickup) => takedPickup.Contains(pickup);

    internal void OnLaidOut(PickUp pickup) => takedPickup.Remove(pickup);
    internal void OnLeft(PickUp pickup) => dropedPickup.Remove(pickup);

    public void OnTakedPickup(PickUp pickup)
    {
        PointSoundManager.Instance?.PlayCustomClipAtPoint(pickup.Transform.Position, pickup switch
        {
            MoneyPickup => MoneyPickupSound,
            BulletsPickup => BulletsPickupSound,
            HealthPickup => HealthPackPickupSound,
            QuestPickUp => QuestItemPickupSound,
            CollectionPickup => CollectionItemPickupSound,
            _ => null,
        });
        takedPickup.Add(pickup);
        dropedPickup.Remove(pickup);
    }
}
