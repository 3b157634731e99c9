namespace RooftopRedline.Content;

/// <summary>What flies past the hero would fill the picture just when he has to see where he leaps.</summary>
sealed class FadesBeforeEye(MovingModel model) : Component
{
    const float Gone = 1, Whole = 2.5f;         // times half its size, from the eye to its middle

    float size;

    protected override void Created() => size = model.Mesh.Bounds.Size.Length() / 2;

    protected override void Late()
    {
        if (World.Graphics.MainCamera is not { } eye) return;
        float away = Vector3.Distance(eye.Transform.Position, Transform.Position), half = size * Transform.Scale.X;
        model.Opacity = Blend.ShareOf(away, Gone * half, Whole * half);
    }
}
