namespace Game.Enemy;

/// <summary>The health of somebody whom the game steers.</summary>
public abstract class BaseStatusNPC : HitEntity
{
    public ActionType SmartActionType = ActionType.Neutral;

    /// <summary>Somebody nearby makes trouble.</summary>
    public abstract void OnStatusAlarm(HitEntity disturber);
}
