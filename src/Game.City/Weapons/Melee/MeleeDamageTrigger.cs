/*
 * Turns touches of a collider into hits of a MeleeWeapon. The weapon calls Init once and then
 * opens and closes the volume with SetAttackStatus for each blow; TriggerEntered reports every new
 * victim through the weapon's InflictDamageEvent.
 */
namespace Game.Weapons;

/// <summary>The volume of one blow. While it is open, everybody whom it touches is struck once.</summary>
public sealed class MeleeDamageTrigger : Component
{
    public bool DebugLog;
    public Collider? DamageTrigger;

    readonly List<HitEntity> hitedObjectsList = [];
    MeleeWeapon? parentWeapon;

    public void Init(MeleeWeapon weapon)
    {
        parentWeapon = weapon;
        SetAttackStatus(false);
    }

    public void SetAttackStatus(bool status)
    {
        DamageTrigger ??= Object.Get<Collider>();
        // Only opening forgets the victims, so whoever leaves and comes back during one blow isn't
        // struck twice.
        if (status) hitedObjectsList.Clear();
        DamageTrigger.IsOn = status;
    }

    protected override void TriggerEntered(Collider other)
    {
        var victim = other.Object.Find<HitEntity>()?.Whole;
        if (parentWeapon == null || victim == null || hitedObjectsList.Contains(victim)) return;
        var owner = parentWeapon.WeaponOwner;       // it changes hands
        if (victim == owner) return;
        if (DebugLog && GameManager.ShowDebugs) World.Log.Message("Boom", Object);
        // Friends are passed over only when somebody holds the weapon, as the relation needs both
        // factions.
        if (owner != null && FactionsManager.Instance.GetRelations(owner.Faction, victim.Faction) == Relations.Friendly) return;
        var way = (victim.Transform.Position + victim.NPCShootVectorOffset - Transform.Position).Normalized;
        parentWeapon.InflictDamageEvent?.Invoke(parentWeapon, owner, victim, Transform.Position, way, 0);
        parentWeapon.PlayHitSound(Transform.Position);
        hitedObjectsList.Add(victim);
    }
}
