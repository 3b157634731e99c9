namespace RooftopRedline.Content;

/// <summary>A drift climbs a scale while it counts, and rings when its points are safe.</summary>
sealed class DriftNotes(DriveScores scores) : Component
{
    const float Apart = 12;                             // metres from note to note

    Sound[] scale = [];
    float last;

    protected override void Created() => scale = SoundKit.All("drift_tick");

    protected override void Frame()
    {
        float score = scores.scoreToShow;
        int note = (int)(score / Apart);
        if (note > (int)(last / Apart)) World.Audio.Play(scale[Math.Min(note, scale.Length) - 1], group: SoundGroup.Effects);
        else if (score == 0 && last > Apart && !scores.HasLostDrift) World.Audio.Play(SoundKit.Any("drift_saved"), group: SoundGroup.Effects);
        last = score;
    }
}
