namespace Game.PickUps;

/// <summary>One of a set, hidden in the city.</summary>
public sealed class CollectionPickup : PickUp
{
    const int Worth = 2000;

    public CollectionPickUpsManager.CollectionTypes CollectionType;
    public required string m_ShowedName;        // of the set

    protected override void TakePickUp()
    {
        CollectionPickUpsManager.Instance?.ElementWasTaken(this);
        Tell(MessageType.Money, $"{Worth}");
        PlayerInfoManager.Instance.ChangeInfoValue(PlayerInfoType.Money, Worth, useVipMultipler: true);
        base.TakePickUp();
    }
}
