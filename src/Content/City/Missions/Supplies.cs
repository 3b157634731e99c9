namespace RooftopRedline.Content;

/// <summary>
/// Health and rounds that lie where one has to climb for them. From the floor one sees a column of light above each, and a flash. What was taken comes again.
/// </summary>
sealed class Supplies(List<(Vector3 Place, Template Thing)> plan) : Component
{
    const float Again = 25;                             // seconds
    const float Above = 1.5f;                           // metres over the thing, which a ledge may hide

    static readonly Template health = Treasure.Of("Pickups/pickup_health_medium",
        static () => new HealthPickup { HealthPackType = HealthPackType.Medium }, glitters: true),
        rounds = Treasure.Of("Pickups/pickup_ammo_mm9", static () => new RoundsPickup(), glitters: true);

    readonly SceneObject?[] lying = new SceneObject?[plan.Count];
    readonly SceneObject[] signs = [.. plan.Select(static thing => Sign(thing.Place - Arenas.Middle + Vector3.UnitY * Above))];

    public static SceneObject Build(ArenaPlan arena)
    {
        var places = arena.Places.Keys.Where(static name => name.StartsWith("ammo_", StringComparison.Ordinal))
            .Select(name => arena.Place(name).position);
        return new("Supplies") { new Supplies([.. places.Select(static (place, i) => (place, i % 2 == 0 ? health : rounds))]) };
    }

    static SceneObject Sign(Vector3 place)
    {
        var sign = MirrorFlash.Build(place);
        sign.Add(new SceneObject("Column", -Vector3.UnitY * Above, new(-90, 0, 0))
        {
            new LightCone { Length = 6, Width = 0.9f, Spread = 0.04f, Colour = new(1, 0.82f, 0.45f) },
        });
        return sign;
    }

    protected override void Started()
    {
        foreach (var sign in signs) Object.Add(sign);
        for (int i = 0; i < lying.Length; i++) LayOut(i);
    }

    void LayOut(int i)
    {
        if (!IsActive || !PoolManager.InstanceExists) return;
        lying[i] = PoolManager.Instance.GetFromPool(plan[i].Thing, plan[i].Place, Quaternion.Identity);
        signs[i].IsOn = true;
        PoolManager.Instance.AddBeforeReturnEvent(lying[i], _ =>
        {
            lying[i] = null;
            signs[i].IsOn = false;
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
