/*
 * Hands Fill a ReachPointTaskBuyTask, so that arriving on foot can bring up an offer.
 */
namespace Game.GlobalComponent.Qwest;

public sealed class ReachPointTaskNodeBuyItem : ReachPointTaskNode
{
    public override BaseTask ToPo() => Fill(new ReachPointTaskBuyTask());
}
