namespace Game.Tests;

public sealed class AfterTalkTests
{
    /// <summary>Whoever has been told where to go sees it, doesn't have to turn round first, and can run there.</summary>
    [Fact]
    public void AfterATalkHeLooksWhereItSendsHim()
    {
        using var play = PlaySession.Open("Game", isNewcomer: true);
        play.AdvanceUntil(static () => DialogManager.IsSpeaking, atMost: 20);
        Listen(play);
        play.Advance(1.5f);
        var goal = QuestGoal.Place!.Position;
        var eye = play.World.Graphics.MainCamera!.Transform;
        Assert.InRange(MathF.Abs(Angles.Between(Angles.Heading(eye.Forward), Angles.Heading(goal - eye.Position))), 0, 30);
        var hero = PlayerManager.Instance.Player.Transform;
        float away = Vector3.Distance(hero.Position, goal);
        play.Hold(Key.W);
        play.AdvanceUntil(() => Vector3.Distance(hero.Position, goal) < away - 25, atMost: 15);
    }

    /// <summary>He has just got up, and the view is still on its way back to him as they begin to speak.</summary>
    [Fact]
    public void AlsoAfterAHardLanding()
    {
        using var play = PlaySession.Open("Game");
        play.Advance(1);
        var (runner, hero) = (GameEventManager.Instance, PlayerManager.Instance.Player.Transform);
        var nets = runner.allQwests.First(static quest => quest.Name == "NetsAndKnots");
        runner.availableQwests.Add(nets);
        runner.StartQwest(nets);
        Listen(play);
        hero.Place(new(-71.7f, 19, -204), Quaternion.Identity);
        CameraManager.Instance.CutTo(Quaternion.Identity);
        play.AdvanceUntil(static () => DialogManager.IsSpeaking, atMost: 12);
        Listen(play);
        play.Advance(0.5f);
        float goal = Angles.Heading(QuestGoal.Place!.Position - hero.Position);
        Assert.InRange(MathF.Abs(Angles.Between(Angles.Heading(CameraManager.Instance.Ahead), goal)), 0, 30);
    }

    static void Listen(PlaySession play)
    {
        for (int i = 0; i < 200 && DialogManager.IsBusy; i++)
        {
            play.Tap(Key.Enter);
            play.Advance(0.1f);
        }
    }

    /// <summary>A bench stands beside the Line: whoever comes from there steps up to her, not onto somebody's toes, nor into her. A car that stands in her goes.</summary>
    [Theory, InlineData(180), InlineData(210)]
    public void WhoeverTalksStandsFree(float side)
    {
        using var play = PlaySession.Open("Game", seed: 5);
        play.Advance(seconds: 1);
        var letter = GameEventManager.Instance.questnewStartpoint!.Transform.Position;
        var way = Vector3.Transform(Vector3.UnitZ, Rotations.About(Vector3.UnitY, side));
        foreach (float away in (float[])[4.7f, 1.7f])           // the square has to be there first
        {
            PlayerInteractionsManager.Instance.TeleportPlayerToPosition(letter + way * away);
            play.Advance(seconds: 2);
            if (StoryPeople.Beside("Amparo", letter) is { } amparo && !DialogManager.IsSpeaking)
                PoolManager.Instance.GetFromPool<DrivableCar>(Fleet.TemplateOf(CityCars.Notary), amparo.Transform.Position, Quaternion.Identity);
        }
        Assert.True(DialogManager.IsSpeaking);
        var (speaker, inHer) = (StoryPeople.Beside("Amparo", letter)!.Transform.Position, new Collider[8]);
        int cars = play.World.Physics.Queries.Overlap(speaker + Vector3.UnitY, 0.3f, inHer, Layers.Mask(Layers.BigDynamic));
        Assert.DoesNotContain(inHer[..cars], static thing => !thing.IsTrigger);
        var hero = PlayerManager.Instance.Player;
        var around = new Collider[8];
        int count = play.World.Physics.Queries.Overlap(hero.Transform.Position + Vector3.UnitY * 0.6f, 0.35f, around, Layers.Solids);
        Assert.DoesNotContain(around[..count], thing => !thing.IsTrigger && thing.Body != hero.MainRigidbody);
    }
}
