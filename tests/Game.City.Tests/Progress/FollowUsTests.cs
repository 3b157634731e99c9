/*
 * Checks that FollowUs promises 15000 money, pays it at the first Open and then drops the promise
 * from its text.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Tests;

public sealed class FollowUsTests
{
    [Fact]
    public void OnlyTheFirstVisitIsThanked()
    {
        using var play = PlaySession.Open(static () => [new("Purse") { new PlayerInfoManager() }]);
        var words = new Text("");
        var follow = new Game.FollowUs.FollowUs { bonusText = words };
        play.World.Add(new SceneObject("Row") { follow });
        play.Advance(0.1f);
        Assert.Equal("Follow us to get bonuses 15000 money", words.Value);
        follow.Open("page");
        // Another page, so a payment for each page would show as 30000.
        follow.Open("other page");
        Assert.Equal((15_000, "Follow us"), (PlayerInfoManager.Money, words.Value));
    }
}
