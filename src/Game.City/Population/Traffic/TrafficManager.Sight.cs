namespace Game.Traffic;

/// <summary>
/// The few there are should be where the player looks, and none may appear or vanish before his eyes. So they come round corners and from
/// behind him, and whoever has driven or walked out of the picture makes room for the next one.
/// </summary>
public sealed partial class TrafficManager
{
    const int MostPerSector = 8;            // points that are looked at
    const float NearestCar = 30, NearestHunter = 60, NearestStroller = 25;              // metres
    const float LooksAhead = 60, FarOff = 150;              // metres; who comes farther off is hardly noticed
    const float SmallestSight = 180;        // metres; beyond, a car is no wider than a finger's nail
    const float Aloft = 40, SightFromAbove = 130;           // metres; else whoever flies would never see a car, since nothing hides its coming
    const float Flies = 6, Drives = 8;                  // metres per second
    const float Journey = 100;              // metres between two looks: he has been carried somewhere, and it's still dark
    const int Arrivals = 20;                // as many come at once there, or he would wait ten seconds for the first car
    const float Hidden = 500, Elsewhere = 1000, JustUsed = 3000, OpenField = 10_000;        // metres, by which worse places count as farther away
    const float RoundTheCorner = 60;        // metres within which he may soon be
    const float Unhurried = 0.2f;           // chance that somebody is sent to where the player might look, but doesn't
    const float BeforeEnd = 15;             // metres
    const float Headway = 2.5f;             // seconds until another one may come from the same place
    const float PlainSight = 110;           // metres
    const float HalfSeen = 0.1f;            // of a car: it is far off, shows no more than a bumper, or only comes into the picture
    const float BehindTrees = 60;           // metres from which a tree or a lamp is enough to hide a car
    const float HalfLength = 2.5f;          // metres of a car

    static readonly int houses = Layers.Mask(Layers.Terrain, Layers.SimpleStaticObject);

    readonly record struct Entrance(float Rank, RoadMapPoint From, RoadMapPoint? To);

    Vector3 lastViewer, course;
    bool flies;
    int arrivals;

    readonly List<int> currentActiveSectors = [];
    readonly List<Entrance> entrances = [];
    readonly Dictionary<RoadMapPoint, double> lastEntries = [];
    readonly Func<DrivableVehicle, bool> isPassingBy = IsPassingBy;
    readonly Func<BaseNPC, bool> isStrolling = IsStrolling;

    /// <summary>
    /// Sends one to where he will be seen, if the player sees fewer than he wants and there is room, or somebody whom nobody will miss. The others
    /// are all around him, for the moment when he turns.
    /// </summary>
    bool Replenish<T>(List<T> all, Func<T, bool> mayGo, int wanted, bool hasRoom, Dictionary<int, List<RoadMapPoint>> sectorToPoints, RoadMap? map,
        float nearest, Func<RoadMapPoint, RoadMapPoint?, bool> spawnAtPoint) where T : Component
    {
        bool isMissed = CountSeen(all, mayGo, nearest, map == m_RoadMapCars ? HalfSeen : 1, out var forgotten, out float remoteness) < wanted;
        if (map == null || !hasRoom && forgotten == null) return false;
        FindEntrances(sectorToPoints, map, nearest, isMissed);
        if (!hasRoom)
        {
            // Who would be seen if the player turned isn't sent behind the houses, and nobody from there to a place that is no better.
            bool isBetter = entrances.Count > 0 && (entrances[0].Rank < Elsewhere
                || remoteness > Hidden && entrances[0].Rank < Elsewhere + Hidden && World.Random.Chance(Unhurried));
            if (!isBetter) return false;
            PoolManager.Instance.ReturnToPool(forgotten);
        }
        foreach (var (_, from, to) in entrances)
        {
            if (!spawnAtPoint(from, to)) continue;
            lastEntries[from] = Clock.GameTime;
            return true;
        }
        return false;
    }

