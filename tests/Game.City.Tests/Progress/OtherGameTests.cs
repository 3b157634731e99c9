/*
 * Runs the OtherGame scene with two functions on the play's real time: one notes when the other
 * game is asked to close, the other tells whether it has closed.
 */
namespace Game.Tests;

/// <summary>The question that a second game asks.</summary>
public sealed class OtherGameTests
{
    [Theory]
    [InlineData(2, true)]
    [InlineData(20, false)]         // it hangs, or belongs to somebody else
    public void TheOtherOneIsAskedToClose(float closesAfter, bool goesOn)
    {
        double? asked = null;
        PlaySession play = null!;
        // While asked is null the comparison is false, so the other game counts as running until
        // Enter is tapped.
        play = PlaySession.Open(OtherGame.Scene(() => asked = play.Clock.RealTime, () => play.Clock.RealTime > asked + closesAfter));
        using var session = play;
        play.Advance(0.5f);
        Assert.Null(asked);
        play.Tap(Key.Enter);
        play.Advance(12);
        Assert.Equal((true, goesOn), (asked != null, play.World.WantsToQuit));
        play.Tap(Key.Escape);
        Assert.True(play.World.WantsToQuit);
    }
}
