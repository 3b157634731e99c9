/*
 * Chooses the effect class in EffectManager.Create, where a value without a case gives null.
 */
namespace Game.Character.CameraEffects;

public enum Type { Explosion, Stomp, Earthquake, Yes, No, FireKick, SprintShake }
