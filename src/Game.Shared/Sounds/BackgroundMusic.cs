namespace Game.GlobalComponent;

/// <summary>
/// The one source of music, which outlives all scenes: tracks in the menu, the music of a quest against the clock, and the radio, which borrows it.
/// </summary>
public sealed class BackgroundMusic : Component
{
    public Sound[] Clips = [];              // of the menu
    public Sound TimeQuestClip = null!;
    public float MusicVolumeFactor = 0.5f;

    static readonly PerWorld<BackgroundMusic?> instance = new();

    const float BehindSpeech = 0.3f;        // -10 dB
    const float Pause = 1.5f;               // seconds between two sentences

    SoundSource _thisAudio = null!;
    float level;
    double quietUntil;
    bool playClips;

    public static BackgroundMusic Instance => instance.Value!;

    public SoundSource GetAudioSource() => _thisAudio;

    protected override void Created()
    {
        if (!instance.KeepFirst(this)) return;
        _thisAudio = Object.Get<SoundSource>();
        _thisAudio.IsFlat = true;
        SoundManager.instance.MusicChanged += SetLevel;
        TakeBack();
        HasPlayClips();
    }

    protected override void Destroyed() => SoundManager.instance.MusicChanged -= SetLevel;

    /// <summary>Whoever has borrowed the source for a scene, as the garage does, may have set it to follow his own volume.</summary>
    void TakeBack()
    {
        _thisAudio.Group = SoundGroup.Direct;
        SetLevel(World.Audio[SoundGroup.Music]);
    }

    void SetLevel(float level)
    {
        this.level = level;
        if (_thisAudio.Group == SoundGroup.Direct) _thisAudio.Volume = MusicVolumeFactor * level * (Clock.RealTime < quietUntil ? BehindSpeech : 1);
    }

    /// <summary>Somebody speaks, and wants to be understood.</summary>
    public void StepBack()
    {
        quietUntil = Clock.RealTime + Pause;
        SetLevel(level);
    }

    protected override void Frame()
    {
        if (quietUntil == 0 || Clock.RealTime < quietUntil) return;
        quietUntil = 0;
        SetLevel(level);
    }

    protected override void SceneLoaded(LoadedScene scene)
    {
        if (scene.IsOnTop || instance.Value != this) return;
        HasPlayClips();
        _thisAudio.Stop();
        _thisAudio.Loops = false;
        TakeBack();
    }

    public bool HasPlayClips()
        => playClips = World.Scenes.Active.Name == nameof(Constants.Scenes.MainGarage)
            && BaseProfile.ResolveValue(nameof(SystemSettingsList.PerformanceDetected), false);

    protected override void Step()
    {
        if (playClips && !_thisAudio.IsPlaying) PlayOther();
    }

    /// <summary>Never the same track twice in a row.</summary>
    public void PlayOther()
    {
        int next = World.Random.Below(0, Clips.Length);
        if (Clips[next] == _thisAudio.Sound) next = (next + 1) % Clips.Length;
        _thisAudio.Sound = Clips[next];
        _thisAudio.Play();
    }

    public void PlayTimeQuestClip()
    {
        RadioManager.Instance?.DisableRadio();
        RadioManager.Instance?.BlockRadio = true;
        (_thisAudio.Sound, _thisAudio.Loops) = (TimeQuestClip, true);
        if (!_thisAudio.IsPlaying) _thisAudio.Play();
    }

    public void StopTimeQuestClip()
    {
        RadioManager.Instance?.BlockRadio = false;
        _thisAudio.Stop();
        _thisAudio.Loops = false;
        if (RadioManager.IsInReach?.Invoke() == true) RadioManager.Instance?.EnableRadio();
    }
}
