/*
 * Tells a vehicle's left door from its right; LeftDoor is the default.
 */
namespace Game.Vehicle;

public enum VehicleDoor { LeftDoor, RightDoor }
