namespace Game.Cars;

/// <summary>What it runs into comes loose, if it is tagged as a prop.</summary>
public sealed class @propcollision : Component
{
    public float propMass = 25;             // kilograms

    protected override void ContactBegan(Contact contact)
    {
        var prop = contact.Other.Object;
        if (prop.Tag != "prop" || contact.Body != null) return;
        prop.Add(new Body { Mass = propMass });
        Object.Find<Body>()?.Velocity = -contact.RelativeVelocity;         // it was as good as a wall until now
    }
}
