namespace RooftopRedline.Content;

/// <summary>A car that stands against a bin or a lamp has no run-up to knock it over; its engine does it.</summary>
sealed class PushesThrough : Component
{
    const float Patience = 0.5f;            // seconds
    const float Standing = 4, Gas = 0.5f;   // kilometres per hour; share of the pedal's way

    PseudoDynamicObject? held;
    double since, lastFelt;

    protected override void ContactStayed(Contact contact)
    {
        if (contact.Other.Object.Find<PseudoDynamicObject>() is not { OwnBody: null } prop) return;
        var car = TheManager.kerv_controller;
        bool pushes = car.speed < Standing && MathF.Max(car.gasInput, car.brakeInput) > Gas;
        if (!pushes || prop != held || Clock.StepTime - lastFelt > Patience) (held, since) = (prop, Clock.StepTime);
        lastFelt = Clock.StepTime;
        if (Clock.StepTime - since > Patience) prop.ReplaceOnDynamic(Vector3.Zero, Vector3.Zero);
    }
}
