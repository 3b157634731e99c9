/*
 * Adds the close-fight states to the body layer: one for each row of the table, then the smash and
 * the super kick. They start from the on-foot group and fall back to the grounded state near the
 * end of their clips. FootStates must have run before, since the way in hangs on the group that
 * holds the grounded state.
 */
using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>Fists, feet, blades and clubs. The number of a blow is the one that the weapon asks for.</summary>
static class BlowStates
{
    /// <summary>
    /// Each value is used twice: as text it names the state, as a number it is compared with the
    /// Melee parameter. A value listed twice would give two states with the same name and the same
    /// condition.
    /// </summary>
    static readonly (MeleeAttackState Blow, string Clip)[] blows =
    [
        (MeleeAttackState.PunchLeft1, "punch_left"), (MeleeAttackState.PunchLeft2, "punch_left_2"), (MeleeAttackState.PunchLeft3, "punch_left_3"),
        (MeleeAttackState.PunchRight1, "punch_right"), (MeleeAttackState.PunchRight2, "punch_right_2"),
        (MeleeAttackState.PunchRight3, "punch_right_3"), (MeleeAttackState.PunchRight4, "punch_right_4"),
        (MeleeAttackState.StabRight1, "stab"), (MeleeAttackState.StabRight2, "stab_2"), (MeleeAttackState.StabRight3, "stab_3"),
        (MeleeAttackState.DoubleArmHit1, "club"), (MeleeAttackState.DoubleArmHit2, "club_2"), (MeleeAttackState.DoubleArmHit3, "club_3"),
        (MeleeAttackState.BattleAxeHit1, "axe"), (MeleeAttackState.BattleAxeHit2, "axe_2"),
        (MeleeAttackState.LowKickLeft1, "low_kick_left"), (MeleeAttackState.LowKickRight1, "low_kick_right"),
        (MeleeAttackState.HighKickLeft1, "high_kick_left"), (MeleeAttackState.HighKickRight1, "kick"),
        (MeleeAttackState.HighKickRight2, "high_kick_right"), (MeleeAttackState.HighKick360Right1, "spinning_kick"),
        (MeleeAttackState.GroundSmash, "ground_smash"),
    ];

    public static void Add(Layer body, State grounded, HeroClips clips, Func<StateBehaviour> assistant)
    {
        // The whole group, so a blow can start from standing, crouching or aiming, but not from
        // the water states.
        var onFoot = grounded.Parent!;
        var fight = body.Group("Fight");
        fight.OnGround = true;
        foreach (var (blow, clip) in blows)
        {
            var state = fight.State(blow.ToString(), clips[clip]);
            // HeroGraph starts this parameter at 1, so blows run at their own pace until something
            // sets it.
            state.SpeedBy = Parameter.Id("MeleeWeaponAttackSpeed");
            state.Behaviours.Add(assistant);
            onFoot.To(state, 0.1f).When("DoMelee").Equal("Melee", (int)blow);
            state.To(grounded, 0.2f).After(0.95f);
        }
        // The moment is in seconds and HeroClips turns it into a share: in a clip of 1.22 s, 0.61
        // becomes 0.5.
        var smash = fight.State("Smash", clips["ground_smash", (0.61f, "Smash")]);
        var kick = fight.State("SuperKick", clips["super_kick"]);
        onFoot.To(smash, 0.1f).When("DoSmash");
        onFoot.To(kick, 0.08f).On("DoAbility");
        onFoot.To(kick, 0.08f).When("SuperKIck");
        smash.To(grounded, 0.25f).After(0.95f);
        kick.To(grounded, 0.25f).After(0.95f);
    }
}
