namespace RooftopRedline.Content;

/// <summary>People whom a task needs: they are there while it runs, and who has fallen comes back after a while, where nobody looks.</summary>
sealed class QuestCrowd : Component
{
    public required TaskNode Task;
    public float Again = 20;                        // seconds
    public readonly List<(string Who, Vector4 Post)> Posts = [];        // W is the way they look, in degrees

    const float Period = 0.5f;                      // seconds
    const float Near = 12;                          // metres within which nobody appears before somebody's eyes

    readonly List<ObjectRespawner> posts = [];

    /// <summary>People of the city are left in peace, whoever is asked to quarrel with them.</summary>
    bool Guards => Task is CollectItemTaskNode or ComboTaskNode;

    bool IsWanted => Task.Task is { CurrentQwest: { } quest } task && quest.currentTask == task && GameEventManager.Instance.ActiveQwests.Contains(quest);

    protected override void Started()
    {
        foreach (var (who, post) in Posts)
        {
            var respawner = new ObjectRespawner { ObjectPrefab = CityPeople.TemplateOf(who), RespawnTime = Again, SpawnGuardNpc = Guards };
            Object.Add(new SceneObject(who, post.AsVector3(), new(0, post.W, 0), isOn: false) { respawner });
            posts.Add(respawner);
        }
        Every(Period, Look);
    }

    /// <summary>They look for somebody to post whenever they are switched on.</summary>
    void Look()
    {
        bool isWanted = IsWanted;
        foreach (var post in posts)
        {
            if (!isWanted) post.Object.IsOn = false;
            if (!isWanted || post.ControlledObject != null || !MayAppear(post.Transform.Position)) continue;
            post.Object.IsOn = false;
            post.Object.IsOn = true;
        }
    }

    static bool MayAppear(Vector3 place)
        => SectorManager.Instance.IsInActiveSector(place) && (!CameraManager.IsInCameraFrustrum(place + Vector3.UnitY)
            || Vector3.Distance(place, SectorManager.Instance.DynamicWorldCenter) > Near);
}
