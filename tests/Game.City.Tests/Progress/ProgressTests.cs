/*
 * Checks how money, gems, experience, levels and upgrade points are counted, shared and stored.
 * Most tests run on the small scene from Open, which holds just the managers they need; the ones
 * about kills and skills play in the real city. Results are read through the static
 * PlayerInfoManager and, where storing matters, also straight from play.Store ("Cash") and
 * BaseProfile ("MoneyPlayerInfo"), because money lives in both places and has to agree.
 */
namespace Game.Tests;

public sealed class ProgressTests
{
    /// <summary>No city, but a scene of its name: only there are gains counted.</summary>
    static PlaySession Open()
    {
        var play = PlaySession.Open();
        // The scene is built here in code and loaded in place of the real one, so no city comes
        // with it.
        play.World.Scenes.Load(new Scene("Game",
            static () => [new("Wallet") { new PlayerInfoManager() }, new("Progress") { new LevelManager(), new GameEventManager() }]));
        // A loaded scene needs a step of time before its managers can be used.
        play.Advance(seconds: 0.1f);
        return play;
    }

    [Fact]
    public void WhatIsSpentIsGoneAfterACrash()
    {
        using var play = Open();
        PlayerInfoManager.Money = 5000;
        PlayerInfoManager.Money -= 10;
        // No time passes after the spending, so both places must have been written by the setter
        // itself: 5000 - 10 = 4990.
        Assert.Equal((4990, 4990), (play.Store.GetInt("Cash"), BaseProfile.ResolveValue("MoneyPlayerInfo", 0)));
    }

    /// <summary>Nobody has said goodbye, and it is less than what is stored at once.</summary>
    [Fact]
    public void WhatIsOnlyCountedIsStoredEveryFewSeconds()
    {
        using var play = Open();
        PlayerInfoManager.Experience = 700;
        // The 0 is the fallback given here: nothing has been written yet. 5.1 seconds later the
        // 700 is there without another change.
        Assert.Equal(0, BaseProfile.ResolveValue("ExperiencePlayerInfo", 0));
        play.Advance(5.1f);
        Assert.Equal(700, BaseProfile.ResolveValue("ExperiencePlayerInfo", 0));
    }

    /// <summary>The car game's sum counts, whatever the city remembers; the city's own only where there is no other.</summary>
    [Theory]
    [InlineData(6000, 6000)]
    [InlineData(0, 0)]
    [InlineData(-50, 0)]
    [InlineData(null, 1000)]
    [InlineData("6000", 1000)]
    public void BothGamesHaveOnePurse(object? cash, int money)
    {
        // The stores are filled inside the callback, before PlayerInfoManager exists, because it
        // takes its first sum from them.
        using var play = PlaySession.Open(() =>
        {
            var store = World.Current.Store;
            BaseProfile.StoreValue(1000, "MoneyPlayerInfo");
            // With null neither branch runs, so there is no "Cash" and the city's 1000 counts. A
            // text "6000" is no sum either and gives 1000 as well, while 0 is one and stays 0, and
            // -50 is raised to 0.
            if (cash is int sum) store.Set("Cash", sum);
            if (cash is string text) store.Set("Cash", text);
            return [new("Wallet") { new PlayerInfoManager() }];
        });
        var shown = new List<int>();
        PlayerInfoManager.Instance.AddOnValueChangedEvent(PlayerInfoType.Money, shown.Add);
        Assert.Equal((money, money), (PlayerInfoManager.Money, play.Store.GetInt("Cash")));
        // The store is changed behind the manager's back. Its next change has to take that in
        // first, so the listener hears two values: from 6000 it is 6500, then 6300.
        play.Store.Set("Cash", money + 500);            // won on the road
        PlayerInfoManager.Money -= 200;
        Assert.Equal([money + 500, money + 300], shown);
        Assert.Equal(money + 300, play.Store.GetInt("Cash"));
    }

    /// <summary>
    /// At the highest VIP level 100 of money becomes 150 and 100 of experience becomes 200.
    /// </summary>
    [Theory]
    [InlineData(PlayerInfoType.Money, 100, 150)]
    [InlineData(PlayerInfoType.Experience, 100, 200)]
    [InlineData(PlayerInfoType.Gems, 10, 10)]           // half a gem is none
    public void VipsEarnMore(PlayerInfoType type, int amount, int gained)
    {
        using var play = Open();
        PlayerInfoManager.VipLevel = 9;
        // A level above the highest is cut to 5, so the gains below are those of level 5.
        Assert.Equal(5, PlayerInfoManager.VipLevel);
        int before = PlayerInfoManager.Instance.GetInfoValue(type);
        PlayerInfoManager.Instance.ChangeInfoValue(type, amount, useVipMultipler: true);
        Assert.Equal(gained, PlayerInfoManager.Instance.GetInfoValue(type) - before);
    }

