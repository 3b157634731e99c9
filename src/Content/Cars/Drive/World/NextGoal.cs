namespace RooftopRedline.Content;

/// <summary>
/// Where the player drives next: to his own mark or the nearest event that is new to him, and during a run to the next gate, or to whatever else
/// counts there. Beginners, and whoever has just won a parkour, are led to the next parkour.
/// </summary>
sealed class NextGoal
{
    const float Strays = 150;               // metres that one has gone away again from an event that was shown, until something else may be
    const float TurningRound = 60;          // metres that it costs to go back, and half of them to turn off
    const float SecondsBack = 10;           // of driving on at his speed, which going back costs as well against the clock
    const float Circle = 5;                 // metres from the middle of the circle in which a car turns: nobody can steer to what lies in there
    const float MuchLess = 0.65f;           // share of what it costs him to get at the boxes that are shown, from which on others are
    const float BacksUp = 2;                // times the way to boxes behind or beside him that it costs to get at them, if they are so close that he needn't turn round
    const float TooDear = 10_000;           // metres: first comes what he can pay
    const float Stands = 10;                // kilometres per hour, up to which he means the ring that he is in
    const float Detour = 250;               // metres that something new is worth, for each time that he has won the other one

    readonly MenuController menu;
    readonly List<SceneObject> targets = [];
    SceneObject? target;                // of a run without gates
    float nearestYet;                   // metres to what is shown
    float turns;                        // metres that it takes him to turn round, if that lay behind him when it was chosen
    EventProperties? parkour;           // that is shown instead of the nearest event
    string? lastParkour;                // by its number, if that was the last run

    public NextGoal(MenuController menu)
    {
        this.menu = menu;
        (menu.Way.ToMark, menu.Way.On, menu.Result.LeadsOn) = (MapWay.ToOwnMark, WayOn, LeadOn);
    }

    public static SceneObject? Mark => MiniMap.Instance?.UserMark is { IsOn: true } mark ? mark : null;

    /// <summary>He has never begun an event.</summary>
    public static bool IsNew => Saved.Int(SavedKeys.TotalLose) == 0 && Saved.Int(SavedKeys.CurrentCompletedEventCount) == 0;

    public static float Away(Transform goal) => Vector3.Distance(goal.Position, TheManager.carObject.Transform.Position);

    /// <summary>In words.</summary>
    public string Name { get; private set; } = "";

    /// <summary>That was chosen for him, whatever he has marked himself.</summary>
    public EventProperties? Event { get; private set; }

    public Transform? Place
        => menu.Run.IsInEvent ? menu.Gates.checkpointCollider?.Transform ?? (target.IsAlive ? target.Transform : null)
        : Mark != null ? Mark.Transform : (Offered ?? Event) is { IsAlive: true } it ? it.Transform : null;

    /// <summary>Whoever stands in a ring isn't sent elsewhere. Rolling through one he wants to know of his next turn.</summary>
    public EventProperties? Offered
        => menu.Offer.eventTriggerParent.IsShown && TheManager.kerv_controller.speed < Stands && menu.eventProperties is { IsAlive: true, IsRun: true } ring ? ring : null;

    public bool LeadsToMark => Mark != null && !menu.Run.IsInEvent;
    public bool LeadsAlongStreets => !menu.Run.IsInEvent || menu.Run.FollowsStreets;

    public void Choose() => Name = menu.Run.IsInEvent ? ChooseInRun() : ChooseOnTheRoad();

    Vector3? WayOn(Vector3 there)
    {
        Choose();
        return Place is { } goal ? MapWay.Between(there, goal.Position) ?? goal.Position : null;
    }

    // ---- in a run --------------------------------------------------------------------------------------------------------

    string ChooseInRun()
    {
        var run = menu.eventProperties!;
        if (menu.Run.IsEventRunning) parkour = Event = null;            // or the card with its result has named another one already
        lastParkour = run.eventType == EventTypes.Parkour ? run.eventNo : null;
        FindTarget();
        return Place == null ? run.eventName : run.Kind!.Next;
    }

    /// <summary>The one that costs him least, as he drives now. Whoever steers to one wants to hear of no other until that is much nearer.</summary>
    void FindTarget()
    {
        targets.Clear();
        menu.Run.FindTargets(targets);
        var best = targets.MinBy(item => EffortNow(item.Transform));
        if (!target.IsAlive || best != null && EffortNow(best.Transform) < EffortNow(target.Transform) * MuchLess) target = best;
    }

    /// <summary>Against the clock.</summary>
    static float EffortNow(Transform goal)
    {
        var car = TheManager.carObject;
        return Effort(goal, MathF.Min(TurningRound, Away(goal) * BacksUp) + SecondsBack * MathF.Max(0, Vector3.Dot(car.Get<Body>().Velocity, car.Transform.Forward)));
    }

    // ---- on the road -----------------------------------------------------------------------------------------------------

    string ChooseOnTheRoad()
    {
        if (!parkour.IsAlive && (lastParkour != null || IsNew)) parkour = menu.Offer.NextParkour(after: lastParkour);
        if (parkour.IsAlive) Event = parkour;
        else ChooseNearest();
        return Mark != null ? "Your mark" : (Offered ?? Event) is { IsAlive: true } it ? $"{it.Kind!.Name}: {it.eventName}" : "All events won";
    }

    /// <summary>After a run along streets, while its card is still there. He finds the same one below the map then.</summary>
    EventProperties? LeadOn()
    {
        ChooseNearest();
        return Mark == null ? Event : null;
    }

    void ChooseNearest()
    {
        if (Event.IsAlive && CanPay(Event) && IsWanted(Event.Transform)) return;
        Event = null;
        float nearest = float.MaxValue;
        foreach (var starter in menu.gpm.eventsParent.Children)
        {
            // Speed cameras announce themselves.
            if (starter.FindBelow<EventProperties>(alsoInactive: true) is not { IsRun: true } properties) continue;
            if (Cost(properties) < nearest) (Event, nearest) = (properties, Cost(properties));
        }
        (nearestYet, turns) = Event != null ? (Away(Event.Transform), Effort(Event.Transform) - Away(Event.Transform)) : (0, 0);

        static float Cost(EventProperties it)
            => Effort(it.Transform) + Saved.Int(it.LevelKey) * Detour + (CanPay(it) ? 0 : TooDear);
    }

    static bool CanPay(EventProperties it) => it.loseCash <= Saved.Int(SavedKeys.Cash);

    /// <summary>Whoever turns round, or drives round a house, isn't sent elsewhere halfway.</summary>
    bool IsWanted(Transform goal)
    {
        float away = Away(goal);
        nearestYet = MathF.Min(nearestYet, away);
        return away < nearestYet + Strays + turns;
    }

    /// <summary>Metres, and more the farther he has to turn.</summary>
    static float Effort(Transform goal, float turning = TurningRound)
    {
        var car = TheManager.carObject.Transform;
        return Away(goal) + turning * (IsMissed(goal) ? 1 : (1 - Vector3.Dot((goal.Position - car.Position).Normalized, car.Forward)) / 2);
    }

    /// <summary>So close beside him that he can't turn in to it any more.</summary>
    static bool IsMissed(Transform goal)
    {
        var seen = TheManager.carObject.Transform.ToLocal(goal.Position);
        return new Vector2(MathF.Abs(seen.X) - Circle, seen.Z).Length() < Circle;
    }
}
