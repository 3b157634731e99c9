/*
 * Prepares the templates for money, energy, health and ammunition once and hands them, with their
 * sounds, to a new PickUpManager. Thing has Treasure build each with a leap, so Leap holds it out
 * of reach until it has come down.
 */
namespace RooftopRedline.Content;

/// <summary>What lies about after a fight.</summary>
public static class Loot
{
    static readonly (AmmoTypes Type, string Model)[] rounds =
    [
        (AmmoTypes.mm9, "mm9"), (AmmoTypes.Magnum357, "Magnum357"), (AmmoTypes.cal12, "cal12"),
        (AmmoTypes.mm762, "mm762"), (AmmoTypes.NATO556mm, "NATO556mm"),
        (AmmoTypes.Grenade, "Grenade"), (AmmoTypes.Rocket, "Rocket"), (AmmoTypes.HomingRocket, "HomingRocket"),
        (AmmoTypes.Battery, "Battery"), (AmmoTypes.HVBattery, "HVBattery"),
    ];

    /// <summary>
    /// Must stay below rounds: static fields fill in the order of the text, and the query at the
    /// end reads that table. Its entry mm9 becomes the path Pickups/pickup_ammo_mm9.
    /// </summary>
    static readonly Template[] kinds =
    [
        Thing("money", static () => new MoneyPickup()), Thing("energy", static () => new EnergyPickup()),
        Thing("health_small", static () => new HealthPickup { HealthPackType = HealthPackType.Small }),
        Thing("health_medium", static () => new HealthPickup { HealthPackType = HealthPackType.Medium }),
        Thing("health_large", static () => new HealthPickup { HealthPackType = HealthPackType.Large }),
        .. from round in rounds select Thing("ammo_" + round.Model, () => new BulletsPickup { BulletType = round.Type }),
    ];

    /// <summary>
    /// The sounds come from World.Current at each call, so a world must be there already; the
    /// templates are shared by all managers.
    /// </summary>
    public static PickUpManager Manager() => new()
    {
        Pickups = kinds, MoneyPickupSound = Sound("money_1"), BulletsPickupSound = Sound("ammo_1"), HealthPackPickupSound = Sound("pickup_health"),
        QuestItemPickupSound = Sound("pickup_item"), WeaponItemPickupSound = Sound("pickup_item"), CollectionItemPickupSound = Sound("gem"),
    };

    static Template Thing(string model, Func<PickUp> make) => Treasure.Of($"Pickups/pickup_{model}", make, leaps: true);

    static Sound Sound(string name) => World.Current.Assets.Get<Sound>($"Sounds/{name}");
}
