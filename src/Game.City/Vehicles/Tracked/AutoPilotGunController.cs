namespace Game.Vehicle;

/// <summary>
/// The turret of a tank that the game drives: it follows the hero while he is wanted, and fires when he is near and ahead of the object
/// that carries this.
/// </summary>
public sealed class AutoPilotGunController : TankTurret
{
    const float FiringAngle = 35;                       // degrees to each side
    const float FiringDistance = 15;                    // metres

    public Autopilot m_AutoPilot = null!;
    public RelationManager m_RelationManager = null!;

    bool isInit;

    /// <summary>Does nothing in a car, or where nobody is at the wheel.</summary>
    public void Setup()
    {
        if (m_AutoPilot.Vehicle is DrivableTank tank && m_AutoPilot.Root.Object.FindBelow<DummyDriver>()?.DriverStatus is { } driver)
            Init(tank, driver);
    }

    public void Init(DrivableTank drivableTank, HitEntity driver)
    {
        if (isInit) return;
        Mount(drivableTank, driver);
        isInit = true;
    }

    public void DeInit()
    {
        if (!isInit) return;
        isInit = false;
        Unmount();
    }

    protected override void Step()
    {
        if (!isInit || m_AutoPilot.DriverExit || m_AutoPilot.DriverWasKilled) return;
        if (m_RelationManager.GetPlayerRelations(Faction.Police).RelationValue >= 0 || Target is not { } target) return;
        MoveBarrel(target.Transform.Position);
        Shooting(target.Transform.Position);
    }

    /// <summary>What the hero drives, or himself. Nobody aims at somebody who lies on the ground.</summary>
    static Body? Target
    {
        get
        {
            var riding = PlayerInteractionsManager.Instance;
            if (riding.IsDrivingAVehicle()) return riding.LastDrivableVehicle!.MainRigidbody;
            return riding.Player.CurrentRagdoll == null ? riding.Player.rigidbody : null;
        }
    }

    /// <summary>The shell flies where the barrel points, so whoever keeps moving is missed.</summary>
    public void Shooting(Vector3 target)
    {
        if (!isInit) return;
        var way = target - tankWeapon.Transform.Position;
        if (way.LengthSquared() < FiringDistance * FiringDistance && Angles.Between(Transform.Forward, way) < FiringAngle)
            tankWeapon.Attack(null, tankWeapon.Transform.Forward);
    }
}