    /// <summary>Who is in the picture or comes into it, and the remotest of those who aren't and don't.</summary>
    float CountSeen<T>(List<T> all, Func<T, bool> mayGo, float nearest, float halfSeen, out T? forgotten, out float remoteness) where T : Component
    {
        var viewer = SectorManager.Instance.DynamicWorldCenter;
        float seen = 0;
        (forgotten, remoteness) = (null, nearest);
        foreach (var one in all)
        {
            var place = one.Transform.Position;
            if (!mayGo(one) || IsSeen(place))
            {
                seen += halfSeen == 1 || IsPlain(place) ? 1 : halfSeen;
                continue;
            }
            float distance = Vector3.Distance(place, viewer);
            if (distance > RoundTheCorner && IsBehindHouses(place)) distance += Hidden;
            if (distance > remoteness) (forgotten, remoteness) = (one, distance);
        }
        return seen;
    }

    /// <summary>The best ones lead from where nobody looks into the picture. Nobody else has just come from there.</summary>
    void FindEntrances(Dictionary<int, List<RoadMapPoint>> sectorToPoints, RoadMap map, float nearest, bool isMissed)
    {
        var sectors = SectorManager.Instance;
        currentActiveSectors.Clear();
        sectors.GetAllActiveSectorsNonAlloc(currentActiveSectors);
        var (viewer, focus) = (sectors.DynamicWorldCenter, Focus);
        var anywhere = viewer + Vector3.Transform(Vector3.UnitZ, Rotations.About(Vector3.UnitY, World.Random.Between(0, 360))) * LooksAhead;
        entrances.Clear();
        foreach (int sector in currentActiveSectors)
        {
            if (!sectorToPoints.TryGetValue(sector, out var points)) continue;
            int first = World.Random.Below(0, points.Count);
            for (int i = Math.Min(points.Count, MostPerSector) - 1; i >= 0; i--)
            {
                var point = points[(first + i) % points.Count];
                if (nearest == NearestHunter && IsBeforeHim(point.Point)) continue;
                float worse = lastEntries.TryGetValue(point, out double time) && Clock.GameTime < time + Headway ? JustUsed : 0;
                float distance = Vector3.Distance(point.Point, viewer);
                if (IsFlownOver(point.Point))
                {
                    // Whoever flies comes to them, or leaves them behind before they are in the picture.
                    if (distance < SightFromAbove) worse += Hidden;
                    else if (IsAhead(point.Point))
                    {
                        entrances.Add(new(distance * World.Random.Between(0, 1) + worse, point, BestDestinationPoint(map, point)));
                        continue;
                    }
                }
                if (IsSeen(point.Point))
                {
                    if (distance > sectors.DynamicSectorSize) entrances.Add(new(OpenField - distance + worse, point, null));
                }
                else if (!isMissed || !AddEntrance(map, point, viewer, focus, worse))
                {
                    if (distance > nearest && point.links.Length > 0)
                    {
                        if (IsBehindHouses(point.Point)) worse += Hidden;
                        entrances.Add(new(Elsewhere + Vector3.Distance(point.Point, anywhere) + worse, point, BestDestinationPoint(map, point)));
                    }
                }
            }
        }
        entrances.Sort(static (a, b) => a.Rank.CompareTo(b.Rank));
    }

    bool AddEntrance(RoadMap map, RoadMapPoint from, Vector3 viewer, Vector3 focus, float worse)
    {
        for (int link = 0; link < from.links.Length; link++)
        {
            var to = map.Neighbour(from, link);
            if (!IsInPicture(to.Point, viewer) && !LeadsIntoPicture(map, from, to, viewer)) continue;
            entrances.Add(new(Vector3.Distance(to.Point, focus) * World.Random.Between(0, 1) + worse, from, to));       // or all would come from one
            return true;
        }
        return false;
    }

    bool IsInPicture(Vector3 place, Vector3 viewer) => Vector3.Distance(place, viewer) < FarOff && IsSeen(place);

