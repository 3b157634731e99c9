/// <summary>Explodes and leaves something behind that lasts: fire, gas.</summary>
public sealed class EffectAreaProjectile : BallisticProjectile
{
    public Template AreaEffectPrefab = null!;
    public float ReturnToPoolDelay = 5;         // seconds after its end, for the last smoke

    EffectArea? effectArea;                     // none after a flight into the sky, or while a hundred burn

    protected override void ContactBegan(Contact contact)
    {
        contact.Other.Object.Find<HitEntity>()?.OnHit(HitDamageType, currentOwner, ProjectileDamage, contact.Point, contact.Normal, DefenceIgnorance);
        onHit();
    }

    /// <summary>The blast comes first: whom it throws away doesn't stand in the fire. Its force is that of its template.</summary>
    protected override void onHit()
    {
        var place = Transform.Position;
        PoolManager.Instance.GetFromPool<Explosion>(ExplosionPrefab, place, Quaternion.Identity).Init(currentOwner, ExplosionDamage, ExplosionRange);
        if (PoolManager.Instance.TryGetFromPool(AreaEffectPrefab, place, out var left)) effectArea = left.Get<EffectArea>();
        effectArea?.Activate(currentOwner);
        DeInit();
    }

    public override void DeInit()
    {
        if (effectArea != null) PoolManager.Instance.ReturnToPoolWithDelay(effectArea, effectArea.EffectDuration + ReturnToPoolDelay);
        effectArea = null;
        base.DeInit();
    }
}
