namespace Game.GlobalComponent;

/// <summary>What is known of an object while it is in use.</summary>
sealed class PooledItem
{
    public SceneObject Item = null!;
    public Pool Pool = null!;
    public double TakenAt;                  // game time
    public double? ReturnAt;                // then it goes back by itself

    readonly List<Action<SceneObject>> events = [];

    public void Add(Action<SceneObject> poolEvent)
    {
        if (!events.Contains(poolEvent)) events.Add(poolEvent);
    }

    /// <summary>
    /// The last one first; a failure stops none of the others. Each leaves the list before it runs, since it may give the object back.
    /// </summary>
    public void RunEvents(SceneObject item, Log log)
    {
        for (int left = events.Count; left > 0 && events.Count > 0; left--)
        {
            var last = events[^1];
            events.RemoveAt(events.Count - 1);
            try
            {
                last(item);
            }
            catch (Exception failure)
            {
                log.Failure(failure, item);
            }
        }
    }

    public void Clear()
    {
        events.Clear();
        ReturnAt = null;
    }
}
