namespace RooftopRedline.Content;

/// <summary>The credits have music of their own, and all other music waits.</summary>
sealed class CreditsMusic : Component
{
    readonly SoundSource parade = new() { Path = "Music/credits", Loops = true, PlaysAtOnce = true, IsFlat = true, Group = SoundGroup.Music };

    protected override void Created() => Object.Add(parade);

    protected override void Enabled() => BackgroundMusic.Instance?.GetAudioSource().IsOn = false;
    protected override void Disabled() => BackgroundMusic.Instance?.GetAudioSource().IsOn = true;
}
