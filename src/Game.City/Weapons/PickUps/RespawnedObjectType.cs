/*
 * Decides how a respawner treats its thing; None leaves its type unchanged.
 */
namespace Game.GlobalComponent;

public enum RespawnedObjectType { None = -1, Entity, Pickup, CollectionItem }
