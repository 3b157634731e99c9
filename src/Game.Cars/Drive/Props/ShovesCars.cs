namespace Game.Cars;

/// <summary>
/// Traffic gives way to the player's car: whoever drives into somebody keeps some of his speed, and whoever steps on the gas against a car that
/// stands in his way moves it, whatever its brakes say.
/// </summary>
public sealed class ShovesCars : Component
{
    const float Given = 0.3f, OneBlow = 0.5f;       // of the speed at which they meet, which both get on top of what physics leaves them; seconds
    const float Gas = 0.5f;                         // share of the pedal's way
    const float Shove = 24, Fastest = 5;            // metres per second per second, more than tyres hold, and metres per second
    const float Aside = 0.6f;                       // share of the way that leads out of his way

    RoadCar car = null!;
    Body body = null!;
    Body? held;
    Vector3 before;
    double lastBlow;

    protected override void Created() => (car, body) = (Object.Get<RoadCar>(), Object.Get<Body>());

    protected override void ContactBegan(Contact contact)
    {
        if (!IsCar(contact)) return;
        held = contact.Body;
        var into = -contact.Normal.Level;
        float meet = MathF.Min(Vector3.Dot(before, into), Vector3.Dot(contact.RelativeVelocity, contact.Normal));
        if (meet <= 0 || Clock.StepTime - lastBlow < OneBlow) return;
        lastBlow = Clock.StepTime;
        body.Add(Push.VelocityChange, into * (meet * Given));
        held!.Add(Push.VelocityChange, into * (meet * Given * 1.5f));
    }

    protected override void ContactStayed(Contact contact)
    {
        if (IsCar(contact)) held = contact.Body;
    }

    static bool IsCar(Contact contact) => contact.Body != null && contact.Other.Layer == Layers.BigDynamic;

    /// <summary>Several colliders of a car may touch: it is shoved once in a step.</summary>
    protected override void Step()
    {
        before = body.Velocity;
        if (held.IsAlive && MathF.Max(car.gasInput, car.brakeInput) > Gas) ShoveAside(held);
        held = null;
    }

    void ShoveAside(Body other)
    {
        var (ahead, off) = (Transform.Forward.Level.Normalized * car.direction, other.Transform.Position - Transform.Position);
        if (Vector3.Dot(off, ahead) < 0) return;
        var way = (ahead + Transform.Right * (MathF.Sign(Vector3.Dot(off, Transform.Right)) * Aside)).Normalized;
        if (Vector3.Dot(other.Velocity, way) < Fastest) other.Add(Push.Acceleration, way * Shove);
    }
}
