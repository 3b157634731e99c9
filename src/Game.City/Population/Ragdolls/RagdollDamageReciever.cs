/*
 * Passes what happens to one bone on to the RagdollStatus that it shares with the others. OnHit
 * handles weapons and blasts, ContactBegan hard knocks from the physics. Both do nothing while
 * RdStatus is null, which is how RagdollStatus.DeInit makes a bone numb.
 */
namespace Game.Enemy;

/// <summary>A bone that feels hits and hard contacts, and passes them on to the one who lies there.</summary>
public sealed class RagdollDamageReciever : HitEntity
{
    const float LeastImpact = 6, MaxVelocityCounter = 15, AppliedForceReducer = 20;

    public RagdollStatus? RdStatus;
    public Transform? rootParent;
    public float DamageMultiplier = 1;

    Body? rigidBody;

    public Body BodyPartRigidbody => rigidBody ??= Object.Get<Body>();

    public override HitEntity? Whole => RdStatus;

    /// <summary>Metres per second.</summary>
    public float Magnitude => BodyPartRigidbody.Velocity.Length();

    public override void OnHit(DamageType damageType, HitEntity? owner, float damage, Vector3 hitPos, Vector3 hitVector, float defenceReduction)
    {
        // Held in a local, since a deadly hit may clear RdStatus before the push below.
        if (RdStatus is not { } status) return;
        status.OnHit(damageType, owner, DamageMultiplier * damage, hitPos, hitVector, defenceReduction);
        // The push grows with the unmultiplied damage up to 15: 10 gives 0.5 metres per second, 15
        // and more give 0.75.
        status.ApplyForce(BodyPartRigidbody, hitVector.Normalized * (Math.Min(damage, MaxVelocityCounter) / AppliedForceReducer));
        SpecifficEffect(hitPos);
    }

    /// <summary>A bone doesn't die by itself.</summary>
    protected override void OnDie() { }

    protected override void ContactBegan(Contact contact)
    {
        if (RdStatus is not { } status || IsOwn(contact.Other.Object)) return;
        bool isFixed = contact.Other.Layer is Layers.Terrain or Layers.SimpleStaticObject or Layers.ComplexStaticObject;
        // While he gets up, the animation itself presses his bones against the ground and walls,
        // and that mustn't hurt.
        if (isFixed && status.WakeUper.CurrentState != RagdollState.Ragdolled) return;
        // Only the speed along the normal counts, so sliding along a wall does little. From 6
        // metres per second on, it becomes the damage itself: 8 cost 8.
        float impact = Vector3.Dot(contact.RelativeVelocity, contact.Normal);
        if (MathF.Abs(impact) < LeastImpact || Faction == Faction.Player && contact.Other.Layer == Layers.HeroGear) return;
        status.OnHit(DamageType.Collision, null, MathF.Abs(impact), contact.Point, contact.Normal.Normalized, 0);
    }

    bool IsOwn(SceneObject item)
    {
        for (var above = item; above != null; above = above.Parent)
            if (above == rootParent?.Object) return true;
        return false;
    }
}
