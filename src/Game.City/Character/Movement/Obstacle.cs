namespace Game.Character.CharacterController;

/// <summary>Something in his way that he might climb onto.</summary>
public readonly record struct Obstacle(ObstacleType Type, Vector3 WallPoint, Vector3 WallNormal, float Height, float Distance);
