/*
 * Plays short sessions of the game to check how goals count, keep and pay, together with rewards,
 * the news card and shop offers. A goal test puts its goals on a HeroStage, sends events through
 * News, advances the clock and reads achiveParams or the purse in PlayerInfoManager. Tests that
 * span several days hand one MemoryFile to a new stage and a new goal on each turn of a loop, so
 * progress has to come back from the file. The stage of one day is disposed before that of the
 * next is built.
 */
using static SuicideAchievment.DethType;

namespace Game.Tests;

public sealed class AchievementTests
{
    /// <summary>
    /// One object shared by the goals that Named prepares, so a test that wants another reward
    /// assigns a new one instead of changing its fields. Expected sums such as 4000 + 1000 = 5000
    /// rest on these amounts.
    /// </summary>
    static readonly UniversalReward pay = new() { MoneyReward = 1000, ExperienceReward = 200 };

    /// <summary>
    /// Looked up on each use, so events reach the manager that is current after a new stage has
    /// been built; a cached value could belong to an earlier one.
    /// </summary>
    static IEvent News => GameEventManager.Instance.Event;

    /// <summary>
    /// Two goals of one type come out with the same name, so a test that holds both has to rename
    /// one.
    /// </summary>
    static T Named<T>(T goal) where T : Achievement
    {
        (goal.achievementName, goal.Rewards) = (typeof(T).Name, pay);
        return goal;
    }

    [Fact]
    public void ProgressOutlivesACrashAndPaysOnceUntilANewGame()
    {
        var file = new MemoryFile();
        int[] expected = [1, 2, 3, 3, 0];
        // Days 0, 1 and 2 each bring one new kind of death, so the counter goes 1, 2, 3 although
        // Drowing comes every day, and the third pays. Day 3 repeats deaths and must pay nothing
        // more. Day 4 follows the wipe and sends none, so it sees the counter at 0 and the list of
        // needed deaths whole.
        for (int day = 0; day < expected.Length; day++)
        {
            var deaths = Named(new SuicideAchievment { deathYouNeed = [Drowing, Falling, Shooting] });
            using var stage = new HeroStage(store: file, goals: [deaths]);
            stage.Play.Advance(0.1f);
            if (day == 4) Assert.Equal([Drowing, Falling, Shooting], deaths.deathYouNeed);
            else
                foreach (var death in (SuicideAchievment.DethType[])[Drowing, day == 1 ? Falling : Drowing, day == 2 ? Shooting : None])
                    News.PlayerDeadEvent(death);
            var progress = deaths.achiveParams;
            Assert.Equal((expected[day], 3, day is 2 or 3), (progress.achiveCounter, progress.achiveTarget, progress.isDone));
            Assert.Equal(day is 2 or 3 ? 0 : 1, AchievmentCount.GetCount());       // on the badge
            Assert.Equal(day >= 2 ? 1000 : 0, PlayerInfoManager.Money);        // the purse is both games'
            Assert.Equal(day is 2 or 3 ? 200 : 0, PlayerInfoManager.Experience);
            // Wiped after the checks of day 3, so day 4 shows the difference: progress and
            // experience are back at 0, while the 1000 money stays.
            if (day == 3) BaseProfile.ClearBaseProfileWithoutSystemSettings();
            stage.Play.Advance(0.1f);       // and nobody says goodbye
        }
    }

    [Fact]
    public void OnlyWhatHeDoesToOthersCounts()
    {
        var kills = Named(new KillAchievement());
        using var stage = new HeroStage(goals: [kills]);
        var (hero, somebody, car) = (stage.Player, new BaseStatusNPC(), new VehicleStatus());
        // Five deaths, of which the first alone counts: the others have no killer, a killer other
        // than the hero, a vehicle as victim, or the hero himself.
        foreach (var (victim, killer) in ((HitEntity, HitEntity?)[])[(somebody, hero), (somebody, null), (somebody, somebody), (car, hero),
            (hero, hero)])
            News.NpcKilledEvent(default, default, victim, killer);
        Assert.Equal(1, kills.achiveParams.achiveCounter);
    }

    [Fact]
    public void TaxiRidesAddUp()
    {
        var file = new MemoryFile();
        var (taxi, van) = (Drivable(VehicleList.Taxi), Drivable(VehicleList.Van));
        for (int day = 0; day < 3; day++)
        {
            var rides = Named(new TaxiDriverAchievement());
            using var stage = new HeroStage(store: file, goals: [rides]);
            // Five seconds in a van must add nothing, or the first day would end above 200.
            News.GetIntoVehicleEvent(van);
            stage.Play.Advance(5);
            News.GetOutVehicleEvent(van);
            News.GetIntoVehicleEvent(taxi);
            // Takes most of the ride off at once. With the two seconds that follow it makes 199.5,
            // which is counted as 200 when he gets out.
            rides.timeLeft -= 197.5f;
            stage.Play.Advance(2);
            // On the last day the goal has to be done while he still sits in the taxi, within one
            // more second, and getting out must not push the counter past 600.
            if (day == 2) stage.Play.AdvanceUntil(() => rides.achiveParams.isDone, atMost: 1);
            News.GetOutVehicleEvent(taxi);
            Assert.Equal((day + 1) * 200, rides.achiveParams.achiveCounter);
            stage.Play.Advance(0.1f);
        }
    }

