namespace Game.Enemy;

/// <summary>What can be hit of somebody who drives. The hero takes its hits himself, others die in their seat.</summary>
public sealed class DriverStatus : HitEntity
{
    DummyDriver? dummyDriver;
    Player? playerScript;

    public bool IsPlayer => playerScript != null;

    /// <summary>Nothing but a scripted death and water reaches him through the vehicle.</summary>
    public bool InArmoredVehicle { get; private set; }

    /// <summary>No fist reaches through a closed car.</summary>
    bool IsBehindDoors => Object.FindAbove<DrivableVehicle>()?.GetVehicleType() == VehicleType.Car;

    public void Init(SceneObject originalDriverGO, bool Vulnerable)
    {
        Initialization(setUpHealth: true, registerIManager: true);
        InArmoredVehicle = !Vulnerable;
        dummyDriver = originalDriverGO.Find<DummyDriver>();
        playerScript = dummyDriver == null ? originalDriverGO.Find<Player>() : null;
        if ((dummyDriver?.DriverNPCStatus ?? playerScript) is not { } whole) return;
        Health.Setup(whole.Health.Current, whole.Health.Max);
        (Defence, Faction) = (whole.Defence, whole.Faction);
    }

    public override void OnHit(DamageType damageType, HitEntity? owner, float damage, Vector3 hitPos, Vector3 hitVector, float defenceReduction)
    {
        if (IsPlayer && damageType == DamageType.MeleeHit && IsBehindDoors) return;
        if (InArmoredVehicle && damageType is not (DamageType.Instant or DamageType.Water) && playerScript is not { IsTransformer: true }) return;
        if (owner is { Faction: Faction.Player } && !GameEventManager.IsPartOfHisJob(damageType, this)) FactionsManager.Instance.PlayerAttackHuman(this);
        if (playerScript != null) playerScript.OnHit(damageType, owner, damage, hitPos, hitVector, defenceReduction);
        else base.OnHit(damageType, owner, damage, hitPos, hitVector, defenceReduction);
    }

    /// <summary>In a tank or a walking machine the hero is off as a whole, and his own sense of water with him.</summary>
    public override void Drowning(float waterHeight, float drowningDamageCounter)
    {
        if (playerScript is { Object.IsActive: false }) playerScript.Drown();
    }

    protected override void OnDie()
    {
        if (Dead) return;
        base.OnDie();
        if (IsPlayer) PlayerInteractionsManager.Instance.DieInCar();
        else dummyDriver?.DriverDie();
        PoolManager.Instance.ReturnToPool(Object);
    }
}
