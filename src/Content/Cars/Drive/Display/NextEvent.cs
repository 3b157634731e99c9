using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// Below the map: the player's own mark or the nearest event that is new to him, how far it is and where. During a run it leads to the next
/// gate. Beginners, and whoever has just won a parkour, are shown the next parkour.
/// </summary>
sealed class NextEvent : Row
{
    /// <summary>Units from the upper edge to where there is room for more, at the left.</summary>
    public const float Below = SmallMap.Size + High + 20;

    const float High = 56;
    const float LooksEvery = 0.5f;          // seconds
    const float YardsPerMetre = 1.0936f;
    const float Soon = 200;                 // metres up to a turn from which on one wants to know of it
    const float TurnsNow = 50, There = 10;  // degrees by which the way leads aside from where he looks, and metres from its end at which that means nothing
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
    readonly Icon arrow = new("up", 28, Palette.Amber);
    readonly Text name = new("", TextStyle.Strong), way = new("", TextStyle.Strong, Palette.Pure.Fade(0.8f));
    readonly Text turn = new("", TextStyle.Strong, Palette.Amber);
    readonly List<SceneObject> boxes = [];
    EventProperties? next, shownWay;
    SceneObject? guide, box;
    float nearestYet;                   // metres to what is shown
    float turns;                        // metres that it takes him to turn round, if that lay behind him when it was chosen
    Transform? told;                    // where the words lead
    EventProperties? parkour;           // that is shown instead of the nearest event
    string? lastParkour;                // by its number, if that was the last run

    public NextEvent(MenuController menu) : base(14)
    {
        this.menu = menu;
        this.On(Skin.Glass).Padded(18, 0).High(High);
        Add(arrow, name, way, turn);
        (menu.Way.ToMark, menu.Way.On) = (MapWay.ToOwnMark, WayOn);
    }

    protected override void Started() => Every(LooksEvery, Choose);
    protected override void Destroyed() => (MapWay.NextOfDrive, MapWay.IsInEvent) = (null, false);      // or it would hold on to this scene

    /// <summary>Degrees from where he looks, to the right.</summary>
    public float Direction => Angles.Between(0, arrow.Angle);

    static SceneObject? Mark => MiniMap.Instance?.UserMark is { IsOn: true } mark ? mark : null;

    Transform? Goal
        => menu.Run.IsInEvent ? menu.Gates.checkpointCollider?.Transform ?? Box()
        : Mark != null ? Mark.Transform : (Offered ?? next) is { IsAlive: true } it ? it.Transform : null;

    /// <summary>Whoever stands in a ring isn't sent elsewhere. Rolling through one he wants to know of his next turn.</summary>
    EventProperties? Offered
        => menu.Offer.eventTriggerParent.IsShown && TheManager.kerv_controller.speed < Stands && menu.eventProperties is { IsAlive: true, IsRun: true } ring ? ring : null;

    void Choose()
    {
        name.Value = menu.Run.IsInEvent ? ChooseInRun() : ChooseOnTheRoad();
        told = Goal;
        MiniMap.Instance?.Arrived = menu.Run.IsInEvent ? 0 : DriveMarks.PassesBy;       // a run only leads him past it
        ShowWay();
        (MapWay.NextOfDrive, MapWay.IsInEvent) = (LeadsAlongStreets && !LeadsToMark ? told : null, menu.Run.IsInEvent);
    }

    Vector3? WayOn(Vector3 there)
    {
        Choose();
        return Goal is { } goal ? MapWay.Between(there, goal.Position) ?? goal.Position : null;
    }

    string ChooseInRun()
    {
        parkour = next = null;
        lastParkour = menu.eventProperties is { eventType: EventTypes.Parkour } run ? run.eventNo : null;
        FindBox();
        return Goal == null ? menu.eventProperties!.eventName : menu.Gates.checkpointCollider == null ? "Next boxes" : "Next gate";
    }

    string ChooseOnTheRoad()
    {
        if (!parkour.IsAlive && (lastParkour != null || IsNew)) parkour = menu.Offer.NextParkour(after: lastParkour);
        if (parkour.IsAlive) next = parkour;
        else ChooseNearest();
        return Mark != null ? "Your mark" : (Offered ?? next) is { IsAlive: true } it ? $"{it.Kind!.Name}: {it.eventName}" : "All events won";
    }

