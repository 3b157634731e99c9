/*
 * Runs the siren, the lights and the marks of a police car for as long as a driver is found in it.
 * Init waits a moment before InitDummyDriver looks for him, and without one everything stays off.
 * The lights change from Step, the marks from a routine of their own. The driver's exit event
 * leads to DeInit, which ends both and can be called at any time, even with nothing running.
 */
namespace Game.Vehicle;

/// <summary>Howls and flashes while an officer sits at the wheel.</summary>
public sealed class PoliceSiren : Component, IInitable
{
    const float SettlingTime = 0.2f;                    // seconds until somebody sits there
    const int ChangeMarkerWaitingFrame = 15;            // pictures

    public SceneObject? BlueLight, RedLight, BlueMark, RedMark;
    public float ChangeLightTime = 0.5f;                // seconds
    public SoundSource? SirenAudioSource;
    public Sound? SirenSound;

    SlowUpdateProc slowUpdateProc = null!;
    DummyDriver? currentDummyDriver;
    bool working, activeRedLight, activeRedMark;

    protected override void Created()
    {
        // ChangeLightTime is read here once; changing it later has no effect on the rhythm.
        slowUpdateProc = new(ChangeLight, ChangeLightTime);
        DeInit();
    }

    public void Init()
    {
        if (SirenSound != null) SirenAudioSource?.Sound = SirenSound;
        After(SettlingTime, InitDummyDriver);
    }

    void InitDummyDriver()
    {
        currentDummyDriver = Object.FindBelow<DummyDriver>();
        if (currentDummyDriver == null) return;
        currentDummyDriver.DummyExitEvent += DeInit;
        SirenAudioSource?.Play();
        working = true;
        StartRoutine(ChangeMarks());
    }

    public void DeInit()
    {
        SirenAudioSource?.Stop();
        foreach (var part in (ReadOnlySpan<SceneObject?>)[BlueLight, RedLight, BlueMark, RedMark]) part?.IsOn = false;
        working = false;
        // Before the driver is forgotten, or his event would keep calling this siren after he has
        // left.
        currentDummyDriver?.DummyExitEvent -= DeInit;
        currentDummyDriver = null;
        StopRoutines();
    }

    protected override void Step()
    {
        if (working) slowUpdateProc.ProceedOnFixedUpdate();
    }

    void ChangeLight() => Show(activeRedLight = !activeRedLight, RedLight, BlueLight);

    IEnumerator<Wait> ChangeMarks()
    {
        while (working)
        {
            Show(activeRedMark = !activeRedMark, RedMark, BlueMark);
            // A number of pictures turned into seconds, so the marks keep their pace when fewer
            // are drawn.
            yield return Wait.ForRealSeconds(ChangeMarkerWaitingFrame / Clock.UsualRate);
        }
    }

    static void Show(bool isRed, SceneObject? red, SceneObject? blue)
    {
        red?.IsOn = isRed;
        blue?.IsOn = !isRed;
    }
}
