/*
 * Plays calls, talks and job offers against a running game, and checks when they may begin, what
 * ends them and what they leave behind. Most tests build a small job with QuestStage, while those
 * that need the real streets, jobs or scenes open the whole city through PlaySession. A talk goes
 * in through DialogManager, may be held back while the hero is busy, then speaks until it is paged
 * through or left; an offer goes in through Runner.Asks with the action that a yes sets off. Game
 * time passes in the calls that advance the play, so the order of key presses, assertions and
 * advances is part of what is tested.
 */
using RooftopRedline.Engine.Ui;
using static Game.Tests.QuestStage;

namespace Game.Tests;

/// <summary>Who speaks to him, when, and what he answers.</summary>
public sealed class QuestCallTests
{
    /// <summary>He may have had his hands full.</summary>
    [Fact]
    public void WhoeverMissesACallGetsAnotherOne()
    {
        using var stage = new QuestStage(Quest("Errand", Reach()));
        // The action for a yes is empty, since nobody answers here. Only the offer and its running
        // out matter.
        Runner.Asks!(Runner.allQwests[0], static () => { });
        var calls = stage.Play.Find<QuestCalls>();
        // No key is pressed, so each offer has to come within 200 seconds and lapse by itself
        // within 20. After each one a line that starts with the job's name must be there to read.
        for (int call = 0; call < 2; call++)
        {
            stage.Play.AdvanceUntil(() => calls.Offered != null, atMost: 200);
            stage.Play.AdvanceUntil(() => calls.Offered == null, atMost: 20);
            Assert.Contains(Lines, static line => line.StartsWith("Errand:", StringComparison.Ordinal));
        }
        // Waits as long again as a call was given to come. A third one still open at the end of
        // that time would fail here.
        stage.Play.Advance(200);
        Assert.Null(calls.Offered);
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
        // Each round is a second of running and 0.9 seconds without the key, which is still too
        // short to count as standing still. With the second before the call he has been on his way
        // for about 12 seconds when the rounds end.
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
        // Those seconds are enough to reach a place 30 metres off and finish the job, but not one
        // at 300. So the short case shows that the call outlives the job during which it came.
        Assert.Equal(next > 100 ? "Letter" : "", Names(Runner.ActiveQwests));
        // Far from where he was called, the waiting call has to be dropped: the talk is then no
        // longer busy, where otherwise it would begin to speak.
        if (isCarriedOff) stage.Stand(new(0, 0, -200));
        stage.Play.Release(Key.W);
        stage.Play.AdvanceUntil(() => isCarriedOff ? !DialogManager.IsBusy : DialogManager.IsSpeaking, atMost: 2);
    }

    /// <summary>"Higher!" was shouted to somebody who had leapt higher before he had a foot on the ground to listen.</summary>
    [Theory, InlineData(20, true), InlineData(45, false)]
    public void NobodyIsSentWhereHeHasGoneByHimself(float way, bool isTold)
    {
        using var stage = new QuestStage(Quest("Applause", Reach(60)));
        stage.TakeAll();
        // Four metres up he has no ground under him, so the talk is held back instead of starting
        // at once. The second Stand lifts him again, and he is moved before he could listen.
        stage.Stand(new(0, 4, 0));
        DialogManager.Instance.StartDialog(new Dialog { SendsOn = true, Replics = [new() { Actor = "Pavo", Replica = "Higher!" }] });
        Assert.True(DialogManager.IsHoldingBack);
        // Of the 60 metres to the goal he has 40 left in the first case and is still told to go
        // on. In the second 15 are left, and the words are dropped unheard. The limit lies
        // somewhere between, and this test doesn't pin it down.
        stage.Stand(new(0, 4, way));
        stage.Play.AdvanceUntil(() => isTold ? DialogManager.IsSpeaking : !DialogManager.IsBusy, atMost: 4);
    }

