/*
 * Drives an enemy from its first sight of the hero to its removal as a corpse. Each frame of its
 * life shows the state chosen before through UpdateAnimState, then Attack or Chase, picked by
 * distance, chooses the next. Subclasses override UpdateAnimState to set agentSpeed, which Chase
 * multiplies into the movement; here it stays zero, so the base class alone does not walk. Step
 * turns the body during an attack. Once dead, only Decay runs from Frame, and all enemies of a
 * world share its corpse counter.
 */
using RooftopRedline.Engine.Navigation;

namespace Game.Character.Extras;

/// <summary>Chases the hero and hits him. What it looks like meanwhile is up to its kinds.</summary>
public class EnemyAI : HitEntity
{
    public float AttackDistance = 2;        // metres
    public float AttackTimeout = 1;         // seconds between two hits
    public bool Aggresive;                  // runs; whoever has been hit does

    protected float targetSpeed, agentSpeed;
    protected AnimationState animState;

    const float Damage = 10;
    const float Rest = 5;                   // seconds that a corpse stays at least
    const int MostCorpses = 10;
    const float TurnSpeed = 10, ChangeSpeed = 5;        // shares per second

    static readonly PerWorld<int> corpseCounter = new();

    readonly InputFilter velocityFilter = new(samplesNum: 10, coef: 1);
    HitEntity? player;
    float attackTimer, deadTimeout;

    protected Agent Agent { get; private set; } = null!;

    protected override void Started()
    {
        Initialization(setUpHealth: true, registerIManager: true);
        (Agent, animState, player) = (Object.Get<Agent>(), AnimationState.Idle, EntityManager.Instance.Player);
    }

    public override void OnHit(DamageType damageType, HitEntity? owner, float damage, Vector3 hitPos, Vector3 hitVector, float defenceReduction)
    {
        base.OnHit(damageType, owner, damage, hitPos, hitVector, defenceReduction);
        Aggresive = true;
    }

    protected override void OnDie()
    {
        // A second death would raise the corpse counter twice for one body. Overrides ask the same
        // before they call this.
        if (Dead) return;
        base.OnDie();
        animState = AnimationState.Dead;
        // Frame stops calling this once the enemy is dead, so the last state has to be shown from
        // here.
        UpdateAnimState();
        MainCollider?.IsOn = Agent.IsOn = false;
        corpseCounter.Value++;
        deadTimeout = 0;
    }

    /// <summary>Turns the state into a movement and a speed.</summary>
    protected virtual void UpdateAnimState() { }

    /// <summary>
    /// Goes a share of the remaining gap, so changes of speed are soft: with frames of 0.02
    /// seconds, a tenth of the gap each time.
    /// </summary>
    protected void Approach(float speed) => targetSpeed = Blend.Linear(targetSpeed, speed, ChangeSpeed * Clock.FrameTime);

    protected override void Frame()
    {
        if (Dead)
        {
            Decay();
            return;
        }
        // True for a missing hero as well as for a dead one.
        if (player is not { Dead: false }) animState = AnimationState.Idle;
        UpdateAnimState();
        if (player == null) return;
        // Both sides are squared, which spares a root: a reach of 2 metres is compared as 4.
        if (Vector3.DistanceSquared(player.Transform.Position, Transform.Position) < AttackDistance * AttackDistance) Attack(player);
        else Chase(player);
    }

    protected override void Step()
    {
        if (animState != AnimationState.Attack || player == null) return;
        // Only the level part of the direction counts, so the enemy does not tilt towards a hero
        // above or below it. Without a usable direction it keeps its rotation.
        if (Rotations.Looking((player.Transform.Position - Transform.Position).Level) is { } towards)
            Transform.Rotation = Blend.Round(Transform.Rotation, towards, TurnSpeed * Clock.StepLength);
    }

    /// <summary>The last ten stay for as long as they like.</summary>
    void Decay()
    {
        deadTimeout += Clock.FrameTime;
        // Both conditions must hold. With eleven corpses older than five seconds, the first to get
        // its frame goes, the counter falls to ten and the others stay.
        if (deadTimeout <= Rest || corpseCounter.Value <= MostCorpses) return;
        Object.Destroy();
        corpseCounter.Value--;
    }

    void Attack(HitEntity victim)
    {
        animState = AnimationState.Attack;
        Agent.IsStopped = true;
        // Runs down only while the hero is within reach. It starts at zero, so the first hit comes
        // at once and the following ones after AttackTimeout.
        attackTimer -= Clock.FrameTime;
        if (attackTimer >= 0) return;
        victim.OnHit(DamageType.Bullet, this, Damage, Transform.Position + Transform.Forward + Vector3.UnitY * 0.5f, Vector3.Zero, 0);
        attackTimer = AttackTimeout;
    }

    void Chase(HitEntity victim)
    {
        Agent.GoTo(victim.Transform.Position);
        if (!Agent.HasRoute)
        {
            animState = AnimationState.Idle;
            return;
        }
        animState = Aggresive ? AnimationState.Run : AnimationState.Walk;
        var way = (Agent.NextCorner - Transform.Position).Normalized;
        // The agent only supplies the route; the body is moved here. The position follows the
        // smoothed direction, while the facing below takes the unsmoothed one.
        Transform.Position += SmoothVelocityVector(way) * agentSpeed * Clock.FrameTime;
        if (Rotations.Looking(way.Level) is { } ahead) Transform.Rotation = ahead;
    }

    public Vector3 SmoothVelocityVector(Vector3 v) => velocityFilter.Smooth(v);
}
