/*
 * Puts pedestrians on the sidewalks and keeps the list and the count of those about.
 * InitDistribution has to give the cells their mixes first, since SpawnPedestrtianAtPoint places
 * nobody in a cell without one. Whoever is placed gets registered, and return events of the pool
 * take him off the list and give his slot back.
 */
namespace Game.Traffic;

/// <summary>Who walks where.</summary>
public sealed partial class TrafficManager
{
    const float PedestrianRoom = 2;         // metres
    const int NearestMarkers = 3, MostTries = 5;
    const float TwinsApart = 40;            // metres

    readonly Dictionary<int, PrefabDistribution> sectorToPedestrianDestribution = [];
    readonly List<BaseNPC> spawnedNpcs = [];
    int currentPedestrianCount;

    /// <summary>
    /// False means nobody was placed. The count isn't raised in here, yet the return to the pool
    /// lowers it, so each true has to be matched by one raise elsewhere.
    /// </summary>
    public bool SpawnPedestrtianAtPoint(RoadMapPoint point, RoadMapPoint? towards = null)
    {
        if (!sectorToPedestrianDestribution.TryGetValue(SectorManager.Instance.GetSector(point.Point), out var mix) || mix.Chances.Count == 0)
            return false;
        if (!FindFreeLane(m_RoadMapPedestrian!, SidewalkLanes, point, towards, PedestrianRoom, out var destination, out int line, out var start,
            out _) || closedWays.Contains((point, destination))) return false;
        var npc = PoolManager.Instance.GetFromPool<BaseNPC>(SomebodyElse(mix, start), start, Quaternion.Identity);
        Register(npc);
        PoolManager.Instance.AddBeforeReturnEvent(npc, _ => FreePedestrianSlot());
        npc.WaterSensor?.Reset();
        npc.Object.SetParent(Object);
        // LetOfficersStroll switches officers back to this type, so it is set before the branch,
        // for hostile ones too.
        npc.QuietControllerType = NPCControllerType.Pedestrian;         // he may have kept watch somewhere before
        if (FactionsManager.Instance.GetPlayerRelations(npc.StatusNpc.Faction) == Relations.Hostile)
            npc.FightAgainst(PlayerManager.Instance.PlayerAsTarget);
        else
        {
            npc.ChangeController(NPCControllerType.Pedestrian, out var controller);
            (controller as PedestrianHumanoidController)?.InitPedestrianPath(m_RoadMapPedestrian!, point, destination, line);
        }
        return true;
    }

    /// <summary>Nobody whose twin walks there already, if it can be helped.</summary>
    Template SomebodyElse(PrefabDistribution mix, Vector3 place)
    {
        var somebody = mix.GetRandomPrefab();
        // Up to five more draws; if the last one is a twin too, he comes all the same.
        for (int tries = 0; tries < MostTries && HasTwin(somebody, place); tries++) somebody = mix.GetRandomPrefab();
        return somebody;
    }

    bool HasTwin(Template somebody, Vector3 place)
    {
        foreach (var npc in spawnedNpcs)
            if (npc.Object.Name.StartsWith(somebody.Name, StringComparison.Ordinal) && Vector3.Distance(npc.Transform.Position, place) < TwinsApart)
                return true;
        return false;
    }

    /// <summary>Somebody who came from elsewhere, out of a car perhaps, counts from now on. Whoever sent him gives the place back.</summary>
    public void TakePedestrianSlot(BaseNPC? npc)
    {
        currentPedestrianCount++;
        if (npc != null) Register(npc);
    }

    public void FreePedestrianSlot() => currentPedestrianCount--;

    void Register(BaseNPC npc)
    {
        // The return event changes this list, so a loop that returns people while it walks through
        // them has to run from the end, as SendStragglersHome does.
        spawnedNpcs.Add(npc);
        PoolManager.Instance.AddBeforeReturnEvent(npc, _ => spawnedNpcs.Remove(npc));
    }

    /// <summary>
    /// False as well for whoever has another controller, such as one who fights.
    /// </summary>
    static bool IsStrolling(BaseNPC npc)
        => npc.CurrentController is PedestrianHumanoidController { Destination: var destination } && !Instance.IsSeen(destination);

    /// <summary>Markers decide for the cells around them, and by distance for all others.</summary>
    void InitDistribution()
    {
        var sectors = SectorManager.Instance;
        var markers = World.FindAll<CivilianWeightObject>();
        foreach (var marker in markers)
        {
            foreach (var chance in marker.Distribution.Chances) PoolManager.Instance.InitPoolingPrefab(chance.Prefab);
            foreach (int cell in sectors.GetAroundSectors(sectors.GetSector(marker.Transform.Position)))
            {
                if (!sectorToSidewalkPoints.ContainsKey(cell)) continue;
                // The average is a new object, so the marker's own mix stays unchanged. Each
                // further marker weighs as much as all before it: three mixes of a hundred each
                // end up at 25, 25 and 50 percent.
                sectorToPedestrianDestribution[cell] = sectorToPedestrianDestribution.TryGetValue(cell, out var mix)
                    ? PrefabDistribution.AverageDistribution([mix, marker.Distribution]) : marker.Distribution;
            }
        }
        // With no markers the index below would be -1.
        if (markers.Count == 0) return;
        foreach (int cell in sectorToSidewalkPoints.Keys)
        {
            if (cell < 0 || sectorToPedestrianDestribution.ContainsKey(cell)) continue;
            var near = markers.ConvertAll(marker => (marker.Distribution,
                Distance: sectors.DistanceInSectors(cell, sectors.GetSector(marker.Transform.Position))));
            near.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
            // Ties with the third nearest count too: of distances 1, 2, 2, 2 and 5, the first four
            // are blended.
            float farthest = near[Math.Min(NearestMarkers, near.Count) - 1].Distance;
            sectorToPedestrianDestribution[cell]
                = PrefabDistribution.AverageDistanceDistribution(near.FindAll(marker => marker.Distance <= farthest));
        }
    }
}
