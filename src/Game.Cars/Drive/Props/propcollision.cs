namespace Game.Cars;

/// <summary>What it runs into comes loose, if it is tagged as a prop.</summary>
public sealed class @propcollision : Component
{
    public float propMass = 25;             // kilograms

    protected override void ContactBegan(Contact contact)
    {
        var prop = contact.Other.Object;
        if (prop.Tag == "prop" && contact.Body == null) prop.Add(new Body { Mass = propMass });
    }
}
