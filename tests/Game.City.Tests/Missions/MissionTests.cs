/*
 * Plays the missions from hatch to reward: windows, fights, defeats, payment, the machines'
 * behaviour and the file that describes them. Most tests call Open for a fresh session, then
 * Enter, or MissionPlayer.GoTo and a key, to get into the arena. From there they either let
 * MissionPlayer fight or call Kill to skip the fight. After a victory ReadOn closes the card, the
 * mission becomes inactive, and HearOut ends the talk that follows; that order matters, because
 * the card pauses the game. The static properties read the managers at each use, so they follow a
 * new boss or a reloaded scene.
 */
using Game.Mission.Boss;

namespace Game.Tests;

/// <summary>The four old machines, and what may go wrong on the way to them.</summary>
public sealed class MissionTests(ITestOutputHelper output)
{
    const int Rounds = 201;                             // for his pistol

    static MissionManager Missions => MissionServices.Manager;
    static MissionManagerVariables Known => Missions.m_Variables;
    static Player Hero => PlayerManager.Instance.Player;

    /// <summary>
    /// The fixed seed makes runs comparable. An error logged while the town loads fails the test
    /// here, before it can be mistaken for a fault of the mission. A store is passed only by tests
    /// that look at what is saved.
    /// </summary>
    static PlaySession Open(ISaveFile? store = null)
    {
        var play = PlaySession.Open("Game", seed: 5, store);
        play.Advance(1);
        Assert.DoesNotContain(play.Log, static line => line.Level == LogLevel.Error);
        return play;
    }

    static void TakeInHand(PlaySession play, int slot)
    {
        // The wait lets him finish changing weapons before the next key.
        PlayerManager.Instance.WeaponController.ChooseSlot(slot);
        play.Advance(0.4f);
    }

    /// <summary>Into the arena, and on until the machine is awake.</summary>
    static MissionPlayer Enter(PlaySession play, int mission)
    {
        var player = new MissionPlayer(play);
        player.GoTo(mission);
        // One Enter is enough as long as the window has no second question;
        // WhoBringsTooFewRoundsIsAskedOnceMore shows the case that needs two.
        play.Tap(Key.Enter);
        play.AdvanceUntil(static () => Missions.State() == MissionState.Playing, atMost: 6);
        return player;
    }

    /// <summary>
    /// Lets it die by the hero's hand at once, whatever health it has left, so that the victory
    /// runs as after a real fight.
    /// </summary>
    static void Kill() => Known.m_CurrentBoss!.m_HitEntity.Die(Hero);

    /// <summary>
    /// Counts by the beginning of the scene's name. None may be left after a mission, and a mission
    /// begun anew may not leave two.
    /// </summary>
    static int CountArenas(PlaySession play)
    {
        int count = 0;
        foreach (var scene in play.World.Scenes.Loaded)
            if (scene.Name.StartsWith("Arena", StringComparison.Ordinal)) count++;
        return count;
    }

    /// <summary>
    /// The arenas share one middle, so this holds for each of them and fails everywhere in town.
    /// </summary>
    static bool IsInArena => Vector3.Distance(Hero.Transform.Position, Arenas.Middle) < 50;

    /// <summary>They looked for him at the hall's own place, over the sea.</summary>
    [Fact]
    public void ThePoliceLooksForHimAtTheHatch()
    {
        using var play = Open();
        var player = new MissionPlayer(play);
        // Traffic has to be awake first, as it is what keeps the place where he was lost.
        play.AdvanceUntil(static () => TrafficManager.Instance.Awaked, atMost: 12);
        player.GoTo(0);
        // Three stars' worth of bad relations and a crime, so that he is wanted when he goes down.
        FactionsManager.Instance.ChangePlayerRelations(Faction.Police, -3 * PlayerRelations.OneStarWeight);
        FactionsManager.Instance.CommitedACrime();
        play.Tap(Key.Enter);
        play.AdvanceUntil(static () => IsInArena, atMost: 6);
        play.Advance(3);
        // Within ten metres of the hatch, although by now he stands in the arena.
        Assert.InRange(Vector3.Distance(TrafficManager.Instance.LostAt!.Value, Known.m_Missions[0].startPointTrigger.Transform.Position), 0, 10);
    }

