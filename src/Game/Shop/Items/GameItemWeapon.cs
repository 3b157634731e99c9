namespace Game.Items;

/// <summary>A weapon that the hero can own.</summary>
public sealed class GameItemWeapon : GameItem
{
    public const float DamageLimit = 300;

    public required Template Weapon;

    static readonly PerWorld<float> strongest = new(), fastest = new();

    /// <summary>Of all weapons that are sold; the shop's bars end there.</summary>
    public static float maxDamage { get => strongest.Value; private set => strongest.Value = value; }
    public static float minAttackDelay { get => fastest.Value; private set => fastest.Value = value; }

    public override void Init()
    {
        var weapon = Weapon.Prototype.Get<Weapon>();
        maxDamage = Math.Min(Math.Max(maxDamage, weapon.Damage), DamageLimit);
        if (minAttackDelay == 0 || weapon.AttackDelay < minAttackDelay) minAttackDelay = weapon.AttackDelay;
    }

    public override bool SameParametrWithOther(object[] parametrs) => parametrs[0] == Weapon;
}
