namespace Game.Character;

/// <summary>With his back to a wall the camera would see nothing but the hero's hair. So he fades when it comes that near.</summary>
public sealed class NearFade : Component
{
    public float HeadHeight = 1.6f, Gone = 0.65f, Whole = 1.15f;        // metres; the last two from the head to the camera

    MovingModel model = null!;

    protected override void Created() => model = Object.Get<MovingModel>();

    protected override void Late()
    {
        if (World.Graphics.MainCamera is not { } camera) return;
        float distance = Vector3.Distance(camera.Transform.Position, Transform.Position + Vector3.UnitY * HeadHeight);
        model.Opacity = Math.Clamp((distance - Gone) / (Whole - Gone), 0, 1);
    }
}
