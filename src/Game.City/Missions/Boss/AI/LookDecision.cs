/*
 * Sweeps a sphere forward from the eyes, and makes the hero the chase target if that is what it
 * hits.
 */
namespace Game.Mission.Boss.AI;

/// <summary>Does it see the hero? Then it goes for him.</summary>
public sealed class LookDecision : Decision
{
    const string Hero = "Player";

    /// <summary>
    /// Static objects are included so that they can hide him: a hit on one lacks his tag and
    /// answers false.
    /// </summary>
    public int LookMask = Layers.Mask(Layers.Character, Layers.ComplexStaticObject);

    public override bool Decide(StateController controller)
    {
        var (eyes, stats) = (controller.eyes, controller.m_EnemyStats);
        if (!controller.World.Physics.Queries.Sweep(eyes.Position, stats.lookSphereCastRadius, eyes.Forward, stats.lookRange, out var hit, LookMask,
                withTriggers: false) || hit.Object.Tag != Hero) return false;
        controller.chaseTarget = hit.Object.Transform;
        return true;
    }
}
