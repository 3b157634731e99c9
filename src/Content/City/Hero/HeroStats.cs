/*
 * Holds the table of the hero's stats and turns it into a StatsManager. Each call of Build makes a
 * new manager, so heroes of different toughness can stand side by side; SpareRaises also reads the
 * rows to learn how far a stat can rise.
 */
namespace RooftopRedline.Content;

/// <summary>What the hero can do at first, and after each raise. One costs a whole level, so it has to be felt: few large steps, not many small ones.</summary>
static class HeroStats
{
    /// <summary>
    /// The place in a row is the number of raises: Health starts at 100 and has 180 after four. The
    /// last place is the highest raise, so six values allow five. The stats at the end stay at 1
    /// however often they are raised.
    /// </summary>
    static readonly (StatsList Stat, float[] Values)[] rows =
    [
        (StatsList.Health, [100, 120, 140, 160, 180, 200]),
        (StatsList.HealthRegeneration, [1, 1.25f, 1.5f, 1.75f, 2]),
        (StatsList.Stamina, [100, 120, 140, 160, 180, 200]),
        (StatsList.DrivingMaxSpeed, [1, 1.1f, 1.2f]),
        (StatsList.CarAcceleration, [1, 1.15f, 1.3f]),
        (StatsList.MeleeWeaponDamage, [1, 1.15f, 1.3f, 1.45f, 1.6f, 1.8f]),
        (StatsList.MeleeWeaponAttackSpeed, [1, 1.12f, 1.24f, 1.35f]),
        (StatsList.ScatterBullets, [1, 0.85f, 0.72f, 0.6f, 0.5f]),
        (StatsList.SuperFlySpeedMult, [1, 1.11f, 1.22f, 1.32f]),
        (StatsList.SuperFlySprintStaminaCost, [0.4f, 0.33f, 0.26f, 0.2f]),
        (StatsList.ExplosionDamageMult, [1, 1.15f, 1.3f, 1.45f, 1.6f]),
        (StatsList.ExplosionForceMult, [1, 1.25f, 1.5f]),
        (StatsList.BulletsDefence, [0, 0.1f, 0.18f, 0.25f]),
        (StatsList.EnergyDefence, [0, 0.1f, 0.2f, 0.3f]),
        (StatsList.ExplosionsDefence, [0, 0.1f, 0.2f, 0.3f]),
        .. from stat in (StatsList[])[StatsList.StaminaRegeneration, StatsList.SpecialWeaponDamage, StatsList.SpecialWeaponStaminaCost,
            StatsList.SpecialStat1, StatsList.SpecialStat2, StatsList.SpecialStat3]
           select (stat, (float[])[1, 1, 1, 1, 1, 1]),
    ];

    /// <param name="toughness">Times the usual hero's health.</param>
    public static StatsManager Build(float toughness = 1)
    {
        var stats = new StatsManager();
        // Toughness touches Health alone: 5 turns 100 to 200 into 500 to 1000. Those values go
        // into a new array, so the table keeps its own; the other rows pass on the table's arrays.
        foreach (var (stat, values) in rows)
            stats.upgradeValues.Add(new()
            {
                name = stat.ToString(), stat = stat, values = stat == StatsList.Health ? [.. values.Select(value => value * toughness)] : values,
            });
        return stats;
    }
}
