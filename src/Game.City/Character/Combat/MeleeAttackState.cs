/*
 * Numbers the blows in blocks by kind; the two negative values mean no blow, and UpdateAttackState
 * allows no attack on them.
 */
namespace Game.Character.CharacterController;

/// <summary>The blows. The animator knows them by these numbers.</summary>
public enum MeleeAttackState
{
    None = -2, Idle = -1,
    /// <summary>
    /// Names without a number count on, so PunchRight4 is 6, and a name put in between would shift
    /// those after it.
    /// </summary>
    PunchLeft1 = 0, PunchLeft2, PunchLeft3, PunchRight1, PunchRight2, PunchRight3, PunchRight4,
    StabRight1 = 20, StabRight2, StabRight3,
    DoubleArmHit1 = 30, DoubleArmHit2, DoubleArmHit3,
    BattleAxeHit1 = 40, BattleAxeHit2,
    LowKickLeft1 = 100, LowKickRight1, HighKickLeft1, HighKickRight1, HighKickRight2, HighKick360Right1,
    GroundSmash = 125,
}
