using RooftopRedline.Engine.Ui;

namespace Game.Tests;

/// <summary>What somebody reads who is new in the city.</summary>
public sealed class FirstStepsTests
{
    [Fact]
    public void EachLineGoesWhenItIsDoneAndTheShopIsNamedOnceHeCanPay()
    {
        using var play = PlaySession.Open("Game");
        play.Advance(0.5f);
        Assert.Equal("Run", Line(play));                // nobody leaps before he walks
        play.Hold(Key.W);
        play.Hold(Key.LeftShift);
        play.Advance(1);
        Assert.Equal("Run", Line(play));                // he may read it to its end
        play.Advance(2);
        play.Release(Key.W);
        play.Release(Key.LeftShift);
        Assert.Equal("Hold it for a high leap", Line(play));
        play.Hold(Key.Space);
        play.Advance(0.5f);
        play.Release(Key.Space);
        play.Advance(3);
        Assert.Null(Line(play));                        // there is no wall on the beach
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(new Vector3(-108.8f, 2.8f, -112), Rotations.About(Vector3.UnitY, 180));
        play.Advance(1);
        Assert.Equal("Run straight at a wall to climb it", Line(play));
        play.Advance(40);
        Assert.Null(Line(play));                        // he has read enough, and has no money yet

        PlayerInfoManager.Money = 2000;
        play.Advance(0.5f);
        Assert.Contains("shop", Line(play));
        BaseProfile.ClearBaseProfileWithoutSystemSettings();
        play.Restart();
        play.Advance(0.5f);
        Assert.Equal("Run", Line(play));
    }

    static string? Line(PlaySession play)
    {
        foreach (var line in play.Find<FirstSteps>().Object.Children)
            if (line.IsOn && line.Get<Element>().IsShown) return line.Child("Text")!.Get<Text>().Value;
        return null;
    }
}
