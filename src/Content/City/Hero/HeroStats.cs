namespace RooftopRedline.Content;

/// <summary>What the hero can do at first, and after each of five raises.</summary>
static class HeroStats
{
    static readonly (StatsList Stat, float[] Values)[] rows =
    [
        (StatsList.Health, [100, 115, 130, 150, 175, 200]),
        (StatsList.HealthRegeneration, [1, 1.2f, 1.4f, 1.6f, 1.8f, 2]),
        (StatsList.Stamina, [100, 115, 130, 150, 175, 200]),
        (StatsList.DrivingMaxSpeed, [1, 1.03f, 1.06f, 1.1f, 1.14f, 1.18f]),
        (StatsList.CarAcceleration, [1, 1.05f, 1.1f, 1.16f, 1.23f, 1.3f]),
        (StatsList.MeleeWeaponDamage, [1, 1.12f, 1.25f, 1.4f, 1.6f, 1.8f]),
        (StatsList.MeleeWeaponAttackSpeed, [1, 1.06f, 1.12f, 1.19f, 1.27f, 1.35f]),
        (StatsList.ScatterBullets, [1, 0.9f, 0.8f, 0.7f, 0.6f, 0.5f]),
        (StatsList.SuperFlySpeedMult, [1, 1.06f, 1.12f, 1.18f, 1.25f, 1.32f]),
        (StatsList.SuperFlySprintStaminaCost, [0.4f, 0.36f, 0.32f, 0.28f, 0.24f, 0.2f]),
        (StatsList.ExplosionDamageMult, [1, 1.1f, 1.2f, 1.32f, 1.45f, 1.6f]),
        (StatsList.ExplosionForceMult, [1, 1.1f, 1.2f, 1.3f, 1.4f, 1.5f]),
        (StatsList.BulletsDefence, [0, 0.04f, 0.08f, 0.13f, 0.19f, 0.25f]),
        (StatsList.EnergyDefence, [0, 0.05f, 0.1f, 0.16f, 0.23f, 0.3f]),
        (StatsList.ExplosionsDefence, [0, 0.05f, 0.1f, 0.16f, 0.23f, 0.3f]),
        .. from stat in (StatsList[])[StatsList.StaminaRegeneration, StatsList.SpecialWeaponDamage, StatsList.SpecialWeaponStaminaCost,
            StatsList.SpecialStat1, StatsList.SpecialStat2, StatsList.SpecialStat3]
           select (stat, (float[])[1, 1, 1, 1, 1, 1]),
    ];

    /// <param name="toughness">Times the usual hero's health.</param>
    public static StatsManager Build(float toughness = 1)
    {
        var stats = new StatsManager();
        foreach (var (stat, values) in rows)
            stats.upgradeValues.Add(new()
            {
                name = stat.ToString(), stat = stat, values = stat == StatsList.Health ? [.. values.Select(value => value * toughness)] : values,
            });
        return stats;
    }
}
