namespace RooftopRedline.Content;

/// <summary>One hears the hero get in and start the engine, and the door when he is out again.</summary>
sealed class DoorsAndStarter : Component
{
    public bool HasDoors = true;

    const float Shuts = 1.1f, Starts = 0.5f;            // seconds

    protected override void Enabled()
    {
        After(Starts, () => Play("engine_start"));
        if (!HasDoors) return;
        Play("door_open");
        After(Shuts, () => Play("door_close"));
    }

    protected override void Disabled()
    {
        if (HasDoors) Play("door_close");
    }

    void Play(string sound) => World.Audio.Play(SoundKit.Any(sound), Transform.Position);
}
