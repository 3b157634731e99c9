/*
 * Builds guns and blades as templates, each from a model name and a factory that sets the weapon's
 * figures. Gun and Blade complete the weapon that the factory returns with icon, sounds, model and
 * moves, while Shown rebuilds only the look from the same model. Blade and Fists both go through
 * Strike, which ties the blows to one volume that hurts. Arm gives a hero his bare fists and one
 * place in the right hand, which his other slots share.
 */
using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>How weapons are put together, and how the hero carries them.</summary>
public static class Armoury
{
    /// <summary>
    /// Fists makes one MeleeAnim of each entry and gives the leg's sound to HighKickRight1 alone,
    /// so another kick added here would sound like a fist.
    /// </summary>
    public static readonly IReadOnlyList<MeleeAttackState> Punches =
        [
            MeleeAttackState.PunchLeft1, MeleeAttackState.PunchLeft2,
            MeleeAttackState.PunchRight1, MeleeAttackState.PunchRight2, MeleeAttackState.HighKickRight1,
        ];

    /// <summary>The muzzle and the place of the left hand are marked in the model, and its sounds bear its name.</summary>
    public static Template Gun(string model, Func<RangedWeapon> make) => new(model, () =>
    {
        // Called inside the factory, so each object built has a weapon of its own; what is set
        // below replaces whatever make gave for it.
        var gun = make();
        // The sound of the shot goes before the type: a pistol shows "pistol" with
        // ShotSFXType.Gun, but "laser" with any other.
        gun.image = gun.ShotSfx == ShotSFXType.Gun ? SignOf(gun.RangedWeaponType) : "laser";
        gun.AimOffset = Grips.AimOffset(gun.RangedWeaponType);
        (gun.SoundAttack, gun.RechargeSound) = (Sound(model, "shot"), Sound(model, "reload"));
        (gun.SoundHit, gun.Tracer) = (Sound(gun.WeaponDamageType == DamageType.Energy ? "Energy" : "Bullet", "hit"), gun.ShotSfx == ShotSFXType.Gun);
        var mesh = World.Current.Assets.Get<Mesh>($"Weapons/{model}");
        // A model without a mark called "Muzzle" stops the build here with an exception.
        var made = new SceneObject(model)
        {
            gun,
            new MovingModel(mesh),
            new SceneObject("Muzzle", position: mesh.PlaceOf("Muzzle") ?? throw new InvalidOperationException($"{model} has no muzzle.")),
        };
        // A kind that has a left wrist in Grips needs a model with a "LeftHand" mark, since Handle
        // reads it without a check and throws if there is none.
        if (Grips.LeftWrist(gun.RangedWeaponType) is { } wrist) made.Add(Handle(mesh, wrist));
        Combos.Teach(made, length: 0.2f);
        if (gun is MinigunRangedWeapon minigun)
        {
            // A missing "Spin" mark puts the barrels at the model's origin instead of failing. The
            // quarter turn about X lays the Y axis of "Axis" along the gun's Z, and that is the
            // axis the barrels are given to turn around.
            SceneObject barrels = new("Spin", position: mesh.PlaceOf("Spin") ?? Vector3.Zero), ahead = new("Axis", angles: new(90, 0, 0));
            made.Add(barrels);
            made.Add(ahead);
            (minigun.RotatedObject, minigun.RotationAxisY) = (barrels, ahead.Transform);
            // It looks for the minigun on its own object, so it has to be added to the one that
            // holds the gun.
            made.Add(new BarrelMotor());
        }
        // Any scatter angle but zero gives the beam the same 0.2; the angle itself is not passed
        // on.
        if (gun.ShotSfx != ShotSFXType.Gun)
            made.Add(new LaserTracer { LaserPrefab = Beams.Of(gun.ShotSfx), LaserScatter = gun.ScatterAngle == 0 ? 0 : 0.2f });
        return made;
    });

    /// <summary>Where the left hand goes, or its wrist.</summary>
    static SceneObject Handle(Mesh mesh, Vector3 wrist)
        => new("LeftHand", position: mesh.PlaceOf("LeftHand")!.Value + wrist) { new IKanimations.IKPointOnGun() };

