/*
 * Builds the state machine of the arms layer, which starts at the spine. Free has no clip of its
 * own; beside it stand Charge and, for each row of Holds, a group with draw, aim, shoot and
 * reload. The group is chosen by RangedWeaponType, and its exits on a change of gun lead to Free,
 * so one gun gives way to another only by way of Free. CarryStates walks the same table for the
 * way he carries a gun.
 */
using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>The upper body while he aims, shoots and reloads, or gathers strength for a leap; the legs go on as they like.</summary>
static class ArmStates
{
    /// <summary>
    /// Hold is the tail of the clip names aim_, shoot_ and reload_. HeroClips throws while the
    /// graph is built if one of them is missing, so a new hold needs all three, "none" included.
    /// </summary>
    public static readonly (RangedWeaponType Gun, string Hold)[] Holds =
    [
        (RangedWeaponType.Pistol, "pistol"), (RangedWeaponType.Revolver, "pistol"),
        (RangedWeaponType.Shotgun, "shotgun"), (RangedWeaponType.SemiRiffle, "rifle"),
        (RangedWeaponType.AssaultRifle, "rifle"), (RangedWeaponType.Launcher, "shotgun"), (RangedWeaponType.Lasergun, "laser"),
        (RangedWeaponType.RocketLauncher, "launcher"), (RangedWeaponType.Minigun, "minigun"), (RangedWeaponType.FireEyes, "none"),
    ];

    const float RaisedAt = 0.04f;           // share of the clip after which the barrel points ahead

    public static void Add(Layer arms, HeroClips clips, Func<StateBehaviour> assistant)
    {
        arms.From = ["spine"];
        var free = arms.State("Free", null);
        var charge = arms.State("Charge", clips["jump_charge"]);
        free.To(charge, 0.12f).When("Charging");
        charge.To(free, 0.1f).Unless("Charging");
        foreach (var (gun, hold) in Holds)
        {
            var armed = arms.Group($"{gun}");
            var draw = armed.State($"Draw{gun}", clips.Round($"aim_{hold}"));
            var aim = armed.State($"Aim{gun}", clips.Round($"aim_{hold}"));
            var shoot = armed.State($"Shoot{gun}", clips.Round($"shoot_{hold}"));
            var reload = armed.State($"Reload{gun}", clips[$"reload_{hold}"]);
            shoot.SpeedBy = Parameter.Id("ShootSpeed");
            shoot.Behaviours.Add(assistant);
            // On entry ReloadPace writes clip length over RechargeDelay here: a 3 s clip and a 2 s
            // delay give speed 1.5.
            reload.SpeedBy = ReloadPace.Speed;
            reload.Behaviours.Add(static () => new ReloadPace());
            // Two transitions together say "not this gun"; Below and Above chained on one could
            // never both hold.
            armed.To(free, 0.1f).Below("RangedWeaponType", (int)gun);      // he has drawn another one
            armed.To(free, 0.1f).Above("RangedWeaponType", (int)gun);
            free.To(reload, 0.15f).When("RangedWeaponRecharge").Equal("RangedWeaponType", (int)gun);
            // Whenever this one's conditions hold, those of the way to aim below hold too, so the
            // narrower one comes first.
            free.To(draw, 0.06f).When("Strafe").When("RangedWeaponShoot").Equal("RangedWeaponType", (int)gun);
            free.To(aim, 0.15f).When("Strafe").Equal("RangedWeaponType", (int)gun);
            draw.To(shoot, 0.04f).After(RaisedAt);                          // also if he has let go by then
            aim.To(reload, 0.15f).When("RangedWeaponRecharge");
            aim.To(shoot, 0.04f).When("RangedWeaponShoot");
            aim.To(free, 0.25f).Unless("Strafe").After(0.2f);
            shoot.To(reload, 0.15f).When("RangedWeaponRecharge");
            shoot.To(aim, 0.12f).Unless("RangedWeaponShoot");
            reload.To(aim, 0.2f).Unless("RangedWeaponRecharge").After(0.95f);
        }
    }
}
