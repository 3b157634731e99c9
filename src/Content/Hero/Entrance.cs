using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>Whoever takes the hero's place comes down on the spot as if from the sky, so that nobody sees one turn into the other.</summary>
public sealed class Entrance : Component
{
    const float Speed = 12;                             // metres per second

    public required string Landing;                     // a state of his animator

    protected override void Started()
    {
        Object.Get<Animator>().Play(Landing);
        Object.Get<AnimationController>().LandedEvent.Raise(Speed);
        Object.Find<HeavySteps>()?.Landed();
    }
}
