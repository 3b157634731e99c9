/*
 * Plays the message log and the key hints in a running session and checks which of them can be
 * seen at a given moment. Each expectation depends on the sum of the Advance steps before it, so
 * changing one step shifts the later ones. The first test builds a small scene around one Messages
 * element; the second opens the whole Game scene, as it needs its hints and the question panel.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Tests;

public sealed class MessageTests
{
    [Fact]
    public void LinesWaitForEachOtherAndForThePause()
    {
        var lines = new Messages();
        using var play = PlaySession.Open(new SceneObject("Services") { new PoolManager() },
            new SceneObject("UI") { lines.Log, new Canvas { lines } });
        List<string> Shown()
        {
            var shown = new List<string>();
            foreach (var line in lines.Shown)
                if (line is Text text) shown.Add(text.Value);
            return shown;
        }

        lines.Log.RegisterNewMessage(MessageType.QuestFailed, "Salt in the air");
        lines.Log.RegisterNewMessage(MessageType.Money, "50");
        lines.Log.RegisterNewMessage(MessageType.Bullets, "12");
        lines.Log.RegisterNewMessage(MessageType.Gems, "1");
        play.Advance(0.1f);
        Assert.Equal(["'Salt in the air' failed!"], Shown());
        // Three lines still wait here, so a queue that ran on during the pause would betray itself
        // by a second line.
        GameplayUtils.PauseGame();
        play.Advance(10);
        Assert.Single(Shown());
        GameplayUtils.ResumeGame();
        // One StartedShowTime for each of the three waiting lines, and 0.2 s to spare.
        play.Advance(lines.Log.StartedShowTime * 3 + 0.2f);
        Assert.Equal(["50 money", "12 ammo", "+1 Gems"], Shown());          // a fourth one pushes the oldest out
        play.Advance(1.2f);
        lines.Log.RegisterNewMessage(MessageType.QuestStart, "Up is shorter");
        play.Advance(0.1f);
        // Hiding clears away the three older lines, so only the newest is there when the element
        // is shown again.
        lines.IsShown = false;                          // somebody speaks to him
        lines.IsShown = true;
        play.Advance(0.1f);
        Assert.Equal(["'Up is shorter' starting."], Shown());
        play.Advance(lines.Log.MessageLifeTime + 1);
        Assert.Empty(Shown());
    }

    /// <summary>"L New level" stood below the card of a reward, and L did nothing.</summary>
    [Fact]
    public void NoHintIsSeenWhoseKeyACardHas()
    {
        using var play = PlaySession.Open("Game");
        play.Advance(1);
        var hints = play.Find<OneAtATime>();
        // Without this check the later "not seen" could pass merely because no hint was ever
        // there.
        Assert.True(IsHintSeen());
        UniversalYesNoPanel.Instance.DisplayOffer("Take it?", null);
        play.Advance(0.1f);
        Assert.Equal((true, false), (play.World.Screen.HasPanel, IsHintSeen()));

        bool IsHintSeen()
        {
            // Being listed as shown isn't enough: the line's Alpha and the hint's Alpha and
            // CrossAlpha must all be above zero.
            foreach (var hint in hints.Shown)
                foreach (var line in hint.Shown)
                    if (line.Alpha > 0 && hint is { Alpha: > 0, CrossAlpha: > 0 }) return true;
            return false;
        }
    }
}
