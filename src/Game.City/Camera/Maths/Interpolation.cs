namespace Game.Character.Utils;

/// <summary>Ways from one value to another. None of them holds the share to 0..1.</summary>
public static class Interpolation
{
    public static float Lerp(float a, float b, float t) => (1 - t) * a + t * b;

    /// <summary>Slow at both ends.</summary>
    public static float LerpS(float a, float b, float t) => Lerp(a, b, Soft(t));
    public static Vector2 LerpS(Vector2 a, Vector2 b, float t) => Vector2.Lerp(a, b, Soft(t));
    public static Vector3 LerpS(Vector3 a, Vector3 b, float t) => Vector3.Lerp(a, b, Soft(t));

    /// <summary>Slow at its end only.</summary>
    public static float LerpS2(float a, float b, float t) => Lerp(a, b, Landing(t));
    public static Vector2 LerpS2(Vector2 a, Vector2 b, float t) => Vector2.Lerp(a, b, Landing(t));
    public static Vector3 LerpS2(Vector3 a, Vector3 b, float t) => Vector3.Lerp(a, b, Landing(t));

    /// <summary>The same backwards: from b at 0 to a at 1.</summary>
    public static float LerpS3(float a, float b, float t) => Lerp(a, b, (1 - t) * (1 - t) * (1 + t));

    static float Soft(float t) => t * t * (3 - 2 * t);
    static float Landing(float t) => t + t * t - t * t * t;
}
