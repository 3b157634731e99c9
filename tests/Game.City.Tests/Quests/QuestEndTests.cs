using RooftopRedline.Engine.Ui;
using static Game.Tests.QuestStage;

namespace Game.Tests;

public sealed class QuestEndTests
{
    /// <summary>He runs on to the next letter. What the last job paid used to come in the middle of the new one.</summary>
    [Fact]
    public void TheEndOfAJobIsSeenOnTheRunAndBeforeTheNextOneBegins()
    {
        using var stage = new QuestStage($"{Quest("First", Reach(70), "\"ShowQwestCompletePanel\": true,")}, {Quest("Second", Reach(300), "\"Follows\": \"First\",")}");
        stage.TakeAll();
        stage.Player.Transform.Position = new(0, 0, 60);
        stage.Play.Hold(Key.W);
        stage.Play.AdvanceUntil(static () => Runner.ActiveQwests.Count == 0, atMost: 5);
        stage.Play.AdvanceUntil(() => stage.Play.FindAll<DoneCard>().Any(), atMost: 2);
        Assert.False(GameplayUtils.OnPause);
        stage.Player.Transform.Position = QuestStage.Line - Vector3.UnitZ * 5;
        stage.Play.AdvanceUntil(static () => GameplayUtils.OnPause, atMost: 3);
        Assert.Equal(("", true), (Names(Runner.ActiveQwests), UIGame.Instance.questCompleteUI!.m_ViewPanel.IsShown));
        stage.Play.Advance(1);
        stage.Play.Tap(Key.Enter);
        stage.Play.Advance(0.2f);
        Assert.Equal("Second", Names(Runner.ActiveQwests));
    }

    /// <summary>It stood large over his flight from the police. Three quarters of a minute later a card stopped him to say it again.</summary>
    [Fact]
    public void WhatHeHasReadOnTheRunIsNotToldAgain()
    {
        using var stage = new QuestStage(Quest("First", Reach(70), "\"ShowQwestCompletePanel\": true,"));
        stage.TakeAll();
        FactionsManager.Instance.ChangePlayerRelations(Faction.Police, -PlayerRelations.OneStarWeight);
        stage.Player.Transform.Position = new(0, 0, 70);
        for (int seconds = 0; seconds < 12; seconds++, stage.Play.Advance(1)) FactionsManager.Instance.SeenByPolice();
        Assert.Empty(Runner.ActiveQwests);
        FactionsManager.Instance.ResetPoliceRelations();
        stage.Play.Advance(3);
        Assert.False(GameplayUtils.OnPause);
    }

    /// <summary>He has stopped soon after it. A second card came over the first one.</summary>
    [Fact]
    public void WhoeverStopsAfterTheRunIsToldOnce()
    {
        using var stage = new QuestStage(Quest("First", Reach(70), "\"ShowQwestCompletePanel\": true,"));
        stage.TakeAll();
        stage.Player.Transform.Position = new(0, 0, 60);
        stage.Play.Hold(Key.W);
        stage.Play.AdvanceUntil(() => stage.Play.FindAll<DoneCard>().Any(), atMost: 7);
        stage.Play.Advance(3);
        stage.Play.Release(Key.W);
        stage.Play.Advance(8);
        Assert.False(GameplayUtils.OnPause);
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
        Game.UI.BlackScreenShow.Cover("Sit still in the boat", from: new(72, 4, -447));
        play.Advance(0.5f);
        play.Find<JourneyMap>();
        var cover = play.World.Find("UI/Canvas/Cover")!;
        Assert.True(cover.IsActive);
        Assert.InRange(Vector3.Distance(place, PlayerManager.Instance.Player.Transform.Position), 0, 0.3f);      // nor does he run on into a road
        UIGame.Instance.Pause();
        play.Advance(0.5f);
        Assert.True(cover.IsActive);
        play.Advance(0.7f);
        Assert.False(cover.IsActive);
    }

    /// <summary>The night tram cost him five of his 47 seconds.</summary>
    [Fact]
    public void NoTimeRunsOutWhileHeIsCarriedOff()
    {
        using var stage = new QuestStage(Quest("Plugs", Reach(), "\"TimerValue\": 30,"));
        stage.TakeAll();
        stage.Play.Advance(0.5f);
        Game.UI.BlackScreenShow.Cover("Sit down slowly");
        stage.Play.Advance(0.1f);
        float left = QwestTimerManager.Instance.currentTimerValue;
        Assert.InRange(left, 25, 30);
        stage.Play.Advance(1.5f);
        Assert.Equal(left, QwestTimerManager.Instance.currentTimerValue);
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

    /// <summary>Nobody spoke to a robot while he was a car, nor took him along: he stood there until he had unfolded.</summary>
    [Theory, InlineData(1), InlineData(6)]
    public void SoIsARobotWhoIsACarOrWillBeOne(float folds)
    {
        using var stage = new QuestStage(Quest("Bread", $"{Reach(more: ", \"NextTask\": \"Ride\"")}, {Task("TeleportPlayerToPositionTaskNode", "\"m_TargetPositon\": [0, 0, -300]", "Ride")}"));
        stage.TakeAll();
        var (play, quest) = (stage.Play, Runner.ActiveQwests[0]);
        var robot = HeroStage.BecomeRobot(play);
        play.Tap(Key.T);
        play.Advance(folds);
        if (Riding.inVehicle)
        {
            DialogManager.Instance.StartDialog(new Dialog { Replics = [new() { Actor = "Rosalba", Replica = "You've put on weight." }] });
            play.AdvanceUntil(static () => DialogManager.IsSpeaking, atMost: 3);
            play.Tap(Key.Escape);
        }
        quest.MoveToTask(quest.currentTask.NextTask);
        play.Advance(2);
        Assert.Equal((false, -300, true), (Riding.inVehicle, (int)robot.Transform.Position.Z, robot.IsOn));
        play.Hold(Key.W);
        play.Advance(4);
        Assert.True(Vector3.Distance(robot.Transform.Position, new(0, 0, -300)) > 3);
    }
}
