namespace RooftopRedline.Content;

/// <summary>One of the kit's sounds, heard here whenever this comes on.</summary>
sealed class NamedSound(string name) : Component
{
    protected override void Enabled()
        => PointSoundManager.Instance?.PlaySoundAtPoint(Transform.Position, SoundKit.Any(name));
}