    /// <summary>Without a junction in between, where one might turn off.</summary>
    bool LeadsIntoPicture(RoadMap map, RoadMapPoint from, RoadMapPoint over, Vector3 viewer)
    {
        if (over.links.Length != 2) return false;
        var next = map.Neighbour(over, 0);
        return IsInPicture((next == from ? map.Neighbour(over, 1) : next).Point, viewer);
    }

    /// <summary>As far along a lane into the picture as nobody sees it, and not so near to its end that he would miss the line.</summary>
    bool JustOutOfSight(ref Vector3 start, Vector3 end, float nearest)
    {
        const int parts = 5;
        var (from, viewer) = (start, SectorManager.Instance.DynamicWorldCenter);
        for (int part = parts - 1; part >= 0; part--)
        {
            start = Vector3.Lerp(from, end, part / (float)parts);
            if (part > 0 && Vector3.Distance(start, end) < BeforeEnd) continue;
            if (Vector3.Distance(start, viewer) > nearest && !IsSeen(start)) return true;
        }
        return false;
    }

    void WatchFlight()
    {
        var viewer = SectorManager.Instance.DynamicWorldCenter;
        float way = Vector3.Distance(viewer, lastViewer);
        flies = way > Flies * SpawnPeriod;
        course = way > Drives * SpawnPeriod ? (viewer - lastViewer).Level.Normalized : Vector3.Zero;
        if (way > Journey) arrivals = Arrivals;
        lastViewer = viewer;
    }

    /// <summary>Whoever drives away is followed. Others who came out of the streets before him found him again and again.</summary>
    bool IsBeforeHim(Vector3 place) => Vector3.Dot(course, place - lastViewer) > 0;

    bool IsFlownOver(Vector3 place) => flies && lastViewer.Y > place.Y + Aloft;

    bool IsAhead(Vector3 place) => World.Graphics.MainCamera?.Sees(new(place, place)) == true;

    Vector3 Focus => SectorManager.Instance.DynamicWorldCenter
        + (World.Graphics.MainCamera?.Transform.Forward.Level.Normalized ?? Vector3.Zero) * LooksAhead;

    /// <summary>Whether the player would see something vanish there.</summary>
    public static bool IsInSight(Vector3 place) => InstanceExists && Instance.IsSeen(place);

    /// <summary>Only the ground and houses hide a near car or somebody on foot, and they have to hide the middle and both ends.</summary>
    public bool IsSeen(Vector3 place)
    {
        const float height = 1;             // metres, so that kerbs don't count
        if (World.Graphics.MainCamera is not { } eye) return false;
        place.Y += height;
        var from = eye.Transform.Position;
        var way = place - from;
        if (way.Length() > MathF.Min(eye.Far, IsFlownOver(place) ? SightFromAbove : SmallestSight)) return false;
        if (!eye.Sees(new(place - new Vector3(HalfLength), place + new Vector3(HalfLength)))) return false;
        int hiding = way.Length() > BehindTrees ? Layers.Ground : houses;
        var aside = Vector3.Cross(way, Vector3.UnitY).Normalized * HalfLength;
        return IsFree(place) || IsFree(place + aside) || IsFree(place - aside);

        bool IsFree(Vector3 end)
            => !World.Physics.Queries.Ray(from, end - from, Vector3.Distance(end, from) - height, out _, hiding, withTriggers: false);
    }

    /// <summary>Near, and his middle is free.</summary>
    bool IsPlain(Vector3 place)
    {
        place.Y++;
        if (World.Graphics.MainCamera is not { } eye || !eye.Sees(new(place, place))) return false;
        var (from, way) = (eye.Transform.Position, place - eye.Transform.Position);
        return way.Length() < PlainSight && !World.Physics.Queries.Ray(from, way, way.Length() - 1, out _, houses, withTriggers: false);
    }

    /// <summary>Wherever the player looks.</summary>
    bool IsBehindHouses(Vector3 place)
    {
        var from = SectorManager.Instance.DynamicWorldCenter;
        var way = place + Vector3.UnitY - from;
        return World.Physics.Queries.Ray(from, way, way.Length() - 1, out _, houses, withTriggers: false);
    }
}
