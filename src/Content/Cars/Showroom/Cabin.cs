namespace RooftopRedline.Content;

/// <summary>Whoever looks out of his car hears less treble of all that is around it.</summary>
sealed class Cabin(Func<bool> isInside) : Component
{
    const float Muffles = 0.3f;

    protected override void Frame() => World.Audio.Muffled = isInside() ? Muffles : 0;
    protected override void Disabled() => World.Audio.Muffled = 0;
}
