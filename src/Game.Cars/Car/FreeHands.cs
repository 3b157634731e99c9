namespace Game.Cars;

/// <summary>Hands that don't steer against it bring the car back to the way of its road, in a race as in a street.</summary>
/// <param name="most">Of the wheel's way that they use for it, from 0 to 1: bends are the player's.</param>
/// <param name="trusts">Degrees off the road's way from which he seems to want something else,</param>
/// <param name="givesUp">and surely does.</param>
sealed class FreeHands(float most, float trusts, float givesUp)
{
    public const float Foresight = 0.3f;    // seconds of his way ahead, where they look

    /// <summary>In a street he may want to turn off.</summary>
    public static readonly FreeHands InStreets = new(0.25f, 12, 26);

    /// <summary>A track has no other way, and who looks at it only now and then gets round. At full speed its bends still need an arrow.</summary>
    public static readonly FreeHands OnTrack = new(0.55f, 30, 60);

    const float Follows = 2.5f;             // per second, by which they turn the car to where the road leads

    /// <summary>How far they turn the wheel, from -1 to 1.</summary>
    /// <param name="fastest">Radians per second by which the car can turn now.</param>
    /// <param name="cares">Share of what is left of the wheel's way that they use, too.</param>
    public float Follow(Vector3 forward, Vector3 road, float fastest, float cares = 0)
    {
        float off = Angles.Between(Angles.Heading(forward), Angles.Heading(road));
        float trust = Blend.ShareOf(MathF.Abs(off), givesUp, trusts);
        float widest = Blend.Linear(most, 1, cares);
        return Math.Clamp(off * Angles.ToRadians * Follows / fastest, -widest, widest) * trust;
    }

    /// <summary>
    /// Whoever steers the way of his road turns no less than if he let go. A stick says how much more he wants, an arrow only to which side. Against
    /// the road he steers alone.
    /// </summary>
    /// <param name="wish">Of the stick or the arrows, from -1 to 1.</param>
    public static float Join(float hands, float follows, float wish)
        => hands * follows < 0 ? hands : wish is 1 or -1 ? MathF.MaxMagnitude(hands, follows) : hands + follows * (1 - MathF.Abs(hands));
}
