namespace Game.GlobalComponent;

/// <summary>
/// Switches the fixed things of the city with the cells around the camera. Each is sorted into its cell once. A cell holds a thousand
/// things, so one is switched in a frame and the next ones wait.
/// </summary>
[Order(-85)]
public sealed class StashManager : Component
{
    public List<SceneObject> ObjectsToManage = [];

    const float Far = 300;                  // metres; no cell whose middle is farther away begins among the active ones

    static readonly PerWorld<StashManager?> instance = new();

    readonly Dictionary<int, List<SceneObject>> objectsMap = [];
    readonly Queue<(int Sector, bool Toggle)> waiting = [];

    public static StashManager? Instance => instance.Found;

    protected override void Created()
    {
        instance.Value = this;
        LeaveOutFarCells();
    }

    /// <summary>
    /// Before anything has been enabled: putting all solid things of the city into the world, only to take most of them out in the first frame,
    /// would be a tenth of the start.
    /// </summary>
    void LeaveOutFarCells()
    {
        if (World.FindAll<Camera>().Find(static camera => camera.IsMain) is not { } eye) return;
        foreach (var cell in World.FindAll<CityObject>())
        {
            if (cell.Middle == Vector3.Zero || (cell.Transform.ToWorld(cell.Middle) - eye.Transform.Position).Level.Length() < Far) continue;
            ObjectsToManage.Add(cell.Object);
            cell.Object.IsOn = false;
        }
    }

    protected override void Started()
    {
        var sectors = SectorManager.Instance;
        CollectObjects();
        foreach (var item in ObjectsToManage)
        {
            int sector = sectors.GetSector(item.Transform.ToWorld(item.Find<CityObject>()?.Middle ?? Vector3.Zero));
            if (!objectsMap.TryGetValue(sector, out var neighbours)) objectsMap.Add(sector, neighbours = []);
            neighbours.Add(item);
        }
        ObjectsToManage = [];
        int[] active = sectors.GetAllActiveSectors();
        foreach (var (sector, objects) in objectsMap)
            foreach (var item in objects) item.IsOn = active.Contains(sector);
        sectors.AddOnActivateListener(SectorsToUnstash);
        sectors.AddOnDeactivateListener(SectorsToStash);
    }

    public void SectorsToUnstash(IReadOnlyList<int> sectors) => ToggleSectorsObjects(sectors, true);

    public void SectorsToStash(IReadOnlyList<int> sectors) => ToggleSectorsObjects(sectors, false);

    public void ToggleSectorsObjects(IReadOnlyList<int> sectors, bool toggle)
    {
        for (int i = 0; i < sectors.Count; i++)
            if (objectsMap.ContainsKey(sectors[i])) waiting.Enqueue((sectors[i], toggle));
    }

    protected override void Frame()
    {
        if (!waiting.TryDequeue(out var next)) return;
        foreach (var item in objectsMap[next.Sector]) item.IsOn = next.Toggle;
    }

    void CollectObjects()
    {
        foreach (var item in World.FindAll<CityObject>()) Add(item);
        foreach (var light in World.FindAll<Traffic.TrafficLight>()) Add(light);
        foreach (var respawner in World.FindAll<ObjectRespawner>()) Add(respawner);

        void Add(Component found)
        {
            if (!ObjectsToManage.Contains(found.Object)) ObjectsToManage.Add(found.Object);
        }
    }
}
