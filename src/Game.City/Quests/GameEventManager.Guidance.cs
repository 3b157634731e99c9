namespace Game.GlobalComponent.Qwest;

public sealed partial class GameEventManager
{
    Transform? MarkedTarget => MarkedQwest?.currentTask.TaskTarget();

    /// <summary>The sign on the screen and the arrow beside the hero, after every change of what they lead to.</summary>
    public void RefreshQwestArrow()
    {
        var target = MarkedTarget;
        Arrow?.Object.IsOn = target != null;
        if (!UIMarkManager.InstanceExist) return;
        bool isShown = target != null && QwestProfile.QwestArrow;
        if (isShown) UIMarkManager.Instance.TargetStaticMark = target;
        UIMarkManager.Instance.ActivateStaticMark(isShown);
    }

    void MoveMapMark()
    {
        if (MMMark == null) return;
        if (!MMMark.IsActive) MMMark.Object.IsOn = MMMark.IsOn = true;
        if (MarkedTarget is not { } target)
        {
            MMMark.HideIcon();
            return;
        }
        MMMark.Transform.Position = target.Position;
        MMMark.ShowIcon();
    }
}
