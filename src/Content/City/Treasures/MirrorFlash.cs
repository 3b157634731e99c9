namespace RooftopRedline.Content;

/// <summary>A star that flashes like a mirror in the sun, larger from afar: one sees it from the street.</summary>
sealed class MirrorFlash : Component
{
    const float Pause = 2.6f, Flash = 0.8f;             // seconds
    const float Smallest = 1.6f, Growth = 0.045f;       // metres, and metres for each one between it and the eye
    const float Farthest = 150;                         // metres; from farther off it looks smaller again

    WorldSprite star = null!;

    /// <summary>Off, until there is something to see.</summary>
    public static SceneObject Build(Vector3 place = default) => new("Star", place, isOn: false)
    {
        new WorldSprite { Spot = Spot.Star, Colour = new(1, 0.93f, 0.7f), FacesCamera = true, Shines = true }, new MirrorFlash(),
    };

    protected override void Created() => star = Object.Get<WorldSprite>();

    protected override void Frame()
    {
        if (World.Graphics.MainCamera is not { } eye) return;
        float share = (float)(Clock.GameTime % Pause) / Flash;
        float away = Vector3.Distance(eye.Transform.Position, Transform.Position);
        star.Size = new(share < 1 ? MathF.Sin(share * MathF.PI) * (Smallest + Growth * MathF.Min(away, Farthest)) : 0);
    }
}
