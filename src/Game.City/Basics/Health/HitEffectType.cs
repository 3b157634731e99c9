/*
 * Chooses what a hit emits: blood for Blood, sparks for anything else.
 */
namespace Game.Character.CharacterController;

public enum HitEffectType { Blood, Sparks }
