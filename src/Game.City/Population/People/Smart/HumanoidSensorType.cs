/*
 * Tells UpdateSensorInfo which of its three blocked flags a trigger raises.
 */
namespace Game.Enemy;

public enum HumanoidSensorType { Front, Right, Left }
