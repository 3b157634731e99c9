namespace Game.GlobalComponent.Qwest;

/// <summary>Rolls until somebody calls with a job. Then it goes: once in a run through the city is enough.</summary>
public sealed class questTimer : Component
{
    public float probability, timeBeforQuestRun, timerTime;

    protected override void Started()
    {
        var starter = StartSpontaiousQuest.Instance;
        (probability, timeBeforQuestRun) = (starter.probability, starter.timeBeforQuestRun);
        timerTime = timeBeforQuestRun;
    }

    protected override void Frame()
    {
        timerTime -= Clock.FrameTime;
        if (timerTime >= 0) return;
        timerTime = timeBeforQuestRun;
        var runner = GameEventManager.Instance;
        if (World.Random.Between(0, 1) <= probability && runner.CurrentTimeQwest == null && runner.StartSpontaiousQuestMethod()) Object.Destroy();
    }
}
