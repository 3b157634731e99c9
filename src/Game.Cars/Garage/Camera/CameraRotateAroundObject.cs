namespace Game.Cars;

/// <summary>Turns the camera around the car as somebody drags, and lets it come to rest. It sits on the pivot that turns.</summary>
public sealed class CameraRotateAroundObject : Component
{
    public float xStarted, yStarted;                    // the pointer when the drag began,
    public float xDifference, yDifference;              // its way since then
    public float xCurrent, yCurrent;                    // and where it is
    public float xStartedPivot, yStartedPivot;          // pitch and yaw when the drag began, degrees
    public bool touched;                                // somebody drags
    public float xStop;                                 // where the pitch met its limit
    public Vector3 rotateTo;                            // pitch, yaw and roll that it is on its way to
    public SceneObject? b, bi;                          // it turns only while one of them is there
    public bool reset;                                  // somebody else moves the camera: wait for the next drag

    const float YawPerUnit = 50, PitchPerUnit = 30;     // degrees
    const float Lowest = 357, Highest = 50;             // of the pitch: a little from below up to steeply from above
    const float WayInFrame = 0.1f;                      // of what is left, at 60 pictures a second

    protected override void Created() => Remember();

    public void Begin(Vector2 pointer)
    {
        (xStarted, yStarted) = (xCurrent, yCurrent) = (pointer.X, pointer.Y);
        Remember();
        reset = false;
    }

    void Remember() => (xStartedPivot, yStartedPivot) = (Transform.Angles.X, Transform.Angles.Y);

    protected override void Frame()
    {
        if (reset || !(b is { IsActive: true } || bi is { IsActive: true })) return;
        HoldPitch();
        (xDifference, yDifference) = (xCurrent - xStarted, yCurrent - yStarted);
        rotateTo = new(xStartedPivot - PitchPerUnit * yDifference, yStartedPivot + YawPerUnit * xDifference, rotateTo.Z);
        float share = Clock.RealShare(WayInFrame * Clock.UsualRate);
        Transform.Rotation = Quaternion.Lerp(Transform.Rotation, Rotations.FromAngles(rotateTo), share);
        HoldPitch();
    }

    void HoldPitch()
    {
        var angles = Transform.Angles;
        if (angles.X is <= Highest or >= Lowest) return;
        xStop = angles.X > 150 ? Lowest + 0.1f : Highest - 0.1f;
        Transform.Angles = angles with { X = xStop };
        (yStarted, xStartedPivot) = (yCurrent, xStop);
    }
}
