namespace Game.Character.Stats;

/// <summary>What the hero can become better at. The names are names in the save store.</summary>
public enum StatsList
{
    none = -1, Health, HealthRegeneration, Stamina, StaminaRegeneration, DrivingMaxSpeed, CarAcceleration, MeleeWeaponDamage, MeleeWeaponAttackSpeed,
    ScatterBullets, SpecialWeaponDamage, SpecialWeaponStaminaCost, SuperFlySpeedMult, SuperFlySprintStaminaCost, ExplosionDamageMult,
    ExplosionForceMult,
    BulletsDefence, EnergyDefence, ExplosionsDefence, SpecialStat1, SpecialStat2, SpecialStat3,
}
