/*
 * Plays quests, missions and a metro ride up to some moment, stops there by quitting, crashing or
 * dying, and checks that the game can be played on. In the two tests with random moments, Stop
 * brings about the end and CheckThatHeCanGoOn judges what is left. The MemoryFile given to the
 * session outlives a restart, so it carries the saved state from one run to the next. Whatever is
 * to be compared has to be read before Stop. Runner and Hero ask the singletons anew at each use,
 * so they also fit after a restart.
 */
namespace Game.Tests;

/// <summary>Somebody who leaves, crashes or dies wherever it suits him least. The game that he comes back to can always be continued.</summary>
public sealed class QuitterTests(ITestOutputHelper output)
{
    /// <summary>
    /// Numbers are cast to this type, so its three values must stay 0 to 2 without a gap; a fourth
    /// would also need a higher bound where the way is drawn.
    /// </summary>
    enum End { Quit, Crash, Death }

    static GameEventManager Runner => GameEventManager.Instance;
    static Player Hero => PlayerManager.Instance.Player;

    /// <summary>Each quest is begun, goes on for some steps, and ends in some way at some moment.</summary>
    [Fact]
    public void NoStepOfAQuestIsABadOneToStopAt()
    {
        const int seed = 2, oneOf = 6;                      // or it would take minutes
        // One seeded source makes all choices, so a failure comes back on the next run. An
        // additional draw anywhere shifts the choices after it.
        var chance = new System.Random(seed);
        var store = new MemoryFile();
        using var play = PlaySession.Open("Game", seed, store);
        play.Advance(0.5f);
        // Names are copied out before the first stop, because a restart may replace the quest
        // objects; QuestStage.Begin then looks the quest up by its name.
        foreach (string name in Runner.allQwests.Select(static quest => quest.Name).ToArray())
        {
            // Next(6) gives 0 to 5, and only 0 goes on, so about one quest in six is played.
            if (chance.Next(oneOf) > 0) continue;
            var (done, money) = (QwestProfile.QwestStatus.Keys.ToHashSet(), PlayerInfoManager.Money);
            var way = (End)chance.Next(3);
            var quest = QuestStage.Begin(name);
            // The upper bound is exclusive: a quest of four tasks gets 0 to 3 moves, which cannot
            // lead beyond its last task.
            int steps = chance.Next(quest.TasksList.Length);
            // Ends early if the quest was finished during a wait or if the task has no successor.
            for (int step = 0; step < steps && Runner.ActiveQwests.Contains(quest) && quest.currentTask.NextTask is { } next; step++)
            {
                Wait(play, chance);
                quest.MoveToTask(next);
            }
            Wait(play, chance);
            string where = $"{name}, {quest.currentTask.TaskText}, {way}";
            output.WriteLine(where);
            // Must be read before Stop, which may restart the game and with it the list of active
            // quests.
            bool isOver = !Runner.ActiveQwests.Contains(quest);
            Stop(play, store, way);
            Assert.False(GameplayUtils.OnPause && !DialogManager.IsBusy, where);
            // A quest has a status afterwards only if it was already over when he stopped; a stop
            // in the middle must not count as an end.
            Assert.Equal(isOver, QwestProfile.QwestStatus.ContainsKey(name));
            Assert.Superset(done, QwestProfile.QwestStatus.Keys.ToHashSet());
            CheckThatHeCanGoOn(play, where);
            // Clears the table for the next name. The copy is needed because QwestFailed takes
            // quests out of the list that is being walked.
            foreach (var left in Runner.ActiveQwests.ToArray()) Runner.QwestFailed(left);
        }
        Assert.DoesNotContain(play.Log, static line => line.Level == LogLevel.Error);
    }

