namespace Game.GlobalComponent;

/// <summary>On whatever moves fast and heavily: tells props that they have been hit. They don't listen themselves, for there are thousands.</summary>
public sealed class Ram : Component
{
    Body body = null!;

    protected override void Created() => body = Object.Get<Body>();

    protected override void ContactBegan(Contact contact) => contact.Other.Object.Find<PseudoDynamicObject>()?.Hit(body, contact);
    protected override void ContactStayed(Contact contact) => ContactBegan(contact);
}
