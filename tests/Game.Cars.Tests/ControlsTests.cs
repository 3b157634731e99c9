using RooftopRedline.Engine.Ui;

namespace Game.Cars.Tests;

/// <summary>Controls, gears, lamps and views of a drive, as the player's settings have them.</summary>
public sealed class ControlsTests : IDisposable
{
    readonly PlaySession play = PlaySession.Open("HarbourNight");

    MenuController Drive => MenuController._instance!;
    RoadCar Car => TheManager.kerv_controller;

    public ControlsTests() => play.Advance(0.2f);

    public void Dispose() => play.Dispose();

    [Fact]
    public void OneWayToSteerIsThereAtATime()
    {
        bool[] Shown() => [Drive.Controls.Steering.arrowsControllerParent.IsShown, Drive.Controls.Steering.steeringControllerParent.IsShown, Drive.Controls.Steering.tiltControllerParent.IsShown];
        Assert.Equal([true, false, false], Shown());
        Drive.Controls.Steering.ActivateSteeringController();
        Assert.Equal([false, true, false], Shown());
        Drive.Controls.Steering.ActivateTiltController();
        Assert.Equal([false, false, true], Shown());
        play.Restart();
        play.Advance(0.1f);
        Assert.Equal([false, false, true], Shown());
        Drive.Controls.Steering.ActivateArrowsController();
        play.Hold(Key.D);
        play.Advance(0.6f);
        Assert.Equal(1, Car.steerInput);            // no idle wheel writes over it
    }

    /// <summary>Gas by the trigger, which rests at -1, the bend by the stick; in the pause the same button chooses.</summary>
    [Fact]
    public void AGamepadDrivesAndChooses()
    {
        var pad = new Gamepad();
        PadState rest = new(PadButtons.None, default, default, Gas: -1, Brake: -1);
        void Play(PadState state, float seconds)
        {
            pad.Report(play.World, state, default, 1 / 60f);
            play.Advance(seconds);
        }
        Play(default, 0.5f);                        // none is there, or one that nobody has touched
        Assert.Equal(0, Car.gasInput);
        Play(rest with { Gas = 1, Move = new(0.9f, 0.2f) }, 2);
        Assert.True(Car is { speed: > 15, gasInput: 1, steerInput: > 0.9f, brakeInput: 0 });
        Play(rest with { Brake = 0.8f }, 0.3f);
        Assert.True(Car is { gasInput: 0, brakeInput: 1 });
        Play(rest with { Held = PadButtons.South }, 0.1f);
        Assert.Equal(1, Car.handbrakeInput);
        Play(rest, 0.1f);
        Play(rest with { Held = PadButtons.Start }, 0.3f);
        Play(rest, 0.1f);
        Assert.True(Drive.Pause.paused);
        Play(rest with { Held = PadButtons.South }, 0.3f);          // "Drive on"
        Play(rest, 0.1f);
        Assert.False(Drive.Pause.paused);
    }

    [Fact]
    public void ArrowsDrive()
    {
        play.Hold(Key.Up);
        play.Hold(Key.Left);
        play.Advance(1.5f);
        Assert.True(Car is { speed: > 10, gasInput: 1, steerInput: < 0 });
        play.Release(Key.Up);
        play.Release(Key.Left);
        play.Advance(0.5f);
        Assert.Equal(0, Car.gasInput);
    }

    /// <summary>Also with gears by hand, before the door of a workshop.</summary>
    [Fact]
    public void NoKeyHasTwoMeanings()
    {
        Drive.Controls.ManualShiftingButton();
        Drive.Signposts.shopEnterParent.IsShown = true;
        var carriers = new Dictionary<Key, string>();
        Visit(Drive.Hud.gamePlayParent);

        void Visit(Element at)
        {
            if (at.Key != Key.None)
                Assert.True(carriers.TryAdd(at.Key, at.Object.Name), $"{at.Key} means {carriers.GetValueOrDefault(at.Key)} and {at.Object.Name}");
            foreach (var child in at.Shown) Visit(child);
        }
    }

    [Fact]
    public void GearsAreChangedByHandAndStayThatWay()
    {
        Drive.Controls.ManualShiftingButton();
        Drive.Controls.GearDown();
        play.Advance(1);
        Assert.Equal((-1, -1), (Car.currentGear, Car.direction));
        Drive.Controls.GearUp();
        play.Advance(1);
        Assert.Equal((0, 1), (Car.currentGear, Car.direction));
        play.Hold(Key.W);
        play.Advance(6);
        Assert.Equal(0, Car.currentGear);           // it screams, but obeys
        play.Restart();
        play.Advance(0.1f);
        Assert.False(RoadCar.useAutomaticGear);
    }

    [Fact]
    public void LooksFromTheHoodAndBack()
    {
        Drive.Controls.EnableHeadLights();
        Drive.Views.UseHoodCamera();
        play.Advance(0.2f);
        var keeper = TheManager.carKeeper;
        Assert.True(Vector3.Distance(TheManager.mainGamePlayCam.Transform.Position, keeper.hoodCameraTransform.Transform.Position) < 0.1f);
        Assert.False(keeper.wheelTransforms.IsOn || TheManager.headLensFlares!.IsOn);
        Drive.Views.UseTPSCamera();
        play.Advance(1);
        Assert.InRange(Vector3.Distance(TheManager.mainGamePlayCam.Transform.Position, Car.Transform.Position), 4, 9);
        Assert.True(keeper.wheelTransforms.IsOn && TheManager.headLensFlares!.IsOn);

        Drive.Views.ChangeCamera();
        play.Advance(1);
        float far = Vector3.Distance(TheManager.mainGamePlayCam.Transform.Position, Car.Transform.Position);
        Drive.Views.ChangeCamera();
        play.Advance(1);
        Assert.True(far > Vector3.Distance(TheManager.mainGamePlayCam.Transform.Position, Car.Transform.Position) + 1);
        Drive.Views.UseCinematicCamera();
        play.Advance(1);
        Assert.Equal("Cinematic", Drive.Views.currentCameraMode);
        Drive.Views.UseTPSCamera();
    }

    /// <summary>The handbrake loosens the wheels for a while; the switch does it for good, also while that is pulled.</summary>
    [Fact]
    public void DriftsForGoodWhateverTheHandbrakeDoes()
    {
        play.Hold(Key.Space);
        play.Advance(0.1f);
        Drive.Controls.DriftGripButton();
        play.Release(Key.Space);
        play.Advance(0.2f);
        Assert.True(TheManager.driftMode && TheManager.driftExtremeMode && Car.RearWheelCollider.IsLoose);
        Drive.Controls.DriftGripButton();
        Assert.False(TheManager.driftMode || TheManager.driftExtremeMode || Car.RearWheelCollider.IsLoose);
    }
}
