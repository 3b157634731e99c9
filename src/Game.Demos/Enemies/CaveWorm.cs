/*
 * Shows an EnemyAI through animator clips, one for each state it handles. The base class chooses
 * animState and calls UpdateAnimState, which fades to the clip and draws targetSpeed towards that
 * state's speed. The result is copied to agentSpeed, with which the base class moves the body.
 */
using RooftopRedline.Engine.Animation;

namespace Game.Character.Extras;

/// <summary>One clip for each thing that it does.</summary>
public sealed class CaveWorm : EnemyAI
{
    public required string ClipIdle, ClipMove, ClipAttack, ClipDead;        // states of its animator

    const float Fade = 0.2f;                // seconds

    Animator animator = null!;
    string? playing;

    protected override void Created()
    {
        base.Created();
        animator = Object.Get<Animator>();
    }

    protected override void UpdateAnimState()
    {
        switch (animState)
        {
            case AnimationState.Idle: Play(ClipIdle, 0, stays: true); break;
            case AnimationState.Walk: Play(ClipMove, 2); break;
            case AnimationState.Attack: Play(ClipAttack, 0.5f); break;
            case AnimationState.Dead: Play(ClipDead, 0.5f, stays: true); break;
        }
        agentSpeed = targetSpeed;           // at a run it goes on as it was
    }

    void Play(string clip, float speed, bool stays = false)
    {
        if (stays) Agent.IsStopped = true;
        // UpdateAnimState comes here every frame, so the clip is started only when it changes;
        // otherwise the fade would begin anew each time.
        if (playing != clip) animator.Play(playing = clip, Fade);
        Approach(speed);
    }

    protected override void OnDie()
    {
        // Asked before the base call, so a worm that is already dead is not counted again.
        if (Dead) return;
        base.OnDie();
        if (ZombieHUD.Instance is { } counter) counter.worms++;
    }
}
