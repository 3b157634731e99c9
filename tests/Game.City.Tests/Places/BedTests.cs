namespace Game.Tests;

public sealed class BedTests
{
    /// <summary>To die was the quickest way there, and the step was done. Below a roof to which it sends him he has the way up still before him.</summary>
    [Theory, InlineData(0, 0, 35, 1000), InlineData(28, 12, 0, 10)]
    public void NobodyWakesUpWhereAJobSendsHim(float aside, float up, float least, float most)
    {
        using var play = PlaySession.Open("Game", seed: 3);
        play.Advance(1);
        var station = CityObjects.Map.Landmarks.First(static place => place.Kind == "metro").Foot;
        var hero = PlayerManager.Instance.Player;
        GameEventManager.Instance.MarkedQwest = new([new ReachPointTask { Target = play.World.Add(new SceneObject("Goal", station + new Vector3(aside, up, 0))).Transform }]);
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(station + new Vector3(45, 3, 0));
        play.Advance(1);
        hero.Die();
        play.Advance(0.5f);
        play.AdvanceUntil(() => !hero.Dead && hero.IsActive, atMost: 20);
        play.Advance(1);
        Assert.InRange(Vector3.Distance(hero.Transform.Position, station), least, most);
    }

    /// <summary>He stood before the lighthouse, and had to drive there again from the only police station, half a kilometre away.</summary>
    [Fact]
    public void WhoeverIsArrestedGetsOutNearby()
    {
        using var play = PlaySession.Open("Game", seed: 3);
        play.Advance(1);
        var hero = PlayerManager.Instance.Player;
        var door = new Vector3(87.5f, 2.5f, -440);
        GameEventManager.Instance.MarkedQwest = new([new ReachPointTask { Target = play.World.Add(new SceneObject("Goal", door)).Transform }]);
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(door);
        play.Advance(1);
        hero.Die(PoolManager.Instance.GetFromPool<BaseNPC>(CityPeople.TemplateOf("Officer"), door + Vector3.UnitX * 5, Quaternion.Identity).StatusNpc);
        play.Advance(0.5f);
        play.AdvanceUntil(() => !hero.Dead && hero.IsActive, atMost: 20);
        Assert.InRange(Vector3.Distance(hero.Transform.Position, door), 40, 220);
    }

    [Fact]
    public void HeWakesUpAlsoWhenHeDiedBeforeThePictureWasThere()
    {
        using var play = PlaySession.Open("Game", seed: 3);
        var hero = PlayerManager.Instance.Player;
        hero.Die();
        play.Advance(0.5f);
        play.AdvanceUntil(() => !hero.Dead && hero.IsActive, atMost: 20);
        play.Advance(8);
        var before = hero.Transform.Position;
        play.Hold(Key.W);
        play.Advance(2);
        Assert.True(Vector3.Distance(before, hero.Transform.Position) > 2);
    }
}