    /// <summary>Each blow turns the view to whom it meets, and this one hangs high above him.</summary>
    [Fact]
    public void WhoStrikesTheUmbrellaDoesNotLookAtTheCeiling()
    {
        using var play = Open();
        Enter(play, 3);
        var machine = Known.m_CurrentBoss!.Transform;
        for (int blow = 0; blow < 20; blow++)
        {
            // Health and place are restored before each blow, because the machine is awake, walks
            // about and hits back. He keeps his own height, since the machine's position may lie
            // at another.
            Hero.Health.Set(Hero.Health.Max);
            Hero.Transform.Position = (machine.Position - machine.Forward * 4) with { Y = Hero.Transform.Position.Y };
            play.Tap(Key.MouseLeft);
            play.Advance(0.4f);
        }
        // The height of a unit vector is the sine of its pitch: from about 9 degrees down to 6
        // degrees up.
        Assert.InRange(CameraManager.Instance.CorvaneCamera!.Transform.Forward.Y, -0.15f, 0.1f);
    }

    /// <summary>
    /// One wants to see which blow comes, also from below its cloth. It opens where it is in the way and stays solid everywhere else; as a whole it turned to
    /// glass before whoever struck it.
    /// </summary>
    [Theory]
    [InlineData(3, 0.3f, -1.6f)]
    [InlineData(3, 0.5f, -2.5f)]
    [InlineData(3, 0, 4)]
    [InlineData(1, 0.5f, -2)]
    [InlineData(1, 0, 1.8f)]
    public void AMachineNeverTurnsToGlass(int mission, float aside, float ahead)
    {
        using var play = Open();
        Enter(play, mission);
        var (machine, middle) = (Known.m_CurrentBoss!.Transform, Arenas.Middle with { Y = Hero.Transform.Position.Y });
        // Both are put back at every step, since the machine would walk off by itself. The eye
        // looks along positive Z from behind him, so a positive ahead puts the machine before him
        // and a negative one at his back, between him and the eye.
        for (int step = 0; step < 50; step++)
        {
            Hero.Health.Set(Hero.Health.Max);
            (Hero.Transform.Position, machine.Position) = (middle, new(middle.X + aside, machine.Position.Y, middle.Z + ahead));
            CameraManager.Instance.CutTo(Quaternion.Identity);
            play.Advance(Clock.StepLength);
        }
        // Opacity belongs to the model as a whole, so it has to stay 1 while the opening is made
        // only around him.
        Assert.True(machine.Object.Get<MovingModel>() is { OpensAround: true, Opacity: 1 });
        Assert.DoesNotContain(play.World.FindAll<EdgeSign>(), static sign => sign.Alpha == 1);
    }

    /// <summary>He stood inside its cloth until he was let go.</summary>
    [Fact]
    public void ABeatenUmbrellaComesDownOnNobody()
    {
        const float cloth = 3;                          // metres from its middle
        using var play = Open();
        Enter(play, 3);
        var machine = Known.m_CurrentBoss!.Transform;
        // One and a half metres before its middle, well under the cloth.
        Hero.Transform.Position = (machine.Position + machine.Forward * 1.5f) with { Y = Hero.Transform.Position.Y };
        Kill();
        play.Advance(1.5f);
        // He has to be pushed out from under it, but no more than a metre beyond its edge.
        Assert.InRange((Hero.Transform.Position - machine.Position).Level.Length(), cloth, cloth + 1);
    }

    /// <summary>Two hundred, it said, and he has less. He may know what he does.</summary>
    [Theory, InlineData(0), InlineData(1), InlineData(2), InlineData(3)]
    public void WhoBringsTooFewRoundsIsAskedOnceMore(int mission)
    {
        using var play = Open();
        PlayerInfoManager.Money = 2000;
        // Only the gun, and no packs, so that he has fewer rounds than the window asks for.
        Buy(play, Arms.NumberOf(Guns.Gull9));
        TakeInHand(play, 2);
        new MissionPlayer(play).GoTo(mission);
        play.Advance(0.5f);
        play.Tap(Key.Enter);
        play.Advance(1);
        // The first Enter only brings the second question: the game is still paused and no fight
        // has begun.
        Assert.NotEqual(MissionState.Playing, Missions.State());
        Assert.True(GameplayUtils.OnPause);
        play.Tap(Key.Enter);
        play.AdvanceUntil(static () => Missions.State() == MissionState.Playing, atMost: 8);
    }

    // ---- the whole way ---------------------------------------------------------------------------------------------------

