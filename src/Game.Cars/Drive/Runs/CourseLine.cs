namespace Game.Cars;

/// <summary>The way that leads through the gates of a course. One that is round goes on beyond its end for as long as anybody looks ahead.</summary>
sealed class CourseLine
{
    const float Joins = 1, LooksAhead = 250;                    // metres between its ends, and from there on
    const float OnWay = 12, InItsLane = 8, AlongWay = 0.85f;    // metres beside it; cosine of the angle to it
    const float Askew = 100;                                    // degrees by which somebody on it may face another way
    const float InAMoment = 22, Begins = 40;                    // metres; degrees by which it may turn up to there
    const float Reached = 2;                                    // metres
    const float Corner = 25, Sharp = 50;                        // metres in which it turns by so many degrees
    const float Begun = 0.3f;                                   // share of those with which one is in it
    const float Chord = 16;                                     // metres: half of those over which a bend is measured

    readonly IReadOnlyList<Vector3> way;

    public CourseLine(IReadOnlyList<Vector3> way)
    {
        this.way = way;
        if (way.Count < 3 || Vector3.Distance(way[0], way[^1]) > Joins) return;
        List<Vector3> round = [.. way];
        float more = 0;
        for (int i = 1; i < way.Count && more < LooksAhead; i++)
        {
            more += Vector3.Distance(way[i - 1], way[i]);
            round.Add(way[i]);
        }
        this.way = round;
    }

    /// <summary>A place on it. The number of its leg is that of the leg's end.</summary>
    public readonly record struct Spot(int Leg, Vector3 Place);

    public Spot? Near(Vector3 place, float facing) => LegAt(place, facing) is int leg ? new(leg, new Leg(way[leg - 1], way[leg]).Nearest(place)) : null;

    /// <summary>Straight on behind its end, also from a place that lies there already.</summary>
    public Spot Further(Spot from, float metres)
    {
        var (leg, place) = from;
        for (; leg < way.Count - 1 && Vector3.Distance(place, way[leg]) is var left && left < metres; leg++) (metres, place) = (metres - left, way[leg]);
        return new(leg, place + (way[leg] - (leg < way.Count - 1 ? place : way[leg - 1])).Normalized * metres);
    }

    public float HeadingOf(int leg) => Angles.Heading(way[leg] - way[leg - 1]);

    /// <summary>Whether somebody who moves like this follows it.</summary>
    public bool IsFollowed(Vector3 place, Vector3 velocity)
    {
        for (int i = 1; i < way.Count; i++)
        {
            var leg = new Leg(way[i - 1], way[i]);
            if (Vector3.Distance(leg.Nearest(place), place) < InItsLane && Vector3.Dot(leg.Way.Normalized, velocity.Normalized) > AlongWay) return true;
        }
        return false;
    }

    /// <summary>
    /// Where it leads for somebody who sets out there, perhaps in a bend: he looks at where he will be in a moment. A corner that is still before him
    /// would turn him towards the houses in it.
    /// </summary>
    public float HeadingFrom(Vector3 place, float facing)
    {
        if (LegAt(place, facing) is not int leg) return facing;
        float here = HeadingOf(leg);
        while (leg < way.Count - 1 && Vector3.Distance(way[leg], place) < InAMoment && MathF.Abs(Angles.Between(here, HeadingOf(leg + 1))) < Begins) leg++;
        return Vector3.Distance(way[leg], place) > Reached ? Angles.Heading(way[leg] - place) : here;
    }

    // ---- what comes ----------------------------------------------------------------------------------------------------

    /// <summary>The next sharp corner: degrees by which it turns, to the right, and metres up to there.</summary>
    /// <param name="finish">Metres, behind which nothing counts.</param>
    public (float Turn, float Away)? CornerAhead(Vector3 place, float facing, float sight, float finish)
    {
        if (LegAt(place, facing) is not int leg) return null;
        float away = Vector3.Distance(place, way[leg]);
        sight = MathF.Min(sight, finish);
        // While he is in it, it is still this one that counts.
        if (Angles.Between(facing, HeadingBehind(leg, away, finish)) is var rest && MathF.Abs(rest) > Sharp) return (rest, UpToBend(leg, away, facing, rest));
        for (; leg < way.Count - 1 && away < sight; leg++)
        {
            float turn = Angles.Between(HeadingOf(leg), HeadingBehind(leg, 0, finish - away));
            if (MathF.Abs(turn) > Sharp) return (turn, UpToBend(leg, away, HeadingOf(leg), turn));
            away += Vector3.Distance(way[leg], way[leg + 1]);
        }
        return null;
    }

    /// <summary>The next bend that is as sharp as that, one by its radius: to the right above 0, and metres up to there.</summary>
    /// <param name="finish">Metres, behind which nothing counts.</param>
    public (float Bend, float Away)? BendAhead(Vector3 place, float facing, float sight, float finish, float sharp)
    {
        if (Near(place, facing) is not { } spot) return null;
        sight = MathF.Min(sight, finish - Chord * 2);
        for (float away = 0; away < sight; away += Chord / 2)
        {
            var middle = Further(spot, Chord);
            float before = Angles.Heading(middle.Place - spot.Place), behind = Angles.Heading(Further(middle, Chord).Place - middle.Place);
            float bend = Angles.Between(before, behind) * Angles.ToRadians / Chord;
            if (MathF.Abs(bend) >= sharp) return (bend, away);
            spot = Further(spot, Chord / 2);
        }
        return null;
    }

    /// <summary>Metres up to where it really turns off: whoever turned at the first word met the house before the corner.</summary>
    /// <param name="leg">On which he is, or will be after so many metres.</param>
    float UpToBend(int leg, float away, float heading, float turn)
    {
        if (IsRound(leg)) return 0;
        for (; leg < way.Count - 1 && !IsRound(leg + 1); leg++) away += Vector3.Distance(way[leg], way[leg + 1]);
        return away;

        bool IsRound(int leg) => Angles.Between(heading, HeadingOf(leg)) / turn > Begun;
    }

    /// <summary>Where it leads as far on as a corner is long, some of which lies before this point of it. Not behind the finish.</summary>
    float HeadingBehind(int point, float before, float finish)
    {
        for (; before < MathF.Min(Corner, finish) && point < way.Count - 1; point++) before += Vector3.Distance(way[point], way[point + 1]);
        return HeadingOf(point);
    }

    int? LegAt(Vector3 place, float facing)
    {
        (int? nearest, float least) = (null, OnWay);
        for (int i = 1; i < way.Count; i++)
        {
            var leg = new Leg(way[i - 1], way[i]);
            float away = Vector3.Distance(leg.Nearest(place), place);
            if (away < least && MathF.Abs(Angles.Between(facing, Angles.Heading(leg.Way))) < Askew) (nearest, least) = (i, away);
        }
        return nearest;
    }
}
