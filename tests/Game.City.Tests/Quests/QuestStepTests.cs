/*
 * Plays short quests on the empty plain of `QuestStage` and checks at which moment the runner ends
 * a step, moves on to the next or keeps waiting. The usual path is to write the quest as JSON with
 * `Quest`, `Task` and `Reach`, build the stage, let `TakeAll` start what is offered, then move the
 * hero or tap keys and let time pass. Results are read from singletons such as `Runner`, so a
 * stage has to exist before they are asked. `Runner.MarkedQwest` is null once the only quest is
 * over. The tests of the ring of letters open the whole "Game" scene instead.
 */
using RooftopRedline.Engine.Ui;
using static Game.Tests.QuestStage;

namespace Game.Tests;

/// <summary>When a step counts as done.</summary>
public sealed class QuestStepTests
{
    /// <summary>What he has done by the time he reads of it is no news.</summary>
    [Fact]
    public void WhoIsQuickHearsOnlyOfHisLatestStep()
    {
        // Hides the imported `Reach`, since each step needs a text and a name of its own. The name
        // is the place and leads to the one 20 further on: "60" names "80" as next, and "80" names
        // none, which ends the chain.
        static string Reach(int place) => Task("ReachPointTask",
            $"\"TaskText\": \"To {place}\", \"PointPosition\": [{place}, 0, 0]" + (place < 80 ? $", \"NextTask\": \"{place + 20}\"" : ""), $"{place}");
        using var stage = new QuestStage(Quest("Run", $"{Reach(20)}, {Reach(40)}, {Reach(60)}, {Reach(80)}"));
        stage.TakeAll();
        // Stops at 60, so the step to 80 stays open. A round takes 0.2 seconds in `Stand` and 0.4
        // here, so three steps are done in under two seconds.
        for (int place = 20; place <= 60; place += 20)
        {
            stage.Stand(new(place, 0, 0));
            stage.Play.Advance(0.4f);
        }
        var card = new List<RooftopRedline.Engine.Ui.Text>();
        stage.Play.Find<QuestNews>().Object.FindAllBelow(card);
        // The step done last and the one that follows it. "To 20" and "To 40" must have left the
        // card, though they were done a moment ago.
        Assert.Equal(["To 60", "To 80"], card.Select(static text => text.Value));
    }

    /// <summary>Whoever found a weathercock on his way read neither.</summary>
    [Fact]
    public void ALongLineStandsBelowTheNextStep()
    {
        using var stage = new QuestStage(Quest("Run", $"{Task("ReachPointTask", "\"TaskText\": \"Applaud from the roof next door\", \"PointPosition\": [20, 0, 0], \"NextTask\": \"Step\"", "First")}, {Reach()}"));
        stage.TakeAll();
        stage.Stand(new(20, 0, 0));
        // Sent just after the step is done, so that the message and the card are on the screen
        // together.
        InGameLogManager.Instance.RegisterNewMessage(MessageType.Collect, "You have collected 3 / 12 of the golden weathercocks");
        stage.Play.AdvanceUntil(() => stage.Play.Find<QuestNews>().Covered != null, atMost: 2);
        stage.Play.Advance(1);
        var (news, line) = (stage.Play.Find<QuestNews>().Covered!.Value, stage.Play.Find<Messages>().ScreenRect);
        // The first half makes sure that the two share some width, or being lower would prove
        // nothing. The second wants the upper edge of the line under the lower edge of the card,
        // with Y counted upwards.
        Assert.True(line.X < news.Right && line.Top < news.Y, $"{line} {news}");
    }

    /// <summary>Or the next step, and whoever calls about it, would find him in the street behind the roof.</summary>
    [Fact]
    public void AStepCountsWhereHeStands()
    {
        using var stage = new QuestStage(Quest("Roof", Task("ReachPointTaskNode", "\"PointPosition\": [0, 0, -15]")));
        stage.TakeAll();
        // He comes to the ring through the air, 2.4 metres up, and has only a tenth of a second at
        // each place to fall.
        foreach (float z in (float[])[-8, -15])
        {
            stage.Player.Transform.Position = new(0, 2.4f, z);
            stage.Play.Advance(0.1f);
        }
        Assert.NotNull(Runner.MarkedQwest);
        // Once he has landed in the ring the step must end. No Assert follows, so the test relies
        // on `AdvanceUntil` to report a wait that runs out.
        stage.Play.AdvanceUntil(static () => Runner.MarkedQwest == null, atMost: 3);
    }