    /// <summary>He finds a bat, and buys his first gun for what the first two machines pay.</summary>
    [Fact]
    public void SomebodyFinishesEveryMissionOfAnEmptySave()
    {
        // The store starts empty, so whatever he owns later he has found or earned in this run.
        var store = new MemoryFile();
        using var play = Open(store);
        var square = CityObjects.Map.Landmark("Drift Square");
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(square.Foot - 3 * square.Along);        // somebody left one there
        // He walks over nothing and presses nothing: standing there is enough, and the bat then
        // counts as bought.
        play.AdvanceUntil(static () => ShopManager.Instance!.BoughtAlredy(ItemsManager.Instance.GetItem(Arms.NumberOf(Blades.Bat))!), atMost: 8);
        for (int mission = 0; mission < Missions.m_MissionsConfigs.Count; mission++)
        {
            // The first two missions are fought with the bat in slot 1. Before the third he buys
            // the pistol, and ten packs before each of the last two; Buy fails if the earlier pay
            // doesn't cover that.
            if (mission == 2) Buy(play, Arms.NumberOf(Guns.Gull9));
            if (mission >= 2) Buy(play, [.. Enumerable.Repeat(Rounds, 10)]);
            TakeInHand(play, mission < 2 ? 1 : 2);
            var player = new MissionPlayer(play);
            player.GoTo(mission);
            play.Tap(Key.Enter);
            // Fight itself waits until the machine is awake, so nothing needs to be awaited after
            // the key.
            float time = player.Fight();
            output.WriteLine($"{Known.m_CurrentMission!.Title}: {time:0} s, {Hero.Health.Current:0} health left");
            Assert.False(Hero.Dead, Known.m_CurrentMission.Title);
            Assert.InRange(time, 75, 130);                  // who goes in with a bat risks more, and needs no longer than with a pistol
            // First the card, which holds the game, then the way back up, then the talk. The next
            // round could not reach its hatch while one of these was still open.
            ReadOn(play);
            play.AdvanceUntil(static () => Missions.MissionInactive(), atMost: 20);
            Assert.False(IsInArena);
            // The victory has to be in the store under the mission's id, and not only in memory.
            Assert.Equal(1, play.Store.GetInt(Known.m_CurrentMission.missionId));
            HearOut(play);
            Hero.Health.Set(Hero.Health.Max);           // some minutes in the sun
        }
        Assert.Equal(0, CountArenas(play));
    }

    /// <summary>Two circles with the cheapest shotgun, and it lay there. Now its gusts meet whoever only goes on; who sees their rings gets away.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void OnlyWhoSeesItsBlowsBeatsTheUmbrella(bool sees)
    {
        using var play = Open();
        // Gun and ammunition are given directly instead of bought, as this is about the fight and
        // not about money.
        PlayerManager.Instance.WeaponController.EquipWeapon(HeroStage.ItemOf(Guns.Doorbell), 5, temporary: false);
        for (int packs = 0; packs < 12; packs++) AmmoManager.Instance!.AddAmmo(AmmoTypes.cal12);
        TakeInHand(play, 5);
        var player = new MissionPlayer(play) { SeesBlows = sees };
        player.GoTo(3);
        play.Tap(Key.Enter);
        play.Advance(1);
        // Only if a window is still open. Otherwise the key would go to the fight that has already
        // begun.
        if (GameplayUtils.OnPause) play.Tap(Key.Enter);             // too few rounds, it says
        player.Fight();
        // Fight returns when one of the two is dead, so if he lives the machine has fallen.
        // Whoever ignores the rings must lose.
        Assert.Equal(!sees, Hero.Dead);
    }

    /// <summary>He had it lying there before its first blow, and never took a step.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void ARobotHasToMoveToo(bool moves)
    {
        using var play = Open();
        var robot = HeroStage.BecomeRobot(play);
        var player = new MissionPlayer(play) { Moves = moves };
        player.GoTo(3);
        play.Tap(Key.Enter);
        play.AdvanceUntil(static () => Missions.State() == MissionState.Playing, atMost: 8);
        // It has to come before Fight, which remembers the slot in hand at its start and goes back
        // to it after each climb.
        TakeInHand(play, 2);
        player.Fight();
        // The one who stands still must die, the one who moves must not.
        Assert.Equal(!moves, robot.Dead);
    }

    /// <summary>What it was worth.</summary>
    static void ReadOn(PlaySession play)
    {
        // The pause is the sign that the card has come up; a key pressed earlier would miss it.
        play.AdvanceUntil(static () => GameplayUtils.OnPause, atMost: 10);
        play.Tap(Key.Enter);
    }

    /// <summary>Somebody above has a word for him.</summary>
    static void HearOut(PlaySession play)
    {
        // Waits for the voice before it presses Escape, which without a talk would open the menu
        // instead.
        play.AdvanceUntil(static () => DialogManager.IsSpeaking, atMost: 6);
        play.Tap(Key.Escape);
        play.Advance(0.5f);
    }

