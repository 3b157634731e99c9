namespace Game.GlobalComponent;

/// <summary>A place whose thing can be exchanged for another one.</summary>
public sealed class ControlableObjectRespawner : ObjectRespawner
{
    public SceneObject? GetControlledObject() => ControlledObject;

    /// <summary>Without an instant return, what stands there stays until it is gone.</summary>
    /// <param name="type">`None` keeps the one before.</param>
    public void SetNewObject(Template? template, RespawnedObjectType type, bool instantReturn)
    {
        if (template == null) return;
        if (instantReturn) PoolManager.Instance.ReturnToPool(ControlledObject);
        ObjectPrefab = template;
        if (type != RespawnedObjectType.None) ObjectType = type;
        lostControllTime = double.NegativeInfinity;
        if (IsActive) Respawn();
    }
}
