namespace Game.Character.CameraEffects;

/// <summary>Noise in several sizes, one upon the other: rough where it is high, smooth where it is low.</summary>
public sealed class FractalNoise(float h, float lacunarity, float octaves)
{
    readonly Perlin noise = new(World.Current.Random);
    readonly float weight = MathF.Pow(lacunarity, -h);      // the same for every size

    public float HybridMultifractal(float x, float y, float offset)
    {
        float result = (noise.Noise(x, y) + offset) * weight, rough = result;
        int whole = (int)octaves;
        for (int i = 1; i < whole; i++)
        {
            (x, y) = (x * lacunarity, y * lacunarity);
            rough = MathF.Min(rough, 1) * (noise.Noise(x, y) + offset) * weight;
            result += rough;
        }
        return result + (octaves - whole) * noise.Noise(x * lacunarity, y * lacunarity) * weight;
    }
}
