namespace Game.Character.Modes2;

/// <summary>The ways in which the camera can follow.</summary>
public enum Type { ThirdPerson, ThirdPersonVehicle, RTS, RPG, LookAt, Orbit, Dead, FPS, Debug, None, Shop, Fly, ThirdPersonBig }