    /// <summary>Somebody had taken ten kinds of vehicle, and read 5/10.</summary>
    [Fact]
    public void TheListSaysWhatIsStillMissing()
    {
        var thief = Named(new CarThiefAchievement { carsYouNeed = [VehicleList.Taxi, VehicleList.Van, VehicleList.Police], TitleOf = static model => $"the {model}" });
        using var stage = new HeroStage(goals: [thief]);
        // The van is struck off and the Spider, which is not on the list, changes nothing. What
        // remains keeps the order of carsYouNeed and is worded by TitleOf.
        foreach (var model in (VehicleList[])[VehicleList.Van, VehicleList.Spider]) News.GetIntoVehicleEvent(Drivable(model));
        Assert.Equal("the Taxi, the Police", thief.Missing);
    }

    /// <summary>
    /// The name in the prefab is all that is set, and it is enough for the taxi and thief goals to
    /// tell the models apart.
    /// </summary>
    static DrivableVehicle Drivable(VehicleList model) => new DrivableCar { VehicleSpecificPrefab = new() { Name = model } };

    /// <summary>What a goal pays may bring the same event again, to the same goal.</summary>
    [Fact]
    public void ARewardThatReachesItsOwnGoalIsPaidOnce()
    {
        var (first, second) = (Named(new Levels()), Named(new Levels()));
        second.achievementName = "Second";
        second.Rewards = new() { MoneyReward = 7, RewardInGems = true };
        first.Rewards = new() { ExperienceReward = 1500 };
        using var stage = new HeroStage(goals: [first, second]);
        // Level 1 completes both goals. The 1500 experience of the first lifts him to level 2,
        // which sends the event again while that payment is still under way. A second payment to
        // the other goal would show as 14 gems.
        News.GetLevelEvent(1);
        Assert.Equal((2, 7), (PlayerInfoManager.Level, PlayerInfoManager.Gems));
    }

    /// <summary>
    /// Completes at any level and keeps no guard of its own, so being paid once depends on
    /// Achievement.
    /// </summary>
    sealed class Levels : Achievement
    {
        public override void GetLevelEvent(int level) => AchievComplite();
    }

    [Fact]
    public void VipEarnsMoreMoneyButNotMoreGemsAndAKnownWeaponBringsRounds()
    {
        using var stage = new HeroStage();
        PlayerInfoManager.VipLevel = 2;
        new UniversalReward { MoneyReward = 100, ExperienceReward = 100 }.GiveReward();
        new UniversalReward { MoneyReward = 100, RewardInGems = true }.GiveReward();
        // At VIP level 2, 100 money becomes 120 and 100 experience becomes 140, but 100 paid in
        // gems stays 100.
        Assert.Equal((120, 100, 140), (PlayerInfoManager.Money, PlayerInfoManager.Gems, PlayerInfoManager.Experience));

        int gun = Arms.NumberOf(Guns.TownCrier);
        var rounds = AmmoManager.Instance!.GetContainer(AmmoTypes.cal12)!;
        var reward = new UniversalReward { ItemRewardID = gun };
        reward.GiveReward();
        // Taken after the first reward, which hands over the gun, so the difference is what the
        // second one brings: one stack of rounds, with the gun still owned once.
        int before = rounds.AmmoCount;
        reward.GiveReward();
        Assert.Equal((1, before + rounds.PerStackAmount), (ShopManager.Instance!.GetBIValue(gun, inGems: false), rounds.AmmoCount));
        // An ID that belongs to no item counts as no reward.
        Assert.False(new UniversalReward { ItemRewardID = 123456 }.IsHaveReward());
    }

