namespace Game.GlobalComponent.Qwest;

/// <summary>Somebody calls. He has only to stand still, wherever he is, so there is no place to lead him to.</summary>
public sealed class AnswerCallTask : BaseTask
{
    public override void TaskStart()
    {
        base.TaskStart();
        Watch(Listen());
    }

    IEnumerator<Wait> Listen()
    {
        do yield return Wait.NextFrame;
        while (DialogManager.IsBusy);
        CurrentQwest.MoveToTask(NextTask);
    }
}
