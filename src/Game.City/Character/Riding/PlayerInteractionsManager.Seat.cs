using RooftopRedline.Engine.Navigation;

namespace Game.Character;

public sealed partial class PlayerInteractionsManager
{
    const float NearTheSeat = 0.1f;                     // square metres
    const float Stoops = 0.75f, StoopTime = 0.5f;        // seconds after he has taken the door
    const float LongestWayIn = 5;                       // seconds
    const float InTheSeat = 0.005f;                     // metres; nobody sees the rest of his way

    public float MovePlayerToVehicleSpeed = 10, RotatePlayerToVehicleSpeed = 1;
    public float TweakingTic = 0.2f;

    bool MovePlayerToVehicle;
    bool isSeated;                                      // in the pose of a driver
    double tookDoor = double.NegativeInfinity;
    float defoultTic, tweakTimer, tweakTimeOut;
    Transform? skeletonOfCharacter, characterHips, skeletonInVehicle, driverHips;

    /// <summary>From the moment at which he opens the door.</summary>
    public bool IsTakingSeat => IsDrivingAVehicle() && !isSeated && Clock.GameTime < tookDoor + LongestWayIn
        && (MovePlayerToVehicle || LastDrivableVehicle is { AnimateGetInOut: true });

    public Transform SkeletonOfCharacter => skeletonOfCharacter!;
    public Transform CharacterHips => characterHips!;
    public Transform SkeletonInVehicle => skeletonInVehicle!;
    public Transform DriverHips => driverHips!;

    protected override void Started() => defoultTic = TweakingTic;

    void FindSkeletons(DrivableVehicle vehicle)
    {
        skeletonOfCharacter = Player.GetMetarig();
        characterHips = Player.GetHips();
        skeletonInVehicle = (vehicle as DrivableBike)?.metarig
            ?? vehicle.controller?.VehicleSpecific?.PlayerSkeleton?.Object.Child("metarig")?.Transform;
        driverHips = skeletonInVehicle?.Object.Child("hips")?.Transform;
    }

    // ---- to the place from which he gets in ----------------------------------------------------------------------------

    void MoveOntoSeat()
    {
        if (!MovePlayerToVehicle) return;
        if (LastDrivableVehicle is not { } vehicle)
        {
            MovePlayerToVehicle = false;
            return;
        }
        var (hero, goal) = (Player.Transform, Door(vehicle));
        hero.Place(Blend.Linear(hero.Position, goal.Position, Clock.FrameTime * MovePlayerToVehicleSpeed),
            Blend.Round(hero.Rotation, goal.Rotation, RotatePlayerToVehicleSpeed));
        if (Vector3.DistanceSquared(hero.Position, goal.Position) >= NearTheSeat) return;
        hero.Place(goal.Position, goal.Rotation);
        MovePlayerToVehicle = false;
        Player.Object.Find<Agent>()?.IsOn = false;
    }

    Transform Door(DrivableVehicle vehicle)
    {
        var doors = vehicle.VehiclePoints.EnterFromPositions;
        if (vehicle.GetVehicleType() == VehicleType.Motorbike) return doors[vehicle.PointOnTheLeft(Player.Transform.Position) ? 0 : 1];
        return doors[forceEnter ? 3 : 0];
    }

    /// <summary>The clip was made for a usual seat. On his way into a low car he stoops, or his hair would come through its roof.</summary>
    void Stoop()
    {
        if (!inVehicle || isSeated || animationController.tweakStart || LastDrivableVehicle is not { AnimateGetInOut: true } vehicle
            || vehicle.GetVehicleType() != VehicleType.Car || vehicle.VehiclePoints.DriverPosition is not { } seat) return;
        float share = Math.Clamp((float)(Clock.GameTime - tookDoor - Stoops) / StoopTime, 0, 1);
        Player.GetMetarig().LocalPosition = Vector3.UnitY * (seat.LocalPosition.Y * share);
    }

    // ---- into the pose of a driver -------------------------------------------------------------------------------------

    /// <summary>His clip has brought him to the seat. From here his bones glide into the pose that belongs to this vehicle.</summary>
    void TweakSkeleton()
    {
        if (!animationController.tweakStart || LastDrivableVehicle is not { } vehicle || driverHips == null) return;
        animationController.MainAnimator.IsOn = false;
        if (tweakTimer > tweakTimeOut) StopTweakingSkeleton();
        else tweakTimer += Clock.FrameTime;
        TweakingTic = vehicle.ToSitPositionLerpTic;
        MoveCharacterToSitPosition(CharacterHips, DriverHips, TweakingTic);
        if (vehicle.GetVehicleType() == VehicleType.Car) skeletonOfCharacter!.LocalPosition = Vector3.Zero;
        TweakingSkeleton(CharacterHips, DriverHips, TweakingTic);
        if (vehicle.GetVehicleType() is not (VehicleType.Bicycle or VehicleType.Motorbike)) sitInVehicle = true;
        if (Vector3.Distance(CharacterHips.Position, DriverHips.Position) > InTheSeat) return;
        StopTweakingSkeleton();
        isSeated = true;
        Ride.Begin(Ride.Wheel);
    }

    public void StopTweakingSkeleton() => (animationController.tweakStart, tweakTimer) = (false, 0);

    public void MoveCharacterToSitPosition(Transform character, Transform sample, float tic)
    {
        if (character.Object.Parent != sample.Object.Parent) character.Object.SetParent(sample.Object.Parent);
        character.Place(Blend.Linear(character.Position, sample.Position, tic), Blend.Round(character.Rotation, sample.Rotation, tic));
    }

    /// <summary>Bones are matched by their names.</summary>
    public void TweakingSkeleton(Transform character, Transform sample, float tic)
    {
        character.Rotation = Blend.Round(character.Rotation, sample.Rotation, tic);
        foreach (var bone in character.Object.Children)
            if (sample.Object.Child(bone.Name) is { } other) TweakingSkeleton(bone.Transform, other.Transform, tic);
    }

    public void ResetCharacterHipsPlace()
    {
        if (characterHips == null || skeletonOfCharacter == null) return;
        if (LastDrivableVehicle?.GetVehicleType() == VehicleType.Car) skeletonOfCharacter.LocalPosition = Vector3.Zero;
        characterHips.Object.SetParent(skeletonOfCharacter.Object);
    }

    // ---- a bicycle's animator moves him --------------------------------------------------------------------------------

    /// <summary>His skeleton takes the place of the bicycle's rider, or comes back to him.</summary>
    public void SwitchSkeletons(bool on, bool isAnimatorRebind)
    {
        if (skeletonOfCharacter == null) return;
        ResetCharacterHipsPlace();
        if (on && LastDrivableVehicle is DrivableBike { metarig: { } rider } bike)
        {
            var place = rider.Object.Parent;
            skeletonOfCharacter.Object.SetParent(place);
            rider.Object.SetParent(Object);             // behind his among their siblings: the first one is moved
            rider.Object.SetParent(place);
            if (isAnimatorRebind) bike.animator.Rebind();
        }
        else if (!on)
        {
            skeletonOfCharacter.Object.SetParent(Player.rootModel);
            skeletonOfCharacter.PlaceLocally(Vector3.Zero, Quaternion.Identity);
            if (isAnimatorRebind) animationController.MainAnimator.Rebind();
        }
    }
}
