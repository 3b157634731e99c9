using RooftopRedline.Engine.Animation;

namespace Game.GlobalComponent;

/// <summary>A state of an animation that is heard when it begins.</summary>
public sealed class PlaySoundOnAnimation(Sound? sound) : StateBehaviour
{
    public override void Entered(Animator animator, State state)
        => PointSoundManager.Instance?.PlayCustomClipAtPoint(animator.Transform.Position, sound);
}
