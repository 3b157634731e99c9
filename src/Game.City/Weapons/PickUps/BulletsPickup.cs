namespace Game.PickUps;

public sealed class BulletsPickup : PickUp
{
    public AmmoTypes BulletType;

    public override void TakePickUp()
    {
        AmmoManager.Instance?.AddAmmo(BulletType);
        Tell(MessageType.Bullets, $"{BulletType}");
        base.TakePickUp();
    }
}
