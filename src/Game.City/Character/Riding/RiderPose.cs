namespace Game.Character;

/// <summary>The bones of the hero, and those of the rider whose pose he takes in a vehicle.</summary>
sealed class RiderPose
{
    public Transform? Skeleton { get; private set; }
    public Transform? Hips { get; private set; }
    public Transform? SkeletonInVehicle { get; private set; }
    public Transform? DriverHips { get; private set; }

    public void Find(DrivableVehicle vehicle)
    {
        (Skeleton, Hips) = (Ride.Hero.GetMetarig(), Ride.Hero.GetHips());
        SkeletonInVehicle = (vehicle as DrivableBike)?.metarig
            ?? vehicle.controller?.VehicleSpecific?.PlayerSkeleton?.Object.Child("metarig")?.Transform;
        DriverHips = SkeletonInVehicle?.Object.Child("hips")?.Transform;
    }

    public float DistanceToSeat => DriverHips == null ? 0 : Vector3.Distance(Hips!.Position, DriverHips.Position);

    /// <param name="share">Of the way that is left.</param>
    public void Sit(float share)
    {
        if (DriverHips == null) return;
        Move(Hips!, DriverHips, share);
        Skeleton!.LocalPosition = Vector3.Zero;
        Bend(Hips!, DriverHips, share);
    }

    public static void Move(Transform character, Transform sample, float share)
    {
        if (character.Object.Parent != sample.Object.Parent) character.Object.SetParent(sample.Object.Parent);
        character.Place(Blend.Linear(character.Position, sample.Position, share), Blend.Round(character.Rotation, sample.Rotation, share));
    }

    /// <summary>Bones are matched by their names.</summary>
    public static void Bend(Transform character, Transform sample, float share)
    {
        character.Rotation = Blend.Round(character.Rotation, sample.Rotation, share);
        foreach (var bone in character.Object.Children)
            if (sample.Object.Child(bone.Name) is { } other) Bend(bone.Transform, other.Transform, share);
    }

    public void GiveBack(DrivableVehicle vehicle)
    {
        if (vehicle.GetVehicleType() == VehicleType.Bicycle) Switch(onto: null, rebinds: true);
        else HangUp();
    }

    /// <summary>His hips below his own skeleton again.</summary>
    public void HangUp()
    {
        if (Hips == null || Skeleton == null) return;
        Skeleton.LocalPosition = Vector3.Zero;
        Hips.Object.SetParent(Skeleton.Object);
    }

    /// <summary>A bicycle's animator moves him: his skeleton takes the place of its rider's, or comes back to him.</summary>
    public void Switch(DrivableBike? onto, bool rebinds)
    {
        if (Skeleton == null) return;
        HangUp();
        if (onto is { metarig: { } rider })
        {
            var place = rider.Object.Parent;
            Skeleton.Object.SetParent(place);
            rider.Object.SetParent(null);               // behind his among their siblings: the first one is moved
            rider.Object.SetParent(place);
            if (rebinds) onto.animator.Rebind();
        }
        else if (onto == null)
        {
            Skeleton.Object.SetParent(Ride.Hero.rootModel);
            Skeleton.PlaceLocally(Vector3.Zero, Quaternion.Identity);
            if (rebinds) PlayerManager.Instance.AnimationController.MainAnimator.Rebind();
        }
    }
}
