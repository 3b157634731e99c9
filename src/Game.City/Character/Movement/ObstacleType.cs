/*
 * None comes first, so a default Obstacle means nothing to climb.
 */
namespace Game.Character.CharacterController;

public enum ObstacleType { None, ObstacleLow, ObstacleMedium, ObstacleHigh }
