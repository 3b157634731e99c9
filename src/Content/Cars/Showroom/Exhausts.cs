namespace RooftopRedline.Content;

/// <summary>What comes out of the back of a car.</summary>
static class Exhausts
{
    const float PuffLasts = 1.2f;           // seconds

    public static readonly Template Puff = new("Exhaust puff", static () => new SceneObject("Puff")
    {
        new Particles
        {
            Spot = Spot.Puff, Rate = 0, Burst = 5, LifeTime = (0.4f, 0.9f), Speed = (0.8f, 2), Size = (0.08f, 0.16f), Growth = 4, Spread = 14,
            Drag = 2, Spin = 30, Pull = new(0, 0.6f, 0), First = new(0.7f, 0.7f, 0.72f, 0.4f), Last = new(0.85f, 0.85f, 0.87f, 0),
        },
        new TimedDestroyer { time = PuffLasts },
    });

    const float Thin = 0.6f;                // they lie over each other, and shall stay blue

    /// <summary>Metres behind the pipe, and across: a hot root and a blue tip.</summary>
    static readonly (float Behind, float Size, Colour Colour)[] flame =
    [
        (0.05f, 0.34f, new(1, 0.95f, 0.85f)), (0.18f, 0.44f, new(0.6f, 0.8f, 1)), (0.32f, 0.42f, new(0.4f, 0.64f, 1)),
        (0.46f, 0.38f, new(0.35f, 0.58f, 1)), (0.6f, 0.34f, new(0.3f, 0.5f, 1)), (0.73f, 0.29f, new(0.28f, 0.45f, 1, 0.9f)),
        (0.85f, 0.24f, new(0.27f, 0.4f, 1, 0.8f)), (0.96f, 0.18f, new(0.25f, 0.35f, 1, 0.7f)),
    ];

    public static void AddTo(SceneObject chassis, Mesh mesh)
    {
        for (int i = 1; mesh.PlaceOf($"exhaust_{i}") is { } end; i++)
        {
            var nitro = Flame();
            chassis.Add(new SceneObject("Exhaust", end, new(0, 180, 0))
            {
                new ExhaustParticleSpawner { exhaustParticle = Puff }, new Tailpipe { Flame = nitro }, nitro,
            });
        }
    }

    /// <summary>It hangs on the car: whatever flew by itself would be left behind at once.</summary>
    static SceneObject Flame()
    {
        // By night it lights the road, too. A larger halo would be cut off there.
        var nitro = new SceneObject("Nitro", isOn: false) { new Glow { Colour = new(0.15f, 0.45f, 1), Strength = 4, Reach = 7, Halo = 0.3f } };
        foreach (var (behind, size, colour) in flame)
        {
            nitro.Add(new SceneObject("Lick", new(0, 0, behind))
            {
                new WorldSprite { Size = new(size), Colour = colour with { A = colour.A * Thin }, FacesCamera = true, Shines = true },
            });
        }
        return nitro;
    }
}
