namespace Game.Character;

/// <summary>Through the door, onto the seat, and into the pose in which one drives this vehicle.</summary>
public sealed class TakesSeat(Ride ride) : Aboard(ride)
{
    const float AtDoor = 0.1f;                          // square metres
    const float Stoops = 0.75f, StoopTime = 0.5f;       // seconds after he has taken the door
    const float LongestWayIn = 8, LongestGlide = 3;     // seconds
    const float InTheSeat = 0.005f;                     // metres; nobody sees the rest of his way
    const float Pictures = 60;                          // a second, for each of which a share of his way is meant
    const float OntoMotorbike = 2;                      // seconds in which nobody hits him instead of whom he throws off
    const float Elbow = 0.75f, Aside = 2.5f;            // metres, and metres per second by which people make room for him

    bool isAtOnce, throwsOut;
    double began, satDown;

    /// <summary>To the place from which his clip leads him in.</summary>
    internal bool GoesToDoor { get; private set; }

    /// <summary>His clip has brought him to the seat, and his bones glide into the pose that belongs to this vehicle.</summary>
    internal bool Glides { get; private set; }

    /// <summary>The player already wants him out again.</summary>
    internal bool IsWantedBack { get; set; }

    internal void Take(DrivableVehicle vehicle, bool atOnce)
    {
        if (!Ride.MayFollow(this)) return;
        (Ride.Vehicle, isAtOnce) = (vehicle, atOnce || !vehicle.HasEnterAnimation());
        Ride.Begin(this);
        if (isAtOnce && IsNow) Ride.Begin(Ride.Wheel);
    }

    internal override void Enter()
    {
        var vehicle = Vehicle;
        var seated = vehicle.Object.FindBelow<DummyDriver>();
        throwsOut = seated is { DriverDead: false, HaveDriver: true };
        (Ride.IsSudden, Ride.GetsOut, GoesToDoor, Glides, IsWantedBack, began) = (isAtOnce, false, !isAtOnce, false, false, Clock.GameTime);
        TakeVehicle();
        TakeBody();
        Ride.Pose.Find(vehicle);
        if (isAtOnce) SitAtOnce();
        else Moves.GetInOutVehicle(vehicle.GetVehicleType(), true, throwsOut, vehicle.PointOnTheLeft(Hero.Transform.Position), jump: false, jumpInAir: false);
        vehicle.controller?.Animate(vehicle);

        bool isMotorbike = PlayerInteractionsManager.Instance.IsReplaceOnRagdollAfterAnimation();
        Ride.Body.Take(vehicle, delay: seated != null && isMotorbike ? OntoMotorbike : 0);
        seated?.InitOutOfVehicle(throwsOut, Hero, isReplaceOnRagdoll: isMotorbike);
        Ride.Offer.Forget();
        Ride.Buttons.Change();
        if (InGameLogManager.InstanceExists) InGameLogManager.Instance.RegisterNewMessage(MessageType.SitInCar, vehicle.VehicleSpecificPrefab.Title);
        Hero.WeaponController.CheckReloadOnWakeUp();
        Hero.PlayerGetInOutVehicleEvent.Raise(true);
    }

    void SitAtOnce()
    {
        Moves.MainAnimator.IsOn = false;
        if (!Hero.IsTransformer) Hero.Transform.Place(Door.Position, Door.Rotation);
        if (Vehicle.IsControlsPlayerAnimations()) return;
        Moves.SetGetInTrigger(Vehicle);
        Ride.Pose.Sit(1);
    }

    Transform Door => Vehicle.VehiclePoints.EnterFromPositions[Vehicle.DoorFor(Hero.Transform.Position, overDriver: throwsOut && !isAtOnce)];

    /// <summary>Nothing of him is solid now, and whoever stands at the door would stand in him.</summary>
    internal override void Step()
    {
        var place = Hero.Transform.Position;
        var around = EntityManager.Instance.FindAllClosestNPCs(place, Elbow, onPlayerSignlineOnly: false);
        for (int i = 0; i < around.Count; i++)
        {
            var way = (around[i].Transform.Position - place).Level;
            if (Vector3.Dot(way, Vehicle.Transform.Position - place) > 0) way = (place - Vehicle.Transform.Position).Level;       // not into the car
            around[i].Transform.Position += way.Normalized * (Aside * Clock.StepLength);
        }
    }

    internal override void Frame()
    {
        if (!GoesToDoor) return;
        var (hero, door, riding) = (Hero.Transform, Door, PlayerInteractionsManager.Instance);
        hero.Place(Blend.Linear(hero.Position, door.Position, Clock.Share(riding.MovePlayerToVehicleSpeed)),
            Blend.Round(hero.Rotation, door.Rotation, Clock.Share(riding.RotatePlayerToVehicleSpeed * Pictures)));
        if (Vector3.DistanceSquared(hero.Position, door.Position) >= AtDoor) return;
        hero.Place(door.Position, door.Rotation);
        GoesToDoor = false;
    }

    /// <summary>Told by his clip.</summary>
    internal void SitDown()
    {
        if (IsNow) (Glides, satDown) = (true, Clock.GameTime);
    }

    internal void StopGliding()
    {
        if (!Glides) return;
        Ride.Pose.Sit(1);
        Ride.Begin(Ride.Wheel);
        if (IsWantedBack) Ride.Wheel.GetOut();
    }

    internal override void Late()
    {
        if (!Glides)
        {
            Stoop();
            if (Clock.GameTime > began + LongestWayIn) SitDown();
            return;
        }
        Moves.MainAnimator.IsOn = false;
        PlayerInteractionsManager.Instance.TweakingTic = Vehicle.ToSitPositionLerpTic;
        Ride.Pose.Sit(Clock.Share(Vehicle.ToSitPositionLerpTic * Pictures));
        if (Ride.Pose.DistanceToSeat <= InTheSeat || Clock.GameTime > satDown + LongestGlide) StopGliding();
    }

    /// <summary>The clip was made for a usual seat. On his way into a low car he stoops, or his hair would come through its roof.</summary>
    void Stoop()
    {
        if (Vehicle.GetVehicleType() != VehicleType.Car || Vehicle.VehiclePoints.DriverPosition is not { } seat) return;
        float share = Math.Clamp((float)(Clock.GameTime - began - Stoops) / StoopTime, 0, 1);
        Hero.GetMetarig().LocalPosition = Vector3.UnitY * (seat.LocalPosition.Y * share);
    }

    internal override void Exit(Stage next)
    {
        GoesToDoor = Glides = false;
        base.Exit(next);
    }
}
