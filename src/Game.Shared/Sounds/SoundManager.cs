namespace Game.Managers;

/// <summary>
/// How loud sound and music are, from 0 to 1, for the whole app. Listeners hear of every change: 0 while theirs is muted, else the volume.
/// </summary>
public sealed class SoundManager
{
    /// <summary>Game sound is as loud as sound, but has a mute of its own for pauses.</summary>
    public enum SoundType { Sound, Music, GameSound }

    public Action<float>? SoundChanged, GameSoundChanged, MusicChanged;

    static readonly PerWorld<SoundManager> _instance = new(static () => new());

    bool _soundMuted, _gameSoundMuted, _musicMuted;
    float _soundValue = BaseProfile.SoundVolume, _musicValue = BaseProfile.MusicVolume;

    SoundManager()
    {
        SoundChanged += static level => World.Current.Audio[SoundGroup.Interface] = level;
        GameSoundChanged += static level => World.Current.Audio[SoundGroup.Effects] = World.Current.Audio[SoundGroup.Voices] = level;
        MusicChanged += static level => World.Current.Audio[SoundGroup.Music] = level;
        SoundChanged(_soundValue);
        GameSoundChanged(_soundValue);
        MusicChanged(_musicValue);
    }

    public static SoundManager instance => _instance.Value;

    public bool SoundMuted
    {
        get => _soundMuted;
        set
        {
            _soundMuted = value;
            SetSoundValue(_soundValue);
        }
    }

    public bool GameSoundMuted
    {
        get => _gameSoundMuted;
        set
        {
            _gameSoundMuted = value;
            SetSoundValue(_soundValue);
        }
    }

    public bool MusicMuted
    {
        get => _musicMuted;
        set
        {
            _musicMuted = value;
            SetMusicValue(_musicValue);
        }
    }

    public float GetSoundValue() => _soundValue;

    public float GetMusicValue() => _musicValue;

    public float GetValueByType(SoundType type) => type == SoundType.Music ? _musicValue : _soundValue;

    /// <summary>Listeners that ask for the value meanwhile still get the one before.</summary>
    public void SetSoundValue(float value)
    {
        SoundChanged.Raise(_soundMuted ? 0 : value);
        GameSoundChanged.Raise(_gameSoundMuted ? 0 : value);
        BaseProfile.SoundVolume = _soundValue = value;
    }

    public void SetMusicValue(float value)
    {
        MusicChanged.Raise(_musicMuted ? 0 : value);
        BaseProfile.MusicVolume = _musicValue = value;
    }

    public void SetValueByType(float value, SoundType type)
    {
        if (type == SoundType.Music) SetMusicValue(value);
        else SetSoundValue(value);
    }

    public void AddValueChangeByType(SoundType type, Action<float> listener)
    {
        switch (type)
        {
            case SoundType.Sound: SoundChanged += listener; break;
            case SoundType.GameSound: GameSoundChanged += listener; break;
            case SoundType.Music: MusicChanged += listener; break;
        }
    }

    /// <summary>Whoever listens and may go before the app does takes himself off.</summary>
    public void RemoveValueChangeByType(SoundType type, Action<float> listener)
    {
        switch (type)
        {
            case SoundType.Sound: SoundChanged -= listener; break;
            case SoundType.GameSound: GameSoundChanged -= listener; break;
            case SoundType.Music: MusicChanged -= listener; break;
        }
    }

    /// <summary>Once, even while muted.</summary>
    public static void PlaySoundAtPosition(Sound clip, Vector3 position, SoundType soundType)
        => World.Current.Audio.Play(clip, position, instance.GetValueByType(soundType), group: SoundGroup.Direct);
}
