namespace Game.Weapons;

/// <summary>A weapon has struck somebody. Whoever holds it decides how much that hurts.</summary>
public delegate void DamageEvent(Weapon weapon, HitEntity? owner, HitEntity victim, Vector3 hitPos, Vector3 hitVector, float defenceReduction);
