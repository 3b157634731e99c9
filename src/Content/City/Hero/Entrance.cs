using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>
/// Whoever takes the hero's place comes down on the spot as if from the sky, and so does the hero when he is back:
/// nobody sees one turn into the other.
/// </summary>
public sealed class Entrance : Component
{
    const float Speed = 12;                             // metres per second

    public string Landing = "LandHero";                 // a state of his animator

    protected override void Started() => Land(Object, Landing);

    protected override void Destroyed()
    {
        if (PlayerManager.Instance is { IsOriginalPlayer: true, Player: { IsActive: true, Dead: false } hero }) Land(hero.Object, "LandHero");
    }

    static void Land(SceneObject hero, string landing)
    {
        if (DialogManager.IsSpeaking) return;           // he already stands there and listens
        hero.Get<Animator>().Play(landing);
        hero.Get<AnimationController>().LandedEvent.Raise(Speed);
        hero.Find<HeavySteps>()?.Landed();
    }
}
