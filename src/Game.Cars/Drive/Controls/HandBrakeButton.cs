using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Locks the rear wheels and lets the car slide. A slide that has begun stays easy to hold after it is let go.</summary>
public sealed class HandBrakeButton : DrivingButton
{
    public Element? handBrakeSpritePivot;   // the lever's picture

    const float Pulled = -30;               // degrees

    protected override void OnPress(bool pressed)
    {
        Pull(handBrakeSpritePivot, pressed ? Pulled : 0);
        if (!TheManager.driftExtremeMode && (pressed || !Car.driftingNow)) Loosen(pressed);
        Car.handbrakeInput = pressed ? 1 : 0;
    }

    /// <summary>The slide is over, and nobody pulls any more.</summary>
    protected override void Frame()
    {
        base.Frame();
        if (Car.IsAlive && TheManager.driftMode && !TheManager.driftExtremeMode && Car.handbrakeInput == 0 && !Car.driftingNow) Loosen(false);
    }

    static void Loosen(bool loose)
    {
        TheManager.driftMode = loose;
        Car.FrontWheelCollider.SetProperBehaviourSettings();
        Car.RearWheelCollider.SetProperBehaviourSettings();
    }
}
