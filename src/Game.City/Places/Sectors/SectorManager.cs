namespace Game.GlobalComponent;

/// <summary>
/// A grid of cells over the city. Only those around the main camera are active; listeners hear which come and which go.
/// </summary>
[Order(-92)]
public sealed partial class SectorManager : Component
{
    const float VelocityEpsilon = 0.1f;             // metres per second; slower counts as at rest
    const float ExtraSectorsAtVelocity = 15;        // metres per second; faster looks a cell ahead
    const float AheadShare = 0.3f;                  // of the direction along one axis

    public float SectorUpdateTime = 2;              // seconds, at rest
    public float SectorUpdateTimeSpeedFactor = 0.2f;
    public float SectorSize = 100;                  // metres
    public int SectorLineCount = 10;

    static readonly PerWorld<SectorManager?> instance = new();

    readonly List<int> activeSectors = [], newSectors = [], changed = [];
    Action<IReadOnlyList<int>>? activateSectors, deactivateSectors;
    SlowUpdateProc sectorUpdate = null!;
    Vector3 dynamicWorldCenterOld, dynamicCenterVelocity;
    int viewerSector;
    bool refreshSectors, showsMore;

    public static SectorManager Instance => instance.Needed;

    /// <summary>Where the viewer is.</summary>
    public Vector3 DynamicWorldCenter => World.Graphics.MainCamera?.Transform.Position ?? dynamicWorldCenterOld;

    /// <summary>False for a moment after the viewer has jumped elsewhere: the cells there are still asleep.</summary>
    public bool HasArrived => FindSector(DynamicWorldCenter) == viewerSector;

    /// <summary>Nothing appears nearer than this; twice as far while the viewer is fast.</summary>
    public float DynamicSectorSize => IsExtraSectors() ? SectorSize * 2 : SectorSize;

    public float SectorCount => SectorLineCount * SectorLineCount;

    protected override void Created()
    {
        sectorUpdate = new(SectorStatusUpdate, 1);
        if (instance.Value.IsAlive) return;
        instance.Value = this;
        LookAround();
    }

    /// <summary>The scene's camera may have come after it.</summary>
    protected override void Started()
    {
        if (instance.Value == this) LookAround();
    }

    void LookAround()
    {
        dynamicWorldCenterOld = DynamicWorldCenter;
        viewerSector = GetSector(dynamicWorldCenterOld);
        activeSectors.Clear();
        AddAroundSectors(viewerSector, activeSectors);
    }

    protected override void Step()
    {
        if (instance.Value == this) sectorUpdate.ProceedOnFixedUpdate();
    }

    public void AddOnActivateListener(Action<IReadOnlyList<int>> onChange) => activateSectors += onChange;
    public void AddOnDeactivateListener(Action<IReadOnlyList<int>> onChange) => deactivateSectors += onChange;

    public bool IsExtraSectors() => dynamicCenterVelocity.Length() > ExtraSectorsAtVelocity;

    /// <summary>The hero wakes up elsewhere: everything goes off and on again, so that nothing stale stays.</summary>
    public void PlayerDieEvent() => refreshSectors = true;

    // ---- cells -------------------------------------------------------------------------------------------------------

    public Vector3 StartPoint() => Transform.Position - new Vector3(1, 0, 1) * (SectorLineCount * SectorSize / 2);
    public Vector3 EndPoint() => Transform.Position + new Vector3(1, 0, 1) * (SectorLineCount * SectorSize / 2);

    /// <summary>-1 outside the grid.</summary>
    public int GetSector(Vector3 pos)
    {
        if (!IsInGrid(pos)) World.Log.Error($"Out of sector net for Position: {pos}");
        return FindSector(pos);
    }

    bool IsInGrid(Vector3 pos)
    {
        Vector3 start = StartPoint(), end = EndPoint();
        return pos.X >= start.X && pos.X <= end.X && pos.Z >= start.Z && pos.Z <= end.Z;
    }

    int FindSector(Vector3 pos)
    {
        if (!IsInGrid(pos)) return -1;
        var within = (pos - StartPoint()) / SectorSize;
        return SectorByCoords((int)within.X, (int)within.Z);
    }

    public bool IsInActiveSector(Vector3 pos) => FindSector(pos) is var sector && (sector == viewerSector || activeSectors.Contains(sector));

    public int[] GetAllActiveSectors() => [.. activeSectors, viewerSector];

