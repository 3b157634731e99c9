using Game.Mission.Boss;

namespace Game.Character.CharacterController;

/// <summary>Whoever sits in a machine looks over the heads of those who beat its legs: its guns turn down to them.</summary>
public sealed partial class TargetManager
{
    const float LooksDownEvery = 0.1f;                  // seconds

    BaseStatusNPC? foeAtFeet;
    double looksDownAgain;

    /// <summary>Whom its guns hit, whatever else lies under the crosshair, unless that is a foe, too.</summary>
    public BaseStatusNPC? FoeAtFeet
    {
        get
        {
            if (!IsAtMachineGuns) return foeAtFeet = null;
            if (Clock.GameTime >= looksDownAgain)
                (foeAtFeet, looksDownAgain) = (FindFoeAtFeet(PlayerInteractionsManager.Instance.LastDrivableVehicle!), Clock.GameTime + LooksDownEvery);
            return foeAtFeet is { IsAlive: true, IsDead: false, Object.IsOn: true } ? foeAtFeet : null;
        }
    }

    /// <summary>Sooner whom he looks at, and the same one for as long as he is there: between two it would turn to and fro.</summary>
    BaseStatusNPC? FindFoeAtFeet(DrivableVehicle machine)
    {
        const float reach = 4, deepest = 20, spread = 0.3f;             // metres from its side, and below it; metres more for each of those
        const float turn = 2, other = 1.5f, angry = 3;  // metres that he would sooner go on than turn round, take another one, or a citizen who only hits back
        var meant = FoeUnderCrosshair(machine);
        var (place, look) = (machine.Transform.Position, CameraManager.Instance.Ahead.Level.Normalized);
        (BaseStatusNPC? best, float nearest) = (null, float.PositiveInfinity);
        foreach (var npc in EntityManager.Instance.FindAllClosestNPCs(place, deepest, onPlayerSignlineOnly: false))
        {
            if (meant != null && meant != npc || !AimHelp.IsFighter(npc)) continue;
            var there = npc.Transform.Position;
            float below = MathF.Max(0, place.Y - there.Y), distance = machine.DistanceFrom(there + Vector3.UnitY * below);
            if (distance > reach + below * spread) continue;
            float ahead = Vector3.Dot((there - place).Level.Normalized, look);
            if (ahead < machine.Guns?.LeastAhead) continue;
            if (ahead < 0) distance += turn;
            if (npc != foeAtFeet) distance += other;
            if (npc.Faction == Faction.Civilian) distance += angry;
            if (distance < nearest && PlayerManager.Instance.OnPlayerSignline(npc, deepest)) (best, nearest) = (npc, distance);
        }
        return best;
    }

    /// <summary>Cars stand everywhere: one is a foe only if its driver is.</summary>
    HitEntity? FoeUnderCrosshair(DrivableVehicle machine)
    {
        var (from, way) = BeyondHero(GetCameraScreenPointToRay(), PlayerManager.Instance.Player.Transform.Position);
        if (!World.Physics.Queries.Ray(from, way, Camera!.Far, out var hit, AimingLayerMask, machine.MainRigidbody, withTriggers: false)) return null;
        var seen = hit.Body?.Object ?? hit.Object;
        if (seen.Find<DrivableVehicle>() is { CurrentDriver: { } driver })
            return FactionsManager.Instance.GetRelations(Faction.Player, driver.Faction) == Relations.Hostile ? driver : null;
        return seen.Find<HitEntity>() is { IsDead: false } living && (living is BossHitEntity || living is BaseStatusNPC npc && AimHelp.IsFighter(npc)) ? living : null;
    }
}