    /// <summary>The look of a weapon, and what the left hand closes around, for those who only show it.</summary>
    public static Template Shown(Template weapon) => new(weapon.Name, () =>
    {
        // The template's name doubles as the model's name, which holds for whatever Gun and Blade
        // make.
        var mesh = World.Current.Assets.Get<Mesh>($"Weapons/{weapon.Name}");
        var shown = new SceneObject("Shown") { new MovingModel(mesh) { KeepsDetail = true } };
        // Melee weapons and miniguns fail the pattern; other guns count only if Grips knows a left
        // wrist for their kind.
        bool isHeldByBoth = weapon.Prototype.Get<Weapon>() is RangedWeapon { RangedWeaponType: not RangedWeaponType.Minigun and var kind }
            && Grips.LeftWrist(kind) != null;
        // Zero leaves the mark where the hand itself closes, whereas Gun shifts it to the wrist.
        if (isHeldByBoth) shown.Add(Handle(mesh, Vector3.Zero));
        return shown;
    });

    /// <summary>
    /// Mind the two launchers: Launcher gives "grenade" and RocketLauncher gives "launcher". A kind
    /// not listed gets "rifle".
    /// </summary>
    static string SignOf(RangedWeaponType kind) => kind switch
    {
        RangedWeaponType.Pistol or RangedWeaponType.Revolver => "pistol",
        RangedWeaponType.Shotgun => "shotgun",
        RangedWeaponType.Minigun => "minigun",
        RangedWeaponType.Launcher => "grenade",
        RangedWeaponType.RocketLauncher => "launcher",
        _ => "rifle",
    };

    /// <summary>Its whole length hurts, a little beyond what one sees.</summary>
    public static Template Blade(string model, float length, Func<MeleeWeapon> make, params MeleeAttackState[] blows) => new(model, () =>
    {
        var blade = make();
        // AttackDistance sizes the volume too: 1.5 gives a capsule of 1.5 centred at 0.75, and 0.9
        // for Combos.
        float reach = blade.AttackDistance;
        blade.image = blade.MeleeType == MeleeWeapon.MeleeWeaponType.Knife ? "knife" : "bat";
        (blade.SoundAttack, blade.SoundHit) = (Sound(model, "swing"), Sound(model, "hit"));
        // Strike stands first in the list because it assigns the volume that the last entry adds.
        var made = new SceneObject(model)
        {
            Strike(blade, blows, length, new CapsuleCollider(0.35f, reach) { Centre = new(0, reach / 2, 0), IsTrigger = true }, out var volume),
            new MovingModel($"Weapons/{model}"),
            volume,
        };
        Combos.Teach(made, reach * 0.6f);
        return made;
    });

    /// <summary>
    /// The caller must add the volume to an object of its own, or the blows have nothing to hit
    /// with.
    /// </summary>
    static MeleeWeapon Strike(MeleeWeapon weapon, IReadOnlyList<MeleeAttackState> blows, float length, Collider reach, out SceneObject volume)
    {
        var trigger = new MeleeDamageTrigger { DamageTrigger = reach };
        // Only Energy survives from what the maker chose; any other damage type becomes MeleeHit.
        weapon.WeaponDamageType = weapon.WeaponDamageType == DamageType.Energy ? DamageType.Energy : DamageType.MeleeHit;
        (weapon.Archetype, weapon.AmmoType) = (WeaponArchetype.Melee, AmmoTypes.None);
        // All blows share one length and one trigger, so they differ only in the animation.
        weapon.MeleeAnimations = [.. from blow in blows select new MeleeWeapon.MeleeAnim
        {
            AnimationState = blow, AnimationLength = length, DamageTrigger = trigger,
        }];
        volume = new SceneObject("Reach", layer: Layers.BodySensor) { reach, trigger };
        return weapon;
    }

    /// <summary>Whatever stands before him within an arm's length.</summary>
    static SceneObject Fists() => Fists(12, 0.55f, reach: 1.6f);

