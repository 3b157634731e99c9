namespace Game.PickUps;

/// <summary>One of a set, hidden in the city.</summary>
public sealed class CollectionPickup : PickUp
{
    public const int Worth = 2000;

    public CollectionPickUpsManager.CollectionTypes CollectionType;
    public Sound? collectionPickupSound;        // with one, the hero hears how much such a find is worth
    public string m_ShowedName = "";            // of the set; its own name if there is none

    public override void TakePickUp()
    {
        CollectionPickUpsManager.Instance?.ElementWasTaken(Object);
        Tell(MessageType.Money, $"{Worth}");
        PlayerInfoManager.Instance.ChangeInfoValue(PlayerInfoType.Money, Worth, useVipMultipler: true);
        if (collectionPickupSound != null) PointSoundManager.Instance?.PlaySoundAtPoint(Hero.Transform.Position, TypeOfSound.GetCollectionItem);
        base.TakePickUp();
    }
}
