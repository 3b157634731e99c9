/*
 * Hands Fill a FinishDrivingBuyTask, which takes the vehicle away if nothing follows.
 */
namespace Game.GlobalComponent.Qwest;

public sealed class FinishDrivingAndBuyingQuestNode : ReachPointTaskNode
{
    public override BaseTask ToPo() => Fill(new FinishDrivingBuyTask());
}
