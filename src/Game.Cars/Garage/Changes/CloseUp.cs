namespace Game.Cars;

/// <summary>A part of a car to look at, from so far away and so much above it, in metres.</summary>
/// <param name="Turn">Degrees by which the eye walks around the part, away from where the rig looks.</param>
public readonly record struct CloseUp(CarPart Part, float Distance, float Above, float Turn = 0);
