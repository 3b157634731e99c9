using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>On a state that reloads: the hands are done when the gun is.</summary>
sealed class ReloadPace : StateBehaviour
{
    public static readonly int Speed = Parameter.Id("RechargeSpeed");

    public override void Entered(Animator animator, State state)
    {
        if (animator.Object.Find<WeaponController>()?.CurrentWeapon is RangedWeapon gun) animator[Speed] = state.Motion!.Entries[0].Clip.Length / gun.RechargeDelay;
    }
}
