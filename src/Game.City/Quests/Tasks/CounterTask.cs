namespace Game.GlobalComponent.Qwest;

/// <summary>Sends the quest back to an earlier task until that has been done often enough.</summary>
public sealed class CounterTask : BaseTask
{
    public int TaskChecksCount;                     // rounds in all
    public BaseTask? ReturnTask;
    public string LaterDialog = "";                 // after the first round, if something else is said then

    int checkedCount;

    public StepProgress Rounds => new(checkedCount, TaskChecksCount);

    public override bool MayEndAtOnce => true;

    public override IEnumerable<string> Words => [.. base.Words, LaterDialog];

    protected override string Opening => checkedCount > 1 && LaterDialog != "" ? LaterDialog : DialogData;

    public override void Init(Qwest qwest)
    {
        base.Init(qwest);
        checkedCount = 0;
    }

    public override void TaskStart()
    {
        if (++checkedCount >= TaskChecksCount)
        {
            CurrentQwest.MoveToTask(NextTask);
            return;
        }
        base.TaskStart();
        CurrentQwest.MoveToTask(ReturnTask);
    }
}
