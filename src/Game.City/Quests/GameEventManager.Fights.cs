namespace Game.GlobalComponent.Qwest;

/// <summary>Jobs that set the hero against somebody. Nobody is hunted for what he was asked to do.</summary>
public sealed partial class GameEventManager
{
    const float TrailsOff = 3;                      // seconds in which shots, blows and deaths still belong to a fight that is over
    const float Street = 40;                        // metres around him in which somebody drives or walks behind them

    BaseTask? lastFight;
    double foughtAt = double.NegativeInfinity;

    /// <summary>His job is a fight, so whoever stands there may be meant.</summary>
    public static bool IsAskedToFight => IsHere && Instance.MarkedQwest?.currentTask is { IsFight: true };

    /// <summary>Whom his job sets him against, if it does.</summary>
    public static bool SetsHimAgainst(Faction faction) => IsHere && Instance.MarkedQwest?.currentTask.Means(faction) == true;

    /// <summary>Any job of his is a fight, or was until a moment ago.</summary>
    public static bool IsFightOn => IsHere && (Instance.IsUnpunished || Instance.Fight != null);

    /// <summary>He was asked to hurt this one, or fires at those and has grazed who is behind them. Whoever falls there costs what anybody costs.</summary>
    public static bool IsPartOfHisJob(DamageType how, HitEntity victim) => IsFoe(victim.Faction) || how == DamageType.Bullet && IsHere && Instance.IsStray(victim);

    /// <summary>He may come across them before he is told to fight, and the last one may fall when he has been told to go on.</summary>
    public static bool IsFoe(Faction faction)
    {
        if (!IsHere) return false;
        if (Instance.IsUnpunished || Instance.Fight?.Means(faction) == true) return true;
        if (faction.IsOfTheCity()) return false;
        foreach (var quest in Instance.ActiveQwests)
            foreach (var task in quest.TasksList)
                if (task.Means(faction)) return true;
        return false;
    }

    /// <summary>There nobody else is near, though people walk over its roof.</summary>
    bool IsInAHall => IsOnMission?.Invoke() == true;

    bool IsUnpunished => IsInAHall || MarkedQwest is { PoliceLooksAway: true, currentTask: VehiclePointTask };

    BaseTask? Fight => FightNow ?? (Clock.GameTime < foughtAt + TrailsOff ? lastFight : null);

    BaseTask? FightNow
    {
        get
        {
            if (MarkedQwest?.currentTask is { IsFight: true } marked) return marked;
            foreach (var quest in ActiveQwests)
                if (quest.currentTask.IsFight) return quest.currentTask;
            return null;
        }
    }

    void WatchFights()
    {
        if (FightNow is { } fight) (lastFight, foughtAt) = (fight, Clock.GameTime);
    }

    bool IsStray(HitEntity victim)
    {
        if (victim.Faction == Faction.Police || Fight is not { } fight) return false;
        foreach (var npc in EntityManager.Instance.FindAllClosestNPCs(PlayerInteractionsManager.Instance.GetPlayerPosition(), Street, onPlayerSignlineOnly: false))
            if (!npc.Dead && fight.Means(npc.Faction)) return true;
        return false;
    }
}
