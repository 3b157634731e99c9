using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>On a state that reloads: the hands are done when the gun is.</summary>
sealed class ReloadPace : StateBehaviour
{
    public static readonly int Speed = Parameter.Id("RechargeSpeed");

    /// <summary>The only gun below him that is on is the one in his hand.</summary>
    public override void Entered(Animator animator, State state)
        => animator[Speed] = animator.Object.FindBelow<RangedWeapon>() is { } gun ? state.Motion!.Entries[0].Clip.Length / gun.RechargeDelay : 1;
}
