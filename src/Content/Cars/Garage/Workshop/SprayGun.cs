namespace RooftopRedline.Content;

/// <summary>Whoever mixes a colour hears how it goes onto the car.</summary>
sealed class SprayGun(TuningColorSetter mixed) : Component
{
    const double Runs = 0.3;                // seconds after the last change

    readonly SoundSource mist = new() { Path = "Sounds/spray_gun_loop", Loops = true, IsFlat = true, Group = SoundGroup.Interface };
    double until;

    protected override void Created() => Object.Add(mist);

    /// <summary>Light and tinted panes aren't sprayed.</summary>
    public void Spray()
    {
        if (mixed.paintingType is not ("fullBody" or "singlePart")) return;
        until = Clock.RealTime + Runs;
        if (mist.IsPlaying) return;
        World.Audio.Play(SoundKit.Any("spray_gun_start"));
        mist.Play();
    }

    protected override void Frame()
    {
        if (mist.IsPlaying && Clock.RealTime > until) mist.Stop();
    }
}
