/*
 * Sorts what a cast met; CastWithRay yields None, Default or Enemy.
 */
namespace Game.Character.CharacterController;

public enum TargetType { Enemy, Default, UseObject, None }
