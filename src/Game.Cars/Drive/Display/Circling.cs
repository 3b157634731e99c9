namespace Game.Cars;

/// <summary>Whether somebody only drives round and round. Who turns the other way, as in an eight, begins anew.</summary>
sealed class Circling
{
    const float Soon = 200, Enough = 360;   // degrees to one side,
    const float Forgotten = 1.5f;           // less those for each metre: a road may turn for ever
    const float TurnsBack = 70, Obeys = 10; // degrees to the other side, until he may begin anew and has understood
    const float Slowest = 3;                // metres per second, below which nobody can tell where he drives

    float? heading;
    float turned, back;                     // the first to the right, the second to whatever is the other side

    public bool IsOn => MathF.Abs(turned) > Enough;

    /// <summary>Time to turn the other way, which he doesn't do yet. Until he is round once his metres count.</summary>
    public bool IsNear => MathF.Abs(turned) > Soon && back < Obeys;

    public void Begin() => (heading, turned, back) = (null, 0, 0);

    public void Look(Vector3 velocity, float time)
    {
        float speed = velocity.Level.Length();
        if (speed < Slowest) return;
        float now = Angles.Heading(velocity), by = Angles.Between(heading ?? now, now);
        heading = now;
        bool isBack = by * turned < 0;
        back = MathF.Max(0, back + (isBack ? MathF.Abs(by) : -MathF.Abs(by)));
        if (!isBack) turned += by;
        turned = Blend.Towards(turned, 0, speed * time * Forgotten);
        if (back > TurnsBack) Begin();
    }
}
