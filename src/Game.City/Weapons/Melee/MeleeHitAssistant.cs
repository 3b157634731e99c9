/*
 * Passes the blow on to WeaponController once each time the animation state is entered. Entered
 * notes which blow it is, and the first Updated strikes with it.
 */
using RooftopRedline.Engine.Animation;

namespace Game.Weapons;

/// <summary>On the state of a blow: the weapon strikes when the body does.</summary>
public sealed class MeleeHitAssistant : StateBehaviour
{
    static readonly int melee = Parameter.Id("Melee");

    WeaponController? weaponController;
    int meleeAttackState;
    bool hasStruck;

    public override void Entered(Animator animator, State state)
    {
        (hasStruck, meleeAttackState) = (false, (int)animator[melee]);
        // Looked up until it is found and then kept; without one the blow strikes nobody.
        weaponController ??= animator.Object.Find<WeaponController>();
        if (weaponController == null && GameManager.ShowDebugs) animator.World.Log.Error("Can't find WeaponController", animator.Object);
    }

    public override void Updated(Animator animator, State state, float played)
    {
        if (hasStruck) return;
        hasStruck = true;
        weaponController?.MeleeWeaponAttack(meleeAttackState);
    }
}
