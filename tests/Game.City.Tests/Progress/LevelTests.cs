using RooftopRedline.Engine.Ui;

namespace Game.Tests;

public sealed class LevelTests
{
    /// <summary>For no more than the lessons cost in which he would learn as much.</summary>
    [Fact]
    public void ABoughtLevelKeepsWhatWasLearnt()
    {
        using var stage = new HeroStage();
        var play = stage.Play;
        (PlayerInfoManager.Money, PlayerInfoManager.Gems) = (14_000, 3);
        LevelManager.Instance!.AddExperience(1100 + 900, useVIPmult: false);
        int needed = LevelManager.Instance.ExpForNextLevel, points = PlayerInfoManager.UpgradePoints;
        play.Advance(0.5f);
        play.Tap(Key.L);                            // the card of the new level, which leads to the skills
        play.Advance(0.5f);
        play.Tap(Key.Enter);
        play.Advance(0.5f);
        play.Tap(Key.L);
        play.Advance(0.2f);
        play.Tap(Key.Enter);
        Assert.Equal((3, 900, points + 1), (PlayerInfoManager.Level, PlayerInfoManager.Experience, PlayerInfoManager.UpgradePoints));
        Assert.InRange(14_000 - PlayerInfoManager.Money, needed * 5, needed * Lesson(805));
        play.Tap(Key.Enter);                        // too dear now
        Assert.Equal(3, PlayerInfoManager.Level);
        play.Tap(Key.Escape);
        play.Tap(Key.Escape);
        Assert.False(GameplayUtils.OnPause);

        static float Lesson(int id)
            => ItemsManager.Instance.GetItem(id) is GameItemBonus lesson ? lesson.ShopVariables.price / (float)lesson.BonusValue : throw new InvalidOperationException($"{id} teaches nothing.");
    }

    /// <summary>A card, a line at the edge and a hint said it at the same time.</summary>
    [Fact]
    public void ANewLevelIsToldOnce()
    {
        using var stage = new HeroStage();
        stage.Play.Advance(0.5f);
        LevelManager.Instance!.AddExperience(LevelManager.Instance.ExpForNextLevel, useVIPmult: false);
        stage.Play.Advance(1.5f);
        Assert.Single(stage.Play.FindAll<Text>(), static text => text.IsActive && text.Value.Contains("evel", StringComparison.Ordinal) && IsSeen(text));

        static bool IsSeen(Element? element)
        {
            for (; element != null; element = element.Object.Parent?.Find<Element>())
                if (element.Alpha * element.CrossAlpha == 0) return false;
            return true;
        }
    }

    /// <summary>The news named the key, and the hint that has it made way for the news.</summary>
    [Theory, InlineData(1), InlineData(4), InlineData(12), InlineData(30)]
    public void TheKeyForANewLevelIsHeard(float after)
    {
        using var play = PlaySession.Open("Game");
        play.Advance(2);
        LevelManager.Instance!.AddExperience(LevelManager.Instance.ExpForNextLevel, useVIPmult: false);
        play.Advance(after);
        play.Tap(Key.L);
        play.Advance(0.5f);
        Assert.True(play.World.Screen.HasPanel);
    }

    /// <summary>He had learnt something on the card of his new level, and was told of the point again when he came back.</summary>
    [Fact]
    public void NobodyIsToldOfAPointThatHeHasSpent()
    {
        using var stage = new HeroStage();
        var play = stage.Play;
        play.Advance(0.5f);
        (PlayerInfoManager.Level, PlayerInfoManager.UpgradePoints) = (2, 1);
        Assert.True(IsTold());
        PlayerInfoManager.UpgradePoints = 0;
        Assert.False(IsTold());
        PlayerInfoManager.Level = 3;
        Assert.False(IsTold());

        bool IsTold()
        {
            play.Advance(1);
            return play.FindAll<Text>().Exists(static text => text is { IsActive: true, Value: "A point for your skills" });
        }
    }

    /// <summary>The bar stood full, and he paid for a level that he had earned.</summary>
    [Fact]
    public void WhatABattlePaysInExperienceRaisesHisLevel()
    {
        using var stage = new HeroStage();
        new SimpleReward { rewardType = PlayerInfoType.Experience, amount = LevelManager.Instance!.ExpForNextLevel + 20 }.Award();
        Assert.Equal((2, 20), (PlayerInfoManager.Level, PlayerInfoManager.Experience));
    }

    [Theory]
    [InlineData(9999, "9999")]
    [InlineData(10_045, "10.05k")]
    [InlineData(99_999, "100k")]
    [InlineData(123_456_789, "123.5M")]
    public void MoneyIsWrittenInFewLettersWhileOnePlays(int money, string words)
    {
        using var stage = new HeroStage();
        PlayerInfoManager.Money = money;
        stage.Play.Advance(0.7f);
        Assert.Equal(words, stage.Play.World.Find("UI/Canvas/Game/Status/Wallet/Row/Money")!.Get<Text>().Value);
    }
}
