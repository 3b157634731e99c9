using Obstacle = RooftopRedline.Engine.Navigation.Obstacle;

namespace Game.Vehicle;

public abstract partial class DrivableVehicle
{
    Obstacle? obstacle;

    /// <summary>It has to be put on its wheels first. What has two is picked up on the way, and large machines stand on steep ground.</summary>
    public bool IsOverturned => !HasSaddle && Transform.Up.Y <= (HasHatch ? 0.2f : 0.6f);       // cosine between its up axis and the world's

    /// <summary>Whether its doors are seen to move.</summary>
    public bool AnimateGetInOut => PlayerInteractionsManager.Instance?.Ride is not { IsSudden: true } ride || ride.Vehicle != this;

    public virtual bool IsAbleToEnter() => MainRigidbody.Velocity.Length() < MaxSpeedToEnter && !isTransformer;

    /// <summary>Now, or as soon as somebody else has got out.</summary>
    public virtual bool IsAbleToEnterSoon() => IsAbleToEnter();

    public virtual void Drive(Player driver)
    {
        if (VehicleControllerPrefab == null || controller != null) return;
        oldController?.EndNow();
        RemoveObstacle();
        ChangeSubstrate(false);
        var status = GetVehicleStatus();
        status.SetCameraIgnoreCollision();
        status.Faction = driver.Faction;
        MainRigidbody.Velocity = Vector3.Zero;
        MainRigidbody.IsFast = true;        // dear, and computers don't drive as fast

        controller = PoolManager.Instance.GetFromPool<VehicleController>(VehicleControllerPrefab, Object);
        PoolManager.Instance.AddBeforeReturnEvent(controller, _ => SimpleModel?.IsOn = true);
        controller.Init(this);
        SimpleModel?.IsOn = false;
        if (TrafficDriver != null) PoolManager.Instance.ReturnToPool(TrafficDriver);
        if (Object.FindBelow<Autopilot>() is { } pursuit) PoolManager.Instance.ReturnToPool(pursuit);
        foreach (var help in playersHelp) help.IsOn = true;
        GameEventManager.Instance.Event.GetIntoVehicleEvent(this);
    }

    public virtual void GetOut()
    {
        CurrentDriver = null;
        foreach (var help in playersHelp) help.IsOn = false;
        if (controller != null)
        {
            oldController = controller;
            controller = null;
            oldController.DeInit(ReleaseController);
        }
        GetVehicleStatus().RemoveCameraIgnoreCollision();
        GetVehicleStatus().Faction = Faction.NoneFaction;
    }

    /// <summary>The controller has finished, some of them only when the door is shut.</summary>
    void ReleaseController()
    {
        ChangeSubstrate(true);
        if (oldController != null) PoolManager.Instance.ReturnToPool(oldController);
        oldController = null;
        AddObstacle();                      // whoever is after him walks round it
        GameEventManager.Instance.Event.GetOutVehicleEvent(this);
    }

    public void ChangeSubstrate(bool isSubstrate)
    {
        if (Wheels == null || VehicleSubstrateColider == null) return;
        Wheels.IsOn = !isSubstrate;
        VehicleSubstrateColider.IsOn = isSubstrate;
    }

    public virtual void SetDummyDriver(DummyDriver? driver)
    {
        if (driver == null) return;
        DummyDriver = driver;
        CurrentDriver = driver.DriverStatus;
        PoolManager.Instance.AddBeforeReturnEvent(driver, _ =>
        {
            DummyDriver = null;
            if (PlayerInteractionsManager.Instance?.LastDrivableVehicle != this) ResetDriver();
        });
    }

    public void ResetDriver()
    {
        CurrentDriver = null;
        GetVehicleStatus().Faction = Faction.NoneFaction;
    }

    // ---- doors ---------------------------------------------------------------------------------------------------------

    /// <summary>True on the side of its positive right axis; clips and exits are made for that.</summary>
    public virtual bool PointOnTheLeft(Vector3 point)
    {
        var (middle, right) = (Transform.Position, Transform.Right);
        return Vector3.Distance(middle + right, point) < Vector3.Distance(middle - right, point);
    }

    /// <summary>Which of the `EnterFromPositions` leads him in from there.</summary>
    /// <param name="overDriver">Somebody sits there, and has to go first.</param>
    public virtual int DoorFor(Vector3 place, bool overDriver) => overDriver ? 3 : 0;

    public virtual Vector3 GetExitPosition(bool toLeft) => VehiclePoints.EnterFromPositions[toLeft ? 1 : 0].Position;

    /// <summary>Whether the driver's side is blocked, and the way from the vehicle to a place that is free.</summary>
    public virtual bool IsDoorBlockedOffset(int blockedLayerMask, Transform driver, out Vector3 offset, bool horizontalCheckOnly)
    {
        var middle = Transform.Position + Transform.Up * (VehicleSpecificPrefab.MaxHeight * 0.5f);
        var (left, right) = (-Transform.Right * ExitLeftMinDistance, Transform.Right * ExitRightMinDistance);
        if (!IsBlocked(middle, left, blockedLayerMask) && (horizontalCheckOnly || HasHeadroom(blockedLayerMask)))
        {
            offset = left;
            return false;
        }
        offset = IsBlocked(middle, right, blockedLayerMask) ? Vector3.UnitY * ExitUpMinDistance : right;
        return true;
    }

    protected bool IsBlocked(Vector3 from, Vector3 way, int mask)
        => World.Physics.Queries.Ray(from, way, way.Length(), out _, mask, MainRigidbody, withTriggers: false);

    bool HasHeadroom(int mask)
    {
        var hero = PlayerManager.Instance.Player;
        if (hero.Object.Find<CapsuleCollider>() is not { } capsule) return true;
        var head = hero.Transform.ToWorld(capsule.Centre) + hero.Transform.Up * (capsule.Height / 2);
        return !IsBlocked(head, -hero.Transform.Up * (0.8f * capsule.Height), mask);
    }

    // ---- for those who walk to it --------------------------------------------------------------------------------------

    /// <summary>What one stands before.</summary>
    protected virtual BoxCollider? Outside => vehicleSource?.SourceCollider;

    /// <summary>From its outside.</summary>
    public float DistanceFrom(Vector3 point)
    {
        if (Outside is not { } box) return Vector3.Distance(point, Transform.Position);
        var half = box.Size / 2;
        var seen = box.Transform.ToLocal(point) - box.Centre;
        return Vector3.Distance(seen, Vector3.Clamp(seen, -half, half));
    }

    public virtual bool AddObstacle()
    {
        if (obstacle != null || vehicleSource == null) return false;
        var box = vehicleSource.SourceCollider;
        obstacle = Object.Add(new Obstacle(box.Size.X, box.Size.Y, box.Size.Z) { Centre = box.Centre + box.Transform.LocalPosition });
        return true;
    }

    public virtual void RemoveObstacle()
    {
        obstacle?.Remove();
        obstacle = null;
    }
}
