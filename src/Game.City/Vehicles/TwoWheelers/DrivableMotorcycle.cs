/*
 * Keeps a motorbike upright while it is ridden and lets it tip over when its rider is thrown off.
 * The roll lock of its body decides which: Drive sets it for the hero, and LetFall frees it. A
 * computer's rider arrives through SetDummyDriver; damage and hard collisions send him through
 * Drop, which turns him into a ragdoll and then calls LetFall. BikeTrigger is switched on in Drive
 * and off in GetOut.
 */
namespace Game.Vehicle;

/// <summary>A motorbike. It stands upright while somebody rides it, or has left it slowly.</summary>
public sealed class DrivableMotorcycle : DrivableVehicle
{
    const float SpeedForDrop = 5;                       // metres per second along the contact's normal
    const float DamageForDropMultipler = 0.003f;
    const float BrakeWhenLeft = 400;                    // newton metres
    const float TippingSpin = 0.5f;                     // radians per second
    const float LeanRate = 15, LeanShare = 0.5f;        // of a computer's rider, by his steering

    public BikeTrigger? BikeTrigger;

    public override VehicleType GetVehicleType() => VehicleType.Motorbike;
    public override string WayIn => "onto the motorbike";
    public override bool HasSaddle => true;

    /// <summary>
    /// Needs both the depth and a wet sensor to refuse; without a sensor it counts as dry.
    /// </summary>
    public override bool IsAbleToEnter() => !DeepInWater || WaterSensor is not { InWater: true };

    // ---- out of the pool, on and off -----------------------------------------------------------------------------------

    public override void Init()
    {
        GetVehicleStatus().Initialization(setUpHealth: true, registerIManager: true);
        ChangeColor(m_Renderers);
        PoolManager.Instance.AddBeforeReturnEvent(Object, LetFall);
        // The centre of mass is applied with the roll free, and then the lock goes back to what it
        // was, whether the motorbike was held or not.
        bool isHeld = MainRigidbody.IsRollLocked;
        MainRigidbody.IsRollLocked = false;
        ApplyCenterOfMass(VehiclePoints.CenterOfMass);
        MainRigidbody.IsRollLocked = isHeld;
    }

    public override void ConstraintsSetup(bool isin) => MainRigidbody.IsRollLocked = isin;

    void LetFall(SceneObject _) => LetFall();

    /// <summary>With a push to the side, or it would fall asleep while it still balances. It tips about its wheels, which hold on.</summary>
    void LetFall()
    {
        // The lock has to go first, as it would hold back the very roll that the spin starts.
        ConstraintsSetup(false);
        CalculateInertiaTensor();
        MainRigidbody.Spin = Transform.Forward * TippingSpin;
        // The spin alone would turn it about its centre of mass and make the wheels slip sideways.
        // This gives the centre the difference, so the point at Transform.Position keeps the old
        // velocity. With the centre 0.6 metres above it, that is 0.5 * 0.6 = 0.3 metres per second
        // to the side.
        MainRigidbody.Velocity += MainRigidbody.Velocity - MainRigidbody.VelocityAt(Transform.Position);
    }

    public override void Drive(Player driver)
    {
        base.Drive(driver);
        // Before the roll is locked, or a motorbike that lies on its side would be held there.
        Upright.Set(this);
        ApplyCenterOfMass(VehiclePoints.CenterOfMass);
        ConstraintsSetup(true);
        BikeTrigger?.IsOn = true;
        BikeTrigger?.Init();
    }

    public override void GetOut()
    {
        base.GetOut();
        BikeTrigger?.IsOn = false;
    }

    public override void StopVehicle()
    {
        // The brakes stay on after the stop, until something else writes to the wheels.
        foreach (var wheel in RoadWheels) (wheel.MotorTorque, wheel.BrakeTorque) = (0, BrakeWhenLeft);
        MainRigidbody.Velocity = Vector3.Zero;
    }

