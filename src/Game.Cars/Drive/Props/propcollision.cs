namespace Game.Cars;

/// <summary>What it runs into comes loose, if it is tagged as a prop.</summary>
public sealed class @propcollision : Component
{
    public float propMass = 25;             // kilograms

    /// <summary>This stood there, and doesn't any more.</summary>
    public Action<SceneObject>? Loosened;

    protected override void ContactBegan(Contact contact)
    {
        var prop = contact.Other.Object;
        if (prop.Tag != "prop" || contact.Body != null) return;
        // With its weight on the ground a lamp would never fall over.
        prop.Add(new Body { Mass = propMass, CentreOfMass = prop.Find<BoxCollider>()?.Centre ?? Vector3.Zero });
        Object.Find<Body>()?.Velocity = -contact.RelativeVelocity;         // it was as good as a wall until now
        Loosened?.Invoke(prop);
    }
}
