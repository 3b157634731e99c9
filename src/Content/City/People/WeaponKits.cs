/*
 * Holds the kits as templates, each a name and a function that builds a hand with its weapons. The
 * fields store only functions, because building needs World.Current and its clips, which Kit asks
 * for when a template is put to use. Fists, Gun, Club and Stab turn a few figures into an object
 * by way of Armoury, the last two through Blade. Kits with a gun list it first and something for
 * close quarters second.
 */
using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>
/// What people in the streets fight with. They never run out of rounds, but hit far less hard than the hero does with the same thing: a
/// beginner who stands still has fifteen seconds to think of something, whoever it is.
/// </summary>
static class WeaponKits
{
    const float Reach = 1.9f;               // metres; they keep more distance than the hero

    public static readonly Template BareHands = Kit("BareHands", static () => Fists(4, 1.2f));
    public static readonly Template ShoppingBag = Kit("ShoppingBag", static () => Club("Baguette", WeaponNameList.Baton, 5, 1.3f));
    /// <summary>
    /// Same blow as BareHands but quicker: 4 each second against 4 / 1.2, about 3.3.
    /// </summary>
    public static readonly Template StreetFists = Kit("StreetFists", static () => Fists(4, 1));
    public static readonly Template StreetBat = Kit("StreetBat", static () => Club("Bat", WeaponNameList.Bat, 8, 1.5f));

    /// <summary>
    /// In each gun here RangedFireDistanceNPC is well below AttackDistance, 14 against 39 for this
    /// one. Keep it so, or he would fire from where his shots don't reach.
    /// </summary>
    public static readonly Template StreetPistol = Kit("StreetPistol", static () => Gun("Gull9", new()
    {
        WeaponNameInList = WeaponNameList.Glock, Type = WeaponTypes.Pistol, AmmoType = AmmoTypes.mm9, Damage = 4, AttackDelay = 0.9f,
        AmmoCartridgeCapacity = 8, ScatterAngle = 4.5f, AttackDistance = 39, RangedFireDistanceNPC = 14,
    }), static () => Fists(5, 1));

    /// <summary>
    /// Small damage is made up for by pace: 1 / 0.16 is about 6.3 a second if all hit, against 4 /
    /// 0.9, about 4.4, for StreetPistol. The wider scatter takes some of that back, so weigh all
    /// three figures together.
    /// </summary>
    public static readonly Template StreetSewing = Kit("StreetSewing", static () => Gun("SewingMachine", new()
    {
        WeaponNameInList = WeaponNameList.Uzi, Type = WeaponTypes.SMG, AmmoType = AmmoTypes.mm9, Damage = 1, AttackDelay = 0.16f,
        AmmoCartridgeCapacity = 24, ScatterAngle = 6.5f, AttackDistance = 37, RangedFireDistanceNPC = 12,
    }), static () => Stab("OysterKnife", WeaponNameList.SmallKnife, 6, 0.9f));

    public static readonly Template PolicePistol = Kit("PolicePistol", static () => Gun("Gull9", new()
    {
        WeaponNameInList = WeaponNameList.Glock, Type = WeaponTypes.Pistol, AmmoType = AmmoTypes.mm9, Damage = 3, AttackDelay = 0.8f,
        AmmoCartridgeCapacity = 12, ScatterAngle = 3.5f, AttackDistance = 41, RangedFireDistanceNPC = 22,
    }), static () => Stab("Baton", WeaponNameList.Baton, 6, 1));

    public static readonly Template QuarryDoorbell = Kit("QuarryDoorbell", static () => Gun("Doorbell", new()
    {
        WeaponNameInList = WeaponNameList.ShortShotgun, Type = WeaponTypes.Shotgun, AmmoType = AmmoTypes.cal12, Damage = 1.5f,
        AttackDelay = 1.4f, AmmoCartridgeCapacity = 2, ScatterAngle = 8, AttackDistance = 35, RangedFireDistanceNPC = 10, ShotgunBulletsCount = 6,
    }, RangedWeaponType.Shotgun), static () => Stab("Crowbar", WeaponNameList.Crowbar, 8, 1.4f));

    public static readonly Template OmbrellRevolver = Kit("OmbrellRevolver", static () => Gun("Magistrate", new()
    {
        WeaponNameInList = WeaponNameList.Magnum, Type = WeaponTypes.Pistol, AmmoType = AmmoTypes.Magnum357, Damage = 5,
        AttackDelay = 1.3f, AmmoCartridgeCapacity = 6, ScatterAngle = 3, AttackDistance = 42, RangedFireDistanceNPC = 17,
    }, RangedWeaponType.Revolver), static () => Fists(7, 1));

    static Template Kit(string name, params Func<SceneObject>[] weapons) => new(name, () =>
    {
        // Made inside the function, so each object built from the template has a hand of its own.
        var hand = Armoury.Fist(World.Current.Assets.Get<ClipSet>("People/clips_city").Skeleton);
        var kit = new SceneObject(name) { new WeaponForSmartHumanoidNPC { RightHandWeaponPlaceholder = hand }, hand };
        foreach (var make in weapons)
        {
            // The test below goes by the name that the object from Armoury.Fists bears; under
            // another name the fists would hang on the hand.
            var weapon = make();
            // Fists reach ahead of the body, wherever the hand is.
            if (weapon.Name == "Fists") kit.Add(weapon);
            else hand.Add(weapon);
        }
        return kit;
    });

    static SceneObject Fists(float damage, float delay) => Armoury.Fists(damage, delay, Reach);

    /// <summary>
    /// Sets what all guns here have in common, over whatever the caller put into these three
    /// fields. A kind other than a pistol has to be passed, as QuarryDoorbell and OmbrellRevolver
    /// do.
    /// </summary>
    static SceneObject Gun(string model, RangedWeapon gun, RangedWeaponType kind = RangedWeaponType.Pistol)
    {
        (gun.RangedWeaponType, gun.IsFiniteAmmo, gun.RechargeDelay) = (kind, false, 2.2f);
        // The function returns the same gun at each call. That works because each kit creates a
        // new RangedWeapon whenever it is built; one kept in a static field would be shared by
        // everybody who carries it.
        return Armoury.Gun(model, () => gun).Build();
    }

    /// <summary>
    /// Club or Stab decides how a thing is swung, not its WeaponNameList: Baton is a two-handed
    /// club in ShoppingBag and a one-handed stab in PolicePistol.
    /// </summary>
    static SceneObject Club(string model, WeaponNameList name, float damage, float delay)
        => Blade(model, name, damage, delay, 0.7f, MeleeWeapon.MeleeWeaponType.DoubleHand,
            MeleeAttackState.DoubleArmHit1, MeleeAttackState.DoubleArmHit2);

    static SceneObject Stab(string model, WeaponNameList name, float damage, float delay)
        => Blade(model, name, damage, delay, 0.5f, MeleeWeapon.MeleeWeaponType.Knife, MeleeAttackState.StabRight1, MeleeAttackState.StabRight2);

    /// <summary>
    /// The length goes to Armoury alone. How far a blow carries is Reach for clubs and knives
    /// alike, so a longer model does not hit from farther off.
    /// </summary>
    static SceneObject Blade(string model, WeaponNameList name, float damage, float delay, float length,
        MeleeWeapon.MeleeWeaponType type, params MeleeAttackState[] blows)
        => Armoury.Blade(model, length,
            () => new() { WeaponNameInList = name, MeleeType = type, Damage = damage, AttackDelay = delay, AttackDistance = Reach }, blows).Build();
}
