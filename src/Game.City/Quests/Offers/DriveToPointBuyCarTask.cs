namespace Game.GlobalComponent.Qwest;

/// <summary>Drive there; an offer may follow.</summary>
public sealed class DriveToPointBuyCarTask : DriveToPointTask
{
    protected override void GoOn() => QuestForBuyItem.GoOnFrom(this);
}
