/*
 * Restores a set amount of the hero's stamina, then has the base class retire the pickup.
 */
namespace Game.PickUps;

public sealed class EnergyPickup : PickUp
{
    public float enegryCountInPickUp = 35;

    public override void TakePickUp()
    {
        Tell(MessageType.Enegry, $"{enegryCountInPickUp:0.##}");
        Hero.stats.stamina.Change(enegryCountInPickUp);
        base.TakePickUp();
    }
}
