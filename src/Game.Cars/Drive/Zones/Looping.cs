namespace Game.Cars;

/// <summary>Leads a quick car along a looping. Whoever came in a little askew would be thrown out at the top.</summary>
public sealed class Looping : Component
{
    public required Vector3[] Way;          // the middle of its road, in its own axes

    const float Near = 20, Reach = 5;       // metres from it, and from the middle of its road
    const float Slowest = 60 / 3.6f;        // metres per second: who is slower falls anyway
    const float Aligned = 0.8f;             // cosine of the angle to it: nobody is turned round who only crosses it
    const float Home = 4, Turning = 6;      // how quickly it gets him to the middle, and to look ahead: shares a second
    const float Firm = 12;                  // a second

    protected override void Step()
    {
        if (TheManager.carObject.Find<Body>() is not { Transform: var car } body || Vector3.Distance(car.Position, Transform.Position) > Near) return;
        if (Nearest(Transform.ToLocal(car.Position)) is not var (leg, place)) return;
        var ahead = (Transform.ToWorld(Way[leg + 1]) - Transform.ToWorld(Way[leg])).Normalized;
        var (velocity, up) = (body.Velocity, car.Up);
        if (Vector3.Dot(velocity, ahead) < 0) ahead = -ahead;           // it looks the same from its other end
        if (Vector3.Dot(velocity, ahead) < Slowest || Vector3.Dot(velocity.Normalized, ahead) < Aligned) return;
        var right = Vector3.Cross(up, ahead).Normalized;
        float share = Clock.Share(Firm), home = Vector3.Dot(Transform.ToWorld(place) - car.Position, right) * Home;
        body.Velocity += right * (home - Vector3.Dot(velocity, right)) * share;
        float turn = MathF.Asin(Math.Clamp(Vector3.Dot(Vector3.Cross(car.Forward, ahead), up), -1, 1)) * Turning;
        body.Spin += up * (turn - Vector3.Dot(body.Spin, up)) * share;
    }

    (int Leg, Vector3 Place)? Nearest(Vector3 car)
    {
        (int Leg, Vector3 Place)? found = null;
        float least = Reach;
        for (int i = 0; i < Way.Length - 1; i++)
        {
            var place = new Leg(Way[i], Way[i + 1]).Nearest(car);
            if (Vector3.Distance(place, car) is var away && away < least) (found, least) = ((i, place), away);
        }
        return found;
    }
}
