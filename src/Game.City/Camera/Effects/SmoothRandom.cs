/*
 * Walks along one noise per world as game time passes, so equal speeds at the same moment give
 * equal values.
 */
namespace Game.Character.CameraEffects;

/// <summary>Values that wander without jumps.</summary>
public static class SmoothRandom
{
    const float Pace = 0.01f;

    static readonly PerWorld<FractalNoise> noise = new(static () => new(1.27f, 2.04f, 8.36f));

    public static Vector3 GetVector3(float speed)
    {
        float at = Time * speed;
        var source = noise.Value;
        // Three rows of the same noise, far apart, so the axes don't move together.
        return new(source.HybridMultifractal(at, 15.73f, 0), source.HybridMultifractal(at, 63.94f, 0), source.HybridMultifractal(at, 0.2f, 0));
    }

    public static float Get(float speed) => noise.Value.HybridMultifractal(Time * speed * Pace, 15.7f, 0.65f);

    static float Time => (float)(World.Current.Clock.GameTime * Pace);
}
