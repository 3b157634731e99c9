using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>Lets a machine that lies in the place of one that stood fall anew each time.</summary>
public sealed class FallsAgain : Component
{
    protected override void Enabled() => Object.Get<Animator>().Play("Falls");
}
