/*
 * Names the causes that RopeMiss carries when a hook finds no hold.
 */
namespace Game.Character.CharacterController;

public enum MissReason { Sky, TooFar, Ground, Flat, InHisHands }
