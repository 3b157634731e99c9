namespace Game.Traffic;

/// <summary>
/// Lanes end before a crossing and begin again behind it. He knows in time where he goes on, waits at the line until nobody comes across his
/// way, and drives on until he can turn into his new lane: the straight way there leads over the pavement or through those who wait.
/// </summary>
public sealed partial class TrafficDriver
{
    const float TurnRadius = 5.5f, KerbRadius = 3.5f;       // metres, the latter to the right, or a wheel would take the kerb
    const float TurnLimit = 16;             // kilometres per hour
    const float FarthestCorner = 25;        // metres
    const float LeastTurn = 0.5f;           // sine of the angle; lesser bends need no help
    const float Sharpest = -0.5f;           // cosine of the angle
    const float Foresight = 15;             // metres before the line at which he looks whether it's free
    const float BeforeLine = 3.5f;          // metres that his middle stays behind it
    const float AtLine = 6;                 // metres within which nobody stands before him
    const float Braking = 2.5f;             // metres per second squared
    const float LateBy = 1;                 // metres beyond the line; whoever has come so far goes on, since he can't go back
    const float Creeping = 1;               // metres per second
    const float Tail = 4;                   // metres behind the junction, where he is out of everybody's way

    const int MostTries = 4;                // to find a way that suits his lane; some streets have none

    const float OwnLength = 6;              // metres of his new lane that he needs
    const float LongestWait = 25;           // seconds

    readonly Collider[] behind = new Collider[4];

    Vector3 corner, wayToCorner;
    float turnsAt;                          // metres before the corner, more for a sharp one
    bool isBeforeCorner;

    RoadMapPoint? nextPoint;                // null until he has chosen
    int nextLine;
    Vector3 nextStart, nextTarget;
    bool isFree, isCrossing;
    Vector3 laneBehind, wayBehind;          // where the junction that he crosses ends for him

    void BeginWay() => (isBeforeCorner, isFree, isCrossing, nextPoint) = (false, false, false, null);

    void FindWay(Vector3 place)
    {
        var way = (toPoint.Point - fromPoint.Point).Normalized;         // a short street's lane may end before it begins
        float distance = Vector3.Distance(place, target), beyond = Vector3.Dot(place - target, way);
        bool isThere = distance < NextLinkDistance || beyond > 0;
        if (isCrossing && (Vector3.Dot(place - laneBehind, wayBehind) > Tail || isThere && toPoint.IsJunction))
        {
            TrafficManager.Instance.Crossings.Leave(this);
            isCrossing = false;
        }
        if (!isThere && (distance > Foresight || isCrossing)) return;
        if (nextPoint == null) ChooseWay();
        isFree = !toPoint.IsJunction || MayCross();
        if (isThere && isFree || beyond > LateBy) TakeWay();
    }

    void ChooseWay()
    {
        var traffic = TrafficManager.Instance;
        var (from, to) = (fromPoint, toPoint);
        for (int tries = 0; tries < MostTries; tries++)
        {
            (from, to, nextLine) = (fromPoint, toPoint, line);
            traffic.GetNextRoute(map, ref from, ref to, ref nextLine);
            if (!from.IsJunction || !IsAcrossOthers(to) && !IsTooSharp(to)) break;
        }
        nextPoint = to;
        if (from.IsJunction) nextLine = Math.Min(LaneBehind(to), Math.Min(from.LineCount, to.LineCount));
        traffic.CalcTargetPoint(map, from, to, nextLine, out nextStart, out nextTarget);
        PlanTurn(startLine, target);
        PlanWay();
    }

    /// <summary>From the outer lane to the left, or from the inner one to the right.</summary>
    bool IsAcrossOthers(RoadMapPoint next)
    {
        int lanes = Math.Min(fromPoint.LineCount, toPoint.LineCount);
        return LeftTurn(next) is var left && (left > LeastTurn ? line > 1 : left < -LeastTurn && line < lanes);
    }

