namespace Game.Weapons;

/// <summary>Fists, blades, bats. The animation strikes; for a part of each blow a volume is open that hurts whom it touches.</summary>
public sealed class MeleeWeapon : Weapon
{
    public enum MeleeWeaponType { Hand, Knife, DoubleHand, BattleAxe }

    /// <summary>One blow.</summary>
    public sealed class MeleeAnim
    {
        public MeleeAttackState AnimationState;
        public required MeleeDamageTrigger DamageTrigger;
        public float AnimationLength = 1;       // seconds; the blow hurts from a fifth of it to its end
        public Sound? Sound;                    // if it has one of its own
    }

    const int AlarmRange = 5;                   // metres

    public MeleeWeaponType MeleeType;
    public MeleeAnim[] MeleeAnimations = [];

    float[] animationsLength = [];              // as authored
    float baseDelay;
    float meleeWeaponPlayerAttackSpeed = 1;

    protected override void Created()
    {
        base.Created();
        Archetype = WeaponArchetype.Melee;
        InitUpgrades();
    }

    /// <summary>What faster blows are measured by.</summary>
    public void InitUpgrades()
    {
        baseDelay = AttackDelay;
        animationsLength = [.. MeleeAnimations.Select(static blow => blow.AnimationLength)];
        foreach (var blow in MeleeAnimations) blow.DamageTrigger.Init(this);
    }

    public override void Init()
    {
        base.Init();
        if (WeaponOwner is Player player) UpdateStats(player);
        DamageTriggerActivator(true);
    }

    public override void DeInit() => DamageTriggerActivator(false);

    public void DamageTriggerActivator(bool activate)
    {
        foreach (var blow in MeleeAnimations)
        {
            blow.DamageTrigger.SetAttackStatus(false);
            blow.DamageTrigger.Object.IsOn = activate;
        }
    }

    /// <summary>The blow to play now, by chance.</summary>
    public MeleeAttackState GetMeleeAttackState()
    {
        if (IsOnCooldown) return MeleeAttackState.Idle;
        return MeleeAnimations.Length == 0 ? MeleeAttackState.None : World.Random.Pick(MeleeAnimations).AnimationState;
    }

    /// <summary>The animation has begun with this blow.</summary>
    public void MeleeAttack(int attackState)
    {
        if (!IsActive) return;
        foreach (var blow in MeleeAnimations)
        {
            if ((int)blow.AnimationState != attackState) continue;
            lastAttackTime = Clock.GameTime;
            SoundAttack = blow.Sound ?? SoundAttack;
            StartRoutine(TriggerController(blow.DamageTrigger, blow.AnimationLength / 5, true));
            StartRoutine(TriggerController(blow.DamageTrigger, blow.AnimationLength, false));
            PerformAttackEvent.Raise(this);
        }
    }

    static IEnumerator<Wait> TriggerController(MeleeDamageTrigger trigger, float timer, bool status)
    {
        yield return Wait.Seconds(timer);
        trigger.SetAttackStatus(status);
    }

    /// <summary>Whoever is struck himself strikes nobody with the blow that he had begun.</summary>
    public void BreakOff()
    {
        StopRoutines();
        foreach (var blow in MeleeAnimations) blow.DamageTrigger.SetAttackStatus(false);
    }

    public void SetDamage(float newDamage) => Damage = newDamage;

    /// <summary>People who hear him fight look who it is.</summary>
    public void HitAlarm()
    {
        if (WeaponOwner is Player hero) EntityManager.Instance.OverallAlarm(hero, null, Transform.Position, AlarmRange);
    }

    /// <summary>Faster blows follow each other sooner, and their volumes keep pace.</summary>
    public void UpdateDelay(float attackSpeed)
    {
        if (baseDelay == 0) return;             // it hasn't been in anybody's hand yet
        meleeWeaponPlayerAttackSpeed = attackSpeed;
        AttackDelay = baseDelay / attackSpeed;
        for (int i = 0; i < animationsLength.Length; i++) MeleeAnimations[i].AnimationLength = animationsLength[i] / attackSpeed;
    }

    /// <summary>He only ever becomes faster.</summary>
    public void UpdateStats(Player player)
    {
        float speed = player.stats.GetPlayerStat(StatsList.MeleeWeaponAttackSpeed);
        if (speed > meleeWeaponPlayerAttackSpeed) UpdateDelay(speed);
    }

    // Its blows come from the animation alone.
    public override void Attack(HitEntity? owner) { }
    public override void Attack(HitEntity? owner, Vector3 direction) { }
    public override void Attack(HitEntity? owner, HitEntity? victim) { }
}
