using Game.Mission.Boss;

namespace RooftopRedline.Content;

/// <summary>
/// Whoever comes as a robot, four times as tough as a person and with guns that never run dry, had an old machine lying there before its first blow. So it
/// takes him for one of its own: his hits do no more than a person's, and it strikes harder.
/// </summary>
sealed class MachineToMachine(Defence usual) : Component
{
    public const string Warning = "It takes you for one of its own, and strikes more than twice as hard. Never stand still.";

    const float Harder = 2.5f;

    readonly Defence toughened = Toughened(usual);
    BossHitEntity health = null!;

    public static bool HasBegun => PlayerManager.Instance.Player.IsTransformer;

    protected override void Created() => health = Object.Get<BossHitEntity>();

    /// <summary>His four minutes may be over before the fight is.</summary>
    protected override void Frame() => health.Defence = HasBegun ? toughened : usual;

    static Defence Toughened(Defence usual)
    {
        var toughened = Defence.Copy(usual);
        foreach (var kind in Enum.GetValues<DamageType>())
            if (kind != DamageType.Instant) toughened.SetValue(kind, 1 - (1 - usual.GetValue(kind)) / HeroRobot.Toughness);
        return toughened;
    }

    public sealed class Blow : Smash
    {
        public override void Shot(float damageMul, BossManager? bossManager) => base.Shot(HasBegun ? damageMul * Harder : damageMul, bossManager);
    }
}
