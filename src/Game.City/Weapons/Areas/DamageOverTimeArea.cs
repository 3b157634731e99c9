/// <summary>Fire, gas, acid: hurts everybody inside again and again, also whoever made it.</summary>
public class DamageOverTimeArea : EffectGrowingArea
{
    public float TicPeriod = 1;                 // seconds
    public float DamagePerTic = 100;
    public DamageType DamageType = DamageType.Instant;

    /// <summary>
    /// Holds wholes, each once, so a body with several colliders inside is hurt once per tic.
    /// </summary>
    readonly List<HitEntity> affectedHitEntities = [];
    HitEntity[]? ignoreHitEntities;
    double lastTicTime;

    public void SetIgnorable(HitEntity[]? entities) => ignoreHitEntities = entities;

    public override void Activate()
    {
        if (effectIsActive) return;
        base.Activate();
        // The base gathers those already inside without calling TriggerEntered, so their entities
        // are recorded here.
        foreach (var collider in affectedColliders) Record(collider.Object.Find<HitEntity>());
    }

    public override void Deactivate()
    {
        base.Deactivate();
        affectedHitEntities.Clear();
    }

    protected override void StartEffect() { }

    protected override void Step()
    {
        // Goes first: when the time is up it deactivates the area and empties the list, so nobody
        // is hit below.
        base.Step();
        if (Clock.GameTime - lastTicTime < TicPeriod) return;
        HitAll();
        // Counts from now, so a late step makes up for nothing: with a period of 1, a tic at 2.5
        // is followed by one at 3.5.
        lastTicTime = Clock.GameTime;
    }

    // A death may end the area itself, so the list is asked each time.
    void HitAll()
    {
        for (int i = 0; i < affectedHitEntities.Count; i++)
            if (affectedHitEntities[i] is { IsAlive: true, IsActive: true } entity)
                entity.OnHit(DamageType, areaInitiator, DamagePerTic, Vector3.Zero, Vector3.Zero, defenceReduction: 0);
        // Only after the loop, so that no index shifts during it. The living who are switched off
        // stay listed and are hurt once they are on again.
        affectedHitEntities.RemoveAll(static entity => entity.IsDead);
    }

    protected override void TriggerEntered(Collider other)
    {
        base.TriggerEntered(other);
        Record(other.Object.Find<HitEntity>());
    }

    protected override void TriggerLeft(Collider other)
    {
        base.TriggerLeft(other);
        if (other.Object.Find<HitEntity>()?.Whole is { } entity) affectedHitEntities.Remove(entity);
    }

    void Record(HitEntity? found)
    {
        // Compares wholes, so the ignored entities must be given as wholes too.
        if (found?.Whole is not { } entity || ignoreHitEntities?.Contains(entity) == true || affectedHitEntities.Contains(entity)) return;
        affectedHitEntities.Add(entity);
    }
}
