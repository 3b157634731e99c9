namespace Game.Enemy;

/// <summary>
/// Several who have to come close come from all sides. Whoever has a gun and finds no way up or across looks for a place from where he sees his
/// enemy, and waits there.
/// </summary>
public sealed partial class SmartHumanoidController
{
    const float StraightOn = 4, Crowd = 30, Side = 70, Detour = 0.7f;       // metres, metres, degrees, share of the way
    const float Elbow = 1, NextPlace = 60;              // metres, degrees
    const float NearLookout = 8, FarLookout = 30, Strolled = 6;             // metres
    const float TallestStep = 1;                                            // metres between a lookout and the street that he stands on

    Vector3? lookout;
    Vector3 lookedFor;                                  // where his enemy was then
    bool isOutOfReach;

    /// <summary>No way leads to his enemy.</summary>
    public bool IsOutOfReach => isOutOfReach;

    void Approach(HitEntity target)
    {
        bool hasGun = WeaponController.CurrentArchetype == WeaponArchetype.Ranged;
        if (hasGun && lookout is { } known && Vector3.Distance(target.Transform.Position, lookedFor) < Strolled)
        {
            GoTo(known);
            return;
        }
        lookout = null;
        GoTo(hasGun ? enemyTargetPosition : SideOf(target));
        isOutOfReach = agent.HasRoute && !agent.ReachesDestination;
        if (!isOutOfReach) return;
        if (!hasGun) GoTo(enemyTargetPosition);
        else if (!TargetInSightLine(target) && FindLookout(target) is { } place)
        {
            GoTo(place);
            if (agent.ReachesDestination) (lookout, lookedFor) = (place, target.Transform.Position);
        }
    }

    /// <summary>The first goes straight for him, the next ones round to the right and to the left.</summary>
    Vector3 SideOf(HitEntity target)
    {
        var way = (Npc.Position - enemyTargetPosition).Level;
        if (way.Length() < StraightOn) return enemyTargetPosition;
        int before = 0;
        foreach (var other in EntityManager.Instance.FindAllClosestNPCs(enemyTargetPosition, Crowd, onPlayerSignlineOnly: false))
        {
            if (other == currentStatus) break;
            if (other.BaseNPC.CurrentController is SmartHumanoidController fighter && fighter.enemyTarget == target) before++;
        }
        if (before == 0) return enemyTargetPosition;
        return enemyTargetPosition + Vector3.Transform(way, Rotations.About(Vector3.UnitY, before % 2 == 0 ? -Side : Side)) * Detour;
    }

    /// <summary>Two don't strike from one place: the second goes on round him.</summary>
    bool FindsElbowRoom(HitEntity target)
    {
        var way = (Npc.Position - enemyTargetPosition).Level;
        foreach (var other in EntityManager.Instance.FindAllClosestNPCs(Npc.Position, Elbow, onPlayerSignlineOnly: false))
        {
            if (other == currentStatus) return false;
            if (other.BaseNPC.CurrentController is not SmartHumanoidController fighter || fighter.enemyTarget != target) continue;
            float side = Vector3.Cross(way, other.Transform.Position - Npc.Position).Y > 0 ? -NextPlace : NextPlace;
            GoTo(enemyTargetPosition + Vector3.Transform(way, Rotations.About(Vector3.UnitY, side)));
            return agent.ReachesDestination;
        }
        return false;
    }

    /// <summary>One try: he thinks again soon, and others look, too.</summary>
    Vector3? FindLookout(HitEntity target)
    {
        var queries = World.Physics.Queries;
        var place = target.Transform.Position + Vector3.Transform(Vector3.UnitZ, Rotations.About(Vector3.UnitY, World.Random.Between(0, 360)))
            * World.Random.Between(NearLookout, FarLookout);
        if (!queries.Ray(place with { Y = Npc.Position.Y + TallestStep }, -Vector3.UnitY, 2 * TallestStep, out var ground,
            AnimationController.GroundLayerMask, withTriggers: false)) return null;
        return queries.Line(ground.Point + currentStatus.NPCShootVectorOffset, target.Transform.Position + target.NPCShootVectorOffset, out _,
            AnimationController.GroundLayerMask, withTriggers: false) ? null : ground.Point;
    }
}
