/*
 * Trembles just as Shake does; being its own class gives it its own instance in EffectManager.
 */
namespace Game.Character.CameraEffects;

public sealed class Earthquake : Shake;
