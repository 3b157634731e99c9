using Game.Mission.Boss;

namespace Game.Character.CharacterController;

/// <summary>Whom he strikes.</summary>
public sealed partial class Player
{
    const float ArmsReach = 3.2f;                   // metres, with a step
    const float Ahead = 0.6f;                       // cosine of the angle to whom he looks at
    const float Blow = 0.45f;                       // seconds; he turns and steps to whom he strikes though the button was only tapped
    const float LooksEvery = 0.1f;                  // seconds, for whom he would strike: that goes through everybody
    const float Close = 1.1f, LungeSpeed = 4;       // metres; metres per second, for the step that brings him there

    readonly Collider[] around = new Collider[16];
    HitEntity? lastOpponent;
    double looksAgain;

    /// <summary>Whom his next blow would reach; the crosshair marks him.</summary>
    public HitEntity? Opponent
    {
        get
        {
            if (WeaponController.CurrentWeapon is not MeleeWeapon) return null;
            if (Clock.GameTime >= looksAgain)
                (lastOpponent, looksAgain) = (FindOpponent(LookVector.Level.Normalized), Clock.GameTime + LooksEvery);
            return lastOpponent is { IsAlive: true, IsDead: false, Object.IsOn: true } ? lastOpponent : null;
        }
    }

    bool IsStriking => WeaponController.CurrentWeapon is MeleeWeapon blade && Clock.GameTime < blade.lastAttackTime + Blow;

    /// <summary>Where he looks, or to whom his blow shall go.</summary>
    Vector3 ChooseLook()
    {
        animController.Lunge = Vector3.Zero;
        if (!attackState.Aim || Opponent is not { } opponent) return LookVector;
        var way = (opponent.Transform.Position - Transform.Position).Level;
        if (way.Length() > Close && opponent is not BossHitEntity) animController.Lunge = way.Normalized * LungeSpeed;
        return way.Normalized;
    }

    /// <summary>The nearest before him, whoever that is, or else somebody who fights beside him or behind his back.</summary>
    HitEntity? FindOpponent(Vector3 look)
    {
        (HitEntity? best, float nearest) = (IsAtBoss() ? BossHitEntity.Present : null, 2 * ArmsReach);
        foreach (var npc in EntityManager.Instance.FindAllClosestNPCs(Transform.Position, ArmsReach, onPlayerSignlineOnly: false))
        {
            var way = (npc.Transform.Position - Transform.Position).Level;
            bool isAhead = Vector3.Dot(way.Normalized, look) > Ahead;
            if (!isAhead && npc.BaseNPC.CurrentControllerType != NPCControllerType.Smart) continue;
            float distance = way.Length() + (isAhead ? 0 : ArmsReach);
            if (distance < nearest) (best, nearest) = (npc, distance);
        }
        return best;
    }

    /// <summary>It is as large as a van, so its middle says little.</summary>
    bool IsAtBoss()
    {
        if (BossHitEntity.Present is not { IsDead: false } boss) return false;
        int count = World.Physics.Queries.Overlap(Transform.Position + Vector3.UnitY, ArmsReach, around, Layers.Mask(Layers.BigDynamic));
        foreach (var part in around.AsSpan(0, count))
            if (part.Object == boss.Object) return true;
        return false;
    }
}