    /// <summary>
    /// Pays and receives as in the shop, but without its window. Money is checked before each
    /// thing, since the ones before it have already been paid: ten equal packs are ten checks and
    /// ten payments.
    /// </summary>
    static void Buy(PlaySession play, params ReadOnlySpan<int> things)
    {
        foreach (int thing in things)
        {
            var item = ItemsManager.Instance.GetItem(thing)!;
            Assert.True(ShopManager.Instance!.EnoughMoneyToBuyItem(item));
            PlayerInfoManager.Money -= ShopManager.PriceOf(item);
            ShopManager.Instance.Give(item, onBuy: true);
        }
        play.Advance(0.5f);
    }

    // ---- windows ---------------------------------------------------------------------------------------------------------

    [Fact]
    public void WhoeverSaysLaterIsAskedAgainWhenHeComesBack()
    {
        using var play = Open();
        var player = new MissionPlayer(play);
        player.GoTo(0);
        // Escape means later, and it closes the window.
        play.Tap(Key.Escape);
        Assert.False(GameplayUtils.OnPause);
        play.Advance(3);
        Assert.False(GameplayUtils.OnPause);            // he still stands there
        var hatch = Known.m_Missions[0].startPointTrigger;
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(hatch.Transform.Position + new Vector3(0, 0.3f, -9));
        // Only leaving the hatch makes it ready to ask again, so he is taken nine metres away and
        // the test waits until the trigger has let go of him.
        play.AdvanceUntil(() => !hatch.triggered, atMost: 3);
        player.GoTo(0);
        Assert.True(GameplayUtils.OnPause);
    }

    /// <summary>Both answer to the same key.</summary>
    [Fact]
    public void AHatchComesBeforeTheCarThatStandsOnIt()
    {
        using var play = Open();
        var place = Known.m_Missions[0].startPointTrigger.Transform.Position + Vector3.UnitY * 0.2f;
        PoolManager.Instance.GetFromPool(Fleet.TemplateOf(CityCars.PoliceCar), place, Quaternion.Identity);
        // Beside the car and still within the hatch, so that the key could mean either.
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(place + new Vector3(2.6f, 0.1f, 0));
        play.Advance(1.5f);
        play.Tap(Key.E);
        Assert.True(GameplayUtils.OnPause);
        play.Tap(Key.Escape);                           // later
        play.Advance(1);
        // Having said later, he gets the car with the same key.
        play.Tap(Key.E);
        play.AdvanceUntil(static () => PlayerInteractionsManager.Instance.inVehicle, atMost: 6);
    }

    /// <summary>
    /// The hatch asks whoever stops on it. Whoever only passes triggers it without a window, and
    /// whoever stands near its edge may ask by key.
    /// </summary>
    [Fact]
    public void WhoeverRunsAcrossAHatchIsntHeldUp()
    {
        using var play = Open();
        var hatch = Known.m_Missions[0].startPointTrigger;
        // Pressed before he is put there, so that he never stands still on the hatch.
        play.Hold(Key.W);
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(hatch.Transform.Position + new Vector3(0, 0.3f, 0));
        play.AdvanceUntil(() => hatch.triggered, atMost: 4);
        play.AdvanceUntil(() => !hatch.triggered, atMost: 6);
        Assert.False(GameplayUtils.OnPause);
        play.Release(Key.W);
        // Three metres from its middle he may stand as long as he likes without being asked.
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(hatch.Transform.Position + new Vector3(3, 0.3f, 0));
        play.Advance(1.5f);
        Assert.False(GameplayUtils.OnPause);
        play.Tap(Key.E);                                // what he reads there
        Assert.True(GameplayUtils.OnPause);
    }

    /// <summary>
    /// Follows the clock after a victory: money at the moment of death, gems about a second later,
    /// then the card. Once it is read he still stands in the arena for a moment, then he is above
    /// while the mission is in transition, and at last it is inactive and its scene is gone.
    /// </summary>
    [Fact]
    public void RewardsComeOneAfterTheOtherAndTheArenaGoes()
    {
        using var play = Open();
        Enter(play, 0);
        Assert.True(IsInArena);
        var (money, gems) = (PlayerInfoManager.Money, PlayerInfoManager.Gems);
        Kill();
        // The gems are compared too, to show that they have not come yet.
        Assert.Equal((money + 2400, gems), (PlayerInfoManager.Money, PlayerInfoManager.Gems));
        play.Advance(1.1f);
        Assert.Equal(gems + 4, PlayerInfoManager.Gems);
        ReadOn(play);
        Assert.True(IsInArena);
        play.Advance(1.5f);
        Assert.False(IsInArena);
        Assert.Equal(MissionState.TimedTransition, Missions.State());
        play.Advance(3);
        Assert.True(Missions.MissionInactive());
        Assert.Equal(0, CountArenas(play));
    }

