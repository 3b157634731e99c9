namespace Game.Cars;

/// <summary>Hands that press nothing: they bring the car back to the way of its road, in a race as in a street.</summary>
static class FreeHands
{
    public const float Foresight = 0.3f;    // seconds of his way ahead, where they look

    const float Follows = 2.5f;             // per second, by which they turn the car to where the road leads,
    const float MostFollowed = 0.25f;       // of the wheel's way that they use for it: bends are the player's
    const float Trusts = 8, GivesUp = 16;   // degrees off the road's way from which he seems to want something else, and surely does

    /// <summary>How far they turn the wheel, from -1 to 1.</summary>
    /// <param name="fastest">Radians per second by which the car can turn now.</param>
    public static float Follow(Vector3 forward, Vector3 road, float fastest)
    {
        float off = Angles.Between(Angles.Heading(forward), Angles.Heading(road));
        float trust = Blend.ShareOf(MathF.Abs(off), GivesUp, Trusts);
        return Math.Clamp(off * Angles.ToRadians * Follows / fastest, -MostFollowed, MostFollowed) * trust;
    }
}