    public void GetAllActiveSectorsNonAlloc(List<int> listToFill)
    {
        listToFill.AddRange(activeSectors);
        listToFill.Add(viewerSector);
    }

    /// <summary>Up to nine cells; the one in the middle comes last.</summary>
    public int[] GetAroundSectors(int centerSector)
    {
        var around = new List<int>(9);
        AddAroundSectors(centerSector, around);
        return [.. around];
    }

    public int SectorByCoords(int x, int z) => x >= 0 && z >= 0 && x < SectorLineCount && z < SectorLineCount ? x + SectorLineCount * z : -1;

    public void GetSectorCoords(int sector, out int x, out int z) => (z, x) = Math.DivRem(sector, SectorLineCount);

    public float DistanceInSectors(int sector1, int sector2)
    {
        GetSectorCoords(sector1, out int x1, out int z1);
        GetSectorCoords(sector2, out int x2, out int z2);
        return new Vector2(x1 - x2, z1 - z2).Length();
    }

    public Vector3 GetSectorCenter(int sector)
    {
        GetSectorCoords(sector, out int x, out int z);
        return StartPoint() + new Vector3(x + 0.5f, 0, z + 0.5f) * SectorSize;
    }

    void AddAroundSectors(int centre, List<int> into)
    {
        if (centre < 0 || centre >= SectorLineCount * SectorLineCount) return;
        GetSectorCoords(centre, out int x, out int z);
        for (int i = 0; i < 9; i++)
        {
            int neighbour = SectorByCoords(x + i / 3 - 1, z + i % 3 - 1);
            if (neighbour >= 0 && neighbour != centre && !into.Contains(neighbour)) into.Add(neighbour);
        }
        if (!into.Contains(centre)) into.Add(centre);
    }

    // ---- following the viewer ----------------------------------------------------------------------------------------

    /// <summary>The viewer will be there in the next picture: whoever is put onto a roof needs the house below it now.</summary>
    public void Expect(Vector3 place)
    {
        if (FindSector(place) is >= 0 and var sector && sector != viewerSector) MoveTo(sector);
    }

    /// <summary>Somebody sees that place from afar, and time may stand meanwhile. What is here stays: he comes back to it in the next picture.</summary>
    public void Show(Vector3 place)
    {
        newSectors.Clear();
        AddAroundSectors(FindSector(place), newSectors);
        var more = Without(newSectors, activeSectors);
        activateSectors.Raise(more);
        activeSectors.AddRange(more);
        showsMore |= more.Count > 0;
    }

    void SectorStatusUpdate()
    {
        var centre = DynamicWorldCenter;
        dynamicCenterVelocity = (centre - dynamicWorldCenterOld).Level / sectorUpdate.DeltaTime;
        if (dynamicCenterVelocity.Length() < VelocityEpsilon) dynamicCenterVelocity = Vector3.Zero;
        sectorUpdate.UpdateTime = SectorUpdateTime / (dynamicCenterVelocity.Length() * SectorUpdateTimeSpeedFactor + 1);

        int sector = viewerSector < 0 ? FindSector(centre) : GetSector(centre);         // whoever is far out at sea is reported once
        if (activeSectors.Count == 0 || sector != viewerSector || showsMore) MoveTo(sector);
        if (refreshSectors)
        {
            refreshSectors = false;
            deactivateSectors.Raise(activeSectors);
            activeSectors.Clear();
        }
        dynamicWorldCenterOld = centre;
    }

    void MoveTo(int sector)
    {
        showsMore = false;
        newSectors.Clear();
        AddAroundSectors(sector, newSectors);
        if (IsExtraSectors() && sector >= 0) AddAroundSectors(SectorAhead(sector), newSectors);
        if (!refreshSectors) activateSectors.Raise(Without(newSectors, activeSectors));
        deactivateSectors.Raise(Without(activeSectors, newSectors));
        activeSectors.Clear();
        activeSectors.AddRange(newSectors);
        viewerSector = sector;
    }

    int SectorAhead(int sector)
    {
        var way = dynamicCenterVelocity.Normalized;
        GetSectorCoords(sector, out int x, out int z);
        return SectorByCoords(x + Ahead(way.X), z + Ahead(way.Z));

        static int Ahead(float share) => MathF.Abs(share) > AheadShare ? MathF.Sign(share) : 0;
    }

    List<int> Without(List<int> sectors, List<int> others)
    {
        changed.Clear();
        foreach (int sector in sectors)
            if (!others.Contains(sector)) changed.Add(sector);
        return changed;
    }
}
