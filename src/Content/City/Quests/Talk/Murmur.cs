namespace RooftopRedline.Content;

/// <summary>
/// A voice without words: a syllable for some letters while a line appears, never the same twice in a row, and the last one at its end.
/// </summary>
sealed class Murmur : Component
{
    const int Letters = 3;                          // for each syllable
    const float Overlap = 0.03f;                    // seconds by which the next one comes too early

    Speakers.Speaker? speaker;
    Sound[] syllables = [];
    int letters, last = -1;
    double free;

    public void Begin(Speakers.Speaker? speaker)
    {
        letters = 0;
        if (speaker == this.speaker || speaker == null) return;
        (this.speaker, syllables, last) = (speaker, SoundKit.All(speaker.Voice), -1);
    }

    /// <param name="count">Letters that can be read by now.</param>
    public void Say(int count, bool isWhole)
    {
        if (speaker == null || count < letters + Letters && !isWhole || count <= letters || Clock.RealTime < free && !isWhole) return;
        letters = count;
        int next = isWhole ? syllables.Length - 1 : World.Random.Below(0, syllables.Length - 1);
        if (next == last && !isWhole) next = (next + 1) % (syllables.Length - 1);
        last = next;
        World.Audio.Play(syllables[next], pitch: speaker.Pitch);
        BackgroundMusic.Instance?.StepBack();
        free = Clock.RealTime + syllables[next].Length / speaker.Pitch - Overlap;
    }
}
