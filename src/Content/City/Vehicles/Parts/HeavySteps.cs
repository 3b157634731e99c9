namespace RooftopRedline.Content;

/// <summary>What one hears and sees of something heavy that treads on the street, or comes down on it. Clips call it.</summary>
public sealed class HeavySteps : Component
{
    public Particles? Dust, Sparks;

    public void Footfall() => PointSoundManager.Instance?.PlaySoundAtPoint(Transform.Position, TypeOfSound.Mech);

    public void Landed()
    {
        PointSoundManager.Instance?.PlaySoundAtPoint(Transform.Position, TypeOfSound.StrongCarHit);
        Dust?.Emit(Dust.Burst);
    }

    /// <summary>One of his parts has found its place, or leaves it.</summary>
    public void Locks() => Sparks?.Emit(Sparks.Burst);
}
