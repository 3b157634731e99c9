namespace RooftopRedline.Content;

/// <summary>A bicycle has no engine, but a chain and a hub that ticks as fast as it rolls.</summary>
sealed class Freewheel : Component
{
    const float Slowest = 0.5f, Usual = 6;              // metres per second

    SoundSource sound = null!;
    DrivableVehicle bike = null!;

    public static SceneObject Build() => new("Freewheel", position: new(0, 0.35f, -0.5f))
    {
        new SoundSource { Path = "Sounds/bicycle_loop", Loops = true, Range = 25 },
        new Freewheel(),
    };

    protected override void Created()
        => (sound, bike) = (Object.Get<SoundSource>(), Object.FindAbove<DrivableVehicle>()!);

    protected override void Frame()
    {
        float speed = bike.controller == null ? 0 : bike.MainRigidbody.Velocity.Level.Length();
        if (speed < Slowest)
        {
            if (sound.IsPlaying) sound.Stop();
            return;
        }
        (sound.Pitch, sound.Volume) = (Math.Clamp(speed / Usual, 0.4f, 1.8f), Math.Min(1, speed / Usual));
        if (!sound.IsPlaying) sound.Play();
    }
}
