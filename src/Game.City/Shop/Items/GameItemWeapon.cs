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

    /// <summary>Nobody holds this one: it is there to be asked for its numbers.</summary>
    public Weapon Model => Weapon.Prototype.Get<Weapon>();

    public override void Init()
    {
        maxDamage = Math.Min(Math.Max(maxDamage, Model.Damage), DamageLimit);
        if (minAttackDelay == 0 || Model.AttackDelay < minAttackDelay) minAttackDelay = Model.AttackDelay;
    }

    public override bool SameParametrWithOther(object[] parametrs) => parametrs[0] == Weapon;
}
