namespace Game.PickUps;

/// <summary>What somebody has been sent to fetch.</summary>
public sealed class QuestPickUp : PickUp
{
    public const float QuestItemSpawnY = 1;         // metres above the place where it is dropped

    public QwestPickupType type;
    public string? Title;                           // as players read it
    public BaseTask? RelatedTask;                   // the one that it was dropped for

    public override void DeInit()
    {
        base.DeInit();
        RelatedTask = null;
    }

    public override void TakePickUp()
    {
        Tell(MessageType.QuestItem, Title ?? $"{type}");
        GameEventManager.Instance.Event.PickedQwestItemEvent(Transform.Position, type, RelatedTask);
        base.TakePickUp();
    }
}
