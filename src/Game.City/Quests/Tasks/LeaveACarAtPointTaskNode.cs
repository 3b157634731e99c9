/*
 * Adds the parking range and two spoken lines to the settings of a drive, which Fill copies over.
 */
namespace Game.GlobalComponent.Qwest;

public sealed class LeaveACarAtPointTaskNode : DriveToPointTaskNode
{
    public float LeaveRange = 10;                   // metres
    public string AtPointDialog = "", Bumped = "";

    public override BaseTask ToPo() => Fill(new LeaveACarAtPointTask { Range = LeaveRange, AtPointDialog = AtPointDialog, Bumped = Bumped });
}
