/*
 * Plays quests through from start to finish on a small stage: a test writes its quest as a scrap
 * of JSON, opens a QuestStage with it, moves the player, presses keys or raises events, and lets
 * the clock run. What came of it is then read from the runner's lists of active and offered
 * quests, from the player's money and from the profile of finished quests. The short helpers that
 * build the JSON and name the quests come in through the static using of QuestStage. Where a test
 * needs more than one stage, it closes the first before it opens the next, and a shared MemoryFile
 * is what carries the progress across.
 */
using RooftopRedline.Engine.Ui;
using static Game.Tests.QuestStage;

namespace Game.Tests;

/// <summary>What quests do from the Line to the reward, and what they have to bear.</summary>
public sealed class QuestTests
{
    /// <summary>
    /// Follows one quest from the offer to the reward, then opens a second stage on the same file
    /// to see that it is remembered.
    /// </summary>
    [Fact]
    public void AQuestIsToldPaidAndRemembered()
    {
        var file = new MemoryFile();
        // Second follows First, so it is held back at the start: once First is taken, the list of
        // offers is empty. The goal of First lies 10 along Z, away from where he takes the quest.
        string story = $"{Quest("First", Reach(10), "\"ShowQwestCompletePanel\": true,")}, {Quest("Second", Reach(), "\"Follows\": \"First\",")}";
        using (var stage = new QuestStage(story, store: file))
        {
            // Read before the quest is taken, so that the test compares the difference of 100 and
            // doesn't depend on what a new player owns.
            int money = PlayerInfoManager.Money;
            stage.TakeAll();
            Assert.Equal(("First", ""), (Names(Runner.ActiveQwests), Names(Runner.availableQwests)));
            stage.Player.Transform.Position = new(0, 0, 10);
            stage.Play.AdvanceUntil(static () => Runner.ActiveQwests.Count == 0, atMost: 1);
            Assert.Equal(["'First' starting.", "'First' complete!", "100 money"], Lines);
            Assert.Equal(money + 100, PlayerInfoManager.Money);
            // Half a second passes before and after the foreign ResumeGame, so that the panel has
            // time to appear and then to take the pause back.
            stage.Play.Advance(0.5f);
            GameplayUtils.ResumeGame();                 // some other screen closes
            stage.Play.Advance(0.5f);
            // The panel has to keep the game paused although somebody else has resumed it. Enter
            // closes it, and a tenth of a second later the game has to run again.
            Assert.True(GameplayUtils.OnPause);
            stage.Play.Tap(Key.Enter);
            stage.Play.Advance(0.1f);
            Assert.False(GameplayUtils.OnPause);
        }
        using (new QuestStage(story, store: file))
        {
            // First is missing here and Second is on offer, which needs both that the end of First
            // was saved and that it was read back.
            Assert.Equal("Second", Names(Runner.availableQwests));
        }
    }

    /// <summary>
    /// The swing gets as far as its prompt to throw before the quest is failed, so that a step
    /// which went on listening would still have something to react to.
    /// </summary>
    [Fact]
    public void NobodyIsPaidForAStepThatHeHasGivenUp()
    {
        using var stage = new QuestStage(Quest("Swing", Task("SwingToPointTask", "\"PointPosition\": [0, 0, 10]")));
        int money = PlayerInfoManager.Money;
        stage.TakeAll();
        stage.Player.Transform.Position = new(0, 0, 10);
        stage.Play.Advance(0.5f);
        // Kept in a variable because a failed quest leaves the active list, and the step couldn't
        // be reached through it afterwards.
        var step = Runner.ActiveQwests[0].currentTask;
        Assert.Equal(SwingToPointTask.ThrowNow, step.Says);
        Runner.QwestFailed(Runner.ActiveQwests[0]);
        // The throw comes after the quest was given up. A step that still heard the key could
        // finish and pay, so both its prompt and the money are looked at a second later.
        stage.Play.Tap(Key.R);
        stage.Play.Advance(1);
        Assert.NotEqual(SwingToPointTask.ThrowNow, step.Says);
        Assert.Equal(money, PlayerInfoManager.Money);
    }

    /// <summary>One day it can't be read, the next day it is there again: nobody does the same job twice.</summary>
    [Fact]
    public void AQuestThatIsGoneForADayStaysDone()
    {
        // One file goes through three stages: both quests get done, then the story lacks Old, then
        // Old is back in it.
        var file = new MemoryFile();
        using (var stage = new QuestStage($"{Quest("Old", Reach(10))}, {Quest("Kept", Reach(10))}", store: file))
        {
            stage.TakeAll();
            stage.Stand(new(0, 0, 10));
            // Sorted and then reversed, Kept and Old become Old and Kept, so the check doesn't
            // hang on the order in which the profile holds its keys.
            Assert.Equal(["Old", "Kept"], QwestProfile.QwestStatus.Keys.Order().Reverse());
            stage.Play.Advance(0.1f);
        }
        using (var stage = new QuestStage($"{Quest("Kept", Reach())}, {Quest("New", Reach())}, {Quest("Next", Reach(), "\"Follows\": \"Kept\",")}", store: file))
        {
            // Next is on offer because the file says that Kept is done. Old stands in the file but
            // not in this story; loading has to bear that, and saving mustn't drop it.
            Assert.Equal("Next New", Names(Runner.availableQwests));
        }
        using (new QuestStage($"{Quest("Old", Reach(10))}, {Quest("New", Reach())}", store: file))
        {
            // Old would be offered again here if the stage that didn't know it had thrown away its
            // entry.
            Assert.Equal("New", Names(Runner.availableQwests));
        }
    }

    [Fact]
    public void GemsAreToldAsTheyArePaid()
    {
        using var stage = new QuestStage(Quest("Any", Reach()));
        // A high VIP level is set so that a bonus on gems would show: 4 have to arrive as 4, and
        // the last line has to name the same sum.
        PlayerInfoManager.VipLevel = 5;
        new UniversalReward { MoneyReward = 4, RewardInGems = true }.GiveReward();
        Assert.Equal((4, "+4 Gems"), (PlayerInfoManager.Gems, Lines[^1]));
    }

    /// <summary>He has taken a letter, and turns round on the spot. That isn't a word about the next one.</summary>
    [Fact]
    public void TheNextJobWaitsUntilHeHasLeftAndComesBack()
    {
        using var stage = new QuestStage($"{Quest("A", Reach())}, {Quest("B", Reach())}");
        // He stands at the line, then 2.5, 0, 3.5 and 1 away from it. The first stop takes A; 3.5
        // isn't far enough for the return to count as a new visit, so B stays on offer.
        foreach (float steps in (ReadOnlySpan<float>)[0, 2.5f, 0, 3.5f, 1]) stage.Stand(QuestStage.Line + new Vector3(steps, 0, 0));
        Assert.Equal(("A", "B"), (Names(Runner.ActiveQwests), Names(Runner.availableQwests)));
        // The origin is far enough off. The next time he stands at the line he takes B as well.
        stage.Stand(default);
        stage.Stand(QuestStage.Line);
        Assert.Equal("A B", Names(Runner.ActiveQwests));
    }

    /// <summary>Whoever didn't want it isn't thrown into it again because he passes by.</summary>
    [Fact]
    public void WhatHeHasGivenUpBeginsOnlyAtHisWord()
    {
        using var stage = new QuestStage($"{Quest("A", Reach())}, {Quest("B", Reach())}");
        stage.Stand(QuestStage.Line);
        stage.Stand(default);
        Runner.QwestFailed(Runner.MarkedQwest!);
        // Passing by gets him B, while A, which was failed by hand, stays on offer.
        stage.TakeAll();
        Assert.Equal(("B", "A"), (Names(Runner.ActiveQwests), Names(Runner.availableQwests)));
        stage.Stand(QuestStage.Line);
        // Standing at the line wasn't enough for A; the key is the word that begins it again.
        stage.Play.Tap(Key.E);
        Assert.Equal("B A", Names(Runner.ActiveQwests));
    }

    [Fact]
    public void OneQuestAgainstTheClockKeepsTheNextOnesWaiting()
    {
        // C has the clock and stands third, so A and B can be taken before it and D is the one
        // that has to wait behind it.
        using var stage = new QuestStage(string.Join(", ", Quest("A", Reach()),
            Quest("B", Reach()), Quest("C", Reach(), "\"TimerValue\": 10,"), Quest("D", Reach())));
        stage.TakeAll();
        Assert.Equal(("A B C", "D"), (Names(Runner.ActiveQwests), Names(Runner.availableQwests)));
        // Another visit to the line while the clock runs mustn't hand out D.
        stage.Stand(QuestStage.Line);
        Assert.Equal("D", Names(Runner.availableQwests));
        stage.Stand(default);
        // 11 seconds are more than the 10 that C allows. It leaves the active quests and joins the
        // offers behind D, hence "D C".
        stage.Play.Advance(11);
        Assert.Equal(("A B", "D C"), (Names(Runner.ActiveQwests), Names(Runner.availableQwests)));
        // C ran out of time and is taken again in passing, unlike the quest that was failed by
        // hand in WhatHeHasGivenUpBeginsOnlyAtHisWord.
        stage.TakeAll();
        Assert.Equal("A B D C", Names(Runner.ActiveQwests));
    }

    /// <summary>In capitals and below that once more.</summary>
    [Fact]
    public void TheListSaysEachStepOnce()
    {
        using var stage = new QuestStage(Quest("Roof", Reach(more: ", \"TaskText\": \"Up a wall\"")));
        stage.TakeAll();
        stage.Play.Tap(Key.J);
        stage.Play.Advance(1);
        List<RooftopRedline.Engine.Ui.Text> texts = [];
        stage.Play.Find<QuestLogScreen>().Object.FindAllBelow(texts);
        // Compared without regard to case: "UP A WALL" as a heading and "Up a wall" below it would
        // be two hits and fail.
        Assert.Single(texts, static text => text.Value.Equals("Up a wall", StringComparison.OrdinalIgnoreCase));
    }

    /// <summary>He had come over the roofs, and stood there out of breath with the clock running.</summary>
    [Fact]
    public void WhoeverSetsOutAgainstTheClockIsRested()
    {
        using var stage = new QuestStage(Quest("Race", Reach(), "\"TimerValue\": 60,"));
        var breath = stage.Player.stats.stamina;
        // Brought down first, since with full breath the test would pass even if the start of the
        // quest did nothing.
        breath.Set(10);
        stage.TakeAll();
        Assert.Equal(breath.Max, breath.Current);
    }

    /// <summary>Whoever hears of what happens outside of the news may finish meanwhile. That counts, and leaves the race alone.</summary>
    [Fact]
    public void MeanwhileOthersAreDeafButMayEnd()
    {
        string folders = Task("CollectItemTaskNode", "\"ItemCount\": 1, \"QwestPickupType\": \"DocumentsFolder\", \"TagetFaction\": \"Mafia\"");
        string row = Task("ComboTaskNode", "\"WeaponDependent\": false, \"RequiredComboCount\": 1");
        // Folders and Row are under way before the race begins. Race follows Before, so it can't
        // be taken in the first round, and After shows later whether Row was really finished.
        using var stage = new QuestStage(string.Join(", ", Quest("Folders", folders),
            Quest("Row", row), Quest("After", Reach(), "\"Follows\": \"Row\","),
            Quest("Before", Reach(10)), Quest("Race", Reach(), "\"Follows\": \"Before\", \"TimerValue\": 60,")));
        stage.TakeAll();
        stage.Stand(new(0, 0, 10));
        // A second round is needed because Race comes on offer when Before has ended at its point.
        stage.TakeAll();
        Assert.Equal("Race", Runner.CurrentTimeQwest?.Name);
        var goal = Runner.activeAchievements.OfType<KillAchievement>().Single();
        Runner.Event.NpcKilledEvent(default, Faction.Mafia, new BaseStatusNPC(), stage.Player);
        // The same kill is told to two listeners: the folder quest must stay deaf and drop nothing
        // to pick up, while the achievement counts from 0 to 1.
        Assert.Equal((0, 1), (stage.Play.FindAll<QuestPickUp>().Count, goal.achiveParams.achiveCounter));
        // This event doesn't go through the runner's own events, so the combo hears it during the
        // race. Row ends and brings After on offer, and Race keeps the clock.
        EntityManager.Instance.PlayerKillEvent.Raise(new BaseStatusNPC());
        Assert.Equal(("After", "Race"), (Names(Runner.availableQwests), Runner.CurrentTimeQwest?.Name));
        Assert.Contains("Row", QwestProfile.QwestStatus.Keys);
    }

    /// <summary>On the way he runs through the ring of another job. That one waits for him until there is time.</summary>
    [Fact]
    public void ARaceLeavesTheRingsOfOtherJobsAlone()
    {
        using var stage = new QuestStage($"{Quest("Letter", Reach(10))}, {Quest("Race", Reach(), "\"TimerValue\": 5,")}");
        stage.TakeAll();
        // This is the ring of Letter. With the race on, standing in it mustn't finish that quest.
        stage.Stand(new(0, 0, 10));
        Assert.Equal("Letter Race", Names(Runner.ActiveQwests));
        stage.Stand(default);
        // 6 seconds outlast the 5 of the race. The marked quest must still have its target then,
        // and the same ring has to count on the next visit.
        stage.Play.Advance(6);
        Assert.NotNull(Runner.MarkedQwest!.currentTask.Target);
        stage.Stand(new(0, 0, 10));
        Assert.Contains("Letter", QwestProfile.QwestStatus.Keys);
    }

    /// <summary>He falls, and so hasn't heard yet what he would have been told.</summary>
    [Fact]
    public void NobodySpeaksOfAJobThatHeHasGivenUp()
    {
        using var stage = new QuestStage(Quest("Bread", Reach(more: ", \"EndDialogData\": \"Gently\"")), ["Gently"]);
        stage.TakeAll();
        // He starts 4 above the goal and gets a tenth of a second, so he is still in the air when
        // the quest is failed. The 2 seconds after that give him time to land, when a word that
        // was held back would be spoken.
        stage.Player.Transform.Position = new(0, 4, 0);
        stage.Play.Advance(0.1f);
        Runner.QwestFailed(Runner.ActiveQwests[0]);
        stage.Play.Advance(2);
        Assert.False(DialogManager.IsBusy);
    }

    [Fact]
    public void WhoeverDiesInAQuestOfOneStepHasntDoneIt()
    {
        // One step that needs two folders: with no earlier step to go back to, death has to begin
        // this one anew and mustn't count as its end.
        using var stage = new QuestStage(Quest("Folders",
            Task("CollectItemTaskNode", "\"ItemCount\": 2, \"QwestPickupType\": \"DocumentsFolder\", \"TagetFaction\": \"Mafia\"")));
        int money = PlayerInfoManager.Money;
        stage.TakeAll();
        var task = (CollectItemsTask)Runner.MarkedQwest!.currentTask;
        Runner.Event.PickedQwestItemEvent(default, QwestPickupType.DocumentsFolder, task);
        // A phone isn't what the step asks for, so the count stays at 1 of 2.
        Runner.Event.PickedQwestItemEvent(default, QwestPickupType.Phone, task);
        Assert.EndsWith("Item collected 1/2", task.TaskStatus());
        Runner.Event.PlayerDeadEvent(default);
        // After his death the same task is current, its count is back at 0 and nothing was paid.
        Assert.Equal((task, 0, money), (Runner.MarkedQwest?.currentTask, task.itemsCollected, PlayerInfoManager.Money));
    }

    /// <summary>The journal used to know of no letter while one hung there.</summary>
    [Theory, InlineData(true, "A letter for you"), InlineData(false, "Only laundry today")]
    public void TheJournalSaysWhetherALetterHangsOnTheLine(bool hangs, string says)
    {
        using var stage = new QuestStage(Quest("Bread", Reach()));
        // Emptying the offers takes the letter off the line without a quest having to be played.
        if (!hangs) Runner.availableQwests.Clear();
        stage.Play.Tap(Key.J);
        stage.Play.Advance(0.5f);
        Assert.Contains(stage.Play.FindAll<Text>(), text => text.Value == says);
    }

    /// <summary>What waits for nobody sends whoever is on foot back at once, for ever.</summary>
    [Theory]
    [InlineData("TeleportPlayerToPositionTaskNode")]
    [InlineData("DriveToPointTaskNode")]
    public void NobodyGoesRoundInCircles(string before)
    {
        string there = "\"PointPosition\": [0, 0, 90]";
        // Step leads to Drive, Drive sends whoever is on foot back to Before, and Before passes
        // him on to Drive at once. The point is added just for the kind that drives, since the
        // teleport step has no use for it here.
        using var stage = new QuestStage(Quest("Circle",
            $"{Reach(10, ", \"NextTask\": \"Drive\"")}, {Task(before, "\"NextTask\": \"Drive\", \"PrevTask\": \"Drive\"" + (before[0] == 'D' ? ", " + there : ""), "Before")}, "
            + Task("DriveToPointTaskNode", there + ", \"PrevTask\": \"Before\"", "Drive")));
        Assert.Contains(stage.Play.Log, static line => line.Level == LogLevel.Error && line.Text.Contains("Circle/"));
        stage.TakeAll();
        stage.Stand(new(0, 0, 10));
        // Reaching this line at all shows that the steps don't chase each other without end. He
        // must also have got past the first one.
        Assert.NotSame(Runner.MarkedQwest!.TasksList[0], Runner.MarkedQwest.currentTask);
    }

    /// <summary>They used to wait for him wherever he got out. Whoever has five stars has to lose the last of them himself, but nobody knows where he is.</summary>
    [Theory, InlineData(3, 0), InlineData(5, 2)]
    public void WhoeverIsTakenAlongHasEscaped(int stars, int left)
    {
        using var stage = new QuestStage(Quest("Boat", Task("TeleportPlayerToPositionTaskNode", "\"m_TargetPositon\": [0, 0, 90]")), things: static () => [HeroStage.NoStreets()]);
        stage.Play.AdvanceUntil(static () => TrafficManager.Instance.Awaked, atMost: 12);
        var police = FactionsManager.Instance;
        // With 3 stars this comes to minus 2 star weights, with 5 to minus 4; the two crimes come
        // on top of that.
        police.ChangePlayerRelations(Faction.Police, (1 - stars) * PlayerRelations.OneStarWeight);
        police.CommitedACrime();
        police.CommitedACrime();
        stage.Stand(QuestStage.Line);
        // From 3 stars nothing is left and he counts as just escaped. From 5 he is still wanted,
        // with the relation at minus 2 star weights.
        Assert.Equal((left > 0, left == 0, -left * PlayerRelations.OneStarWeight), (police.IsPlayerWanted, police.HasJustEscaped, police.GetPlayerRelationsValue(Faction.Police)));
        stage.Play.Advance(0.6f);
        // The police have to look for him near where he set out, not around Z 90, where the step
        // has put him down.
        if (left > 0) Assert.InRange(TrafficManager.Instance.LostAt!.Value.Z, 0, 30);
    }

    /// <summary>The point that he has just used up must not take the new one of the same task along.</summary>
    [Fact]
    public void ARoundLeadsToTheSamePlaceAgain()
    {
        // Out leads to Back, Back to the counter, and the counter returns to Out until it has
        // reached 3. Out and Back are thus begun anew with the same points in each round.
        string away = Task("ReachPointTaskNode", "\"PointPosition\": [0, 0, 10], \"NextTask\": \"Back\"", "Out"),
            back = Task("ReachPointTask", "\"PointPosition\": [0, 0, 0], \"NextTask\": \"Again\"", "Back"),
            again = Task("CounterTaskNode", "\"Counts\": 3, \"ReturnTask\": \"Out\"", "Again");
        using var stage = new QuestStage(Quest("Rounds", $"{away}, {back}, {again}"));
        stage.TakeAll();
        for (int round = 0; round < 3; round++)
        {
            // Checked at the start of each round: the quest has to last through the first two and
            // be over after the third.
            Assert.Equal("Rounds", Names(Runner.ActiveQwests));
            stage.Stand(new(0, 0, 10));
            stage.Stand(default);
        }
        Assert.Empty(Runner.ActiveQwests);
    }

    /// <summary>What he has already is done while the quest begins. It must not stay marked, nor keep the clock.</summary>
    [Fact]
    public void AQuestMayBeOverBeforeItHasBegun()
    {
        // He owns the rope already, so the step is done while the quest is still being started.
        // The timer is there to show whether the clock is left running.
        using var stage = new QuestStage(Quest("Late", Task("BuyGameItemTaskNode", $"\"ItemID\": {Abilities.Rope}"), "\"TimerValue\": 60,"));
        stage.TakeAll();
        Assert.Equal((null, null, false), (Runner.MarkedQwest, Runner.CurrentTimeQwest, QwestTimerManager.Instance.countdown));
        Assert.Equal(["Late"], QwestProfile.QwestStatus.Keys);
    }
}
