using RooftopRedline.Engine.Navigation;
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// The red line on the map, along the streets to the player's own mark or, without one, to where his quest leads. It is sought anew once he has
/// gone some way.
/// </summary>
static class MapWay
{
    const float Wide = 6, Fresh = 8;            // units, and metres that he may go before it is old
    const double LeastPause = 1;                // real seconds between two searches

    static readonly PerWorld<Found> found = new(static () => new());

    static Transform? Goal
    {
        get
        {
            if (MiniMap.Instance is { UserMark.IsOn: true } map) return map.UserMark.Transform;
            return RoofRun.Goal == null && GameEventManager.Instance is { questnewStartpoint: not null } ? QuestGoal.Place : null;
        }
    }

    /// <param name="scale">Units for a metre.</param>
    public static void Draw(Quads quads, MiniMap map, Rect place, float scale)
    {
        var way = found.Value;
        if (map.Target is not { IsAlive: true } hero || Goal is not { } goal) return;
        Search(way, hero.Transform.Position, goal.Position);
        var corners = way.Route.Corners;
        if (corners.Count < 2) return;
        var last = At(hero.Transform.Position);
        for (int i = 1; i < corners.Count; i++)
        {
            var next = At(corners[i]);
            if (place.Cut(last, next) is var (from, to)) quads.Line(from, to, Wide, Palette.Red);
            last = next;
        }

        Vector2 At(Vector3 corner) => place.Centre + new Vector2(corner.X - map.Transform.Position.X, corner.Z - map.Transform.Position.Z) * scale;
    }

    static void Search(Found way, Vector3 from, Vector3 to)
    {
        double now = World.Current.Clock.RealTime;
        bool isOld = Vector3.Distance(from, way.From) > Fresh || Vector3.Distance(to, way.To) > Fresh;
        if (!isOld || now < way.Next) return;
        (way.From, way.To, way.Next) = (from, to, now + LeastPause);
        var kind = PlayerInteractionsManager.Instance is { inVehicle: false } ? AgentKind.People : AgentKind.Cars;
        way.Route.Clear();
        foreach (var surface in kind.Surfaces)
            if (surface.Find(from, to, way.Route)) return;
    }

    sealed class Found
    {
        public readonly Route Route = new();
        public Vector3 From = new(float.PositiveInfinity), To;
        public double Next;
    }
}