    [Fact]
    public void ANewGameKeepsTheGemsAndBothGamesMoney()
    {
        using var play = Open();
        PlayerInfoManager.Gems = 40;
        // Spending lowers the gems but not AllRecievedGems, which stays at 40. That sum is what a
        // new game gives back, while the level falls to 1 and the money stays 700.
        PlayerInfoManager.Gems = 10;
        (PlayerInfoManager.Money, PlayerInfoManager.Level) = (700, 7);
        PlayerInfoManager.ClearPlayerInfo();
        Assert.Equal((40, 700, 1, 40), (PlayerInfoManager.Gems, PlayerInfoManager.Money, PlayerInfoManager.Level, PlayerInfoManager.AllRecievedGems));
    }

    [Fact]
    public void ExperienceBecomesLevelsAndTheRestStays()
    {
        using var play = Open();
        LevelManager.Instance!.AddExperience(2500, useVIPmult: false);
        // Two levels cost 2500 - 190 = 2310 together and bring one point each; the next one costs
        // 1331.
        Assert.Equal((3, 190, 2, 1331),
            (PlayerInfoManager.Level, PlayerInfoManager.Experience, PlayerInfoManager.UpgradePoints, LevelManager.Instance.ExpForNextLevel));
    }

    [Fact]
    public void KillsBringLevelsAndTheirPointsMakeTheHeroBetterUntilAStatIsAtItsBest()
    {
        using var play = PlaySession.Open("Game");
        play.Advance(seconds: 0.5f);
        // 3500 less the 2310 for two levels leaves 1190, which is short of the 1331 for the
        // fourth. Had the next kill counted, the level would rise.
        Kill(Faction.Gang, 3500);
        Assert.Equal((3, 2), (PlayerInfoManager.Level, PlayerInfoManager.UpgradePoints));
        Kill(Faction.Player, 3500);                     // nobody learns from killing his friends
        Assert.Equal(3, PlayerInfoManager.Level);

        PlayerInfoManager.UpgradePoints = 7;
        play.Tap(Key.Escape);
        play.Advance(seconds: 1);
        play.Click("UI/Canvas/Pause/MenuSheet/Menu/Skills");
        play.Advance(seconds: 1);
        play.Tap(Key.Enter);                            // the first row has the keys
        Assert.Equal(6, PlayerInfoManager.UpgradePoints);
        string raise = "UI/Canvas/Skills/Drawer/ScrollView/Column/Stamina/Raise";
        // Enter spent its point on another row, so these five clicks take Stamina from 0 to 5 and
        // the points from 6 to 1.
        for (int i = 0; i < 5; i++) play.Click(raise);
        Assert.Equal((1, 5, 200f),
            (PlayerInfoManager.UpgradePoints, StatsManager.GetStat(StatsList.Stamina), StatsManager.Instance!.stamina.Current));
        Assert.Null(play.World.Find(raise));            // nothing is left to raise
    }

    /// <summary>It costs a whole level. Once some stats took five to rise as high as they do now in three.</summary>
    [Fact]
    public void ARaiseIsFeltAndNoneIsLost()
    {
        using var play = PlaySession.Open("Game");
        // A saved 5 lies above today's highest of 3. After the restart the stat is 3 and the two
        // raises too many have come back as points.
        StatsManager.SaveStat(StatsList.BulletsDefence, 5);
        play.Restart();
        Assert.Equal((3, 2), (StatsManager.GetStat(StatsList.BulletsDefence), PlayerInfoManager.UpgradePoints));
        foreach (var stat in StatSigns.Groups.SelectMany(static group => group.m_Details))
        {
            float[] values = StatsManager.Instance!.upgradeValues.GetStatMas(stat)!.values;
            // Values that begin at 0 would be divided by zero below. Turned round, a step from 0
            // to 0.1 reads as 1 to 0.9, a change of a tenth, which passes the 0.08.
            if (values[0] == 0) values = [.. values.Select(static kept => 1 - kept)];           // what still hurts him
            for (int i = 1; i < values.Length; i++) Assert.True(MathF.Abs(values[i] / values[i - 1] - 1) > 0.08f, $"{stat}: {values[i]}");
        }
    }

    /// <summary>
    /// Needs an open session, since the enemy is put into World.Current. The hit names the hero as
    /// the one who dealt it, and 1000 is meant to kill at once.
    /// </summary>
    static void Kill(Faction faction, float experience)
    {
        var enemy = new Dummy { Faction = faction, ExperienceForAKill = experience };
        World.Current.Add(new SceneObject("Enemy") { enemy });
        enemy.OnHit(DamageType.Bullet, PlayerManager.Instance.Player, 1000, default, default, 0);
    }
}
