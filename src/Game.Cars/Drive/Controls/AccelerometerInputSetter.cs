using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Steers by tilting the device. On a desk the mouse stands in: its way from the middle of the window is the tilt.</summary>
public sealed class AccelerometerInputSetter : Component
{
    const float FullTilt = 0.35f;           // share of the window's width from its middle

    static readonly PerWorld<float> strength = new(static () => 0.8f);

    public static float sensitivity { get => strength.Value; set => strength.Value = value; }

    protected override void Frame()
    {
        var screen = World.Screen;
        float tilt = (screen.Pointer(Pointer.Mouse).Position.X / screen.Size.X - 0.5f) / FullTilt;
        if (TheManager.kerv_controller.IsAlive) TheManager.kerv_controller.steerInput = Math.Clamp(tilt * sensitivity, -1, 1);
    }
}
