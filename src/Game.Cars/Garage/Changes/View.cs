namespace Game.Cars;

/// <summary>Where the camera's rig stands for a screen, as `TweenCamera` takes it: degrees and metres.</summary>
public readonly record struct View(float Yaw, float Back, float Up, float Right, float Pitch);
