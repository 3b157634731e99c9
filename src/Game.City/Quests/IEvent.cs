/*
 * Declares one callback for each kind of happening in the world. BaseTask implements them as empty
 * virtual methods, so a kind of task overrides only what concerns it; a member added here without
 * a body must be implemented there too.
 */
namespace Game.GlobalComponent.Qwest;

/// <summary>What quests and achievements hear of the world.</summary>
public interface IEvent
{
    void PlayerDeadEvent(SuicideAchievment.DethType type);
    void NpcKilledEvent(Vector3 position, Faction npcFaction, HitEntity victim, HitEntity? killer);
    void PickedQwestItemEvent(Vector3 position, QwestPickupType pickupType, BaseTask? relatedTask);
    void PointReachedEvent(Vector3 position, BaseTask? task);
    void PointReachedByVehicleEvent(Vector3 position, BaseTask? task, DrivableVehicle vehicle);
    void GetIntoVehicleEvent(DrivableVehicle vehicle);
    void GetOutVehicleEvent(DrivableVehicle vehicle);
    void PickUpCollectionEvent(string collectionName);
    void GetLevelEvent(int level);
    void GetShopEvent();
    void VehicleDrawingEvent(DrivableVehicle vehicle);
    void BuyItemEvent(GameItem item);
}
