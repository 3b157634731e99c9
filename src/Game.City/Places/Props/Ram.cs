namespace Game.GlobalComponent;

/// <summary>
/// On whatever moves fast and heavily: what it hits harder than that bears comes loose, and it keeps its speed and its way. Props don't listen
/// themselves, for there are thousands.
/// </summary>
public sealed class Ram : Component
{
    /// <summary>It has just knocked this over.</summary>
    public Action<PseudoDynamicObject>? Felled;

    Body body = null!;
    Vector3 spin;                       // before the simulation answered
    (Collider? Other, float Impulse, Vector3 Velocity, Vector3 Spin) lastStep;

    protected override void Created() => body = Object.Get<Body>();

    protected override void Step() => spin = body.Spin;

    protected override void ContactBegan(Contact contact) => Strike(contact, 0, -contact.RelativeVelocity, spin);

    /// <summary>The answer to one blow is often spread over two steps.</summary>
    protected override void ContactStayed(Contact contact)
    {
        if (contact.Other == lastStep.Other) Strike(contact, lastStep.Impulse, lastStep.Velocity, lastStep.Spin);
        else Strike(contact, 0, -contact.RelativeVelocity, spin);
    }

    void Strike(Contact contact, float before, Vector3 velocity, Vector3 turning)
    {
        if (PseudoDynamicObject.StandingAt(contact.Other) is not { } family) return;
        lastStep = (contact.Other, contact.Impulse, -contact.RelativeVelocity, spin);
        if (before + contact.Impulse < family.StayImpulse) return;
        var prop = PseudoDynamicObject.Loosen(contact.Other);
        (body.Velocity, body.Spin) = (velocity, turning);
        if (prop != null) Felled?.Invoke(prop);
    }
}
