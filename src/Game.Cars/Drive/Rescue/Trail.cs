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
    public (Vector3 Place, float Heading)? Return(Func<Vector3, float, bool> isFree, bool mayTurn = false)
    {
        for (int at = mayTurn ? BehindTheCorner() : Math.Max(0, marks.Count - 1 - Back); at >= 0 && at < marks.Count; at--)
        {
            float heading = mayTurn && HasTurnedSince(at) ? marks[^1].Heading : HeadingAt(at);
            if (!isFree(marks[at].Place, heading)) continue;
            var found = (marks[at].Place, heading);
            marks.RemoveRange(at, marks.Count - at);
            return found;
        }
        return null;
    }

    /// <summary>As far back as usual, but whoever has turned into another street already isn't put back before it.</summary>
    int BehindTheCorner()
    {
        int at = Math.Max(0, marks.Count - 1 - Back);
        while (at < marks.Count - 1 && MathF.Abs(Angles.Between(marks[at].Heading, marks[^1].Heading)) is > Corner and < Round) at++;
        return at;
    }

    bool HasTurnedSince(int at)
    {
        var (place, heading) = marks[at];
        var way = Vector3.Transform(Vector3.UnitZ, Rotations.About(Vector3.UnitY, heading));
        var since = (marks[^1].Place - place).Level;
        return MathF.Abs(Angles.Between(heading, marks[^1].Heading)) > Round && (since - way * Vector3.Dot(since, way)).Length() < Wide;
    }

    /// <summary>Along the road rather than along a swerve.</summary>
    float HeadingAt(int at)
    {
        var way = marks[Math.Min(at + Back, marks.Count - 1)].Place - marks[Math.Max(at - Back, 0)].Place;
        return way.Level.Length() > Mark ? Angles.Heading(way) : marks[at].Heading;
    }
}