    /// <summary>He dies there, and then he has had enough of it. Nothing of the quest stays behind, and it is offered again.</summary>
    [Fact]
    public void EveryStepOfEveryQuestCanBeGivenUp()
    {
        using var play = PlaySession.Open("Game", seed: 2);
        play.Advance(0.5f);
        foreach (var quest in Runner.allQwests)
            foreach (var step in quest.TasksList)
            {
                string where = $"{quest.Name}, {step.TaskText}";
                // The round before may have ended with the quest done and not offered any more, so
                // it is put back before it is started again.
                if (!Runner.availableQwests.Contains(quest)) Runner.availableQwests.Add(quest);
                Runner.StartQwest(quest);
                quest.MoveToTask(step);
                Listen(play);
                Runner.Event.PlayerDeadEvent(default);
                Listen(play);
                if (!Runner.ActiveQwests.Contains(quest)) continue;         // it was the last step, and done by itself
                QwestTimerManager.Instance.QwestCanceled(quest);
                Runner.QwestFailed(quest);
                Listen(play);
                Assert.True(Runner.availableQwests.Contains(quest) && Runner.ActiveQwests.Count == 0 && Runner.MarkedQwest == null, where);
                Assert.False(Runner.MassacreTaskActive || Runner.TimeQwestActive || QwestTimerManager.Instance.countdown, where);
                Assert.False(PlayerManager.Instance.WeaponController.WeaponSet.Locked, where);
                Assert.Empty(play.FindAll<QwestPoint>());
                Assert.Empty(play.FindAll<SearchProcessing>());
                // What offers the quest goes back to the pool, or the starts of earlier rounds
                // would pile up in the scene.
                foreach (var start in play.FindAll<QwestStart>()) PoolManager.Instance.ReturnToPool(start);
            }
        Assert.DoesNotContain(play.Log, static line => line.Level == LogLevel.Error);
    }

    /// <summary>
    /// Lets the game react for a moment and then closes talks and pauses with Escape. The cap of
    /// 300 ends the loop even if something stays open.
    /// </summary>
    static void Listen(PlaySession play)
    {
        play.Advance(0.1f);
        for (int press = 0; press < 300 && (GameplayUtils.OnPause || DialogManager.IsBusy); press++) play.Tap(Key.Escape);
    }

    /// <summary>Also on the way into an arena, in it, and while it is being paid.</summary>
    [Fact]
    public void NoMomentOfAMissionIsABadOneToStopAt()
    {
        const int seed = 1;
        var chance = new System.Random(seed);
        var store = new MemoryFile();
        using var play = PlaySession.Open("Game", seed, store);
        play.Advance(0.5f);
        for (int mission = 0; mission < 4; mission++)
        {
            // With seed 1 the four missions end by Crash, Death, Quit and Crash: (0 + 1) % 3 is 1,
            // then 2, 0 and 1.
            var way = (End)((mission + seed) % 3);
            var missions = MissionServices.Manager;
            new MissionPlayer(play).GoTo(mission);
            play.Tap(Key.Enter);
            float moment = chance.Next(80) / 10f;
            play.Advance(moment);
            // The draw stands before the question for the state, so it is made in either case. The
            // boss is touched only while the mission is being played.
            bool wins = chance.Next(2) == 0 && missions.State() == MissionState.Playing;
            if (wins) missions.m_Variables.m_CurrentBoss!.m_HitEntity.Die(Hero);
            if (wins) play.Advance(chance.Next(90) / 10f);
            string where = $"{missions.m_Variables.m_CurrentMission!.Title}, {moment} s, wins {wins}, {way}";
            output.WriteLine(where);
            Stop(play, store, way);
            // A win has to count even after a crash, when only what had been written is left, so
            // it must be in the store by the moment he stops. The manager is asked anew since a
            // restart lies between.
            Assert.Equal(wins ? 1 : 0, MissionServices.Manager.m_MissionsConfigs.Item(mission).CompleteCount);
            play.AdvanceUntil(static () => MissionServices.Manager.MissionInactive(), atMost: 30);
            if (GameplayUtils.OnPause) play.Tap(Key.Escape);
            CheckThatHeCanGoOn(play, where);
        }
        Assert.DoesNotContain(play.Log, static line => line.Level == LogLevel.Error);
    }

