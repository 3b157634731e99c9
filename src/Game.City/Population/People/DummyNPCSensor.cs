/// <summary>
/// The space in front of a walker. He waits until it has been free for a second. Strollers find their way past each other, and past cars that
/// stand: one that waits for him would wait for ever.
/// </summary>
public sealed class DummyNPCSensor : Component
{
    const float Standing = 0.7f;            // metres per second

    public float counter { get; private set; }          // seconds until he may go on

    public bool CanMove => counter <= 0;

    protected override void TriggerStayed(Collider other)
    {
        if (other.IsTrigger) return;
        bool isInTheWay = other.Layer == Layers.BigDynamic ? other.Body?.Velocity.Length() > Standing : !other.Object.IsWithin(Object.Root);
        if (isInTheWay) counter = 1;
    }

    protected override void Frame()
    {
        if (counter > 0) counter -= Clock.FrameTime;
    }
}
