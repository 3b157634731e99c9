/*
 * Lets a hero do 200 random deeds in the Game scene and checks after each whether the quest state
 * still agrees with itself. The test first marks some quests as done and restarts, then draws a
 * deed from a table, performs it, lets a little time pass and calls Check. Check compares the
 * quest lists, the timer, the weapon lock, the rings in the world and the current dialog with one
 * another. The local functions share the session, the random numbers and the set of quests done so
 * far. A fault is thrown again with the last deeds in its message.
 */
namespace Game.Tests;

/// <summary>
/// Somebody who never does what he is told: he comes too early and twice, takes three jobs at once, pauses, drives, drowns and dies in the midst of
/// a call, and starts the game again. Whatever he does, the story keeps its order.
/// </summary>
public sealed class ScatterbrainTests
{
    static GameEventManager Runner => GameEventManager.Instance;
    static PlayerInteractionsManager Riding => PlayerInteractionsManager.Instance;
    static Player Hero => PlayerManager.Instance.Player;

    [Fact]
    public void TheStoryKeepsItsOrderWhateverHeDoes()
    {
        const int seed = 1, deeds = 200;
        // A fixed seed repeats the deeds only while the draws keep their number and order: one
        // more Next, or a new entry in the table, changes everything that comes after it.
        var chance = new System.Random(seed);
        using var play = PlaySession.Open("Game", seed);
        play.Advance(1);
        // Next leaves out its upper bound, so at least five quests stay undone: of 20 quests, 0 to
        // 15 are marked. With fewer than four quests the bound is negative and Next throws.
        int before = chance.Next(Runner.allQwests.Count - 4);
        // Stored before the restart, so that the game which begins then has these quests behind
        // it. They are taken from the front of the list, and two of the same name would make
        // ToDictionary throw.
        BaseProfile.StoreValue(Runner.allQwests.Take(before).ToDictionary(static quest => quest.Name, static _ => true), nameof(QwestProfileList.QwestStatus));
        play.Restart();
        play.Advance(1);
        // Lives outside the game and is kept over restarts, so a finished quest has to survive
        // "starts again" too.
        var done = new HashSet<string>();
        (string Name, Action Do)[] all =
        [
            ("goes to the Line", () => Go(Runner.questnewStartpoint!.Transform.Position)),
            ("goes on", GoOn), ("goes on", GoOn), ("goes on", GoOn),
            ("comes to a later step", () => { if (AnyPlace(chance) is { } place) Go(place); }),
            ("follows another quest", () => { if (Runner.ActiveQwests.Count > 0) Follow(Runner.ActiveQwests[chance.Next(Runner.ActiveQwests.Count)]); }),
            ("gives one up", () => { if (chance.Next(4) == 0 && !DialogManager.IsSpeaking && Runner.MarkedQwest is { } quest) GiveUp(quest); }),
            ("pauses", () => { play.Tap(Key.Escape); play.Advance(0.3f); play.Tap(Key.Escape); }),
            ("reads on", () => { for (int press = chance.Next(8); press > 0; press--) play.Tap(Key.Enter); }),
            ("skips", () => { if (DialogManager.IsSpeaking) play.Tap(Key.Escape); }),
            ("presses E", () => play.Tap(Key.E)),
            ("jumps", () => { play.Tap(Key.Space); play.Advance(0.2f); }),
            ("gets in", GetIn), ("gets out", () => { if (Riding.inVehicle) Riding.GetOutFromVehicle(chance.Next(3) == 0); }),
            ("dies", () => { if (chance.Next(3) == 0 && !GameplayUtils.OnPause) Hero.Die(); }),
            ("starts again", () => { if (chance.Next(12) == 0) play.Restart(); }),
            ("waits", () => play.Advance(chance.Next(40) / 10f)),
        ];
        var log = new List<string>();
        for (int deed = 0; deed < deeds; deed++)
        {
            // The entries have equal chances, so "goes on", which stands there three times, comes
            // up in 3 of 17 draws. Some deeds draw again inside: a restart needs a further 1 in
            // 12.
            var (name, act) = all[chance.Next(all.Length)];
            // Noted before the deed, so that a deed which throws is the last in the log, with the
            // quest and task that it met.
            log.Add($"{deed} {name}: {Runner.MarkedQwest?.Name}, {Runner.MarkedQwest?.currentTask.TaskText}");
            try
            {
                // In two of three cases he hears the talk out first; otherwise the deed may fall
                // into the middle of a dialog or a pause.
                if (chance.Next(3) > 0) Listen();
                act();
                // Between 0 and 0.5 seconds. With 0 the state is checked without further time to
                // settle.
                play.Advance(chance.Next(6) / 10f);
                Check();
            }
            catch (Exception fault)
            {
                throw new InvalidOperationException($"{fault.Message}\n{string.Join('\n', log.TakeLast(12))}", fault);
            }
        }

        void Go(Vector3 place)
        {
            Riding.TeleportPlayerToPosition(place + Vector3.UnitY * 0.3f);
            play.Advance(0.5f);
        }

        // Taps Enter until neither a pause nor a dialog is left. The limit of 200 keeps a pause
        // that Enter can't end from hanging the test.
        void Listen()
        {
            for (int press = 0; press < 200 && (GameplayUtils.OnPause || DialogManager.IsBusy); press++) play.Tap(Key.Enter);
        }

        // Does what the current task asks for, chosen by its type. A vehicle point reached on foot
        // falls through to the later branches; a task with no branch of its own is skipped with
        // MoveToTask, but not during a pause or a talk.
        void GoOn()
        {
            if (Runner.MarkedQwest is not { } quest) return;
            var task = quest.currentTask;
            if (task is ReachPointTask reach) Go(reach.PointPosition);
            else if (task is VehiclePointTask drive && Riding.inVehicle)
            {
                // The vehicle itself is moved, with him in it. Half a second passes at the point
                // before he may get out.
                Riding.LastDrivableVehicle!.Transform.Position = drive.PointPosition + Vector3.UnitY;
                play.Advance(0.5f);
                if (task is LeaveACarAtPointTask) Riding.GetOutFromVehicle(false);
            }
            else if (task is StealAVehicleTask or CheckAVehicleTast) GetIn();
            else if (!GameplayUtils.OnPause && !DialogManager.IsBusy) quest.MoveToTask(task.NextTask);
        }

        void GetIn()
        {
            bool isBusy = Riding.inVehicle || MetroManager.Instance.InMetro || GameplayUtils.OnPause || PlayerManager.Instance.IsGettingInOrOut;
            if (isBusy || Hero.Dead || Hero.CurrentRagdoll != null || !Riding.InteractionsAllowed) return;
            // Null when the task isn't about stealing. The comparison with false below then lets
            // every free car through, while a real task lets only those through that meet its
            // condition.
            var task = Runner.MarkedQwest?.currentTask as StealAVehicleTask;
            var car = play.FindAll<DrivableVehicle>()
                .Where(car => car.IsAbleToEnter() && car.DummyDriver == null && task?.CheckCondition(car) != false)
                .MinBy(static car => Vector3.Distance(car.Transform.Position, Hero.Transform.Position));
            // MinBy gives null when no car is left, and then nothing happens.
            if (car != null) Riding.InstantEnterVehicle(car, false);
        }

        void Check()
        {
            foreach (var quest in Runner.allQwests)
            {
                // Counts entries, not lists, so a quest that is offered twice is caught as well as
                // one that is both active and done.
                int places = Runner.availableQwests.Count(other => other == quest) + Runner.ActiveQwests.Count(other => other == quest)
                    + (QwestProfile.QwestStatus.ContainsKey(quest.Name) ? 1 : 0);
                Assert.True(places <= 1, $"{quest.Name} is offered, active and done {places} times");
                if (quest.ParentQwest is { } parent && places > 0)
                    Assert.True(QwestProfile.QwestStatus.ContainsKey(parent.Name), $"{quest.Name} came before {parent.Name}");
            }
            // The arguments are evaluated from left to right: the old set goes in first, then the
            // new one replaces it. {A} followed by {A, B} passes, {A, B} followed by {A} fails.
            Assert.Superset(done, done = [.. QwestProfile.QwestStatus.Keys]);
            // As soon as a quest is active, the marked one must be among the active ones. With
            // none active, both sides are false.
            Assert.Equal(Runner.ActiveQwests.Count > 0, Runner.MarkedQwest != null && Runner.ActiveQwests.Contains(Runner.MarkedQwest));
            Assert.True(Runner.CurrentTimeQwest == null || Runner.ActiveQwests.Contains(Runner.CurrentTimeQwest), "a race that nobody runs");
            Assert.Equal(Runner.CurrentTimeQwest, QwestTimerManager.Instance.currentQwest);
            Assert.Equal(Runner.ActiveQwests.Exists(static quest => quest.currentTask is MassacreTask), Runner.MassacreTaskActive);
            Assert.Equal(Runner.MassacreTaskActive, PlayerManager.Instance.DefaultWeaponController.WeaponSet.Locked);
            foreach (var point in play.FindAll<QwestPoint>())
                Assert.True(point.Task == null || Runner.ActiveQwests.Exists(quest => quest.currentTask == point.Task), $"a ring of {point.Task?.TaskText} is left");
            // Stricter than for the rings above: a vehicle point without a task fails too.
            foreach (var point in play.FindAll<QwestVehiclePoint>())
                Assert.True(point.Task != null && Runner.ActiveQwests.Exists(quest => quest.currentTask == point.Task), $"a ring of {point.Task?.TaskText} is left");
            // Looked at only when no timed quest runs and nobody talks. Then an active task to
            // reach a point must have its ring, except for SwingToPointTask.
            if (Runner.CurrentTimeQwest == null && !DialogManager.IsBusy)
                Assert.DoesNotContain(Runner.ActiveQwests, static quest => quest.currentTask is ReachPointTask { point: null } and not SwingToPointTask);
            Assert.Equal(Runner.availableQwests.Count, play.FindAll<QwestStart>().Count);
            if (DialogManager.Instance.currentDialog is { DialogName: var words })
                Assert.True(Runner.allQwests.Exists(quest => IsKnown(quest) && Says(quest, words)), $"{words} is said, though nobody has begun that");
            Assert.DoesNotContain(play.Log, static line => line.Level == LogLevel.Error);
        }
    }

