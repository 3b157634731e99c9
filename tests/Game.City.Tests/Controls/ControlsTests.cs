/*
 * Checks how keys, mouse and fingers become the axes and buttons that Controls hands out, above
 * all when panels change while something is held. A FilmSet supplies the world and its screen; the
 * tests hold keys or report raw input to it, run frames, and then read Controls by name.
 * Smoothing, a second scene in the same world and the memory used while playing are checked as
 * well.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Tests;

public sealed class ControlsTests
{
    const string Panels = "UI/Canvas/Game/Controls/";

    static bool IsShown(FilmSet set, string path) => set.World.Find(Panels + path) != null;

    /// <summary>The hand moves the mouse to the right; how much of that reaches the game.</summary>
    static float Look(FilmSet set)
    {
        set.World.Input.ReportMouse(default, new(50, 0));
        set.World.RunFrame(1 / 60f);
        return Controls.GetAxis("Horizontal_R");
    }

    [Fact]
    public void EveryPanelGoesOnSteeringWhileItIsShownAndNoOther()
    {
        using var set = new FilmSet();
        set.Run(0.2f);
        // D goes down once, before the first switch, and stays down: each panel has to take over a
        // key that is already held, without a fresh press.
        set.Play.Hold(Key.D);
        Action[] rides =
        [
            () => Controls.SetControlsByVehicle(VehicleType.Car), () => Controls.SetControlsByVehicle(VehicleType.Tank),
            () => Controls.SetControlsByVehicle(VehicleType.Motorbike), () => Controls.SetControlsByVehicle(VehicleType.Bicycle),
            () => Controls.SetControlsByVehicle(VehicleType.Copter), () => Controls.SetControlsByVehicle(VehicleType.Mech),
            () => Controls.SetControlsSubPanel(ControlsType.Character, 1), () => Controls.SetControlsByVehicle(VehicleType.Boat),
        ];
        foreach (var ride in rides)
        {
            ride();
            set.Run(0.5f);
            Assert.Equal(1, Controls.GetAxis("Horizontal"));
            Assert.True(Look(set) > 0);
            Controls.SetControlsSubPanel(ControlsType.Character, 0);
            set.Run(0.1f);
            Assert.True(Look(set) > 0);
        }
        Assert.DoesNotContain(set.Play.Log, static line => line.Level == LogLevel.Error);
    }

    [Fact]
    public void WhoTakesOffGoesOnFlyingForwards()
    {
        using var set = new FilmSet();
        set.Run(0.2f);
        set.Play.Hold(Key.W);
        set.Play.Hold(Key.LeftShift);
        set.Run(0.3f);
        Controls.SetControlsSubPanel(ControlsType.Character, 1);
        set.Run(0.3f);
        Assert.Equal(1, Controls.GetAxis("Vertical"));
        Assert.True(Controls.GetButton("Sprint"));
        // Shows that the panels did change. The axis and the button alone would read the same if
        // the old one had simply stayed.
        Assert.False(IsShown(set, "Character/OnGroundControls"));
    }

    [Fact]
    public void WhoFiresGoesOnLookingAroundAndWhoAimsGoesOnAiming()
    {
        using var set = new FilmSet();
        set.Run(0.2f);
        float free = Look(set);
        set.Play.Hold(Key.MouseRight);
        set.Play.Hold(Key.MouseLeft);
        Assert.Equal(free, Look(set), tolerance: 0.0001f);
        Assert.True(Controls.GetButton("Fire"));
        set.Play.Release(Key.MouseLeft);
        Assert.Equal(free, Look(set), tolerance: 0.0001f);
        Assert.Equal((false, true), (Controls.GetButton("Fire"), Controls.GetButton("Aim")));

        set.Play.Hold(Key.MouseLeft);
        set.Run(0.1f);
        // The test releases neither button here. Losing the focus has to let go of both, and they
        // mustn't count again when it returns.
        set.World.Focus(false);
        set.World.Focus(true);
        set.Run(0.1f);
        Assert.Equal((false, false), (Controls.GetButton("Fire"), Controls.GetButton("Aim")));
        Assert.Equal(free, Look(set), tolerance: 0.0001f);
    }

    [Fact]
    public void GetOutWaitsUntilTheHeroSits()
    {
        using var set = new FilmSet();
        Controls.SetControlsByVehicle(VehicleType.Copter);
        set.Run(2);
        Controls.SetControlsByType(ControlsType.Character);
        set.Run(2);
        Controls.SetControlsByVehicle(VehicleType.Copter);
        // The button comes about five seconds after this second switch, between 4.8 and 5.2. The
        // first visit mustn't count: a wait still running from it would end after one second here,
        // since 2 + 2 seconds have gone by.
        set.Run(4.8f);
        Assert.False(IsShown(set, "Helicopter/GetOutButton"));
        set.Run(0.4f);
        Assert.True(IsShown(set, "Helicopter/GetOutButton"));
    }

    [Fact]
    public void AStickUnderAnOverlayIsLetGoWithTheFinger()
    {
        using var set = new FilmSet(new SceneObject("Tutorial") { new Canvas("Overlay",
            order: 1) { new Element("Hint") { Catches = true }.Fill() } });
        set.World.Find("Tutorial/Overlay/Hint")!.Add(new ClickableReverse());
        set.Run(0.2f);
        void Touch(float x, float y, bool isDown)
        {
            set.World.Input.ReportFinger(1, set.World.Screen.ToWindow(new(x, y)), isDown);
            set.Run(0.05f);
        }
        Touch(200, 200, true);
        Touch(200, 320, true);
        Assert.Equal(1, Controls.GetAxis("Vertical"));
        // Finger 1 hasn't been lifted, so this is still the same drag, now far from the stick. It
        // is let go out there, and the stick must hear of it all the same.
        Touch(900, 600, true);
        Touch(900, 600, false);
        Assert.Equal(0, Controls.GetAxis("Vertical"));
    }

    [Fact]
    public void AWheelTurnsWithTheFingerAndComesBack()
    {
        var rim = new Element("Rim").Sized(300).Centre();
        var wheel = new Element("Wheel") { rim, new Wheel { WheelImage = rim, HorizontalAxisName = "Steer" } }.Sized(400).Centre();
        using var set = new FilmSet(new SceneObject("Car") { new Canvas("Dashboard", order: 1) { wheel } });
        set.Run(0.1f);
        var middle = set.World.Screen.Size / 2;
        for (int angle = 0; angle <= 720; angle += 10)
        {
            var touch = middle + new Vector2(MathF.Sin(angle * Angles.ToRadians), MathF.Cos(angle * Angles.ToRadians)) * 150;
            set.World.Input.ReportFinger(1, set.World.Screen.ToWindow(touch), isDown: true);
            set.World.RunFrame(1 / 60f);
            // Full lock is one and a half turns, 540 degrees: 270 gives 0.5, and from 540 on it
            // stays at 1. At 370 the finger is where it was at 10, yet 0.685 is expected, so the
            // wheel has to add up the small steps.
            Assert.Equal(MathF.Min(angle / 540f, 1), Controls.GetAxis("Steer"), tolerance: 0.01f);
        }
        set.World.Input.ReportFinger(1, set.World.Screen.ToWindow(middle), isDown: false);
        set.Run(1);
        Assert.InRange(Controls.GetAxis("Steer"), 0.3f, 0.4f);
    }

    [Fact]
    public void TheStickComesSoftlyIntoTheRecord()
    {
        var filter = new InputFilter(10, 0.6f);
        float[] values = new float[9];
        for (int i = 0; i < values.Length; i++)
        {
            filter.AddSample(Vector2.UnitY);
            values[i] = filter.GetValue().Y;
        }
        // The numbers fit a weighted mean over nine samples, each worth 0.6 of the next newer one,
        // with those still missing as zero. After one sample that is 0.4 / 0.98992 = 0.404, after
        // two 0.64 / 0.98992 = 0.647, and after nine exactly 1.
        Assert.Equal([0.404f, 0.647f, 0.792f, 0.879f, 1], [.. values[..4], values[8]], static (a, b) => MathF.Abs(a - b) < 0.001f);
    }

    [Fact]
    public void EverythingWorksOnTheSecondVisit()
    {
        using var set = new FilmSet();
        set.Run(0.5f);
        var hero = new SceneObject("Hero", position: new(7, 0, 0), tag: "Player");
        set.World.Scenes.Load(new Scene("Again", () => [hero, GameCamera.Build(hero.Transform, default), FilmSet.BuildScreen()]));
        set.Run(2);
        set.Play.Hold(Key.W);
        set.Run(0.5f);
        Assert.Equal(1, InputManager.Instance.GetInput(InputType.Move, Vector2.Zero).Y, tolerance: 0.01f);
        // The new hero stands at x = 7, so the eye must have gone with him into the second scene.
        Assert.InRange(set.Eye.Transform.Position.X, 6, 8);
        Controls.SetControlsByVehicle(VehicleType.Car);
        set.Run(0.1f);
        Assert.True(IsShown(set, "Car"));
        Assert.DoesNotContain(set.Play.Log, static line => line.Level == LogLevel.Error);
    }

    [Fact]
    public void PlayingMakesNoGarbage()
    {
        using var set = new FilmSet();
        set.Play.Hold(Key.W);
        set.Run(3);
        long before = GC.GetAllocatedBytesForCurrentThread();
        set.Run(10, each: () => set.World.Input.ReportMouse(default, new(3, 1)));
        // The three seconds before the first count keep one-time allocations of the start out of
        // it. Ten seconds are 600 frames, and the division drops the remainder: up to 599 bytes in
        // all still pass, such as the delegate for each, but not one byte per frame.
        Assert.Equal(0, (GC.GetAllocatedBytesForCurrentThread() - before) / 600);
    }
}
