namespace Game.Tests;

/// <summary>The whole story in the real city.</summary>
public sealed class StoryTests(ITestOutputHelper output)
{
    const int MostReturns = 3;

    /// <summary>
    /// The evening is long and the city full: now and then somebody loses a guard or can't get a tank round a corner. Then he does what people
    /// do, leaves the game and goes on from what is saved.
    /// </summary>
    [Fact]
    public void SomebodyFinishesEveryQuestOfAnEmptySave()
    {
        using var play = PlaySession.Open("Game", seed: 5, isNewcomer: true);
        Assert.DoesNotContain(play.Log, static line => line.Level == LogLevel.Error);
        play.Advance(4);
        Assert.Equal("first_call", DialogManager.Instance.currentDialog?.DialogName);
        for (int returns = 0; !IsOver(); returns++)
        {
            try
            {
                PlayOn(play);
            }
            catch (TimeoutException stuck) when (returns < MostReturns)
            {
                output.WriteLine($"{play.Clock.GameTime:0} s: {stuck.Message}");
                play.Restart();
                play.Advance(1);
            }
        }
        Assert.InRange(QwestProfile.QwestStatus.Count, 30, 32);             // an offer of the street may have come on top
    }

    static bool IsOver() => GameEventManager.Instance.availableQwests.All(static quest => quest.RepeatableQuest);

    void PlayOn(PlaySession play)
    {
        var (player, runner) = (new StoryPlayer(play), GameEventManager.Instance);
        while (!IsOver())
        {
            player.TakeNext();
            string names = string.Join(", ", runner.ActiveQwests.Select(static quest => quest.Name));
            player.FinishMarked();
            output.WriteLine($"{play.Clock.GameTime:0} s: {names}");
        }
    }
}
