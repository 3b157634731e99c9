/// <summary>Holds a loose part to the body it belongs to, in speed and in distance.</summary>
public sealed class RigidBodySlowDown : Component
{
    const float Stretch = 1.5f;

    public float MaxSpeed = 3;              // metres per second faster or slower than the main body
    public Body? MainRigidbody;

    Body own = null!;
    Transform? parent;
    float distance;

    protected override void Started()
    {
        (own, parent) = (Object.Get<Body>(), Object.Parent?.Transform);
        if (parent != null) distance = Vector3.Distance(parent.Position, Transform.Position);
    }

    protected override void Frame()
    {
        if (MainRigidbody.IsAlive && Vector3.Distance(MainRigidbody.Velocity, own.Velocity) > MaxSpeed) own.Velocity = MainRigidbody.Velocity;
        if (parent == null) return;
        var way = Transform.Position - parent.Position;
        if (way.Length() > distance * Stretch) Transform.Position = parent.Position + way.Normalized * distance;
    }
}
