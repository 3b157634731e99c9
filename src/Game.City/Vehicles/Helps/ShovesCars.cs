namespace Game.Vehicle;

/// <summary>
/// Traffic gives way to the player's car: whoever drives into somebody keeps some of his speed, and whoever steps on the gas against a car that
/// stands in his way moves it, whatever its brakes say.
/// </summary>
/// <param name="gas">Above 0 he wants to go ahead, below 0 back, at 0 he doesn't step on the gas.</param>
public sealed class ShovesCars(Func<float> gas) : Component
{
    const float Given = 0.3f, OneBlow = 0.5f;       // of the speed at which they meet, which both get on top of what physics leaves them; seconds
    const float Shove = 24, Fastest = 5;            // metres per second per second, more than tyres hold, and metres per second
    const float Aside = 0.6f;                       // share of the way that leads out of his way
    const float Heaviest = 7;                       // times his own weight; a tank doesn't care

    Body body = null!;
    Body? held;
    Vector3 before;
    double lastBlow;

    protected override void Created() => body = Object.Get<Body>();

    protected override void ContactBegan(Contact contact)
    {
        if (gas() == 0 || !IsCar(contact)) return;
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

    bool IsCar(Contact contact) => contact.Body is { } other && contact.Other.Layer == Layers.BigDynamic && other.Mass < body.Mass * Heaviest;

    /// <summary>Several colliders of a car may touch: it is shoved once in a step.</summary>
    protected override void Step()
    {
        before = body.Velocity;
        if (held.IsAlive && gas() is var wish and not 0) ShoveAside(held, MathF.Sign(wish));
        held = null;
    }

    void ShoveAside(Body other, float direction)
    {
        var (ahead, off) = (Transform.Forward.Level.Normalized * direction, other.Transform.Position - Transform.Position);
        if (Vector3.Dot(off, ahead) < 0) return;
        var way = (ahead + Transform.Right * (MathF.Sign(Vector3.Dot(off, Transform.Right)) * Aside)).Normalized;
        if (Vector3.Dot(other.Velocity, way) < Fastest) other.Add(Push.Acceleration, way * Shove);
    }
}
