namespace Game.Cars;

// What moves before the driver's eyes. Nobody sees it from outside.
public sealed partial class CarEngine
{
    public int interiorActive;                          // 1 while one looks out of it
    public Transform? SpeedNeedle, RpmNeedle, steeringWheel;
    public Vector2 SpeedNeedleRotateRange, RpmNeedleRotateRange;        // degrees at nothing, and at the end of the scale
    public float _NeedleSmoothing = 1;                  // per second

    const float SpeedScale = 400, RpmScale = 9000;
    const float WheelTurns = 1.5f, WheelPace = 2.5f;    // times the lock; per second

    public Vector3 SpeedEulers { get; private set; }
    public Vector3 RpmdEulers { get; private set; }

    void RestCockpit() => (SpeedEulers, RpmdEulers) = (SpeedNeedle?.LocalAngles ?? default, RpmNeedle?.LocalAngles ?? default);

    void MoveCockpit()
    {
        float speed = speedTypeMPH ? GetCurrentMPH() : GetCurrentKPH(), pace = Clock.StepLength * _NeedleSmoothing;
        Turn(SpeedNeedle, SpeedEulers, SpeedNeedleRotateRange, speed / SpeedScale, pace);
        Turn(RpmNeedle, RpmdEulers, RpmNeedleRotateRange, GetCurrentRPM() / RpmScale, pace / 2);
        if (steeringWheel == null) return;
        var turned = Rotations.FromAngles(steeringWheel.LocalAngles with { Z = steering * _maximumTurn * WheelTurns });
        steeringWheel.LocalRotation = Blend.Round(steeringWheel.LocalRotation, turned, Clock.StepLength * WheelPace);
    }

    static void Turn(Transform? needle, Vector3 rest, Vector2 range, float share, float pace)
    {
        if (needle == null) return;
        var shown = rest with { Z = Blend.Linear(range.X, range.Y, share) };
        needle.LocalAngles = Vector3.Lerp(needle.LocalAngles, shown, Math.Clamp(pace, 0, 1));
    }
}
