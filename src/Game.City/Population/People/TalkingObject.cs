namespace Game.Enemy;

/// <summary>Somebody's voice. He finishes one phrase before he begins another.</summary>
public sealed class TalkingObject : Component
{
    public enum PhraseType { Greeting, Alarm, RunOut, Attack }

    public sealed record Phrase(PhraseType Type, float Chance, Sound[] Clips);

    const float SilenceAfterwards = 2;      // lengths of what he said

    public Phrase[] Phrases = [];

    BaseNPC? npc;
    double silentUntil;
    bool isSpeaking;                        // or he was silent on purpose

    /// <summary>Whoever stands about has time for a greeting.</summary>
    public bool IsGreetingAvaible => (npc ??= Object.FindAbove<BaseNPC>())?.CurrentControllerType == NPCControllerType.Simple;

    /// <param name="surely">Somebody has to hear it: he only finishes what he says already.</param>
    public void TalkPhraseOfType(PhraseType type, bool surely = false)
    {
        if (Clock.GameTime < silentUntil && (isSpeaking || !surely) || PhraseOf(type) is not { Clips.Length: > 0 } phrase) return;
        var clip = World.Random.Pick(phrase.Clips);
        bool talks = isSpeaking = surely || World.Random.Chance(phrase.Chance);
        var mouth = Object.Get<SoundSource>();
        if (talks) mouth.PlayOnce(clip, pitch: mouth.Pitch);         // everybody has a voice of his own
        silentUntil = Clock.GameTime + clip.Length * (talks ? SilenceAfterwards : 1);
    }

    Phrase? PhraseOf(PhraseType type)
    {
        foreach (var phrase in Phrases)
            if (phrase.Type == type) return phrase;
        return null;
    }
}