    /// <summary>The map shows streets, and there are none.</summary>
    [Fact]
    public void WhileAMachineStandsHisBarsTakeThePlaceOfTheMap()
    {
        using var play = Open();
        var map = play.World.Find("UI/Canvas/Game/MiniMap")!.Get<RooftopRedline.Engine.Ui.Element>();
        var bars = play.World.Find("UI/Canvas/Game")!.FindBelow<HeroDisplay>()!.Body;
        Enter(play, 0);
        play.Advance(2);
        // The map is invisible, and the bars begin at the height where it began.
        Assert.Equal((0, map.ScreenRect.Top), (map.Alpha, bars.ScreenRect.Top));
        Kill();
        ReadOn(play);
        play.AdvanceUntil(static () => Missions.MissionInactive(), atMost: 15);
        HearOut(play);
        play.Advance(1);
        // Both are back: the map is fully visible, and the bars begin above it again.
        Assert.True(map.Alpha == 1 && bars.ScreenRect.Top < map.ScreenRect.Y);
    }

    /// <summary>The card waits until it has been read, people wait above, and the rain is out as his goal has promised.</summary>
    [Fact]
    public void TheTownHearsOfAVictory()
    {
        using var play = Open();
        // Measured before the mission, as the weather it is compared with comes afterwards.
        float sun = play.World.Graphics.Sky.Sun.Length();
        Enter(play, 3);
        Kill();
        play.AdvanceUntil(static () => GameplayUtils.OnPause, atMost: 10);
        // Far longer than anybody needs to read, and the card must still be there.
        play.Advance(20);                               // it left by itself after four seconds
        Assert.True(play.Find<MissionWon>().IsActive);
        play.Tap(Key.Enter);
        play.AdvanceUntil(static () => Missions.MissionInactive(), atMost: 10);
        HearOut(play);
        Assert.InRange(play.Find<Bystanders>().Gatherings[0].People.Count, 3, 5);
        play.Advance(8);
        // Rain takes at least two fifths of the sun's light away.
        Assert.InRange(play.World.Graphics.Sky.Sun.Length(), 0, sun * 0.6f);
    }

    /// <summary>He wakes in the hospital, sees how far he came before he can run into the road, and may go down again at once.</summary>
    [Fact]
    public void ADefeatMayBeAnsweredAtOnce()
    {
        using var play = Open();
        Enter(play, 0);
        // Some damage first, so that the page after the defeat has progress to show.
        Known.m_CurrentBoss!.m_HitEntity.OnHit(DamageType.MeleeHit, Hero, 600, default, default, 0);
        Hero.Die();
        play.AdvanceUntil(static () => !Hero.Dead, atMost: 10);
        Assert.False(Known.m_CurrentBoss.IsActive);     // it doesn't strike at him in the hospital
        var bed = Hero.Transform.Position;
        string typed = "";
        // He pushes forward from the moment he wakes. The place is compared below, and he may not
        // have moved half a metre before the page comes.
        play.Hold(Key.W);
        // The condition also collects the text at every step, so that even a message that came and
        // went again is noticed.
        play.AdvanceUntil(() =>
        {
            typed += PlayerDieManager.Instance!.Links!.DeadMessageText.Value;
            return GameplayUtils.OnPause;
        }, atMost: 25);
        play.Release(Key.W);
        Assert.Equal("", typed);                        // how it went stands on the page below; it came, went and came again
        Assert.InRange(Vector3.Distance(bed, Hero.Transform.Position), 0, 0.5f);
        Assert.True(Missions.State() is MissionState.End);
        play.Tap(Key.Enter);                            // again, and nobody asks twice
        Assert.False(GameplayUtils.OnPause);
        // Real time, because it is about how long the player himself has to wait: at most a
        // second.
        double pressed = play.Clock.RealTime;
        play.AdvanceUntil(static () => IsInArena, atMost: 2);
        Assert.InRange(play.Clock.RealTime - pressed, 0, 1);
        // A new machine with its full health, not the one he had already damaged.
        Assert.Equal(1, Known.m_CurrentBoss!.GetHpStatus());
        play.AdvanceUntil(static () => Missions.State() == MissionState.Playing, atMost: 6);
    }

