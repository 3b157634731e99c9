namespace Game.Cars;

/// <summary>The road that a car has come, as long as it rolled along one. Whoever has left it or stands in a wall is put back there.</summary>
sealed class Trail
{
    const float Mark = 3, Gap = 12;         // metres between two places that it remembers, and from the last to where a car is put that goes on there
    const int Most = 40, Back = 4;          // places; those before the last, which lies close to whatever stopped the car
    const float Corner = 40;                // degrees
    const float Round = 120, Wide = 10;     // degrees, and metres across: who has turned so far on that road drives back along it

    readonly List<(Vector3 Place, float Heading)> marks = new(Most);

    public bool EndsNear(Vector3 place, float metres) => marks.Count > 0 && Vector3.Distance(marks[^1].Place, place) < metres;

    /// <summary>Whoever has been carried elsewhere did not come this way.</summary>
    public void GoOnFrom(Vector3 place)
    {
        if (marks.Count > 0 && Vector3.Distance(marks[^1].Place, place) > Gap) marks.Clear();
    }

    public void Add(Vector3 place, float heading)
    {
        if (marks.Count > 0 && Vector3.Distance(marks[^1].Place, place) < Mark) return;
        if (marks.Count == Most) marks.RemoveAt(0);
        marks.Add((place, heading));
    }

    /// <summary>The last place with room for a car. Whoever asks again from there gets one farther back.</summary>
    /// <param name="mayTurn">Whoever has turned round since looks where he was going last. Along a course there is only one way.</param>
    public (Vector3 Place, float Heading)? Return(Func<Vector3, float, bool> isFree, bool mayTurn = false) => Take(isFree, Usual, 0, 0, mayTurn);

    /// <summary>Likewise, but not back round the last corner.</summary>
    public (Vector3 Place, float Heading)? InHisStreet(Func<Vector3, float, bool> isFree) => Take(isFree, Math.Max(Usual, LastCorner), LastCorner, LastCorner);

    /// <summary>Likewise, as near to where he is as there is room.</summary>
    public (Vector3 Place, float Heading)? WhereHeIs(Func<Vector3, float, bool> isFree) => Take(isFree, marks.Count - 1, LastCorner, LastCorner);

    public (Vector3 Place, float Heading) End => marks[^1];

    /// <summary>Whoever has only come across one, out of a park, say, has turned into none, and whoever swerves in a crossing is still in his old one.</summary>
    /// <param name="street">Where it leads, for whoever drives there in a direction.</param>
    public bool HasTurnedInto(Func<Vector3, float, float?> street)
    {
        const int last = 3;                     // places
        int corner = LastCorner;
        return corner > 0 && marks.FindIndex(Math.Max(corner, marks.Count - last), mark => street(mark.Place, marks[^1].Heading) is { } leads
            && MathF.Abs(Angles.Between(leads, marks[corner - 1].Heading)) > Corner) >= 0;
    }

    int Usual => Math.Max(0, marks.Count - 1 - Back);

    /// <summary>The first place in the street where he is now. Whoever has turned round in it is still there.</summary>
    int LastCorner
    {
        get
        {
            int at = Math.Max(0, marks.Count - 1);
            while (at > 0 && MathF.Abs(Angles.Between(marks[at - 1].Heading, marks[^1].Heading)) is <= Corner or >= Round) at--;
            return at;
        }
    }

    /// <summary>The first free place of those from one back to another. It is forgotten, with all behind it.</summary>
    /// <param name="corner">Before it another street was his.</param>
    (Vector3 Place, float Heading)? Take(Func<Vector3, float, bool> isFree, int from, int to, int corner, bool mayTurn = true)
    {
        for (int at = Math.Min(from, marks.Count - 1); at >= to; at--)
        {
            float heading = mayTurn && HasTurnedSince(at) ? marks[^1].Heading : HeadingAt(at, corner);
            if (!isFree(marks[at].Place, heading)) continue;
            var found = (marks[at].Place, heading);
            marks.RemoveRange(at, marks.Count - at);
            return found;
        }
        return null;
    }

    bool HasTurnedSince(int at)
    {
        var (place, heading) = marks[at];
        var way = Vector3.Transform(Vector3.UnitZ, Rotations.About(Vector3.UnitY, heading));
        var since = (marks[^1].Place - place).Level;
        return MathF.Abs(Angles.Between(heading, marks[^1].Heading)) > Round && (since - way * Vector3.Dot(since, way)).Length() < Wide;
    }

    /// <summary>Along the road rather than along a swerve, and behind a corner not across it.</summary>
    float HeadingAt(int at, int corner)
    {
        var way = marks[Math.Min(at + Back, marks.Count - 1)].Place - marks[Math.Max(at - Back, corner)].Place;
        return way.Level.Length() > Mark ? Angles.Heading(way) : marks[at].Heading;
    }
}
