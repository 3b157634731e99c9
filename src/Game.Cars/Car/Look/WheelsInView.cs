namespace Game.Cars;

/// <summary>Lets the wheels that one sees spring, steer and turn as those that carry the car. What hangs on a hub itself doesn't turn.</summary>
public sealed class WheelsInView(SceneObject[] hubs, SceneObject[] turning) : Component
{
    readonly float[] angles = new float[hubs.Length];
    readonly List<CarWheel> wheels = [];
    double turnedAt = double.NegativeInfinity;

    const float TurnTime = 0.9f;            // seconds

    /// <summary>Once around and a bit, so that one sees a new rim from all sides.</summary>
    public void Turn() => turnedAt = Clock.GameTime;

    protected override void Created() => Object.FindAllBelow(wheels, alsoInactive: true);

    /// <summary>For a car whose wheels nobody changes any more: they are drawn together.</summary>
    public void Join(SceneObject above) => above.Add(MovingModel.Join("Wheels", [.. hubs, .. turning]));

    protected override void Late()
    {
        float shown = 360 * Ease.OutQuint.At(Math.Clamp((float)(Clock.GameTime - turnedAt) / TurnTime, 0, 1));
        for (int i = 0; i < hubs.Length; i++)
        {
            var (road, camber) = (wheels[i].Road, wheels[i].camber);
            bool isRight = road.Centre.X > 0;
            var rotation = Rotations.About(Vector3.UnitY, road.SteerAngle) * Rotations.About(Vector3.UnitZ, isRight ? camber : -camber);
            hubs[i].Transform.PlaceLocally(road.Centre - Vector3.UnitY * road.Extension, rotation);
            angles[i] = Angles.Wrap(angles[i] + road.Spin * Clock.FrameTime * Angles.ToDegrees);
            turning[i].Transform.LocalRotation = Rotations.About(Vector3.UnitX, angles[i] + shown);
        }
    }
}
