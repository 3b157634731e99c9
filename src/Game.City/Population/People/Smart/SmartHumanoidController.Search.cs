namespace Game.Enemy;

/// <summary>Officers who have lost the hero know no more than where that was: they run there, and then look behind the corners around it.</summary>
public sealed partial class SmartHumanoidController
{
    const float AroundIt = 22;                          // metres

    Vector3? searched;

    /// <summary>Nobody tells them where he hides.</summary>
    Vector3? LostAt => currentStatus.Faction == Faction.Police && IsAfterPlayer && TrafficManager.InstanceExists ? TrafficManager.Instance.LostAt : null;

    void LookFor(Vector3 lostAt)
    {
        CurrentControlledNpc!.TryTalk(TalkingObject.PhraseType.Alarm);
        (currentActionState, moveToDestination) = (ActionState.Enemy, true);
        if (searched != lostAt)
        {
            (searched, lookout) = (lostAt, null);
            enemyTargetPosition = lostAt;
            GoTo(lostAt);
            return;
        }
        if (agent.HasRoute && agent.Destination == lostAt) isOutOfReach = !agent.ReachesDestination;
        if (!agent.IsPending && (!agent.HasRoute || agent.RemainingDistance < NearlyThere))
            GoTo(lostAt with { Y = Npc.Position.Y }
                + Vector3.Transform(Vector3.UnitZ, Rotations.About(Vector3.UnitY, World.Random.Between(0, 360))) * World.Random.Between(0, AroundIt));
    }
}
