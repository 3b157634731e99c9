namespace Game.Cars;

/// <summary>Where on a road, or on the course of his run, the car is put back, and which way it looks there.</summary>
public sealed class RoadBack : DrivePart
{
    public Func<Vector3, Vector3?>? ToMark;     // where it leads on from a road, if he has set one
    public Func<Vector3, Vector3?>? On;         // likewise, to whatever he is shown next

    const float OwnWay = 60;                    // metres from where he left the course
    const float Off = 10, NearBy = 40;          // metres from where he is
    const float Rolls = 10;                     // kilometres per hour
    const float BeyondCrossing = 16, BeyondWideCrossing = 24;           // metres from its middle, where its streets have begun
    const float HisWay = 40;                    // degrees up to which a street leads where he wants to go

    static readonly float[] turns = [0, 20, -20, 40, -40, 60, -60, 80, -80];      // degrees at which it looks for a street

    readonly Trail trail = new();

    // ---- the way that he came --------------------------------------------------------------------------------------------

    /// <summary>Where the car rolls on a road, or along its course, which may lead over a quay, it may be put back later.</summary>
    protected override void Frame()
    {
        var velocity = CarBody.Velocity;
        bool rolls = kervController.OnGround && Vector3.Dot(velocity, Car.Forward) * 3.6f > Rolls
            && (kervController.IsOnRoad || Drive.Run.HasGates && Drive.Gates.Line.IsFollowed(Car.Position, velocity));
        if (rolls && !HasSwerved) trail.Add(Car.Position, Angles.Heading(velocity));
    }

    /// <summary>Off the course of a run, into a side street, say. Whoever goes on there has found a way of his own.</summary>
    bool HasSwerved => Drive.Run.HasGates && trail.EndsNear(Car.Position, OwnWay) && !Drive.Gates.Line.IsFollowed(Car.Position, CarBody.Velocity);

    /// <summary>The car was put there.</summary>
    internal void GoOnFrom(Vector3 place) => trail.GoOnFrom(place);

    // ---- for whoever asks ------------------------------------------------------------------------------------------------

    /// <summary>The nearest road.</summary>
    public Transform? restpoint => World.Find<RestartCarPositions>()?.Nearest(Car.Position);

    /// <summary>For somebody who gets no farther.</summary>
    internal (Vector3 Place, float Heading) ToTheRoad()
    {
        if (Drive.Run.BeginsAnew && Drive.Gates.LastPassed is { } start) return (start.Position, start.Angles.Y);
        var (place, heading) = Find();
        place = CarRoom.OnTop(place, heading);
        return (!Drive.Run.HasGates && RoadSide.Of(place, heading) is var edge && HasRoom(edge, heading) ? edge : place, heading);
    }

    /// <summary>For somebody who has driven into the water. The nearest road may lie beyond the next gate, and a bath would be a short cut.</summary>
    internal (Vector3 Place, Quaternion Rotation) OutOfTheWater(Transform road)
    {
        if (Drive.Parkour.LastGate != null) return (CarRoom.OnTop(road.Position, road.Angles.Y), road.Rotation);
        var (place, heading) = Drive.Run.IsEventRunning ? Find() : (road.Position, WithTheTraffic(road.Position, Towards(ToMark?.Invoke(road.Position) ?? On?.Invoke(road.Position), road.Position, road.Angles.Y)));
        place = CarRoom.OnTop(place, heading);
        // Whoever looks at the water that he has just come out of drives into it again.
        if (!Drive.Run.HasGates && CarRoom.EndsAhead(place, heading) && !CarRoom.EndsAhead(place, heading + 180)) heading += 180;
        return (place, Rotations.About(Vector3.UnitY, heading));
    }

    /// <summary>For somebody who sets out: he looks at the road on, and not back or at a house.</summary>
    internal (Vector3 Place, float Heading) Onward()
    {
        var (place, before) = (Car.Position, Car.Angles.Y);
        float wanted = Wanted();
        if (AlongTheStreet(place, wanted, before) == before && !CarRoom.IsOpen(place, wanted) && RoadNearBy(inSight: false) is var (road, _))
        {
            place = road;                   // between trees nobody can turn
            wanted = Wanted();
        }
        // Where no street is, on gravel, say, he looks straight to it.
        float heading = AlongTheStreet(place, wanted, CarRoom.IsOpen(place, wanted) && !CarRoom.EndsAhead(place, wanted) ? wanted : before);
        bool turnsRound = MathF.Abs(Angles.Between(before, heading)) > 90;
        if (turnsRound && RoadSide.Of(place, heading) is var side && HasRoom(side, heading)) place = side;         // or he would face the traffic
        return (place, heading);

        float Wanted() => On?.Invoke(place) is { } ahead ? Angles.Heading(ahead - place) : before;
    }

    /// <summary>
    /// The way of the street there that leads most nearly where he wants to go. In a crossing his own may not be noted, but around it, and the one that
    /// is would lead him aside.
    /// </summary>
    internal float AlongTheStreet(Vector3 place, float wanted, float otherwise)
        => (HisStreet(place, wanted) ?? StreetAt(place, wanted, 0) ?? StreetAt(place, wanted, BeyondCrossing)) is { } road
            && CarRoom.IsFree(place, road) ? WithTheTraffic(place, road) : otherwise;

