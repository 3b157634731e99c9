namespace Game.GlobalComponent;

/// <summary>A car that stands against a bin or a lamp has no run-up to knock it over; its engine does it.</summary>
/// <param name="pushes">Whether it stands although its driver steps on the gas.</param>
public sealed class PushesThrough(Func<bool> pushes) : Component
{
    public const float Standing = 4, Gas = 0.5f;        // kilometres per hour; share of the pedal's way

    const float Patience = 0.5f;                        // seconds

    PseudoDynamicObject? held;
    double since, lastFelt;

    protected override void ContactStayed(Contact contact)
    {
        if (contact.Other.Object.Find<PseudoDynamicObject>() is not { OwnBody: null } prop
            || prop.m_Config.BodyMass > Object.Get<Body>().Mass) return;
        if (prop != held || Clock.StepTime - lastFelt > Patience || !pushes()) (held, since) = (prop, Clock.StepTime);
        lastFelt = Clock.StepTime;
        if (Clock.StepTime - since > Patience) prop.ReplaceOnDynamic(Vector3.Zero, Vector3.Zero);
    }
}
