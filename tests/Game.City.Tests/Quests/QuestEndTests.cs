using static Game.Tests.QuestStage;

namespace Game.Tests;

public sealed class QuestEndTests
{
    static GameEventManager Runner => GameEventManager.Instance;

    static string Reach(float z) => Task("ReachPointTaskNode", $"\"PointPosition\": [0, 0, {z}]");

    /// <summary>He runs on to the next letter. What the last job paid used to come in the middle of the new one.</summary>
    [Fact]
    public void TheEndOfAJobIsSeenOnTheRunAndBeforeTheNextOneBegins()
    {
        using var stage = new QuestStage($"{Quest("First", Reach(70), "\"ShowQwestCompletePanel\": true,")}, {Quest("Second", Reach(300), "\"Follows\": \"First\",")}");
        stage.TakeAll();
        stage.Player.Transform.Position = new(0, 0, 60);
        stage.Play.Hold(Key.W);
        stage.Play.AdvanceUntil(static () => Runner.ActiveQwests.Count == 0, atMost: 5);
        stage.Play.AdvanceUntil(() => stage.Play.FindAll<DoneCard>().Any(), atMost: 2);
        Assert.False(GameplayUtils.OnPause);
        stage.Player.Transform.Position = QuestStage.Line - Vector3.UnitZ * 5;
        stage.Play.AdvanceUntil(static () => GameplayUtils.OnPause, atMost: 3);
        Assert.Equal(("", true), (Names(Runner.ActiveQwests), UIGame.Instance.questCompleteUI!.m_ViewPanel.IsShown));
        stage.Play.Advance(1);
        stage.Play.Tap(Key.Enter);
        stage.Play.Advance(0.2f);
        Assert.Equal("Second", Names(Runner.ActiveQwests));
    }
}
