namespace Game.Vehicle;

/// <summary>
/// A car that hangs on a quay or a wall with wheels in the air, or on a bank too steep for its tyres, is heaved the way its driver wants, or he
/// would have to leave it there.
/// </summary>
/// <param name="gas">Above 0 he wants to go ahead, below 0 back, at 0 he doesn't step on the gas.</param>
public sealed class GetsOffEdges(Func<float> gas, IReadOnlyList<RoadWheel> wheels) : Component
{
    const float Patience = 0.6f;            // seconds that it tries by itself
    const float Rocks = 0.2f;               // seconds in which a wheel that hangs may touch the ground
    const float Walking = 8;                // kilometres per hour; faster it is free
    const float Along = 6, Up = 5;          // metres per second, every second
    const float Steep = 0.94f, Wall = 0.5f; // cosines of its lean

    Body body = null!;
    float tried;
    double hung = double.NegativeInfinity;

    protected override void Created() => body = Object.Get<Body>();

    protected override void Step()
    {
        float way = MathF.Sign(gas());
        if (Hangs()) hung = Clock.StepTime;
        if (way == 0 || Clock.StepTime - hung > Rocks) tried = 0;
        else if (MathF.Abs(Vector3.Dot(body.Velocity, Transform.Forward)) * 3.6f < Walking && (tried += Clock.StepLength) > Patience)
            body.Add(Push.Acceleration, Transform.Forward * (way * Along) + Vector3.UnitY * Up);
    }

    bool Hangs()
    {
        if (Transform.Up.Y < Steep) return Transform.Up.Y > Wall;
        for (int i = 0; i < wheels.Count; i++)
            if (!wheels[i].OnGround) return true;
        return false;
    }
}
