namespace Game.GlobalComponent.Qwest;

/// <summary>The weapon that he tries is the one on offer.</summary>
public sealed class MassacreTaskBuyItem : MassacreTask
{
    public override void TaskStart()
    {
        WeaponItemID = StartSpontaiousQuest.Instance.rewardItemWeapon?.ID ?? 0;
        base.TaskStart();
    }
}
