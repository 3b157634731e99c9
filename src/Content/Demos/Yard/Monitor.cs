/*
 * Lets a camera that is otherwise off draw into a texture at intervals, and shows that texture on
 * a sprite.
 */
namespace RooftopRedline.Content;

/// <summary>Shows the yard from above, a few times a second.</summary>
public sealed class Monitor : Component
{
    public float Period = 0.25f;            // seconds

    Camera camera = null!;

    public static SceneObject Build()
    {
        // 320 by 180 has the same proportions as the sprite of 3.2 by 1.8, so the picture isn't
        // stretched.
        var picture = new CameraTexture("Monitor", 320, 180);
        return new("Monitor", position: new(0, 1.7f, 0))
        {
            new Monitor(),
            new WorldSprite { Texture = picture, Size = new(3.2f, 1.8f) },
            new SceneObject("Eye", position: new(-20, 25, -60), angles: new(35, 10, 0)) { new Camera { Target = picture, IsOn = false } },
        };
    }

    protected override void Created() => camera = Object.FindBelow<Camera>()!;

    /// <summary>
    /// At 0.25 seconds this makes four pictures a second.
    /// </summary>
    protected override void Started() => Every(Period, camera.DrawOnce);
}
