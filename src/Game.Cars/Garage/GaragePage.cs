namespace Game.Cars;

/// <summary>Where one is in the garage. Which panels are there follows from it.</summary>
public enum GaragePage { Start, Cars, Drive, Maps, LookCar, Upgrade, Visual, Parts }
