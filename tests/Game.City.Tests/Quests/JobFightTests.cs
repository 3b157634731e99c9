using RooftopRedline.Engine.Navigation;
using static Game.Tests.QuestStage;

namespace Game.Tests;

/// <summary>Jobs that set the hero against somebody.</summary>
public sealed class JobFightTests
{
    /// <summary>By fists, or by what he is lent, in the middle of the town.</summary>
    [Fact]
    public void NobodyIsHuntedForWhatAnyJobAsks()
    {
        using var play = PlaySession.Open("Game", seed: 5);
        play.Advance(1);
        var (player, crimes) = (new StoryPlayer(play), new List<string>());
        foreach (var quest in Runner.allQwests.FindAll(static quest => quest.TasksList.Any(static task => task.IsFight)))
        {
            foreach (var other in Runner.ActiveQwests.ToArray()) Runner.QwestFailed(other);
            Runner.availableQwests.Add(quest);
            Runner.StartQwest(quest);
            player.Listen();
            quest.MoveToTask(Array.Find(quest.TasksList, static task => task.IsFight));
            FactionsManager.Instance.lastCrimeTime = 0;
            player.FinishStep(quest);
            play.Advance(2);
            if (FactionsManager.Instance.lastCrimeTime > 0) crimes.Add($"{quest.Name}: {FactionsManager.Instance.LastCrime}");
        }
        Assert.Empty(crimes);
    }

    /// <summary>He meets the first one on his way there, and the last one falls when he has been told to go on.</summary>
    [Fact]
    public void WhomAJobIsAboutMayFallBeforeAndAfterTheFight()
    {
        using var stage = Begin(count: 1);
        foreach (float z in (float[])[10, 0, -10])
        {
            Fell(stage, "VelvetRunner");
            Assert.Equal(0, FactionsManager.Instance.GetPlayerRelationsValue(Faction.Police));
            stage.Stand(new(0, 0, z));
        }
        Assert.Empty(Runner.ActiveQwests);
        stage.Play.Advance(4);
        Fell(stage, "VelvetRunner");
        Assert.Equal(-1, FactionsManager.Instance.GetPlayerRelationsValue(Faction.Police));
    }

    /// <summary>Deep under the quarry, but below somebody's feet.</summary>
    [Fact]
    public void NobodyIsHuntedForHisFightInAHall()
    {
        using var play = PlaySession.Open("Game");
        play.AdvanceUntil(static () => TrafficManager.Instance.Awaked, atMost: 12);
        Runner.IsOnMission = static () => true;
        PoolManager.Instance.GetFromPool<BaseNPC>(CityPeople.TemplateOf("Tourist"), PlayerInteractionsManager.Instance.GetPlayerPosition() + 3 * Vector3.UnitX, Quaternion.Identity);
        for (int shot = 0; shot < 20; shot++)
        {
            FactionsManager.Instance.Shoots(null);
            play.Advance(0.2f);
        }
        Assert.Equal(0, FactionsManager.Instance.GetPlayerRelationsValue(Faction.Police));
    }

    /// <summary>Fists take some seconds, and the next one stands at the corner.</summary>
    [Fact]
    public void TheFirstOfARowCountsUntilHeHasCaughtHisBreath()
    {
        using var stage = Begin(count: 2);
        float usual = ComboManager.Instance!.MaxTimeBetweenKills;
        Fell(stage, "VelvetRunner");
        stage.Stand(new(0, 0, 10));
        stage.Play.Advance(usual + 2);
        Assert.True(Runner.MarkedQwest!.currentTask.Progress is { Done: 1, All: 2, SecondsLeft: > 5 });
        Fell(stage, "VelvetRunner");
        Assert.IsNotType<ComboTask>(Runner.MarkedQwest.currentTask);
        Assert.Equal(usual, ComboManager.Instance.MaxTimeBetweenKills);
    }

