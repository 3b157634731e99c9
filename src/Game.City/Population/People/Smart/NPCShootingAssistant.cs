using RooftopRedline.Engine.Animation;

namespace Game.Enemy;

/// <summary>On a state that shoots: the clip takes as long as the gun does, and fires it.</summary>
public sealed class NPCShootingAssistant : StateBehaviour
{
    const float NextShot = 0.9f;            // share of the clip

    static readonly int shootSpeed = Parameter.Id("ShootSpeed");

    bool shooted;

    /// <summary>Of whoever steers him now.</summary>
    internal static SmartHumanoidWeaponController? WeaponsOf(Animator animator)
        => (animator.Object.Find<BaseNPC>()?.CurrentController as SmartHumanoidController)?.WeaponController;

    public override void Entered(Animator animator, State state)
    {
        if (WeaponsOf(animator)?.CurrentWeapon is { AttackDelay: > 0 } weapon) animator[shootSpeed] = 1 / weapon.AttackDelay;
        shooted = false;
    }

    public override void Updated(Animator animator, State state, float played)
    {
        if (!shooted) WeaponsOf(animator)?.AttackWithWeapon();
        shooted = played <= NextShot;
    }
}
