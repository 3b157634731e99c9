/*
 * Checks in what order GameEventManager passes an event on, and what happens when a listener
 * changes its lists meanwhile. Each test enters recording quests and achievements, reports a death
 * through runner.Event and compares everything they noted in heard.
 */
namespace Game.Tests;

public sealed class EventTests : IDisposable
{
    readonly List<string> heard = [];
    readonly GameEventManager runner = new();
    readonly PlaySession play;

    /// <summary>
    /// The runner is made before the session, which takes it into its scene. Each test gets a new
    /// instance and so begins with empty lists.
    /// </summary>
    public EventTests() => play = PlaySession.Open(new SceneObject("Quests") { runner });

    public void Dispose() => play.Dispose();

    Qwest Begin(string name, Action? onDeath = null)
    {
        var quest = new Qwest { currentTask = new Listener { Heard = news => heard.Add($"{name} {news}"), OnDeath = onDeath } };
        runner.ActiveQwests.Add(quest);
        return quest;
    }

    void Strive(string name, Action? onDeath = null)
        => runner.activeAchievements.Add(new Striver { Heard = news => heard.Add($"{name} {news}"), OnDeath = onDeath });

    [Fact]
    public void QuestsHearFirstAndDontLearnHowHeDied()
    {
        Begin("first");
        Begin("second");
        Strive("goal");
        runner.Event.PlayerDeadEvent(SuicideAchievment.DethType.Explosion);
        // Quests are told None whatever the cause; the achievement, which comes after them, learns
        // the real one.
        Assert.Equal(["first None", "second None", "goal Explosion"], heard);
    }

    [Fact]
    public void AgainstTheClockOnlyOneQuestListensUntilItIsOver()
    {
        Begin("before");
        // While the race is on, "before" is passed over. The race then ends itself and empties the
        // list, yet "after" still hears: the round goes on over those who were there when it
        // began. "new" came too late for it.
        runner.CurrentTimeQwest = Begin("race", onDeath: () =>
        {
            runner.CurrentTimeQwest = null;
            runner.ActiveQwests.Clear();
            Begin("new");
        });
        Begin("after");
        runner.Event.PlayerDeadEvent(default);
        Assert.Equal(["race None", "after None"], heard);
    }

    [Fact]
    public void WhoReachesHisGoalLeavesWithoutDisturbingTheOthers()
    {
        // Leaves at index 0 during the round. "other" moves up into its place and still mustn't be
        // skipped.
        Strive("reached", onDeath: () => runner.activeAchievements.RemoveAt(0));
        Strive("other");
        runner.Event.PlayerDeadEvent(default);
        runner.Event.PlayerDeadEvent(default);
        Assert.Equal(["reached None", "other None", "other None"], heard);
    }

    sealed class Listener : BaseTask
    {
        public required Action<SuicideAchievment.DethType> Heard;
        public Action? OnDeath;

        public override void PlayerDeadEvent(SuicideAchievment.DethType type)
        {
            // Noted before OnDeath changes the lists, so heard keeps the true order.
            Heard(type);
            OnDeath?.Invoke();
        }
    }

    sealed class Striver : Achievement
    {
        public required Action<SuicideAchievment.DethType> Heard;
        public Action? OnDeath;

        public override void PlayerDeadEvent(SuicideAchievment.DethType type)
        {
            Heard(type);
            OnDeath?.Invoke();
        }
    }
}
