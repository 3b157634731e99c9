namespace RooftopRedline.Content;

/// <summary>Somebody so close behind the player that he would fill the picture is seen through.</summary>
sealed class SeenThrough : Component
{
    const float Near = 4.2f, Far = 6.5f;    // metres from the eye to the middle of a car
    const float Half = 2;                   // metres of a car; a bus has more, and all of it fills the picture
    const float Seat = 2;                   // metres from the player's car within which the eye is in it, and sees whoever drives ahead

    /// <summary>What is left of him then. Whoever drives through an eye that stands still would show his seats.</summary>
    public float Least = 0.2f;

    readonly List<MovingModel> models = [];
    float opacity = 1, longer;              // metres at each end

    protected override void Created() => longer = MathF.Max(0, (Object.FindBelow<MovingModel>()?.Mesh.Bounds.Size.Z ?? 0) / 2 - Half);

    protected override void Late()
    {
        float wanted = World.Graphics.MainCamera is { Transform.Position: var eye } && Vector3.Distance(eye, TheManager.carObject.Transform.Position) > Seat
            ? Blend.Linear(Least, 1, Blend.ShareOf(Away(eye), Near, Far)) : 1;
        if (wanted == opacity) return;
        if (opacity == 1)
        {
            models.Clear();
            Object.FindAllBelow(models);
        }
        opacity = wanted;
        Show(solid: false);
    }

    float Away(Vector3 eye)
    {
        var place = Transform.ToLocal(eye);
        return (place with { Z = MathF.Max(0, MathF.Abs(place.Z) - longer) }).Length();
    }

    /// <summary>A mirror shows him as he is.</summary>
    public void Show(bool solid)
    {
        foreach (var model in models) model.Opacity = solid ? 1 : opacity;
    }
}
