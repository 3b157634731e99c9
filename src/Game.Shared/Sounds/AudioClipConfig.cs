namespace Game.GlobalComponent;

/// <summary>A sound that can be asked for by its name or by what happens.</summary>
public sealed record AudioClipConfig(string name, TypeOfSound type, Sound? clip, float volume = 1, Template? specificPointSound = null);
