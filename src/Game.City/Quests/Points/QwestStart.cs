namespace Game.GlobalComponent.Qwest;

/// <summary>
/// Whoever walks up to it has said yes, to one job: the next one waits until he comes back. Only what he has given up waits for his word as well.
/// </summary>
public sealed class QwestStart : HeroTrigger
{
    public Qwest? Qwest { get; private set; }

    public void Offer(Qwest? quest)
    {
        Qwest = quest;
        quest?.Start = this;
    }

    /// <summary>He stands before it and may take it once more.</summary>
    public bool Asks => IsHeHere && Qwest is { IsGivenUp: true, CanBegin: true } && !GameEventManager.Instance.TimeQwestActive;

    /// <summary>While a quest runs against the clock it waits for the next visit.</summary>
    protected override void Entered(CharacterSensor senses)
    {
        var runner = GameEventManager.Instance;
        if (runner.CurrentTimeQwest != null || Qwest == null) return;
        TakeEarliest(runner);
        if (!Qwest.CanBegin || Qwest.IsGivenUp) return;
        World.Log.Message(senses.Object.Name, Object);
        World.Log.Message(Qwest.Name, Object);
        Begin();
    }

    /// <summary>One job after the other: the pay of the last one comes before the next letter.</summary>
    public void Begin()
    {
        if (UIGame.Instance?.questCompleteUI?.IsToldBefore(Begin) == true) return;
        var runner = GameEventManager.Instance;
        runner.StartQwest(Qwest!);
        foreach (var other in runner.availableQwests) other.Start?.MustBeLeftFirst();
        PoolManager.Instance.ReturnToPool(this);
    }

    /// <summary>They all stand at one place, and which of them feels him first is up to chance. What was offered first begins first.</summary>
    void TakeEarliest(GameEventManager runner)
    {
        var own = Qwest!;
        var earliest = runner.availableQwests.Find(quest => quest is { CanBegin: true, IsGivenUp: false } && (quest == own || quest.Start is { Waits: true }));
        if (earliest is not { Start: { } other } || other == this) return;
        Offer(earliest);
        other.Offer(own);
    }
}
