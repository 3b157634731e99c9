namespace Game.Mission;

/// <summary>Where somebody stands and which way he looks.</summary>
public readonly record struct MissionPoint(Vector3 position, Quaternion rotation);
