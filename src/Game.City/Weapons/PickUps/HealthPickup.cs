namespace Game.PickUps;

/// <summary>Stays where it is as long as the hero needs nothing.</summary>
public sealed class HealthPickup : PickUp
{
    const float Tells = 5;                  // seconds in which he reads how much the last one did; that the next can wait would contradict it

    public HealthPackType HealthPackType;

    float Share => HealthPackType switch { HealthPackType.Small => 0.2f, HealthPackType.Medium => 0.4f, _ => 0.8f };

    public override void TakePickUp()
    {
        var (health, loot) = (Hero.Health, PickUpManager.Instance);
        if (health.Current >= health.Max)
        {
            if (!PlayerInteractionsManager.Instance.inVehicle && Clock.GameTime > loot.HealedAt + Tells) loot.NeedsNone.Raise();
            return;
        }
        Tell(MessageType.HealthPack, $"{(int)MathF.Round(Share * 100)}");
        Hero.AddHealth((int)(Share * health.Max));
        loot.HealedAt = Clock.GameTime;
        base.TakePickUp();
    }
}
