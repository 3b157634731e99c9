using RooftopRedline.Engine.Ui;
using RooftopRedline.Engine.Navigation;
using static Game.Tests.QuestStage;

namespace Game.Tests;

/// <summary>What quests do, and what they have to bear.</summary>
public sealed class QuestTests
{
    static GameEventManager Runner => GameEventManager.Instance;
    static PlayerInteractionsManager Riding => PlayerInteractionsManager.Instance;

    static string Reach(float z = 300, string more = "") => Task("ReachPointTaskNode", $"\"PointPosition\": [0, 0, {z}]{more}");

    // ---- from the Line to the reward -------------------------------------------------------------------------------------

    [Fact]
    public void AQuestIsToldPaidAndRemembered()
    {
        var file = new MemoryFile();
        string story = $"{Quest("First", Reach(10), "\"ShowQwestCompletePanel\": true,")}, {Quest("Second", Reach(), "\"Follows\": \"First\",")}";
        using (var stage = new QuestStage(story, store: file))
        {
            int money = PlayerInfoManager.Money;
            stage.TakeAll();
            Assert.Equal(("First", ""), (Names(Runner.ActiveQwests), Names(Runner.availableQwests)));
            stage.Player.Transform.Position = new(0, 0, 10);
            stage.Play.AdvanceUntil(static () => Runner.ActiveQwests.Count == 0, atMost: 1);
            Assert.Equal(["'First' starting.", "'First' complete!", "100 money"], Lines);
            Assert.Equal(money + 100, PlayerInfoManager.Money);
            stage.Play.Advance(0.5f);
            GameplayUtils.ResumeGame();                 // some other screen closes
            stage.Play.Advance(0.5f);
            Assert.True(GameplayUtils.OnPause);
            stage.Play.Tap(Key.Enter);
            stage.Play.Advance(0.1f);
            Assert.False(GameplayUtils.OnPause);
        }
        using (new QuestStage(story, store: file))
        {
            Assert.Equal("Second", Names(Runner.availableQwests));
        }
    }

    /// <summary>What he has done by the time he reads of it is no news.</summary>
    [Fact]
    public void WhoIsQuickHearsOnlyOfHisLatestStep()
    {
        static string Reach(int place) => Task("ReachPointTask",
            $"\"TaskText\": \"To {place}\", \"PointPosition\": [{place}, 0, 0]" + (place < 80 ? $", \"NextTask\": \"{place + 20}\"" : ""), $"{place}");
        using var stage = new QuestStage(Quest("Run", $"{Reach(20)}, {Reach(40)}, {Reach(60)}, {Reach(80)}"));
        stage.TakeAll();
        for (int place = 20; place <= 60; place += 20)
        {
            stage.Stand(new(place, 0, 0));
            stage.Play.Advance(0.4f);
        }
        var card = new List<RooftopRedline.Engine.Ui.Text>();
        stage.Play.Find<QuestNews>().Object.FindAllBelow(card);
        Assert.Equal(["To 60", "To 80"], card.Select(static text => text.Value));
    }

    /// <summary>He has arrived and only has to throw the line, which he does later, for himself.</summary>
    /// <summary>Or the next step, and whoever calls about it, would find him in the street behind the roof.</summary>
    [Fact]
    public void AStepCountsWhereHeStands()
    {
        using var stage = new QuestStage(Quest("Roof", Task("ReachPointTaskNode", "\"PointPosition\": [0, 0, -15]")));
        stage.TakeAll();
        foreach (float z in (float[])[-8, -15])
        {
            stage.Player.Transform.Position = new(0, 2.4f, z);
            stage.Play.Advance(0.1f);
        }
        Assert.NotNull(Runner.MarkedQwest);
        stage.Play.AdvanceUntil(static () => Runner.MarkedQwest == null, atMost: 3);
    }

    /// <summary>The line took him to the house behind it, and he had to climb back to the ring.</summary>
    [Fact]
    public void ASwingCountsOnAnyHouseOfThatSide()
    {
        using var stage = new QuestStage(Quest("Swing", Task("SwingToPointTask", "\"PointPosition\": [0, 0, 45]")),
            things: static () => [HeroStage.Block(new(0, 0, 61), new(60, 40, 2))]);
        stage.TakeAll();
        PlayerManager.Instance.AnimationController.useRope = true;
        stage.Play.Advance(1);
        stage.Play.Tap(Key.R);
        stage.Play.AdvanceUntil(static () => Runner.MarkedQwest == null, atMost: 6);
    }

    /// <summary>He had fallen into the street, threw the line at the house before him and hung at its first floor: "That was joy."</summary>
    [Fact]
    public void WhoeverOnlyPullsHimselfUpOverThereHasntFlownAcross()
    {
        using var stage = new QuestStage(Quest("Swing", Task("SwingToPointTask", "\"PointPosition\": [0, 0, 45]")),
            things: static () => [HeroStage.Block(new(0, 0, 61), new(60, 40, 2))]);
        stage.TakeAll();
        PlayerManager.Instance.AnimationController.useRope = true;
        stage.Stand(new(0, 0, 37));
        stage.Play.Advance(1);
        stage.Play.Tap(Key.R);
        stage.Play.AdvanceUntil(static () => PlayerManager.Instance.AnimationController.IsRopeFlying, atMost: 1);
        stage.Play.Advance(4);
        Assert.NotNull(Runner.MarkedQwest);
    }

    /// <summary>He had climbed into the belfry, came down to hear of it, and was sent to look into it from a roof.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void WhoeverHasBeenAtTheThingItselfNeedntLookAgain(bool hasBeen)
    {
        using var stage = new QuestStage(Quest("Bell",
            $"{Reach(10, ", \"NextTask\": \"Look\"")}, {Task("LookAtTask", "\"PointPosition\": [0, 0, 90], \"Itself\": [0, 0, -40]", "Look")}"));
        stage.TakeAll();
        if (hasBeen) stage.Stand(new(0, 0, -40));
        stage.Play.Advance(0.6f);
        stage.Stand(new(0, 0, 10));
        stage.Play.Advance(1);
        Assert.Equal(hasBeen, Runner.MarkedQwest == null);
    }

    /// <summary>Seen from behind him he stood in the ring, and nobody spoke to him. Whoever runs past isn't there.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void WhoeverStopsBeforeTheRingIsThere(bool stops)
    {
        using var stage = new QuestStage(Quest("Roof", Task("ReachPointTaskNode", "\"PointPosition\": [0, 0, -15]")));
        stage.TakeAll();
        float beside = Runner.ActiveQwests[0].currentTask is ReachPointTask { point: { } ring } ? ring.Reach + 1.1f : 0;
        stage.Player.Transform.Position = new(beside, 0, stops ? -15 : -22);
        if (!stops) stage.Play.Hold(Key.W);
        stage.Play.Advance(2.5f);
        Assert.Equal(stops, Runner.MarkedQwest == null);
    }

    /// <summary>"That was joy", he said, and hung in the air before his first flight.</summary>
    [Fact]
    public void AThrowAtThePointCountsWhenTheFlightIsOver()
    {
        using var stage = new QuestStage(Quest("Swing", Task("SwingToPointTask", "\"PointPosition\": [0, 0, 1]")),
            things: static () => [HeroStage.Block(new(0, 0, 61), new(60, 40, 2))]);
        stage.TakeAll();
        var moves = PlayerManager.Instance.AnimationController;
        moves.useRope = true;
        stage.Play.Advance(1);
        stage.Play.Tap(Key.R);
        stage.Play.AdvanceUntil(static () => Runner.MarkedQwest == null, atMost: 6);
        Assert.True(moves.IsWallClimbing);
    }

    [Fact]
    public void NobodyIsPaidForAStepThatHeHasGivenUp()
    {
        using var stage = new QuestStage(Quest("Swing", Task("SwingToPointTask", "\"PointPosition\": [0, 0, 10]")));
        int money = PlayerInfoManager.Money;
        stage.TakeAll();
        stage.Player.Transform.Position = new(0, 0, 10);
        stage.Play.Advance(0.5f);
        var step = Runner.ActiveQwests[0].currentTask;
        Assert.Equal(SwingToPointTask.ThrowNow, step.Says);
        Runner.QwestFailed(Runner.ActiveQwests[0]);
        stage.Play.Tap(Key.R);
        stage.Play.Advance(1);
        Assert.NotEqual(SwingToPointTask.ThrowNow, step.Says);
        Assert.Equal(money, PlayerInfoManager.Money);
    }

    /// <summary>One day it can't be read, the next day it is there again: nobody does the same job twice.</summary>
    [Fact]
    public void AQuestThatIsGoneForADayStaysDone()
    {
        var file = new MemoryFile();
        using (var stage = new QuestStage($"{Quest("Old", Reach(10))}, {Quest("Kept", Reach(10))}", store: file))
        {
            stage.TakeAll();
            stage.Stand(new(0, 0, 10));
            Assert.Equal(["Old", "Kept"], QwestProfile.QwestStatus.Keys.Order().Reverse());
            stage.Play.Advance(0.1f);
        }
        using (var stage = new QuestStage($"{Quest("Kept", Reach())}, {Quest("New", Reach())}, {Quest("Next", Reach(), "\"Follows\": \"Kept\",")}", store: file))
        {
            Assert.Equal("Next New", Names(Runner.availableQwests));
        }
        using (new QuestStage($"{Quest("Old", Reach(10))}, {Quest("New", Reach())}", store: file))
        {
            Assert.Equal("New", Names(Runner.availableQwests));
        }
    }

    /// <summary>Nobody wants to hear of it in the middle of the next one.</summary>
    [Theory, InlineData(5, true), InlineData(40, false)]
    public void ARewardWaitsWhileHeRunsButNotForEver(float runs, bool isShown)
    {
        using var stage = new QuestStage(Quest("Any", Reach()));
        var window = UIGame.Instance.questCompleteUI!;
        stage.Player.Transform.Position = QuestStage.Line + Vector3.UnitZ * 10;
        stage.Play.Hold(Key.LeftShift);             // and never lets go of it
        stage.Play.Hold(Key.W);
        stage.Play.Advance(0.5f);
        window.Show(new() { MoneyReward = 1 }, "A job");
        stage.Play.Advance(runs);
        Assert.False(window.m_ViewPanel.IsShown);
        stage.Play.Release(Key.W);
        stage.Play.Advance(3);
        Assert.Equal(isShown, window.m_ViewPanel.IsShown);
    }

    /// <summary>Each is seen, and an offer takes the place of the reward before it.</summary>
    [Fact]
    public void RewardsOfTheSameMomentAreShownOneAfterTheOther()
    {
        using var stage = new QuestStage(Quest("Any", Reach()));
        var (window, seen) = (UIGame.Instance.questCompleteUI!, new List<string>());
        window.Opening += (quest, _) => seen.Add(quest);
        foreach (string name in (string[])["A", "B"]) window.Show(new() { MoneyReward = 1 }, name);
        stage.Play.Advance(0.1f);
        Assert.Equal(["A"], seen);
        window.Confirm();
        stage.Play.Advance(0.1f);
        Assert.Equal(["A", "B"], seen);
    }

    [Fact]
    public void GemsAreToldAsTheyArePaid()
    {
        using var stage = new QuestStage(Quest("Any", Reach()));
        PlayerInfoManager.VipLevel = 5;
        new UniversalReward { MoneyReward = 4, RewardInGems = true }.GiveReward();
        Assert.Equal((4, "+4 Gems"), (PlayerInfoManager.Gems, Lines[^1]));
    }

    /// <summary>He has taken a letter, and turns round on the spot. That isn't a word about the next one.</summary>
    [Fact]
    public void TheNextJobWaitsUntilHeHasLeftAndComesBack()
    {
        using var stage = new QuestStage($"{Quest("A", Reach())}, {Quest("B", Reach())}");
        foreach (float steps in (ReadOnlySpan<float>)[0, 2.5f, 0, 3.5f, 1]) stage.Stand(QuestStage.Line + new Vector3(steps, 0, 0));
        Assert.Equal(("A", "B"), (Names(Runner.ActiveQwests), Names(Runner.availableQwests)));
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
        stage.TakeAll();
        Assert.Equal(("B", "A"), (Names(Runner.ActiveQwests), Names(Runner.availableQwests)));
        stage.Stand(QuestStage.Line);
        stage.Play.Tap(Key.E);
        Assert.Equal("B A", Names(Runner.ActiveQwests));
    }

    // ---- against the clock -----------------------------------------------------------------------------------------------

    [Fact]
    public void OneQuestAgainstTheClockKeepsTheNextOnesWaiting()
    {
        using var stage = new QuestStage(string.Join(", ", Quest("A", Reach()),
            Quest("B", Reach()), Quest("C", Reach(), "\"TimerValue\": 10,"), Quest("D", Reach())));
        stage.TakeAll();
        Assert.Equal(("A B C", "D"), (Names(Runner.ActiveQwests), Names(Runner.availableQwests)));
        stage.Stand(QuestStage.Line);
        Assert.Equal("D", Names(Runner.availableQwests));
        stage.Stand(default);
        stage.Play.Advance(11);
        Assert.Equal(("A B", "D C"), (Names(Runner.ActiveQwests), Names(Runner.availableQwests)));
        stage.TakeAll();
        Assert.Equal("A B D C", Names(Runner.ActiveQwests));
    }

    /// <summary>Whoever hears of what happens outside of the news may finish meanwhile. That counts, and leaves the race alone.</summary>
    [Fact]
    public void MeanwhileOthersAreDeafButMayEnd()
    {
        string folders = Task("CollectItemTaskNode", "\"ItemCount\": 1, \"QwestPickupType\": \"DocumentsFolder\", \"TagetFaction\": \"Mafia\"");
        string row = Task("ComboTaskNode", "\"WeaponDependent\": false, \"RequiredComboCount\": 1");
        using var stage = new QuestStage(string.Join(", ", Quest("Folders", folders),
            Quest("Row", row), Quest("After", Reach(), "\"Follows\": \"Row\","),
            Quest("Before", Reach(10)), Quest("Race", Reach(), "\"Follows\": \"Before\", \"TimerValue\": 60,")));
        stage.TakeAll();
        stage.Stand(new(0, 0, 10));
        stage.TakeAll();
        Assert.Equal("Race", Runner.CurrentTimeQwest?.Name);
        var goal = Runner.activeAchievements.OfType<KillAchievement>().Single();
        Runner.Event.NpcKilledEvent(default, Faction.Mafia, new BaseStatusNPC(), stage.Player);
        Assert.Equal((0, 1), (stage.Play.FindAll<QuestPickUp>().Count, goal.achiveParams.achiveCounter));
        EntityManager.Instance.PlayerKillEvent.Raise(new BaseStatusNPC());
        Assert.Equal(("After", "Race"), (Names(Runner.availableQwests), Runner.CurrentTimeQwest?.Name));
        Assert.Contains("Row", QwestProfile.QwestStatus.Keys);
    }

    /// <summary>He may have had his hands full.</summary>
    [Fact]
    public void WhoeverMissesACallGetsAnotherOne()
    {
        using var stage = new QuestStage(Quest("Errand", Reach()));
        Runner.Asks!(Runner.allQwests[0], static () => { });
        var calls = stage.Play.Find<QuestCalls>();
        for (int call = 0; call < 2; call++)
        {
            stage.Play.AdvanceUntil(() => calls.Offered != null, atMost: 200);
            stage.Play.AdvanceUntil(() => calls.Offered == null, atMost: 20);
            Assert.Contains(Lines, static line => line.StartsWith("Errand:", StringComparison.Ordinal));
        }
        stage.Play.Advance(200);
        Assert.Null(calls.Offered);
    }

    /// <summary>On the way he runs through the ring of another job. That one waits for him until there is time.</summary>
    [Fact]
    public void ARaceLeavesTheRingsOfOtherJobsAlone()
    {
        using var stage = new QuestStage($"{Quest("Letter", Reach(10))}, {Quest("Race", Reach(), "\"TimerValue\": 5,")}");
        stage.TakeAll();
        stage.Stand(new(0, 0, 10));
        Assert.Equal("Letter Race", Names(Runner.ActiveQwests));
        stage.Stand(default);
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
        stage.Player.Transform.Position = new(0, 4, 0);
        stage.Play.Advance(0.1f);
        Runner.QwestFailed(Runner.ActiveQwests[0]);
        stage.Play.Advance(2);
        Assert.False(DialogManager.IsBusy);
    }

    /// <summary>
    /// A call stopped the hero in the middle of his run over the roofs, also between two keys, and at the next place of his job. It says how he takes it.
    /// Whoever has died meanwhile isn't asked for the view.
    /// </summary>
    [Theory]
    [InlineData(300, false), InlineData(300, true), InlineData(30, false)]
    public void ACallOnHisWayWaitsUntilHeStops(float next, bool isCarriedOff)
    {
        using var stage = new QuestStage(Quest("Letter", Reach(next)));
        stage.TakeAll();
        stage.Play.Hold(Key.W);
        stage.Play.Advance(1);
        DialogManager.Instance.StartDialog(new Dialog { CanWait = true, Replics = [new() { Actor = "Amparo", Replica = "How's the view?" }] });
        for (int stretch = 0; stretch < 6; stretch++)
        {
            stage.Play.Advance(1);
            Assert.False(DialogManager.IsSpeaking);
            stage.Play.Release(Key.W);
            stage.Play.Advance(0.9f);
            Assert.False(DialogManager.IsSpeaking);
            stage.Play.Hold(Key.W);
        }
        Assert.Contains(stage.Play.FindAll<Text>(), static text => text.Value == "Amparo calls. Stand still to answer");
        Assert.Equal(next > 100 ? "Letter" : "", Names(Runner.ActiveQwests));
        if (isCarriedOff) stage.Stand(new(0, 0, -200));
        stage.Play.Release(Key.W);
        stage.Play.AdvanceUntil(() => isCarriedOff ? !DialogManager.IsBusy : DialogManager.IsSpeaking, atMost: 2);
    }

    /// <summary>The button by which he leaps turns pages, too. Its press in the moment in which she began to speak ate her first line.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void WhoeverWasLeapingDoesntTurnThePage(bool isHeldFromBefore)
    {
        using var stage = new QuestStage(Quest("Letter", Reach(300)));
        var pad = new PadPlayer(stage.Play);
        pad.Rest(0.5f);
        if (isHeldFromBefore) pad.Hold(PadButtons.South, seconds: 0.1f);
        DialogManager.Instance.StartDialog(new Dialog { Replics = [new() { Actor = "Amparo", Replica = "Up" }, new() { Actor = "Teo", Replica = "Is shorter" }] });
        for (int i = 0; i < 100 && !DialogManager.IsSpeaking; i++) pad.Hold(isHeldFromBefore ? PadButtons.South : PadButtons.None, seconds: 0.1f);
        if (isHeldFromBefore) pad.Hold(PadButtons.South, seconds: 1);
        else pad.Press(PadButtons.South, 0.1f);
        pad.Rest(0.2f);
        Assert.Equal(0, DialogManager.Instance.indexLeprica);
        pad.Rest(0.8f);
        pad.Press(PadButtons.South, 0.1f);
        Assert.Equal(1, DialogManager.Instance.indexLeprica);
    }

    /// <summary>The last call of a job comes where he has arrived, and a ring appears around him: that is no reason to stop him either.</summary>
    [Fact]
    public void TheLastCallWaitsUntilHeStops()
    {
        string call = DialogText("Call", "Nothing broken?").Replace("{", "{\"CanWait\": true, ", StringComparison.Ordinal);
        using var stage = new QuestStage(Quest("Letter", $"{Reach(10, ", \"NextTask\": \"Last\"")}, {Task("ReachPointTaskNode", "\"PointPosition\": [0, 0, 10], \"AdditionalPointRadius\": 2", "Last")}"));
        stage.TakeAll();
        Runner.ActiveQwests[0].TasksList[1].DialogData = call;
        stage.Play.Hold(Key.W);
        stage.Play.AdvanceUntil(static () => DialogManager.IsHoldingBack, atMost: 5);
        stage.Play.Advance(2);
        Assert.True(DialogManager.IsHoldingBack);
        stage.Play.Release(Key.W);
        stage.Play.AdvanceUntil(static () => DialogManager.IsSpeaking, atMost: 2);
        Assert.Equal("Letter", Names(Runner.ActiveQwests));
    }

    // ---- steps that go back ----------------------------------------------------------------------------------------------

    [Fact]
    public void WhoeverDiesInAQuestOfOneStepHasntDoneIt()
    {
        using var stage = new QuestStage(Quest("Folders",
            Task("CollectItemTaskNode", "\"ItemCount\": 2, \"QwestPickupType\": \"DocumentsFolder\", \"TagetFaction\": \"Mafia\"")));
        int money = PlayerInfoManager.Money;
        stage.TakeAll();
        var task = (CollectItemsTask)Runner.MarkedQwest!.currentTask;
        Runner.Event.PickedQwestItemEvent(default, QwestPickupType.DocumentsFolder, task);
        Runner.Event.PickedQwestItemEvent(default, QwestPickupType.Phone, task);
        Assert.EndsWith("Item collected 1/2", task.TaskStatus());
        Runner.Event.PlayerDeadEvent(default);
        Assert.Equal((task, 0, money), (Runner.MarkedQwest?.currentTask, task.itemsCollected, PlayerInfoManager.Money));
    }

    /// <summary>The journal used to know of no letter while one hung there.</summary>
    [Theory, InlineData(true, "A letter for you"), InlineData(false, "Only laundry today")]
    public void TheJournalSaysWhetherALetterHangsOnTheLine(bool hangs, string says)
    {
        using var stage = new QuestStage(Quest("Bread", Reach()));
        if (!hangs) Runner.availableQwests.Clear();
        stage.Play.Tap(Key.J);
        stage.Play.Advance(0.5f);
        Assert.Contains(stage.Play.FindAll<Text>(), text => text.Value == says);
    }

    /// <summary>On foot, in the wrong car, in the right one.</summary>
    [Fact]
    public void ADriveEndsInTheRightCarOnly()
    {
        using var stage = new QuestStage(Quest("Bread",
            Task("DriveToPointTaskNode", "\"VehicleName\": \"Van\", \"PointRadius\": 4, \"PointPosition\": [0, 0, 60]")));
        stage.TakeAll();
        stage.Stand(new(0, 0, 60));
        Assert.Equal("Bread", Names(Runner.ActiveQwests));
        foreach (var plan in (VehiclePlan[])[CityCars.Notary, CityCars.Breadline])
        {
            stage.Stand(default);
            var car = HeroStage.Park<DrivableCar>(plan, x: 4);
            stage.Play.Advance(0.5f);
            Riding.InstantEnterVehicle(car, false);
            stage.Play.Advance(0.5f);
            car.Transform.Position = new(0, 0.3f, 60);
            stage.Play.Advance(0.5f);
            Assert.Equal(plan == CityCars.Notary ? "Bread" : "", Names(Runner.ActiveQwests));
            Riding.InstantExitVehicle(false);
            PoolManager.Instance.ReturnToPool(car);
        }
    }

    /// <summary>"There's bread on board" isn't said beside the car.</summary>
    [Fact]
    public void WhoeverGetsInSitsBeforeAnybodySpeaks()
    {
        using var stage = new QuestStage(Quest("Wheels",
            $"{Task("StealAVehicleTaskNode", "\"VehicleType\": \"Any\", \"EndDialogData\": \"Gently\", \"NextTask\": \"Step\"", "Get in")}, {Reach()}"),
            ["Gently"], things: static () => [new("Ways") { new NavigationSurface(AgentKind.People, 60) }, new("Parked") { new ParkedVehicles() }]);
        stage.TakeAll();
        HeroStage.Park<DrivableCar>(CityCars.Notary, x: 3.2f);
        stage.Play.Advance(1.5f);
        stage.Play.Tap(Key.E);
        stage.Play.AdvanceUntil(static () => DialogManager.IsSpeaking, atMost: 12);
        Assert.True(Riding.sitInVehicle);
    }

    /// <summary>Whoever pulls a driver out is a criminal, unless a neighbour has asked for wheels.</summary>
    [Theory, InlineData(true, 0), InlineData(false, -1)]
    public void ABorrowedCarBringsNoStar(bool isAsked, float relation)
    {
        using var stage = new QuestStage(Quest("Wheels", $"{Task("StealAVehicleTaskNode", "\"VehicleType\": \"Any\", \"NextTask\": \"Step\"", "Get in")}, {Reach()}"),
            things: static () => [new("Ways") { new NavigationSurface(AgentKind.People, 60) }, HeroStage.NoStreets(), new("Parked") { new ParkedVehicles() }]);
        if (isAsked) stage.TakeAll();
        var car = HeroStage.Park<DrivableCar>(CityCars.Notary, x: 3.2f);
        var model = Fleet.TemplateOf(CityCars.Notary);
        var driver = PoolManager.Instance.GetFromPool<DummyDriver>(StreetDrivers.Weights([model]).GetVehicleDriver(model)!, car.Transform.Position, Quaternion.Identity);
        driver.Object.SetParent(car.Object);
        driver.InitDriver(car);
        stage.Play.Advance(1.5f);
        stage.Play.Tap(Key.E);
        stage.Play.AdvanceUntil(static () => Riding.inVehicle, atMost: 8);
        stage.Play.Advance(5);
        Assert.Equal(relation, FactionsManager.Instance.GetPlayerRelationsValue(Faction.Police));
    }

    /// <summary>They tell of his death when he is up again for a while. And whoever has only got out needs no other car.</summary>
    [Theory, InlineData(false, "Back into the car"), InlineData(true, "Back onto the motorbike")]
    public void WhoeverHasTakenTheNextCarDrivesOnAfterADeath(bool hasSaddle, string says)
    {
        using var stage = new QuestStage(Quest("Bread", $"{Task("StealAVehicleTaskNode", "\"VehicleType\": \"Any\", \"BackIn\": \"Back {in}\", \"NextTask\": \"Drive\"")}, "
            + Task("DriveToPointTaskNode", "\"PointPosition\": [0, 0, 600], \"PrevTask\": \"Step\"", "Drive")), things: static () => [new("Parked") { new ParkedVehicles() }]);
        stage.TakeAll();
        DrivableVehicle car = hasSaddle ? HeroStage.Park<DrivableMotorcycle>(Motorbikes.OldFlame, x: 4) : HeroStage.Park<DrivableCar>(CityCars.Notary, x: 4);
        Riding.InstantEnterVehicle(car, false);
        stage.Play.Advance(0.5f);
        var drive = Assert.IsType<DriveToPointTask>(Runner.MarkedQwest!.currentTask);
        Runner.Event.PlayerDeadEvent(default);
        Assert.Same(drive, Runner.MarkedQwest.currentTask);
        Riding.GetOutFromVehicle(false);
        stage.Play.Advance(4);
        var back = Assert.IsType<StealAVehicleTask>(Runner.MarkedQwest.currentTask);
        Assert.Equal((says, car.Transform), (back.Says, back.Target));
        car.DeepInWater = true;
        Assert.Equal(back.TaskText, back.Says);
    }

    /// <summary>Somebody takes it away a moment later, but never from under him.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoeverGetsInAgainKeepsWhatHeHasParked(bool getsIn)
    {
        using var stage = new QuestStage(Quest("Parking",
            $"{Task("LeaveACarAtPointTaskNode", "\"PointPosition\": [0, 0, 0], \"PrevTask\": \"Park\", \"NextTask\": \"Step\"", "Park")}, {Reach()}"));
        var car = HeroStage.Park<DrivableCar>(CityCars.Notary, x: 4);
        stage.TakeAll();
        Riding.InstantEnterVehicle(car, false);
        stage.Play.Advance(0.5f);
        Riding.GetOutFromVehicle(false);
        stage.Play.Advance(3);
        Assert.IsType<ReachPointTask>(Runner.MarkedQwest!.currentTask);
        if (getsIn) Riding.InstantEnterVehicle(car, false);
        stage.Play.Advance(20);
        Assert.Equal((getsIn, getsIn), (car.IsActive, Riding.inVehicle));
    }

    /// <summary>Parked bumper to bumper, and he stands nearer to the wrong one.</summary>
    [Theory]
    [InlineData("Van", "Breadline")]
    [InlineData("None", "Notary")]
    public void OfTwoCarsHeGetsIntoTheOneThatHeWasSentFor(string sentFor, string gets)
    {
        using var stage = new QuestStage(Quest("Wheels", Task("StealAVehicleTaskNode", $"\"VehicleName\": \"{sentFor}\", \"VehicleType\": \"Any\"")),
            things: static () => [new("Parked") { new ParkedVehicles() }]);
        stage.TakeAll();
        var (van, other) = (HeroStage.Park<DrivableCar>(CityCars.Breadline, x: 4), HeroStage.Park<DrivableCar>(CityCars.Notary, x: 4));
        other.Transform.Position -= Vector3.UnitZ * 5.2f;
        stage.Player.Transform.Position = new(2.4f, 0, -2.9f);
        stage.Player.Transform.Forward = Vector3.UnitX;
        stage.Play.Advance(0.8f);
        Assert.Same(gets == "Notary" ? other : van, Riding.LastDrivableVehicle);
    }

    [Fact]
    public void NobodyIsLedToACarOnItsRoof()
    {
        using var stage = new QuestStage(Quest("Wheels", Task("StealAVehicleTaskNode", "\"VehicleName\": \"None\", \"VehicleType\": \"Any\"")),
            things: static () => [new("Parked") { new ParkedVehicles() }]);
        var (wreck, car) = (HeroStage.Park<DrivableCar>(CityCars.Notary, x: 5), HeroStage.Park<DrivableCar>(CityCars.Notary, x: 15));
        wreck.Transform.Place(wreck.Transform.Position + Vector3.UnitY * 1.5f, Rotations.FromAngles(new(0, 0, 180)));
        stage.TakeAll();
        stage.Play.Advance(2);
        Assert.Same(car.Transform, Runner.MarkedQwest!.currentTask.TaskTarget());
    }

    /// <summary>With every stroke that he swam, another place was the nearest one out of sight.</summary>
    [Fact]
    public void TheSignOfAParkingPlaceStaysUntilHeSeesThatItIsEmpty()
    {
        const float InSight = 110;                      // metres
        var places = (from north in (float[])[InSight + 1, -InSight - 4] select new ParkedVehicles.Place(new(0, 0, north), 0, Fleet.TemplateOf(CityCars.Notary)));
        using var stage = new QuestStage(Quest("Wheels", Task("StealAVehicleTaskNode", "\"VehicleName\": \"None\", \"VehicleType\": \"Any\"")),
            things: () => [HeroStage.NoStreets(), new("Parked") { new ParkedVehicles { InSight = InSight, Most = 0, Others = [.. places] } }]);
        stage.TakeAll();
        foreach (var (stands, sign) in (ReadOnlySpan<(float, float)>)[(0, InSight + 1), (2, InSight + 1), (60, InSight + 1), (80, -InSight - 4)])
        {
            stage.Player.Transform.Position = new(0, 0, stands);
            stage.Play.Advance(1.2f);
            Assert.Equal(sign, Runner.MarkedQwest!.currentTask.TaskTarget()!.Position.Z);
        }
    }

    /// <summary>The city clears away what nobody sees.</summary>
    [Fact]
    public void TheVehicleOnOfferWaitsForWhoeverComesBack()
    {
        using var stage = new QuestStage(Quest("Any", Reach()));
        var (offers, offer) = (StartSpontaiousQuest.Instance, new CheckAVehicleTast { carSpawnPoint = new(10, 0.1f, 0) });
        offers.rewardItemCar = ItemsManager.Instance.Items.Values.OfType<GameItemVehicle>().First();
        offers.SummonCar(offer.carSpawnPoint);
        PoolManager.Instance.ReturnToPool(offers.questCar);
        Assert.Null(offers.questCar);
        Assert.Equal(offer.carSpawnPoint, offer.Car!.Position);
        PlayerInteractionsManager.Instance.InstantEnterVehicle(offers.questCar!.Get<DrivableVehicle>(), false);
        stage.Play.Advance(0.2f);
        offers.HideTheCar();
        Assert.True(Riding.inVehicle && Riding.LastDrivableVehicle!.IsActive);
    }

    /// <summary>It stood with its nose to the garage's doors.</summary>
    [Fact]
    public void TheVehicleOnOfferLooksAtTheRoad()
    {
        using var play = PlaySession.Open("Game");
        play.Advance(seconds: 0.5f);
        var offers = StartSpontaiousQuest.Instance;
        offers.rewardItemCar = ItemsManager.Instance.Items.Values.OfType<GameItemVehicle>().First();
        offers.SummonCar(new(449, 15.4f, 70.3f));
        Assert.InRange(Angles.Between(offers.questCar!.Transform.Angles.Y, 193), -40, 40);
    }

    /// <summary>Getting out leads back to the step that lays it out.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheVehicleOnOfferStaysWhereHeGotOutUnlessItIsLost(bool isLost)
    {
        using var stage = new QuestStage(Quest("Any", Reach()));
        var (offers, offer) = (StartSpontaiousQuest.Instance, new CheckAVehicleTast { carSpawnPoint = new(10, 0.1f, 0) });
        offers.rewardItemCar = ItemsManager.Instance.Items.Values.OfType<GameItemVehicle>().First();
        offer.TaskStart();
        var car = offers.questCar!;
        car.Transform.Position = new(10, 0.1f, 160);
        car.Get<DrivableVehicle>().DeepInWater = isLost;
        offer.Finished();
        offer.TaskStart();
        Assert.Equal(isLost ? 0 : 160, offer.Car!.Position.Z, tolerance: 1f);
        offer.Finished();
    }

    /// <summary>The next one is laid out while he still climbs out of the wreck.</summary>
    [Theory, InlineData(0), InlineData(0.3f), InlineData(1.5f)]
    public void NobodyIsCarriedOffWithTheWreckOfAnOffer(float later)
    {
        using var stage = new QuestStage(Quest("Any", Reach()));
        var (offers, offer) = (StartSpontaiousQuest.Instance, new CheckAVehicleTast { carSpawnPoint = new(60, 0.1f, 0) });
        offers.rewardItemCar = ItemsManager.Instance.Items.Values.OfType<GameItemVehicle>().First();
        offers.SummonCar(new(10, 0.1f, 0));
        var car = offers.questCar!.Get<DrivableVehicle>();
        PlayerInteractionsManager.Instance.InstantEnterVehicle(car, false);
        stage.Play.Advance(0.5f);
        car.Transform.Place(car.Transform.Position + Vector3.UnitY, Rotations.FromAngles(new(0, 0, 90)));
        stage.Play.Advance(1);
        PlayerInteractionsManager.Instance.GetOutFromVehicle(false);
        stage.Play.Advance(later);
        car.DeepInWater = true;
        offer.TaskStart();
        stage.Play.Advance(3);
        Assert.InRange(PlayerInteractionsManager.Instance.GetPlayerPosition().X, 0, 20);
        offer.Finished();
    }

    /// <summary>What waits for nobody sends whoever is on foot back at once, for ever.</summary>
    [Theory]
    [InlineData("TeleportPlayerToPositionTaskNode")]
    [InlineData("DriveToPointTaskNode")]
    public void NobodyGoesRoundInCircles(string before)
    {
        string there = "\"PointPosition\": [0, 0, 90]";
        using var stage = new QuestStage(Quest("Circle",
            $"{Reach(10, ", \"NextTask\": \"Drive\"")}, {Task(before, "\"NextTask\": \"Drive\", \"PrevTask\": \"Drive\"" + (before[0] == 'D' ? ", " + there : ""), "Before")}, "
            + Task("DriveToPointTaskNode", there + ", \"PrevTask\": \"Before\"", "Drive")));
        Assert.Contains(stage.Play.Log, static line => line.Level == LogLevel.Error && line.Text.Contains("Circle/"));
        stage.TakeAll();
        stage.Stand(new(0, 0, 10));
        Assert.NotSame(Runner.MarkedQwest!.TasksList[0], Runner.MarkedQwest.currentTask);
    }

    /// <summary>They used to wait for him wherever he got out.</summary>
    [Fact]
    public void WhoeverIsTakenAlongHasEscaped()
    {
        using var stage = new QuestStage(Quest("Boat", Task("TeleportPlayerToPositionTaskNode", "\"m_TargetPositon\": [0, 0, 90]")));
        FactionsManager.Instance.ChangePlayerRelations(Faction.Police, -3 * PlayerRelations.OneStarWeight);
        stage.Stand(QuestStage.Line);
        Assert.True(FactionsManager.Instance is { IsPlayerWanted: false, HasJustEscaped: true });
    }

    /// <summary>The point that he has just used up must not take the new one of the same task along.</summary>
    [Fact]
    public void ARoundLeadsToTheSamePlaceAgain()
    {
        string away = Task("ReachPointTaskNode", "\"PointPosition\": [0, 0, 10], \"NextTask\": \"Back\"", "Out"),
            back = Task("ReachPointTask", "\"PointPosition\": [0, 0, 0], \"NextTask\": \"Again\"", "Back"),
            again = Task("CounterTaskNode", "\"Counts\": 3, \"ReturnTask\": \"Out\"", "Again");
        using var stage = new QuestStage(Quest("Rounds", $"{away}, {back}, {again}"));
        stage.TakeAll();
        for (int round = 0; round < 3; round++)
        {
            Assert.Equal("Rounds", Names(Runner.ActiveQwests));
            stage.Stand(new(0, 0, 10));
            stage.Stand(default);
        }
        Assert.Empty(Runner.ActiveQwests);
    }

    // ---- weapons and the shop --------------------------------------------------------------------------------------------

    [Fact]
    public void ABrawlCountsPeopleAndEndsInPeace()
    {
        int lent = Arms.NumberOf(Blades.Baguette);
        using var stage = new QuestStage(Quest("Brawl", Task("MassacreTaskNode", $"\"WeaponItemID\": {lent}, \"RequiredVictimsCount\": 3")));
        var own = stage.Player.WeaponController.WeaponSet.GetFirstSlotOfType(WeaponSlotTypes.Melee)!.WeaponPrefab;
        stage.TakeAll();
        var task = (MassacreTask)Runner.MarkedQwest!.currentTask;
        Assert.False(Riding.InteractionsAllowed);
        FactionsManager.Instance.ChangePlayerRelations(Faction.Police, -5);
        void Fell(HitEntity victim) => EntityManager.Instance.PlayerKillEvent.Raise(victim);
        for (int i = 0; i < 2; i++)
        {
            Fell(new BaseStatusNPC());
            Fell(new VehicleStatus());
        }
        Assert.EndsWith("Killed  2/3", task.TaskStatus());
        Fell(new BaseStatusNPC());
        Assert.Equal((0f, true), (FactionsManager.Instance.GetPlayerRelationsValue(Faction.Police), Riding.InteractionsAllowed));
        Assert.Equal(own, stage.Player.WeaponController.WeaponSet.GetFirstSlotOfType(WeaponSlotTypes.Melee)!.WeaponPrefab);
    }

    /// <summary>Whoever tells of blows outlives the city.</summary>
    [Fact]
    public void ABrawlThatHeHasLeftForTheGarageCountsNoMore()
    {
        using var stage = new QuestStage(Quest("Brawl", Task("MassacreTaskNode", $"\"WeaponItemID\": {Arms.NumberOf(Blades.Baguette)}")));
        stage.TakeAll();
        Assert.NotNull(Runner.MarkedQwest);
        stage.Play.World.Scenes.Load(new Scene("Garage", static () => []));
        stage.Play.Advance(0.2f);
        Assert.Null(EntityManager.Instance.PlayerKillEvent);
    }

    /// <summary>The others begin meanwhile, and where a brawl comes later it says whom it takes.</summary>
    [Fact]
    public void ABrawlWaitsForTheHeroHimself()
    {
        string brawl = Task("MassacreTaskNode", $"\"WeaponItemID\": {Arms.NumberOf(Blades.Baguette)}");
        using var stage = new QuestStage($"{Quest("Brawl", brawl)}, {Quest("Later", Reach(-10, ", \"NextTask\": \"Blows\"") + ", " + brawl.Replace("Step", "Blows"))}");
        PlayerManager.Instance.SwitchPlayer(StandIns.Grandmother);
        foreach (float z in (float[])[20, 0, 20, -10])
        {
            PlayerManager.Instance.Player.Transform.Position = new(0, 0, z);
            stage.Play.Advance(0.3f);
        }
        Assert.Equal(("Later", "Brawl"), (Names(Runner.ActiveQwests), Names(Runner.availableQwests)));
        Assert.Contains("yourself", Runner.MarkedQwest!.currentTask.Hint.Words);
        PlayerManager.Instance.ResetPlayer();
        stage.Play.Advance(0.3f);
        stage.TakeAll();
        Assert.Equal("Later Brawl", Names(Runner.ActiveQwests));
        Assert.Null(Runner.ActiveQwests[1].currentTask.Hint.Words);
    }

    /// <summary>Whoever quits in the middle of a brawl finds his own weapon where it was.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AWeaponThatIsLentIsNeverSaved(bool hasOwn)
    {
        int own = hasOwn ? Arms.NumberOf(Blades.Bat) : 0, lent = Arms.NumberOf(Blades.Baguette);
        var file = new MemoryFile();
        string brawl = Quest("Brawl", Task("MassacreTaskNode", $"\"WeaponItemID\": {lent}"));
        using (var stage = new QuestStage(brawl, store: file))
        {
            var weapons = stage.Player.WeaponController;
            if (!hasOwn) weapons.UnEquipWeapon(weapons.WeaponSet.FirstSlotOfType(WeaponSlotTypes.Melee));
            stage.TakeAll();
            Assert.Equal(Blades.Baguette, weapons.CurrentWeapon!.Object.Template);
            PlayerStoreProfile.SaveLoadout();
            stage.Play.Advance(0.1f);
        }
        using (new QuestStage(brawl, store: file))
        {
            Assert.Equal(own, PlayerStoreProfile.CurrentLoadout.Weapons.GetValueOrDefault(Loadout.KeyFromWeaponSlot(1)));
        }
    }

    [Fact]
    public void TheShopTaskGivesMoneyOnceAndWaitsForTheRightThing()
    {
        int bat = Arms.NumberOf(Blades.Baguette);
        string buy = Quest("Shopping", Task("BuyGameItemTaskNode", $"\"ItemID\": {bat}, \"AddMoneyBeforeStartTask\": 155"));
        using var stage = new QuestStage(buy);
        PlayerInfoManager.VipLevel = 1;
        int money = PlayerInfoManager.Money;
        stage.TakeAll();
        Assert.Contains("155 + 15.5 money", Lines);
        Assert.Equal(money + 170, PlayerInfoManager.Money);
        Runner.Event.BuyItemEvent(ItemsManager.Instance.GetItem(Abilities.Rope)!);
        Assert.Single(Runner.ActiveQwests);
        Runner.QwestFailed(Runner.MarkedQwest!);
        stage.Stand(QuestStage.Line);
        stage.Play.Tap(Key.E);
        Assert.Equal(money + 170, PlayerInfoManager.Money);
        Runner.Event.BuyItemEvent(ItemsManager.Instance.GetItem(bat)!);
        Assert.Empty(Runner.ActiveQwests);
    }

    /// <summary>What he has already is done while the quest begins. It must not stay marked, nor keep the clock.</summary>
    [Fact]
    public void AQuestMayBeOverBeforeItHasBegun()
    {
        using var stage = new QuestStage(Quest("Late", Task("BuyGameItemTaskNode", $"\"ItemID\": {Abilities.Rope}"), "\"TimerValue\": 60,"));
        stage.TakeAll();
        Assert.Equal((null, null, false), (Runner.MarkedQwest, Runner.CurrentTimeQwest, QwestTimerManager.Instance.countdown));
        Assert.Equal(["Late"], QwestProfile.QwestStatus.Keys);
    }

    [Fact]
    public void WhoeverHasBoughtItBeforeIsPaidAllTheSame()
    {
        string buy = Task("BuyGameItemTaskNode", $"\"ItemID\": {Abilities.Rope}, \"AddMoneyBeforeStartTask\": 150, \"NextTask\": \"Step\"", "Buy");
        using var stage = new QuestStage(Quest("Eager", $"{buy}, {Reach()}"));
        int money = PlayerInfoManager.Money;
        stage.TakeAll();
        Assert.Equal((money + 150, "Step"), (PlayerInfoManager.Money, Runner.MarkedQwest!.currentTask is ReachPointTask ? "Step" : "Buy"));
    }

    /// <summary>It waits until he stands, and no answer is an answer, too.</summary>
    [Theory]
    [InlineData(Key.Enter, true)]
    [InlineData(Key.Escape, false)]
    [InlineData(Key.None, false)]
    public void AJobThatLooksForHimAsksFirst(Key answer, bool takes)
    {
        using var stage = new QuestStage(Quest("Any", Reach()));
        var (play, quest, began) = (stage.Play, Runner.allQwests[0], 0);
        stage.Player.Transform.Position = new(0, 4, 0);
        play.Advance(0.1f);
        Runner.Asks!(quest, () => began++);
        play.Advance(0.05f);
        Assert.False(GameplayUtils.OnPause);
        play.AdvanceUntil(() => play.FindAll<RooftopRedline.Engine.Ui.Text>().Exists(text => text.Value == quest.QwestTitle), atMost: 4);
        Assert.False(GameplayUtils.OnPause);            // it is only a line
        play.Tap(Key.Y);
        Assert.True(GameplayUtils.OnPause);
        play.Advance(0.4f);
        if (answer == Key.None) play.Advance(30);
        else play.Tap(answer);
        play.Advance(1);
        Assert.Equal((takes ? 1 : 0, false), (began, GameplayUtils.OnPause));
    }

    /// <summary>What one could buy at the end of one quest isn't on sale any more at the end of the next.</summary>
    [Theory]
    [InlineData(15_000, "The price is 15k. Wanna buy it?", true)]
    [InlineData(14_999, "You have not enough money, man!", false)]
    public void AnOfferIsGoneWithItsWindow(int money, string words, bool canBuy)
    {
        var item = new GameItem { ID = 9001, ShopVariables = new() { price = 100, gemPrice = true } };
        using var stage = new HeroStage(things: () => [new("Offer") { item, new StartSpontaiousQuest { rewardItemCar = item } }]);
        stage.Play.Advance(0.3f);
        StartSpontaiousQuest.Instance.rewardItemCar = item;
        ItemsManager.Instance.AddItem(item);
        PlayerInfoManager.Money = money;
        var window = UIGame.Instance.questCompleteUI!;
        window.ShowBuyItemPanel("Something for you", new() { rewardIsACarNotAWeapon = true });
        var lines = new List<RooftopRedline.Engine.Ui.Text>();
        window.m_RewardContent.Object.FindAllBelow(lines);
        Assert.Contains(words, lines.Select(static line => line.Value));
        Assert.Equal(canBuy, window.buyButton.IsShown);
        window.Confirm();
        window.Show(new() { MoneyReward = 1 }, "Next");
        Assert.Equal((false, true, money), (window.buyButton.IsShown, GameplayUtils.OnPause, PlayerInfoManager.Money));
    }

    // ---- people speak ----------------------------------------------------------------------------------------------------

    [Fact]
    public void PeopleSpeakOneAfterTheOtherWhileTheGameStandsStill()
    {
        using var stage = new QuestStage(Quest("Any", Reach()));
        var (play, talk, panels) = (stage.Play, DialogManager.Instance, UIGame.Instance.PanelManager);
        var display = panels.GetCurrentPanel();
        foreach (string name in (string[])["a", "b", "a"]) talk.StartDialog(DialogText(name, "Twenty letters long."));
        foreach (string slip in (string[])["{\"Replics\": [", "{\"DialogName\": \"none\", \"Replics\": null}", DialogText("empty", "")])
            talk.StartDialog(slip);
        foreach (string name in (string[])["a", "b"])
        {
            Assert.Equal((name, true), (talk.currentDialog!.DialogName, GameplayUtils.OnPause));
            play.Advance(16 / 60f);
            Assert.InRange(talk.DialogText.Value.Length, 17, 18);
            talk.Continue();
            play.Advance(2 / 60f);
            Assert.Equal("Twenty letters long.", talk.DialogText.Value);
            talk.Continue();
            play.Advance(2 / 60f);
        }
        Assert.Equal((null, false, display), (talk.currentDialog, GameplayUtils.OnPause, panels.GetCurrentPanel()));
    }

    /// <summary>
    /// A card at the end of an errand stood below the dark picture, and the game with it. But it isn't lifted before there are streets to be seen.
    /// </summary>
    [Fact]
    public void NoJourneyHidesWhatTheGameWaitsFor()
    {
        using var play = PlaySession.Open("Game");
        play.Advance(1);
        var place = PlayerManager.Instance.Player.Transform.Position;
        play.Hold(Key.W);
        Game.UI.BlackScreenShow.Cover("Sit still in the boat");
        play.Advance(0.5f);
        var cover = play.World.Find("UI/Canvas/Cover")!;
        Assert.True(cover.IsActive);
        Assert.InRange(Vector3.Distance(place, PlayerManager.Instance.Player.Transform.Position), 0, 0.3f);      // nor does he run on into a road
        UIGame.Instance.Pause();
        play.Advance(0.5f);
        Assert.True(cover.IsActive);
        play.Advance(0.7f);
        Assert.False(cover.IsActive);
    }

    /// <summary>What he has earned came up over a black picture, beside the count of a fight at the other end of the city.</summary>
    [Fact]
    public void WhoeverIsTakenHomeSeesWhereHeIsBeforeHeReadsWhatHeHasEarned()
    {
        using var stage = new QuestStage(Quest("Fight", Task("TeleportPlayerToPositionTaskNode", "\"m_TargetPositon\": [0, 0, 300]"), "\"ShowQwestCompletePanel\": true,"));
        var combos = ComboManager.Instance!;
        for (int fallen = 0; fallen < 2; fallen++) combos.ComboCount(stage.Play.World.Add(new SceneObject("Velvet") { new Dummy() }).Get<Dummy>());
        combos.UpdateComboMeter(2, "Fists", turnOff: false);
        stage.TakeAll();
        var cover = stage.Play.World.Find("UI/Canvas/Cover")!;
        stage.Play.AdvanceUntil(() => cover.IsActive, atMost: 1);
        Assert.False(combos.ComboPanel!.IsShown);
        stage.Play.AdvanceUntil(() =>
        {
            Assert.False(GameplayUtils.OnPause && cover is { IsActive: true } && cover.Get<Element>().Alpha > 0.5f);
            return GameplayUtils.OnPause;
        }, atMost: 6);
    }

    /// <summary>He had got into a car while somebody still wanted to say good-bye. The picture went dark, and he was fetched when he got out, streets away.</summary>
    [Fact]
    public void WhoeverSitsInACarIsTakenHomeToo()
    {
        using var stage = new QuestStage(Quest("Bread", $"{Reach(more: ", \"NextTask\": \"Ride\"")}, {Task("TeleportPlayerToPositionTaskNode", "\"m_TargetPositon\": [0, 0, -300]", "Ride")}"));
        stage.TakeAll();
        var quest = Runner.ActiveQwests[0];
        Riding.InstantEnterVehicle(HeroStage.Park<DrivableCar>(CityCars.Notary, x: 3), false);
        stage.Play.Advance(1);
        quest.MoveToTask(quest.currentTask.NextTask);
        stage.Play.Advance(1);
        Assert.Equal((false, -300), (Riding.inVehicle, (int)stage.Player.Transform.Position.Z));
    }

    /// <summary>She has only begun to speak. And an evening elsewhere doesn't turn the clock back.</summary>
    [Fact]
    public void WhoeverLeavesIsCalledAgainAndFindsTheHourThatHeLeft()
    {
        using var play = PlaySession.Open("Game", isNewcomer: true);
        for (int visit = 0; visit < 2; visit++)
        {
            play.AdvanceUntil(static () => DialogManager.IsSpeaking, atMost: 5);
            if (visit > 0) break;
            play.Find<Daylight>().Hour = 20;
            play.Advance(0.1f);
            play.World.Scenes.Load("MainGarage");
            play.AdvanceUntil(() => play.World.Scenes.Active.Name == "MainGarage", atMost: 20);
            play.World.Scenes.Load("Game");
            play.AdvanceUntil(() => play.World.Scenes.Active.Name == "Game", atMost: 20);
        }
        Assert.InRange(play.Find<Daylight>().Hour, 20, 21);
    }

    /// <summary>Not even at the edge, on the bench beside him.</summary>
    [Theory, InlineData(-1.9f), InlineData(1.9f)]
    public void NoStrangerIsInThePictureOfATalk(float aside)
    {
        using var stage = new QuestStage(QuestStage.Quest("Call", QuestStage.Task("ReachPointTaskNode"), """ "StartDialog": "call", """), ["call"],
            things: static () => [HeroStage.NoStreets()]);
        var stranger = PoolManager.Instance.GetFromPool<BaseNPC>(CityPeople.TemplateOf("Student"), QuestStage.Line + new Vector3(aside, 0, 0), Quaternion.Identity);
        stranger.ChangeController(NPCControllerType.Simple);
        stage.Stand(QuestStage.Line);
        stage.Play.AdvanceUntil(static () => DialogManager.IsSpeaking, atMost: 5);
        stage.Play.Advance(0.2f);
        Assert.False(stranger.Object.Get<MovingModel>().IsOn);
    }

    /// <summary>Nothing stands in its ring, whichever way he comes, and one foot in it is enough.</summary>
    [Theory, InlineData(0), InlineData(90), InlineData(180), InlineData(270)]
    public void WhoeverWalksIntoTheRingHasTheLetter(float side)
    {
        const float foot = 0.3f;                // metres
        using var play = PlaySession.Open("Game", seed: 5);
        play.Advance(seconds: 1);
        var runner = GameEventManager.Instance;
        var way = Vector3.Transform(Vector3.UnitZ, Rotations.About(Vector3.UnitY, side));
        float ring = play.World.Find("The Line")!.FindBelow<QuestLight>()!.Radius;
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(runner.questnewStartpoint!.Transform.Position + way * (ring + foot));
        play.AdvanceUntil(() => runner.ActiveQwests.Count > 0, atMost: 3);
    }

    [Fact]
    public void WhoeverFliesOverTheRingDoesntHaveTheLetter()
    {
        using var play = PlaySession.Open("Game", seed: 5);
        play.Advance(seconds: 1);
        var runner = GameEventManager.Instance;
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(runner.questnewStartpoint!.Transform.Position + Vector3.UnitY * 4.5f);
        play.Advance(seconds: 0.1f);
        Assert.Empty(runner.ActiveQwests);
    }

    [Fact]
    public void WhoeverLeavesInTheMiddleReadsWhatBeginsAnew()
    {
        using var play = PlaySession.Open("Game", seed: 5);
        play.Advance(seconds: 1);
        var runner = GameEventManager.Instance;
        runner.StartQwest(runner.availableQwests[0]);
        UIGame.Instance.ExitInMenu();
        Assert.Contains(runner.ActiveQwests[0].QwestTitle, UniversalYesNoPanel.Instance.MessageText.Value, StringComparison.Ordinal);
    }

    /// <summary>It lay in the air above the car, and he drove off the wrong way.</summary>
    [Theory, InlineData(150, true), InlineData(-150, false)]
    public void TheArrowIsBentForWhoeverHasToTurnRound(float north, bool isAhead)
    {
        using var stage = new QuestStage("");
        var runner = GameEventManager.Instance;
        runner.MarkedQwest = new([new ReachPointTask { Target = stage.Play.World.Add(new SceneObject("Goal", new Vector3(3, 0, north))).Transform }]);
        runner.RefreshQwestArrow();
        PlayerInteractionsManager.Instance.InstantEnterVehicle(HeroStage.Park<DrivableCar>(CityCars.Notary, x: 3), false);
        CameraManager.Instance.CutTo(Quaternion.Identity);
        stage.Play.Advance(1);
        Assert.Equal((isAhead, !isAhead), (runner.Arrow!.Ahead!.IsActive, runner.Arrow.Back!.IsActive));
    }
}