    /// <summary>Nearly back where he comes from: he would get stuck at the bumper of whoever waits there.</summary>
    bool IsTooSharp(RoadMapPoint next)
        => Vector3.Dot((toPoint.Point - fromPoint.Point).Level.Normalized, (next.Point - toPoint.Point).Level.Normalized) < Sharpest;

    /// <summary>Ahead he keeps his lane, to the right he takes the outermost, to the left the innermost.</summary>
    int LaneBehind(RoadMapPoint next) => LeftTurn(next) is var left && left > LeastTurn ? 1 : left < -LeastTurn ? int.MaxValue : line;

    /// <summary>The sine of the angle; below 0 he turns right.</summary>
    float LeftTurn(RoadMapPoint next)
    {
        Vector3 old = (toPoint.Point - fromPoint.Point).Level.Normalized, way = (next.Point - toPoint.Point).Level.Normalized;
        return old.X * way.Z - old.Z * way.X;
    }

    /// <summary>Nobody keeps a way free for whom something else holds up, or who stands in a queue before the line.</summary>
    bool MayCross()
    {
        var crossings = TrafficManager.Instance.Crossings;
        bool isComing = speed > Creeping || !roadBlocked && Vector3.Distance(body.Transform.Position, target) < AtLine;
        if (isComing && HasRoomBehind()) return crossings.Take(this, WayOver, Clock.GameTime);
        crossings.HoldUp(this);
        return false;
    }

    /// <summary>
    /// A queue behind the junction would leave him standing in everybody's way. After a while he tries, since somebody may just be parked there.
    /// </summary>
    bool HasRoomBehind()
    {
        if (standing > LongestWait) return true;
        var first = nextStart + Vector3.UnitY;
        int count = World.Physics.Queries.Overlap(first, first + (nextTarget - nextStart).Level.Normalized * OwnLength, 1, behind,
            Layers.Mask(Layers.BigDynamic));
        for (int i = 0; i < count; i++)
            if (behind[i].Body is { } other && other != body && other.Velocity.Length() < Creeping) return false;
        return true;
    }

    Crossings.Way WayOver => new(target, isBeforeCorner ? corner : (target + nextStart) / 2, nextStart);

    /// <summary>He may reach the end of a short lane while his rear is still on the junction before it.</summary>
    void TakeWay()
    {
        if (toPoint.IsJunction)
        {
            TrafficManager.Instance.Crossings.Take(this, WayOver, Clock.GameTime, always: true);
            (isCrossing, laneBehind, wayBehind) = (true, nextStart, (nextPoint!.Point - toPoint.Point).Normalized);
        }
        (fromPoint, toPoint, line, startLine, target) = (toPoint, nextPoint!, nextLine, nextStart, nextTarget);
        (nextPoint, isFree) = (null, false);
        PlanWay();
    }

    /// <summary>Before the line, as far as he needs to stop.</summary>
    bool HasToWait => nextPoint != null && !isFree
        && Vector3.Distance(body.Transform.Position, target) < BeforeLine + speed * speed / (2 * Braking);

    /// <summary>The corner is where the lane that he leaves meets his new one.</summary>
    void PlanTurn(Vector3 oldStart, Vector3 oldEnd)
    {
        Vector3 old = (oldEnd - oldStart).Level.Normalized, next = (nextTarget - nextStart).Level.Normalized, gap = nextStart - oldEnd;
        float turn = old.X * next.Z - old.Z * next.X;
        float distance = (gap.X * next.Z - gap.Z * next.X) / turn;
        turnsAt = (turn < 0 ? KerbRadius : TurnRadius) * MathF.Abs(turn) / MathF.Max(1 + Vector3.Dot(old, next), 0.3f);         // the tangent of half the angle
        isBeforeCorner = MathF.Abs(turn) > LeastTurn && distance < FarthestCorner;
        (corner, wayToCorner) = (oldEnd + old * distance, old);
    }

    bool IsBeforeCorner(Vector3 place) => isBeforeCorner = isBeforeCorner && Vector3.Dot(corner - place, wayToCorner) > turnsAt;
}
