namespace RooftopRedline.Content;

/// <summary>Who is beside the roads: those whom one meets in the city, too, and others on sunbeds, at railings, on their way and at the starts of events.</summary>
static class WaysidePlaces
{
    const int BedsForOne = 9, RailsForOne = 5;          // most of them are free
    const float EachWalks = 20, Shortest = 12;          // metres of pavement
    const float BedHeight = 0.38f, HipsOnBed = -0.42f, BedRises = 0.6f;         // metres, and radians
    const float FromRail = 0.42f;                       // metres to somebody's middle
    const float BesideStart = 14, Apart = 1.1f;         // metres from an event's start to the pavement, and between those who look on

    const float BesideRoad = 2.6f;                      // metres from the middle of a lane, or from an event's course

    /// <summary>Some thousand places take a while to be sorted, which another thread has before the drive begins.</summary>
    public static SceneObject Build(CityMap city)
    {
        var courses = CourseEvents.All.Where(static it => it.Map == DriveMap.Bay.Folder).ToArray();
        return new("People") { new Wayside(Task.Run(() => Find(city, courses)), city.Streets.Lanes) };
    }

    static (WaysidePlace[], Pavements) Find(CityMap city, CourseEvent[] courses)
    {
        var driven = new LegMap([.. city.Streets.Lanes.Select(static lane => lane.Line), .. courses.Select(static it => it.Line)]);
        var pavements = new Pavements(city.Streets.Walkways.Where(way => !way.IsCrossing && !Crosses(way.Line)));
        var starts = courses.Where(static it => it.Level == 0 && it.Kind.IsRun).Select(static it => it.Start.At);
        IEnumerable<WaysidePlace> all = [.. Resting(city), .. OnBeds(city), .. AtRails(city), .. Walking(pavements), .. AtStarts(starts, pavements)];
        return ([.. all.Where(place => !IsDriven(place.At))], pavements);

        bool IsDriven(Vector3 place) => driven.Passes(place, BesideRoad);

        // Lanes that are narrower than a road have no marked crossings.
        bool Crosses(Vector3[] line)
        {
            for (int i = 1; i < line.Length; i++)
                for (float metres = Vector3.Distance(line[i - 1], line[i]), at = 0; at <= metres; at++)
                    if (IsDriven(Vector3.Lerp(line[i - 1], line[i], at / metres))) return true;
            return false;
        }
    }

    /// <summary>Nobody dances without a radio, and whoever sits at the foot of a sunbed may as well lie on it.</summary>
    static IEnumerable<WaysidePlace> Resting(CityMap city)
        => from gathering in Gatherings.Of(city)
           where !Array.Exists(gathering.Spots, static spot => spot.Pastime == Pastime.Dance)
           from spot in gathering.Spots
           let isBeach = gathering.Guests != null
           where !isBeach || spot.Pastime != Pastime.Sit
           select new WaysidePlace(spot.Place, spot.Yaw, spot.Pastime) { IsForBathers = isBeach };

    static IEnumerable<WaysidePlace> OnBeds(CityMap city)
        => from bed in Some(city, BedsForOne, "sunbed", "sunbed_blue")
           select new WaysidePlace(Beside(bed, new(0, BedHeight, HipsOnBed)), bed.Yaw, Pastime.Sunbathe) { IsForBathers = true, Recline = BedRises };

    /// <summary>On either side of it; only one of them is a place to stand and look out.</summary>
    static IEnumerable<WaysidePlace> AtRails(CityMap city)
        => from rail in Some(city, RailsForOne, "rail", "balustrade")
           from side in (int[])[-1, 1]
           select new WaysidePlace(Beside(rail, new(0, 0, side * FromRail)), rail.Yaw + (side < 0 ? 0 : 180), Pastime.Listen) { LooksOut = true };

    static IEnumerable<Placement> Some(CityMap city, int of, params string[] pieces)
        => pieces.SelectMany(city.Places).Where((_, number) => number % of == 0);

    static Vector3 Beside(in Placement thing, Vector3 shift) => thing.At + Vector3.Transform(shift, Rotations.About(Vector3.UnitY, thing.Yaw));

    static IEnumerable<WaysidePlace> Walking(Pavements pavements)
    {
        foreach (var way in pavements.Ways)
        {
            float length = 0, next = Shortest;
            for (int i = 1; i < way.Line.Length; i++)
            {
                length += Vector3.Distance(way.Line[i - 1], way.Line[i]);
                if (length < next) continue;
                next += EachWalks;
                yield return new(way.Line[i], Angles.Heading(way.Line[i] - way.Line[i - 1]), Pastime.Stand) { Way = way };
            }
        }
    }

    /// <summary>Three on the nearest pavement.</summary>
    static IEnumerable<WaysidePlace> AtStarts(IEnumerable<Vector3> starts, Pavements pavements)
    {
        foreach (var start in starts)
        {
            var near = pavements.Ways.SelectMany(static way => way.Line.Zip(way.Line.Skip(1), static (from, to) => new Leg(from, to)))
                .MinBy(leg => Vector3.DistanceSquared(leg.Nearest(start), start));
            var (middle, along) = (near.Nearest(start), near.Way.Normalized * Apart);
            if (Vector3.Distance(middle, start) > BesideStart) continue;
            for (int i = -1; i <= 1; i++)
                yield return new(middle + along * i, Angles.Heading(start - middle - along * i), i == 0 ? Pastime.Clap : Pastime.Cheer) { IsStart = true };
        }
    }
}
