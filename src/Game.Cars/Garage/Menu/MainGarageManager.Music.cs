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
            yield return Wait.Seconds((float)intro.Length - Overlap);
        }
        if (loop != null) Play(loop, loops: true);
    }

    /// <summary>Silent as long as somebody has a question to ask.</summary>
    void SetMusicLevel() => musicAudioSource.Volume = SoundManager.instance.MusicMuted ? 0 : Math.Clamp(Saved.Float(SavedKeys.AudioVolume), 0, 1);

    void Play(Sound music, bool loops)
    {
        (backgroundMusicSource.Sound, backgroundMusicSource.Loops) = (music, loops);
        backgroundMusicSource.Play();
        SetMusicLevel();
    }
}
