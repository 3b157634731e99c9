using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A place's name over the road before it.</summary>
static class FloatingName
{
    /// <param name="above">Metres over the road.</param>
    /// <param name="height">Of its letters, in metres.</param>
    public static SceneObject Build(string name, float above, float height) => new("Icon")
    {
        new EventIconRotator(),
        new SceneObject("Words", new(0, above, 0)) { new WorldText { Height = height, Colour = Palette.Pure, Text = name, HasPlate = true } },
    };
}
