using RooftopRedline.Engine.Animation;

namespace Game.Enemy;

/// <summary>On the state of a blow: the weapon strikes when the body does.</summary>
public sealed class NPCMeleeHitAssistant : StateBehaviour
{
    static readonly int melee = Parameter.Id("Melee");

    int meleeAttackState;
    bool hitted;

    public override void Entered(Animator animator, State state) => (hitted, meleeAttackState) = (false, (int)animator[melee]);

    public override void Updated(Animator animator, State state, float played)
    {
        if (!hitted) NPCShootingAssistant.WeaponsOf(animator)?.MeleeWeaponAttack(meleeAttackState);
        hitted = true;
    }
}