    /// <summary>Three revolvers were too much for anybody: he walks up to them, strikes until they lie down, and takes what they drop.</summary>
    [Theory, InlineData("NightShift"), InlineData("TheKeepersLamp")]
    public void TheCheapestClubIsEnoughForArmedGuards(string name)
    {
        using var play = PlaySession.Open("Game", seed: 1);
        play.Advance(1);
        ShopManager.Instance!.Give(ItemsManager.Instance.GetItem(Arms.NumberOf(Blades.Baton))!, onBuy: false);
        var (hero, weapons) = (PlayerManager.Instance.Player, PlayerManager.Instance.WeaponController);
        weapons.ChooseSlot(weapons.WeaponSet.FirstSlotOfType(WeaponSlotTypes.Melee));
        var quest = QuestStage.Begin(name);
        var player = new StoryPlayer(play);
        player.Listen();
        player.FinishStep(quest);
        player.Listen();
        var fight = quest.currentTask;
        Assert.True(fight.IsFight);
        while (quest.currentTask == fight && !hero.IsDead)
        {
            var prey = play.FindAll<QuestPickUp>().FirstOrDefault()?.Transform ?? play.FindAll<BaseNPC>()
                .Where(static npc => npc.StatusNpc is { Faction: Faction.Mafia, IsDead: false }).Select(static npc => npc.Transform)
                .MinBy(npc => Vector3.Distance(npc.Position, hero.Transform.Position));
            if (prey != null) player.LookAt(prey.Position);
            if (prey?.Object.Find<BaseNPC>() != null && Vector3.Distance(prey.Position, hero.Transform.Position) < 1.7f)
            {
                play.Release(Key.W);
                play.Tap(Key.MouseLeft);
                play.Advance(0.3f);
            }
            else play.Hold(Key.W);
            play.Advance(1 / 30f);
        }
        Assert.False(hero.IsDead);
    }

    /// <summary>They threw his machine over, and the next one stood half a kilometre away.</summary>
    [Theory, InlineData("AFishTank", true), InlineData("DustAndIron", false)]
    public void NoRobotsComeToWhoeverIsSentForTheMachineAtTheQuarry(string name, bool come)
    {
        using var play = PlaySession.Open("Game", seed: 5);
        play.Advance(1);
        var quest = QuestStage.Begin(name);
        new StoryPlayer(play).Listen();
        Riding.TeleportPlayerToPosition(new Vector3(459, 31.6f, 395));
        play.Advance(2);
        Assert.Equal(come, FastSpawnArea.PlayerInArea);
        MissionServices.Manager.OnMissionEnded.Raise();
        play.Advance(2);
        Assert.False(FastSpawnArea.PlayerInArea);               // while people clap for him
    }

    /// <summary>Its captain wants a tank parked, and writes that nothing was damaged.</summary>
    [Fact]
    public void ThePoliceLooksAwayWhileHeDrivesForIt()
    {
        using var play = PlaySession.Open("Game", seed: 5);
        play.Advance(1);
        var quest = QuestStage.Begin("AFishTank");
        Assert.False(GameEventManager.IsFoe(Faction.Civilian));
        for (var player = new StoryPlayer(play); quest.currentTask is not VehiclePointTask;) player.FinishStep(quest);
        Assert.True(GameEventManager.IsFoe(Faction.Civilian));
    }

    /// <summary>The mark leapt to others behind him, who had just come back, whenever he had nearly reached those before him.</summary>
    [Fact]
    public void NobodyIsCalledBackFromThoseToWhomHeGoes()
    {
        using var play = PlaySession.Open("Game", seed: 5);
        play.Advance(1);
        var quest = QuestStage.Begin("NetsAndKnots");
        new StoryPlayer(play).Listen();
        PlayerManager.Instance.Player.Immortal = true;
        for (float x = -49; x < -30; x += 3)        // some stand 23 metres behind him, some 31 metres ahead
        {
            Riding.TeleportPlayerToPosition(new Vector3(x, 2.8f, -263), Rotations.About(Vector3.UnitY, 90));
            if (x == -49) quest.MoveToTask(Array.Find(quest.TasksList, static task => task is CollectItemsTask)!);
            play.Advance(1);
            Assert.True(quest.currentTask.Target!.Position.X > x, $"{x}: {quest.currentTask.Target.Position}");
        }
    }

    /// <summary>There, some of them in a row, and on.</summary>
    static QuestStage Begin(int count)
    {
        string row = Task("ComboTaskNode", $"\"WeaponDependent\": false, \"RequiredComboCount\": {count}, \"NextTask\": \"On\"", "Row");
        string on = Task("ReachPointTaskNode", "\"PointPosition\": [0, 0, -10]", "On");
        var stage = new QuestStage(Quest("Row", $"{Reach(10, ", \"NextTask\": \"Row\"")}, {row}, {on}"),
            things: static () => [new("Ways") { new NavigationSurface(AgentKind.People, 160) }, HeroStage.NoStreets()]);
        stage.TakeAll();
        return stage;
    }

    static void Fell(QuestStage stage, string who)
        => PoolManager.Instance.GetFromPool<BaseNPC>(CityPeople.TemplateOf(who), new(0, 0, 3), Quaternion.Identity).StatusNpc.Die(stage.Player);
}
