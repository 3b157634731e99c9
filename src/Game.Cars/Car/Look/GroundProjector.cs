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
    readonly List<CarWheel> wheels = [];

    double breath;                          // so many since it was lit
    float height;                           // above the ground

    protected override void Created()
    {
        height = Transform.LocalPosition.Y;
        Object.Parent!.FindAllBelow(wheels, alsoInactive: true);
        Object.Add(sprite);
    }

    /// <summary>A car sinks towards the ground, by its springs or since somebody wanted it so; the ground is where its wheels end.</summary>
    protected override void Late()
    {
        if (wheels.Count == 0) return;
        float ground = 0;
        foreach (var wheel in wheels) ground += (wheel.Road.Centre.Y - wheel.Road.Extension - wheel.Road.Radius) / wheels.Count;
        Transform.LocalPosition = Transform.LocalPosition with { Y = height + ground };
    }

    protected override void Frame()
    {
        sprite.Size = Size * orthographicSize;
        sprite.Shines = material != null;
        sprite.Colour = material == null ? shadeColour with { A = Alpha } : material.Colour with { A = Alpha * material.Colour.A * Breathe() };
    }

    float Breathe()
    {
        float pace = CarMaterials.ledBreath;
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
