/*
 * Plays the garage's music as a timed routine: a short pause, the intro once if there is one, then
 * the loop if there is one.
 */
namespace Game.Cars;

public sealed partial class MainGarageManager
{
    public SoundSource backgroundMusicSource = null!;
    public Sound? intro, loop;

    const float MusicAfter = 0.1f, Overlap = 0.02f;     // seconds

    public IEnumerator<Wait> PlayLoop()
    {
        yield return Wait.Seconds(MusicAfter);
        if (intro != null)
        {
            Play(intro, loops: false);
            // Wakes 0.02 s before the intro ends, so that no gap falls before the loop: an intro
            // of 10 s is waited on for 9.98 s.
            yield return Wait.Seconds((float)intro.Length - Overlap);
        }
        if (loop != null) Play(loop, loops: true);
    }

    /// <summary>The car game's own volume, on top of what the player has set for all music.</summary>
    void SetMusicLevel() => (musicAudioSource.Group, musicAudioSource.Volume) = (SoundGroup.Music, Math.Clamp(Saved.Float(SavedKeys.AudioVolume), 0, 1));

    void Play(Sound music, bool loops)
    {
        (backgroundMusicSource.Sound, backgroundMusicSource.Loops) = (music, loops);
        backgroundMusicSource.Play();
        SetMusicLevel();
    }
}
