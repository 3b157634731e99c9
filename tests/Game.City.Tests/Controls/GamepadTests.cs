using RooftopRedline.Engine.Ui;

namespace Game.Tests;

/// <summary>Whoever holds a gamepad needs neither mouse nor keys.</summary>
public sealed class GamepadTests
{
    [Fact]
    public void SticksLeadToAllControlsAndBackLeadsToWhereOneWas()
    {
        using var play = PlaySession.Open("Game");
        var pad = new PadPlayer(play);
        pad.Rest(1);
        pad.Press(PadButtons.Start, 0.6f);
        foreach (string screen in (string[])["Map", "Quests", "Shop", "Skills", "Achievements", "Settings"])
        {
            pad.Choose(screen, 0.6f);
            if (screen == "Shop") ShopManager.Instance!.Links!.ResetVehicleButton.IsShown = true;        // as for his own vehicle
            Assert.Empty(StickWalk.Missed(play));
            pad.Press(PadButtons.East, 0.6f);
            Assert.Equal((screen, true), (play.World.Screen.Focused?.Object.Name, play.World.Screen.FocusByKeys));
        }
    }

    /// <summary>At the wheel its usual button changes the station.</summary>
    [Fact]
    public void TheListOfQuestsKeepsItsButton()
    {
        using var stage = new HeroStage();
        var (play, pad) = (stage.Play, new PadPlayer(stage.Play));
        var car = HeroStage.Park<DrivableCar>(CityCars.Notary, x: 3);
        pad.Hold(look: new(0, 0.25f), seconds: 0.5f);
        var sign = play.Find<QuestSign>().Object.FindBelow<TaughtKey>()!;
        var cap = sign.Object.FindBelow<KeyCap>()!;
        Assert.Equal((PadButtons.Right, 1f), (cap.Button, sign.Alpha));
        PlayerInteractionsManager.Instance.InstantEnterVehicle(car, false);
        pad.Rest(0.5f);
        pad.Press(PadButtons.Start, 0.6f);
        pad.Press(PadButtons.Start, 0.6f);              // all keys are written anew
        Assert.Equal((PadButtons.Right, 0f), (cap.Button, sign.Alpha));
        pad.Press(PadButtons.North);
        play.AdvanceUntil(static () => !PlayerInteractionsManager.Instance.inVehicle, atMost: 4);
        pad.Rest(1);
        Assert.Equal((PadButtons.Right, 1f), (cap.Button, sign.Alpha));
        pad.Press(PadButtons.RightStick, 0.5f);         // one presses that while one looks round
        Assert.False(GameplayUtils.OnPause);
        pad.Press(PadButtons.Right, 0.5f);
        Assert.True(GameplayUtils.OnPause);
    }

    /// <summary>He let go of the key a moment before the stick that had pointed at the weapon, and the view tipped.</summary>
    [Fact]
    public void TheStickThatChoseAWeaponTurnsTheViewOnlyAfterARest()
    {
        using var stage = new HeroStage();
        var pad = new PadPlayer(stage.Play);
        pad.Rest(0.5f);
        pad.Hold(PadButtons.Down, seconds: 0.3f);
        pad.Hold(PadButtons.Down, look: new(0.9f, 0.4f), seconds: 0.3f);
        Assert.Equal(0.2f, stage.Play.Clock.Scale);
        Assert.InRange(Turns(), 0, 1);
        pad.Rest(0.1f);
        Assert.InRange(Turns(), 10, 90);

        float Turns()
        {
            var before = CameraManager.Instance.Ahead;
            pad.Hold(look: new(0.9f, 0.4f), seconds: 0.3f);
            return Angles.Between(before, CameraManager.Instance.Ahead);
        }
    }

    /// <summary>Half a lean did nothing at speed, and a full one less than three quarters of it.</summary>
    [Theory]
    [InlineData(40)]
    [InlineData(90)]
    public void ACarTurnsAsFarAsTheStickLeans(float speed)
    {
        float[] turns = [.. new[] { 0.4f, 0.7f, 1 }.Select(Turn)];
        Assert.InRange(turns[0], 0.2f * turns[2], 0.5f * turns[2]);
        Assert.InRange(turns[1], 0.5f * turns[2], turns[2]);

        float Turn(float lean)
        {
            using var stage = new HeroStage();
            var pad = new PadPlayer(stage.Play);
            var car = HeroStage.Park<DrivableCar>(CityCars.Notary, x: 3);
            pad.Rest(0.5f);
            PlayerInteractionsManager.Instance.InstantEnterVehicle(car, false);
            while (car.Speed() < speed) pad.Hold(gas: 1, seconds: 0.1f);
            float before = car.Transform.Angles.Y;
            pad.Hold(move: new(lean, 0), seconds: 0.5f);
            pad.Rest(0.5f);
            return Angles.Between(before, car.Transform.Angles.Y);
        }
    }

    /// <summary>No thumb leans quite ahead. He missed the letter before him in a wide curve, since the view turns to where one goes.</summary>
    [Fact]
    public void WhoLeansNearlyAheadRunsStraightOn()
    {
        using var stage = new HeroStage();
        var pad = new PadPlayer(stage.Play);
        pad.Rest(0.5f);
        float before = Angles.Heading(CameraManager.Instance.Ahead);
        pad.Hold(move: new(0.18f, -1), seconds: 4);
        Assert.Equal(0, Angles.Between(before, Angles.Heading(CameraManager.Instance.Ahead)), tolerance: 3);
        Assert.Equal(0, Angles.Between(before, Angles.Heading(stage.Hero.Transform.Position)), tolerance: 3);
        pad.Hold(move: new(0.7f, -0.7f), seconds: 2);
        Assert.InRange(Angles.Between(before, Angles.Heading(CameraManager.Instance.Ahead)), 20, 150);
    }

