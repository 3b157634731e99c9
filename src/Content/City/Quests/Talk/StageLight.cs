namespace RooftopRedline.Content;

/// <summary>People who talk stand so that the sun is behind nobody, or one would see a dark face before a bright city.</summary>
static class StageLight
{
    const float FromAside = 100;            // degrees between where somebody looks and the sun, with half of his face still lit

    /// <summary>The sun's way along the ground: short at noon, none by night.</summary>
    static Vector3 Sun => World.Current.Graphics.Sky is { Night: < 0.5f } sky ? sky.ToSun.Level : default;

    /// <param name="way">From one of two who look at each other to the other.</param>
    /// <returns>How much one of them has the sun at his back.</returns>
    public static float Shade(Vector3 way) => MathF.Abs(Vector3.Dot(way, Sun));

    /// <summary>Where somebody looks who could as well look elsewhere.</summary>
    public static Vector3 TurnedTo(Vector3 ahead)
    {
        if (Sun == default) return ahead;
        float turn = Angles.Between(Angles.Heading(ahead), Angles.Heading(Sun));
        return Vector3.Transform(ahead, Rotations.About(Vector3.UnitY, turn - Math.Clamp(turn, -FromAside, FromAside)));
    }
}
