namespace RooftopRedline.Content;

/// <summary>Fine streaks of light that rush by at the picture's edge when the hero is fast. They hang far below the city, before a camera of their own.</summary>
public static class SpeedLines
{
    const int Count = 26;
    const float Radius = 5.4f, Length = 2.6f, Width = 0.016f;       // metres

    static readonly Vector3 place = new(0, -900, 0);

    public static SceneObject Build()
    {
        var camera = new Camera
        {
            Order = 3, Background = CameraBackground.PictureBelow, ShowsOnlyEffects = true, FieldOfView = 60, Far = 30, IsOn = false,
        };
        var lines = new SceneObject[Count];
        var root = new SceneObject("Lines", isOn: false);
        for (int i = 0; i < Count; i++)
        {
            // Uneven, or they would look like the spokes of a wheel.
            float angle = MathF.Tau * (i + 0.35f * MathF.Sin(i * 7.3f)) / Count, radius = Radius * (1 + 0.1f * MathF.Sin(i * 3.1f));
            var streak = new Line { IsLocal = true, Width = Width, Spot = Spot.Spark, Shines = true, Colour = new(1, 1, 1, 0.5f) };
            streak.Draw(new(0, 0, -Length / 2), new(0, 0, Length / 2));
            lines[i] = new SceneObject("Line", position: new(MathF.Cos(angle) * radius, MathF.Sin(angle) * radius * 0.6f, 0)) { streak };
            root.Add(lines[i]);
        }
        return new("SpeedLines", place)
        {
            camera,
            new SpeedEffect
            {
                m_SpeedEffectCamera = camera, m_RootLines = root, lines = [.. from line in lines select line.Transform],
                velocityForEnableEffect = 9, minZPos = -6,
            },
            root,
        };
    }
}
