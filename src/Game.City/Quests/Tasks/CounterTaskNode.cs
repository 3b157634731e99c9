/*
 * Builds a CounterTask in two steps: ToPo copies the plain settings, and ProceedTaskLinks fills in
 * the link.
 */
namespace Game.GlobalComponent.Qwest;

public sealed class CounterTaskNode : TaskNode
{
    public int Counts;
    public TaskNode? ReturnTask;
    public string LaterDialog = "";

    public override BaseTask ToPo() => ToPoBase(new CounterTask { TaskChecksCount = Counts, LaterDialog = LaterDialog });

    /// <summary>
    /// ReturnTask is a node here, so its task can be looked up only once that has been built.
    /// </summary>
    public override void ProceedTaskLinks(BaseTask task, List<BaseTask> tasks, List<TaskNode> nodes)
    {
        base.ProceedTaskLinks(task, tasks, nodes);
        if (task is CounterTask counter) counter.ReturnTask = GetBaseTask(ReturnTask, tasks, nodes);
    }
}
