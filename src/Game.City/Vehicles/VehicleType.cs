/*
 * Kinds of vehicle; None is -1, so an unset field means Car.
 */
namespace Game.Vehicle;

public enum VehicleType { None = -1, Car, Any, Motorbike, Bicycle, Tank, Copter, Boat, Plane, Mech }
