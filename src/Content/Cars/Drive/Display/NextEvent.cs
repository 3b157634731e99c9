using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Below the map: what he is led to, how far it is and where.</summary>
sealed class NextEvent : Row
{
    /// <summary>Units from the upper edge to where there is room for more, at the left.</summary>
    public const float Below = SmallMap.Size + High + 20;

    const float High = 56;
    const float LooksEvery = 0.5f;          // seconds
    const float YardsPerMetre = 1.0936f;
    const float Soon = 200, InIt = 5;       // metres up to a turn from which on one wants to know of it, and where he is in it
    const float TurnsNow = 50, There = 10;  // degrees by which the way leads aside from where he looks, and metres from its end at which that means nothing
    const float Behind = 135;               // degrees, from which on there is no side to turn to

    const float AcrossFields = 100, Longer = 1.5f;          // metres, and times as far by the road: then a field is the way there

    readonly MenuController menu;
    readonly NextGoal next;
    readonly bool hasFields;
    readonly Icon arrow = new("towards", 28, Palette.Amber);
    readonly Text name = new("", TextStyle.Strong), way = new("", TextStyle.Strong, Palette.Pure.Fade(0.8f));
    readonly Text turn = new("", TextStyle.Strong, Palette.Amber);
    EventProperties? shownWay;
    SceneObject? guide;
    Transform? told;                    // where the words lead

    /// <param name="hasFields">He can drive across them.</param>
    public NextEvent(MenuController menu, bool hasFields) : base(14)
    {
        (this.menu, next, this.hasFields) = (menu, new(menu), hasFields);
        this.On(Skin.Glass).Padded(18, 0).High(High);
        Add(arrow, name, way, turn);
    }

    protected override void Started() => Every(LooksEvery, Choose);
    protected override void Destroyed() => (MapWay.NextOfDrive, MapWay.IsInEvent) = (null, false);      // or it would hold on to this scene

    /// <summary>Degrees from where he looks, to the right.</summary>
    public float Direction => Angles.Between(0, arrow.Angle);

    /// <summary>Metres as the crow flies.</summary>
    public float Away => next.Place is { } goal ? NextGoal.Away(goal) : 0;

    void Choose()
    {
        next.Choose();
        name.Value = next.Name;
        told = next.Place;
        // A run only leads him past it, and on a cross he isn't there before he has found what it stands for.
        if (MiniMap.Instance is { } map) map.Arrived = menu.Run.IsInEvent || OldMap.HasCrossAt(map.UserMark.Transform.Position, map) ? 0 : DriveMarks.PassesBy;
        ShowWay();
        (MapWay.NextOfDrive, MapWay.IsInEvent) = (next.LeadsAlongStreets && !next.LeadsToMark ? told : null, menu.Run.IsInEvent);
    }

    /// <summary>An arrow over the car leads whoever has never begun an event to his first one.</summary>
    void ShowWay()
    {
        if (!NextGoal.IsNew || menu.Run.IsInEvent || NextGoal.Mark != null || next.Offered != null || !next.Event.IsAlive)
        {
            if (guide.IsAlive) guide.Destroy();
            guide = null;
        }
        else if (!guide.IsAlive || shownWay != next.Event)
        {
            menu.Signposts.InstantiateNavArrow(next.Event.Transform, TheManager.carObject.Transform);
            (guide, shownWay) = (menu.Signposts.navArrow!, next.Event);
            guide.Get<NavArrow>().StreetFrom = MapWay.SignToQuest;
        }
        guide?.IsOn = !GatePointer.IsInSight(next.Event!.Transform);
    }

    bool CountsYards => menu.Options.mileMultiplier < 1;
    string Unit => CountsYards ? " yd" : " m";
    float Far(float metres) => MathF.Round(metres * (CountsYards ? YardsPerMetre : 1) / 10) * 10;

    protected override void Frame()
    {
        if (next.Place != told) Choose();           // words, arrow and line always mean the same
        bool isThere = next.Place == null || next.Place == next.Offered?.Transform;
        arrow.Alpha = way.Alpha = turn.Alpha = isThere ? 0 : 1;
        if (isThere || next.Place is not { } goal) return;
        var here = TheManager.carObject.Transform.Position;
        float away = NextGoal.Away(goal);
        var street = next.LeadsAlongStreets && MiniMap.Instance is { } map ? next.LeadsToMark ? MapWay.ToOwnMark(map) : MapWay.ToQuest(map) : null;
        if (hasFields && away < AcrossFields && street?.Rest(here) > away * Longer) street = null;
        // By the road, or the next turn would seem to lie behind his goal. Gates have a course of their own.
        way.Write($"{Far(MathF.Max(away, menu.Run.IsInEvent ? 0 : street?.Rest(here) ?? 0)):0}{Unit}");
        float turnsTo = 0;
        float aside = street?.Aside(here) ?? Angles.Between(TheManager.carObject.Transform.Angles.Y, Angles.Heading(goal.Position - here));
        // In a run signs beside the road tell of corners.
        if (menu.Run.IsInEvent || away < There) turn.Value = "";
        else if (MathF.Abs(aside) > Behind || street?.LeadsBack(here) == true) turn.Value = "Turn round";
        else if (street == null) turn.Value = "";
        // In the crossing itself the next turn is the one after that, and would send him straight on.
        else if (MathF.Abs(aside) > TurnsNow && !street.CutsCorner(here)) turn.Value = aside < 0 ? "Turn left" : "Turn right";
        else if (street.NextTurn(here) is var (degrees, metres, _) && metres is > InIt and < Soon)
        {
            turn.Write($"{(degrees < 0 ? "Left" : "Right")} in {Far(metres):0}{Unit}");
            turnsTo = degrees;
        }
        else turn.Value = "";
        var towards = street?.Sign(here) ?? goal.Position;
        float aim = Angles.Between(TheManager.mainGamePlayCam.Transform.Angles.Y, Angles.Heading(towards - here));
        arrow.Angle = aim * turnsTo < 0 ? 0 : aim;          // a street that bends to the left before he turns right leads straight on
    }
}
