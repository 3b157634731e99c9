namespace Game.GlobalComponent;

/// <summary>Settings by the names under which they are saved. A new game leaves them alone.</summary>
public enum SystemSettingsList { QualityLevel, FarClipPlane, SoundVolume, MusicVolume, PerformanceDetected }
