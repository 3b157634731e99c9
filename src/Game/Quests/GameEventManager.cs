namespace Game.GlobalComponent.Qwest;

/// <summary>Runs the quests, and tells them and the achievements what has just happened.</summary>
public sealed class GameEventManager : Component
{
    public bool MassacreTaskActive;     // meanwhile the hero stays out of vehicles
    public readonly List<IEvent> Listeners = [];

    static readonly PerWorld<GameEventManager?> instance = new();

    public GameEventManager() => Event = new GameEvent(Listeners);

    public static GameEventManager? Instance => instance.Value;

    public IEvent Event { get; }

    protected override void Created() => instance.Value = this;

    protected override void Destroyed() => instance.Value = null;

    sealed class GameEvent(List<IEvent> listeners) : IEvent
    {
        public void PlayerDeadEvent(SuicideAchievment.DethType type)
        {
            foreach (var listener in listeners) listener.PlayerDeadEvent(type);
        }

        public void NpcKilledEvent(Vector3 position, Faction npcFaction, HitEntity victim, HitEntity? killer)
        {
            foreach (var listener in listeners) listener.NpcKilledEvent(position, npcFaction, victim, killer);
        }

        public void GetLevelEvent(int level)
        {
            foreach (var listener in listeners) listener.GetLevelEvent(level);
        }

        public void GetIntoVehicleEvent(DrivableVehicle vehicle)
        {
            foreach (var listener in listeners) listener.GetIntoVehicleEvent(vehicle);
        }

        public void GetOutVehicleEvent(DrivableVehicle vehicle)
        {
            foreach (var listener in listeners) listener.GetOutVehicleEvent(vehicle);
        }

        public void VehicleDrawingEvent(DrivableVehicle vehicle)
        {
            foreach (var listener in listeners) listener.VehicleDrawingEvent(vehicle);
        }
    }
}
