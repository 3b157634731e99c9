namespace RooftopRedline.Content;

/// <summary>What a car gets when it leaves the garage: the eye that follows it, lights, dust, the places of the film camera.</summary>
static class CarKit
{
    public const float ShadeBelow = 0.7f;   // of a car, for the cameras that look at it
    const float BehindPivot = 3;            // metres

    public static readonly Template[] Templates =
    [
        new("KervCamera", static () => new SceneObject("Chase camera")
        {
            new LooksAround(),
            new CameraFollow(),
            new ChaseCamera(),
            new SceneObject("Pivot")
            {
                new SceneObject("Eye", position: new(0, 0, -BehindPivot)) { new Camera { IsMain = true, Occlusion = ShadeBelow, Horizon = 6000 } },
            },
        }),
        new("Misc/Driver", static () =>
        {
            var driver = Rider.Sitting("sit_drive", Vector3.Zero);
            // Under the dashboard nobody sees his legs, but they would show below a low car.
            foreach (string leg in (ReadOnlySpan<string>)["shin.L", "shin.R"]) driver.Bone(leg).Transform.LocalScale = new(0.01f);
            driver.Add(new MovingModel("People/hero"));
            return driver;
        }),
        new("Misc/HeadLight", static () => new SceneObject("HeadLight") { new Beam { Colour = new(1.4f, 1.33f, 1.12f), Width = 32, Length = 50 } }),
        new("Misc/OffroadSound", static () => new SceneObject("Off-road sound")
        {
            new SoundSource { Path = "Sounds/skid_loop", Loops = true, PlaysAtOnce = true, Volume = 0.3f, Range = 50 },
        }),
        new("Misc/KervWheelSandDefault", static () => new SceneObject("Dust", position: default, angles: new(-40, 180, 0))
        {
            new Particles
            {
                Spot = Spot.Puff, Rate = 42, LifeTime = (0.5f, 1.3f), Speed = (1.5f, 4), Size = (0.25f, 0.55f), Growth = 4, Spread = 26, Drag = 2.2f,
                Spin = 30, Area = new(1.5f, 0.1f, 0.2f), Pull = new(0, 0.4f, 0), First = new(0.95f, 0.86f, 0.68f, 0.55f),
                Last = new(0.98f, 0.92f, 0.78f, 0), PlaysAtOnce = false,
            },
        }),
        new("Misc/CinematicCameraPositions", static () => new SceneObject("Film places")
        {
            FilmPlace(new(3.2f, 0.4f, 4.5f), new(4, 214, 0)), FilmPlace(new(-3.4f, 0.2f, -4), new(0, 40, 0)),
            FilmPlace(new(-2.4f, -0.2f, 4.8f), new(-4, 152, 0)), FilmPlace(new(0, 2.8f, -6.5f), new(20, 0, 0)),
            FilmPlace(new(2.6f, 0, 0), new(2, 270, 0)),
        }),
    ];

    static SceneObject FilmPlace(Vector3 eye, Vector3 angles)
    {
        // The eye hangs behind its rig, which in turn is put ahead of the place.
        var ahead = Vector3.Transform(Vector3.UnitZ, Rotations.FromAngles(angles));
        return new SceneObject("Place", eye, angles, isOn: false) { new FilmGlide { Way = Vector3.Cross(Vector3.UnitY, ahead) * 0.8f } };
    }
}
