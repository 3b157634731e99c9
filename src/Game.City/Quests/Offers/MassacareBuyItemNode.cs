/*
 * Hands Fill a MassacreTaskBuyItem, which takes its weapon from the offer when it starts.
 */
namespace Game.GlobalComponent.Qwest;

public sealed class MassacareBuyItemNode : MassacreTaskNode
{
    public override BaseTask ToPo() => Fill(new MassacreTaskBuyItem());
}
