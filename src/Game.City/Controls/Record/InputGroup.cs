/*
 * Names the parts of the input record that InputManager.EnableInputGroup switches together.
 */
namespace Game.Character;

public enum InputGroup { CameraMove, Character, All, None }
