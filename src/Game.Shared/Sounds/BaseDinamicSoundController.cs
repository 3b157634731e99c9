namespace Game.Managers;

/// <summary>Lets any number of sources follow the player's settings while it is on.</summary>
public sealed class BaseDinamicSoundController : SoundFollower
{
    public SoundSource[] sources = [];

    protected override void Enabled()
    {
        foreach (var source in sources) source.Group = SoundGroup.Direct;
        Listen();
    }

    protected override void Disabled() => StopListening();

    protected override void Apply(float volume)
    {
        foreach (var source in sources)
            if (source.IsAlive) source.Volume = volume;
    }
}
