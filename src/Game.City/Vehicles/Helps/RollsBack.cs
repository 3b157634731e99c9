namespace Game.Vehicle;

/// <summary>Whoever lies there on a side or on the roof rolls back onto the wheels as soon as the player steers or steps on a pedal.</summary>
/// <param name="tries">Whether he does.</param>
public sealed class RollsBack(Func<bool> isOverturned, Func<bool> tries) : Component
{
    const float Patience = 0.5f;            // seconds that it lies still
    const float Rests = 2;                  // metres per second
    const float Fastest = 3, Pace = 5;      // radians per second, and share of the rest in a second
    const float Done = 12;                  // degrees off the vertical
    const float Lift = 1;                   // metres per second: out of whatever it is wedged into
    const float Longest = 2;                // seconds

    Body body = null!;
    float lies, rolls;

    protected override void Created() => body = Object.Get<Body>();

    protected override void Step()
    {
        if (rolls > 0)
        {
            rolls -= Clock.StepLength;
            Roll();
            return;
        }
        lies = isOverturned() && body.Velocity.Length() < Rests ? lies + Clock.StepLength : 0;
        if (lies > Patience && tries()) (lies, rolls) = (0, Longest);
    }

    void Roll()
    {
        var up = Transform.Up;
        float off = MathF.Acos(Math.Clamp(up.Y, -1, 1));
        if (off * Angles.ToDegrees < Done)
        {
            (rolls, body.Spin) = (0, Vector3.Zero);
            return;
        }
        var axis = Vector3.Cross(up, Vector3.UnitY);
        axis = axis.Length() > 0.1f ? axis.Normalized : Transform.Forward;          // right on its roof, either side will do
        body.Spin = axis * MathF.Min(Fastest, off * Pace);
        if (off > MathF.PI / 4) body.Velocity = body.Velocity with { Y = MathF.Max(body.Velocity.Y, Lift) };
    }
}