    /// <summary>He had landed beside the ring, so the mark of "Answer the phone" led him away from where he only had to stand still.</summary>
    [Fact]
    public void WhoeverIsCalledIsLedNowhere()
    {
        using var stage = new QuestStage(Quest("Letter", $"{Reach(30, ", \"NextTask\": \"Answer\"")}, {Task("AnswerCallTask", "\"DialogData\": \"Count\"", "Answer")}"), ["Count"]);
        stage.TakeAll();
        stage.Play.Hold(Key.W);
        // Four metres before the place and with the key still down, he runs into it. The step
        // changes to the call while he moves, so there is a stretch in which he is called but
        // nobody speaks yet.
        stage.Player.Transform.Position = new(0, 0, 26);
        stage.Play.AdvanceUntil(static () => Runner.MarkedQwest!.currentTask is AnswerCallTask, atMost: 3);
        // The job is still the marked one, and only its place is gone. Whatever reads the place
        // must therefore bear null while a job is marked.
        Assert.Null(QuestGoal.Place);
        stage.Play.Release(Key.W);
        stage.Play.AdvanceUntil(static () => DialogManager.IsSpeaking, atMost: 4);
        // The beginning of the talk doesn't finish the step; its end does. As no step follows,
        // leaving the talk ends the job as well.
        Assert.NotNull(Runner.MarkedQwest);
        DialogManager.Instance.ExitFromDialog();
        stage.Play.AdvanceUntil(static () => Runner.MarkedQwest == null, atMost: 1);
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
        // Gives the talk up to ten seconds to begin, in steps of a tenth, so that the next press
        // falls right after her first word. In the held case the button stays down all the way
        // through.
        for (int i = 0; i < 100 && !DialogManager.IsSpeaking; i++) pad.Hold(isHeldFromBefore ? PadButtons.South : PadButtons.None, seconds: 0.1f);
        if (isHeldFromBefore) pad.Hold(PadButtons.South, seconds: 1);
        else pad.Press(PadButtons.South, 0.1f);
        pad.Rest(0.2f);
        // Neither a fresh press at the very beginning nor a button still down from before may turn
        // the page. After the further rest below, the same button must turn it, or the guard would
        // have locked him out for good.
        Assert.Equal(0, DialogManager.Instance.indexLeprica);
        pad.Rest(0.8f);
        pad.Press(PadButtons.South, 0.1f);
        Assert.Equal(1, DialogManager.Instance.indexLeprica);
    }

    /// <summary>The last call of a job comes where he has arrived, and a ring appears around him: that is no reason to stop him either.</summary>
    [Fact]
    public void TheLastCallWaitsUntilHeStops()
    {
        // Replace acts on every opening brace in the text, not only on the first one.
        string call = DialogText("Call", "Nothing broken?").Replace("{", "{\"CanWait\": true, ", StringComparison.Ordinal);
        using var stage = new QuestStage(Quest("Letter", $"{Reach(10, ", \"NextTask\": \"Last\"")}, {Task("ReachPointTaskNode", "\"PointPosition\": [0, 0, 10], \"AdditionalPointRadius\": 2", "Last")}"));
        stage.TakeAll();
        // Has to be set before he arrives, as the call belongs to the second step and is due when
        // that one begins.
        Runner.ActiveQwests[0].TasksList[1].DialogData = call;
        stage.Play.Hold(Key.W);
        stage.Play.AdvanceUntil(static () => DialogManager.IsHoldingBack, atMost: 5);
        stage.Play.Advance(2);
        Assert.True(DialogManager.IsHoldingBack);
        stage.Play.Release(Key.W);
        stage.Play.AdvanceUntil(static () => DialogManager.IsSpeaking, atMost: 2);
        // His way led on through the second ring while the call was waiting, and the job is still
        // open: being there didn't finish the step before he was spoken to.
        Assert.Equal("Letter", Names(Runner.ActiveQwests));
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
        // Counts instead of setting a flag, so that an action run twice would be noticed, too.
        Runner.Asks!(quest, () => began++);
        play.Advance(0.05f);
        Assert.False(GameplayUtils.OnPause);
        play.AdvanceUntil(() => play.FindAll<RooftopRedline.Engine.Ui.Text>().Exists(text => text.Value == quest.QwestTitle), atMost: 4);
        Assert.False(GameplayUtils.OnPause);            // it is only a line
        // Only this key turns the line into a question that stops the game. Until then he may play
        // on.
        play.Tap(Key.Y);
        Assert.True(GameplayUtils.OnPause);
        play.Advance(0.4f);
        // Without an answer the question has to close by itself within these 30 seconds, let the
        // game go on and leave the job untaken.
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
        // The price of 100 is in gems and is asked for as 15,000 in money, which makes 150 for
        // each. So 15,000 is just enough, and 14,999 is one short.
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
        // The sum is the same as at the start: Confirm closed the offer without buying, and the
        // reward of 1 isn't paid by merely showing the next window.
        Assert.Equal((false, true, money), (window.buyButton.IsShown, GameplayUtils.OnPause, PlayerInfoManager.Money));
    }

