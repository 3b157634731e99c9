/*
 * Links a controller type to the template that BaseNPC.ChangeController spawns; a null template
 * throws there, just like a missing link.
 */
namespace Game.Enemy;

public sealed record NPCControllerLink(NPCControllerType ControllerType, Template? Controller);