    /// <summary>
    /// During a fight the menu offers the way out instead of the shop, and outside it is the other
    /// way round. Leaving is no defeat: he lives, no page comes, and the mission is inactive again.
    /// </summary>
    [Fact]
    public void WhoeverHasHadEnoughWalksOut()
    {
        using var play = Open();
        Enter(play, 0);
        play.AdvanceUntil(static () => Missions.State() == MissionState.Playing, atMost: 8);
        play.Tap(Key.Escape);
        play.Advance(0.5f);
        Assert.Null(play.World.Find("UI/Canvas/Pause/MenuSheet/Menu/Shop"));
        play.Click("UI/Canvas/Pause/MenuSheet/Menu/Leave the fight");
        // One second, so he doesn't have to sit through a transition.
        play.AdvanceUntil(() => !IsInArena, atMost: 1);
        Assert.Null(play.World.Find<BossBar>());
        play.Advance(2);                                // and nobody says that he has lost
        Assert.True(Missions.MissionInactive() && !IsInArena && !Hero.Dead && !GameplayUtils.OnPause);
        play.Tap(Key.Escape);
        play.Advance(0.5f);
        Assert.Null(play.World.Find("UI/Canvas/Pause/MenuSheet/Menu/Leave the fight"));
        Assert.NotNull(play.World.Find("UI/Canvas/Pause/MenuSheet/Menu/Shop"));
    }

    // ---- what could go wrong ---------------------------------------------------------------------------------------------

    [Fact]
    public void WhoeverDiesAfterTheMachineHasWon()
    {
        using var play = Open();
        Enter(play, 1);
        int money = PlayerInfoManager.Money;
        // The machine dies first, and that decides: the mission is won although he falls in the
        // same moment.
        Kill();
        Hero.Die();
        // The victory card comes even while he lies dead, and has to be read before the rest goes
        // on.
        ReadOn(play);
        play.AdvanceUntil(static () => Missions.MissionInactive(), atMost: 25);
        play.AdvanceUntil(static () => !Hero.Dead, atMost: 25);
        HearOut(play);
        play.Advance(8);
        Assert.False(GameplayUtils.OnPause);            // nobody tells him that he has lost
        Assert.True(PlayerInfoManager.Money > money);
        // Once, although a victory and a death were both dealt with.
        Assert.Equal(1, Known.m_CurrentMission!.CompleteCount);
    }

    /// <summary>
    /// Gems are paid a little after the victory, as RewardsComeOneAfterTheOtherAndTheArenaGoes
    /// shows. Here he is gone before that, by closing the game or by going to the menu, and must
    /// find them when he returns.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ThePayOfWhoeverLeavesTooEarlyIsKept(bool closesTheGame)
    {
        var store = new MemoryFile();
        using var play = PlaySession.Open("Game", seed: 5, store);
        play.Advance(1);
        Enter(play, 3);
        int gems = PlayerInfoManager.Gems;
        Kill();
        // No time passes between the victory and this, so the gems can't have been paid yet in the
        // ordinary way.
        if (closesTheGame) play.Restart();
        else
        {
            // Through the pause menu and its question to the garage, and from there back to town.
            play.Tap(Key.Escape);
            play.Advance(0.5f);
            UIGame.Instance.ExitInMenu();
            UniversalYesNoPanel.Instance.YesClick();
            play.AdvanceUntil(() => play.World.Scenes.Active.Name == "MainGarage", atMost: 5);
            play.World.Scenes.Load("Game");
            play.AdvanceUntil(() => play.World.Scenes.Active.Name == "Game", atMost: 20);
        }
        play.Advance(1);
        // Exactly eight: neither lost nor paid twice.
        Assert.Equal(gems + 8, PlayerInfoManager.Gems);
        Assert.Equal(1, Known.m_Missions[3].mission.CompleteCount);
        Assert.True(Missions.MissionInactive());
    }

    /// <summary>Another hatch doesn't count meanwhile, and who confirms once more begins anew in a fresh arena.</summary>
    [Fact]
    public void AMissionThatRunsIsTheOneThatCounts()
    {
        using var play = Open();
        Enter(play, 0);
        // As if he had stepped on the third hatch in the middle of the first fight. The current
        // mission must stay the same and no window may open.
        Missions.PlayerStartMissionTriggerHandler(2);
        Assert.Equal("MissionNannyClank", Known.m_CurrentMission!.missionId);
        Assert.False(GameEventManager.Instance.StartSpontaiousQuestMethod());       // nobody calls him now,
        Assert.Equal("Not in the middle of a fight", InteractivePanelContainer.WhyNotThere());      // and nobody fetches him home
        Assert.False(GameplayUtils.OnPause);
        var first = Known.m_CurrentBoss;
        // Confirming during a fight starts the same mission again, so the machine has to be
        // another object while there is still only one arena.
        Missions.UserConfirmMission();
        play.Advance(0.5f);
        Assert.NotSame(first, Known.m_CurrentBoss);
        Assert.Equal(1, CountArenas(play));
        Assert.DoesNotContain(play.Log, static line => line.Level == LogLevel.Error);
        play.Advance(4);
        Assert.Equal(MissionState.Playing, Missions.State());
    }

