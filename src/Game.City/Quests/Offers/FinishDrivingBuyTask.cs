namespace Game.GlobalComponent.Qwest;

/// <summary>The test drive is over: as the last task of its quest it takes the vehicle away.</summary>
public sealed class FinishDrivingBuyTask : ReachPointTaskBuyTask
{
    protected override void GoOn()
    {
        base.GoOn();
        if (NextTask == null) StartSpontaiousQuest.Instance.HideTheCar();
    }
}
