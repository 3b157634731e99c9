using RooftopRedline.Engine.Navigation;

namespace Game.Tests;

public sealed class GoodMomentTests
{
    /// <summary>For a picture or two he stands still on each roof, and that isn't when he wants to read something.</summary>
    [Fact]
    public void NothingStopsHimBetweenTwoLeaps()
    {
        using var stage = new HeroStage();
        var (play, moves) = (stage.Play, PlayerManager.Instance.AnimationController);
        play.Advance(2.5f);
        Assert.True(GoodMoment.IsQuiet);
        for (int leap = 0; leap < 2; leap++)
        {
            play.Tap(Key.Space);
            play.AdvanceUntil(() => !moves.AnimOnGround, atMost: 1);
            play.AdvanceUntil(() => moves.AnimOnGround, atMost: 3);
            for (float stands = 0; stands < 1.6f; stands += 0.1f, play.Advance(0.1f)) Assert.False(GoodMoment.IsQuiet);
        }
        play.Advance(1);
        Assert.True(GoodMoment.IsQuiet);
    }

    /// <summary>A card fell before the helicopter to whose door he was on his way.</summary>
    [Fact]
    public void NothingStopsHimOnHisWayToADoor()
    {
        using var stage = new HeroStage(things: static () => [new("Ways") { new NavigationSurface(AgentKind.People, 60) }]);
        HeroStage.Park<DrivableCar>(CityCars.Notary, x: 4.5f);
        stage.Play.Advance(2.5f);
        stage.Play.Tap(Key.E);
        stage.Play.AdvanceUntil(() => stage.Player.MoveToCar, atMost: 1);
        for (; stage.Player.MoveToCar; stage.Play.Advance(0.1f)) Assert.False(GoodMoment.IsNow);
    }

    /// <summary>Who got into a car just before he was to be carried elsewhere heard nobody for as long as he drove.</summary>
    [Fact]
    public void WhoeverGotInBeforeHeWasCarriedOffIsSpokenTo()
    {
        using var stage = new HeroStage();
        var car = HeroStage.Park<DrivableCar>(CityCars.Notary, x: 4.5f);
        stage.Play.Advance(1);
        PlayerInteractionsManager.Instance.InstantEnterVehicle(car, false);
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(new Vector3(0, 0, 50));
        stage.Play.AdvanceUntil(static () => GoodMoment.IsNow, atMost: 4);
    }

    /// <summary>Whoever waits for him on a roof lets him get up there, and run on for a moment with the key that took him up.</summary>
    [Fact]
    public void NobodySpeaksBeforeHeHasPulledHimselfUp()
    {
        const float roof = 8;
        using var stage = new HeroStage(things: static () => [HeroStage.Block(new(0, 0, 12), new(30, roof, 16))]);
        stage.Play.Advance(0.5f);
        stage.Play.Hold(Key.W);
        stage.Play.AdvanceUntil(() => PlayerManager.Instance.AnimationController.AnimOnGround && stage.Hero.Transform.Position.Y > roof - 0.1f, atMost: 9);
        StaysQuiet(seconds: 1.5f);
        stage.Play.Release(Key.W);
        StaysQuiet(seconds: 0.5f);
        stage.Play.AdvanceUntil(static () => GoodMoment.IsNow, atMost: 0.4f);

        void StaysQuiet(float seconds)
        {
            for (float time = 0; time < seconds; time += 0.1f, stage.Play.Advance(0.1f)) Assert.False(GoodMoment.IsNow);
        }
    }

    /// <summary>A reward that he has earned on the ground has time until he is off the wall.</summary>
    [Fact]
    public void WhoeverHangsOnAWallIsAskedNothing()
    {
        using var stage = new HeroStage(things: static () => [HeroStage.Block(new(0, 0, 12), new(30, 40, 16))]);
        stage.Play.Advance(0.5f);
        stage.Play.Hold(Key.W);
        stage.Play.Advance(3);
        stage.Play.Release(Key.W);
        stage.Play.Advance(5);
        Assert.Equal((true, false), (PlayerManager.Instance.AnimationController.IsWallClimbing, GoodMoment.IsQuiet));
    }

    /// <summary>He was on his way up, and both hands full. Only whoever stays there is spoken to.</summary>
    [Fact]
    public void NobodySpeaksToWhoeverRestsOnAWallForAMoment()
    {
        using var stage = new HeroStage(things: static () => [HeroStage.Block(new(0, 0, 12), new(30, 40, 16))]);
        stage.Play.Advance(0.5f);
        stage.Play.Hold(Key.W);
        stage.Play.Advance(3);
        stage.Play.Release(Key.W);
        for (int i = 0; i < 30; i++)
        {
            stage.Play.Advance(0.1f);
            Assert.False(GoodMoment.IsNow);
        }
        stage.Play.AdvanceUntil(static () => GoodMoment.IsNow, atMost: 6);
    }

