/*
 * Blends the slopes at the four corners of the unit square around a point into one smooth value.
 * The constructor draws the slopes and shuffles the order once. Noise only reads them afterwards,
 * so the same point keeps its value.
 */
namespace Game.Character.CameraEffects;

/// <summary>Gradient noise: about one hill or valley in every unit, 0 in the middle.</summary>
public sealed class Perlin
{
    const int Size = 256;

    readonly int[] order = new int[Size];
    readonly Vector2[] slopes = new Vector2[Size];

    public Perlin(RandomSource random)
    {
        for (int i = 0; i < Size; i++) (order[i], slopes[i]) = (i, Slope(random));
        for (int i = Size - 1; i > 0; i--)
        {
            int other = random.Below(0, i + 1);
            (order[i], order[other]) = (order[other], order[i]);
        }
    }

    public float Noise(float x, float y)
    {
        var (left, low) = (MathF.Floor(x), MathF.Floor(y));
        var within = new Vector2(x - left, y - low);
        float across = Ease(within.X), up = Ease(within.Y);
        return float.Lerp(
            float.Lerp(Corner(left, low, within), Corner(left + 1, low, within - Vector2.UnitX), across),
            float.Lerp(Corner(left, low + 1, within - Vector2.UnitY), Corner(left + 1, low + 1, within - Vector2.One), across), up);
    }

    /// <summary>
    /// The mask wraps negative places as well: -1 &amp; 255 is 255, so the pattern repeats after
    /// 256 units each way.
    /// </summary>
    float Corner(float x, float y, Vector2 away)
        => Vector2.Dot(slopes[order[(order[(int)x & Size - 1] + (int)y) & Size - 1]], away);

    /// <summary>
    /// Flat at 0 and 1, so neighbouring squares meet without a crease.
    /// </summary>
    static float Ease(float share) => share * share * (3 - 2 * share);

    static Vector2 Slope(RandomSource random)
    {
        var slope = new Vector2(random.Below(-Size, Size), random.Below(-Size, Size)) / Size;
        return slope == Vector2.Zero ? Vector2.UnitX : Vector2.Normalize(slope);
    }
}
