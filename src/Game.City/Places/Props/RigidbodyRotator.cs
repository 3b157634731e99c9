/// <summary>Turns a body, so that what lies on it is carried along.</summary>
public sealed class RigidbodyRotator : Component
{
    const float Share = 0.7f;

    public Body? rb;
    public Vector3 velocity;                // degrees a second

    protected override void Step() => rb?.Transform.Rotation *= Rotations.FromAngles(velocity * Share * Clock.StepLength);
}
