namespace Game.GlobalComponent.Qwest;

/// <summary>A job: tasks that follow one another.</summary>
public class Qwest
{
    public required BaseTask currentTask;
}
