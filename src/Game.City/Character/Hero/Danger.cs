namespace Game.Character.CharacterController;

/// <summary>What is about to kill the hero himself; what he drives has dangers of its own.</summary>
public enum Danger { None, Sunk, ThinAir, Breath, Fall, Bomb, Wounds }
