namespace RooftopRedline.Content;

/// <summary>Lets what one sees of a car lean out of bends, dive when it brakes and squat when it pulls. Its wheels stay where they are.</summary>
public sealed class Sway : Component
{
    public float Roll = 0.45f, Pitch = 0.3f;            // degrees for each metre per second per second
    public float Most = 5;                              // degrees
    public float Delay = 0.16f;                         // seconds
    public float Height = 0.35f;                        // metres; it turns about this axis

    Body? body;
    Vector3 lastVelocity;
    Vector2 lean, speed;

    protected override void Enabled() => (body, lean, speed) = (null, Vector2.Zero, Vector2.Zero);

    protected override void Step()
    {
        // A pooled model hangs on another car each time, and only after it has been switched on.
        if (body == null)
        {
            body = Object.FindAbove<Body>();
            lastVelocity = body?.Velocity ?? Vector3.Zero;
            return;
        }
        var pull = Vector3.Transform(body.Velocity - lastVelocity, Quaternion.Conjugate(body.Transform.Rotation)) / Clock.StepLength;
        lastVelocity = body.Velocity;
        lean.X = Damp.Towards(lean.X, Math.Clamp(-pull.Z * Pitch, -Most, Most), ref speed.X, Delay, Clock.StepLength);
        lean.Y = Damp.Towards(lean.Y, Math.Clamp(pull.X * Roll, -Most, Most), ref speed.Y, Delay, Clock.StepLength);
        var turn = Rotations.FromAngles(new(lean.X, 0, lean.Y));
        var axis = new Vector3(0, Height, 0);
        Transform.PlaceLocally(axis - Vector3.Transform(axis, turn), turn);
    }
}
