namespace Game.Weapons;

/// <summary>Where its rays go, and what they do there.</summary>
public partial class RangedWeapon
{
    int Rays => RangedWeaponType == RangedWeaponType.Shotgun ? ShotgunBulletsCount : 1;

    public override void Attack(HitEntity? owner)
    {
        if (!PrepareAttack() || TargetManager.Instance is not { } targets) return;
        for (int ray = 0; ray < Rays; ray++)
        {
            var result = targets.ShootFromCamera(owner!, GetScatterVector(), out var direction, AttackDistance, this, humanoidShoot: true);
            Finish(result, owner, direction);
        }
    }

    public override void Attack(HitEntity? owner, Vector3 direction)
    {
        if (!PrepareAttack() || TargetManager.Instance is not { } targets) return;
        for (int ray = 0; ray < Rays; ray++)
        {
            var way = direction + GetScatterVector();
            var result = Muzzle != null ? targets.ShootFromAt(owner, Muzzle.Position, way.Normalized, AttackDistance)
                : targets.ShootAt(owner!, way, AttackDistance);
            Finish(result, owner, way);
        }
    }

    public override void Attack(HitEntity? owner, HitEntity? victim)
    {
        if (!victim.IsAlive) return;
        var goal = victim.Transform.Position;
        Attack(owner, Muzzle != null ? (goal + victim.NPCShootVectorOffset - Muzzle.Position).Normalized : goal - owner!.Transform.Position);
    }

    void Finish(CastResult result, HitEntity? owner, Vector3 direction)
    {
        var (victim, place) = (result.HitEntity, result.HitPosition);       // somebody who is struck may cast, too, and overwrite it
        if (result.TargetType == TargetType.Enemy && victim != null)
        {
            InflictDamageEvent?.Invoke(this, owner, victim, place, result.HitVector, DefenceIgnorence);
            PlayHitSound(place);
        }
        else if (victim == null) SparksSFX.Instance?.Emit(place);
        // the ray itself began at his shoulder
        if (Muzzle != null) MakeShootTrace((place - Muzzle.Position).Normalized, Vector3.Distance(place, Muzzle.Position));
        (LastHitDirectionVector, LastHitPosition) = (direction, place);
        AfterAttackEvent.Raise(this);
        OnShootAlarm(owner, victim);
    }

    public void MakeShootTrace(Vector3 direction, float traceLength)
    {
        if (Tracer && Muzzle != null) WeaponManager.Instance?.StartTraceSfx(Muzzle, direction, traceLength);
    }

    /// <summary>A sideways share of the shot's length. Most shots go near the middle.</summary>
    public Vector3 GetScatterVector()
    {
        if (ScatterAngle == 0) return Vector3.Zero;
        float share = World.Random.Between(0, 1), angle = World.Random.Between(0, MathF.Tau);
        float radius = share * share * maxScatterRadius * (player?.stats.GetPlayerStat(StatsList.ScatterBullets) ?? 1);
        var axes = Muzzle ?? (WeaponOwner ?? (Component)this).Transform;
        return axes.Up * (radius * MathF.Sin(angle)) + axes.Right * (radius * MathF.Cos(angle));
    }

    public Vector3 ScatterVector => GetScatterVector();

    /// <summary>Nothing to switch: it is always taken from the muzzle where there is one.</summary>
    public void SetScatterCalculateFromMuzzle() { }

    /// <summary>People who hear the hero shoot look who it is. Whoever sits in a machine is out of their reach, but not of the police's.</summary>
    public void OnShootAlarm(HitEntity? owner, HitEntity? victim)
    {
        if (ShootAlarmRange <= 0) return;
        if (WeaponOwner is Player shooter)
        {
            FactionsManager.Instance.Shoots(victim);
            if (TrafficManager.InstanceExists) TrafficManager.Instance.Frighten(shooter, ShootAlarmRange);
        }
        if (player == null || owner == null) return;
        EntityManager.Instance.OverallAlarm(WeaponOwner, victim, (Muzzle ?? Transform).Position, ShootAlarmRange);
    }
}
