namespace Game.GlobalComponent.Qwest;

/// <summary>A place that a task sends the hero to in a vehicle. It stays until the task takes it away.</summary>
public sealed class QwestVehiclePoint : Component
{
    public BaseTask? Task;

    public void SetRadius(float triggerRadius) => Object.Find<SphereCollider>()?.Radius = triggerRadius;

    protected override void TriggerEntered(Collider other)
    {
        var riding = PlayerInteractionsManager.Instance;
        if (other.Object.Find<CharacterSource>() == null || !riding.IsDrivingAVehicle()) return;
        GameEventManager.Instance.Event.PointReachedByVehicleEvent(Transform.Position, Task, riding.LastDrivableVehicle!);
    }
}
