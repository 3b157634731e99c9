namespace RooftopRedline.Content;

/// <summary>On the grid and in the last lap the music is tense; in between it runs.</summary>
sealed class RaceMusic(UiManager race) : Component
{
    readonly SoundSource music = new() { IsFlat = true, Loops = true, Group = SoundGroup.Music };

    /// <summary>The share of all music that plays with the cars. It is kept.</summary>
    public float Volume
    {
        get => music.Volume;
        set => Saved.Set(SavedKeys.AudioVolume, music.Volume = value);
    }

    Sound tense = null!, running = null!;

    protected override void Created()
    {
        Object.Add(music);
        music.Volume = Saved.Float(SavedKeys.AudioVolume);
        (tense, running) = (SoundKit.Any("race_red_lamps"), SoundKit.Any("race_harbour_loop"));
    }

    protected override void Frame()
    {
        var fitting = race.running && race.lap < race.totalLaps ? running : tense;
        if (music.Sound == fitting) return;
        music.Sound = fitting;
        music.Play();
    }
}