    void ChooseNearest()
    {
        if (next.IsAlive && CanPay(next) && IsWanted(next.Transform)) return;
        next = null;
        float nearest = float.MaxValue;
        foreach (var starter in menu.gpm.eventsParent.Children)
        {
            // Speed cameras announce themselves.
            if (starter.FindBelow<EventProperties>() is not { IsRun: true } properties) continue;
            if (Cost(properties) < nearest) (next, nearest) = (properties, Cost(properties));
        }
        LeadTo(next?.Transform);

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

    void LeadTo(Transform? goal) => (nearestYet, turns) = goal != null ? (Away(goal), Effort(goal) - Away(goal)) : (0, 0);

    static bool IsNew => Saved.Int(SavedKeys.TotalLose) == 0 && Saved.Int(SavedKeys.CurrentCompletedEventCount) == 0;

    /// <summary>An arrow over the car leads whoever has never begun an event to his first one.</summary>
    void ShowWay()
    {
        if (!IsNew || menu.Run.IsInEvent || Mark != null || Offered != null || !next.IsAlive)
        {
            if (guide.IsAlive) guide.Destroy();
            guide = null;
        }
        else if (!guide.IsAlive || shownWay != next)
        {
            menu.Signposts.InstantiateNavArrow(next.Transform, TheManager.carObject.Transform);
            (guide, shownWay) = (menu.Signposts.navArrow!, next);
            guide.Get<NavArrow>().StreetFrom = MapWay.SignToQuest;
        }
        guide?.IsOn = !GatePointer.IsInSight(next!.Transform);
    }

    Transform? Box() => box.IsAlive ? box.Transform : null;

    /// <summary>The one that costs him least, as he drives now. Whoever steers to one wants to hear of no other until that is much nearer.</summary>
    void FindBox()
    {
        boxes.Clear();
        menu.StreetShow.streetShowParent?.FindAllTagged("pointbox", boxes);
        var best = boxes.MinBy(item => EffortNow(item.Transform));
        if (!box.IsAlive || best != null && EffortNow(best.Transform) < EffortNow(box.Transform) * MuchLess) box = best;
    }

    /// <summary>Against the clock.</summary>
    static float EffortNow(Transform box)
    {
        var car = TheManager.carObject;
        return Effort(box, MathF.Min(TurningRound, Away(box) * BacksUp) + SecondsBack * MathF.Max(0, Vector3.Dot(car.Get<Body>().Velocity, car.Transform.Forward)));
    }

    bool LeadsAlongStreets => !menu.Run.IsInEvent || menu.Run.FollowsStreets;

    bool LeadsToMark => Mark != null && !menu.Run.IsInEvent;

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

    static float Away(Transform goal) => Vector3.Distance(goal.Position, TheManager.carObject.Transform.Position);

    bool CountsYards => menu.Options.mileMultiplier < 1;
    string Unit => CountsYards ? " yd" : " m";
    float Far(float metres) => MathF.Round(metres * (CountsYards ? YardsPerMetre : 1) / 10) * 10;

    protected override void Frame()
    {
        if (Goal != told) Choose();         // words, arrow and line always mean the same
        bool isThere = Goal == null || Goal == Offered?.Transform;
        arrow.Alpha = way.Alpha = turn.Alpha = isThere ? 0 : 1;
        if (isThere || Goal is not { } goal) return;
        var here = TheManager.carObject.Transform.Position;
        var street = LeadsAlongStreets && MiniMap.Instance is { } map ? LeadsToMark ? MapWay.ToOwnMark(map) : MapWay.ToQuest(map) : null;
        // By the road, or the next turn would seem to lie behind his goal. Gates have a course of their own.
        way.Write($"{Far(MathF.Max(Away(goal), menu.Run.IsInEvent ? 0 : street?.Rest(here) ?? 0)):0}{Unit}");
        float turnsTo = 0;
        // In a run signs beside the road tell of corners.
        if (street == null || menu.Run.IsInEvent || Away(goal) < There) turn.Value = "";
        else if (street.LeadsBack(here)) turn.Value = "Turn round";
        // In the crossing itself the next turn is the one after that, and would send him straight on.
        else if (street.Aside(here) is var aside && MathF.Abs(aside) > TurnsNow) turn.Value = aside < 0 ? "Turn left" : "Turn right";
        else if (street.NextTurn(here) is var (degrees, away, _) && away < Soon)
        {
            turn.Write($"{(degrees < 0 ? "Left" : "Right")} in {Far(away):0}{Unit}");
            turnsTo = degrees;
        }
        else turn.Value = "";
        var towards = street?.Sign(here) ?? goal.Position;
        float aim = Angles.Between(TheManager.mainGamePlayCam.Transform.Angles.Y, Angles.Heading(towards - here));
        arrow.Angle = aim * turnsTo < 0 ? 0 : aim;          // a street that bends to the left before he turns right leads straight on
    }
}
