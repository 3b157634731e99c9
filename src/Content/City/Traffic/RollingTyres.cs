namespace RooftopRedline.Content;

/// <summary>What one hears of a car that passes, more than its engine.</summary>
sealed class RollingTyres : Component
{
    const float Loudest = 10, Slowest = 1;              // metres per second
    const float Brakes = 6, Fast = 5;                   // metres per second per second, and the speed from which one hears it

    SoundSource tyres = null!;
    Sound brakes = null!;
    float last;
    bool isBraking;

    public static SceneObject Build() => new("Tyres") { new SoundSource { Path = "Sounds/tyre_roll_loop", Loops = true, Range = 45 }, new RollingTyres() };

    protected override void Created() => (tyres, brakes) = (Object.Get<SoundSource>(), SoundKit.Any("brakes"));

    float Speed => Object.FindAbove<Body>()?.Velocity.Length() ?? 0;

    protected override void Frame()
    {
        float speed = Speed;
        if (speed > Slowest != tyres.IsPlaying)
        {
            if (speed > Slowest) tyres.Play();
            else tyres.Stop();
        }
        (tyres.Volume, tyres.Pitch) = (Math.Min(1, speed / Loudest), 0.7f + 0.3f * Math.Min(1.5f, speed / Loudest));
    }

    /// <summary>The brakes are heard once for each halt.</summary>
    protected override void Step()
    {
        float speed = Speed, loss = (last - speed) / Clock.StepLength;
        last = speed;
        if (loss < 0 || speed < Slowest) isBraking = false;
        if (isBraking || loss < Brakes || speed < Fast) return;
        isBraking = true;
        tyres.PlayOnce(brakes);
    }
}
