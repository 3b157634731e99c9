namespace Game.Managers;

/// <summary>Keeps sources as loud as the player wants them, times their own factor.</summary>
public abstract class SoundFollower : Component
{
    public float VolumeEffect = 1;          // the component's own factor
    public bool IsInGameSound;              // silent in pauses
    public bool IsMusicPlayer;              // as loud as the music, too

    float level;

    protected static SoundManager Settings => SoundManager.instance;

    SoundManager.SoundType Type => IsInGameSound ? SoundManager.SoundType.GameSound : SoundManager.SoundType.Sound;

    protected void Listen()
    {
        SetLevel(Settings.GetSoundValue());
        Settings.AddValueChangeByType(Type, SetLevel);
        if (IsMusicPlayer) Settings.AddValueChangeByType(SoundManager.SoundType.Music, SetMusicLevel);
    }

    protected void StopListening()
    {
        Settings.RemoveValueChangeByType(Type, SetLevel);
        Settings.RemoveValueChangeByType(SoundManager.SoundType.Music, SetMusicLevel);
    }

    protected abstract void Apply(float volume);

    void SetLevel(float level)
    {
        this.level = level;
        Apply(VolumeEffect * level * (IsMusicPlayer ? Settings.GetMusicValue() : 1));
    }

    void SetMusicLevel(float music) => Apply(VolumeEffect * level * music);
}
