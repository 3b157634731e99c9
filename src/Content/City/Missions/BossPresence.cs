using Game.Character.CameraEffects;
using Game.Mission.Boss;
using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>What one hears, sees and feels of a boss: it wakes up, treads, announces its blows, flinches and lies down.</summary>
sealed class BossPresence(BossPlan plan, MovingModel model) : Component
{
    const float SleepsFor = 1.7f;                       // seconds after the hero has come
    const float Between = 1.4f;                         // seconds between two cries
    const float Heard = 400;                            // metres: its voice fills the hall
    const float Felt = 30;                              // metres from which one feels its steps
    const float Awake = 3, Angry = 9;                   // how its eyes shine
    const float Slow = 20;                              // degrees a second from which it treads round

    readonly int turn = Parameter.Id(BossGraph.Turn), wake = Parameter.Id(BossGraph.Wake), hurt = Parameter.Id(BossGraph.Hurt);
    readonly Particles dust = Blasts.Dust();
    Sound step = null!, cry = null!;
    Animator animator = null!;
    BossShooting shooting = null!;
    BossHitEntity health = null!;
    BlowRing ring = null!;
    float heading;
    double quietUntil;

    protected override void Created()
    {
        (animator, shooting, health, ring) = (Object.Get<Animator>(), Object.Get<BossShooting>(),
            Object.Get<BossHitEntity>(), Object.FindBelow<BlowRing>()!);
        (step, cry) = (SoundKit.Any(plan.Voice + "_step"), SoundKit.Any(plan.Voice + "_hurt"));
        Object.Add(new SceneObject("Dust", angles: VehicleDamage.Upwards) { dust });
        model.Shine(plan.Eyes, 0);
    }

    protected override void Started()
    {
        heading = Transform.Angles.Y;
        health.DamageEvent += (_, _) => Flinch();
        health.DiedEvent += LieDown;
        After(SleepsFor, WakeUp);
    }

    void WakeUp()
    {
        if (health.IsDead) return;
        animator.Set(wake, true);
        model.Shine(plan.Eyes, Awake);
        Say("wake");
    }

    protected override void Frame()
    {
        if (Clock.FrameTime <= 0) return;
        float now = Transform.Angles.Y, pace = Angles.Between(heading, now) / Clock.FrameTime;
        heading = now;
        animator.Follow(turn, Math.Clamp(pace / Slow, -1, 1), 0.15f, Clock.FrameTime);
    }

    // ---- called by its clips -------------------------------------------------------------------------------------------

    /// <summary>The sound with the clip's name holds what announces the blow, and the blow.</summary>
    public void StartAction()
    {
        var weapon = (Smash)shooting.weapons[shooting.m_WeaponIndex];
        var blow = plan.weapons[shooting.m_WeaponIndex];
        PlaySound(blow.weaponAnimationClip);
        model.Shine(plan.Eyes, Angry);
        if (weapon.m_ShotPrefab.Prototype.Find<SmashShot>() is { } blast) ring.Announce(weapon.m_ShotPosition, blast.m_ExplosionRadius, blow.Action);
    }

    public void EndAction() => model.Shine(plan.Eyes, Awake);

    public void Tread()
    {
        PointSoundManager.Instance?.PlaySoundAtPoint(Transform.Position, step);
        dust.Emit(5);
        Shake(0.1f);
    }

    void Shake(float height)
    {
        float near = 1 - Vector3.Distance(PlayerInteractionsManager.Instance.GetPlayerPosition(), Transform.Position) / Felt;
        if (near <= 0 || EffectManager.Instance?.Create<Stomp>() is not { } shake) return;
        (shake.Length, shake.FadeIn, shake.FadeOut) = (0.45f, 0.03f, 0.3f);
        (shake.Mass, shake.Distance, shake.Strength, shake.Damping) = (1, -height * near, 420, 11);
        shake.Play();
    }

    // ---- hurt ----------------------------------------------------------------------------------------------------------

    void Flinch()
    {
        if (health.IsDead || Clock.GameTime < quietUntil) return;
        quietUntil = Clock.GameTime + Between;
        animator.Set(hurt, true);
        PointSoundManager.Instance?.PlaySoundAtPoint(Transform.Position, cry);
    }

    /// <summary>What lies there is flatter than what stood, so nobody bumps into the air above it.</summary>
    void LieDown()
    {
        ring.Forget();
        model.Shine(plan.Eyes, 0);
        Say("death");
        for (int i = 0; i < Object.Components.Count; i++)
            if (Object.Components[i] is Collider collider) collider.IsOn = false;
        After(1.5f, () =>
        {
            dust.Emit(40);
            Shake(0.4f);
        });
    }

    void Say(string what) => PlaySound($"{plan.Voice}_{what}");

    void PlaySound(string name) => World.Audio.Play(SoundKit.Any(name), Transform.Position, range: Heard);
}
