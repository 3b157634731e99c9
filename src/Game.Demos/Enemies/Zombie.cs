/*
 * Shows an EnemyAI through animator parameters instead of separate clips. UpdateAnimState, called
 * by the base class, blends targetSpeed towards the state's goal, derives agentSpeed from it for
 * the chase and passes the speed and the injury to the animator. OnDie counts the zombie and
 * triggers its death.
 */
using RooftopRedline.Engine.Animation;

namespace Game.Character.Extras;

/// <summary>Its animator knows "Speed", "Injured" and "Die".</summary>
public sealed class Zombie : EnemyAI
{
    const float Slow = 0.5f;                // up to here it walks
    static readonly int speed = Parameter.Id("Speed"), isInjured = Parameter.Id("Injured"), die = Parameter.Id("Die");

    Animator animator = null!;
    bool injured;

    protected override void Started()
    {
        base.Started();
        animator = Object.Get<Animator>();
        // The chase moves the body itself, so the animation must not move it as well.
        animator.MovesBody = false;
        // Drawn once, so about half of them limp and each stays as it began.
        injured = World.Random.Chance(0.5f);
    }

    protected override void UpdateAnimState()
    {
        if (animState is AnimationState.Idle or AnimationState.Dead) Agent.IsStopped = true;
        float before = targetSpeed;
        if (animState == AnimationState.Dead) targetSpeed = 0;
        Approach(animState switch { AnimationState.Idle => 0, AnimationState.Run => 1, AnimationState.Dead => before, _ => Slow });
        // Turns the animator's scale into metres per second: a walk at 0.5 gives 1, a full run at
        // 1 gives 4.
        agentSpeed = targetSpeed <= Slow ? 2 * targetSpeed : (targetSpeed - Slow) * 2 * 3.5f + 0.5f;
        animator[speed] = targetSpeed;
        animator.Set(isInjured, injured);
    }

    protected override void OnDie()
    {
        if (Dead) return;
        base.OnDie();
        if (ZombieHUD.Instance is { } counter) counter.zombies++;
        animator.Set(die, true);
    }
}
