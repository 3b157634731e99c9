namespace Game.Vehicle;

/// <summary>Passes on what a separate body of a vehicle touches.</summary>
public sealed class OnCollisionEnterRerouting : Component
{
    public DrivableVehicle? Reciever;

    protected override void ContactBegan(Contact contact) => Reciever?.OnCollisionEnter(contact);
}
