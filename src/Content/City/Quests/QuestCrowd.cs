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
    const float Group = 20, Stays = 40;     // metres; by the second ones others must be nearer than those to whom he has been sent
    const float Keeps = 3;                  // the same for his neighbours, or arrow and way would jump to and fro
    const float Behind = 10;                // metres more to whoever is beside him, and twice that to whoever is behind him
    const float Notice = 18, Greeting = 1.5f;       // metres and seconds: they know what he has come for
    const float Empty = 1000;                       // metres that he would rather walk to somebody than wait at an empty post

    readonly List<ObjectRespawner> posts = [];
    readonly QuestPickUp[] dropped = new QuestPickUp[20];
    readonly HumanoidStatusNPC[] people = new HumanoidStatusNPC[SearchProcess<HumanoidStatusNPC>.C_ARRAY_SIZE];
    bool wasWanted;
    Vector3? sentTo;                        // where the last one was

    bool IsWanted => Task.Task is { CurrentQwest: { } quest } task
        && quest.currentTask == task && GameEventManager.Instance.ActiveQwests.Contains(quest);

    protected override void Started()
    {
        foreach (var (who, post) in Posts)
        {
            var respawner = new ObjectRespawner { ObjectPrefab = CityPeople.TemplateOf(who), RespawnTime = Again };
            var place = new SceneObject(who, post.AsVector3(), new(0, post.W, 0), isOn: false) { respawner };
            bool isEnemy = Task.Task is { IsFight: true } && !CityPeople.FactionOf(who).IsOfTheCity();         // neighbours are left in peace
            if (isEnemy) place.Add(new Sentry { Ground = Notice, Patience = Greeting, ComesToMeetHim = true });
            Object.Add(place);
            posts.Add(respawner);
        }
        Every(Period, Look);
    }

    /// <summary>Somebody may send him against them: when he has been told, they are there, and he looks at them.</summary>
    protected override void Frame()
    {
        if (IsWanted && !wasWanted) Look();
    }

    /// <summary>They look for somebody to post whenever they are switched on.</summary>
    void Look()
    {
        bool isWanted = wasWanted = IsWanted;
        foreach (var post in posts)
        {
            if (!isWanted) post.Object.IsOn = false;
            if (!isWanted || post.ControlledObject != null || !MayAppear(post.Transform.Position)) continue;
            post.Object.IsOn = false;
            post.Object.IsOn = true;
        }
        if (isWanted) Lead(Task.Task!);
        else sentTo = null;
    }

    /// <summary>
    /// To what lies there for him, then to the nearest who counts, also if he was never posted here. While one of those to whom he has been sent is
    /// left he isn't called back to others, and among them he is shown whoever is before him. Where nobody is left, to where the next one may come: not
    /// before his eyes.
    /// </summary>
    void Lead(BaseTask task)
    {
        var (here, look) = (PlayerInteractionsManager.Instance.GetPlayerPosition(), CameraManager.Instance.Ahead.Level.Normalized);
        (Transform? goal, float nearest) = (null, float.PositiveInfinity);
        int count = PoolManager.Instance.GetItemInUse(dropped);
        for (int i = 0; i < count; i++)
            if (dropped[i].RelatedTask == task) Choose(dropped[i].Transform, 0);
        if (goal == null && task is CollectItemsTask { TargetFaction: var faction })
        {
            count = PoolManager.Instance.GetItemInUse(people);
            for (int i = 0; i < count; i++)
                if (people[i].Faction == faction && !people[i].IsDead) Choose(people[i].Transform, 0);
        }
        if (goal == null)
            foreach (var post in posts)
                if (post.ControlledObject is { } body) Choose(body.Transform, 0);
                else Choose(post.Transform, Vector3.Distance(post.Transform.Position, here) < Near ? 2 * Empty : Empty);
        sentTo = goal?.Position;
        if (goal == task.Target) return;
        task.Target = goal;
        GameEventManager.Instance.RefreshQwestArrow();

        void Choose(Transform place, float detour)
        {
            var way = place.Position - here;
            float distance = way.Length() + detour + Behind * (1 - Vector3.Dot(way.Level.Normalized, look)) - (place == task.Target ? Keeps : 0);
            if (sentTo is { } group && Vector3.Distance(place.Position, group) > Group) distance += Stays;
            if (distance < nearest) (goal, nearest) = (place, distance);
        }
    }

    static bool MayAppear(Vector3 place)
        => SectorManager.Instance.IsInActiveSector(place) && (!CameraManager.IsInCameraFrustrum(place + Vector3.UnitY)
            || Vector3.Distance(place, SectorManager.Instance.DynamicWorldCenter) > Near);
}
