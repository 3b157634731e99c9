namespace Game.GlobalComponent;

/// <summary>Kinds of touch panels.</summary>
public enum ControlsType { None, Any, Character, OnFoot, OnFly, Car, Tank, Moto, Bike, Boat, Copter, Plane, Mech }
