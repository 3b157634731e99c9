namespace Game.Tests;

/// <summary>The whole story in the real city.</summary>
public sealed class StoryTests(ITestOutputHelper output)
{
    [Fact]
    public void SomebodyFinishesEveryQuestOfAnEmptySave()
    {
        using var play = PlaySession.Open("Game", seed: 5, isNewcomer: true);
        Assert.DoesNotContain(play.Log, static line => line.Level == LogLevel.Error);
        play.Advance(4);
        Assert.Equal("first_call", DialogManager.Instance.currentDialog?.DialogName);
        if (Environment.GetEnvironmentVariable("FROM") is { } from)
        {
            var done = GameEventManager.Instance.allQwests.TakeWhile(q => q.Name != from).ToDictionary(q => q.Name, _ => true);
            BaseProfile.StoreValue(done, "QwestStatus");
            play.Advance(0.1f);
            play.Restart();
            play.Advance(1);
            ShopManager.Instance!.Give(ItemsManager.Instance.GetItem(501)!, onBuy: false);
        }
        var player = new StoryPlayer(play);
        var runner = GameEventManager.Instance;
        while (runner.availableQwests.Count > 0 && !runner.availableQwests.All(static quest => quest.RepeatableQuest))
        {
            player.TakeNext();
            string names = string.Join(", ", runner.ActiveQwests.Select(static quest => quest.Name));
            player.FinishMarked();
            output.WriteLine($"{play.Clock.GameTime:0} s: {names}");
        }
        Assert.Equal(30, QwestProfile.QwestStatus.Count);
    }
}
