namespace Game.Managers;

/// <summary>Music with a beginning that is heard once.</summary>
public sealed class MusicPlayer : Component
{
    public Sound? intro, loop;

    const float Overlap = 0.02f;            // seconds, so that no gap is heard

    SoundSource source = null!;

    protected override void Started()
    {
        source = Object.Get<SoundSource>();
        if (intro == null)
        {
            PlayLoop();
            return;
        }
        source.Sound = intro;
        source.Play();
        After(intro.Length - Overlap, PlayLoop);
    }

    void PlayLoop()
    {
        (source.Sound, source.Loops) = (loop, true);
        source.Play();
    }
}
