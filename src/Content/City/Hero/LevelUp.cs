/*
 * Builds the effect for a new level: stars, a flat ring and a sound under one object. An outer
 * object holds the enabler, which refers to that effect, so the enabler stays on while the effect
 * is switched off.
 */
namespace RooftopRedline.Content;

/// <summary>Stars rise around the hero when he reaches a new level.</summary>
static class LevelUp
{
    /// <summary>
    /// Long enough for the stars: they are emitted for 0.9 s and live 1.5 at most, so the last are
    /// gone after 2.4. This value sets the delay of TurnOffIn10sec, whatever its name says.
    /// </summary>
    const float Lasts = 3;                  // seconds

    public static SceneObject Build()
    {
        var effect = new SceneObject("Stars", position: new(0, 0.2f, 0), angles: new(-90, 0, 0))
        {
            new Particles
            {
                Spot = Spot.Star, Shines = true, Burst = 26, Rate = 30, Duration = 0.9f,
                LifeTime = (0.7f, 1.5f), Speed = (1.2f, 3), Size = (0.06f, 0.16f),
                Spread = 24, Area = new(1, 1, 0), Drag = 0.6f, Spin = 120, First = new(1, 0.82f, 0.35f), Last = new(1, 0.45f, 0.2f, 0),
            },
            new SceneObject("Ring")
            {
                new Particles
                {
                    Spot = Spot.Ring, IsFlat = true, Shines = true, Burst = 2, Rate = 0, LifeTime = (0.6f, 0.9f),
                    Speed = (0.6f, 1.4f), Spread = 0, Size = (0.8f, 0.8f), Growth = 3.5f,
                    First = new(1, 0.75f, 0.3f, 0.8f), Last = new(1, 0.5f, 0.2f, 0),
                },
            },
            new SoundSource { Path = "Sounds/level_up", PlaysAtOnce = true, IsFlat = true },
            new TurnOffIn10sec { timeDelay = Lasts },
        };
        return new SceneObject("Level up") { new OnLevelUpEffectEnabler { Effect = effect }, effect };
    }
}
