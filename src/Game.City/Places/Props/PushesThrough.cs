namespace Game.GlobalComponent;

/// <summary>
/// A car that stands against a bin or a lamp has no run-up to knock it over; its engine does it. What lies already, held by a wall or by the next lamp,
/// no longer stops it, and isn't pushed along down the whole street either.
/// </summary>
/// <param name="pushes">Whether its driver steps on the gas.</param>
/// <param name="fells">Whether it is strong enough for what stands.</param>
public sealed class PushesThrough(Func<bool> pushes, bool fells = true) : Component
{
    public const float Gas = 0.5f;                      // share of the pedal's way

    const float Standing = 4, Crawling = 20;            // kilometres per hour, against what stands and what lies
    const float Fastest = 30;                           // metres per second: what a vehicle wouldn't fell with such a run-up doesn't mind its engine
    const float Patience = 0.25f, Lying = 0.15f;        // seconds; the second for what lies already

    Spell held;

    protected override void ContactStayed(Contact contact)
    {
        var family = PseudoDynamicObject.StandingAt(contact.Other);
        var fallen = family == null ? PseudoDynamicObject.FallenAt(contact.Other) : null;
        var body = Object.Get<Body>();
        if (((fells ? family : null) ?? fallen?.m_Config) is not { } thing || thing.BodyMass > body.Mass || thing.StayImpulse > body.Mass * Fastest) return;
        bool isHeld = pushes() && body.Velocity.Length() * 3.6f < (fallen != null ? Crawling : Standing);
        // Whatever it touches: a felled tree has a trunk and a crown, and lies on the next lamp.
        if (held.Feel(Clock.StepTime, Patience, isHeld) <= (fallen != null ? Lying : Patience)) return;
        if (fallen != null) fallen.GiveWay();
        else PseudoDynamicObject.Loosen(contact.Other);
    }
}
