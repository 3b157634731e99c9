namespace Game.PickUps;

/// <summary>Stays where it is as long as the hero needs nothing.</summary>
public sealed class HealthPickup : PickUp
{
    public HealthPackType HealthPackType;

    float Share => HealthPackType switch { HealthPackType.Small => 0.2f, HealthPackType.Medium => 0.4f, _ => 0.8f };

    public override void TakePickUp()
    {
        var health = Hero.Health;
        if (health.Current >= health.Max)
        {
            PickUpManager.Instance.NeedsNone.Raise();
            return;
        }
        Tell(MessageType.HealthPack, $"{(int)MathF.Round(Share * 100)}");
        Hero.AddHealth((int)(Share * health.Max));
        base.TakePickUp();
    }
}
