/*
 * Says how two sides stand; an unset value is Friendly, being zero.
 */
namespace Game.Factions;

public enum Relations { Friendly, Neutral, Hostile }
