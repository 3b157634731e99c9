namespace Game.Cars;

/// <summary>What a screen of the garage may be about.</summary>
public enum CarPart { Body, Hood, Roof, Spoiler, Wheel, RearWheel, HeadLamps, BrakeLamps }
