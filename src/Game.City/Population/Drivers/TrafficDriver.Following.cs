namespace Game.Traffic;

/// <summary>
/// Who drives or lies before him on his lane, also round a bend, where nothing is straight ahead of his bumper. He slows down in time: else cars ran
/// into the end of a queue, riders fell, and the whole street waited behind their motorbikes.
/// </summary>
public sealed partial class TrafficDriver
{
    const float FarSight = 35;              // metres
    const float Slowing = 3;                // metres per second squared
    const float Gap = 2;                    // metres to the bumper ahead
    const float Approach = 1.5f;            // metres per second with which he closes it; then the road ahead of his bumper stops him
    const float OnLane = 1.3f;              // metres beside its middle
    const float GuestRoom = 2;              // metres beside the middle of somebody who keeps to no lane
    const int StepsToLook = 5;

    readonly Vector3[] wayAhead = new Vector3[8];           // where his lane bends, as far as he can know
    int bends, stepsToLook;
    float free;                             // metres before his bumper
    float toLine;                           // metres to the next junction for which he hasn't asked yet
    bool isBehindGuest;
    double warnedAt = double.NegativeInfinity;

    void PlanWay()
    {
        bends = 0;
        var (from, to) = (fromPoint, toPoint);
        wayAhead[bends++] = target;
        if (nextPoint != null)
        {
            (from, to) = (toPoint, nextPoint);
            (wayAhead[bends++], wayAhead[bends++]) = (nextStart, nextTarget);
        }
        int lane = nextPoint != null ? nextLine : line;
        while (bends < wayAhead.Length && !to.IsJunction && Onward(from, to) is { } next)
        {
            (from, to) = (to, next);
            lane = Math.Min(lane, Math.Min(from.LineCount, to.LineCount));
            TrafficManager.Instance.CalcTargetPoint(map, from, to, lane, out _, out wayAhead[bends++]);
        }
    }

    RoadMapPoint? Onward(RoadMapPoint from, RoadMapPoint at)
    {
        for (int link = 0; link < at.links.Length; link++)
            if (map.Neighbour(at, link) is var next && next != from) return next;
        return null;
    }

    void WatchLane()
    {
        if (--stepsToLook > 0) return;
        stepsToLook = StepsToLook;
        free = FreeLane();
        toLine = toPoint.IsJunction && !isCrossing ? float.PositiveInfinity : WayToLine();
    }

    float FreeLane()
    {
        float least = float.PositiveInfinity;
        var place = body.Transform.Position;
        foreach (var other in TrafficManager.Instance.Cars)
        {
            if (other == car || Vector3.DistanceSquared(other.Transform.Position, place) > FarSight * FarSight) continue;
            if (pushing > 0 && obstacle.IsAlive && obstacle.Body == other.MainRigidbody) continue;
            least = MathF.Min(least, AlongWay(place, other.Transform, OnLane) - (specifics.MaxLength + other.VehicleSpecificPrefab.MaxLength) / 2);
        }
        float toGuest = TrafficManager.Instance.Guest is { } guest && guest.IsAlive ? AlongWay(place, guest.Transform, GuestRoom) - specifics.MaxLength : float.PositiveInfinity;
        isBehindGuest = toGuest < MathF.Min(least, FarSight);
        return MathF.Min(MathF.Min(least, toGuest), WayToRunner(place));
    }

    /// <summary>Whoever runs out into the street before him, and isn't there yet. He hears the horn, too.</summary>
    float WayToRunner(Vector3 place)
    {
        const float foresees = 1.5f, moment = 0.3f, close = 1, runs = 2;            // seconds; metres per second
        const float sees = 25, level = 3, breadth = 1.8f;               // metres ahead, up or down, and beside the middle of his way
        if (PlayerManager.Instance is not { Player: { IsActive: true } hero } || speed < runs) return float.PositiveInfinity;
        var (runner, velocity, ahead) = (hero.Transform.Position - place, hero.MainRigidbody.Velocity.Level, body.Transform.Forward.Level.Normalized);
        if (velocity.Length() < runs || MathF.Abs(runner.Y) > level || runner.Length() > sees) return float.PositiveInfinity;
        for (float later = 0; later <= foresees; later += moment)
        {
            var then = (runner + velocity * later).Level;
            float along = Vector3.Dot(then, ahead);
            if (along <= 0 || (then - ahead * along).Length() > breadth) continue;
            float room = along - specifics.MaxLength / 2;
            if (room < speed * close && Clock.SceneTime > warnedAt + KlaxonTimeoutMin)
            {
                warnedAt = Clock.SceneTime;
                Honk();
            }
            return MathF.Max(0, room);
        }
        return float.PositiveInfinity;
    }

    float WayToLine()
    {
        float way = Vector3.Distance(body.Transform.Position, wayAhead[0]);
        for (int i = 1; i < bends; i++) way += Vector3.Distance(wayAhead[i - 1], wayAhead[i]);
        return way;
    }

    float AlongWay(Vector3 from, Transform other, float aside)
    {
        float driven = 0;
        for (int i = 0; i < bends; from = wayAhead[i++])
        {
            var part = (wayAhead[i] - from).Level;
            float length = part.Length();
            if (length < 0.1f) continue;
            var (way, off) = (part / length, other.Position - from);
            float along = Vector3.Dot(off, way);
            if (along > 0 && along < length && MathF.Abs(off.X * way.Z - off.Z * way.X) < aside && Vector3.Dot(other.Forward, way) > Oncoming)
                return driven + along;
            driven += length;
        }
        return float.PositiveInfinity;
    }

    /// <summary>Metres per second from which he still stops behind whoever is there, and before a junction that follows close upon another or a bend.</summary>
    float SafeSpeed => MathF.Max(isBehindGuest ? 0 : Approach, MathF.Sqrt(2 * Slowing * MathF.Max(0, MathF.Min(free - Gap, toLine - BeforeLine))));
}
