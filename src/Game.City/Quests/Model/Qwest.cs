namespace Game.GlobalComponent.Qwest;

/// <summary>A job: tasks that lead from one to the next, what it pays, and the jobs that follow it.</summary>
public class Qwest
{
    public const int MinCharDialogLength = 2;       // what is no longer is no dialog

    public string Name = "";                        // by which saved games know it
    public string QwestTitle = "";
    public UniversalReward Rewards = new();
    public bool ShowQwestCompletePanel;
    public float TimerValue;                        // seconds; 0: no hurry
    public bool RepeatableQuest;
    public int MMMarkId = -1;                       // which of the runner's marks shows where it begins
    public MarkForMiniMap? MarkForMiniMap;
    public BaseTask[] TasksList = [];               // it begins with the first
    public Qwest? ParentQwest;
    public readonly List<Qwest> QwestTree = [];     // offered when this one is done
    public Vector3 StartPosition;
    public float AdditionalStartPointRadius;
    public string StartDialog = "", EndDialog = "";
    public string? Pitch, Missed;                   // what to say for it, and when its time is up
    public float? Hour;                             // when it plays, if that matters
    public Vector3[]? FreeStreet;                   // from where to where nobody else drives meanwhile
    public bool PoliceLooksAway;                    // while he drives: it has sent him
    public BaseTask currentTask = null!;

    public QwestStart? Start { get; internal set; } // where it waits for the hero
    public bool IsGivenUp { get; internal set; }    // by the player: it doesn't begin again unless he says so

    public Qwest() { }

    public Qwest(BaseTask[] tasksList) => (TasksList, currentTask) = (tasksList, tasksList[0]);

    /// <summary>All that is said while it runs.</summary>
    public IEnumerable<string> Words => TasksList.SelectMany(static task => task.Words).Prepend(StartDialog);

    public bool CanBegin => TasksList[0].CanBegin;
    public bool IsTimeQwest => TimerValue > 0;

    public BaseTask GetCurrentTask() => currentTask;
    public string GetQwestStatus() => $"{QwestTitle}: {currentTask.TaskStatus()}";
    public Transform? GetQwestTarget() => currentTask.TaskTarget();

    /// <summary>From the beginning, also after a failure.</summary>
    public void Init()
    {
        StartSelectedDialog(StartDialog);
        foreach (var task in TasksList) task.Init(this);
        if (IsTimeQwest) QwestTimerManager.Instance.StartCountdown(TimerValue, this);
        Tell(MessageType.QuestStart, QwestTitle);
        currentTask = TasksList[0];
        currentTask.TaskStart();
    }

    /// <summary>Without a task to go on with, the quest is complete.</summary>
    public void MoveToTask(BaseTask? task)
    {
        currentTask.Finished();
        if (task == null)
        {
            Complete();
            return;
        }
        currentTask = task;
        if (IsTimeQwest && task.AdditionalTimer > 0)
        {
            QwestTimerManager.Instance.currentTimerValue += task.AdditionalTimer;
            Tell(MessageType.AddQuestTime, $"{(int)task.AdditionalTimer}");
        }
        task.TaskStart();
        GameEventManager.Instance.RefreshQwestArrow();
    }

    void Complete()
    {
        StartSelectedDialog(EndDialog);
        Tell(MessageType.QuestFinished, QwestTitle);
        if (IsTimeQwest) QwestTimerManager.Instance.EndCountdown();
        Rewards.GiveReward();
        Rewards.GiveGemBonus();
        if (ShowQwestCompletePanel) UIGame.Instance?.questCompleteUI?.Show(Rewards, QwestTitle);
        GameEventManager.Instance.QwestResolved(this);
    }

    public static void StartSelectedDialog(string dialog)
    {
        if (dialog.Length > MinCharDialogLength) DialogManager.Instance.StartDialog(dialog);
    }

    static void Tell(MessageType kind, string words) => InGameLogManager.Instance.RegisterNewMessage(kind, words);
}
