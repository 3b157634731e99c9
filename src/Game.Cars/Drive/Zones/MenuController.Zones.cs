using RooftopRedline.Engine.Ui;

namespace Game.Cars;

// Places that change what goes on around the car. Triggers call most of these by their names.
public sealed partial class MenuController
{
    /// <summary>Lies over the picture while nothing weighs anything.</summary>
    public Element gravityEffect = null!;
    public SceneObject? gravitySoundObject, audioReverbZone;
    public Sound? gravityLoopUp, gravityDownClip;
    public Element doubleScoreEffect = null!, repairedEffect = null!;
    public Text extraNosLabel = null!;

    const float GravityTint = 0.5f;
    const float GravitySoundAfter = 0.87f;      // seconds

    const float NitroPerMetre = 0.5f;

    Routine? gravityCo;

    public void EnterNoGravityZone()
    {
        CarBody.FeelsGravity = false;
        gravityEffect.IsShown = true;
        gravityEffect.Play(Motion.Alpha, 0, GravityTint, 0.5f);
        effectAudioSource.PlayOnce(gravityLoopUp);
        gravityCo = StartRoutine(GravityEffect());
    }

    /// <summary>Also harmless where everything has its weight.</summary>
    public void ExitNoGravityZone()
    {
        if (CarBody.FeelsGravity) return;
        CarBody.FeelsGravity = true;
        gravityCo?.Stop();
        gravitySoundObject?.IsOn = false;
        gravityEffect.IsShown = true;
        gravityEffect.Play(Motion.Alpha, GravityTint, 0, 0.5f, then: () => gravityEffect.IsShown = false);
        effectAudioSource.PlayOnce(gravityDownClip);
    }

    IEnumerator<Wait> GravityEffect()
    {
        yield return Wait.Seconds(GravitySoundAfter);
        gravitySoundObject ??= World.Instantiate(World.Assets.Get<Template>("Misc/GravitySound"));
        gravitySoundObject.IsOn = true;
    }

    public void AudioReverbZoneEnter() => audioReverbZone?.IsOn = true;
    public void AudioReverbZoneExit() => audioReverbZone?.IsOn = false;

    // ---- things to drive through -----------------------------------------------------------------------------------------

    public void DoubleScoreTrigger(SceneObject trigger)
    {
        scoreToShow *= 2;
        doubleScoreEffect.IsShown = true;
        trigger.IsOn = false;
    }

    public void RepairCarTrigger(SceneObject trigger)
    {
        RepairCar();
        repairedEffect.IsShown = true;
        trigger.IsOn = false;
    }

    /// <summary>Half of the drift that goes on becomes nitro, as far as there is room for it.</summary>
    public void ExtraNos()
    {
        float nosDif = TheManager.maxNosTank - kervController.NoS;
        if (nosDif <= 0) return;
        float extraNos = Math.Clamp(scoreToShow * NitroPerMetre, 0, nosDif);
        kervController.NoS += extraNos;
        extraNosLabel.Write($"+{extraNos:N0}");
        extraNosLabel.IsShown = true;
        TheManager.PositionTweener(extraNosLabel);
    }

    public void DisableExtraNosLabel() => extraNosLabel.IsShown = false;

    public void RepairCar() => TheManager.RepairCarBody();
}