    /// <summary>The line took him to the house behind it, and he had to climb back to the ring.</summary>
    [Fact]
    public void ASwingCountsOnAnyHouseOfThatSide()
    {
        // The wall stands at z 61, sixteen metres behind the point at 45, so the rope can't end at
        // the point itself.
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
        // From here the point is only 8 metres away, where the test before this one starts 45
        // metres from it.
        stage.Stand(new(0, 0, 37));
        stage.Play.Advance(1);
        stage.Play.Tap(Key.R);
        // Proves that the rope was really thrown. Without this the open step at the end could just
        // mean that nothing had happened.
        stage.Play.AdvanceUntil(static () => PlayerManager.Instance.AnimationController.IsRopeFlying, atMost: 1);
        stage.Play.Advance(4);
        Assert.NotNull(Runner.MarkedQwest);
    }

    /// <summary>He had climbed into the belfry, came down to hear of it, and was sent to look into it from a roof.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void WhoeverHasBeenAtTheThingItselfNeedntLookAgain(bool hasBeen)
    {
        // Three places matter: the first step ends at z 10, the look is meant for z 90, and the
        // thing itself is at z -40, on the other side of him.
        using var stage = new QuestStage(Quest("Bell",
            $"{Reach(10, ", \"NextTask\": \"Look\"")}, {Task("LookAtTask", "\"PointPosition\": [0, 0, 90], \"Itself\": [0, 0, -40]", "Look")}"));
        stage.TakeAll();
        // The visit comes while the first step is still the current one, so it has to be
        // remembered until the look begins.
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
        // Read from the running task, so `TakeAll` must come first. He is kept 1.1 metres outside
        // the ring: with a reach of 2 he would be at x 3.1.
        float beside = Runner.ActiveQwests[0].currentTask is ReachPointTask { point: { } ring } ? ring.Reach + 1.1f : 0;
        // Whoever stops is put level with the ring. The other starts 7 metres short of it and runs
        // past at the same distance to the side.
        stage.Player.Transform.Position = new(beside, 0, stops ? -15 : -22);
        if (!stops) stage.Play.Hold(Key.W);
        stage.Play.Advance(2.5f);
        Assert.Equal(stops, Runner.MarkedQwest == null);
    }

    /// <summary>"That was joy", he said, and hung in the air before his first flight.</summary>
    [Fact]
    public void AThrowAtThePointCountsWhenTheFlightIsOver()
    {
        // The point is one metre from where he stands, so nearness alone would end the step before
        // he has flown at all.
        using var stage = new QuestStage(Quest("Swing", Task("SwingToPointTask", "\"PointPosition\": [0, 0, 1]")),
            things: static () => [HeroStage.Block(new(0, 0, 61), new(60, 40, 2))]);
        stage.TakeAll();
        var moves = PlayerManager.Instance.AnimationController;
        moves.useRope = true;
        stage.Play.Advance(1);
        stage.Play.Tap(Key.R);
        stage.Play.AdvanceUntil(static () => Runner.MarkedQwest == null, atMost: 6);
        // He must already hang on the wall at z 61 when the step ends, not still be on his way.
        Assert.True(moves.IsWallClimbing);
    }

    [Fact]
    public void ABrawlCountsPeopleAndEndsInPeace()
    {
        int lent = Arms.NumberOf(Blades.Baguette);
        using var stage = new QuestStage(Quest("Brawl", Task("MassacreTaskNode", $"\"WeaponItemID\": {lent}, \"RequiredVictimsCount\": 3")));
        // Read before the quest starts, because the brawl puts the lent weapon into this same
        // slot.
        var own = stage.Player.WeaponController.WeaponSet.GetFirstSlotOfType(WeaponSlotTypes.Melee)!.WeaponPrefab;
        stage.TakeAll();
        var task = (MassacreTask)Runner.MarkedQwest!.currentTask;
        Assert.False(Riding.InteractionsAllowed);
        // Spoils the relations on purpose, so that finding them at 0 afterwards shows that the end
        // of the brawl has mended them.
        FactionsManager.Instance.ChangePlayerRelations(Faction.Police, -5);
        void Fell(HitEntity victim) => EntityManager.Instance.PlayerKillEvent.Raise(victim);
        // Two people and two vehicles fall, and the count must say 2 of 3: vehicles don't add to
        // it. The third person below ends the brawl.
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
        // An event without listeners is null in C#, so this shows that the task has taken its
        // handler back when the city was left.
        Assert.Null(EntityManager.Instance.PlayerKillEvent);
    }

