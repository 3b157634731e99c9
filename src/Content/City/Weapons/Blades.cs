/*
 * Defines the melee weapons as templates, all built by Armoury.Blade. The first argument names the
 * model and also its swing and hit sounds, so it must match the assets, while Name is free. The
 * moves listed last are the blows the weapon can strike, and each takes the given length. That
 * length stays below AttackDelay throughout, 0.5 against 0.55 for the baton, so a blow is over
 * before the next is due.
 */
namespace RooftopRedline.Content;

/// <summary>Everything that one swings or stabs with.</summary>
public static class Blades
{
    /// <summary>
    /// Being of the Knife type gives it the knife's icon, and its moves are stabs to match.
    /// </summary>
    public static readonly Template Baton = Armoury.Blade("Baton", length: 0.5f, static () => new()
    {
        Name = "Conductor", WeaponNameInList = WeaponNameList.Baton, MeleeType = MeleeWeapon.MeleeWeaponType.Knife,
        Damage = 22, AttackDelay = 0.55f, AttackDistance = 1.2f,
    }, MeleeAttackState.StabRight1, MeleeAttackState.StabRight3);

    public static readonly Template OysterKnife = Armoury.Blade("OysterKnife", length: 0.35f, static () => new()
    {
        Name = "Oyster Knife", WeaponNameInList = WeaponNameList.SmallKnife, MeleeType = MeleeWeapon.MeleeWeaponType.Knife,
        Damage = 15, AttackDelay = 0.38f, AttackDistance = 1,
    }, MeleeAttackState.StabRight1, MeleeAttackState.StabRight2, MeleeAttackState.StabRight3);

    public static readonly Template Bat = Armoury.Blade("Bat", length: 0.7f, static () => new()
    {
        Name = "Third Base", WeaponNameInList = WeaponNameList.Bat, MeleeType = MeleeWeapon.MeleeWeaponType.DoubleHand,
        Damage = 32, AttackDelay = 0.8f, AttackDistance = 1.5f,
    }, MeleeAttackState.DoubleArmHit1, MeleeAttackState.DoubleArmHit2, MeleeAttackState.DoubleArmHit3);

    /// <summary>
    /// Its entry in WeaponNameList is Knife, but the icon follows MeleeType, so it shows the bat.
    /// </summary>
    public static readonly Template Baguette = Armoury.Blade("Baguette", length: 0.7f, static () => new()
    {
        Name = "Baguette", WeaponNameInList = WeaponNameList.Knife, MeleeType = MeleeWeapon.MeleeWeaponType.DoubleHand,
        Damage = 40, AttackDelay = 0.8f, AttackDistance = 1.5f,
    }, MeleeAttackState.DoubleArmHit1, MeleeAttackState.DoubleArmHit2, MeleeAttackState.DoubleArmHit3);

    public static readonly Template Crowbar = Armoury.Blade("Crowbar", length: 0.6f, static () => new()
    {
        Name = "Second Key", WeaponNameInList = WeaponNameList.Crowbar, MeleeType = MeleeWeapon.MeleeWeaponType.DoubleHand,
        Damage = 31, AttackDelay = 0.68f, AttackDistance = 1.3f,
    }, MeleeAttackState.DoubleArmHit1, MeleeAttackState.DoubleArmHit2);

    /// <summary>
    /// The longest reach here: its capsule is 1.8 long, centred at 0.9, and Combos gets 1.08.
    /// </summary>
    public static readonly Template GolfClub = Armoury.Blade("GolfClub", length: 0.75f, static () => new()
    {
        Name = "Polite Cough", WeaponNameInList = WeaponNameList.GolfClub, MeleeType = MeleeWeapon.MeleeWeaponType.DoubleHand,
        Damage = 44, AttackDelay = 0.86f, AttackDistance = 1.8f,
    }, MeleeAttackState.DoubleArmHit1, MeleeAttackState.DoubleArmHit3);

    /// <summary>
    /// Any type but Knife shows the bat, the axe included.
    /// </summary>
    public static readonly Template FireAxe = Armoury.Blade("FireAxe", length: 0.95f, static () => new()
    {
        Name = "Break Glass", WeaponNameInList = WeaponNameList.Axe, MeleeType = MeleeWeapon.MeleeWeaponType.BattleAxe,
        Damage = 68, AttackDelay = 1.05f, AttackDistance = 1.6f,
    }, MeleeAttackState.BattleAxeHit1, MeleeAttackState.BattleAxeHit2);

    /// <summary>
    /// Energy is the one damage type that Strike leaves alone, and it also picks no other sounds:
    /// those still come from the model's name.
    /// </summary>
    public static readonly Template NeonTubes = Armoury.Blade("NeonTubes", length: 0.45f, static () => new()
    {
        Name = "Lost Letters", WeaponNameInList = WeaponNameList.PlasmaBlades, MeleeType = MeleeWeapon.MeleeWeaponType.DoubleHand,
        Damage = 46, AttackDelay = 0.5f, AttackDistance = 1.5f, WeaponDamageType = DamageType.Energy,
    }, MeleeAttackState.DoubleArmHit1, MeleeAttackState.DoubleArmHit2, MeleeAttackState.DoubleArmHit3);
}
