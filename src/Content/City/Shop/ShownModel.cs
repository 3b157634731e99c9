namespace RooftopRedline.Content;

/// <summary>Things as the shop shows them: the look, and nothing that works.</summary>
static class ShownModel
{
    public static Template Of(string path, Colour? paint = null) => new(path, () =>
    {
        var model = new MovingModel(path) { KeepsDetail = true };
        if (paint is { } colour) model.Paint("paint", colour);
        return new SceneObject("Shown") { model };
    });
}
