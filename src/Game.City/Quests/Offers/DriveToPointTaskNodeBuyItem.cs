/*
 * Hands Fill a DriveToPointBuyCarTask, so that arriving can bring up an offer.
 */
namespace Game.GlobalComponent.Qwest;

public sealed class DriveToPointTaskNodeBuyItem : DriveToPointTaskNode
{
    public override BaseTask ToPo() => Fill(new DriveToPointBuyCarTask());
}
