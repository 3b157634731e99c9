/// <summary>Whether the other form fits in, and how the car makes itself room.</summary>
public sealed partial class Transformer
{
    const float Headroom = 4, AboveGround = 0.2f;       // metres

    readonly Collider[] inTheWay = new Collider[8];
    Vector3 trColSize, trColCenter;                     // of the whole car
    double? growsSince;

    /// <summary>The robot's own axes.</summary>
    Vector3 FromRobotToCar => Vector3.Transform(carOffset, base.Transform.Rotation);

    /// <summary>The ground itself is never in the way.</summary>
    public bool EnoughSpaceForCar()
    {
        if (currentForm == TransformerForm.Car || transformationCollider is not { } box) return true;
        var place = box.Transform;
        int mask = SpaceCheckMask & ~Layers.Mask(Layers.Terrain);
        int count = World.Physics.Queries.Overlap(place.Position + trColCenter, place.LocalScale * trColSize, place.Rotation, inTheWay, mask);
        foreach (var thing in inTheWay.AsSpan(0, count))
            if (!thing.IsTrigger) return false;
        return true;
    }

    public bool EnoughSpaceForRobot()
    {
        if (currentForm == TransformerForm.Robot || Object.Parent == null) return true;
        var from = Object.Parent.Transform.Position - FromRobotToCar + Vector3.UnitY * AboveGround;
        return !World.Physics.Queries.Ray(from, Vector3.UnitY, Headroom, out _, SpaceCheckMask, car?.MainRigidbody, withTriggers: false);
    }

    /// <summary>Only once: a later life begins with whatever the last one has left.</summary>
    void MeasureCar()
    {
        if (transformationCollider is { } box && trColSize == Vector3.Zero) (trColSize, trColCenter) = (box.Size, box.Centre);
        PushAside(0);
    }

    /// <param name="share">Of the car's size; with 0 nothing is there.</param>
    void PushAside(float share)
    {
        if (share <= 0) growsSince = null;
        if (transformationCollider is not { } box) return;
        box.Object.IsOn = share > 0;
        if (share > 0) (box.Size, box.Centre) = (trColSize * MathF.Min(share, 1), trColCenter * MathF.Min(share, 1));
    }
}