    /// <summary>
    /// Talks started together wait in a row, and one whose name is already in it isn't taken twice:
    /// of a, b and a only two are heard. The game stays paused from the first to the last.
    /// </summary>
    [Fact]
    public void PeopleSpeakOneAfterTheOtherWhileTheGameStandsStill()
    {
        using var stage = new QuestStage(Quest("Any", Reach()));
        var (play, talk, panels) = (stage.Play, DialogManager.Instance, UIGame.Instance.PanelManager);
        var display = panels.GetCurrentPanel();
        foreach (string name in (string[])["a", "b", "a"]) talk.StartDialog(DialogText(name, "Twenty letters long."));
        // A text that breaks off, one without lines and one whose only line is empty. None of them
        // may throw, or hold up those who wait.
        foreach (string slip in (string[])["{\"Replics\": [", "{\"DialogName\": \"none\", \"Replics\": null}", DialogText("empty", "")])
            talk.StartDialog(slip);
        foreach (string name in (string[])["a", "b"])
        {
            Assert.Equal((name, true), (talk.currentDialog!.DialogName, GameplayUtils.OnPause));
            play.Advance(16 / 60f);
            // The letters come one by one: after 16 pictures 17 or 18 of the 20 are there. The
            // first Continue therefore only completes the line, and it takes a second one to go
            // on.
            Assert.InRange(talk.DialogText.Value.Length, 17, 18);
            talk.Continue();
            play.Advance(2 / 60f);
            Assert.Equal("Twenty letters long.", talk.DialogText.Value);
            talk.Continue();
            play.Advance(2 / 60f);
        }
        Assert.Equal((null, false, display), (talk.currentDialog, GameplayUtils.OnPause, panels.GetCurrentPanel()));
    }

    /// <summary>She has only begun to speak. And an evening elsewhere doesn't turn the clock back.</summary>
    [Fact]
    public void WhoeverLeavesIsCalledAgainAndFindsTheHourThatHeLeft()
    {
        using var play = PlaySession.Open("Game", isNewcomer: true);
        for (int visit = 0; visit < 2; visit++)
        {
            play.AdvanceUntil(static () => DialogManager.IsSpeaking, atMost: 5);
            // The second visit ends as soon as she speaks again, so the hour is read in the city
            // and not in the garage.
            if (visit > 0) break;
            play.Find<Daylight>().Hour = 20;
            play.Advance(0.1f);
            play.World.Scenes.Load("MainGarage");
            play.AdvanceUntil(() => play.World.Scenes.Active.Name == "MainGarage", atMost: 20);
            play.World.Scenes.Load("Game");
            play.AdvanceUntil(() => play.World.Scenes.Active.Name == "Game", atMost: 20);
        }
        // The clock is looked up anew, because the scene has been loaded again. The hour of leeway
        // is for the time that passes meanwhile.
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
        // Only the model is switched off. The stranger himself is still there.
        Assert.False(stranger.Object.Get<MovingModel>().IsOn);
    }

    /// <summary>
    /// Whoever goes to the menu with a job under way is asked first, and the question names that
    /// job. The title is read from the running job, so it doesn't matter which one is first in the
    /// list.
    /// </summary>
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

