namespace Game.GlobalComponent.Qwest;

/// <summary>Go there on foot; an offer may follow.</summary>
public class ReachPointTaskBuyTask : ReachPointTask
{
    protected override bool TellsPlace => false;

    protected override void GoOn() => QuestForBuyItem.GoOnFrom(this);
}
