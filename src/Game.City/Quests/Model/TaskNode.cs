namespace Game.GlobalComponent.Qwest;

/// <summary>
/// A step of a quest as it is written down, on a child of the quest's own object. The links decide what follows, not the order. For each kind of
/// task there is a kind of node.
/// </summary>
public class TaskNode : Component
{
    public string TaskText = "";
    public TaskNode? PrevTask, NextTask;
    public float AdditionalTimer;                   // seconds
    public string DialogData = "", EndDialogData = "";
    public bool IsDebug;

    /// <summary>What was made of it.</summary>
    public BaseTask? Task { get; private set; }

    public virtual BaseTask ToPo() => new();

    protected T ToPoBase<T>(T task) where T : BaseTask
    {
        Task = task;
        (task.TaskText, task.DialogData, task.EndDialogData, task.AdditionalTimer) = (TaskText, DialogData, EndDialogData, AdditionalTimer);
        return task;
    }

    public virtual void ProceedTaskLinks(BaseTask task, List<BaseTask> tasks, List<TaskNode> nodes)
        => (task.NextTask, task.PrevTask) = (GetBaseTask(NextTask, tasks, nodes), GetBaseTask(PrevTask, tasks, nodes));

    protected BaseTask? GetBaseTask(TaskNode? node, List<BaseTask> tasks, List<TaskNode> nodes)
    {
        if (node == null) return null;
        int place = nodes.IndexOf(node);
        return place >= 0 ? tasks[place] : throw new InvalidOperationException("TaskNode-Task corresponding failed "
            + $"{Object.Parent?.Name}->{Object.Name}({Object.Id})-{NextTask?.Object.Name}({NextTask?.Object.Id}) ");
    }

    /// <summary>The place of another object, or its own.</summary>
    protected Vector3 PlaceOf(Transform? point) => (point ?? Transform).Position;
}