    /// <summary>Through the telescope on the spire he saw the market square without its market.</summary>
    [Fact]
    public void WhatHeSeesFromAfarIsThereAndGoesAgain()
    {
        using var play = PlaySession.Open("Game");
        play.Advance(1);
        var (sectors, square, far) = (SectorManager.Instance, PlayerInteractionsManager.Instance.GetPlayerPosition(), new Vector3(400, 12, 400));
        Assert.False(sectors.IsInActiveSector(far));
        // The first three numbers are where the eye stands, the last three what it looks at. The
        // second point lies in a sector that was asleep a moment ago and has to wake for the talk.
        DialogManager.Instance.StartDialog(new Dialog { Sees = [360, 60, 360, far.X, far.Y, far.Z], Replics = [new() { Actor = "Teo", Replica = "The quarry." }] });
        play.AdvanceUntil(() => DialogManager.IsSpeaking, atMost: 3);
        play.Advance(0.2f);
        Assert.True(sectors.IsInActiveSector(far) && sectors.IsInActiveSector(square));
        DialogManager.Instance.ExitFromDialog();
        play.Advance(3);
        // The far sector goes back to sleep within three seconds of the end, while the one around
        // him must stay awake throughout.
        Assert.True(!sectors.IsInActiveSector(far) && sectors.IsInActiveSector(square));
    }

    /// <summary>Only whoever stood was taken out of a picture of something else, and a swimmer's head hung in it.</summary>
    [Fact]
    public void WhoeverSwimsIsInNobodysPicture()
    {
        using var play = PlaySession.Open("Game");
        play.Advance(1);
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(new Vector3(-130, -0.4f, -440));
        play.Advance(2);
        var hero = PlayerManager.Instance.Player;
        Assert.True(hero.IsSwiming);
        // The eye is four metres behind him and looks at a point 30 metres ahead, so he is right
        // in the middle of the picture unless he is hidden.
        var (eye, boat) = (hero.Transform.Position + new Vector3(0, 1.5f, -4), hero.Transform.Position + new Vector3(0, 1, 30));
        DialogManager.Instance.StartDialog(new Dialog { Sees = [eye.X, eye.Y, eye.Z, boat.X, boat.Y, boat.Z], Replics = [new() { Actor = "Teo", Replica = "A boat." }] });
        play.AdvanceUntil(static () => DialogManager.IsSpeaking, atMost: 3);
        play.Advance(0.2f);
        Assert.False(IsSeen());
        DialogManager.Instance.ExitFromDialog();
        play.Advance(0.5f);
        Assert.True(IsSeen());

        // He consists of several models, and a single one left on counts as seen. The check during
        // the talk thus demands that all of them are off.
        bool IsSeen()
        {
            var parts = new List<MovingModel>();
            hero.Object.FindAllBelow(parts);
            return parts.Exists(static part => part.IsOn);
        }
    }

    /// <summary>What comes next was known a picture after the last word, and lay behind him.</summary>
    [Fact]
    public void TheViewTurnsToAGoalThatATalkLeadsTo()
    {
        using var play = PlaySession.Open("Game", seed: 5);
        play.Advance(1);
        var quest = QuestStage.Begin("TheBellThatLies");
        new StoryPlayer(play).Listen();
        quest.MoveToTask(quest.TasksList.First(static task => task.TaskText.StartsWith("Look into", StringComparison.Ordinal)));
        play.Advance(0.5f);
        new StoryPlayer(play).Listen();
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(new Vector3(-232.5f, 37.4f, 267.8f), Quaternion.Identity);
        play.Advance(0.5f);
        // Sets a known direction of view shortly before the step changes, so that the angle
        // measured at the end doesn't hang on where the camera happened to look.
        CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, 30));
        // The condition also acts: it leaves each talk as soon as it speaks, since the next step
        // only comes after the last word.
        play.AdvanceUntil(() =>
        {
            if (DialogManager.IsSpeaking) DialogManager.Instance.ExitFromDialog();
            return quest.currentTask.TaskText.StartsWith("Pico knows", StringComparison.Ordinal);
        }, atMost: 6);
        play.Advance(0.3f);
        var way = QuestGoal.Place!.Position - PlayerManager.Instance.Player.Transform.Position;
        // The turn needn't be exact. After 0.3 seconds the goal has to lie within 30 degrees to
        // either side of the view, measured level and from where he stands.
        Assert.InRange(Angles.Between(Angles.Heading(CameraManager.Instance.Ahead), Angles.Heading(way)), -30, 30);
    }
}
