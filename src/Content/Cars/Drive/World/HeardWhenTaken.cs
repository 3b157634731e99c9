namespace RooftopRedline.Content;

/// <summary>What one hears when the player's car drives into it.</summary>
sealed class HeardWhenTaken(string sound) : Component
{
    protected override void TriggerEntered(Collider other)
    {
        if (other.Object.FindAbove<CarCollision>() != null) World.Audio.Play(SoundKit.Any(sound), group: SoundGroup.Effects);
    }
}
