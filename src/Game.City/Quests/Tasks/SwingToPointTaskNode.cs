/*
 * Makes a SwingToPointTask, whose place and radius the inherited Fill sets.
 */
namespace Game.GlobalComponent.Qwest;

public sealed class SwingToPointTaskNode : ReachPointTaskNode
{
    public override BaseTask ToPo() => Fill(new SwingToPointTask());
}
