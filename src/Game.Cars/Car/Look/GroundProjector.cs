namespace Game.Cars;

/// <summary>Throws the shade of a car, or coloured light, on the ground below it.</summary>
public sealed class GroundProjector : Component
{
    public Vector2 Size = new(3, 6);        // metres
    public float orthographicSize = 1;      // times that
    public Material? material;              // of the light; without one it is shade
    public float Alpha = Shade;

    public const float Shade = 0.75f;

    const float LongestBreath = 7, ShortestBreath = 0.9f;       // seconds
    const float Ebb = 0.85f;                                // of the light that goes with each breath

    static readonly Colour shadeColour = new(0, 0, 0.02f);
    static readonly Vector2 wider = new(1.6f, 1.25f);       // than the shade, or one would see no light beside the car

    readonly WorldSprite sprite = new() { SortingOrder = -1 };

    double breath;                          // so many since it was lit

    protected override void Created() => Object.Add(sprite);

    protected override void Frame()
    {
        sprite.Size = Size * orthographicSize;
        sprite.Shines = material != null;
        sprite.Colour = material == null ? shadeColour with { A = Alpha } : material.Colour with { A = Alpha * material.Colour.A * Breathe() };
    }

    float Breathe()
    {
        float pace = TheManager.ledBreath;
        if (pace <= 0) return 1;
        breath += Clock.FrameTime / (LongestBreath * MathF.Pow(ShortestBreath / LongestBreath, pace));
        return 1 - Ebb * (0.5f - 0.5f * (float)Math.Cos(breath * Math.Tau));
    }

    /// <summary>A second one in the same place, a little lower.</summary>
    public SceneObject CopyBelow(string name, Material light)
    {
        var copy = new SceneObject(name, Transform.LocalPosition - new Vector3(0, 0.01f, 0), Transform.LocalAngles)
        {
            new GroundProjector { Size = Size * wider, material = light, Alpha = 1 },
        };
        Object.Parent!.Add(copy);
        return copy;
    }
}
