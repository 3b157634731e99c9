using RooftopRedline.Engine.Animation;

namespace Game.Shop;

/// <summary>Lets the dummy do what suits the thing on show. Its states are called like the kinds.</summary>
public sealed class PrevewAnimationController : Component
{
    public float Fade = 0.3f;                               // seconds

    PreviewAnimType currenAnimType;

    public void SetPreviewAnimation(PreviewAnimType type)
    {
        if (type == currenAnimType || type == PreviewAnimType.None) return;
        currenAnimType = type;
        Object.Get<Animator>().Play(type.ToString(), Fade);
    }
}