    static bool IsKnown(Qwest quest) => Runner.ActiveQwests.Contains(quest) || QwestProfile.QwestStatus.ContainsKey(quest.Name) || quest.RepeatableQuest;

    /// <summary>
    /// The name is searched together with its quotation marks, so "Talk1" isn't found in a text
    /// that holds "Talk10".
    /// </summary>
    static bool Says(Qwest quest, string dialog)
        => quest.Words.Append(quest.EndDialog).Any(text => text.Contains($"\"{dialog}\"", StringComparison.Ordinal));

    /// <summary>
    /// Draws from the whole task list of an active quest, so the place may belong to a step that
    /// isn't due yet. Null without active quests or when the drawn task has no place.
    /// </summary>
    static Vector3? AnyPlace(System.Random chance)
    {
        var quests = Runner.ActiveQwests;
        if (quests.Count == 0) return null;
        var tasks = quests[chance.Next(quests.Count)].TasksList;
        return tasks[chance.Next(tasks.Length)] switch { ReachPointTask reach => reach.PointPosition, VehiclePointTask drive => drive.PointPosition, _ => null };
    }

    static void Follow(Qwest quest)
    {
        Runner.MarkedQwest = quest;
        Runner.RefreshQwestArrow();
    }

    /// <summary>
    /// The timer is told as well as the manager, since Check wants both to name the same timed
    /// quest afterwards.
    /// </summary>
    static void GiveUp(Qwest quest)
    {
        QwestTimerManager.Instance.QwestCanceled(quest);
        Runner.QwestFailed(quest);
    }
}
