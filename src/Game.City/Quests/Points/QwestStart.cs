namespace Game.GlobalComponent.Qwest;

/// <summary>Whoever walks up to it has said yes.</summary>
public sealed class QwestStart : HeroTrigger
{
    public Qwest? Qwest;

    /// <summary>While a quest runs against the clock it waits for the next visit.</summary>
    protected override void Entered(CharacterSensor senses)
    {
        var runner = GameEventManager.Instance;
        if (runner.CurrentTimeQwest != null || Qwest == null) return;
        World.Log.Message(senses.Object.Name, Object);
        World.Log.Message(Qwest.Name, Object);
        runner.StartQwest(Qwest);
        PoolManager.Instance.ReturnToPool(this);
    }
}
