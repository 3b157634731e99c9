namespace Game.Character;

/// <summary>
/// Catches the hero in the air when he has passed through something thin between two steps, and on the ground when something heavy presses him into it.
/// </summary>
public sealed class DontGoThroughThings : Component
{
    const float minDeltaTime = 0.3f;            // seconds; after a longer pause he has been somewhere else
    const float FastestAfterwards = 5;          // metres per second

    public int layerMask = Layers.Solids & ~Layers.Mask(Layers.HeroGear) | Layers.Mask(Layers.Places, Layers.Water);
    public float skinWidth = 0.1f;              // share of his half size that he keeps away

    readonly Vector3 offset = new(0, 1, 0);
    Body myRigidbody = null!;
    Collider myCollider = null!;
    AnimationController controller = null!;
    Vector3 previousPosition;
    double previousTime = double.NegativeInfinity;
    float partialExtent;

    Vector3 Probe => Transform.Position + offset;

    /// <summary>He has been put somewhere else and didn't fly there.</summary>
    public void SetPrevPostion(Vector3 newPosition) => previousPosition = newPosition + offset;

    protected override void Started()
    {
        (myRigidbody, myCollider, controller) = (Object.Get<Body>(), Object.Get<Collider>(), Object.Get<AnimationController>());
        var size = (myCollider.Bounds.High - myCollider.Bounds.Low) / 2;
        partialExtent = Math.Min(size.X, Math.Min(size.Y, size.Z)) * (1 - skinWidth);
        previousPosition = Probe;
    }

    protected override void Step()
    {
        var way = Probe - previousPosition;
        if (Clock.StepTime - previousTime < minDeltaTime)
        {
            if (controller.AnimOnGround) StayAbove(way);
            else if (World.Physics.Queries.Ray(previousPosition, way, way.Length(), out var hit, layerMask, myRigidbody)) Meet(hit, way.Normalized);
        }
        (previousTime, previousPosition) = (Clock.StepTime, Probe);
    }

    /// <summary>A car that tips over on him would leave him below the street for good.</summary>
    void StayAbove(Vector3 way)
    {
        if (way.Y >= 0 || !World.Physics.Queries.Ray(previousPosition, way, way.Length(), out var ground, Layers.Ground, myRigidbody, withTriggers: false)) return;
        (Transform.Position, myRigidbody.Velocity) = (ground.Point, Vector3.Zero);
    }

    void Meet(Hit hit, Vector3 way)
    {
        if (hit.Collider.IsTrigger)
        {
            myCollider.Enter(hit.Object);
            return;
        }
        Transform.Position = hit.Point - way * partialExtent - offset;
        var speed = myRigidbody.Velocity;
        if (speed.Length() > FastestAfterwards) myRigidbody.Velocity = speed.Normalized * FastestAfterwards;
    }
}
