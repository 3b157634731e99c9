namespace RooftopRedline.Content;

/// <summary>What one hears of a car that passes, more than its engine.</summary>
sealed class RollingTyres : Component
{
    const float Loudest = 14, Slowest = 1;              // metres per second

    SoundSource tyres = null!;

    public static SceneObject Build() => new("Tyres") { new SoundSource { Path = "Sounds/tyre_roll_loop", Loops = true, Range = 45 }, new RollingTyres() };

    protected override void Created() => tyres = Object.Get<SoundSource>();

    protected override void Frame()
    {
        float speed = Object.FindAbove<Body>()?.Velocity.Length() ?? 0;
        if (speed > Slowest != tyres.IsPlaying)
        {
            if (speed > Slowest) tyres.Play();
            else tyres.Stop();
        }
        (tyres.Volume, tyres.Pitch) = (Math.Min(1, speed / Loudest), 0.7f + 0.3f * Math.Min(1.5f, speed / Loudest));
    }
}
