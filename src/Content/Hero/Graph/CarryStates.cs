using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>What needs both hands is carried in both, wherever he walks. Only his arms know of it; they swing with the chest.</summary>
static class CarryStates
{
    public static void Add(Layer carry, HeroClips clips)
    {
        (carry.From, carry.Follows) = (["shoulder.L", "shoulder.R"], true);
        var free = carry.State("Free", null);
        foreach (var (gun, hold) in ArmStates.Holds)
        {
            if (hold is "pistol" or "none") continue;
            var carried = carry.State($"Carry{gun}", clips.Round($"carry_{hold}"));
            free.To(carried, 0.25f).When(HandsFree.Name).Equal("RangedWeaponType", (int)gun);
            carried.To(free, 0.2f).Unless(HandsFree.Name);
            carried.To(free, 0.2f).Below("RangedWeaponType", (int)gun);
            carried.To(free, 0.2f).Above("RangedWeaponType", (int)gun);
        }
    }

    /// <summary>On the layer of the whole body: whether it leaves the arms alone.</summary>
    public sealed class HandsFree(Machine onFoot) : StateBehaviour
    {
        public const string Name = "HandsFree";

        static readonly int handsFree = Parameter.Id(Name);

        public override void Updated(Animator animator, State state, float played) => animator.Set(handsFree, state.Parent == onFoot);
    }
}
