/*
 * Turns contacts, hits and being dragged into damage, alarms and falls. ContactBegan weighs a
 * collision and sends it through OnHit, the way of other damage too, which alarms the
 * neighbourhood before the damage is dealt. CheckSpeed watches from a slow update how far he was
 * moved. Both end in KnockDown, which does nothing here and is left to subclasses. OnDie drops a
 * pickup and returns him to the pool, so a subclass that still needs his body must use it before
 * calling the base.
 */
namespace Game.Enemy;

/// <summary>The health of somebody whom the game steers. Who hurts him alarms the street.</summary>
public class BaseStatusNPC : HitEntity, IInitable
{
    const float AlarmShoutRange = 20;                   // metres
    const float OnCollisionKnockingTreshold = 10;
    /// <summary>
    /// Both factors multiply. To reach the threshold of 10 an ordinary thing needs a speed of 10
    /// from the front or 5 from behind, a big one about 3.4 or 1.7.
    /// </summary>
    const float OnBigDynamicCollisionForceCounter = 3, OnBackCollisionRelativeForceCouter = 2;
    const float FastBump = 13;                          // metres per second
    const float MinVelocityToFall = 8;                  // metres per second
    const float CheckSpeedTime = 2;                     // seconds in which he may still be put into place
    const float MinPlayerHealthProcentForHealthPack = 0.25f;

    readonly SlowUpdateProc slowUpdateProc;
    Vector3 lastPosition;
    float checkSpeedTimer;

    /// <summary>Just now, and not by anything fast; from behind it hurts all the same.</summary>
    protected bool IsBumped { get; private set; }

    public BaseStatusNPC() => slowUpdateProc = new(CheckSpeed, 1);

    public BaseNPC BaseNPC => field ??= Object.Get<BaseNPC>();
    public ActionType SmartActionType => BaseNPC.SpecificNpcLinks.SmartActionType;

    public virtual void Init() => Initialization(setUpHealth: true, registerIManager: true);

    public virtual void DeInit() { }

    /// <summary>
    /// Pooled bodies are switched on in new places; without a fresh start position the jump would
    /// count as speed.
    /// </summary>
    protected override void Enabled() => (lastPosition, checkSpeedTimer) = (Transform.Position, CheckSpeedTime);

    protected override void Step() => slowUpdateProc.ProceedOnFixedUpdate();

    /// <summary>Somebody nearby makes trouble.</summary>
    public virtual void OnStatusAlarm(HitEntity disturber) => BaseNPC.OnAlarm(disturber);

    public override void OnHit(DamageType damageType, HitEntity? owner, float damage, Vector3 hitPos, Vector3 hitVector, float defenceReduction)
    {
        // The alarm goes out first, so the neighbours hear of a blow even if it kills him.
        if (owner != null) EntityManager.Instance.OverallAlarm(owner, this, Transform.Position, AlarmShoutRange);
        base.OnHit(damageType, owner, damage, hitPos, hitVector, defenceReduction);
    }

    // ---- knocks --------------------------------------------------------------------------------------------------------

    protected override void ContactBegan(Contact contact)
    {
        // Only the part of the speed along the contact normal counts. Relative velocity that
        // points his own way means that he was struck from behind.
        float speed = Vector3.Dot(contact.RelativeVelocity, contact.Normal), knock = speed;
        if (contact.Other.Layer == Layers.BigDynamic) knock *= OnBigDynamicCollisionForceCounter;
        if (Vector3.Dot(Transform.Forward, contact.RelativeVelocity.Normalized) > 0.2f) knock *= OnBackCollisionRelativeForceCouter;
        if (knock < OnCollisionKnockingTreshold) return;            // also for what moves away from him
        // The flag uses the plain speed, not the multiplied knock, and holds just during this
        // OnHit, where HumanoidStatusNPC reads it.
        IsBumped = speed < FastBump;
        OnHit(DamageType.Collision, DrivableVehicle.DriverOf(contact.Other), knock, contact.Point, contact.Normal, 0);
        IsBumped = false;
        KnockDown();
    }

    /// <summary>Who is dragged along loses his footing.</summary>
    void CheckSpeed()
    {
        // Height is left out, so falling or climbing doesn't count: 9 metres sideways in one
        // second knocks him down, 9 metres down doesn't. The position is renewed during the grace
        // time too, so being put into place isn't counted later.
        float speed = (Transform.Position - lastPosition).Level.Length() / slowUpdateProc.DeltaTime;
        lastPosition = Transform.Position;
        if (checkSpeedTimer > 0) checkSpeedTimer -= slowUpdateProc.DeltaTime;
        else if (speed > MinVelocityToFall) KnockDown();
    }

    protected virtual void KnockDown() { }

    // ---- his end -------------------------------------------------------------------------------------------------------

    protected override void OnDie()
    {
        if (Dead) return;
        base.OnDie();
        DropPickup();
        PoolManager.Instance.ReturnToPool(Object);
    }

    /// <summary>The hero gets what he needs most.</summary>
    void DropPickup()
    {
        if (!PickUpManager.InstanceExists) return;
        var pickups = PickUpManager.Instance;
        var place = PickUpManager.Beside(Transform, Transform.Right);
        var health = PlayerManager.Instance.Player.Health;
        // With a maximum of 100, a hero at 25 or less gets a health pack, and at 26 money.
        if (health.Current <= health.Max * MinPlayerHealthProcentForHealthPack) pickups.GenerateHealthPackOnPoint(place, HealthPackType.Random);
        else pickups.GenerateMoneyOnPoint(place);
    }
}