    /// <summary>On the stairs, over the map, in the train.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(4)]
    [InlineData(7)]
    public void NobodyStaysBelow(float moment)
    {
        using var play = PlaySession.Open("Game", seed: 5);
        play.Advance(0.5f);
        var metro = MetroManager.Instance;
        var exit = metro.Metros[0].EnterPoint;
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(exit.Position, exit.Rotation * Rotations.About(Vector3.UnitY, 180));
        play.Advance(0.7f);
        play.AdvanceUntil(static () => PlayerInteractionsManager.Instance.GetInMetroButton is { IsActive: true }, atMost: 10);
        play.Tap(Key.E);
        Assert.True(metro.InMetro);
        // A moment of 7 is split into 3 s up to the map and 4 s in the train; 4 gives 3 s and 1 s.
        play.Advance(MathF.Min(moment, 3));
        if (GameplayUtils.OnPause)
        {
            metro.SetTerminus(metro.Metros[1]);
            metro.TakeTheSubway();
            play.Advance(moment - 3);
        }
        Hero.Die();
        play.Advance(12);
        CheckThatHeCanGoOn(play, $"{moment} s");
        Assert.False(metro.InMetro);
    }

    /// <summary>
    /// Waits 0.1 to 1.9 s. In half the cases it leaves talks and pauses open, so that the stop also
    /// falls into the middle of them.
    /// </summary>
    static void Wait(PlaySession play, System.Random chance)
    {
        play.Advance(chance.Next(1, 20) / 10f);
        if (chance.Next(2) > 0) return;
        for (int press = 0; press < 100 && (GameplayUtils.OnPause || DialogManager.IsBusy); press++) play.Tap(Key.Enter);
    }

    /// <summary>
    /// For a death the pauses are first pressed away for about 5 s, then he dies and has 14 s to
    /// come back. The other ways restart the session on the same store.
    /// </summary>
    static void Stop(PlaySession play, MemoryFile store, End way)
    {
        if (way == End.Death)
        {
            for (int look = 0; look < 16; look++, play.Advance(0.3f))          // what he is paid comes when the picture is there after the way home
                for (int press = 0; press < 300 && GameplayUtils.OnPause; press++) play.Tap(Key.Enter);
            Hero.Die();
            play.Advance(14);
            return;
        }
        // Copied before the restart, because a proper end may still write. For a crash this copy
        // is put back and loaded by a second restart; null stands for nothing written yet.
        byte[]? written = store.Content?.ToArray();
        play.Restart();
        if (way == End.Crash)
        {
            // Nobody has said goodbye: only what had been written is left.
            store.Content = written;
            play.Restart();
        }
        play.Advance(1);
    }

    /// <summary>He stands somewhere, sees the game, moves by his keys, and finds something to do.</summary>
    static void CheckThatHeCanGoOn(PlaySession play, string where)
    {
        for (int press = 0; press < 300 && (GameplayUtils.OnPause || DialogManager.IsBusy); press++) play.Tap(Key.Enter);
        var panels = UIGame.Instance.PanelManager;
        Assert.True(!GameplayUtils.OnPause && panels.GetCurrentPanel() == panels.FirstOpen, where);
        Assert.True(Runner.availableQwests.Count + Runner.ActiveQwests.Count > 0, where);
        Assert.False(Hero.Dead || !Hero.IsOn, where);
        // In a vehicle W drives, and his own position tells nothing about walking.
        if (PlayerInteractionsManager.Instance.inVehicle) return;
        var before = Hero.Transform.Position;
        play.Hold(Key.W);
        play.Advance(0.8f);
        play.Release(Key.W);
        Assert.True(Vector3.Distance(before, Hero.Transform.Position) > 0.3f, where);
    }
}
