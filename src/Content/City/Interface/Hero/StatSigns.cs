/*
 * Holds the tables that give each stat its sign and name and sort the stats into three groups, and
 * turns a stat's value into text. Words writes a value as a percentage unless its stat has a case
 * of its own: 1.2 reads "120%". Stray of shots is mirrored around 1, so that less of it reads as
 * more: 0.8 also gives "120%". A stat's entries in Icons, Groups and Words are tied together only
 * by its StatsList value.
 */
namespace RooftopRedline.Content;

/// <summary>How the hero's stats are called, and which of them share a page.</summary>
static class StatSigns
{
    /// <summary>
    /// A stat that is added here needs a place in Groups too, and a case in Words if a percentage
    /// doesn't suit it.
    /// </summary>
    public static readonly StatIconList Icons = new()
    {
        m_Details =
        [
            new("health", StatsList.Health, "Health", 0, 25),
            new("hospital", StatsList.HealthRegeneration, "Healing", 0, 0.4f),
            new("stamina", StatsList.Stamina, "Breath", 0, 18),
            new("race", StatsList.DrivingMaxSpeed, "Car's top speed", 0, 0.05f),
            new("gas", StatsList.CarAcceleration, "Car's pick-up", 0, 0.08f),
            new("fists", StatsList.MeleeWeaponDamage, "Strong arm", 0, 0.15f),
            new("bat", StatsList.MeleeWeaponAttackSpeed, "Quick hands", 0, 0.12f),
            new("aim", StatsList.ScatterBullets, "Steady aim", 0, 0),
            new("fly", StatsList.SuperFlySpeedMult, "Flight speed", 0, 0.08f),
            new("sprint", StatsList.SuperFlySprintStaminaCost, "Cost of air sprints", 0, 0),
            new("grenade", StatsList.ExplosionDamageMult, "Bigger blasts", 0, 0),
            new("launcher", StatsList.ExplosionForceMult, "Blasts throw farther", 0, 0),
            new("armour", StatsList.BulletsDefence, "Against bullets", 0, 0.12f),
            new("laser", StatsList.EnergyDefence, "Against lasers", 0, 0.1f),
            new("fire", StatsList.ExplosionsDefence, "Against blasts", 0, 0.1f),
        ],
    };

    /// <summary>A plain number, or a share of what is usual.</summary>
    public static string Words(StatsList stat, float value) => stat switch
    {
        StatsList.Health or StatsList.Stamina => $"{value:0}",
        StatsList.HealthRegeneration => $"{value:0.##}/s",
        StatsList.DrivingMaxSpeed => $"{value * CityCars.Notary.MaxSpeed:0} km/h",          // of a car as there are many
        StatsList.ScatterBullets => $"{(2 - value) * 100:0}%",          // it is how far shots stray, and a raise should read as one
        _ => $"{value * 100:0}%",
    };

    /// <summary>
    /// The fifteen stats of Icons each stand in exactly one group: six, five and four. Keep it so
    /// when you move one, or it would be listed twice or not at all.
    /// </summary>
    public static readonly List<UpgradeGroup> Groups =
    [
        new()
        {
            // A group borrows its sign from one of its stats, except Speed, whose "sprint" is that
            // of the air sprints' cost.
            m_Icon = "health", Name = "Body",
            m_Details =
            [
                StatsList.Health, StatsList.HealthRegeneration, StatsList.Stamina,
                StatsList.BulletsDefence, StatsList.EnergyDefence, StatsList.ExplosionsDefence,
            ],
        },
        new()
        {
            m_Icon = "fists", Name = "Fight",
            m_Details =
                [
                    StatsList.MeleeWeaponDamage, StatsList.MeleeWeaponAttackSpeed, StatsList.ScatterBullets,
                    StatsList.ExplosionDamageMult, StatsList.ExplosionForceMult,
                ],
        },
        new()
        {
            m_Icon = "sprint", Name = "Speed",
            m_Details = [StatsList.DrivingMaxSpeed, StatsList.CarAcceleration, StatsList.SuperFlySpeedMult, StatsList.SuperFlySprintStaminaCost],
        },
    ];
}
