namespace Game.GlobalComponent.Qwest;

/// <summary>A task that is written down by its own name and fields, so it needs no kind of node.</summary>
public sealed class StepNode(BaseTask written) : TaskNode
{
    public BaseTask Written => written;

    public override BaseTask ToPo() => ToPoBase(written);
}
