/*
 * Turns weightlessness and an echo zone on and off. Entering clears CarBody.FeelsGravity, fades in
 * the tint and starts a routine that brings in a further sound after a delay; leaving reads that
 * same flag to learn whether there is anything to undo.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Places that change what goes on around the car. Triggers call these by their names.</summary>
public sealed class DriveZones : DrivePart
{
    /// <summary>Lies over the picture while nothing weighs anything.</summary>
    public Element gravityEffect = null!;
    public SceneObject? gravitySoundObject, audioReverbZone;
    public Sound? gravityLoopUp, gravityDownClip;

    const float GravityTint = 0.5f;
    const float GravitySoundAfter = 0.87f;      // seconds

    Routine? gravityCo;

    public void EnterNoGravityZone()
    {
        CarBody.FeelsGravity = false;
        gravityEffect.IsShown = true;
        gravityEffect.Play(Motion.Alpha, 0, GravityTint, 0.5f);
        Drive.effectAudioSource.PlayOnce(gravityLoopUp);
        gravityCo = StartRoutine(GravityEffect());
    }

    /// <summary>Also harmless where everything has its weight.</summary>
    public void ExitNoGravityZone()
    {
        // The flag doubles as the record of being inside, so a second exit neither fades nor
        // sounds again.
        if (CarBody.FeelsGravity) return;
        CarBody.FeelsGravity = true;
        // Whoever leaves within 0.87 seconds would otherwise hear the sound object start outside
        // the zone.
        gravityCo?.Stop();
        gravitySoundObject?.IsOn = false;
        gravityEffect.IsShown = true;
        gravityEffect.Play(Motion.Alpha, GravityTint, 0, 0.5f, then: () => gravityEffect.IsShown = false);
        Drive.effectAudioSource.PlayOnce(gravityDownClip);
    }

    IEnumerator<Wait> GravityEffect()
    {
        yield return Wait.Seconds(GravitySoundAfter);
        // Made on the first entry that lasts long enough, then kept and only switched.
        gravitySoundObject ??= World.Instantiate(World.Assets.Get<Template>("Misc/GravitySound"));
        gravitySoundObject.IsOn = true;
    }

    public void AudioReverbZoneEnter() => audioReverbZone?.IsOn = true;
    public void AudioReverbZoneExit() => audioReverbZone?.IsOn = false;
}
