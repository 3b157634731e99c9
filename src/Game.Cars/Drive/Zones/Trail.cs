namespace Game.Cars;

/// <summary>The road that a car has come, as long as it rolled along one. Whoever has left it or stands in a wall is put back there.</summary>
sealed class Trail
{
    const float Mark = 3, Gap = 12;         // metres between two places that it remembers, and from the last to where a car is put that goes on there
    const int Most = 40, Back = 4;          // places; those before the last, which lies close to whatever stopped the car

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
    public (Vector3 Place, float Heading)? Return(Func<Vector3, float, bool> isFree)
    {
        if (marks.Count == 0) return null;
        int at = Math.Max(0, marks.Count - 1 - Back);
        while (at >= 0 && !isFree(marks[at].Place, HeadingAt(at))) at--;
        if (at < 0) return null;
        var found = (marks[at].Place, HeadingAt(at));
        marks.RemoveRange(at, marks.Count - at);
        return found;
    }

    /// <summary>Along the road rather than along a swerve.</summary>
    float HeadingAt(int at)
    {
        var way = marks[Math.Min(at + Back, marks.Count - 1)].Place - marks[Math.Max(at - Back, 0)].Place;
        return way.Level.Length() > Mark ? Angles.Heading(way) : marks[at].Heading;
    }
}
