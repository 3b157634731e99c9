using Game.Mission.Boss;

namespace Game.Character.CharacterController;

/// <summary>Whom he strikes.</summary>
public sealed partial class Player
{
    const float ArmsReach = 3.2f, TwoSteps = 1.6f;  // metres, the first with a step
    const float Turn = 1;                           // metres that he would sooner go ahead than turn round
    const float Ahead = 0.6f, Singled = 0.92f;      // cosines of the angle to whom he looks at, and to a passer-by whom he means all the same
    const float Beside = 0.1f;                      // the same to whoever beats him while he takes aim at nobody else
    const double InHeat = 2.5;                      // seconds after his last foe in which he means no passer-by
    const float Blow = 0.45f;                       // seconds; he turns and steps to whom he strikes though the button was only tapped
    const float LooksEvery = 0.1f;                  // seconds, for whom he would strike: that goes through everybody
    const float Close = 1.1f, LungeSpeed = 4;       // metres; metres per second, for the step that brings him there
    const float Charge = 12, ChargeAtBoss = 30;     // metres that he runs to strike somebody, or an old machine

    readonly Collider[] around = new Collider[16];
    HitEntity? lastOpponent;
    bool isFromHip;
    double looksAgain, lastFoe = double.NegativeInfinity;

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

    /// <summary>He holds his gun up, also by the key for a shot alone if that is held.</summary>
    public bool TakesAim { get; private set; }

    /// <summary>The player holds the key for it, and means what is under the crosshair. Otherwise he shoots from the hip.</summary>
    public bool Points => TakesAim && !isFromHip;

    /// <summary>Who beats him though he has a gun in his hand: at arm's length nobody misses. Whoever takes aim means what is before him.</summary>
    public HitEntity? Assailant
    {
        get
        {
            if (WeaponController.CurrentWeapon is not RangedWeapon) return null;
            if (Clock.GameTime >= looksAgain) (lastOpponent, looksAgain) = (FindAssailant(), Clock.GameTime + LooksEvery);
            if (lastOpponent is not { IsAlive: true, IsDead: false, Object.IsOn: true } close) return null;
            var way = (close.Transform.Position - Transform.Position).Level.Normalized;
            return !Points || Vector3.Dot(way, LookVector.Level.Normalized) > Beside ? close : null;
        }
    }

    HitEntity? FindAssailant() => AimHelp.NearestFighter(Transform.Position, ArmsReach) ?? (IsAtBoss(ArmsReach) ? BossHitEntity.Present : (HitEntity?)null);

    bool IsStriking => WeaponController.CurrentWeapon is MeleeWeapon blade && Clock.GameTime < blade.lastAttackTime + Blow;

    /// <summary>
    /// He strikes before he has got there, and runs on: each blow into the air would root him to the spot, and an old machine strolls away meanwhile.
    /// </summary>
    bool RunsAtFoe
    {
        get
        {
            if (inputs.moveInput.Y <= 0 || WeaponController.CurrentWeapon is not MeleeWeapon || IsStriking || Opponent != null) return false;
            if (BossHitEntity.Present is { IsDead: false } boss && IsAhead(boss, ChargeAtBoss)) return true;
            foreach (var npc in EntityManager.Instance.FindAllClosestNPCs(Transform.Position, Charge, onPlayerSignlineOnly: false))
                if (AimHelp.IsFighter(npc) && IsAhead(npc, Charge)) return true;
            return false;
        }
    }

    bool IsAhead(HitEntity other, float within)
    {
        var way = (other.Transform.Position - Transform.Position).Level;
        return way.Length() < within && Vector3.Dot(way.Normalized, LookVector.Level.Normalized) > Singled;
    }

    /// <summary>Where he looks, or to whom his blow shall go.</summary>
    Vector3 ChooseLook()
    {
        animController.Lunge = Vector3.Zero;
        if (attackState.Aim && !Points && Assailant is { } close) return (close.Transform.Position - Transform.Position).Level.Normalized;
        if (IsFlying && cam != null && inputs.moveInput != Vector2.Zero) return cam.Forward;       // nobody flies off backwards because he looked at us
        if (!attackState.Aim || Opponent is not { } opponent) return LookVector;
        var way = (opponent.Transform.Position - Transform.Position).Level;
        if (opponent is BossHitEntity ? !IsAtBoss(Close) : way.Length() > Close) animController.Lunge = way.Normalized * LungeSpeed;
        return way.Normalized;
    }

    /// <summary>
    /// Whoever fights him, sooner before him than beside him or behind his back; else the nearest at whom he looks, whoever that is. When his foe has
    /// fallen, the next blows aren't for somebody who stands by, unless he is the one whom a job is about. Nobody strikes through a car.
    /// </summary>
    HitEntity? FindOpponent(Vector3 look)
    {
        (HitEntity? best, float nearest) = (IsAtBoss(ArmsReach + TwoSteps) ? BossHitEntity.Present : null, 2 * ArmsReach);
        bool isInHeat = Clock.GameTime < lastFoe + InHeat;
        if (isInHeat && IsStriking) lastFoe = Clock.GameTime;
        foreach (var npc in EntityManager.Instance.FindAllClosestNPCs(Transform.Position, ArmsReach, onPlayerSignlineOnly: false))
        {
            var way = (npc.Transform.Position - Transform.Position).Level;
            float ahead = Vector3.Dot(way.Normalized, look);
            bool isFighter = AimHelp.IsFighter(npc);
            if (isFighter) lastFoe = Clock.GameTime;
            if (!isFighter && (isInHeat && !GameEventManager.SetsHimAgainst(npc.Faction) || ahead < Singled && npc.LastHitOwner != this)) continue;
            float distance = way.Length() + (isFighter ? ahead > Ahead ? 0 : Turn : ArmsReach);
            if (distance < nearest && !IsBehindSomething(npc)) (best, nearest) = (npc, distance);
        }
        return best;
    }

    bool IsBehindSomething(HitEntity other)
        => World.Physics.Queries.Line(Transform.Position + NPCShootVectorOffset, other.Transform.Position + other.NPCShootVectorOffset, out _, Layers.Road,
            MainRigidbody, withTriggers: false);

    /// <summary>It is as large as a van, so its middle says little.</summary>
    bool IsAtBoss(float reach)
    {
        if (BossHitEntity.Present is not { IsDead: false } boss) return false;
        int count = World.Physics.Queries.Overlap(Transform.Position + Vector3.UnitY, reach, around, Layers.Mask(Layers.BigDynamic));
        foreach (var part in around.AsSpan(0, count))
            if (part.Object == boss.Object) return true;
        return false;
    }
}
