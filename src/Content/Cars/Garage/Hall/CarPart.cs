namespace RooftopRedline.Content;

/// <summary>What a screen of the garage may be about.</summary>
enum CarPart { Body, Hood, Roof, Spoiler, Wheel, HeadLamps, BrakeLamps }
