using RooftopRedline.Engine.Animation;

namespace Game.Character;

/// <summary>On a state that shoots: the clip takes as long as the gun does, and fires it.</summary>
public sealed class ShootingAssistant : StateBehaviour
{
    const float NextShot = 0.9f;            // share of the clip

    static readonly int shootSpeed = Parameter.Id("ShootSpeed");

    WeaponController? weaponController;
    bool shooted;

    public override void Entered(Animator animator, State state)
    {
        weaponController ??= animator.Object.Find<WeaponController>();
        if (weaponController == null) animator.World.Log.Error("Can't find WeaponController", animator.Object);
        else if (weaponController.CurrentWeapon is { AttackDelay: > 0 } weapon) animator[shootSpeed] = 1 / weapon.AttackDelay;
        shooted = false;
    }

    public override void Updated(Animator animator, State state, float played)
    {
        if (!shooted)
        {
            weaponController?.AttackWithWeapon();
            shooted = true;
        }
        if (played > NextShot) shooted = false;
    }
}
