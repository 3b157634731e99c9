namespace RooftopRedline.Content;

/// <summary>Turns the pedals of a bicycle below the feet of whoever rides it.</summary>
sealed class Cranks : Component
{
    const string LeftFoot = "hips/thigh.L/shin.L/foot.L", RightFoot = "hips/thigh.R/shin.R/foot.R";
    const float Apart = 0.15f;                          // metres; feet that rest side by side turn nothing

    DrivableVehicle bike = null!;

    protected override void Created() => bike = Object.FindAbove<DrivableVehicle>()!;

    protected override void Late()
    {
        if (bike.controller == null) return;
        var rider = PlayerInteractionsManager.Instance.SkeletonOfCharacter.Object;
        if (rider.Child(LeftFoot) is not { } left || rider.Child(RightFoot) is not { } right) return;
        var way = bike.Transform.ToLocal(left.Transform.Position) - bike.Transform.ToLocal(right.Transform.Position);
        if (new Vector2(way.Z, way.Y).Length() > Apart)
            Transform.LocalRotation = Rotations.About(Vector3.UnitX, MathF.Atan2(-way.Z, -way.Y) * Angles.ToDegrees);
    }
}