    /// <summary>He stands still in the air for a moment when his line pulls him off the wall.</summary>
    [Fact]
    public void NoRewardStopsAThrowFromAWall()
    {
        using var stage = new HeroStage(things: static () => [HeroStage.Block(new(0, 0, 12), new(30, 40, 16)), HeroStage.Block(new(0, 0, -40), new(30, 60, 16))]);
        PlayerManager.Instance.AnimationController.useRope = true;
        stage.Play.Advance(0.5f);
        stage.Play.Hold(Key.W);
        stage.Play.Advance(3);
        stage.Play.Release(Key.W);
        stage.Play.Find<QwestCompleteViewController>().Show(new() { MoneyReward = 100 }, "A job");
        for (int picture = 0; picture < 24; picture++)
        {
            stage.Play.World.Input.ReportMouse(default, new(20, 0));
            stage.Play.Advance(1 / 60f);
        }
        stage.Play.Advance(2);
        stage.Play.Tap(Key.R);
        for (float flies = 0; flies < 2; flies += 0.1f, stage.Play.Advance(0.1f)) Assert.False(GameplayUtils.OnPause);
        Assert.True(PlayerManager.Instance.AnimationController.RopeThrownAt > 0);
    }

    /// <summary>He reads what he has earned when they have lost him, however long that takes.</summary>
    [Fact]
    public void NoRewardComesWithThePoliceBehindHim()
    {
        using var stage = new HeroStage();
        stage.Play.Advance(2);
        FactionsManager.Instance.ChangePlayerRelations(Faction.Police, -PlayerRelations.OneStarWeight);
        FactionsManager.Instance.SeenByPolice();
        stage.Play.Find<QwestCompleteViewController>().Show(new() { MoneyReward = 100 }, "A job");
        for (int seconds = 0; seconds < 20; seconds++, stage.Play.Advance(1))
        {
            FactionsManager.Instance.SeenByPolice();
            Assert.False(GameplayUtils.OnPause);
        }
        FactionsManager.Instance.ResetPoliceRelations();
        stage.Play.AdvanceUntil(static () => GameplayUtils.OnPause, atMost: 1);
    }

    /// <summary>Between two keys a card came up in his run.</summary>
    [Fact]
    public void WhoeverLetsGoOfTheKeysForAMomentIsStillOnHisWay()
    {
        using var stage = new HeroStage();
        stage.Play.Advance(0.5f);
        Assert.True(GoodMoment.HasPaused);
        stage.Play.Hold(Key.W);
        stage.Play.Advance(1);
        stage.Play.Release(Key.W);
        stage.Play.Advance(0.3f);
        Assert.False(GoodMoment.HasPaused);
        stage.Play.AdvanceUntil(static () => GoodMoment.HasPaused, atMost: 0.5f);
    }

    [Fact]
    public void NobodySpeaksBeforeHeHasLeftTheMetro()
    {
        var metro = new MetroManager();
        using var stage = new HeroStage(things: () => [new("Metro") { metro }]);
        stage.Play.Advance(2.5f);
        Assert.True(GoodMoment.IsNow);
        metro.InMetro = true;
        Assert.False(GoodMoment.IsNow);
    }

    /// <summary>He had leapt too short, and was told how well it went while the canal closed over his car.</summary>
    [Fact]
    public void NobodySpeaksToWhoeverSinks()
    {
        using var stage = new HeroStage();
        stage.Play.Advance(0.5f);
        PlayerInteractionsManager.Instance.InstantEnterVehicle(HeroStage.Park<DrivableCar>(CityCars.Notary, x: 3), false);
        stage.Play.Advance(2);
        Assert.True(GoodMoment.IsNow);
        stage.Play.World.Add(new SceneObject("Canal", position: new(0, 6, 0), layer: Layers.Water)
        {
            new BoxCollider(400, 6, 400) { IsTrigger = true, Centre = new(0, -3, 0) },
        });
        stage.Play.Advance(1.5f);
        Assert.False(GoodMoment.IsNow);
    }

    [Fact]
    public void NoCardComesRightAfterAnother()
    {
        using var stage = new HeroStage();
        stage.Play.Advance(2.5f);
        stage.Play.Tap(Key.Escape);
        stage.Play.Advance(5);
        stage.Play.Tap(Key.Escape);
        stage.Play.Advance(4);
        Assert.Equal((false, false), (GameplayUtils.OnPause, GoodMoment.IsQuiet));
        stage.Play.AdvanceUntil(static () => GoodMoment.IsQuiet, atMost: 4);
    }
}
