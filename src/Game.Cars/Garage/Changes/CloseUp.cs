namespace Game.Cars;

/// <summary>A part of a car to look at, from so far away and so much above it, in metres.</summary>
public readonly record struct CloseUp(CarPart Part, float Distance, float Above);
