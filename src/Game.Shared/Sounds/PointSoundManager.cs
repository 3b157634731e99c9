/*
 * Plays one-shot sounds at world positions through sources borrowed from PoolManager. The public
 * methods choose a clip by kind, strength, name or directly, work out its volume, and all end in
 * PlaySound, which borrows an object, starts it and books its return. The current level comes from
 * SoundManager, read once on creation and then kept up to date by its event.
 */
namespace Game.GlobalComponent;

/// <summary>Plays short sounds at places in the world, each on an object that is borrowed for so long.</summary>
public sealed class PointSoundManager : Component
{
    public Template pointSound = null!, SamplePointSound3D = null!;     // each with a source of sound
    public float Volume = 1;
    public List<AudioClipConfig> AudioClips = [];

    static readonly PerWorld<PointSoundManager?> instance = new();

    /// <summary>
    /// Shared by both overloads that choose by kind. Each clears it before filling it, so what it
    /// holds has no meaning between calls.
    /// </summary>
    readonly List<AudioClipConfig> fitting = [];
    float currentVolume;

    public static PointSoundManager? Instance
    {
        get
        {
            if (instance.Value.IsAlive) return instance.Value;
            World.Current.Log.Error("PointSoundManager is no initialized");
            return null;
        }
    }

    protected override void Created()
    {
        // The first living manager keeps the place; a later one takes it only once that one is no
        // longer alive.
        if (!instance.Value.IsAlive) instance.Value = this;
        SetLevel(SoundManager.instance.GetSoundValue());
        SoundManager.instance.GameSoundChanged += SetLevel;
    }

    protected override void Destroyed() => SoundManager.instance.GameSoundChanged -= SetLevel;

    /// <summary>What plays already keeps its volume.</summary>
    void SetLevel(float level) => currentVolume = Volume * level;

    /// <summary>One of the sounds of this kind.</summary>
    public void PlaySoundAtPoint(Vector3 position, TypeOfSound type)
    {
        fitting.Clear();
        foreach (var config in AudioClips)
            if (config.type == type) fitting.Add(config);
        if (fitting.Count > 0) Play(fitting[World.Random.Below(0, fitting.Count)], position);
        else World.Log.Error("Wrong type", Object);
    }

    /// <summary>The sounds of this kind stand in the list from the weakest to the strongest.</summary>
    /// <param name="strength">From 0 to 1.</param>
    public void PlaySoundAtPoint(Vector3 position, TypeOfSound type, float strength)
    {
        fitting.Clear();
        foreach (var config in AudioClips)
            if (config.type == type) fitting.Add(config);
        if (fitting.Count == 0) return;
        // The clamp keeps the index inside the list. With 4 fitting sounds, strength 0.6 gives 2.4
        // and so index 2, while strength 1 gives 4, which is brought back to 3.
        var fit = fitting[Math.Clamp((int)(strength * fitting.Count), 0, fitting.Count - 1)];
        // Strength counts twice: it has chosen the clip, and it also scales the volume.
        PlaySound(fit.clip, position, currentVolume * fit.volume * Math.Clamp(strength, 0, 1), fit.specificPointSound);
    }

    public void PlaySoundAtPoint(Vector3 position, string soundName)
    {
        // Where several entries share a name the last one wins, and an entry without a clip counts
        // as a wrong name.
        if (AudioClips.FindLast(config => config.name == soundName) is { clip: not null } config) Play(config, position);
        else World.Log.Error("Wrong sound name", Object);
    }

    public void PlaySoundAtPoint(Vector3 position, Sound? clip, float soundVolume = 1) => PlaySound(clip, position, currentVolume * soundVolume, null);

    public void PlayCustomClipAtPoint(Vector3 position, Sound? clip, Template? specificPointSound = null)
        => PlaySound(clip, position, currentVolume, specificPointSound);

    public void Play3DSoundOnPoint(Vector3 position, Sound? clip) => PlaySound(clip, position, currentVolume, SamplePointSound3D);

    void Play(AudioClipConfig config, Vector3 position) => PlaySound(config.clip, position, currentVolume * config.volume, config.specificPointSound);

    public void PlaySound(Sound? clip, Vector3 position, float volume, Template? specificPointSound)
    {
        // Without a clip, or when the pool gives nothing, the call ends silently.
        if (clip == null || !PoolManager.Instance.TryGetFromPool(specificPointSound ?? pointSound, position, out var borrowed)) return;
        var source = borrowed.Get<SoundSource>();
        (source.Sound, source.Volume) = (clip, volume);
        source.Play();
        // The object goes back after the clip's length, so a clip must not be expected to loop
        // here.
        PoolManager.Instance.ReturnToPoolWithDelay(borrowed, clip.Length);
    }
}
