/*
 * Holds the settings of a massacre step, which ToPo copies into a new MassacreTask.
 */
namespace Game.GlobalComponent.Qwest;

public class MassacreTaskNode : TaskNode
{
    public int WeaponItemID;
    public int RequiredVictimsCount = 50;
    public int MarksCount = 5;
    public string MarksTypeNPC = "Kill";

    public override BaseTask ToPo() => Fill(new MassacreTask());

    /// <summary>
    /// Takes the task ready made, so that a derived node can pass its own kind and still get the
    /// common settings.
    /// </summary>
    protected T Fill<T>(T task) where T : MassacreTask
    {
        (task.WeaponItemID, task.RequiredVictimsCount) = (WeaponItemID, RequiredVictimsCount);
        (task.MarksCount, task.MarksTypeNPC) = (MarksCount, MarksTypeNPC);
        return ToPoBase(task);
    }
}
