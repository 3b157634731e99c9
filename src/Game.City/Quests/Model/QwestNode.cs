namespace Game.GlobalComponent.Qwest;

/// <summary>
/// A quest as it is written down. Its object's name is the quest's; children with a `TaskNode` are its steps, other quests follow it.
/// </summary>
public class QwestNode : Component
{
    public string QwestTitle = "";
    public UniversalReward Rewards = new();
    public bool ShowQwestCompletePanel;
    public float TimerValue;                        // seconds; 0: no hurry
    public bool RepeatableQuest;
    public MarkForMiniMap? MMMark;                  // one of the runner's
    public string StartDialog = "", EndDialog = "";
    public Transform? StartPosition;                // otherwise its own place
    public float AdditionalPointRadius;
    public string? Pitch, Missed;                   // what to say for it, and when its time is up
    public float? Hour;                             // when it plays, if that matters
    public Vector3[]? FreeStreet;                   // from where to where nobody else drives meanwhile
    public bool PoliceLooksAway;                    // while he drives: it has sent him
    public bool IsDebug;

    public Qwest ToPo()
    {
        List<BaseTask> tasks = [];
        List<TaskNode> nodes = [];
        foreach (var child in Object.Children)
        {
            if (child.Find<TaskNode>() is not { } node) continue;
            nodes.Add(node);
            tasks.Add(node.ToPo());
        }
        for (int i = 0; i < nodes.Count; i++) nodes[i].ProceedTaskLinks(tasks[i], tasks, nodes);
        foreach (var (i, task) in tasks.Index())
        {
            if (task is not VehiclePointTask drive || drive.SomebodyWaitsBefore(tasks.Count)) continue;
            string back = nodes[i].PrevTask!.Object.Name;
            World.Log.Error($"{nodes[i].Object.Path} can't go back to {back}: nothing on that way waits for the player.", Object);
            drive.PrevTask = null;
        }
        return GetTask(tasks, MMMark == null ? -1 : PlaceAmongSiblings(MMMark.Object));
    }

    public virtual Qwest GetTask(List<BaseTask> tasks, int markid) => Fill(new Qwest([.. tasks]), markid);

    protected T Fill<T>(T quest, int markid) where T : Qwest
    {
        (quest.QwestTitle, quest.Rewards, quest.ShowQwestCompletePanel) = (QwestTitle, Rewards, ShowQwestCompletePanel);
        (quest.TimerValue, quest.RepeatableQuest) = (TimerValue, RepeatableQuest);
        (quest.StartDialog, quest.EndDialog, quest.Pitch, quest.Missed) = (StartDialog, EndDialog, Pitch, Missed);
        (quest.Hour, quest.FreeStreet, quest.PoliceLooksAway) = (Hour, FreeStreet, PoliceLooksAway);
        (quest.MMMarkId, quest.StartPosition, quest.AdditionalStartPointRadius) = (markid, (StartPosition ?? Transform).Position, AdditionalPointRadius);
        return quest;
    }

    static int PlaceAmongSiblings(SceneObject item)
    {
        var siblings = item.Parent!.Children;
        int place = 0;
        while (siblings[place] != item) place++;
        return place;
    }
}
