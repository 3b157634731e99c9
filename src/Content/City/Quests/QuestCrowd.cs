namespace RooftopRedline.Content;

/// <summary>
/// People whom a task needs: they are there while it runs, and who has fallen comes back after a while, where nobody looks. Whoever has gone astray
/// is led back to them.
/// </summary>
sealed class QuestCrowd : Component
{
    public required TaskNode Task;
    public float Again = 20;                        // seconds
    public readonly List<(string Who, Vector4 Post)> Posts = [];        // W is the way they look, in degrees

    const float Period = 0.5f;                      // seconds
    const float Near = 12;                          // metres within which nobody appears before somebody's eyes
    const float InSight = 45;                       // metres within which signs float over those whom a task looks for

    readonly List<ObjectRespawner> posts = [];

    /// <summary>People of the city are left in peace, whoever is asked to quarrel with them.</summary>
    bool Guards => Task is CollectItemTaskNode or ComboTaskNode;

    bool IsWanted => Task.Task is { CurrentQwest: { } quest } task
        && quest.currentTask == task && GameEventManager.Instance.ActiveQwests.Contains(quest);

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
        if (isWanted) Lead(Task.Task!);
    }

    /// <summary>Somebody who is there is nearer than an empty post.</summary>
    void Lead(BaseTask task)
    {
        var here = PlayerInteractionsManager.Instance.GetPlayerPosition();
        (Transform? goal, float nearest) = (null, float.PositiveInfinity);
        foreach (var post in posts)
        {
            var place = post.ControlledObject?.Transform ?? post.Transform;
            float distance = Vector3.Distance(place.Position, here) + (post.ControlledObject == null ? InSight : 0);
            if (distance < nearest) (goal, nearest) = (place, distance);
        }
        if (task is SearchingTask && nearest < InSight) goal = null;
        if (goal == task.Target) return;
        task.Target = goal;
        GameEventManager.Instance.RefreshQwestArrow();
    }

    static bool MayAppear(Vector3 place)
        => SectorManager.Instance.IsInActiveSector(place) && (!CameraManager.IsInCameraFrustrum(place + Vector3.UnitY)
            || Vector3.Distance(place, SectorManager.Instance.DynamicWorldCenter) > Near);
}
