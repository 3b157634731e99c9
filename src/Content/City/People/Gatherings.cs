namespace RooftopRedline.Content;

/// <summary>Where people stay for a while: at a door, a stall, a table, on a bench, in the sun or around a radio.</summary>
static class Gatherings
{
    const float Closest = 5, Loneliest = 17;            // metres to the next ones; nobody wants a city without a free bench

    /// <summary>Everywhere in the city, always at the same places.</summary>
    public static Gathering[] Of(CityMap city)
    {
        var all = new List<Gathering>();
        foreach (var (number, door) in city.Doors.Index()) all.Add(AtDoor(number, door.AsVector3(), door.W));
        foreach (var cell in city.Cells)
            foreach (var thing in cell.Placements)
                if (AtThing(city.Pieces[thing.Piece].Name, thing.At, thing.Yaw) is { } gathering) all.Add(gathering);
        return [.. StreetDances.Places.Select(static place => Dance(place.AsVector3(), place.W)), .. Spread(all)];
    }

    static Gathering[] Spread(List<Gathering> all)
    {
        var kept = new List<Gathering>();
        var random = new RandomSource(1);
        foreach (var gathering in all.OrderBy(_ => random.Between(0, 1)))
        {
            var place = gathering.Spots[0].Place;
            float alone = random.Between(Closest, Loneliest);
            if (!kept.Exists(other => Vector3.DistanceSquared(other.Spots[0].Place, place) < alone * alone)) kept.Add(gathering);
        }
        return [.. kept];
    }

    /// <summary>Two who dance before a radio, and those who look on. One of them takes a picture.</summary>
    static Gathering Dance(Vector3 radio, float yaw) => Around(radio, yaw, (-0.9f, 1.6f, 10, Pastime.Dance), (1, 2, -15, Pastime.Dance),
        (-2.1f, 4.6f, 155, Pastime.Cheer), (-0.6f, 5.2f, 175, Pastime.Message), (0.9f, 5, 190, Pastime.Listen), (2.4f, 4.4f, 210, Pastime.Listen));

    static Gathering AtDoor(int number, Vector3 door, float yaw) => (number % 4) switch
    {
        0 => Around(door, yaw, (1.5f, 0.32f, 0, Pastime.Lean)),
        1 => Around(door, yaw, (-0.5f, 1.7f, 90, Pastime.Talk), (0.6f, 1.7f, -90, Pastime.Listen)),
        2 => Around(door, yaw, (-1.6f, 1.2f, 20, Pastime.Phone)),
        _ => Around(door, yaw, (1.7f, 0.9f, -30, Pastime.Message)),
    };

    static Gathering? AtThing(string name, Vector3 place, float yaw)
    {
        bool isOdd = (int)place.X % 2 != 0;
        return name switch
        {
            "market_stall" => Around(place, yaw, (0, -1.2f, 0, Pastime.Talk), (0.2f, 1.5f, 180, Pastime.Listen)),
            "bench" when isOdd => Around(place, yaw, (-0.45f, 0.03f, 0, Pastime.Sit)),
            "bench" => Around(place, yaw, (0.45f, 0.03f, 0, Pastime.Sit), (-0.45f, 0.03f, 0, Pastime.Sit)),
            "bistro" when isOdd => Around(place, yaw, (-0.72f, 0, 90, Pastime.Sit)),
            "bistro" => Around(place, yaw, (-0.72f, 0, 90, Pastime.Sit), (0.72f, 0, -90, Pastime.Sit)),
            "picnic" => Around(place, yaw, (-0.4f, 0.72f, 180, Pastime.Sit), (0.3f, -0.72f, 0, Pastime.Sit)),
            "parasol" or "parasol_blue" => InTheSun(place, yaw, isOdd),
            _ => null,
        };
    }

    /// <summary>On the towel beside a parasol, and half of them with company on a sunbed. Nobody comes here in a suit.</summary>
    static Gathering InTheSun(Vector3 parasol, float yaw, bool isAlone)
    {
        (float, float, float, Pastime) towel = (1.85f, 0.1f, 0, Pastime.Sunbathe), bed = (-1.1f, 0.45f, 0, Pastime.Sit);
        var gathering = isAlone ? Around(parasol, yaw, towel) : Around(parasol, yaw, towel, bed);
        (gathering.Guests, gathering.IsByDay) = (BeachLife.Bathers, true);
        return gathering;
    }

    /// <summary>Seen from a door or a thing: to the right, ahead, and turned by so much.</summary>
    public static Gathering Around(Vector3 middle, float yaw, params ReadOnlySpan<(float Right, float Ahead, float Turn, Pastime Pastime)> places)
    {
        var (spots, turn) = (new Gathering.Spot[places.Length], Rotations.About(Vector3.UnitY, yaw));
        for (int i = 0; i < places.Length; i++)
            spots[i] = new(middle + Vector3.Transform(new(places[i].Right, 0, places[i].Ahead), turn), yaw + places[i].Turn, places[i].Pastime);
        return new(spots);
    }
}
