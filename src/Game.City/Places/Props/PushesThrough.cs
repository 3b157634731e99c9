namespace Game.GlobalComponent;

/// <summary>A car that stands against a bin or a lamp has no run-up to knock it over; its engine does it.</summary>
/// <param name="pushes">Whether it stands although its driver steps on the gas.</param>
public sealed class PushesThrough(Func<bool> pushes) : Component
{
    public const float Standing = 4, Gas = 0.5f;        // kilometres per hour; share of the pedal's way

    const float Patience = 0.5f;                        // seconds

    Collider? held;
    double since, lastFelt;

    protected override void ContactStayed(Contact contact)
    {
        if (PseudoDynamicObject.StandingAt(contact.Other) is not { } family || family.BodyMass > Object.Get<Body>().Mass) return;
        if (contact.Other != held || Clock.StepTime - lastFelt > Patience || !pushes()) (held, since) = (contact.Other, Clock.StepTime);
        lastFelt = Clock.StepTime;
        if (Clock.StepTime - since > Patience) PseudoDynamicObject.Loosen(contact.Other);
    }
}
