using RooftopRedline.Engine.Animation;

namespace Game.GlobalComponent;

/// <summary>The same with one of the sounds of a kind.</summary>
public sealed class PlaySoundTypeOnAnimation(TypeOfSound soundType) : StateBehaviour
{
    public override void Entered(Animator animator, State state)
        => PointSoundManager.Instance?.PlaySoundAtPoint(animator.Transform.Position, soundType);
}