    // ---- where that is ---------------------------------------------------------------------------------------------------

    /// <summary>Along the road that he came. Whoever has left it for too long goes on from his last gate or, without a run, on the nearest road.</summary>
    (Vector3 Place, float Heading) Find()
    {
        var known = Drive.Gates.LastPassed ?? restpoint ?? Car;
        if (Drive.Run.HasGates)
        {
            // Whoever came along the pavement would pass beside the gate once more.
            return trail.Return(HasRoom) is var (mark, on) ? Drive.Gates.BackOn(mark, on, HasRoom) : (known.Position, known.Angles.Y);
        }
        bool hasTurnedOff = trail.HasTurnedInto(static (mark, wanted) => StreetAt(mark, wanted, 0, HisWay));
        var (place, heading) = (hasTurnedOff ? trail.InHisStreet(IsOutOfTheWay) ?? BehindTheCorner() : null)
            ?? trail.Return(IsOutOfTheWay, mayTurn: true) ?? trail.Return(HasRoom, mayTurn: true) ?? RoadNearBy(inSight: false) ?? (known.Position, known.Angles.Y);
        bool isFar = Vector3.Distance(place, Car.Position) > NearBy;
        // A quay is road all over, and he came across it to the wall that he has met.
        if ((isFar || RoadCar.IsWithTraffic == null && StreetAt(place, heading, 0) == null) && RoadNearBy(inSight: !isFar) is var (road, way)) (place, heading) = (road, way);
        float? along = hasTurnedOff ? HisStreet(place, heading) : StreetAt(place, heading, 0) ?? HisStreet(place, heading);        // he may have come across it
        heading = WithTheTraffic(place, TowardsMark(place, along ?? heading));
        if (hasTurnedOff || IsOutOfTheWay(place, heading)) return (place, heading);
        foreach (var before in RoadSide.Before(place, heading))
            if (IsOutOfTheWay(before, heading)) return (before, heading);
        return (place, heading);
    }

    /// <summary>Whoever has turned off doesn't want to do it again, so he goes on behind the crossing, however near to it.</summary>
    (Vector3 Place, float Heading)? BehindTheCorner()
    {
        var (from, heading) = trail.End;
        heading = HisStreet(from, heading) ?? heading;
        return trail.WhereHeIs(IsOutOfTheWay) ?? Ahead(IsOutOfTheWay) ?? trail.WhereHeIs(HasRoom) ?? Ahead(HasRoom);

        (Vector3, float)? Ahead(Func<Vector3, float, bool> isFree)
        {
            foreach (var place in RoadSide.Ahead(from, heading))
                if (isFree(place, heading) && CarRoom.IsInSight(place, from)) return (place, heading);
            return null;
        }
    }

    /// <summary>Whoever has driven beside the road for a while, or just crossed one, left his trail far behind.</summary>
    (Vector3 Place, float Heading)? RoadNearBy(bool inSight)
    {
        float heading = Car.Angles.Y;
        foreach (var place in RoadSide.Around(Car.Position, heading, Off, NearBy))
            if (IsOutOfTheWay(place, heading) && (!inSight || CarRoom.IsInSight(place, Car.Position))) return (place, heading);
        return null;
    }

    /// <summary>To the next boxes, if he is paid for those.</summary>
    float TowardsMark(Vector3 place, float heading) => Towards((Drive.Run.IsInEvent ? On : ToMark)?.Invoke(place), place, heading);

    static float Towards(Vector3? goal, Vector3 place, float heading)
        => goal is { } ahead && MathF.Abs(Angles.Between(heading, Angles.Heading(ahead - place))) > 90 ? heading + 180 : heading;

    /// <summary>He may have come up a one-way street.</summary>
    float WithTheTraffic(Vector3 place, float heading) => !Drive.Run.IsInEvent && RoadSide.IsOneWay(place, heading + 180) ? heading + 180 : heading;

    /// <summary>In a crossing the one that begins behind it.</summary>
    static float? HisStreet(Vector3 place, float wanted)
        => StreetAt(place, wanted, 0, HisWay) ?? StreetAt(place, wanted, BeyondCrossing, HisWay) ?? StreetAt(place, wanted, BeyondWideCrossing, HisWay);

    static float? StreetAt(Vector3 place, float heading, float ahead, float most = 180)
    {
        foreach (float aside in turns)
        {
            if (MathF.Abs(aside) > most) break;
            var way = Vector3.Transform(Vector3.UnitZ, Rotations.About(Vector3.UnitY, heading + aside));
            if (RoadSide.StreetAlong(place + way * ahead, way) is { } road) return Angles.Heading(road);
        }
        return null;
    }

    bool IsOutOfTheWay(Vector3 place, float heading) => HasRoom(place, heading) && RoadSide.IsClear(place, StreetAt(place, heading, 0) ?? heading);

    bool HasRoom(Vector3 place, float heading)
        => (Drive.Run.HasGates ? !Drive.Gates.IsMissedFrom(place) : RoadSide.IsRoad(place, heading)) && CarRoom.IsOpen(place, heading);
}
