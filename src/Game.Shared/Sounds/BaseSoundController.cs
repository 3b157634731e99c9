namespace Game.Managers;

/// <summary>Lets the source beside it follow the player's settings, from its making to its end.</summary>
public sealed class BaseSoundController : SoundFollower
{
    SoundSource? source;

    protected override void Created()
    {
        source = Object.Find<SoundSource>();
        if (source == null) return;
        source.Group = SoundGroup.Direct;
        Listen();
    }

    protected override void Destroyed() => StopListening();

    protected override void Apply(float volume)
    {
        if (source.IsAlive) source.Volume = volume;
    }
}