    /// <summary>The others begin meanwhile, and where a brawl comes later it says whom it takes.</summary>
    [Fact]
    public void ABrawlWaitsForTheHeroHimself()
    {
        string brawl = Task("MassacreTaskNode", $"\"WeaponItemID\": {Arms.NumberOf(Blades.Baguette)}");
        // One quest opens with the brawl, the other comes to it after a walk to z -10. The default
        // name "Step" is replaced there, or two steps of one quest would share it.
        using var stage = new QuestStage($"{Quest("Brawl", brawl)}, {Quest("Later", Reach(-10, ", \"NextTask\": \"Blows\"") + ", " + brawl.Replace("Step", "Blows"))}");
        PlayerManager.Instance.SwitchPlayer(StandIns.Grandmother);
        foreach (float z in (float[])[20, 0, 20, -10])
        {
            PlayerManager.Instance.Player.Transform.Position = new(0, 0, z);
            stage.Play.Advance(0.3f);
        }
        // The quest that opens with a brawl is still on offer, while "Later" has begun and now
        // waits at its own brawl with a hint.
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
        // An empty slot is written as 0, which is also what `GetValueOrDefault` returns below when
        // the loadout has no entry for it.
        int own = hasOwn ? Arms.NumberOf(Blades.Bat) : 0, lent = Arms.NumberOf(Blades.Baguette);
        // Shared by both stages: the second reads what the first has saved, as if the game had
        // been started again.
        var file = new MemoryFile();
        string brawl = Quest("Brawl", Task("MassacreTaskNode", $"\"WeaponItemID\": {lent}"));
        using (var stage = new QuestStage(brawl, store: file))
        {
            var weapons = stage.Player.WeaponController;
            if (!hasOwn) weapons.UnEquipWeapon(weapons.WeaponSet.FirstSlotOfType(WeaponSlotTypes.Melee));
            stage.TakeAll();
            Assert.Equal(Blades.Baguette, weapons.CurrentWeapon!.Object.Template);
            // Saves while the lent weapon is in his hand, the one moment at which it could get
            // into the file.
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
        // Adds a tenth to what he is paid: 155 and 15.5 make 170.5, of which 170 reach his purse.
        // It must be set before the task starts and pays.
        PlayerInfoManager.VipLevel = 1;
        int money = PlayerInfoManager.Money;
        stage.TakeAll();
        Assert.Contains("155 + 15.5 money", Lines);
        Assert.Equal(money + 170, PlayerInfoManager.Money);
        // Buying something else must leave the quest running.
        Runner.Event.BuyItemEvent(ItemsManager.Instance.GetItem(Abilities.Rope)!);
        Assert.Single(Runner.ActiveQwests);
        // Fails the quest and goes back to the line for it, to see that a new start doesn't pay
        // the advance again.
        Runner.QwestFailed(Runner.MarkedQwest!);
        stage.Stand(QuestStage.Line);
        stage.Play.Tap(Key.E);
        Assert.Equal(money + 170, PlayerInfoManager.Money);
        Runner.Event.BuyItemEvent(ItemsManager.Instance.GetItem(bat)!);
        Assert.Empty(Runner.ActiveQwests);
    }

    [Fact]
    public void WhoeverHasBoughtItBeforeIsPaidAllTheSame()
    {
        string buy = Task("BuyGameItemTaskNode", $"\"ItemID\": {Abilities.Rope}, \"AddMoneyBeforeStartTask\": 150, \"NextTask\": \"Step\"", "Buy");
        using var stage = new QuestStage(Quest("Eager", $"{buy}, {Reach()}"));
        int money = PlayerInfoManager.Money;
        stage.TakeAll();
        // The advance has been paid and the quest already stands at its second step, though no
        // purchase was reported. The type of the task tells which step it is.
        Assert.Equal((money + 150, "Step"), (PlayerInfoManager.Money, Runner.MarkedQwest!.currentTask is ReachPointTask ? "Step" : "Buy"));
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
        // Puts his middle 0.3 metres outside the light that is drawn, on the side that the angle
        // gives. With a radius of 2 he stands 2.3 metres from its centre, and no key is pressed.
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
        // Kept short, for he is falling: in a tenth of a second he loses about 5 centimetres of
        // his 4.5 metres, and with more time he would land in the ring.
        play.Advance(seconds: 0.1f);
        Assert.Empty(runner.ActiveQwests);
    }

    /// <summary>It lay in the air above the car, and he drove off the wrong way.</summary>
    [Theory, InlineData(150, true), InlineData(-150, false)]
    public void TheArrowIsBentForWhoeverHasToTurnRound(float north, bool isAhead)
    {
        using var stage = new QuestStage("");
        var runner = GameEventManager.Instance;
        runner.MarkedQwest = new([new ReachPointTask { Target = stage.Play.World.Add(new SceneObject("Goal", new Vector3(3, 0, north))).Transform }]);
        // The quest was marked by hand and not by the runner, so the arrow has to be told of it.
        runner.RefreshQwestArrow();
        PlayerInteractionsManager.Instance.InstantEnterVehicle(HeroStage.Park<DrivableCar>(CityCars.Notary, x: 3), false);
        // Turns the view north. Car and goal both have x 3, so the goal lies straight ahead at 150
        // and straight behind at -150.
        CameraManager.Instance.CutTo(Quaternion.Identity);
        stage.Play.Advance(1);
        Assert.Equal((isAhead, !isAhead), (runner.Arrow!.Ahead!.IsActive, runner.Arrow.Back!.IsActive));
    }
}