    // ---- the machines ----------------------------------------------------------------------------------------------------

    [Fact]
    public void EveryKindOfWeaponHurts()
    {
        using var play = Open();
        Enter(play, 0);
        BeginnerKit.Give();
        Hero.Immortal = true;
        var boss = Known.m_CurrentBoss!;
        boss.m_StateController.aiActive = false;
        boss.m_StateController.m_Movment.SetActiveAgent(false);
        // Each attack is compared with the health just before it, so earlier damage doesn't
        // matter. The machine stands still and never strikes, hence a loss can only come from the
        // attack, within the time given.
        void Check(string what, System.Action use, float lasts = 2)
        {
            float before = boss.m_HitEntity.Health.Current;
            use();
            play.Advance(lasts);
            Assert.True(boss.m_HitEntity.Health.Current < before, what);
        }
        // On the negative Z side of the machine: unturned he faces it, and turned by 180 degrees
        // he has his back to it.
        void Stand(float away, float turned = 0)
        {
            PlayerInteractionsManager.Instance.TeleportPlayerToPosition(boss.Transform.Position + new Vector3(0, 0.1f, -away),
                Rotations.About(Vector3.UnitY, turned));
            play.Advance(0.6f);
        }
        void Use(int slot)
        {
            PlayerManager.Instance.WeaponController.ChooseSlot(slot);
            play.Advance(0.6f);
            play.Hold(Key.MouseLeft);
            play.Advance(0.8f);
            play.Release(Key.MouseLeft);
        }

        // Blows need him within reach, so the order goes from near to far: 1.9 metres for fists,
        // bat and kick, then 7 for the guns.
        Stand(1.9f);
        Check("fists", () => Use(0));
        Check("bat", () => Use(1));
        Check("kick", () => play.Tap(Key.F));
        Stand(1.9f, turned: 180);
        // His back is to the machine, so the blow has to find it behind him.
        Check("bat, when it has run behind him", () => Use(1));
        Stand(7);
        Check("pistol", () => Use(2));
        Check("rifle", () => Use(3));
        Check("launcher", () => Use(4), lasts: 3);
        // Four metres behind it as he sees it, so that it is the blast that reaches it and not a
        // direct hit.
        Check("blast", () => PoolManager.Instance.GetFromPool<Game.Effects.Explosion>(Blasts.Candle,
            boss.Transform.Position + Vector3.UnitZ * 4, Quaternion.Identity).Init(Hero));
        // Fire burns over time, so it gets longer than a blow.
        Check("fire", () => PoolManager.Instance.GetFromPool<DamageOverTimeArea>(Fires.Wax, boss.Transform.Position, Quaternion.Identity)
            .Activate(), lasts: 4);
    }

    /// <summary>Half of his bullets used to stay in painted clouds.</summary>
    [Fact]
    public void SceneryStopsNoBullet()
    {
        using var play = Open();
        Enter(play, 1);
        var boss = Known.m_CurrentBoss!;
        var scenery = play.FindAll<Flimsy>()[0].Transform.Position;
        var chest = boss.Transform.Position + new Vector3(0, 1.5f, 0);
        var way = (chest - scenery).Level.Normalized;
        // The shot starts two metres on the far side of the scenery and goes level through it at
        // chest height. If the boards stopped it, the machine would not be what it hits.
        var shot = TargetManager.Instance!.ShootFromAt(Hero, (scenery - way * 2) with { Y = chest.Y }, way, 60);
        Assert.Same(boss.m_HitEntity, shot.HitEntity);
    }

