/// <summary>The space in front of a walker. He waits until it has been free for a second. Strollers find their way past each other.</summary>
public sealed class DummyNPCSensor : Component
{
    public float counter { get; private set; }          // seconds until he may go on

    public bool CanMove => counter <= 0;

    protected override void TriggerStayed(Collider other)
    {
        if (!other.IsTrigger && (other.Layer == Layers.BigDynamic || !other.Object.IsWithin(Object.Root))) counter = 1;
    }

    protected override void Frame()
    {
        if (counter > 0) counter -= Clock.FrameTime;
    }
}
