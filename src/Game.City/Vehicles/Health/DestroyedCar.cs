/*
 * Throws the wheels off a pooled wreck and gathers them again once its time is up. Init must come
 * before DeInitWithDelay, because it records the places to which the routine returns the wheels.
 */
namespace Game.Vehicle;

/// <summary>A burning wreck. Its wheels fly off, and come back before it goes to its pool.</summary>
public sealed class DestroyedCar : Component
{
    public sealed record StartedTranform(SceneObject Object, Vector3 LocalPosition, Quaternion LocalRotation);

    public List<Body> LeftWheels = [], RightWheels = [];
    public float WheelPushStrength = 10;                // newtons

    readonly List<StartedTranform> startedTranforms = [];

    public void Init()
    {
        // Only the first Init records them, while the wheels still hang in place; later lives of
        // the same wreck reuse that list.
        if (startedTranforms.Count == 0)
        {
            AddTranformsInList(LeftWheels);
            AddTranformsInList(RightWheels);
        }
        ApplyForceOnToWheels(LeftWheels, -Transform.Right);
        ApplyForceOnToWheels(RightWheels, Transform.Right);
    }

    public void DeInitWithDelay(float delay) => StartRoutine(DeInit(delay));

    void AddTranformsInList(List<Body> wheels)
    {
        foreach (var wheel in wheels) startedTranforms.Add(new(wheel.Object, wheel.Transform.LocalPosition, wheel.Transform.LocalRotation));
    }

    void ApplyForceOnToWheels(List<Body> wheels, Vector3 direction)
    {
        foreach (var wheel in wheels)
        {
            wheel.Object.SetParent(null);
            wheel.Add(Push.Force, direction * WheelPushStrength);
        }
    }

    IEnumerator<Wait> DeInit(float delay)
    {
        yield return Wait.Seconds(delay);
        foreach (var (wheel, position, rotation) in startedTranforms)
        {
            // The parent comes first, since the recorded position and rotation are local and were
            // taken below the wheel's first parent.
            wheel.SetParent(Object);
            wheel.Transform.PlaceLocally(position, rotation);
        }
        PoolManager.Instance.ReturnToPool(Object);
    }
}
