/// <summary>One of thousands that move. It has no call of its own in a frame.</summary>
public sealed class SimpleUnit : Component
{
    public Vector3 velocity;
    public bool UpdateMe = true;
    public required UpdateContainer m_Container;

    const float Speed = 10;                 // metres per second, at most

    protected override void Created()
    {
        velocity = World.Random.InSphere() * Speed;
        m_Container.Add(this);
    }

    protected override void Enabled() => UpdateMe = true;
    protected override void Disabled() => UpdateMe = false;
    protected override void Destroyed() => m_Container.Remove(this);

    public void DoUpdate(float deltaTime, float val) => Transform.Position += velocity * val * deltaTime;
}
