namespace Game.Tests;

public sealed class AfterTalkTests
{
    /// <summary>Whoever has been told where to go sees it, doesn't have to turn round first, and can run there.</summary>
    [Fact]
    public void AfterATalkHeLooksWhereItSendsHim()
    {
        using var play = PlaySession.Open("Game", isNewcomer: true);
        play.AdvanceUntil(static () => DialogManager.IsSpeaking, atMost: 20);
        for (int i = 0; i < 200 && DialogManager.IsSpeaking; i++)
        {
            play.Tap(Key.Enter);
            play.Advance(0.1f);
        }
        play.Advance(1.5f);
        var goal = QuestGoal.Place!.Position;
        var eye = play.World.Graphics.MainCamera!.Transform;
        Assert.InRange(MathF.Abs(Angles.Between(Angles.Heading(eye.Forward), Angles.Heading(goal - eye.Position))), 0, 30);
        var hero = PlayerManager.Instance.Player.Transform;
        float away = Vector3.Distance(hero.Position, goal);
        play.Hold(Key.W);
        play.AdvanceUntil(() => Vector3.Distance(hero.Position, goal) < away - 25, atMost: 15);
    }
}
