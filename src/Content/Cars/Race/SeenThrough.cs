namespace RooftopRedline.Content;

/// <summary>A rival so close behind the player that he would fill the picture is seen through.</summary>
sealed class SeenThrough : Component
{
    const float Near = 4.2f, Far = 6.5f;    // metres from the eye to his middle
    const float Least = 0.2f;

    readonly List<MovingModel> models = [];
    float opacity = 1;

    protected override void Late()
    {
        float wanted = World.Graphics.MainCamera is { } eye
            ? Blend.Linear(Least, 1, Blend.ShareOf(Vector3.Distance(eye.Transform.Position, Transform.Position), Near, Far)) : 1;
        if (wanted == opacity) return;
        if (opacity == 1)
        {
            models.Clear();
            Object.FindAllBelow(models);
        }
        opacity = wanted;
        Show(solid: false);
    }

    /// <summary>A mirror shows him as he is.</summary>
    public void Show(bool solid)
    {
        foreach (var model in models) model.Opacity = solid ? 1 : opacity;
    }
}