    /// <summary>Whoever keeps more distance reaches further.</summary>
    public static SceneObject Fists(float damage, float delay, float reach)
    {
        var fists = new MeleeWeapon
        {
            Name = "Fists", image = "fists", Type = WeaponTypes.None, AmmoType = AmmoTypes.None, Damage = damage, AttackDelay = delay,
            SoundHit = Sound("punch_1"),
        };
        // With a reach of 1.6 the centre lies 0.9 ahead, so the box runs from 0.1 to 1.7 before
        // him, and from 0.6 to 1.8 in height.
        var striking = Strike(fists, Punches, 0.5f, new BoxCollider(0.9f, 1.2f, reach) { Centre = new(0, 1.2f, 0.1f + reach / 2), IsTrigger = true },
            out var volume);
        foreach (var blow in fists.MeleeAnimations)
            blow.Sound = Sound(blow.AnimationState == MeleeAttackState.HighKickRight1 ? "swing_leg_1" : "swing_fist_1");
        return new SceneObject("Fists", isOn: false) { striking, volume };
    }

    /// <summary>Gives a hero his fists, and slots that hold what he buys and finds in his right hand.</summary>
    public static void Arm(SceneObject hero, SceneObject bones, Skeleton skeleton)
    {
        // The fists go on the hero himself and not on the hand, because their box is measured from
        // his feet.
        var fists = Fists();
        var hand = Fist(skeleton);
        hero.Add(fists);
        bones.Bone("hand.R").Add(hand);
        var controller = hero.Get<WeaponController>();
        controller.AudioSource = new SoundSource { Range = 90 };
        hand.Add(controller.AudioSource);
        // Fists are the one slot with a ready instance; the others share a single placeholder, so
        // what they hold sits in the hand in the same way.
        controller.WeaponSet.Slots =
        [
            new() { WeaponSlotType = WeaponSlotTypes.None, WeaponInstance = fists.Get<MeleeWeapon>() },
            new() { WeaponSlotType = WeaponSlotTypes.Melee, Placeholder = hand },
            new() { WeaponSlotType = WeaponSlotTypes.Additional, Placeholder = hand },
            new() { WeaponSlotType = WeaponSlotTypes.Main, Placeholder = hand },
            new() { WeaponSlotType = WeaponSlotTypes.Heavy, Placeholder = hand },
            new() { WeaponSlotType = WeaponSlotTypes.Universal, Placeholder = hand },
            new() { WeaponSlotType = WeaponSlotTypes.Universal, Placeholder = hand },
        ];
    }

    /// <summary>In the closed hand: ahead is where the fingers point, up where the thumb does.</summary>
    public static SceneObject Fist(Skeleton skeleton, string bone = "hand.R")
    {
        var rest = new Pose(skeleton);
        int hand = skeleton.Find(bone);
        var (wrist, turn) = rest.Seen(hand);
        // From the forearm's joint to the wrist, carried on: the hand is taken to be straight in
        // the rest pose.
        var fingers = (wrist - rest.Seen(skeleton.Parents[hand]).Place).Normalized;
        // Z without its share along the fingers, which leaves a right angle. Fingers (0.6, 0, 0.8)
        // give (-0.48, 0, 0.36), normalized to (-0.8, 0, 0.6). Fingers straight along Z would
        // leave nothing to normalize.
        var thumb = (Vector3.UnitZ - fingers * fingers.Z).Normalized;
        var palm = Vector3.Cross(fingers, thumb);
        // A palm that points away from the body's middle is turned round, so the same code serves
        // either hand.
        if (palm.X * wrist.X > 0) palm = -palm;
        // Undoes the hand's own turn, since the directions above are the skeleton's and the
        // placeholder is set within the bone.
        var back = Quaternion.Conjugate(turn);
        var placeholder = new SceneObject("WeaponsPlaceholder");
        placeholder.Transform.PlaceLocally(Vector3.Transform(fingers * 0.075f + palm * 0.03f, back), back * Rotations.Looking(fingers, thumb)!.Value);
        return placeholder;
    }

    /// <summary>None for what makes none: a gun that is never loaded.</summary>
    static Sound? Sound(string weapon, string what) => World.Current.Assets.Find<Sound>($"Weapons/{weapon}_{what}");

    /// <summary>
    /// For sounds that have to exist; the overload above may return null.
    /// </summary>
    static Sound Sound(string name) => World.Current.Assets.Get<Sound>($"Sounds/{name}");
}
