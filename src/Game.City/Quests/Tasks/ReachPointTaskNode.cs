/*
 * Makes a ReachPointTask from a node; Fill sets place and radius before ToPoBase, and is generic
 * so that nodes of derived tasks can share it.
 */
namespace Game.GlobalComponent.Qwest;

public class ReachPointTaskNode : TaskNode
{
    public Transform? PointPosition;                // otherwise its own place
    public float AdditionalPointRadius;

    public override BaseTask ToPo() => Fill(new ReachPointTask());

    protected T Fill<T>(T task) where T : ReachPointTask
    {
        (task.PointPosition, task.AdditionalPointRadius) = (PlaceOf(PointPosition), AdditionalPointRadius);
        return ToPoBase(task);
    }
}
