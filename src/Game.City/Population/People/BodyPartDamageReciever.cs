namespace Game.Enemy;

/// <summary>A limb that can be hit by itself. It hurts the whole body.</summary>
public sealed class BodyPartDamageReciever : HitEntity
{
    public HitEntity? RerouteEntity;
    public float DamageCounter = 1;                     // of everything but blows

    public override HitEntity? Whole => RerouteEntity;

    public override void OnHit(DamageType damageType, HitEntity? owner, float damage, Vector3 hitPos, Vector3 hitVector, float defenceReduction)
        => RerouteEntity?.OnHit(damageType, owner, damageType == DamageType.MeleeHit ? damage : damage * DamageCounter,
            hitPos, hitVector, defenceReduction);
}