    [Fact]
    public void NewsWaitsForThePlayerAndLeavesTheGameAsItWas()
    {
        using var stage = new HeroStage(things: static () => [.. CitySounds.Build()]);
        var (play, view) = (stage.Play, UIGame.Instance.achievmentUI!);
        // A reward with nothing in it opens no card, so the clock keeps running.
        view.Show("", "Nothing", new());
        Assert.Equal(1, play.Clock.Scale);

        PlayerInfoManager.VipLevel = 5;
        view.FillReward(new() { MoneyReward = 200, RewardInGems = true });
        var amounts = new List<BonusInfoPrimitive>();
        // The card is not open here, so its rows are found only because inactive ones are
        // included.
        view.m_RewardContent.Object.FindAllBelow(amounts, alsoInactive: true);
        Assert.Equal(["210"], amounts.Select(static row => row.m_Label!.Value));
        view.Show("", "First", pay);
        view.Show("", "Second", pay);
        // The card still needs the pause, so the clock has to stay at 0. The newest card lies on
        // top: Second is read first, then First, and closing the last one lets time run again.
        GameplayUtils.ResumeGame();                     // some other panel closes
        play.Advance(0.6f);
        Assert.Equal(("Second", 0), (view.m_AchieveName.Value, play.Clock.Scale));
        play.Tap(Key.Enter);
        play.Advance(0.6f);
        Assert.Equal(("First", 0), (view.m_AchieveName.Value, play.Clock.Scale));
        play.Tap(Key.Escape);
        Assert.Equal((false, 1), (view.m_ViewPanel.IsShown, play.Clock.Scale));

        play.Advance(5);
        // This time the game stood still before the card came, so confirming it must leave the
        // clock at 0.
        UIGame.Instance.Pause();
        view.Show("", "In the shop", pay);
        Assert.Contains(play.FindAll<SoundSource>(), static source => source is { IsPlaying: true, IsFlat: true, Volume: > 0 });
        view.Confirm();
        Assert.Equal(0, play.Clock.Scale);
    }

    /// <summary>It is told at the edge, one after the other, and opens for whoever asks.</summary>
    [Fact]
    public void WhatHeIsKnownForStopsNobody()
    {
        using var stage = new HeroStage();
        var (play, view) = (stage.Play, UIGame.Instance.achievmentUI!);
        foreach (string name in (string[])["First", "Second", "Third"]) view.Announce("", name, pay);
        // After eight seconds the first announcement can still be opened with Y, and time has not
        // stopped for it. Twelve more seconds after it is closed, the second has gone by and Y
        // opens the third.
        play.Advance(8);
        Assert.Equal(1, play.Clock.Scale);
        play.Tap(Key.Y);
        play.Advance(0.5f);
        Assert.Equal(("First", 0), (view.m_AchieveName.Value, play.Clock.Scale));
        play.Tap(Key.Enter);
        play.Advance(12);                               // nobody asks about the second
        play.Tap(Key.Y);
        Assert.Equal(("Third", 0), (view.m_AchieveName.Value, play.Clock.Scale));
    }

    [Theory]
    [InlineData(true, false, 1000, 300)]
    [InlineData(true, true, 100, 15_000)]
    [InlineData(false, true, 100, 60_000)]
    public void AnOfferIsPaidInMoneyAndOnlyOnce(bool isVehicle, bool inGems, int worth, int price)
    {
        var item = new GameItem { ID = 9001, ShopVariables = new() { price = worth, gemPrice = inGems } };
        var starter = new StartSpontaiousQuest { rewardItemCar = isVehicle ? item : null, rewardItemWeapon = isVehicle ? null : item };
        using var stage = new HeroStage(things: () => [new("Offer") { item, starter }]);
        ItemsManager.Instance.AddItem(item);
        var offer = new BuyItemReward { rewardIsACarNotAWeapon = isVehicle };
        offer.SetPrice();
        // One short of the price must buy nothing. With twice the price the second call could be
        // paid for as well, so a purse that still holds one price proves that it took nothing.
        PlayerInfoManager.Money = price - 1;
        offer.BuyItem();
        Assert.False(ShopManager.Instance!.BoughtAlredy(item));
        PlayerInfoManager.Money = price * 2;
        offer.BuyItem();
        offer.BuyItem();
        Assert.Equal((true, price), (ShopManager.Instance.BoughtAlredy(item), PlayerInfoManager.Money));
    }

    /// <summary>Found by somebody who played before there was a reward for it.</summary>
    [Fact]
    public void ASetThatIsCompleteAlreadyIsPaidAtTheNextStart()
    {
        var file = new MemoryFile();
        for (int day = 0; day < 3; day++)
        {
            var set = Named(new GetQorvinCollectionAchievement());
            // Day 0 has no such goal while he collects the set at 50 and 80. Day 1 brings the goal
            // and pays 1000 for what was found before, and day 2 must not pay again.
            using var stage = new HeroStage(store: file, goals: day == 0 ? [] : [set], things: TreasureTests.Hidden);
            stage.Play.Advance(0.3f);
            if (day == 0)
                foreach (float x in (float[])[50, 80])
                {
                    stage.Hero.Transform.Position = new(x, 0, 0);
                    stage.Play.Advance(0.2f);
                }
            Assert.Equal(day == 0 ? 4000 : 5000, PlayerInfoManager.Money);
        }
    }
}
