using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>What needs both hands is carried in both, wherever he walks and jumps. Only his arms know of it; they swing with the chest.</summary>
static class CarryStates
{
    public static void Add(Layer carry, HeroClips clips)
    {
        (carry.From, carry.Follows) = (["shoulder.L", "shoulder.R"], true);
        var free = carry.State("Free", null);
        foreach (var (gun, hold) in ArmStates.Holds)
        {
            if (hold is "pistol" or "none") continue;
            // What lies on his shoulder when he aims stays there: before his belly it would go through him.
            string way = hold == "launcher" ? "aim" : "carry";
            var carried = carry.State($"Carry{gun}", clips.Round($"{way}_{hold}"));
            free.To(carried, 0.25f).When(HandsFree.Name).Equal("RangedWeaponType", (int)gun);
            carried.To(free, 0.2f).Unless(HandsFree.Name);
            carried.To(free, 0.2f).Below("RangedWeaponType", (int)gun);
            carried.To(free, 0.2f).Above("RangedWeaponType", (int)gun);
        }
    }

    /// <summary>A bat or an axe lies on his shoulder until he needs it; the other arm swings as ever.</summary>
    public static void AddClubs(Layer body, Layer carry, HeroClips clips)
    {
        (carry.From, carry.Follows) = (["shoulder.R"], true);
        State free = carry.State("Free", null), carried = carry.State("Shouldered", clips.Round("carry_club"));
        free.To(carried, 0.3f).When(HandsFree.Name).When(HasClub.Name);
        carried.To(free, 0.15f).Unless(HandsFree.Name);
        carried.To(free, 0.15f).Unless(HasClub.Name);
        body.Behaviours.Add(static () => new HasClub());
    }

    sealed class HasClub : StateBehaviour
    {
        public const string Name = "HasClub";

        static readonly int hasClub = Parameter.Id(Name);

        WeaponController? weapons;

        public override void Updated(Animator animator, State state, float played)
        {
            weapons ??= animator.Object.Get<WeaponController>();
            animator.Set(hasClub,
                weapons.CurrentWeapon is MeleeWeapon { MeleeType: MeleeWeapon.MeleeWeaponType.DoubleHand or MeleeWeapon.MeleeWeaponType.BattleAxe });
        }
    }

    /// <summary>On the layer of the whole body: whether it leaves the arms alone.</summary>
    public sealed class HandsFree : StateBehaviour
    {
        public const string Name = "HandsFree";

        static readonly int handsFree = Parameter.Id(Name);

        public override void Updated(Animator animator, State state, float played)
            => animator.Set(handsFree, state.Parent is { Name: "OnFoot" or "InAir" } || state.Name == "Land");
    }
}
