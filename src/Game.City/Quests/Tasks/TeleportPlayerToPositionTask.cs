/*
 * Puts the hero at a set place, out of any vehicle first, and goes on to the next task within
 * TaskStart itself.
 */
namespace Game.GlobalComponent.Qwest;

/// <summary>Somebody takes the hero along. Nobody waits until he has arrived.</summary>
public sealed class TeleportPlayerToPositionTask : BaseTask
{
    public Vector3 targetPosition;
    public Quaternion targetRotarion = Quaternion.Identity;

    public override bool MayEndAtOnce => true;

    public override void TaskStart()
    {
        base.TaskStart();
        // Without a hero it stops here, and the quest stays at this task.
        if (PlayerInteractionsManager.Instance is not { Player: { } hero } riding) return;
        // Read before he is moved, because the black screen is given the place he left.
        var from = riding.GetPlayerPosition();
        if (riding.inVehicle || PlayerManager.Instance.IsGettingInOrOut)
        {
            if (hero.Transformer is { } robot) robot.ResetToRobotForm();
            else riding.InstantExitVehicle(false);
        }
        FactionsManager.Instance.GetAway();
        if (TrafficManager.InstanceExists) TrafficManager.Instance.Mislead();
        riding.TeleportPlayerToPosition(targetPosition, targetRotarion);
        BlackScreenShow.Cover(TaskText, from);
        ComboManager.Instance?.ResetAllCombos();
        CurrentQwest.MoveToTask(NextTask);
    }
}