    // ---- doors that it doesn't have ------------------------------------------------------------------------------------

    public override int DoorFor(Vector3 place, bool overDriver) => PointOnTheLeft(place) ? 0 : 1;

    /// <summary>
    /// Door 0 is the left one and 1 the right one, as in DoorFor.
    /// </summary>
    public override Vector3 GetExitPosition(bool toLeft) => VehiclePoints.EnterFromPositions[toLeft ? 0 : 1].Position;

    /// <summary>
    /// Looks to both sides from half its height. True means that neither side is free, and offset
    /// then points straight up. With one side blocked the answer is false, yet offset can still
    /// differ from zero, so a caller has to look at both.
    /// </summary>
    public override bool IsDoorBlockedOffset(int blockedLayerMask, Transform driver, out Vector3 offset, bool horizontalCheckOnly)
    {
        var middle = Transform.Position + Transform.Up * (VehicleSpecificPrefab.MaxHeight * 0.5f);
        var doors = VehiclePoints.EnterFromPositions;
        bool left = IsBlocked(middle, -Transform.Right * ExitLeftMinDistance, blockedLayerMask);
        bool right = IsBlocked(middle, Transform.Right * ExitRightMinDistance, blockedLayerMask);
        offset = left && right ? Vector3.UnitY * ExitUpMinDistance
            : right ? doors[1].Position - driver.Position
            : left ? doors[0].Position - driver.Position : Vector3.Zero;
        return left && right;
    }

    // ---- riders who fall -----------------------------------------------------------------------------------------------

    public override void SetDummyDriver(DummyDriver? driver)
    {
        base.SetDummyDriver(driver);
        if (driver?.DriverStatus is not { } rider) return;
        rider.DamageEvent += OnDriverStatusDamageEvent;
        PoolManager.Instance.AddBeforeReturnEvent(driver, _ =>
        {
            // A pooled driver may come back on another vehicle, and his wounds mustn't reach this
            // motorbike any more.
            rider.DamageEvent -= OnDriverStatusDamageEvent;
            // With a controller the hero is riding it by now, and it has to stay upright.
            if (controller == null) LetFall();
        });
    }

    public override void OnDriverStatusDamageEvent(float damage, HitEntity? owner)
    {
        // Without an owner there is no direction to fall in, so such damage throws nobody off.
        if (DummyDriver is not { } rider || owner == null) return;
        var away = (rider.Transform.Position - owner.Transform.Position).Normalized;
        // Away from whoever hurt him, and further for more damage: 50 gives a push of 50 * 0.003 =
        // 0.15.
        Drop(rider, owner, away * (damage * DamageForDropMultipler));
    }

    public override void OnCollisionEnter(Contact collision)
    {
        base.OnCollisionEnter(collision);
        // Only the part along the normal counts, so scraping past something is mild. At 10 metres
        // per second and 30 degrees to a wall it is 5, which doesn't throw a computer's rider off
        // yet.
        float speed = Vector3.Dot(collision.RelativeVelocity, collision.Normal);
        (controller as MotorcycleController)?.DropFromSpeed(speed);
        if (speed > SpeedForDrop && DummyDriver is { } rider) Drop(rider, DriverOf(collision.Other), collision.Normal);
    }

    void Drop(DummyDriver rider, HitEntity? disturber, Vector3 way)
    {
        rider.DropRagdoll(disturber, way, canWakeUp: !rider.DriverDead, isOnWater: false, waterHight: 0);
        // After the rider is off, the motorbike itself loses its hold and tips.
        LetFall();
    }

    public override void SteerStabilization(float steer)
    {
        var angles = Transform.Angles;
        // Leans against the sign of the steering by half its amount, 20 giving -10 degrees, and
        // approaches that over several frames.
        Transform.Angles = angles with { Z = Angles.Blend(angles.Z, -LeanShare * steer, Clock.FrameTime * LeanRate) };
    }
}
