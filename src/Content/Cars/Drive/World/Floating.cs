/*
 * Overwrites the local place and rotation of its object from the game time, so it belongs on a
 * child whose parent holds the real position.
 */
namespace RooftopRedline.Content;

/// <summary>Turns and bobs, while somebody looks.</summary>
public sealed class Floating : Component
{
    public float Turn = 90;                 // degrees a second
    public float Rise = 0.12f, Beat = 0.5f; // metres, times a second

    MovingModel model = null!;
    float start;

    protected override void Created() => (model, start) = (Object.Get<MovingModel>(), (Transform.Position.X + Transform.Position.Z) % 7);

    protected override void Frame()
    {
        if (!model.IsVisible) return;
        // Starting by position puts neighbours out of step. At the default values an hour holds
        // 1800 whole beats and 900 whole turns, so the wrap doesn't show.
        float time = start + (float)(Clock.GameTime % 3600);
        Transform.PlaceLocally(new(0, MathF.Sin(time * Beat * MathF.Tau) * Rise, 0), Rotations.About(Vector3.UnitY, time * Turn));
    }
}
