/*
 * Checks the sums and saved values behind a career: levels, leagues, rewards, prices, colours, the
 * hour and the move of old saves. Saved, Career and TheManager are reached statically, so a test
 * opens a PlaySession first, then sets what the rule depends on and reads the result. Hardly any
 * game time is needed, as the values are worked out when they are asked for or by a direct call.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars.Tests;

public sealed class ProgressTests
{
    /// <summary>
    /// Level n begins at 400 * n * n points. So 1599 is still level 1, with 1599 - 400 = 1199
    /// points towards the next, and 1600 is level 2 with none.
    /// </summary>
    [Theory]
    [InlineData(0, 0), InlineData(399, 0), InlineData(400, 1), InlineData(1599, 1), InlineData(1600, 2)]
    public void LevelsBeginAtTheirPoints(int points, int level)
    {
        using var play = PlaySession.Open();
        Saved.Set(SavedKeys.LevelPoint, points);
        Assert.Equal(level, Career.currentLevel);
        Assert.Equal(points - 400 * level * level, Career.LevelPointTowardsNextLevel);
    }

    /// <summary>
    /// The first league begins at exactly 5 cups, and a count below zero is unranked instead of
    /// failing.
    /// </summary>
    [Theory]
    [InlineData(-1, "UNRANKED"), InlineData(4, "UNRANKED"), InlineData(5, "NOVICE"), InlineData(7899, "CHAMPION"), InlineData(90_000, "LEGEND")]
    public void CupsDecideTheLeague(int cups, string league)
    {
        using var play = PlaySession.Open();
        Assert.Equal(league, Career.currentLeague(cups));
    }

    /// <summary>
    /// Levels -1 and 11 get the same defaults, while 0 and 10 have entries of their own. Cups and
    /// bet follow the saved level, but the promotion takes it as an argument.
    /// </summary>
    [Theory]
    [InlineData(-1, 0, 100, 500), InlineData(0, 3, 100, 0), InlineData(10, 300, 10_000, 200_000), InlineData(11, 0, 100, 500)]
    public void WhatALevelPaysHasDefaultsBeyondItsTable(int level, int cups, int bet, int promotion)
    {
        using var play = PlaySession.Open();
        Saved.Set(SavedKeys.CurrentEventLevel, level);
        Assert.Equal((cups, bet, promotion),
            (Career.cupReward, Career.desiredCashBet, Career.bonusCashForLeaguePromotion(level)));
    }

    [Fact]
    public void PointsAreRoundedToTheEvenOneAndPricesGrowWithTheCar()
    {
        using var play = PlaySession.Open();
        TheManager.currentCarID = "010";
        // The key begins with the car's ID, so the ID is set first. A factor of 1 leaves the
        // points as they are.
        Saved.Set("010" + SavedKeys.CurrentCarPointMultiplier, 1f);
        Career.AddLevelPoints(2.5f);
        Career.AddLevelPoints(3.5f);
        // Halves go to the even neighbour: 2.5 gives 2 and 3.5 gives 4, together 6. Rounding
        // halves up would make it 7.
        Assert.Equal(6, Career.currentLevelPoint);

        TheManager.currentCarLevel = 3;
        // At car level 3 a part costs 36 times its base price, but paint only 3 times.
        Assert.Equal((36_000, 3_000), (Career.partPrice(1000), Career.paintPrice(1000)));
        Assert.Equal([0, 2, 6], new[] { -50, 250, 5000 }.Select(Career.currentChallengeHeat));
    }

    [Fact]
    public void ColoursLastAsTextAndWhatIsNoneIsClear()
    {
        var file = new MemoryFile();
        // This session closes at once, so the second one can know the colour only from the file
        // they share.
        using (PlaySession.Open(static () => [], file)) Saved.Set("010" + SavedKeys.CurrentBodyColor, new Colour(1, 1, 1));
        using var play = PlaySession.Open(static () => [], file);
        Assert.Equal("AAAAgD8AAIA/AACAPwAAgD8=", Saved.Text("010" + SavedKeys.CurrentBodyColor));
        Assert.Equal(new Colour(1, 1, 1), Saved.Colour("010" + SavedKeys.CurrentBodyColor));
        // Nothing, text that is no Base64, 13 bytes, and 1 + 16 = 17 bytes that begin with a 1:
        // reading them must give the clear colour and not throw.
        foreach (string broken in (string[])["", "red", Convert.ToBase64String(new byte[13]), Convert.ToBase64String([1, .. new byte[16]])])
        {
            Saved.Set("Broken", broken);
            Assert.Equal(default, Saved.Colour("Broken"));
        }
    }

    [Fact]
    public void TheHourGoesRound()
    {
        using var play = PlaySession.Open();
        TheManager.theGameHour = 23;
        TheManager.UpdateGameHour(90);
        // 90 minutes are 1.5 hours: 23 + 1.5 = 24.5, which goes round to 0.5.
        Assert.Equal(0.5f, TheManager.theGameHour);
    }

    /// <summary>A player whose lists don't fit together keeps the cars that are known.</summary>
    [Fact]
    public void AnOldGamesCarsMoveBehindTheirPlayersNames()
    {
        using var play = PlaySession.Open(new SceneObject("Nothing"));
        // Once with no players saved: it must neither fail nor keep the second call from doing its
        // work.
        UpdateGame.UpdateCareerCurrentCarBug();
        Saved.Set("PlayerNames", "Ines,Otto");
        Saved.Set("InesMyCarsID", "010,030");
        // Two IDs but one number, so only the first pair makes a whole key, "010" + "1". Otto has
        // no lists at all.
        Saved.Set("InesMyCarsNo", "1");
        Saved.Set("0101CurrentRimID", "007");
        Saved.Set("0101CurrentEngineLevel", 12);
        Saved.Set("0101CurrentRoofColor", Palette.Red);
        Saved.Set("0101CurrentRearWindowStickerID", "044");
        UpdateGame.UpdateCareerCurrentCarBug();
        // The old keys come back with the name in front, except for the rear window sticker, which
        // reads "000" instead of "044".
        Assert.Equal(("007", 12, Palette.Red, "000"), (Saved.Text("Ines0101CurrentRimID"), Saved.Int("Ines0101CurrentEngineLevel"),
            Saved.Colour("Ines0101CurrentRoofColor"), Saved.Text("Ines0101CurrentRearWindowStickerID")));
    }
}
