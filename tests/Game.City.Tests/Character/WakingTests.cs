namespace Game.Tests;

public sealed class WakingTests
{
    /// <summary>He looked at a black picture for six seconds.</summary>
    [Fact]
    public void WhoeverDiesIsSoonBack()
    {
        using var stage = new HeroStage();
        stage.Play.Advance(0.5f);
        stage.Player.Die();
        var dark = PlayerDieManager.Instance!.Links!.BlackScreen;
        stage.Play.AdvanceUntil(() => dark.Tint.A >= 1, atMost: 2);
        stage.Play.AdvanceUntil(() => dark.Tint.A <= 0, atMost: 2.5f);
    }

    /// <summary>While the picture came back it became dark again, and so for good.</summary>
    [Fact]
    public void WhoeverDiesOnHisWayBackIsBackSoonToo()
    {
        using var stage = new HeroStage();
        stage.Play.Advance(0.5f);
        var panels = PlayerDieManager.Instance!.Links!.MenuManager;
        var played = panels.GetCurrentPanel();
        stage.Player.Die();
        stage.Play.AdvanceUntil(() => !stage.Player.Dead, atMost: 2);
        stage.Play.AdvanceUntil(() => !stage.Player.Immortal, atMost: 2.5f);
        stage.Player.Die();
        stage.Play.AdvanceUntil(() => !stage.Player.Dead && panels.GetCurrentPanel() == played, atMost: 5);
    }

    /// <summary>He had taken the other one's place while the picture was dark, and lay there for ever.</summary>
    [Fact]
    public void WhoeverDiesInTheDarkAsSomebodyElseIsBackToo()
    {
        using var stage = new HeroStage();
        stage.Play.Advance(0.5f);
        stage.Player.Die();
        stage.Play.AdvanceUntil(() => !stage.Player.Dead, atMost: 2);
        PlayerManager.Instance.SwitchPlayer(StandIns.Statue);
        stage.Play.Advance(0.3f);
        PlayerManager.Instance.Player.Die();
        stage.Play.AdvanceUntil(static () => !PlayerManager.Instance.Player.Dead, atMost: 8);
    }

    /// <summary>The picture was still coming back. Then he sat at the wheel with the buttons of somebody on foot, and never got out.</summary>
    [Fact]
    public void WhoeverGetsIntoACarAsSoonAsHeWakesCanDriveIt()
    {
        using var stage = new HeroStage(things: static () => [HeroStage.NoStreets()]);
        stage.Play.Advance(0.5f);
        stage.Player.Die();
        stage.Play.AdvanceUntil(() => !stage.Player.Dead, atMost: 2);
        stage.Play.Advance(0.2f);
        var riding = PlayerInteractionsManager.Instance;
        riding.InstantEnterVehicle(HeroStage.Park<DrivableCar>(CityCars.Notary, x: stage.Hero.Transform.Position.X + 3, z: stage.Hero.Transform.Position.Z), false);
        stage.Play.Advance(5);
        stage.Play.Tap(Key.E);
        stage.Play.AdvanceUntil(() => !riding.inVehicle, atMost: 3);
    }

    /// <summary>The one who lay there still wanted to get up.</summary>
    [Fact]
    public void WhoeverIsPutIntoACarWhileHeLiesThereDrivesOff()
    {
        using var stage = new HeroStage(things: static () => [HeroStage.NoStreets()]);
        var car = HeroStage.Park<DrivableCar>(CityCars.Notary, x: 3);
        stage.Play.Advance(1);
        stage.Player.ReplaceOnRagdoll(canWakeUp: true);
        stage.Play.Advance(0.5f);
        PlayerInteractionsManager.Instance.InstantEnterVehicle(car, false);
        stage.Play.Hold(Key.W);
        stage.Play.Advance(10);
        Assert.InRange(car.Transform.Position.Z, 20, 500);
    }

    /// <summary>Before a lamp post he wouldn't know where he is, and nobody would know why he suddenly holds something else.</summary>
    [Fact]
    public void WhoeverIsFishedOutSeesTheStreetAndHoldsWhatHeHeld()
    {
        using var play = PlaySession.Open("Game");
        play.Advance(1);
        var (heroes, riding) = (PlayerManager.Instance, PlayerInteractionsManager.Instance);
        foreach (var port in PlayerDieManager.Instance!.Ports)
        {
            riding.TeleportPlayerToPosition(port.Transform);
            play.Advance(2);
            var hero = heroes.Player.Transform;
            Assert.False(play.World.Physics.Queries.Sweep(hero.Position + Vector3.UnitY, 0.4f, port.Transform.Forward, 8, out _, Layers.Road,
                heroes.Player.rigidbody, withTriggers: false), port.Name);
            Assert.Equal("Fists", heroes.WeaponController.CurrentWeapon!.Name);
        }
    }
}
