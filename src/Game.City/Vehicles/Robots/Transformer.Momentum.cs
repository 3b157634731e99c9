/// <summary>
/// A fast car doesn't stop dead when it stands up, and one that flies doesn't hang in the air: until he stands, the hero slides and falls.
/// </summary>
public sealed partial class Transformer
{
    const float SlideTime = 0.6f;                       // seconds until a third of the speed is left
    const float Slow = 0.4f;                            // metres per second

    bool slides;
    Vector3 momentum;                                   // over the ground

    void Slide(Vector3 velocity)
    {
        (slides, momentum) = (true, velocity.Level);
        (rb.IsKinematic, rb.FeelsGravity, rb.Velocity) = (false, true, velocity);
    }

    void SlideOn()
    {
        var velocity = rb.Velocity;
        if (velocity.Level.Length() < momentum.Length() / 2) momentum = velocity.Level;         // something stands in his way
        momentum *= 1 - Clock.StepLength / SlideTime;
        rb.Velocity = momentum with { Y = velocity.Y };
        if (momentum.Length() < Slow && walker!.OnGround) (slides, rb.IsKinematic) = (false, true);
    }
}