    /// <summary>Painted boards hide neither him, whom one sees from as far as ever, nor the machine.</summary>
    [Fact]
    public void SceneryFadesBeforeTheEye()
    {
        using var play = Open();
        Enter(play, 1);
        Known.m_CurrentBoss!.m_StateController.aiActive = false;
        Hero.Immortal = true;
        foreach (var boards in play.FindAll<Flimsy>())
        {
            var (look, inwards) = (boards.Object.Get<MovingModel>(), (Arenas.Middle - boards.Transform.Position).Level.Normalized);
            var turn = Rotations.About(Vector3.UnitY, Angles.Heading(inwards));
            // With his back 1.3 metres from the boards they stand between him and the eye and must
            // fade.
            PlayerInteractionsManager.Instance.TeleportPlayerToPosition(boards.Transform.Position + inwards * 1.3f, turn);
            play.Advance(1.5f);
            Assert.InRange(look.Opacity, 0, 0.2f);
            // The eye keeps its distance; it must not be pushed towards him by boards that only
            // look solid.
            Assert.InRange(Vector3.Distance(CameraManager.Instance.CorvaneCamera!.Transform.Position, Hero.Transform.Position), 3, 8);
            // Ten metres into the hall they are in nobody's way and must be solid again.
            PlayerInteractionsManager.Instance.TeleportPlayerToPosition(boards.Transform.Position + inwards * 10, turn);
            play.Advance(1);
            Assert.InRange(look.Opacity, 0.95f, 1);
            // Now he stands 1.8 metres behind them, looking through them into the hall.
            PlayerInteractionsManager.Instance.TeleportPlayerToPosition(boards.Transform.Position - inwards * 1.8f, turn);
            play.Advance(1.5f);             // now they would hide the machine
            Assert.InRange(look.Opacity, 0, 0.2f);
        }
    }

    /// <summary>It flies 30 metres to where he stood.</summary>
    [Theory]
    [InlineData(0, 97, true)]                           // a metre before him it feels him
    [InlineData(6, 99, false)]
    public void ARocketDoesntFollow(float aside, int steps, bool hurts)
    {
        using var play = Open();
        Enter(play, 0);
        var boss = Known.m_CurrentBoss!;
        boss.m_StateController.aiActive = false;
        // Without regeneration the health at the end shows exactly what the rocket took: 300 of
        // 1000.
        Hero.Health.Setup(1000, 1000);
        Hero.Health.RegenPerSecond = 0;
        // Put together by hand with its own model and explosion, so that it can start straight
        // above him without the machine firing it.
        var rocket = new RocketShot { m_Model = new("Model"), m_Explotion = new("Explosion", isOn: false) };
        play.World.Add(new SceneObject("Rocket", Hero.Transform.Position + new Vector3(0, 30, 0)) { rocket, rocket.m_Model, rocket.m_Explotion });
        rocket.Init(1, boss);
        // Only after Init, which fixes the goal at the place where he stood. Six metres aside he
        // is out of its reach.
        if (aside > 0) PlayerInteractionsManager.Instance.TeleportPlayerToPosition(Hero.Transform.Position + new Vector3(aside, 0.05f, 0));
        double began = play.Clock.GameTime;
        play.AdvanceUntil(() => !rocket.active, atMost: 3);
        // Near him it goes off two steps sooner, after 97 instead of 99, because it feels him
        // before it gets to the ground.
        Assert.Equal(steps * Clock.StepLength, play.Clock.GameTime - began, tolerance: 0.03);
        Assert.True(rocket.m_Explotion.IsOn && !rocket.m_Model.IsOn);
        Assert.Equal(hurts ? 700 : 1000, Hero.Health.Current, tolerance: 1f);
    }

    // ---- the file --------------------------------------------------------------------------------------------------------

    [Theory]
    [InlineData("\"Tuck\": {\"Type\": \"SmashShot\"", "\"Tuck\": {\"Type\": \"SmashShoot\"", "SmashShoot", "MissionNannyClank")]
    [InlineData("\"trueState\": \"Listen\"", "\"trueState\": \"Lisen\"", "Lisen", "MissionOldMole")]
    [InlineData("\"sceneName\": \"ArenaStage\"", "\"sceneName\": \"ArenaStag\"", "ArenaStag", "MissionTheOrganist")]
    [InlineData("\"indexWeapon\": 2, \"stopMove\"", "\"indexWeapon\": 3, \"stopMove\"", "no weapon 3", "MissionTheOrganist")]
    public void ASlipOfThePenIsNamedAndKeepsOnlyItsMissionAway(string right, string wrong, string named, string mission)
    {
        // An empty scene is enough, as only the assets are read.
        using var play = PlaySession.Open(static () => [new("Nothing")]);
        string text = play.World.Assets.Get<string>("Story/missions");
        int place = text.IndexOf(right, StringComparison.Ordinal), line = text[..place].Count(static letter => letter == '\n') + 1;
        var faults = new List<string>();
        // Only the first occurrence is replaced, in memory; the reader then gets the whole text
        // with this one slip in it.
        var book = new MissionReader(faults.Add).Read(text[..place] + wrong + text[(place + right.Length)..]);
        Assert.Contains(named, faults[0]);
        Assert.StartsWith($"assets/Story/missions.json, line {line}:", faults[0]);
        // The spoilt mission is missing and the other three are still there.
        Assert.Null(book.Missions.GetDefinition(mission));
        Assert.Equal(3, book.Missions.Count);
    }
}
