using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// The red line on the map, along the streets to the player's own mark or, without one, to where his quest leads. All maps share it. It is
/// sought anew once he has gone some way.
/// </summary>
sealed class MapWay
{
    const float Wide = 6, Fresh = 8;            // units, and metres that he may go before it is old
    const double LeastPause = 1;                // real seconds between two searches

    static readonly PerWorld<MapWay> found = new(static () => new());

    readonly RoadWay road = new();
    Vector3 start = new(float.PositiveInfinity), end, hero;
    double next;

    static Transform? GoalOn(MiniMap map)
    {
        if (map.UserMark.IsOn) return map.UserMark.Transform;
        bool hasQuest = GameEventManager.IsHere && GameEventManager.Instance.questnewStartpoint != null;
        return hasQuest && RoofRun.Goal == null ? QuestGoal.Place : null;
    }

    /// <summary>Nothing while there is nowhere to go. Asked in every frame, since painters know of no game.</summary>
    public static MapWay? On(MiniMap map)
    {
        if (!map.Target.IsAlive || GoalOn(map) is not { } goal) return null;
        var way = found.Value;
        way.Search(way.hero = map.Here, goal.Position);
        return way;
    }

    void Search(Vector3 from, Vector3 to)
    {
        double now = World.Current.Clock.RealTime;
        bool isOld = Vector3.Distance(from, start) > Fresh || Vector3.Distance(to, end) > Fresh;
        if (!isOld || now < next) return;
        (start, end, next) = (from, to, now + LeastPause);
        if (TrafficManager.InstanceExists && TrafficManager.Instance.m_RoadMapCars is { } roads) road.Find(roads, from, to);
    }

    /// <param name="middle">Where the map looks.</param>
    /// <param name="scale">Units for a metre.</param>
    public void Draw(Quads quads, Rect place, Vector3 middle, float scale)
    {
        var last = At(hero);
        foreach (var corner in road.Corners) last = Draw(At(corner));
        Draw(At(end));

        Vector2 Draw(Vector2 next)
        {
            if (place.Cut(last, next) is var (from, to)) quads.Line(from, to, Wide, Palette.Red);
            return next;
        }

        Vector2 At(Vector3 corner) => place.Centre + new Vector2(corner.X - middle.X, corner.Z - middle.Z) * scale;
    }
}
