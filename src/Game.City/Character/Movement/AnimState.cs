/*
 * Lists the states AnimationController moves a body through, one at a time.
 */
namespace Game.Character.CharacterController;

public enum AnimState { Move, MoveAim, Crouch, Death, Obstacle, Jump, WallClimb, GetInOutVehicle, Fly, FlyAim }
