/*
 * Takes money, health packs and ammunition from the pool and sets them at a given point,
 * unrotated. The three public methods only choose a template and a name for it, and Place does the
 * rest for them.
 */
namespace Game.PickUps;

/// <summary>Lays out what people leave behind.</summary>
public sealed class PickUpManager : Component
{
    public Template? Money;
    public Template?[] HealthPacks = new Template?[3];      // small, medium, large
    public Dictionary<AmmoTypes, Template> Bullets = [];

    static readonly PerWorld<PickUpManager?> instance = new();

    public static PickUpManager? Instance => instance.Value.IsAlive ? instance.Value : null;

    protected override void Created() => instance.Value = this;

    public void GenerateMoneyOnPoint(Vector3 position) => Place(Money, "money", position);

    public void GenerateHealthPackOnPoint(Vector3 position, HealthPackType type)
    {
        // Random is -1 and cannot index the array, so it becomes a real size first, which the
        // error message then names too.
        if (type == HealthPackType.Random) type = (HealthPackType)World.Random.Below(0, HealthPacks.Length);
        Place(HealthPacks[(int)type], $"{type} health pack", position);
    }

    /// <summary>
    /// A type without an entry yields null here, which Place turns into an error.
    /// </summary>
    public void GenerateBulletsOnPoint(Vector3 position, AmmoTypes type) => Place(Bullets.GetValueOrDefault(type), $"{type} ammunition", position);

    /// <summary>
    /// A template that was not set throws and names the missing pickup, before the pool is asked
    /// for anything.
    /// </summary>
    static void Place(Template? template, string what, Vector3 position)
        => PoolManager.Instance.GetFromPool(template ?? throw new InvalidOperationException($"There is no pickup for {what}."), position, Quaternion.Identity);
}
