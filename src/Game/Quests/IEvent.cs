/*
 * Takes reports of deaths, levels and vehicles; GameEventManager.Event offers it to whoever has
 * something to tell.
 */
namespace Game.GlobalComponent.Qwest;

/// <summary>What quests and achievements hear of the world.</summary>
public interface IEvent
{
    void PlayerDeadEvent(SuicideAchievment.DethType type);
    /// <summary>
    /// The killer may be null, so listeners must check before using it.
    /// </summary>
    void NpcKilledEvent(Vector3 position, Faction npcFaction, HitEntity victim, HitEntity? killer);
    void GetLevelEvent(int level);
    void GetIntoVehicleEvent(DrivableVehicle vehicle);
    void GetOutVehicleEvent(DrivableVehicle vehicle);
    void VehicleDrawingEvent(DrivableVehicle vehicle);
}
