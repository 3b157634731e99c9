namespace RooftopRedline.Content;

/// <summary>Health and rounds that lie where one has to climb for them. What was taken comes again.</summary>
sealed class Supplies(List<(Vector3 Place, Template Thing)> plan) : Component
{
    const float Again = 25;                             // seconds

    static readonly Template health = Treasure.Of("Pickups/pickup_health_medium",
        static () => new HealthPickup { HealthPackType = HealthPackType.Medium }, glitters: true),
        rounds = Treasure.Of("Pickups/pickup_ammo_mm9", static () => new RoundsPickup(), glitters: true);

    readonly SceneObject?[] lying = new SceneObject?[plan.Count];

    public static SceneObject Build(ArenaPlan arena)
    {
        var places = arena.Places.Keys.Where(static name => name.StartsWith("ammo_", StringComparison.Ordinal))
            .Select(name => arena.Place(name).position);
        return new("Supplies") { new Supplies([.. places.Select(static (place, i) => (place, i % 2 == 0 ? health : rounds))]) };
    }

    protected override void Started()
    {
        for (int i = 0; i < lying.Length; i++) LayOut(i);
    }

    void LayOut(int i)
    {
        if (!IsActive || !PoolManager.InstanceExists) return;
        lying[i] = PoolManager.Instance.GetFromPool(plan[i].Thing, plan[i].Place, Quaternion.Identity);
        PoolManager.Instance.AddBeforeReturnEvent(lying[i], _ =>
        {
            lying[i] = null;
            After(Again, () => LayOut(i));
        });
    }

    /// <summary>They belong to the city's pools.</summary>
    protected override void Disabled()
    {
        foreach (var thing in lying)
            if (PoolManager.InstanceExists) PoolManager.Instance.ReturnToPool(thing);
        CancelCalls();
    }
}
