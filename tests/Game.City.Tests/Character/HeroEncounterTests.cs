/*
 * Puts the hero up against one thing at a time: a car that hits him, a car that he kicks, another
 * hero who takes his place, a wall between him and somebody else. Each test builds its own
 * HeroStage and disposes it through using. What has to stand there from the start is handed in as
 * a function that makes the objects; the rest is done through the session's keys and the managers'
 * instances.
 */
namespace Game.Tests;

public sealed class HeroEncounterTests
{
    static SceneObject Car(Vector3 place, float facing)
    {
        var car = Fleet.TemplateOf(CityCars.Clementine).Build("Car");
        car.Transform.Place(place, Rotations.About(Vector3.UnitY, facing));
        return car;
    }

    [Fact]
    public void ACarThatHitsHimThrowsHimOverAndHurts()
    {
        using var stage = new HeroStage(things: () => [Car(new(0, 0.7f, 25), 180)]);
        stage.Play.Advance(1);
        var car = stage.Play.Find<DrivableCar>();
        // At most 60 times 0.05, which is 3 seconds. The speed is set anew each time, or the car
        // would slow down on its way; from 25 metres at 14 a second it needs less than two. The
        // loop ends as soon as the hero's own object is switched off in favour of the ragdoll.
        for (int i = 0; i < 60 && stage.Hero.IsActive; i++)
        {
            car.MainRigidbody.Velocity = new(0, 0, -14);
            stage.Play.Advance(0.05f);
        }
        Assert.NotNull(stage.Player.CurrentRagdoll);
        Assert.InRange(stage.Player.Health.Current, 1, 95);
        stage.Play.AdvanceUntil(() => stage.Hero.IsActive, atMost: 20);
    }

    /// <summary>Also while only the player looks at it, and he has just turned away.</summary>
    [Theory, InlineData(0), InlineData(0.25f)]
    public void HeKicksACarAcrossTheStreet(float stepsBack)
    {
        using var stage = new HeroStage(things: () => [Car(new(0, 0.7f, 2.6f), 90)]);
        var play = stage.Play;
        PlayerAbilityManager.AddAbility((GameItemAbility)ItemsManager.Instance.GetItem(Abilities.Kick)!, 0);
        // The ability alone isn't enough: the SuperKick object below the hero starts switched off,
        // so it is searched for among the inactive ones too and turned on.
        stage.Hero.FindBelow<SuperKick>(alsoInactive: true)!.Object.IsOn = true;
        play.Advance(1);
        var car = play.Find<DrivableCar>();
        play.Press(Key.S, stepsBack > 0);
        play.Advance(stepsBack);
        play.Release(Key.S);
        play.Advance(0.5f);
        float stamina = stage.Player.stats.stamina.Current;
        play.Tap(Key.F);
        play.Advance(0.3f);
        // After 0.3 seconds the stamina is already paid, but the car still stands: the blow lands
        // later in the movement.
        Assert.InRange(car.Transform.Position.Z, 2, 3.2f);
        Assert.Equal(stamina - 50, stage.Player.stats.stamina.Current, tolerance: 1);
        play.Advance(2);
        Assert.InRange(car.Transform.Position.Z, 4, 60);
    }

    [Fact]
    public void WhoHasNothingToKickIsTold()
    {
        using var stage = new HeroStage();
        PlayerAbilityManager.AddAbility((GameItemAbility)ItemsManager.Instance.GetItem(Abilities.Kick)!, 0);
        stage.Hero.FindBelow<SuperKick>(alsoInactive: true)!.Object.IsOn = true;
        stage.Play.Advance(1);
        stage.Play.Tap(Key.F);
        Assert.StartsWith("Nothing to kick", stage.Play.Find<HandsNews>().Object.FindBelow<RooftopRedline.Engine.Ui.Text>()!.Value);
    }

    [Fact]
    public void AnotherHeroTakesHisPlaceAndGivesItBack()
    {
        using var stage = new HeroStage();
        var play = stage.Play;
        play.Advance(0.5f);
        var players = PlayerManager.Instance;
        stage.Hero.Transform.Position = new(3, 0, 3);
        var display = stage.Player.Health.StatDisplay;
        players.SwitchPlayer(HeroTemplate.Hero);
        play.Advance(0.5f);
        Assert.False(stage.Hero.IsActive);
        Assert.NotSame(stage.Player, players.Player);
        // The display is handed on to the new hero, so the same bar on the screen goes on showing
        // whoever is played.
        Assert.Same(display, players.Player.Health.StatDisplay);
        Assert.InRange(Vector3.Distance(players.Player.Transform.Position, new(3, 0, 3)), 0, 0.5f);

        // Moved away from (3, 0, 3), so that the check below can tell whether the first hero
        // returns to this place or to the one where he was left.
        players.Player.Transform.Position = new(-5, 0, 1);
        players.ResetPlayer();
        play.Advance(0.5f);
        Assert.True(stage.Hero.IsActive && players.IsOriginalPlayer);
        Assert.InRange(Vector3.Distance(stage.Hero.Transform.Position, new(-5, 0, 1)), 0, 0.5f);
        Assert.Single(play.FindAll<Player>());
    }

    [Theory]
    [InlineData(15, true)]
    [InlineData(5, false)]
    public void SightEndsAtTheFirstMetres(float wall, bool sees)
    {
        using var stage = new HeroStage(things: ()
            => [new("Wall", position: new(0, 1, wall), layer: Layers.SimpleStaticObject) { new BoxCollider(4, 4, 0.2f) },
            new("Target", position: new(0, 0, 20)) { new DriverStatus() }]);
        // The target is 20 metres away, but only the first 10 are searched for obstacles: a wall
        // at 5 hides it, one at 15 doesn't.
        Assert.Equal(sees, PlayerManager.Instance.OnPlayerSignline(stage.Play.Find<DriverStatus>(), maxDistance: 10));
    }
}