    [Fact]
    public void ATriggerPulledOnTheWayIntoACarIsItsGas()
    {
        using var stage = new HeroStage();
        var (play, pad) = (stage.Play, new PadPlayer(stage.Play));
        var car = HeroStage.Park<DrivableCar>(CityCars.Notary, x: 3.2f);
        pad.Rest(1.5f);
        pad.Press(PadButtons.North);
        pad.Hold(gas: 1, seconds: 9);
        Assert.True(PlayerInteractionsManager.Instance.inVehicle && car.Speed() > 20, $"{car.Speed()}");
        pad.Rest(1);
        Assert.Equal(0, Controls.GetAxis("Vertical"));
        pad.Hold(gas: 1, seconds: 0.3f);
        pad.Hold(PadButtons.North, gas: 1, seconds: 0.2f);
        while (PlayerInteractionsManager.Instance.inVehicle) pad.Hold(gas: 1);
        pad.Hold(gas: 1, seconds: 2);
        Assert.Equal((0, false), (Controls.GetAxis("Vertical"), Controls.GetButton("Fire")));       // he has got out, and doesn't run on
        pad.Rest(0.2f);
        pad.Hold(gas: 1, seconds: 0.2f);
        Assert.True(Controls.GetButton("Fire"));
    }

    [Fact]
    public void TheCityIsPlayedByGamepad()
    {
        using var play = PlaySession.Open("Game", seed: 3);
        var pad = new PadPlayer(play);
        var hero = PlayerManager.Instance.Player;
        pad.Rest(1);
        PlayerInfoManager.Money = 2500;

        // With bare fists there is nothing to aim, and the brake of a car doesn't walk.
        var waits = hero.Transform.Position;
        pad.Hold(brake: 1, seconds: 1);
        Assert.InRange(Vector3.Distance(waits, hero.Transform.Position), 0, 0.1f);

        // Half a tilt strolls, anywhere between forwards and aside.
        Assert.InRange(SpeedOf(new(0, -0.5f)), 0.5f, 2.5f);
        Assert.InRange(SpeedOf(new(0, -1)), 4, 6);
        pad.Hold(move: new(0.5f, -0.87f), gas: 1, seconds: 0.5f);
        Assert.Equal((0.5f, 0.87f, true), (MathF.Round(Controls.GetAxis("Horizontal"), 2), MathF.Round(Controls.GetAxis("Vertical"), 2),
            Controls.GetButton("Fire")));
        pad.Rest(0.5f);

        // Buys the first thing on the first shelf, has it in his hand, and puts it away by the wheel.
        pad.Press(PadButtons.Start, 0.6f);
        pad.Choose("Shop", 0.6f);
        pad.Press(PadButtons.South);
        pad.Press(PadButtons.South);
        Assert.InRange(PlayerInfoManager.Money, 1, 2499);
        Assert.Equal("Equip", play.World.Screen.Focused?.Object.Name);
        pad.Press(PadButtons.East, 0.6f);
        pad.Choose("Resume", 0.6f);
        var bought = PlayerManager.Instance.WeaponController.CurrentWeapon;
        Assert.NotEqual("Fists", bought!.Object.Name);
        pad.Hold(PadButtons.Down, seconds: 0.5f);
        var stands = hero.Transform.Position;
        pad.Hold(PadButtons.Down, move: new(0, -1), seconds: 1);          // either stick points, and he waits meanwhile
        Assert.InRange(Vector3.Distance(stands, hero.Transform.Position), 0, 0.1f);
        pad.Rest(1);
        Assert.NotEqual(bought, PlayerManager.Instance.WeaponController.CurrentWeapon);

        // Sets his mark on the map, where the cross is.
        pad.Press(PadButtons.Back, 0.6f);
        pad.Hold(move: new(0.5f, 0), seconds: 0.1f);
        pad.Press(PadButtons.South);
        Assert.True(MiniMap.Instance!.UserMark!.IsOn);
        pad.Press(PadButtons.East, 0.6f);

        // In a car the same trigger is the gas, and a little tilt turns the wheel a little.
        var car = play.FindAll<DrivableCar>().MinBy(car => Vector3.Distance(car.Transform.Position, hero.Transform.Position))!;
        hero.Transform.Position = car.Transform.Position - car.Transform.Right * 2.2f;
        pad.Rest(0.5f);
        pad.Press(PadButtons.North, 5);
        pad.Hold(gas: 1, move: new(0.4f, 0), seconds: 0.6f);
        Assert.Equal((true, 1, false), (PlayerInteractionsManager.Instance.inVehicle, Controls.GetAxis("Vertical"), Controls.GetButton("Fire")));
        Assert.InRange(Controls.GetAxis("Horizontal"), 0.1f, 0.5f);

        float SpeedOf(Vector2 tilt)
        {
            pad.Hold(move: tilt, seconds: 1);
            var from = hero.Transform.Position;
            pad.Hold(move: tilt, seconds: 0.5f);
            return Vector3.Distance(from, hero.Transform.Position) / 0.5f;
        }
    }
}
