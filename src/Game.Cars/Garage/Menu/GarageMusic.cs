namespace Game.Cars;

/// <summary>The garage's own music, one piece by day and one by night.</summary>
public sealed class GarageMusic(MainGarageManager garage) : GarageSection(garage)
{
    public SoundSource backgroundMusicSource = null!;
    public Sound? intro, loop;

    const float MusicAfter = 0.1f, Overlap = 0.02f;     // seconds

    /// <summary>Whatever played before is silent until the garage has found its own.</summary>
    internal void Begin()
    {
        backgroundMusicSource = BackgroundMusic.Instance.GetAudioSource();
        backgroundMusicSource.Volume = 0;
    }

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

    /// <summary>The car game's own volume, on top of what the player has set for all music.</summary>
    void SetMusicLevel()
        => (backgroundMusicSource.Group, backgroundMusicSource.Volume) = (SoundGroup.Music, Math.Clamp(Saved.Float(SavedKeys.AudioVolume), 0, 1));

    void Play(Sound music, bool loops)
    {
        (backgroundMusicSource.Sound, backgroundMusicSource.Loops) = (music, loops);
        backgroundMusicSource.Play();
        SetMusicLevel();
    }
}
